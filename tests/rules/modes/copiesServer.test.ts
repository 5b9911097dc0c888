import { expect, it } from 'vitest';
import { moneyOf } from '../../../server/features/account/money';
import { powerOf } from '../../../server/features/heroes/heroes';
import { timesDone } from '../../../server/features/hud/deeds';
import { mailbox } from '../../../server/features/social/mail';
import { BattleResult, Rqst10111, Rspd10200 } from '../../../src/protocol/battle';
import {
  BossAttack,
  BossState,
  Rqst13500,
  Rqst13501,
  Rspd13500,
  Rspd13501,
} from '../../../src/protocol/boss';
import { Rspd10305 } from '../../../src/protocol/chat';
import { DefendDeed, Rqst12401 } from '../../../src/protocol/defend';
import { Attempt, Rqst12100, Rqst12102, Rspd12100 } from '../../../src/protocol/material';
import { Rspd11800, Rspd11801 } from '../../../src/protocol/player';
import { Rspd10101 } from '../../../src/protocol/scene';
import { Rqst13300, SutraDeed, SutraMode } from '../../../src/protocol/sutra';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { Rqst12500, Rqst12501, Rspd12500, Rspd12501, TowerDeed } from '../../../src/protocol/tower';
import { account, developer, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const game = await gameForFile();
const login = { username: 'climber', password: 'lantern', repassword: 'lantern' };
const client = await TestClient.play(game.address, await account(game.address, 'register', login), '登高人');
const [player] = game.world.players;

async function order(...lines: string[]) {
  for (const line of lines) await developer(game.address, line);
}
const comeBack = () => client.ask(new Rqst10111(), Rspd10101);
const refusal = async (rqst: Parameters<typeof client.send>[0]) => (await client.ask(rqst, Rspd11800)).id;
const gold = () => moneyOf(player, MoneyTypeEnum.GOLD);

await order(
  'shift midnight',
  'shift 1m',
  'vip 1',
  'level 40',
  'building 3 1',
  'building 5 1',
  'grant gold 500',
);

it.each([
  ['a sweep of a level that is not cleared', new Rqst12100(1, 1, Attempt.SWEEP), 840],
  ['a level that does not exist', new Rqst12100(7, 1, Attempt.CHALLENGE), 844],
  ['a level above the player', new Rqst12100(1, 9, Attempt.CHALLENGE), 202],
  ['a copy that the building has not opened', new Rqst12100(3, 1, Attempt.CHALLENGE), 592],
  ['a sweep of the tower from the ground', new Rqst12501(TowerDeed.SWEEP), 840],
  ['a sweep of passes never won', new Rqst12401(DefendDeed.SWEEP), 840],
  ['a boss that sleeps', new Rqst13501(BossAttack.MULTIPLE), 843],
])('refuses %s', async (_, rqst, tip) => {
  const before = gold();
  expect([await refusal(rqst), gold()]).toEqual([tip, before]);
});

it('a lost floor stays and empties the rewards; the tower is swept once a day', async () => {
  await order('tower 99');
  client.send(new Rqst12501(TowerDeed.CLIMB));
  expect(await client.next(Rspd11801)).toMatchObject({ code: 2, goods: [] });
  expect(await client.next(Rspd12501)).toMatchObject({ layer: 99 });
  expect(await client.next(Rspd10200)).toMatchObject({ result: BattleResult.LOST });
  expect(await refusal(new Rqst12501(TowerDeed.CLIMB))).toBe(560);
  await comeBack();
  await client.ask(new Rqst12501(TowerDeed.SWEEP), Rspd12501);
  expect(await refusal(new Rqst12501(TowerDeed.SWEEP))).toBe(841);
});

it('chapters strengthen the team, and end where the building does', async () => {
  const before = powerOf(player);
  await order('sutra 5');
  expect(powerOf(player)).toBeGreaterThan(before);
  expect(await refusal(new Rqst13300(SutraDeed.FIGHT, SutraMode.NORMAL))).toBe(202);
});

it('the equipment copy takes attempts, then a ticket, then gold for all purchases that are left', async () => {
  await order('train 40', 'grant 4055 1');
  await client.ask(new Rqst12100(1, 1, Attempt.CHALLENGE), Rspd12100);
  await client.next(Rspd10200);
  await comeBack();
  expect(await refusal(new Rqst12102())).toBe(204);
  const before = gold();
  const sweep = new Rqst12100(1, 1, Attempt.SWEEP);
  for (let free = 0; free < 5; free++) await client.ask(sweep, Rspd12100);
  expect(gold()).toBe(before);
  await client.ask(sweep, Rspd12100);
  expect([before - gold(), timesDone(player, 'material(1)')]).toEqual([100, 11]);
  expect([await refusal(sweep), await refusal(new Rqst12102())]).toEqual([16, 19]);
});

it('the boss keeps its wounds, cools the attacker down, and names its best when it is gone', async () => {
  await order('shift 12h');
  const { hurt } = await client.ask(new Rqst13501(BossAttack.NORMAL), Rspd13501);
  expect(await client.next(Rspd10200)).toMatchObject({ result: BattleResult.WON });
  await comeBack();
  expect(hurt).toBeGreaterThan(0);
  expect(await client.ask(new Rqst13500(), Rspd13500)).toMatchObject({ state: BossState.UP, hurt });
  expect(await refusal(new Rqst13501(BossAttack.NORMAL))).toBe(131);
  const letters = mailbox(player).mails.length;
  await order('shift 15m');
  const after = await client.ask(new Rqst13500(), Rspd13500);
  expect(after.state).toBe(BossState.RESTING);
  expect([after.left_time, after.frist_name, after.kill_name].every(Boolean)).toBe(true);
  expect(mailbox(player).mails).toHaveLength(letters + 1);
});

it('the boss is announced before it wakes, when it does, and when it is felled', async () => {
  const heard = async (wanted: number) => {
    for (;;) {
      const { id, parm } = await client.next(Rspd10305);
      if (id === wanted) return parm.split(',');
    }
  };
  const { clock } = game.world;
  // The lair is looked after at each full ten seconds, which the server's own timer can miss.
  const shiftTo = (time: number) => {
    clock.shift(time - clock.now());
    game.world.passSecond();
  };
  const { left_time } = await client.ask(new Rqst13500(), Rspd13500);
  const waking = Math.round((clock.now() + left_time) / 60) * 60;
  shiftTo(waking - 60);
  const [boss, minutes] = await heard(70);
  expect(minutes).toBe('1');
  shiftTo(waking);
  expect(await heard(71)).toEqual([boss]);
  shiftTo(waking + 15 * 60);
  expect(await heard(72)).toEqual([expect.any(String), boss]);
});

it('who reloads in mid-fight keeps the floor and its reward, and may fight on', async () => {
  await order('tower 0');
  const coins = () => moneyOf(player, MoneyTypeEnum.COIN);
  const before = coins();
  await client.ask(new Rqst12501(TowerDeed.CLIMB), Rspd10200);
  const paid = coins();
  expect(paid).toBeGreaterThan(before);
  client.close();
  const again = await TestClient.play(game.address, await account(game.address, 'login', login), '登高人');
  expect(await again.ask(new Rqst12500(), Rspd12500)).toMatchObject({ layer: 1 });
  expect(coins()).toBe(paid);
  await again.ask(new Rqst12501(TowerDeed.CLIMB), Rspd10200);
});
