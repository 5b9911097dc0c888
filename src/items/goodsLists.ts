/** Which entries of the bag a list offers, and in what order. */
import { GeneralBaseVo } from '../config/heroes';
import { BaseItemVo, EquipmentVo } from '../config/items';
import { findGoods } from '../core/values/goods';
import type { StruckGoods } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';
import { Standing, standingOf, type Team } from './Team';

/** What a list is for. Every mode but `ALL` leaves out equipment that is worn. */
export const ListMode = {
  ALL: 0,
  /** Heroes without a slot. */
  SPARE: 1,
  /** Heroes who may enter the lineup. */
  LINEUP: 3,
  /** Heroes who may assist; those who would complete a bond first. */
  ASSIST: 4,
  /** The heroes of the lineup; equally strong ones by their slots. */
  WEAR: 8,
  /** What is free and has a melting value. */
  MELT: 9,
  /** Gems by their level alone. */
  INLAY: 10,
} as const;

export function isOffered(entry: StruckGoods, mode: number, team: Team | undefined): boolean {
  const record = findGoods(entry.type, entry.goods_id);
  if (!record) return false;
  if (mode === ListMode.ALL) return true;
  if (mode === ListMode.MELT && !('melting' in record && record.melting)) return false;
  if (record instanceof EquipmentVo) return !entry.cell;
  if (!(record instanceof GeneralBaseVo)) return true;
  const standing = standingOf(team, entry.id);
  switch (mode) {
    case ListMode.SPARE:
    case ListMode.MELT:
      return standing === Standing.BENCH;
    case ListMode.LINEUP:
    case ListMode.ASSIST:
      return standing === Standing.BENCH && !team?.isIntoByGoodsID(record.reborn, mode === ListMode.ASSIST);
    case ListMode.WEAR:
      return standing === Standing.LINEUP;
    default:
      return standing !== Standing.LINEUP;
  }
}

/** Entries of one type in the bag's order; equal ones keep theirs. */
export function sortGoods(entries: StruckGoods[], mode: number, team: Team | undefined): StruckGoods[] {
  if (mode === ListMode.ASSIST) team?.setNeedCurKarmaIdArr();
  return entries
    .map((entry) => ({ entry, ranks: ranksOf(entry, mode, team) }))
    .sort((a, b) => a.ranks.reduce((order, rank, index) => order || b.ranks[index] - rank, 0))
    .map(({ entry }) => entry);
}

/** The numbers by which an entry is sorted: the first that differs decides, and the higher comes first. */
function ranksOf(
  { id, type, goods_id, num, lv, pow, cell }: StruckGoods,
  mode: number,
  team?: Team,
): number[] {
  const record = findGoods(type, goods_id);
  if (record instanceof GeneralBaseVo) {
    const completesBond = mode === ListMode.ASSIST && team?.isNeedKarmaByGoodsid(goods_id);
    const standing = standingOf(team, id);
    const slot = mode === ListMode.WEAR ? (team?.getPosByID(id) ?? 0) : 0;
    return [completesBond ? 1 : 0, standing, pow, standing === Standing.BENCH ? record.quality : -slot];
  }
  if (record instanceof EquipmentVo)
    return cell ? [1, team?.getPosByID(cell) ?? 0, 0] : [0, record.quality, -record.pos];
  if (record instanceof BaseItemVo) {
    const isReady = type === GoodsTypeEnum.ITEM ? record.is_use : num >= record.fuse_num;
    return [isReady ? 1 : 0, record.quality];
  }
  return [mode !== ListMode.INLAY && num > 1 ? 1 : 0, lv];
}
