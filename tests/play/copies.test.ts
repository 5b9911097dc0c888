/** The daily copies: each is fought in its own place, and shows what has changed when the player comes back. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, tapAtOnce, drag, shoot, skipTo } = await playThrough({
  commands: ['veteran'],
});

/** Watches a fight to its end and takes the rewards. */
async function win(shot?: string) {
  await see('battleUI');
  if (shot) await shoot(`${shot}-fight`);
  await skipTo('fightwinUI btn_lq');
  if (shot) await shoot(`${shot}-won`);
  await tap('fightwinUI btn_lq');
  await gone('battleUI');
}

test('an equipment level is won and swept until an attempt must be bought', async () => {
  await server('building 3 2');
  await server('grant 4055 -500');
  await open('cityUI');
  await tap('spr_clfb');
  await see('stuffcopyUI lb_num', /5\/5/);
  await shoot('material');
  await tap('list_1 btn_tz');
  await win('material');
  for (const left of [4, 3, 2]) {
    await see('stuffcopyUI lb_num', new RegExp(`${left}/5`));
    await tap('list_1 btn_sd');
  }
  await see('stuffcopyUI lb_num', /1\/5/);
  // The second tap must not buy attempts unasked: the veteran's round sum of gold would show it.
  const { text: gold } = await see('topUI lb_hb');
  await tapAtOnce('list_1 btn_sd', 'list_1 btn_sd');
  await see('stuffcopyUI lb_cost', /20/);
  expect((await see('topUI lb_hb')).text).toBe(gold);
  await shoot('material-used-up');
  await tap('stuffcopyUI btn_jh');
  await tap('btn_qd');
  await see('stuffcopyUI lb_num', /1\/5/);
  await tap('stuffcopyUI list tab5');
  await see('toasts', /3级/);
  await tap('stuffcopyUI list tab2');
  await see('stuffcopyUI lb_num', /5\/5/);
  await tap('list_1 btn_tz');
  await win();
  await see('stuffcopyUI lb_time', /\d\d:\d\d:\d\d/);
  await shoot('material-gems');
  await tap('stuffcopyUI btn_return');
});

test('the tower is climbed and swept', async () => {
  await open('towerUI');
  await see('towerUI lb_name', /栖燕窗/);
  await tap('btn_tz1');
  await win();
  await see('towerUI lb_name', /栖燕台/);
  await shoot('tower');
  await tap('btn_tz2');
  await see('toasts', /细磨石/);
  await see('btn_tz2', /已扫荡/);
  await server('tower 100');
  await tap('btn_tz1');
  await see('toasts', /最高层/);
  await shoot('tower-top');
  await tap('towerUI btn_return');
});

test('the boss wakes, is attacked, and again for gold during the cooldown', async () => {
  // Away from its hours, whenever the test runs.
  await server('shift midnight');
  await server('shift 1h');
  await server('boss 3');
  await open('bossUI');
  await see('bossUI lb_name', /00小时 00分/);
  await shoot('boss-asleep');
  await see('bossUI lb_wdpm', /未进榜/);
  await server('shift 2m');
  await tap('bossUI btn_tz');
  await win('boss');
  await see('bossUI lb_wdpm', /已进榜/);
  await see('bossUI lb_time', /\d\d秒/);
  await shoot('boss-awake');
  await tap('bossUI btn_sb');
  await win();
  await tap('bossUI lb_shop');
  await see('copystoreUI btn_sx');
  await tap('copystoreUI btn_return');
  await tap('bossUI btn_return');
});

test('the last pass leads back to the city, and a promotion to the next one', async () => {
  await open('defendUI');
  await see('defendUI box_sm');
  await shoot('defend');
  await tap('defendUI btn_cm');
  await see('img_fight1');
  await tap('btn_yjcm');
  await see('img_fight4');
  await shoot('defend-passes');
  for (const left of [2, 1]) {
    await see('lb_times', new RegExp(`${left}道`));
    await tap('defendpassUI btn_cm');
    await win();
  }
  await gone('defendpassUI');
  await tap('btn_xy');
  await see('defendUI box_sxa');
  await server('office 9 1');
  await gone('btn_xy');
  await tap('btn_xz');
  await shoot('defend-other');
  await tap('defendUI btn_return');
});

test('a chapter of the sutra route is celebrated with its bonus, and the building ends the road', async () => {
  await open('sutraUI');
  await see('sutraUI lb_tips', /第8章.*借宿/);
  await shoot('sutra');
  await tap('sutraUI btn_sd');
  await win();
  const before = await see('walker');
  await tap('sutraUI btn_sd');
  await win();
  await see('spr_zy');
  await shoot('sutra-cleared');
  await tap('spr_zy');
  await see('toasts', /全队攻击.*36/);
  await see('sutraUI lb_tips', /第9章/);
  await drag('spr_route', -300, 0);
  expect((await see('walker')).x).toBeLessThan(before.x - 200);
  await gone('btn_zh');
  await shoot('sutra-dragged');
  await server('building 5 1');
  await tap('sutraUI btn_sd');
  await see('toasts', /2级/);
  await tap('sutraUI btn_qh');
  await see('sutraUI lb_tips', /困难/);
  await shoot('sutra-hard');
  await server('sutra 90 30');
  await tap('sutraUI btn_qh');
  await gone('sutraUI btn_sd');
  await shoot('sutra-end');
});
