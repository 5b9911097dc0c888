import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import {
  EquipConfigVo,
  EquipRefineVo,
  EquipStrengthVo,
  EquipSuitVo,
  RuneConfigVo,
  RuneQuenchVo,
} from '../../config/forging';
import { EquipmentVo, type GemstoneVo } from '../../config/items';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { GeneralModel } from '../../heroes/GeneralModel';
import { GoodsModel } from '../../items/GoodsModel';
import {
  EQUIP_POSITIONS,
  GEM_SOCKETS,
  MANY_STEPS,
  Rqst12800,
  type Rspd12800,
  type Rspd12802,
  type Rspd12803,
  type Rspd12804,
  type Rspd12805,
  type Rspd12806,
  type Rspd12810,
  RuneWear,
  type StruckEquipInfo,
  type StruckMapList,
} from '../../protocol/forging';
import { type StruckGeneral, type StruckGoods, StruckGoodsAddInfo } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';

const texts = { FIRST_POSITION: 15, RUNE_NAMES: 358 };
const DOT_TAB = 1;
/** Pieces below this level form no set. */
const FIRST_SET = 3;
/** The pieces that the first tier of a set needs; each further tier needs one more. */
export const SMALLEST_SET = 2;

const bag = GoodsModel.install;
const heroes = GeneralModel.instance;

/** What the forge has made of each piece as the server last told it, what a next step would bring, and the red dots. */
export class ForgingModel {
  static readonly instance = renewed(new ForgingModel());

  /** The hero, the piece and its slot, counted from 0, that one screen hands to the next. */
  selectGeneralId = '';
  selectEquipId = '';
  selectType = 0;
  /** By rune id; each line stands at its place in the list. */
  readonly runeInfo = new Map<number, Rspd12806>();
  private readonly _equips = new Map<string, StruckEquipInfo>();
  /** Heroes whose pieces have arrived, were ever asked for, and are on their way. */
  private readonly _generalEquipStates = new Set<string>();
  private readonly _rqstEquips = new Set<string>();
  private readonly _underWay = new Set<string>();

  select(heroId = '', slot = 0, equipId = '') {
    this.selectGeneralId = heroId;
    this.selectType = slot;
    this.selectEquipId = equipId;
  }

  // ── Tables

  get equipConfigVo() {
    return Tables.one(EquipConfigVo);
  }

  get equipStrengthData() {
    return Tables.by(EquipStrengthVo, 'lv');
  }

  /** By `position_level`. */
  get equipRefineData() {
    return Tables.by(EquipRefineVo, 'pos', 'lv');
  }

  get runeConfigVo() {
    return Tables.one(RuneConfigVo);
  }

  /** By `kind_attribute`. */
  get runeQuenchDatas() {
    return Tables.by(RuneQuenchVo, 'id', 'runes_quality');
  }

  get maxStrength(): number {
    return Math.min(this.equipStrengthData.size, this.equipConfigVo.upgrade_max);
  }

  /** No piece is strengthened beyond it. */
  get playerLevel(): number {
    return UserModel.instance.level;
  }

  get runeNames(): string[] {
    return LanguageManager.getLang(texts.RUNE_NAMES).split('|');
  }

  getPosName(slot: number): string {
    return LanguageManager.getLang(texts.FIRST_POSITION + slot);
  }

  getSuitsByType(level: number): readonly EquipSuitVo[] {
    return Tables.group(EquipSuitVo, 'type').get(level) ?? [];
  }

  // ── Pieces and gems in the bag

  /** The record of a piece by its instance id; an empty one for a stranger. */
  recordOf(equipId: string): EquipmentVo {
    return bag.equipment.get(bag.goodslist.get(equipId)?.goods_id ?? 0) ?? new EquipmentVo();
  }

  /** What a hero wears, by slot. */
  sortEquips(hero: StruckGeneral | undefined): (StruckGoods | undefined)[] {
    const worn = hero ? heroes.wornBy(hero) : [];
    return EQUIP_POSITIONS.map((pos) => worn.find(({ id }) => this.recordOf(id).pos === pos));
  }

  /** The lineup slot of the hero who wears a piece. */
  wearerPos(equipId: string): number {
    return heroes.getPosByID(bag.goodslist.get(equipId)?.cell ?? '');
  }

  getEquipByNoState(): StruckGoods[] {
    return entriesOf(GoodsTypeEnum.EQUIP).filter(({ cell }) => !cell);
  }

  /** The spare pieces that the market's recycling has not set aside yet. */
  getMarketRebackGoods(): StruckGoods[] {
    return this.getEquipByNoState().filter((piece) => !bag.isSetAside(piece));
  }

  /** The stacks of a type of gem, the lowest first. */
  getDiamondByType(type: number): StruckGoods[] {
    return entriesOf(GoodsTypeEnum.GEMSTONE)
      .filter(({ goods_id }) => bag.gemstoneVos.get(goods_id)?.type === type)
      .sort((a, b) => a.lv - b.lv);
  }

  /** The gems in a piece, in the order of their sockets. */
  gemsIn(info: StruckEquipInfo | undefined): GemstoneVo[] {
    return info ? GEM_SOCKETS.flatMap((socket) => bag.gemstoneVos.get(info[socket]) ?? []) : [];
  }

  // ── What steps cost and bring

  /** The main attribute at a strengthening level, as it is shown. */
  strengthText(record: EquipmentVo, level: number): string {
    const value = (record.getValue() ?? 0) + (this.equipStrengthData.get(level)?.ratio ?? 0);
    return `${(value / 100).toFixed(1)}%`;
  }

  /** The coins for this many steps from a level on, or for those that the player's level allows; at least for one. */
  strengthCost(level: number, steps = MANY_STEPS): number {
    const end = Math.min(
      level + steps,
      Math.max(level + 1, this.playerLevel),
      this.equipConfigVo.upgrade_max,
    );
    let sum = 0;
    for (let lv = level; lv < end; lv++) sum += this.equipStrengthData.get(lv)?.cost ?? 0;
    return sum;
  }

  /** The bonuses of a refining level. Level 0 names those of level 1, each with nothing. */
  refineBonuses(pos: number, level: number): [type: number, value: number][] {
    const bonuses = this.equipRefineData.get(`${pos}_${level || 1}`)?.getNatrues() ?? [];
    return bonuses.map(([type, value]) => [type, level ? value : 0]);
  }

  /** The material that refining would use: the chosen one where it is owned, else the first that is. */
  refineMaterial(chosen: number): number {
    const owned = this.equipConfigVo.materials.map(({ id }) => bag.getGoodsCount(id));
    return owned[chosen] ? chosen : Math.max(0, owned.findIndex(Boolean));
  }

  /** The experience that all of a material would add, as far as the level still lacks it. */
  refineGain(material: number, missing: number): number {
    const { id, exp } = this.equipConfigVo.materials[material];
    return Math.min(bag.getGoodsCount(id) * exp, missing);
  }

  /** The set that a piece shows: its own, unless a higher one has at least as many pieces. */
  getSuit(ownLevel: number, wornLevels: readonly number[]): { level: number; count: number } {
    const countOf = (level: number) => wornLevels.filter((other) => other === level).length;
    const own = Math.max(FIRST_SET, ownLevel);
    let suit = { level: own, count: countOf(own) };
    for (const level of [...wornLevels].sort((a, b) => a - b)) {
      const count = countOf(level);
      if (count >= SMALLEST_SET && level >= suit.level && count >= suit.count) suit = { level, count };
    }
    return suit;
  }

  // ── What the server tells

  getEquipById(id: string): StruckEquipInfo | undefined {
    return this._equips.get(id);
  }

  getEquipStateById(heroId: string): boolean {
    return this._generalEquipStates.has(heroId);
  }

  knowsAllWornBy(hero: StruckGeneral): boolean {
    return this.getEquipStateById(hero.id) && heroes.wornBy(hero).every(({ id }) => this._equips.has(id));
  }

  /** Asks for a hero's pieces, unless the answer is on its way. */
  askEquips(heroId: string) {
    if (this._underWay.has(heroId)) return;
    this._underWay.add(heroId);
    new Rqst12800(heroId).send();
  }

  /** Asks once in a run, however often red dots are computed. */
  rqstGeneralEquips(heroId: string) {
    if (!heroId || this._rqstEquips.has(heroId)) return;
    this._rqstEquips.add(heroId);
    this.askEquips(heroId);
  }

  updateEquipInfo({ general_id, equips }: Rspd12800) {
    this._underWay.delete(general_id);
    if (heroes.getGeneralByID(general_id)) this._generalEquipStates.add(general_id);
    else this._generalEquipStates.delete(general_id);
    for (const info of equips) this._equips.set(info.id, info);
  }

  updateEquipStrength(levels: readonly StruckMapList[]) {
    for (const { key, value } of levels) this._change(key, { strength_lv: value });
  }

  updateGeneralEquip({ general, equip_info }: Rspd12802) {
    const hero = heroes.getGeneralByID(general);
    if (hero) hero.equip = [...equip_info];
  }

  updateEquipRefine({ id, lv, exp }: Rspd12803) {
    this._change(id, { refine_lv: lv, refine_exp: exp });
  }

  updateEquipInlay({ id, gem_id, pos }: Rspd12804) {
    const socket = GEM_SOCKETS[pos - 1];
    if (socket) this._change(id, { [socket]: gem_id });
  }

  addRuneHole({ equip_id }: Rspd12805) {
    const info = this._equips.get(equip_id);
    if (info) info.rune_holes++;
  }

  addRuneInfo(rune: Rspd12806) {
    const lines = rune.list;
    rune.list = [];
    for (const line of lines) rune.list[line.pos - 1] = line;
    this.runeInfo.set(rune.id, rune);
  }

  updateRuneInfo({ type, equipId, pos, runeId }: Rspd12810) {
    const info = this._equips.get(equipId);
    if (!info) return;
    info.rune_list = info.rune_list.filter((rune) => rune.pos !== pos);
    if (type === RuneWear.TAKE_OFF) return;
    info.rune_list.push(
      new StruckGoodsAddInfo({ pos, add_num: runeId, add_module: this.recordOf(equipId).pos }),
    );
  }

  private _change(id: string, change: Partial<StruckEquipInfo>) {
    const info = this._equips.get(id);
    if (info) assign(info, change);
  }

  // ── Red dots. What hasn't arrived has none, and is asked for.

  checkRedDot() {
    if (!UserModel.instance.checkFunctionOpenByName(UIEnum.FORGE, 1, false)) return;
    const isDue = heroes.generalArr.some((hero) => this.checkRedDotByGeneral(hero));
    UserModel.instance.updateReddotStatus(UIEnum.FORGE, DOT_TAB, isDue ? 1 : 0);
  }

  checkRedDotByGeneral(hero: StruckGeneral | undefined): boolean {
    if (!hero) return false;
    if (this.getEquipStateById(hero.id))
      return heroes.wornBy(hero).some((piece) => this.checkEquipRed(piece));
    this.rqstGeneralEquips(hero.id);
    return false;
  }

  checkEquipRed(piece: StruckGoods | undefined): boolean {
    const info = piece && this.getEquipById(piece.id);
    if (piece && !info) this.rqstGeneralEquips(piece.cell);
    return (
      !!info &&
      (this.equipStrengthTipRed(info.strength_lv) ||
        this.equipEnchantTipRed(info.refine_lv) ||
        this.equipStoneTipRed(info))
    );
  }

  equipStrengthTipRed(level: number): boolean {
    if (level >= this.playerLevel || level >= this.maxStrength) return false;
    return MoneyUtil.getMoneytype(MoneyEnum.COIN_ID) >= this.strengthCost(level, 1);
  }

  equipEnchantTipRed(level: number): boolean {
    const { enchant_max, materials } = this.equipConfigVo;
    return level < enchant_max && materials.some(({ id }) => bag.getGoodsCount(id) > 0);
  }

  /** The bag has a gem above all that are inlaid, or one of another type for an empty socket. */
  equipStoneTipRed(info: StruckEquipInfo): boolean {
    const inlaid = this.gemsIn(info);
    const highest = Math.max(0, ...inlaid.map(({ lv }) => lv));
    const hasRoom = inlaid.length < GEM_SOCKETS.length;
    return entriesOf(GoodsTypeEnum.GEMSTONE)
      .flatMap(({ goods_id }) => bag.gemstoneVos.get(goods_id) ?? [])
      .some((gem) => gem.lv > highest || (hasRoom && inlaid.every(({ type }) => type !== gem.type)));
  }
}

const entriesOf = (type: number): StruckGoods[] => [...(bag.goodsType.get(type)?.values() ?? [])];
