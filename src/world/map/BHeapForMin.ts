import type { AStarNode } from './AStarNode';

/**
 * The open cells of a search, the one with the least `f` first. Equal cells never pass each other and of two equal
 * children the left one rises: which of several equally good paths is found depends on it.
 */
export class BHeapForMin {
  /** Slot 1 is the root; the children of slot k are 2k and 2k + 1. It only grows, so searches allocate nothing. */
  private readonly _nodes: (AStarNode | undefined)[] = [undefined];
  private _len = 1;

  reset() {
    this._len = 1;
  }

  push(node: AStarNode) {
    this._rise(node, this._len++);
  }

  pop(): AStarNode | undefined {
    if (this._len === 1) return undefined;
    const least = this._nodes[1];
    if (--this._len > 1) this._sink(this._nodes[this._len]!, 1);
    return least;
  }

  /** After a cell's `f` has changed. */
  modify(node: AStarNode) {
    if (node.slot > 1 && this._nodes[node.slot >> 1]!.f > node.f) this._rise(node, node.slot);
    else this._sink(node, node.slot);
  }

  private _rise(node: AStarNode, from: number) {
    let slot = from;
    for (; slot > 1 && this._nodes[slot >> 1]!.f > node.f; slot >>= 1)
      this._put(this._nodes[slot >> 1]!, slot);
    this._put(node, slot);
  }

  private _sink(node: AStarNode, from: number) {
    const nodes = this._nodes;
    let slot = from;
    for (let child = slot * 2; child < this._len; child = slot * 2) {
      if (child + 1 < this._len && nodes[child + 1]!.f < nodes[child]!.f) child++;
      if (nodes[child]!.f >= node.f) break;
      this._put(nodes[child]!, slot);
      slot = child;
    }
    this._put(node, slot);
  }

  private _put(node: AStarNode, slot: number) {
    this._nodes[slot] = node;
    node.slot = slot;
  }
}
