import type { RechargePayVo } from '../config/recharge';
import { mustBeFilled } from '../core/places';
import type { Rspd10002 } from '../protocol/player';

type Player = Pick<Rspd10002, 'playerid' | 'lv' | 'gold' | 'chip' | 'vip' | 'sex' | 'corps' | 'power'>;

/** What the adapters know of the game. They run from the login on, so the game fills this in when it has come. */
export const game = {
  player: (): Player => ({ playerid: 0, lv: 0, gold: 0, chip: 0, vip: 0, sex: 0, corps: 0, power: 0 }),
  /** The name of the player's legion, or the word for none. */
  partyName: () => '无',
  product: (_id: number): RechargePayVo | undefined => undefined,
  /** The gold that a product brings, where it is a top-up. */
  goldOf: (_product: RechargePayVo): number | undefined => undefined,
  /** Claims a `HostReward`, unless that was done. */
  claim: (_type: number) => {},
};
mustBeFilled({ game });
