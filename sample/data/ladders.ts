/** Finds the gaps of ladders, below which nobody could go on, rows out of their order, and chains that lead back. */
import type { Ladders } from './checks';
import type { Row, Sheet } from './Sheet';

export function checkLadder(
  { rows }: Sheet,
  { each = [], steps, isUneven, hasGaps }: Ladders[string],
  mistakes: string[],
) {
  for (const [index, step] of steps.entries()) {
    const groups = groupsOf(rows, [...each, ...steps.slice(0, index)]);
    for (const group of isUneven ? [] : groups) {
      const stepOf = (at: number) => Number.parseInt(group[at].cells[step], 10);
      const early = group.findIndex((_, at) => at > 0 && stepOf(at) < stepOf(at - 1));
      if (early > 0)
        mistakes.push(`${group[early].place}: ${step}: ${stepOf(early)} stands below ${stepOf(early - 1)}`);
    }
    if (hasGaps) continue;
    const ladders = groups.map((group) => firstsOf(group, step));
    const values = ladders.flatMap((ladder) => [...ladder.keys()]);
    const top = index && !isUneven ? Math.max(...values) : 0;
    // All begin alike, the ranks themselves at 0 or 1.
    const lowest = isUneven ? 1 : Math.min(...values);
    for (const ladder of ladders) {
      let before = (index ? lowest : Math.min(lowest, 1)) - 1;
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

export function checkChain({ rows }: Sheet, next: string, mistakes: string[]) {
  const after = new Map(rows.map(({ cells }) => [cells.id, cells[next]]));
  const walked = new Set<string>();
  for (const { cells, place } of rows) {
    const own = new Set<string>();
    let at: string | undefined = cells.id;
    for (; at && after.has(at) && !walked.has(at); at = after.get(at)) {
      walked.add(at);
      own.add(at);
    }
    if (at && own.has(at))
      mistakes.push(`${place}: ${next}: from here the rows lead back to ${at} without an end`);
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
