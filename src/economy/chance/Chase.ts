import { STEP } from '../../engine/time/Timer';
import { timer } from '../../engine/time/time';

/** Milliseconds between two steps, and the factor by which they shrink and later grow. */
const SLOWEST = 200;
const FASTEST = 20;
const DECLINE = 0.7;

export interface Course {
  cells: number;
  /** The step from which the light slows down, and the one after which it may stop. */
  turn: number;
  end: number;
  /** It leaps about at random and then onto its target, instead of running from cell to cell. */
  leaps?: boolean;
}

/** A light that races over cells, slows down and stops on the one that was won. */
export class Chase {
  /** The cell under the light, from 1. The next chase starts there. */
  private _index = 1;
  /** Where the chase that runs will end; 0 for none. */
  private _target = 0;
  private _count = 0;
  /** Runs far below the shortest wait, so that the light races for a while after the turn. */
  private _speed = 0;
  /** Milliseconds until the next step. */
  private _vs = 0;

  /** `moved` hears every step, with the milliseconds that the light will stay there. */
  constructor(
    private readonly _course: Course,
    private readonly _moved: (cell: number, stay: number) => void,
    private readonly _landed: (cell: number) => void,
  ) {}

  /** Returns whether it runs: a cell that the course doesn't have starts nothing. */
  start(target: number): boolean {
    this.finish();
    if (!(target >= 1 && target <= this._course.cells)) return false;
    this._target = target;
    this._count = 0;
    this._speed = this._vs = SLOWEST;
    timer.stepLoop(this, this.onTimer);
    return true;
  }

  /** Puts the light where it was going, without a further step. */
  finish() {
    if (!this._target) return;
    this._index = this._target;
    this._stop();
    this._moved(this._index, 0);
  }

  private _stop() {
    timer.clearAll(this);
    this._target = 0;
  }

  private onTimer() {
    this._vs -= STEP;
    if (this._vs >= 0) return;

    const { cells, turn, end, leaps } = this._course;
    const mayStop = ++this._count > end;
    if (!leaps) this._index = (this._index % cells) + 1;
    else this._index = mayStop ? this._target : 1 + Math.floor(Math.random() * cells);
    const speedsUp = this._count < turn;
    this._speed = speedsUp ? this._speed * DECLINE : this._speed / DECLINE;
    this._vs = speedsUp ? Math.max(this._speed, FASTEST) : Math.min(this._speed, SLOWEST);
    this._moved(this._index, this._vs);
    if (!mayStop || this._index !== this._target) return;
    this._stop();
    this._landed(this._index);
  }
}
