/** Hostile requests on all three connections of a server of its own, from strangers, a newcomer and a veteran. */
import { rmSync } from 'node:fs';
import { createContext, Script } from 'node:vm';
import type { Link } from '../../../server/core/Link';
import type { Player } from '../../../server/core/Player';
import { prove } from '../../../server/core/proof';
import { commands, linkHandlers, playerHandlers } from '../../../server/core/registry';
import { wealth } from '../../../server/features/account/money';
import { peopleOf } from '../../../server/features/account/people';
import { endFight } from '../../../server/features/battle/battle';
import { bag, LARGEST_STACK } from '../../../server/features/items/bag';
import { DAY } from '../../../src/basics/seconds';
import type { Route } from '../../../src/formats/PacketBase';
import { Rqst13801 } from '../../../src/protocol/arena';
import { Rqst10800 } from '../../../src/protocol/bag';
import { Channel, Rqst10301 } from '../../../src/protocol/chat';
import { Rqst10308, Rqst10401, Rspd10308, Rspd10400, Rspd10401 } from '../../../src/protocol/crossServer';
import { Rqst11700 } from '../../../src/protocol/mail';
import { Rspd11800 } from '../../../src/protocol/player';
import { Rqst11600 } from '../../../src/protocol/redPackets';
import { belongingsOf, gains, isGift, MOST_GIFTS } from '../../helpers/belongings';
import { TestClient } from '../../helpers/client';
import { startGame } from '../../helpers/gameServer';
import { Findings, headOf } from './Findings';
import { type Forger, frameWith, requests } from './Forger';

/** Frames that one visitor sends before the next one comes, and the seconds that pass between them. */
const VISIT = 500;
const PAUSE = 2 * 3600;
const DAMAGED = 0.2;
/** What one player does over and over, and how often. */
const FLOODS = ['pay 28', 'grant 11100 20', 'packet 4'];
const FLOOD = 5000;
/** This many at once, before the answers are read. */
const BURST = 100;
/** What a bystander can do at any time, whatever the others do. */
const EVERYDAY = [new Rqst10301(Channel.LOCAL, '早', []), new Rqst13801()];
/** What the flooder then asks for, and the milliseconds of work that it may cost everybody else. */
const COSTLY = [new Rqst10800(), new Rqst11600(), new Rqst11700()];
const MOST_WORK = 500;
/** Seconds by which the clock is wrong for a moment. */
const LEAP = 365 * DAY;
/** Milliseconds after which a request counts as endless. */
const ENDLESS = 20_000;
/** Bytes that a player's saved state may reach. */
const LARGEST_STATE = 500_000;
/** Requests that spend a host's real-money balance, and so may give goods without a price in the game. */
const PAID = [14502, 14504];

interface Visitor {
  name: string;
  /** Without a role they stay before the login, or, with an account, before the role's creation. */
  has: 'nothing' | 'account' | 'role';
  /** Developer commands before each visit; the first time also those of `begins`. */
  commands?: string[];
  begins?: string[];
  route?: Route;
}

const veteran: Visitor = { name: '老油条', has: 'role', begins: ['veteran', 'legion lead'] };
const VISITORS: Visitor[] = [
  { ...veteran, commands: ['mail 2 7 0*1*100', 'applicants 2', 'packet 1', 'boss 1'] },
  { name: '路人', has: 'nothing' },
  { name: '愣头青', has: 'role' },
  { ...veteran, commands: ['battlefield'], route: 'cross' },
  { ...veteran, commands: ['grant gold 100000', 'openday 3', 'merge 1'] },
  { name: '无名氏', has: 'account' },
  { ...veteran, commands: ['shooter'], route: 'cross' },
  { ...veteran, route: 'chat' },
  { name: '大富翁', has: 'role', begins: ['veteran', 'grant gold 4294967295', 'legion join'] },
];

/** Returns what went wrong; in a round every visitor comes once. The forger learns from all that the server takes and says. */
export async function troubleServer(
  forger: Forger,
  frames: number,
  { visit = VISIT, flood = FLOOD, afterRound = () => {} } = {},
): Promise<string[]> {
  const game = await startGame(undefined, { requestsASecond: 1e6, isProxied: true });
  const { world } = game;
  const findings = new Findings();
  let cause = 'the start';
  const { error, warn } = console;
  console.error = console.warn = (fault) => findings.add(headOf(fault?.stack ?? String(fault)), cause);

  const order = (player: Player, line: string) => {
    const [name, ...words] = line.split(' ');
    commands.get(name)!.run(world, player, words);
  };

  async function come({ name, has, begins = [], commands = [], route = 'main' }: Visitor) {
    const { time, sign } = prove(world, 'login', name);
    const account = { username: name, ftime: time, sign };
    if (has !== 'role') {
      const client = await TestClient.connect(game.address);
      // An account of its own for every visit: the last one may have made a role.
      const username = `${name}${world.clock.now()}`;
      const proof = prove(world, 'login', username);
      if (has === 'account') await client.logIn({ username, ftime: proof.time, sign: proof.sign });
      return { clients: [client] };
    }
    const isNew = !world.playerOf(name, 's59');
    const main = await TestClient.play(game.address, account, name);
    const player = world.playerOf(name, 's59')!;
    endFight(player);
    for (const line of [...(isNew ? begins : []), ...commands]) order(player, line);
    if (route === 'main') return { player, clients: [main] };
    const second = await TestClient.connect(game.address);
    if (route === 'cross') {
      await second.ask(new Rqst10401(player.id, (await main.next(Rspd10400)).token), Rspd10401);
    } else {
      const proof = prove(world, 'chat', String(player.id));
      await second.ask(new Rqst10308(player.id, proof.time, proof.sign), Rspd10308);
    }
    return { player, clients: [second, main] };
  }

  const bystander = await come({ name: '旁观者', has: 'role', begins: ['veteran'] });
  const other = bystander.player!;

  /** Lets time pass, after which the bystander has an ordinary day. */
  async function pass(seconds: number) {
    world.clock.shift(seconds);
    world.passSecond();
    const [client] = bystander.clients;
    client.takeAll();
    for (const rqst of EVERYDAY) client.send(rqst);
    await client.settled();
    if (client.takeAll().some(({ id }) => id === Rspd11800.id)) findings.add('A bystander is refused', cause);
  }

  async function floodWith(line: string) {
    cause = `${flood} times "${line}"`;
    const { player, clients } = await come(VISITORS.at(-1)!);
    try {
      for (let sent = 0; sent < flood; sent++) {
        order(player!, line);
        if (sent % BURST) continue;
        await clients[0].settled();
        clients[0].takeAll();
      }
    } catch (fault) {
      findings.add(String(fault), cause);
    }
    const before = process.cpuUsage();
    for (const rqst of COSTLY) clients[0].send(rqst);
    await clients[0].settled();
    const { user, system } = process.cpuUsage(before);
    if (user + system > 1000 * MOST_WORK) findings.add('Others wait for one answer', cause);
    await pass(PAUSE);
    for (const fault of faultsOfState(player!)) findings.add(fault, cause);
    for (const one of clients) one.close();
  }

  async function stay(visitor: Visitor, count: number) {
    const { player, clients } = await come(visitor);
    const [client] = clients;
    for (const link of world.links) if (link !== other.main) watchForLoops(link);
    const answered = [...linkHandlers.keys(), ...playerHandlers[visitor.route ?? 'main'].keys()];
    const people = [other, ...peopleOf(world, other.sid).slice(0, 5), ...(player ? [player] : [])];
    const othersBefore = belongingsOf(other);

    /** Returns whether the request gave something for free. */
    const send = async (frame: Uint8Array, onTaken?: () => void) => {
      const before = player && belongingsOf(player);
      client.sendBytes(frame);
      await client.settled();
      const heard = clients.flatMap((one) => one.takeAll());
      for (const { body } of heard) forger.learnReply(body.data);
      if (heard.length && !heard.some(({ id }) => id === Rspd11800.id)) onTaken?.();
      if (!before) return false;
      for (const fault of faultsIn(player)) findings.add(fault, cause);
      // Mostly the fight is over at once, so that the next request isn't refused for it.
      if (forger.random.fraction() < 0.7) world.guard(() => endFight(player));
      return isGift(before, belongingsOf(player));
    };

    let sent = 0;
    for (; sent < count && !client.isClosed; sent++) {
      const { random } = forger;
      const message = requests.get(random.pick(random.fraction() < 0.9 ? answered : [...requests.keys()]))!;
      const pieces = player ? Object.entries(bag(player).pieces) : [];
      const [instance, piece] = random.pick(pieces) ?? ['1', { id: 1 }];
      const { id, name } = random.pick(people);
      const values = forger.values(message, [instance, instance, piece.id, random.pick([id, id, name])]);
      const isDamaged = random.fraction() < DAMAGED;
      const frame = isDamaged ? forger.damage(frameWith(message, values)) : frameWith(message, values);
      cause = `${visitor.name}'s ${message.id} ${isDamaged ? Buffer.from(frame).toString('hex') : JSON.stringify(values)}`;
      let gifts = Number(await send(frame, () => isDamaged || forger.learn(message, values)));
      while (gifts && gifts < MOST_GIFTS && !PAID.includes(message.id) && (await send(frame))) gifts++;
      if (gifts === MOST_GIFTS) findings.add(`Request ${message.id} gives without end`, cause);
    }

    cause = `the visit of ${visitor.name}`;
    const lost = gains(belongingsOf(other), othersBefore);
    if (lost.length) findings.add(`A bystander has lost ${lost}`, cause);
    if (client.isClosed && !visitor.route) findings.add('The connection was closed', cause);
    if (player) for (const fault of faultsOfState(player)) findings.add(fault, cause);
    for (const one of clients) one.close();
    return sent;
  }

  try {
    for (const line of FLOODS) await floodWith(line);
    for (let turn = 0, left = frames; left > 0; turn++) {
      left -= await stay(VISITORS[turn % VISITORS.length], Math.min(visit, left));
      cause = 'a pause';
      await pass(PAUSE);
      if ((turn + 1) % VISITORS.length) continue;
      cause = 'a clock that was a year ahead';
      await pass(LEAP);
      await pass(-LEAP);
      afterRound();
    }
    if (!other.main) findings.add('A bystander was thrown out', cause);
  } finally {
    game.stop();
    rmSync(game.folder, { recursive: true });
    Object.assign(console, { error, warn });
  }
  return findings.lines;

  /** Runs handlers inside `vm`, whose time-out is the only way to interrupt an endless loop. */
  function watchForLoops(link: Link) {
    if (Object.hasOwn(link, 'receive')) return;
    const receive = link.receive.bind(link);
    link.receive = (data) => {
      watched.run = () => receive(data);
      try {
        call.runInContext(watched, { timeout: ENDLESS });
      } catch (fault) {
        throw new Error(`The server hangs or throws after ${cause}`, { cause: fault });
      }
    };
  }
}

const watched = createContext({});
const call = new Script('run()');

const isCount = (value: number, least: number, most: number) =>
  Number.isInteger(value) && value >= least && value <= most;

function* faultsIn(player: Player) {
  for (const [kind, amount] of Object.entries(wealth(player).money))
    if (!isCount(amount, 0, Number.MAX_SAFE_INTEGER)) yield `Money of kind ${kind} is ${amount}`;
  for (const { id, num } of Object.values(bag(player).pieces))
    if (!isCount(num, 1, LARGEST_STACK)) yield `The bag holds ${num} of ${id}`;
  if (Object.keys(Object.prototype).length) yield 'All objects have got a member';
}

function faultsOfState(player: Player): string[] {
  const faults: string[] = [];
  for (const keeper of [player, player.world])
    for (const [name, part] of keeper.shelf.parts) {
      const { length } = JSON.stringify(part, (key, value) => {
        if (typeof value === 'number' && !Number.isFinite(value)) faults.push(`${name}: ${key} is ${value}`);
        return value;
      });
      if (length > LARGEST_STATE) faults.push(`The part "${name}" grows beyond ${LARGEST_STATE} bytes`);
    }
  return faults;
}
