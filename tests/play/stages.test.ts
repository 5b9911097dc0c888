/** The stage loop: waves on the idle screen, the challenge, the fight under its panel, and what its end brings. */
import { expect, test } from 'vitest';
import { outage } from './helpers/faults';
import { playThrough } from './helpers/playThrough';
import { loaded, skip } from './helpers/probe';

const { page, server, open, see, seeAll, gone, tap, shoot, skipTo } = await playThrough();

test('a new player beats the waves, challenges the first stage and wins it', async () => {
  await see('hangUpUI mon1');
  await skipTo('lb_num', /1\/1/);
  await tap('btn_ldl');
  await see('mainmissionUI lb_chapter', /第1关 青石古道-1/);
  await tap('mainmissionUI btn_tzgk');
  await see('battleUI lb_name2', /偷灯鼠/);
  await gone('hangUpUI');
  await tap('battleUI btn_tg');
  await see('toasts', /月卡/);
  await skipTo('fightwinUI list_item2', /620/);
  await shoot('stages-won', 900);
  await tap('fightwinUI btn_lq');
  await gone('battleUI');
  await see('hangUpUI');
  await see('lb_num', /\/2/);
});

test('the waves go on when the figures come late', async () => {
  await outage(page, /spine.*\.sk/, async () => {
    await page.reload();
    await tap('btn_ksyx');
  });
  await skipTo('lb_num', /2\/2/);
});

test('what a fight brings besides is told after it, once the chapter has been celebrated', async () => {
  await server('train 30');
  await server('stage 5');
  await server('grant exp 28300');
  await see('lb_lv', /^9$/);
  await open('mainmissionUI');
  await skipTo('mainmissionUI btn_tzgk');
  await tap('mainmissionUI btn_tzgk');
  await skipTo('fightwinUI');
  expect(await seeAll('presentcardUI')).toEqual([]);
  await tap('fightwinUI btn_lq');
  await see('clearUI');
  expect(await seeAll('presentcardUI')).toEqual([]);
  await shoot('stages-chapter', 900);
  await tap('clearUI');
  await tap('presentcardUI btn_gb');
});

test('a fight that is still on its way ends with its place', async () => {
  await page.reload();
  await tap('btn_ksyx');
  await see('hangUpUI mon1');
  let arrive = () => {};
  const late = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  await page.route(/battleUI/, (route) => late.then(() => route.continue()));
  await open('mainmissionUI');
  await skipTo('mainmissionUI btn_tzgk');
  await tap('mainmissionUI btn_tzgk');
  await gone('hangUpUI');
  await server('map 20');
  await see('player10001');
  const arrived = page.waitForResponse(/battleUI.atlas/);
  arrive();
  await arrived;
  await loaded(page);
  await skip(page, 500);
  expect(await seeAll('battleUI')).toEqual([]);
});
