import { beforeEach, describe, expect, it, vi } from 'vitest';
import '../../helpers/display';
import { ChatConfigVo } from '../../../src/config/chat';
import { BaseItemVo } from '../../../src/config/items';
import { MonsterBaseVo } from '../../../src/config/world';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { parseRichText } from '../../../src/engine/richText/parse';
import { timer } from '../../../src/engine/time/time';
import { LegionProxy } from '../../../src/legion/LegionProxy';
import { Channel, Rspd10300, Rspd10304, StruckChatInfoData } from '../../../src/protocol/chat';
import { Rspd13617 } from '../../../src/protocol/legion';
import { StruckMallList } from '../../../src/protocol/records';
import { ChatBaseMediator } from '../../../src/social/chat/ChatBaseMediator';
import { ChatModel } from '../../../src/social/chat/ChatModel';
import { ChatProxy } from '../../../src/social/chat/ChatProxy';
import { Draft } from '../../../src/social/chat/Draft';
import { onPaper, readLine, readNotice, writeLine } from '../../../src/social/chat/markup';
import { enter, hear, holds, sent } from '../../helpers/playing';

const { WORLD, LOCAL, GANG } = Channel;
const [STONE, GREAT_STONE, ODD] = [1, 2, 3];

holds(
  BaseItemVo,
  new BaseItemVo({ id: STONE, name: '灵石' }),
  new BaseItemVo({ id: GREAT_STONE, name: '高级灵石' }),
  new BaseItemVo({ id: ODD, name: '7' }),
);
holds(MonsterBaseVo, new MonsterBaseVo({ id: 9, name: '石狮' }));
holds(ChatConfigVo, new ChatConfigVo({ worldLimit: 7, chatCoolTime_1: 10, chatCoolTime_2: 5, maxWord: 10 }));

const items = (...ids: number[]) => ids.map((count) => new StruckMallList({ id: 3, count }));

/** What the player sees of a rich text: a face as its file's name. */
const seen = (rich: string) =>
  parseRichText(rich)
    .flatMap(({ runs }) => runs)
    .map((run) => ('text' in run ? run.text : `(${run.picture.split('/').at(-1)})`))
    .join('');

describe('markup', () => {
  it.each([
    ['[07][5][123]', [], '(7.png)(5.png)(12.png)'],
    ['[0][00][25][ab]', [], '***[ab]'],
    ['{1}和{0}{0}', items(STONE, GREAT_STONE), '[灵石]和[高级灵石]{0}'],
    ['{0}', items(ODD, STONE), '[7]'],
    ['{0}{1}', [new StruckMallList({ id: 0, count: 1 }), ...items(99)], '**'],
    [`<img src='x'>$&{name}&lt;😀{0}`, items(STONE), `<img src='x'>$&{name}&lt;😀[灵石]`],
  ])('reads the line %s', (text, links, shown) => expect(seen(readLine(text, links, 20))).toBe(shown));

  it.each([
    ['只剩 灵石', [GREAT_STONE, STONE], '只剩 {0}', [STONE]],
    ['灵石 高级灵石 灵石', [GREAT_STONE, STONE, STONE], '{0} {1} {2}', [STONE, GREAT_STONE, STONE]],
    ['{5}灵石{6}', [STONE], '｛5｝{0}{6}', [STONE]],
  ])('writes %s with the links that are still in it, in its order', (typed, picked, content, kept) =>
    expect(writeLine(typed, items(...picked))).toEqual({ content, links: items(...kept) }),
  );

  it.each([
    ['{name}得到{item}，{odd}{boss}{str}', '<b>$&{name},1,3,9,5', '<b>$&{name}得到灵石，{odd}石狮5'],
    ['{name}{item}{boss}。', '', '**。'],
  ])('fills the notice %s', (template, parameters, shown) =>
    expect(seen(readNotice(template, parameters))).toBe(shown),
  );
});

it('keeps the newest lines of a legion, and none in a new one, even under the old id', () => {
  LegionProxy.install.init();
  const model = ChatModel.instance;
  const lines = (count: number) =>
    Array.from({ length: count }, (_, playerid) => new StruckChatInfoData({ playerid }));
  enter({ corps: 1 });
  model.initChatContent(GANG, lines(29));
  model.addChatContent(GANG, lines(3));
  const kept = model.getGangChannel();
  expect([model.hasGangData, kept.length, kept[0].playerid]).toEqual([true, 30, 2]);
  hear(new Rspd13617({ legion_id: 1 }));
  expect([model.hasGangData, model.getGangChannel()]).toEqual([false, []]);
});

it('only the server’s answer tells that nobody has spoken', () => {
  ChatProxy.instance.init();
  const page = new ChatBaseMediator();
  const tellsSo = () => page.view.list_content.getChildByName('emptyNote')?.visible;
  ChatModel.instance.currentChannel = LOCAL;
  page.jump(LOCAL - 1);
  expect(tellsSo()).toBe(false);
  hear(new Rspd10300({ type: LOCAL }));
  timer.step(100);
  expect(tellsSo()).toBe(true);
  page.jump(LOCAL - 1);
  expect(tellsSo(), 'it is known by now').toBe(true);
});

it('another private partner stays unheard until their conversation, or the list, is opened', () => {
  const model = ChatModel.instance;
  const [OPEN, OTHER, OWN] = [5, 6, 7];
  const hear = (partner: number, speaker: number) =>
    model.addPrivateChat(
      new Rspd10304({ playerid: partner, info: [new StruckChatInfoData({ playerid: speaker })] }),
    );
  Object.assign(model, { currentChannel: Channel.PRIVATE, privateChatId: OPEN });
  hear(OPEN, OPEN);
  hear(OTHER, OWN);
  expect(model.hasUnheard).toBe(false);
  for (const opened of [OTHER, 0]) {
    model.privateChatId = OPEN;
    hear(OTHER, OTHER);
    model.hearPrivate();
    expect(model.hasUnheard).toBe(true);
    model.privateChatId = opened;
    model.hearPrivate();
    expect(model.hasUnheard).toBe(false);
  }
});

describe('a line', () => {
  let told: unknown[];
  beforeEach(() => {
    told = [];
    vi.spyOn(TipManager.install, 'showTip').mockImplementation((tip) => void told.push(tip));
    vi.spyOn(TipManager.install, 'showPrompt').mockImplementation((text) => void told.push(text));
    LanguageManager.allLanguage.set(4, 'long').set(5, 'word');
    LanguageManager.sensitiveword = ['客服'];
  });

  it.each([
    [6, LOCAL, '客服客服客服', [86], []],
    [6, GANG, '好', [128], []],
    [7, LOCAL, '客服客服好a', ['long'], []],
    [7, LOCAL, '客服', ['word'], []],
    [7, LOCAL, ' ', [], []],
    [7, LOCAL, '一二三四五', [], [10301]],
    [7, WORLD, '没连上', [720], [10307]],
    [7, WORLD, '还在连', [720], []],
  ])('at level %i in channel %i: %s', (lv, channel, typed, tips, requests) => {
    enter({ lv });
    sent.length = 0;
    const draft = new Draft();
    const wentOut = requests[0] === 10301;
    expect(draft.send(channel, typed)).toBe(wentOut);
    expect([told, sent, draft.secondsLeft(channel)]).toEqual([tips, requests, wentOut ? 5 : 0]);
  });

  it('waits for its own channel’s cool-down, and links no id that it can’t carry', () => {
    enter({ lv: 7, corps: 1 });
    const draft = new Draft();
    expect([LOCAL, LOCAL, GANG].map((channel) => draft.send(channel, '好'))).toEqual([true, false, true]);
    timer.step(5000);
    expect(draft.send(LOCAL, '好')).toBe(true);
    expect(draft.pick(3, 0x10000 + STONE)).toBe('');
    expect(told).toEqual([252, 721]);
  });
});

it('on parchment the colours of a line turn to ink, and what a player wrote stays', () => {
  expect(onPaper("<font color='#3ddc4b'>#3ddc4b</font>")).toBe("<font color='#1f7a36'>#3ddc4b</font>");
});
