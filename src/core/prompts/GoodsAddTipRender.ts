import { Image } from '../../engine/controls/Image';
import { Label } from '../../engine/controls/Label';
import { Sprite } from '../../engine/controls/Sprite';
import { goods, type Thing } from '../values/goods';
import { MoneyUtil } from '../values/MoneyUtil';

const SIZE = 80;
const ICON = 56;

/** A square cell with a thing in it: the frame of its quality, its picture and how many there are. */
export class GoodsAddTipRender extends Sprite {
  private readonly _frame = this.addChild(new Image());
  private readonly _icon = this.addChild(new Image());
  private readonly _count = this.addChild(new Label());

  constructor() {
    super();
    this.size(SIZE, SIZE);
    this._frame.size(SIZE, SIZE);
    this._icon.size(ICON, ICON).pos((SIZE - ICON) / 2, (SIZE - ICON) / 2);
    Object.assign(this._count, {
      y: SIZE - 28,
      width: SIZE - 6,
      height: 26,
      align: 'right',
      valign: 'middle',
      fontSize: 20,
      bold: true,
      color: '#ffffff',
      stroke: 4,
      strokeColor: '#2a1420',
    });
  }

  override get dataSource(): Thing | undefined {
    return this._thing;
  }

  override set dataSource(thing: Thing | undefined) {
    this._thing = thing;
    if (!thing) return;
    this._frame.skin = `icon/cell/${goods.quality(thing)}.png`;
    this._icon.skin = goods.icon(thing);
    this._count.text = MoneyUtil.formatNum(thing.num);
  }

  private _thing: Thing | undefined;
}
