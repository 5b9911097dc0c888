/** A red packet, and the coin that seals it before and after the grab. */
import { PACKET } from '../../../src/layouts/modules/redpocketUI/redpoketmainUIUI';
import {
  ellipse,
  fill,
  line,
  linear,
  outline,
  paint,
  placed,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { area } from '../parts/area';
import { corners, goldRim, waves } from '../parts/ornament';
import { goldWords, type Picture, type Pictures } from '../picture';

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

export default {
  'redpocketUI/img_hbd.png': envelope,
  'redpocketUI/btn_qiang.png': sealed('抢', 52, '#F0A830'),
  'redpocketUI/img_bq.png': sealed('已抢', 30, '#6A1830'),
} satisfies Pictures;
