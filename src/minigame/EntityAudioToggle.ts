/** The button that switches all sound off and on. */

import { sheet } from './assets';
import { type EntityPointerSelector, findPointer } from './EntityPointerSelector';
import { Entity } from './engine/Entity';
import { aabbCheck, type Box } from './engine/shapes';
import { game } from './game';

/** Frames of the sheet. */
const OFF = 0;
const ON = 1;
const HOVERED = 2;
const PRESSED = 3;

const muteSheet = sheet('media/graphics/game/ui/mainmenu/mute.png', 54, 56);

export class EntityAudioToggle extends Entity {
  readonly toggleRect: Box = { x: -27, y: -28, w: 54, h: 56 };
  toggleAlpha = 1;
  toggleDown = false;
  hidden = false;
  pointer!: EntityPointerSelector;
  private _frame = ON;
  private readonly _box: Box = { x: 0, y: 0, w: 54, h: 56 };

  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 3000;
  }

  override ready() {
    this.pointer = findPointer();
  }

  override update() {
    if (!this.hidden) this.checkClicks();
  }

  checkClicks() {
    const { input } = game;
    this.toggleDown = false;
    this._frame = game.muted ? OFF : ON;
    this._box.x = this.pos.x + this.toggleRect.x;
    this._box.y = this.pos.y + game.screen.upper + this.toggleRect.y;
    this.pointer.refreshPos();
    if (!aabbCheck(this.pointer.centre, this._box)) return;
    if (!input.mobile) this._frame = HOVERED;
    if (input.held('click')) {
      this.toggleDown = true;
      this._frame = PRESSED;
    }
    if (!input.released('click')) return;
    game.sounds.play('button');
    if (game.muted) this.unmuteAudio();
    else this.muteAudio();
    if (input.mobile) this._frame = game.muted ? OFF : ON;
  }

  muteAudio() {
    game.muted = true;
    game.sounds.setMusicVolume(0);
    game.sounds.setEffectVolume(0);
    game.savePlayerStats();
  }

  unmuteAudio() {
    game.muted = false;
    game.sounds.setMusicVolume(game.musicVolume);
    game.sounds.setEffectVolume(game.sfxVolume);
    game.savePlayerStats();
  }

  override draw(context: CanvasRenderingContext2D) {
    if (this.hidden) return;
    context.globalAlpha = this.toggleAlpha;
    muteSheet.draw(context, this._frame, this._box.x, this._box.y + (this.toggleDown ? 2 : 0));
    context.globalAlpha = 1;
  }
}
