/**
 * The workbench: a page of panels that show what the engine and the look can do, one file a subject. It needs no
 * server but the files. `#name` in the address opens a panel at once.
 */
import { build } from '../../src/engine/build';
import { Box } from '../../src/engine/controls/Box';
import { Loader } from '../../src/engine/Loader';
import { Stage } from '../../src/engine/Stage';

/** A panel fills its box, 720 × 1180, when it is opened. It may answer what to do when it is closed. */
export interface Panel {
  title: string;
  open(box: Box): undefined | (() => void);
}

const TOP = 100;

const panels = Object.entries(import.meta.glob<{ default: Panel }>('./panels/*.ts', { eager: true }))
  .map(([file, module]) => ({ name: file.replace(/.*\/|\.ts$/g, ''), panel: module.default }))
  .sort((a, b) => a.name.localeCompare(b.name));

Loader.base = '../';
await Stage.init({ width: 720, height: 1280, background: '#2b1a33', inspect: true });

const head = new Box();
const body = new Box();
head.name = 'head';
body.name = 'panel';
body.y = TOP;
const root = new Box();
root.addChildren(body, head);
Stage.root.addChild(root);

let close: undefined | (() => void);

panels.forEach(({ name, panel }, index) => {
  const label = build({ type: 'Label', props: { text: panel.title, fontSize: 24, color: '#ffe9b0' } });
  label.name = `open_${name}`;
  label.pos(14 + (index % 5) * 140, 14 + Math.floor(index / 5) * 40);
  label.listen('tap', undefined, () => {
    location.hash = name;
  });
  head.addChild(label);
});

function openPanel() {
  const wanted = location.hash.slice(1);
  const found = panels.find(({ name }) => name === wanted) ?? panels[0];
  close?.();
  for (const child of [...body.children]) child.destroy();
  close = found?.panel.open(body);
}

window.addEventListener('hashchange', openPanel);
openPanel();
