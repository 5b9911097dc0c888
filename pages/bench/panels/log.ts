/** The game's log and the page's. */

import { TraceUtils } from '../../../src/core/TraceUtils';
import { LogManager } from '../../../src/devtools/LogManager';
import { LogPanel } from '../../../src/engine/browser/LogPanel';
import { choices } from '../choices';
import { startCore } from '../core';
import type { Panel } from '../main';

export default {
  title: 'Log',
  hint: "The game's log and the page's",
  open(box) {
    startCore();
    choices(box, 940, {
      日志: () => LogManager.instance.show(),
      页面日志: () => (TraceUtils.hasLog ? LogPanel.toggle() : TraceUtils.enableLog()),
      写一行: () => TraceUtils.trace('token=abcdef', new Date().toLocaleTimeString()),
    });
    return undefined;
  },
} satisfies Panel;
