/** Two players against each other: what the one does shows on the other's open screen. */
import { test } from 'vitest';
import { developer } from '../helpers/client';
import * as other from './helpers/controls';
import { enterGame, shoot } from './helpers/game';
import { playThrough } from './helpers/playThrough';

const [WEAK, STRONG] = ['云中客', '路人甲'];
const { page, world, see, tap, skipTo } = await playThrough({
  commands: ['level 20', 'arena 2'],
});
const rival = await enterGame(world, STRONG, { commands: ['veteran', 'arena 3'] });

async function openForBoth(screen: string) {
  for (const name of [WEAK, STRONG]) await developer(world.address, `open ${screen}`, name);
}

test('who is beaten in the arena sees the rank fall, and the fight in the record', async () => {
  await openForBoth('arenaUI');
  await see('arenaUI lb_num', /^10\/10$/);
  await other.tap(rival, 'list_list lb_name', new RegExp(WEAK));
  await other.skipTo(rival, 'fightwinUI');
  await other.tap(rival, 'fightwinUI btn_lq');
  await see('list_list areamanUI', new RegExp(`^3.*${WEAK}`, 's'));
  await tap('btn_zb');
  await see('ArenaRecordMediator lb_event', new RegExp(`^${STRONG}.*挑战成功$`));
  await tap('ArenaRecordMediator btn_gb');
});

test('who wards off a spar sees it enter the open log, and replays it as a victory', async () => {
  await openForBoth('friendsUI 1');
  await tap('friendsUI ti_sr');
  await page.keyboard.insertText(STRONG);
  await tap('friendsUI btn_ss');
  await see('friendsUI lb_name', new RegExp(STRONG));
  await tap('friendsUI btn_sq');
  await other.tap(rival, 'friendsUI tab_btn item2');
  await other.see(rival, 'friendsUI lb_name', new RegExp(WEAK));
  await other.tap(rival, 'friendsUI btn_qbty');
  await other.tap(rival, 'friendsUI tab_btn item3');
  await tap('friendsUI tab_btn item0');
  await see('friendsUI lb_num', /^1\//);
  await tap('friendsUI btn_gd');
  await tap('btn_sjyl item1');
  await skipTo('fightfailUI');
  await tap('fightfailUI btn_zr');
  await see('generalUI');

  await other.see(rival, 'friendsUI lb_nr', new RegExp(`^${WEAK}.*挑战失败`));
  await other.gone(rival, 'friendsUI tab_btn item3 img_dot');
  await other.tap(rival, 'friendsUI btn_sq', /回放/);
  await other.skipTo(rival, 'fightwinUI');
  await shoot(rival, 'rivals-replay');
});
