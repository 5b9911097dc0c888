/** Logins to the battle and chat servers that game servers share. Here one process plays all three. */
import {
  Rqst10307,
  Rqst10308,
  Rqst10401,
  Rspd10307,
  Rspd10308,
  Rspd10400,
  Rspd10401,
} from '../../../src/protocol/crossServer';
import type { Link } from '../../core/Link';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { isProven, prove } from '../../core/proof';
import { on, onLink } from '../../core/registry';
import { endFight } from '../battle/battle';
import { enterMap, enterWorld } from '../world/scene';

/** Seconds for which a token is valid. */
const TOKEN_LIFE = 30;

/** The map that the player is going to on the battle server. `turn` is signed into the token, so that it works once. */
const crossing = part('crossing', () => ({ map: 0, room: 0, turn: 0, until: 0 }));

/** Sends a player's client over to the battle server. */
export function cross(player: Player, mapid: number, room = 1) {
  const turn = crossing(player).turn + 1;
  const until = player.world.clock.now() + TOKEN_LIFE;
  Object.assign(crossing(player), { map: mapid, room, turn, until });
  const { time, sign } = prove(player.world, 'cross', `${player.id}/${turn}`);
  player.send(new Rspd10400({ ...player.main?.address, token: `${time}-${sign}`, mapid }));
}

/** Returns the player to the game server. */
export function crossBack(player: Player) {
  player.cross?.close();
  enterWorld(player);
}

onLink(Rqst10401, (link, { playerid, token }) => {
  if (link.player || link.account) return;
  const { world } = link;
  const player = world.player(playerid);
  const [time, sign = ''] = token.split('-');
  const own = player && crossing(player);
  const isGood =
    own &&
    world.clock.now() <= own.until &&
    isProven(world, 'cross', `${playerid}/${own.turn}`, Number(time), sign);
  if (!isGood || !player.main) return;
  own.turn++;
  join(link, 'cross', player);
  link.send(new Rspd10401());
  // The new map ends a fight that was begun on the way here.
  endFight(player);
  world.act(player, () => enterMap(player, own.map, 'cross', own.room));
});

on(Rqst10307, (player) => {
  const { time, sign } = prove(player.world, 'chat', String(player.id));
  player.send(new Rspd10307({ ...player.main?.address, time, sign }));
});

onLink(Rqst10308, (link, { playerid, time, sign }) => {
  // Only a player who is online can join, with the token from the game server.
  const player = link.world.player(playerid);
  if (!player?.main || link.player || !isProven(link.world, 'chat', String(playerid), time, sign)) return;
  join(link, 'chat', player);
  link.send(new Rspd10308());
});

function join(link: Link, route: 'cross' | 'chat', player: Player) {
  player[route]?.close();
  link.player = player;
  link.route = route;
  player[route] = link;
}
