import type { LeagueBossVo } from '../../config/legion';
import type { Rspd13615 } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';

const model = LegionModel.instance;

export const isLocked = (boss: LeagueBossVo | undefined) => (boss?.condition ?? 0) > model.level;

/** The boss that the button acts on: today's, also when it is beaten. Before the summons only the server knows who comes. */
export const currentBoss = ({ state, boss }: Rspd13615) => (state && boss) || model.config.boss_id;

/** How a boss stands, which need not be the current one. */
export function stateOf(rspd: Rspd13615, boss: LeagueBossVo) {
  const isCurrent = boss.id === currentBoss(rspd);
  const isBeaten = rspd.state !== 0 && rspd.life === 0;
  const isOver = isBeaten || isLocked(boss);
  const isUp = rspd.state !== 0 && !isOver;
  const lifeWhileUp = isCurrent ? rspd.life : 0;
  return {
    isCurrent,
    isBeaten,
    isOver,
    /** The button challenges; else it summons. */
    isUp,
    life: isUp ? lifeWhileUp : 100,
    fighters: isCurrent ? rspd.num : 0,
    /** When the player may challenge. */
    readyAt: isUp && isCurrent ? rspd.time : 0,
  };
}
