/** Hasty fingers on a slow line: no price is paid that wasn't shown, and nothing opens where the player no longer is. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { open, see, seeAll, tap, tapAtOnce, shoot, slowLine } = await playThrough({ commands: ['veteran'] });

/** Milliseconds until an answer comes. */
const LATE = 700;

test('a purchase whose price rises can be made again once its new price is known', async () => {
  await open('travelUI');
  await see('lb_tl', /^50\/50$/);
  await slowLine(LATE);
  await tap('btn_zj');
  await tap('btn_qd');
  await tapAtOnce('btn_zj');
  await shoot('hasty-waiting');
  expect(await seeAll('btn_qd')).toEqual([]);
  await see('lb_tl', /^50\/60$/);
  await tap('btn_zj');
  await see('btn_qd');
});
