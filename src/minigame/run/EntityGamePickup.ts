/** Coins that turn and cookies that bob, waiting to be collected. */

import { picture, sheet } from '../assets';
import { Animation, frames } from '../engine/Animation';
import { clock } from '../engine/Clock';
import { bitwiseRound, groundShadow } from '../engine/shapes';
import { EntityTrackObject, ObjectType } from './EntityTrackObject';

/**
 * Shows a coin or a cookie on the road, sized for contact with the runner and with a shadow on the
 * ground below it. The pickup id decides the measurements, the movement and the way of drawing.
 * Movement is stepped from moveForward, which the base class calls while the track moves, so coins
 * and cookies hold still when the road does. Drawing takes its opacity from the depth instead of
 * the base class's haze.
 */
export const COIN = 0;
export const COOKIE = 1;

const COIN_WIDTH = 70;
const COIN_HEIGHT = 66;
/** Depths between which a pickup comes out of the haze. */
const FIRST_SEEN = 65;
/**
 * From 65 down to 45 the opacity climbs from 0 to 1; at depth 50 it is 0.75.
 */
const FULLY_SEEN = 45;
/**
 * At 60 units a second the way up takes a third of a second, and so does the way down.
 */
const BOB_HEIGHT = 20;
const BOB_SPEED = 60;

const coinAnimSheet = sheet('media/graphics/game/pickups/coin_1x10.png', COIN_WIDTH, COIN_HEIGHT);
const cookieImage = picture('media/graphics/game/pickups/cookie.png', true);
const turn = frames(0, 9);

export class EntityGamePickup extends EntityTrackObject {
  readonly objType = ObjectType.Pickup;
  pickupId = COIN;
  readonly anim = new Animation(coinAnimSheet, 0.08, turn);
  readonly cookieOffset = { x: 0, y: 0 };
  cookieDown = false;

  /**
   * Starting as a coin gives the pickup valid measurements even if no id follows.
   */
  override init(x: number, y: number) {
    super.init(x, y);
    this.setPickupId(COIN);
  }

  setPickupId(id?: number) {
    if (id === undefined) return;
    this.pickupId = id;
    const cookie = id === COOKIE;
    const width = cookie ? cookieImage.width : COIN_WIDTH;
    const height = cookie ? cookieImage.height : COIN_HEIGHT;
    this.offset.x = width / 2;
    this.offset.y = height;
    this.contactRect.w = width;
    this.contactRect.h = height;
  }

  override moveForward(distance: number) {
    super.moveForward(distance);
    if (this.pickupId === COOKIE) this._bob();
    else this.anim.advance();
  }

  /**
   * Lets the cookie swing between 0 and -20, where negative is up. Whatever a step overshoots is
   * reflected back, so the pace doesn't depend on the frame rate: -20.7 on the way up becomes
   * -19.3, and 0.7 on the way down becomes -0.7.
   */
  private _bob() {
    const place = this.cookieOffset;
    if (this.cookieDown) {
      place.y += BOB_SPEED * clock.tick;
      if (place.y < 0) return;
      place.y = -place.y;
      this.cookieDown = false;
    } else {
      place.y -= BOB_SPEED * clock.tick;
      if (place.y > -BOB_HEIGHT) return;
      place.y = -BOB_HEIGHT - (place.y + BOB_HEIGHT);
      this.cookieDown = true;
    }
  }

  override draw(context: CanvasRenderingContext2D) {
    // Project comes first even for pickups too far away to be seen, since it also removes those
    // that have passed behind the camera.
    if (!this.project() || this.zValue > FIRST_SEEN) return;
    const far = (this.zValue - FULLY_SEEN) / (FIRST_SEEN - FULLY_SEEN);
    const opacity = far > 0 ? 1 - far : 1;
    if (this.pickupId === COOKIE) this._drawCookie(context, opacity);
    else this._drawCoin(context, opacity);
    // The cookie and its shadow are drawn without save and restore, so the opacity is put back
    // here for whatever is drawn next.
    context.globalAlpha = 1;
  }

  private _drawCookie(context: CanvasRenderingContext2D, opacity: number) {
    const { offset, scale } = this;
    const lift = this.cookieOffset.y;
    // The lift is zero or negative, so subtracting it adds to the height: at the top of the swing
    // the shadow is that of something 20 higher.
    this._drawShadow(context, cookieImage.width / 4, this.worldPos.y - lift, opacity);
    context.globalAlpha = opacity;
    const x = this.pos.x - offset.x * scale;
    const y = this.pos.y - (offset.y - lift) * scale;
    cookieImage.draw(context, x, y, cookieImage.width * scale, cookieImage.height * scale);
  }

  private _drawCoin(context: CanvasRenderingContext2D, opacity: number) {
    const { offset, scale } = this;
    this._drawShadow(context, COIN_WIDTH / 4, this.worldPos.y, opacity);
    context.save();
    context.globalAlpha = opacity;
    context.translate(
      bitwiseRound(this.pos.x - offset.x * scale),
      bitwiseRound(this.pos.y - offset.y * scale),
    );
    // The frame is drawn at its own size, so the context is scaled, after moving the origin to the
    // coin's upper left corner.
    context.scale(scale, scale);
    this.anim.draw(context, 0, 0);
    context.restore();
  }

  private _drawShadow(context: CanvasRenderingContext2D, radius: number, height: number, opacity: number) {
    // Height 0 at the pickup's own depth gives the row where the shadow lies. The depth is above 0
    // here, because project has returned true.
    const ground = this.control.screenY(0, this.control.cameraDistance / this.zValue);
    if (ground <= 0) return;
    // The shadow shrinks and pales with height: at 100 nearness is 0.8 and the opacity 0.16 for a
    // pickup in full view, and from 500 up nothing is left.
    const nearness = Math.max(0, 1 - height / 500);
    const x = bitwiseRound(this.pos.x);
    groundShadow(context, x, bitwiseRound(ground), radius * this.scale * nearness, 0.2 * nearness * opacity);
  }
}
