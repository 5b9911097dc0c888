/** What the bars leave out or add in the editions of other channels. */

import { afterAll, test } from 'vitest';
import { developer } from '../helpers/client';
import { gone, see, tap } from './helpers/controls';
import { enterGame, shoot, startWorld } from './helpers/game';

const world = await startWorld();
afterAll(() => world.end());

const commands = ['level 40', 'task 1080'];

test('an edition without paid features has no way to them in its bars, and keeps its settings', async () => {
  const page = await enterGame(world, '清风客', { commands, settings: { isForbid: true } });
  await see(page, 'btn_qrkh');
  for (const paid of [
    'fc_vip',
    'btn_vip',
    'btn_tq',
    'btn_cz',
    'btn_qvtn',
    'btn_schl',
    'btn_bmdj',
    'box_preview',
  ])
    await gone(page, paid);
  await shoot(page, 'bars-unpaid');
  await tap(page, 'img_sz1');
  await see(page, 'setupUI');
  await page.close();
});

test('on WanBa the starter pack and the free VIP call for attention', async () => {
  const page = await enterGame(world, '玩吧客', { commands, settings: { partid: 8900 } });
  await see(page, 'btn_schl main_top_btn_schl');
  await see(page, 'main_bottom_btn_vip');
  await shoot(page, 'bars-wanba', 400);

  // Its carnival has top-up rows of its own, which lead straight to the top-ups.
  await developer(world.address, 'openday 1');
  await developer(world.address, 'pay 1');
  await tap(page, 'btn_qrkh');
  await see(page, 'list_lb lb_jd', /6\/6/);
  await tap(page, 'list_lb btn_lq', /前往/);
  await see(page, 'list_pay');
});
