/** A hero's training: levels, culture, stars, soul, aptitudes and deifying. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, seeAll, gone, tap, tapAtOnce, shoot, skip } = await playThrough({
  commands: ['veteran'],
});

const textOf = async (path: string) => (await see(path)).text;
const aptitudes = async () => (await seeAll('growupUI list_zz lb_jd')).map(({ text }) => text);

async function confirm(picture: string) {
  await see('improveUI lb_gj', /^\d+$/);
  await skip(300);
  await shoot(picture);
  await tap('improveUI btn_qr');
  await gone('improveUI');
}

test('a hero is levelled by a card and by one key, and cultivated; the lineup learns of it', async () => {
  await open('generalUI');
  const before = await textOf('generalUI list_sx');
  await tap('generalUI btn_yc');
  await see('growupUI lb_tips', /69/);
  await tap('growupUI list_item lb_sl');
  await tap('growupUI btn_sj1');
  await see('growupUI lb_exp', /^500\//);
  await skip(300);
  await shoot('training-level');
  await tap('growupUI btn_sj2');
  await see('growupUI box_name lb_lv', /70/);

  await tap('growupUI tab_btn item1');
  await see('growupUI lb_jd', /^0.00%$/);
  await shoot('training-culture');
  while (!(await seeAll('improveUI')).length) {
    const owned = await textOf('growupUI lb_sl1');
    await tap('growupUI btn_py');
    await expect.poll(() => textOf('growupUI lb_sl1')).not.toBe(owned);
  }
  await confirm('training-culture-success');
  await see('growupUI lb_pylv', /\+10/);

  await tap('growupUI btn_you');
  await see('growupUI box_tf');
  await shoot('training-culture-breakthrough');
  await tap('growupUI btn_return');
  await expect.poll(() => textOf('generalUI list_sx')).not.toBe(before);
});

test('at its last star a hero gains the soul page, and at rank 5 a form', async () => {
  await tap('generalUI btn_yc');
  await tap('growupUI btn_you');
  await tap('growupUI tab_btn item2');
  await see('growupUI txt_skill2', /怒气/);
  await shoot('training-star');
  await tap('growupUI btn_sx');
  await confirm('training-star-success');
  await shoot('training-star-last');
  await tap('growupUI btn_sx');
  await tap('improveUI btn_qr');
  await see('growupUI tab_btn item2', /灵魂/);
  await tap('growupUI btn_jx');
  await see('growupUI lb_sl1', /^499\//);

  await server('soul 5');
  await tap('growupUI btn_zuo');
  await tap('growupUI btn_you');
  await see('growupUI list_before1', /攻击/);
  await tap('growupUI btn_jx');
  await tap('evolutionUI btn_xz2');
  await see('improveUI lb_zz', /·防\+8$/);
  await confirm('training-form-success');
  await see('growupUI list_before1', /生命/);
  await tap('growupUI btn_jx');
  await see('growupUI lb_sl1', /^493\//);
  await shoot('training-soul');
});

test('aptitudes are refined, dropped, kept, refined by themselves, broken through and reset', async () => {
  await server('aptitude 90');
  await tap('growupUI tab_btn item3');
  await see('growupUI lb_sl1', /^500\//);
  const before = await aptitudes();
  await tap('growupUI btn_ptxl');
  await see('growupUI box_choice');
  await shoot('training-aptitude');
  await tap('growupUI btn_qx');
  await expect.poll(aptitudes).toEqual(before);
  await tap('growupUI btn_ptxl');
  await see('growupUI box_choice');
  // The second tap must not keep what only the first one brings.
  await tapAtOnce('growupUI btn_ptxl', 'growupUI btn_qr');
  await see('growupUI lb_sl1', /^485\//);
  // Other pages ask again then, but a question takes the offer back.
  await server('vip 12');
  await tap('growupUI btn_qr');
  await gone('growupUI box_choice');
  expect(await aptitudes()).not.toEqual(before);

  await tap('growupUI btn_zdxl');
  await tap('automaticUIUI btn_gj');
  await shoot('training-aptitude-auto');
  await server('grant 4027 -480');
  await tap('automaticUIUI btn_qd');
  await see('growupUI lb_sl1', /^0\//);
  await see('growupUI btn_zdxl', /自动洗炼/);

  await server('aptitude 99');
  await tap('growupUI btn_gjxl');
  await see('growupUI lb_sl2', /^495\//);
  await tap('growupUI btn_tp');
  await tap('destinybreakUIUI cb_xz1');
  await shoot('training-aptitude-breakthrough');
  const full = await aptitudes();
  await tap('destinybreakUIUI btn_qd');
  await expect.poll(aptitudes).not.toEqual(full);
  await tap('growupUI btn_cz');
  await see('resetUIUI list_dj', /X20.*X5.*X200/s);
  await shoot('training-aptitude-reset');
  await tap('resetUIUI btn_qd');
  await see('growupUI list_zz lb_jd', /^0\//);
});

test('a hero is deified', async () => {
  await tap('growupUI tab_btn item4');
  await see('growupUI lb_sl1', /^500\/20$/);
  await shoot('training-deify');
  await tap('growupUI btn_jh');
  await confirm('training-deify-success');
  await see('growupUI lb_name1', /^魔神/);
  await gone('growupUI tab_btn item4 img_dot');
  await shoot('training-deified');
  await tap('growupUI tab_btn item0');
  await see('growupUI img_fs');
});
