/** The forms of the data files that the client fetches, for those who read them and those who make them. */
import { ByteBuffer } from './ByteBuffer';
import { list, text, u16 } from './kinds';
import { record } from './record';

/** The data archive (`allData.data`, little-endian): a 16-bit count of tables, each a name, a 32-bit length, its bytes. */
export function writeArchive(tables: Iterable<readonly [name: string, table: Uint8Array]>): Uint8Array {
  const all = [...tables];
  const bytes = new ByteBuffer(undefined, true);
  bytes.writeU16(all.length);
  for (const [name, table] of all) {
    bytes.writeText(name);
    bytes.writeU32(table.length);
    bytes.writeBytes(table);
  }
  return bytes.data;
}

/** The tables by name, each with bytes of its own. It fails on a file that ends too early. */
export function readArchive(data: ArrayBuffer | Uint8Array): Map<string, ByteBuffer> {
  const bytes = new ByteBuffer(data, true);
  const tables = new Map<string, ByteBuffer>();
  for (let left = bytes.readU16(); left > 0; left--) {
    const name = bytes.readText();
    tables.set(name, new ByteBuffer(bytes.readBytes(bytes.readU32()).slice(), true));
  }
  return tables;
}

/** A row of `client_language.data` and of `name.data`; both are written and read as a table, little-endian. */
export class NumberedText extends record({ id: u16, text }) {}

/** The sensitive words (`sensitive_word.data`, big-endian, deflated). */
export const words = list(text);

/** The help for a command of the operators' console: its word, a title, and how it is used. */
export class GMTableVo extends record({ key: text, keyName: text, info: text }) {}

/** All of it (`gm.data`, big-endian, deflated). */
export const consoleHelp = list(GMTableVo);

/**
 * The version file (`version.data`, big-endian, deflated): the version of all files, then a path and its version for
 * every file that has one of its own, up to the end.
 */
export function writeVersions(version: string, files: Iterable<readonly [path: string, version: string]>) {
  const bytes = new ByteBuffer();
  bytes.writeText(version);
  for (const [path, own] of files) {
    bytes.writeText(path);
    bytes.writeText(own);
  }
  return bytes.data;
}

export function readVersions(bytes: ByteBuffer): { version: string; files: Map<string, string> } {
  const version = bytes.readText();
  const files = new Map<string, string>();
  while (bytes.bytesAvailable) files.set(bytes.readText(), bytes.readText());
  return { version, files };
}
