/*
 * Holds the forge's hero list, slot list and tabs, and keeps them in step with the choice stored
 * in the model. Every change of hero, slot, tab or forge data runs into updateEquip, which settles
 * the chosen piece, redraws the lists and finally hands the piece's id to the open page. The rows
 * read the choice from the model while they are drawn, so it has to be settled first. Changes of
 * owned goods only redraw the dots.
 */
import { EventEnum } from '../../core/EventEnum';
import { Effect } from '../../core/effects/Effect';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { TabPages } from '../../core/screens/TabPages';
import { levelText } from '../../core/values/levelText';
import { GeneralModel } from '../../heroes/GeneralModel';
import { qualityInk } from '../../layouts/kit/look';
import { forgeHeroUI, forgeSlotUI, mainUIUI } from '../../layouts/modules/forgingUI/mainUIUI';
import type { StruckGeneral, StruckGoods } from '../../protocol/records';
import { ForgingDiamondMediator } from './ForgingDiamondMediator';
import { ForgingInlayMediator } from './ForgingInlayMediator';
import { ForgingModel } from './ForgingModel';
import { ForgingRefineMediator } from './ForgingRefineMediator';
import { ForgingStrengthMediator } from './ForgingStrengthMediator';
import { ForgingRuneMediator } from './runes/ForgingRuneMediator';
import { showCell } from './showForge';

const tips = { NO_HERO: 80, NOTHING_WORN: 81 };
/**
 * These are places in the list of pages below, so a new order there needs new numbers here.
 */
const [REFINE_TAB, GEM_TAB] = [1, 3];
/** Most heroes have golden frames of their own, so those that aren't chosen also fade. */
const UNCHOSEN = 0.8;
const PAGES = [
  ForgingStrengthMediator,
  ForgingRefineMediator,
  ForgingInlayMediator,
  ForgingDiamondMediator,
  ForgingRuneMediator,
];

const model = ForgingModel.instance;
const heroes = GeneralModel.instance;

/**
 * A vacant place has no hero and is never marked, because the model's empty choice is '' and not
 * undefined. Working out the dot can also send a request for pieces that have not arrived.
 */
const HeroCell = rowOf(forgeHeroUI, (cell, hero: StruckGeneral | undefined) => {
  showCell(cell.spr_wj, hero);
  cell.selectBox_d.visible = hero?.id === model.selectGeneralId;
  cell.spr_wj.alpha = cell.selectBox_d.visible ? 1 : UNCHOSEN;
  showDot(cell, model.checkRedDotByGeneral(hero));
});

/**
 * An empty slot shows the name of its position in place of a level.
 */
const SlotCell = rowOf(forgeSlotUI, (cell, { piece, label }: { piece?: StruckGoods; label: string }) => {
  showCell(cell.spr_zb, piece);
  cell.lb_lv1.text = label;
  cell.selectBox_xg.visible = piece?.id === model.selectEquipId;
  showDot(cell, model.checkEquipRed(piece));
});

/** The forge. The screen chooses a hero of the lineup and one of its pieces; its five pages work on that piece. */
export class ForgingModule extends screen(mainUIUI) {
  override showBg = true;
  private readonly _heroes = rows(this.view.list_wj, HeroCell, (hero) => this.onClkGeneralHandler(hero));
  private readonly _slots = rows(this.view.list_zb, SlotCell, ({ piece }, index) =>
    this.onSelectEquipHandler(piece, index),
  );
  private readonly _pages: TabPages = new TabPages(this, this.view.tab_btn, PAGES, {
    shown: (_, index) => this.onSelectHandler(index),
  });

  constructor() {
    super();
    // The choice lives in the model and the rows compare themselves with it, so the lists keep no
    // selection of their own.
    this._heroes.selectEnable = this._slots.selectEnable = false;
  }

  override jump(page: number) {
    this._pages.open(page);
  }

  protected override subscribe() {
    this.hear(EventEnum.EQUIP_DATA, this.updateGeneralData);
    // These replies can change levels, dots and the open page together, so each one redraws
    // everything for the chosen piece.
    for (const event of [EventEnum.EQUIP_STRENGTH, EventEnum.EQUIP_REFINE, EventEnum.EQUIP_INLAY])
      this.hear(event, this.updateEquip);
    this.hear(EventEnum.OWNED_UPDATE, this._drawDots);
    Effect.addEffect('light', this.view.spr_light);
  }

  protected override unSubscribe() {
    Effect.removeEffect('light', this.view.spr_light);
    // Empties hero, slot and piece, so the next opening starts with the first hero unless another
    // screen chooses one before it.
    model.select();
  }

  private onSelectHandler(tab: number) {
    const { view } = this;
    // The gem page works on the bag and not on a piece, so the slots are hidden there.
    for (const control of [view.list_black1, view.list_zb, view.label_bg]) control.visible = tab !== GEM_TAB;
    // The piece that was last looked at may be that of a hero who has left the lineup since.
    if (!heroes.getGeneralByID(model.selectGeneralId)) model.select(heroes.generalArr[0]?.id);
    this.onSelectGeneralHandler();
  }

  private onClkGeneralHandler(hero: StruckGeneral | undefined) {
    if (!hero) return TipManager.install.showTip(tips.NO_HERO);
    // The slot is left as it is, so the new hero shows the same kind of piece if one is worn.
    model.selectGeneralId = hero.id;
    this.onSelectGeneralHandler();
  }

  /** A hero who takes another's slot takes over its pieces, so a known hero can wear unknown ones. */
  private onSelectGeneralHandler() {
    const hero = heroes.getGeneralByID(model.selectGeneralId);
    // The screen is drawn at once with what is known; the answer arrives as EQUIP_DATA and draws
    // it again.
    if (hero && !model.knowsAllWornBy(hero)) model.askEquips(hero.id);
    this.updateEquip();
  }

  private onSelectEquipHandler(piece: StruckGoods | undefined, slot: number) {
    if (!piece) return TipManager.install.showTip(tips.NOTHING_WORN);
    // Only the slot is stored; updateEquip finds the piece's id from it.
    model.selectType = slot;
    this.updateEquip();
  }

  /** Another hero's pieces bring only its dot: the page keeps what the player has chosen on it. */
  private updateGeneralData(heroId: string) {
    if (heroId === model.selectGeneralId) this.updateEquip();
    else this._heroes.refresh();
  }

  /** Chooses the same slot again, or the first that is filled, and draws all that follows from it. */
  private updateEquip() {
    const hero = heroes.getGeneralByID(model.selectGeneralId);
    const worn = model.sortEquips(hero);
    // With slot 2 empty and pieces in 0 and 4, the choice moves to 0. If nothing is worn, the slot
    // stays and the id becomes ''.
    const piece = worn[model.selectType] ?? worn.find(Boolean);
    model.select(model.selectGeneralId, piece ? worn.indexOf(piece) : model.selectType, piece?.id);
    this._heroes.array = [...heroes.baseInfo.values()];
    this._slots.array = worn.map((one, slot) => ({
      piece: one,
      label: one ? this._levelOf(one.id) : model.getPosName(slot),
    }));
    this.updateInfo();
    this.checkTabRedDot();
    // Comes last, when the model's choice is final. The id may be '', so pages must cope with an
    // unknown piece.
    this._pages.current?.flushData(model.selectEquipId);
  }

  private updateInfo() {
    const { name, quality } = model.recordOf(model.selectEquipId);
    // An unknown id gives an empty record, and its missing name is what brings up the label for no
    // piece.
    this.view.lb_none.visible = !name;
    this.view.lb_name.text = name;
    this.view.lb_name.color = qualityInk[quality];
    this.view.lb_lv2.text = this._levelOf(model.selectEquipId);
  }

  private _drawDots() {
    // Owned amounts don't alter the choice, so the rows are redrawn in place and the open page is
    // not handed its piece again.
    this._heroes.refresh();
    this._slots.refresh();
    this.checkTabRedDot();
  }

  private checkTabRedDot() {
    const info = model.getEquipById(model.selectEquipId);
    // Takes the first three tabs by position, so they must stay in this order. Without a record
    // none of them gets a dot.
    const [strength, refine, inlay] = this.view.tab_btn.items;
    showDot(strength, info && model.equipStrengthTipRed(info.strength_lv));
    showDot(refine, info && model.equipEnchantTipRed(info.refine_lv));
    showDot(inlay, info && model.equipStoneTipRed(info));
  }

  private _levelOf(equipId: string): string {
    const info = model.getEquipById(equipId);
    if (!info) return '';
    // The label depends on the open tab, which is why a change of tab has to redraw the slots too.
    return levelText(this.view.tab_btn.selectedIndex === REFINE_TAB ? info.refine_lv : info.strength_lv);
  }
}
