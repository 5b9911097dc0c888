/** The levels at which functions open. */
import { BY_TASK, type levelFunctions, type taskFunctions } from '../../../sample/data/neededRows';
import { FunctionOpenVo } from '../../../src/config/player';
import { screens } from '../../../src/config/screens';
import { sharedTips } from '../../../src/config/sharedTips';
import { deedBefore, TaskVo } from '../../../src/config/tasks';
import { StruckReddot } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { reached } from '../hud/deeds';
import { wealth } from './money';

/** By condition type, the index of the level in the condition. Features check any days in it themselves. */
const LEVEL_PART: Record<number, number | undefined> = { 1: 0, 3: 2, 4: 0, 7: 2 };
const tips = { TASK_TO_COME: 212 };

const recordFor = (screen: keyof typeof screens, sub?: number) =>
  records(FunctionOpenVo).find((one) => one.module === screens[screen].name && (!sub || one.sub === sub));

/** Refuses what belongs to a function that opens with a main task, by its screen, until the player has come so far. */
export function taskOpening(screen: (typeof taskFunctions)[number]) {
  const record = recordFor(screen);
  if (record?.conditionType !== BY_TASK) throw new Error(`${screen} doesn't open with a task`);
  const task = Number(record.condition[0]);
  const needed = deedBefore(records(TaskVo), task);
  return (player: Player) => {
    if (reached(player, 'main_task') < task) throw new Refusal(tips.TASK_TO_COME, needed);
  };
}

/**
 * A function that opens with a level, by its screen: `openingOf('OFFICE')`; with `sub`, one of its pages. Each stands in
 * `neededRows.ts`, so that the content build misses a row that is removed.
 */
export function openingOf<S extends keyof typeof levelFunctions>(
  screen: S,
  sub?: (typeof levelFunctions)[S][number],
) {
  const record = recordFor(screen, sub);
  const part = LEVEL_PART[record?.conditionType ?? 0];
  if (!record || part === undefined) throw new Error(`${screen} doesn't open with a level`);
  const level = Number(record.condition[part]);
  const isOpen = (player: Player) => wealth(player).lv >= level;
  return {
    /** The function's id, which also names its red dots. */
    id: record.id,
    /** The red dot of one of its pages. */
    dot: (page: number, isLit = true) => new StruckReddot({ id: record.id, page, state: Number(isLit) }),
    level,
    isOpen,
    require(player: Player) {
      if (!isOpen(player)) throw new Refusal(sharedTips.OPENS_AT_LEVEL, level);
    },
  };
}
