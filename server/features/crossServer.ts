/** The two servers that several game servers share, for battles and for chat. Here all three are one. */
import {
  Rqst10307,
  Rqst10308,
  Rqst10401,
  Rspd10307,
  Rspd10308,
  Rspd10400,
  Rspd10401,
} from '../../src/protocol/crossServer';
import type { Link } from '../core/Link';
import type { Player } from '../core/Player';
import { part } from '../core/part';
import { isProven, prove } from '../core/proof';
import { on, onLink } from '../core/registry';
import { enterMap } from './scene';

/** The map that waits for the player on the battle server. */
const crossing = part('crossing', () => ({ map: 0 }));

/** Sends a player's client over to the battle server. */
export function cross(player: Player, mapid: number) {
  const { time, sign } = prove(player.world, 'cross', String(player.id));
  const token = `${time}-${sign}`;
  crossing(player).map = mapid;
  player.send(new Rspd10400({ ...player.main?.address, token, mapid }));
}

onLink(Rqst10401, (link, { playerid, token }) => {
  const [time, sign = ''] = token.split('-');
  if (!join(link, 'cross', playerid, Number(time), sign)) return;
  link.send(new Rspd10401());
  const player = link.player!;
  link.world.act(player, () => enterMap(player, crossing(player).map, 'cross'));
});

on(Rqst10307, (player) => {
  const { time, sign } = prove(player.world, 'chat', String(player.id));
  player.send(new Rspd10307({ ...player.main?.address, time, sign }));
});

onLink(Rqst10308, (link, { playerid, time, sign }) => {
  if (join(link, 'chat', playerid, time, sign)) link.send(new Rspd10308());
});

/** Only who plays can join, with what the game server handed out. */
function join(link: Link, route: 'cross' | 'chat', id: number, time: number, sign: string): boolean {
  const player = link.world.player(id);
  if (!player?.main || link.player || !isProven(link.world, route, String(id), time, sign)) return false;
  player[route]?.close();
  link.player = player;
  link.route = route;
  player[route] = link;
  return true;
}
