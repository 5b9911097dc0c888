import { afterEach, expect, test } from 'vitest';
import { ByteBuffer, DataEnd } from '../../../src/formats/ByteBuffer';
import {
  NumberedText,
  readArchive,
  readVersions,
  writeArchive,
  writeVersions,
} from '../../../src/formats/dataFiles';
import { f64, list, text, u8, u16, u32, u64 } from '../../../src/formats/kinds';
import { reply, request } from '../../../src/formats/message';
import { PacketBase } from '../../../src/formats/PacketBase';
import { readTable, record, writeTable } from '../../../src/formats/record';
import { Rqst10402 } from '../../../src/protocol/crossServer';
import { Rqst10003 } from '../../../src/protocol/login';
import { Rqst10001 } from '../../../src/protocol/role';

class Row extends record({ id: u16, name: text, power: u64, marks: list(u8) }) {}
class Rqst1 extends request(1, ['text', text], ['rows', list(Row)], ['part', f64], ['end', u32]) {}
class Rspd1 extends reply(1, { text, rows: list(Row), part: f64, end: u32 }) {}

const hex = (bytes: Uint8Array) => Buffer.from(bytes).toString('hex');

function frameOf(message: PacketBase): Uint8Array | undefined {
  let frame: Uint8Array | undefined;
  PacketBase.routes.main = (bytes) => {
    frame = bytes.data.slice();
    bytes.clear();
  };
  message.send();
  return frame;
}

afterEach(() => {
  PacketBase.refused = () => {};
});

test.each([
  ['a message without fields', new Rqst10003(), '00042713'],
  ['a text by its length in bytes', new Rqst10001(1, '云', 2), '000b2711010003e4ba9102'],
  ['a value wider than its field', new Rqst10402(300), '000528a22c'],
  [
    'a 64-bit number with the high word first, an empty list',
    new Rqst1('', [new Row({ id: 1, power: 4294967301 })], 1.5, 7),
    '002200010000000100010000000000010000000500003ff800000000000000000007',
  ],
])('a frame holds %s', (_, message, bytes) => {
  expect(hex(frameOf(message)!)).toBe(bytes);
  expect(frameOf(message), 'a message goes out once').toBeUndefined();
});

test('a reply reads what a request wrote, however long', () => {
  const rows = Array.from({ length: 900 }, (_, id) => {
    const name = `\uFEFF云${'中'.repeat(id % 9)}`;
    return new Row({ id, name, power: 2 ** 53 - id, marks: [id % 256] });
  });
  const frame = frameOf(new Rqst1('甲', rows, -0.25, 4294967295))!;
  const bytes = new ByteBuffer(frame);
  expect([bytes.readU16(), bytes.readU16()]).toEqual([frame.length, 1]);
  const rspd = new Rspd1();
  rspd.readFromByte(bytes);
  expect(rspd).toEqual({ text: '甲', rows, part: -0.25, end: 4294967295 });
  expect(bytes.bytesAvailable).toBe(0);
});

test.each([
  ['text', [], '中'.repeat(21846)],
  ['list', new Array(0x10000).fill(new Row()), ''],
  ['frame', new Array(9000).fill(new Row()), ''],
])('a %s that the protocol cannot carry is refused, not cut', (_, rows, long) => {
  const refused: number[] = [];
  PacketBase.refused = (id) => refused.push(id);
  expect(frameOf(new Rqst1(long, rows, 0, 0))).toBeUndefined();
  expect(refused).toEqual([1]);
});

test('a table and the archive are little-endian, and end where their bytes end', () => {
  const table = new ByteBuffer(undefined, true);
  writeTable(table, NumberedText, [{ id: 0x0102, text: '级' }]);
  expect(hex(table.data)).toBe('010002010300e7baa7');

  const file = writeArchive([
    ['language', table.data],
    ['empty', new Uint8Array()],
    ['language', table.data],
  ]);
  expect(hex(file.subarray(0, 2))).toBe('0300');
  const tables = readArchive(file);
  expect([...tables.keys()]).toEqual(['language', 'empty']);
  expect(readTable(tables.get('language')!, NumberedText)).toEqual([{ id: 0x0102, text: '级' }]);
  expect(tables.get('empty')!.length).toBe(0);
  expect(() => readArchive(file.subarray(0, -1))).toThrow(DataEnd);
});

test('the version file lists paths up to its end', () => {
  const files = [
    ['ui/a.atlas', '7'],
    ['ui/b.atlas', ''],
  ] as const;
  expect(readVersions(new ByteBuffer(writeVersions('42', files)))).toEqual({
    version: '42',
    files: new Map(files),
  });
});
