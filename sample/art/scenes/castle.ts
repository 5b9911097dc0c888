/** The castle and its seven workshops. Each is drawn with its doorstep on (0, 0). */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  glowing,
  line,
  paint,
  placed,
  radial,
  roundedBox,
} from '../kit/brush';
import { type Hex, withAlpha } from '../kit/colour';
import { eaves, gate, hall, pagoda } from '../land/landmarks';
import { crane } from '../land/sky';
import { icon } from '../parts/icon';
import { blossom, cottage, houses, jar, lantern } from './houses';

/**
 * Builds a castle and a list of workshop drawings out of shared pieces such as walls, pagodas,
 * cottages and lanterns. Each function paints from back to front around the origin, upwards into
 * negative y, so later calls hide the feet of earlier ones. Three of the workshops share one shed
 * and differ in roof colour, tool and what stands beside it.
 */
const STONE = '#B9A68C';
const WOOD = ['#A8603A', '#E6B87A', '#6E655F'];

/**
 * The battlements are painted first and reach 3 below the wall's top, so the wall covers their
 * lower edge. The foot is 5 wider than the top on each side.
 */
function wall(ctx: Context, x: number, half: number, height: number) {
  for (let left = x - half; left < x + half - 8; left += 18)
    paint(ctx, roundedBox(left + 2, -height - 9, 12, 12, 1), STONE, { contour: 1 });
  paint(ctx, `M${x - half - 5} 0L${x - half} ${-height}H${x + half}L${x + half + 5} 0Z`, STONE, {
    pattern() {
      for (let y = 11; y < height; y += 11) {
        line(ctx, `M${x - half - 5} ${-y}h${2 * half + 10}`, withAlpha('#5E3420', 0.25), 1);
        // Courses are 11 high, so y is odd and even by turns and every other course shifts its
        // joints by 11, half a stone. An even course height would line the joints up.
        for (let left = x - half + (y % 2) * 11; left < x + half; left += 22)
          line(ctx, `M${left} ${-y}v11`, withAlpha('#5E3420', 0.25), 1);
      }
    },
  });
}

export function keep(ctx: Context) {
  // The long wall comes first, then the towers, each with a wall as high as its pagoda stands. The
  // hall stands at 70, and the front wall of that height is painted after it.
  wall(ctx, 0, 135, 44);
  for (const x of [-126, 126]) {
    pagoda(ctx, x, -62, 0.7, 2, { roof: '#A8402E', wall: '#E8C890' });
    wall(ctx, x, 27, 62);
  }
  hall(ctx, 0, -70, 0.8, { wall: '#B23A30', roof: '#D69A36' });
  wall(ctx, 0, 72, 70);
  paint(ctx, 'M-24 0V-30Q0-66 24-30V0Z', '#6A3430', {
    fill: radial(ctx, 0, -8, 50, ['#FFE9A0', '#E8862E', '#6A3430']),
  });
  for (const x of [-44, 44]) lantern(ctx, x, -40);
}

function smoke(ctx: Context, x: number, y: number) {
  // Puffs drift right, grow and fade: the third lies 18 across and 28 up, with radius 13 and
  // strength 0.35.
  for (const puff of [0, 1, 2])
    fill(ctx, ellipse(x + puff * 9, y - puff * 14, 7 + puff * 3), withAlpha('#FFF6E0', 0.75 - puff * 0.2));
}

/** An open shed with its trade's tool in the lamplight. */
function shed(ctx: Context, roof: Hex, tool: string, colours: readonly Hex[]) {
  fill(ctx, ellipse(4, 0, 76, 10), withAlpha('#1E0A24', 0.3));
  // The lamplight must precede the tool, and the eaves follow the posts to cover their tops.
  fillBox(ctx, -52, -70, 104, 66, radial(ctx, 0, -36, 70, ['#FFF0C0', '#E8A860']));
  paint(ctx, roundedBox(-64, -7, 128, 9, 2), STONE, { contour: 1 });
  icon(ctx, tool, 0, -34, 56, colours);
  for (const x of [-56, 48]) paint(ctx, roundedBox(x, -72, 8, 66, 1), '#8A4A30', { contour: 1 });
  eaves(ctx, -70, 70, 38, 30, roof, 1);
  lantern(ctx, 68, -52, 0.8);
}

function teaRows(ctx: Context) {
  // The farthest row comes first, so nearer bushes overlap it. Only the middle row has an odd y
  // and takes the lighter green.
  for (const [y, half] of [
    [-34, 40],
    [-17, 60],
    [0, 80],
  ])
    for (let x = -half; x <= half; x += 20)
      paint(ctx, ellipse(x, y - 6, 15, 12), y % 2 ? '#5CBA62' : '#3F9A5E', { contour: 0.8 });
}

/** By the building's number, from 1. */
export const workshops: ((ctx: Context) => void)[] = [
  (ctx) => placed(ctx, { stretchX: 0.68 }, houses[2]),
  (ctx) => {
    // Chimney and smoke precede the cottage, which then hides the chimney's foot.
    paint(ctx, roundedBox(34, -100, 16, 50, 2), STONE);
    smoke(ctx, 44, -108);
    cottage(ctx, 0, 0, 1.7, '#C08A38');
    icon(ctx, 'wheat', -70, -22, 50, ['#F4C868', '#C08A38']);
  },
  (ctx) => {
    blossom(ctx, -62, -2, 1.1);
    shed(ctx, '#3E86BE', 'nest-birds', ['#C08A58', '#9AD4FF', '#FFF6E0']);
    crane(ctx, 70, -112, 0.5, -1);
  },
  (ctx) => {
    shed(ctx, '#2F8578', 'teapot', ['#3FA07A', '#BFEFC0']);
    jar(ctx, -70, 4);
  },
  (ctx) => {
    shed(ctx, '#5E6C8A', 'anvil', ['#6E7C94', '#CBD8E0']);
    icon(ctx, 'cartwheel', -68, -20, 48, WOOD);
  },
  (ctx) => {
    glowing(ctx, '#FFB25A', 18, () => icon(ctx, 'wolf-head', 0, -36, 58, ['#F0862E', '#FFE9A0']));
    gate(ctx, 0, 0, 1.1, { roof: '#4C2390' });
    for (const x of [-62, 62]) lantern(ctx, x, -30);
  },
  (ctx) => {
    pagoda(ctx, 0, -40, 0.8, 2, { roof: '#7A4AB0', wall: '#F0DDC0' });
    teaRows(ctx);
  },
];
