/** The role's hub, and from there the office, the wardrobe, the titles and the emblems. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, shoot, shootSettled } = await playThrough({
  commands: ['task 1130', 'level 24'],
});

const dots = {
  fashion: 'btn_sz img_dot',
  arms: 'btn_sl img_dot',
  office: 'btn_xz img_dot',
  title: 'btn_ch img_dot',
};

test('the office opens with its level, and promotes across a rank until the letters run out', async () => {
  await open('roleUI');
  await see('roleUI lb_name', /./);
  await shoot('role-plain');
  await tap('roleUI btn_xz');
  await see('toasts', /25/);
  await server('level 30');
  await server('office 1 10');
  await server('grant 4059 7');
  await see(dots.office);
  await tap('roleUI btn_xz');
  await see('officeUI lb_sl1', /^7\/7$/);
  await tap('btn_sj1');
  await see('officeUI lb_name', /里正/);
  await see('officeUI lb_sl1', /^0\/7$/);
  await tap('btn_sj1');
  await see('toasts', /仙缘帖不足/);
  await server('grant gold 60');
  await tap('btn_sj2');
  await see('officeUI lb_lv', /2\/10/);
  await tap('btn_yl');
  await see('box_maxed');
  await shootSettled('office-preview');
  await tap('officeUI lb_name');
  await gone('box_maxed');
  await tap('officeUI btn_you');
  await gone('box_current');
  await server('office 9 10');
  await see('officeUI lb_name', /掌灯太师/);
  await gone('officeUI btn_you');
  await shootSettled('office-top');
  await tap('officeUI btn_return');
  await gone(dots.office);
});

test('a fashion is bought and worn, and a mount with it', async () => {
  await server('grant diamond 60');
  await see(dots.fashion);
  await tap('roleUI btn_sz');
  await see('fashionUI lb_sx', /X 60/);
  await tap('fashionUI btn_jh', /激活/);
  await tap('fashionUI btn_jh', /^装备/);
  await see('fashionUI btn_jh', /已装备/);
  await see('fashionUI list_sx1', /攻击.*300/s);
  await shootSettled('fashion-worn');
  await tap('fashionUI btn_you');
  await tap('fashionUI btn_jh', /激活/);
  await see('toasts', /霓裳锦不足/);
  for (const [type, item] of [
    ['zq', 4229],
    ['xy', 4224],
  ]) {
    await server(`grant ${item} 1`);
    await see(`box_${type} img_dot`);
    await tap(`fashionUI btn_${type}`);
    await see('fashionUI lb_sx', /X 1$/);
    await tap('fashionUI btn_jh', /激活/);
    await tap('fashionUI btn_jh', /^装备/);
    await see('fashionUI btn_jh', /已装备/);
  }
  await tap('fashionUI btn_return');
  for (const part of ['guard', 'mount', 'wing']) await see(`roleUI ${part}`);
});

test('a title is activated by its item and worn, in the hub and in the world', async () => {
  await server('grant 4209 1');
  await see(dots.title);
  await tap('roleUI btn_ch');
  await see('txt_hq', /（0\/10）/);
  await tap('titleUI tab_btn item3');
  await see('txt_hq', /云游散仙/);
  await tap('list_title img_dot');
  await shootSettled('title-item');
  await tap('titleUI btn_jh', /^激活/);
  await tap('titleUI btn_jh', /^装备/);
  await see('titleUI btn_jh', /已装备/);
  await tap('titleUI btn_return');
  await gone(dots.title);
  await see('roleUI title');
  await shootSettled('role-dressed');
  await tap('roleUI btn_return');
  await server('map 20');
  await see('guard');
  await shootSettled('role-world');
});

test('emblems are paid for in order, and the sixth opens the second page', async () => {
  await open('roleUI');
  await see(dots.arms);
  await tap('roleUI btn_sl');
  await see('lb_je', /^6元/);
  await tap('armsUI lb_name', /银狼/);
  await tap('armsUI btn_jh');
  await see('toasts', /请先激活青羽纹章/);
  for (let product = 41; product <= 45; product++) await server(`pay ${product}`);
  await see('lb_je', /198元/);
  await tap('armsUI btn_jh');
  await page.frameLocator('iframe').locator('#pay').click();
  await see('lb_wz', /白虎/);
  await server('pay 47');
  await see('lb_wz', /金狮/);
  expect(await seeAll('img_yjh')).toHaveLength(1);
  await shootSettled('arms-second');
  await tap('armsUI btn_return');
  await gone(dots.arms);
});
