/** The heroes: lineup, details, soul forms, formation, collection. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, drag, shoot } = await playThrough({
  commands: ['veteran'],
});

const formation = async () => (await seeAll('arrayUI list_wj lb_name')).map(({ text }) => text);

test('the lineup shows a hero, and its details have four pages and a preview of its stars', async () => {
  await open('generalUI');
  await see('generalUI list_sx', /攻击\s*[1-9]\d+/);
  await shoot('heroes-lineup');
  await tap('generalUI btn_tips');
  await see('detailsUI list_sx', /暴击/);
  await shoot('heroes-details');
  for (const [tab, list, text] of [
    [1, 'list_yy', /【/],
    [2, 'list_tf', /天赋15/],
    [3, 'list_ys', /攻击\+10%/],
  ] as const) {
    await tap(`detailsUI tab_btn item${tab}`);
    await see(`detailsUI ${list}`, text);
    await shoot(`heroes-details-${tab}`);
  }
  await tap('detailsUI btn_sjyl');
  await see('herostepUI box_card1 lb_name', /./);
  await shoot('heroes-stars');
  await tap('herostepUI btn_gb');
});

test('a soul form is chosen for free and changed for an item', async () => {
  await tap('detailsUI btn_ysyl');
  await see('evolutionUI list_sx2', /生命/);
  await shoot('heroes-soul-choice');
  await tap('evolutionUI btn_xz2');
  await tap('improveUI btn_qr');
  await see('detailsUI list_ys', /生命\+10%/);
  await tap('detailsUI btn_ysyl');
  await see('evolutionUI box_fy');
  await shoot('heroes-soul-change');
  const owned = Number.parseInt((await see('evolutionUI lb_sl')).text, 10);
  await server(`grant 4025 ${1 - owned}`);
  await see('evolutionUI lb_sl', /^1\/1$/);
  await tap('evolutionUI btn_zh');
  await tap('improveUI btn_qr');
  await see('detailsUI list_ys', /攻击\+10%/);
  await tap('detailsUI btn_ysyl');
  await see('evolutionUI box_gj');
  await tap('evolutionUI btn_zh');
  await see('stage', /转换丹不足/);
  await tap('evolutionUI btn_gb');
});

test('a hero leaves, comes back through the bag and is dragged; assists are filled', async () => {
  await tap('detailsUI btn_xz');
  await see('generalUI fc_zdlsz');
  await gone('generalUI box_name');
  await shoot('heroes-lineup-empty');
  await tap('generalUI list_wj add');
  await tap('bagUI btn_yc');
  await see('generalUI box_name');

  await tap('generalUI btn_bz');
  await see('arrayUI list_wj');
  const [first, second, third, ...back] = await formation();
  const [from, between, to] = await seeAll('arrayUI list_wj lb_name');
  await page.mouse.move(from.x, from.y);
  await page.mouse.down();
  await page.mouse.move(from.x, from.y + 40, { steps: 4 });
  // Another finger that taps meanwhile drops nobody.
  await page.evaluate(({ x, y }) => {
    const finger = { pointerId: 12, pointerType: 'touch', bubbles: true, clientX: x, clientY: y };
    for (const type of ['pointerdown', 'pointerup'])
      document.elementFromPoint(x, y)?.dispatchEvent(new PointerEvent(type, finger));
  }, between);
  await page.mouse.move(from.x, from.y + 700, { steps: 4 });
  await page.mouse.up();
  await drag('arrayUI list_wj lb_name', to.x - from.x, 0);
  await expect.poll(formation).toEqual([third, second, first, ...back]);
  // A finger that only rests on somebody puts them back too.
  await tap('arrayUI list_wj lb_name');
  await gone('lifted');
  expect(await formation()).toEqual([third, second, first, ...back]);

  await see('btn_yjxz img_dot');
  await tap('arrayUI list_xzwj add');
  await tap('bagUI btn_yc');
  await tap('arrayUI btn_yjxz');
  await gone('btn_yjxz img_dot');
  await shoot('heroes-formation');
  const freeAssists = async () => (await seeAll('arrayUI list_xzwj add')).length;
  const free = await freeAssists();
  await tap('arrayUI list_xzwj assist7');
  await expect.poll(freeAssists).toBe(free + 1);
});

test('the collection opens a grey hero as a record, and recommended lineups follow their tabs', async () => {
  await open('handbookUI');
  await see('handbookUI lb_sl', /^[1-9]\d*\/\d+$/);
  await shoot('heroes-collection');
  await tap('handbookUI list_item cell0');
  await see('herorecordUI lb_lv', /^Lv.1$/);
  await shoot('heroes-record');
  await tap('herorecordUI btn_return');
  await open('recommendUI');
  await tap('recommendUI tab_btn2 item2');
  await tap('recommendUI tab_btn1 item2');
  await see('recommendUI lb_bt', /顶级推荐/);
  await shoot('heroes-recommended');
});
