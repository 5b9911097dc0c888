/** The pace that the tables are made for, and what is off it. */
import { recordOf } from '../../../server/core/sheets';
import { TaskVo } from '../../../src/config/tasks';
import type { Evening, Habit } from './days';
import type { FirstHour } from './firstHour';
import { meanIncome, PURSES, type Purse, total } from './Ledger';

type Curve = readonly (readonly [x: number, y: number])[];

/** Level 50 takes under three weeks, 80 three months, 120 a year. The first day is more than the first hour's 22. */
const LEVEL_BY_DAY: Curve = [
  [1, 26],
  [18, 50],
  [90, 80],
  [365, 120],
];
const STAGE_BY_LEVEL: Curve = [
  [10, 20],
  [30, 45],
  [50, 76],
  [70, 150],
  [90, 224],
  [110, 297],
];
/** Main tasks up to this one fill the first hour. */
const FIRST_HOUR = { task: 1100, level: 22 };
/** Who has lost a fight this often has no way on. */
const TOO_OFTEN = 4;
/** What a keen player's team has when they reach a level. The copies' foes are made for it. */
const POWER_BY_LEVEL: Curve = [
  [29, 300_000],
  [35, 700_000],
  [40, 1_500_000],
  [50, 3_500_000],
  [60, 8_000_000],
  [70, 14_000_000],
  [80, 23_000_000],
  [90, 31_000_000],
  [120, 50_000_000],
];
/** What a day brings at each level. */
const INCOME_BY_LEVEL: Record<Purse, Curve> = {
  gold: [
    [10, 100],
    [30, 170],
    [50, 200],
    [70, 220],
    [90, 240],
    [110, 260],
  ],
  copper: [
    [10, 120_000],
    [30, 240_000],
    [50, 390_000],
    [70, 740_000],
    [90, 1_100_000],
    [110, 1_450_000],
  ],
};
/** Income is judged by the fortnight, in which the events come round once. The first week is rich in welcome gifts. */
export const INCOME_DAYS = { welcome: 7, judged: 14 };
const LEEWAY = 1 / 3;
/** A main task is a dead end when it stands for more than a week, and for more than a third of all days so far. */
const longestTask = (day: number) => Math.max(7, Math.round(day / 3));

function along(curve: Curve, x: number, scale = (value: number) => value): number {
  const next = Math.max(1, Math.min(curve.length - 1, curve.filter(([from]) => from <= x).length));
  const [[x1, y1], [x2, y2]] = [curve[next - 1], curve[next]];
  return Math.round(y1 + ((y2 - y1) * (scale(x) - scale(x1))) / (scale(x2) - scale(x1)));
}

export const levelDue = (day: number) => along(LEVEL_BY_DAY, day, Math.log);
export const stageDue = (level: number) => along(STAGE_BY_LEVEL, level);
export const powerDue = (level: number) => along(POWER_BY_LEVEL, level);
export const incomeDue = (purse: Purse, level: number) => along(INCOME_BY_LEVEL[purse], level);

const isOff = (figure: number, due: number) => Math.abs(figure / due - 1) > LEEWAY;

/** Something must be at stake, though not for everybody, and nothing without a way on. */
export const faultsOfFirstHours = (hours: readonly FirstHour[]): string[] =>
  hours.some(({ defeats }) => defeats.length)
    ? hours.flatMap(faultsOfFirstHour)
    : ['The first hour: nobody has lost a fight'];

function faultsOfFirstHour({ level, task, defeats }: FirstHour): string[] {
  const lost = defeats.map(([, fight]) => fight);
  const wall = lost.find((fight) => lost.filter((one) => one === fight).length >= TOO_OFTEN);
  const faults = [
    isOff(level, FIRST_HOUR.level) && `level ${level} where ${FIRST_HOUR.level} is due`,
    task < FIRST_HOUR.task && `main task ${task} where ${FIRST_HOUR.task} is due`,
    wall && `${wall} was lost ${TOO_OFTEN} times`,
  ];
  return faults.flatMap((fault) => (fault ? `The first hour: ${fault}` : []));
}

function incomeFaults(evenings: readonly Evening[]) {
  const { welcome, judged } = INCOME_DAYS;
  if (evenings.length <= welcome || (evenings.length - welcome) % judged) return [];
  const days = evenings.slice(-judged);
  return (Object.keys(PURSES) as Purse[]).map((purse) => {
    const mean = Math.round(total(meanIncome(days, purse)));
    const due = incomeDue(purse, days[judged / 2].level);
    return isOff(mean, due) && `${mean} ${purse} a day where ${due} are due`;
  });
}

/** What is wrong with the last of some evenings. Only a keen player has a pace to keep. */
export function faultsOf(evenings: readonly Evening[], habit: Habit = 'keen'): string[] {
  const { day, level, stage, task } = evenings[evenings.length - 1];
  const longest = longestTask(day);
  const offPace = [
    isOff(level, levelDue(day)) && `level ${level} where ${levelDue(day)} is due`,
    isOff(stage, stageDue(level)) && `stage ${stage} where ${stageDue(level)} is due`,
    ...incomeFaults(evenings),
  ];
  const isLast = !recordOf(TaskVo, task)?.nextId;
  const deadEnd =
    !isLast && evenings.at(-1 - longest)?.task === task && `main task ${task} has stood for ${longest} days`;
  const faults = [...(habit === 'keen' ? offPace : []), deadEnd];
  return faults.flatMap((fault) => (fault ? `Day ${day}: ${fault}` : []));
}
