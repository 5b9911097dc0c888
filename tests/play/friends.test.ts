/** Friends are found, accepted and given gifts; a spar is fought and watched again. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, open, see, tap, gone, shoot, skipTo } = await playThrough({ commands: ['veteran'] });

test('a stranger is found by name and accepts, and applicants are answered', async () => {
  await open('friendsUI', 1);
  const { text: name } = await see('friendsUI lb_name', /./);
  await shoot('friends-recommended');
  await tap('friendsUI btn_ss');
  await see('PromptUI', /名字不能为空/);
  await tap('PromptUI btn_center');
  await tap('friendsUI ti_sr');
  await page.keyboard.insertText(name);
  await tap('friendsUI btn_ss');
  await tap('friendsUI btn_sq');
  await see('toasts', new RegExp(`${name}成了你的好友`));

  await tap('friendsUI tab_btn item2');
  await see('friendsUI lb_num', /^3$/);
  await shoot('friends-applications');
  await tap('friendsUI btn_jj');
  await see('friendsUI lb_num', /^2$/);
  await tap('friendsUI btn_qbty');
  await see('friendsUI emptyNote');
  await gone('friendsUI tab_btn item2 img_dot');
});

test('all friends get the day’s gift, once', async () => {
  await tap('friendsUI tab_btn item0');
  await see('friendsUI lb_num', /^9\/30$/);
  await tap('friendsUI btn_yjsl');
  await shoot('friends-gift');
  await tap('presentpopUI btn_qd');
  await see('friendsUI img_ys');
  await tap('friendsUI btn_yjsl');
  await see('toasts', /已用完/);
});

test('a spar is fought from the menu and replayed from the log', async () => {
  const watch = async () => {
    await skipTo('fightwinUI');
    await tap('fightwinUI btn_lq');
    await gone('fightwinUI');
  };
  await tap('friendsUI btn_gd');
  await shoot('friends-menu');
  await tap('btn_sjyl item1');
  await watch();
  await open('friendsUI', 3);
  await see('friendsUI lb_nr', /发起挑战，挑战成功/);
  await shoot('friends-log');
  await tap('friendsUI btn_sq', /回放/);
  await watch();
});

test('the menu starts a private chat', async () => {
  await open('friendsUI', 0);
  const { text: name } = await see('friendsUI lb_name', /./);
  await tap('friendsUI btn_gd');
  await tap('btn_sjyl item3');
  await see('chatUI lb_pd', new RegExp(name));
});
