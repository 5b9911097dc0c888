/** The bag: what is used, fused and compounded there shows at once. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { world, server, open, see, seeAll, gone, tap, tapAtOnce, shoot, skip } = await playThrough();

const grant = async (...things: string[]) => {
  for (const thing of things) await server(`grant ${thing}`);
};
const tab = (index: number) => tap(`bagUI tab_btn item${index}`);

test('fragments tell where more are found, and enough of them make a hero', async () => {
  // With a VIP level, none is offered on the way up.
  await server('vip 1');
  await server('level 40');
  await grant('6011 12');
  await tap('btn_bb');
  await tab(4);
  await see('list_lb', /寸光碎片.*12\/30/);
  await tap('list_lb btn_hq');
  await see('BagTipPathMediator lb_sl', /12\/30/);
  await shoot('bag-sources');
  await tap('BagTipPathMediator btn_qw');
  await gone('BagTipPathMediator');
  await tap('muchgodUI btn_return');
  await open('bagUI', 4);

  await grant('6011 18', '6010 7');
  await see('bagUI tab_btn item4 img_dot');
  await shoot('bag-fragments');
  await tap('list_lb btn_hc');
  await tap('recruitUI btn_qd');
  await gone('bagUI tab_btn item4 img_dot');
  await tab(0);
  await tap('list_lb btn_yc');
  await tap('growupUI btn_return');
  await see('list_lb', /寸光/);
});

test('a package gives the reward that was chosen', async () => {
  await grant('4311 1');
  await tab(2);
  await see('bagUI tab_btn item2 img_dot');
  await tap('list_lb btn_yc');
  const [, , third] = await see('GoodsSelectListMediator').then(() => seeAll('list_item lb_cellName'));
  await tap('list_item cell0', new RegExp(third.text));
  await shoot('bag-choice');
  await tap('GoodsSelectListMediator btn_qd');
  await gone('bagUI tab_btn item2 img_dot');
  await tab(3);
  await see('list_lb', new RegExp(`${third.text}.*数量： 5`));
});

test('gems are compounded at every tap until one is left, and the highest not at all', async () => {
  await tapAtOnce('list_lb btn_hc', 'list_lb btn_hc');
  await see('list_lb', /2级.*数量： 2.*1级.*数量： 1.*获取/s);
  await grant('40115 2');
  await see('list_lb row lb_name', /^15级/);
  await tap('list_lb btn_hc');
  await see('toasts', /最高等级/);
  await tap('list_lb spr_icon');
  await see('GoodsInfoMediator', /15级赤焰石.*拥有数量： 2.*镶嵌后/s);
  await skip(3000);
  await shoot('bag-tip');
  await tap('GoodsInfoMediator btn_gb');
});

test('a rich bag shows every tab, and opens again on the last one', async () => {
  await server('veteran');
  await see('list_hb', /20/);
  await skip(5000);
  for (const index of [0, 1, 2, 3, 4, 5]) {
    await tab(index);
    await shoot(`bag-tab${index}`);
  }
  const { text } = await see('list_lb');
  await tap('bagUI btn_return');
  await gone('bagUI');
  await open('bagUI');
  await see('list_lb row', new RegExp(text.split(' ')[0]));
  expect(world.errors).toEqual([]);
});
