/** What the server sells, and what it refuses. */
import { expect, it } from 'vitest';
import { moneyOf, wealth } from '../../../server/features/account/money';
import { income } from '../../../server/features/battle/income';
import { onSpent, paidBy } from '../../../server/features/economy/payment';
import { bag, countOf, give, money } from '../../../server/features/items/bag';
import { mailbox } from '../../../server/features/social/mail';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Activity } from '../../../src/protocol/activities';
import { Rqst12203, Rspd12203 } from '../../../src/protocol/cards';
import {
  Rqst14500,
  Rqst14501,
  Rqst14502,
  Rqst14504,
  Rqst14505,
  Rqst14506,
  Rqst14508,
  Rspd14500,
  Rspd14501,
  Rspd14502,
  Rspd14504,
  Rspd14505,
  Rspd14506,
  Rspd14508,
} from '../../../src/protocol/channels';
import { Rqst13001 } from '../../../src/protocol/earnings';
import { Rqst11100, Rqst11101, Rspd11100, Rspd11101 } from '../../../src/protocol/mall';
import { Rqst14300, Rspd14300 } from '../../../src/protocol/packs';
import { Rqst11802, Rspd11800, Rspd11802 } from '../../../src/protocol/player';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { Rqst12202, Rqst12204, Rqst12206, Rspd12206 } from '../../../src/protocol/vip';
import { developer } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

const { GOLD, DIAMOND, COIN } = MoneyTypeEnum;
const SMALL_PACKET = 4121;

const game = await gameForFile();
const { client, player } = await game.join('patron', '香客');
game.world.act(player, () => give(player, [money(GOLD, 5000), money(DIAMOND, 500)]));

const owned = () => JSON.stringify([wealth(player), bag(player), paidBy(player)]);
const order = (product: number) => client.ask(new Rqst14508('', '', '', product), Rspd14508);
const shift = (seconds: number) => {
  game.world.guard(() => game.world.clock.shift(seconds));
  game.world.checkMidnight();
};

async function confirm({ orderId, sign, time }: Pick<Rspd14508, 'orderId' | 'sign' | 'time'>) {
  const query = new URLSearchParams({ order: orderId, sign, time: String(time) });
  const answer = await fetch(`${game.address}/host/confirm?${query}`);
  return ((await answer.json()) as { paid: boolean }).paid;
}

it.each<[string, PacketBase]>([
  ['a count of 0', new Rqst11101(1, 0)],
  ['a count whose price overflows', new Rqst11101(1, 42_949_673)],
  ['more than the limit', new Rqst11101(3, 21)],
  ['an unknown article', new Rqst11101(999, 1)],
  ['the pack of a higher VIP level', new Rqst12202(1)],
  ['a free VIP level too early', new Rqst12204()],
  ['a paid instant battle before the free one', new Rqst13001(1)],
  ['offline income without a break', new Rqst11802()],
  ['an order for no product', new Rqst14508('', '', '', 99)],
  ['an order for the second pack before the first', new Rqst14508('', '', '', 21)],
  ["an order at the client's own price", new Rqst14501('9', '1', '')],
])('refuses %s, and nothing changes hands', async (_, request) => {
  const before = owned();
  await client.ask(request, Rspd11800);
  expect(owned()).toBe(before);
});

it('gives no pack that was not paid for', async () => {
  expect(await client.ask(new Rqst14300(1, 1), Rspd14300)).toMatchObject({ code: 0 });
});

it('credits an order once and only with its own signature, and doubles only the first of a kind', async () => {
  const [first, second] = [await order(1), await order(1)];
  const gold = moneyOf(player, GOLD);
  expect(await confirm({ ...first, sign: second.sign })).toBe(false);
  expect(await Promise.all([confirm(first), confirm(first)])).toContain(false);
  expect(moneyOf(player, GOLD) - gold).toBe(120);
  await confirm(second);
  expect([moneyOf(player, GOLD) - gold, paidBy(player)]).toEqual([180, 12]);
});

it('adds up two month cards whose orders were both paid, brings a red packet with each, and lets them run out', async () => {
  const [first, second] = [await order(11), await order(11)];
  const packets = countOf(player, GoodsTypeEnum.ITEM, SMALL_PACKET);
  expect([await confirm(first), await confirm(second)]).toEqual([true, true]);
  expect(countOf(player, GoodsTypeEnum.ITEM, SMALL_PACKET)).toBe(packets + 2);
  const cards = [await client.next(Rspd12203), await client.next(Rspd12203)];
  expect(cards.map(({ time }) => Math.round(time / 86_400))).toEqual([30, 60]);
  for (const days of [1, 56, 1, 2]) shift(days * 86_400);
  expect(await client.ask(new Rqst12203(1), Rspd12203)).toMatchObject({ code: 0, time: 0 });
});

it("has written of the top-up, of each VIP level, of the card's gift on each day played and once of its end", () => {
  const letters = mailbox(player).mails.filter(({ template }) => [19, 20, 21, 37].includes(template));
  expect(
    letters.map(({ template, parameters, things }) => `${template} ${parameters} ${things.length}`),
  ).toEqual([
    '19 120,1 0',
    '20 3 0',
    '19 60,1 0',
    '20 4 0',
    '20 5 0',
    '37 月卡 1',
    '37 月卡 1',
    '21 3 0',
    '37 月卡 1',
  ]);
});

it('renews daily limits and the reward for sharing at midnight, and tells what is spent', async () => {
  const spent: number[][] = [];
  onSpent((_, type, amount) => spent.push([type, amount]));
  await developer(game.address, 'level 5');
  await client.ask(new Rqst11101(3, 2), Rspd11101);
  await client.ask(new Rqst11101(102, 1), Rspd11101);
  await client.ask(new Rqst14505(2, 1), Rspd14505);
  const before = owned();
  await client.ask(new Rqst14505(2, 1), Rspd14505);
  expect(owned()).toBe(before);
  shift(86_400);
  const { MallList } = await client.ask(new Rqst11100(), Rspd11100);
  expect(MallList.filter(({ count }) => count).map(({ id }) => id)).toEqual([102]);
  expect(await client.ask(new Rqst14505(2, 0), Rspd14505)).toMatchObject({ result: 0, type: 2 });
  expect(spent).toEqual([
    [GOLD, 40],
    [DIAMOND, 80],
  ]);
});

it("pays from a host's balance while it lasts", async () => {
  await developer(game.address, 'balance 10');
  const pay = async () => (await client.ask(new Rqst14504(1, '', '', 1, '', '', '', 1), Rspd14504)).state;
  expect([await pay(), await pay()]).toEqual([0, 1]);
  expect((await client.ask(new Rqst14502('', '', '', '', '', '', '', '', '6', 1, 2), Rspd14502)).state).toBe(
    1,
  );
  expect((await client.ask(new Rqst12206(''), Rspd12206)).count).toBe(40);
});

it.each<[string, () => Promise<unknown>]>([
  ['without a product', () => client.ask(new Rqst14500(), Rspd14500)],
  ['with its price', () => client.ask(new Rqst14501('1', '6', ''), Rspd14501)],
  ['with a price in cents', () => client.ask(new Rqst14506('', '6.00', '', '1', 0), Rspd14506)],
])("credits a shell's order %s only when it is confirmed", async (_, order) => {
  const before = paidBy(player);
  await order();
  expect(paidBy(player)).toBe(before);
  await developer(game.address, 'confirm 1');
  expect(paidBy(player)).toBe(before + 6);
});

it('adds up breaks until they are claimed, and pays for eight hours at most', async () => {
  const comeBackAfter = (hours: number) => {
    game.world.guard(() => {
      income(player).paid = game.world.clock.now() - hours * 3600;
    });
    game.world.enter(player, player.main!);
    return client.next(Rspd11802);
  };
  expect((await comeBackAfter(5)).coin).toBe(5 * 1240);
  expect((await comeBackAfter(5)).coin).toBe(8 * 1240);
  const coins = moneyOf(player, COIN);
  client.send(new Rqst11802());
  client.send(new Rqst11802());
  await client.settled();
  expect(moneyOf(player, COIN) - coins).toBe(8 * 1240);
});

it('delivers what was paid for, also when its offer has ended, and pays back what nobody has twice', async () => {
  await developer(game.address, 'level 20');
  await developer(game.address, `activity ${Activity.SOUL_BOX} 1`);
  const [FUND, SUPER_PACK, EMBLEM, SOUL_BOX] = [28, 22, 41, 27];
  const twice = [FUND, SUPER_PACK, EMBLEM];
  const orders: Rspd14508[] = [];
  for (const product of [...twice, ...twice, SOUL_BOX]) orders.push(await order(product));
  await developer(game.address, `activity ${Activity.SOUL_BOX} 0`);
  const { mails } = mailbox(player);
  const before = mails.length;
  for (const one of orders) expect(await confirm(one)).toBe(true);
  const letters = mails.slice(before).filter(({ things }) => things.length);
  expect(letters.map(({ template, parameters }) => `${template} ${parameters}`)).toEqual([
    '41 成长基金,880,1',
    '41 超值礼包一,680,1',
    '41 纹章1阶,60,1',
    '27 超级进阶礼包',
  ]);
});
