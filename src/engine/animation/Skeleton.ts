import { Container } from 'pixi.js';
import type { EventObject } from 'pixi-dragonbones-runtime';
import { assign } from '../../basics/assign';
import { Control } from '../controls/Control';
import { traceOnce } from '../diagnostics/trace';
import { ASK_AGAIN } from '../pictures/Loader';
import { timer } from '../time/time';
import { isShown, moving } from './moving';
import {
  advance,
  dispatchEvents,
  type Figure,
  giveFigure,
  isSkeletonRead,
  readSkeleton,
  takeFigure,
} from './skeletons';

declare module '../controls/Control' {
  interface Notices {
    /** A skeleton's animation passed a mark, such as the moment of a blow. */
    mark: [name: string];
  }
}

export interface PlayOptions {
  loop?: boolean;
  /** False: an animation that plays already goes on. */
  restart?: boolean;
  /** The part that plays, in milliseconds; without an end all of it. */
  start?: number;
  end?: number;
}

/** Milliseconds of cross-fade between two animations. */
const FADE = 100;

/** Figures that are animated in one frame. In a larger crowd they take turns. */
const MAX_UPDATED = 24;

/** How many figures wanted to move in this frame, and in the one before. */
const crowd = { frame: 0, now: 0, before: 0 };

function isTurn(): boolean {
  if (crowd.frame !== timer.frame) assign(crowd, { frame: timer.frame, now: 0, before: crowd.now });
  return (crowd.now++ + timer.frame) % Math.ceil(crowd.before / MAX_UPDATED || 1) === 0;
}

/** A figure with bones. `end` tells of every pass of its animation, `mark` of what happens on the way. */
export class Skeleton extends Control {
  private readonly _holder = this.addOwnNode(new Container());
  private _figure: Figure | undefined;
  /** Counts the loads, so that the result of an outdated one is ignored. */
  private _load = 0;
  /** Milliseconds since it was last advanced. */
  private _waited = 0;

  /** Shows the skeleton of a file; `opened` hears whether there is one, at once when the file was read before. */
  open(url: string, opened: (found: boolean) => void) {
    const load = ++this._load;
    if (this._figure?.url !== url) this._release();
    if (isSkeletonRead(url)) {
      this._take(url);
      opened(true);
    } else this._read(url, load, opened);
  }

  /** One whose file couldn't be had is asked for again, for as long as it is wanted. */
  private async _read(url: string, load: number, opened: (found: boolean) => void, isFirst = true) {
    const found = await readSkeleton(url);
    if (load !== this._load || this.destroyed) return;
    if (found) this._take(url);
    else timer.once(ASK_AGAIN, this, () => load === this._load && this._read(url, load, opened, false));
    if (found || isFirst) opened(found);
  }

  /** Returns the skeleton to its pool; a pending load is ignored. */
  close() {
    this._load++;
    this._release();
  }

  /** The animations by name, in the file's order. */
  get animations(): readonly string[] {
    return this._figure?.armature.animation.animationNames ?? [];
  }

  /** Length in milliseconds of what plays now; 0 when nothing does. */
  get playTime(): number {
    return (this._figure?.armature.animation.lastAnimationState?.totalTime ?? 0) * 1000;
  }

  /** Plays an animation by name or place in the file. One that is missing changes nothing. */
  play(wanted: string | number, { loop = true, restart = true, start = 0, end = 0 }: PlayOptions = {}) {
    const figure = this._figure;
    if (!figure) return;
    const { animation } = figure.armature;
    const name = typeof wanted === 'number' ? animation.animationNames[wanted] : wanted;
    const data = animation.animations[name];
    if (!data) {
      traceOnce(`No animation ${wanted} in ${figure.url}`);
      return;
    }
    const before = animation.lastAnimationState;
    if (!restart && before?.name === name && before.isPlaying) return;
    const config = animation.animationConfig;
    config.animation = name;
    config.playTimes = loop ? 0 : 1;
    config.fadeInTime = FADE / 1000;
    // The new movement begins at once instead of waiting for the end of the old one.
    config.pauseFadeIn = false;
    // A random start keeps idle figures side by side from moving in sync.
    config.position = !before && loop && !start ? Math.random() * data.duration : start / 1000;
    if (end > start) config.duration = (end - start) / 1000;
    animation.playConfig(config);
    moving.add(this);
    if (!before) advance(figure, 0);
  }

  /** Stands still as it is. */
  stop() {
    moving.remove(this);
  }

  step(elapsed: number) {
    const figure = this._figure;
    if (!figure) return;
    const state = figure.armature.animation.lastAnimationState;
    // What is played once runs out even unseen, because somebody may wait for its end.
    if (state?.playTimes !== 1 && !isShown(this.node)) return;
    this._waited += elapsed;
    if (!isTurn()) return;
    advance(figure, this._waited);
    this._waited = 0;
    dispatchEvents();
  }

  override destroy() {
    this.close();
    super.destroy();
  }

  /** An animation doesn't count towards its parent's size. */
  protected override measure() {
    return { width: 0, height: 0 };
  }

  private _take(url: string) {
    if (this._figure) return;
    const figure = takeFigure(url);
    if (!figure) return;
    figure.heard = (event) => this._hear(event);
    this._holder.addChild(figure.display);
    this.updateGray();
    this._figure = figure;
  }

  private _release() {
    this.stop();
    if (this._figure) giveFigure(this._figure);
    this._figure = undefined;
  }

  private _hear(event: EventObject) {
    if (event.animationState !== this._figure?.armature.animation.lastAnimationState) return;
    if (event.type === 'frameEvent') this.notify('mark', event.name);
    else this.notify('end');
  }
}
