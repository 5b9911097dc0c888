/**
 * The server under load, and under kills: figures to read, no test.
 * `PORT=8081 npx tsx tests/bench/server.ts [load | kills]`
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { part } from '../../server/core/part';
import { prove } from '../../server/core/proof';
import { records } from '../../server/core/sheets';
import { World } from '../../server/core/World';
import { give, kindOf } from '../../server/features/items/bag';
import { GeneralBaseVo } from '../../src/config/heroes';
import { BaseItemVo, EquipmentVo } from '../../src/config/items';
import { Rqst12602 } from '../../src/protocol/operator';
import { Rqst10002, Rspd10002, Rspd10700 } from '../../src/protocol/player';
import { StruckReward } from '../../src/protocol/records';
import { Rqst11200, Rspd11200 } from '../../src/protocol/tasks';
import { MoneyTypeEnum } from '../../src/protocol/things';
import { type Account, TestClient } from '../helpers/client';
import { address, finish, folder, spread, start } from './running';

const SAVED = 2000;
const PLAYING = 500;
const STATE_BYTES = 30_000;
const SECONDS = 10;
const KILLS = 40;

const ballast = part('ballast', () => ({ rows: [] as object[] }));

/** Creates players with 200 things in the bag, padded to a realistic size. */
function settle(count: number): Account[] {
  const world = new World(folder, 1);
  const things = [
    ...records(GeneralBaseVo).slice(0, 40),
    ...records(EquipmentVo).slice(0, 60),
    ...records(BaseItemVo).slice(0, 100),
  ].map(({ id }) => new StruckReward({ type: kindOf(id), id, num: 1 }));
  const accounts = Array.from({ length: count }, (_, at) => {
    const player = world.addPlayer({ uid: `u${at}`, sid: 's59', name: `p${at}`, sex: 1 });
    give(player, things);
    const { rows } = ballast(player);
    for (let size = JSON.stringify(player.shelf.parts).length; size < STATE_BYTES; size += 30)
      rows.push({ id: size, lv: 10, num: 10 });
    const { time, sign } = prove(world, 'login', player.uid);
    return { username: player.uid, ftime: time, sign };
  });
  world.close();
  return accounts;
}

const earn = (client: TestClient) => client.ask(new Rqst12602(MoneyTypeEnum.GOLD, 1), Rspd10700);

/** Every request changes its player. */
async function load() {
  const accounts = settle(SAVED);
  const begun = performance.now();
  const stop = await start();
  console.log(`Ready after ${Math.round(performance.now() - begun)} ms with ${SAVED} players`);
  const clients: TestClient[] = [];
  for (const account of accounts.slice(0, PLAYING)) {
    const client = await TestClient.play(address, account, '');
    await client.ask(new Rqst11200(), Rspd11200);
    clients.push(client);
  }
  const times: number[] = [];
  const first = performance.now();
  await Promise.all(
    clients.map(async (client, at) => {
      for (let second = 0; second < SECONDS; second++) {
        await sleep(Math.max(0, first + 1000 * (second + at / PLAYING) - performance.now()));
        const asked = performance.now();
        await earn(client);
        times.push(performance.now() - asked);
      }
    }),
  );
  console.log(`${PLAYING} clients: ${spread(times)}`);
  await stop('SIGTERM');
}

async function kills() {
  const [account] = settle(1);
  /** When each amount of gold was confirmed. */
  const confirmed = new Map<number, number>();
  let [killed, worst] = [0, 0];
  for (let round = 0; round <= KILLS; round++) {
    const stop = await start();
    const client = await TestClient.play(address, account, '');
    const { gold } = await client.ask(new Rqst10002(), Rspd10002);
    worst = Math.max(worst, killed - (confirmed.get(gold + 1) ?? killed));
    confirmed.clear();
    for (const end = Date.now() + 500 + Math.random() * 200; Date.now() < end; await sleep(2))
      confirmed.set((await earn(client)).moneylist[0].value, Date.now());
    killed = Date.now();
    await stop('SIGKILL');
  }
  console.log(`${KILLS} kills: at worst the last ${worst} ms were lost`);
}

await (process.argv[2] === 'kills' ? kills() : load());
finish();
