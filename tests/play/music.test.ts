import { type Browser, chromium } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { flac } from '../../sample/sound/flac';
import { play } from '../../sample/sound/music';
import { FIGHT } from '../../sample/sound/themes';
import { findBrowser } from '../../tools/browser';

let browser: Browser;
beforeAll(async () => {
  browser = await chromium.launch({ executablePath: findBrowser() });
});
afterAll(() => browser?.close());

/** What a browser hears, as 16-bit samples. */
async function heard(file: Uint8Array): Promise<number[]> {
  const page = await browser.newPage();
  const samples = await page.evaluate(async (text) => {
    const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0));
    const context = new OfflineAudioContext(1, 1, 22050);
    const sound = await context.decodeAudioData(bytes.buffer);
    return Array.from(sound.getChannelData(0), (value) => Math.round(value * 32768));
  }, Buffer.from(file).toString('base64'));
  await page.close();
  return samples;
}

it.each([
  ['a fight', play({ theme: { ...FIGHT, form: 'Ac' }, key: 294, pace: 200, beat: 'fight', full: 1 })],
  [
    'silence, a jump from end to end and a short rest',
    Int16Array.from({ length: 9001 }, (_, at) => (at < 5000 ? 0 : at % 97 ? -32000 : 32000)),
  ],
])('plays %s in the browser as it was written, to the last sample', async (_, written) => {
  const samples = await heard(flac(written));
  expect(samples).toHaveLength(written.length);
  let farthest = 0;
  written.forEach((value, index) => {
    farthest = Math.max(farthest, Math.abs(value - samples[index]));
  });
  expect(farthest).toBeLessThanOrEqual(17);
});
