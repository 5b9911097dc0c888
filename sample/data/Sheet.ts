import { readFileSync } from 'node:fs';
import { BuildFault } from '../BuildFault';

/** A row of a sheet: its cells by column, and the place that an error names. */
export interface Row {
  cells: Record<string, string>;
  place: string;
}

/**
 * A sheet of the sample content: a file of lines, cells parted by tabs, the first line naming the columns. Columns
 * that begin with `~` are not for the client: art, notes and what the server needs to know.
 */
export class Sheet {
  readonly columns: string[];
  readonly rows: Row[];

  constructor(readonly file: string) {
    const [head, ...lines] = textOf(file).split(/\r?\n/).map(cellsOf);
    const columns = head.slice(0, head.findLastIndex(Boolean) + 1);
    this.columns = columns;
    this.rows = lines.flatMap((cells, index) => {
      const place = `${file}:${index + 2}`;
      if (!cells.some(Boolean)) return [];
      if (cells.some((cell) => /^"[^"]*$/.test(cell)))
        throw new BuildFault(`${place}: a quote is opened and not closed; no cell can hold a line break`);
      if (columns.length > 1 && cells.length === 1 && cells[0].includes(' '))
        throw new BuildFault(`${place}: spaces part its cells in place of tabs`);
      if (cells.slice(columns.length).some(Boolean))
        throw new BuildFault(`${place}: more cells than columns`);
      return { place, cells: Object.fromEntries(columns.map((name, at) => [name, cells[at] ?? ''])) };
    });
  }
}

function textOf(file: string): string {
  const bytes = readFileSync(file);
  try {
    return new TextDecoder('utf-8', { fatal: true }).decode(bytes);
  } catch {
    throw new BuildFault(`${file}: save it as UTF-8 text`);
  }
}

/** Spreadsheets put cells with commas in quotes, and double those that are in them. */
const cellsOf = (line: string): string[] =>
  line
    .split('\t')
    .map((cell) => cell.replace(/^"(.*)"$/, (_, inside) => inside.replaceAll('""', '"')).trim());
