/**
 * The maps of the world, from the table of maps: `map/<res>/<res>.map`, the walk grid; `small<res>.jpg`, the preview;
 * and for those that are walked on `block/<n>.jpg`, the tiles. Fights have no map.
 */

import { CELL, TILE, writeWalkGrid } from '../../src/formats/walkGrid';
import { MapTypeEnum } from '../../src/protocol/scene';
import { type Canvas, ellipse, fill, fillBox, linear, placed, radial, sheet } from '../art/kit/brush';
import { mix } from '../art/kit/colour';
import { encode } from '../art/kit/encode';
import { type Hour, hours } from '../art/land/backdrop';
import type { Cut } from '../art/land/hills';
import { Sheet } from '../data/Sheet';
import { type Files, maker } from '../maker';
import { drawMap } from '../maps/picture';
import { outlineOf, planOf } from '../maps/plan';

type Row = Record<string, string>;

/** The game blows a preview up forty times, more or less on wide stages; a stage shows this many of its rows. */
const PREVIEW = { width: 50, height: 90, seen: 32 };
const TILE_QUALITY = 86;

export default maker<Row | null>({
  jobs: () => [
    { name: 'shadow', args: null },
    ...new Sheet('sample/tables/map.tsv').rows
      .filter(({ cells }) => Number(cells.type) !== MapTypeEnum.BATTLE)
      .map(({ cells }) => ({ name: `map/${cells.res}`, args: cells })),
  ],

  make(row): Files {
    if (!row) return { 'assets/other/shadow.png': encode(shadow()) };
    const files = Number(row.type) === MapTypeEnum.ASSIST ? idleMap(row) : walkedMap(row);
    return Object.fromEntries(Object.entries(files).map(([name, file]) => [`map/${row.res}/${name}`, file]));
  },
});

/** The idle screen draws these maps itself; they need only an open walk grid and a placeholder in their colours. */
function idleMap(row: Row): Files {
  const { cols, rows } = outlineOf(row);
  const { sky, tint, strength } = hours[row['~hour'] as Hour];
  const colours = [...sky, mix('#74B070', tint, strength), '#26203E'];
  const preview = sheet(PREVIEW.width, PREVIEW.height, (ctx) =>
    fillBox(ctx, 0, 0, PREVIEW.width, PREVIEW.height, linear(ctx, [0, 0, 0, PREVIEW.seen], colours)),
  );
  return {
    [`${row.res}.map`]: writeWalkGrid(Array.from({ length: rows }, () => new Array(cols).fill(0))),
    [`small${row.res}.jpg`]: encode(preview),
  };
}

function walkedMap(row: Row): Files {
  const outline = outlineOf(row);
  const plan = planOf(outline);
  const drawn = sheet(plan.cols * CELL, plan.rows * CELL, (ctx) =>
    drawMap(ctx, plan, row['~hour'] as Hour, row['~hills'] as Cut, outline.seed),
  );
  const preview = sheet(PREVIEW.width, PREVIEW.height, (ctx) => {
    ctx.imageSmoothingQuality = 'high';
    ctx.drawImage(drawn, 0, 0, PREVIEW.width, PREVIEW.height);
  });
  return {
    [`${row.res}.map`]: writeWalkGrid(plan.grid),
    [`small${row.res}.jpg`]: encode(preview),
    ...Object.fromEntries(
      tilesOf(drawn).map((tile, key) => [`block/${key}.jpg`, encode(tile, TILE_QUALITY)]),
    ),
  };
}

/** Row by row; those at the right and lower edge are as large as what is left. */
function tilesOf(whole: Canvas): Canvas[] {
  const pixels = whole.getContext('2d');
  const tiles: Canvas[] = [];
  for (let y = 0; y < whole.height; y += TILE)
    for (let x = 0; x < whole.width; x += TILE) {
      const [width, height] = [Math.min(TILE, whole.width - x), Math.min(TILE, whole.height - y)];
      tiles.push(
        sheet(width, height, (ctx) => ctx.putImageData(pixels.getImageData(x, y, width, height), 0, 0)),
      );
    }
  return tiles;
}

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
