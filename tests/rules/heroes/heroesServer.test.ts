import { expect, it } from 'vitest';
import { setLevel } from '../../../server/features/account/money';
import { peopleOf } from '../../../server/features/account/people';
import { powerFrom } from '../../../server/features/heroes/attributes';
import {
  assistsOf,
  fightersOf,
  heroAt,
  lineupOf,
  powerOf,
  train,
} from '../../../server/features/heroes/heroes';
import { bag, countOf, give, kindOf } from '../../../server/features/items/bag';
import { Rqst10800, Rspd10800 } from '../../../src/protocol/bag';
import {
  FormationChange,
  Rqst10901,
  Rqst10904,
  Rspd10902,
  Rspd10904,
  Rspd10910,
} from '../../../src/protocol/heroes';
import { Rspd10702, Rspd11800 } from '../../../src/protocol/player';
import { StruckReward } from '../../../src/protocol/records';
import { gameForFile } from '../../helpers/gameForFile';

const { TAKE_OFF, PUT_ON, MOVE, FILL_ASSISTS } = FormationChange;
/** The first hero, who stands in slot 2; a friend of hers; one with a soul path. */
const [FIRST, FRIEND, SOULED] = [12200, 13200, 11102];
/** Of the first hero, which the friend completes. */
const BOND = 1001;
const WEAPON = 30101;
const SOUL_CHANGE = 4025;

const game = await gameForFile();

async function play(name: string, level: number) {
  const { client, player } = await game.join(name);
  game.world.act(player, () => setLevel(player, level));
  const gain = (id: number) => {
    let instance = '';
    game.world.act(player, () => {
      [instance] = give(player, [new StruckReward({ type: kindOf(id), id, num: 1 })]);
    });
    return instance;
  };
  return { client, player, gain, first: heroAt(player, 2)!.id };
}

it('refuses formations that the player has no right to, and changes nothing', async () => {
  const { client, player, gain, first } = await play('refused', 1);
  const [friend, twin, weapon] = [FRIEND, FIRST + 1, WEAPON].map(gain);
  for (const [tip, ...change] of [
    [46, TAKE_OFF, 2, '0'],
    [541, TAKE_OFF, 3, '0'],
    [540, PUT_ON, 1, weapon],
    [540, PUT_ON, 1, '__proto__'],
    [541, PUT_ON, 13, friend],
    [541, PUT_ON, 1, first],
    [542, PUT_ON, 1, twin],
    [86, PUT_ON, 1, friend],
    [86, PUT_ON, 7, friend],
    [541, MOVE, 1, friend],
    [541, MOVE, 7, first],
  ] as [number, number, number, string][])
    expect((await client.ask(new Rqst10901(...change), Rspd11800)).id, change.join()).toBe(tip);
  expect(lineupOf(player).map(({ id, pos }) => [id, pos])).toEqual([[first, 2]]);
});

it('passes worn equipment to the newcomer, tells of the leaver first, and swaps slots', async () => {
  const { client, player, gain, first } = await play('swapper', 2);
  const [friend, weapon] = [FRIEND, WEAPON].map(gain);
  const change = async (type: number, pos: number, id: string) =>
    (await client.ask(new Rqst10901(type, pos, id), Rspd10902)).list.map(
      (hero) => `${hero.id} at ${hero.pos} wears ${hero.equip.length}`,
    );
  bag(player).pieces[weapon].cell = first;
  expect(await change(PUT_ON, 2, friend)).toEqual([`${first} at 0 wears 0`, `${friend} at 2 wears 1`]);
  await change(PUT_ON, 5, first);
  expect(await change(MOVE, 2, first)).toEqual([`${first} at 2 wears 0`, `${friend} at 5 wears 1`]);
  await change(TAKE_OFF, 5, '0');
  expect(bag(player).pieces[weapon].cell).toBe('');
});

it('fills assist slots with those who complete a bond, which the next fight feels', async () => {
  const { client, player, gain } = await play('assisted', 27);
  const [, friend] = [SOULED, FRIEND, FRIEND].map(gain);
  const [{ attributes }] = fightersOf(player);
  const { change } = await client.ask(new Rqst10901(FILL_ASSISTS, 0, '0'), Rspd10910);
  expect(change).toEqual([{ id: friend, pos: 7 }]);
  // The bond's 8% count together with the 1% of the first office.
  expect(fightersOf(player)[0].attributes.att / attributes.att).toBeCloseTo(1.09 / 1.01, 2);
  const { power, causelist } = await client.next(Rspd10702);
  expect([power, causelist]).toEqual([powerOf(player), [{ id: BOND }]]);
  expect((await client.ask(new Rqst10800(), Rspd10800)).karma).toEqual(change);
  await client.ask(new Rqst10901(TAKE_OFF, 7, '0'), Rspd10910);
  expect(assistsOf(player)).toEqual([]);
});

it('gives the first soul form free from level 5 on, and another for one item', async () => {
  const { client, player, gain } = await play('souled', 1);
  const hero = gain(SOULED);
  const refusal = async (form: number) => (await client.ask(new Rqst10904(hero, form), Rspd11800)).id;
  expect(await refusal(1)).toBe(544);
  train(player, hero, { soul_lv: 5 });
  await client.ask(new Rqst10904(hero, 1), Rspd10904);
  expect([await refusal(1), await refusal(3), await refusal(2)]).toEqual([544, 544, 18]);
  gain(SOUL_CHANGE);
  await client.ask(new Rqst10904(hero, 2), Rspd10904);
  expect(countOf(player, 3, SOUL_CHANGE)).toBe(0);
});

it('lets people fight with the power that they show', () => {
  for (const person of peopleOf(game.world, 's59').slice(0, 10)) {
    const power = fightersOf(person).reduce((sum, { attributes }) => sum + powerFrom(attributes), 0);
    expect(power / person.power).toBeCloseTo(1, 1);
  }
});
