import type { Control } from '../../engine/controls/Control';
import { Sprite } from '../../engine/controls/Sprite';
import { Stage } from '../../engine/Stage';
import type { LayerName } from './UIEnum';

/** The layers that screens lie on. The game body puts them on the stage when it starts, each above the one before. */
export class Layers {
  /** Full pages. */
  static readonly uiContainer = layer('ui');
  /** The bars, and pop-ups. */
  static readonly popContainer = layer('pop');
  /** Battles, and whatever covers everything. */
  static readonly topContainer = layer('top');

  static get(name: LayerName): Control {
    return name === 'stage' ? Stage.root : Layers[name];
  }
}

function layer(name: string): Sprite {
  const made = new Sprite();
  made.name = name;
  return made;
}
