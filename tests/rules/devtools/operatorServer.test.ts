import { expect, it } from 'vitest';
import { wealth } from '../../../server/features/account/money';
import { CLOSED, serverOf } from '../../../server/features/account/servers';
import { lineupOf } from '../../../server/features/heroes/heroes';
import { build, buildingLevel } from '../../../server/features/modes/city';
import { dropMap } from '../../../server/features/world/godGenerals';
import * as gm from '../../../src/protocol/operator';
import { Rspd10004, Rspd10701, Rspd10702, Rspd11800, Rspd12201 } from '../../../src/protocol/player';
import { DropKind } from '../../../src/protocol/scene';
import { register, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const owner = await register(game.address, 'keeper');
const client = await TestClient.play(game.address, owner, '守灯人');
const [link] = game.world.links;
const player = link.player!;

it.each([
  ['no level', new gm.Rqst12600(0), 680],
  ['an item of another kind', new gm.Rqst12601(1, 4012, 1), 680],
  ['no date', new gm.Rqst12603('soon enough'), 680],
  ['a price that no card has', new gm.Rqst12604(6, 2), 680],
  ['a daily task as the main one', new gm.Rqst12606(2001), 680],
  ['an empty slot', new gm.Rqst12611(6, 1, 10), 680],
  ['a counter that nobody keeps', new gm.Rqst12609(99, 1), 680],
])('tells an operator of %s', async (_, request, tip) => {
  expect((await client.ask(request, Rspd11800)).id).toBe(tip);
});

it('changes the state and sends the usual update', async () => {
  expect((await client.ask(new gm.Rqst12600(50), Rspd10701)).lv).toBe(50);
  expect((await client.ask(new gm.Rqst12604(98, 1), Rspd12201)).level).toBeGreaterThan(0);
  await client.ask(new gm.Rqst12605('2030-01-01 10:00:00'), Rspd10004);
  expect(serverOf(game.world, player.sid)?.state).toBe(CLOSED);
  const opening = await client.ask(new gm.Rqst12605('2026-12-20 10:00:00'), Rspd10004);
  expect(opening.opentime).toBe(new Date(2026, 11, 20, 10).getTime() / 1000);
  const [{ pos }] = lineupOf(player);
  await client.settled();
  await client.ask(new gm.Rqst12611(pos, 0, 0), Rspd10702);
  client.send(new gm.Rqst12611(pos, 2, 0));
  await client.settled();
  expect(lineupOf(player)[0]).toMatchObject({ lv: 120, streng: 0, isGod: 1 });
});

it('builds what is missing, and lowers no building that stands', async () => {
  game.world.act(player, () => build(player, 4, 3));
  for (const type of [4, 5]) client.send(new gm.Rqst12610(type));
  await client.settled();
  expect([4, 5].map((type) => buildingLevel(player, type))).toEqual([3, 1]);
});

it('lets god generals come and go', async () => {
  const after = async (...deeds: number[]) => {
    for (const deed of deeds) client.send(new gm.Rqst12614(deed));
    await client.settled();
    return Object.values(DropKind).filter((kind) => dropMap(player, kind));
  };
  expect(await after(1, 3)).toEqual([DropKind.GOD, DropKind.CHALLENGE, DropKind.SUPER_CHALLENGE]);
  expect(await after(2, 5)).toEqual([DropKind.HERO, DropKind.GOD]);
  expect(await after(4)).toEqual([]);
});

it('does nothing for a player from elsewhere', async () => {
  Object.assign(link, { isLocal: false });
  expect((await client.ask(new gm.Rqst12600(99), Rspd11800)).id).toBe(505);
  expect(wealth(player).lv).toBe(50);
});
