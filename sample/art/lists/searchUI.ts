/** The tavern: its room by lamplight, and the back of its cards. */
import { CARD } from '../../../src/layouts/modules/searchUI/searchUIUI';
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
  radial,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import { backdrop } from '../land/backdrop';
import { area } from '../parts/area';
import { icon } from '../parts/icon';
import { corners, goldRim, waves } from '../parts/ornament';
import type { Picture, Pictures } from '../picture';
import { jar, lantern } from '../scenes/houses';

const FLOOR = 560;

function wall(ctx: Context) {
  fillBox(ctx, 0, 0, 720, FLOOR, linear(ctx, [0, 100, 0, FLOOR], ['#4A2438', '#A8683E']));
  const window = ellipse(360, 370, 168);
  within(ctx, window, () =>
    placed(ctx, { x: 180, y: 190 }, () =>
      backdrop(ctx, 360, 360, { hour: 'night', seed: 15, horizon: 0.84, lake: true, landmark: 'bridge' }),
    ),
  );
  outline(ctx, window, '#4A2426', 18);
  outline(ctx, ellipse(360, 370, 160), goldRim(ctx, 190, 200, 530, 540), 3);
  for (const left of [24, 556])
    for (const y of [390, 466, 542]) {
      for (const place of [0, 1, 2]) jar(ctx, left + 26 + place * 44, y, 1.1 + ((place + y) % 3) * 0.14);
      paint(ctx, roundedBox(left, y, 140, 10, 2), '#6A3A2A');
    }
  for (const x of [0, 164, 534, 698]) paint(ctx, roundedBox(x, 90, 22, FLOOR - 84, 2), '#9A2E2A');
  paint(ctx, roundedBox(-10, 96, 740, 30, 2), '#5A2A2C');
  for (const x of [94, 626]) {
    line(ctx, `M${x} 126V230`, '#E6AE46', 2);
    lantern(ctx, x, 262, 3.6);
  }
}

function floor(ctx: Context) {
  fillBox(ctx, 0, FLOOR, 720, 720, linear(ctx, [0, FLOOR, 0, 1280], ['#8A5234', '#3A1C2A']));
  for (let plank = -8; plank <= 8; plank++)
    line(ctx, `M${360 + plank * 52} ${FLOOR}L${360 + plank * 130} 1280`, withAlpha('#2A1420', 0.35), 2);
  line(ctx, `M0 ${FLOOR}H720`, '#4A2426', 8);
  const rug = ellipse(360, 800, 344, 226);
  paint(ctx, rug, '#25606A', {
    shade: 0.4,
    pattern: () => waves(ctx, area(0, 560, 720, 480), withAlpha('#BFEFE0', 0.1), 30),
  });
  for (const inset of [12, 28])
    outline(
      ctx,
      ellipse(360, 800, 344 - inset, 226 - inset),
      goldRim(ctx, 20, 570, 700, 1030),
      inset > 20 ? 1.5 : 4,
    );
}

const room: Picture = {
  width: 720,
  height: 1280,
  draw(ctx) {
    wall(ctx);
    floor(ctx);
    fillBox(
      ctx,
      0,
      0,
      720,
      1280,
      radial(ctx, 340, 560, 760, [
        [0, withAlpha('#FFD98C', 0.16)],
        [0.5, withAlpha('#2A1430', 0)],
        [1, withAlpha('#2A1430', 0.7)],
      ]),
    );
  },
};

/** Around (0, 0). */
function cardBack(ctx: Context) {
  const [width, height] = [CARD.width - 10, CARD.height - 14];
  const inside = area(-width / 2, -height / 2, width, height);
  const shape = roundedBox(inside.x, inside.y, width, height, 14);
  shadowed(ctx, { blur: 4, down: 3 }, () => fill(ctx, shape, '#821C2C'));
  fill(
    ctx,
    shape,
    linear(ctx, [inside.x, inside.y, width / 2, height / 2], ['#E0583E', '#A82A30', '#6A1830']),
  );
  within(ctx, shape, () => waves(ctx, inside, withAlpha('#FFD98C', 0.16), 20));
  outline(ctx, shape, goldRim(ctx, inside.x, inside.y, width / 2, height / 2), 4);
  corners(ctx, area(inside.x + 7, inside.y + 7, width - 14, height - 14), 0.6);
  paint(ctx, ellipse(0, 0, 48), '#43213F');
  outline(ctx, ellipse(0, 0, 48), goldRim(ctx, -48, -48, 48, 48), 3.4);
  icon(ctx, 'asian-lantern', 0, 0, 72, ['#F4C868', '#FFF0C0', '#E8654A']);
}

const fan: Picture = {
  width: 420,
  height: 300,
  draw(ctx) {
    for (const turn of [-32, 32, -16, 16, 0])
      placed(ctx, { x: 210, y: 330, turn }, () => placed(ctx, { y: -200, stretchX: 0.95 }, cardBack));
  },
};

export default {
  'searchUI/img_bg.jpg': room,
  'searchUI/img_xx.png': fan,
  'searchUI/btn_card.png': {
    ...CARD,
    draw: (ctx) => placed(ctx, { x: CARD.width / 2, y: CARD.height / 2 - 3 }, cardBack),
  },
} satisfies Pictures;
