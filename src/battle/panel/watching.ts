/** How fast a player may watch a fight, and when they may leave it. */
import { UserModel } from '../../account/player/UserModel';
import { GameConfig } from '../../core/GameConfig';
import { BattleModel } from '../BattleModel';

/** After this many rounds, and above this VIP level, every fight can be skipped. */
const WATCHED_ROUNDS = 5;
const SKIPPING_VIP = 7;
const ALL_SPEEDS = 2;

const NO_SPEED_TIP = 243;
const NO_TOP_SPEED_TIP = 299;

/** What a tap on the speed button brings, and the tip that says why it isn't more. */
export function nextSpeed(): { speed: number; tip?: number } {
  const { playSpeed, isAddSpeed } = BattleModel.install;
  const allowance = GameConfig.isGM ? ALL_SPEEDS : isAddSpeed;
  if (!allowance) return { speed: playSpeed, tip: NO_SPEED_TIP };
  if (playSpeed === 1) return { speed: 2 };
  if (allowance !== ALL_SPEEDS) return { speed: 1, tip: NO_TOP_SPEED_TIP };
  return { speed: playSpeed === 2 ? 4 : 1 };
}

/** Whether the fight goes on after the rounds that everybody watches. */
export const outlastsWatching = () => (BattleModel.install.rspd.report.at(-1)?.round ?? 0) > WATCHED_ROUNDS;

export function isCanJump(round: number): boolean {
  const { vip = 0, month = 0 } = UserModel.instance.userData ?? {};
  if (GameConfig.isGM || round > WATCHED_ROUNDS || vip > SKIPPING_VIP) return true;
  return BattleModel.install.rspd.skip !== 0 && month > 0;
}
