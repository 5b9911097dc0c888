/** The battlefield and the shooter, with two players who see each other. */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { developer } from '../helpers/client';
import * as other from './helpers/controls';
import { enterGame } from './helpers/game';
import { playThrough } from './helpers/playThrough';
import { shoot as shootOf, speed as speedOf } from './helpers/probe';
import { cellOf, figure, peopleAround, standing, walk } from './helpers/scene';

const { page, world, see, gone, tap, shoot, tapAtOnce, skip, skipTo, speed } = await playThrough({
  commands: ['vip 3', 'level 46', 'grant gold 500', 'masks 0'],
  settings: { isPc: false },
});
const rival = await enterGame(world, '路人甲', { commands: ['veteran', 'level 46'] });
const [ME, RIVAL] = ['player10001', 'player10002'];
const PATIENT = { timeout: 60_000 };
const server = (line: string) => developer(world.address, line, '云中客');

/** Clicks the chest of a figure, or its feet. */
async function click(on: Page, name: string, above = 60) {
  const { x, y, left, top } = await standing(on, name);
  await on.mouse.click(left + x, top + y - above);
}

// Connections from now on are those to the battle server: the event `cut` ends them.
await page.evaluate(() => {
  globalThis.WebSocket = class extends WebSocket {
    constructor(url: string | URL) {
      super(url);
      addEventListener('cut', () => this.close());
    }
  };
});

it('two enter, see each other, chat and sprint', async () => {
  await server('open kfenterUI');
  await see('kfenterUI lb_time', /\d\d:\d\d/);
  await shoot('battlefield-entry');
  await tap('kfenterUI btn_jr', /进入/);
  await see('kffightUI lb_zq', /第一战区/);
  await gone('kfenterUI');
  await developer(world.address, 'battlefield', '路人甲');
  await see(RIVAL);

  await tap('kffightUI text_input');
  await page.keyboard.type('有人吗');
  await tap('kffightUI btn_fs');
  await see('kffightUI lb_dialog', /我:有人吗/);
  await other.see(rival, 'kffightUI lb_dialog', /神秘人：有人吗/);
  await tap('kffightUI btn_cc');
  await tap('kffightUI btn_cc');
  await see('toasts', /秒后可再次冲刺/);
  await click(page, 'monster7', 50);
  await see('toasts', /洗符水/);
  await expect.poll(async () => (await cellOf(rival, ME))![1], PATIENT).toBeLessThan(58);
  await shoot('battlefield-map');
});

it('a duel begins with dice, and its loser revives at once', async () => {
  // They are up for two seconds only.
  await Promise.all([see('RunningFirstHandMediator lb_other', /路人甲/), click(page, RIVAL)]);
  await shoot('battlefield-dice', 0);
  await speedOf(rival, 8);
  await skipTo('kfreviveUI');
  await see('kffightUI pb', /^0%/);
  await tap('kfreviveUI btn_yb');
  await expect.poll(() => figure(rival, ME), PATIENT).not.toBeNull();
  await speedOf(rival, 1);
});

it('the map leads to a boss, who is cheered against, lost to and ranked', async () => {
  await tap('kffightUI btn_xz');
  await tap('kffightUI btn_zw');
  await tap('dmgUIUI kfcheerRowUI', /火羽鸡/);
  await tap('dmgUIUI btn_zw');
  await see('dmgUIUI lb_zw', /助威1次/);
  await shoot('battlefield-cheer');
  await tap('dmgUIUI btn_qx');
  await see('kffightUI lb_time', /可挑战/);
  await shoot('battlefield-bosses');
  await tap('kffightUI btn_xz');

  await tap('kffightUI img_map');
  const { x, y } = await see('kfmapUI box_5 lb_name', /火羽鸡/);
  await page.mouse.click(x, y - 14);
  await gone('kfmapUI');
  await speed(4);
  await expect.poll(async () => (await cellOf(page, ME))![1], PATIENT).toBeLessThan(55);
  await skip(3000);
  await speed(1);
  await shoot('battlefield-boss');
  await click(page, 'monster5006', 100);
  await skipTo('kfreviveUI lb_time', /秒/);
  await shoot('battlefield-revive');
  await server('shift 10s');
  await skip(9000);
  await tap('kfreviveUI btn_mffh');

  await tap('kffightUI img_map');
  await see('kfmapUI lb_num', /4\/5/);
  await shoot('battlefield-overview');
  await tap('kfmapUI btn_jh');
  await tap('btn_qd');
  await see('kfmapUI lb_num', /5\/5/);
  await tap('kfmapUI btn_gb');

  await tap('kffightUI btn_xz');
  const records = await other.seeAll(page, 'kffightUI btn_jl');
  await page.mouse.click(records[4].x, records[4].y);
  await see('rankdialogUI lb_name', /云中客/);
  await shoot('battlefield-damage');
  await tap('rankdialogUI btn_gb');
  await tap('kffightUI btn_xz');
});

it('the log tells the day', async () => {
  await tap('kffightUI btn_xx');
  await see('kflogUI lb_name', /路人甲/);
  await shoot('battlefield-ranking');
  await tap('kflogUI item1');
  await see('kflogUI lb_a', /路人甲击败了我/);
  await see('kflogUI lb_a', /挑战火羽鸡，伤害排名第1/);
  await shoot('battlefield-record');
  await tap('kflogUI item2');
  await shoot('battlefield-rules');
  await tap('kflogUI btn_gb');
});

it("one of the server's people is challenged, and the way out leads to the old map", async () => {
  await server('masks 50');
  // They walk on, and may be in a fight already.
  const challenge = async () => {
    if ((await other.seeAll(page, 'battlestageUI')).length || (await other.seeAll(page, 'kfreviveUI')).length)
      return true;
    const [one] = await peopleAround(page, [ME, RIVAL]);
    if (one) await page.mouse.click(one.x, one.y - 60);
    await skip(1500);
    return false;
  };
  await expect.poll(challenge, PATIENT).toBe(true);
  await skipTo('kfreviveUI');
  await tap('kfreviveUI btn_mffh');
  await see('kffightUI pb', /^100%/);
  await shoot('battlefield-people');
  await server('masks 0');
  await tap('kffightUI btn_tp');
  await tap('btn_qd');
  await see('kfresultUI lb_boss', /1/);
  await shoot('battlefield-result');
  await tap('kfresultUI btn_tc');
  await gone('kffightUI');
  await see('bottomUI');
});

it('in the shooter a bow is picked up and loaded, and its shot hurts', async () => {
  for (const name of ['云中客', '路人甲']) await developer(world.address, 'shooter', name);
  await see('FPSUI lb_hp', /2/);
  await other.see(rival, 'FPSUI lb_hp', /2/);
  const pad = await see('FPSUI btn_fx');
  await walk(page, ME, 34, { x: pad.x + 70, y: pad.y });
  await tap('FPSUI btn_sq');
  await walk(rival, RIVAL, 37, 'KeyD');
  await expect.poll(async () => (await cellOf(page, RIVAL))![0], PATIENT).toBeGreaterThan(36);
  await see('FPSUI lb_zds', /0\/6/);
  await click(page, RIVAL);
  await see('FPSUI lb_zds', /6\/6/);
  await click(page, RIVAL);
  await skip(1000);
  await other.see(rival, 'FPSUI pgb_hp', /90\/100/);
  await shoot('shooter');
});

it('medicine heals, fists fell, and the fallen come back', async () => {
  await walk(rival, RIVAL, 30, 'KeyA');
  await rival.keyboard.press('Space');
  await other.tap(rival, 'FPSUI box_dy', /1/);
  await other.see(rival, 'FPSUI pgb_hp', /100\/100/);

  const [column] = (await cellOf(page, ME))!;
  await walk(rival, RIVAL, column - 1, 'KeyD');
  await expect.poll(async () => (await cellOf(page, RIVAL))![0], PATIENT).toBeGreaterThan(column - 2);
  await tap('FPSUI box_wq');
  await expect
    .poll(async () => (await see('FPSUI selectBox_xz')).y - (await see('FPSUI box_wq')).y, PATIENT)
    .toBeLessThan(50);
  // A tap on the weapon in hand is a blow too.
  const fallen = other.see(rival, 'FPSUI pgb_hp', /^0\/100/);
  await tapAtOnce(...Array<string>(20).fill('FPSUI box_wq'));
  await fallen;
  await shootOf(rival, 'shooter-fallen', 0);
  await other.see(rival, 'FPSUI pgb_hp', /100\/100/);
});

it('who loses the battle server is back on the old map, without a new login', async () => {
  await page.evaluate(() => dispatchEvent(new Event('cut')));
  await gone('FPSUI');
  await see('bottomUI');
});
