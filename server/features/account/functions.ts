/** The levels at which functions open. */
import {
  BY_TASK,
  LEVEL_PART,
  type levelFunctions,
  type taskFunctions,
} from '../../../sample/data/neededRows';
import { FunctionOpenVo } from '../../../src/config/player';
import { screens } from '../../../src/config/screens';
import { sharedTips } from '../../../src/config/sharedTips';
import { deedBefore, TaskVo } from '../../../src/config/tasks';
import { StruckReddot } from '../../../src/protocol/player';
import type { Player } from '../../core/Player';
import { Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { reached } from '../hud/deeds';
import { wealth } from './money';

const tips = { TASK_TO_COME: 212 };

const recordFor = (screen: keyof typeof screens, opens: (type: number) => boolean, sub?: number) =>
  records(FunctionOpenVo).find(
    (one) => one.module === screens[screen].name && (!sub || one.sub === sub) && opens(one.conditionType),
  );

/** Refuses what belongs to a function that opens with a main task, by its screen, until the player has got there. */
export function taskOpening(screen: (typeof taskFunctions)[number]) {
  const record = recordFor(screen, (type) => type === BY_TASK);
  if (!record) throw new Error(`${screen} doesn't open with a task`);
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
  const record = recordFor(screen, (type) => type in LEVEL_PART, sub);
  if (!record) throw new Error(`${screen} doesn't open with a level`);
  // Features check any days in the condition themselves.
  const level = Number(record.condition[LEVEL_PART[record.conditionType]!]);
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
