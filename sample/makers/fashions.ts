/**
 * The fashions: `player/<100 × sex + resources>_ui`, `wing/<resources>_ui`, `mount/<resources>_ui` and `_wait` as frame
 * animations; the heads of body fashions; `icon/fashion/<sex><id>.png` for a body, `icon/fashion/<id>.png` for the others.
 */
import { LookKind } from '../../src/protocol/scene';
import { type Canvas, sheet } from '../art/kit/brush';
import { encode, twins } from '../art/kit/encode';
import { cell } from '../art/parts/cell';
import { medallionCaption } from '../art/parts/medallion';
import { rowsOf } from '../figures/cast';
import { heroFigure } from '../figures/hero/figure';
import { FASHION_MOUNTS } from '../figures/looks/mounts';
import { outfit } from '../figures/looks/outfits';
import { FASHION_WINGS, wingPair } from '../figures/looks/wings';
import { buildFigure } from '../figures/rig/build';
import { frameFiles, headOf, medallionOf, mountFiles, wingFiles } from '../figures/world';
import { type Files, maker } from '../maker';

/**
 * Turns the rows of the fashion table into jobs, one for each sex of a body and a single one for
 * anything else, and each job into frame animations and an icon. The presence of a sex decides the
 * way: with one, make hands the order to body, without one it builds a wing or a mount. Either way
 * the figure is built first, because both the frames and the head on the icon are taken from that
 * build.
 */
interface Order {
  id: number;
  type: number;
  resources: number;
  head: number;
  name: string;
  quality: number;
  /** Only a body has one. */
  sex?: number;
}

const ICON = 96;

/**
 * Sex 2 and id 7 give 27.png; without a sex the prefix is empty and the file is 7.png. The caption
 * is drawn last so that it lies over the picture.
 */
function iconFiles({ id, sex, name, quality }: Order, picture: Canvas): Files {
  return twins(`icon/fashion/${sex ?? ''}${id}.png`, (fineness) =>
    sheet(
      ICON,
      ICON,
      (ctx) => {
        cell(ctx, 3, 3, ICON - 7, quality, undefined, { glow: false });
        ctx.drawImage(picture, 9, 7, ICON - 19, ICON - 19);
        medallionCaption(ctx, ICON / 2, ICON - 15, name, 20);
      },
      fineness,
    ),
  );
}

/**
 * Sex 2 with resources 5 gives player/205_ui. The head files are numbered by order.head instead,
 * and the icon by order.id.
 */
function body(order: Order, sex: number): Files {
  const path = `player/${100 * sex + order.resources}_ui`;
  const figure = heroFigure(outfit(order.resources, sex));
  const built = buildFigure(path, figure);
  const head = headOf(built, figure);
  return {
    ...frameFiles(built, path, { animation: 'idle_1', count: 12, scale: 1, dirs: 1 }),
    ...iconFiles(order, head),
    [`icon/head/f${100 * sex + order.head}.png`]: encode(head),
    [`icon/head/${100 * sex + order.head}.png`]: encode(medallionOf(built, figure)),
  };
}

export default maker<Order>({
  jobs: () =>
    rowsOf('base_fashion', 'id').flatMap((row) => {
      // Cells are text: without the plus, 100 * sex + '5' would join to '1005', and the strict
      // comparison with LookKind would fail.
      const order = {
        id: +row.id,
        type: +row.type,
        resources: +row.resources,
        head: +row.res_head,
        name: row.name,
        quality: +row['~quality'],
      };
      // The list holding undefined still yields one job; an empty list would drop wings and
      // mounts.
      const sexes = order.type === LookKind.BODY ? [1, 2] : [undefined];
      return sexes.map((sex) => ({ name: `${sex ?? ''}${order.id}`, args: { ...order, sex } }));
    }),

  make(order) {
    const { sex, type, resources } = order;
    if (sex) return body(order, sex);
    const isWing = type === LookKind.WING;
    const figure = isWing ? wingPair(FASHION_WINGS[resources]) : FASHION_MOUNTS[resources]();
    const built = buildFigure(order.name, figure);
    return {
      ...(isWing ? wingFiles : mountFiles)(built, resources),
      ...iconFiles(order, headOf(built, isWing ? figure : { ...figure, portrait: undefined })),
    };
  },
});
