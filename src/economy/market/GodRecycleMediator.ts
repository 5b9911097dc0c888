import { assign } from '../../basics/assign';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { Handler } from '../../engine/Handler';
import { ForgingModel } from '../../growth/forging/ForgingModel';
import { GeneralModel } from '../../heroes/GeneralModel';
import { pickFromBag } from '../../items/bag/picker';
import { GoodsAddRender, GoodsBagRender } from '../../items/cells/forms';
import { showGoods } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { ListMode } from '../../items/goodsLists';
import { PAGE_WIDTH } from '../../layouts/kit/look';
import { RETURN_WIDTH, recyclingUIUI, returnUI } from '../../layouts/modules/muchgodUI/publicUIUI';
import { Rebirth, Recycling, Rqst11108, Rqst11109, type Rspd11109 } from '../../protocol/market';
import type { StruckGoods, StruckReward } from '../../protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../protocol/things';
import { Desk, MuchGodModel } from './MuchGodModel';

const PUT_IN = 51;
/** For heroes, and for equipment. */
const tips = { NOTHING_PICKED: [24, 25], NOTHING_FOUND: [26, 27] };
const NO_DESK = -1;

const model = MuchGodModel.instance;

const ReturnCell = rowOf(returnUI, (cell, reward: StruckReward) =>
  showGoods(cell.spr_icon, [reward], { form: GoodsBagRender, align: 'center' }),
);

/** Decomposes spare heroes or equipment, and has a hero reborn. The server says beforehand what will come back. */
export class GodRecycleMediator extends screen(recyclingUIUI) {
  private readonly _cells = this.view.list_tj.children.map((slot) => slot.addChild(new GoodsAddRender()));
  private readonly _rebirthCell = this.view.btn_item.addChild(new GoodsAddRender());
  private readonly _returns = rows(this.view.list_item, ReturnCell);
  private _desk = NO_DESK;
  /** The instance ids of what can be put in. */
  private _spare: ReadonlySet<string> = new Set();
  /** By slot; a stack fills one for each unit. */
  private _slots: (StruckGoods | undefined)[] = [];
  /** The hero to be reborn, with the price once its preview has come. */
  private _rebirth: { hero: StruckGoods; price?: number } | undefined;
  /** The instance id of the hero whose rebirth was asked for last. */
  private _asked = '';

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.MARKET_REBACK, this._decomposed);
    this.hear(EventEnum.OWNED_UPDATE, this._findSpare);
    this.hear(EventEnum.MARKET_REBACK_REBIRTH, this._reborn);
    for (const [index, cell] of this._cells.entries()) this.onTap(cell, this._tapSlot, index);
    this.onTap(this._rebirthCell, this._pickHero);
    this.onTap(view.btn_zdtj, this._autoPick);
    this.onTap(view.btn_fj, this._decompose);
    this.onTap(view.btn_cs, this._askRebirth);
    view.tab_btn3.selectHandler = Handler.create(this, this._turn);
    view.tab_btn3.selectedIndex = Math.max(0, model.rebackType);
  }

  protected override unSubscribe() {
    this.view.tab_btn3.selectedIndex = NO_DESK;
    model.rebackData = undefined;
  }

  private _turn(desk: number) {
    const { box_cs, btn_item, box_fj, list_tj } = this.view;
    this._desk = desk;
    if (desk !== NO_DESK) MessageManager.event(EventEnum.UPDATE_GOD_MONEY, desk);
    box_cs.visible = btn_item.visible = desk === Desk.REBIRTH;
    box_fj.visible = list_tj.visible = desk !== Desk.REBIRTH;
    this._fill([]);
    this._choose(undefined);
  }

  /** While nothing would come back, a hint stands in the list's place. */
  private _showReturns(returns: StruckReward[]) {
    const { lb_sj, lb_zb, lb_cs } = this.view;
    const width = Math.min(PAGE_WIDTH, returns.length * RETURN_WIDTH);
    assign(this._returns, { width, x: (PAGE_WIDTH - width) / 2, array: returns });
    for (const [desk, hint] of [lb_sj, lb_zb, lb_cs].entries())
      hint.visible = desk === this._desk && !returns.length;
  }

  /** Also while the bag is open: there the player may fuse another one. */
  private _findSpare() {
    const owner = this._desk === Desk.EQUIPMENT ? ForgingModel.instance : GeneralModel.instance;
    this._spare = new Set(owner.getMarketRebackGoods().map(({ id }) => id));
  }

  private _openBag(pick: (entry: StruckGoods) => void) {
    const desk = this._desk;
    const picked = this._pickedIds.join();
    this._findSpare();
    pickFromBag({
      type: desk === Desk.EQUIPMENT ? GoodsTypeEnum.EQUIP : GoodsTypeEnum.GENERAL,
      mode: ListMode.SPARE,
      locked: desk === Desk.REBIRTH,
      label: LanguageManager.getLang(PUT_IN),
      offers: ({ id }) => this._spare.has(id),
      pick: (entry) => desk === this._desk && pick(entry),
      // A bag that is closed without a pick goes on offering, until the desk or the picks change.
      lasts: () => desk === this._desk && picked === this._pickedIds.join(),
    });
  }

  // Decomposing

  private get _pickedIds(): string[] {
    return GoodsModel.install.rebackGoods.map(({ id }) => id);
  }

  private _fill(slots: (StruckGoods | undefined)[]) {
    this._slots = slots;
    GoodsModel.install.rebackGoods = slots.flatMap((entry) => entry ?? []);
    for (const [index, cell] of this._cells.entries()) {
      cell.dataSource = slots[index];
      cell.num = 0;
    }
    this.view.btn_fj.gray = !this._pickedIds.length;
  }

  private _send(type: number) {
    new Rqst11108(this._desk + 1, type, this._pickedIds).send();
  }

  private _tapSlot(index: number) {
    if (this._slots[index]) this._put(index, undefined);
    else this._openBag((entry) => this._put(index, entry));
  }

  private _put(index: number, entry: StruckGoods | undefined) {
    this._slots[index] = entry;
    this._fill(this._slots);
    this._send(Recycling.LOOK);
  }

  private _autoPick() {
    this._fill(model.autoPick(this._desk));
    if (this._slots.length) return this._send(Recycling.LOOK);
    this._showReturns([]);
    TipManager.install.showTip(tips.NOTHING_FOUND[this._desk]);
  }

  private _decompose() {
    if (this._pickedIds.length) this._send(Recycling.TAKE);
    else TipManager.install.showTip(tips.NOTHING_PICKED[this._desk]);
  }

  private _decomposed() {
    const reply = model.rebackData;
    if (reply?.code !== this._desk + 1) return;
    if (reply.type !== Recycling.LOOK) this._fill([]);
    this._showReturns(this._pickedIds.length > 0 ? reply.reward : []);
  }

  // Rebirth

  private _choose(hero: StruckGoods | undefined) {
    this._rebirth = hero && { hero };
    this._rebirthCell.dataSource = hero;
    this.view.box_xh.visible = false;
    this._showReturns([]);
    if (hero) new Rqst11109(Rebirth.LOOK, hero.id).send();
  }

  private _pickHero() {
    this._openBag((hero) => this._choose(hero));
  }

  private _askRebirth() {
    if (!this._rebirth) return this._pickHero();
    const { hero, price } = this._rebirth;
    if (price === undefined || !TipManager.checkMoney(price, MoneyTypeEnum.GOLD)) return;
    this._asked = hero.id;
    new Rqst11109(Rebirth.TAKE, hero.id).send();
  }

  /**
   * Servers differ in the ids that they name. Only the answer to the last question counts, which is about the hero who is
   * shown; until it is there, no rebirth is sent.
   */
  private _reborn({ type, reward, isGod }: Rspd11109) {
    if (!this._rebirth) return;
    if (type === Rebirth.TAKE) return this._rebirth.hero.id === this._asked && this._choose(undefined);
    const { reborn_1, reborn_2 } = GeneralModel.instance.config;
    // An untrained hero has no price: the server says why it can't be reborn.
    this._rebirth.price = !reward.length ? 0 : isGod ? reborn_2 : reborn_1;
    this.view.box_xh.visible = reward.length > 0;
    showCost(this.view.lb_cost, MoneyTypeEnum.GOLD, this._rebirth.price);
    this._showReturns(reward);
  }
}
