/** Everything that lies over a run: counters, pause, results, the tutorial's panel, and the fades from and to black. */

import { picture, sheet } from '../assets';
import { Animation, frames } from '../engine/Animation';
import { clock } from '../engine/Clock';
import { Entity } from '../engine/Entity';
import { aabbCheck, type Box, wave } from '../engine/shapes';
import { game } from '../game';
import { PressButton } from '../PressButton';
import { _STRINGS } from '../strings';
import { shadowedText, useFont } from '../text';
import type { EntityGameControl } from './EntityGameControl';
import { TutorialPanel } from './TutorialPanel';

/**
 * Draws the run's state over the scene and turns presses on its buttons into calls to the control.
 * Each update reads the pointer first, then moves the results' animation, the black overlay and
 * the tutorial panel on. Drawing goes from the back to the front: glow, counters, tutorial, pause,
 * results and finally the fade. The control owns the flags and start times that all of this is
 * worked out from; this class keeps little more than its buttons, the panel and the overlay's
 * opacity. The control has to be set before ready runs, as the tutorial panel is built with it.
 */
const FADE = 0.25;
/**
 * Seconds that the results take to darken the scene, during which their buttons don't react yet.
 */
const DARKEN = 0.5;
/**
 * The power meter's place and size; y counts from the upper edge of the visible screen.
 */
const METER = { x: 60, y: 78, w: 10, h: 34 };
/** Looks of the pause button. */
const UP = 0;
const OVER = 1;
const DOWN = 2;

const ui = 'media/graphics/game/ui/game/';
const pauseSheet = sheet(`${ui}pause.png`, 37, 40);
const homeSheet = sheet(`${ui}home.png`, 50, 50);
const restartSheet = sheet(`${ui}restart.png`, 48, 52);
const lifeImage = picture(`${ui}lifeicon.png`);
const coinImage = picture(`${ui}coinicon.png`);
const cookieImage = picture(`${ui}cookieicon.png`);
const gameOverTitleImage = picture(`${ui}gameover.png`);
const gameOverPanelImage = picture(`${ui}gameover-panel.png`);
const panelIconsImage = picture(`${ui}panel-icons.png`);
const gameOverBgImage = picture(`${ui}gameover-bg.png`);
const gameOverAnimSheet = sheet(`${ui}gameover-anim.png`, 114, 114);
const pausedTitleImage = picture(`${ui}paused-title.png`);

export class EntityGameUi extends Entity {
  control!: EntityGameControl;
  /**
   * Starts fully black, so a run that is fading in shows nothing of the scene before the first
   * update.
   */
  overlayAlpha = 1;

  private readonly _pause = new PressButton(pauseSheet, 0);
  private readonly _pausedHome = new PressButton(homeSheet, 0);
  private readonly _home = new PressButton(homeSheet, 484);
  private readonly _restart = new PressButton(restartSheet, 483);
  private readonly _gameOverAnim = new Animation(gameOverAnimSheet, 0.042, frames(0, 14));
  private _powerLevelGrad!: CanvasGradient;
  private _panel!: TutorialPanel;

  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 3000;
    // The gradient runs from 0 to the meter's height, not in screen coordinates. It fits because
    // the meter is drawn after moving the origin to its corner.
    this._powerLevelGrad = game.screen.context.createLinearGradient(0, 0, 0, METER.h);
    this._powerLevelGrad.addColorStop(0, '#cc1e1c');
    this._powerLevelGrad.addColorStop(1, '#f59f2a');
    this._place();
  }

  override ready() {
    this._panel = new TutorialPanel(this.control);
  }

  /**
   * The panel exists from ready on, so a resize must not arrive earlier.
   */
  override resized() {
    this._place();
    this._panel.place();
  }

  /** The pause button is anchored to the window's corner, the rest to the game area. */
  private _place() {
    const { width, upper } = game.screen;
    this._pause.rect.x = width - 58;
    this._pause.rect.y = upper + 26;
    this._pausedHome.rect.x = width - 63;
    this._pausedHome.rect.y = upper + 126;
    // The results' buttons follow the middle of the screen, so just their x depends on the width.
    this._home.rect.x = width / 2 - 90;
    this._restart.rect.x = width / 2 + 40;
  }

  showTutorialUI(id: number) {
    this._panel.show(id);
  }

  hideTutorialUI() {
    this._panel.hide();
  }

  /**
   * The pointer's position is refreshed before its box is compared, so callers needn't do it
   * themselves.
   */
  pointerOver(rect: Box): boolean {
    const { pointer } = this.control;
    pointer.refreshPos();
    return aabbCheck(pointer.box, rect);
  }

  /** Whether a gesture that ends there was meant for a button. */
  hasButtonAt(box: Box): boolean {
    return aabbCheck(box, this._pause.rect);
  }

  override update() {
    const { control } = this;
    this._checkMainClicks();
    if (control.gameOver) this._gameOverAnim.advance();
    // With a fade of 0.25 s, 0.1 s after the start the overlay is at 0.6, and 0.1 s after the
    // ending began it is at 0.4. If both flags are set, the start wins.
    if (control.gameStarting) this.overlayAlpha = 1 - Math.min((clock.now - control.gameStartTime) / FADE, 1);
    else if (control.gameEnding) this.overlayAlpha = Math.min((clock.now - control.gameEndTime) / FADE, 1);
    this._panel.updateTutorialUI();
  }

  private _checkMainClicks() {
    const { control } = this;
    control.pointer.refreshPos();
    if (!control.gameOver) {
      this._checkPause();
      // Leaving from the pause needs the pointer to be off the pause button, so a press on that
      // button can't also quit the run.
      if (control.gamePaused && !this._pause.over && this._isPressed(this._pausedHome)) control.quitGame();
      // The results' buttons are not tested before the game is over, although they already have
      // their places.
      return;
    }
    // The last swipe of a run must not press a button that has only just appeared under it.
    if (clock.now - control.gameOverTime < DARKEN) return;
    // The results can be left with the keyboard too.
    if (this._isPressed(this._restart) || game.input.released('enter')) control.restartGame();
    else if (this._isPressed(this._home)) control.quitGame();
  }

  /**
   * All buttons are tested through here, so that a press makes the same sound everywhere.
   */
  private _isPressed(button: PressButton): boolean {
    const pressed = button.test(this.control.pointer.box);
    if (pressed) game.sounds.play('button');
    return pressed;
  }

  /**
   * The look is noted before the test and put back while the pointer merely rests on the button.
   * After a click it therefore stays at OVER until the pointer leaves; then it shows DOWN if the
   * game is paused and UP if not.
   */
  private _checkPause() {
    const { control } = this;
    const before = this._pause.look;
    if (this._isPressed(this._pause)) {
      this._pause.look = OVER;
      control.togglePauseGame();
    } else if (this._pause.held) this._pause.look = DOWN;
    else if (this._pause.over) this._pause.look = before;
    else this._pause.look = control.gamePaused ? DOWN : UP;
  }

  override draw(context: CanvasRenderingContext2D) {
    const { control } = this;
    const { screen } = game;
    // The glow belongs to the scenery but is painted first in this layer, which puts it over the
    // scene and under the counters.
    context.fillStyle = control.bgHorizonLinGrad;
    context.fillRect(0, 121, screen.width, 195);
    this._drawGameStats(context);
    this._panel.drawTutorialUI(context);
    if (control.gamePaused) {
      // Counters and tutorial are already drawn and get darkened too, whereas the title and the
      // buttons follow and stay bright.
      screen.cover('#000', 0.5);
      pausedTitleImage.draw(context, (screen.width - pausedTitleImage.width) / 2, 220);
      context.globalAlpha = 0.25 + 0.75 * wave(clock.now);
    }
    this._pause.draw(context);
    // Ends the pulsing of the pause button; without this, what follows would be half transparent
    // as well.
    context.globalAlpha = 1;
    if (control.gamePaused) this._pausedHome.draw(context);
    if (control.gameOver) this._drawGameOver(context);
    // The fade comes last because it has to cover the results and the buttons too.
    if (control.gameStarting || control.gameEnding) screen.cover('#000', this.overlayAlpha);
  }

  private _drawGameStats(context: CanvasRenderingContext2D) {
    const { control } = this;
    const { width, upper } = game.screen;
    // The coin count is also written to the global object whenever the counters are drawn.
    globalThis.myCoins = control.coinsCollected;
    useFont(context, 20);
    lifeImage.draw(context, width - 158, upper + 26);
    shadowedText(context, control.lifeCount, width - 103, upper + 56);
    coinImage.draw(context, 20, upper + 25);
    shadowedText(context, control.coinsCollected, 75, upper + 56);
    cookieImage.draw(context, 23, upper + 76);
    shadowedText(context, game.cookies, 95, upper + 107);

    // Placed from the lower edge of the visible screen, unlike the counters above.
    if (game.showFps) shadowedText(context, game.fps, 20, game.screen.lower - 20);

    const power = control.powerLevel;
    const { x, y, w, h } = METER;
    context.save();
    context.translate(x, upper + y);
    context.fillStyle = '#000';
    context.fillRect(2, 2, w, h);
    context.fillStyle = this._powerLevelGrad;
    // The meter fills from the bottom: a power of 0.25 gives a bar 8.5 high that starts at 25.5 of
    // 34. Power has to lie between 0 and 1 for the bar to stay in its frame.
    context.fillRect(0, (1 - power) * h, w, power * h);
    context.strokeStyle = '#fff';
    context.lineWidth = 3;
    context.strokeRect(0, 0, w, h);
    context.restore();
  }

  private _drawGameOver(context: CanvasRenderingContext2D) {
    const { control } = this;
    const { screen } = game;
    const middle = screen.width / 2;
    // Black deepens evenly to 0.75 over half a second, so 0.2 s after the end it is at 0.3. The
    // minimum holds it there afterwards.
    screen.cover('#000', (0.75 * Math.min(clock.now - control.gameOverTime, DARKEN)) / DARKEN);
    gameOverTitleImage.draw(context, middle - 166.5, 131);
    gameOverPanelImage.draw(context, middle - 101, 307);
    panelIconsImage.draw(context, middle - 71, 328);
    useFont(context, 24, 'center');
    shadowedText(context, control.coinsCollected, middle + 32, 371);
    shadowedText(context, game.cookies, middle + 32, 426);
    gameOverBgImage.draw(context, middle - 57, 209);
    // The animation lies exactly over its background picture, so both must be moved together.
    this._gameOverAnim.draw(context, middle - 57, 209);
    this._home.draw(context);
    this._restart.draw(context);
  }

  /** Writes the run's time in the middle of the screen, in the font and colour that are set. */
  drawTime(context: CanvasRenderingContext2D) {
    const { gameTime } = this.control;
    // While the time is not a number there is nothing to show.
    if (Number.isNaN(gameTime)) return;
    const text = `${_STRINGS.UI.TIME}: ${clockTime(gameTime)}`;
    const { width, height } = game.screen;
    const letter = context.measureText('m').width;
    // The text is centred by measuring it, so the context's text alignment must be left. A third
    // of the width of an "m" stands in for the letters' height to bring the baseline down.
    context.fillText(text, (width - context.measureText(text).width) / 2, height / 2 + letter / 3 + 30);
  }
}

/** Minutes and seconds: 65.9 s is 1:05. */
export function clockTime(seconds: number): string {
  // Both parts are rounded down, so 59.9 s is 0:59 and never 0:60. Hours are not split off: 3725 s
  // is 62:05.
  return `${Math.floor(seconds / 60)}:${String(Math.floor(seconds % 60)).padStart(2, '0')}`;
}
