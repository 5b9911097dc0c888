/**
 * The maps of the world, from the table of maps: `map/<res>/<res>.map`, the walk grid; `small<res>.jpg`, the preview;
 * and for those that are walked on `block/<n>.jpg`, the tiles. Fights have no map.
 */
import { MapTypeEnum } from '../../src/core/values/MapTypeEnum';
import { writeWalkGrid } from '../../src/formats/walkGrid';
import { ellipse, fill, placed, radial, sheet } from '../art/kit/brush';
import { encode } from '../art/kit/encode';
import { backdrop, type Hour } from '../art/land/backdrop';
import { Sheet } from '../data/Sheet';
import { type Files, maker } from '../maker';

/** The game blows a preview up forty times. */
const PREVIEW = { width: 50, height: 90 };

export default maker<Record<string, string> | null>({
  jobs: () => [
    { name: 'shadow', args: null },
    ...new Sheet('sample/tables/map.tsv').rows
      .filter(({ cells }) => Number(cells.type) !== MapTypeEnum.BATTLE)
      .map(({ cells }) => ({ name: `map/${cells.res}`, args: cells })),
  ],

  make(row): Files {
    if (!row) return { 'assets/other/shadow.png': encode(shadow()) };
    const { res } = row;
    const [cols, rows] = row['~cells'].split('x').map(Number);
    const preview = sheet(PREVIEW.width, PREVIEW.height, (ctx) =>
      backdrop(ctx, PREVIEW.width, 32, { hour: row['~hour'] as Hour, seed: Number(res), landmark: 'none' }),
    );
    return {
      [`map/${res}/${res}.map`]: writeWalkGrid(Array.from({ length: rows }, () => new Array(cols).fill(0))),
      [`map/${res}/small${res}.jpg`]: encode(preview),
    };
  },
});

const shadow = () =>
  sheet(50, 50, (ctx) =>
    placed(ctx, { x: 25, y: 25, stretchX: 1, stretchY: 0.4 }, () =>
      fill(
        ctx,
        ellipse(0, 0, 25),
        radial(ctx, 0, 0, 25, ['rgba(24,16,40,.4)', 'rgba(24,16,40,.25)', 'rgba(24,16,40,0)']),
      ),
    ),
  );
