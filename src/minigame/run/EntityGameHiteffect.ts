/** The short burst where the runner hits an obstacle or collects something. */

import { sheet } from '../assets';
import { Animation, frames } from '../engine/Animation';
import { clock } from '../engine/Clock';
import { chance } from '../engine/chance';
import { Entity } from '../engine/Entity';
import { bitwiseRound } from '../engine/shapes';
import { game } from '../game';
import type { EntityGameControl } from './EntityGameControl';

/**
 * Plays one of two explosion animations at a spot on the screen for 0.3 seconds, then removes
 * itself from the world. The spawner hands over the control and, for a collected pickup, the
 * effect id; an effect whose id is left at 0 keeps the second animation at full size and opacity.
 * After that, update moves the time on and draw paints with the opacity that update left behind.
 */
export const COLLECT_BURST = 1;

const FRAME = 300;
const explodeAnimSheet = sheet('media/graphics/game/effects/explosion_4x2.png', FRAME, FRAME);
const explode2AnimSheet = sheet('media/graphics/game/effects/explosion2_4x2.png', FRAME, FRAME);

export class EntityGameHiteffect extends Entity {
  effectId = 0;
  /**
   * The frame time is the effect's 0.3 s divided by the number of frames, so either animation ends
   * together with the effect.
   */
  readonly explodeAnim = new Animation(explodeAnimSheet, 0.3 / 7, frames(0, 6), true);
  readonly explode2Anim = new Animation(explode2AnimSheet, 0.3 / 8, frames(0, 7), true);
  anim = this.explode2Anim;
  readonly angle = chance() * 2 * Math.PI;
  alpha = 1;
  timeAlive = 0;
  readonly effectDuration = 0.3;
  scale = 1;
  scaleModifier = 1;
  killed = false;
  readonly worldPos = { x: 0, y: 0, z: 0 };
  zValue = 0;
  control!: EntityGameControl;

  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 1300;
  }

  setEffectId(id: number) {
    this.effectId = id;
    this.anim = id === COLLECT_BURST ? this.explodeAnim : this.explode2Anim;
    if (id === COLLECT_BURST) this.scaleModifier = 0.8;
  }

  /**
   * Drawing uses the stored screen position, not worldPos, so a shift of the view has to be added
   * by hand.
   */
  override resized(shift: number) {
    this.pos.x += shift;
  }

  override update() {
    if (this.control.gamePaused) return;
    this.anim.advance();
    this.timeAlive += clock.tick;
    if (this.timeAlive > this.effectDuration) {
      this.killed = true;
      this.control.cleanEffects();
      game.world.remove(this);
      return;
    }
    const part = Math.min(this.timeAlive / this.effectDuration, 1);
    // The collect burst is opaque for its first half and then fades: at 0.225 s part is 0.75 and
    // alpha 0.5.
    if (this.effectId === COLLECT_BURST && part > 0.5) this.alpha = 1 - (part - 0.5) / 0.5;
  }

  override draw(context: CanvasRenderingContext2D) {
    const scale = this.scale * this.scaleModifier;
    // Starting half a frame up and left puts the picture's middle on pos, so it turns and scales
    // about its centre.
    const corner = bitwiseRound(-FRAME / 2);
    context.save();
    context.globalAlpha = this.alpha;
    context.translate(bitwiseRound(this.pos.x), bitwiseRound(this.pos.y));
    context.rotate(this.angle);
    context.scale(scale, scale);
    this.anim.draw(context, corner, corner);
    context.restore();
  }
}
