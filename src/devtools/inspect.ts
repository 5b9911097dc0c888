import { TraceUtils } from '../core/TraceUtils';
import type { Control } from '../engine/controls/Control';
import { Stage } from '../engine/Stage';
import { LogManager } from './LogManager';

/** Layers, screens and their controls. */
const DEPTH = 4;

/** Offers the display tree to the browser's tools, and lists in the log viewer what is seen now. */
export function inspect() {
  Stage.offerTree();
  list(Stage.root, 0);
  LogManager.instance.show();
}

function list({ children }: Control, depth: number) {
  for (const child of children.filter(({ visible }) => visible)) {
    const { name, x, y, width, height } = child;
    if (name)
      TraceUtils.addlog(`${'　'.repeat(depth)}${name} ${[x, y, width, height].map(Math.round).join()}`);
    if (depth + 1 < DEPTH) list(child, depth + (name ? 1 : 0));
  }
}
