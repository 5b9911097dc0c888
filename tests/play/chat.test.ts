/** Two players talk in the world channel; one of them reads the notices and talks with the server's people. */
import { expect, test } from 'vitest';
import * as controls from './helpers/controls';
import { enterGame } from './helpers/game';
import { playThrough } from './helpers/playThrough';

const { world, page, server, open, see, seeAll, tap, gone, shoot, skip } = await playThrough({
  commands: ['veteran'],
});

async function write(text: string) {
  await tap('chatUI input_nr');
  await page.keyboard.press('End');
  await page.keyboard.insertText(text);
}

test('the chat opens on the notices, which show names as they are written', async () => {
  await server('chatter 5 7');
  await server('notice 14 <b>$&{name} 12200 1');
  await tap('bottomUI btn_lt');
  await see('chatUI txt_notice', /<b>\$&\{name\} 拼好了碎片， 青梧/);
  await shoot('chat-notices');
});

test('a head in the server’s channel leads to a lineup and to an application', async () => {
  await tap('chatUI tab_btn item1');
  await see('chatUI txt_nr');
  await tap('chatUI list_content img_d1');
  await see('chatUI box_cz');
  await shoot('chat-head-menu');
  await tap('btn_ej item0');
  await see('detailpopUI list_zr lb_name', /./);
  await shoot('chat-preview');
  await tap('detailpopUI btn_gb');
  await gone('chatUI box_cz');
  await tap('chatUI list_content img_d1');
  await tap('btn_ej item1');
  await see('toasts', /好友/);
});

test('the legion’s people talk of its affairs', async () => {
  await tap('chatUI tab_btn item2');
  await see('chatUI txt_nr', /公会技能/);
  await shoot('chat-legion');
});

test('one of the people answers a private line', async () => {
  await tap('chatUI tab_btn item3');
  await tap('chatUI btn_sl');
  await write('卡关了怎么办');
  await page.keyboard.press('Enter');
  await see('chatUI list_content txt_nr', /先喂英雄/);
  await shoot('chat-private');
  await tap('chatUI lb_sllb');
  await see('chatUI list_lb txt_nr', /先喂英雄/);
  await shoot('chat-partners');
  await tap('chatUI lb_zjsl');
  await expect.poll(async () => (await seeAll('chatUI btn_sl')).length).toBe(1);
});

test('a line with a face and a link reaches another window, and the next one has to wait', async () => {
  await open('chatUI', 0);
  await see('chatUI txt_nr');
  const other = await enterGame(world, '听雨人');
  await server('open chatUI 0');
  await controls.see(other, 'chatUI txt_nr');

  await write('<i>');
  await tap('chatUI btn_zs');
  await shoot('chat-things');
  await tap('chatshowUIUI box_item');
  await tap('chatUI btn_bq');
  await shoot('chat-faces');
  await tap('chatUI spr_face');
  await write('$');
  await tap('chatUI btn_fs');
  await see('chatUI btn_fs', /\ds/);
  await write('再说一句');
  await tap('chatUI btn_fs');
  await see('toasts', /冷却/);
  await see('chatUI txt_nr', /<i>/);
  await shoot('chat-world');

  // Somebody admires the thing, and then the lines stand still. The link is the middle of its line.
  await controls.see(other, 'chatUI txt_nr', /好东西/);
  await controls.tap(other, 'chatUI txt_nr', /<i>.*\[.+\].*\$/);
  await controls.see(other, 'GoodsInfoMediator');
  await other.close();

  await skip(10_000);
  await see('chatUI btn_fs', /发送/);
});

test('each visit to the world has one connection, and says once that it ends', async () => {
  const visits: { sent: number[]; isClosed: () => boolean }[] = [];
  page.on('websocket', (socket) => {
    const sent: number[] = [];
    socket.on('framesent', ({ payload }) => sent.push((payload as Buffer).readUInt16BE(2)));
    visits.push({ sent, isClosed: () => socket.isClosed() });
  });
  for (const [visit, way] of ['tab_btn item2', 'btn_return'].entries()) {
    await open('chatUI', 0);
    await expect.poll(() => visits[visit]?.sent, { timeout: 20_000 }).toEqual([10308, 10310]);
    await tap(`chatUI ${way}`);
  }
  const ended = () => visits.map(({ sent, isClosed }) => [sent.slice(2), isClosed()]);
  await expect.poll(ended).toEqual([
    [[10309], true],
    [[10309], false],
  ]);
});
