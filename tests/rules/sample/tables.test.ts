import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, describe, expect, it } from 'vitest';
import { buildArchive, readSheets } from '../../../sample/data/archive';
import { looks } from '../../../sample/data/looks';
import { recordClasses } from '../../../sample/data/recordClasses';
import { Sheet } from '../../../sample/data/Sheet';
import { tableNames } from '../../../sample/data/tableNames';
import { MapBaseVo } from '../../../src/config/world';
import { readArchive } from '../../../src/formats/dataFiles';
import { readTable } from '../../../src/formats/record';

const folder = mkdtempSync(join(tmpdir(), 'tables-'));
afterAll(() => rmSync(folder, { recursive: true }));

describe('the data archive', () => {
  it('holds every table of the client, and its records read back as the sheets have them', async () => {
    const sheets = readSheets();
    const tables = readArchive(await buildArchive(sheets));
    expect([...tables.keys()].sort()).toEqual([...tableNames].sort());

    for (const [name, record] of await recordClasses()) {
      const bytes = tables.get(name)!;
      expect(readTable(bytes, record)).toHaveLength(sheets.get(name)?.rows.length ?? 0);
      expect(bytes.bytesAvailable).toBe(0);
    }
    tables.get('map')!.position = 0;
    const [first] = readTable(tables.get('map')!, MapBaseVo);
    expect(first).toMatchObject({ name: '青岚谷', brithPos: [4, 17], iconPos: [636, 62] });
    expect(first.mon_pos[1]).toEqual([13, 19]);
  });

  it('names the file, line and cell of every mistake', async () => {
    const sheets = readSheets();
    const change = (name: string, lines: string) => {
      const file = join(folder, `${name}.tsv`);
      writeFileSync(file, lines);
      sheets.set(name, new Sheet(file));
    };
    change('redbox', 'id\tnum_max\tyb_max\t~item\n1\t70000\t30\t\n1\t10\t30\t\n');
    change('attradd', 'lv\texp\n1\tmany\n');
    change('stage_monster', 'type\tid\tname\theight\tres\n1\t1\tcrow\t120\t1\n');
    change('package', 'id\tpackage_name\ttype\tone_prop\n4078\tbox\t1\t3*4067*20,3*9*1\n');
    change('recommend', 'id\ttype\tgeneral_ids\tmode\ttips\n1\t1\t1,2,3,4,5,6,7\t1\thi\n');
    change('tower', 'id\n1\n3\n');
    change('wings', 'rank\tstar\n1\t1\n1\t2\n2\t1\n');
    change('arms', 'type_num\t~icon\n1\ta lamp\n');
    change('xianfu_total', 'lv\texp\ttime\t~gift\n1\t40\t240\t\n');
    change('~servers', 'number\tname\tclosed\n1\tone\t1\n');
    change('garden', 'id\n1\n');
    const mistakes = await buildArchive(sheets, looks).catch((error: Error) => error.message);
    for (const one of [
      'redbox.tsv:2: num_max: "70000" is no u16',
      'redbox.tsv:3: there is another id 1',
      'attradd.tsv:2: exp: "many" is no decimal number',
      'stage_monster.tsv:1: the columns are type,id,name,height,res',
      'package.tsv:2: one_prop: there is no 3*9*1',
      'recommend.tsv:2: general_ids: there is no place for more than 6',
      'tower.tsv:3: id: there is no 2 before it',
      'wings.tsv:4: star: there is no 2 after it',
      'arms.tsv:2: ~icon: there is no game icon "a lamp"',
      'xianfu_total.tsv:2: exp: there is no xianfu_total 2 for that price',
      '~servers.tsv: the server needs a row with closed ""',
      'garden.tsv: a new table',
    ])
      expect(mistakes).toContain(one);
  });
});
