/** What the market's server refuses, and what recycling gives back. */
import { expect, it } from 'vitest';
import { setLevel, wealth } from '../../../server/features/account/money';
import { heroOf, lineupOf, place, train } from '../../../server/features/heroes/heroes';
import { bag, countOf, give, money } from '../../../server/features/items/bag';
import { forge } from '../../../server/features/items/gear';
import { parseRewards } from '../../../src/config/kinds';
import type { PacketBase } from '../../../src/formats/PacketBase';
import {
  Rqst11104,
  Rqst11107,
  Rqst11108,
  Rqst11109,
  Rspd11104,
  Rspd11108,
  Rspd11109,
} from '../../../src/protocol/market';
import { Rspd11800 } from '../../../src/protocol/player';
import type { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const { client, player } = await game.join('trader', '赶集');

let [spare, fighter, trained, piece, worn]: string[] = [];
game.world.act(player, () => {
  setLevel(player, 30);
  [spare, fighter, trained, piece, worn] = give(player, parseRewards('1*11100*2,1*11101*1,5*30101*2'));
  give(player, [money(MoneyTypeEnum.EQUIP, 5000), money(MoneyTypeEnum.GOLD, 500)]);
  place(player, fighter, lineupOf(player).length + 1);
  bag(player).pieces[worn].cell = fighter;
  train(player, trained, { exp: 5600, streng: 1, isGod: 1 });
  forge(player, piece, { strength: 2, refine: 1, gems: [40101, 0, 0] });
});
await client.ask(new Rqst11104(), Rspd11104);

const written = (things: StruckReward[]) => things.map(({ type, id, num }) => `${type}*${id}*${num}`).sort();

it.each<[string, PacketBase, number]>([
  ['more than a slot holds', new Rqst11107(1, 1, 50), 660],
  ['a slot without the coins', new Rqst11107(1, 1, 5), 18],
  ['a count of 0', new Rqst11107(2, 1, 0), 660],
  ['a count that overflows', new Rqst11107(2, 1, 0xffffffff), 660],
  ['more than the limit', new Rqst11107(2, 1, 21), 19],
  ['the same hero twice', new Rqst11108(1, 2, [spare, spare]), 13],
  ['a hero of the lineup', new Rqst11108(1, 2, [spare, fighter]), 13],
  ['a worn piece', new Rqst11108(2, 2, [piece, worn]), 13],
  ['a hero named as equipment', new Rqst11108(2, 2, [spare]), 13],
  ['the rebirth of a hero of the lineup', new Rqst11109(1, fighter), 13],
  ['the rebirth of an untrained hero', new Rqst11109(1, spare), 613],
])('refuses %s', async (_, rqst, tip) => {
  const state = () => JSON.stringify([wealth(player), bag(player)]);
  const before = state();
  expect((await client.ask(rqst, Rspd11800)).id).toBe(tip);
  expect(state()).toBe(before);
});

it('gives back the gems, the whetstones and most of the copper of a decomposed piece', async () => {
  const { reward } = await client.ask(new Rqst11108(2, 2, [piece]), Rspd11108);
  expect(written(reward)).toEqual(['0*0*168', '0*6*2', '3*4032*2', '4*40101*1']);
  expect(bag(player).pieces[piece]).toBeUndefined();
  expect(countOf(player, GoodsTypeEnum.GEMSTONE, 40101)).toBe(1);
});

it('returns a deified hero to its first star for the higher price, with all that it had cost', async () => {
  const gold = countOf(player, GoodsTypeEnum.MONEY, MoneyTypeEnum.GOLD);
  const { reward, id } = await client.ask(new Rqst11109(1, trained), Rspd11109);
  expect(written(reward)).toEqual([
    '0*0*50500',
    '3*4012*1',
    '3*4013*1',
    '3*4015*2',
    '3*4017*20',
    '3*4022*60',
  ]);
  expect(heroOf(player, id)).toMatchObject({ record: { id: 11100 }, streng: 0, isGod: 0 });
  expect(bag(player).pieces[trained]).toBeUndefined();
  expect(countOf(player, GoodsTypeEnum.MONEY, MoneyTypeEnum.GOLD)).toBe(gold - 500);
});
