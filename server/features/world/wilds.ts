/**
 * Ordinary maps, where each player has monsters of their own to practise on. The client strikes them without telling
 * the server, so they are never beaten: they stroll about, and now and then one leaves and another comes.
 */
import { StageMonsterVo } from '../../../src/config/battle';
import { idList } from '../../../src/protocol/records';
import { MonsterKind, Rspd10102, Rspd10106, Rspd10107, StruckSceneMon } from '../../../src/protocol/scene';
import type { Player } from '../../core/Player';
import { onSecond } from '../../core/registry';
import { records } from '../../core/sheets';
import { isBarred } from './godGenerals';
import { type GameMap, isWalkable, placeOf, populate } from './scene';

const ORDINARY = 0;
const HEALTH = 100;
/** Seconds after which the monster of a place makes room for the next. */
const STAY = 12;
/** `distance`: in cells, from where the player arrives. */
const GUARDS = { count: 3, distance: 4, firstId: 10_000 };

/** An id encodes the place and its respawn count, so nothing needs saving. */
function monsterAt({ mon_pos }: GameMap, place: number, now: number): StruckSceneMon {
  const turn = Math.floor((now + place) / STAY) % kinds.length;
  return monster(1 + place + turn * mon_pos.length, place + turn, MonsterKind.MONSTER, mon_pos[place]);
}

/**
 * A god general's guards close in from all sides. The client plays them by itself: they come to the player, so that the
 * hunt stays where he waits.
 */
function guardsOn(map: GameMap): StruckSceneMon[] {
  const [x, y] = map.brithPos;
  const ring = Array.from({ length: 12 }, (_, hour) => {
    const angle = (hour * Math.PI) / 6;
    return [x + GUARDS.distance * Math.cos(angle), y + GUARDS.distance * Math.sin(angle)].map(Math.round);
  }).filter(([col, row]) => isWalkable(map, col, row));
  return Array.from({ length: GUARDS.count }, (_, at) => {
    const cell = ring[Math.floor((at * ring.length) / GUARDS.count)];
    return monster(GUARDS.firstId + at, at, MonsterKind.VIRTUAL, cell);
  });
}

const kinds = records(StageMonsterVo);

const monster = (id: number, kind: number, mon_type: number, [x, y]: readonly number[]) =>
  new StruckSceneMon({
    id,
    prototype_id: kinds[kind % kinds.length].res,
    mon_type,
    hp: HEALTH,
    hp_lim: HEALTH,
    x,
    y,
  });

function monstersOn(map: GameMap, player: Player): StruckSceneMon[] {
  if (map.type !== ORDINARY) return [];
  if (isBarred(player, map.id)) return guardsOn(map);
  return map.mon_pos.map((_, place) => monsterAt(map, place, player.world.clock.now()));
}

/** The ids that a client knows of. */
const shown = new WeakMap<Player, number[]>();

populate((player, map) => {
  const monsters = monstersOn(map, player);
  shown.set(
    player,
    monsters.map(({ id }) => id),
  );
  return { monsters };
});

onSecond((player) => {
  const map = placeOf(player)?.map;
  const monsters = map ? monstersOn(map, player) : [];
  if (!monsters.length) return;
  const before = shown.get(player) ?? [];
  const ids = monsters.map(({ id }) => id);
  const monidlist = idList(before.filter((id) => !ids.includes(id)));
  shown.set(player, ids);
  player.send(new Rspd10107({ monidlist }));
  player.send(new Rspd10106({ mondata: monsters.filter(({ id }) => !before.includes(id)) }));
  // The cells around a monster's place are always walkable. Strolls don't use the player's random sequence.
  const aside = () => Math.floor(Math.random() * 3) - 1;
  for (const { id, mon_type, x, y } of monsters)
    if (mon_type === MonsterKind.MONSTER && Math.random() < 0.25)
      player.send(new Rspd10102({ id, x: x + aside(), y: y + aside() }));
});
