/** An operator sets up the game from inside it: by the console, the protocol tester and the motion bench. */
import { test } from 'vitest';
import { playThrough } from './helpers/playThrough';

const { page, server, see, gone, tap, shoot, skip, speed } = await playThrough({
  settings: { isGM: true },
  commands: ['vip 1'],
});

async function write(field: string, text: string) {
  await tap(field);
  await page.keyboard.press('ControlOrMeta+A');
  await page.keyboard.type(text);
}

async function order(line: string) {
  await write('consoleUI input_nr', line);
  await tap('consoleUI btn_qd');
}

test('the console changes level and bag, tells the time and helps', async () => {
  await page.keyboard.press('Alt+Q');
  await order('lv 45');
  await see('topUI', /45/);
  await order('item 3 4012 5');
  await tap('consoleUI btn_tips');
  await see('consoleUI lb_nr1', /增加物品/);
  await skip(5000);
  await shoot('operator-console');
  await order('time');
  await see('consoleUI lb_nr', /^当前系统时间:\d{4}-.*:00$/);
  await order('open bagUI,2');
  await see('list_lb', /棉灯芯.*数量： 5/s);
  await order('super');
  await see('recruitUI');
  for (let hero = 0; hero < 5; hero++) await server('close recruitUI');
  await gone('recruitUI');
  await see('list_lb', /数量： 20/);
  await server('close bagUI');
});

test('the tester sends a request whose values stay with their fields', async () => {
  await tap('consoleUI btn_qx');
  await write('protocolUI input_nr', '12600');
  await tap('btn_type1');
  await write('input_nr2', '7');
  await tap('btn_type2');
  await see('protocolUI list_lb', /short/);
  await write('protocolFieldUI input_nr2', '8');
  await tap('input_nr2', /输入值/);
  await page.keyboard.type('50');
  await shoot('operator-tester');
  await tap('btn_sc');
  await see('protocolUI list_lb', /^short 50/);
  await tap('protocolUI btn_qd');
  await see('topUI', /\b50\b/);
  await tap('protocolUI btn_gb');
});

test('the bench plays an attack, and leaves the effects to the next battle', async () => {
  await page.keyboard.press('Alt+Q');
  await order('action');
  await tap('consoleUI btn_gb');
  await write('txt_1', '7');
  await tap('btn_hero');
  await see('toasts', /没有这位英雄/);
  await write('txt_2', '500');
  await write('txt_3', '1');
  await skip(8000);
  await shoot('operator-bench');
  await tap('btn_one');
  await see('actionUI effect');
  await shoot('operator-bench-blow', 0);
  await tap('actionUI btn_return');
  await gone('actionUI');
  await speed(2);
  await server('fight show');
  await see('battlestageUI effect');
});
