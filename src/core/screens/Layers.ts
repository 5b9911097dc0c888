import { assign } from '../../basics/assign';
import type { LayerName } from '../../config/screens';
import type { Control } from '../../engine/controls/Control';
import { Sprite } from '../../engine/controls/Sprite';
import { Stage } from '../../engine/Stage';
import { mustBeFilled } from '../places';
import type { UIBase } from './UIBase';

/**
 * Views that stay on the layers for the whole run. Each is set by its feature's `start`. A feature in a lower room adds
 * its member by declaration merging, as the world does for `map`.
 */
export interface Fixtures {
  /** The idle screen, once there is one. */
  hangUpContainer?: UIBase;
  /** The bar at the foot of the main screen. */
  bottomContainer: UIBase;
}

/** The layers of the display. The game body puts them on the stage when it starts, each above the one before. */
export const Layers = {
  /** The world: the map, and above it the scene. */
  mainContainer: layer('world'),
  /** Players, monsters, drops and effects, in the map's pixels. */
  sceneContainer: layer('scene', { mouseThrough: true, layer: true }),
  /** Damage numbers and hits above the world. */
  bloodContainer: layer('blood', { mouseEnabled: false }),
  /** Full pages. */
  uiContainer: layer('ui'),
  /** The bars, and pop-ups. */
  popContainer: layer('pop'),
  /** Battles, and whatever covers everything. */
  topContainer: layer('top'),

  /** The figures of a battle, and above them its effects and numbers. The battle screen takes both into its view. */
  fightContainer: layer('fight', { mouseEnabled: false }),
  effectContainer: layer('effect', { mouseEnabled: false }),

  ...({} as Fixtures),

  get(name: LayerName): Control {
    return name === 'stage' ? Stage.root : Layers[name];
  },
};
mustBeFilled({ Layers }, 'hangUpContainer', 'bottomContainer');

function layer(
  name: string,
  taps: Partial<Pick<Sprite, 'mouseEnabled' | 'mouseThrough' | 'layer'>> = {},
): Sprite {
  return assign(new Sprite(), { name }, taps);
}
