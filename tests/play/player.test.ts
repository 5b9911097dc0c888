/** What the server tells of the player shows at once, without a reload. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { world, page, server, open, see, gone, tap, shoot } = await playThrough();

test('more power is shown with its gains; a second rise takes the place of the first, then it fades', async () => {
  await server('train 3');
  const first = await see('powerupUI list', /攻击.*生命/);
  await server('train 9');
  const second = await see('powerupUI list', new RegExp(`^(?!${first.text}$)`));
  await shoot('player-power');
  expect(second.text).toMatch(/攻击 \d+ 防御 \d+ 生命 \d+/);
  await gone('powerupUI');
});

test('gained things pile up as toasts, or stand in a pop-up', async () => {
  await Promise.all([server('grant gold 500'), server('grant 4012 3')]);
  await see('toasts', /金币\*500.*棉灯芯\*3|棉灯芯\*3.*金币\*500/s);
  await shoot('player-toasts');
  await see('list_hb', /500/);
  await server('popup');
  await see('gainrewardUI', /金币.*棉灯芯.*青竹杖/);
  await tap('gainrewardUI btn_qd');
  await gone('gainrewardUI');
});

test('a closed screen tells its level, and opens once it is reached', async () => {
  await tap('btn_sj');
  await see('toasts', /达到12级后开放/);
  // With a VIP level, none is offered on the way up.
  await server('vip 1');
  await server('level 12');
  await see('lb_lv', /12/);
  await tap('btn_sj');
  await see('activityUI');
  await tap('activityUI btn_return');
  await gone('activityUI');
});

test('a finished task is handed in, and the next one follows', async () => {
  const { text } = await see('lb_nr');
  await server('finish');
  await see('lb_zt', /已完成/);
  await shoot('player-task');
  await tap('box_task');
  await see('lb_nr', new RegExp(`^(?!${text}$)`));
});

test('a new name costs its item and shows at once', async () => {
  const rename = async (name: string) => {
    await tap('renameUI input_nr');
    await page.keyboard.type(name);
    await tap('renameUI btn_qd');
  };
  await server('grant 4001 1');
  await open('renameUI');
  await shoot('player-rename');
  await rename('山外客');
  await see('lb_name', /山外客/);
  await open('renameUI');
  await rename('又一客');
  await see('toasts', /更名帖不足/);
  await tap('renameUI btn_gb');
});

test('midnight brings a new day: what lasted a week is over', async () => {
  await server('level 20');
  await server('merge 1');
  await see('btn_hfqd');
  await server('shift 8d');
  await gone('btn_hfqd');
  await shoot('player-midnight');
  expect(world.errors).toEqual([]);
});

test('a veteran has money, and the last function is open', async () => {
  await server('veteran');
  await see('lb_lv', /70/);
  await see('list_hb', /20/);
  await open('fivelinesUI');
});
