import { SpineBase } from '../../core/effects/SpineBase';
import { SpineEnum } from '../../core/effects/SpineEnum';
import { GameConfig } from '../../core/GameConfig';
import { Sprite } from '../../engine/controls/Sprite';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { timer } from '../../engine/time/time';

const SCALE = 0.66;
/** Pixels and milliseconds of the recoil from a blow, and of the leap that carries one. */
const RECOIL = { way: 50, time: 100 };
const LEAP = { way: 110, time: 200, stay: 160 };
/** A blow lands at its animation's mark, and without one after this many milliseconds. */
const LATEST_BLOW = 500;

export const ROLE = {
  facing: 1,
  wait: SpineEnum.ROLEWAIT,
  attack: SpineEnum.ROLEATTACK,
  hurt: SpineEnum.ROLEBYATTACK,
};
export const MONSTER = {
  facing: -1,
  wait: SpineEnum.WAIT,
  attack: SpineEnum.ATTACK,
  hurt: SpineEnum.BYATTACK,
};

/** Somebody on the idle screen, with the feet at the origin: leaps, strikes, reels, and waits again by itself. */
export class IdleFighter extends Sprite {
  /** What leaps and recoils. */
  protected readonly front = this.addChild(new Sprite());
  private readonly body = this.front.addChild(SpineBase.create()).pos(0, 0);
  private _lands: (() => void) | undefined;

  constructor(private readonly _kind: typeof ROLE | typeof MONSTER) {
    super();
    this.body.scale(SCALE * _kind.facing, SCALE).listen('mark', this, this._strike);
  }

  get isLoaded(): boolean {
    return this.body.atlasComplete;
  }

  load(skeleton: number) {
    this._stand();
    this.body.loadActionByName(`${GameConfig.roleSpinePath}${skeleton}.sk`, this._kind.wait);
  }

  wait() {
    this.play(this._kind.wait, true);
  }

  /** Leaps and strikes; `lands` runs when the weapon arrives. Returns the milliseconds that it takes. */
  attack(lands: () => void): number {
    const time = this._playOnce(this._kind.attack);
    this._lands = lands;
    this._move(LEAP.way, LEAP.time);
    timer.once(LATEST_BLOW, this, this._strike);
    return Math.max(time, LATEST_BLOW + LEAP.time);
  }

  reel() {
    this._playOnce(this._kind.hurt);
    this._move(-RECOIL.way, RECOIL.time);
    timer.once(RECOIL.time, this, this._move, [0, RECOIL.time]);
  }

  play(action: string, loop: boolean) {
    timer.clear(this, this.wait);
    this.body.changePlayByName(action, loop);
  }

  override destroy() {
    this._stand();
    this.body.recovery();
    super.destroy();
  }

  private _playOnce(action: string): number {
    this.play(action, false);
    const time = this.body.getPlayTime();
    timer.once(time, this, this.wait);
    return time;
  }

  private _strike() {
    const lands = this._lands;
    if (!lands) return;
    this._lands = undefined;
    timer.once(LEAP.stay, this, this._move, [0, LEAP.time]);
    lands();
  }

  /** To this many pixels ahead of its place. */
  private _move(ahead: number, time: number) {
    Tween.clearAll(this.front);
    Tween.to(this.front, { x: ahead * this._kind.facing }, time, ease.quadOut);
  }

  private _stand() {
    timer.clearAll(this);
    Tween.clearAll(this.front);
    this.front.x = 0;
    this._lands = undefined;
  }
}
