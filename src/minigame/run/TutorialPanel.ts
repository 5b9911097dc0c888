/**
 * The tutorial's message panel: it slides in, the hamster talks while the text types itself out, a text fades to
 * the next, the panel slides out again. Beside it a hand or a key shows the move that is being taught.
 */

import { clamp } from '../../basics/numbers';
import { picture, sheet } from '../assets';
import { Animation, frames } from '../engine/Animation';
import { clock } from '../engine/Clock';
import { roundRect, wave } from '../engine/shapes';
import { game } from '../game';
import { _STRINGS } from '../strings';
import { useFont } from '../text';
import type { EntityGameControl } from './EntityGameControl';
import { HINTS, PANEL_WAIT, TAPPED_STAGES } from './tutorial';

const MASCOT = 114;
const WIDTH = 400 + MASCOT / 2;
const HEIGHT = 100;
const TOP = 470;
/** A tall window has room for the panel below the runner's feet. */
const MOST_LOWERED = 125;
const SLIDE_SPEED = 2000;
const TYPE_TIME = 0.02;
const FADE_TIME = 0.25;
const SWIPE_CYCLE = 1.5;
const DARK = 'rgba(0,0,0,0.75)';
/** Letters may grow that much where the game is drawn small: as much as the longest line has room for. */
const MOST_GROWTH = 1.25;

/** Where a finger begins, which way it goes, and the track below it: x counts from the middle of the screen. */
const SWIPES = {
  jump: { x: 200, y: 420, dx: 0, dy: -100, track: [160, 280, 80, 180] },
  slide: { x: 200, y: 320, dx: 0, dy: 100, track: [160, 280, 80, 180] },
  left: { x: 200, y: 420, dx: -100, dy: 0, track: [60, 380, 180, 80] },
  right: { x: 100, y: 420, dx: 100, dy: 0, track: [60, 380, 180, 80] },
};

const KEYS = {
  jump: { x: 150, y: 370, dx: 0, dy: -1 },
  slide: { x: 150, y: 415, dx: 0, dy: 1 },
  left: { x: 105, y: 415, dx: -1, dy: 0 },
  right: { x: 195, y: 415, dx: 1, dy: 0 },
};

type Move = keyof typeof KEYS;
const MOVES = Object.keys(KEYS) as Move[];

const ui = 'media/graphics/game/ui/game/';
const happyBgImage = picture(`${ui}levelup-anim-bg.png`);
const happyAnimSheet = sheet(`${ui}levelup-anim.png`, MASCOT, MASCOT);
const fingerImage = picture(`${ui}finger.png`);

export class TutorialPanel {
  tutorialUIDrawFlag = false;
  tutorialUIShowingFlag = false;
  tutorialUIHidingFlag = false;
  tutorialUITickFlag = false;
  tutorialUITickStartTime = 0;
  tutorialUIFadeFlag = false;
  tutorialUIFadeTime = 0;
  tutorialUIAlpha = 0;
  readonly tutorialUIOffset = { x: 0, y: 0 };
  tutorialID = 0;
  nextTutorialID = 0;
  /** How many characters of the message are shown. */
  tutorialTextOrder = 0;
  tutorialTextAlpha = 0;
  /** Moves the hints; it stands still while the run is paused. */
  tutorialTime = 0;
  private readonly _happyAnim = new Animation(happyAnimSheet, 0.084, frames(0, 4), true);
  private readonly _tutorialTextRect = { x: 0, y: TOP, w: WIDTH, h: HEIGHT };

  constructor(private readonly _control: EntityGameControl) {
    this.place();
  }

  place() {
    const { width, height, lower } = game.screen;
    this._tutorialTextRect.x = width / 2 - 200;
    this._tutorialTextRect.y = TOP + Math.min(lower - height, MOST_LOWERED);
  }

  show(id: number) {
    if (this.tutorialUIDrawFlag && !this.tutorialUIHidingFlag) {
      this.nextTutorialID = id;
      this.tutorialUIFadeFlag = true;
      this.tutorialUIFadeTime = clock.now;
      return;
    }
    this.tutorialUIDrawFlag = true;
    this.tutorialUIHidingFlag = false;
    this.tutorialUIShowingFlag = true;
    this.tutorialUITickFlag = false;
    this.tutorialUIFadeFlag = false;
    this.tutorialUIOffset.x = game.screen.width;
    this._happyAnim.rewind();
    this.tutorialID = id;
    this.tutorialTextOrder = 0;
    this.tutorialTextAlpha = 0;
  }

  hide() {
    this.tutorialUIHidingFlag = true;
  }

  updateTutorialUI() {
    const { tutorialMode, gamePaused } = this._control;
    if (tutorialMode && !gamePaused) this.tutorialTime += clock.tick;
    if (!this.tutorialUIDrawFlag) return;
    if (this.tutorialUIShowingFlag) this._slideIn();
    else if (this.tutorialUIHidingFlag) this._slideOut();
    if (this.tutorialUITickFlag) this._type();
    else if (this.tutorialUIFadeFlag) this._fade();
    if (this.tutorialUIShowingFlag || this.tutorialUIHidingFlag) return;
    this._happyAnim.advance();
    if (!this.tutorialUITickFlag) this._checkTutorialClicks();
  }

  private _slideIn() {
    const offset = this.tutorialUIOffset;
    const way = SLIDE_SPEED * clock.tick;
    this.tutorialUIAlpha = 0.25 + 0.75 * share(1 - offset.x / game.screen.width);
    // It overshoots a little and comes back.
    if (offset.x > 0) {
      offset.x -= way;
      return;
    }
    offset.x += way;
    if (offset.x < 0) return;
    offset.x = 0;
    this.tutorialUIShowingFlag = false;
    this.tutorialUIAlpha = 1;
    this._beginTyping();
  }

  private _slideOut() {
    const offset = this.tutorialUIOffset;
    const { width } = game.screen;
    this.tutorialUIAlpha = 0.25 + 0.75 * (1 - share(offset.x / -width));
    offset.x -= SLIDE_SPEED * clock.tick;
    if (offset.x > -width) return;
    this.tutorialUIDrawFlag = false;
    this.tutorialUIShowingFlag = false;
    this.tutorialUIHidingFlag = false;
    this.tutorialUITickFlag = false;
    this.tutorialUIFadeFlag = false;
    this.tutorialUIAlpha = 0;
    this.tutorialTextAlpha = 0;
  }

  private _beginTyping() {
    this._happyAnim.rewind();
    this.tutorialUITickFlag = true;
    this.tutorialUITickStartTime = clock.now;
  }

  private _type() {
    const [first, second] = _STRINGS.Tutorial[this.tutorialID];
    const count = first.length + second.length;
    const part = Math.min((clock.now - this.tutorialUITickStartTime) / (TYPE_TIME * count), 1);
    this.tutorialTextOrder = Math.floor(part * count);
    this.tutorialTextAlpha = 1;
    if (part === 1) this.tutorialUITickFlag = false;
  }

  private _fade() {
    const part = (clock.now - this.tutorialUIFadeTime) / FADE_TIME;
    if (part < 1) {
      this.tutorialTextAlpha = 1 - part;
      return;
    }
    this.tutorialID = this.nextTutorialID;
    this.tutorialUIFadeFlag = false;
    this.tutorialTextOrder = 0;
    this.tutorialTextAlpha = 0;
    this._beginTyping();
  }

  private _checkTutorialClicks() {
    const control = this._control;
    if (!control.tutorialMode || !TAPPED_STAGES.includes(control.tutorialStage)) return;
    if (game.input.released('click') && control.ui.pointerOver(this._tutorialTextRect)) this._goOn();
    if (game.input.released('enter')) this._goOn();
  }

  private _goOn() {
    this._control.doNextTutorialStage();
    game.sounds.play('button');
  }

  drawTutorialUI(context: CanvasRenderingContext2D) {
    if (!this.tutorialUIDrawFlag) return;
    const x = this._tutorialTextRect.x + this.tutorialUIOffset.x;
    const y = this._tutorialTextRect.y + this.tutorialUIOffset.y;
    const moves = this.tutorialUIShowingFlag || this.tutorialUIHidingFlag;
    context.globalAlpha = this.tutorialUIAlpha;
    context.fillStyle = DARK;
    roundRect(context, x, y, WIDTH, HEIGHT, 20, true, false);
    if (!this.tutorialUIShowingFlag) this._drawText(context, x, y);
    if (!moves && !this.tutorialUIFadeFlag) {
      if (!this.tutorialUITickFlag) this._drawPrompt(context, x, y);
      this._drawHint(context);
    }
    context.globalAlpha = this.tutorialUIAlpha;
    happyBgImage.draw(context, x - MASCOT / 2, y - 7);
    this._happyAnim.draw(context, x - MASCOT / 2, y - 7);
    context.globalAlpha = 1;
  }

  private _drawText(context: CanvasRenderingContext2D, x: number, y: number) {
    const shown = this.tutorialTextOrder;
    if (!shown) return;
    const [first, second] = _STRINGS.Tutorial[this.tutorialID];
    useFont(context, 16 * growth());
    context.globalAlpha = this.tutorialTextAlpha;
    context.fillStyle = '#fff';
    const letter = (context.measureText('m').width * 2) / 3;
    // Larger letters begin higher, to leave the corner to the prompt.
    const top = y + 28 / growth() + letter;
    context.fillText(shown < first.length ? first.slice(0, shown) : first, x + 80, top);
    if (shown > first.length)
      context.fillText(second.slice(0, shown - first.length), x + 80, top + 2 * letter);
  }

  private _drawPrompt(context: CanvasRenderingContext2D, x: number, y: number) {
    const { tutorialStage, tutorialPausedTime } = this._control;
    if (!TAPPED_STAGES.includes(tutorialStage) || clock.now - tutorialPausedTime <= PANEL_WAIT) return;
    useFont(context, 12 * growth(), 'right');
    context.globalAlpha = 0.25 + 0.75 * wave(this.tutorialTime);
    context.fillStyle = '#fff';
    context.fillText(_STRINGS.UI.continue, x + WIDTH - 20, y + HEIGHT - 10 / growth());
  }

  private _drawHint(context: CanvasRenderingContext2D) {
    const move = HINTS.get(this._control.tutorialStage);
    if (!move) return;
    context.save();
    context.translate(game.screen.width / 2, this._tutorialTextRect.y - TOP);
    if (game.input.mobile) this._drawSwipe(context, move);
    else this._drawKeys(context, move);
    context.restore();
  }

  private _drawKeys(context: CanvasRenderingContext2D, move: Move) {
    context.globalAlpha = 1;
    context.fillStyle = DARK;
    roundRect(context, 75, 340, 150, 105, 10, true, false);
    for (const key of MOVES) {
      const { x, y, dx, dy } = KEYS[key];
      context.globalAlpha = key === move ? 0.25 + 0.75 * wave(this.tutorialTime) : 1;
      context.fillStyle = 'rgba(255,255,255,1)';
      roundRect(context, x - 20, y - 20, 40, 40, 5, true, false);
      drawArrow(context, x - 10 * dx, y - 10 * dy, x + 10 * dx, y + 10 * dy);
    }
  }

  /** A finger that comes down, swipes and lifts, again and again. */
  private _drawSwipe(context: CanvasRenderingContext2D, move: Move) {
    const { x, y, dx, dy, track } = SWIPES[move];
    context.globalAlpha = 1;
    context.fillStyle = DARK;
    roundRect(context, track[0], track[1], track[2], track[3], 10, true, false);
    const time = this.tutorialTime % SWIPE_CYCLE;
    const way = share((time - 0.5) / 0.25);
    const lifted = time < 0.75 ? 1 - 2 * share(time / 0.25) : -1 + 2 * share((time - 0.75) / 0.25);
    context.save();
    context.translate(x + dx * way, y + dy * way);
    context.rotate((lifted * Math.PI) / 8);
    fingerImage.draw(context, -fingerImage.width / 2, -fingerImage.height / 2);
    context.restore();
  }
}

/** How much larger letters are on a phone, to be read as easily as on a desk. */
function growth(): number {
  return clamp(1 / game.screen.zoom, 1, MOST_GROWTH);
}

function share(value: number): number {
  return clamp(value, 0, 1);
}

/** A black arrow with its head at the second point. */
export function drawArrow(context: CanvasRenderingContext2D, x1: number, y1: number, x2: number, y2: number) {
  const length = Math.hypot(x2 - x1, y2 - y1);
  if (length === 0) return;
  const ux = (x2 - x1) / length;
  const uy = (y2 - y1) / length;
  const [baseX, baseY] = [x2 - 10 * ux, y2 - 10 * uy];
  context.fillStyle = '#000000';
  context.strokeStyle = '#000000';
  context.lineWidth = 10;
  context.beginPath();
  context.moveTo(x2, y2);
  context.lineTo(baseX - 10 * uy, baseY + 10 * ux);
  context.lineTo(baseX + 10 * uy, baseY - 10 * ux);
  context.fill();
  context.beginPath();
  context.moveTo(baseX, baseY);
  context.lineTo(x1, y1);
  context.stroke();
}
