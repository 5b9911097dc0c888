/** A server's first week, the limited shops, an exchange and the merge event. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, tapAtOnce, shoot } = await playThrough({
  // The goals of the days before are measured by the player who comes on the third.
  commands: ['openday 3', 'task 1080', 'vip 1', 'level 24', 'grant gold 5000', 'grant diamond 50'],
});

/** Waits until none of the controls in view has the text. */
const lacks = (names: string, text: RegExp) =>
  expect
    .poll(async () => (await seeAll(names)).some((one) => text.test(one.text)), { timeout: 20_000 })
    .toBe(false);

test('on the third day the carnival pays three days and its half-price offer, but not the fourth', async () => {
  await tap('btn_qrkh');
  await see('list_lb lb_bt', /第3天/);
  await see('happysevenUI btn_1 img_dot');
  await shoot('events-carnival');
  for (const day of [3, 2, 1]) {
    await tap(`happysevenUI btn_${day}`);
    await see('list_lb lb_bt', new RegExp(`第${day}天`));
    await tap('list_lb btn_lq', /^领取/);
    await see('list_lb img_ylq');
  }
  await gone('btn_yq item0 img_dot');
  await see('list_lb img_wdc');
  await tap('happysevenUI btn_4');
  await see('toasts', /不在活动时间内/);
  await tap('happysevenUI btn_3');
  await tap('btn_yq item2');
  await tap('discountUIUI btn_buy');
  await see('discountUIUI btn_buy', /已购买/);
  await shoot('events-half-price');
  await tap('btn_yq item1');
  await tap('list_lb btn_lq', /^领取/);
  await see('toasts', /银灯芯/);
  await tap('list_lb btn_lq', /前往/);
  await gone('happysevenUI');
  await see('mainmissionUI');
  await server('close mainmissionUI');
});

test('a level brings its rush prize, the wealth god pays, and the contests show their places', async () => {
  await open('actlimitUI', 2);
  await see('rushRowUI img_wdc');
  await server('level 30');
  await shoot('events-rush');
  await tap('rushRowUI btn_buy');
  await lacks('rushRowUI lb_bt', /25级/);

  await open('actlimitUI', 3);
  await see('lb_yb', /128/);
  // The second tap would pay a price that isn't shown yet.
  await tapAtOnce('btn_dh', 'btn_dh');
  await see('lb_yb', /368/);
  await tap('btn_dh');
  await see('lb_need', /VIP2/);
  await shoot('events-wealth');
  await tap('btn_dh');
  await see('PromptUI', /VIP等级不足/);
  await tap('btn_qx');

  await open('actlimitUI', 1);
  await see('lb_sm', /灵宝/);
  await tap('contestTabUI', /战力比拼/);
  await see('prizeRowUI lb_name', /虚位以待/);
  await tap('contestTabUI', /等级比拼/);
  await see('lb_sm', /主角等级/);
  await lacks('prizeRowUI lb_name', /虚位以待/);
  await shoot('events-contest');
});

test('the shops: a chosen reward, the day’s offer, a level’s materials and the paid pack', async () => {
  await server('activity 14');
  await open('actlimitUI', 14);
  await see('list_a lb_hc', /2次/);
  await tap('actlimitUI list_a btn_lq');
  await see('toasts', /请先选择/);
  await tap('actlimitUI list_a cell1');
  await shoot('events-value');
  await tap('actlimitUI list_a btn_lq');
  await see('toasts', /挚友碎片匣/);
  await see('list_a lb_hc', /1次/);

  await open('actlimitUI', 13);
  await see('list_a lb_mr');
  await shoot('events-offer');
  await tap('actlimitUI list_a btn_lq');
  await gone('actlimitUI list_a btn_lq');

  await open('actlimitUI', 12);
  await see('list_a lb_bt', /需要等级：15/);
  await tap('actlimitUI list_a btn_lq');
  await lacks('list_a lb_bt', /需要等级：15/);

  await open('actlimitUI', 10);
  await tap('btn_jh');
  await page.frameLocator('iframe').locator('#pay').click();
  await see('btn_jh', /已激活/);
  await shoot('events-pack');
  await tap('actlimitUI list_a btn_lq');
  await lacks('list_a lb_bt', /金币/);
  await server('shift 1d');
  await see('btn_jh', /45元激活/);
  await tap('actlimitUI btn_return');
});

test('the caravan takes its goods until its row is sold out', async () => {
  await server('activity 30');
  await server('grant 4093 7');
  await tap('btn_slsd');
  await see('silkroadUI lb_bt1', /雪蚕丝/);
  await gone('btn_dh img_dot');
  await tap('silkroadUI btn_gb');
  await server('grant 4093 1');
  await see('main_top_btn_slsd');
  await tap('btn_slsd');
  await see('btn_dh img_dot');
  await shoot('events-silk-road');
  await tap('silkroadUI btn_dh');
  await see('toasts', /培养材料箱/);
  await gone('btn_dh img_dot');
  await lacks('silkroadUI lb_bt1', /培养材料/);
  await tap('silkroadUI btn_gb');
});

test('the festival’s banner names its own last day', async () => {
  await server('activity 31 3');
  await open('fivefestivalUI');
  // The server's clock is a day ahead by now.
  const last = new Date(Date.now() + 3 * 86_400_000);
  await see('lb_fs', new RegExp(`至${last.getMonth() + 1}月${last.getDate()}日`));
  await shoot('events-festival');
  await tap('fivefestivalUI btn_gb');
});

test('after its week the carnival still pays what was reached, but sells nothing', async () => {
  await server('shift 6d');
  await tap('btn_qrkh');
  await see('list_lb lb_bt', /第7天/);
  await tap('list_lb btn_lq', /^领取/);
  await see('list_lb img_ylq');
  await tap('btn_yq item2');
  await see('discountUIUI btn_buy', /已过期/);
  await tap('happysevenUI btn_gb');
});

test('the merge event pays the day’s gift, asks for a top-up and shows its ranking', async () => {
  await server('merge 1');
  await see('btn_hfqd');
  await shoot('events-main');
  await tap('btn_hfqd');
  await see('combineUI lb_bt', /第1天登录/);
  await shoot('events-merge');
  await tap('combineUI btn_lq');
  await lacks('combineUI lb_bt', /第1天登录/);
  await tap('combineUI img_btn', /战力冲刺/);
  await see('combineUI lb_bt', /战/);
  await shoot('events-merge-race');
  await tap('combineUI img_btn', /战力排行/);
  await see('lb_zl', /战力：\d+/);
  await shoot('events-merge-ranking');
  await tap('combineUI img_btn', /合服首充/);
  await see('combineUI lb_bt', /第1天充值/);
  await tap('combineUI btn_lq');
  await see('PromptUI', /需要充值/);
  await tap('btn_qd');
  await see('rechargeUI');
  await gone('combineUI');
});
