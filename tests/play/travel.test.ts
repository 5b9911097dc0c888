/** Travel: stamina is spent, fragments come home, a jigsaw is claimed and a fragment given away. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, shoot } = await playThrough({ commands: ['veteran'] });

test('one travel, then all the rest at once', async () => {
  await open('travelUI');
  await see('lb_tl', /^50\/50$/);
  await shoot('travel');
  await tap('btn_yl');
  await see('lb_tl', /^49\/50$/);
  await see('lb_hf', /^29分\d\d秒后恢复1点体力$/);
  await tap('btn_yjyl1');
  await see('lb_tl', /^0\/50$/);
  await see('img_fragment');
  await shoot('travel-found', 0);
  await gone('img_fragment');
  await tap('btn_yl');
  await see('toasts', /体力不足/);
  await tap('btn_zj');
  await tap('btn_qd');
  await see('lb_tl', /^0\/60$/);
});

test('a full set is claimed once', async () => {
  await server('jigsaw 1 212122121');
  await tap('brn_xb');
  await see('lb_lbsl', /^1$/);
  await shoot('jigsaw-whole');
  await tap('brn_lqlb');
  await see('gainrewardUI', /宝图匣/);
  await tap('gainrewardUI btn_qd');
  await gone('img_whole');
  await shoot('jigsaw-rest');
  await tap('brn_lqlb');
  await see('toasts', /没有可领取的宝箱/);
});

test('a fragment goes to a friend, and the log tells of it', async () => {
  for (const [index, button] of ['btn_pl', 'btn_tt', 'btn_df'].entries()) {
    await server(`jigsaw ${index + 2} 211111011`);
    await tap(button);
    await see('list_icon lb_name', new RegExp(['蓬莱', '天庭', '地府'][index]));
    await shoot(`jigsaw-${index + 2}`);
  }
  await tap('list_icon img_icon');
  await shoot('jigsaw-give');
  await tap('btn_cd');
  await see('btn_zs');
  await shoot('jigsaw-friends');
  await tap('btn_zs');
  await see('list_icon lb_sl', /^1$/);
  await tap('btn_zsjl');
  await see('givelogUIUI lb_nr', /^我 赠送 .+ 地府碎片1\*1$/);
  await shoot('jigsaw-log');
});
