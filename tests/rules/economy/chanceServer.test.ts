/** What the games of chance charge, pay and refuse. */
import { expect, it } from 'vitest';
import { records } from '../../../server/core/sheets';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { countOf, give, items, money } from '../../../server/features/items/bag';
import { ServiceSpecialVo } from '../../../src/config/activities';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Activity } from '../../../src/protocol/activities';
import * as wire from '../../../src/protocol/chance';
import { Rqst12609 } from '../../../src/protocol/operator';
import type { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';
import { refusalCheck } from '../../helpers/refusals';

const { DIAMOND } = MoneyTypeEnum;
const { ONCE, TEN } = wire.DrawType;
const { COMMON, CONTROLLED } = wire.DieType;
const [KEY, TOKEN, TICKET, CARD, GOLD_CARD] = [4072, 4073, 4074, 4075, 4076];

const game = await gameForFile();
const { world } = game;
const { client, player } = await game.join('gambler', '手气王');

const command = (text: string) => developer(game.address, text);
const grant = (...things: StruckReward[]) => world.act(player, () => give(player, things));
world.act(player, () => setLevel(player, 20));
grant(items(KEY, 60), items(TOKEN, 8), items(TICKET, 9), money(DIAMOND, 3000));
for (const turn of ['15 3', '16 3', '19 0', '25 3', '26 3', '29 3']) await command(`activity ${turn}`);

const held = ({ type, id }: StruckReward) =>
  type === GoodsTypeEnum.MONEY ? moneyOf(player, id) : countOf(player, type, id);
const prizesOf = (id: number) =>
  records(ServiceSpecialVo).flatMap(({ type, reward }) => (type === id ? [reward] : []));
const listed = (rewards: readonly StruckReward[]) =>
  rewards.map(({ type, id, num }) => `${type}*${id}*${num}`).sort();

const refuses = refusalCheck(client, player);

it.each<[string, PacketBase]>([
  ['ten draws for eight tokens', new wire.Rqst14312(Activity.GAME_HALL, TEN)],
  ['a wheel that has ended', new wire.Rqst14312(Activity.WHEEL, ONCE)],
  ['a hunt that gets round its allowance', new wire.Rqst14312(Activity.HUNT, ONCE)],
  ['an unknown kind of draw', new wire.Rqst14311(3)],
  ['a controlled die that the player has not', new wire.Rqst14309(CONTROLLED, 3)],
  ['scratching without a card', new wire.Rqst14314(Activity.SCRATCH, wire.ALL_CELLS)],
  ['a ninth peach', new wire.Rqst14314(Activity.PEACHES, 9)],
  ['no cards', new wire.Rqst14331(Activity.SCRATCH, 0)],
  ['more cards than can be paid', new wire.Rqst14331(Activity.SCRATCH, 0xffffffff)],
  ['the peaches’ stake, which is money', new wire.Rqst14331(Activity.PEACHES, 1)],
])('refuses %s, and nothing changes hands', (_, request) => refuses(request));

it('pays the cell that it names, takes nine keys for ten hunts, and keeps to the day’s allowance', async () => {
  const prizes = prizesOf(Activity.HUNT);
  const before = prizes.map(held);
  const [{ id }] = (await client.ask(new wire.Rqst14311(ONCE), wire.Rspd14311)).id_list;
  expect(held(prizes[id - 1]) - before[id - 1]).toBe(prizes[id - 1].num);
  for (const surplus of [39, 29, 19, 9])
    expect(await client.ask(new wire.Rqst14311(TEN), wire.Rspd14311)).toMatchObject({ surplus });
  expect(held(items(KEY, 0))).toBe(60 - 1 - 4 * 9);
  await refuses(new wire.Rqst14311(TEN));
});

it('scratches as many cells as there are cards; a whole card pays each prize once, and the box last', async () => {
  const scratch = (cell: number) => client.ask(new wire.Rqst14314(Activity.SCRATCH, cell), wire.Rspd14314);
  grant(items(CARD, 4));
  const first = await scratch(7);
  await refuses(new wire.Rqst14314(Activity.SCRATCH, 7));
  const some = await scratch(wire.ALL_CELLS);
  const diamonds = moneyOf(player, DIAMOND);
  await client.ask(new wire.Rqst14331(Activity.SCRATCH, 30), wire.Rspd14331);
  const rest = await scratch(wire.ALL_CELLS);
  expect([some.local.length, held(items(CARD, 0)), diamonds - moneyOf(player, DIAMOND)]).toEqual([3, 9, 90]);
  expect(listed([first, some, rest].flatMap(({ reward }) => reward))).toEqual(
    listed(prizesOf(Activity.SCRATCH)),
  );
  await refuses(new wire.Rqst14314(Activity.SCRATCH, wire.ALL_CELLS));
  await refuses(new wire.Rqst14331(Activity.SCRATCH, 1));
});

it('tells that the gold card is used up after its last cell, which has no box', async () => {
  const scratchAll = () => client.ask(new wire.Rqst14314(Activity.SCRATCH_2, wire.ALL_CELLS), wire.Rspd14314);
  grant(items(GOLD_CARD, 24));
  await scratchAll();
  grant(items(GOLD_CARD, 1));
  expect((await scratchAll()).reward).toHaveLength(1);
  expect((await client.next(wire.Rspd14313)).id_list).toEqual([]);
});

it('lets the reels return more than each price and at most twice that, seven times', async () => {
  for (const { num: price } of prizesOf(Activity.REELS)) {
    const before = moneyOf(player, DIAMOND);
    const [{ num }] = (await client.ask(new wire.Rqst14329(), wire.Rspd14329)).reward;
    expect([num > price, num <= 2 * price, moneyOf(player, DIAMOND) - before]).toEqual([
      true,
      true,
      num - price,
    ]);
  }
  await refuses(new wire.Rqst14329());
});

it('gives a die a day and one for each of three top-ups, and walks round the corner', async () => {
  await command('board 0 0 18');
  for (let topUp = 0; topUp < 4; topUp++) await command('pay 1');
  await command('shift 1d');
  await refuses(new wire.Rqst14309(CONTROLLED, 7));
  const thrown = await client.ask(new wire.Rqst14309(CONTROLLED, 4), wire.Rspd14309);
  expect(thrown).toMatchObject({ count: 4, local: 2, common_dice: 1, controlled_dice: 2 });
  const { count, local } = await client.ask(new wire.Rqst14309(COMMON, 0), wire.Rspd14309);
  expect(local).toBe(2 + count);
  await refuses(new wire.Rqst14309(COMMON, 0));
  expect(await client.ask(new Rqst12609(4, 3), wire.Rspd14308)).toMatchObject({ common_dice: 3 });
});
