/** Mount and wing: fed, bought for, worn, practised, and seen in the hub and in the world. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { server, open, see, gone, tap, shootSettled } = await playThrough({
  commands: ['task 1130', 'level 55'],
});

test('the mount is fed to its first look, then with gold until that runs out', async () => {
  await open('mountsUI');
  await see('mountsUI lb_tj', /10级解锁/);
  await shootSettled('mount-locked');
  await tap('btn_sj1');
  await see('toasts', /百草饼不足/);
  await server('grant 4038 18');
  await see('mountsUI tab_btn item0 img_dot');
  await tap('btn_sj1');
  await see('mountsUI lb_tips', /经验\+10$/);
  await tap('btn_sj2');
  await see('mountsUI lb_name', /青苔小鹿lv.10$/);
  await see('mountsUI rider');
  await gone('mountsUI tab_btn item0 img_dot');
  await shootSettled('mount-first');

  await tap('btn_gx');
  await server('grant gold 20');
  await tap('btn_sj2');
  await see('mountsUI lb_name', /lv.11$/);
  await tap('btn_sj2');
  await see('toasts', /金币不足/);
});

test('another look is ridden, and the skill passes into its next rank', async () => {
  await server('mount 80 1 10');
  await see('mountsUI lb_name', /爆竹年兽/);
  await gone('btn_cq');
  await tap('mountsUI btn_zuo');
  await tap('mountsUI list_icon box_icon');
  await see('mountsUI lb_name', /金鬃狮lv.80/);
  await see('btn_cq');
  await shootSettled('mount-other');
  await tap('btn_cq');
  await gone('btn_cq');

  await server('grant 4039 2');
  await tap('mountsUI tab_btn item1');
  await see('lb_lv2', /骑技1阶10级/);
  await tap('btn_sj2');
  await see('lb_lv2', /骑技2阶0级/);
  await tap('btn_yl');
  await see('PreviewMediator lb_sx3', /骑技4阶/);
  await tap('PreviewMediator btn_gb');
  await server('mount 90 16 10');
  await gone('mountsUI box_after');
  await tap('btn_sj1');
  await see('toasts', /坐骑技能已达最高等级/);
  await shootSettled('mount-skill-top');
  await tap('mountsUI btn_return');
  await open('mountsUI', 1);
  await see('mountsUI rider');
  await tap('mountsUI btn_return');
});

test('the wing rises by a whole rank, is practised and sharpened', async () => {
  await server('wing 1 3');
  await server('grant 4040 24');
  await open('wingUI');
  await see('wingUI lb_name', /雏雀羽1阶3星/);
  await tap('btn_sj2');
  await see('wingUI lb_name', /青竹羽2阶3星/);
  await see('wingUI lb_tips', /经验\+240$/);
  await shootSettled('wing-second');

  await server('wing 12 6 3 10');
  await server('grant 4042 9');
  await tap('wingUI tab_btn item1');
  await see('lb_lv2', /羽技3阶10级/);
  await tap('btn_sj1');
  await see('lb_lv2', /羽技4阶1级/);
  await tap('btn_yl');
  await see('SkillPreMediator lb_sz2', /伤害加成:0.5%/);
  await shootSettled('wing-skill-preview');
  await tap('SkillPreMediator btn_gb');

  await server('grant 4043 4');
  await tap('wingUI tab_btn item2');
  await see('wingUI lb_sl', /^4\/4$/);
  await gone('btn_sj2');
  await tap('wingUI btn_sj');
  await see('lb_lv2', /锐化4阶1级/);
  await tap('btn_yl');
  await see('RuihuaPreMediator');
  await server('close wingUI');
  await gone('RuihuaPreMediator');
});

test('both are seen in the hub and in the world', async () => {
  await open('roleUI');
  await see('roleUI mount');
  await see('roleUI wing');
  await shootSettled('companions-hub');
  await tap('roleUI btn_return');
  await server('map 20');
  await see('mount');
  await see('wing');
  await shootSettled('companions-world');
});
