/** A small sample of `npm run bench stale`, and what an open page keeps when it asks again. */
import '../../helpers/page';
import { expect, it, test, vi } from 'vitest';
import { EventEnum } from '../../../src/core/EventEnum';
import { MessageManager } from '../../../src/core/MessageManager';
import { UIBase } from '../../../src/core/screens/UIBase';
import { UIEnum } from '../../../src/core/screens/UIEnum';
import { UIManager } from '../../../src/core/screens/UIManager';
import { waitSign } from '../../../src/engine/browser/waitSign';
import type { Control } from '../../../src/engine/controls/Control';
import type { Label } from '../../../src/engine/controls/Label';
import type { List } from '../../../src/engine/controls/List';
import { Activity } from '../../../src/protocol/activities';
import { Opening } from '../../../src/protocol/opening';
import { walk } from '../../bench/stale/look';
import { serverOf } from '../../bench/stale/serverOf';
import { Wanderer } from '../../bench/stale/Wanderer';
import { gameForFile } from '../../helpers/gameForFile';
import { Headless } from '../../helpers/Headless';

const PAGES = ['stuffcopyUI', 'mailUI', 'relicUI', 'forgingUI'];

const { address, world } = await gameForFile();
const client = await Headless.enter(address, '云中客');
await client.command('task 1130', 'veteran', 'merge 3', `activity ${Activity.SCRATCH} 9`);

/** A payment makes every page ask. */
async function askAgain() {
  MessageManager.event(EventEnum.PAID);
  await client.pass(500);
}

async function open(place: string) {
  UIManager.clearModuleName();
  UIManager.open(place);
  await client.pass(500);
}

function seen(name: string): Control[] {
  const all: Control[] = [];
  walk((control) => {
    if (control.name === name) all.push(control);
  });
  return all;
}

test.each([
  ['towerUI', 'list_lb'],
  ['arenaUI', 'list_list'],
  ['actdailyUI', 'list'],
  ['combineUI,3', 'list_lb'],
])('%s asks again and stays where the player has scrolled', async (place, name) => {
  await open(place);
  const [list] = seen(name) as List[];
  list.scrollTo(1);
  const { scrollPosition } = list;
  expect(scrollPosition).toBeGreaterThan(0);
  await askAgain();
  expect(list.scrollPosition).toBe(scrollPosition);
});

test('an activity that asks again keeps its pop-up', async () => {
  await client.command('poor');
  await open(`actlimitUI,${Activity.SCRATCH}`);
  // When the last ticket is used, others are for sale.
  for (const cell of (seen('list_a')[0] as List).cells.slice(0, 3)) {
    client.tap(cell);
    await client.pass(3000);
  }
  const popups = [...UIBase.popups];
  expect(popups).toHaveLength(1);
  await askAgain();
  expect([...UIBase.popups]).toEqual(popups);
});

test('the merge event shows what has been paid since it was opened', async () => {
  await open('combineUI,2');
  // No VIP level rises with it, which would make the page ask too.
  await client.command('did pay 6');
  await askAgain();
  const texts = ['lb_cz', 'lb_jd'].flatMap((name) => (seen(name) as Label[]).map(({ text }) => text));
  expect(texts).toEqual(expect.arrayContaining(['6', '(6/6)']));
});

test('after a new login a page knows nothing again before its first answer', async () => {
  await open('mailUI');
  await client.comeBack();
  UIManager.clearModuleName();
  UIManager.open('mailUI');
  expect(seen('btn_lq')[0].resting).toBe(true);
});

test('nobody waits for the page of a window that was closed', async () => {
  await open('actdailyUI');
  const reasons = new Set<unknown>();
  vi.spyOn(waitSign, 'begin').mockImplementation((reason) => reasons.add(reason));
  vi.spyOn(waitSign, 'end').mockImplementation((reason) => reasons.delete(reason));
  client.isSlow = true;
  client.tap(seen('img_btn')[1]);
  expect(reasons.size).toBe(1);
  UIManager.hide(UIEnum.ACTIVITY_DAILY);
  expect(reasons.size).toBe(0);
  client.isSlow = false;
});

test.each([
  ["the new day's contest", 3, 4],
  ['the result of the last one', 7, 7],
])("at midnight the contests' page shows %s", async (_, day, shown) => {
  await client.command(`openday ${day}`);
  await open(`actlimitUI,${Opening.CONTESTS}`);
  await client.passMidnight(60);
  await client.pass(500);
  expect((seen('lb_sm')[0] as Label).text).toContain(`第${shown}天`);
});

it('pages that stay open look as if they were opened anew, whatever has happened meanwhile', async () => {
  const wanderer = new Wanderer(client, serverOf(world, '云中客'), 1);
  for (const page of PAGES) for (let round = 0; round < 6; round++) await wanderer.round(page);
  expect(wanderer.faults).toEqual([]);
});
