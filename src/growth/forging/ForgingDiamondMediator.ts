/*
 * Shows the bag's gems of one type and orders them to be merged or split. Each redraw goes through
 * one path: a chosen type, a tapped stack and a change of the bag all end in the same selection
 * step, which reads the stacks anew and fills both sides of the preview. Orders only send a
 * request and raise a flag; the gems on screen change when the bag's update arrives, and the flag
 * decides whether that update is celebrated.
 */
import { clamp } from '../../basics/numbers';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { levelText } from '../../core/values/levelText';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { time } from '../../engine/time/time';
import type { PacketBase } from '../../formats/PacketBase';
import { GoodsModel } from '../../items/GoodsModel';
import { gemStackUI, gemstoneUIUI } from '../../layouts/modules/forgingUI/pages';
import { Rqst10801 } from '../../protocol/bag';
import { Rqst10806, Rqst10807 } from '../../protocol/forging';
import type { StruckGoods } from '../../protocol/records';
import { ForgingModel } from './ForgingModel';
import { celebrate, showCell } from './showForge';

const tips = { NOTHING_TO_COMPOUND: 274, LOWEST: 275 };
const GEM_TYPES = [1, 2, 3, 4, 5, 6, 7] as const;
type GemType = (typeof GEM_TYPES)[number];

const model = ForgingModel.instance;
const bag = GoodsModel.install;

/** The gems of one type: a few make one of the next level, and one splits into those below it. */
export class ForgingDiamondMediator extends screen(gemstoneUIUI) {
  private _type: GemType = 1;
  /** The chosen place in the grid. A stack that is used up leaves before the new gem comes. */
  private _place = 0;
  /** The next change of the bag is this page's work. */
  private _isWorking = false;
  private readonly _stacks = rows(
    this.view.list_box,
    rowOf(gemStackUI, (cell, stack: StruckGoods, index) => {
      showCell(cell.spr_allitem, stack);
      cell.selectBox_xg.visible = index === this.view.list_box.selectedIndex;
      cell.lb_lv.text = levelText(stack.lv);
      cell.lb_num.text = MoneyUtil.formatNum(stack.num);
    }),
    (_, index) => this._select(index),
  );

  protected override subscribe() {
    const { view } = this;
    // Each type is pictured by its lowest gem; a gem without a record gives an empty skin.
    for (const type of GEM_TYPES) {
      view[`img_${type}`].skin = bag.gemstoneVos.get(lowestOf(type))?.skin ?? '';
      this.onTap(view[`img_${type}`], this._chooseType, type);
    }
    this.onTap(view.btn_hc, this._compound);
    this.onTap(view.btn_cf, this._split);
    this.onTap(view.btn_yjhc, this._compoundAll);
    this.hear(EventEnum.BAG_GOODS_UPDATE, this._bagChanged);
    this._chooseType(this._type);
  }

  private _chooseType(type: GemType) {
    const { img_selected, [`img_${type}` as const]: icon } = this.view;
    this._type = type;
    // An order still unanswered belongs to the type that is being left, so its result must not be
    // celebrated on the new one.
    this._isWorking = false;
    this._stacks.clear();
    // Puts the middle of the frame over the middle of the icon: a frame 80 wide around an icon 60
    // wide starts 10 to the left of it.
    img_selected.x = icon.parent!.x + icon.x - (img_selected.width - icon.width) / 2;
    this._select(0);
  }

  private _bagChanged() {
    if (this._isWorking) celebrate(this.view.spr_item2);
    this._isWorking = false;
    // Read before the selection below replaces the stacks, or there would be nothing to compare
    // with.
    const before = this._stacks.selectedItem?.goods_id;
    this._select(this._place);
    // A finger that goes on tapping meant the gem that is used up.
    if (this._stacks.selectedItem?.goods_id !== before) this.view.shownAt = time.now();
  }

  /** The choice stays on its place in the grid, or on the last one while there are fewer. */
  private _select(place: number) {
    // Keeps the place that was asked for, not the clamped one. With place 2 of three stacks, a
    // used up stack moves the mark to 1, and it returns to 2 once a third stack is there again.
    this._place = place;
    this._stacks.array = model.getDiamondByType(this._type);
    this._stacks.selectedIndex = clamp(place, 0, this._stacks.length - 1);
    const { btn_hc, btn_cf, btn_yjhc } = this.view;
    for (const button of [btn_hc, btn_cf, btn_yjhc]) button.disabled = !this._stacks.length;
    // Without any stack the preview falls back to the lowest gem of the type, while the buttons
    // stay disabled.
    const id = this._stacks.selectedItem?.goods_id ?? lowestOf(this._type);
    const step = bag.gemCompoundData.get(id);
    if (!step) return;
    const isHighest = (bag.gemstoneVos.get(id)?.lv ?? 0) >= model.equipConfigVo.gemlv_max;
    // The highest gem has no next one to show, so it moves to the right side and the gem below it
    // takes the left.
    const [lower, higher] = isHighest ? [step.lastID, id] : [id, step.nextID];
    const owned = bag.getGoodsCount(id);
    this._showGem(1, lower);
    this._showGem(2, higher);
    this.view.lb_num2.text = bag.getGoodsCount(lower);
    this.view.lb_khc.visible = !isHighest;
    this.view.lb_yy.visible = isHighest;
    // Counts how many gems of the next level the owned ones make: 11 owned at a cost of 4 give 2.
    // For the highest gem it is simply the number owned.
    this.view.lb_num3.text = isHighest ? owned : Math.floor(owned / step.cost);
  }

  private _showGem(side: 1 | 2, id: number) {
    const gem = bag.gemstoneVos.get(id);
    const label = this.view[`lb_name${side}`];
    label.color = showCell(this.view[`spr_item${side}`], gem, { tip: true }).nameColor;
    label.text = gem?.name ?? '';
  }

  /**
   * Refuses a gem without a next level before it looks at the amount, so that the tip names the
   * real obstacle.
   */
  private _compound() {
    const stack = this._stacks.selectedItem;
    const step = stack && bag.gemCompoundData.get(stack.goods_id);
    if (!step) return;
    if (!step.nextID) TipManager.install.showTip(sharedTips.GEM_AT_TOP);
    else if (bag.getGoodsCount(step.id) < step.cost) TipManager.install.showTip(sharedTips.TOO_FEW_GEMS);
    else this._order(new Rqst10801(step.id, stack.type));
  }

  private _split() {
    const stack = this._stacks.selectedItem;
    if (!stack) return;
    if (stack.goods_id === lowestOf(this._type)) TipManager.install.showTip(tips.LOWEST);
    else this._order(new Rqst10806(stack.goods_id));
  }

  private _compoundAll() {
    // Each stack is judged by its own number. A missing or zero cost becomes Infinity, so such a
    // gem never counts as enough.
    const isEnough = ({ goods_id, num, lv }: StruckGoods) =>
      lv < model.equipConfigVo.gemlv_max && num >= (bag.gemCompoundData.get(goods_id)?.cost || Infinity);
    if (this._stacks.array.some(isEnough)) this._order(new Rqst10807(this._type));
    else TipManager.install.showTip(tips.NOTHING_TO_COMPOUND);
  }

  private _order(request: PacketBase) {
    // Set before sending, so that the update which follows finds it.
    this._isWorking = true;
    request.send();
  }
}

/**
 * Types count from 1 and the list from 0, so type 1 reads entry 0.
 */
const lowestOf = (type: number): number => model.equipConfigVo.lowestGems[type - 1];
