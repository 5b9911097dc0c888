/** The battle server: who gets in, what it refuses, and the order in which a duel is told. */
import { expect, it, vi } from 'vitest';
import { moneyOf } from '../../../server/features/account/money';
import { isFighting } from '../../../server/features/battle/battle';
import { runningEvent } from '../../../server/features/economy/activity/activityHub';
import { hurtBoss } from '../../../server/features/modes/battlefield/battlefieldBosses';
import { passZoneSecond } from '../../../server/features/modes/battlefield/battlefieldFolk';
import { visit, zoneOf } from '../../../server/features/modes/battlefield/warZones';
import { placeOf } from '../../../server/features/world/scene';
import { Rqst14609, Rspd10200 } from '../../../src/protocol/battle';
import * as field from '../../../src/protocol/battlefield';
import { Rqst10401, Rqst10403, Rspd10400 } from '../../../src/protocol/crossServer';
import { Rspd11800 } from '../../../src/protocol/player';
import * as scene from '../../../src/protocol/scene';
import * as fps from '../../../src/protocol/shooter';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { developer, register, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
// Sends the server's own people away, so that they don't fight or show up in tests about players.
// The tests that need them call them back.
await developer(game.address, 'masks 0');

/**
 * Gives each player a name of their own, so that no test finds the level, gold or visits of
 * another.
 */
let players = 0;

async function play(...commands: string[]) {
  const name = `mask${players++}`;
  const own = await register(game.address, name);
  const main = await TestClient.play(game.address, own, name);
  const command = (line: string) => developer(game.address, line, name);
  // The commands run one after the other, since a later one may need what an earlier one has
  // granted.
  for (const line of commands) await command(line);
  const player = game.world.playerNamed(name)!;
  // Tips are read from the connection to the game server, also for requests that went to the
  // battle server.
  const tip = async () => (await main.next(Rspd11800)).id;
  return { main, player, id: player.id, command, tip };
}

async function logIn(id: number, token: string) {
  // The battle server gets a connection of its own, beside the one to the game server. The login
  // counts as done when the map arrives.
  const link = await TestClient.connect(game.address);
  link.send(new Rqst10401(id, token));
  return { link, map: await link.next(scene.Rspd10101) };
}

async function answersTo(id: number, token: string) {
  const link = await TestClient.connect(game.address);
  link.send(new Rqst10401(id, token));
  // A refused login gets no answer at all, so there is no message to wait for. The connection is
  // left to settle, and an empty list of ids then means a refusal.
  await link.settled();
  return link.ids;
}

/** The last command leads to the battle server. */
async function arrive(...commands: string[]) {
  const one = await play(...commands);
  // The token waits among the messages of the game server's connection; the login below uses it
  // up.
  const { token } = await one.main.next(Rspd10400);
  return { ...one, token, ...(await logIn(one.id, token)) };
}

it("the game server's fights end at the battle server's door, and none begins behind it", async () => {
  // The fight starts after the token is given out and before it is used, so it is the login that
  // has to end it.
  const { player, command, link } = await arrive('battlefield', 'fight 5');
  expect(isFighting(player)).toBe(false);
  await command('fight 5');
  expect(isFighting(player)).toBe(false);
  link.close();
});

it('lets in by opening and level, with a token that serves once and not for long', async () => {
  const { main, id, command, tip } = await play();
  // Looked up at each use, because the number of the opening depends on the clock, which this test
  // moves.
  const opening = () => runningEvent(game.world, 'KF_CRAZY_BASE')!.id;
  main.send(new field.Rqst14601(1));
  expect(await tip()).toBe(229);
  // Either half of the day, as a browser in another time zone may be in the other one.
  for (const half of [14, 15]) {
    // Both numbers get past the check that stopped 1 with 229, and then fail with 86 on the level,
    // which the next command raises.
    main.send(new field.Rqst14601(half));
    expect(await tip()).toBe(86);
  }

  await command('level 100');
  const late = await main.ask(new field.Rqst14601(opening()), Rspd10400);
  // The token hasn't been used, so its age alone makes it worthless after 31 seconds.
  await command('shift 31s');
  expect(await answersTo(id, late.token)).toEqual([]);
  expect((await main.ask(new field.Rqst14601(opening()), field.Rspd14601)).area).toBe(4);
  const { token } = await main.next(Rspd10400);
  const { link, map } = await logIn(id, token);
  expect(map.SceneMon.map((one) => one.id)).toContain(5017);
  // This token is fresh but has let the player in once, so a second login with it gets nothing.
  expect(await answersTo(id, token)).toEqual([]);

  link.send(new Rqst10403());
  // Leaving is told on the game server's connection: first the end of the visit, then the map of
  // the world.
  await main.next(field.Rspd14617);
  expect((await main.next(scene.Rspd10101)).map_id).toBe(1);
});

it('refuses a step into a wall, and a chest or a boss from afar', async () => {
  const { link, player, tip } = await arrive('level 80', 'battlefield');
  link.send(new scene.Rqst10100(0, 40, 0));
  // The chest is asked for after the step on the same connection. Its answer therefore shows that
  // the step has been dealt with, and the place can be checked.
  expect((await link.ask(new scene.Rqst14604(1), field.Rspd14604)).code).toBe(0);
  expect(placeOf(player)).toMatchObject({ x: 40, y: 57 });
  link.send(new scene.Rqst14616(5012));
  // The attack is refused before it is counted: all 5 are left.
  expect([await tip(), visit(player).attacks]).toEqual([871, 5]);
});

it('pays a chest before the bar of collecting is full', async () => {
  const { link, player } = await arrive('level 80', 'battlefield');
  link.send(new scene.Rqst10100(0, 40, 57));
  expect((await link.ask(new scene.Rqst14604(7), field.Rspd14604)).code).toBe(1);
  // The seconds are passed by hand to see when the chest is paid: not after the first, but after
  // the second.
  const paid = [1, 1].map((seconds) => {
    game.world.clock.shift(seconds);
    game.world.passSecond();
    return visit(player).chests;
  });
  expect(paid).toEqual([0, 1]);
});

it('tells both sides of a duel the dice and their health before the report, and revives the loser', async () => {
  const weak = await arrive('level 46', 'grant gold 20', 'battlefield');
  const strong = await arrive('veteran', 'level 46', 'battlefield');
  // The newcomer's map lists the newcomer first and then those who were there.
  expect(strong.map.SceneUser.map(({ playerid }) => playerid)).toEqual([strong.id, weak.id]);
  const dice = await strong.link.ask(new scene.Rqst14606(weak.id), field.Rspd14618);
  // Each side gets its own throw as num, so the two messages mirror each other.
  expect(await weak.link.next(field.Rspd14618)).toMatchObject({ num: dice.num2, num2: dice.num });
  expect((await weak.link.next(field.Rspd14606)).attack_hp).toBe(0);
  expect((await strong.link.next(field.Rspd14602)).kill_count).toBe(1);
  // The report is awaited after the dice, the health and the count of kills, which the client
  // needs before it can show the fight.
  for (const { link } of [weak, strong]) await link.next(Rspd10200);

  // The loser has to end the fight and be back in the scene before revival.
  await weak.link.ask(new Rqst14609(), scene.Rspd10101);
  const gold = moneyOf(weak.player, MoneyTypeEnum.GOLD);
  // Asked for twice, as by a double click: the 20 gold may be taken once.
  for (const _ of [1, 2]) weak.link.send(new field.Rqst14610(field.Revival.ON_THE_SPOT));
  expect(await weak.link.next(scene.Rspd10109)).toMatchObject({ playerid: weak.id, hp: 100 });
  weak.link.send(new scene.Rqst14606(strong.id));
  expect(await weak.tip()).toBe(256);
  // The gold is compared after the tip, by which time both requests for revival have been handled.
  expect(moneyOf(weak.player, MoneyTypeEnum.GOLD)).toBe(gold - 20);
});

it('gives an attack back every hour without counting a purchase, and a fallen boss returns', async () => {
  const { link, player, command } = await arrive('level 60', 'battlefield');
  link.send(new scene.Rqst10100(0, 40, 50));
  // The attack leaves 4 of 5, which makes room for the one that is given back below.
  expect(await link.ask(new scene.Rqst14616(5011), field.Rspd14607)).toMatchObject({ count: 4 });
  // Far more damage than the boss has health, so that it falls at once without a series of fights.
  game.world.act(player, () => hurtBoss(player, 5011, player, 1e12));
  expect((await link.next(field.Rspd14613)).bossInfo[4].time).toBeGreaterThan(0);
  // A little over five minutes is enough for the boss to stand in the scene again.
  await command('shift 301s');
  expect((await link.next(scene.Rspd10106)).mondata[0].id).toBe(5011);
  game.world.act(player, () => {
    // Brings the refill an hour forward for this player instead of moving the clock for the whole
    // game. The count goes from 4 to 5 with the code of a plain change, so that the client doesn't
    // take it for a purchase.
    visit(player).refillAt -= 3600;
  });
  expect(await link.next(field.Rspd14607)).toMatchObject({ count: 5, code: field.AttackCount.CHANGED });
});

it('counts a claimed hit only for a shot that was fired, and once', async () => {
  const [one, other] = [await arrive('shooter'), await arrive('shooter')];
  const code = fps.shotCode(one.id, 0);
  // All the shots carry the same code, so the server can't tell them apart by it and has to keep
  // count of shots and hits.
  const fire = (weapon: number) => one.link.send(new fps.Rqst10501(one.id, weapon, 32, 58, 33, 58, code));
  const claim = (weapon: number) => one.link.send(new fps.Rqst10503(weapon, code, other.id));
  // A bow that isn't held, then a blow with its hit claimed twice, then one without a hit.
  fire(3);
  claim(3);
  // The claims go out ahead of the blows, over one connection that keeps their order, so a hit has
  // to wait for the shot that bears it out.
  claim(fps.FISTS);
  claim(fps.FISTS);
  fire(fps.FISTS);
  fire(fps.FISTS);
  // Everything from the first player has to be handled before the other one's health is read.
  await one.link.settled();
  await other.link.ask(new fps.Rqst10508(90), fps.Rspd10508);
  // One blow takes 5 of 100. The claim for the bow, the second claim and the second blow must
  // leave no trace.
  expect((await other.link.ask(new fps.Rqst10500(), fps.Rspd10503)).hp_num).toBe(95);
});

it("the server's people walk, collect, duel and hurt the bosses by themselves", async () => {
  const { player, command } = await arrive('level 100', 'battlefield');
  await command('masks 16');
  // Shifts the clock by one second per round, so that walks, collecting and duels, which take
  // time, can begin and end; a single jump of 150 seconds would be one turn.
  for (let second = 0; second < 150; second++)
    game.world.act(player, () => {
      game.world.clock.shift(1);
      passZoneSecond(player);
    });
  const { victors, bosses } = zoneOf(player);
  expect(victors).not.toEqual([]);
  expect(Object.values(bosses).some(({ hurt }) => hurt > 0)).toBe(true);
});

it("one of the server's people who is beaten counts as a win, and leaves the field", async () => {
  const { link, player, command } = await arrive('veteran', 'level 46', 'battlefield');
  // Empties the zone, so that the list can be watched until it holds exactly one.
  game.world.act(player, () => Object.assign(zoneOf(player), { folk: [] }));
  await command('masks 1');
  // Somebody comes, or one of an earlier crowd stays.
  await vi.waitFor(() => expect(zoneOf(player).folk).toHaveLength(1), 10_000);
  const [{ person }] = zoneOf(player).folk;
  game.world.act(player, () =>
    Object.assign(zoneOf(player).folk[0], { x: 41, y: 57, hp: 1, state: 0, until: 2 ** 32 }),
  );
  expect((await link.ask(new scene.Rqst14606(person.id), field.Rspd14618)).name).toBe(person.name);
  expect((await link.next(field.Rspd14602)).kill_count).toBe(1);
  await link.next(Rspd10200);
  const { SceneUser } = await link.ask(new Rqst14609(), scene.Rspd10101);
  expect(SceneUser.map((one) => one.playerid)).not.toContain(person.id);
});

it('a fight whose end is never reported ends by itself', async () => {
  const { link, player } = await arrive('level 46', 'battlefield');
  link.send(new scene.Rqst10100(0, 40, 50));
  await link.ask(new scene.Rqst14616(5006), Rspd10200);
  expect(isFighting(player)).toBe(true);
  // The clock jumps an hour, but the cleaning up is left to the server's own running seconds,
  // hence the wait in real time.
  game.world.act(player, () => game.world.clock.shift(3600));
  await vi.waitFor(() => expect([isFighting(player), visit(player).state]).toEqual([false, 0]), 10_000);
});

it('who loses the battle server in a fight is back in the world, and may enter again', async () => {
  const { main, link, command } = await arrive('level 46', 'battlefield');
  link.send(new scene.Rqst10100(0, 40, 50));
  await link.ask(new scene.Rqst14616(5006), Rspd10200);
  // Closed in the middle of the fight, without a request to leave.
  link.close();
  expect((await main.next(scene.Rspd10101)).map_id).toBe(1);
  await command('battlefield');
  // The new visit starts with full health, so nothing of the broken fight stands in its way.
  expect((await main.next(field.Rspd14601)).hp).toBe(100);
});
