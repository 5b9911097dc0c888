/** `icon/xianfu/<type>.png`: the castle's spirits, each with the tool of its trade. */
import { SPIRIT } from '../../src/layouts/modules/relicUI/relicUIUI';
import { type Context, ellipse, fill, line, paint, sheet } from '../art/kit/brush';
import { type Hex, withAlpha } from '../art/kit/colour';
import { twins } from '../art/kit/encode';
import { icon } from '../art/parts/icon';
import { maker } from '../maker';

const FACE = '#3A2030';

/** By type, from 0. */
const spirits: [body: Hex, tool: string][] = [
  ['#8CD0C8', 'war-pick'],
  ['#F6D890', 'wheat'],
  ['#B4DCFF', 'feather'],
  ['#B8E8A0', 'teapot'],
  ['#F6B8A0', 'claw-hammer'],
];

function spirit(ctx: Context, [body, tool]: (typeof spirits)[number]) {
  paint(
    ctx,
    'M14 72C12 20 80 20 80 68Q82 92 70 98Q62 90 54 100Q44 92 34 100Q28 92 10 98Q16 86 14 72Z',
    body,
    { light: 0.5 },
  );
  paint(ctx, 'M4 46L44 10L90 40Q50 54 4 46Z', '#E0B060');
  for (const x of [36, 60]) {
    fill(ctx, ellipse(x, 63, 4.5, 6), FACE);
    fill(ctx, ellipse(x - 1.4, 60.5, 1.8), '#FFFFFF');
    fill(ctx, ellipse(x + (x < 48 ? -9 : 9), 73, 6, 3.5), withAlpha('#F2607A', 0.5));
  }
  line(ctx, 'M43 73Q48 79 53 73', FACE, 2);
  icon(ctx, tool, 85, 80, 42, ['#F4C868', '#FFF6E0', '#A8603A']);
}

export default maker<number>({
  jobs: () => spirits.map((_, index) => ({ name: `spirit${index + 1}`, args: index })),
  make: (index) =>
    twins(`icon/xianfu/${index + 1}.png`, (fineness) =>
      sheet(SPIRIT, SPIRIT, (ctx) => spirit(ctx, spirits[index]), fineness),
    ),
});
