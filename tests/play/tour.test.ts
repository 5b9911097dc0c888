/**
 * A veteran opens every screen that has a class, and every tab of it, in a phone's window. New screens join by being
 * registered. `TOUR=bag npx vitest run tour` shows only those whose name contains the word, and
 * `WINDOW=laptop` takes a laptop's window. A text or a tap area that is too small fails the screen, and so does a control
 * that takes taps but gets none.
 */
import { expect, test } from 'vitest';
import { records } from '../../server/core/sheets';
import { ServiceConfigVo, Venue } from '../../src/config/activities';
import type { insides } from '../../src/devtools/insides';
import { Opening } from '../../src/protocol/opening';
import { LAPTOP, NOT_FOR_VETERANS, PHONE, TABLET } from './helpers/game';
import { playThrough } from './helpers/playThrough';

/** More tabs than any screen has side by side. */
const MOST_TABS = 12;
const KNOWN = [
  // The status strip is lower than a fingertip, and a page's way back lies right below it.
  /list_hb .*btn_zj: tap/,
  // The large picture beside them does the same.
  /(img_sz1|leagueflagUI .*lb_tx): tap/,
  // Only for operators.
  /box_tz lb_num: tap/,
  // Without a hero the pop-up shows all of its states over each other.
  /evolutionUI .*: (tap|beneath)/,
  // The chosen one of its tabs lies over the plain one.
  /chatprivateUIUI box_xy \w+: beneath/,
  // The ground of a scratch card is tapped once its covers are gone.
  /scratchUIUI img_close: beneath/,
  // Its last row is blank, and lifts the one before it above the foot.
  /^arenaUI list_list areamanUI: beneath/,
];

const WINDOW = process.env.WINDOW === 'laptop' ? LAPTOP : PHONE;

/** The windows whose pages are activities, by their `Venue`. */
const activityWindows: Record<number, string> = {
  [Venue.DAILY]: 'actdailyUI',
  [Venue.LIMITED]: 'actlimitUI',
};

/** Screens with more to tap in another state, and the command that brings it about. */
const STATES: Record<string, string> = { cityUI: 'works' };

const { page, server, open, seeAll, tap, gone, skip, shoot } = await playThrough({
  commands: ['veteran'],
  size: WINDOW,
});
const all = await page.evaluate(() => globalThis.__PROBE__?.screens?.() ?? []);

test('the main screen', async () => {
  expect(all).not.toEqual([]);
  await inspect('tour-0-main');
  await inspectOnTablet();
});

test.each(all.filter((name) => !NOT_FOR_VETERANS.includes(name) && name.includes(process.env.TOUR ?? '')))(
  '%s',
  async (name) => {
    try {
      await open(name);
      await inspect(`tour-${name}`, name);
      await inspectOnTablet(name);
      await visitTabs(name, []);
      if (STATES[name]) {
        await server(STATES[name]);
        await inspect(`tour-${name}-${STATES[name]}`, name);
      }
    } finally {
      await server(`close ${name}`);
      await gone(name);
    }
  },
);

const activities = [
  ...records(ServiceConfigVo).map(({ mod, id, notes }) => [activityWindows[mod], id, notes.name] as const),
  ...Object.values(Opening).map((id) => [activityWindows[Venue.LIMITED], id, 'of the opening'] as const),
];

test.each(activities.filter(([name]) => name?.includes(process.env.TOUR ?? '')))(
  '%s shows activity %i, %s, with something in each list',
  async (name, id) => {
    await server(`activity ${id} 1`);
    await open(name, id);
    await page.waitForFunction(
      (wanted) =>
        (globalThis.__PROBE__!.insides as typeof insides).ActivityModel.instance._activeId === wanted,
      id,
    );
    await expect
      .poll(() => page.evaluate((one) => globalThis.__PROBE__?.emptyLists?.(one), name))
      .toEqual([]);
    await inspect(`tour-${name}-activity${id}`, name);
  },
);

async function inspect(title: string, screen?: string) {
  await shoot(title);
  const small = await page.evaluate(() => globalThis.__PROBE__?.tooSmall?.() ?? []);
  expectNone(small, title);
  await expectReachable(title, screen);
}

/** A tablet held upright has a little room on both sides of the game. */
async function inspectOnTablet(screen?: string) {
  await page.setViewportSize(TABLET);
  await skip(1);
  await expectReachable(`${screen ?? 'the main screen'} on a tablet`, screen);
  await page.setViewportSize(WINDOW);
}

async function expectReachable(title: string, screen?: string) {
  expectNone(await page.evaluate((name) => globalThis.__PROBE__?.unreachable?.(name) ?? [], screen), title);
}

function expectNone(faults: string[], title: string) {
  const unknown = faults.filter((line) => !KNOWN.some((known) => known.test(line)));
  expect.soft(unknown, title).toEqual([]);
}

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
    await inspect(`${title}-${index}`, screen);
    await visitTabs(screen, inner, `${title}-${index}`);
  }
}
