import { UserModel } from '../../account/player/UserModel';
import { GeneralBaseVo } from '../../config/heroes';
import { ShopBaseVo, ShopPubVo } from '../../config/mall';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { UIEnum } from '../../core/screens/UIEnum';
import { RecruitModel } from '../../growth/recruit/RecruitModel';
import { GoodsModel } from '../../items/GoodsModel';
import type { Rspd11101 } from '../../protocol/mall';
import type { StruckIdList, StruckMallList } from '../../protocol/records';

/** The name under which the summons keep their red dots, a tab for each kind. */
export const SUMMON_DOTS = `${UIEnum.SHOP}_0`;
export const SummonType = { NORMAL: 1, SENIOR: 2, TEN: 3 } as const;

/** Of ten heroes, those with more stars are also shown alone. */
const USUAL_STARS = 5;

/** The mall's articles with the purchases made, and the counters of the summons. */
export class ShopModel {
  static readonly instance = new ShopModel();

  /** Free summons that are left. */
  normalTimes = 0;
  seniorTimes = 0;
  /** When the next high summons is free, by the server's clock. */
  freeAt = 0;
  left = 0;
  /** The `SummonType` of the summons that is under way. */
  recruitType = 0;

  get shopBase(): ReadonlyMap<number, ShopBaseVo> {
    return Tables.byId(ShopBaseVo);
  }

  get shopPubBase(): ReadonlyMap<number, ShopPubVo> {
    return Tables.byId(ShopPubVo);
  }

  /** The articles that cost a kind of money, by their id. */
  getShopsByType(type: number): ShopBaseVo[] {
    return [...(Tables.group(ShopBaseVo, 'type').get(type) ?? [])].sort((a, b) => a.id - b.id);
  }

  /** The table's last article that sells an item. */
  getShopVoByID(itemId: number): ShopBaseVo | undefined {
    return Tables.by(ShopBaseVo, 'item_id').get(itemId);
  }

  /** A server may list only what was bought. */
  updateShop(list: readonly StruckMallList[]) {
    for (const article of this.shopBase.values()) article.count = 0;
    for (const { id, count } of list) {
      const article = this.shopBase.get(id);
      if (article) article.count = count;
    }
  }

  updateShopItem({ id, times }: Rspd11101) {
    const article = this.shopBase.get(id);
    if (article?.times) article.count = times;
  }

  /** Marks the first kind of summons that is free or has a ticket; the kinds behind it keep their dots. */
  checkRed() {
    const free: Record<number, boolean> = {
      [SummonType.NORMAL]: this.normalTimes > 0,
      [SummonType.SENIOR]: this.freeAt <= GameConfig.severTime,
    };
    for (const type of Object.values(SummonType)) {
      const ticket = this.shopPubBase.get(type)?.item_id ?? 0;
      const isDue = free[type] || GoodsModel.install.getGoodsCount(ticket) > 0;
      UserModel.instance.updateReddotStatus(SUMMON_DOTS, type, Number(isDue));
      if (isDue) return;
    }
  }

  /** Hands the summoned heroes to the screen that shows them. */
  showRewards(list: readonly StruckIdList[]) {
    const recruit = RecruitModel.instance;
    const ids = list.map(({ id }) => id);
    const isGreat = (id: number) => (Tables.byId(GeneralBaseVo).get(id)?.star ?? 0) > USUAL_STARS;
    recruit.type = this.recruitType;
    if (ids.length > 1) recruit.tenGenerals.push(...ids);
    recruit.normalGenerals.push(...(ids.length > 1 ? ids.filter(isGreat) : ids));
  }
}
