import { GeneralBaseVo } from '../config/heroes';
import { BaseItemVo, EquipmentVo, GemstoneVo } from '../config/items';
import { EventEnum } from '../core/EventEnum';
import { mustBeFilled } from '../core/places';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import type { GoodsRecord } from '../core/values/goods';
import { StringUtils } from '../core/values/StringUtils';
import { StruckCostList, StruckGeneral, StruckGoods, StruckReward } from '../protocol/records';
import { GoodsTypeEnum } from '../protocol/things';
import { type GoodsKey, GoodsModel } from './GoodsModel';

declare module '../core/EventEnum' {
  interface EventArgs {
    GENERALPANEL_INFO_UPDATE: [hero: StruckGeneral];
  }
}

declare module '../core/screens/UIEnum' {
  interface ScreenData {
    GENERAL_INFO_TABLE: [heroId: number];
  }
}

/** Every way to name a thing: a bag entry, a reward, a cost, a hero, a record, a key, or the id of an item. */
export type GoodsValue = StruckGoods | StruckReward | StruckGeneral | GoodsRecord | GoodsKey | number;

type Popup = (record: GoodsRecord) => void;

const recordClasses = [BaseItemVo, EquipmentVo, GemstoneVo, GeneralBaseVo];

/** Reads reward strings, and tells the player about a thing. */
export class GoodsTool {
  /** The pop-ups hold cells, and cells call this class: so they are put here at the start. */
  static popups: { info: Popup; path: Popup } | undefined;
  static {
    mustBeFilled({ GoodsTool }, 'popups');
  }

  static filterData(value: GoodsValue | undefined): GoodsRecord | undefined {
    const model = GoodsModel.install;
    if (typeof value === 'number') return model.baseItem.get(value);
    if (Array.isArray(value)) return value.length > 1 ? model.getBase(value) : undefined;
    if (value instanceof StruckGoods) return model.getGoodBase(value.goods_id, value.type);
    if (value instanceof StruckGeneral) return model.getGoodBase(value.goods_id, GoodsTypeEnum.GENERAL);
    if (value instanceof StruckReward || value instanceof StruckCostList)
      return model.getGoodBase(value.id, value.type);
    return recordClasses.some((kind) => value instanceof kind) ? (value as GoodsRecord) : undefined;
  }

  /** How many a value stands for; 0 where it doesn't say. */
  static countOf(value: GoodsValue | undefined): number {
    if (Array.isArray(value)) return Number(value[2]) || 0;
    if (value instanceof StruckGeneral) return 1;
    return typeof value === 'object' && 'num' in value ? value.num : 0;
  }

  /** Opens the tip of a thing, or the page of a hero. */
  static showInfo(data: GoodsValue | undefined) {
    const record = GoodsTool.filterData(data);
    if (data instanceof StruckGeneral)
      UIManager.goTo(UIEnum.GENERAL_INFO, () =>
        UIManager.dispatch(UIEnum.GENERAL_INFO, EventEnum.GENERALPANEL_INFO_UPDATE, data),
      );
    else if (record instanceof GeneralBaseVo)
      UIManager.goTo(UIEnum.GENERAL_INFO_TABLE, () =>
        UIManager.flushdata(UIEnum.GENERAL_INFO_TABLE, record.id),
      );
    else if (record) GoodsTool.popups?.info(record);
  }

  /** Shows where a thing can be found. */
  static showPath(data: GoodsValue | undefined) {
    const record = GoodsTool.filterData(data);
    if (record) GoodsTool.popups?.path(record);
  }

  static getGoodsIconPath(key: GoodsKey): string {
    return GoodsModel.install.getBase(key)?.skin ?? '';
  }

  /** "type*id*count,..." as rewards. Money keeps its type; a piece of only id and count is an item. */
  static getRewardByString(str: string): StruckReward[] {
    return StringUtils.cutStringToNum(str, ',', '*')
      .filter((fields) => fields.length > 1)
      .map((fields) => (fields.length > 2 ? fields : [GoodsTypeEnum.ITEM, ...fields]))
      .map(([type, id, count]) => GoodsTool.getReward(id, type, count));
  }

  static getReward(id: number, type: number, count: number): StruckReward {
    return new StruckReward({ id, type, num: count });
  }

  static getStruck(id: number, type: number, count: number): StruckCostList {
    return new StruckCostList({ id, type, num: count });
  }
}
