/** A button that goes down while the pointer holds it and acts when it is let go over it. */
import type { Sheet } from './engine/Sheet';
import { aabbCheck, type Box } from './engine/shapes';
import { game } from './game';

export class PressButton {
  /** Frame of the sheet: 0 up, 1 down. */
  look = 0;
  over = false;
  held = false;
  readonly rect: Box;

  constructor(
    private readonly _sheet: Sheet,
    y: number,
    /** Drawn as in a mirror. */
    private readonly _mirrored = false,
  ) {
    this.rect = { x: 0, y, w: _sheet.frameWidth, h: _sheet.frameHeight };
  }

  /** Follows the pointer; true when it was let go over the button in this frame. */
  test(pointer: Box): boolean {
    this.over = aabbCheck(pointer, this.rect);
    this.held = this.over && game.input.held('click');
    this.look = Number(this.held);
    return this.over && game.input.released('click');
  }

  draw(context: CanvasRenderingContext2D) {
    const { x, y, w } = this.rect;
    context.save();
    context.translate(this._mirrored ? x + w : x, y);
    if (this._mirrored) context.scale(-1, 1);
    this._sheet.draw(context, this.look, 0, 0);
    context.restore();
  }
}
