/** Hasty fingers on a slow line: no price is paid that wasn't shown, and nothing opens where the player no longer is. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, open, see, seeAll, gone, tap, tapAtOnce, shoot, slowLine } = await playThrough({
  commands: ['veteran'],
});

/** Milliseconds until an answer comes. */
const LATE = 700;
await slowLine(LATE);
await page.evaluate(() => {
  const { main } = globalThis.__PROBE__!.sockets!;
  const { send } = Object.getPrototypeOf(main) as typeof main;
  const sent: number[] = [];
  main.send = (frame) => {
    sent.push(frame.data[2] * 256 + frame.data[3]);
    send.call(main, frame);
  };
  Object.assign(globalThis, { SENT: sent });
});
const sent = () => page.evaluate<number[]>('SENT.splice(0)');

test('a purchase whose price rises can be made again once its new price is known', async () => {
  await open('travelUI');
  await see('lb_tl', /^50\/50$/);
  await tap('btn_zj');
  await tap('btn_qd');
  await tapAtOnce('btn_zj');
  await shoot('hasty-waiting');
  expect(await seeAll('btn_qd')).toEqual([]);
  await see('lb_tl', /^50\/60$/);
  await tap('btn_zj');
  await see('btn_qd');
  await tap('btn_qx');
});

test.each([
  ['mindUI', 'btn_sj', 14900],
  ['officeUI', 'btn_sj1', 10601],
  ['mountsUI', 'btn_sj1', 11501],
  ['wingUI', 'btn_sj1', 11301],
])('of three taps in %s one pays', async (screen, button, request) => {
  await open(screen);
  // It rests until the price is there.
  await tap(`${screen} ${button}`);
  expect(await sent()).toContain(request);
  await tapAtOnce(`${screen} ${button}`, `${screen} ${button}`);
  expect(await sent()).toEqual([]);
});

test('nothing is bought from a shelf that is just being renewed', async () => {
  await open('muchgodUI');
  await see('muchgodUI shelf1 btn_buy');
  await sent();
  await tapAtOnce('muchgodUI btn_mfsx', 'muchgodUI shelf1 btn_buy');
  expect(await sent()).toEqual([11105]);
  await tap('muchgodUI shelf1 btn_buy');
  expect(await sent()).toContain(11107);
});

test('a hero that was tapped does not open over the next page', async () => {
  await open('bagUI');
  await tap('bagUI btn_yc');
  await tapAtOnce('bottomUI btn_zz');
  await see('forgingUI');
  await page.waitForTimeout(2 * LATE);
  await see('forgingUI');
  await gone('growupUI');
});

test('the list of the nemeses and that of revenge never stand in for each other', async () => {
  await open('revengeUI');
  await tapAtOnce('revengeUI btn_cd');
  await see('revengeUI lb_name');
  await tap('enemyUIUI btn_gb');
  await tap('revengeUI btn_bj');
  await see('revengeUI img_cd');
  const names = () => seeAll('revengeUI lb_name');
  const scores = await names();
  await tap('revengeUI btn_cd');
  await see('enemyUIUI lb_name');
  await tap('enemyUIUI btn_gb');
  await gone('enemyUIUI');
  expect(await names()).toEqual(scores);
});
