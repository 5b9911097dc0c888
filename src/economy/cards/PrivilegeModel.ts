/*
 * Finds the two cards in the config tables and tells from the user data which of them is held. It
 * stores neither, so a change in the user data shows at the next call.
 */
import { UserModel } from '../../account/player/UserModel';
import { PrivilegeVo } from '../../config/cards';
import { Tables } from '../../core/data/Tables';
import { CardType } from '../../protocol/cards';

/** The month card and the lifelong card: what they bring, and which the player holds. */
export class PrivilegeModel {
  static readonly instance = new PrivilegeModel();

  get rechargePrivileges(): ReadonlyMap<number, PrivilegeVo> {
    return Tables.byId(PrivilegeVo);
  }

  get monthPrivilegeVo(): PrivilegeVo {
    // Without a config row callers get a blank record rather than undefined.
    return this.rechargePrivileges.get(CardType.MONTH) ?? new PrivilegeVo();
  }

  get superPrivilegeVo(): PrivilegeVo {
    return this.rechargePrivileges.get(CardType.LIFE) ?? new PrivilegeVo();
  }

  get held(): PrivilegeVo[] {
    return [this.monthPrivilegeVo, this.superPrivilegeVo].filter(({ id }) => this.holds(id));
  }

  holds(type: number): boolean {
    // Until there is user data both values count as 0, so no card is held.
    const { month = 0, privilege = 0 } = UserModel.instance.userData ?? {};
    return (type === CardType.MONTH && month > 0) || (type === CardType.LIFE && privilege > 0);
  }
}
