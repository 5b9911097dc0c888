import { LanguageManager } from '../../core/data/LanguageManager';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { openshowUI } from '../../layouts/popupUI/recruitUI/results';
import { HeroArrival } from '../recruit/HeroArrival';
import { SearchModel } from './SearchModel';

const words = { TURN_AGAIN: 179, SEARCH_AGAIN: 180 };

/** The hero on a turned card: back to the table, or on to the seals. */
export class RecruitCardMediator extends screen(openshowUI) {
  private readonly _arrival = new HeroArrival(this.view);

  protected override subscribe() {
    const { btn_cx, btn_zm } = this.view;
    btn_cx.label = LanguageManager.getLang(
      SearchModel.instance.isDealOpen ? words.TURN_AGAIN : words.SEARCH_AGAIN,
    );
    this.onTap(btn_cx, () => UIManager.hide(UIEnum.RECRUIT));
    this.onTap(btn_zm, this._recruit);
    this._arrival.start();
  }

  protected override unSubscribe() {
    this._arrival.stop();
  }

  private _recruit() {
    UIManager.jumpPage(UIEnum.SEARCH, 1);
    UIManager.hide(UIEnum.RECRUIT);
  }
}
