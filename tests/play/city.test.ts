/** The main city: a building is put up, raised, hurried and entered. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, shoot } = await playThrough({ commands: ['veteran'] });

test('a building rises by itself when its time is up', async () => {
  for (const command of ['level 38', 'building 4 0', 'building 6 0', 'building 1 1', 'building 5 1'])
    await server(command);
  await open('cityUI');
  await see('spr_xm lb_lv', /MAX/);
  await tap('spr_wxmj');
  await see('toasts', /44级/);
  await shoot('city');
  await tap('spr_qyd');
  await see('citybuildUI', /问道.*LV0.*LV1.*00:00:05/s);
  await shoot('city-build');
  await tap('citybuildUI btn_sj');
  await see('spr_qyd lb_time', /00:00:0/);
  await see('spr_qyd lb_lv', /LV1/);
});

test('gold ends an upgrade, and the building leads into its mode', async () => {
  await tap('spr_qyd img_ksj');
  await tap('citybuildUI btn_sj');
  await see('spr_qyd lb_time', /00:0[45]/);
  await shoot('city-working');
  await tap('spr_qyd btn_js');
  await see('cityspeedUI lb_num', /^[56]$/);
  await shoot('city-speed');
  await tap('cityspeedUI btn_js');
  await see('spr_qyd lb_lv', /LV2/);
  await tap('spr_qyd');
  await see('questionUI');
  await server('close cityUI');
  await gone('questionUI');
});
