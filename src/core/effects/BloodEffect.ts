import { FontClip } from '../../engine/controls/FontClip';
import { Image } from '../../engine/controls/Image';
import { Handler } from '../../engine/Handler';
import { Pool } from '../../engine/Pool';
import { renew } from '../../engine/renew';
import { Tween } from '../../engine/time/Tween';

const POOL = 'BloodEffect';
const SHEET = '0123456789.-万亿';
const SPACING = -15;

/** How wide a character counts when the number is placed, and from one drawn glyph to the next. */
const CHARACTER = { counted: 20, drawn: 16 };
const WIDE_CHARACTER = { counted: 35, drawn: 18 };
/** The word before a number ends where the digits begin, and is wider than the spaces that keep its place free. */
const HEAD_SPACES = 3;
const HEAD_BEYOND = 14;
/** The last glyph is this much wider than the way to the next one. */
const LAST_BEYOND = 11;
const SWELLS_TO = 1.5;
const STEP = 14;

/** In the world a number flies this far, to the upper left or the upper right. */
const FLIGHT = 120;
const LEFT = -0.8 * Math.PI;
const RIGHT = -0.2 * Math.PI;

interface Style {
  /** The word before the digits. */
  head?: string;
  digits?: string;
  wide?: boolean;
}

/** By kind of hit, as battle reports number them; 0 is damage in the world. */
const styles: Record<number, Style> = {
  0: { digits: 'bjsh' },
  1: { digits: 'shsz' },
  2: { head: 'bj', digits: 'bjsh', wide: true },
  3: { head: 'kz', digits: 'kzsh' },
  4: { head: 'zl', digits: 'zlsh' },
  5: { head: 'ft', digits: 'shsz' },
  7: { head: 'wmz' },
  8: { digits: 'shsz' },
  9: { head: 'xx', digits: 'zlsh' },
  10: { head: 'wy', digits: 'shsz' },
};

/** A number of damage or healing that flies up from whoever was hit, and is gone. */
export class BloodEffect extends FontClip {
  private readonly _head = new Image();

  static creat(): BloodEffect {
    return Pool.take(POOL, () => new BloodEffect());
  }

  /** Pixels to either side that a number in a fight needs when it is largest. */
  static reachOf(value: string | number, type: number): number {
    const { head, wide } = styles[type] ?? styles[1];
    const { drawn } = wide ? WIDE_CHARACTER : CHARACTER;
    const length = `-${value}`.length + (head ? HEAD_SPACES : 0);
    return ((length * drawn + (head ? HEAD_BEYOND : 0) + LAST_BEYOND) * SWELLS_TO) / 2;
  }

  constructor() {
    super();
    this.sheet = SHEET;
    this.spaceX = SPACING;
    this.mouseEnabled = false;
  }

  /**
   * Styles the number for its kind and starts its animation. `value` is empty for a dodge. In a fight (sx, sy) is the
   * target; in the world it is the attacker, and (ex, ey) the target. The caller adds the number to its layer.
   */
  start(value: string | number, sx: number, sy: number, type = 0, ex = 0, ey = 0, isScene = false) {
    const { head, digits, wide } = styles[type] ?? styles[1];
    this._head.removeSelf();
    const { counted, drawn } = wide ? WIDE_CHARACTER : CHARACTER;
    const beyond = head ? HEAD_BEYOND : 0;
    if (head) {
      this._head.skin = `numberUI/${head}.png`;
      this.addChild(this._head).x = -beyond;
    }
    this.skin = digits ? `numberUI/${digits}.png` : '';
    this.value = digits ? `${head ? ' '.repeat(HEAD_SPACES) : ''}-${value}` : '     ';
    const length = this.value.length;
    if (isScene) this._flyAway(sx > ex ? LEFT : RIGHT, ex, ey, length);
    else {
      // The glyphs stand in the middle of the room that is counted for them.
      this.pivotX = (length * (drawn - counted) - beyond + LAST_BEYOND) / 2;
      this._rise(sx, sy, length * counted);
    }
  }

  /** Takes the number off the stage and gives it back to its pool. */
  recovery() {
    Tween.clearAll(this);
    renew(this);
    this.mouseEnabled = false;
    Pool.give(POOL, this);
  }

  /** Off to one side, from somewhere about the place, and up a little. */
  private _flyAway(angle: number, x: number, y: number, length: number) {
    this.pos(x + scatter(100, 25), y + scatter(80, 20) + STEP * length * 0.25);
    const there = { x: this.x + FLIGHT * Math.cos(angle), y: this.y + FLIGHT * Math.sin(angle) };
    this._fly([
      [there, 400],
      [{ y: there.y - 30 }, 150],
    ]);
  }

  /** Straight up, then larger and smaller again about its middle. */
  private _rise(x: number, y: number, width: number) {
    const left = x - width * 0.5;
    this.pos(left, y - 20);
    this._fly([
      [{ y: y - 150 }, 300],
      [{ x: left - width * 0.25, y: y - 175, scaleX: SWELLS_TO, scaleY: SWELLS_TO }, 300],
      [{ x: left, y: y - 200, scaleX: 1, scaleY: 1 }, 200],
    ]);
  }

  private _fly([stage, ...rest]: Stage[]) {
    if (!stage) {
      this.recovery();
      return;
    }
    const [there, duration] = stage;
    Tween.to<BloodEffect>(this, there, duration, undefined, Handler.create(this, this._fly, [rest]));
  }
}

type Stage = [there: { x?: number; y?: number; scaleX?: number; scaleY?: number }, duration: number];

/** A whole number from -below up to, not including, range - below. */
const scatter = (range: number, below: number) => Math.floor(Math.random() * range - below);
