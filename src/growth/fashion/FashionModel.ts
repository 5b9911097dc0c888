import { neighbours } from '../../account/player/neighbours';
import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { Base_fashionVo } from '../../config/fashion';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { startPage } from '../../core/host/startPage';
import { TipManager } from '../../core/prompts/TipManager';
import type { StruckIdList, StruckNatureVo } from '../../protocol/records';
import { LookKind } from '../../protocol/scene';
import { GoodsTypeEnum } from '../../protocol/things';

/** The types of fashion, and where the scene's record holds what is worn of each. */
export const FASHION_TYPES = [LookKind.BODY, LookKind.WING, LookKind.MOUNT];
const WORN_FIELDS = ['skin', 'wing_stage', 'month_state'] as const;

/** The lists on offer, by type: also after a new login they stay as the screen has sorted them. */
const offered = new Map<number, Base_fashionVo[]>();

/** The fashions, which of them the player has, and the head that a look gives. */
export class FashionModel {
  static readonly instance = renewed(new FashionModel());

  /** One bit for each type that the server has told of. */
  rqststate = 0;
  /** What all activated fashions add. */
  allNatures: StruckNatureVo[] = [];

  get fashionDatas(): ReadonlyMap<number, Base_fashionVo> {
    return Tables.byId(Base_fashionVo);
  }

  /** The fashions on offer. Always the same list, which the screen sorts in place. */
  getfashionVosByType(type: number): Base_fashionVo[] | undefined {
    const all = Tables.group(Base_fashionVo, 'type').get(type);
    if (all && !offered.has(type))
      offered.set(type, all.filter(({ qqNeed }) => qqNeed || !startPage.isqqmini).sort(sortFashion));
    return offered.get(type);
  }

  /** The number of the head picture that goes with a body look; 1 and 2 are the plain heads of the sexes. */
  getRoleHeadById(id: number, sex = 0): number {
    const fashion = id < 3 ? undefined : this.fashionDatas.get(id);
    if (fashion?.type !== LookKind.BODY) return id;
    const whose = sex || (UserModel.instance.userData?.sex ?? 1);
    return fashion.res_head ? fashion.res_head + 100 * whose : whose;
  }

  /** The head picture of anybody, by the body look that they wear (0 for none). */
  headPath(skin: number, sex: number, shape: 'round' | 'square' = 'round'): string {
    const head = this.getRoleHeadById(skin || sex, sex);
    return `${GameConfig.iconPath}head/${shape === 'square' ? 'f' : ''}${head}.png`;
  }

  knows(type: number): boolean {
    return (this.rqststate & (1 << (type - 1))) !== 0;
  }

  /** Whether its price is at hand; with `tell` a tip says what is short. */
  canPay({ price }: Base_fashionVo, tell = false): boolean {
    return price.type === GoodsTypeEnum.MONEY
      ? TipManager.checkMoney(price.num, price.id, tell)
      : TipManager.checkGoods(price.id, price.num, tell);
  }

  canActivate(fashion: Base_fashionVo): boolean {
    return fashion.state !== 1 && this.canPay(fashion);
  }

  updatefashions(ids: readonly StruckIdList[]) {
    for (const { id } of ids) {
      const fashion = this.fashionDatas.get(id);
      if (fashion) fashion.state = 1;
    }
  }

  updateRoleFashions(type: number, id: number) {
    const struck = neighbours.world?.my?.struck;
    const field = WORN_FIELDS[type - 1];
    if (struck && field) struck[field] = id;
  }
}

const sortFashion = (a: Base_fashionVo, b: Base_fashionVo) => a.order - b.order;
