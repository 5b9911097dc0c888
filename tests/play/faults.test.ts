/** The harness itself: what goes wrong while the game goes on is told, with the place. */
import { expect, test, vi } from 'vitest';
import { request } from '../../src/formats/message';
import { TestClient } from '../helpers/client';
import { playThrough } from './helpers/playThrough';

const { world, page, server, see, tap } = await playThrough();

const setLabel = (values: object) =>
  page.evaluate((changes) => {
    const { __PIXI_APP__: app } = globalThis as unknown as { __PIXI_APP__: import('pixi.js').Application };
    Object.assign(app.stage.getChildByLabel('lb_lv', true)!.children[0], changes);
  }, values);

async function sendUnknown() {
  const client = await TestClient.connect(world.address);
  client.send(new (request(65000))());
  await client.settled();
  client.close();
}

test.each([
  ['a missing tip', () => server('tip 64999'), /Page: No tip 64999/],
  ['a screen that does not exist', () => server('open bagIU'), /Page: bagIU不存在/],
  ['a text too long', () => setLabel({ text: '长'.repeat(40) }), /doesn't fit into .* lb_lv: \d+ wide/],
  ['an unknown request', sendUnknown, /Server: Request 65000 has no answer/],
  [
    'a number too wide',
    () => server('reddot 5 70000'),
    /Server: Reply 11803: page \(u\d+\) can't hold 70000/,
  ],
  ['a refused command', () => server('grant luck 1'), /"grant luck 1" was refused: There is no "luck"/],
  ['an unknown command', () => server('grunt'), /no developer command "grunt"/],
])('%s is a fault', async (_, cause, line) => {
  await cause();
  await expect.poll(() => world.errors.join('\n'), { timeout: 20_000 }).toMatch(line);
  world.errors.length = 0;
});

test('a tap on what lies under a pop-up fails, and names the pop-up', async () => {
  await server('alert 0 Look!');
  await see('PromptUI');
  vi.stubEnv('PATIENCE', '0');
  await expect(tap('btn_bb')).rejects.toThrow(/"btn_bb" can't be tapped: ".*PromptUI.*" lies over it/);
  vi.unstubAllEnvs();
});
