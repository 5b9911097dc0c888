/** What isn't drawn for a while is released, and comes back by itself. */
import { expect, test } from 'vitest';
import { playThrough } from './helpers/playThrough';
import { draw, loaded, picture, textures } from './helpers/probe';

const { page, server, open, see, gone, skip, skipTo } = await playThrough({ commands: ['veteran'] });

/** Milliseconds after which all that isn't drawn has been released. */
const LONG = 65_000;
/** A page without figures or effects, and its middle, where nothing moves. */
const STILL_SCREEN = 'mailUI';
const STILL = { clip: { x: 0, y: 200, width: 720, height: 800 } };

const fetched: string[] = [];
page.on('request', (request) => fetched.push(request.url()));

/** Nothing is drawn in between, so the picture is the first frame in which the screen is seen. */
async function look(screen: string) {
  await open(screen);
  await loaded(page);
  await skip(1000);
  return picture(page, STILL);
}

async function close(screen: string) {
  await server(`close ${screen}`);
  await gone(screen);
}

test('a released screen is whole in its first frame, and fetches nothing', async () => {
  await draw(page);
  const idle = await textures(page);
  const first = await look(STILL_SCREEN);
  await close(STILL_SCREEN);
  for (const other of ['rankingUI', 'vipUI', 'handbookUI']) {
    await look(other);
    await close(other);
  }
  expect(await textures(page)).toBeGreaterThan(1.5 * idle);

  await skip(LONG);
  await draw(page);
  expect(await textures(page)).toBeLessThan(1.2 * idle);
  fetched.length = 0;
  expect((await look(STILL_SCREEN)).equals(first)).toBe(true);
  // The road behind the page fetches effects and figures as its waves come and go; the page itself has none.
  expect(fetched.filter((url) => !/\/(effect|rolespine)\//.test(url))).toEqual([]);

  // The other screens' pictures go, but for those that they share.
  for (let passed = 0; passed < LONG; passed += LONG / 3) {
    await skip(LONG / 3);
    expect((await picture(page, STILL)).equals(first)).toBe(true);
  }
  await close(STILL_SCREEN);
});

test('a screen that closes while its pictures are decoded is whole the next time', async () => {
  const first = await look(STILL_SCREEN);
  await skip(LONG);
  await page.evaluate(`{
    const decode = createImageBitmap;
    const late = new Promise((go) => { globalThis.goOn = go; });
    globalThis.createImageBitmap = (file) => { globalThis.isDecoding = true; return late.then(() => decode(file)); };
    __PROBE__.wantsPicture = true;
  }`);
  await page.waitForFunction('globalThis.isDecoding');
  await close(STILL_SCREEN);
  await page.evaluate('goOn()');
  await skip(LONG);
  expect((await look(STILL_SCREEN)).equals(first)).toBe(true);
  await close(STILL_SCREEN);
});

test('the figures of fights long ago are read again when they are needed', async () => {
  const fight = async (what: string) => {
    await server(`fight ${what}`);
    await see('battlestageUI general2');
    await draw(page);
  };
  await fight('1');
  for (const what of ['60', '120', '180', 'show', 'show', '5']) await fight(what);
  await skipTo('fightwinUI');
  await close('fightwinUI');
  await skip(LONG);

  fetched.length = 0;
  await fight('60');
  await skipTo('fightwinUI');
  expect(fetched.join()).toMatch(/\.sk\b/);
});
