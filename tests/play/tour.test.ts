/**
 * A veteran opens every screen that has a class, and every tab of it, in a phone's window. New screens join by being
 * registered. `TOUR=bag npx vitest run tour` shows only those whose name contains the word.
 */
import { expect, test } from 'vitest';
import { NOT_FOR_VETERANS, PHONE } from './game';
import { playThrough } from './playThrough';

/** More tabs than any screen has side by side. */
const MOST_TABS = 12;

const { page, server, open, seeAll, tap, gone, shoot } = await playThrough({
  commands: ['veteran'],
  size: PHONE,
});
const all = await page.evaluate(() => globalThis.__PROBE__?.screens?.() ?? []);

test('the main screen', async () => {
  expect(all).not.toEqual([]);
  await shoot('tour-0-main');
});

test.each(all.filter((name) => !NOT_FOR_VETERANS.includes(name) && name.includes(process.env.TOUR ?? '')))(
  '%s',
  async (name) => {
    try {
      await open(name);
      await shoot(`tour-${name}`);
      await visitTabs(name, []);
    } finally {
      await server(`close ${name}`);
      await gone(name);
    }
  },
);

/** Goes through the first row of tabs that is not among those around it, and through the rows that each tab shows. */
async function visitTabs(screen: string, around: string[], title = `tour-${screen}`) {
  const rows = await page.evaluate((name) => globalThis.__PROBE__?.tabs?.(name) ?? [], screen);
  const row = rows.find(({ name }) => !around.includes(name));
  if (!row) return;
  const inner = [...around, row.name];
  await visitTabs(screen, inner, title);
  for (let index = 0; index < MOST_TABS; index++) {
    const tab = `${screen} ${row.name} item${index}`;
    if (index === row.chosen || !(await seeAll(tab)).some(({ hindrance }) => !hindrance)) continue;
    await tap(tab);
    await shoot(`${title}-${index}`);
    await visitTabs(screen, inner, `${title}-${index}`);
  }
}
