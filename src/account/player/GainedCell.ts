import { GoodsAddTipRender } from '../../core/prompts/GoodsAddTipRender';
import { goods, type Thing } from '../../core/values/goods';
import { Box } from '../../engine/controls/Box';
import { Label } from '../../engine/controls/Label';
import { ease } from '../../engine/ease';
import { Tween } from '../../engine/Tween';

/** Room for a name of five characters. */
const WIDTH = 100;
const HEIGHT = 105;
const CELL = 80;

const POP = 260;

/** A thing that was just gained, with its name below. */
export class GainedCell extends Box {
  /** Cell and name, which grow from their middle. */
  private readonly _body = this.addChild(new Box());
  private readonly _cell = this._body.addChild(new GoodsAddTipRender());
  private readonly _name = this._body.addChild(new Label());

  constructor() {
    super();
    this.size(WIDTH, HEIGHT);
    this._body.size(WIDTH, HEIGHT).pos(WIDTH / 2, HEIGHT / 2);
    Object.assign(this._body, { anchorX: 0.5, anchorY: 0.5 });
    this._cell.x = (WIDTH - CELL) / 2;
    Object.assign(this._name, {
      y: CELL + 2,
      width: WIDTH,
      align: 'center',
      fontSize: 18,
      bold: true,
      stroke: 4,
      strokeColor: '#2a1420',
    });
  }

  override get dataSource(): Thing | undefined {
    return this._cell.dataSource;
  }

  override set dataSource(thing: Thing | undefined) {
    this._cell.dataSource = thing;
    if (!thing) return;
    this._name.text = goods.nameOf(thing);
    this._name.color = goods.color(thing);
  }

  /** Appears after a while, with a little swing. */
  pop(delay: number) {
    Tween.clearAll(this._body);
    this._body.scale(0);
    Tween.to<Box>(this._body, { scaleX: 1, scaleY: 1 }, POP, ease.backOut, undefined, delay);
  }
}
