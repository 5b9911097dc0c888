import type { StoredText } from '../../src/config/kinds';
import { ByteBuffer } from '../../src/formats/ByteBuffer';
import { type AnyKind, text } from '../../src/formats/kinds';
import type { Fields } from '../../src/formats/record';
import { type Check, like, whole, words } from './checks';
import type { Sheet } from './Sheet';

const largest: Record<string, number> = {
  u8: 0xff,
  u16: 0xffff,
  u32: 0xffffffff,
};

const isStored = (kind: AnyKind): kind is StoredText<unknown> => 'parse' in kind;

/** A sheet's rows as records. Their cells were checked when the content was built. */
export function readRows<T>(
  { rows }: Sheet,
  record: { readonly fields: Fields; new (values: object): T },
): T[] {
  const fields = Object.entries(record.fields);
  return rows.map(
    ({ cells }) =>
      new record(Object.fromEntries(fields.map(([name, kind]) => [name, fieldOf(cells[name], kind)]))),
  );
}

function fieldOf(cell: string, kind: AnyKind): unknown {
  if (isStored(kind)) return kind.parse(cell);
  return kind === text ? cell : Number(cell);
}

const number = like('whole number', /^-?\d+$/);

/** What a column may hold: as a field of a record, and as its feature declares. */
export function checkOf(kind: AnyKind, declared?: Check): Check {
  if (kind === text) return declared ?? words;
  if (isStored(kind)) {
    const isKept = kept(kind);
    if (!declared) return isKept;
    return (cell, known, row) => declared(cell, known, row) ?? (cell ? isKept(cell, known, row) : undefined);
  }
  const fits = whole(0, largest[kind.title]);
  // What the feature says of a wrong number tells more than the field's size.
  return (cell, known, row) =>
    number(cell, known, row) ?? declared?.(cell, known, row) ?? fits(cell, known, row);
}

/** It comes back from the client's tables as it was written. */
const kept =
  (kind: StoredText<unknown>): Check =>
  (cell) => {
    if (!cell) return 'the cell is empty';
    const bytes = new ByteBuffer();
    kind.write(bytes, kind.parse(cell));
    bytes.position = 0;
    return kind.format(kind.read(bytes)) === cell ? undefined : `"${cell}" can't be kept as ${kind.title}`;
  };
