import { assign } from '../../basics/assign';
import { FrameClip, sequencesOf } from '../../engine/animation/FrameClip';
import { traceOnce } from '../../engine/diagnostics/trace';
import type { Handler } from '../../engine/Handler';
import { Pool } from '../../engine/Pool';
import { type LoadedAtlas, Loader } from '../../engine/pictures/Loader';
import { renew } from '../../engine/renew';

const POOL = 'PartBase';
/** Atlases hold the directions 0 (up) to 4 (down), clockwise; the other three are mirrored. */
const DRAWN_DIRS = 5;
const SHORTEST_INTERVAL = 30;
const USUAL_INTERVAL = 100;

/**
 * One frame animation from one atlas, facing one of eight directions: bodies, mounts and wings of those who walk
 * the world, and all effects.
 */
export class PartBase extends FrameClip {
  /** Whether a breathing figure grows (1) or shrinks (-1), and from which size; see `Effect.showGeneral`. */
  dirGeneral = 1;
  scaleGeneral = 1;
  /** The first frame: its place in the whole picture and its size. */
  readonly rect = { x: 0, y: 0, width: 0, height: 0 };
  private _path = '';
  private _atlas: LoadedAtlas | undefined;
  private _completeHandler: Handler | undefined;
  /** Counts the loads, so that the result of an outdated one is ignored. */
  private _load = 0;
  /** The direction asked for, and the sequence that shows it. */
  private _realDir = 0;
  private _dir = 0;
  private _isMoreDir = false;
  private _currentAnimation = '';

  static create(): PartBase {
    return Pool.take(POOL, () => new PartBase());
  }

  /**
   * Loops the atlas at `path` once it has loaded, and then runs the handler. If loading fails the handler still runs
   * and `end` is raised, so that nobody waits for ever.
   */
  loadAction(path: string, _dirs = 1, _loop = true, completeHandler?: Handler) {
    this._path = path;
    this._atlas = undefined;
    this._completeHandler = completeHandler;
    const load = ++this._load;
    const there = Loader.get<LoadedAtlas>(path);
    if (there) this._start(there);
    else
      Loader.fetch<LoadedAtlas>(path).then((atlas) => {
        if (load !== this._load || this.destroyed) return;
        if (atlas) this._start(atlas);
        else this._missing();
      });
  }

  get atlasComplete(): boolean {
    return this._atlas !== undefined;
  }

  /** The first picture of what plays. */
  get firstFrame() {
    return this._atlas && sequencesOf(this._atlas)[this._dir]?.[0];
  }

  get dir(): number {
    return this._realDir;
  }

  set dir(value: number) {
    if (value === this._realDir) return;
    this._realDir = value;
    const mirrored = value >= DRAWN_DIRS && !this._isMoreDir;
    this.scaleX = mirrored ? -1 : 1;
    this._dir = mirrored ? 8 - value : value;
    this.exeAction();
  }

  /** True for atlases with a sequence for every index: all eight directions, or the faces of a die. */
  set isMoreDir(value: boolean) {
    this._isMoreDir = value;
  }

  /** Plays the sequence of the current direction, unless it plays already; with `restart` also then. */
  exeAction(start = 0, restart = false) {
    if (!this._atlas) return;
    const sequences = sequencesOf(this._atlas);
    if (!sequences[this._dir]) {
      this._dir = 0;
      this._realDir = 0;
      this.scaleX = 1;
    }
    const wanted = this._path + this._dir;
    if (!restart && wanted === this._currentAnimation) return;
    this._currentAnimation = wanted;
    if (this._atlas.data.reverse === 1) this.scaleX = -1;
    this.loop = true;
    this.play(sequences[this._dir], start);
  }

  /** Takes the part off the stage and gives it back to its pool. */
  recovery() {
    this.reset();
    Pool.give(POOL, this);
  }

  /** Resets the part for the pool; a pending load is ignored. */
  reset() {
    this._load++;
    this._completeHandler = undefined;
    this.clear();
    this.removeChildren();
    renew(this);
    this._path = '';
    this._currentAnimation = '';
    this._atlas = undefined;
    this._realDir = 0;
    this._dir = 0;
    this._isMoreDir = false;
    this.loop = true;
    this.dirGeneral = 1;
    this.rect.width = 0;
  }

  private _start(atlas: LoadedAtlas) {
    this._atlas = atlas;
    const { interval = USUAL_INTERVAL, offx = 0, offy = 0 } = atlas.data;
    const [first] = sequencesOf(atlas)[0];
    if (first && !this.rect.width) {
      const { x, y, width, height } = first.trim ?? first.orig;
      assign(this.rect, { x, y, width, height });
    }
    this.interval = interval >= SHORTEST_INTERVAL ? interval : USUAL_INTERVAL;
    this.pivotX = offx;
    this.pivotY = offy;
    this.exeAction(0, true);
    this._complete();
  }

  private _missing() {
    traceOnce(`找不到资源:${this._path}`);
    this._complete();
    this.notify('end');
  }

  private _complete() {
    const handler = this._completeHandler;
    this._completeHandler = undefined;
    handler?.run();
  }
}
