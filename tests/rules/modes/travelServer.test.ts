/** The server's side of the castle and of travel. */
import { expect, it } from 'vitest';
import { countOf } from '../../../server/features/items/bag';
import { travel } from '../../../server/features/modes/travel';
import { friends } from '../../../server/features/social/friends';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst11803, Rspd11800, Rspd11803 } from '../../../src/protocol/player';
import {
  Rqst14000,
  Rqst14002,
  Rqst14003,
  Rqst14004,
  Rqst14005,
  Rqst14006,
  Rspd14000,
  Rspd14002,
  Rspd14005,
  Rspd14006,
} from '../../../src/protocol/relic';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import {
  Rqst14100,
  Rqst14101,
  Rqst14102,
  Rqst14103,
  Rqst14104,
  Rqst14105,
  Rspd14100,
  Rspd14101,
  Rspd14102,
  Rspd14104,
  Rspd14105,
} from '../../../src/protocol/travel';
import { developer, register, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

/**
 * The item that a completed set pays; the last test counts one of it after a claim and a refused
 * second claim.
 */
const CHEST = 4356;

/**
 * One game serves the whole file, so each test registers players under names of its own.
 */
const game = await gameForFile();

/**
 * Registers and connects a player and raises it to level 50. `run` sends developer lines in that
 * player's name, and `player` is the server's own record, for tests that look behind the protocol.
 */
async function play(name: string) {
  const own = await register(game.address, name);
  const client = await TestClient.play(game.address, own, name);
  const run = (line: string) => developer(game.address, line, name);
  await run('level 50');
  // Asks for `Rspd11800` in place of the regular reply, so it fits only requests that the server
  // turns down. The numbers expected below are the ids of these replies.
  const refusal = async (rqst: PacketBase) => (await client.ask(rqst, Rspd11800)).id;
  return { client, run, refusal, player: game.world.playerNamed(name)! };
}

it('tells what waits on pages that the player has not opened yet', async () => {
  const { client, run } = await play('returner');
  // Keeps entries with a state other than 0, written as id and page, for example `5_8`.
  const lit = async () =>
    (await client.ask(new Rqst11803(), Rspd11803)).list.flatMap(({ id, page, state }) =>
      state ? `${id}_${page}` : [],
    );
  const [travelDot, realms, gates, camp] = ['5_8', '1_3', '23_1', '26_2'];
  expect(await lit()).toEqual(expect.arrayContaining([travelDot, gates]));
  await run('building 4 1');
  await run('building 6 1');
  await run('stamina 0');
  expect(await lit()).toEqual(expect.arrayContaining([realms, gates, camp]));
  expect(await lit()).not.toContain(travelDot);
});

it('produces up to the time limit, pays once, and lets a spirit help only from when it is worn', async () => {
  const { client, run, refusal } = await play('steward');
  const mine = async () => (await client.ask(new Rqst14000(), Rspd14000)).skill_list[0];
  // The order matters: the expected numbers below answer these requests one for one.
  const hopeless = [
    new Rqst14003(),
    new Rqst14004(1),
    new Rqst14002(2),
    new Rqst14005(2, 1),
    new Rqst14006(1, 1),
    new Rqst14005(1, 2),
  ];
  const refusals: number[] = [];
  // Asked one after another, since every refusal is the same kind of packet and only the order
  // ties it to its request.
  for (const rqst of hopeless) refusals.push(await refusal(rqst));
  expect(refusals).toEqual([152, 152, 154, 154, 906, 18]);

  await mine();
  await run('shift 2d');
  await client.ask(new Rqst14005(1, 1), Rspd14005);
  // This same request was refused with 906 above; it passes now that the `Rqst14005` before it has
  // been accepted.
  await client.ask(new Rqst14006(1, 1), Rspd14006);
  expect(await refusal(new Rqst14005(1, 1))).toBe(77);
  // The spirit came after the two days, so it adds nothing to the 125, and `next_time` 0 shows
  // that production has stopped at its limit.
  expect(await mine()).toMatchObject({ all_output_num: 125, next_time: 0 });
  expect((await client.ask(new Rqst14002(1), Rspd14002)).num).toBe(125);
  expect(await refusal(new Rqst14002(1))).toBe(905);
  await run('shift 21m');
  // 11 and not 136: collecting emptied the store, and the count began again from nothing.
  expect((await mine()).all_output_num).toBe(11);
});

it('spends stamina, gives it back with time, and keeps to the VIP level', async () => {
  const { client, run, refusal, player } = await play('walker');
  // Both are refused before the VIP level is raised; the first of them passes right after it.
  expect([await refusal(new Rqst14102(1)), await refusal(new Rqst14103())]).toEqual([166, 187]);
  await run('vip 5');
  const { count, splices } = await client.ask(new Rqst14102(1), Rspd14102);
  expect(count).toBe(0);
  // The reply gives one sum for each id, while the server keeps a list of counts at index `id -
  // 1`, because ids start at 1.
  for (const { id, count: found } of splices)
    expect(travel(player).fragments[id - 1].reduce((sum, one) => sum + one)).toBe(found);
  // The trip above left a count of 0, so there is no stamina to set out with.
  expect(await refusal(new Rqst14102(0))).toBe(189);
  await run('shift 61m');
  expect((await client.ask(new Rqst14100(), Rspd14100)).count).toBe(2);
  await run('shift 3d');
  // At two in about an hour, three days would bring well over 100, so 50 is the cap, and no time
  // is left to wait for a next one.
  expect(await client.ask(new Rqst14100(), Rspd14100)).toMatchObject({ count: 50, time: 0 });
});

it('moves an owned fragment to a friend, who claims the set once', async () => {
  const [giver, taker] = [await play('giver'), await play('taker')];
  const gift = new Rqst14105(taker.player.id, 1, 9);
  // One digit for each fragment: the giver owns only the ninth, the taker two of the first, one of
  // each other and no ninth. The gift therefore completes exactly one set.
  await giver.run('jigsaw 1 000000001');
  await taker.run('jigsaw 1 211111110');
  // Stamina lights the same dot, `5_8`, as the first test shows. Without it, the dot that arrives
  // below can only come from the completed set.
  await taker.run('stamina 0');
  // Sent before the two are friends. The refusal must leave the fragment with the giver, or the
  // same gift couldn't succeed below.
  await giver.refusal(gift);
  // Writes the friendship straight into the giver's list, through the world; the taker's list
  // isn't touched.
  game.world.act(giver.player, () => friends(giver.player).ids.push(taker.player.id));
  await giver.client.ask(gift, Rspd14105);
  expect((await taker.client.next(Rspd11803)).list).toMatchObject([{ id: 5, page: 8, state: 1 }]);
  // The only ninth fragment is gone, so a second gift fails.
  expect(await giver.refusal(gift)).toBe(190);
  expect((await taker.client.ask(new Rqst14104(), Rspd14104)).records).toMatchObject([
    { type: 1, spliceType: 1, spliceId: 9, playerName: 'giver' },
  ]);
  const { splices } = await taker.client.ask(new Rqst14101(1, 1), Rspd14101);
  // The claim took one of each: 211111111 became 100000000, which is no full set, so the next
  // claim is refused.
  expect(splices.map(({ count }) => count).join('')).toBe('100000000');
  expect(await taker.refusal(new Rqst14101(1, 1))).toBe(194);
  expect(countOf(taker.player, GoodsTypeEnum.ITEM, CHEST)).toBe(1);
});
