import { UserModel } from '../../account/player/UserModel';
import { RechargePayVo, RechargeVipVo, RechargeVo } from '../../config/recharge';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import { traceOnce } from '../../engine/diagnostics/trace';
import { CardType, type Rspd12203 } from '../../protocol/cards';
import type { Rspd12205 } from '../../protocol/vip';

/** The bits of a level's `privilege`. */
export const battlePrivileges = { SPEED: 1, AUTO: 2 };

/** Prices in yuan: of the top-ups that only a store's review sees, and the highest on iOS. */
const REVIEW_PRICES = [25, 648];
const MOST_ON_IOS = 588;

const isOffered = ({ reward }: RechargeVo) =>
  (GameConfig.isOversight || !REVIEW_PRICES.includes(reward)) &&
  !(PlatformEnum.isIOS && reward > MOST_ON_IOS);

/** What the player's VIP level allows, and where every purchase for real money begins. */
export class VipModel {
  static readonly instance = new VipModel();

  /** The levels whose pack was bought. */
  readonly ids = new Set<number>();
  /** The offer of a free level is to fly in when it next shows. */
  hasFreeVipEffect = false;

  get vips(): ReadonlyMap<number, RechargeVipVo> {
    return Tables.byId(RechargeVipVo);
  }

  get max(): number {
    return Math.max(0, ...this.vips.keys());
  }

  get vip(): number {
    return UserModel.instance.userData?.vip ?? 0;
  }

  get cur(): RechargeVipVo {
    return this.vips.get(this.vip) ?? new RechargeVipVo();
  }

  get isAutoFight(): boolean {
    return (this.cur.privilege & battlePrivileges.AUTO) > 0;
  }

  /** The player level from which the next VIP level is free; nothing when none is any more. */
  get freeVipLevel(): number | undefined {
    return UserModel.instance.gameConfigVo.levelOfFreeVip(this.vip);
  }

  /** The dot of the offer: a free level can be claimed. */
  updateFreeVipDot() {
    const needed = this.freeVipLevel;
    const isDue = needed !== undefined && needed <= UserModel.instance.level;
    UserModel.instance.updateReddotStatus(UIEnum.FREE_VIP, 1, Number(isDue));
  }

  /** The top-ups that this edition offers, by their list. */
  get recharge(): ReadonlyMap<number, RechargeVo[]> {
    return new Map([...Tables.group(RechargeVo, 'type')].map(([type, all]) => [type, all.filter(isOffered)]));
  }

  get rechargeVos(): ReadonlyMap<number, RechargePayVo> {
    return Tables.byId(RechargePayVo);
  }

  /** Starts the payment of a product. What it brings, the server tells by itself. */
  pay(id: number) {
    if (this.rechargeVos.has(id)) PlatformEnum.pay(id);
    else traceOnce(`No product ${id}`);
  }

  updateCardInfo({ type, code }: Rspd12203) {
    const { userData } = UserModel.instance;
    if (userData && type === CardType.MONTH) userData.month = code;
    if (userData && type === CardType.LIFE) userData.privilege = code;
  }

  updateGoldState({ id_list }: Rspd12205) {
    for (const { id } of id_list) {
      const topUp = Tables.byId(RechargeVo).get(id);
      if (topUp) topUp.state = 0;
    }
  }
}
