/** The hamster: how it looks and sounds while the run control drives it along the road. */

import { picture, sheet } from '../assets';
import { Animation, frames } from '../engine/Animation';
import { clock } from '../engine/Clock';
import { Entity } from '../engine/Entity';
import type { Sheet } from '../engine/Sheet';
import { bitwiseRound, groundShadow } from '../engine/shapes';
import { game } from '../game';
import type { EntityGameControl } from './EntityGameControl';

export enum STATES {
  INTRO,
  RUN,
  JUMP,
  SLIDE,
  POWERED,
}

/** Every sheet has frames of this size; the feet stand at the offset. */
export const FRAME_WIDTH = 150;
export const FRAME_HEIGHT = 180;
/**
 * The feet are in the middle of the 150 pixel frame, with 14 rows left below them. draw()
 * subtracts this, so pos is the point on the ground.
 */
const OFFSET = { x: 75, y: 166 };

const FRAME_TIME = 0.03;
const INTRO_TIME = 2.5;
const GROW_PICTURES = 16;
/** The entrance is drawn at twice its size, its feet at this point. */
const GROW_FEET = { x: 126, y: 280 };
/**
 * Seconds for one full fade down and up while the runner is invulnerable.
 */
const BLINK = 0.5;
const SKATE_SOUND_EVERY = 2;
const SHAKE = { pixels: 7, swings: 5 };

const SKATEBOARD = 0;
const ROLLER_SKATES = 1;
const ROCKET = 2;
const CARPET = 3;
const HOVERBOARD = 4;

const character = (name: string) =>
  sheet(`media/graphics/game/character/${name}.png`, FRAME_WIDTH, FRAME_HEIGHT);
const runAnimSheet = character('run');
const jumpAnimSheet = character('jump');
const slideAnimSheet = character('slide');
const ballAnimSheet = character('ball');
const skateboardRunAnimSheet = character('skateboard-run');
const skateboardJumpAnimSheet = character('skateboard-jump');
const rollerskateRunAnimSheet = character('rollerskate-run');
const rollerskateJumpAnimSheet = character('rollerskate-jump');
const rollerskateSlideAnimSheet = character('rollerskate-slide');
const rocketRunAnimSheet = character('rocket-run');
const rocketJumpAnimSheet = character('rocket-jump');
const carpetAnimSheet = character('carpet');
const hoverboardAnimSheet = character('hoverboard');
const growImage = Array.from({ length: GROW_PICTURES }, (_, index) =>
  picture(`media/graphics/game/character/grow${String(index).padStart(2, '0')}.png`),
);

/** Orders of frames: some are held longer, to give a jump its hang and a slide its length. */
const HANG = [0, 1, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 12, 12, 12, 13, 13, 14, 15];
const SKATEBOARD_JUMP = [...HANG, 16];
const ROCKET_JUMP = [0, 1, 2, 3, 3, ...frames(4, 20)];
/**
 * 22 entries of 0.03 s make 0.66 s, which fits the 0.67 s that the run control's jump speed and
 * gravity keep the runner in the air. Change one and the other has to follow.
 */
const PLAIN_JUMP = [0, 1, 2, 3, 3, 4, 5, 6, 7, 8, 9, 10, 11, 11, 12, 12, 12, 13, 13, 14, 15, 16];
/**
 * 33 entries last 0.99 s and the plain slide's 34 last 1.02 s, to match the control's
 * slideDuration of 1 s.
 */
const SKATES_SLIDE = [
  ...[0, 1, 2, 3, 4, 5, 6, 6, 6, 7, 7, 7, 8, 8, 8, 9, 9, 9, 9],
  ...[10, 10, 10, 11, 11, 11, 12, 12, 12, 13, 14, 15, 16, 17],
];
const PLAIN_SLIDE = [...SKATES_SLIDE, 18];

/** Steps on which a foot meets the ground. */
const RUN_STEPS = [4, 11];
const BALL_STEPS = [3, 8, 14, 19];

/**
 * The control owns the movement: it writes jumpOffset and pos.x and calls run(), jump(), slide()
 * and powerDown(). This class turns those calls into a state, an animation and sounds, and
 * update() plays them on. Most effects are timed by the control's gameTime, so they stand still
 * while the run is paused.
 */
export class EntityGameCharacter extends Entity {
  state = STATES.INTRO;
  /**
   * Must be set between spawning and ready(), which already reads gameTime from it.
   */
  control!: EntityGameControl;

  runAnim!: Animation;
  jumpAnim!: Animation;
  slideAnim!: Animation;
  readonly ballAnim = loop(ballAnimSheet, 21);
  anim!: Animation;

  growFrame = 0;
  readonly growFPS = 0.12;
  growTime = 0;

  startY = 0;
  /**
   * Negative in the air and 0 on the ground. pos.y stays at the ground line during a jump, so the
   * shadow can be drawn there.
   */
  jumpOffset = 0;
  jumpTime = 0;

  readonly shakeOffset = { x: 0, y: 0 };
  isShaking = false;
  shakeStartTime = 0;
  readonly shakeDuration = 0.35;

  isInvulnerable = false;
  invulnerableStartTime = 0;
  readonly invulnerableDuration = 2;
  alpha = 1;

  /**
   * A full power level waits here until the runner is running or sliding, so a jump animation is
   * not cut off.
   */
  queuedPowerUp = false;
  stepSoundPlayed = 0;
  stepSoundPlayedTime = 0;

  readonly worldPos = { x: 0, y: 0 };
  readonly zValue = 13;
  readonly zWidth = 0.6;
  charWidth = 70;
  charHeight = 130;
  readonly scaleModifier = 0.9;
  /** The first ride in use, or -1. */
  private _ride = -1;

  /**
   * The animations have to be chosen before anim can point to one. The box shrinks to 63 by 117,
   * and a second call would shrink it again.
   */
  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 1200 - this.zValue;
    this._chooseAnimations();
    this.charWidth *= this.scaleModifier;
    this.charHeight *= this.scaleModifier;
    this.anim = this.runAnim;
  }

  private _chooseAnimations() {
    // The list is in order of id, so the index found is the id itself; reordering it would break
    // the comparisons below. If several rides are equipped, the lowest id wins, and -1 keeps the
    // plain animations.
    this._ride = [SKATEBOARD, ROLLER_SKATES, ROCKET, CARPET, HOVERBOARD].findIndex((id) =>
      game.getItemUpgradeEquipped(id),
    );
    this.runAnim = loop(runAnimSheet, 13);
    this.jumpAnim = once(jumpAnimSheet, PLAIN_JUMP);
    this.slideAnim = once(slideAnimSheet, PLAIN_SLIDE);
    if (this._ride === SKATEBOARD) {
      this.runAnim = loop(skateboardRunAnimSheet, 15);
      this.jumpAnim = once(skateboardJumpAnimSheet, SKATEBOARD_JUMP);
    } else if (this._ride === ROLLER_SKATES) {
      this.runAnim = loop(rollerskateRunAnimSheet, 4);
      this.jumpAnim = once(rollerskateJumpAnimSheet, HANG);
      this.slideAnim = once(rollerskateSlideAnimSheet, SKATES_SLIDE);
    } else if (this._ride === ROCKET) {
      this.runAnim = loop(rocketRunAnimSheet, 13);
      this.jumpAnim = once(rocketJumpAnimSheet, ROCKET_JUMP);
    } else if (this._ride === CARPET) {
      this.runAnim = loop(carpetAnimSheet, 9);
      this.jumpAnim = this.runAnim;
    } else if (this._ride === HOVERBOARD) {
      this.runAnim = loop(hoverboardAnimSheet, 7);
      this.jumpAnim = this.runAnim;
    }
  }

  /** Carpet and hoverboard never touch the ground: no steps, and a jump looks like the ride itself. */
  private get _floats(): boolean {
    return this._ride === CARPET || this._ride === HOVERBOARD;
  }

  override ready() {
    this.growTime = this.control.gameTime;
    this.growFrame = 0;
  }

  /**
   * Ends the entrance, a jump and a slide alike, and takes back the draw order that jump() raised
   * by 10.
   */
  run() {
    this.drawOrder = 1200 - this.zValue;
    game.world.sortLater();
    // The ball keeps its animation after a landing, until the power-up ends.
    if (this.state === STATES.POWERED) return;
    this.state = STATES.RUN;
    this._show(this.runAnim);
  }

  jump() {
    // Kept so that powerDown() can join the jump animation in the middle.
    this.jumpTime = this.control.gameTime;
    this.drawOrder = 1200 - this.zValue + 10;
    game.world.sortLater();
    if (this.state !== STATES.POWERED && !this._floats) {
      this.state = STATES.JUMP;
      this._show(this.jumpAnim);
    }
    game.sounds.play('jump');
  }

  /** A slide can start only while running. */
  slide() {
    if (this.state !== STATES.RUN) return;
    // The control looks at this state after calling slide(), to learn whether the slide was
    // accepted.
    this.state = STATES.SLIDE;
    this._show(this.slideAnim);
    game.sounds.play('slide');
  }

  shake() {
    this.isShaking = true;
    this.shakeStartTime = this.control.gameTime;
    this.shakeOffset.x = SHAKE.pixels;
  }

  queuePowerUp() {
    if (this.state !== STATES.POWERED) this.queuedPowerUp = true;
  }

  powerUp() {
    this.queuedPowerUp = false;
    this.state = STATES.POWERED;
    this._show(this.ballAnim);
  }

  powerDown() {
    const { gameTime } = this.control;
    // In mid-air the jump animation resumes where it would have been: 0.31 s after take-off it is
    // put on step 10.
    if (this.jumpOffset < 0) {
      this.state = STATES.JUMP;
      this.anim = this.jumpAnim;
      this.anim.rewind();
      this.anim.putOn(Math.floor((gameTime - this.jumpTime) / this.anim.frameTime));
    } else {
      // Has to come before run(), which leaves the animation alone while the state is POWERED.
      this.state = STATES.RUN;
      this.run();
    }
    // Dated back by a second, so only 1 of the 2 invulnerable seconds is left after the ball.
    this.invulnerableStartTime = gameTime - 1;
    this.isInvulnerable = true;
  }

  private _show(anim: Animation) {
    this.anim = anim;
    anim.rewind();
  }

  override resized(shift: number) {
    this.pos.x += shift;
  }

  override update() {
    const { control } = this;
    if (control.gamePaused || control.gameOver || control.gameStarting) return;
    // When the entrance ends, run() has just rewound the animation, so the rest waits for the next
    // frame.
    if (this.state === STATES.INTRO && this._grow()) return;
    if (this.state === STATES.RUN) this._soundRun();
    else if (this.state === STATES.POWERED) this._soundSteps(BALL_STEPS);
    if (control.tutorialPauseMode) return;
    this.anim.advance();
    if (this.isInvulnerable) this._blink();
    if (this.isShaking) this._swing();
    if (this.queuedPowerUp && (this.state === STATES.RUN || this.state === STATES.SLIDE)) this.powerUp();
  }

  /** The entrance; true once it is over. */
  private _grow(): boolean {
    const elapsed = this.control.gameTime - this.growTime;
    // 16 pictures of 0.12 s take 1.92 s; the last one is then held until INTRO_TIME. At 2 s the
    // quotient is 16, past the end of the list, and is set back to 15 for draw().
    this.growFrame = Math.floor(elapsed / this.growFPS);
    if (this.growFrame < growImage.length) return false;
    this.growFrame = growImage.length - 1;
    if (elapsed <= INTRO_TIME) return false;
    this.run();
    return true;
  }

  private _soundRun() {
    if (this._ride === SKATEBOARD || this._ride === ROLLER_SKATES) {
      if (clock.now - this.stepSoundPlayedTime <= SKATE_SOUND_EVERY) return;
      this.stepSoundPlayedTime = clock.now;
      game.sounds.play('skate');
    } else if (!this._floats) this._soundSteps(RUN_STEPS);
  }

  private _soundSteps(steps: readonly number[]) {
    const { step } = this.anim;
    // A step lasts several frames but sounds once. The same step can sound again only after
    // another one from the list has, so a list needs at least two entries.
    if (step === this.stepSoundPlayed || !steps.includes(step)) return;
    this.stepSoundPlayed = step;
    game.sounds.play('step');
  }

  private _blink() {
    const elapsed = this.control.gameTime - this.invulnerableStartTime;
    if (elapsed >= this.invulnerableDuration) {
      this.alpha = 1;
      this.isInvulnerable = false;
      return;
    }
    // Folds the phase into a triangle wave between 0.25 and 1. At phase 0.4, folded is 0.1 and
    // alpha is 0.25 + 0.75 * 0.1 / 0.25 = 0.55.
    const phase = elapsed % BLINK;
    const folded = phase > BLINK / 2 ? BLINK - phase : phase;
    this.alpha = 0.25 + (0.75 * folded) / (BLINK / 2);
  }

  private _swing() {
    // A cosine that dies away over 0.35 s: at part 0.1 the offset is 7 * 0.9 * cos(π) = -6.3
    // pixels. From part 1 on it is exactly 0, so the runner ends up centred.
    const part = (this.control.gameTime - this.shakeStartTime) / this.shakeDuration;
    this.isShaking = part < 1;
    this.shakeOffset.x = this.isShaking
      ? SHAKE.pixels * (1 - part) * Math.cos(part * SHAKE.swings * 2 * Math.PI)
      : 0;
  }

  override draw(context: CanvasRenderingContext2D) {
    const x = bitwiseRound(this.pos.x);
    const y = bitwiseRound(this.pos.y);
    if (this.state === STATES.INTRO) {
      context.save();
      context.translate(x, y);
      context.scale(0.5, 0.5);
      growImage[this.growFrame].draw(context, -GROW_FEET.x, -GROW_FEET.y);
      context.restore();
      return;
    }
    // The shadow shrinks and pales with height. At the top of a jump, about 100 pixels up,
    // nearness is 0.8, which gives 24 and 0.16.
    const nearness = Math.max(0, 1 + this.jumpOffset / 500);
    if (y > 0) groundShadow(context, x, y, 30 * nearness, 0.2 * nearness);
    context.globalAlpha = this.alpha;
    this.anim.draw(
      context,
      bitwiseRound(this.pos.x - OFFSET.x + this.shakeOffset.x),
      bitwiseRound(this.pos.y + this.jumpOffset - OFFSET.y + this.shakeOffset.y),
    );
    context.globalAlpha = 1;
  }
}

function loop(source: Sheet, last: number): Animation {
  return new Animation(source, FRAME_TIME, frames(0, last));
}

function once(source: Sheet, sequence: readonly number[]): Animation {
  return new Animation(source, FRAME_TIME, sequence, true);
}
