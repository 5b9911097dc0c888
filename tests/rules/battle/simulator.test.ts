import { rmSync } from 'node:fs';
import { expect, it } from 'vitest';
import { Random } from '../../../server/core/Random';
import { Refusal } from '../../../server/core/registry';
import { fight, isFighting, stageChallenge } from '../../../server/features/battle/battle';
import { percent } from '../../../server/features/heroes/attributes';
import { Fight } from '../../../server/fight/Fight';
import { monsterSide, type Side } from '../../../server/fight/sides';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import { HurtType, isLeft, isTalisman, REVIVE, Rqst10111, Rspd10200 } from '../../../src/protocol/battle';
import { Rspd11800 } from '../../../src/protocol/player';
import { register, TestClient } from '../../helpers/client';
import { anyFight, heroSide, reportOf } from '../../helpers/fights';
import { startGame } from '../../helpers/gameServer';

const FIRST_HEROES = [12200, 13200, 14200];
const seeds = Array.from({ length: 300 }, (_, seed) => seed);
const fought = (own: Side, foe: Side, seed = 1, rounds?: number) =>
  new Fight(own, foe, new Random({ chance: seed }), rounds);

function bytesOf(one: Fight) {
  const bytes = new ByteBuffer();
  reportOf(one).writeToByte(bytes);
  return bytes.data;
}

it('tells every fight so that it adds up: the fallen keep still, and the last bars are the outcome', () => {
  const seen = new Set<number>();
  for (const seed of seeds) {
    const { array, steps, outcome } = anyFight(seed);
    const bars = new Map(array.flatMap(({ info }) => info.map(({ pos, hp }) => [pos, hp])));
    for (const { pos, battle } of steps) {
      if (!bars.get(pos)) throw new Error(`${pos} acts while fallen in fight ${seed}`);
      for (const target of battle.flatMap(({ report }) => report)) {
        const types = target.hurt_info.map(({ type }) => type);
        if (!bars.get(target.pos) && !types.includes(REVIVE)) throw new Error(`Hit while fallen in ${seed}`);
        bars.set(target.pos, target.hp);
        for (const type of types) seen.add(type);
      }
    }
    const left = [outcome.own, outcome.foe].flatMap(({ fighters }, side) =>
      fighters.map(({ slot, life, attributes }) => [
        slot + 6 * side,
        Math.ceil((100 * life!) / attributes.hp),
      ]),
    );
    expect(left.map(([pos]) => [pos, bars.get(pos)])).toEqual(left);
    expect(outcome.won).toBe([...bars].every(([pos, hp]) => isLeft(pos) || isTalisman(pos) || hp === 0));
  }
  expect([...seen]).toEqual(expect.arrayContaining([...Object.values(HurtType), REVIVE, 13, 21, 23, 30]));
});

it('repeats with its seed', () => {
  expect(bytesOf(anyFight(7))).toEqual(bytesOf(anyFight(7)));
  expect(bytesOf(anyFight(7))).not.toEqual(bytesOf(anyFight(8)));
});

it('calls off a fight that nobody can win before its report outgrows a frame', () => {
  const tough = () => heroSide([11300, 11300, 11300, 11300, 11300, 11300], 1, percent(0, 0, 1e8));
  const endless = fought(tough(), tough(), 1, 250);
  expect(endless.outcome.won).toBe(false);
  expect(bytesOf(endless).length).toBeLessThan(0xffff - 4);
});

it('carries life over and sums the damage, until the boss is down', () => {
  let boss = monsterSide('8*26001,11*22200', 600);
  const life = boss.fighters.reduce((sum, { attributes }) => sum + attributes.hp, 0);
  let [dealt, tries] = [0, 0];
  for (let won = false; !won && tries < 50; tries++) {
    const { outcome } = fought(heroSide([FIRST_HEROES[0]], 5), boss, tries, 3);
    boss = JSON.parse(JSON.stringify(outcome.foe));
    dealt += outcome.damage;
    won = outcome.won;
  }
  expect(tries).toBeGreaterThan(2);
  expect(dealt).toBe(life);
});

it.each([
  [1, 1, 1, 1],
  [3, 1, 0.95, 1],
  [5, 1, 0, 0.7],
  [8, 1, 0, 0.05],
  [5, 14, 0.95, 1],
])(
  'stage %i with a first hero of level %i is won between %d and %d of the time',
  (stage, lv, least, most) => {
    for (const hero of FIRST_HEROES) {
      const wins = seeds.filter(
        (seed) => fought(heroSide([hero], lv), stageChallenge(stage)!.foe, seed).outcome.won,
      );
      expect(wins.length / seeds.length).toBeGreaterThanOrEqual(least);
      expect(wins.length / seeds.length).toBeLessThanOrEqual(most);
    }
  },
);

it('sends what was settled before the report, and allows one fight until the player is back', async () => {
  const { world, address, folder, stop } = await startGame();
  const own = await register(address, 'fighter');
  const client = await TestClient.play(address, own, 'fighter');
  const player = world.playerNamed('fighter')!;
  const start = (settle: () => void) => world.act(player, () => fight(player, stageChallenge(1)!, settle));

  start(() => {
    throw new Refusal(86, 1);
  });
  expect(isFighting(player)).toBe(false);
  await client.next(Rspd11800);
  start(() => player.tell(213));
  expect((await client.next(Rspd11800)).id).toBe(213);
  expect(await client.next(Rspd10200)).toMatchObject({ map: 101, result: 1 });
  expect(start(() => {})).toBe(false);
  client.send(new Rqst10111());
  await client.settled();
  expect(start(() => {})).toBe(true);
  stop();
  rmSync(folder, { recursive: true });
});
