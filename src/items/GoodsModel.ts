import { checkDots } from '../account/player/dotChecks';
import { UserModel } from '../account/player/UserModel';
import {
  BaseItemVo,
  BasePackageVo,
  DropPathVo,
  EquipmentVo,
  GemCompoundVo,
  GemstoneVo,
} from '../config/items';
import { Tables } from '../core/data/Tables';
import { mustBeFilled } from '../core/places';
import { type ScreenName, UIEnum } from '../core/screens/UIEnum';
import { findGoods, type GoodsRecord, goodsLabel, goodsTxtColor } from '../core/values/goods';
import { MoneyEnum } from '../core/values/MoneyEnum';
import { MoneyUtil } from '../core/values/MoneyUtil';
import { traceOnce } from '../engine/diagnostics/trace';
import { timer } from '../engine/time/time';
import { Rqst10803 } from '../protocol/bag';
import { StruckGoods, type StruckReward } from '../protocol/records';
import { formatStrToGoods, GoodsTypeEnum, moneyItems } from '../protocol/things';
import { isOffered, ListMode, sortGoods } from './goodsLists';
import { type DotKey, screensOfKey, screensOfUse } from './itemDots';
import type { Team } from './Team';

/** An item type and an id, as numbers or as the fields of a reward string; what follows them is ignored. */
export type GoodsKey = readonly (number | string)[];

const currencies = new Set(Object.values(moneyItems));

/** The catalogue of things, and the player's bag as the server last told it. */
export class GoodsModel {
  static readonly install = new GoodsModel();
  static readonly goodsTxtColor: readonly string[] = goodsTxtColor;

  /** Every entry by its instance id. */
  readonly goodslist = new Map<string, StruckGoods>();
  /** The same entries by item type. */
  readonly goodsType = new Map<number, Map<string, StruckGoods>>();
  /** What the market has set aside for recycling. */
  rebackGoods: StruckGoods[] = [];
  team: Team | undefined;
  static {
    mustBeFilled({ GoodsModel: GoodsModel.install }, 'team');
  }

  /** Screens whose red dots are computed before the next picture. */
  private readonly _staleDots = new Set<ScreenName>();

  // ── Tables

  get baseItem(): ReadonlyMap<number, BaseItemVo> {
    return Tables.byId(BaseItemVo);
  }

  get equipment(): ReadonlyMap<number, EquipmentVo> {
    return Tables.byId(EquipmentVo);
  }

  get gemstoneVos(): ReadonlyMap<number, GemstoneVo> {
    return Tables.byId(GemstoneVo);
  }

  get gemCompoundData(): ReadonlyMap<number, GemCompoundVo> {
    return Tables.byId(GemCompoundVo);
  }

  get packageDatas(): ReadonlyMap<number, BasePackageVo> {
    return Tables.byId(BasePackageVo);
  }

  get dropPathData(): ReadonlyMap<number, DropPathVo> {
    return Tables.byId(DropPathVo);
  }

  /** The pieces of a slot rise by level; `level` counts them from 0. */
  getEquipByTypeLevel(pos: number, level: number): EquipmentVo | undefined {
    return Tables.all(EquipmentVo).filter((piece) => piece.pos === pos)[level];
  }

  // ── Records, pictures and names

  /** A key of only an id is sought among items, equipment and gems. */
  getBase(key: GoodsKey): GoodsRecord | undefined {
    const [first, second] = key.map((field) => Number.parseInt(String(field), 10));
    if (key.length > 1) return findGoods(first, second);
    return this.baseItem.get(first) ?? this.equipment.get(first) ?? this.gemstoneVos.get(first);
  }

  getGoodBase(id: number, type: number): GoodsRecord | undefined {
    return findGoods(type, id);
  }

  getGoodsIcon(id: number, type: number = GoodsTypeEnum.ITEM): string | undefined {
    return findGoods(type, id)?.skin;
  }

  /** "name*count" in the colour of the quality, as rich text. A text stays as it is. */
  getGoodsName(tem: string | StruckGoods | GoodsRecord | undefined, count = 0): string {
    if (typeof tem === 'string') return tem;
    if (tem instanceof StruckGoods)
      return goodsLabel(findGoods(tem.type, tem.goods_id), count || tem.num || 1);
    return goodsLabel(tem, count || 1);
  }

  getGoodsNameByIDType(id: number, type: number): string {
    return goodsLabel(findGoods(type, id), 1);
  }

  getGoodsNameByStruck(
    { type, id, num }: Pick<StruckReward, 'type' | 'id' | 'num'>,
    iconOnly = false,
  ): string {
    const record = findGoods(type, id);
    return iconOnly ? (record?.skin ?? '') : goodsLabel(record, num || 1);
  }

  readonly formatStrToGoods = formatStrToGoods;

  /** Pairs of money type and amount, or one such pair, as pairs of item id and amount. */
  moneyToGoods(pieces: GoodsKey[] | GoodsKey): [id: number, amount: number][] {
    const pairs = (Array.isArray(pieces[0]) ? pieces : [pieces]) as GoodsKey[];
    return pairs.map(([type, amount]) => [MoneyEnum.getMoneyID(Number(type)), Number(amount)]);
  }

  /** What an entry of the bag holds, when it is a package. */
  getPackage({ goods_id }: StruckGoods): BasePackageVo | undefined {
    return this.packageDatas.get(this.baseItem.get(goods_id)?.store ?? 0);
  }

  /** How many make a whole or a gem of the next level; 1 where nothing is made of it, 0 for equipment. */
  getNeeded(record: GoodsRecord): number {
    if (record instanceof EquipmentVo) return 0;
    if (record instanceof BaseItemVo) return record.fuse_num || 1;
    const step = record instanceof GemstoneVo ? this.gemCompoundData.get(record.id) : undefined;
    return step?.nextID ? step.cost : 1;
  }

  /** The places where a thing can be found. Equipment names none. */
  getSources(record: GoodsRecord): DropPathVo[] {
    if (record instanceof EquipmentVo) return [];
    return record.get_path.split(',').flatMap((id) => this.dropPathData.get(Number(id)) ?? []);
  }

  // ── The bag

  /** Adds an entry, or replaces the one of its instance id. */
  store(entry: StruckGoods) {
    if (!findGoods(entry.type, entry.goods_id))
      traceOnce(`No record ${entry.goods_id} of item type ${entry.type}`);
    const ofType = this.goodsType.get(entry.type) ?? new Map();
    this.goodsType.set(entry.type, ofType.set(entry.id, entry));
    this.goodslist.set(entry.id, entry);
  }

  remove({ id, type }: StruckGoods) {
    this.goodslist.delete(id);
    this.goodsType.get(type)?.delete(id);
  }

  /** How many the bag holds of a record id; hero fragments are counted only when they are asked for. */
  getGoodsCount(goodsID: number | string, fragmentsOnly = false): number {
    const id = Number(goodsID);
    let count = 0;
    for (const { goods_id, type, num } of this.goodslist.values())
      if (goods_id === id && (type === GoodsTypeEnum.GENERAL_DEBRIS) === fragmentsOnly) count += num;
    return count;
  }

  /** How many the player has of anything: money, fragments and heroes too. */
  getOwned(record: GoodsRecord): number {
    if (!(record instanceof BaseItemVo)) return this.getGoodsCount(record.id);
    if (currencies.has(record.id)) return MoneyUtil.getMoneytype(record.id);
    return this.getGoodsCount(record.id, record.isHeroFragment);
  }

  /** A new sorted list of one type's entries. `other` is a `ListMode`. */
  getGoodsByIndex(type: number, other: number = ListMode.ALL): StruckGoods[] {
    const offered = this._entriesOf(type).filter((entry) => isOffered(entry, other, this.team));
    return sortGoods(offered, other, this.team);
  }

  /** Whether the market has taken the whole of an entry for recycling. */
  isSetAside({ id, num }: StruckGoods): boolean {
    return num <= this.rebackGoods.filter((chosen) => chosen.id === id).length;
  }

  /** `index`: the chosen reward of a package, counted from 1. */
  usegoods(goods: StruckGoods, num = 1, index = 0) {
    new Rqst10803(goods.id, num, goods.type, index).send();
  }

  // ── Red dots

  /** Has the red dots computed that depend on a kind of thing: once a frame, however many entries changed. */
  updateTipModule(key: DotKey) {
    this._checkLater(screensOfKey(key));
  }

  /** The same for the feature that an item is used in. */
  updateItemTip(entry: StruckGoods) {
    this._checkLater(screensOfUse[this.baseItem.get(entry.goods_id)?.use_type ?? 0] ?? []);
  }

  /** The bag's own dots: something can be used, or fragments make a whole. */
  updateBagTip() {
    for (const type of [GoodsTypeEnum.ITEM, GoodsTypeEnum.GENERAL_DEBRIS, GoodsTypeEnum.EQUIP_DEBRIS]) {
      const isWaiting = this._entriesOf(type).some(({ goods_id, num }) => {
        const item = this.baseItem.get(goods_id);
        return item && (type === GoodsTypeEnum.ITEM ? item.is_use : num >= item.fuse_num);
      });
      UserModel.instance.updateReddotStatus(UIEnum.BAG, type, isWaiting ? 1 : 0);
    }
  }

  /** The item type on a page of the bag, counted from 1: equipment and hero fragments have changed places. */
  getBagType(page: number): number {
    if (page === GoodsTypeEnum.GENERAL_DEBRIS) return GoodsTypeEnum.EQUIP;
    return page === GoodsTypeEnum.EQUIP ? GoodsTypeEnum.GENERAL_DEBRIS : page;
  }

  private _entriesOf(type: number): StruckGoods[] {
    return [...(this.goodsType.get(type)?.values() ?? [])];
  }

  private _checkLater(screens: readonly ScreenName[]) {
    for (const screen of screens) this._staleDots.add(screen);
    timer.callLater(this, this._checkDots);
  }

  private _checkDots() {
    const screens = [...this._staleDots];
    this._staleDots.clear();
    for (const screen of screens) checkDots(screen);
  }
}
