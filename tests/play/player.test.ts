/** What the server tells of the player shows at once, without a reload. */
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { developer } from './client';
import { gone, see, tap } from './controls';
import { enterGame, shoot, startWorld, type World } from './game';

let world: World;
let page: Page;

const server = (line: string) => developer(world.address, line);

beforeAll(async () => {
  world = await startWorld();
  page = await enterGame(world, '云中客');
});
afterAll(() => world.end());

test('more power is shown with its gains; a second rise takes the place of the first, then it fades', async () => {
  await server('train 3');
  const first = await see(page, 'powerupUI list', /攻击.*生命/);
  await server('train 9');
  const second = await see(page, 'powerupUI list', new RegExp(`^(?!${first.text}$)`));
  await shoot(page, 'player-power');
  expect(second.text).toMatch(/攻击 \d+ 防御 \d+ 生命 \d+/);
  await gone(page, 'powerupUI');
});

test('gained things pile up as toasts, or stand in a pop-up', async () => {
  await Promise.all([server('grant gold 500'), server('grant 4012 3')]);
  await see(page, 'toasts', /金币\*500.*棉灯芯\*3|棉灯芯\*3.*金币\*500/s);
  await shoot(page, 'player-toasts');
  await see(page, 'lb_gold', /500/);
  await server('popup');
  await see(page, 'gainrewardUI', /金币.*棉灯芯.*青竹杖/);
  await tap(page, 'gainrewardUI btn_qd');
  await gone(page, 'gainrewardUI');
});

test('a closed screen tells its level, and opens once it is reached', async () => {
  await tap(page, 'btn_sj');
  await see(page, 'toasts', /达到12级后开放/);
  await server('level 12');
  await see(page, 'lb_lv', /12/);
  await tap(page, 'btn_sj');
  await see(page, 'activityUI');
  await tap(page, 'activityUI btn_return');
  await gone(page, 'activityUI');
});

test('a finished task is handed in, and the next one follows', async () => {
  const { text } = await see(page, 'lb_nr');
  await server('finish');
  await see(page, 'lb_zt', /已完成/);
  await shoot(page, 'player-task');
  await tap(page, 'box_task');
  await see(page, 'lb_nr', new RegExp(`^(?!${text}$)`));
});

test('a new name costs its item and shows at once', async () => {
  const rename = async (name: string) => {
    await tap(page, 'renameUI input_nr');
    await page.keyboard.type(name);
    await tap(page, 'renameUI btn_qd');
  };
  await server('grant 4001 1');
  await tap(page, 'img_tx');
  await see(page, 'renameUI');
  await shoot(page, 'player-rename');
  await rename('山外客');
  await see(page, 'lb_name', /山外客/);
  await tap(page, 'img_tx');
  await rename('又一客');
  await see(page, 'toasts', /更名帖不足/);
  await tap(page, 'renameUI btn_gb');
});

test('midnight brings a new day: what lasted a week is over', async () => {
  await see(page, 'btn_qrkh');
  await server('shift 8d');
  await gone(page, 'btn_qrkh');
  await shoot(page, 'player-midnight');
  expect(world.errors).toEqual([]);
});
