/** The opening: the hamster rolls across in its ball, then home appears. A tap skips it. */

import { sheet } from '../assets';
import { Animation, frames } from '../engine/Animation';
import { clock } from '../engine/Clock';
import { Entity } from '../engine/Entity';
import { groundShadow } from '../engine/shapes';
import { game } from '../game';
import { FRAME_HEIGHT, FRAME_WIDTH } from '../run/EntityGameCharacter';
import { drawBackdrop } from './backdrop';

const LENGTH = 1.1;
const GROUND = 560;

const ballSheet = sheet('media/graphics/game/character/ball.png', FRAME_WIDTH, FRAME_HEIGHT);

export class EntityOpening extends Entity {
  private readonly _ball = new Animation(ballSheet, 0.03, frames(0, 21));
  private readonly _start = clock.now;
  private _left = false;

  override update() {
    this._ball.advance();
    if (this._left || (clock.now - this._start < LENGTH && !game.input.released('click'))) return;
    this._left = true;
    game.director.next();
  }

  override draw(context: CanvasRenderingContext2D) {
    drawBackdrop(context);
    const part = Math.min((clock.now - this._start) / LENGTH, 1);
    const x = -FRAME_WIDTH + (game.screen.width + FRAME_WIDTH) * part;
    const hop = Math.abs(Math.sin(part * Math.PI * 3)) * 40 * (1 - part);
    groundShadow(context, x + FRAME_WIDTH / 2, GROUND, 44 - hop / 3, 0.2);
    this._ball.draw(context, x, GROUND - FRAME_HEIGHT + 14 - hop);
  }
}
