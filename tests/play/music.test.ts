import { type Browser, chromium } from 'playwright-core';
import { afterAll, beforeAll, expect, it } from 'vitest';
import { mp3 } from '../../sample/sound/mp3';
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

/** Samples at either end of a loop in which a gap or a click would lie. */
const SEAM = 200;

const loudness = (samples: ArrayLike<number>) => Math.hypot(...Array.from(samples));

it.each([
  ['a fight', play({ theme: { ...FIGHT, form: 'Ac' }, key: 294, pace: 200, beat: 'fight', full: 1 })],
  [
    'a tone that goes on over the seam',
    Int16Array.from({ length: 9001 }, (_, at) => 20_000 * Math.cos((2 * Math.PI * 200 * at) / 9001)),
  ],
])('a browser loops %s without a gap', async (_, written) => {
  const samples = await heard(await mp3(written));
  expect(samples).toHaveLength(written.length);
  for (const from of [0, written.length - SEAM]) {
    const wanted = written.subarray(from, from + SEAM);
    const error = Array.from(wanted, (value, at) => value - samples[from + at]);
    expect(loudness(error) / loudness(wanted)).toBeLessThan(0.2);
  }
});
