/** A talisman is chosen, raised and seen in a fight; a beast is woken, worn, fed and refined. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, gone, tap, shoot, skipTo, shootSettled } = await playThrough({
  commands: ['task 1130', 'vip 1', 'level 50'],
});

test('a talisman is chosen, the next one activated and sent to fight, and both are raised', async () => {
  await open('roleUI');
  await tap('roleUI btn_lb');
  await tap('talismanpickUI btn_zuo');
  await see('talismanpickUI lb_name', /百草壶/);
  await shootSettled('talisman-choice');
  await tap('talismanpickUI btn_qd');
  await gone('talismanpickUI');
  await see('talismanUI lb_lv1', /1阶0星/);
  await server('grant 4037 7');
  for (const name of [/回春铃/, /续命灯/]) {
    await tap('talismanUI btn_you');
    await see('talismanUI lb_name', name);
    await shootSettled('talisman-locked');
    await tap('btn_jh');
    await tap('btn_zt');
    await see('img_czz');
  }
  await server('grant 4048 11');
  await server('grant 4049 40');
  await tap('talismanUI tab_btn item1');
  for (let left = 11; left > 0; left--) {
    await see('manaUIUI lb_sl1', new RegExp(`^${left}/1$`));
    if (left === 4) await shootSettled('talisman-power');
    await tap('manaUIUI btn_sj');
  }
  await see('talismanUI lb_lv1', /2阶0星/);
  await tap('talismanUI tab_btn item2');
  await tap('upgradeUIUI btn_sj');
  await see('talismanUI lb_lv2', /2级/);
  await tap('upgradeUIUI btn_sj');
  await see('toasts', /不能超过/);
  await shootSettled('talisman-level');
});

test('a change of type keeps the row, and a reset asks for its whole price', async () => {
  await server('grant 4041 1');
  await server('grant 4044 1');
  await tap('talismanUI tab_btn item0');
  await tap('btn_zh');
  await tap('talismanpickUI btn_you');
  await shootSettled('talisman-change');
  await tap('talismanpickUI btn_qd');
  await see('talismanUI lb_name', /碎星锤/);
  await tap('skillUIUI btn_tips');
  await shootSettled('talisman-preview');
  await tap('talismaninfoUI btn_gb');
  await tap('btn_cz');
  await shootSettled('talisman-reset');
  await tap('resetUIUI btn_qd');
  await see('toasts', /返璞石不足/);
  await server('grant 4044 1');
  await tap('btn_cz');
  await tap('resetUIUI btn_qd');
  await see('skillUIUI box_xj');
  await server('talisman 105 3');
  await see('talismanUI lb_lv1', /3阶/);
  await tap('talismanUI btn_return');
});

test('a beast is woken, worn, fed with a part of a stack and refined with two locks', async () => {
  for (const gift of ['4045 30', '4112 25', 'gold 500']) await server(`grant ${gift}`);
  await open('soulequipUI');
  await see('activationUIUI lb_sl', /30\/30/);
  await shootSettled('soul-activation');
  await tap('btn_js');
  await see('soulequipUI lb_qhmc', /Lv.1青龙/);
  await tap('img_general');
  await tap('bagUI list_lb btn_yc');
  await see('soulequipUI lb_name', /./);
  await tap('soulequipUI tab_btn item1');
  await tap('btn_yq item2');
  await see('lb_jy', /\+2500$/);
  await tap('list_cl lb_cellCount', /25/);
  await tap('soulcountUI input_sl');
  for (const key of ['Backspace', 'Backspace', '1', '5']) await page.keyboard.press(key);
  await shootSettled('soul-count');
  await tap('btn_qrgm');
  await see('lb_jy', /\+1500$/);
  await shootSettled('soul-level');
  await tap('btn_rrsq');
  await see('soulequipUI lb_qhmc', /Lv.6/);
  await tap('soulequipUI tab_btn item2');
  await see('lb_detail1', /未激活/);
  await tap('btn_gjxl');
  await see('lb_detail1', /\+/);
  await tap('btn_lock1');
  await tap('btn_lock4');
  await tap('btn_gjxl');
  await see('lb_cost1', /x60/);
  await shootSettled('soul-refining');
  await tap('list_hq lb_qhm', /白虎/);
  await see('activationUIUI lb_sl', /0\/100/);
  await see('soulequipUI lb_qhmc', /Lv.0白虎/);
  await tap('soulequipUI btn_zuo');
  await tap('soulequipUI btn_zuo');
  await tap('refiningUIUI btn_return');
  await see('previewUIUI lb_qhdj', /6/);
  await shootSettled('soul-preview');
  await tap('soulequipUI btn_return');
});

test('the talisman strikes in a fight', async () => {
  await server('fight duel');
  await skipTo('general0');
  await shoot('talisman-fight', 0);
});
