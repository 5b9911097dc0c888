/** Fights as the player sees them, from the report to the last one standing. */
import { expect, it } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, see, seeAll, gone, tap, shoot, skipTo, slowLine, speed } = await playThrough({
  commands: ['veteran'],
});

it('plays two teams against each other, and calls out their rage skills', async () => {
  await server('fight show');
  await see('battlestageUI general2 lb_name');
  await see('battlestageUI general8 pgb_hp');
  await shoot('battle-start');
  await speed(3);
  await see('battlestageUI img_buff');
  await see('herald');
  await speed(1);
  await shoot('battle-rage', 300);
  await shoot('battle-blow', 1300);
});

it('starts over with a new report, and fights on until one side has fallen', async () => {
  await server('fight 5');
  await see('general8 lb_name', /忘门石狮/);
  expect(await seeAll('general9')).toEqual([]);
  await shoot('battle-boss');
  await speed(8);
  for (const foe of [7, 8, 10, 11]) await gone(`general${foe} pgb_hp`);
});

it('waits for no scene once the line is lost', async () => {
  await skipTo('fightwinUI');
  await slowLine(60_000);
  await tap('fightwinUI btn_lq');
  await page.waitForSelector('#waiting', { state: 'attached' });
  await page.evaluate(() => (globalThis.__PROBE__!.sockets!.main as unknown as { close(): void }).close());
  await see('PromptUI btn_center');
  expect(await page.locator('#waiting').count()).toBe(0);
});
