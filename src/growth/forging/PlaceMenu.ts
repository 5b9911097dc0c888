import type { Control, Touch } from '../../engine/controls/Control';

const GAP = 6;

/** The two buttons under a gem or a rune. Any other tap on the forge closes them. */
export class PlaceMenu {
  private _place: Control | undefined;

  constructor(
    private readonly _box: Control,
    forge: Control,
  ) {
    forge.listen('tapWithin', this, this._tapped);
  }

  openUnder(place: Control) {
    const foot = place.toStage(place.width / 2, place.height);
    const { x, y } = this._box.parent!.fromStage(foot.x, foot.y);
    this._box.pos(x - this._box.width / 2, y + GAP).visible = true;
    this._place = place;
  }

  close() {
    this._box.visible = false;
  }

  /** The tap that opens the menu arrives here too. */
  private _tapped({ target }: Touch) {
    if (target !== this._place) this.close();
  }
}
