/** Finds what opens later than a main task needs it: whoever comes to that task would be stuck there. */
import { screens } from '../../src/config/screens';
import { nextSlotFunction } from '../../src/protocol/heroes';
import { TrainingFunction } from '../../src/protocol/training';
import type { Cells, Check, Known } from './checks';
import { BY_TASK, LEVEL_PART } from './neededRows';

/** What is done in a function, by its screen. */
const doneIn: Partial<Record<keyof typeof screens, string>> = {
  ARENA: 'arena arena_win',
  BA_MEN: 'gates',
  BOSS: 'boss boss_visit',
  CITY: 'building',
  DEFEND: 'defend',
  EARNING: 'quick_battle',
  ENCOUNTER: 'encounter',
  FASHION: 'fashion',
  FIGHTSOUL: 'fightsoul fightsoul_win',
  FIVELINES: 'realm realm_roll',
  FORGE: 'gem_level inlay refine rune strengthen',
  FRIENDS: 'friend_apply friend_gift',
  GENERAL_POS: 'assist',
  KF_CRAZY_BASE: 'battlefield',
  LEGION: 'guild guild_donate',
  LINGBAO: 'talisman',
  MAP: 'travel_map',
  MATERIAL: 'material',
  MIND: 'mind',
  MOUNT: 'mount',
  MUCH_GOD: 'market',
  OFFICE: 'office',
  QUESTION: 'question_gift question_spar',
  RELIC: 'relic',
  SEARCH: 'tavern_card tavern_hero tavern_seal',
  SOULEQUIP: 'soul_beast',
  STAR: 'star_map',
  SUTRA: 'sutra sutra_chapter sutra_fight',
  TITLE: 'title',
  TOWER: 'tower tower_fight',
  TRAVEL: 'travel',
  WING: 'wing',
};

/** What is done on a page that opens by itself. */
const pages: Record<string, (needed: number) => [screen: string, sub: number]> = {
  aptitude: () => [screens.GENERAL.name, TrainingFunction.APTITUDE],
  deify: () => [screens.GENERAL.name, TrainingFunction.DEIFYING],
  lineup: (needed) => [screens.GENERAL.name, nextSlotFunction(needed - 1)],
  wing_sharpen: () => [screens.WING.name, 20],
};

/** The screens and pages that a task needs: where its button leads, and where its goal is reached. */
function needsOf({ module, '~goal': goal }: Cells): [screen: string, sub: number][] {
  const [screen, page = 0] = module.split(',');
  const [, deed, needed] = /^(\w+).*?(\d+)$/.exec(goal) ?? [];
  const functions = Object.entries(doneIn).filter(([, deeds]) => deeds.split(' ').includes(deed));
  return [
    [screen, +page + 1],
    ...functions.map(([name]): [string, number] => [screens[name as keyof typeof screens].name, 1]),
    ...(deed in pages ? [pages[deed](+needed)] : []),
  ];
}

/** Players have this level when they come to a task. */
const levelAt = (task: Cells) => Number(task['~lv'] || Number.POSITIVE_INFINITY);

function stuckAt(known: Known, isTooLate: (task: Cells) => boolean): string | undefined {
  const task = known.rows('task_thread').find((one) => /^1\d{3}$/.test(one.id) && isTooLate(one));
  const level = task?.['~lv'] && ` (~lv ${task['~lv']})`;
  return (
    task &&
    `main task ${task.id}${level} needs this, and players would be stuck there: open this by then, or let the task come later`
  );
}

/** The condition on which a function opens. */
export const opensInTime: Check = (cell, known, row) => {
  const isOwn = ([screen, sub]: [string, number]) => {
    const all = known.rows('function_open').filter(({ module }) => module === screen);
    const first = all.find((one) => one.sub === '1') ?? all[0];
    return sub > 1 ? row.id === first?.id && +row.sub === sub : row === first;
  };
  const opensAt = +cell.split('-')[LEVEL_PART[row.conditionType] ?? 0];
  return stuckAt(
    known,
    (task) =>
      opensAt > (row.conditionType === `${BY_TASK}` ? +task.id : levelAt(task)) && needsOf(task).some(isOwn),
  );
};

/** The level from which a building rises. */
export const risesInTime: Check = (cell, known, { type, rank }) =>
  stuckAt(known, (task) => {
    const [, building, needed] = /^building\((\d+)\)>=(\d+)$/.exec(task['~goal']) ?? [];
    return building === type && +needed >= +rank && +cell > levelAt(task);
  });
