/** The main menu: title, play, shop and the way to the tutorial, before the hamster's home town. */

import { sheet } from '../assets';
import { EntityAudioToggle } from '../EntityAudioToggle';
import { type EntityPointerSelector, findPointer } from '../EntityPointerSelector';
import { Entity } from '../engine/Entity';
import type { Sheet } from '../engine/Sheet';
import { aabbCheck, type Box } from '../engine/shapes';
import { game } from '../game';
import { drawBackdrop, drawTitle } from './backdrop';
import { EntityButtonMoreGames } from './EntityButtonMoreGames';
import { EntityShopControl } from './EntityShopControl';

interface Button {
  pos: { x: number; y: number };
  /** The hit area, relative to the button's position; the picture is drawn at its corner. */
  rect: Box;
  sheet: Sheet;
  /** 0 idle, 1 hovered, 2 pressed. */
  frame: number;
  down: boolean;
  act: () => void;
}

const menu = 'media/graphics/game/ui/mainmenu/';
const playSheet = sheet(`${menu}playgame.png`, 110, 64);
const shopSheet = sheet(`${menu}shop.png`, 72, 76);
const infoSheet = sheet(`${menu}info.png`, 54, 56);

const MARGIN = 10;
const moreGames = { x: 41, y: 598, rect: { x: -31, y: -21, w: 62, h: 42 } };

export class EntityHomeControl extends Entity {
  /** Takes no clicks: the shop lies over the menu. */
  menuPaused = false;
  /** Opacity of title and buttons, faded by the shop. */
  mainMenuAlpha = 1;
  pointer!: EntityPointerSelector;
  moregames!: EntityButtonMoreGames;
  audiotoggle!: EntityAudioToggle;
  shop!: EntityShopControl;
  private readonly _playButton = button(playSheet, () => this.playGame());
  private readonly _shopButton = button(shopSheet, () => this.showShop());
  private readonly _infoButton = button(infoSheet, () => this.playTutorial());
  private readonly _buttons = [this._playButton, this._shopButton, this._infoButton];
  private readonly _moreGamesBox: Box = { x: 0, y: 0, w: 0, h: 0 };
  private readonly _box: Box = { x: 0, y: 0, w: 0, h: 0 };

  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 100;
    this._checkMusic();
    this._place();
  }

  /** The buttons are anchored to the window's corners. */
  private _place() {
    const { width, upper, lower, height } = game.screen;
    const deeper = lower - height;
    put(this._playButton, width / 2, 590 + deeper);
    put(this._shopButton, width - MARGIN - 36, 593 + deeper);
    put(this._infoButton, width - MARGIN - 27, 38 + upper);
    const { x, y, rect } = moreGames;
    this._moreGamesBox.x = x + rect.x;
    this._moreGamesBox.y = y + rect.y + deeper;
    this._moreGamesBox.w = rect.w;
    this._moreGamesBox.h = rect.h;
  }

  private _checkMusic() {
    const { sounds } = game;
    if (sounds.musicVolume <= 0) sounds.stopMusic();
    else if (!sounds.musicPlays) {
      sounds.startMusic();
      sounds.setMusicVolume(game.musicVolume);
      sounds.setEffectVolume(game.sfxVolume);
    }
  }

  override ready() {
    const { world } = game;
    this.pointer = findPointer();

    const { x, y, w, h } = this._moreGamesBox;
    this.moregames = world.spawn(EntityButtonMoreGames, x, y);
    this.moregames.cover('more-games', w, h);
    this.moregames.ready();

    this.audiotoggle = world.spawn(EntityAudioToggle, 37, 38);
    this.audiotoggle.ready();

    this.shop = world.spawn(EntityShopControl, 0, 0);
    this.shop.control = this;
    this.shop.ready();

    world.sortLater();
    this._checkMusic();
    if (!game.doShop) return;
    game.doShop = false;
    this.showShop();
  }

  override resized() {
    this._place();
    this.moregames.pos.y = this._moreGamesBox.y;
    // It may have heard of the new size before, at its old place.
    this.moregames.resized();
  }

  override update() {
    if (!this.menuPaused) this.checkClicks();
  }

  checkClicks() {
    const { pointer } = this;
    const { input } = game;
    pointer.refreshPos();
    for (const button of this._buttons) {
      button.down = false;
      button.frame = 0;
      if (!aabbCheck(pointer.centre, this._boxOf(button))) continue;
      if (!input.mobile) button.frame = 1;
      if (input.held('click')) {
        button.down = true;
        button.frame = 2;
      }
      if (!input.released('click')) continue;
      game.sounds.play('button');
      button.act();
      return;
    }
    if (input.released('click') && aabbCheck(pointer.centre, this._moreGamesBox)) game.sounds.play('button');
    if (input.released('enter')) this.playGame();
  }

  private _boxOf({ pos, rect }: Button): Box {
    this._box.x = pos.x + rect.x;
    this._box.y = pos.y + rect.y;
    this._box.w = rect.w;
    this._box.h = rect.h;
    return this._box;
  }

  override draw(context: CanvasRenderingContext2D) {
    drawBackdrop(context);
    if (this.mainMenuAlpha === 0) return;
    context.globalAlpha = this.mainMenuAlpha;
    drawTitle(context);
    for (const { sheet, frame, pos, rect, down } of this._buttons)
      sheet.draw(context, frame, pos.x + rect.x, pos.y + rect.y + (down ? 2 : 0));
    context.globalAlpha = 1;
  }

  /** The very first run is the tutorial. */
  playGame() {
    game.doTutorialFlag = game.firstrun;
    if (game.firstrun) {
      game.firstrun = false;
      game.savePlayerStats();
    }
    this._leave();
  }

  playTutorial() {
    game.doTutorialFlag = true;
    game.firstrun = false;
    game.savePlayerStats();
    this._leave();
  }

  private _leave() {
    game.input.clear();
    this.moregames.hide();
    game.director.load('LevelGame');
  }

  showShop() {
    this.pause();
    this.shop.show();
  }

  hideShop() {
    this.shop.hide();
    this.unpause();
  }

  pause() {
    this.menuPaused = true;
    this.moregames.hide();
  }

  unpause() {
    this.menuPaused = false;
    this.moregames.hide();
  }
}

function button(sheet: Sheet, act: () => void): Button {
  const { frameWidth: w, frameHeight: h } = sheet;
  return { pos: { x: 0, y: 0 }, rect: { x: -w / 2, y: -h / 2, w, h }, sheet, frame: 0, down: false, act };
}

function put({ pos }: Button, x: number, y: number) {
  pos.x = x;
  pos.y = y;
}
