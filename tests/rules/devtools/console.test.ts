import '../../helpers/display';
import { readFileSync } from 'node:fs';
import { deflateSync } from 'node:zlib';
import { beforeEach, expect, it, vi } from 'vitest';
import { BattleModel } from '../../../src/battle/BattleModel';
import { LoaderManager } from '../../../src/core/data/LoaderManager';
import { GameConfig } from '../../../src/core/GameConfig';
import { GMManager } from '../../../src/devtools/console/GMManager';
import { orders } from '../../../src/devtools/console/orders';
import { PacketBase } from '../../../src/formats/PacketBase';
import '../../helpers/playing';

const frames: string[] = [];
PacketBase.routes.main = ({ data }) => frames.push(Buffer.from(data).toString('hex'));
const { view } = GMManager.instance;
const run = GMManager.isGMOrder;

beforeEach(() => {
  GameConfig.isGM = true;
  frames.length = 0;
});

it.each([
  ['/lv 50', ['000631380032'], ''],
  ['lv 0x32z', ['000631380032'], ''],
  ['lv -1', ['00063138ffff'], ''],
  ['lv  50', ['000631380000'], '第1个参数不是数字，当作0'],
  ['item 3 4012', ['000d31390300000fac00000001'], ''],
  ['item 3 4012 5', ['000d31390300000fac00000005'], ''],
  ['time 2016-12-14 18:00:00', [`0019313b0013${Buffer.from('2016-12-14 18:00:00').toString('hex')}`], ''],
  ['ot 2016-12-14', [], ''],
  ['haslog', [], '没有这个命令'],
  ['constructor', [], '没有这个命令'],
  ['open', [], '没有界面“”'],
])('"%s"', (line, sent, remark) => {
  run(line);
  expect([frames, view.txt_nr.text]).toEqual([sent, remark]);
});

it('sends money, then heroes, then items for "super"', () => {
  run('super');
  const kinds = frames.map((frame) => (frame.slice(4, 8) === '313a' ? 'm' : frame[9]));
  expect(kinds.join('')).toBe('m'.repeat(9) + '1'.repeat(5) + '3'.repeat(24));
});

it('keeps a motion, drops an effect, and holds no battle back outside the battlefield', () => {
  for (const line of ['act 4', 'act 7', 'magic 22', 'magic', 'first']) run(line);
  expect([BattleModel.install.tried, GameConfig.isNeedFirst]).toEqual([{ act: 'B_ENLARGE' }, false]);
});

it('runs nothing once operator mode is off', () => {
  for (const line of ['gm', 'gm 1', 'lv 50']) run(line);
  expect([GameConfig.isGM, frames]).toEqual([false, []]);
});

it('asks again for a help file that failed', () => {
  const files = [
    undefined,
    new Uint8Array([1, 2]),
    deflateSync(Buffer.from('000100026c76000154000149', 'hex')),
  ];
  vi.spyOn(LoaderManager, 'load').mockImplementation((_, complete) => complete?.run(files.shift()));
  GameConfig.argsformat.isGM = true;
  const help = (line: string) => {
    view.input_nr.text = line;
    GMManager.instance.onShowTipHandler();
    return view.lb_nr1.text + view.txt_nr.text;
  };
  expect(['lv', 'lv', 'lv 5', '/lv 5'].map(help)).toEqual([
    'can not find gm table!',
    'can not find gm table!',
    'TI',
    'can not find  [/lv 5]  \ncode infomation in tabel, \nplease add it!',
  ]);
});

it('has help for every command', () => {
  const [, ...rows] = readFileSync('sample/texts/gm.tsv', 'utf8').trim().split('\n');
  expect(rows.map((row) => row.split('\t')[0]).sort()).toEqual(Object.keys(orders).sort());
});
