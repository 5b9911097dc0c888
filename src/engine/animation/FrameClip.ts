import { Texture } from 'pixi.js';
import { Control } from '../controls/Control';
import type { LoadedAtlas } from '../pictures/Loader';
import { PictureNode } from '../pictures/PictureNode';
import { isShown, moving } from './moving';

/** Several pictures one after the other, over and over or once. `end` tells of every pass. */
export class FrameClip extends Control {
  /** Milliseconds a frame. */
  interval = 100;
  /** False: stays on the last frame after one pass. */
  loop = true;
  private _frames: readonly Texture[] = [];
  private _index = 0;
  /** How long the current frame has been seen. */
  private _seen = 0;

  /** The sprite is the control's own node, which halves the node count when many clips play. */
  constructor(private readonly _picture = new PictureNode()) {
    super(_picture);
  }

  play(frames: readonly Texture[], start = 0) {
    this._frames = frames;
    this._seen = 0;
    this._show(Math.min(start, frames.length - 1));
    if (frames.length) moving.add(this);
  }

  stop() {
    moving.remove(this);
  }

  /** Stops and shows nothing. */
  clear() {
    this.stop();
    this._frames = [];
    this._picture.texture = Texture.EMPTY;
  }

  get playing(): boolean {
    return moving.has(this);
  }

  step(elapsed: number) {
    this._seen += elapsed;
    if (this._seen < this.interval) return;
    const count = this._frames.length;
    const next = this._index + Math.floor(this._seen / this.interval);
    this._seen %= this.interval;
    // What is played once runs out even unseen, because somebody may wait for its end.
    if (this.loop && !isShown(this.node)) return;
    if (next < count) {
      this._show(next);
      return;
    }
    if (this.loop) this._show(next % count);
    else {
      this._show(count - 1);
      this.stop();
    }
    this.notify('end');
  }

  override destroy() {
    this.stop();
    super.destroy();
  }

  /** What plays on a control doesn't count for its size. */
  protected override measure() {
    return { width: 0, height: 0 };
  }

  private _show(index: number) {
    this._index = Math.max(0, index);
    this._picture.texture = this._frames[this._index] ?? Texture.EMPTY;
  }
}

const sequences = new WeakMap<LoadedAtlas, Texture[][]>();

/** An atlas's frames, shared out evenly among the directions that it holds; made once for all who show it. */
export function sequencesOf(atlas: LoadedAtlas): readonly Texture[][] {
  let made = sequences.get(atlas);
  if (!made) {
    const frames = [...atlas.textures.values()];
    const count = Math.max(1, Math.trunc(Number(atlas.data.dirs)) || 1);
    const start = (index: number) => Math.floor((index * frames.length) / count);
    made = Array.from({ length: count }, (_, index) => frames.slice(start(index), start(index + 1)));
    sequences.set(atlas, made);
  }
  return made;
}
