/** The pace that the tables are made for, and what is off it. */
import type { Evening } from './days';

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
const LEEWAY = 1 / 3;
/** A main task that stands for longer is a dead end. */
const LONGEST_TASK = 7;

function along(curve: Curve, x: number, scale = (value: number) => value): number {
  const next = Math.max(1, Math.min(curve.length - 1, curve.filter(([from]) => from <= x).length));
  const [[x1, y1], [x2, y2]] = [curve[next - 1], curve[next]];
  return Math.round(y1 + ((y2 - y1) * (scale(x) - scale(x1))) / (scale(x2) - scale(x1)));
}

export const levelDue = (day: number) => along(LEVEL_BY_DAY, day, Math.log);
export const stageDue = (level: number) => along(STAGE_BY_LEVEL, level);

/** What is wrong with the last of some evenings. */
export function faultsOf(evenings: readonly Evening[]): string[] {
  const { day, level, stage, task } = evenings[evenings.length - 1];
  const isOff = (figure: number, due: number) => Math.abs(figure / due - 1) > LEEWAY;
  const faults = [
    isOff(level, levelDue(day)) && `level ${level} where ${levelDue(day)} is due`,
    isOff(stage, stageDue(level)) && `stage ${stage} where ${stageDue(level)} is due`,
    evenings.at(-1 - LONGEST_TASK)?.task === task && `main task ${task} has stood for ${LONGEST_TASK} days`,
  ];
  return faults.flatMap((fault) => (fault ? `Day ${day}: ${fault}` : []));
}
