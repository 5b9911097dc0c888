/** The forge: a hero is dressed, and a piece strengthened, refined, and set with gems and runes. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { open, see, seeAll, gone, tap, shoot, skip } = await playThrough({ commands: ['veteran'] });

const tab = (index: number) => tap(`forgingUI tab_btn item${index}`);
const picture = async (name: string) => {
  await skip(4000);
  await shoot(name);
};

test('a weapon is read, exchanged and taken to the forge', async () => {
  await open('generalUI');
  await tap('generalUI list_zb spr_zb');
  await see('equipmentUI', /逐日剑.*58级.*5级赤焰石.*4\/4/s);
  await picture('forge-popup');
  await tap('equipmentUI btn_gh');
  await tap('list_lb btn_zz');
  await tap('PromptUI btn_qd');
  await see('equipmentUI', /长明灯.*0级.*未镶嵌/s);
  await picture('forge-popup-new');
  await tap('equipmentUI btn_zz');
  await see('forgingUI label_bg', /长明灯.*0级/s);
});

test('it is strengthened and refined', async () => {
  await tap('btn_sj1');
  await tap('btn_sj2');
  await see('forgingUI lb_lv2', /^11级/);
  await shoot('forge-strengthen', 0);
  await tab(1);
  await see('forgingUI lb_lv2', /^0级/);
  await tap('refineUIUI btn_sj');
  await see('forgingUI lb_lv2', /^1级/);
  await picture('forge-refine');
});

test('gems are inlaid, never two of a type, compounded and split', async () => {
  await tab(2);
  await picture('forge-inlay-empty');
  await tap('spr_item1');
  await tap('list_lb btn_hc');
  const { text } = await see('inlayUIUI lb_name1', /级/);
  await tap('spr_item2');
  await tap('list_lb btn_hc');
  await see('toasts', /同类型/);
  await tap('spr_item1');
  await see('inlayUIUI list_sx', new RegExp(text));
  await picture('forge-inlay');
  await tap('inlayUIUI lb_zt');
  await gone('inlayUIUI box_btn');
  await tap('spr_item1');
  await tap('inlayUIUI btn_xx');
  await gone('inlayUIUI lb_zt');

  await tab(3);
  await see('lb_num2', /^9$/);
  await tap('gemstoneUIUI btn_hc');
  await see('lb_num2', /^7$/);
  await tap('btn_yjhc');
  await see('lb_num2', /^1$/);
  await tap('btn_cf');
  await see('toasts', /无法拆分/);
  await tap('list_box gemStackUI', /4级/);
  await tap('btn_cf');
  await see('lb_name1', /3级/);
  await picture('forge-gems');
});

test('a hole is opened, and a new rune set, baptized, quenched and broken', async () => {
  await tab(4);
  await tap('list_1 img_lock');
  await tap('PromptUI btn_qd');
  await gone('list_1 img_lock');
  await picture('forge-runes-empty');
  await tap('list_1 img_jia');
  await tap('runebagUIUI btn_hc');
  await see('img_sl', /490\/10/);
  await picture('forge-rune-bag');
  await tap('runebagUIUI btn_qd');

  await tap('img_unlock1');
  const before = (await seeAll('baptizeLineUI')).map(({ text }) => text);
  await tap('Baptize');
  await expect.poll(async () => (await seeAll('baptizeLineUI')).map(({ text }) => text)).not.toEqual(before);
  expect((await see('baptizeLineUI')).text).toBe(before[0]);
  await see('lb_sl2', /X1/);
  await picture('forge-baptize');

  await tap('btn_cl');
  await tap('quenchLineUI');
  await tap('btn_cj');
  await see('quenchLineUI lb_sz2', /./);
  await picture('forge-quench');
  await tap('runemainUIUI btn_tp');
  await tap('runesbreakUIUI btn_tp');
  await see('runesbreakUIUI lb_sx2', /1\/10/);
  await picture('forge-break');
  await tap('runesbreakUIUI btn_gb');

  // The former weapon's rune takes its place and comes off again.
  await tap('list_1 img_fw');
  await tap('runemainUIUI btn_gh');
  await tap('runebagUIUI btn_qd');
  await gone('runebagUIUI');
  await tap('list_1 img_fw');
  await tap('runemainUIUI btn_xx');
  await see('runesquenchingUIUI lb_tips');
  await tap('list_1 img_jia');
  await see('runebagUIUI lb_num', /1\/10/);
  await tap('runebagUIUI btn_qd');
  await see('list_1 img_fw');
});

test('the pop-up tells of the rune; the piece comes off, and one key puts the best on', async () => {
  await open('generalUI');
  await tap('generalUI list_zb spr_zb');
  await tap('equipmentUI tab_btn item1');
  await see('list_fw', /朱雀符文.*1\/10/s);
  await picture('forge-popup-runes');
  await tap('equipmentUI btn_xx');
  await see('generalUI list_zb', /^武器/);
  await tap('btn_yjhz');
  await see('generalUI list_zb', /^Lv.58/);
  await tap('btn_yjqh');
  await see('generalUI list_zb', /^Lv.70/);
  await picture('forge-lineup');
});
