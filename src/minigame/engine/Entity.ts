/** A thing of a level: it is made at a point, hears when the level is complete, then updates and draws every frame. */
export abstract class Entity {
  readonly pos = { x: 0, y: 0 };
  readonly size = { x: 0, y: 0 };
  /** The draw order in thousandths: an integer, since reading a float field in the sort would allocate. */
  sortKey = 0;
  /** Taken out of the world. */
  removed = false;

  /** What has the higher number lies in front. */
  get drawOrder(): number {
    return this.sortKey / 1000;
  }

  set drawOrder(order: number) {
    this.sortKey = (order * 1000) | 0;
  }

  init(x: number, y: number) {
    this.pos.x = x;
    this.pos.y = y;
  }

  ready() {}
  update() {}
  draw(_context: CanvasRenderingContext2D) {}
  /** The window changed: the centre of the game area moved by that much. */
  resized(_shift: number) {}
  /** The page was hidden. */
  hiddenByPage() {}
}
