import '../../helpers/page';
import { afterEach, expect, test, vi } from 'vitest';
import { UserModel } from '../../../src/account/player/UserModel';
import { PassVo } from '../../../src/config/battle';
import { FunctionOpenVo } from '../../../src/config/player';
import { EventEnum } from '../../../src/core/EventEnum';
import { Effect } from '../../../src/core/effects/Effect';
import { ChannelFlags } from '../../../src/core/host/ChannelFlags';
import { MessageManager } from '../../../src/core/MessageManager';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { ActivityModel } from '../../../src/economy/activity/ActivityModel';
import { FirstChargeModel } from '../../../src/economy/packs/FirstChargeModel';
import { VipModel } from '../../../src/economy/vip/VipModel';
import { build } from '../../../src/engine/build';
import { advance } from '../../../src/engine/time/time';
import { FunctionRow } from '../../../src/hud/bottom/FunctionRow';
import { StageBox } from '../../../src/hud/bottom/StageBox';
import { RadioModule } from '../../../src/hud/radio/RadioModule';
import { hasDot, hasOffer, placesOf } from '../../../src/hud/top/buttonRules';
import { hourlyIncome, powerFigure } from '../../../src/hud/top/figures';
import { bottomUIUI } from '../../../src/layouts/mainUI/bottomUIUI';
import { PackType } from '../../../src/protocol/packs';
import { StruckMallList } from '../../../src/protocol/records';
import { Assist } from '../../../src/world/Assist';
import { SceneModel } from '../../../src/world/SceneModel';
import { enter, holds, sent } from '../../helpers/playing';
import { tap } from '../../helpers/tap';

vi.spyOn(Effect, 'toggleEffect').mockImplementation(() => {});
const tip = vi.spyOn(TipManager.install, 'showTip').mockImplementation(() => {});

let now = 0;
function pass(milliseconds: number) {
  for (const end = now + milliseconds; now < end; ) {
    now += 20;
    advance(now);
  }
}

afterEach(() => {
  ChannelFlags.partid = 0;
});

test('the row ignores taps while it slides, and falls back when its page is gone', () => {
  const records = [1, 2, 3, 4, 5, 6].map((id) => new FunctionOpenVo({ id, sub: 1, btn: `btn_${id}` }));
  const view = build(bottomUIUI);
  const opened = vi.fn();
  const row = new FunctionRow(view, opened);
  const arrange = (open: number) => {
    vi.spyOn(UserModel.instance, 'checkFunctionOpen').mockImplementation((id) => id <= open);
    row.arrange(records);
    row.draw();
  };
  const seen = () =>
    view.box_btn.children.filter(({ visible }) => visible).map(({ name, x }) => `${name}@${x}`);
  arrange(6);
  tap(view.btn_zh);
  for (const button of ['btn_1', 'btn_6']) {
    pass(400);
    tap(view.box_btn.getChildByName(button)!);
  }
  expect(opened).not.toHaveBeenCalled();
  pass(1000);
  expect([seen(), view.box_btn.x]).toEqual([['btn_6@0'], 0]);
  tap(view.box_btn.getChildByName('btn_6')!);
  expect(opened).toHaveBeenCalledOnce();
  arrange(2);
  expect(seen()).toEqual(['btn_1@0', 'btn_2@94']);
});

holds(PassVo, new PassVo({ id: 1, wave: 3 }));

test.each([
  { isAutoFight: true, waves: 3, stage: 1, auto: true, challenges: true },
  { isAutoFight: false, waves: 3, stage: 1, auto: false, challenges: true },
  { isAutoFight: true, waves: 2, stage: 1, auto: true, challenges: false },
  { isAutoFight: false, waves: 2, stage: 1, auto: false, challenges: false, told: 244 },
  { isAutoFight: true, waves: 3, stage: 2, auto: false, challenges: false, told: 246 },
])('the automatic challenge: %o', ({ isAutoFight, waves, stage, auto, challenges, told }) => {
  enter({ stage });
  vi.spyOn(VipModel.instance, 'isAutoFight', 'get').mockReturnValue(isAutoFight);
  SceneModel.install.waveNum = waves;
  Assist.auto = false;
  sent.length = 0;
  tip.mockClear();
  const view = build(bottomUIUI);
  new StageBox(view);
  tap(view.btn_zdxy);
  expect([Assist.auto, sent.includes(13000), tip.mock.calls[0]?.[0]]).toEqual([auto, challenges, told]);

  // Who may have only one learns so where the next would begin.
  tip.mockClear();
  for (SceneModel.install.waveNum of [0, 3]) MessageManager.event(EventEnum.UNREAL_UPDATE_WAVE, []);
  expect(tip.mock.calls.map(([id]) => id)).toEqual(challenges && !auto ? [244] : []);
});

test('the fixed column has no gaps, and the grid fills the cells that it leaves', () => {
  const places = (fixed: string[], count: number) => {
    const grid = Array.from({ length: count }, (_, index) => ({ btn: `btn_${index}`, pos: 208 + index }));
    const shown = [...fixed.map((btn) => ({ btn, pos: 207 })), ...grid];
    const all = placesOf(shown);
    return shown.map(({ btn }) => all.get(btn)?.join()).join(' ');
  };
  expect(places([], 4)).toBe('0,100 100,100 200,100 0,200');
  expect(places(['btn_sjlb', 'btn_qrkh'], 5)).toBe('0,200 0,100 100,100 200,100 100,200 200,200 0,300');
  expect(places([], 15)).toMatch(/ 0,400 100,400 200,400 100,500 200,500 100,600$/);
});

test.each([
  { partid: 0, taken: [], shown: [1, 3] },
  { partid: 0, taken: [1, 3], shown: [2, 3] },
  { partid: 0, taken: [1, 2, 3, 4], shown: [] },
  { partid: 8900, taken: [5], shown: [1, 3] },
  { partid: 8900, taken: [5, 6], shown: [2, 3] },
])('a pack that is taken gives way to the next: %o', ({ partid, taken, shown }) => {
  ChannelFlags.partid = partid;
  for (const pack of Object.values(PackType))
    FirstChargeModel.instance.info[pack] = taken.some((one) => one === pack) ? 2 : 1;
  const offers = (sub: number) => hasOffer(new FunctionOpenVo({ module: UIEnum.FIRST_CHARGE, sub }));
  expect([1, 2, 3].filter(offers)).toEqual(shown);
});

test('a short cut to an activity that takes turns is there while it runs', () => {
  const shortCut = { module: UIEnum.ACTIVITY_LIMIT, sub: 27 };
  const shown = (condition: string[]) => hasOffer(new FunctionOpenVo({ ...shortCut, condition }));
  ActivityModel.instance.limitStateInfo = new Set([26]);
  expect([['13'], ['13', '26'], ['13', '29'], ['3', '7', '13']].map(shown)).toEqual([
    true,
    true,
    false,
    true,
  ]);
});

test.each([
  [undefined, false],
  [{ list: [], end_time: 0 }, false],
  [{ list: [], end_time: 2 ** 32 }, true],
  [{ list: [new StruckMallList()], end_time: 0 }, true],
])('an exchange shows by its own reply: %o', (reply, isShown) => {
  ActivityModel.instance.silkroad = reply;
  expect(hasOffer(new FunctionOpenVo({ module: UIEnum.SILKROAD }))).toBe(isShown);
});

test.each([
  { module: UIEnum.ACTIVITY_DAILY, word: 2 ** 31, subs: [1, 18, 33], lit: [1, 33] },
  { module: UIEnum.ACTIVITY_LIMIT, word: 2 ** 25, subs: [1, 27, 30], lit: [1, 27] },
  { module: UIEnum.FIRST_CHARGE, word: 2 ** 3, subs: [1, 2, 3], lit: [3] },
])('a short cut has a dot for its own tab only: $module', ({ module, word, subs, lit }) => {
  expect(subs.filter((sub) => hasDot({ module, sub }, word))).toEqual(lit);
});

test('each card raises the income while it is active, and only then', () => {
  const cards = {
    monthPrivilegeVo: { online_money: 0.2, online_exp: 0.1 },
    superPrivilegeVo: { online_money: 0.3, online_exp: 0 },
  };
  const income = (month: number, privilege: number) =>
    hourlyIncome({ coin: 1200, exp: 100 }, { month, privilege }, cards);
  expect([income(1, 1), income(2, 1), income(0, 2)]).toEqual([
    { coin: 1800, exp: 110 },
    { coin: 1560, exp: 100 },
    { coin: 1200, exp: 100 },
  ]);
});

test('power takes a unit from ten thousand on', () => {
  expect([0, 9999, 10_000, 123_456_789].map((power) => powerFigure(power).join())).toEqual([
    ',',
    '9999,',
    '1.00,1',
    '1.23,2',
  ]);
});

test('of many notices the newest pass by, after an operator’s words', () => {
  const line = new RadioModule();
  const seen = new Set<string>();
  for (let news = 1; news <= 20; news++) line.flushData(`news ${news}`);
  line.flushData('closing', true);
  for (; line.isShow; pass(1000)) seen.add(line.view.txt_contect.innerHTML);
  expect([...seen]).toEqual([
    'news 1',
    'closing',
    ...Array.from({ length: 8 }, (_, at) => `news ${at + 13}`),
  ]);
});
