/** The five-lines realm from its chooser to its boss, by hand and by itself. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, gone, tap, shoot, skip, skipTo } = await playThrough({
  commands: ['vip 3', 'level 50', 'building 6 2', 'grant gold 100'],
});

async function loseFight() {
  await skipTo('fightfailUI');
  await tap('fightfailUI btn_qd');
}

test('a realm is chosen and entered', async () => {
  await open('fivelinesUI');
  await see('lb_num', /^2$/);
  await shoot('realm-chooser');
  await tap('list_xz realmRowUI', /石墩/);
  await tap('btn_ks');
  await see('toasts', /3级/);
  await tap('list_xz realmRowUI', /铜吼狮/);
  await tap('btn_ks');
  await see('fivelinesboardUI lb_sz', /^8$/);
  await shoot('realm-board');
  await tap('btn_tips');
  await shoot('realm-help');
  await tap('paneltipUI btn_gb');
});

test('a roll opens the box on its way, and a walk that was broken off goes on before its guard, and after the training', async () => {
  await server('realm 1 2 0 0 0 0 3 0');
  await see('lb_jd', /^67%$/);
  await tap('btn_sz2');
  await shoot('realm-faces');
  await tap('choiceUI btn_6');
  await shoot('realm-walk', 2700);
  await skipTo('lb_jd', /^(7|8)\d%$/);
  await server('close fivelinesUI');
  await gone('fivelinesboardUI');
  await open('fivelinesUI');
  await see('lb_num', /^1$/);
  await shoot('realm-under-way');
  await tap('btn_ks');
  await see('lb_jd', /^88%$/);
  await skipTo('fightfailUI');
  await tap('fightfailUI btn_sj');
  await see('growupUI');
  await gone('battleUI');
  await skip(3000);
  await see('lb_jd', /^88%$/);
  await tap('growupUI btn_return');
  await see('lb_jd', /^92%$/);
});

test('rolling by itself ends before a boss that has won', async () => {
  await tap('btn_zd');
  await loseFight();
  await see('lb_jd', /^100%$/);
  await see('btn_zd');
  await shoot('realm-boss');
});

test('the boss is fought again and beaten, and the board closes', async () => {
  await server('veteran');
  await tap('btn_sz1');
  await skipTo('fightwinUI');
  await shoot('realm-won');
  await tap('fightwinUI btn_lq');
  await gone('fivelinesboardUI');
  await see('fivelinesUI lb_num', /^1$/);
});

test('a double tap costs one die, and the way back leads out at the end of the walk', async () => {
  await server('realm 3 0 0 0 0 0 0 0 0');
  await tap('btn_ks');
  const { x, y } = await see('btn_sz1');
  await shoot('realm-water');
  await page.mouse.dblclick(x, y);
  await shoot('realm-rolled', 1500);
  await see('lb_sz', /^7$/);
  await tap('fivelinesboardUI btn_return');
  await gone('fivelinesboardUI');
});

test('rolling by itself finishes a realm, and when no challenge is left one is bought', async () => {
  await server('realm 1 1');
  await tap('btn_ks');
  await tap('btn_zd');
  await shoot('realm-auto');
  await skipTo('fightwinUI');
  await tap('fightwinUI btn_lq');
  await gone('fivelinesboardUI');
  await tap('btn_ks');
  await see('fivelinesboardUI lb_jd', /^0%$/);
  await server('realm 1');
  await see('fivelinesboardUI lb_jd', /^96%$/);
  await tap('btn_sz1');
  await skipTo('fightwinUI');
  await tap('fightwinUI btn_lq');
  await tap('btn_ks', /再次挑战/);
  await tap('PromptUI btn_qd');
  await see('fivelinesUI lb_num', /^1$/);
});
