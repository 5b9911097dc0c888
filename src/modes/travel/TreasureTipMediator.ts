/*
 * Places the give button over a fragment's cell and hands the gift to the given callback when it
 * is tapped.
 */
import { PopBox } from '../../core/screens/PopMenu';
import type { Control } from '../../engine/controls/Control';
import type { Gift } from './FriendListMediator';

/** The give button, which floats over the tapped fragment and leads to the friends. */
export class TreasureTipMediator extends PopBox {
  constructor(
    box: Control,
    private readonly _chooseFriend: (gift: Gift) => void,
  ) {
    super(box);
  }

  flushData(gift: Gift, cell: Control) {
    const { box } = this;
    const top = cell.toStage(cell.width / 2, 0);
    const { x, y } = box.parent!.fromStage(top.x, top.y);
    // Centred on the cell's top edge: a box 80 wide and 40 high starts 40 left of its middle and
    // 40 above.
    box.pos(x - box.width / 2, y - box.height).listen('tap', this, this.onSelectHandler, [gift]);
    this.show(cell);
  }

  private onSelectHandler(gift: Gift) {
    this._chooseFriend(gift);
    this.hide();
  }
}
