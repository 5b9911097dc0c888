/** `title/<resources>.png` (and `title/large/`), `icon/office/<rank>.png` and `icon/arms/<tier>.png`. */
import { EMBLEM, emblem, OFFICE, officeBadge, TITLE, title } from '../art/honours';
import { type Context, placed, sheet } from '../art/kit/brush';
import { twins } from '../art/kit/encode';
import { rowsOf } from '../figures/cast';
import { type Files, maker } from '../maker';

type Row = Record<string, string>;

const LARGE = 2;

const picture = (path: string, { width, height }: typeof TITLE, draw: (ctx: Context) => void, scale = 1) =>
  twins(`${path}.png`, (fineness) =>
    sheet(width * scale, height * scale, (ctx) => placed(ctx, { stretchX: scale }, draw), fineness),
  );

/** By table: the column that tells its pictures apart, and the files of a row. */
const tables: Record<string, [column: string, files: (row: Row) => Files]> = {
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
    (row) => picture(`icon/office/${row.rank}`, OFFICE, (ctx) => officeBadge(ctx, +row.rank, row['~icon'])),
  ],
  arms: [
    'type_num',
    (row) => picture(`icon/arms/${row.type_num}`, EMBLEM, (ctx) => emblem(ctx, +row.type_num, row['~icon'])),
  ],
};

export default maker<{ table: string; rows: Row[] }>({
  jobs: () =>
    Object.entries(tables).map(([table, [column]]) => ({
      name: table,
      args: { table, rows: rowsOf(table, column) },
    })),
  make: ({ table, rows }) => Object.assign({}, ...rows.map(tables[table][1])),
});
