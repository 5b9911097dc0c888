/** The clock may be wrong for a while. Once it is right again, nothing stays shut, and no day is had twice. */
import { expect, it, vi } from 'vitest';
import { Clock } from '../../../server/core/Clock';
import { onNewDay } from '../../../server/core/registry';
import { records } from '../../../server/core/sheets';
import { setLevel } from '../../../server/features/account/money';
import { openDay } from '../../../server/features/economy/activity/calendar';
import { paidOn } from '../../../server/features/economy/activity/firstWeek';
import { did } from '../../../server/features/hud/deeds';
import { rankOf } from '../../../server/features/modes/arena';
import { mailbox } from '../../../server/features/social/mail';
import { DAY, HOUR } from '../../../src/basics/seconds';
import { ArenaConfigVo } from '../../../src/config/arena';
import { Activity, Rqst14316, Rqst14318, Rspd14316, Rspd14318 } from '../../../src/protocol/activities';
import { Rqst13801 } from '../../../src/protocol/arena';
import { Channel, Rqst10301 } from '../../../src/protocol/chat';
import { Rqst14402 } from '../../../src/protocol/fightSoul';
import { Rqst11105, Rspd11105 } from '../../../src/protocol/market';
import { Rspd11800 } from '../../../src/protocol/player';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';
import { startGame } from '../../helpers/gameServer';

const YEAR = 365 * DAY;
const ARENA_PAY = 2;

const { world, join } = await gameForFile();
const { clock } = world;
const { player, client } = await join('keeper');
world.act(player, () => setLevel(player, 60));
rankOf(player);

const pays = () => mailbox(player).mails.filter(({ template }) => template === ARENA_PAY).length;

function move(seconds: number) {
  world.guard(() => clock.shift(seconds));
  world.passSecond();
}

it('a leap of the machine reaches the game only once it has lasted, and the log at once', () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  vi.useFakeTimers({ toFake: ['Date', 'performance'] });
  const state = { shift: 0, day: 0 };
  const own = new Clock(() => state);
  const before = own.now();
  const after = [
    { leap: YEAR, lasting: 3 },
    { leap: -YEAR, lasting: 3 },
    { leap: YEAR, lasting: 70 },
  ].map(({ leap, lasting }) => {
    vi.setSystemTime(Date.now() + leap * 1000);
    own.now();
    vi.advanceTimersByTime(lasting * 1000);
    return own.now() - before;
  });
  vi.useRealTimers();
  expect(after).toEqual([3, 6, YEAR + 76]);
  expect(log.mock.calls.map(([line]) => /leaps by 31536000 seconds/.test(line))).toEqual([true, true]);
  log.mockRestore();
});

it('what was done a year ahead shuts nothing afterwards, nor opens it for good', async () => {
  const speakAndSeek = async () => {
    client.takeAll();
    for (const rqst of [new Rqst10301(Channel.LOCAL, '好', []), new Rqst13801(), new Rqst14402()])
      client.send(rqst);
    await client.settled();
    expect(client.ids).not.toContain(Rspd11800.id);
  };
  const refresh = async () => (await client.ask(new Rqst11105(), Rspd11105)).f_count;
  move(0);
  move(YEAR);
  await speakAndSeek();
  await refresh();
  move(-YEAR);
  await speakAndSeek();
  const freeLeft = [await refresh(), await refresh(), await refresh()];
  expect(freeLeft).toEqual([2, 1, 0]);
  const before = pays();
  move(DAY);
  expect(pays()).toBe(before + 1);
});

it.each([
  ['a year', YEAR, [1, 1, 1, 1]],
  ['over the next midnight, as in another time zone,', 8 * HOUR, [1, 1, 2, 3]],
])('a world that began %s ahead is open, and in its first day until then', async (_, ahead, expected) => {
  const game = await startGame();
  const { clock } = game.world;
  const shift = (seconds: number) => game.world.guard(() => clock.shift(seconds));
  shift(clock.startOf(clock.day() + 1) - clock.now() - HOUR + ahead);
  const { player } = await game.join('first');
  shift(-ahead);
  await game.join('second');
  const days = [0, 1, 1, 1].map((days) => {
    shift(days * DAY);
    return openDay(player);
  });
  expect(days).toEqual(expected);
  await developer(game.address, 'openday 1', 'first');
  shift(DAY);
  expect(openDay(player)).toBe(2);
  game.stop();
});

it('a clock that is behind the first day for a while empties nothing that was paid on it, and its offers go on', async () => {
  const game = await startGame();
  const { player, client } = await game.join('first');
  const { world } = game;
  world.act(player, () => {
    setLevel(player, 60);
    did(player, 'pay', 6);
  });
  for (const leap of [-YEAR, YEAR]) {
    world.guard(() => world.clock.shift(leap));
    world.passSecond();
    const { count } = await client.ask(new Rqst14316(Activity.WEEK_TOP_UP), Rspd14316);
    expect([openDay(player), paidOn(player, 1), count]).toEqual([1, 6, 6]);
    const { list } = await client.ask(new Rqst14318(Activity.DAY_OFFER), Rspd14318);
    expect(list[0]).toMatchObject({ id: 1, count: 0 });
  }
  game.stop();
});

it('putting the clock right by seconds ends no wait that has just begun', () => {
  const due = clock.now() + HOUR;
  move(-5);
  expect(clock.until(due, HOUR)).toBeGreaterThanOrEqual(HOUR);
  move(5);
});

it('a day whose midnight comes again goes on, and the next begins as ever', () => {
  const begun = vi.fn();
  onNewDay(begun);
  const first = clock.day();
  const counts = [clock.startOf(clock.day() + 1) - clock.now() + 60, -HOUR, HOUR, DAY].map((seconds) => {
    move(seconds);
    return [begun.mock.calls.length, clock.day() - first];
  });
  expect(counts).toEqual([
    [1, 1],
    [1, 1],
    [1, 1],
    [2, 2],
  ]);
});

it('the arena pays once, though its hour comes again', () => {
  const before = pays();
  const payday = clock.startOf(clock.day() + 1, records(ArenaConfigVo)[0].resultTime * HOUR);
  const counts = [payday - clock.now() + 60, -HOUR, HOUR].map((seconds) => {
    move(seconds);
    return pays() - before;
  });
  expect(counts).toEqual([1, 1, 1]);
});
