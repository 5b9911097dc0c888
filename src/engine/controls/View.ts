import { Control } from './Control';

/** The root of a layout, or a group within one. */
export class View extends Control {
  override get isView(): boolean {
    return true;
  }
}
