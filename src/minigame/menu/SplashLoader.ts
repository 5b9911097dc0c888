/** The loading screen: the painting, the game's name, a smoothed progress bar and a blinking word. */

import { Loader } from '../engine/Loader';
import { game } from '../game';
import { _STRINGS } from '../strings';
import { useFont } from '../text';
import { drawBackdrop, drawTitle } from './backdrop';

const BAR = { w: 152, h: 11, y: 570 };
const BLINK_EVERY = 100;

export class SplashLoader extends Loader {
  loadingTextAlpha = 1;
  private readonly _timer = setInterval(() => this.animate(), BLINK_EVERY);

  constructor(
    loads: Promise<unknown>[],
    private readonly _start: () => void,
  ) {
    super(loads);
  }

  /** The word is full at every whole second of the wall clock and gone at every half. */
  animate() {
    const part = (Date.now() / 1000) % 1;
    this.loadingTextAlpha = 1 - 2 * (part > 0.5 ? 1 - part : part);
  }

  draw() {
    this.drawn += (this.loaded - this.drawn) / 5;
    const { context, width } = game.screen;
    game.screen.cover('#000000', 1);
    drawBackdrop(context);
    drawTitle(context);

    const x = (width - BAR.w) / 2;
    const length = this.drawn * BAR.w;
    context.lineWidth = 1;
    fillBar(context, '#000000', x, BAR.y, BAR.w, BAR.h);
    fillBar(context, '#A5DE3E', x, BAR.y, length, BAR.h / 2);
    fillBar(context, '#67BD51', x, BAR.y + BAR.h / 2, length, BAR.h / 2);

    useFont(context, 20, 'center');
    context.fillStyle = '#000000';
    context.globalAlpha = this.loadingTextAlpha;
    const letter = context.measureText('m').width;
    context.fillText(_STRINGS.Loading.Loading, width / 2, BAR.y + BAR.h + 1.4 * letter);
    context.globalAlpha = 1;
  }

  protected end() {
    this.loadingTextAlpha = 1;
    this.draw();
    clearInterval(this._timer);
    // The screen stays for a moment after loading, a shorter one on localhost.
    const wait = location.href.includes('localhost') ? 500 : 3000;
    // A canvas of a new size is empty until it is drawn again.
    const redraw = () => this.draw();
    addEventListener('resize', redraw);
    setTimeout(() => {
      removeEventListener('resize', redraw);
      this._start();
    }, wait);
  }
}

function fillBar(
  context: CanvasRenderingContext2D,
  color: string,
  x: number,
  y: number,
  w: number,
  h: number,
) {
  context.fillStyle = color;
  context.strokeStyle = color;
  context.fillRect(x, y, w, h);
  context.strokeRect(x, y, w, h);
}
