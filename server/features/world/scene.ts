/** The map that a player is on, and who else is seen there. Where people stand is not kept across a restart. */
import { outlineOf, planOf } from '../../../sample/maps/plan';
import { sharedTips } from '../../../src/config/sharedTips';
import { MapBaseVo } from '../../../src/config/world';
import { pack, type Readable } from '../../../src/formats/record';
import { MapGridEnum, type WalkGrid } from '../../../src/formats/walkGrid';
import { FULL_HEALTH } from '../../../src/protocol/battlefield';
import { StruckSceneUser } from '../../../src/protocol/records';
import {
  LookKind,
  MapTypeEnum,
  Rqst10100,
  Rqst10101,
  Rqst10118,
  Rspd10100,
  Rspd10101,
  Rspd10103,
  Rspd10104,
  Rspd10110,
  type StruckSceneMon,
} from '../../../src/protocol/scene';
import { derived } from '../../core/derived';
import { Link } from '../../core/Link';
import type { Player } from '../../core/Player';
import type { Random } from '../../core/Random';
import { command, NotDone, on, onLink, onSecond, Refusal } from '../../core/registry';
import { type Noted, recordOf, rowsOf } from '../../core/sheets';
import type { World } from '../../core/World';
import { lookOf, worn } from '../account/looks';
import { wealth } from '../account/money';
import { standing } from '../account/player';
import { strengthOf } from '../heroes/heroes';
import { did } from '../hud/deeds';

export type GameMap = Noted<MapBaseVo>;

/** Where a player stands, for as long as the connection that entered there lasts. */
interface Place {
  map: GameMap;
  link: Link;
  /** The battle server runs a map several times over: only those of one room meet. */
  room: number;
  crowd: Crowd;
  x: number;
  y: number;
  /** The other players whom the client knows of. */
  seen: Set<number>;
}

/** Those who meet on a map. Whoever has left is only taken out when somebody next looks. */
type Crowd = Set<Player>;

const FIRST_MAP = 1;
/** The most others whom a client is shown: a list of twice as many would fit into no message. */
const MOST_SEEN = 500;

const places = new WeakMap<Player, Place>();
const crowds = new WeakMap<World, Map<string, Crowd>>();

/** What a feature puts on a map for a player who enters: people beside the real players, monsters, drops. */
type Dwellers = (player: Player, map: GameMap) => { users?: StruckSceneUser[]; monsters?: StruckSceneMon[] };

const dwellers: Dwellers[] = [];

export const populate = (source: Dwellers) => dwellers.push(source);

/** What a mode changes of a player's record on its own map, such as health and state. */
export const appearances: ((player: Player) => Partial<StruckSceneUser> | undefined)[] = [];

/** Hooks that may redirect a travelling player to another map, or refuse the journey. */
export const detours: ((player: Player, mapId: number) => number | undefined)[] = [];

const grids = new Map<number, WalkGrid>();

export function isWalkable({ id }: GameMap, x: number, y: number): boolean {
  if (!grids.has(id))
    grids.set(id, planOf(outlineOf(rowsOf('map').find((row) => Number(row.id) === id)!)).grid);
  const cell = grids.get(id)?.[y]?.[x];
  return cell !== undefined && !(cell & MapGridEnum.OBSTACLE);
}

/** A random cell on the map's road, between two of its places, since those are occupied. */
export function somewhereOn(map: GameMap, random: Random): readonly number[] {
  const { mon_pos } = map;
  const at = random.between(0, mon_pos.length - 1);
  const [x, y] = mon_pos[at].map((from, axis) => Math.round((from + mon_pos.at(at - 1)![axis]) / 2));
  return isWalkable(map, x, y) ? [x, y] : mon_pos[at];
}

export interface Spot {
  x: number;
  y: number;
}

/** The distance in cells, a diagonal step counting as one. */
export const stepsBetween = (a: Spot, b: Spot) => Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));

/** The player's place, when it is on this map of the battle server. */
export function placeOn(player: Player, mapId: number): Place | undefined {
  const place = placeOf(player);
  return place?.link.route === 'cross' && place.map.id === mapId ? place : undefined;
}

export function placeOf(player: Player): Place | undefined {
  const place = places.get(player);
  return place && player[place.link.route] === place.link ? place : undefined;
}

/** What others see of a player wherever they stand. */
const figureOf = derived(
  (player) =>
    new StruckSceneUser({
      playerid: player.id,
      nickname: player.name,
      lv: wealth(player).lv,
      power: strengthOf(player).power,
      hp: FULL_HEALTH,
      vip: standing(player).vip,
      ...lookOf(player),
    }),
);

/** What the others were last shown. On a full map most haven't changed when the next one comes. */
const shown = new WeakMap<Player, { figure: StruckSceneUser; user: StruckSceneUser }>();

/** The player as others see them. */
export function sceneUserOf(player: Player): StruckSceneUser {
  const { x = 0, y = 0 } = placeOf(player) ?? {};
  const figure = figureOf(player);
  const changes = appearances.map((source) => source(player)).filter((change) => change !== undefined);
  const last = shown.get(player);
  if (!changes.length && last?.figure === figure && last.user.x === x && last.user.y === y) return last.user;
  const user = Object.assign(new StruckSceneUser(figure), { x, y }, ...changes);
  if (!changes.length) shown.set(player, { figure, user: pack(user) });
  return user;
}

/** All on one map: of the same game server, or of any on the battle server. */
function crowdOf({ world, sid }: Player, route: Place['link']['route'], map: GameMap, room: number): Crowd {
  const all = crowds.get(world) ?? new Map<string, Crowd>();
  const key = [route === 'cross' ? route : sid, map.id, room].join();
  const crowd = all.get(key) ?? new Set();
  crowds.set(world, all.set(key, crowd));
  return crowd;
}

/** The other players on the same map. */
export function companyOf(player: Player): Player[] {
  const crowd = placeOf(player)?.crowd;
  const company: Player[] = [];
  for (const other of crowd ?? []) {
    if (placeOf(other)?.crowd !== crowd) crowd?.delete(other);
    else if (other !== player) company.push(other);
  }
  return company;
}

/** Sends to the player and to everybody on the same map. */
export function tellMap(player: Player, reply: Readable) {
  const here = placeOf(player);
  if (here) Link.sendAll([here.link, ...companyOf(player).map((other) => placeOf(other)!.link)], reply);
}

/** Shows the player the map that they are on, with everybody on it: at the start, and after every fight. */
export function enterScene(player: Player) {
  const place = placeOf(player);
  if (place?.link.route === 'cross') enterMap(player, place.map.id, 'cross', place.room);
  else enterWorld(player);
}

/** Puts the player on the map of the world where they were last. */
export function enterWorld(player: Player) {
  enterMap(player, recordOf(MapBaseVo, standing(player).scene) ? standing(player).scene : FIRST_MAP);
}

/** Puts the player on a map, at its place of arrival unless they are there already. */
export function enterMap(player: Player, id: number, route: 'main' | 'cross' = 'main', room = 0) {
  const map = recordOf(MapBaseVo, id);
  const link = player[route];
  if (!map || !link) return;
  const before = placeOf(player);
  const [x, y] = before?.map === map ? [before.x, before.y] : map.brithPos;
  const place: Place = { map, link, room, crowd: crowdOf(player, route, map, room), x, y, seen: new Set() };
  put(player, place);
  player.world.onFailure(() => put(player, before));
  if (route === 'main') standing(player).scene = id;
  const company = companyOf(player).slice(0, MOST_SEEN);
  const added = dwellers.map((source) => source(player, map));
  place.seen = new Set(company.map((other) => other.id));
  link.send(
    new Rspd10101({
      map_id: id,
      SceneUser: [...[player, ...company].map(sceneUserOf), ...added.flatMap(({ users = [] }) => users)],
      SceneMon: added.flatMap(({ monsters = [] }) => monsters),
    }),
  );
  player.world.afterwards(() => showNewcomer(player, company));
}

function put(player: Player, place?: Place) {
  if (!place) return places.delete(player);
  place.crowd.add(player);
  return places.set(player, place);
}

/** Shows a player who has arrived to those of the others who don't see them yet. */
function showNewcomer(player: Player, company: Player[]) {
  const watchers = company
    .flatMap((other) => placeOf(other) ?? [])
    .filter(({ seen }) => !seen.has(player.id));
  for (const { seen } of watchers) seen.add(player.id);
  const reply = new Rspd10103({ playerdata: [sceneUserOf(player)] });
  Link.sendAll(
    watchers.map(({ link }) => link),
    reply,
  );
}

/** Teleports the player on their map. They re-enter it, so that the others see the jump. */
export function relocate(player: Player, [x, y]: readonly number[]) {
  const place = placeOf(player);
  if (!place) return;
  Object.assign(place, { x, y });
  for (const other of companyOf(player)) {
    const there = placeOf(other)!;
    if (there.seen.delete(player.id)) there.link.send(new Rspd10104({ playerid: player.id }));
  }
  enterScene(player);
}

/** Changes a look by its `LookKind`, for everybody to see. */
export function wear(player: Player, type: number, value: number) {
  if (type === LookKind.BODY) worn(player).skin = value;
  if (type === LookKind.WING) worn(player).wing_stage = standing(player).wing_stge = value;
  if (type === LookKind.MOUNT) worn(player).month_state = standing(player).mounts_stage = value;
  if (type === LookKind.TITLE) standing(player).title_id = value;
  tellMap(player, new Rspd10110({ playerid: player.id, sex: player.state.sex, type, value }));
}

/** Sends a player who has entered and left their map. */
function lookAround(player: Player) {
  const place = placeOf(player);
  if (!place) return;
  const company = companyOf(player).slice(0, MOST_SEEN);
  const here = new Set(company.map(({ id }) => id));
  const playerdata = company.filter(({ id }) => !place.seen.has(id)).map(sceneUserOf);
  if (playerdata.length) place.link.send(new Rspd10103({ playerdata }));
  for (const playerid of place.seen) if (!here.has(playerid)) place.link.send(new Rspd10104({ playerid }));
  place.seen = here;
}

on(Rqst10101, enterScene);

on(Rqst10118, (player, { map_id }) => {
  const map = recordOf(MapBaseVo, map_id);
  if (map?.type !== MapTypeEnum.ASSIST) return;
  if (wealth(player).lv < map.lv) throw new Refusal(sharedTips.OPENS_AT_LEVEL, map.lv);
  did(player, `travel_map(${map_id})`);
  enterMap(player, detours.map((detour) => detour(player, map_id)).find(Boolean) ?? map_id);
});

// Movement is frequent and affects no other state, so it skips the `onSettle` hooks.
onLink(Rqst10100, (link, { type, x, y }) => {
  const { player } = link;
  const place = player && placeOf(player);
  if (place?.link !== link || link.route !== 'cross' || !isWalkable(place.map, x, y)) return;
  Object.assign(place, { x, y });
  tellMap(player!, new Rspd10100({ playerid: player!.id, type, x, y }));
});

onSecond((player) => {
  // A player who has lost the battle server's connection returns to the world.
  if (places.get(player)?.link.route === 'cross' && !player.cross)
    player.world.act(player, () => enterScene(player));
  else lookAround(player);
});

command('map 20', 'Puts the player on a map of the world, whatever its level', (player, [id]) => {
  if (!recordOf(MapBaseVo, Number(id))) throw new NotDone(`There is no map "${id}"`);
  enterMap(player, Number(id));
});
command('wear 3 10', 'A look: 1 body, 2 wing, 3 mount, 4 title', (player, [type, value]) =>
  wear(player, Number(type) || 0, Number(value) || 0),
);
