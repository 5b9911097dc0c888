import { expect, it } from 'vitest';
import { timesDone } from '../../../server/features/hud/deeds';
import { Rqst10111, Rspd10200 } from '../../../src/protocol/battle';
import { Rspd11800 } from '../../../src/protocol/player';
import {
  Rqst10101,
  Rqst10118,
  Rqst10119,
  Rspd10101,
  Rspd10103,
  Rspd10104,
  Rspd10110,
  Rspd10120,
} from '../../../src/protocol/scene';
import { developer, register, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();

async function arrive(username: string, name: string) {
  const owner = await register(game.address, username);
  const client = await TestClient.play(game.address, owner, name);
  const scene = await client.ask(new Rqst10101(), Rspd10101);
  return { client, scene, command: (line: string) => developer(game.address, line, name) };
}

const first = await arrive('walker', '行者');

it('players on one map see each other come, change their looks and travel on', async () => {
  const second = await arrive('rambler', '游子');
  expect(second.scene.SceneUser.map(({ nickname }) => nickname)).toEqual(
    expect.arrayContaining(['游子', '行者']),
  );
  const [{ playerid }] = (await first.client.next(Rspd10103)).playerdata;
  await second.command('wear 3 10');
  expect(await first.client.next(Rspd10110)).toMatchObject({ playerid, type: 3, value: 10 });

  expect(await second.client.ask(new Rqst10118(2), Rspd11800)).toMatchObject({ id: 86, param: '12' });
  await second.command('level 30');
  second.client.send(new Rqst10118(30));
  const there = await second.client.ask(new Rqst10118(2), Rspd10101);
  expect([there.map_id, there.SceneUser[0].month_state]).toEqual([2, 10]);
  expect(timesDone(game.world.player(playerid)!, 'travel_map(2)')).toBe(1);
  expect((await first.client.next(Rspd10104)).playerid).toBe(playerid);
});

it('a god general is fought once, and only where he waits', async () => {
  const { client, command } = first;
  const drops = ({ SceneMon }: Rspd10101) => SceneMon.filter(({ id }) => !id).map(({ mon_type }) => mon_type);
  await command('drop 3 20');
  client.send(new Rqst10119(3));
  await client.settled();
  expect(client.ids).not.toContain(10200);

  await command('map 20');
  expect(drops(await client.next(Rspd10101))).toEqual([3]);
  await client.ask(new Rqst10119(3), Rspd10200);
  expect(client.ids.filter((id) => [10119, 10121, 10200].includes(id))).toEqual([10119, 10121, 10200]);
  expect(drops(await client.ask(new Rqst10111(), Rspd10101))).toEqual([]);
});

it('a god general bars a marked road each day, and the journey goes on after the fight, not during it', async () => {
  const { client, command } = await arrive('pilgrim', '香客');
  await command('level 30');
  await command('shift midnight');
  await command('shift 5s');
  const [{ id: road }] = (await client.next(Rspd10120)).list;
  const slope = await client.ask(new Rqst10118(road), Rspd10101);
  expect(slope.map_id).toBe(20);
  await client.ask(new Rqst10119(slope.SceneMon.find(({ id }) => !id)!.mon_type), Rspd10200);
  expect((await client.ask(new Rqst10118(1), Rspd11800)).id).toBe(560);
  expect((await client.ask(new Rqst10111(), Rspd10101)).map_id).toBe(road);
});
