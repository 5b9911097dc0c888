/** Advances all frame clips and skeletons in real time. One that throws is reported and stopped; the others go on. */
import type { Container } from 'pixi.js';
import { reportFault } from '../diagnostics/trace';
import { stageNode } from '../stageNode';
import { timer } from '../time/time';

export interface Moving {
  readonly node: Container;
  /** Moves on by this many milliseconds. */
  step(elapsed: number): void;
}

/** Longest step: animations don't fast-forward after a pause. */
const MAX_STEP = 250;

const all = new Set<Moving>();

export const moving = {
  add(one: Moving) {
    all.add(one);
  },
  remove(one: Moving) {
    all.delete(one);
  },
  has(one: Moving): boolean {
    return all.has(one);
  },
  step() {
    const elapsed = Math.min(timer.delta, MAX_STEP);
    for (const one of [...all]) {
      if (!all.has(one)) continue;
      try {
        one.step(elapsed);
      } catch (error) {
        all.delete(one);
        reportFault(error);
      }
    }
  },
};

timer.frameLoop(1, moving, moving.step);

/** True for what lies on the stage and isn't hidden or off the screen, nor lies in anything that is. */
export function isShown(node: Container): boolean {
  for (let one: Container | null = node; one?.visible && !one.culled; one = one.parent)
    if (one === stageNode) return true;
  return false;
}
