/** A round of the games of chance: hunt, game hall, wheel, dice, scratch cards, peaches and reels. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, seeAll, gone, tap, tapAtOnce, slowLine, shoot, skip, speed } = await playThrough({
  commands: [
    'task 1080',
    'vip 1',
    'level 30',
    'grant diamond 500',
    ...[15, 16, 19, 25, 26, 29].map((id) => `activity ${id}`),
    'grant 4072 10',
    'grant 4073 8',
    'grant 4074 2',
    'grant 4075 1',
  ],
});
await speed(5);

const PRIZE = /\*\d/;
const count = async (names: string) => (await seeAll(names)).length;

/** Taps, and waits for the prize of that very tap. */
async function win(names: string, prize = PRIZE) {
  await skip(4000);
  await gone('toasts');
  await tap(names);
  await see('toasts', prize);
}

async function closeRewards(shot?: string) {
  await see('gainrewardUI');
  if (shot) await shoot(shot);
  await tap('gainrewardUI btn_qd');
  await gone('gainrewardUI');
}

test('a hunt runs to its prize, and ten cost nine keys', async () => {
  await open('actdailyUI', 17);
  await see('lb_num', /50\/50/);
  await win('btn_xb');
  await shoot('chance-hunt');
  await tap('btn_dcxb');
  await closeRewards('chance-hunt-ten');
  await see('lb_num', /39\/50/);
  await see('lb_xb10', /^0\/9/);
});

test('ten hunts that overtake a single one tell its prize, and leave the buttons free', async () => {
  await server('grant 4072 11');
  await see('lb_xb10', /^11\/9/);
  await speed(1);
  await tapAtOnce('btn_xb', 'btn_dcxb');
  await see('toasts', PRIZE);
  await speed(5);
  await closeRewards();
  await tap('btn_xb');
  await see('lb_num', /27\/50/);
});

test('the hall refuses ten draws for eight tokens, and a draw that is left frees its buttons', async () => {
  await open('actdailyUI', 20);
  await tap('btn_csg');
  await see('toasts', /灯会代币不足/);
  await tap('btn_cyg');
  await see('lb_sl', /^7$/);
  await shoot('chance-hall');
  await open('actdailyUI', 20);
  await tap('btn_cyg');
  await see('lb_sl', /^6$/);
  await tap('actdailyUI btn_return');
  await see('toasts', PRIZE);
});

test('the wheel is spun twice', async () => {
  await open('actlimitUI', 19);
  await see('lb_time', /日/);
  await win('actlimitUI btn_cyg');
  await win('actlimitUI btn_cyg');
  await shoot('chance-wheel');
  await tap('actlimitUI btn_cyg');
  await see('toasts', /幸运转盘券不足/);
});

test('a draw tells its prize when the player turns to another page, also before its answer', async () => {
  await server('grant 4074 2');
  await see('actlimitUI lb_num', /^2$/);
  await speed(1);
  for (const delay of [700, 0]) {
    await skip(4000);
    await gone('toasts');
    await tap('list img_btn', /幸运转盘/);
    await slowLine(delay);
    await tap('actlimitUI btn_cyg');
    if (!delay) await see('actlimitUI lb_num', /^0$/);
    await tap('list img_btn', /富甲天下/);
    await see('toasts', PRIZE);
  }
  await speed(5);
});

test('a controlled die leads across the last square, and a common one on from there', async () => {
  await server('board 1 1 18');
  await open('actlimitUI', 15);
  await see('lb_yk', /1/);
  await tap('btn_yk');
  await shoot('chance-dice-choice');
  await win('btn_4', /银灯芯\*4/);
  await shoot('chance-dice');
  await win('btn_yy');
  await see('lb_pt', /0/);
  await tap('btn_yk');
  await see('PromptUI', /充值/);
  await tap('PromptUI btn_qx');
});

test('the money bar waits for the pawn', async () => {
  const gold = async () => Number((await see('list_hb lb_hb')).text);
  const before = await gold();
  await server('board 0 1 20');
  await see('lb_yk', /1/);
  await tap('btn_yk');
  await skip(1000);
  await speed(0);
  await tap('btn_1');
  await see('lb_yk', /0/);
  expect(await gold()).toBe(before);
  await speed(5);
  await expect.poll(gold, { timeout: 20_000 }).toBe(before + 50);
});

test('a cell is scratched, cards are bought, and the rest opens the box; the gold card is another', async () => {
  await open('actlimitUI', 16);
  await tap('list_a coverUI');
  await see('actlimitUI spr_show');
  await expect.poll(() => count('list_a img_dd')).toBe(24);
  await shoot('chance-scratch');
  await tap('btn_qbsy');
  await tap('buyUIUI btn_more10');
  await tap('buyUIUI btn_more10');
  await tap('buyUIUI btn_more10');
  await see('lb_zj', /93/);
  await tap('btn_qrgm');
  await see('actlimitUI lb_cost', /31/);
  await tap('btn_qbsy');
  await see('gainrewardUI lb_more', /共\d+种/);
  await closeRewards('chance-scratch-all');
  await see('spr_open');
  await see('actlimitUI lb_cost', /^7$/);
  await shoot('chance-scratch-box');

  await tap('list img_btn', /豪华刮刮乐/);
  await gone('spr_open');
  await expect.poll(() => count('list_a img_dd')).toBe(25);
  await shoot('chance-scratch-gold');
});

test('a peach is opened once', async () => {
  await tap('list img_btn', /蟠桃宴/);
  await see('actlimitUI lb_time', /日/);
  await tap('box_3');
  await closeRewards();
  await tap('box_3');
  await see('toasts', /已经开启/);
  await shoot('chance-peaches');
  await tap('actlimitUI btn_return');
});

test('the reels tell a spin’s return, also when they are closed midway', async () => {
  await tap('btn_yzqj');
  await see('lb_yao', /摇7次/);
  await win('btn_buy');
  await see('lb_yao', /摇6次/);
  await shoot('chance-reels');
  await gone('toasts');
  await speed(1);
  await tap('btn_buy');
  await skip(1500);
  await shoot('chance-reels-turning');
  await tap('onemuchUI btn_gb');
  await see('toasts', /咒石/);
});

test('a spin that is refused frees its button', async () => {
  await speed(5);
  await tap('btn_yzqj');
  await see('lb_yao', /摇5次/);
  await server('activity 25 0');
  await tap('btn_buy');
  await see('onemuchUI lb_time', /^00\D00\D+00\D00/);
  await tap('btn_buy');
  await see('toasts', /该活动已结束/);
});
