/** A player's days among the activities: signing in, rewards, the fund, top-up steps, a spend gift and the hub. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, drag, shoot, skip } = await playThrough({
  commands: ['task 1080', 'vip 1', 'level 30', 'grant gold 5000', 'grant diamond 20'],
});

const choose = (tab: RegExp) => tap('list img_btn', tab);
const dots = async () => (await seeAll('actdailyUI list img_dot')).length;

let shifted = 0;

/** Moves the server's clock on to an hour of a day of the month. */
async function goTo(day: number, hour: number) {
  const now = new Date(Date.now() + shifted * 1000);
  const then = new Date(now.getFullYear(), now.getMonth() + Number(day <= now.getDate()), day, hour);
  const seconds = Math.round((then.getTime() - now.getTime()) / 1000);
  shifted += seconds;
  await server(`shift ${seconds}s`);
}

test('a signed day leaves the list and its dot goes out; a missed one is made up for', async () => {
  await goTo(1, 9);
  await tap('btn_mrhd');
  await see('list_a lb_bt', /月1日$/);
  await expect.poll(dots).toBe(3);
  await tap('list_a btn_lq');
  await gone('list_a btn_lq');
  await expect.poll(dots).toBe(2);

  // Midnight passes while the page is open.
  await goTo(3, 9);
  await see('list_a btn_lq');
  await shoot('activity-sign');
  await tap('btn_bq');
  await see('toasts', /银灯芯/);
});

test('time played becomes a reward while the page is open', async () => {
  await choose(/在线奖励/);
  await see('list_a lb_bt', /在线1分钟/);
  await server('online 70');
  await see('list_a lb_cs', /在线1分/);
  await tap('list_a btn_lq');
  await gone('list_a btn_lq');
});

test('gold is exchanged until no times are left, and a level pack is bought', async () => {
  await open('actdailyUI', 9);
  await see('lb_num', /7\/7/);
  await tap('btn_zc');
  await see('lb_num', /6\/7/);
  await tap('btn_qbzc');
  await see('lb_num', /0\/7/);
  await tap('btn_zc');
  await see('toasts', /兑换次数不足/);
  await tap('actdailyUI btn_zuo');
  await choose(/等级礼包/);
  await tap('list_a btn_lq');
  await see('list_a lb_bt', /50级/);
});

test('the fund is activated and pays, and its price reaches a top-up step', async () => {
  await server('activity 5');
  await open('actdailyUI', 18);
  await tap('btn_jh');
  await page.frameLocator('iframe').locator('#pay').click();
  await see('btn_jh', /已激活/);
  await tap('list_a btn_lq');
  await see('toasts', /600/);
  await shoot('activity-fund');
  await tap('actdailyUI btn_return');

  await tap('btn_xshd');
  await see('actlimitUI list img_btn');
  await open('actlimitUI', 5);
  await see('lb_cz', /88元/);
  await tap('actlimitUI list_a btn_lq');
  await see('actlimitUI list_a lb_bt', /198元/);
  await shoot('activity-top-up');
  await tap('actlimitUI btn_return');
});

test('a spend gift has its button while it runs, and closes when it ends', async () => {
  await server('activity 23 1');
  await server('did shop_spend(2) 25');
  await see('btn_xfyl2');
  await shoot('activity-main');
  await tap('btn_xfyl2');
  await see('costgiftUI lb_bt', /累计消耗20咒石/);
  await tap('costgiftUI btn_lq');
  await gone('costgiftUI btn_lq');
  await server('shift 1d');
  await gone('costgiftUI');
  await server('activity 23 0');
  await gone('btn_xfyl2');
});

test('the hub follows the clock, and sends to the city for a building that is missing', async () => {
  await tap('btn_sj');
  await see('activityUI lb_zt', /12:00开启/);
  await server('shift 4h');
  await skip(3000);
  await see('activityUI lb_zt', /进行中/);
  await drag('activityUI list_lb', 0, -700);
  await see('activityUI lb_zt', /级开启/);
  await shoot('activity-hub');
  await tap('activityUI btn_return');
  await see('list_hd btn_tz');
  await tap('btn_sj');
  await tap('activityUI activityRowUI', /进行中/);
  await see('bossUI');
  await server('close activityUI');
  await gone('list_hd btn_tz');
  await tap('btn_sj');
  await tap('activityUI activityRowUI', /六座仓库/);
  await see('PromptUI', /参加材料副本/);
  await tap('btn_qd');
  await see('cityUI');
  await gone('activityUI');
});
