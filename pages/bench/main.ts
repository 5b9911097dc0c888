/**
 * The workbench: a page of panels that show what the engine and the look can do, one file a subject. It needs no
 * server but the files. `#name` in the address opens a panel at once; without it the panels are offered.
 */

import { looseSkins } from '../../src/core/screens/looseSkins';
import { build } from '../../src/engine/build';
import type { Box } from '../../src/engine/controls/Box';
import type { Label } from '../../src/engine/controls/Label';
import { Loader } from '../../src/engine/pictures/Loader';
import { skins } from '../../src/engine/pictures/skins';
import { Stage } from '../../src/engine/Stage';
import { ease } from '../../src/engine/time/ease';
import { Tween } from '../../src/engine/time/Tween';

/** A panel fills its box, 720 × 1180, when it is opened. It may answer what to do when it is closed. */
export interface Panel {
  title: string;
  /** What there is to see, in a few words. */
  hint?: string;
  open(box: Box): undefined | (() => void);
}

const WIDTH = 720;
const HEIGHT = 1280;
const TOP = 100;

const panels = Object.entries(import.meta.glob<{ default: Panel }>('./panels/*.ts', { eager: true }))
  .map(([file, module]) => ({ name: file.replace(/.*\/|\.ts$/g, ''), panel: module.default }))
  .sort((a, b) => a.name.localeCompare(b.name));

/** What the open panel wants done when it is closed. */
let close: undefined | (() => void);

Loader.base = '../';
skins.loose = looseSkins;
await Stage.init({ width: WIDTH, height: HEIGHT, background: '#2b1a33', inspect: true });

const page = build({
  type: 'Box',
  props: { name: 'bench', width: WIDTH, height: HEIGHT },
  child: [
    { type: 'Box', props: { var: 'body', name: 'panel', y: TOP, width: WIDTH, height: HEIGHT - TOP } },
    {
      type: 'Box',
      props: { name: 'head', width: WIDTH, height: TOP },
      child: [
        { type: 'Box', props: { var: 'strip' } },
        { type: 'Label', props: { var: 'title', x: 24, y: 24, fontSize: 38, color: '#fff6e0', bold: true } },
        {
          type: 'Button',
          props: {
            var: 'back',
            skin: 'publicUI/btn_return.png',
            stateNum: 1,
            x: 625,
            y: 21,
            width: 95,
            height: 58,
          },
        },
      ],
    },
  ],
});
Stage.root.addChild(page);
page.strip.drawing.rect(-2000, 0, 4720, TOP, '#341a35').rect(-2000, TOP - 3, 4720, 3, '#b9782a');
page.back.listen('tap', undefined, () => {
  location.hash = '';
});

Stage.onResize(undefined, arrange);
window.addEventListener('hashchange', openPanel);
arrange();
openPanel();

/** A narrow screen shows the page smaller, a wide one in its middle. */
function arrange() {
  const scale = Math.min(1, Stage.width / WIDTH);
  page.scale(scale).pos((Stage.width - WIDTH * scale) / 2, 0);
}

function openPanel() {
  const wanted = location.hash.slice(1);
  const found = panels.find(({ name }) => name === wanted)?.panel;
  close?.();
  for (const child of [...page.body.children]) child.destroy();
  page.back.visible = found !== undefined;
  page.title.text = found?.title ?? 'The bench';
  if (found) close = found.open(page.body);
  else close = offerPanels();
  page.body.alpha = 0;
  Tween.clearAll(page.body);
  Tween.to(page.body, { alpha: 1 }, 180, ease.quadOut);
}

function offerPanels(): undefined {
  panels.forEach(({ name, panel }, index) => {
    const card = build({
      type: 'Button',
      props: { skin: 'publicUI/d1.png', sizeGrid: '24,24,24,24', stateNum: 1, width: 332, height: 120 },
    });
    card.name = `open_${name}`;
    card.pos(20 + (index % 2) * 348, 24 + Math.floor(index / 2) * 136);
    card.addChildren(line(panel.title, 26, '#9a2e2a', 14), line(panel.hint ?? '', 20, '#6e3713', 52));
    card.listen('tap', undefined, () => {
      location.hash = name;
    });
    page.body.addChild(card);
  });
}

function line(text: string, fontSize: number, color: string, y: number): Label {
  const props = { text, fontSize, color, x: 22, y, width: 290, wordWrap: true, bold: fontSize > 20 } as const;
  return build({ type: 'Label', props });
}
