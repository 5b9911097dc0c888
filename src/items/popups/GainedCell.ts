import { assign } from '../../basics/assign';
import { Box } from '../../engine/controls/Box';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { GoodsLacquerRender } from '../cells/forms';
import type { GoodsValue } from '../GoodsTool';

/** Room for a name of five characters. */
const WIDTH = 100;
const HEIGHT = 105;

const POP = 260;

/** A thing that was just gained, with its name below. */
export class GainedCell extends Box {
  private readonly _cell = this.addChild(new GoodsLacquerRender());

  constructor() {
    super();
    this.size(WIDTH, HEIGHT);
    // It grows from its middle.
    assign(this._cell, { anchorX: 0.5, anchorY: 0.5 }).pos(WIDTH / 2, HEIGHT / 2);
  }

  override get dataSource(): GoodsValue | undefined {
    return this._cell.dataSource;
  }

  override set dataSource(thing: GoodsValue | undefined) {
    this._cell.dataSource = thing;
  }

  /** Appears after a while, with a little swing. */
  pop(delay: number) {
    Tween.clearAll(this._cell);
    this._cell.scale(0);
    Tween.to<Box>(this._cell, { scaleX: 1, scaleY: 1 }, POP, ease.backOut, undefined, delay);
  }
}
