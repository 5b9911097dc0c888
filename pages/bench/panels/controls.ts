/** Everything that a finger can press or that shows a value. */
import { build } from '../../../src/engine/build';
import { benchUI } from '../../../src/layouts/benchUI';
import type { Panel } from '../main';

export default {
  title: 'Controls',
  hint: 'Buttons, tabs, bars, numbers, masks, tap areas',
  open(box) {
    const view = build(benchUI);
    box.addChild(view);
    return undefined;
  },
} satisfies Panel;
