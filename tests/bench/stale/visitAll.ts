/** Leads a wanderer through all screens. */
import '../../helpers/page';
import { findScreen, screens } from '../../../src/config/screens';
import { idOf } from '../../../src/core/screens/rows';
import { UIManager } from '../../../src/core/screens/UIManager';
import type { List } from '../../../src/engine/controls/List';
import { Activity } from '../../../src/protocol/activities';
import { ShopPage } from '../../../src/protocol/copyShop';
import { Headless } from '../../helpers/Headless';
import { unusedExemptions } from './exemptions';
import type { Server } from './serverOf';
import { ENTRANCE, Wanderer } from './Wanderer';

/** Tools for developers, and what is no page to come back to. */
const LEFT_OUT = /^(action|console|protocol|battle|battlestage|cutscenes|FPS|kffight|top|bottom)UI$/;
/** Windows on many pages, each of which gets its rounds. */
const WINDOWS = ['actdailyUI', 'actlimitUI', 'combineUI'];
/** All activities run, and there is much to spend. */
const SEASON = [
  'openday 4',
  'merge 3',
  ...Object.values(Activity).flatMap((id) => (id >= Activity.SOUL_BOX ? `activity ${id} 9` : [])),
  'rich',
  'stamina 20',
  'realm 0',
];
const ROUNDS_A_SEASON = 5;

interface Course {
  address: string;
  /** What the player is called. */
  name: string;
  server: Server;
  /** On each page. */
  rounds: number;
  seed: number;
  /** Some screens instead of all. */
  only: readonly string[];
}

/** Returns how many faults were found. */
export async function visitAll({ address, name, server, rounds, seed, only }: Course) {
  const client = await Headless.enter(address, name);
  await client.command('task 1130', 'veteran', 'legion lead', ...SEASON);
  const wanderer = new Wanderer(client, server, seed);
  globalThis.reportError = (error) => wanderer.faults.push(error.stack ?? String(error));
  const all = Object.values(screens).flatMap((one) =>
    'layer' in one && one.layer !== 'stage' && !LEFT_OUT.test(one.name) ? [one.name] : [],
  );
  let count = 0;
  const places: string[] = [];
  for (const name of only.length ? only : all) places.push(...(await pagesOf(client, name)));
  for (const place of places) {
    const { compared } = wanderer.counts;
    for (let round = 0; round < rounds; round++) {
      if (round % ROUNDS_A_SEASON === 0) await client.command(...SEASON);
      await wanderer.round(place).catch((error) => wanderer.faults.push(`${place}: ${error.stack}`));
    }
    console.log(`── ${place}: ${wanderer.counts.compared - compared} of ${rounds} rounds compared`);
    for (const fault of wanderer.faults) console.log(fault);
    count += wanderer.faults.splice(0).length;
  }
  if (!only.length) for (const one of unusedExemptions()) console.log(`── Exempted nothing: ${one}`);
  return count;
}

async function pagesOf(client: Headless, name: string): Promise<string[]> {
  const screen = findScreen(name.split(',')[0])?.name;
  if (!screen) throw new Error(`There is no screen "${name}"`);
  if (name === 'copystoreUI') return Object.values(ShopPage).map((page) => `${name},${page}`);
  UIManager.clearModuleName();
  UIManager.open(name);
  await client.pass(ENTRANCE);
  if (!UIManager.isShow(screen)) {
    console.log(`── ${name} doesn't open by its name`);
    return [];
  }
  if (!WINDOWS.includes(name)) return [name];
  const { list } = UIManager.allModuleInstance.get(screen)!.getView() as unknown as {
    list: List;
  };
  return list.array.map((entry) => `${name},${idOf(entry)}`);
}
