/*
 * Lays bag entries into a row of cells, totals the experience they give, and sends them to be
 * melted into the selected beast. The cells' array is the one record of what is chosen: each
 * change goes through _lay, which renews array and total together, and _picks reads it back.
 * Entries come from a one-click button, from the bag picker, or back from the count pop-up through
 * SOULEQUIP_COUNT_UPDATE. The server's answer for the selected beast empties the cells and redraws
 * its level.
 */
import { sumOf } from '../../basics/numbers';
import { GeneralBaseVo } from '../../config/heroes';
import { EquipmentVo } from '../../config/items';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TWO_BUTTONS } from '../../core/prompts/AlertMediator';
import { TipManager } from '../../core/prompts/TipManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showProgress, tints } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Handler } from '../../engine/Handler';
import { pickFromBag } from '../../items/bag/picker';
import { GoodsAddSmallRender } from '../../items/cells/forms';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { ListMode } from '../../items/goodsLists';
import { updateUIUI } from '../../layouts/modules/soulUI/soulUI';
import type { StruckGoods, StruckReward } from '../../protocol/records';
import { MELT_CELLS, Rqst12701, type Rspd12700, type Rspd12701 } from '../../protocol/soulEquip';
import { GoodsTypeEnum } from '../../protocol/things';
import { cheer } from '../training/showStep';
import { meltingOf, SoulEquipModel } from './SoulEquipModel';

export const NOT_ACTIVATED = 135;
const AT_THE_TOP = 133;
const NO_MATERIAL = 134;
/** The client's own question: a server's table of tips needn't hold it. */
const MELT_PRECIOUS = '材料里有橙色以上的英雄或装备，熔入后无法找回。确定要熔入吗？';
const EXPERIENCE_TEXT = 79;

/** What each of the three one-click buttons fills in, in this order. */
const FILLS = [
  [GoodsTypeEnum.EQUIP],
  [GoodsTypeEnum.GENERAL],
  [GoodsTypeEnum.ITEM, GoodsTypeEnum.GENERAL_DEBRIS, GoodsTypeEnum.EQUIP_DEBRIS],
];

const model = SoulEquipModel.install;

/** Things are laid into eight cells and melted into the beast's experience. */
export class SoulEquipLevelMediator extends screen(updateUIUI) {
  private readonly _cells = rows<StruckGoods | undefined>(
    this.view.list_cl,
    GoodsAddSmallRender,
    (_, index) => this.onSelectHandler(index),
  );

  /**
   * The filled cells in their order, with the gaps left out.
   */
  private get _picks(): StruckGoods[] {
    return this._cells.array.filter((entry) => entry !== undefined);
  }

  override flushData({ type, exp }: Rspd12700) {
    // Details of a beast that was left meanwhile are dropped, because update draws for the
    // selected one.
    if (type !== model.selectID) return;
    this.update(exp);
    this.show();
  }

  protected override subscribe() {
    this.view.btn_yq.selectHandler = Handler.create(this, this.onTabChangeHandler);
    this.onTap(this.view.btn_rrsq, this.onClickHandler);
    this.restDuring([Rqst12701], [this.view.btn_rrsq]);
    this.hear(EventEnum.SOULEQUIP_LEVEL_UPDATE, this._melted);
    this.hear(EventEnum.SOULEQUIP_COUNT_UPDATE, this.updateCount);
  }

  private update(exp: number) {
    const { view } = this;
    // The level is read from the model: the proxy stores a new one there before it sends the event
    // that leads here.
    const lv = model.getInfoByID(model.selectID)?.lv ?? 0;
    const { att = 0, life = 0 } = model.levelVos.get(lv) ?? {};
    const next = lv < model.config.maxlv ? model.levelVos.get(lv + 1) : undefined;
    // Laying nothing writes a total of +0, so the text can be blanked only after this.
    this._lay([]);
    view.lb_jy.text = '';
    view.lb_sz1.text = `+${att}`;
    view.lb_sz2.text = `+${life}`;
    view.box_after.visible = view.img_yl.visible = view.box_jd.visible = !!next;
    if (!next) return;
    view.lb_sz3.text = `+${next.att}`;
    view.lb_sz4.text = `+${next.life}`;
    showProgress(view.pgb_jd, exp, next.exp);
  }

  private _melted({ type, exp }: Rspd12701) {
    if (type !== model.selectID) return;
    cheer(this.view.spr_glow);
    this.update(exp);
  }

  /** Fills the cells from the first on, and adds up what they give. */
  private _lay(entries: readonly (StruckGoods | undefined)[]) {
    // The array keeps its length of MELT_CELLS: a short list is padded with undefined, and a long
    // one is cut after the last cell.
    this._cells.array = Array.from({ length: MELT_CELLS }, (_, index) => entries[index]);
    // A stack counts in full: 3 things that give 20 each add 60.
    const sum = sumOf(this._picks, (entry) => meltingOf(entry) * entry.num);
    this.view.lb_jy.text = `${LanguageManager.getLang(EXPERIENCE_TEXT)}+${sum}`;
  }

  private _put(index: number, entry: StruckGoods | undefined) {
    // When no cell is free, indexOf hands in -1, which matches no place, so the cells stay as they
    // are and the entry is not laid.
    this._lay(this._cells.array.map((held, place) => (place === index ? entry : held)));
  }

  private onTabChangeHandler(index: number) {
    if (index < 0) return;
    // The kinds are laid one after another, so a later kind gets only the cells that the earlier
    // ones leave.
    this._lay(FILLS[index].flatMap((type) => GoodsModel.install.getGoodsByIndex(type, ListMode.MELT)));
    // No button stays selected, so the same one can be chosen again; the check at the top turns
    // the -1 away should it come back as a selection.
    this.view.btn_yq.selectedIndex = -1;
  }

  private onSelectHandler(index: number) {
    const entry = this._cells.array[index];
    if (!entry) return this._pickMore();
    // The cell is emptied first. A single thing is thereby taken out, while a stack goes to the
    // count pop-up, whose answer lands in the first empty cell, not necessarily this one.
    this._put(index, undefined);
    if (entry.num > 1) UIManager.flushdata(UIEnum.SOULEQUIP_COUNTCHOICE, entry);
  }

  private _pickMore() {
    pickFromBag({
      type: GoodsTypeEnum.ITEM,
      anyType: true,
      mode: ListMode.MELT,
      // Entries are compared by id, so one that already lies in a cell is not offered a second
      // time.
      offers: ({ id }) => !this._picks.some((entry) => entry.id === id),
      pick: (entry) => this.updateCount(entry),
    });
  }

  private updateCount(entry?: StruckGoods) {
    // Without an entry, which is the pop-up's answer to a count of 0, undefined is put where
    // undefined already stood and nothing is added.
    this._put(this._cells.array.indexOf(undefined), entry);
  }

  private onClickHandler() {
    const beast = model.getInfoByID(model.selectID);
    // Collected before the question is asked, so that what is sent is what lay in the cells at the
    // tap.
    const materials = this._picks.map(({ goods_id, type, num }) => GoodsTool.getReward(goods_id, type, num));
    if (!beast) TipManager.install.showTip(NOT_ACTIVATED);
    else if (beast.lv >= model.config.maxlv) TipManager.install.showTip(AT_THE_TOP);
    else if (!materials.length) TipManager.install.showTip(NO_MATERIAL);
    else if (this._picks.some(isPrecious))
      TipManager.showAlert(
        MELT_PRECIOUS,
        TWO_BUTTONS,
        Handler.create(this, this._melt, [beast.type, materials]),
      );
    else this._melt(beast.type, materials, true);
  }

  /**
   * On the way through the alert, the two bound arguments come first and its answer follows as
   * isSure; the direct way passes true.
   */
  private _melt(beast: number, materials: StruckReward[], isSure: boolean) {
    if (isSure) new Rqst12701(beast, materials).send();
  }
}

/** Orange or better; a hero's colour follows its star. The one-click buttons lay the best first. */
function isPrecious({ goods_id, type }: StruckGoods): boolean {
  const record = GoodsModel.install.getGoodBase(goods_id, type);
  // A hero whose star equals ORANGE does not count yet, while equipment whose quality equals it
  // does. Other kinds of goods are not asked about.
  if (record instanceof GeneralBaseVo) return record.star > tints.ORANGE;
  return record instanceof EquipmentVo && record.quality >= tints.ORANGE;
}
