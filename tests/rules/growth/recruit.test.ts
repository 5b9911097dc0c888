/** What the server charges and refuses in the city, at the summons and in the tavern. */
import { expect, it } from 'vitest';
import { recordOf } from '../../../server/core/sheets';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { tavern } from '../../../server/features/growth/tavern';
import { did } from '../../../server/features/hud/deeds';
import { countOf, give, money } from '../../../server/features/items/bag';
import { build, buildingLevel } from '../../../server/features/modes/city';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { parseRewards } from '../../../src/config/kinds';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst13100, Rqst13101, Rspd13100 } from '../../../src/protocol/city';
import { Rqst11103, Rspd11103 } from '../../../src/protocol/mall';
import { Rspd11800 } from '../../../src/protocol/player';
import {
  Rqst13700,
  Rqst13701,
  Rqst13702,
  Rqst13703,
  Rqst13704,
  Rspd13700,
  Rspd13701,
  Rspd13702,
  Rspd13704,
} from '../../../src/protocol/tavern';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();

async function play(name: string) {
  const { client, player } = await game.join(name);
  game.world.act(player, () => {
    setLevel(player, 10);
    give(player, [money(MoneyTypeEnum.GOLD, 1000)]);
  });
  const refuses = async (rqst: PacketBase, tip: number) => {
    client.send(rqst);
    expect((await client.next(Rspd11800)).id).toBe(tip);
  };
  return { client, player, refuses, gold: () => moneyOf(player, MoneyTypeEnum.GOLD) };
}

it('raises a building once for one order, also when its time ran out unseen', async () => {
  const { client, player, refuses, gold } = await play('builder');
  game.world.act(player, () => setLevel(player, 13));
  await refuses(new Rqst13101(0, 1), 202);
  await refuses(new Rqst13101(0, 9), 591);
  client.send(new Rqst13101(0, 3));
  await refuses(new Rqst13101(0, 3), 590);
  game.world.clock.shift(5);
  client.send(new Rqst13100());
  expect((await client.next(Rspd13100)).build_info[2].add_module).toBe(1);
  for (const type of [0, 1, 1]) client.send(new Rqst13101(type, 3));
  await refuses(new Rqst13101(0, 3), 202);
  expect([buildingLevel(player, 3), gold()]).toEqual([2, 995]);
});

it('brings the friend first, a fine hero in every ten, and nobody unpaid', async () => {
  const { client, player, refuses } = await play('summoner');
  const summon = async (type: number) => {
    client.send(new Rqst11103(type, 0));
    return (await client.next(Rspd11103)).list.map(({ id }) => id);
  };
  expect(await summon(2)).toEqual([12300]);
  expect(countOf(player, GoodsTypeEnum.GENERAL, 12300)).toBe(1);
  for (let free = 0; free < 5; free++) await summon(1);
  for (const type of [1, 2, 3]) await refuses(new Rqst11103(type, 0), 18);
  await refuses(new Rqst11103(4, 0), 660);
  game.world.act(player, () => give(player, parseRewards('3*4021*20')));
  for (let round = 0; round < 20; round++)
    expect((await summon(3)).filter((id) => recordOf(GeneralBaseVo, id)!.quality === 4)).not.toEqual([]);
  await refuses(new Rqst11103(3, 0), 18);
});

it('charges cards, seals and early claims, and gives nothing for a capture that was not there', async () => {
  const { client, player, refuses, gold } = await play('guest');
  await refuses(new Rqst13703(), 592);
  game.world.act(player, () => build(player, 2, 1));
  client.send(new Rqst13700(2));
  expect((await client.next(Rspd13700)).general).toBe(0);
  await refuses(new Rqst13701(1), 593);
  await refuses(new Rqst13702(2), 594);

  client.send(new Rqst13703());
  let general = 0;
  for (const pos of [5, 1, 3]) {
    client.send(new Rqst13701(pos));
    ({ general } = await client.next(Rspd13701));
    await refuses(new Rqst13701(pos), 593);
  }
  await refuses(new Rqst13701(2), 593);
  expect(gold()).toBe(970);

  await refuses(new Rqst13702(0), 18);
  client.send(new Rqst13702(2));
  expect(await client.next(Rspd13702)).toMatchObject({ state: 1, fairy_list: [{ general }] });
  await refuses(new Rqst13702(2), 594);
  game.world.act(player, () => {
    tavern(player).storage[0].readyAt = game.world.clock.now() + 650;
    did(player, 'tavern_hero', 29);
  });
  const owned = countOf(player, GoodsTypeEnum.GENERAL, general);
  client.send(new Rqst13704(1));
  await client.next(Rspd13704);
  await refuses(new Rqst13704(1), 662);
  expect([gold(), countOf(player, GoodsTypeEnum.GENERAL, general)]).toEqual([840, owned + 1]);
  expect(countOf(player, GoodsTypeEnum.ITEM, 4203), 'the title of the thirtieth hero').toBe(1);
});

it('lets the first seal hold, and loses a hero with the last failed one', async () => {
  const { client, player, refuses } = await play('unlucky');
  game.world.act(player, () => give(player, parseRewards('3*4023*9')));
  for (let state = 1, seals = 0; state; seals++) {
    game.world.act(player, () => Object.assign(tavern(player), { pending: 11110, attempts: 1, storage: [] }));
    client.send(new Rqst13702(0));
    ({ state } = await client.next(Rspd13702));
    if (!seals) expect(state).toBe(1);
  }
  await refuses(new Rqst13702(0), 594);
  expect(tavern(player).storage).toEqual([]);
});
