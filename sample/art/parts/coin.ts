/** The three currencies: copper with a square hole, gold, and violet stones. */
import {
  type Context,
  ellipse,
  fill,
  innerEdge,
  line,
  linear,
  outline,
  placed,
  radial,
  roundedBox,
  shadowed,
} from '../kit/brush';
import { withAlpha } from '../kit/colour';
import type { Area } from './area';
import { buttonTones } from './palette';

/**
 * Paints currency pieces and the pill that carries them, straight onto the given context, so each
 * later layer covers the earlier ones. The two metals share one drawing fed by a table of tones,
 * while the stone has a drawing of its own in fixed units that is scaled to size. The pill is laid
 * down first; its coin and its button then go over the two ends, both measured from the pill's
 * height. No amount is written here.
 */
export type Currency = 'copper' | 'gold' | 'stone';

/**
 * `ringRadius` is a part of the diameter, so 0.33 puts the ring about two thirds of the way from
 * the centre to the edge.
 */
const metal = {
  copper: {
    rim: '#4A2214',
    body: ['#FFE6CC', '#E09A62', '#9C522A'],
    ring: '#7A3C1C',
    ringRadius: 0.33,
    hole: '#6A2E14',
  },
  gold: {
    rim: '#6A3410',
    body: ['#FFFCE0', '#FFD858', '#E0901E'],
    ring: '#B46A16',
    ringRadius: 0.34,
    hole: '#A8580E',
  },
} as const;

/** `size` is the coin's diameter. */
export function coin(ctx: Context, x: number, y: number, size: number, kind: Currency) {
  // Stone has no entry in `metal`, so it must leave before the lookup below.
  if (kind === 'stone') return violetStone(ctx, x, y, size);
  const { rim, body, ring, ringRadius, hole } = metal[kind];
  shadowed(ctx, { colour: 'rgba(40,10,20,.5)', blur: 3, down: 1.5 }, () =>
    fill(ctx, ellipse(x, y, size / 2), rim),
  );
  const spot = [x - size * 0.15, y - size * 0.18] as const;
  // The body ends at 0.455 of the size and the disc under it at 0.5, so a coin of 100 keeps a rim
  // 4.5 wide.
  fill(ctx, ellipse(x, y, size * 0.455), radial(ctx, x, y, size * 0.5, body, { spot }));
  outline(ctx, ellipse(x, y, size * ringRadius), ring, size * 0.05);
  fill(ctx, roundedBox(x - size * 0.11, y - size * 0.11, size * 0.22, size * 0.22, 1), hole);
}

function violetStone(ctx: Context, x: number, y: number, size: number) {
  // The stone is drawn around (0, 0) in its own units; a size of 68 gives a factor of 2, so its
  // half width of 12 becomes 24.
  placed(ctx, { x, y, stretchX: size / 34 }, () => {
    const shape = 'M0-16L12-6L9 11L0 16L-10 10L-12-6Z';
    shadowed(ctx, { colour: 'rgba(40,10,50,.55)', blur: 3, down: 1.5 }, () => line(ctx, shape, '#3A125A', 3));
    fill(ctx, shape, linear(ctx, [-8, -14, 8, 14], ['#F3D4FF', '#B060F0', '#5A24B4']));
    fill(ctx, 'M0-16L-12-6L-4-4Z', withAlpha('#FFFFFF', 0.75));
    fill(ctx, 'M-4-4L-12-6L-10 10L-2 5Z', withAlpha('#FFFFFF', 0.3));
    fill(ctx, 'M12-6L4-3L-2 5L9 11Z', withAlpha('#3A0E7A', 0.4));
  });
}

/** The pill that shows how much of a currency there is; `plus` draws the button to get more. */
export function moneyPlate(ctx: Context, { x, y, width, height }: Area, kind?: Currency, plus = true) {
  const shape = roundedBox(x, y, width, height, height / 2);
  fill(ctx, shape, linear(ctx, [0, y, 0, y + height], ['rgba(30,12,32,.86)', 'rgba(64,30,58,.82)']));
  innerEdge(ctx, shape, 'rgba(0,0,0,.6)', { down: 2, blur: 3 });
  outline(ctx, shape, linear(ctx, [x, y, x, y + height], ['#F6CF7C', '#8A5420']), 1.5);
  // The coin is larger than the pill is high: at height 50 it measures 56 and stands out 3 above
  // and below and 6 at the left.
  if (kind) coin(ctx, x + height * 0.44, y + height / 2, height * 1.12, kind);
  if (plus) smallPlus(ctx, x + width - height * 0.46, y + height / 2, height * 0.37);
}

function smallPlus(ctx: Context, x: number, y: number, radius: number) {
  // The fourth tone of the button, its lip, is left out here.
  const [light, middle, deep] = buttonTones.main;
  fill(
    ctx,
    ellipse(x, y, radius),
    radial(ctx, x, y, radius, [light, middle, deep], { spot: [x - radius * 0.25, y - radius * 0.34] }),
  );
  outline(ctx, ellipse(x, y, radius), '#F8D88A', 1.4);
  const arm = radius * 0.45;
  line(ctx, `M${x - arm} ${y}H${x + arm}M${x} ${y - arm}V${y + arm}`, '#FFFFFF', Math.max(2, radius * 0.25));
}
