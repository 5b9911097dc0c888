/** The street on a night of feasting; a red packet, and the coin that seals it before and after the grab. */
import { PACKET } from '../../../src/layouts/modules/redpocketUI/redpoketmainUIUI';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  line,
  linear,
  outline,
  paint,
  placed,
  roundedBox,
  shadowed,
  TRIM,
  within,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { type Hex, withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write } from '../kit/text';
import { backdrop } from '../land/backdrop';
import { skyLantern } from '../land/sky';
import { area } from '../parts/area';
import { coin } from '../parts/coin';
import { corners, goldRim, rays, waves } from '../parts/ornament';
import { goldWords, type Picture, type Pictures } from '../picture';
import { houses, lantern } from '../scenes/houses';

const envelope: Picture = {
  ...PACKET,
  draw(ctx) {
    const inside = area(4, 2, PACKET.width - 8, PACKET.height - 10);
    const shape = roundedBox(inside.x, inside.y, inside.width, inside.height, 16);
    const rim = goldRim(ctx, 0, 0, PACKET.width, PACKET.height);
    const edge = `M0 84Q${PACKET.width / 2} 160 ${PACKET.width} 84`;
    shadowed(ctx, { blur: 4, down: 3 }, () => fill(ctx, shape, '#821C2C'));
    fill(ctx, shape, linear(ctx, [0, 80, 0, PACKET.height], ['#C8342C', '#8E1E2E']));
    within(ctx, shape, () => {
      waves(ctx, inside, withAlpha('#FFD98C', 0.12), 20);
      const flap = linear(ctx, [0, 0, 0, 130], ['#F0704A', '#D8402E']);
      shadowed(ctx, { blur: 6, down: 4 }, () => fill(ctx, `${edge}V0H0Z`, flap));
      line(ctx, edge, rim, 3);
    });
    outline(ctx, shape, rim, 3);
    write(ctx, '福', PACKET.width / 2, 280, 48, TRIM, { align: 'center', face: font.brush });
    corners(ctx, area(inside.x + 6, inside.y + 6, inside.width - 12, inside.height - 12), 0.5);
  },
};

const sealed = (words: string, size: number, colour: Hex): Picture => ({
  width: 96,
  height: 96,
  draw(ctx) {
    shadowed(ctx, { blur: 3, down: 2 }, () => paint(ctx, ellipse(48, 46, 42), colour));
    outline(ctx, ellipse(48, 46, 41), goldRim(ctx, 6, 4, 90, 88), 4);
    placed(ctx, { y: -2 }, () => goldWords(words, size).draw(ctx, area(0, 0, 96, 96), 'normal'));
  },
});

/** A cord that sags across the picture, with lanterns on it. */
function garland(ctx: Context, top: number, sag: number, count: number, size: number) {
  line(ctx, `M0 ${top}Q360 ${top + 2 * sag} 720 ${top}`, TRIM, 2);
  for (let index = 0; index < count; index++) {
    const along = (index + 0.5) / count;
    lantern(ctx, along * 720, top + 4 * sag * along * (1 - along) + 13 * size, size);
  }
}

const street: Picture = {
  width: 720,
  height: 1280,
  draw(ctx, { width, height }) {
    const chance = chanceOf(6);
    const [hall, tavern, , pavilion] = houses;
    backdrop(ctx, width, height, { hour: 'dusk', seed: 62, horizon: 0.72, landmark: 'none' });
    const glow = [0.95, 0.8, 0.3, 0.35].map((alpha) => withAlpha('#5A1230', alpha));
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], glow));
    rays(ctx, 360, 480, [520, 380], 0.3);
    for (let lamp = 0; lamp < 26; lamp++)
      skyLantern(ctx, chance() * width, 290 + chance() * 480, 0.4 + chance() ** 2);
    garland(ctx, 760, 44, 11, 1.3);
    placed(ctx, { x: 360, y: 984, stretchX: 1.05 }, hall);
    placed(ctx, { x: 104, y: 1012, stretchX: 1.2 }, tavern);
    placed(ctx, { x: 616, y: 1012, stretchX: 1.2 }, pavilion);
    for (let piece = 0; piece < 22; piece++)
      coin(ctx, chance() * width, 300 + chance() * 480, 18 + chance() * 16, 'gold');
    for (const [x, y, size] of [
      [52, 170, 3.6],
      [132, 146, 2.4],
      [588, 146, 2.4],
      [668, 170, 3.6],
    ]) {
      line(ctx, `M${x} 90V${y}`, TRIM, 2);
      lantern(ctx, x, y, size);
    }
  },
};

export default {
  'redpocketUI/street.jpg': street,
  'redpocketUI/img_hbd.png': envelope,
  'redpocketUI/btn_qiang.png': sealed('抢', 52, '#F0A830'),
  'redpocketUI/img_bq.png': sealed('已抢', 30, '#6A1830'),
} satisfies Pictures;
