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
    const [head, ...lines] = readFileSync(file, 'utf8').replace(/\r/g, '').split('\n');
    this.columns = head.split('\t');
    this.rows = lines
      .map((line, index) => {
        const cells = line.split('\t');
        const place = `${file}:${index + 2}`;
        if (line && cells.length > this.columns.length)
          throw new BuildFault(`${place}: more cells than columns`);
        return {
          place,
          cells: Object.fromEntries(this.columns.map((name, at) => [name, cells[at] ?? ''])),
        };
      })
      .filter((_, index) => lines[index]);
  }
}
