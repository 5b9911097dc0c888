/** `title/<resources>.png` (and `title/large/`), `icon/office/<rank>.png` and `icon/arms/<tier>.png`. */
import { EMBLEM, EMBLEMS, emblem, OFFICE, OFFICES, officeBadge, TITLE, title } from '../art/honours';
import { type Context, placed, sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { rowsOf } from '../figures/cast';
import { type Files, maker } from '../maker';

type Row = Record<string, string>;

const LARGE = 2;

/** The tier, from 1, of a row that is this far up: however long the table, its last is the finest. */
const tierAt = (height: number, tiers: number) => 1 + Math.round(height * (tiers - 1));

const picture = (path: string, { width, height }: typeof TITLE, draw: (ctx: Context) => void, scale = 1) =>
  twins(`${path}.png`, (fineness) =>
    sheet(width * scale, height * scale, (ctx) => placed(ctx, { stretchX: scale }, draw), fineness),
  );

/** By table: the column that tells its pictures apart, and the files of a row, by how far up it is among all. */
const tables: Record<string, [column: string, files: (row: Row, height: number) => Files]> = {
  title: [
    'resources',
    (row) => {
      const draw = (ctx: Context) => title(ctx, row['~name'], row['~icon'], +row['~quality']);
      return {
        ...picture(`title/${row.resources}`, TITLE, draw),
        ...picture(`title/large/${row.resources}`, TITLE, draw, LARGE),
      };
    },
  ],
  office: [
    'rank',
    (row, height) =>
      picture(`icon/office/${row.rank}`, OFFICE, (ctx) =>
        officeBadge(ctx, tierAt(height, OFFICES), row['~icon']),
      ),
  ],
  arms: [
    'type_num',
    (row, height) =>
      picture(`icon/arms/${row.type_num}`, EMBLEM, (ctx) =>
        emblem(ctx, tierAt(height, EMBLEMS), row['~icon']),
      ),
  ],
};

export default maker<{ table: string; rows: Row[] }>({
  jobs: () =>
    Object.entries(tables).map(([table, [column]]) => ({
      name: table,
      args: { table, rows: rowsOf(table, column) },
    })),
  make: ({ table, rows }) =>
    Object.assign(
      {},
      ...rows.map((row, index) => tables[table][1](row, index / Math.max(1, rows.length - 1))),
    ),
});
