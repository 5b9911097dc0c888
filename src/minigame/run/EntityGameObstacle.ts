/** What stands in the runner's way. Knocked out, it whirls off the road. */

import { clamp } from '../../basics/numbers';
import { picture } from '../assets';
import { clock } from '../engine/Clock';
import { chance, pick } from '../engine/chance';
import { game } from '../game';
import { EntityTrackObject, ObjectType } from './EntityTrackObject';

/**
 * Gives a track object the picture, contact size and depth of an obstacle, and lets it be knocked
 * off the road. Choosing the image id settles all the measurements together, so they can't drift
 * apart. Once knockOut has set a starting speed, moveForward carries the obstacle along the road
 * and also steps its flight, which is kept as an offset from worldPos. Drawing projects the
 * shifted point and combines haze with either the flight's fading or the fading of a passed
 * obstacle.
 */
const COUNT = 12;
/** Obstacles that stand in for each other, so that a road rarely looks the same twice. */
const FAMILIES = [
  [0, 1, 2],
  [8, 9],
  [10, 11],
];
/** The one obstacle that leaves room below it. */
const SLIDABLE = 3;
/**
 * Reach into the depth by image id; ids that are not listed get 0.
 */
const DEPTHS: Record<number, number> = { 5: 3, 6: 3, 8: 3, 9: 3, 10: 5, 11: 5 };

/** World x beyond which a knocked-out obstacle flies outwards. */
const SIDE = 85;
/**
 * Objects on the road have a draw order of 1200 minus their depth, which stays well below this.
 */
const KNOCKED_OUT_ORDER = 2000;
/** A passed obstacle would hide the runner, so within this depth it fades to this opacity. */
const PASSED = { within: 0.8, opacity: 0.22 };

const images = Array.from({ length: COUNT }, (_, id) =>
  picture(`media/graphics/game/objects/obstacle${String(id).padStart(2, '0')}.png`, true),
);

export class EntityGameObstacle extends EntityTrackObject {
  readonly objType = ObjectType.Obstacle;
  imageId = 0;
  image = images[0];
  slidable = false;

  knockedOut = false;
  knockOutStopped = false;
  knockOutAlpha = 1;
  knockOutAngle = 0;
  knockOutDirection = 1;
  readonly knockOutGravity = 1200;
  readonly knockOutPos = { x: 0, y: 0 };
  readonly knockOutVector = { x: 0, y: 0 };

  /**
   * Any member of a family may be chosen, so id 8 can become 8 or 9. Everything after that must
   * use this.imageId and not id, or the measurements would belong to another picture. Without an
   * id the obstacle stays as it is.
   */
  setImageId(id?: number) {
    if (id === undefined) return;
    const family = FAMILIES.find((members) => members.includes(id));
    this.imageId = family ? pick(family) : id;
    this.image = images[this.imageId];
    const { width, height } = this.image;
    this.offset.x = width / 2;
    this.offset.y = height;
    this.slidable = this.imageId === SLIDABLE;
    this.contactRect.w = width * this.scaleModifier;
    this.contactRect.h = (height / 2) * this.scaleModifier;
    this.zWidth = DEPTHS[this.imageId] ?? 0;
  }

  /**
   * Choosing again may swap the picture, but within the same family, and the measurements are
   * renewed with it.
   */
  override ready() {
    this.setImageId(this.imageId);
    super.ready();
  }

  /**
   * A second hit changes nothing, so the flight is not restarted. The sideways speed comes to
   * between 800 and 1200 world units a second, as 200 / 0.25 is 800.
   */
  knockOut() {
    if (this.knockedOut) return;
    this.knockedOut = true;
    const speed = 200 + chance() * 100;
    const { x } = this.worldPos;
    if (x > SIDE) this.knockOutDirection = 1;
    else if (x < -SIDE) this.knockOutDirection = -1;
    else this.knockOutDirection = chance() < 0.5 ? -1 : 1;
    this.knockOutVector.x = (speed * this.knockOutDirection) / 0.25;
    this.knockOutVector.y = -1200;
  }

  /**
   * The base method sets the draw order from the depth, so the flight has to come second to put
   * its own order in place.
   */
  override moveForward(distance: number) {
    super.moveForward(distance);
    if (this.knockedOut) this._fly();
  }

  private _fly() {
    const { tick } = clock;
    const { knockOutPos: place, knockOutVector: speed } = this;
    this.drawOrder = KNOCKED_OUT_ORDER;
    game.world.sortLater();
    place.x += speed.x * tick;
    // Negative y is upwards here, because project subtracts this shift from the height above the
    // ground.
    place.y += speed.y * tick;
    if (place.y > 0) {
      place.y = 0;
      speed.x = 0;
      speed.y = 0;
      this.knockOutStopped = true;
    }
    if (this.knockOutStopped) return;
    speed.y += this.knockOutGravity * tick;
    this.knockOutAngle += 3 * Math.PI * this.knockOutDirection * tick;
    // Draw rotates for angles above 0, so a turn to the left is kept positive: -0.19 becomes about
    // 6.09, the same direction.
    if (this.knockOutAngle < 0) this.knockOutAngle += 2 * Math.PI;
    // Full opacity is used up in half a second, which ends the flight.
    this.knockOutAlpha -= 2 * tick;
    if (this.knockOutAlpha < 0) {
      this.knockOutAlpha = 0;
      this.knockOutStopped = true;
    }
  }

  private get _solidity(): number {
    // An obstacle 0.4 behind the runner gives 0.5 and so an opacity of 0.61; from 0.8 on it stays
    // at 0.22, and one still ahead is clamped to full opacity.
    const passed = (this.control.character.zValue - this.zValue) / PASSED.within;
    return 1 - (1 - PASSED.opacity) * clamp(passed, 0, 1);
  }

  override draw(context: CanvasRenderingContext2D) {
    // Project must run first: it sets pos and scale, and haze is worked out from pos.y.
    if (!this.project(this.knockOutPos.x, this.knockOutPos.y)) return;
    const { image, offset, scale } = this;
    const opacity = this.knockedOut ? this.haze * this.knockOutAlpha : this.haze * this._solidity;
    if (opacity <= 0) return;
    context.save();
    context.globalAlpha = opacity;
    context.translate(this.pos.x, this.pos.y);
    if (this.knockOutAngle > 0) context.rotate(this.knockOutAngle);
    image.draw(context, -offset.x * scale, -offset.y * scale, image.width * scale, image.height * scale);
    context.restore();
  }
}
