import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import type { UIBase } from '../core/screens/UIBase';
import { traceOnce } from '../engine/diagnostics/trace';
import { timer } from '../engine/time/time';

/** Traces what a closed screen leaves running: it would do so for the rest of the run. */
export function watchClosedScreens() {
  // Some end their own motions only after this.
  MessageManager.on(EventEnum.HIDE, undefined, (screen) => timer.callLater(screen, findMotions));
}

function findMotions(this: UIBase) {
  if (this.isShow) return;
  for (const method of timer.endlessOf(this))
    traceOnce(`${this.getView().name} is closed, but its ${method} goes on`);
}
