/** The castle: output is waited for and collected, and pays for buildings, the castle and its spirits. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, drag, shoot } = await playThrough({ commands: ['veteran', 'relic 1'] });

test('output is collected, and comes again until the building is full', async () => {
  await open('relicUI');
  await see('relicUI lb_jhtj', /城堡2级激活/);
  await tap('relicUI btn_profit');
  await see('relicUI lb_sl', /^X0$/);
  await shoot('relic-new');
  await tap('relicUI btn_return');
  await server('shift 597s');
  await open('relicUI');
  await see('relicUI lb_sl', /^X5$/);
  await tap('relicUI btn_return');
  await server('shift 6h');
  await open('relicUI');
  await see('relicUI lb_sl', /^X120$/);
  await see('relicUI img_full');
  await shoot('relic-full');
});

test('stones raise a building, and the castle until the next building opens', async () => {
  await tap('relicUI lb_name');
  await tap('detailsUIUI btn_sj');
  await see('detailsUIUI lb_xl2', /→ 7个\/10分/);
  await shoot('relic-detail');
  await tap('detailsUIUI btn_gb');
  await tap('relicUI btn_up');
  await tap('upgradeUIUI btn_sj');
  await see('upgradeUIUI lb_lv2', /Lv.3/);
  await shoot('relic-upgrade');
  await tap('upgradeUIUI btn_gb');
  await see('relicUI list_jz', /X1\b/);
  await shoot('relic-second');
});

test('a spirit is activated and worn, then its second grade', async () => {
  await server('grant 4068 10');
  await tap('relicUI btn_qh');
  await tap('strengthenUIUI btn_jh');
  await tap('strengthenUIUI btn_pd');
  await tap('strengthenUIUI btn_sj');
  await see('toasts', /最高等级/);
  await shoot('relic-spirits');
  await tap('strengthenUIUI tab_btn item1');
  await tap('strengthenUIUI btn_jh');
  await tap('strengthenUIUI btn_pd');
  await tap('strengthenUIUI btn_sj');
  await see('strengthenUIUI lb_xg', /Lv.2 黑石产量\+22%/);
  await shoot('relic-masters');
  await tap('strengthenUIUI btn_return');
  await gone('strengthenUIUI');
  await tap('relicUI btn_return');
  await server('veteran');
  await open('relicUI');
  await see('relicUI lb_lv1', /^9级$/);
  await drag('list_jz', 0, -300);
  await shoot('relic-grown');
});
