import { mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, describe, expect, it } from 'vitest';
import { buildArchive, checkSheets, readSheets } from '../../../sample/data/archive';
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
});

/** A row by its table and its first cell. */
function rowOf(sheets: Map<string, Sheet>, where: string) {
  const [table, id] = where.split(' ');
  const { columns, rows } = sheets.get(table)!;
  return rows.find(({ cells }) => cells[columns[0]] === id)!;
}

const mistakesIn = (sheets: Map<string, Sheet>): Promise<string> =>
  checkSheets(sheets, looks).then(
    () => '',
    ({ message }: Error) => message,
  );

/** What looks odd, but for what did before the sheets were changed. */
async function doubtsIn(sheets: Map<string, Sheet>): Promise<string[]> {
  const before = await checkSheets(readSheets(), looks);
  return (await checkSheets(sheets, looks)).filter((one) => !before.includes(one));
}

describe('the check of the tables', () => {
  it('tells each slip with its line, column and reason', async () => {
    const slips: [where: string, column: string, cell: string, told: string][] = [
      // Numbers as a spreadsheet or a hasty hand leaves them
      ['~shelves boss', 'price', '1,000', '"1,000" is no whole number from 1 to 65535'],
      ['~shelves arena', 'price', '２７０', '"２７０" is no whole number'],
      ['~shelves fightSoul', 'price', '', 'the cell is empty'],
      ['shop 1', 'cost', '1 00', '"1 00" is no whole number'],
      ['combine_reward 1', 'id_2', '256', '"256" is no whole number from 1 to 255'],
      ['shop 2', 'cost', '70000', '"70000" is no whole number from 0 to 65535'],
      ['pass 1', 'coin', '1e3', '"1e3" is no whole number'],
      ['general 11100', 'name', '', 'the cell is empty'],
      // Things, money and what they cost
      [
        '~start 0*0*2000',
        'reward',
        '0*1*5，',
        '"5，" is no whole number from 1 to 4294967295: "，" is a wide',
      ],
      ['recharge 2', 'reward', '25', 'players read 25 yuan, but recharge_pay takes 30'],
      ['package 4078', 'one_prop', '0*0*5,3*4078*1', 'the package holds itself'],
      ['package 4303', 'one_prop', '3*4304*1', 'the package holds itself, or one that holds it'],
      ['package 4304', 'one_prop', '0*0*5,3*4303*1', 'the package holds itself, or one that holds it'],
      ['service_mall 9', 'cost', '', 'what is free needs a limit, in buy_limit or all_limit'],
      ['service_total 19', 'cost', '', 'players would draw for nothing'],
      ['shop 3', 'item_id', '4999', 'there is no thing 3*4999'],
      ['shop 4', 'type', '4', '"4" is no page of the mall (1, 2)'],
      ['shop 5', '~reset', '每天', '"每天" is no time at which a limit begins anew (每日, 仅一次)'],
      ['package 4301', 'one_prop', '0*0*1,000', '"000" is no thing written kind*id*count'],
      ['package 4302', 'one_prop', '3*4004*5', 'there is no thing 3*4004'],
      ['~gift_codes LANTERN', 'reward', '', 'the cell is empty'],
      ['happyseven_shop 1', 'old_price', '5', `"5" isn't above the 50 of now_price`],
      // Goals
      ['task_thread 1061', '~goal', 'stages>=1', 'nobody counts the deed "stages"'],
      ['task_thread 1062', '~goal', 'level>10', '"level>10" is no goal such as level>=10 or summon+1'],
      ['task_thread 1063', '~goal', 'level+1', 'nobody counts the deed "level"'],
      ['task_thread 1066', '~goal', 'stage>=1000', `stage can't be more than `],
      ['title 101', '~goal', 'power>=10', `"power>=10" can't be asked for a title`],
      ['happyseven_challenge 1', '~deed', 'tower_floor', 'nobody counts the deed "tower_floor"'],
      ['~event_drops 1', 'deed', 'bos', 'nobody counts the deed "bos"'],
      // Chains
      ['task_thread 1070', 'nextId', '0', 'what follows in its line is 1071'],
      ['task_guide 11', 'nextid', '11', 'from here the rows lead back to 11 without an end'],
      ['task_guide 10', 'nextid', '250', 'there is no task_guide "250"'],
      ['recharge_vip 8', 'exp', '10', '"10" is less than the'],
      // Days, hours and levels
      ['service_total 6', '~days', '7-1', '"7-1" ends before it begins'],
      ['service_total 7', '~days', '7月1日', '"7月1日" is no pair joined by "-"'],
      ['activity 4', 'open_time', '22:00-20:00', `"22:00-20:00" isn't 1440 minutes from 0:00 on`],
      ['activity 5', 'lv_limit', '200', 'no player can reach level "200"'],
      ['function_open 2', 'condition', '13O', 'no player can reach level "13O"'],
      ['boss 28101', '~every', '10800', '"10800" is no whole number from 1 to 7200'],
      // What main tasks and new players need
      ['function_open 4', 'condition', '1080', 'task 1067 leads here, and comes before'],
      ['game_config 4001', 'generals', '12200,13200', 'a new player chooses among three heroes'],
      // Odds
      ['shop_pub 1', '~odds', '0,0,0,0,0', '"0,0,0,0,0" leaves nothing to draw'],
      ['shop_pub 2', '~odds', '0,0,45,40,13,2,1', 'no hero of quality 6 is found at drop_path 16'],
      ['search_config 4023', '~seal', '20,40,101', '"101" is no whole number from 0 to 100'],
      // Fights
      ['pass 2', '~foes', '8*21100,8*22200', '"8*21100,8*22200" has two monsters in one place'],
      ['tower 3', '~str', '0', '"0" is no whole number from 1 on'],
      ['skill 1101', '~aim', 'nearest', '"nearest" is no aim'],
      ['skill 1102', '~effects', '99*10*1*100@hit', 'there is no buff "99"'],
      // Words and looks
      ['mail_content 3', 'content', '{bos}醒了', '"{bos" is no placeholder'],
      ['task_guide 11', 'target', 'btn_nowhere', '"btn_nowhere" is no control of a screen'],
      ['general 11200', 'next', '11101', '"11101" is no star step of this hero'],
      ['arms 1', '~icon', 'a lamp', 'there is no game icon "a lamp"'],
      ['equipment 30101', '~icon', '', 'the cell is empty, and should hold a game icon'],
      ['skill 1103', '~shape', '', 'the cell is empty, and should hold an effect'],
      ['general 12200', '~element', '火', `"火" doesn't go with faction "2", which is 木`],
      ['item 4375', 'icon', '4001', '4001 would look the same: take a number that is free'],
      ['title 405', 'resources', '404', '404 would look the same'],
      ['general 11110', 'spine', '11121', '偷灯鼠 (21100) has 11121'],
      ['monster 21100', 'spine', '11121', '寸光 (11110) has 11121'],
    ];
    const sheets = readSheets();
    rowOf(sheets, 'service_mall 9').cells.buy_limit = '0';
    const expected = slips.map(([where, column, cell, told]) => {
      const { cells, place } = rowOf(sheets, where);
      cells[column] = cell;
      return `${place}: ${column}: ${told}`;
    });
    const mistakes = await mistakesIn(sheets);
    expect(expected.filter((one) => !mistakes.includes(one))).toEqual([]);
    expect(mistakes.split('\n')).toHaveLength(1 + slips.length);
  });

  it('misses rows and columns, and finds those that are there twice or that no code knows', async () => {
    const sheets = readSheets();
    const remove = (where: string) => {
      const { rows } = sheets.get(where.split(' ')[0])!;
      rows.splice(rows.indexOf(rowOf(sheets, where)), 1);
    };
    for (const where of ['tower 2', 'mail_content 5', 'item 4012', '~servers 1']) remove(where);
    const { rows } = sheets.get('~gift_codes')!;
    rows.push(rows[0]);
    const add = (where: string, cells: Record<string, string>) => {
      const row = rowOf(sheets, where);
      sheets.get(where.split(' ')[0])!.rows.push({ ...row, cells: { ...row.cells, ...cells } });
    };
    add('service_total 32', { id: '33' });
    add('activity 1', { id: '16', actid: '15' });
    for (const name of ['league', 'boss_reward']) sheets.get(name)!.rows.reverse();
    sheets.get('boss')!.rows.length = 0;
    const mistakes = await mistakesIn(sheets);
    for (const one of [
      'tower.tsv:4: id: there is no 2 before it',
      'mail_content.tsv: the server needs a row with mainId "5"',
      'general_config.tsv:2: exp_card1: there is no item "4012"',
      '~gift_codes.tsv:2: there is another code LANTERN',
      'boss.tsv: the table has no rows',
      'service_total.tsv:33: id: the game has no activity "33"',
      'activity.tsv:2: actid: the game has no event "15"',
      'league.tsv:10: lv: 9 stands below 10',
      'boss_reward.tsv:4: id: 4 stands below 11',
      'more lines: reward: there is no thing 3*4012',
    ])
      expect(mistakes).toContain(one);
  });

  it('tells what only looks odd or delays players, and lets the build go on', async () => {
    const sheets = readSheets();
    const cells: [where: string, column: string, cell: string, told?: string][] = [
      ['arms 2', 'tips', '防御+120', 'players read "防御+120", but ~bonus is "2*120,7*100"'],
      ['boss 28101', 'detail', '晚上9点', 'players read "9点", but activity has 12:00-14:00'],
      ['city 2', 'lv', '7', 'task 1070 asks for this, and comes before'],
      ['function_open 10', 'condition', '60', 'task 1090 leads here, and comes before'],
      ['mail_content 4', 'content', '{str}醒了{str}', `its placeholders don't match what the server tells`],
      ['task_thread 1061', 'reward1', '奖励 棉灯芯×50', 'players read "奖励 棉灯芯×50", but the reward is'],
      // Nothing is odd here.
      ['activity 8', 'pass', '晚上8点'],
      ['function_open 10', '~enamel', ''],
      ['mail_content 1', 'content', '欢迎'],
      ['task_thread 7006', 'task', '召唤1千次'],
    ];
    const expected = cells.flatMap(([where, column, cell, told]) => {
      const row = rowOf(sheets, where);
      row.cells[column] = cell;
      return told ? expect.stringContaining(`${row.place}: ${column}: ${told}`) : [];
    });
    sheets.get('shop')!.columns.reverse();
    expect(await doubtsIn(sheets)).toEqual(expected);
  });

  it("takes the rows of every recipe for a world of one's own", async () => {
    const sheets = readSheets();
    const page = readFileSync('docs/your-own-world.md', 'utf8');
    const recipes = [...page.matchAll(/`([~\w]+)\.tsv`[^`]*```tsv\n(.*?)```/gs)];
    expect(recipes).toHaveLength(page.split('```tsv').length - 1);
    for (const [, name, added] of recipes) {
      const { columns, rows } = sheets.get(name)!;
      const file = join(folder, `${name}.tsv`);
      writeFileSync(file, `${columns.join('\t')}\n${added}`);
      rows.push(...new Sheet(file).rows);
    }
    expect(await doubtsIn(sheets)).toEqual([]);
  });

  it('asks for all columns before it looks at the cells', async () => {
    const sheets = readSheets();
    sheets.get('arms')!.columns[1] = 'costs';
    sheets.get('service_total')!.columns.pop();
    sheets.set('shop (2)', new Sheet('sample/tables/shop.tsv'));
    sheets.delete('tower');
    expect((await mistakesIn(sheets)).split('\n').slice(1)).toEqual([
      'tower.tsv: the table is missing',
      'sample/tables/arms.tsv:1: the column "cost" is missing',
      'sample/tables/arms.tsv:1: nothing is known of the column "costs"',
      'sample/tables/service_total.tsv:1: the column "~daily" is missing',
      'sample/tables/shop.tsv: nothing reads this table: src/config/ has no record of it',
    ]);
  });

  it('reads what spreadsheets save', () => {
    const file = join(folder, 'saved.tsv');
    const read = (text: string | Buffer) => {
      writeFileSync(file, text);
      return new Sheet(file);
    };
    const { columns, rows } = read('\uFEFFid\treward\t\r\n1 \t"0*1*5,""x"""\t\r\n\t\t\r\n2\r\n');
    expect(columns).toEqual(['id', 'reward']);
    expect(rows.map(({ cells }) => Object.values(cells))).toEqual([
      ['1', '0*1*5,"x"'],
      ['2', ''],
    ]);
    expect(rows[1].place).toBe(`${file}:4`);
    expect(() => read('id\n1\t2\n')).toThrow(`${file}:2: more cells than columns`);
    expect(() => read('id\tname\n1  two\n')).toThrow(`${file}:2: spaces part its cells`);
    expect(() => read('id\tname\n1\t"two\nlines"\n')).toThrow(`${file}:2: a quote is opened and not closed`);
    expect(() => read(Buffer.from([0xc4, 0xe3]))).toThrow('save it as UTF-8 text');
  });
});
