/** What the first week, the limited shops and the merge event pay and refuse, day by day. */
import { expect, it } from 'vitest';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { did } from '../../../server/features/hud/deeds';
import { countOf, give, money } from '../../../server/features/items/bag';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Activity, Rqst14319, Rspd14319 } from '../../../src/protocol/activities';
import * as carnival from '../../../src/protocol/carnival';
import * as merge from '../../../src/protocol/merge';
import * as opening from '../../../src/protocol/opening';
import { Rqst11803, Rspd11803 } from '../../../src/protocol/player';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';
import { refusalCheck } from '../../helpers/refusals';

const { GOLD, DIAMOND } = MoneyTypeEnum;
const { NOT_YET, READY, CLAIMED } = carnival.GoalState;

const game = await gameForFile();
const { world } = game;
const { client, player } = await game.join('reveller', '赶集人');

const order = (words: string) => developer(game.address, words);
await order('shift midnight');
await order('shift 1h');
await order('openday 1');
world.act(player, () => {
  setLevel(player, 14);
  give(player, [money(GOLD, 5000), money(DIAMOND, 100)]);
});

const states = (list: { state: number }[]) => list.map(({ state }) => state);

/** The parameters of the letters of one kind. */
const letters = (template: number) =>
  player.shelf
    .use('mail', (saved) => saved as { mails: { template: number; parameters: string }[] })
    .mails.filter((mail) => mail.template === template)
    .map(({ parameters }) => parameters);

const refuses = refusalCheck(client, player);

it.each<[string, PacketBase]>([
  ['the pack’s row before it is paid for', new Rqst14319(Activity.SOUL_BOX, 1, 1, 0)],
  ['the materials of a higher level', new Rqst14319(Activity.SUPER_EXCHANGE, 2, 1, 0)],
  ['tomorrow’s offer', new Rqst14319(Activity.DAY_OFFER, 2, 1, 0)],
  ['tomorrow’s carnival gift', new carnival.Rqst14324(2, 1, 0)],
  ['a top-up gift without the top-up', new carnival.Rqst14324(1, 2, 0)],
  ['a challenge that is not reached', new carnival.Rqst14325(1, 2)],
  ['tomorrow’s half price', new carnival.Rqst14326(2)],
  ['the rush prize of a higher level', new opening.Rqst14321(2)],
  ['a merge gift without a merge', new merge.Rqst14334(1, 1)],
])('refuses %s', (_what, request) => refuses(request));

it('a pack gives the chosen reward alone, and refuses a choice that it has not', async () => {
  await order('activity 14');
  for (const choose of [0, 4]) await refuses(new Rqst14319(Activity.VALUE_PACK, 1, 1, choose));
  await client.ask(new Rqst14319(Activity.VALUE_PACK, 1, 1, 2), Rspd14319);
  expect([4020, 4375, 4372].map((id) => countOf(player, GoodsTypeEnum.ITEM, id))).toEqual([0, 4, 0]);
});

it('the wealth god returns more than he takes, until an offer asks for a VIP level', async () => {
  const before = moneyOf(player, GOLD);
  expect(await client.ask(new opening.Rqst14322(1), opening.Rspd14322)).toMatchObject({ id: 2, surplus: 4 });
  expect(moneyOf(player, GOLD)).toBe(before + 40);
  await refuses(new opening.Rqst14322(1));
});

it('a day’s deeds count on that day; what was reached or paid for outlasts it', async () => {
  await order('pay 27');
  await order('did summon 2');
  await order('did strengthen 5');
  await order('shift 1d');
  await order('did summon 5');
  const day = () => client.ask(new carnival.Rqst14323(1), carnival.Rspd14323);
  const { list1, list2 } = await day();
  expect(states(list1)).toEqual([READY, READY, READY, NOT_YET]);
  expect(list2[1]).toMatchObject({ progress: 2, state: NOT_YET });
  expect(letters(27)).toContain('超级进阶礼包');
  await refuses(new Rqst14319(Activity.SOUL_BOX, 1, 1, 0));

  await client.ask(new carnival.Rqst14325(1, 3), carnival.Rspd14325);
  expect((await day()).list2[2].state).toBe(CLAIMED);
  await refuses(new carnival.Rqst14325(1, 3));
  await client.ask(new carnival.Rqst14326(1), carnival.Rspd14326);
  await refuses(new carnival.Rqst14326(1));
});

it('a contest ranks whoever has topped up, and pays once when it is over', async () => {
  const place = async () => (await client.ask(new opening.Rqst14320(1), opening.Rspd14320)).my_rank;
  await order('level 30');
  expect(await place()).toBe(0);
  await order('pay 6');
  const final = await place();
  expect(final).toBeGreaterThan(0);
  await order('shift 1d');
  await order('level 40');
  expect(await place()).toBe(final);
  expect(letters(23)).toEqual([`等级比拼,${final}`]);
});

it('the rush keeps a level that was reached in time and drops one that came late', async () => {
  const { list } = await client.ask(new opening.Rqst14321(2), opening.Rspd14321);
  expect(list.map(({ type }) => type)).toEqual([3, 4, 5]);
  await refuses(new opening.Rqst14321(2));
  await refuses(new opening.Rqst14321(1));
});

it('the caravan’s goods fall only while it is there, and so often a day', async () => {
  const fight = (times: number) => world.act(player, () => did(player, 'arena', times));
  fight(1);
  await order('activity 30');
  for (const times of [1, 1, 9]) fight(times);
  expect(countOf(player, GoodsTypeEnum.ITEM, 4093)).toBe(4);
});

it('the merge event pays for the days on which the player came or paid, and its ranking at the end', async () => {
  const tab = async (id: number) => states((await client.ask(new merge.Rqst14333(id), merge.Rspd14333)).list);
  await order('merge 1');
  await order('pay 1');
  await order('shift 2d');
  await order('veteran');
  expect((await tab(1)).slice(0, 4)).toEqual([READY, NOT_YET, READY, NOT_YET]);
  expect((await tab(2)).slice(0, 2)).toEqual([READY, NOT_YET]);
  await order('pay 2');
  await client.ask(new merge.Rqst14334(3, 1), merge.Rspd14334);
  await refuses(new merge.Rqst14334(3, 1));
  await refuses(new merge.Rqst14334(4, 1));
  await client.ask(new Rqst11803(), Rspd11803);
  await order('shift 5d');
  await order('shift 1d');
  await refuses(new merge.Rqst14334(1, 1));
  expect(letters(25)).toEqual(['1']);
  expect(letters(27)).toEqual(expect.arrayContaining(['限时冲级', '合服庆典', '超值兑换']));
});

it('a carnival goal that stands was met also on a day on which the player was away', async () => {
  const { list2 } = await client.ask(new carnival.Rqst14323(6), carnival.Rspd14323);
  expect(states(list2)).toEqual([READY, NOT_YET, NOT_YET, NOT_YET]);
});
