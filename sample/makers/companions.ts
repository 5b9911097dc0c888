/**
 * The mounts and wings of all ranks: `mount/<res>_ui` and `_wait` and `wing/<res>_ui` as frame animations, with
 * `icon/mount/<res>.png` and `icon/wings/<res>.png`; and `mount/rider<sex>`, the role as it sits in a saddle.
 */
import { fill, radial, roundedBox, sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { cell } from '../art/parts/cell';
import { rowsOf } from '../figures/cast';
import { mountSize, rankedMount, rider } from '../figures/looks/rankedMounts';
import { rankedWing } from '../figures/looks/rankedWings';
import { wingPair } from '../figures/looks/wings';
import { buildFigure } from '../figures/rig/build';
import type { Figure } from '../figures/rig/types';
import { frameFiles, headOf, mountFiles, wingFiles } from '../figures/world';
import { maker } from '../maker';

interface Order {
  folder: 'mount' | 'wings';
  res: number;
  quality: number;
}

const ICON = 88;
const BEST_QUALITY = 6;
/** What a wing's icon shows: its middle and its size. */
const ONE_WING: Figure['portrait'] = [100, -245, 290];
/** Under every icon, so that no plumage is lost on the colour of its frame. */
const GROUND = ['#5A4A8E', '#261C44'];
const RIDER_SCALE = 0.6;
/** The treasure hunt's chest flies on the wings of a high rank. */
const CHEST_WINGS = { res: 3103, like: 12 };

function orders(folder: Order['folder'], table: string) {
  const looks = rowsOf(table, 'res_id');
  return looks.map((row, index) => ({
    name: `${folder}/${row.res_id}`,
    args: { folder, res: +row.res_id, quality: Math.ceil(((index + 1) * BEST_QUALITY) / looks.length) },
  }));
}

function riderFiles(sex: number) {
  const path = `mount/rider${sex}`;
  return frameFiles(buildFigure(path, rider(sex)), path, {
    animation: 'wait',
    count: 16,
    scale: RIDER_SCALE,
    dirs: 1,
  });
}

export default maker<Order | { sex: number } | typeof CHEST_WINGS>({
  jobs: () => [
    ...orders('mount', 'mounts'),
    ...orders('wings', 'wings'),
    ...[1, 2].map((sex) => ({ name: `rider${sex}`, args: { sex } })),
    { name: 'chestWings', args: CHEST_WINGS },
  ],

  make(order) {
    if ('sex' in order) return riderFiles(order.sex);
    if ('like' in order)
      return wingFiles(buildFigure('chestWings', wingPair(rankedWing(order.like))), order.res);
    const { folder, res, quality } = order;
    const figure = folder === 'mount' ? rankedMount(res) : wingPair(rankedWing(res));
    const built = buildFigure(`${folder}${res}`, figure);
    const picture = headOf(built, folder === 'mount' ? figure : { ...figure, portrait: ONE_WING });
    return {
      ...(folder === 'mount' ? mountFiles(built, res, mountSize(res)) : wingFiles(built, res)),
      ...twins(`icon/${folder}/${res}.png`, (fineness) =>
        sheet(
          ICON,
          ICON,
          (ctx) => {
            cell(ctx, 2, 2, ICON - 5, quality, undefined, { glow: false });
            const inside = roundedBox(8, 8, ICON - 17, ICON - 17, 8);
            fill(ctx, inside, radial(ctx, ICON / 2, ICON / 2, ICON / 2, GROUND));
            ctx.clip(inside);
            ctx.drawImage(picture, 6, 6, ICON - 13, ICON - 13);
          },
          fineness,
        ),
      ),
    };
  },
});
