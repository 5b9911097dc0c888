import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { TipVo } from '../../../src/config/tips';
import { requireGameData } from '../../../src/core/data/gameData';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { LoaderManager } from '../../../src/core/data/LoaderManager';
import { Tables } from '../../../src/core/data/Tables';
import { EventEnum } from '../../../src/core/EventEnum';
import { GameConfig } from '../../../src/core/GameConfig';
import { MessageManager } from '../../../src/core/MessageManager';
import { PromptMediator } from '../../../src/core/prompts/PromptMediator';
import { suspense } from '../../../src/core/prompts/suspense';
import { TipManager } from '../../../src/core/prompts/TipManager';
import type { UIBase } from '../../../src/core/screens/UIBase';
import { UIManager } from '../../../src/core/screens/UIManager';
import { goods } from '../../../src/core/values/goods';
import { MoneyUtil, type Purse } from '../../../src/core/values/MoneyUtil';
import { Box } from '../../../src/engine/controls/Box';
import { RichText } from '../../../src/engine/controls/RichText';
import { Handler } from '../../../src/engine/Handler';
import { Loader } from '../../../src/engine/pictures/Loader';
import { timer } from '../../../src/engine/time/time';
import { writeArchive } from '../../../src/formats/dataFiles';
import { MoneyTypeEnum } from '../../../src/protocol/things';

const tips = [
  new TipVo({ id: 1, type: 1, content: '花费{0}？', button: 3, time: 5 }),
  new TipVo({ id: 2, type: 2, content: '{0}级开启' }),
  new TipVo({ id: 18, type: 2, content: '{0}不足' }),
];

const alert = vi.spyOn(TipManager, 'showAlert').mockImplementation(() => {});
const toast = vi.spyOn(TipManager.install, 'showPrompt').mockImplementation(() => {});

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(Tables, 'byId').mockReturnValue(new Map(tips.map((tip) => [tip.id, tip])));
  vi.spyOn(Loader, 'fetch').mockResolvedValue(undefined);
});

test('a tip is an alert or a toast, as its table says', () => {
  const answer: Handler<[boolean]> = Handler.create(undefined, () => {});
  TipManager.install.showTip(1, answer, '10金币');
  TipManager.install.showTip(2);
  TipManager.install.showTip(2, undefined, 30);
  TipManager.install.showTip(3);
  expect(alert.mock.calls).toEqual([['花费10金币？', 3, answer, 5]]);
  expect(toast.mock.calls).toEqual([['{0}级开启'], ['30级开启']]);
});

test('whoever has too little is told what is lacking', () => {
  LanguageManager.allLanguage.set(77, '金币');
  MoneyUtil.purse = () => ({ gold: 100, general_coin: 0, corps_coin: 0 }) as Purse;
  vi.spyOn(goods, 'count').mockReturnValue(4);
  vi.spyOn(goods, 'name').mockReturnValue('凤羽');
  const showPath = vi.spyOn(goods, 'showPath').mockImplementation(() => {});
  expect([
    TipManager.checkMoney(100, MoneyTypeEnum.GOLD),
    TipManager.checkMoney(101, MoneyTypeEnum.GOLD),
    TipManager.checkMoney(101, MoneyTypeEnum.GOLD, false),
    TipManager.checkMoney(1, MoneyTypeEnum.GENERAL, false),
    TipManager.checkMoney(1, MoneyTypeEnum.CORPS, false),
    TipManager.checkMoney(101, MoneyTypeEnum.FIGHT),
    TipManager.checkGoods(1, 4),
    TipManager.checkGoods(1, 5),
    TipManager.checkGoodShowPanel(1, 5),
  ]).toEqual([true, false, false, false, false, true, true, false, false]);
  expect(toast.mock.calls).toEqual([['金币不足'], ['凤羽不足']]);
  expect(showPath).toHaveBeenCalledOnce();
});

test('toasts never come to lie on each other, and of a flood only the last are drawn', () => {
  const written = vi.spyOn(RichText.prototype, 'innerHTML', 'set').mockImplementation(() => {});
  vi.spyOn(RichText.prototype, 'contextWidth', 'get').mockReturnValue(100);
  const column = new PromptMediator();
  const after = (...steps: number[]) => {
    for (const step of steps) {
      timer.step(step);
    }
    return column.children.flatMap((toast) => toast.children.map((line) => toast.y + line.y));
  };
  for (const toast of ['a', ['b', 'c', 'd', 'e'], { type: 2, id: 1, num: 1 } as never]) {
    column.addTip(toast);
    after(16);
  }
  expect(after(200, 300).sort((a, b) => b - a)).toEqual([-40, -80, -120, -160, -200, -240]);

  written.mockClear();
  for (let i = 1; i <= 1000; i++) column.addTip(String(i));
  expect(after(16)).toHaveLength(16);
  expect(written).toHaveBeenCalledTimes(16);
  expect(written).toHaveBeenLastCalledWith('1000');
});

test('toasts beneath prizes end where they are, and the next ones are back in the middle', () => {
  vi.spyOn(RichText.prototype, 'innerHTML', 'set').mockImplementation(() => {});
  vi.spyOn(RichText.prototype, 'contextWidth', 'get').mockReturnValue(100);
  const celebrating = vi.spyOn(UIManager, 'isCelebrating', 'get').mockReturnValue(true);
  const column = new PromptMediator();
  const middle = column.y - 600;
  const places = () => column.children.map((toast) => column.y + toast.y - middle);
  column.addTip('a');
  timer.step(16);
  celebrating.mockReturnValue(false);
  MessageManager.event(EventEnum.HIDE, {} as UIBase);
  expect(places()).toEqual([600]);
  column.addTip('b');
  timer.step(16);
  expect(places()).toEqual([600, 0]);
  // The next prizes come while both are still seen.
  celebrating.mockReturnValue(true);
  MessageManager.event(EventEnum.SHOW, {} as UIBase);
  celebrating.mockReturnValue(false);
  column.addTip('c');
  timer.step(16);
  expect(places()).toEqual([600, 0]);
});

test('a marker has one dot, wherever it is', () => {
  const [a, b] = [new Box(), new Box()];
  const dots = () => [a.numChildren, b.numChildren];
  TipManager.reddot(a, 'mail', true);
  TipManager.reddot(b, 'mail', 1);
  expect(dots()).toEqual([1, 0]);
  TipManager.reddot(b, 'mail', 0);
  TipManager.addReddot(b, 'mail');
  expect(dots()).toEqual([0, 1]);
  b.destroy();
  expect(TipManager.hasReddit('mail'), 'a dot goes with its button').toBe(false);
  TipManager.addReddot(a, 'mail');
  expect(a.numChildren).toBe(1);
});

test('no game starts without its tables: they are fetched again, then the player is told', () => {
  const whole = writeArchive([['tip', new Uint8Array(2)]]);
  const arrivals: (Uint8Array | undefined)[] = [whole.subarray(0, -1), whole, undefined, undefined];
  let data: Uint8Array | undefined;
  const load = vi.spyOn(LoaderManager, 'load').mockImplementation((url, complete) => {
    expect(url).toBe(`${GameConfig.dataPath}allData.data`);
    data = arrivals.shift();
    complete?.run();
  });
  vi.spyOn(LoaderManager, 'getRes').mockImplementation(() => data && (new Uint8Array(data).buffer as never));
  const ready = vi.fn();
  const start = () => {
    data = arrivals.shift();
    requireGameData(Handler.create(undefined, ready));
  };
  start();
  expect([ready.mock.calls.length, load.mock.calls.length]).toEqual([1, 1]);
  start();
  expect([ready.mock.calls.length, load.mock.calls.length]).toEqual([1, 2]);
  expect(alert).toHaveBeenCalledOnce();
});

test('news waits for a fight and its celebration, also what was told just before its report', () => {
  const log: string[] = [];
  const tell = (news: string) =>
    suspense.tell(
      () => log.push(news),
      () => log.push(`${news} gone`),
    );
  tell('coins');
  suspense.inFight = true;
  tell('power');
  timer.step(60_000);
  expect(log.splice(0)).toEqual(['coins', 'coins gone']);
  suspense.inFight = false;
  suspense.inFight = true;
  timer.runLater();
  expect(log, 'the celebration').toEqual([]);
  suspense.inFight = false;
  timer.runLater();
  expect(log).toEqual(['coins', 'power']);
});

test('a slow draw keeps its secret; a refusal ends the wait', () => {
  const shown = vi.fn();
  suspense.hold('reply');
  suspense.after(shown);
  timer.step(5000);
  expect(shown).not.toHaveBeenCalled();
  MessageManager.event(EventEnum.SERVER_NOTICE, 18);
  expect(shown).toHaveBeenCalledOnce();
});
