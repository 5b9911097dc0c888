import { Control } from './Control';

/** A clipped area that is scrolled by dragging. */
export class Panel extends Control {
  vScrollBarSkin = '';
  hScrollBarSkin = '';

  /** Brings a place of the content to the upper or left edge, gliding when a time is given. */
  scrollTo(_position: number, _duration = 0) {}
}
