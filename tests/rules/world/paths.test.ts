import { expect, it } from 'vitest';
import { Sheet } from '../../../sample/data/Sheet';
import { outlineOf, planOf } from '../../../sample/maps/plan';
import { MapGridEnum, readWalkGrid, writeWalkGrid } from '../../../src/formats/walkGrid';
import { AStar } from '../../../src/world/map/AStar';

const gridOf = (rows: string) => rows.split(' ').map((row) => [...row].map((cell) => (cell === '#' ? 1 : 0)));
const OPEN = '...... '.repeat(6).trim();

it.each<[string, string, [number, number, number, number], string | undefined]>([
  ['straight', OPEN, [0, 0, 3, 0], '3,0 2,0 1,0 0,0'],
  ['diagonal steps first', OPEN, [5, 5, 1, 2], '1,2 2,2 3,3 4,4 5,5'],
  ['around a wall', '.#. .#. ...', [0, 0, 2, 0], '2,0 2,1 1,2 0,1 0,0'],
  ['between two corners', '.# #.', [0, 0, 1, 1], '1,1 0,0'],
  ['walled off', '.#. .#.', [0, 0, 2, 0], undefined],
  ['to its own cell', OPEN, [1, 1, 1, 1], undefined],
  ['from a blocked cell', '#..', [0, 0, 2, 0], undefined],
  ['off the grid', OPEN, [0, 0, 6, 0], undefined],
])('a path: %s', (_, rows, ends, expected) => {
  const finder = new AStar(gridOf(rows));
  const found = () =>
    finder
      .findPath(...ends)
      ?.map((cell) => `${cell.world_x},${cell.world_y}`)
      .join(' ');
  expect([found(), found()]).toEqual([expected, expected]);
});

it('a gap in a wall joins its two sides', () => {
  const finder = new AStar(gridOf('.#. .#.'));
  const gap = finder.getNode(1, 0)!;
  gap.walkable = true;
  finder.refreshLinksOfAdjacentNodes(gap);
  expect(finder.findPath(0, 0, 2, 0)).toHaveLength(3);
});

it('the range holds what can be reached in so many steps', () => {
  const finder = new AStar(gridOf('..#. ..#. ....'));
  const reached = finder.walkableRange(finder.getNode(1, 0)!, 2 * AStar.STRAIGHT_COST);
  expect(
    reached
      .map((cell) => `${cell.world_x},${cell.world_y}`)
      .sort()
      .join(' '),
  ).toBe('0,0 0,1 0,2 1,0 1,1 1,2 2,2');
});

it('a map file is big-endian, rows before columns, and refused when it is cut', () => {
  const file = writeWalkGrid([[1, 2, 259]]);
  expect([...file]).toEqual([0, 0, 0, 1, 0, 3, 0, 1, 0, 2, 1, 3]);
  expect(readWalkGrid(file)).toEqual([[1, 2, 259]]);
  expect(() => readWalkGrid(file.slice(0, -1))).toThrow(/too short/);
});

const walked = new Sheet('sample/tables/map.tsv').rows.filter(({ cells }) => ['0', '3'].includes(cells.type));

it.each(walked.map(({ cells }) => cells))('on sample map $id every free cell can be reached', (row) => {
  const outline = outlineOf(row);
  const { grid, arrival } = planOf(outline);
  const finder = new AStar(grid);
  const reached = new Set([finder.getNode(...arrival)!]);
  for (const cell of reached)
    for (const next of finder.getAdjacentNodes(cell)) if (next.walkable) reached.add(next);
  expect(reached.size).toBe(grid.flat().filter((word) => !(word & MapGridEnum.OBSTACLE)).length);
  const aroundPlaces = outline.places.flatMap((place) => finder.getAdjacentNodes(finder.getNode(...place)!));
  expect(aroundPlaces.filter((cell) => !reached.has(cell))).toEqual([]);
});
