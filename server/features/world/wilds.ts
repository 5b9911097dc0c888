/**
 * Ordinary maps, where each player has monsters of their own to practise on. The client strikes them without telling
 * the server, so they are never beaten: they stroll about, and now and then one leaves and another comes.
 */
import { StageMonsterVo } from '../../../src/config/battle';
import { idList, StruckSceneMon } from '../../../src/protocol/records';
import { MonsterKind, Rspd10102, Rspd10106, Rspd10107 } from '../../../src/protocol/scene';
import type { Player } from '../../core/Player';
import { onSecond } from '../../core/registry';
import { records } from '../../core/sheets';
import { isBarred } from './godGenerals';
import { type GameMap, placeOf, populate } from './scene';

const ORDINARY = 0;
const HEALTH = 100;
/** Seconds after which the monster of a place makes room for the next. */
const STAY = 12;

/** An id encodes the place and its respawn count, so nothing needs saving. */
function monsterAt({ mon_pos }: GameMap, place: number, now: number): StruckSceneMon {
  const kinds = records(StageMonsterVo);
  const turn = Math.floor((now + place) / STAY) % kinds.length;
  const [x, y] = mon_pos[place];
  return new StruckSceneMon({
    id: 1 + place + turn * mon_pos.length,
    prototype_id: kinds[(place + turn) % kinds.length].res,
    mon_type: MonsterKind.MONSTER,
    hp: HEALTH,
    hp_lim: HEALTH,
    x,
    y,
  });
}

/** They keep away from a god general: hunting them, the player's figure would leave him behind. */
const monstersOn = (map: GameMap, player: Player) =>
  map.type === ORDINARY && !isBarred(player, map.id)
    ? map.mon_pos.map((_, place) => monsterAt(map, place, player.world.clock.now()))
    : [];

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
  for (const { id, x, y } of monsters)
    if (Math.random() < 0.25) player.send(new Rspd10102({ id, x: x + aside(), y: y + aside() }));
});
