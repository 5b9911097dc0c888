import type { Effect } from '../effect';
import type { Stuff } from '../light';

/** A skill's effect before it has an element. The seed varies its particles. */
export type Shape = (stuff: Stuff, seed: number) => Effect;
