/** The story after a role's creation, watched to its end. The login's play-through skips it. */
import { afterAll, test } from 'vitest';
import { account, developer } from '../helpers/client';
import { gone, see, skipTo, tap } from './helpers/controls';
import { PHONE, shoot, startWorld } from './helpers/game';

const world = await startWorld();
afterAll(() => world.end());

test('heroes speak, join and fight, and then the road begins', async () => {
  const login = { username: 'Newcomer', password: 'under the moon', repassword: 'under the moon' };
  const { username } = await account(world.address, 'register', login);
  const page = await world.open(await developer(world.address, `login ${username}`), PHONE);
  // Also where the game's own code was lost once on its way.
  await page.route(/assets.main-/, (route) => route.abort(), { times: 1 });
  await tap(page, 'btn_ksyx');
  await tap(page, 'input_mz');
  await page.keyboard.type('云中客');
  await tap(page, 'btn_cj');
  await tap(page, 'choiceUI btn_jryx');

  await see(page, 'battleUI lb_name2', /陶山寨/);
  await skipTo(page, 'dialogueUI box_2', /云中客/);
  await shoot(page, 'story-line');
  await skipTo(page, 'general3');
  await skipTo(page, 'toasts', /剧情结束/);
  await gone(page, 'battleUI');
  await see(page, 'hangUpUI mon1');
  await shoot(page, 'story-road');
});
