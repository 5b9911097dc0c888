import { sumOf } from '../../basics/numbers';
import { Sprite } from '../../engine/controls/Sprite';
import { Pool } from '../../engine/Pool';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';
import { EventEnum } from '../EventEnum';
import { GameConfig } from '../GameConfig';
import { MessageManager } from '../MessageManager';
import { UIManager } from '../screens/UIManager';
import { LINE, LINE_TIME, type Prompt, PromptItemRender } from './PromptItemRender';

const POOL = 'PromptItemRender';

/** This many lines fit between the middle of the stage and its upper edge; older ones are dropped. */
const MOST_LINES = 16;

/** They begin this far below the middle while prizes or an emblem lie there. */
const BELOW_PRIZES = 600;

/** The column of toasts in the middle of the stage: the newest below, the older ones pushed up. */
export class PromptMediator extends Sprite {
  /** The toasts that may still be seen, the oldest first. */
  private _list: PromptItemRender[] = [];
  /** Those that end where prizes lay. */
  private _left: PromptItemRender[] = [];
  /** The lines of the toasts that came since the last frame. */
  private _coming: (readonly Prompt[])[] = [];

  constructor() {
    super();
    this.name = 'toasts';
    this.mouseEnabled = false;
    this.scale(GameConfig.scale);
    MessageManager.on(EventEnum.STAGE_RESIZE, this, this._place);
    MessageManager.on(EventEnum.SHOW, this, this._makeRoom);
    MessageManager.on(EventEnum.HIDE, this, this._makeRoom);
    this._place();
  }

  /** Queued until the next frame, so that of a flood of toasts only the last are drawn. */
  addTip(value: Prompt | readonly Prompt[]) {
    this._coming.push([value].flat().slice(0, MOST_LINES));
    timer.callLater(this, this._showComing);
  }

  private _showComing() {
    if (!UIManager.isCelebrating) this._returnToMiddle();
    const coming = newest(this._coming, (prompts) => prompts.length, MOST_LINES);
    this._coming = [];
    const lines = sumOf(coming, (prompts) => prompts.length);
    const staying = newest(
      this._list.filter((toast) => toast.parent),
      (toast) => toast.count,
      MOST_LINES - lines,
    );
    for (const toast of this._list) if (!staying.includes(toast)) Pool.give(POOL, toast.end());
    this._list = staying;
    for (const prompts of coming) {
      const toast = Pool.take(POOL, () => new PromptItemRender());
      this.addChild(toast.pos(0, 0)).show(prompts);
      this._list.push(toast);
    }
    this._raise(lines);
  }

  /** Moves every toast to its place above the newer ones. */
  private _raise(newLines: number) {
    let below = 0;
    for (const toast of [...this._list].reverse()) {
      toast.riseTo(-LINE * below, LINE_TIME * Math.min(newLines, below));
      below += toast.count;
    }
  }

  /** Out of the way of prizes at once, but back to the middle only when none is seen that would leap there. */
  private _makeRoom() {
    if (UIManager.isCelebrating || !this._list.some((toast) => toast.parent)) this._place();
  }

  /** For new toasts. Those that are still seen where prizes lay end there. */
  private _returnToMiddle() {
    const before = this.y;
    this._place();
    const up = (before - this.y) / this.scaleY;
    if (!up) return;
    for (const toast of this._list) toast.stay(up);
    // Newer ones lie in their place now.
    for (const toast of this._left) Pool.give(POOL, toast.end());
    this._left = this._list;
    this._list = [];
  }

  private _place() {
    const fromMiddle = UIManager.isCelebrating ? BELOW_PRIZES * this.scaleY : 0;
    this.pos(Stage.width / 2, Stage.height / 2 + fromMiddle);
  }
}

/** The last toasts of a list, as many as fit into this many lines. */
function newest<T>(toasts: T[], linesOf: (toast: T) => number, room: number): T[] {
  let first = toasts.length;
  for (let left = room; first > 0 && linesOf(toasts[first - 1]) <= left; first--)
    left -= linesOf(toasts[first - 1]);
  return toasts.slice(first);
}
