import { renewed } from '../../account/player/renewed';
import { MarketConfigVo, MarketEquipVo } from '../../config/market';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { GeneralModel } from '../../heroes/GeneralModel';
import { GoodsModel } from '../../items/GoodsModel';
import { ListMode } from '../../items/goodsLists';
import { RECYCLING_SLOTS, type Rspd11104, type Rspd11108 } from '../../protocol/market';
import type { StruckGoods, StruckMallList, StruckShelfList } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';

/** The sub-tabs of recycling. The first two also name the coin that the market shows. */
export const Desk = { HEROES: 0, EQUIPMENT: 1, REBIRTH: 2 } as const;

/** Picking by itself leaves heroes from this quality and equipment from this tier alone. */
const KEPT = { quality: 2, tier: 4 };

type Shelf = Pick<Rspd11104, 'list' | 'f_count' | 'd_count' | 'cd'>;

/** The market as the server last told it. */
export class MuchGodModel {
  static readonly instance = renewed(new MuchGodModel());

  generalInfo: Shelf | undefined;
  /** The server's time at which the next free refresh comes back. */
  nextFreeAt = 0;
  rebackData: Rspd11108 | undefined;
  /** The `Desk` whose coin is shown, and on which recycling opens. */
  rebackType = -1;
  private readonly _purchases = new Map<number, number>();

  get marketConfigVo(): MarketConfigVo {
    return Tables.one(MarketConfigVo);
  }

  storeShelf(shelf: Shelf) {
    this.generalInfo = shelf;
    this.nextFreeAt = GameConfig.severTime + shelf.cd;
  }

  updateGeneralInfo(row: StruckShelfList) {
    const slots = this.generalInfo?.list ?? [];
    const index = slots.findIndex(({ local }) => local === row.local);
    if (index >= 0) slots[index] = row;
  }

  getMarketEquipByType(type: number): MarketEquipVo[] {
    return [...(Tables.group(MarketEquipVo, 'mart_type').get(type) ?? [])].sort(
      (a, b) => a.sortId - b.sortId || a.id - b.id,
    );
  }

  /** All purchases: whatever isn't listed was not bought, but for special offers, which keep their count. */
  storePurchases(list: readonly StruckMallList[]) {
    for (const [id, { isSpecial }] of Tables.byId(MarketEquipVo)) if (!isSpecial) this._purchases.delete(id);
    this.equipSaleInfo(list);
  }

  equipSaleInfo(list: readonly StruckMallList[]) {
    for (const { id, count } of list) this._purchases.set(id, count);
  }

  /** The purchases made of an article. A special offer counts as used up until the server has told them. */
  useTimes({ id, isSpecial, buy_count }: MarketEquipVo): number {
    return this._purchases.get(id) ?? (isSpecial ? buy_count : 0);
  }

  /** The spare things of least worth, an entry once for each of its units. */
  autoPick(desk: number): StruckGoods[] {
    const bag = GoodsModel.install;
    const isHeroes = desk === Desk.HEROES;
    const heroOf = ({ goods_id }: StruckGoods) => GeneralModel.instance.baseVos.get(goods_id);
    const pieceOf = ({ goods_id }: StruckGoods) => bag.equipment.get(goods_id);
    const qualityOf = (entry: StruckGoods) => (isHeroes ? heroOf : pieceOf)(entry)?.quality ?? 0;
    return bag
      .getGoodsByIndex(isHeroes ? GoodsTypeEnum.GENERAL : GoodsTypeEnum.EQUIP, ListMode.SPARE)
      .filter((entry) => (isHeroes ? qualityOf(entry) < KEPT.quality : (pieceOf(entry)?.lv ?? 0) < KEPT.tier))
      .sort((a, b) => qualityOf(a) - qualityOf(b))
      .flatMap((entry) => Array<StruckGoods>(Math.min(entry.num, RECYCLING_SLOTS)).fill(entry))
      .slice(0, RECYCLING_SLOTS);
  }
}
