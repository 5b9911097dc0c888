/** Every screen by its name, and the log. */

import { screens } from '../../../src/config/screens';
import { UIManager } from '../../../src/core/screens/UIManager';
import { TraceUtils } from '../../../src/core/TraceUtils';
import { LogManager } from '../../../src/devtools/LogManager';
import { LogPanel } from '../../../src/engine/browser/LogPanel';
import { build } from '../../../src/engine/build';
import type { Control } from '../../../src/engine/controls/Control';
import type { Label } from '../../../src/engine/controls/Label';
import { Handler } from '../../../src/engine/Handler';
import { choices } from '../choices';
import { startCore } from '../core';
import type { Panel } from '../main';

const all = Object.values(screens).filter((screen) => 'layer' in screen);

export default {
  title: 'Screens',
  hint: 'Every screen by its name; the log',
  open(box) {
    startCore();
    const list = build({
      type: 'List',
      props: {
        name: 'names',
        x: 24,
        y: 40,
        width: 672,
        height: 860,
        repeatX: 3,
        spaceX: 12,
        spaceY: 8,
        vScrollBarSkin: ' ',
      },
      child: [
        {
          type: 'Box',
          props: { renderType: 'render', width: 216, height: 64 },
          child: [
            {
              type: 'Label',
              props: { name: 'title', width: 216, height: 36, fontSize: 24, color: '#ffe9b0' },
            },
            {
              type: 'Label',
              props: { name: 'name', y: 34, width: 216, height: 28, fontSize: 20, color: '#b9a0b0' },
            },
          ],
        },
      ],
    });
    list.renderHandler = Handler.create(undefined, draw, [], false);
    list.selectHandler = Handler.create(
      undefined,
      (index) => {
        if (index < 0) return;
        UIManager.show(all[index].name);
        list.selectedIndex = -1;
      },
      [],
      false,
    );
    list.array = all;
    box.addChild(list);
    choices(box, 940, {
      日志: () => LogManager.instance.show(),
      页面日志: () => (TraceUtils.hasLog ? LogPanel.toggle() : TraceUtils.enableLog()),
      写一行: () => TraceUtils.trace('token=abcdef', new Date().toLocaleTimeString()),
    });
    return undefined;
  },
} satisfies Panel;

function draw(cell: Control, index: number) {
  const screen = all[index];
  cell.getChildByName<Label>('title').text = 'title' in screen ? screen.title : '·';
  cell.getChildByName<Label>('name').text = screen.name;
}
