/** Two players against each other: what the one does shows on the other's open screen. */
import { test } from 'vitest';
import { developer } from './client';
import * as other from './controls';
import { enterGame } from './game';
import { playThrough } from './playThrough';

const [WEAK, STRONG] = ['云中客', '路人甲'];
const { page, world, see, gone, tap, shoot, skipTo } = await playThrough({
  commands: ['level 20', 'arena 2'],
});
const rival = await enterGame(world, STRONG, { commands: ['veteran', 'arena 3'] });

async function openForBoth(screen: string) {
  for (const name of [WEAK, STRONG]) await developer(world.address, `open ${screen}`, name);
}

async function rivalWins() {
  await other.skipTo(rival, 'fightwinUI');
  await other.tap(rival, 'fightwinUI btn_lq');
}

test('who is beaten in the arena sees the rank fall, and the fight in the record', async () => {
  await openForBoth('arenaUI');
  await see('arenaUI lb_num', /^10\/10$/);
  await other.tap(rival, 'list_list lb_name', new RegExp(WEAK));
  await rivalWins();
  await see('list_list areamanUI', new RegExp(`^3.*${WEAK}`, 's'));
  await tap('btn_zb');
  await see('ArenaRecordMediator lb_event', new RegExp(`^${STRONG}.*挑战成功$`));
  await tap('ArenaRecordMediator btn_gb');
});

test('a lost spar enters the open log, and is replayed as a defeat', async () => {
  await openForBoth('friendsUI 1');
  await tap('friendsUI ti_sr');
  await page.keyboard.insertText(STRONG);
  await tap('friendsUI btn_ss');
  await see('friendsUI lb_name', new RegExp(STRONG));
  await tap('friendsUI btn_sq');
  await other.tap(rival, 'friendsUI tab_btn item2');
  await other.see(rival, 'friendsUI lb_name', new RegExp(WEAK));
  await other.tap(rival, 'friendsUI btn_qbty');
  await tap('friendsUI tab_btn item3');
  await other.tap(rival, 'friendsUI tab_btn item0');
  await other.see(rival, 'friendsUI lb_name', new RegExp(WEAK));
  await other.tap(rival, 'friendsUI btn_gd');
  await other.tap(rival, 'btn_sjyl item1');
  await rivalWins();

  await see('friendsUI lb_nr', new RegExp(`^${STRONG}.*挑战成功`));
  await gone('friendsUI tab_btn item3 img_dot');
  await tap('friendsUI btn_sq', /回放/);
  await see('battlestageUI');
  await shoot('rivals-replay');
  await skipTo('fightfailUI');
});
