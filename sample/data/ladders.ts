/** Finds the gaps of a ladder: who stands below one could never go on. */
import type { Ladders } from './checks';
import type { Row, Sheet } from './Sheet';

export function checkLadder(
  { rows }: Sheet,
  { each = [], steps, isUneven }: Ladders[string],
  mistakes: string[],
) {
  for (const [index, step] of steps.entries()) {
    const ladders = groupsOf(rows, [...each, ...steps.slice(0, index)]).map((group) => firstsOf(group, step));
    const top = index && !isUneven ? Math.max(...ladders.flatMap((ladder) => [...ladder.keys()])) : 0;
    for (const ladder of ladders) {
      // Ladders begin at 0 or 1.
      let before = 0;
      let place = '';
      for (const [value, row] of [...ladder].sort(([a], [b]) => a - b)) {
        if (value > before + 1) mistakes.push(`${row.place}: ${step}: there is no ${before + 1} before it`);
        before = value;
        place = row.place;
      }
      if (before < top) mistakes.push(`${place}: ${step}: there is no ${before + 1} after it`);
    }
  }
}

function groupsOf(rows: readonly Row[], columns: readonly string[]): Row[][] {
  const groups = new Map<string, Row[]>();
  for (const row of rows) {
    const key = columns.map((column) => row.cells[column]).join();
    const group = groups.get(key);
    if (group) group.push(row);
    else groups.set(key, [row]);
  }
  return [...groups.values()];
}

const firstsOf = (rows: readonly Row[], step: string) =>
  new Map(rows.toReversed().map((row) => [Number(row.cells[step]), row]));
