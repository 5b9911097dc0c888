import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { SoulConfigVo, SoulCostVo, SoulLvVo, SoulNatureVo } from '../../config/soulEquip';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { GoodsModel } from '../../items/GoodsModel';
import type { StruckGoods } from '../../protocol/records';
import { BEASTS, Rqst12704, type StruckArtifactInfo } from '../../protocol/soulEquip';

/** The names of the beasts follow this text. */
const NAME_TEXT = 167;
const NOBODY = ['', '0'];

/** The tabs of its red dots. */
export const SoulTab = { ACTIVATE: 1, REFINE: 2, level: (beast: number) => beast + 2 } as const;

/** The experience that one of a thing gives. */
export function meltingOf({ goods_id, type }: StruckGoods): number {
  const record = GoodsModel.install.getGoodBase(goods_id, type);
  return record && 'melting' in record ? record.melting : 0;
}

/** The soul equipment of the six beasts. */
export class SoulEquipModel {
  static readonly install = renewed(new SoulEquipModel());

  /** The activated beasts; nothing until the server has told them. */
  info: Map<number, StruckArtifactInfo> | undefined;
  /** The beast that the screen shows. */
  selectID = 1;

  get config(): SoulConfigVo {
    return Tables.one(SoulConfigVo);
  }

  get levelVos() {
    return Tables.by(SoulLvVo, 'lv');
  }

  get costVos() {
    return Tables.byId(SoulCostVo);
  }

  get natureVos() {
    return Tables.byId(SoulNatureVo);
  }

  /** The beast that is activated next. */
  get nextBeast(): number | undefined {
    return BEASTS.find((beast) => !this.getInfoByID(beast));
  }

  getInfoByID(beast: number): StruckArtifactInfo | undefined {
    return this.info?.get(beast);
  }

  getName(beast: number): string {
    return LanguageManager.getLang(NAME_TEXT + beast);
  }

  getTitle(beast: number): string {
    return `Lv.${this.getInfoByID(beast)?.lv ?? 0}${this.getName(beast)}`;
  }

  /** The bag entry of the hero who wears a beast. */
  wearerOf(beast: number): StruckGoods | undefined {
    return GoodsModel.install.goodslist.get(this.getInfoByID(beast)?.general ?? '');
  }

  /** Whether an activated beast is worn by nobody. */
  isHasEquip(): boolean {
    return [...(this.info?.values() ?? [])].some(({ general }) => NOBODY.includes(general));
  }

  updateTip() {
    const user = UserModel.instance;
    if (!user.checkFunctionOpenByName(UIEnum.SOULEQUIP, 1, false)) return;
    if (!this.info) return new Rqst12704().send();
    const mark = (tab: number, isDue: unknown) =>
      user.updateReddotStatus(UIEnum.SOULEQUIP, tab, isDue ? 1 : 0);
    const { nextBeast, config } = this;
    mark(
      SoulTab.ACTIVATE,
      nextBeast && TipManager.checkGoods(config.debris_id, config.cost[nextBeast - 1], false),
    );
    const hasFood = [...GoodsModel.install.goodslist.values()].some(meltingOf);
    for (const beast of BEASTS)
      mark(SoulTab.level(beast), hasFood && (this.info.get(beast)?.lv ?? config.maxlv) < config.maxlv);
    const price = this.costVos.get(0);
    mark(
      SoulTab.REFINE,
      price && this.info.has(1) && TipManager.checkGoods(config.refine_id, price.item_cost, false),
    );
  }
}
