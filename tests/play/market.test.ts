/** The market: the shelf, the equipment shop, recycling and rebirth. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, skip, shootSettled } = await playThrough({
  commands: ['task 1130', 'level 30'],
});

const grant = async (...gifts: string[]) => {
  for (const gift of gifts) await server(`grant ${gift}`);
};

test('a slot is bought once, and the shelf is refreshed for free, for a card and for gold', async () => {
  await grant('general 100', '4054 1', 'gold 70');
  await open('muchgodUI');
  await tap('shelf1 btn_buy');
  await see('shelf1 lb_need', /\(1\/1\)/);
  await see('muchgodUI lb_num', /^80$/);
  await shootSettled('market-shelf');
  await tap('shelf1 btn_buy');
  await see('toasts', /售罄/);
  for (const left of [2, 1, 0]) {
    await tap('btn_mfsx');
    await see('lb_time2', new RegExp(`^${left}/3$`));
  }
  await see('lb_time3', /^0[12]:\d\d:\d\d后免费刷新$/);
  await see('box_xh lb_sl', /^1\/1$/);
  await tap('btn_mfsx');
  await see('box_xh lb_sl', /^20$/);
  await shootSettled('market-paid');
  await tap('btn_mfsx');
  await see('salemanUIUI lb_time', /^0次$/);
  await tap('btn_mfsx');
  await see('toasts', /次数已用完/);
  await server('shift 30m');
  await tap('shelf1 btn_buy');
  await see('shelf1 lb_need', /\(1\/1\)/);
  await see('lb_time3', /^01:(2\d|30):/);
  await server('shift 91m');
  await see('lb_time2', /^1\/3$/);
});

test('the last fragment is bought and composed; a special offer leaves once bought', async () => {
  await grant('equip 300', '7105 19');
  await open('muchgodUI', 1);
  await see('article1');
  await shootSettled('market-materials');
  await tap('tab_btn2 item1');
  await tap('article101 btn_gm');
  await tap('btn_qrgm');
  await see('article101 lb_sl', /^20\/20$/);
  await shootSettled('market-fragments');
  await tap('article101 btn_gm');
  await see('article101 lb_sl', /^0\/20$/);
  await skip(4000);
  await tap('tab_btn2 item2');
  await tap('article201 btn_gm');
  await see('toasts', /通关第10关/);
  await shootSettled('market-special');
  await server('stage 11');
  await tap('article201 btn_gm');
  await gone('article201');
});

test('nine pieces are picked, one is taken out and eight are decomposed', async () => {
  await grant('30101 10');
  await tap('btn_jh');
  await see('lb_zb');
  await tap('btn_zdtj');
  await see('list_item', /18/);
  await tap('slot8');
  await see('list_item', /16/);
  await shootSettled('market-recycling');
  await tap('btn_fj');
  await see('muchgodUI lb_num', /^160$/);
  await tap('gainrewardUI btn_qd');
  await see('lb_zb');
});

test('a hero with a star more is reborn for gold', async () => {
  await grant('11101 1');
  await tap('recruitshowUI btn_qd');
  await tap('tab_btn3 item2');
  await tap('btn_cs');
  await tap('bagUI btn_return');
  await open('bagUI');
  await tap('list_lb btn_yc');
  await see('box_xh lb_cost', /^50$/);
  await see('list_item', /摘星砂/);
  await shootSettled('market-rebirth');
  await tap('btn_cs');
  await tap('gainrewardUI btn_qd');
  await gone('box_xh');
});
