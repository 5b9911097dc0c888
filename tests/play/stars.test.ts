/** Star maps, the mind and the eight gates. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, shoot, shootSettled } = await playThrough({
  commands: ['task 1130', 'level 45'],
});

test('gold is lit to a breakthrough, and its dots go with the star dust', async () => {
  await server('stars 1 1 11');
  await server('grant 4047 11');
  await open('roleUI');
  await tap('roleUI btn_xt');
  await see('starUI lb_lv1', /^1阶11级$/);
  await see('box_jin img_dot');
  await shootSettled('stars');
  await tap('btn_jin');
  await see('starupUIUI lb_sl', /^11\/3$/);
  await gone('starupUIUI b12');
  await tap('btn_dl');
  await see('starupUIUI b12');
  await see('lb_hsh', /^7\.5%$/);
  await shootSettled('stars-gold');
  await tap('btn_dl');
  await see('toasts', /突破成功/);
  await gone('starupUIUI b1');
  await tap('btn_dl');
  await see('toasts', /星屑/);
  await tap('starupUIUI btn_return');
  await see('starUI lb_lv1', /^2阶0级$/);
  await gone('box_jin img_dot');

  await server('stars 5 10 12');
  await see('starUI lb_lv4', /^10阶12级$/);
  await tap('btn_huo');
  await gone('starupUIUI box_after');
  await shootSettled('stars-top');
  await tap('btn_dl');
  await see('toasts', /最高等级/);
  await tap('starupUIUI btn_return');
});

test('the mind is built a star, and its level waits for the stage', async () => {
  await server('grant 4057 2');
  await server('grant 4058 50');
  await open('mindUI');
  await see('mindUI lb_lv1', /^1阶0星$/);
  await tap('mindUI btn_sj');
  await see('mindUI lb_lv1', /^1阶1星$/);
  await see('mindUI lb_sl1', /^0\/2$/);
  await shootSettled('mind');
  await open('mindUI', 1);
  await see('mindUI tab_btn img_dot');
  await tap('mindUI btn_sj');
  await see('mindUI lb_lv2', /^1级$/);
  await gone('mindUI tab_btn img_dot');
  await tap('mindUI btn_sj');
  await see('toasts', /请先筑魂/);
  await server('mind 10 10 10');
  await gone('mindUI box_after');
  await shootSettled('mind-top');
  await tap('mindUI btn_return');
});

test('the gates step up while idle, train in cycles, and finish', async () => {
  // Its dot is lit before the page was ever opened.
  await tap('roleUI btn_return');
  await see('main_bottom_btn_bmdj');
  await server('gates 1 10 500');
  await server('grant 4081 1');
  await open('bamenUI');
  await see('btn_xl img_dot');
  await shootSettled('gates-idle');
  await tap('bamenUI btn_sj');
  await see('lb_cgl', /^95%$/);
  await shoot('gates-step');
  await tap('jinjieUI btn_qx');
  await see('lb_cgl', /^100%$/);
  await tap('jinjieUI btn_qd');
  await see('jinjieUI lb_bt1', /休门1阶/);
  await tap('jinjieUI btn_gb');

  await tap('btn_xl');
  await see('lb_xlsj', /^(30:00|29:\d\d)$/);
  await server('shift 10s');
  await see('lb_sy', /^修为\+\d+$/);
  await shoot('gates-training', 0);
  await tap('btn_sji');
  await tap('shengjiUI btn_qd');
  await see('shengjiUI lb_dqdj', /阵图2级/);
  await shootSettled('gates-chart');
  await tap('shengjiUI btn_gb');
  await tap('bamenUI btn_return');
  await server('shift 30m');
  await open('bamenUI');
  await see('btn_xl');
  await gone('lb_sy');

  await server('gates 9 10 0 50');
  await gone('btn_xl');
  await gone('box_xlsy');
  await shootSettled('gates-finished');
});
