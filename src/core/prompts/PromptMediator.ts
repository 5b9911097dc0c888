import { Sprite } from '../../engine/controls/Sprite';
import { ease } from '../../engine/ease';
import { Pool } from '../../engine/Pool';
import { Stage } from '../../engine/Stage';
import { Tween } from '../../engine/Tween';
import { timer } from '../../engine/time';
import { GameConfig } from '../GameConfig';
import { LINE, LINE_TIME, type Prompt, PromptItemRender } from './PromptItemRender';

const POOL = 'PromptItemRender';

/** Milliseconds after the latest toast until those that are gone are put away. */
const SWEEP_TIME = 2000;

/** The column of toasts in the middle of the stage: the newest below, the older ones pushed up. */
export class PromptMediator extends Sprite {
  /** All toasts not yet put away, the oldest first. */
  private readonly _list: PromptItemRender[] = [];

  constructor() {
    super();
    this.name = 'toasts';
    this.mouseEnabled = false;
    this.scale(GameConfig.scale);
    Stage.onResize(this, this._centre);
    this._centre();
  }

  addTip(value: Prompt | readonly Prompt[]) {
    const toast = Pool.take(POOL, () => new PromptItemRender());
    this.addChild(toast).show(value);
    this._raise(toast.count);
    this._list.push(toast);
    timer.once(SWEEP_TIME, this, this._sweep);
  }

  /** Makes room for new lines. The newest toast moves from where it is; the others take their places first. */
  private _raise(lines: number) {
    let below = 0;
    for (const toast of [...this._list].reverse()) {
      if (below) toast.y = -LINE * below;
      Tween.to(toast, { y: toast.y - LINE * lines }, LINE_TIME * lines, ease.linear);
      below += toast.count;
    }
  }

  private _sweep() {
    while (this._list.length && !this._list[0].parent) {
      const gone = this._list.shift()!;
      Pool.give(POOL, gone.pos(0, 0));
    }
  }

  private _centre() {
    this.pos(Stage.width / 2, Stage.height / 2);
  }
}
