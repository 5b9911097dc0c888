/** The page of a card: what it brings, its price, and the button that buys it while it isn't held. */

import type { PrivilegeVo } from '../../config/cards';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { Screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { build, type LayoutOf } from '../../engine/build';
import type { Button } from '../../engine/controls/Button';
import type { Control } from '../../engine/controls/Control';
import { GeneralModel } from '../../heroes/GeneralModel';
import { showGoods } from '../../items/cells/strip';
import {
  benefitUI,
  lifelongcardUIUI,
  monthcardUIUI,
} from '../../layouts/modules/privilegecardUI/privilegecardUIUI';
import { cardProducts, Rqst12203, type Rspd12203 } from '../../protocol/cards';
import { Purchase } from '../vip/Purchase';
import { yuan } from '../vip/yuan';
import { PrivilegeModel } from './PrivilegeModel';

const model = PrivilegeModel.instance;

/**
 * Ids of language texts. The order matters: draw takes them apart as days, hours and minutes, and
 * Object.values follows the order of the keys.
 */
const units = { DAYS: 184, HOURS: 185, MINUTES: 146 };
const MOST_HEROES = 3;

type MonthView = LayoutOf<typeof monthcardUIUI>;
type LifeView = LayoutOf<typeof lifelongcardUIUI>;

const BenefitRow = rowOf(benefitUI, (row, line: string) => {
  // A bar parts the two columns: "a|b" fills both labels, while a line without a bar leaves the
  // right one empty.
  const [left, right = ''] = line.split('|');
  row.lb_detail1.text = left;
  row.lb_detail2.text = right;
});

/**
 * Draws first from the user data, then again with each reply about its own card. Subclasses build
 * the layout and hand over the card and the button that buys it, since each layout names that
 * button differently.
 */
export abstract class CardPage<
  View extends MonthView | LifeView = MonthView | LifeView,
> extends Screen<View> {
  /**
   * The callback lets the purchase ask the server for the state of the card again.
   */
  private readonly _purchase = new Purchase(this.view, () => this.ask());

  constructor(
    view: View,
    container: Control,
    private readonly _card: PrivilegeVo,
    private readonly _buy: Button,
  ) {
    super(view, container);
    // Splits at the full-width comma, not the ASCII one. Without such a comma the whole text goes
    // into the first line and the second stays empty.
    const [first, second = ''] = _card.advert.split('，');
    view.lb_tips1.text = first;
    view.lb_tips2.text = second;
    view.lb_cost.text = yuan(_card.cost);
    rows(view.list_a, BenefitRow).array = _card.infos;
  }

  ask() {
    new Rqst12203(this._card.id).send();
  }

  protected override subscribe() {
    this.hear(EventEnum.PRIVILEGE, this._heard);
    this.onTap(this._buy, this._pay);
    // Shows the state that is known already, without a time, so that the button is right before
    // the server answers.
    this.draw(model.holds(this._card.id));
    this.keepAsking(this.ask);
  }

  /** `time`: the seconds that it still runs, once the server has told them. */
  protected draw(isHeld: boolean, _time?: number) {
    this._buy.disabled = isHeld;
    this._buy.label = isHeld ? '已开通' : '立即购买';
  }

  private _heard({ type, code, time }: Rspd12203) {
    // Replies about either card arrive through the same event, so each page picks out its own.
    if (type !== this._card.id) return;
    this.draw(code > 0, time);
    // Code 0 gives the purchase no product; any other code names the product of this card.
    this._purchase.answered(code ? undefined : cardProducts[type]);
  }

  private _pay() {
    this._purchase.begin(cardProducts[this._card.id]);
  }
}

export class PrivilegeMonthMediator extends CardPage<MonthView> {
  constructor(container: Control) {
    // Built before super is called, because super needs both the view and a button out of it, and
    // this can't be used until then.
    const view = build(monthcardUIUI);
    super(view, container, model.monthPrivilegeVo, view.btn_gmyk);
  }

  protected override draw(isHeld: boolean, time?: number) {
    super.draw(isHeld);
    this.view.lb_state.text = isHeld ? '剩余时间' : '尚未开通';
    // The draw on subscribing brings no time, and the label then keeps its text. A time of 0 is
    // different: it goes on and empties the label.
    if (time === undefined) return;
    const [days, hours, minutes] = Object.values(units).map((unit) => LanguageManager.getLang(unit));
    this.view.lb_tiem.text = time ? DateUtils.secondsDateFormat(`d${days}h${hours}m${minutes}`, time) : '';
  }
}

export class PrivilegeSuperMediator extends CardPage<LifeView> {
  constructor(container: Control) {
    const view = build(lifelongcardUIUI);
    super(view, container, model.superPrivilegeVo, view.btn_gmzsk);
    const heroes = model.superPrivilegeVo.heroes.slice(0, MOST_HEROES);
    // An id without a base record yields an empty array and drops out, so fewer than three heroes
    // may show.
    const records = heroes.flatMap((id) => GeneralModel.instance.baseVos.get(id) ?? []);
    showGoods(view.list_icon, records, { align: 'right' });
  }
}
