import type { Control } from '../engine/controls/Control';

const depthOf = (child: Control) => (child as { sort?: number }).sort ?? Number.NaN;

/**
 * Draws who stands nearer over who stands farther; equals keep their order. A child without a depth stays above all
 * that came before it, and nobody is put before it for its sake.
 */
export function sortScene(layer: Control) {
  const depths: number[] = [];
  for (const child of [...layer.children]) {
    const depth = depthOf(child);
    const nearer = depths.findIndex((other) => other > depth);
    const at = nearer < 0 ? depths.length : nearer;
    depths.splice(at, 0, depth);
    layer.setChildIndex(child, at);
  }
}
