import { GameConfig } from '../../core/GameConfig';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { Stage } from '../../engine/Stage';

const PICTURE = { width: 1900, height: 1000 };

/** What lies behind full screens. */
export class Backdrop {
  private readonly _uibg = new Image();

  constructor() {
    this._uibg.name = `${GameConfig.otherPath}bg_ui.jpg`;
    // It keeps taps from the scene beneath.
    this._uibg.keepsTaps = true;
  }

  get stands(): boolean {
    return !!this._uibg.parent;
  }

  /** Lays it beneath everything else on a layer. */
  lay(layer: Control) {
    if (this._uibg.parent === layer) return;
    this._uibg.skin = this._uibg.name;
    layer.addChildAt(this._uibg, 0);
  }

  remove() {
    this._uibg.removeSelf();
  }

  /** Covers the stage. */
  fit() {
    const scale = Math.max(Stage.width / PICTURE.width, Stage.height / PICTURE.height);
    this._uibg.size(PICTURE.width * scale, PICTURE.height * scale);
  }
}
