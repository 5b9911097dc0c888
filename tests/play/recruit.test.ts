/** Summons and the tavern: heroes arrive, are sealed and are claimed. */
import { expect, test } from 'vitest';
import { allowFault } from './helpers/faults';
import { playThrough } from './helpers/playThrough';

const { page, server, open, see, seeAll, gone, tap, tapAtOnce, shoot, skip, speed } = await playThrough({
  commands: ['veteran'],
});

const agree = () => tap('PromptUI btn_qd');

test('a free summons, and another from its result', async () => {
  await open('shopUI', 0);
  await see('lb_cs1', /5\/5/);
  await shoot('summon-tab');
  await server('luck 11310 12300');
  await tapAtOnce('btn_zm1', 'btn_zm1');
  await see('recruitUI lb_sl', /504/);
  await skip(1500);
  await shoot('summon-usual');
  await tap('recruitUI btn_zc');
  await see('recruitUI lb_sl', /503/);
  await skip(3000);
  await shoot('summon-rare');
  await tap('recruitUI btn_fh');
  await see('lb_cs1', /3\/5/);
  await tap('btn_zysm');
  await shoot('summon-classes');
  await tap('occupationUI btn_gb');
});

test('of ten, the great heroes come alone, the last first, before the grid', async () => {
  await server('luck 11110 12400 11200 12300 13410 14210 15700 13300 11220 15200');
  await tap('btn_zm3');
  await skip(600);
  await shoot('summon-calling', 0);
  await see('recruitUI btn_qd');
  for (let beat = 0; beat < 4; beat++) await skip(800);
  await shoot('summon-great');
  await tap('recruitUI btn_qd');
  await skip(1500);
  await shoot('summon-great-second', 0);
  await tap('recruitUI btn_qd');
  await skip(2800);
  await see('recruitUI list_wj', /寸光.*星驰.*雪笺.*飞石/s);
  await shoot('summon-ten');
  await server(`luck ${'11220 '.repeat(10).trim()}`);
  await tap('recruitUI btn_zc');
  await see('recruitUI lb_sl', /498/);
  await tap('recruitUI btn_fh');
  await gone('recruitUI');
  await tap('shopUI btn_return');
});

test('cards are dealt and turned, and a sealed hero is claimed early', async () => {
  await open('searchUI');
  await see('box_tips1');
  await shoot('tavern-rules');
  await speed(4);
  await tap('btn_xx');
  await tap('btn_card2');
  await see('recruitUI btn_cx', /继续翻牌/);
  await skip(1500);
  await shoot('tavern-turned');
  await tap('recruitUI btn_cx');
  await shoot('tavern-cards');
  await tap('btn_card4');
  await see('PromptUI', /10金币/);
  await agree();
  await tap('recruitUI btn_zm');
  await see('lb_cs', /3/);
  await speed(1);
  await shoot('tavern-seal');
  await tap('spr_item3');
  await see('lb_cs', /0/);
  await skip(600);
  await shoot('tavern-sealing', 0);
  await speed(4);
  await see('toasts', /封印成功/);
  await see('lb_time3', /\d\d:\d\d/);
  await shoot('tavern-stored');
  // The second tap must not buy the hero who moves up.
  await tapAtOnce('searchUI list_wj storagePlaceUI', 'searchUI list_wj storagePlaceUI');
  await tap('recruitUI btn_qd');
  await see('lb_time1', /\d\d:\d\d/);
  await tap('searchUI list_wj storagePlaceUI');
  await see('PromptUI', /35\d金币/);
  await agree();
  await tap('recruitUI btn_qd');
  // Nobody sits at the table any more who could leave.
  await tap('btn_cxfp');
  await see('lb_fps2', /张$/);
  await tap('btn_card1');
  await see('txt_content', /翻牌？$/);
  await tap('PromptUI btn_qx');
  await tap('searchUI btn_return');
});

test('heroes met on the road are taken one at a time, and the tavern then closes by itself', async () => {
  await server('drop 1');
  await server('drop 2');
  // They wait until the tavern stands.
  await server('building 2 0');
  await tap('btn_conquer');
  await see('toasts', /建造/);
  await server('building 2 1');
  for (const _ of ['hero', 'god']) {
    await tap('btn_conquer');
    await see('lb_cs', /3/);
    await tap('spr_item3');
    await gone('searchUI');
  }
  await gone('btn_conquer');
});

test('the stones still work after the tavern was left before an answer, and without their effects', async () => {
  allowFault(/effect\/20\d/);
  await page.route(/effect\/20\d/, (route) => route.fulfill({ status: 404 }));
  await server('drop 1');
  await tap('btn_conquer');
  await see('lb_cs', /3/);
  await tapAtOnce('spr_item3', 'searchUI btn_return');
  await server('drop 1');
  await tap('btn_conquer');
  await see('lb_cs', /3/);
  await tap('spr_item2');
  await see('lb_cs', /[02]/);
  await expect
    .poll(
      async () => {
        await skip(1000);
        for (const { x, y } of await seeAll('searchUI btn_return')) await page.mouse.click(x, y);
        return seeAll('searchUI');
      },
      { timeout: 30_000 },
    )
    .toEqual([]);
});

test('the high summons is free again when its countdown ends', async () => {
  await open('shopUI', 0);
  await tap('btn_zm2');
  await tap('recruitUI btn_fh');
  await see('lb_cbtime', /^4[78]:/);
  await server('shift 48h');
  await gone('lb_cbtime');
  await see('btn_zm2', /免费/);
});
