import { Layers } from '../../core/screens/Layers';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { GeneralModel } from '../../heroes/GeneralModel';
import { HeroPlace } from '../../heroes/HeroPlace';
import { detailpopUIUI } from '../../layouts/detailpopUIUI';
import { showHead } from '../showPerson';
import { ChatModel } from './ChatModel';

const PLACES = 6;
const MOST_STARS = 6;

const getStarStates = (star: number) =>
  Array.from({ length: MOST_STARS }, (_, index) => Number(index < star));

class PreviewPlace extends HeroPlace {
  /** A place without a hero is an empty disc. */
  draw(heroId: number) {
    const record = GeneralModel.instance.baseVos.get(heroId);
    this.showHero(record, record ? getStarStates(record.star) : []);
  }
}

/** The lineup of the player whom the server has last told of. */
export class PreviewModule extends screen(detailpopUIUI) {
  private readonly _places = rows(this.view.list_zr, PreviewPlace);

  constructor() {
    super(Layers.uiContainer);
  }

  override show() {
    super.show();
    this.flushData();
  }

  override flushData() {
    const { nickname = '', headId = 1, list = [] } = ChatModel.instance.previewInfo ?? {};
    this.view.lb_name.text = nickname;
    showHead(this.view.img_head, headId);
    this._fill(list.map(({ id }) => id));
  }

  protected override unSubscribe() {
    this._fill([]);
  }

  private _fill(heroes: readonly number[]) {
    this._places.array = Array.from({ length: PLACES }, (_, index) => heroes[index] ?? 0);
  }
}
