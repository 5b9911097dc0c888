import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { goods } from '../../core/values/goods';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { showGoods } from '../../items/cells/strip';
import { towerUIUI } from '../../layouts/copyUI/towerUI/towerUIUI';
import { Rqst12500, Rqst12501, TowerDeed } from '../../protocol/tower';
import { floorCaption, TowerItemRender } from './TowerItemRender';
import { TowerModel } from './TowerModel';
import { TowerProxy } from './TowerProxy';

const AT_THE_TOP = 203;
/** Floors in view above the next one: the way up is what the player looks at. */
const FLOORS_AHEAD = 2;

const model = TowerModel.instance;

/** The tower, floor above floor, with what the next one asks and brings. */
export class TowerModule extends screen(towerUIUI) {
  override showBg = true;
  private readonly _floors = rows(this.view.list_lb, TowerItemRender);

  constructor() {
    super();
    this._floors.array = model.getTowers;
    this.onTap(this.view.btn_tz1, this._climb);
    this.onTap(this.view.btn_tz2, this._sweep);
  }

  protected override subscribe() {
    this.hear(EventEnum.TOWER_INFO, this.flushData);
    this.restDuring([Rqst12501], [this.view.btn_tz1, this.view.btn_tz2]);
    this.hear(EventEnum.BATTLE_CLOSE, this.flushData);
    this.keepAsking(() => new Rqst12500().send());
    this.flushData();
  }

  protected override unSubscribe() {
    for (const row of this._floors.cells) if (row instanceof TowerItemRender) row.removeCard();
  }

  override flushData() {
    const floor = model.next;
    if (!floor) return;
    const { lb_cj, lb_name, lb_zl, img_icon1, lb_sl1, img_icon2, lb_sl2, spr_item, btn_tz2 } = this.view;
    const [first, second, ...third] = floor.rewards;
    lb_cj.text = floorCaption(floor.id);
    lb_name.text = floor.name;
    lb_zl.text = MoneyUtil.formatNum(floor.fight);
    img_icon1.skin = goods.icon(first);
    lb_sl1.text = MoneyUtil.formatNum(first.num);
    img_icon2.skin = goods.icon(second);
    lb_sl2.text = MoneyUtil.formatNum(second.num);
    showGoods(spr_item, third);
    btn_tz2.gray = !model.layer || model.isSwept;
    btn_tz2.label = model.isSwept ? '已扫荡' : '扫荡';
    this._floors.refresh();
    this.moveOnce(floor.id, () => this._floors.scrollTo(Math.max(0, model.max - floor.id - FLOORS_AHEAD)));
  }

  private _climb() {
    if (model.layer >= model.max) TipManager.install.showTip(AT_THE_TOP);
    else TowerProxy.instance.request(TowerDeed.CLIMB);
  }

  private _sweep() {
    TowerProxy.instance.request(TowerDeed.SWEEP);
  }
}
