/** The fight-soul hall: a winning streak, revenge, the ranking, the rewards and the shop. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, open, see, seeAll, gone, tap, shoot, skipTo } = await playThrough({
  commands: ['veteran'],
});

async function win() {
  await skipTo('fightwinUI');
  await tap('fightwinUI btn_lq');
}

test('two wins in a row open the first box', async () => {
  await open('fightsoulUI');
  await see('fightsoulUI lb_count', /10\/10/);
  const box = await see('btn_box3');
  await page.mouse.move(box.x, box.y);
  await see('fightsoulUI lb_name', /魂灯油/);
  await shoot('soul-box');
  const foes = await seeAll('list_a lb_name');
  await tap('list_a fightsoulFoeUI', new RegExp(foes[0].text));
  await win();
  await see('list_a img_lock');
  await tap('list_a fightsoulFoeUI', new RegExp(foes[1].text));
  await win();
  await see('clearUI');
  await shoot('soul-streak');
  await tap('clearUI');
  await see('gainrewardUI', /斗魂币/);
  await shoot('soul-streak-reward');
  await tap('gainrewardUI btn_qd');
  await see('fightsoulUI lb_count', /^8\/10/);
  await shoot('soul');
});

test('opponents are changed, revenge is taken, and a challenge is bought', async () => {
  await tap('btn_change');
  await tap('btn_qd');
  await gone('list_a img_lock');
  await tap('btn_change');
  await see('toasts', /\d+秒后/);
  await tap('btn_log');
  await see('btn_fc');
  await shoot('soul-revenge');
  await tap('btn_fc');
  await win();
  await see('fightsoulUI lb_count', /^7\/10/);
  await tap('btn_jia');
  await tap('btn_qd');
  await see('fightsoulUI lb_count', /^8\/10/);
  await tap('btn_log');
  await tap('tab_a item1');
  await see('list_nr', /我向.*挑战成功.*向我发起/s);
  await shoot('soul-log');
  await tap('fightsoullogUI btn_gb');
});

test('the ranking, the rewards and the shop', async () => {
  await tap('btn_rank');
  await see('lb_wdjf', /^7\d\d$/);
  const name = (await seeAll('fightsoulRankRowUI lb_name'))[1].text;
  await tap('fightsoulRankRowUI', new RegExp(name));
  await see('lb_wjmc', new RegExp(name));
  await shoot('soul-ranking');
  await tap('fightsoullistUI btn_return');
  await tap('btn_reward');
  await see('fightsoulrewardUIUI', /NO\.1/);
  await shoot('soul-rewards');
  await tap('btn_y');
  await see('fightsoulrewardUIUI', /青铜/);
  await tap('fightsoulrewardUIUI btn_gb');
  await tap('btn_shop');
  await tap('copystoreUI btn_buy');
  await see('copystoreUI lb_need', /1\/1/);
  await shoot('soul-shop');
  await tap('copystoreUI btn_sx');
  await see('copystoreUI list', /^(?!.*1\/1)/s);
});
