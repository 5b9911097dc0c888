import type { ServiceMallVo } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { Layers } from '../../../core/screens/Layers';
import { rowOf, rows } from '../../../core/screens/rows';
import { Screen } from '../../../core/screens/screen';
import { showDot, showShortage } from '../../../core/screens/show';
import { goods } from '../../../core/values/goods';
import { build, type LayoutOf } from '../../../engine/build';
import type { Control } from '../../../engine/controls/Control';
import { showGoods } from '../../../items/cells/strip';
import { exchangeRowUI, type silkroadUIUI } from '../../../layouts/activity/exchangeUI';
import { Rqst14318, Rqst14319, type Rspd14318 } from '../../../protocol/activities';
import { GoalState } from '../../../protocol/carnival';
import { StruckReward } from '../../../protocol/records';
import { ActivityModel } from '../../activity/ActivityModel';
import { byState } from '../../activity/goals';
import type { Offer } from '../../activity/OfferPage';
import { showTimeLeft } from '../../activity/showTimeLeft';

const texts = { LEFT_TODAY: 361, LEFT_IN_ALL: 362 };

const model = ActivityModel.instance;

type Frame = typeof silkroadUIUI;

/** An offer stands like a goal: to be had, not yet, or used up. */
function stateOf(vo: ServiceMallVo, bought: number): number {
  if (bought >= vo.limit) return GoalState.CLAIMED;
  return model.canExchange(vo, bought) ? GoalState.READY : GoalState.NOT_YET;
}

/** The amount stands beside its cell. */
const showThing = (holder: Control, { type, id }: StruckReward) =>
  showGoods(holder, [new StruckReward({ type, id })]);

/** Exchanges what was found during an event for rewards. */
export abstract class ExchangePopup extends Screen<LayoutOf<Frame> & Control> {
  private readonly _rows = rows(
    this.view.list_nr,
    rowOf(exchangeRowUI, (row, offer: Offer) => this._drawRow(row, offer)),
  );

  /** What can be exchanged also depends on the bag. */
  private _state: Rspd14318 | undefined;

  constructor(
    frame: Frame,
    private readonly _type: number,
  ) {
    super(build(frame), Layers.popContainer);
    this._rows.visible = false;
  }

  protected override subscribe() {
    this.hear(EventEnum.PACKAGE_BUY, this.updateView);
    this.hear(EventEnum.OWNED_UPDATE, () => this._state && this.updateView(this._state));
    this.keepAsking(this._ask);
  }

  private _ask() {
    new Rqst14318(this._type).send();
  }

  private updateView(rspd: Rspd14318) {
    const { id, list, end_time } = rspd;
    if (id !== this._type) return;
    this._state = rspd;
    const offers = list.flatMap((entry) => {
      const vo = model.mall.get(`${id}_${entry.id}`);
      if (!vo) return [];
      vo.state = stateOf(vo, entry.count);
      return { vo, count: entry.count };
    });
    this._rows.array = offers.sort((a, b) => byState(a.vo, b.vo) || a.vo.id - b.vo.id);
    this._rows.visible = true;
    this.showEnd(end_time);
  }

  protected showEnd(end: number) {
    showTimeLeft(this.view.lb_time, end);
  }

  private _drawRow(row: LayoutOf<typeof exchangeRowUI>, { vo, count }: Offer) {
    const { title, cost, reward, limit, state } = vo;
    const left = `${Math.max(0, limit - count)}/${limit}`;
    row.lb_bt1.text = title;
    row.lb_cs.text = LanguageManager.getLang(vo.buy_limit ? texts.LEFT_TODAY : texts.LEFT_IN_ALL, left);
    showThing(row.spr_icon1, cost);
    showThing(row.spr_icon2, reward[0]);
    row.lb_sl1.text = cost.num;
    row.lb_sl2.text = reward[0].num;
    showShortage(row.lb_sl1, goods.count(cost.id, false) < cost.num);
    row.btn_dh.gray = state === GoalState.CLAIMED;
    showDot(row.btn_dh, state === GoalState.READY);
    this.onTap(row.btn_dh, this._exchange, vo);
  }

  private _exchange({ service_id, id }: ServiceMallVo) {
    new Rqst14319(service_id, id, 1, 0).send();
  }
}
