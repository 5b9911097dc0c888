/**
 * Many clients walk in one war zone: how long until a step has reached each of the others. Figures to read, no test.
 * `npm run bench battlefield [clients] [seconds]`
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { prove } from '../../server/core/proof';
import { World } from '../../server/core/World';
import { Rqst10100, Rspd10100 } from '../../src/protocol/scene';
import { enterBattlefield } from './client/crowd';
import { address, finish, folder, spread, start } from './running';

const [CLIENTS = 200, SECONDS = 10] = process.argv.slice(2).map(Number);
/** As often as the game tells where its player stands. */
const STEPS_A_SECOND = 2;
/** They pace up and down beside the place of arrival. */
const PATH = { x: 40, y: 57, length: 4 };
/** Milliseconds to wait for the arrival messages before the walk, and for the last steps after it. */
const REST = 2000;

/** When each step was sent, by player. Steps arrive in their order. */
const sent = new Map<number, number[]>();
const times: number[] = [];

function settle() {
  const world = new World(folder, 1);
  const players = Array.from({ length: CLIENTS }, (_, at) => {
    const { id, name, uid } = world.addPlayer({ uid: `u${at}`, sid: 's59', name: `p${at}`, sex: 1 });
    const { time, sign } = prove(world, 'login', uid);
    return { id, name, account: { username: uid, ftime: time, sign } };
  });
  world.close();
  return players;
}

/** One process hosts all clients, so it decodes only the player id of each message. */
async function arrive({ id, name, account }: ReturnType<typeof settle>[number]) {
  const { socket, send } = await enterBattlefield(address, account, name, id);
  const heard = new Map<number, number>();
  socket.on('message', (data: Buffer) => {
    const walker = data.readUInt16BE(2) === Rspd10100.id ? data.readUInt32BE(4) : id;
    const steps = sent.get(walker);
    if (walker === id || !steps) return;
    const step = heard.get(walker) ?? 0;
    heard.set(walker, step + 1);
    times.push(performance.now() - steps[step]);
  });
  return { id, send };
}

const players = settle();
const stop = await start();
const walkers: Awaited<ReturnType<typeof arrive>>[] = [];
for (const player of players) walkers.push(await arrive(player));
await sleep(REST);

const first = performance.now();
await Promise.all(
  walkers.map(async ({ id, send }, at) => {
    const steps: number[] = [];
    sent.set(id, steps);
    for (let step = 0; step < SECONDS * STEPS_A_SECOND; step++) {
      await sleep(Math.max(0, first + (1000 * (step + at / CLIENTS)) / STEPS_A_SECOND - performance.now()));
      steps.push(performance.now());
      send(new Rqst10100(0, PATH.x, PATH.y + (step % PATH.length)));
    }
  }),
);
await sleep(REST);
const due = CLIENTS * (CLIENTS - 1) * SECONDS * STEPS_A_SECOND;
console.log(`${CLIENTS} clients, ${times.length} of ${due} steps arrived: ${spread(times)}`);
await stop('SIGTERM');
finish();
