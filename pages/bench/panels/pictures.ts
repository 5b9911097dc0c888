/** How pictures can be shown: stretched, drawn at many points, cut off, grey. */
import { build } from '../../../src/engine/build';
import type { Box } from '../../../src/engine/controls/Box';
import { Sprite } from '../../../src/engine/controls/Sprite';
import { Tween } from '../../../src/engine/time/Tween';
import { timer } from '../../../src/engine/time/time';
import type { Panel } from '../main';

const STAR = 'publicUI/x1.png';
const MEDAL = 'benchUI/img_medal.png';
const CELLS = 96;

export default {
  title: 'Pictures',
  hint: 'Stretched, cut off, grey, in order',
  open(box) {
    stretched(place(box, 'Borders that keep their size', 16));
    many(place(box, 'One picture at many points', 236));
    const turning = ordered(place(box, 'Reordered, turned, mirrored', 396));
    const strip = cutOff(place(box, 'Cut off', 396, 370));
    const cells = crowd(place(box, `${CELLS} cells; the grey ones take taps`, 566));
    missing(place(box, 'A picture that is missing shows nothing', 1060));

    const move = () => {
      turning.rotation = timer.now / 20;
      strip.x = -60 + 60 * Math.sin(timer.now / 700);
    };
    timer.frameLoop(1, box, move);
    timer.loop(1000, cells, () => {
      const one = cells.getChildAt(Math.floor(timer.now / 1000) % CELLS);
      one.gray = !one.gray;
    });
    return () => {
      timer.clearAll(box);
      timer.clearAll(cells);
    };
  },
} satisfies Panel;

function place(box: Box, text: string, y: number, x = 24): Sprite {
  const props = { text, x, y, fontSize: 22, color: '#f4c868', bold: true } as const;
  const ground = new Sprite();
  box.addChildren(build({ type: 'Label', props }), ground.pos(x, y + 40));
  return ground;
}

function stretched(ground: Sprite) {
  const sizes = [
    [60, 60],
    [120, 140],
    [300, 90],
    [140, 150],
  ];
  let x = 0;
  for (const [width, height] of sizes) {
    const props = { skin: 'publicUI/d1.png', sizeGrid: '24,24,24,24', x, width, height } as const;
    ground.addChild(build({ type: 'Image', props }));
    x += width + 16;
  }
}

function many(ground: Sprite) {
  const points = Array.from({ length: 40 }, (_, index): [number, number] => [
    index * 16,
    34 + 30 * Math.sin(index / 3),
  ]);
  ground.drawing.pictures(STAR, points);
}

function ordered(ground: Sprite) {
  const medals = [0, 1, 2, 3].map((index) => {
    const props = { skin: MEDAL, x: 50 + index * 52, y: 50, anchorX: 0.5, anchorY: 0.5 } as const;
    const medal = ground.addChild(build({ type: 'Image', props: { ...props, width: 84, height: 84 } }));
    medal.listen('tap', undefined, () => {
      ground.setChildIndex(medal, ground.numChildren - 1);
      medal.scale(1.2);
      Tween.to(medal, { scaleX: 1, scaleY: 1 }, 200);
    });
    return medal;
  });
  medals[3].scaleX = -1;
  medals[0].gray = true;
  return medals[1];
}

function cutOff(ground: Sprite) {
  const window = build({ type: 'Sprite', props: { width: 300, height: 100 } });
  const strip = build({
    type: 'Image',
    props: { skin: 'loadingUI/bg.jpg', y: -60, width: 420, height: 746 },
  });
  window.clip = true;
  window.addChild(strip);
  ground.addChild(window);
  return strip;
}

function crowd(ground: Sprite) {
  const cells = ground.addChild(new Sprite());
  for (let index = 0; index < CELLS; index++) {
    const cell = build({
      type: 'Image',
      props: { skin: MEDAL, x: (index % 12) * 56, y: Math.floor(index / 12) * 56, width: 52, height: 52 },
    });
    cell.gray = index % 3 === 0;
    cell.listen('tap', undefined, () => {
      cell.gray = !cell.gray;
    });
    cells.addChild(cell);
  }
  return cells;
}

function missing(ground: Sprite) {
  ground.addChild(build({ type: 'Image', props: { skin: 'benchUI/nowhere.png', width: 60, height: 60 } }));
}
