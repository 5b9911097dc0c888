/*
 * Shows the lineup page: a row of slots, and below it the card, attributes, skills, bonds and worn
 * pieces of the hero in the chosen slot. The only choice kept is the slot list's selectedIndex;
 * the hero is looked up from it in GeneralModel at each use, so no stale record is held. Events
 * and taps lead to update, which redraws everything, or to one of the smaller draw methods where
 * only pieces or dots have changed. Work on equipment goes through heroNeighbours, so until the
 * forge has handed itself over those taps do nothing.
 */
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showAttributes, showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { NatureEnum } from '../../core/values/NatureEnum';
import { timer } from '../../engine/time/time';
import { GoodsSelectRender } from '../../items/cells/forms';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { bondNameUI, generalUIUI, skillLineUI } from '../../layouts/generalUI/generalUIUI';
import type { StruckGeneral, StruckGoods } from '../../protocol/records';
import { CardGeneralRender } from '../CardGeneralRender';
import { GeneralModel } from '../GeneralModel';
import { canFillAssist, fillablePlaces, hasTrainingDot, isNextSlotOpen, updateTrainTip } from '../heroDots';
import { heroNeighbours } from '../heroNeighbours';
import {
  bondsOf,
  noneText,
  type ShownBond,
  type ShownSkill,
  STAGE_SCALE,
  showNamePlate,
  skillsOf,
} from '../showHero';
import { EQUIP_SLOTS, EquipSlot } from './EquipSlot';
import { pickHero } from './pickHero';

const tips = { NOBODY_TO_TRAIN: 3, NO_HERO: 24, NOTHING_WORN: 143 };
/**
 * Text numbers in the order in which skillsOf returns its two skills: 36 labels the normal one, 37
 * the anger one.
 */
const SKILL_KINDS = [36, 37];

/** Milliseconds in which news of the forge are gathered into one redraw. */
const EQUIP_PAUSE = 500;
const LEGION_SKILLS = 1;
/** Opacity of a slot that can't be filled yet. */
const CLOSED = 0.5;
/** The red-dot tab that concerns every soul equipment; each kind's own follows. */
const SOUL_EQUIP_TAB = 2;

const model = GeneralModel.instance;

const SkillLine = rowOf(skillLineUI, (row, { kind, name, icon }: ShownSkill) => {
  row.img_icon.skin = icon;
  row.lb_jnlx.text = kind;
  row.lb_name.text = name;
});

/**
 * A bond missing from the table still gets its line, with the "none" text; gray marks one that
 * isn't active.
 */
const BondName = rowOf(bondNameUI, (row, { bond, isActive }: ShownBond) => {
  row.lb_xy.text = bond?.name ?? noneText();
  row.gray = !isActive;
});

/** The lineup: its six slots, and the hero in the chosen one with all that can be done for it. */
export class GeneralModule extends screen(generalUIUI) {
  override showBg = true;
  private readonly _card = new CardGeneralRender().standOn(this.view.spr_card, STAGE_SCALE);
  private readonly _slots = rows<StruckGeneral | undefined>(
    this.view.list_wj,
    GoodsSelectRender,
    (hero, index) => this._choose(hero, index),
  );
  /**
   * An empty slot passes undefined as its piece, which makes the forge open the bag for that slot.
   */
  private readonly _worn = rows<StruckGoods | undefined>(this.view.list_zb, EquipSlot, (piece, index) =>
    this._withHero((hero) => heroNeighbours.forge?.openSlot(hero, index, piece)),
  );
  private readonly _skills = rows(this.view.list_jn, SkillLine);
  private readonly _bonds = rows(this.view.list_xy, BondName);
  /**
   * True while a gathered redraw is waiting; further news of the forge is then dropped, as that
   * redraw covers it.
   */
  private _isEquipDue = false;

  constructor() {
    super();
    const { view } = this;
    // Selection is left to _choose, which may refuse a slot that isn't open yet.
    this._slots.selectEnable = false;
    this.onTap(view.btn_tips, () => this._withHero(GoodsTool.showInfo));
    this.onTap(view.box_figure, () => this._withHero(GoodsTool.showInfo));
    this.onTap(view.btn_yc, () => this._withHero(train, tips.NOBODY_TO_TRAIN));
    this.onTap(view.btn_yjhz, () => this._withHero(({ id }) => heroNeighbours.forge?.equipAll(id)));
    this.onTap(view.btn_yjqh, () => this._withHero(strengthenAll));
    // Goes without _withHero, since a hero can be picked for an empty slot too.
    this.onTap(view.btn_hj, () => pickHero(this._pos));
    this.onTap(view.btn_bz, () => UIManager.show(UIEnum.GENERAL_POS));
    this.onTap(view.img_sq, () => UIManager.show(UIEnum.SOULEQUIP));
    this.onTap(view.btn_jtkj, () => UIManager.jumpPage(UIEnum.LEGION, LEGION_SKILLS));
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_INFO_UPDATE, this.update);
    this.hear(EventEnum.GENERAL_KARMA_UPDATE, this.update);
    this.hear(EventEnum.EQUIP_STRENGTH, this._drawWorn);
    this.hear(EventEnum.EQUIP_UPDATE, this._drawWorn);
    this.hear(EventEnum.EQUIP_DATA, this._awaitWorn);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.hear(EventEnum.OWNED_UPDATE, this._ownedChanged);
    updateTrainTip();
    // Places count from 1 and list indices from 0: a first hero in place 3 selects index 2, and an
    // empty team falls back to index 0. This must precede update, which draws whichever hero the
    // selection points to.
    this._slots.selectedIndex = (model.generalArr[0]?.pos ?? 1) - 1;
    this.update();
  }

  protected override unSubscribe() {
    this._card.stopEeffect();
  }

  /** The choice follows the slot, not the hero. */
  private get _pos(): number {
    return this._slots.selectedIndex + 1;
  }

  /**
   * Undefined for an empty slot; the draw methods below all have to cope with that.
   */
  private get _hero(): StruckGeneral | undefined {
    return model.baseInfo.get(this._pos);
  }

  update() {
    // Relies on the map yielding its values in order of place, with undefined for the empty ones:
    // index 2 here must be the hero that get(3) returns, or the row and the details would show
    // different heroes.
    this._slots.array = [...model.baseInfo.values()];
    this._drawHero();
    this._drawWorn();
    this._drawDots();
    // Can run at every update, because the forge asks only once per hero. Its EQUIP_DATA news then
    // leads to _awaitWorn.
    if (this._hero) heroNeighbours.forge?.rqstGeneralEquips(this._hero.id);
  }

  updateRedDot(name: string) {
    if (name === UIEnum.GENERAL || name === UIEnum.GENERAL_TRAIN || name === UIEnum.SOULEQUIP)
      timer.callLater(this, this._drawDots);
  }

  /** A slot that opens later only tells when. */
  private _choose(hero: StruckGeneral | undefined, index: number) {
    // A filled slot can be chosen at any time. For an empty one that isn't open, the old selection
    // stays.
    if (!hero && !isNextSlotOpen(true)) return;
    this._slots.selectedIndex = index;
    // Redrawn before the picker opens, so the page already shows the empty slot that is being
    // filled.
    this.update();
    if (!hero) pickHero(this._pos);
  }

  /**
   * Looks the hero up at the moment of the tap, and shows the tip when the chosen slot is empty.
   */
  private _withHero(act: (hero: StruckGeneral) => void, tip = tips.NO_HERO) {
    if (this._hero) act(this._hero);
    else TipManager.install.showTip(tip);
  }

  /** Small changes of coin leave the training dots stale, and those of the pieces are worked out as they are drawn. */
  private _ownedChanged() {
    updateTrainTip();
    // The pieces are the same, so the rows are only drawn again; EquipSlot.draw then asks the
    // forge anew about each dot.
    this._worn.refresh();
  }

  private _drawHero() {
    const { view, _hero: hero } = this;
    const record = hero && model.recordOf(hero);
    this._card.dataSource = hero;
    // Gray is only the look: a tap still arrives, and _withHero answers it with a tip.
    for (const button of [view.btn_yc, view.btn_yjhz, view.btn_yjqh]) button.gray = !hero;
    showNamePlate(view, record, hero);
    view.fc_zdlsz.value = String(hero?.power ?? 0);
    view.img_soul.skin = hero?.godEquip ? `${GameConfig.iconPath}soul/${hero.godEquip}.png` : '';
    showAttributes(view.list_sx, [
      [NatureEnum.ATTACK, hero?.att ?? 0],
      [NatureEnum.DEF, hero?.def ?? 0],
      [NatureEnum.HP, hero?.hp ?? 0],
    ]);
    // Without a record this still gives two lines with the "none" text, while the bonds become an
    // empty list.
    this._skills.array = skillsOf(record, SKILL_KINDS);
    this._bonds.array = bondsOf(record, hero);
  }

  private _drawWorn() {
    const worn = this._hero ? model.wornBy(this._hero) : [];
    const { equipment } = GoodsModel.install;
    // Puts the pieces in slot order whatever order they are worn in: equipment with pos 3 lands at
    // index 2, the ring. A slot without a match stays undefined and shows its name instead.
    this._worn.array = EQUIP_SLOTS.map((_, index) =>
      worn.find(({ goods_id }) => equipment.get(goods_id)?.pos === index + 1),
    );
  }

  /**
   * The first news for the shown hero starts the wait and the rest joins it: news at 0, 100 and
   * 300 ms gives one redraw at 500 ms, which reads the state as it is by then.
   */
  private _awaitWorn(heroId: string) {
    if (heroId !== this._hero?.id || this._isEquipDue) return;
    this._isEquipDue = true;
    timer.once(EQUIP_PAUSE, this, this._redrawWorn);
  }

  private _redrawWorn() {
    // Cleared first, so that later news can start a new wait.
    this._isEquipDue = false;
    this._worn.refresh();
  }

  private _drawDots() {
    const { view, _hero: hero } = this;
    // A budget of dots for empty slots, spent from the left. With 2 places and heroes in the first
    // two slots, the third and fourth get a dot; filled slots use up none.
    let places = fillablePlaces();
    // Called without the flag that _choose passes, as drawing must not raise a tip.
    const canGrow = isNextSlotOpen();
    for (const [index, cell] of this._slots.cells.entries()) {
      const isFilled = !!this._slots.array[index];
      cell.alpha = isFilled || canGrow ? 1 : CLOSED;
      showDot(cell, isFilled ? hasTrainingDot(index + 1) : places-- > 0);
    }
    showDot(view.btn_yc, hero && hasTrainingDot(hero.pos));
    showDot(view.img_sq, hero && hasSoulEquipDot(hero));
    showDot(view.btn_bz, canFillAssist());
  }
}

function train(hero: StruckGeneral) {
  UIManager.dispatch(UIEnum.GENERAL_TRAIN, EventEnum.GENERAL_TRAIN_JUMP, hero);
}

/**
 * Nothing is asked of the forge for a hero who wears nothing; the player gets a tip instead.
 */
function strengthenAll({ id, equip }: StruckGeneral) {
  if (equip.length) heroNeighbours.forge?.strengthenAll(id);
  else TipManager.install.showTip(tips.NOTHING_WORN);
}

/**
 * Without a soul equipment, the dot means that a spare one could be worn. With kind 3, sub-tabs 2
 * (shared) and 5 (2 + 3) are checked, and either one is enough.
 */
function hasSoulEquipDot({ godEquip }: StruckGeneral): boolean {
  if (!godEquip) return !!heroNeighbours.soulEquip?.isHasEquip();
  return [0, godEquip].some((kind) =>
    UserModel.instance.getReddotStatusBySub(UIEnum.SOULEQUIP, SOUL_EQUIP_TAB + kind),
  );
}
