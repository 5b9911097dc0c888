/** A new player's way through everything that is sold: free VIP, a top-up, packs, the mall, cards and earnings. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, shoot, skip } = await playThrough({
  commands: ['task 1080', 'level 9'],
});

const checkout = page.frameLocator('iframe');
/** A second tap within this time counts as part of a double one. */
const slowly = { delay: 400 };
const answerCheckout = (button: 'pay' | 'refuse' | 'silence') => checkout.locator(`#${button}`).click(slowly);
const takeRewards = () => tap('btn_qd');

test('level 10 brings the offer of a free VIP level, and the next one has to wait', async () => {
  await server('grant exp 30000');
  await see('presentcardUI lb_tj', /10级/);
  await shoot('vip-free');
  await tap('presentcardUI btn_lq');
  await see('presentcardUI lb_tj', /22级/);
  await tap('presentcardUI btn_lq');
  await see('toasts', /22级/);
  await tap('presentcardUI btn_gb');
});

test('a top-up counts only when it is paid, and the first one double', async () => {
  await tap('btn_schl');
  await see('giftpackageUI btn_cz', /立即首充/);
  await skip(4000);
  await shoot('pack-first');
  await tap('giftpackageUI btn_cz');
  await see('rechargeUI box_next', /6元.*VIP3/s);
  await tap('list_pay btn_gm', /^6元/);
  await answerCheckout('refuse');
  await see('toasts', /已取消/);
  await tap('list_pay btn_gm', /^6元/);
  await answerCheckout('silence');
  await tap('list_pay btn_gm', /^6元/);
  await page.getByText('返回游戏').click(slowly);
  await see('toasts', /没有收到支付结果/);
  expect(await seeAll('list_pay img_sb')).toHaveLength(9);

  await tap('list_pay btn_gm', /^6元/);
  await checkout.getByText('¥6').waitFor();
  await shoot('vip-checkout');
  await answerCheckout('pay');
  await see('toasts', /金币\D*120/);
  await see('rechargeUI box_next', /24元.*VIP4/s);
  expect(await seeAll('list_pay img_sb')).toHaveLength(8);
  await skip(5000);
  await shoot('vip-top-ups');
});

test("a level's pack is bought once", async () => {
  await server('grant gold 2000');
  await tap('btn_cktq');
  await see('rechargeUI list_a', /自动挑战关卡/);
  await skip(4000);
  await shoot('vip-privileges');
  await tap('rechargeUI btn_gm');
  await takeRewards();
  await see('rechargeUI btn_gm', /已购买/);
  await tap('rechargeUI btn_return');
});

test('the first pack is claimed, and the second takes its place', async () => {
  await tap('btn_schl');
  await tap('giftpackageUI btn_cz', /领取奖励/);
  await takeRewards();
  await gone('btn_schl');
  await tap('btn_xchl');
  await see('giftpackageUI btn_cz', /30元/);
  await shoot('pack-second');
  await tap('giftpackageUI btn_gb');
  await gone('giftpackageUI');
});

test('an article is bought up to its limit and no further', async () => {
  await open('shopUI', 1);
  const buyTickets = () => tap('article3 btn_gm');
  await see('list_sp', /还可购买20次/);
  await buyTickets();
  await tap('buyUI btn_less10');
  await tap('buyUI btn_more10');
  await tap('buyUI btn_more');
  await see('buyUI lb_zj', /^240$/);
  await shoot('mall-buy');
  await tap('btn_qrgm');
  await see('list_sp', /还可购买8次/);
  await buyTickets();
  await tap('buyUI btn_max');
  await tap('btn_qrgm');
  await see('list_sp', /还可购买0次/);
  await buyTickets();
  await tap('btn_qrgm');
  await see('toasts', /上限/);
  await skip(5000);
  await shoot('mall-gold');
  await tap('shopUI btn_return');
});

test('the month card raises the income', async () => {
  await open('learnpopUI');
  await tap('learnpopUI btn_sy');
  await see('privilegecardUI lb_state', /尚未开通/);
  await shoot('card-month');
  await tap('btn_gmyk');
  await answerCheckout('pay');
  await takeRewards();
  await see('lb_tiem', /30日00时|29日23时/);
  await tap('tab_card item1');
  await skip(4000);
  await shoot('card-life');
  await tap('privilegecardUI btn_gb');
  await see('lb_tbsy', /1488/);
});

test('instant battles are free, then paid, then used up; offline income waits behind them', async () => {
  await tap('btn_kszd');
  await see('earningsUI lb_sl2', /^8928$/);
  await shoot('earnings-free');
  await tap('earningsUI btn_lq');
  for (const left of [3, 2, 1]) {
    await see('lb_cs', new RegExp(`${left}/4`));
    await tap('btn_sd1');
  }
  await see('lb_cs', /0\/4/);
  await tap('btn_sd2');
  await see('toasts', /次数已用完/);
  await server('away 25');
  await skip(8000);
  await shoot('earnings-paid');
  await tap('earningsUI btn_gb');
  await see('earningsUI lb_item', /25时00分/);
  await shoot('earnings-offline');
  await tap('earningsUI btn_gb');
  await see('toasts', /铜币\D*(11904|1\.19)/);
  await gone('earningsUI');
});
