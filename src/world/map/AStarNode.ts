/** A step to a walkable neighbour, and what it costs. */
export interface AStarLink {
  node: AStarNode;
  cost: number;
}

/** A cell as the path finder sees it. */
export class AStarNode {
  /** The number of the search that has it open, one more once that has closed it. */
  searchPathCheckNum = 0;
  walkableRangeCheckNum = 0;
  /** Tenths by which a step onto it costs more. */
  costMultiplier = 0;
  /** The cost from the start, and that with the estimate to the end. */
  g = 0;
  f = 0;
  parent: AStarNode | undefined = undefined;
  /** Made when the cell is first expanded, and kept. */
  links: AStarLink[] | undefined = undefined;
  /** Its place in the heap while it is open. */
  slot = 0;
  /** Cells between which there is a way have the same number; blocked ones have 0. */
  region = 0;

  constructor(
    readonly world_x: number,
    readonly world_y: number,
    public walkable = true,
  ) {}
}
