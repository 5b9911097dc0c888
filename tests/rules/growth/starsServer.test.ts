/** What the server grants and refuses of star maps, mind and eight gates. */
import { expect, it } from 'vitest';
import { setLevel } from '../../../server/features/account/money';
import { gates } from '../../../server/features/growth/gates';
import { fightersOf } from '../../../server/features/heroes/heroes';
import { bag, give, items } from '../../../server/features/items/bag';
import { DAY } from '../../../src/basics/seconds';
import type { PacketBase } from '../../../src/formats/PacketBase';
import {
  CYCLE,
  Rqst14700,
  Rqst14701,
  Rqst14702,
  Rqst14703,
  Rqst14704,
  Rspd14700,
  Rspd14701,
  Rspd14702,
  Rspd14703,
} from '../../../src/protocol/gates';
import { Rqst14900 } from '../../../src/protocol/mind';
import { Rspd11800 } from '../../../src/protocol/player';
import { Rqst13401, Rspd13401 } from '../../../src/protocol/stars';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const { client, player } = await game.join('gazer', '观星');
const act = (deed: () => unknown) => game.world.act(player, deed);

it.each<[string, number, PacketBase, number]>([
  ['a star before the maps open', 9, new Rqst13401(1), 86],
  ['a star without star dust', 45, new Rqst13401(1), 18],
  ['a sixth element', 45, new Rqst13401(6), 23],
  ['building without wood', 45, new Rqst14900(2), 18],
  ['training before the gates open', 32, new Rqst14703(), 86],
  ['a step without points', 45, new Rqst14701(), 269],
  ['a chart level without points', 45, new Rqst14702(), 267],
  ['incense for a certain step', 45, new Rqst14704(), 268],
])('refuses %s', async (_, level, rqst, tip) => {
  act(() => setLevel(player, level));
  const before = JSON.stringify(bag(player));
  expect((await client.ask(rqst, Rspd11800)).id).toBe(tip);
  expect(JSON.stringify(bag(player))).toBe(before);
});

it('a star strengthens only the heroes of its element', async () => {
  const [{ hero }] = fightersOf(player);
  act(() => give(player, [items(4047, 2)]));
  await client.ask(new Rqst13401((hero.faction % 5) + 1), Rspd13401);
  expect(fightersOf(player)[0].attributes.restraint).toBe(0);
  await client.ask(new Rqst13401(hero.faction), Rspd13401);
  expect(fightersOf(player)[0].attributes.restraint).toBeGreaterThan(0);
});

it('a training pays its half hour and no more, however late the player looks', async () => {
  await client.ask(new Rqst14703(), Rspd14703);
  expect((await client.ask(new Rqst14703(), Rspd11800)).id).toBe(611);
  act(() => {
    gates(player).until -= 7200;
    gates(player).paidTo -= 7200;
  });
  expect(await client.ask(new Rqst14700(), Rspd14700)).toMatchObject({ time: 0, exp: 3600 });
});

it('a failed step that takes all points gives half of them back and uses up the incense', async () => {
  act(() => Object.assign(gates(player), { exp: 60, raised: -10000 }));
  expect((await client.ask(new Rqst14701(), Rspd14701)).state).toBe(0);
  expect(gates(player)).toMatchObject({ lv: 1, star: 1, exp: 30, raised: 0 });
});

it('a chart level may take the last point', async () => {
  act(() => Object.assign(gates(player), { exp: 100, figure: 1 }));
  await client.ask(new Rqst14702(), Rspd14702);
  expect(gates(player)).toMatchObject({ exp: 0, figure: 2 });
});

it('a clock that is put back begins no training, and no leap pays for more than a month', async () => {
  const lookAfter = (seconds: number) => {
    act(() => game.world.clock.shift(seconds));
    return client.ask(new Rqst14700(), Rspd14700);
  };
  const year = 365 * DAY;
  act(() => Object.assign(gates(player), { exp: 0 }));
  expect(await lookAfter(-600)).toMatchObject({ state: 0, exp: 0 });
  await client.ask(new Rqst14703(), Rspd14703);
  await lookAfter(-year);
  expect(await lookAfter(year)).toMatchObject({ exp: 3600 });
  act(() => Object.assign(gates(player), { lv: 4, exp: 0 }));
  const { exp } = await lookAfter(year);
  expect(exp).toBe((70 * 30 * DAY) / CYCLE);
  expect((await lookAfter(-year)).exp).toBe(exp);
});
