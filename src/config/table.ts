import { type Fields, type RecordClass, record } from '../formats/record';

/** A record class that knows which table of the data archive its records stand in. */
export interface TableClass<F extends Fields = Fields> extends RecordClass<F> {
  readonly table: string;
}

/**
 * Declares a configuration record by the name of its table and its fields in stored order, which are also the columns
 * of the table's sheet: `export class RedPackageVo extends table('redbox', { id: u8, num_max: u16, yb_max: u32 }) {}`
 */
export function table<const F extends Fields>(name: string, fields: F): TableClass<F> {
  return Object.assign(record(fields), { table: name });
}
