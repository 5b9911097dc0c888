import { MapGridEnum, type WalkGrid } from '../../formats/walkGrid';
import { AStarNode } from './AStarNode';
import { BHeapForMin } from './BHeapForMin';

/**
 * Finds ways over a walk grid, in eight directions that all cost the same. The estimate is too high where diagonal
 * steps help: the search is fast, takes those steps first, and its way need not be the shortest.
 */
export class AStar {
  static readonly STRAIGHT_COST = 10;
  static readonly STRAIGHT_COST_DIVIDE10 = 1;

  readonly numRows: number;
  readonly numCols: number;
  /** Grows by two a search, which makes all older marks stale without clearing them. */
  private _searchPathCheckNum = 0;
  private _walkableRangeCheckNum = 0;
  private readonly _nodes: AStarNode[][];
  private readonly _open = new BHeapForMin();

  constructor(grid: WalkGrid) {
    this.numRows = grid.length;
    this.numCols = grid[0]?.length ?? 0;
    this._nodes = grid.map((row, y) =>
      row.map((word, x) => new AStarNode(x, y, !(word & MapGridEnum.OBSTACLE))),
    );
    this._markRegions();
  }

  static manhattan(x1: number, y1: number, x2: number, y2: number): number {
    return (Math.abs(x1 - x2) + Math.abs(y1 - y2)) * AStar.STRAIGHT_COST;
  }

  getNode(x: number, y: number): AStarNode | undefined {
    return this._nodes[y]?.[x];
  }

  /** The cells from the end back to the start, both included; nothing when there is no way or no step to take. */
  findPath(sx: number, sy: number, ex: number, ey: number): AStarNode[] | undefined {
    const start = this.getNode(sx, sy);
    const end = this.getNode(ex, ey);
    if (start === end || !start?.walkable || !end?.walkable) return undefined;
    if (start.region !== end.region) return undefined;
    this._searchPathCheckNum += 2;
    const open = this._searchPathCheckNum;
    const closed = open + 1;
    this._open.reset();
    start.g = 0;
    start.f = AStar.manhattan(sx, sy, ex, ey);
    for (let current: AStarNode | undefined = start; current; current = this._open.pop()) {
      current.searchPathCheckNum = closed;
      if (current === end) return wayBack(end, start);
      if (!current.links) this.refreshNodeLinks(current);
      for (const { node, cost } of current.links!) {
        const g = current.g + cost;
        const mark = node.searchPathCheckNum;
        if (mark >= open && node.g <= g) continue;
        node.g = g;
        node.f = g + AStar.manhattan(node.world_x, node.world_y, ex, ey);
        node.parent = current;
        if (mark === open) this._open.modify(node);
        else if (mark < open) {
          node.searchPathCheckNum = open;
          this._open.push(node);
        }
      }
    }
    return undefined;
  }

  /** The cells on all ways from a start that cost no more than a limit. */
  walkableRange(start: AStarNode, costLimit: number): AStarNode[] {
    const mark = ++this._walkableRangeCheckNum;
    const reached: AStarNode[] = [];
    for (const cell of this._around(start, Math.floor(costLimit / AStar.STRAIGHT_COST))) {
      if (cell.walkableRangeCheckNum === mark) continue;
      const path = this.findPath(start.world_x, start.world_y, cell.world_x, cell.world_y);
      if (!path || cell.g > costLimit) continue;
      for (const node of path) {
        if (node.walkableRangeCheckNum !== mark) reached.push(node);
        node.walkableRangeCheckNum = mark;
      }
    }
    return reached;
  }

  getAdjacentNodes(node: AStarNode): AStarNode[] {
    return this._around(node, 1);
  }

  refreshNodeLinks(node: AStarNode) {
    if (!node.walkable) return;
    node.links = [];
    for (const next of this.getAdjacentNodes(node))
      if (next.walkable)
        node.links.push({
          node: next,
          cost: AStar.STRAIGHT_COST + next.costMultiplier * AStar.STRAIGHT_COST_DIVIDE10,
        });
  }

  /** For whoever changes whether a cell can be walked on. */
  refreshLinksOfAdjacentNodes(node: AStarNode) {
    for (const next of this.getAdjacentNodes(node)) this.refreshNodeLinks(next);
    this._markRegions();
  }

  /** Flood-fills the connected areas, so that a goal out of reach is refused without searching the whole map. */
  private _markRegions() {
    for (const row of this._nodes) for (const cell of row) cell.region = 0;
    let region = 0;
    for (const row of this._nodes)
      for (const cell of row) if (cell.walkable && !cell.region) this._fill(cell, ++region);
  }

  private _fill(seed: AStarNode, region: number) {
    seed.region = region;
    const pending = [seed];
    for (let cell = pending.pop(); cell; cell = pending.pop()) {
      const { world_x, world_y } = cell;
      for (let y = Math.max(0, world_y - 1); y <= world_y + 1 && y < this.numRows; y++)
        for (let x = Math.max(0, world_x - 1); x <= world_x + 1 && x < this.numCols; x++) {
          const next = this._nodes[y][x];
          if (next.region || !next.walkable) continue;
          next.region = region;
          pending.push(next);
        }
    }
  }

  /** The other cells within this many steps, column by column. */
  private _around(middle: AStarNode, steps: number): AStarNode[] {
    const { world_x, world_y } = middle;
    const cells: AStarNode[] = [];
    for (let x = Math.max(0, world_x - steps); x <= Math.min(this.numCols - 1, world_x + steps); x++)
      for (let y = Math.max(0, world_y - steps); y <= Math.min(this.numRows - 1, world_y + steps); y++)
        if (this._nodes[y][x] !== middle) cells.push(this._nodes[y][x]);
    return cells;
  }
}

function wayBack(end: AStarNode, start: AStarNode): AStarNode[] {
  const path = [end];
  for (let node = end; node !== start; path.push(node)) node = node.parent!;
  return path;
}
