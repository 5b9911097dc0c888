import {
  GeneralBaseVo,
  GeneralConfigVo,
  GeneralCultureVo,
  GeneralUpgradeVo,
  GeneralUpstarVo,
  KarmaVo,
  SoulVo,
  StrengVo,
} from '../config/heroes';
import type { BaseItemVo } from '../config/items';
import { BuffVo, SkillVo } from '../config/skills';
import { Tables } from '../core/data/Tables';
import { GoodsModel } from '../items/GoodsModel';
import { ListMode } from '../items/goodsLists';
import type { Team } from '../items/Team';
import { ASSIST_SLOTS, LINEUP_SLOTS } from '../protocol/heroes';
import type { StruckGeneral, StruckGeneralPos, StruckGoods } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';

const bag = GoodsModel.install;

const emptySlots = <T>(slots: readonly number[]) =>
  new Map<number, T | undefined>(slots.map((pos) => [pos, undefined]));

/** The hero tables, who stands in which slot as the server last told it, and the fate bonds that follow from it. */
export class GeneralModel implements Team {
  static readonly instance = new GeneralModel();

  /** The six slots of the lineup, in their order. */
  readonly baseInfo = emptySlots<StruckGeneral>(LINEUP_SLOTS);
  /** The six assist slots with instance ids: all else about those heroes is in the bag. */
  readonly karmaGeneral = emptySlots<string>(ASSIST_SLOTS);
  /** The hero on the training screen. */
  curInfo: StruckGeneral | undefined;
  /** By instance id: whether the hero's aptitude was last seen at its limits. */
  readonly attrDic = new Map<string, boolean>();
  /** By record id: the copies that the server last counted for a breakthrough; -1 has them counted from the bag. */
  readonly cultrueDic = new Map<number, number>();
  private _lackingBonds: KarmaVo[] = [];

  // ── Tables

  get config(): GeneralConfigVo {
    return Tables.one(GeneralConfigVo);
  }

  /** The small, medium and large experience card. */
  get upgradeItem(): BaseItemVo[] {
    const { exp_card1, exp_card2, exp_card3 } = this.config;
    return [exp_card1, exp_card2, exp_card3].flatMap((id) => bag.baseItem.get(id) ?? []);
  }

  get baseVos() {
    return Tables.byId(GeneralBaseVo);
  }

  get karmaVos() {
    return Tables.byId(KarmaVo);
  }

  get skillVos() {
    return Tables.byId(SkillVo);
  }

  get buffVos() {
    return Tables.byId(BuffVo);
  }

  /** By `group_level`. */
  get strengVos() {
    return Tables.by(StrengVo, 'id', 'lv');
  }

  /** By `path_level_type`. */
  get soulVos() {
    return Tables.by(SoulVo, 'id', 'lv', 'type');
  }

  get upgradeVos() {
    return Tables.by(GeneralUpgradeVo, 'lv');
  }

  /** By `level_type`. */
  get cultrueVos() {
    return Tables.by(GeneralCultureVo, 'lv', 'type');
  }

  get starVos() {
    return Tables.byId(GeneralUpstarVo);
  }

  /** The record of a hero or of its bag entry; an empty one where the table lacks it. */
  recordOf({ goods_id }: { goods_id: number }): GeneralBaseVo {
    return this.baseVos.get(goods_id) ?? new GeneralBaseVo();
  }

  /** One entry for every star that a hero's line can reach: 1 for those that the record has, else 0. */
  getStarList(id: number): number[] {
    const record = this.baseVos.get(id);
    const first = record && this.baseVos.get(record.reborn);
    if (!first) return [];
    return Array.from({ length: first.star + first.count - 1 }, (_, index) => (index < record.star ? 1 : 0));
  }

  // ── Slots

  get generalArr(): StruckGeneral[] {
    return [...this.baseInfo.values()].filter((hero) => hero !== undefined);
  }

  get generaGoodslArr(): StruckGoods[] {
    return this.generalArr.flatMap(({ id }) => bag.goodslist.get(id) ?? []);
  }

  get intoCount(): number {
    return this.generalArr.length;
  }

  /** The bag entry of the hero in an assist slot. */
  assistAt(pos: number): StruckGoods | undefined {
    return bag.goodslist.get(this.karmaGeneral.get(pos) ?? '');
  }

  emptySlots() {
    for (const slots of [this.baseInfo, this.karmaGeneral])
      for (const pos of slots.keys()) slots.set(pos, undefined);
  }

  fillSlots(lineup: StruckGeneral[], assists: StruckGeneralPos[]) {
    for (const hero of lineup) this.placeHero(hero);
    for (const assist of assists) this.placeAssist(assist);
  }

  /** Takes a hero out of the lineup slot that it held, and puts it into the one that it names. */
  placeHero(hero: StruckGeneral) {
    for (const [pos, held] of this.baseInfo) if (held?.id === hero.id) this.baseInfo.set(pos, undefined);
    if (this.baseInfo.has(hero.pos)) this.baseInfo.set(hero.pos, hero);
  }

  placeAssist({ id, pos }: StruckGeneralPos) {
    for (const [slot, held] of this.karmaGeneral) if (held === id) this.karmaGeneral.set(slot, undefined);
    if (this.karmaGeneral.has(pos)) this.karmaGeneral.set(pos, id);
  }

  inToBase(id: string, orAssists = true): boolean {
    return !!this.getGeneralByID(id) || (orAssists && this.inToKarmeGeneral(id));
  }

  inToKarmeGeneral(id: string): boolean {
    return ASSIST_SLOTS.includes(this.getPosByID(id));
  }

  isIntoByGoodsID(line: number, orAssists = false): boolean {
    return (orAssists ? this.placed : this.generalArr).some((hero) => this.recordOf(hero).reborn === line);
  }

  getPosByID(id: string): number {
    return (
      LINEUP_SLOTS.find((pos) => this.baseInfo.get(pos)?.id === id) ??
      ASSIST_SLOTS.find((pos) => this.karmaGeneral.get(pos) === id) ??
      0
    );
  }

  /** A hero of the lineup. */
  getGeneralByID(id: string): StruckGeneral | undefined {
    return this.baseInfo.get(this.getPosByID(id));
  }

  /** A hero of the lineup, or the one on the training screen: of all others only the bag entry is known. */
  getDetailedByID(id: string): StruckGeneral | undefined {
    return this.getGeneralByID(id) ?? (this.curInfo?.id === id ? this.curInfo : undefined);
  }

  /** The bag entries of the equipment that a hero wears. */
  wornBy(hero: StruckGeneral): StruckGoods[] {
    return hero.equip.flatMap(({ Id }) => bag.goodslist.get(Id) ?? []);
  }

  /** The spare heroes that the market's recycling has not set aside yet. */
  getMarketRebackGoods(): StruckGoods[] {
    return bag.getGoodsByIndex(GoodsTypeEnum.GENERAL, ListMode.SPARE).filter((hero) => !bag.isSetAside(hero));
  }

  /** Copies are of a line's first record, but counted under the record of the hero who needs them. */
  forgetCopies(heroId: number) {
    for (const id of this.cultrueDic.keys())
      if (id === heroId || this.baseVos.get(id)?.reborn === heroId) this.cultrueDic.set(id, -1);
  }

  // ── Fate bonds

  /** An equipment bond is active for the hero who wears a piece; a hero bond for all, once a friend has a slot. */
  isActivationKarma(id: number, general?: StruckGeneral): boolean {
    const bond = this.karmaVos.get(id);
    if (!bond) return false;
    const present = bond.isEquipmentBond ? general && this.wornBy(general) : this.placed;
    return !!present?.some(({ goods_id }) => bond.needs(goods_id));
  }

  setNeedCurKarmaIdArr() {
    this._lackingBonds = this.generalArr.flatMap((hero) =>
      this.recordOf(hero)
        .karma.flatMap((id) => this.karmaVos.get(Number(id)) ?? [])
        .filter((bond) => !bond.isEquipmentBond && !this.isActivationKarma(bond.id, hero)),
    );
  }

  isNeedKarmaByGoodsid(heroId: number): boolean {
    return this._lackingBonds.some((bond) => bond.needs(heroId));
  }

  /** The heroes of the lineup and those who assist. */
  get placed(): { goods_id: number }[] {
    return [...this.generalArr, ...ASSIST_SLOTS.flatMap((pos) => this.assistAt(pos) ?? [])];
  }
}
