import { zlibSync } from 'fflate';
import { beforeEach, expect, test } from 'vitest';
import { EquipRefineVo } from '../../../src/config/forging';
import { GeneralConfigVo } from '../../../src/config/heroes';
import { RedPackageConfigVo, RedPackageVo } from '../../../src/config/redPackets';
import { TipVo } from '../../../src/config/tips';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { Tables } from '../../../src/core/data/Tables';
import { GameConfig } from '../../../src/core/GameConfig';
import { Global } from '../../../src/core/Global';
import { trace } from '../../../src/engine/diagnostics/trace';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import { NumberedText, words, writeArchive } from '../../../src/formats/dataFiles';
import { writeTable } from '../../../src/formats/record';

const traced: string[] = [];
const files = new Map<string, ArrayBuffer>();
const cache = { getRes: (url: string) => files.get(url), clearRes: (url: string) => files.delete(url) };

function put(path: string, bytes: Uint8Array) {
  files.set(path, new Uint8Array(bytes).buffer);
}

function table<T>(kind: { write(bytes: ByteBuffer, value: T): void }, rows: T[]): Uint8Array {
  const bytes = new ByteBuffer(undefined, true);
  writeTable(bytes, kind, rows);
  return bytes.data;
}

function wordFile(list: string[]): Uint8Array {
  const bytes = new ByteBuffer();
  words.write(bytes, list);
  return zlibSync(bytes.data);
}

const numbered = (texts: Record<number, string>) =>
  table(
    NumberedText,
    Object.entries(texts).map(([id, text]) => ({ id: Number(id), text })),
  );

beforeEach(() => {
  traced.length = 0;
  trace.write = (text) => traced.push(text);
  files.clear();
  LanguageManager.sensitiveword = undefined;
});

test('the data files are read once, and a damaged one costs only what it holds', () => {
  const { dataPath, magicPath } = GameConfig;
  put(`${dataPath}client_language.data`, numbered({ 7: '级', 300: '{1}赠送{0}，{1}' }));
  put(`${dataPath}sensitive_word.data`, wordFile(['', '外挂']));
  put(`${magicPath}AllMagic.mp`, new Uint8Array([1, 2, 3]));
  put(
    `${dataPath}allData.data`,
    writeArchive([
      ['redbox', table(RedPackageVo, [{ id: 3, num_max: 10, yb_max: 30 }])],
      ['tip', table(TipVo, [new TipVo({ id: 1, content: '好' })]).subarray(0, -1)],
    ]),
  );
  Global.parseDatas(cache);
  Global.parseMagicDatas(cache, () => {});

  expect(files.size).toBe(0);
  expect(LanguageManager.getLang(300, '甲', '乙', '丙')).toBe('乙赠送甲，乙');
  expect(LanguageManager.getLang(301)).toBe('');
  expect(['买外挂', '好人', ''].map(LanguageManager.hasSensitiveWord)).toEqual([true, false, false]);

  expect(Tables.byId(RedPackageVo).get(3)).toMatchObject({ num_max: 10, yb_max: 30 });
  expect(Tables.all(RedPackageVo), 'a second reader gets the same records').toBe(Tables.all(RedPackageVo));
  expect(Tables.all(TipVo)).toEqual([]);
  expect(Tables.one(RedPackageConfigVo)).toMatchObject({ id: 0, count: 0 });
  expect(Global.fileData.size).toBe(0);
  expect(traced).toHaveLength(4);
});

test.each([
  [0, RedPackageConfigVo],
  [3, GeneralConfigVo],
])('a table of one record that counts %d yields it', (count, kind) => {
  const bytes = table<{ id: number }>(kind, [{ id: 7 }]);
  bytes[0] = count;
  Global.fileData.set(kind.table, new ByteBuffer(new Uint8Array(bytes).buffer, true));
  expect(Tables.one<GeneralConfigVo | RedPackageConfigVo>(kind).id).toBe(7);
});

test('records are found by several fields and in groups, also when they were asked for too early', () => {
  const byPlace = () => Tables.by(EquipRefineVo, 'pos', 'lv');
  expect(byPlace().size).toBe(0);
  const rows = [
    [1, 1],
    [2, 1],
    [1, 12],
    [11, 2],
  ].map(([pos, lv]) => new EquipRefineVo({ pos, lv }));
  put(`${GameConfig.dataPath}allData.data`, writeArchive([['equipment_refine', table(EquipRefineVo, rows)]]));
  Global.parseDatas(cache);
  expect([byPlace().get('1_12'), byPlace().get('11_2')]).toEqual([rows[2], rows[3]]);
  expect(Tables.group(EquipRefineVo, 'pos').get(1)).toEqual([rows[0], rows[2]]);
});

test('the first list of sensitive words stays', () => {
  const bytes = () => {
    const list = new ByteBuffer();
    words.write(list, ['甲']);
    list.position = 0;
    return list;
  };
  LanguageManager.readSensitiveWord(bytes());
  const first = LanguageManager.sensitiveword;
  LanguageManager.readSensitiveWord(bytes());
  expect(LanguageManager.sensitiveword).toBe(first);
});

test('a damaged list of names or words keeps nobody from making a role', () => {
  LanguageManager.firstName = [];
  put(`${GameConfig.dataPath}name.data`, numbered({ 1: '林' }).subarray(0, -1));
  put(`${GameConfig.dataPath}sensitive_word.data`, new Uint8Array([0, 1, 0, 1, 65]));
  Global.parseNames(cache);
  expect([LanguageManager.randomName(1), LanguageManager.hasSensitiveWord('A')]).toEqual(['', false]);
  expect(traced).toHaveLength(2);
});

test('name parts are sorted by their numbers', () => {
  LanguageManager.readNames(new ByteBuffer(numbered({ 199: '林', 200: '兰', 599: '梅', 600: '山' }), true));
  expect(LanguageManager.randomName(1)).toBe('林山');
  expect(['林兰', '林梅']).toContain(LanguageManager.randomName(2));
});
