/** What the game costs a player's line and device, beside what it may cost: figures to read, no test. */
import type { Page } from 'playwright-core';
import { prepare } from '../../tools/prepare';
import { account, developer } from '../play/client';
import { gone, see, skipTo, tap } from '../play/controls';
import { enterGame, PHONE, startWorld } from '../play/game';
import { loaded, picture, speed } from '../play/probe';

const FIGHTS = { first: 5, all: 50 };
const FIGHT_SPEED = 8;
/** Milliseconds over which a frame's script time is averaged. */
const SPAN = 3000;
const MB = 1024 * 1024;
/** A phone's line, on which what is fetched during the story doesn't arrive before it. */
const LINE = { offline: false, latency: 40, downloadThroughput: MB / 2, uploadThroughput: MB / 2 };

await prepare();
const world = await startWorld();
const server = (line: string) => developer(world.address, line);
const tell = (what: string, figure: string, aim: string) =>
  console.log(`${what.padEnd(44)}${figure.padEnd(36)}${aim}`);

/** The browser's own counters for a page. */
async function watch(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  await session.send('Network.enable');
  const line = { bytes: 0, requests: 0 };
  session.on('Network.loadingFinished', ({ encodedDataLength }) => {
    line.bytes += encodedDataLength;
    if (encodedDataLength) line.requests++;
  });
  const metric = async (wanted: string) =>
    (await session.send('Performance.getMetrics')).metrics.find(({ name }) => name === wanted)?.value ?? 0;
  return {
    line,
    throttle: () => session.send('Network.emulateNetworkConditions', LINE),
    fetched: () => `${Math.round(line.bytes / 1024)} KB in ${line.requests} requests`,
    script: async () => 1000 * (await metric('ScriptDuration')),
    async heap() {
      await session.send('HeapProfiler.collectGarbage');
      return (await metric('JSHeapUsedSize')) / MB;
    },
  };
}

async function downloads() {
  const login = { username: 'Newcomer', password: 'under the moon', repassword: 'under the moon' };
  const { username } = await account(world.address, 'register', login);
  const link = `${world.address}/${await server(`login ${username}`)}`;
  const page = await world.open('dev', PHONE);
  const { line, throttle, fetched } = await watch(page);
  await throttle();

  await page.goto(world.address);
  await see(page, 'registerUI');
  tell('To the login', fetched(), 'under 500 KB');

  await page.goto(link);
  await tap(page, 'btn_ksyx');
  await tap(page, 'input_mz');
  await page.keyboard.type('初来乍到');
  await tap(page, 'btn_cj');
  await tap(page, 'choiceUI btn_jryx');
  await see(page, 'battleUI');
  await gone(page, 'loadingUI');
  tell('To the story battle', fetched(), '4096 KB');
  await skipTo(page, 'general3');
  await skipTo(page, 'toasts', /剧情结束/);
  await see(page, 'hangUpUI mon1');
  await loaded(page);

  Object.assign(line, { bytes: 0, requests: 0 });
  await page.goto(link);
  await tap(page, 'btn_ksyx');
  await see(page, 'hangUpUI');
  tell('A second visit, to the main screen', fetched(), '100 KB');
  await page.close();
}

/** Megabytes of the pictures that the renderer holds. */
const textures = (page: Page): Promise<number> =>
  page.evaluate(`Object.values(__PIXI_APP__.renderer.texture.managedTextures)
    .reduce((sum, one) => sum + (one ? one.pixelWidth * one.pixelHeight * 4 : 0), 0) / ${MB}`);

async function play() {
  const page = await enterGame(world, '云中客', { commands: ['veteran'], size: PHONE });
  const { script, heap } = await watch(page);
  const frameTime = async (what: string) => {
    await loaded(page);
    const before = await script();
    const frames = await page.evaluate(async (span) => {
      let count = 0;
      for (const end = performance.now() + span; performance.now() < end; count++)
        await new Promise(requestAnimationFrame);
      return count;
    }, SPAN);
    tell(
      `Script a frame, undrawn: ${what}`,
      `${(((await script()) - before) / frames).toFixed(1)} ms`,
      '4 ms',
    );
  };
  const memory = async (when: string, aim: string) => {
    await picture(page);
    tell(when, `heap ${(await heap()).toFixed(1)} MB, textures ${(await textures(page)).toFixed(0)} MB`, aim);
  };
  /** Opens every screen; answers the script time of each. */
  const round = async (draw: boolean) => {
    const times: [name: string, time: number][] = [];
    for (const name of await page.evaluate(() => globalThis.__PROBE__?.screens?.() ?? [])) {
      const before = await script();
      await server(`open ${name}`);
      await loaded(page);
      times.push([name, (await script()) - before]);
      if (draw) await picture(page, { clip: { x: 0, y: 0, width: 1, height: 1 } });
      await server(`close ${name}`);
      await gone(page, name);
    }
    return times;
  };

  await frameTime('idle screen');
  await speed(page, FIGHT_SPEED);
  for (let count = 1; count <= FIGHTS.all; count++) {
    await server('fight 5');
    await see(page, 'fightwinUI');
    await server('close fightwinUI');
    await gone(page, 'battleUI');
    if (count === FIGHTS.first) await memory(`After ${count} battles`, '');
  }
  await speed(page, 1);
  await memory(`After ${FIGHTS.all} battles`, 'within 20% of that');

  await round(true);
  await memory('After a round through all screens', 'textures under 256 MB');
  const [[name, time]] = (await round(false)).sort((a, b) => b[1] - a[1]);
  tell('The slowest second opening, all its script', `${time.toFixed(0)} ms (${name})`, 'no task over 50 ms');
  await memory('After a second round', 'as after the first');

  await server('fight show');
  await see(page, 'battlestageUI general2');
  await frameTime('battle');
}

try {
  await downloads();
  await play();
} finally {
  await world.end();
}
