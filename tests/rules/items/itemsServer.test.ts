import { expect, it } from 'vitest';
import { moneyOf } from '../../../server/features/account/money';
import { bag, give, take } from '../../../server/features/items/bag';
import { parseRewards } from '../../../src/config/kinds';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10801, Rqst10803 } from '../../../src/protocol/bag';
import { Rspd11800, Rspd11801 } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const { client, player } = await game.join('pedlar', '货郎');

/** Empties the bag but for the heroes, fills it, and returns the instance ids. */
function holding(things: string): string[] {
  let instances: string[] = [];
  game.world.act(player, () => {
    const { pieces } = bag(player);
    for (const instance in pieces) if (pieces[instance].type !== 1) delete pieces[instance];
    instances = give(player, parseRewards(things));
  });
  return instances;
}

const held = () =>
  Object.values(bag(player).pieces)
    .filter(({ type }) => type !== 1)
    .map(({ type, id, num }) => `${type}*${id}*${num}`)
    .join();

type Ask = (instance: string) => PacketBase;

it.each<[string, string, Ask, string]>([
  ['gems compound', '4*40101*3', () => new Rqst10801(40101, 4), '4*40101*1,4*40102*1'],
  ['fragments fuse', '6*7105*20', () => new Rqst10801(7105, 6), '5*30105*1'],
  ['a choice brings only the chosen', '3*4311*3', (id) => new Rqst10803(id, 2, 3, 3), '3*4311*1,4*40301*10'],
])('%s', async (_, before, ask, after) => {
  await client.ask(ask(holding(before)[0]), Rspd11801);
  expect(held()).toBe(after);
});

it('opens packages of money', async () => {
  const coins = moneyOf(player, MoneyTypeEnum.COIN);
  await client.ask(new Rqst10803(holding('3*4301*2')[0], 2, 3, 0), Rspd11801);
  expect([held(), moneyOf(player, MoneyTypeEnum.COIN) - coins]).toEqual(['', 20_000]);
});

it.each<[string, string, Ask]>([
  ['too few fragments', '6*7105*19', () => new Rqst10801(7105, 6)],
  ['fusing what is no fragment', '3*4012*5', () => new Rqst10801(4012, 3)],
  ['a gem of the highest level', '4*40115*9', () => new Rqst10801(40115, 4)],
  ['an item without a use', '3*4012*5', (id) => new Rqst10803(id, 1, 3, 0)],
  ['a count of 0', '3*4301*2', (id) => new Rqst10803(id, 0, 3, 0)],
  ['more than the stack', '3*4301*2', (id) => new Rqst10803(id, 3, 3, 0)],
  ['a choice beyond the package', '3*4311*1', (id) => new Rqst10803(id, 1, 3, 8)],
  ['what the player has not', '3*4301*2', () => new Rqst10803('constructor', 1, 3, 0)],
])('refuses %s and takes nothing', async (_, before, ask) => {
  await client.ask(ask(holding(before)[0]), Rspd11800);
  expect(held()).toBe(before);
});

it('never spends what is worn', () => {
  const [worn, spare] = holding('5*30101*2');
  const pay = () => game.world.act(player, () => take(player, parseRewards('5*30101*1')));
  game.world.act(player, () => Object.assign(bag(player).pieces[worn], { cell: '1' }));
  expect([pay(), pay()]).toEqual([true, false]);
  expect([worn, spare].map((instance) => instance in bag(player).pieces)).toEqual([true, false]);
});
