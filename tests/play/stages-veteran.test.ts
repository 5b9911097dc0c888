/** The stage loop with privileges: speed, skipping and the automatic challenge. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, seeAll, gone, tap, shoot, skip, skipTo } = await playThrough({
  commands: ['veteran', 'vip 8', 'stage 4'],
});

test('a defeat leads to where the team grows', async () => {
  await server('fight 300');
  await tap('battleUI btn_tg');
  await see('fightfailUI lb_js', /秒后自动关闭/);
  await shoot('stages-lost');
  await tap('fightfailUI btn_zr');
  await gone('battleUI');
  await tap('arrayUI btn_return');
});

test('the automatic challenge waits for an open page, and a cleared chapter is celebrated', async () => {
  await tap('btn_zdxy');
  await open('mainmissionUI');
  await skipTo('mainmissionUI lb_sm');
  await skip(12_000);
  expect(await seeAll('battleUI')).toEqual([]);
  await gone('hangUpUI');
  await tap('mainmissionUI btn_return');
  await skipTo('fightwinUI');
  await shoot('stages-won-team', 900);
  await tap('fightwinUI btn_lq');
  await open('mainmissionUI');
  await see('lb_chapter', /第5关/);
  await shoot('stages-boss');
  await tap('mainmissionUI btn_return');
  await skipTo('clearUI');
  await shoot('stages-chapter');
  await tap('clearUI');
  await see('toasts', /1980/);
});
