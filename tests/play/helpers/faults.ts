/** What went wrong on a page or in a server while the game went on. */
import type { Page } from 'playwright-core';

export const faults: string[] = [];

const expected: RegExp[] = [];

/** Lets a fault pass that the running test is about to cause on purpose. */
export function allowFault(pattern: RegExp) {
  expected.push(pattern);
}

export function noteFault(fault: string) {
  if (!expected.some((pattern) => pattern.test(fault))) faults.push(fault);
}

/** Throws what has gathered since the last time. */
export function throwFaults() {
  expected.length = 0;
  const found = faults.splice(0);
  if (found.length) throw new Error(`The game went on, but:\n${[...new Set(found)].join('\n')}`);
}

/** Files of this kind, which `act` asks for, can't be had until the game has given up on one. */
export async function outage(page: Page, kind: RegExp, act: () => Promise<unknown>) {
  const givenUp = new RegExp(`Can't load .*${kind.source}`);
  allowFault(givenUp);
  await page.route(kind, (route) => route.abort());
  await Promise.all([page.waitForEvent('console', (line) => givenUp.test(line.text())), act()]);
  await page.unroute(kind);
}
