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
/** A new server opens every so many days; the last but one on the day on which this world began, as does an only one. */
const DAYS_BETWEEN = 2;
const OPENING_HOUR = 10 * HOUR;

const calendar = part('servers', () => ({
  firstDay: 0,
  /** Whether the clock has gone on to a third day from there. */
  isSure: false,
  /** While that day lies ahead: the first of those that pass instead. */
  earlier: 0,
  opened: {} as Record<string, number>,
}));
const rows = rowsOf('~servers');

export interface GameServer {
  sid: string;
  name: string;
  state: number;
  openTime: number;
}

/**
 * The day on which this world began. When it lies ahead, either it was noted down by a wrong clock, or the clock is wrong
 * now. A clock that goes on to a third day is taken for right. The first day of such a clock stays until another one has
 * gone as far, or a short leap would cost the players their first week.
 */
function firstDayOf(world: World): number {
  const own = calendar(world);
  const today = world.clock.day();
  own.firstDay ||= today;
  if (today >= own.firstDay) {
    own.earlier = 0;
    own.isSure ||= today > own.firstDay + 1;
  } else if (!own.earlier || today < own.earlier) own.earlier = today;
  else if (today > own.earlier + 1) own.firstDay = own.earlier;
  return own.isSure ? own.firstDay : own.earlier || own.firstDay;
}

export function serverOf(world: World, sid: string): GameServer | undefined {
  const place = rows.findIndex(({ number }) => `s${number}` === sid);
  const row = rows[place];
  if (!row) return undefined;
  const ahead = place - Math.max(0, rows.length - 2);
  const day = firstDayOf(world) + (ahead > 0 ? ahead : ahead * DAYS_BETWEEN);
  const moved = calendar(world).opened[sid];
  const openTime = moved ?? world.clock.startOf(day, ahead ? OPENING_HOUR : 0);
  // Midnight may come again, as in another time zone: what the world began with stays open, unless an operator moved it.
  const hasBegun = ahead <= 0 && moved === undefined;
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
