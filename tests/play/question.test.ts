/** A day in the fire camp: gifts, a bout, and a skill that is learned and raised. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, shoot } = await playThrough({
  commands: ['vip 1', 'level 56', 'building 4 4', 'grant 4063 6', 'grant 4066 9', 'grant coin 60000'],
});

test('grain is given up to the limit of the day, and the master spars once', async () => {
  await open('questionUI');
  await see('lb_sm1', /金系/);
  await tap('btn_tu2');
  await see('toasts', /5级/);
  await tap('btn_huo2');
  await see('lb_sm1', /火系/);
  await see('btn_huo2 img_dot');
  await shoot('question');
  await tap('questionUI btn_sl');
  for (const left of [4, 3, 2, 1, 0]) {
    await tap('questionpopupUI btn_sl');
    await see('questionpopupUI lb_num', new RegExp(`:${left}$`));
  }
  await tap('questionpopupUI btn_sl');
  await see('toasts', /赠送次数已用完/);
  await shoot('question-gifts');
  await tap('questionpopupUI btn_gb');
  await gone('questionUI btn_sl img_dot');
  await tap('btn_qc');
  await see('lb_jd', /^30\/80$/);
  await gone('btn_qc img_dot');
});

test('a skill is learned and raised, each level at the price that is shown', async () => {
  await tap('btn_jh1');
  await shoot('question-learn');
  await tap('jihuopopUI btn_jh');
  await tap('btn_sj1');
  for (const level of [2, 3]) {
    await see('shengjipopUI lb_bt', new RegExp(`${level}级`));
    await tap('shengjipopUI btn_sj');
  }
  await see('shengjipopUI lb_bt', /4级/);
  await shoot('question-raise');
  await tap('shengjipopUI btn_gb');
  await see('lb_sm1', /1\.5%/);
  await gone('btn_sj1 img_dot');
  await server('veteran');
  await tap('btn_mu2');
  await see('lb_lv', /3级/);
  await shoot('question-wood');
});
