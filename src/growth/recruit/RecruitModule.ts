import { Layers } from '../../core/screens/Layers';
import { UIBase } from '../../core/screens/UIBase';
import { Box } from '../../engine/controls/Box';
import { SCREEN } from '../../layouts/kit/look';
import { RecruitCardMediator } from '../tavern/RecruitCardMediator';
import { RecruitGainMediator } from './RecruitGainMediator';
import { RecruitGodMediator } from './RecruitGodMediator';
import { RecruitModel, ResultScreen, ResultType } from './RecruitModel';

const model = RecruitModel.instance;

/** Shows the heroes that have come, a screen at a time. Closing it leads to the next, until nobody is left. */
export class RecruitModule extends UIBase {
  override celebrates = true;
  private readonly _view = new Box().size(SCREEN.width, SCREEN.height);
  /** All are made at once, so that their pictures are there before the first hero is. */
  private readonly _screens = {
    [ResultScreen.GRID]: new RecruitGainMediator(this._view),
    [ResultScreen.HERO]: new RecruitGodMediator(this._view),
    [ResultScreen.CARD]: new RecruitCardMediator(this._view),
  };
  private _current: UIBase | undefined;

  constructor() {
    super(Layers.popContainer);
  }

  override getView() {
    return this._view;
  }

  override show() {
    const next = model.checkRecruit();
    if (!next) return;
    super.show();
    this._current?.hide();
    this._current = this._screens[next];
    this._current.show();
  }

  override hide() {
    if (!this.isShow) return;
    if (model.checkRecruit()) return this.show();
    this._current?.hide();
    this._current = undefined;
    model.type = ResultType.NONE;
    super.hide();
  }
}
