/** The server-list service: sixty servers, all of them this one; each keeps roles of its own. */

import type { IncomingMessage } from 'node:http';
import { HOUR } from '../../../src/basics/seconds';
import { addressOf } from '../../core/local';
import { part } from '../../core/part';
import { services } from '../../core/registry';
import { rowsOf } from '../../core/sheets';
import type { World } from '../../core/World';

export const CLOSED = 0;
const NEW = 1;
const HOT = 2;

const PAGE = 20;
const OPENING_HOUR = 10 * HOUR;

const calendar = part('servers', () => ({
  /** The day on which this world began. */
  firstDay: 0,
  opened: {} as Record<string, number>,
}));
const rows = rowsOf('~servers');

export interface GameServer {
  sid: string;
  name: string;
  state: number;
  openTime: number;
}

export function serverOf(world: World, sid: string): GameServer | undefined {
  const row = rows.find(({ number }) => `s${number}` === sid);
  if (!row) return undefined;
  const own = calendar(world);
  own.firstDay ||= world.clock.day();
  // Days after the one on which the world began.
  const opens = Number(row.opens);
  const moved = own.opened[sid];
  const openTime = moved ?? world.clock.startOf(own.firstDay + opens, opens && OPENING_HOUR);
  // The clock may have been put back since: what the world began with stays open, unless an operator moved it.
  const hasBegun = opens <= 0 && moved === undefined;
  const isOpen = (hasBegun || world.clock.now() >= openTime) && !row.closed;
  const isNew = world.clock.dayOf(openTime) === world.clock.day();
  return { sid, name: row.name, openTime, state: isOpen ? (isNew ? NEW : HOT) : CLOSED };
}

/** Moves a server's opening, and with it everything that counts days from there. */
export function setOpenTime(world: World, sid: string, time: number) {
  calendar(world).opened[sid] = time;
}

services.set('/servers/index.php', (world, query, rq) => {
  const all = rows.map(({ number }) => serverOf(world, `s${number}`)!);
  const played = [...world.players]
    .filter(({ uid }) => uid === query.uid)
    .sort((a, b) => b.state.day - a.state.day)
    .flatMap((player) => all.filter(({ sid }) => sid === player.sid));
  const describe = (server: GameServer) => answer(server, rq);
  if (query.a === 'get_recommend_server_json') {
    const open = all.filter(({ state }) => state !== CLOSED);
    const best = describe(played[0] ?? open.at(-1) ?? all[all.length - 1]);
    return { ...best, sname: encodeURIComponent(best.sname), num: played.length + 1 };
  }
  if (query.a === 'get_server_info') {
    const pages: ReturnType<typeof answer>[][] = [];
    for (let end = all.length; end > 0; end -= PAGE)
      pages.push(
        all
          .slice(Math.max(0, end - PAGE), end)
          .reverse()
          .map(describe),
      );
    return {
      history_list: played.map(describe),
      server_list: [{ type_name: '山河 ', list: pages }],
    };
  }
  return {};
});

// The mini-games ask at an address of their own.
services.set('/index_h5.php', services.get('/servers/index.php')!);

/** The game's socket listens where this service does. */
function answer({ sid, name, state, openTime }: GameServer, rq: IncomingMessage) {
  const { ip, port } = addressOf(rq) ?? { ip: 'localhost', port: 80 };
  return {
    sid,
    sname: name,
    host: ip,
    port,
    state,
    open_time: openTime,
    opentime: openTime,
  };
}
