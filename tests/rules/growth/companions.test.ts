/** What the server takes and gives for mount and wing, and what it refuses. */
import { expect, it } from 'vitest';
import { worn } from '../../../server/features/account/looks';
import { moneyOf, wealth } from '../../../server/features/account/money';
import { mount } from '../../../server/features/growth/mount';
import { wing } from '../../../server/features/growth/wing';
import { bag, countOf, give, money } from '../../../server/features/items/bag';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst11501, Rqst11503, Rqst11504 } from '../../../src/protocol/mount';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { Rqst11301, Rqst11303, Rqst11304, Rqst11305 } from '../../../src/protocol/wing';
import { gameForFile } from '../../helpers/gameForFile';

const { GOLD } = MoneyTypeEnum;
const { ITEM } = GoodsTypeEnum;
const [CAKE, RIDING, FEATHER, FLYING, WHETSTONE] = [4038, 4039, 4040, 4042, 4043];

const game = await gameForFile();
const { client, player } = await game.join('rider', '骑手');

interface Start {
  lv?: number;
  level?: number;
  riding?: number;
  gold?: number;
  /** Of every material. */
  items?: number;
}

async function start({ lv = 60, level = 10, riding = 0, gold = 0, items = 0 }: Start) {
  game.world.act(player, () => {
    wealth(player).lv = lv;
    bag(player).pieces = {};
    Object.assign(mount(player), { level, exp: 0, skill: [1, 0] });
    Object.assign(wing(player), { rank: 1, star: 1, exp: 0, skill: [1, 1], sharpening: [1, 1] });
    worn(player).month_state = riding;
    give(player, [money(GOLD, gold - moneyOf(player, GOLD))]);
    const materials = items ? [CAKE, RIDING, FEATHER, FLYING, WHETSTONE] : [];
    give(
      player,
      materials.map((id) => new StruckReward({ type: ITEM, id, num: items })),
    );
  });
  await client.settled();
}

/** Returns the numbers of the messages that come of a request. */
async function ask(request: PacketBase) {
  const before = client.ids.length;
  client.send(request);
  await client.settled();
  return client.ids.slice(before);
}

// Levels 10 and 11 take three helpings of two cakes, at three gold a cake.
it.each([
  ['one helping', { items: 9, gold: 99 }, [0, 0], [10, 20, 7, 99]],
  ['the whole bag and no gold', { items: 9, gold: 99 }, [0, 1], [11, 20, 1, 99]],
  ['only what is missing is bought', { items: 1, gold: 99 }, [1, 0], [10, 20, 0, 96]],
  ['buying ends with the level', { items: 1, gold: 99 }, [1, 1], [11, 0, 0, 84]],
  ['buying ends with the gold', { gold: 17 }, [1, 1], [10, 40, 0, 5]],
  ['feeding ends at the top', { level: 99, items: 200 }, [0, 1], [100, 0, 40, 0]],
] as const)('feeds: %s', async (_, state, [buys, kind], expected) => {
  await start(state);
  await ask(new Rqst11501(buys, kind));
  const { level, exp } = mount(player);
  expect([level, exp, countOf(player, ITEM, CAKE), moneyOf(player, GOLD)]).toEqual(expected);
});

it.each([
  ['too few cakes', { items: 1, gold: 99 }, new Rqst11501(0, 1)],
  ['too little gold', { gold: 5 }, new Rqst11501(1, 1)],
  ['a level beyond the top', { level: 100, items: 99 }, new Rqst11501(0, 0)],
  ['a mount before its time', { lv: 21, items: 99 }, new Rqst11501(0, 0)],
  ['a skill without books', {}, new Rqst11503(1)],
  ['a look not reached', {}, new Rqst11504(20)],
  ['a level that is no look', { level: 30 }, new Rqst11504(15)],
  ['a wing not reached', {}, new Rqst11304(2)],
  ['sharpening before its time', { lv: 51, items: 99 }, new Rqst11305(1)],
])('refuses %s with nothing but a notice', async (_, state, request) => {
  await start(state);
  const all = () => JSON.stringify([wealth, bag, mount, wing, worn].map((part) => part(player)));
  const before = all();
  expect(await ask(request)).not.toContain((request.constructor as unknown as { id: number }).id);
  expect(all()).toBe(before);
});

it.each([
  [11301, new Rqst11301(0, 0)],
  [11303, new Rqst11303(0)],
  [11503, new Rqst11503(0)],
])('changes the bag before it answers with %i', async (id, request) => {
  await start({ items: 9 });
  expect((await ask(request)).filter((one) => one === id || one === 10805).slice(0, 2)).toEqual([10805, id]);
});

it.each([
  [0, 30],
  [20, 30],
  [10, 10],
  [241, 241],
])('a new look replaces only none or the former best: %i becomes %i', async (riding, expected) => {
  await start({ level: 29, riding, items: 18 });
  await ask(new Rqst11501(0, 1));
  expect(worn(player).month_state).toBe(expected);
});
