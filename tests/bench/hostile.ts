/**
 * Damaged frames, and well-formed ones with hostile values, to the server and through the client's handlers. It fails
 * on what throws, hangs or grows. `npm run bench hostile [both | server | client] [frames of each] [seed]`
 */
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import { prepare } from '../../tools/prepare';
import { developer } from '../helpers/client';
import { see } from '../play/helpers/controls';
import { enterGame, NOT_FOR_VETERANS, startWorld } from '../play/helpers/game';
import { loaded, skip } from '../play/helpers/probe';
import { featureOf, Troubled, takesOver } from './hostile/client';
import { Forger, replies, requests } from './hostile/Forger';
import { troubleServer } from './hostile/server';

const [side = 'both', frames = 100_000, seed = 1] = process.argv.slice(2);
/** The least number of requests whose real replies seed the frames for the client. */
const LEARNED = 4500;
/** Screens between two starts of the page. */
const SITTING = 8;
/** Megabytes by which the heap may grow after the warm-up. */
const MOST_GROWTH = 20;
const NAME = '云中客';

const forger = new Forger(Number(seed));

function tell(what: string, heaps: number[], faults: string[]) {
  const [first = 0, last = 0] = [heaps[0], heaps.at(-1)];
  if (last - first > MOST_GROWTH) faults.push('The heap grows');
  console.log(`${what}: ${faults.length} faults; heap from ${first.toFixed(1)} to ${last.toFixed(1)} MB`);
  for (const fault of faults) console.log(fault);
  if (faults.length) process.exitCode = 1;
}

async function server(count: number) {
  setFlagsFromString('--expose-gc');
  const collect = runInNewContext('gc');
  const heaps: number[] = [];
  const afterRound = () => {
    collect();
    heaps.push(process.memoryUsage().heapUsed / 2 ** 20);
  };
  const faults = await troubleServer(forger, count, { afterRound });
  const taken = [...requests.values()].filter((request) => forger.hasLearned(request));
  tell(`The server, ${count} frames, ${taken.length} of ${requests.size} requests answered`, heaps, faults);
}

async function client(count: number) {
  await prepare();
  const world = await startWorld();
  const page = await enterGame(world, NAME, { commands: ['veteran', 'merge 1'] });
  const order = (line: string) => developer(world.address, line, NAME);
  const troubled = new Troubled(world, page, forger, NAME);
  const isCalm = (id: number) => !takesOver(id);
  const heaps: number[] = [];

  /** A screen that opens with honest data, and then again with whatever the hostile replies have left. */
  async function visit(name: string) {
    await troubled.hearHonestData();
    await loaded(page);
    await troubled.takeHonestIds();
    await order(`open ${name}`);
    if (!NOT_FOR_VETERANS.includes(name))
      await see(page, name).catch(() => troubled.findings.add(`${name} doesn't open`, 'honest data'));
    const asked = new Set<number>();
    for (let tab = 1; tab <= 3; tab++) {
      // Mostly the replies of the features that the screen has sent requests to.
      for (const id of await troubled.takeHonestIds()) asked.add(featureOf(id));
      await troubled.trouble(name, 10, (id) => isCalm(id) && asked.has(featureOf(id)));
      await troubled.trouble(name, 1, isCalm);
      await order(`close ${name}`);
      await order('level 100');
      await troubled.takeHonestIds();
      await order(`open ${name} ${tab}`);
      await loaded(page);
    }
    await order(`close ${name}`);
  }

  async function scenes() {
    for (const place of ['fight 5', 'map 20', 'battlefield', 'shooter']) {
      await troubled.enterAgain();
      await order(place);
      await skip(page, 1000);
      await loaded(page);
      await troubled.trouble(place, 1, isCalm);
      await troubled.trouble(place, 10, (id) => takesOver(id) && id > 10005);
    }
    await troubled.trouble('the end', 5, (id) => id <= 10005);
    await troubled.enterAgain();
  }

  try {
    await troubled.attach();
    const screens = await page.evaluate(() => globalThis.__PROBE__?.screens?.() ?? []);
    for (let times = 0; times < 5; times++) {
      await troubled.trouble('the main screen', 5, isCalm);
      await troubled.hearHonestData();
      heaps.push(await troubled.heap());
    }
    await scenes();
    for (let turn = 1; troubled.sent < count; turn++) {
      await visit(screens[(turn + SITTING * Number(seed)) % screens.length]);
      if (turn % SITTING === 0) await (turn % (4 * SITTING) ? troubled.enterAgain() : scenes());
    }
  } finally {
    const faults = [
      ...troubled.findings.lines,
      ...world.errors.filter((line) => /^Server: \w*Error/.test(line)),
    ];
    tell(
      `The client, ${troubled.sent} frames, ${troubled.ids.size} of ${replies.size} replies heard`,
      heaps,
      faults,
    );
    await world.end();
  }
}

await server(side === 'client' ? LEARNED : Number(frames));
if (side !== 'server') await client(Number(frames));
process.exit();
