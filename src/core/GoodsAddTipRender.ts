/*
 * Shows one reward as a fixed-size cell. Layout is set once in the constructor; after that,
 * assigning `dataSource` swaps the two pictures and the count.
 */
import { Image } from '../engine/controls/Image';
import { Label } from '../engine/controls/Label';
import { Sprite } from '../engine/controls/Sprite';
import type { StruckReward } from '../protocol/records';
import { goods } from './goods';
import { MoneyUtil } from './MoneyUtil';

const SIZE = 80;
const ICON = 56;

/** A square cell with a thing in it: the frame of its quality, its picture and how many there are. */
export class GoodsAddTipRender extends Sprite {
  /**
   * The order of these three fields is the drawing order: the icon covers the frame, and the count
   * lies over both.
   */
  private readonly _frame = this.addChild(new Image());
  private readonly _icon = this.addChild(new Image());
  private readonly _count = this.addChild(new Label());

  constructor() {
    super();
    this.size(SIZE, SIZE);
    this._frame.size(SIZE, SIZE);
    // Centres the icon: (80 - 56) / 2 leaves 12 on each side.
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

  override get dataSource(): StruckReward | undefined {
    return this._reward;
  }

  override set dataSource(reward: StruckReward | undefined) {
    this._reward = reward;
    // Without a reward the cell keeps the pictures and count it last showed.
    if (!reward) return;
    this._frame.skin = `icon/cell/${goods.quality(reward)}.png`;
    this._icon.skin = goods.icon(reward);
    this._count.text = MoneyUtil.formatNum(reward.num);
  }

  private _reward: StruckReward | undefined;
}
