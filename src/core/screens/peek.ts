import type { Control, Touch } from '../../engine/controls/Control';
import { timer } from '../../engine/time/time';

/** Milliseconds for which it can be read at least: a finger leaves a control with its tap. */
const READING = 2000;

/** Shows something while a pointer is over one of these controls; `index` counts them from 0. */
export function peek(
  controls: readonly Control[],
  show: (index: number, touch: Touch) => void,
  hide: () => void,
) {
  const pending = {};
  let since = 0;
  for (const [index, control] of controls.entries()) {
    control.listen('hover', pending, (touch) => {
      timer.clearAll(pending);
      since = timer.now;
      show(index, touch);
    });
    control.listen('leave', pending, () => {
      const left = since + READING - timer.now;
      if (left > 0) timer.once(left, pending, hide);
      else hide();
    });
  }
}
