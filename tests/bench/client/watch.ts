/** The browser's own counters for a page. */
import type { Page } from 'playwright-core';
import { drawAlways, loaded } from '../../play/helpers/probe';

const MB = 1024 * 1024;
/** A phone's bandwidth, so that background downloads during the story aren't counted before it. */
const LINE = { offline: false, latency: 40, downloadThroughput: MB / 2, uploadThroughput: MB / 2 };
/** Frames over which the script time is averaged, and those before them, in which pictures are uploaded. */
const FRAMES = { counted: 120, first: 30 };

interface TraceEvent {
  name: string;
  cat: string;
  tid: number;
  /** Its start and its processor time, in microseconds. */
  ts: number;
  tdur?: number;
}

export async function watch(page: Page) {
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
  const frames = (count: number) =>
    page.evaluate(async (left) => {
      while (left--) await new Promise(requestAnimationFrame);
    }, count);

  return {
    line,
    throttle: () => session.send('Network.emulateNetworkConditions', LINE),
    fetched: () => `${Math.round(line.bytes / 1024)} KB in ${line.requests} requests`,

    /** Milliseconds of script a frame, the renderer's included. */
    async frameTime() {
      await loaded(page);
      await drawAlways(page, true);
      await frames(FRAMES.first);
      const before = await metric('ScriptDuration');
      await frames(FRAMES.counted);
      const spent = (await metric('ScriptDuration')) - before;
      await drawAlways(page, false);
      return (1000 * spent) / FRAMES.counted;
    },

    /** How many elements and texts the page keeps, also those that were taken off it. */
    nodes: () => metric('Nodes'),

    async heap() {
      await session.send('HeapProfiler.collectGarbage');
      return (await metric('JSHeapUsedSize')) / MB;
    },

    /** Milliseconds of processor time that the page's longest task took while something was done. */
    async longestTask(run: () => Promise<unknown>) {
      const browser = page.context().browser()!;
      await browser.startTracing(page, { categories: ['toplevel', 'blink.user_timing'] });
      await page.evaluate(() => void performance.mark('page'));
      await run();
      const events: TraceEvent[] = JSON.parse(String(await browser.stopTracing())).traceEvents;
      const mark = events.find(({ name }) => name === 'page')!;
      const tasks = events.filter(({ tid, ts }) => tid === mark.tid && ts > mark.ts);
      return Math.max(...tasks.map(({ tdur = 0 }) => tdur)) / 1000;
    },
  };
}
