import type { StoredText } from '../../src/config/kinds';
import { type AnyKind, text } from '../../src/formats/kinds';
import type { Fields } from '../../src/formats/record';
import type { Sheet } from './Sheet';

const largest: Record<string, number> = {
  u8: 0xff,
  u16: 0xffff,
  u32: 0xffffffff,
  u64: Number.MAX_SAFE_INTEGER,
};

/** A sheet's rows as records, each cell checked against its field. */
export function readRows<T>(
  sheet: Sheet,
  record: { readonly fields: Fields; new (values: object): T },
  mistakes: string[],
): T[] {
  const fields = Object.entries(record.fields);
  const columns = sheet.columns.filter((name) => !name.startsWith('~'));
  const wanted = fields.map(([name]) => name);
  if (columns.join() !== wanted.join()) {
    mistakes.push(`${sheet.file}:1: the columns are ${columns}, but the record has ${wanted}`);
    return [];
  }
  return sheet.rows.map(({ cells, place }) => {
    const values: Record<string, unknown> = {};
    for (const [name, kind] of fields) {
      const mistake = () => mistakes.push(`${place}: ${name}: "${cells[name]}" is no ${kind.title}`);
      values[name] = fieldValue(cells[name], kind, mistake);
    }
    return new record(values);
  });
}

function fieldValue(cell: string, kind: AnyKind, mistake: () => void): unknown {
  if (kind === text) return cell;
  if ('parse' in kind) {
    const { parse, format } = kind as StoredText<unknown>;
    const value = parse(cell);
    if (cell && format(value) !== cell) mistake();
    return value;
  }
  const value = Number(cell);
  if (!Number.isInteger(value) || value < 0 || value > largest[kind.title]) mistake();
  return value;
}
