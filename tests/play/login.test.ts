/** From the start page into the game: as a new player, with a taken name, coming back, and after a lost server. */

import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { shotsFolder } from '../../tools/folders';
import { account, TestClient } from '../helpers/client';
import { see, tap } from './helpers/controls';
import { allowFault } from './helpers/faults';
import { PHONE, shoot, startWorld, type World } from './helpers/game';
import { drawAlways } from './helpers/probe';

const password = 'under the moon';

let world: World;
let page: Page;

beforeAll(async () => {
  world = await startWorld();
});
afterAll(() => world.end());

async function write(page: Page, field: string, text: string) {
  await tap(page, field);
  await page.keyboard.type(text);
}

/** The login screen comes back with what was written: the next press logs in. */
async function register(page: Page, account: string) {
  await tap(page, 'btn_zczh');
  await write(page, 'registerUIUI input_srzh', account);
  await write(page, 'registerUIUI input_srmm', password);
  await write(page, 'registerUIUI input_cfmm', password);
  await tap(page, 'registerUIUI btn_zczh');
  await see(page, 'PromptUI txt_content', /注册成功/);
  await tap(page, 'PromptUI btn_center');
  await tap(page, 'registerUI btn_dlzh');
}

async function logIn(page: Page, account: string) {
  await write(page, 'registerUI input_srzh', account);
  await write(page, 'registerUI input_srmm', password);
  await tap(page, 'registerUI btn_dlzh');
}

async function pickServer(page: Page) {
  await tap(page, 'loginUI btn_xf');
  await tap(page, 'list_qf btn_qf', /41-60/);
  await tap(page, 'list_fwq box_fwq', /58服/);
  await see(page, 'lb_qf', /58服/);
  await tap(page, 'btn_ksyx');
}

async function nameRole(page: Page, name: string) {
  await write(page, 'input_mz', name);
  await tap(page, 'btn_cj');
  await tap(page, 'choiceUI btn_jryx');
}

async function skipStory(page: Page) {
  await see(page, 'battleUI lb_tips', /^剧情可点击跳过/);
  await tap(page, 'battleUI btn_tg');
  await tap(page, 'fightwinUI btn_lq');
}

test('a first file that is lost on the way is asked for again', async () => {
  const page = await world.open('', PHONE);
  allowFault(/ERR_FAILED/);
  await page.route(/assets.index-/, (route) => route.abort(), { times: 1 });
  await page.reload();
  await page.getByText('点一下屏幕再试').waitFor();
  await page.mouse.click(100, 100);
  await see(page, 'registerUI');
  await page.close();
});

test('a new player registers, picks a server, makes a role and stands in the game', async () => {
  page = await world.open('', PHONE);
  // The one walk that is drawn frame by frame, as a player sees it.
  await drawAlways(page, true);
  await register(page, 'Lantern');
  await pickServer(page);
  // The story has its music, though the last tap came before the game's own code did.
  const music = page.waitForRequest(/\.mp3/, { timeout: 60_000 });
  await nameRole(page, '云中客');
  await music;
  await skipStory(page);
  await see(page, 'lb_name', /云中客/);
  await shoot(page, 'login-game');
  await drawAlways(page, false);
});

test('the account form follows the habits of browsers, and tells when there is no line', async () => {
  const form = await world.open('', PHONE);
  await tap(form, 'registerUI input_srzh');
  // As a password manager does it: both fields at once, from the first.
  await form.evaluate(() => {
    for (const [kind, value] of [
      ['username', 'Nobody'],
      ['current-password', 'wrong one'],
    ]) {
      const field = document.querySelector(`form [autocomplete=${kind}]`) as HTMLInputElement;
      field.value = value;
      field.dispatchEvent(new Event('input'));
    }
  });
  for (const key of ['Tab', 'Shift+Tab', 'Enter']) await form.keyboard.press(key);
  await see(form, 'PromptUI txt_content', /不正确/);
  await tap(form, 'PromptUI btn_center');

  await form.route('**/account/**', (route) => route.abort(), { times: 1 });
  await tap(form, 'registerUI btn_dlzh');
  await see(form, 'PromptUI txt_content', /检查网络/);
  await tap(form, 'PromptUI btn_center');

  // The wrong name and password are still in the form.
  await register(form, 'Latecomer');
  await see(form, 'btn_ksyx');
  await form.close();
});

test('a taken name leads back to role creation, where it still stands', async () => {
  const other = await world.open('', PHONE);
  await register(other, 'Another');
  await pickServer(other);
  await nameRole(other, '云中客');
  await see(other, 'PromptUI txt_content', /已经有人/);
  await tap(other, 'PromptUI btn_center');
  await see(other, 'input_mz', /云中客/);
  await nameRole(other, '山外客');
  await see(other, 'battleUI lb_name1', /山外客/);
  await other.close();
});

test('an old player is in at once; a second login ends the first', async () => {
  const second = await world.open('', PHONE);
  await logIn(second, 'Lantern');
  await tap(second, 'btn_ksyx');
  await see(second, 'lb_name', /云中客/);
  await see(page, 'PromptUI txt_content', /别处/);
  await tap(page, 'PromptUI btn_center');
  await see(page, 'registerUI btn_dlzh');
  await page.close();
  page = second;
});

test('a lost server is told, and the player comes back', async () => {
  // Pictures that are on their way go down with the server.
  allowFault(/Failed to fetch|找不到资源|cannot be decoded/);
  await world.stopServer();
  await see(page, 'PromptUI txt_content', /断开|维护/);
  await world.startServer();
  await tap(page, 'PromptUI btn_center');
  await logIn(page, 'Lantern');
  await tap(page, 'btn_ksyx');
  await see(page, 'lb_name', /云中客/);
  await page.close();
});

test('a browser that cannot draw the game says what helps', async () => {
  const old = await world.browser.newPage({ viewport: PHONE });
  await old.addInitScript(() => {
    HTMLCanvasElement.prototype.getContext = () => null;
  });
  await old.goto(world.address);
  await old.getByRole('status').getByText('换一个浏览器').waitFor();
  await old.screenshot({ path: join(shotsFolder, 'login-no-webgl.png') });
  await old.close();
});

test('a page that holds both stages has the game before the login', async () => {
  const local = await world.open('', PHONE, { isLocal: true });
  const fetched = () =>
    local.evaluate(() => performance.getEntriesByType('resource').map(({ name }) => name));
  await expect.poll(fetched, { timeout: 30_000 }).toContainEqual(expect.stringMatching(/\/main[^/]*\.js/));
  await logIn(local, 'Lantern');
  await tap(local, 'btn_ksyx');
  await see(local, 'lb_name', /云中客/);
  await local.close();
});

test.each([
  ['Baidu', { partid: 8913 }],
  ['Meizu', { partid: 8903 }],
  ['QQ', { partid: 8900, isqqmini: true }],
])('the %s host keeps the page: the game goes on where it was', async (_, settings) => {
  const kept = await world.open('', PHONE, settings);
  await logIn(kept, 'Lantern');
  await tap(kept, 'btn_ksyx');
  await see(kept, 'lb_name', /云中客/);
  await kept.evaluate("__PIXI_APP__.stage.label = 'the same'");

  const owner = await account(world.address, 'login', { username: 'Lantern', password });
  const elsewhere = await TestClient.connect(world.address);
  await elsewhere.logIn(owner, 's58');
  await see(kept, 'PromptUI txt_content', /别处/);
  await tap(kept, 'PromptUI btn_center');
  await expect.poll(() => elsewhere.isClosed).toBe(true);
  await tap(kept, 'btn_bb');
  await see(kept, 'bagUI');
  expect(await kept.evaluate('__PIXI_APP__.stage.label')).toBe('the same');
  await kept.close();
  expect(world.errors).toEqual([]);
});
