import { assign } from '../../basics/assign';
import { PartBase } from '../../core/effects/PartBase';
import { GameConfig } from '../../core/GameConfig';
import { waitSign } from '../../engine/browser/waitSign';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { Loader } from '../../engine/pictures/Loader';

export const [GATHERING, BURST] = ['search_1', 'search_2'];

/** Lights gather in a lantern, and it bursts: before a summons, and on a card of the tavern. */
export const CALLING = [GATHERING, BURST];

const atlasOf = (name: string | number) => `${GameConfig.effectPath}${name}.atlas`;

/** For pages whose next tap plays the effects: the first time, too, they answer it at once. */
export function fetchEffects(names: readonly (string | number)[]) {
  for (const name of names) Loader.fetch(atlasOf(name));
}

interface Place {
  parent: Control;
  x?: number;
  y?: number;
  scale?: number;
}

/** Effects that play once each, one after the other, before something happens. One that is missing counts as played. */
export class EffectChain {
  private _part: PartBase | undefined;

  get isRunning(): boolean {
    return !!this._part;
  }

  play([name, ...rest]: readonly (string | number)[], place: Place, then?: () => void) {
    // Taken before the last one is given back, which is still telling of its end.
    const part = name === undefined ? undefined : PartBase.create();
    this.clear();
    if (!part) return then?.();
    const { parent, x = 0, y = 0, scale = 1 } = place;
    this._part = parent.addChild(part.pos(x, y).scale(scale));
    part.listen('end', this, () => this.play(rest, place, then));
    const once = () => {
      waitSign.end(this);
      assign(part, { loop: false });
    };
    part.loadAction(atlasOf(name), 1, false, Handler.create(undefined, once));
    // Lights about a hero who is there already keep nobody waiting.
    if (then && !part.atlasComplete) waitSign.begin(this);
  }

  /** Stops at once; what was to follow doesn't. */
  clear() {
    waitSign.end(this);
    this._part?.recovery();
    this._part = undefined;
  }
}
