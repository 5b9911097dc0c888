/**
 * The server under load, and under kills: figures to read, no test.
 * `npm run bench server [load | kills] [clients]`
 */
import { setTimeout as sleep } from 'node:timers/promises';
import { loadFeatures } from '../../server/core/features';
import { part } from '../../server/core/part';
import { prove } from '../../server/core/proof';
import { records } from '../../server/core/sheets';
import { makeVeteran } from '../../server/core/veteran';
import { World } from '../../server/core/World';
import { give, kindOf } from '../../server/features/items/bag';
import { GeneralBaseVo } from '../../src/config/heroes';
import { BaseItemVo, EquipmentVo } from '../../src/config/items';
import type { PacketBase } from '../../src/formats/PacketBase';
import { Rqst13800, Rspd13800 } from '../../src/protocol/arena';
import { Rqst10111, Rspd10200 } from '../../src/protocol/battle';
import { Channel, Rqst10300, Rqst10301, Rspd10300 } from '../../src/protocol/chat';
import { Rqst13601, Rspd13601 } from '../../src/protocol/legion';
import { Rqst10003, Rspd10003 } from '../../src/protocol/login';
import { Rqst12602 } from '../../src/protocol/operator';
import { Rqst10002, Rspd10002, Rspd10700 } from '../../src/protocol/player';
import { RankType, Rqst12300, Rspd12300 } from '../../src/protocol/rankings';
import { StruckReward } from '../../src/protocol/records';
import { Rqst10101, Rqst13000, Rspd10101 } from '../../src/protocol/scene';
import { MoneyTypeEnum } from '../../src/protocol/things';
import { type Account, TestClient } from '../helpers/client';
import { address, finish, folder, spread, start, workOf } from './running';

const SAVED = 2000;
const PLAYING = Number(process.argv[3] ?? 500);
const STATE_BYTES = 30_000;
/** Each client makes a request a second. */
const SECONDS = 24;
const KILLS = 40;

const ballast = part('ballast', () => ({ rows: [] as object[] }));

/** Creates players with 200 things in the bag, padded to a realistic size. The first ones are veterans. */
async function settle(count: number, veterans = 0): Promise<Account[]> {
  await loadFeatures();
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
    player.state.day = world.clock.day();
    world.act(player, () => at < veterans && makeVeteran(player));
    const { time, sign } = prove(world, 'login', player.uid);
    return { username: player.uid, ftime: time, sign };
  });
  world.close();
  return accounts;
}

const earn = (client: TestClient) => client.ask(new Rqst12602(MoneyTypeEnum.GOLD, 1), Rspd10700);

/** This many rounds pass between two lines of a player. */
const TALK = 5;

type Step = [what: string, request: () => PacketBase, reply: Parameters<TestClient['next']>[0]];

/** What a player does in turn. Whoever chats hears the answer to the next question behind their own line. */
const round: Step[] = [
  ['money', () => new Rqst12602(MoneyTypeEnum.GOLD, 1), Rspd10700],
  ['scene', () => new Rqst10101(), Rspd10101],
  ['fight', () => new Rqst13000(), Rspd10200],
  ['end of a fight', () => new Rqst10111(), Rspd10101],
  ['chat', () => new Rqst10301(Channel.LOCAL, 'Is the ferry late again?', []), Rspd10003],
  ['ranking', () => new Rqst12300(RankType.POWER), Rspd12300],
  ['arena', () => new Rqst13800(), Rspd13800],
  ['legions', () => new Rqst13601(), Rspd13601],
];

async function load() {
  const accounts = await settle(SAVED, PLAYING);
  const begun = performance.now();
  const stop = await start();
  console.log(`Ready after ${Math.round(performance.now() - begun)} ms with ${SAVED} players`);
  const clients: TestClient[] = [];
  for (const account of accounts.slice(0, PLAYING)) {
    const client = await TestClient.play(address, account, '');
    await client.ask(new Rqst10101(), Rspd10101);
    await client.ask(new Rqst10300(Channel.LOCAL), Rspd10300);
    clients.push(client);
  }
  const times = new Map(round.map(([what]) => [what, [] as number[]]));
  const before = workOf(stop.pid);
  const first = performance.now();
  await Promise.all(
    clients.map(async (client, at) => {
      for (let second = 0; second < SECONDS; second++) {
        await sleep(Math.max(0, first + 1000 * (second + at / PLAYING) - performance.now()));
        const turn = second + at;
        // Few have something to say each time.
        const isSilent =
          round[turn % round.length][0] === 'chat' && turn % (TALK * round.length) > round.length;
        const [what, request, reply] = round[isSilent ? 0 : turn % round.length];
        client.takeAll();
        const asked = performance.now();
        client.send(request());
        if (reply === Rspd10003) client.send(new Rqst10003());
        await client.next(reply);
        times.get(what)!.push(performance.now() - asked);
      }
    }),
  );
  for (const [what, some] of times) console.log(`${what.padEnd(16)}${spread(some)}`);
  const all = [...times.values()].flat();
  console.log(`${PLAYING} clients: ${spread(all)}`);
  console.log(`The server worked ${((workOf(stop.pid) - before) / all.length).toFixed(2)} ms a request`);
  await stop('SIGTERM');
}

async function kills() {
  const [account] = await settle(1);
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
