import { time, timer } from '../../engine/time/time';
import { EventEnum } from '../EventEnum';
import { MessageManager } from '../MessageManager';

/** Milliseconds after which a draw's wait ends by itself. A refusal ends it sooner, and no animation takes longer. */
const LIMITS = { reply: 10_000, animation: 15_000 };
/** The server tells what a fight has brought so shortly before its report. */
const JUST_BEFORE = 2000;

type Run = () => void;

/** What the player was just told, and how it disappears again. */
interface News {
  at: number;
  tell: Run;
  takeBack: Run;
}

/**
 * The server pays and announces a prize before it answers the draw, and what a fight earns before its report. What would
 * give the result away, or would pass unseen behind the fight, waits here until the player has seen how it came about.
 */
class Suspense {
  private _draw: keyof typeof LIMITS | undefined;
  private _inFight = false;
  private _afterDraw: Run[] = [];
  private _news: Run[] = [];
  private _latest: News[] = [];

  constructor() {
    MessageManager.on(EventEnum.SERVER_NOTICE, this, this._refused);
  }

  /** Called when a draw is sent, and again when its animation starts. */
  hold(until: keyof typeof LIMITS) {
    this._draw = until;
    timer.once(LIMITS[until], this, this.release);
  }

  release() {
    this._draw = undefined;
    timer.clear(this, this.release);
    for (const run of this._afterDraw.splice(0)) run();
    timer.callLater(this, this._tellAll);
  }

  /** Runs at once unless a draw is under way: for the money bar, prices and broadcasts. */
  after(run: Run) {
    if (this._draw) this._afterDraw.push(run);
    else run();
  }

  /** From a fight's report to the end of its celebration. */
  set inFight(isOn: boolean) {
    if (isOn === this._inFight) return;
    this._inFight = isOn;
    // By the next frame a celebration may have begun.
    if (!isOn) timer.callLater(this, this._tellAll);
    for (const { tell, takeBack } of isOn ? this._recent() : []) {
      takeBack();
      this._news.push(tell);
    }
    this._latest = [];
  }

  /**
   * Opens a pop-up or shows a toast that nobody has asked for: at once, or when the fight or draw under way has been seen.
   * What was told just before a fight began is taken back, and told again after it.
   */
  tell(tell: Run, takeBack?: Run) {
    if (this._draw || this._inFight) return this._news.push(tell);
    tell();
    if (takeBack) this._latest = [...this._recent(), { at: time.now(), tell, takeBack }];
  }

  private _recent(): News[] {
    return this._latest.filter(({ at }) => time.now() - at < JUST_BEFORE);
  }

  private _tellAll() {
    if (!this._draw && !this._inFight) for (const tell of this._news.splice(0)) tell();
  }

  private _refused() {
    if (this._draw === 'reply') this.release();
  }
}

export const suspense = new Suspense();
