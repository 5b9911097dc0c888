/** The calendar of the activities, and what their rows and offers pay and refuse. */
import { expect, it } from 'vitest';
import { moneyOf, setLevel } from '../../../server/features/account/money';
import { setOpenTime } from '../../../server/features/account/servers';
import { runOf } from '../../../server/features/economy/activity/calendar';
import { give, money } from '../../../server/features/items/bag';
import { mailbox } from '../../../server/features/social/mail';
import type { PacketBase } from '../../../src/formats/PacketBase';
import type { StruckActivityReward } from '../../../src/protocol/activities';
import * as wire from '../../../src/protocol/activities';
import { Rqst11101 } from '../../../src/protocol/mall';
import { Rqst11803, Rspd11801, Rspd11803 } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { account, developer, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';
import { refusalCheck } from '../../helpers/refusals';

const { GOLD, DIAMOND, COIN } = MoneyTypeEnum;
const { Activity, ActivityList, SignAction, ExchangeAction } = wire;

const game = await gameForFile();
const { world } = game;
const login = { username: 'regular', password: 'lantern', repassword: 'lantern' };
const client = await TestClient.play(game.address, await account(game.address, 'register', login), '常客');
const [player] = world.players;

/** The server opens on the 1st of the month after next, so that no test depends on today's date. */
const opening = new Date(new Date().getFullYear(), new Date().getMonth() + 2, 1, 10).getTime() / 1000;
function goToDay(day: number) {
  const noon = world.clock.startOf(world.clock.dayOf(opening) + day - 1) + 12 * 3600;
  world.guard(() => world.clock.shift(noon - world.clock.now()));
  world.checkMidnight();
}
world.act(player, () => {
  setOpenTime(world, player.sid, opening);
  setLevel(player, 20);
  give(player, [money(GOLD, 5000), money(DIAMOND, 50)]);
});
goToDay(1);

const ready = (list: StruckActivityReward[]) => list.filter(({ param }) => param).map(({ id }) => id);

/** A step's answer, without those that the server has pushed before. */
async function welfare(id: number) {
  await client.ask(new wire.Rqst14310(), wire.Rspd14310);
  return client.ask(new wire.Rqst14316(id), wire.Rspd14316);
}

const refuses = refusalCheck(client, player);

it.each<[string, PacketBase]>([
  ['tomorrow’s signature', new wire.Rqst14302(SignAction.SIGN, 2)],
  ['making up for a day when none was missed', new wire.Rqst14302(SignAction.RESIGN, 0)],
  ['a login day that has not come', new wire.Rqst14303(Activity.LOGINS, 7)],
  ['another activity’s row as a login day', new wire.Rqst14303(Activity.LEVELS, 1)],
  ['a login gift before its activity', new wire.Rqst14330(1)],
  ['an hour online too early', new wire.Rqst14304(5)],
  ['the reward of a higher level', new wire.Rqst14305(3)],
  ['the fund’s gold before it is paid for', new wire.Rqst14315(1)],
  ['a top-up step that is not reached', new wire.Rqst14317(Activity.WEEK_TOP_UP, 1)],
  ['the pack of a higher level', new wire.Rqst14306(3)],
  ['no offer at all', new wire.Rqst14319(Activity.COINS, 1, 0, 0)],
  ['more than the limit', new wire.Rqst14319(Activity.LEVEL_PACKS, 1, 2, 0)],
])('refuses %s, and nothing changes hands', (_, request) => refuses(request));

it('pays a row once, leaves it out from then on, and tells when the last dot is gone', async () => {
  const dot = ({ list }: Rspd11803) =>
    list.find(({ id, page }) => id === 34 && page === Activity.LEVELS)?.state;
  expect(dot(await client.ask(new Rqst11803(), Rspd11803))).toBe(1);
  const gold = moneyOf(player, GOLD);
  const { list } = await client.ask(new wire.Rqst14305(1), wire.Rspd14305);
  expect([list[0].id, ready(list), moneyOf(player, GOLD) - gold]).toEqual([2, [2], 20]);
  await refuses(new wire.Rqst14305(1));
  client.send(new wire.Rqst14305(2));
  expect(dot(await client.next(Rspd11803))).toBe(0);
});

it('exchanges all that is left at once, and sells a level pack once', async () => {
  const [gold, coins] = [moneyOf(player, GOLD), moneyOf(player, COIN)];
  await client.ask(new wire.Rqst14307(ExchangeAction.ONCE), wire.Rspd14307);
  expect(await client.ask(new wire.Rqst14307(ExchangeAction.ALL), wire.Rspd14307)).toMatchObject({
    surplus: 0,
  });
  expect([gold - moneyOf(player, GOLD), moneyOf(player, COIN) - coins]).toEqual([100, 100_000]);
  await refuses(new wire.Rqst14307(ExchangeAction.ALL));
  expect((await client.ask(new wire.Rqst14306(1), wire.Rspd14306)).list[0].id).toBe(2);
  await refuses(new wire.Rqst14306(1));
});

it('counts for the spend gift what the mall takes, and nothing else', async () => {
  const gold = moneyOf(player, GOLD);
  expect((await welfare(Activity.SPEND_GOLD)).count).toBe(0);
  client.send(new Rqst11101(1, 2));
  const { count } = await welfare(Activity.SPEND_GOLD);
  expect(count).toBe(gold - moneyOf(player, GOLD));
  expect(count).toBeGreaterThan(0);
});

it('forgets at midnight what counts by the day, and keeps the rest', async () => {
  await developer(game.address, 'pay 2');
  expect(ready((await welfare(Activity.DAY_TOP_UP)).list)).toEqual([1, 2]);
  goToDay(3);
  expect(await welfare(Activity.DAY_TOP_UP)).toMatchObject({ count: 0 });
  expect(await welfare(Activity.WEEK_TOP_UP)).toMatchObject({ count: 30 });
  expect(await client.ask(new wire.Rqst14307(ExchangeAction.INFO), wire.Rspd14307)).not.toMatchObject({
    surplus: 0,
  });
  // Day 2 passed without a login.
  const { list } = await client.ask(new wire.Rqst14303(Activity.FESTIVAL_LOGINS, 0), wire.Rspd14303);
  expect(ready(list)).toEqual([1, 2]);
});

it('lists today first and missed days last, and makes up for the earliest at a price', async () => {
  const diamonds = moneyOf(player, DIAMOND);
  const { list } = await client.ask(new wire.Rqst14302(SignAction.RESIGN, 0), wire.Rspd14302);
  expect([list[0].id, list.at(-1)?.id, ready(list)]).toEqual([3, 2, [3]]);
  expect(diamonds - moneyOf(player, DIAMOND)).toBe(1);
  await refuses(new wire.Rqst14302(SignAction.SIGN, 2));
});

it('shows what the VIP level doubles once, with the whole amount', async () => {
  await developer(game.address, 'vip 3');
  const { goods } = await client.ask(new wire.Rqst14302(SignAction.SIGN, 3), Rspd11801);
  expect(goods.map(({ id, num }) => [id, num])).toEqual([
    [4073, 2],
    [4032, 30],
  ]);
});

it('sends what was left unclaimed once it is over, and begins the next turn from nothing', async () => {
  const lettersOf = (name: string) => mailbox(player).mails.filter(({ parameters }) => parameters === name);
  // Day 2 had top-ups of 30 yuan, for the day's first two steps and the week's first.
  expect(lettersOf('日充好礼')).toHaveLength(1);
  expect(lettersOf('开服七日累充')).toEqual([]);
  goToDay(8);
  await refuses(new wire.Rqst14317(Activity.WEEK_TOP_UP, 1));
  expect(lettersOf('开服七日累充')).toHaveLength(1);
  await developer(game.address, 'pay 2');
  expect(await welfare(Activity.TOTAL_TOP_UP)).toMatchObject({ count: 30 });
  goToDay(22);
  expect(await welfare(Activity.TOTAL_TOP_UP)).toMatchObject({ count: 0 });
});

it('has one activity of daily and one of total top-ups on every day', () => {
  const running = (...ids: number[]) => ids.filter((id) => runOf(player, id)).length;
  for (let day = 1; day <= 45; day++) {
    goToDay(day);
    const daily = running(Activity.DAY_TOP_UP, Activity.DAY_TOP_UP_2);
    const total = running(Activity.WEEK_TOP_UP, Activity.TOTAL_TOP_UP, Activity.CYCLE_TOP_UP);
    expect([day, daily, total]).toEqual([day, 1, 1]);
  }
});

it('lets a developer begin and end an activity, and tells the top bar', async () => {
  for (const days of [2, 0]) {
    await developer(game.address, `activity ${Activity.SPEND_DIAMOND} ${days}`);
    await welfare(Activity.SPEND_DIAMOND);
    const { list } = await client.ask(new wire.Rqst14301(ActivityList.RUNNING), wire.Rspd14301);
    expect(list.some(({ id }) => id === Activity.SPEND_DIAMOND)).toBe(days > 0);
  }
});
