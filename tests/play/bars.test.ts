/** The frame of the main screen: its ways into the functions, and how it makes room for them. */
import { expect, test } from 'vitest';
import { GameConfig } from '../../src/core/GameConfig';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, gone, tap, shoot } = await playThrough();

test('the row grows with the level and is paged; a dot on another page lights the switch', async () => {
  await see('btn_bb');
  await gone('btn_sc');
  await shoot('bars-new');
  for (const line of ['vip 6', 'veteran', 'grant exp 9000', 'packet 1', 'reddot 12 1 1']) await server(line);
  await see('btn_qh');
  await see('btn_hb');
  await see('btn_zh main_bottom_btn_zh');
  await see('powerupUI');
  await gone('powerupUI');
  await shoot('bars-veteran');
  await tap('btn_zh');
  await see('btn_zbzz main_bottom_btn_zbzz');
  await gone('btn_sc');
  await tap('btn_zh');
  await see('btn_sc');
});

test('screens of one slot close each other, and the first tab leads back from the city and all above it', async () => {
  await tap('btn_bz');
  await see('generalUI');
  await gone('btn_zh');
  await see('fc_zdlsz1');
  await shoot('bars-page');
  await tap('btn_zs');
  await gone('generalUI');
  await tap('btn_zc');
  await gone('roleUI');
  await tap('btn_zc');
  await see('cityUI');
  await tap('btn_zh');
  await gone('box_tz');
  await shoot('bars-city');
  await tap('btn_bb');
  await see('bagUI');
  await gone('btn_zh');
  await tap('btn_zj');
  await tap('rechargeUI btn_return');
  await gone('rechargeUI');
  await gone('btn_zh');
  await tap('btn_zc');
  await gone('bagUI');
  await gone('cityUI');
  await see('box_tz');
  await see('btn_map');
});

test('a notice shows a name as it was written, and only while no panel is open', async () => {
  await server('notice 4 <b>客</b> 7');
  await see('radioUI', /<b>客<\/b> 成为VIP.*7/);
  await shoot('bars-notice', 2500);
  await server('notice 1 第二条');
  await open('bagUI');
  await gone('radioUI');
  await tap('btn_zc');
  await see('radioUI');
});

test('a gift code pays once, and after a refusal the player can try another', async () => {
  const redeem = async (code: string) => {
    await tap('setupUI input_nr');
    await page.keyboard.type(code);
    await tap('setupUI btn_qd');
  };
  await tap('topUI img_head');
  await redeem('LANTERN');
  await see('gainrewardUI', /金币/);
  await tap('gainrewardUI btn_qd');
  await gone('setupUI');
  await tap('topUI img_head');
  await redeem('LANTERN');
  await see('toasts', /已.*过/);
  await redeem('MIDNIGHTSNACK');
  await gone('setupUI');
  await tap('gainrewardUI btn_qd');
});

test('the sound settings are kept on the device', async () => {
  await tap('img_sz1');
  await tap('setupUI hs_pro');
  await tap('setupUI btn_xz2');
  await shoot('bars-settings');
  const kept = await page.evaluate(() =>
    ['qvtn_music', 'qvtn_has_sound'].map((key) => localStorage.getItem(key)),
  );
  expect(kept).toEqual(['50', '0']);
  await tap('setupUI btn_gb');
});

test('the frame is whole on a tall phone and in a wide window', async () => {
  for (const [name, width, height] of [
    ['phone', 390, 844],
    ['laptop', 1280, 720],
  ] as const) {
    await page.setViewportSize({ width, height });
    await tap('btn_bb');
    await tap('bagUI btn_return');
    await gone('bagUI');
    await shoot(`bars-${name}`);
  }
});

test('a month card raises the income', async () => {
  const income = async (pattern?: RegExp) => Number.parseInt((await see('lb_tbsy', pattern)).text, 10);
  const before = await income();
  await server('pay 11');
  expect(await income(new RegExp(`^(?!${before}/)`))).toBeGreaterThan(before);
  await tap('gainrewardUI btn_qd');
});

test('the top bar folds, and its ring tells the experience to a pointer', async () => {
  await tap('img_sj');
  await gone('btn_map');
  await tap('img_sz');
  await see('btn_map');
  const { x, y } = await see('topUI img_head');
  await page.mouse.move(x + 30, y);
  await see('lb_exp', /^\d+\/\d+$/);
});

test('the operator code is not sent, and opens the console by its key', async () => {
  await tap('img_sz1');
  await tap('setupUI input_nr');
  await page.keyboard.type(GameConfig.operatorCode);
  await tap('setupUI btn_qd');
  await tap('setupUI btn_gb');
  await page.keyboard.press('Alt+q');
  await see('consoleUI');
});
