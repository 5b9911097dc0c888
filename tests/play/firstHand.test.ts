/** The guide's hand where a new player does not follow it to the letter. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, see, seeAll, gone, tap, shoot, skipTo, speed } = await playThrough({ guided: true });

test('自动 under the first hand fights, and leads back to the road', async () => {
  await speed(8);
  await see('bottomUI step4');
  await tap('btn_zdxy');
  await skipTo('battleUI btn_tg');
  await tap('battleUI btn_tg');
  await skipTo('bottomUI box_task', /已完成/);
  await gone('battleUI');
  await shoot('first-hand-after');
  expect(await seeAll('mainmissionUI')).toEqual([]);
});

test('there is one hand after an instant battle', async () => {
  await speed(1);
  await server('task 1069');
  await tap('topUI btn_kszd');
  await tap('earningsUI btn_lq');
  await see('bottomUI box_task', /已完成/);
  await see('earningsUI step24');
  await shoot('first-hand-quick');
  expect(await seeAll('effect_effect/yindao.atlas')).toHaveLength(1);
});
