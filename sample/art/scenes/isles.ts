/** The sea of travel: four isles, and stepping stones from each to the one in the middle. */
import { CENTRE, onPage, SPOTS } from '../../../src/layouts/modules/travelUI/travelUIUI';
import { blob } from '../../maps/scenery';
import { type Context, ellipse, fill, glowing, line, paint, placed, roundedBox } from '../kit/brush';
import { type Chance, chanceOf } from '../kit/chance';
import { type Hex, withAlpha } from '../kit/colour';
import { backdrop, edgeShade } from '../land/backdrop';
import { pine } from '../land/ground';
import { gate, hall } from '../land/landmarks';
import { cloud, crane } from '../land/sky';
import { area } from '../parts/area';
import { icon } from '../parts/icon';
import { rays, waves } from '../parts/ornament';
import type { Picture } from '../picture';
import { blossom, houses, lantern } from './houses';

/**
 * Paints one tall page from back to front: sky and water, stones, the far isles, the middle one,
 * the near isles, then clouds and a shade at the edges. The isles' places come from the page's own
 * layout, so the picture follows when the layout moves. A single generator shapes all five shores,
 * so changing the order of drawing also changes their outlines.
 */
const [WIDTH, HEIGHT] = [720, 1280];
const HORIZON = 290;

function isle(ctx: Context, chance: Chance, turf: Hex, half = 112, deep = 44) {
  line(ctx, ellipse(0, 14, half + 18, deep + 12), withAlpha('#FFFFFF', 0.4), 2.5);
  // The outline is made once and painted twice, the lower copy 20 down as the bank. A second call
  // to `blob` would draw new numbers, and the bank would no longer fit the turf.
  const shore = blob(chance, 0, -8, half, deep, 0.1, 14);
  placed(ctx, { y: 20 }, () => paint(ctx, shore, '#5E6C8A'));
  paint(ctx, shore, turf, { shade: 0.4 });
}

function tomb(ctx: Context) {
  pine(ctx, -74, -22, 0.7, 1);
  paint(ctx, 'M-70-16C-66-128 66-128 70-16Z', '#8C9A8A');
  fill(ctx, 'M-22-14V-52Q0-76 22-52V-14Z', '#2A1430');
  gate(ctx, 0, -12, 0.8, { wall: '#9A8C84', roof: '#4A5A64' });
  for (const x of [-78, 58, 82]) paint(ctx, roundedBox(x - 9, -38, 18, 34, [9, 9, 1, 1]), '#C9C2B4');
  for (const x of [-44, 40])
    glowing(ctx, '#82E0B0', 12, () =>
      paint(ctx, `M${x} -92q12 16 0 22q-12-6 0-22Z`, '#9AF0D0', { contour: 0 }),
    );
}

function heaven(ctx: Context) {
  rays(ctx, 0, -80, [150, 110], 0.6);
  hall(ctx, 0, -20, 0.86, { wall: '#F0DDC0', roof: '#E8B23C' });
  for (const x of [-62, 62]) cloud(ctx, x, -4, 0.5, '#FFFAEE', 1);
  crane(ctx, 70, -150, 0.5, -1);
}

function demonLand(ctx: Context) {
  paint(ctx, 'M-92-14L-78-96L-56-62L-36-158L-8-110L20-184L46-98L70-130L92-14Z', '#54386E');
  glowing(ctx, '#FF6A3A', 14, () =>
    line(ctx, 'M20-170L12-130L26-108M-38-140L-46-96L-62-40M66-110L58-66L70-28', '#FF8A44', 3),
  );
  glowing(ctx, '#FF3F3F', 20, () => icon(ctx, 'daemon-skull', 0, -60, 84, ['#D84E3C', '#FFD0A0']));
}

function temple(ctx: Context) {
  // Index 4 is the fifth building, the tower with the pennants, so reordering `houses` would
  // change this isle.
  placed(ctx, { y: -14, stretchX: 0.72 }, houses[4]);
  for (const x of [-78, 78]) blossom(ctx, x, -10, 0.8, '#F6C468');
}

/** By map, from 0. */
const places = [
  { turf: '#8CA078', draw: tomb },
  { turf: '#E8EEF4', draw: heaven },
  { turf: '#7A5A86', draw: demonLand },
  { turf: '#D8C080', draw: temple },
];

export const isles: Picture = {
  width: WIDTH,
  height: HEIGHT,
  draw(ctx) {
    const chance = chanceOf(36);
    backdrop(ctx, WIDTH, HEIGHT, {
      hour: 'dawn',
      seed: 36,
      lake: true,
      landmark: 'none',
      horizon: HORIZON / HEIGHT,
    });
    waves(ctx, area(0, HORIZON + 30, WIDTH, HEIGHT), withAlpha('#FFFFFF', 0.1), 26);
    const middle = onPage(CENTRE);
    const spots = SPOTS.map(onPage);
    for (const { x, y } of spots) {
      // About one stone for every 30 of distance, without the two ends: 300 gives ten shares and
      // nine stones. Below 45 the count rounds to 1 or 0 and none is drawn.
      const stones = Math.round(Math.hypot(x - middle.x, y - middle.y) / 30);
      for (let stone = 1; stone < stones; stone++) {
        const share = stone / stones;
        paint(
          ctx,
          ellipse(
            middle.x + (x - middle.x) * share + (stone % 2) * 10,
            middle.y + (y - middle.y) * share,
            19,
            9,
          ),
          '#E6D4B0',
          { contour: 1 },
        );
      }
    }
    // The same index picks the place and the drawing, so `places` has to keep the order of
    // `SPOTS`.
    const drawPlace = (index: number) =>
      placed(ctx, spots[index], () => {
        isle(ctx, chance, places[index].turf);
        places[index].draw(ctx);
      });
    // These two go behind the middle isle and the other two in front of it, which settles who
    // covers whom where they overlap.
    [1, 2].forEach(drawPlace);
    placed(ctx, middle, () => {
      isle(ctx, chance, '#78B070', 128, 48);
      paint(ctx, ellipse(0, -2, 66, 22), '#E6D4B0', { contour: 1, shade: 0.4 });
      blossom(ctx, -96, -8, 0.8);
      // The post's arm ends at (84, -70), and the lantern is centred 16 below it so that its cord
      // begins just under the arm.
      line(ctx, 'M100-6V-70H84', '#4A2A34', 3.4);
      lantern(ctx, 84, -54);
    });
    [3, 0].forEach(drawPlace);
    for (const [x, y] of [
      [40, 560],
      [700, 500],
      [440, 850],
    ])
      cloud(ctx, x, y, 0.7, '#FFF6E2', 0.75);
    edgeShade(ctx, WIDTH, HEIGHT, 140, 420);
  },
};
