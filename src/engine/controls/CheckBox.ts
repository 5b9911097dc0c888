import { Button } from './Button';

/** A box that keeps its tick until the next tap. */
export class CheckBox extends Button {
  constructor() {
    super();
    this.handle('tap', this._toggle);
  }

  private _toggle() {
    this.selected = !this.selected;
    this.notify('change');
  }
}
