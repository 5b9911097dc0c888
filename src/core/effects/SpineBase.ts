import { Skeleton } from '../../engine/animation/Skeleton';
import type { Handler } from '../../engine/Handler';
import { Pool } from '../../engine/Pool';
import { renew } from '../../engine/renew';
import { TraceUtils } from '../TraceUtils';
import { SpineEnum } from './SpineEnum';

const POOL = 'SpineBase';
/** Where a figure's feet stand on a card. */
export const SPINE_X = 105;
export const SPINE_Y = 125;
/** The animation length reported before the figure has loaded. */
const UNKNOWN_TIME = 500;

/** The figure of a hero, a monster or a player. It may be told what to play before its file has arrived. */
export class SpineBase extends Skeleton {
  private _path = '';
  /** The animation asked for, by place in the file or by name, and the one that plays. */
  private _skinIndex = 0;
  private _realIndex = -1;
  private _skinAniName = '';
  private _realAniName = '';
  /** The file whose animation played last. */
  private _preUrl = '';
  private _atlasComplete = false;

  /** A figure as new from the pool. */
  static create(): SpineBase {
    return Pool.take(POOL, () => new SpineBase());
  }

  constructor() {
    super();
    this.pos(SPINE_X, SPINE_Y);
  }

  /** Plays an animation by its place in the file, looping, once the file is there. */
  loadAction(url: string, index = 0, completeHandler?: Handler) {
    this._skinIndex = index;
    this._skinAniName = '';
    this._open(url, completeHandler, false);
  }

  loadActionByName(url: string, aniName: string = SpineEnum.WAIT, completeHandler?: Handler) {
    this._skinAniName = aniName;
    this._open(url, completeHandler, false);
  }

  /** The same for players, whose action is set repeatedly: an animation that is playing isn't restarted. */
  loadActionByPlay(url: string, aniName: string = SpineEnum.WAIT, completeHandler?: Handler) {
    this._skinAniName = aniName;
    this._open(url, completeHandler, true);
  }

  /** Changes to another animation of the loaded figure; nothing before it is loaded. Times in milliseconds. */
  changePlayByName(playName: string, loop = true, force = true, start = 0, end = 0, _freshSkin = true) {
    if (!this._atlasComplete) return;
    // Figures with two animations have no skill of their own.
    const name = playName === SpineEnum.SKILL && this.animations.length === 2 ? SpineEnum.ATTACK : playName;
    this._skinAniName = name;
    this._realAniName = name;
    this.play(name, { loop, restart: force, start, end });
  }

  /** Length in milliseconds of the animation that plays now. */
  getPlayTime(): number {
    return this._atlasComplete ? this.playTime : UNKNOWN_TIME;
  }

  get atlasComplete(): boolean {
    return this._atlasComplete;
  }

  get skinIndex(): number {
    return this._realIndex;
  }

  set skinIndex(value: number) {
    if (value === this._realIndex) return;
    this._skinIndex = value;
    this._skinAniName = '';
    this._start(false);
  }

  /** Takes the figure off the stage and gives it back to its pool. */
  recovery() {
    this.reset();
    Pool.give(POOL, this);
  }

  /** Makes the figure as new, at its usual place on a card. */
  reset() {
    this.close();
    this.removeChildren();
    renew(this);
    this.pos(SPINE_X, SPINE_Y);
    this._path = '';
    this._preUrl = '';
    this._skinIndex = 0;
    this._realIndex = -1;
    this._skinAniName = '';
    this._realAniName = '';
    this._atlasComplete = false;
  }

  private _open(url: string, completeHandler: Handler | undefined, keep: boolean) {
    // What the figure of another file played is over, even if that file never comes.
    if (url !== this._path) this._preUrl = '';
    this._path = url;
    this._atlasComplete = false;
    this.open(url, (found) => {
      if (!found) {
        TraceUtils.log(`找不到资源:${url}`);
        return;
      }
      this._atlasComplete = true;
      this._start(keep);
      completeHandler?.run();
    });
  }

  /** Plays the requested animation. With `keep`, one that is playing isn't restarted. */
  private _start(keep: boolean) {
    if (!this._atlasComplete) return;
    if (this._skinAniName) {
      if (keep && this._preUrl === this._path && this._realAniName === this._skinAniName) return;
      this._preUrl = this._path;
      this._realAniName = this._skinAniName;
      this.play(this._skinAniName);
    } else {
      this._realIndex = this._skinIndex;
      this.play(this._skinIndex);
    }
  }
}
