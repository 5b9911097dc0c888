/*
 * Checks how red dots are stored, announced and hidden behind functions that are not open yet.
 * UserModel keeps one number per function id, with one bit per tab; the tests change it directly
 * or by letting replies arrive through hear, which the proxies and the opening watcher turn into
 * dots. Those listeners are started once for the whole file, so they must be in place before the
 * first reply. The model and the list of heard events are shared, and are emptied before each
 * test, which starts at level 20.
 */
import '../../helpers/display';
import { beforeEach, expect, test } from 'vitest';
import { addDotCheck } from '../../../src/account/player/dotChecks';
import { watchOpenings } from '../../../src/account/player/openings';
import { UserModel } from '../../../src/account/player/UserModel';
import { EightBaseVo, EightConfigVo } from '../../../src/config/gates';
import { FunctionOpenVo, GameConfigVo } from '../../../src/config/player';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { FirstChargeProxy } from '../../../src/economy/packs/FirstChargeProxy';
import { VipProxy } from '../../../src/economy/vip/VipProxy';
import { timer } from '../../../src/engine/time/time';
import { EightProxy } from '../../../src/growth/gates/EightProxy';
import { SearchModel } from '../../../src/growth/tavern/SearchModel';
import { SearchProxy } from '../../../src/growth/tavern/SearchProxy';
import { LegionProxy } from '../../../src/legion/LegionProxy';
import { FiveLinesProxy } from '../../../src/modes/fiveLines/FiveLinesProxy';
import { Rspd13903 } from '../../../src/protocol/fiveLines';
import { FriendsDot, Rspd11401, StruckFriendInfo } from '../../../src/protocol/friends';
import { Rspd14700 } from '../../../src/protocol/gates';
import { Rspd13612, StruckTreasureBox } from '../../../src/protocol/legion';
import { PackState, PackType, Rspd14300 } from '../../../src/protocol/packs';
import { Rqst11803, Rspd10701, Rspd11803, Rspd12201, StruckReddot } from '../../../src/protocol/player';
import { Rqst13700, Rspd13700, Rspd13704 } from '../../../src/protocol/tavern';
import { FriendsProxy } from '../../../src/social/friends/FriendsProxy';
import { enter, hear, holds, sent } from '../../helpers/playing';

/**
 * Closed at level 19, open from level 20 on.
 */
const FROM_20 = { conditionType: 1, condition: ['20'] };

// Bag is open as a whole, with only tab 3 waiting for level 20; vip waits entirely. Tabs without a
// row of their own, such as bag 2 and 32, follow their function, whereas a function with no row at
// all, like mail, takes no dot from updateReddotStatus.
holds(
  FunctionOpenVo,
  new FunctionOpenVo({ id: 5, sub: 1, module: UIEnum.BAG }),
  new FunctionOpenVo({ id: 5, sub: 3, module: UIEnum.BAG, ...FROM_20 }),
  new FunctionOpenVo({ id: 6, sub: 1, module: UIEnum.VIP, ...FROM_20 }),
  new FunctionOpenVo({ id: 7, sub: 1, module: UIEnum.FIRST_CHARGE }),
  new FunctionOpenVo({ id: 8, sub: 1, module: UIEnum.FREE_VIP }),
  new FunctionOpenVo({ id: 9, sub: 1, module: UIEnum.LEGION }),
  new FunctionOpenVo({ id: 10, sub: 1, module: UIEnum.FIVELINES }),
  new FunctionOpenVo({ id: 11, sub: 1, module: UIEnum.FRIENDS }),
  new FunctionOpenVo({ id: 12, sub: 1, module: UIEnum.BA_MEN }),
);
holds(EightConfigVo, new EightConfigVo({ bigtime: 5 }));
// The cost of 60 is the threshold for the gates case below: 60 points light the dot, 59 do not.
holds(EightBaseVo, new EightBaseVo({ lv: 1, star: 1, cost: 60 }));
holds(GameConfigVo, new GameConfigVo({ free_vip1: 10, free_vip2: 22, free_vip3: 35 }));
watchOpenings();
for (const proxy of [
  FirstChargeProxy.instance,
  VipProxy.instance,
  LegionProxy.install,
  FiveLinesProxy.instance,
  FriendsProxy.instance,
  EightProxy.instance,
])
  proxy.init();

const model = UserModel.instance;
const heard: (string | undefined)[] = [];
const note = (name?: string) => heard.push(name);
MessageManager.on(EventEnum.REDDOT_UPDATE, heard, note);
// The wrapper drops whatever the event carries, so a full refresh is noted as undefined and can't
// be taken for a screen's name.
MessageManager.on(EventEnum.REDDOT_UPDATE_INIT, heard, () => note());

/**
 * Called without arguments it delivers an empty list.
 */
const tell = (...dots: [id: number, page: number, state: number][]) =>
  hear(new Rspd11803({ list: dots.map(([id, page, state]) => new StruckReddot({ id, page, state })) }));

beforeEach(() => {
  enter({ lv: 20 });
  model.reddotDic.clear();
  heard.length = 0;
});

test('a dot is a bit, up to the 32nd, and only a change is told', () => {
  // Tab n uses bit n - 1, so tabs 1 and 32 give 1 + 2 ** 31. The number has to stay unsigned:
  // JavaScript's bitwise operators yield signed 32-bit results, which would make it negative.
  for (const tab of [1, 32, 32]) model.updateReddotStatus(UIEnum.BAG, tab, 1);
  expect(model.reddotDic.get(5)).toBe(2 ** 31 + 1);
  expect([1, 2, 32].map((tab) => model.getReddotStatusBySub(UIEnum.BAG, tab))).toEqual([true, false, true]);
  model.updateReddotStatus(UIEnum.BAG, 32, 0);
  model.updateReddotStatus(UIEnum.BAG, 2, 0);
  // Three events: tab 1 on, tab 32 on, tab 32 off. Lighting 32 a second time and putting out tab
  // 2, which was never lit, change nothing and stay silent.
  expect([model.reddotDic.get(5), heard.length]).toEqual([1, 3]);
});

test('a closed tab keeps what it has, until it opens or all is cleared', () => {
  model.updateReddotStatus(UIEnum.BAG, 3, 1);
  enter({ lv: 19 });
  model.updateReddotStatus(UIEnum.BAG, 3, 0);
  model.updateReddotStatus(UIEnum.VIP, 1, 1);
  model.updateReddotStatus(UIEnum.MAIL, 1, 1);
  // Only the 4 (bit 2, tab 3) lit at level 20 is left. At 19 the attempt to put it out is ignored,
  // and neither vip nor mail gets an entry.
  expect([...model.reddotDic]).toEqual([[5, 4]]);
  // Clearing works although tab 3 is still closed at this level.
  model.resetReddot(UIEnum.BAG);
  expect(model.getReddotStatus(UIEnum.BAG)).toBe(0);
});

test('the server writes dots whatever is open; they show once the function is', () => {
  enter({ lv: 19 });
  tell([6, 2, 1], [6, 2, 1], [5, 3, 1], [5, 3, 0], [99, 1, 1]);
  // The server's word skips the opening check: vip is stored while closed, and so is id 99, which
  // has no function row. A dot that is put out leaves its key behind with 0.
  expect([...model.reddotDic]).toEqual([
    [6, 2],
    [5, 0],
    [99, 1],
  ]);
  // Unlike the model's own update, a repeated state from the server is told again, hence vip
  // twice.
  expect(heard).toEqual([UIEnum.VIP, UIEnum.VIP, UIEnum.BAG, UIEnum.BAG, undefined]);
  // The stored 2 is masked while the function is closed and appears at level 20 without another
  // message.
  expect(model.getReddotStatus(UIEnum.VIP)).toBe(0);
  enter({ lv: 20 });
  expect(model.getReddotStatus(UIEnum.VIP)).toBe(2);
});

test('what a level opens shows its dots at once: those of the features and those that the server knows', () => {
  let checked = 0;
  addDotCheck(UIEnum.VIP, () => checked++);
  enter({ lv: 18 });
  tell();
  // Raises the level and reports how many checks ran and whether the dots were requested. The
  // timer is stepped because the answer to a new level need not come within the reply itself.
  const asked = (lv: number) => {
    sent.length = checked = 0;
    hear(new Rspd10701({ lv }));
    timer.step(20);
    return [checked, sent.includes(Rqst11803.id)];
  };
  // Only reaching 20 opens something. Level 21 shows that a function already open is not checked
  // or asked for again.
  expect([18, 19, 20, 21].map(asked).map(String)).toEqual(['0,false', '0,false', '1,true', '0,false']);
});

/**
 * The surplus is the same in both replies, so the state alone decides about the dot.
 */
const chest = (state: number) =>
  new Rspd13612({ list: [new StruckTreasureBox({ id: 1, surplus: 2, state })] });
const gates = (exp: number) => new Rspd14700({ lv: 1, star: 1, time: 60, exp });
const pack = (code: number) => new Rspd14300({ type: PackType.SUPER, code });

test.each([
  ['a pack', UIEnum.FIRST_CHARGE, 3, pack(PackState.READY), pack(PackState.CLAIMED)],
  ['a free VIP level', UIEnum.FREE_VIP, 1, new Rspd12201({ level: 0 }), new Rspd12201({ level: 1 })],
  ['a chest of the legion', UIEnum.LEGION, 1, chest(0), chest(1)],
  ['a step of the gates that takes all points', UIEnum.BA_MEN, 1, gates(60), gates(59)],
  ['a throw at the realms', UIEnum.FIVELINES, 3, new Rspd13903({ count: 1 }), new Rspd13903()],
  [
    'an applicant',
    UIEnum.FRIENDS,
    FriendsDot.APPLICATIONS,
    new Rspd11401({ applyFriendLists: [new StruckFriendInfo({ playerid: 7 })] }),
    new Rspd11401(),
  ],
])('%s lights its dot and puts it out while its page is closed', (_, name, tab, comes, goes) => {
  // The calls build on each other: the second reply must find the dot that the first one lit. No
  // page is opened, so the proxies have to do this on their own.
  const isLit = (reply: object) => {
    hear(reply);
    return model.getReddotStatusBySub(name, tab);
  };
  expect([isLit(comes), isLit(goes)]).toEqual([true, false]);
});

test('a hero claimed in a tavern that was closed meanwhile has its dot asked for, and no more', () => {
  SearchProxy.instance.init();
  // Emptied after init, so that only requests caused by the two replies are counted.
  sent.length = 0;
  hear(new Rspd13704({ pos: 1 }));
  hear(new Rspd13700());
  // The claim leads to a single request, and its answer must leave searchInfo unset instead of
  // filling the model of a closed screen.
  expect([sent, SearchModel.instance.searchInfo]).toEqual([[Rqst13700.id], undefined]);
});
