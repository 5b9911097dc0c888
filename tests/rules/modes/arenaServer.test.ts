/** What the server grants and refuses in the arena, the fight-soul hall and their shops. */
import { beforeEach, expect, it } from 'vitest';
import { hooksOf } from '../../../server/core/registry';
import { makeVeteran } from '../../../server/core/veteran';
import { moneyOf, wealth } from '../../../server/features/account/money';
import { endFight } from '../../../server/features/battle/battle';
import { give, money } from '../../../server/features/items/bag';
import { arena, rankOf } from '../../../server/features/modes/arena';
import { hall } from '../../../server/features/modes/fightSoul';
import { mailbox } from '../../../server/features/social/mail';
import type { PacketBase } from '../../../src/formats/PacketBase';
import {
  Rqst13800,
  Rqst13803,
  Rqst13804,
  Rqst13807,
  Rqst13809,
  Rspd13800,
  Rspd13804,
  Rspd13809,
} from '../../../src/protocol/arena';
import { Rqst13502, Rqst13503, Rspd13502, Rspd13503 } from '../../../src/protocol/copyShop';
import { Rqst13204 } from '../../../src/protocol/encounter';
import {
  Rqst14400,
  Rqst14401,
  Rqst14407,
  Rqst14410,
  Rspd14400,
  Rspd14401,
  Rspd14407,
} from '../../../src/protocol/fightSoul';
import { Rspd11800 } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

/**
 * The world's clock counts in seconds.
 */
const HOUR = 3600;
const { GOLD, INTEGRAL, RANK } = MoneyTypeEnum;

/**
 * One game serves all the tests below, which run in order and build on each other: ranks, shelves,
 * streaks and the clock carry over from one to the next.
 */
const game = await gameForFile();
const { world } = game;
const { client, player } = await game.join('boxer', '擂主');
const { client: pupil, player: other } = await game.join('pupil', '学徒');
const act = (deed: () => unknown) => world.act(player, deed);

/** Moves the clock on to the next Sunday, at an hour of it. */
function toSunday(hour: number) {
  const date = new Date(world.clock.now() * 1000);
  // Sunday is day 0, so a Wednesday moves on by 4 days, and a Sunday by a whole 7 to the next one.
  date.setDate(date.getDate() + 7 - date.getDay());
  // setHours returns milliseconds, hence the division. The clock can't be set, only shifted, so
  // the shift is the distance from now to the wanted hour.
  act(() => world.clock.shift(date.setHours(hour, 0, 0, 0) / 1000 - world.clock.now()));
  world.checkMidnight();
}

function passSecond() {
  // Runs the hooks by hand, so that a test decides when a second's work is done for the player
  // instead of waiting for it.
  for (const run of hooksOf('second')) act(() => run(player));
}

// The order matters: the jump and the second after it may settle days that went by, and the
// mailbox is emptied after both. The last test counts letters by template and would otherwise
// count those too.
toSunday(10);
passSecond();
act(() => makeVeteran(player));
world.act(other, () => (wealth(other).lv = 40));
act(() => (mailbox(player).mails = []));
// A fight goes on until it is ended, and a running one makes the next challenge fail with 560, as
// the first test of a win shows.
beforeEach(() => [player, other].forEach(endFight));

async function expectRefusal(rqst: PacketBase, tip: number) {
  // A refusal must cost nothing, so gold, both counts of challenges and the rank are written out
  // as one string, which is compared before and after the request.
  const state = () =>
    JSON.stringify([moneyOf(player, GOLD), arena(player).count, hall(player).count, rankOf(player)]);
  const before = state();
  expect((await client.ask(rqst, Rspd11800)).id).toBe(tip);
  expect(state()).toBe(before);
}

// These cases come before any win, because the first one counts on the player still holding rank
// 48. They go through expectRefusal, so the tip has to be right and nothing may have been spent.
it.each<[string, PacketBase, number]>([
  ['the own rank', new Rqst13804(48), 830],
  ['a rank that is not on offer', new Rqst13804(11), 831],
  ['the first ten from afar', new Rqst13804(10), 205],
  ['a challenge beyond the limit', new Rqst13803(), 204],
  ['a slot that was never shown', new Rqst13807(7), 17],
  ['an offer of a better rank', new Rqst13809(10), 192],
  ['an opponent who is not in the hall', new Rqst14401(9), 831],
  ['revenge on a stranger', new Rqst14407(9999), 831],
  ['a soul challenge beyond the limit', new Rqst14410(), 230],
  ['an encounter with nobody', new Rqst13204(9999), 9],
])('refuses %s', (_, rqst, tip) => expectRefusal(rqst, tip));

it('changes ranks on a win, allows one fight at a time, and restores a challenge an hour', async () => {
  const { warfare_info } = await client.ask(new Rqst13800(), Rspd13800);
  // Index 10 is the row after the first ten, which can't be challenged from afar.
  const { rank } = warfare_info[10];
  expect(await client.ask(new Rqst13804(rank), Rspd13804)).toMatchObject({ result: 1, new_rank: rank });
  const after = await client.ask(new Rqst13800(), Rspd13800);
  expect(after.warfare_info.at(-1)).toMatchObject({ rank, user: [{ nickname: '擂主' }] });
  // The fight just won hasn't been ended yet, so a second challenge meets 560.
  await expectRefusal(new Rqst13804(after.warfare_info[10].rank), 560);
  act(() => (arena(player).count = 0));
  // That fight is still not ended, yet the tip is now 50: the lack of challenges is found before
  // the running fight.
  await expectRefusal(new Rqst13804(after.warfare_info[10].rank), 50);
  // From 0 challenges, two and a half hours give back 2 and leave half an hour until the third.
  // The wait is compared as an upper bound, since real time passes during the test as well.
  act(() => world.clock.shift(2.5 * HOUR));
  const { count, refresh_time } = await client.ask(new Rqst13800(), Rspd13800);
  expect(count).toBe(2);
  expect(refresh_time).toBeLessThanOrEqual(HOUR / 2);
});

it('fights nobody but whom the row shows', async () => {
  const { rank } = (await client.ask(new Rqst13800(), Rspd13800)).warfare_info[10];
  // The pupil's offer is set by hand to the rank that the player is about to take, together with
  // the pupil's present rank, for which the offer holds.
  world.act(other, () => Object.assign(arena(other), { offered: [rank], offeredAt: rankOf(other) }));
  await pupil.ask(new Rqst13800(), Rspd13800);
  // Meanwhile somebody else takes that rank.
  expect((await client.ask(new Rqst13804(rank), Rspd13804)).new_rank).toBe(rank);
  // The row that the pupil saw names the former holder, so the challenge fails with 831. After a
  // new look at the ladder the same rank can be fought for, and the veteran who holds it now wins.
  expect((await pupil.ask(new Rqst13804(rank), Rspd11800)).id).toBe(831);
  await pupil.ask(new Rqst13800(), Rspd13800);
  expect((await pupil.ask(new Rqst13804(rank), Rspd13804)).result).toBe(0);
});

it('sells what the best rank ever has unlocked', async () => {
  act(() => {
    // The best rank is set directly and the money is given, so that neither a climb nor a price
    // decides the outcome: at 30, offer 7 is still locked and offer 6 is for sale.
    arena(player).best = 30;
    give(player, [money(MoneyTypeEnum.FIGHT, 600)]);
  });
  await expectRefusal(new Rqst13809(7), 192);
  expect((await client.ask(new Rqst13809(6), Rspd13809)).id).toBe(6);
});

it('pays for a rank that is reached for the first time', async () => {
  const gifts = () => mailbox(player).mails.filter((one) => one.template === 39).length;
  // Each step ends the last fight, gives one challenge and offers just the wanted rank, so that
  // nothing but the climb can change the number of gifts.
  const climb = async (rank: number) => {
    endFight(player);
    act(() => Object.assign(arena(player), { count: 1, offered: [rank], offeredAt: rankOf(player) }));
    expect((await client.ask(new Rqst13804(rank), Rspd13804)).new_rank).toBe(rank);
    return gifts();
  };
  // The test before has set the best rank to 30, so 20 still lies ahead. Rank 21 pays nothing, 20
  // brings one letter, and 19 adds none.
  expect([await climb(21), await climb(20), await climb(19)]).toEqual([0, 1, 1]);
});

it('sells an offer once, and a slot once until its shelf is renewed', async () => {
  await client.ask(new Rqst13809(1), Rspd13809);
  await expectRefusal(new Rqst13809(1), 191);
  const { list, time } = await client.ask(new Rqst13502(0), Rspd13502);
  const coins = moneyOf(player, INTEGRAL);
  await client.ask(new Rqst13503(9), Rspd13503);
  // Slots count from 1 and the list from 0, so slot 9 is list[8].
  expect(moneyOf(player, INTEGRAL)).toBe(coins - list[8].price);
  await expectRefusal(new Rqst13503(9), 17);
  // Moves the clock to the very second that the shelf named for its renewal. The slot is then
  // unsold again, and the next renewal is half a day later.
  act(() => world.clock.shift(time - world.clock.now()));
  const renewed = await client.ask(new Rqst13502(0), Rspd13502);
  expect([renewed.list[8].state, renewed.time]).toEqual([0, time + 12 * HOUR]);
});

it('pays the box of a streak with its second win', async () => {
  await client.ask(new Rqst14400(), Rspd14400);
  const gains = [];
  for (const pos of [1, 2]) {
    const before = moneyOf(player, RANK);
    endFight(player);
    // Slot 1 gives the first win and slot 2 the second, so the streak equals the slot that was
    // fought.
    expect((await client.ask(new Rqst14401(pos), Rspd14401)).win).toBe(pos);
    gains.push(moneyOf(player, RANK) - before);
  }
  // A plain win pays 6; the second one pays 6 and another 10 from the box.
  expect(gains).toEqual([6, 16]);
  // The fight against slot 2 is still open here, but the tip is that of an opponent already
  // beaten.
  await expectRefusal(new Rqst14401(1), 214);
});

it('takes a cup from another player, who is told at once and may take revenge', async () => {
  world.act(other, () => (hall(other).cups = 2));
  // Puts the pupil into the player's first slot, so that the hall's fight is against a real player
  // who is online.
  act(() => (hall(player).foes[0] = { id: other.id, beaten: false }));
  client.send(new Rqst14401(1));
  // The pupil hasn't asked for anything: the message comes because the lost fight takes one of the
  // two cups.
  expect((await pupil.next(Rspd14400)).soul_count).toBe(1);
  expect(await pupil.ask(new Rqst14407(player.id), Rspd14407)).toMatchObject({ result: 0 });
  // The pupil's revenge fails too, and it stands first in the player's log under the pupil's name.
  expect(hall(player).log[0]).toMatchObject({ nickname: '学徒', state: 1, win: 0 });
});

it('leaves the rank to who loses, and ends their streak', async () => {
  const [rank, offeredAt] = [rankOf(player), rankOf(other)];
  // A streak of 9 makes the reset visible. The pupil challenges the much stronger player, loses,
  // and is told the old rank as the new one.
  world.act(other, () => Object.assign(arena(other), { streak: 9, offered: [rank], offeredAt }));
  expect(await pupil.ask(new Rqst13804(rank), Rspd13804)).toMatchObject({ result: 0, new_rank: offeredAt });
  expect(arena(other).streak).toBe(0);
});

it('settles the day and the week by mail, and closes the hall meanwhile', async () => {
  const letters = (template: number) =>
    mailbox(player).mails.filter((one) => one.template === template).length;
  // Two seconds pass, and one letter is expected: the day's settlement must not pay twice.
  passSecond();
  passSecond();
  expect(letters(2)).toBe(1);
  // The clock has stood at the shop's renewal since the test that waited for it, and an hour more
  // takes it to the hall's closing. The integral is then back at 0, one letter of each kind has
  // come, and a challenge gets 217.
  act(() => world.clock.shift(HOUR));
  passSecond();
  expect(hall(player).integral).toBe(0);
  expect([letters(16), letters(18)]).toEqual([1, 1]);
  await expectRefusal(new Rqst14401(3), 217);
});
