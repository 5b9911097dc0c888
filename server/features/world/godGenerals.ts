/** Drops: heroes and god generals who wait for a player on a map, one of a kind, and the fight with a god general. */
import { PassVo } from '../../../src/config/battle';
import { MapBaseVo, MonsterBaseVo } from '../../../src/config/world';
import { Rqst12614 } from '../../../src/protocol/operator';
import { StruckIdList, StruckMallList, StruckReward } from '../../../src/protocol/records';
import {
  DropKind,
  MapTypeEnum,
  Rqst10119,
  Rspd10106,
  Rspd10119,
  Rspd10120,
  Rspd10121,
  StruckSceneMon,
} from '../../../src/protocol/scene';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, onEnter, onNewDay } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { monsterSide } from '../../fight/sides';
import { wealth } from '../account/money';
import { standing } from '../account/player';
import { fight } from '../battle/battle';
import { needs, onOperator } from '../devtools/operator';
import { give } from '../items/bag';
import { detours, placeOf, populate } from './scene';

const FIGHT_MAP = 136;
const ROAD_IS_BARRED = 930;
const maps = { FIRST_IDLE: 1, HUNTING: 20 };
/** The monsters that are god generals, and where one stands in a fight. */
const KEEPERS = { from: 27000, to: 27999, pos: 8 };
/** By kind: the god general's strength and reward, as multiples of the player's stage. */
const challenges: Record<number, { strength: number; reward: number }> = {
  [DropKind.CHALLENGE]: { strength: 1, reward: 2 },
  [DropKind.SUPER_CHALLENGE]: { strength: 1.6, reward: 4 },
};

/** From this level on a god general bars a road every day, and this share of them are of the stronger kind. */
const AMBUSH = { level: 30, strong: 0.25 };

const drops = part('drops', () => ({
  /** The map of each drop, by its kind. */
  maps: {} as Record<number, number>,
  /** For a god general on the hunting slope: the idle map whose road he bars. */
  roads: {} as Record<number, number>,
}));

/** The map on which a drop of this kind waits; nothing when none does. */
export const dropMap = (player: Player, kind: number): number | undefined => drops(player).maps[kind];

/** Whether a god general to fight waits on a map. */
export const isBarred = (player: Player, map: number): boolean =>
  Object.keys(challenges).some((kind) => dropMap(player, Number(kind)) === map);

/** Lets a drop wait on a map, in place of the one of its kind. Idle maps can show only those to recruit. */
export function placeDrop(player: Player, kind: number, map: number, road?: number) {
  removeDrop(player, kind);
  if (road) drops(player).roads[kind] = road;
  drops(player).maps[kind] = map;
  announce(player);
  if (placeOf(player)?.map.id === map)
    player.send(new Rspd10106({ mondata: [new StruckSceneMon({ mon_type: kind })] }));
}

export function removeDrop(player: Player, kind: number) {
  if (!dropMap(player, kind)) return;
  player.send(new Rspd10120({ list: notices(player), type: 0 }));
  delete drops(player).maps[kind];
  delete drops(player).roads[kind];
  announce(player);
  player.send(new Rspd10121({ type: [new StruckIdList({ id: kind })] }));
}

/** The world map marks the drops that the player can travel to; a god general to recruit has a mark of its own. */
function notices(player: Player): StruckMallList[] {
  const { maps, roads } = drops(player);
  return Object.entries({ ...maps, ...roads })
    .filter(([, id]) => recordOf(MapBaseVo, id)?.type === MapTypeEnum.ASSIST)
    .map(([kind, id]) => new StruckMallList({ id, count: Number(kind) === DropKind.GOD ? 0 : 1 }));
}

function announce(player: Player) {
  const list = notices(player);
  if (list.length) player.send(new Rspd10120({ list, type: 1 }));
}

onEnter(announce);

// The fight needs a walkable map, so the world map marks a road, and travelling it detours to the hunting slope.
onNewDay((player) => {
  const { lv } = wealth(player);
  const { scene } = standing(player);
  if (lv < AMBUSH.level || scene === maps.HUNTING) return;
  const open = records(MapBaseVo).filter(
    (map) => map.type === MapTypeEnum.ASSIST && map.lv <= lv && map.id !== scene,
  );
  for (const kind of Object.keys(challenges)) removeDrop(player, Number(kind));
  const kind = player.random.fraction() < AMBUSH.strong ? DropKind.SUPER_CHALLENGE : DropKind.CHALLENGE;
  placeDrop(player, kind, maps.HUNTING, player.random.pick(open).id);
});

detours.push((player, mapId) => {
  if (!Object.values(drops(player).roads).includes(mapId)) return undefined;
  player.tell(ROAD_IS_BARRED);
  return maps.HUNTING;
});

populate((player, map) => ({
  monsters: Object.entries(drops(player).maps)
    .filter(([, id]) => id === map.id)
    .map(([kind]) => new StruckSceneMon({ mon_type: Number(kind) })),
}));

/** There is one try: won or lost, the god general is gone afterwards. */
on(Rqst10119, (player, { type }) => {
  const challenge = challenges[type];
  if (!challenge || !dropMap(player, type) || dropMap(player, type) !== placeOf(player)?.map.id) return;
  const stage = recordOf(PassVo, standing(player).stage) ?? records(PassVo).at(-1)!;
  const keeper = player.random.pick(
    records(MonsterBaseVo).filter(({ id }) => id >= KEEPERS.from && id <= KEEPERS.to),
  );
  const foe = monsterSide(`${KEEPERS.pos}*${keeper.id}`, Number(stage.notes.str) * challenge.strength);
  fight(player, { map: FIGHT_MAP, foe }, ({ won }) => {
    const reward = won
      ? stage.reward.map((one) => new StruckReward({ ...one, num: one.num * challenge.reward }))
      : [];
    give(player, reward);
    player.send(new Rspd10119({ reward }));
    // After the fight the journey goes on.
    standing(player).scene = drops(player).roads[type] ?? standing(player).scene;
    removeDrop(player, type);
  });
});

/** By the operators' number: the drops that come or go. */
const orders: Record<number, { kinds: number[]; come: boolean } | undefined> = {
  1: { kinds: [DropKind.CHALLENGE, DropKind.SUPER_CHALLENGE], come: true },
  2: { kinds: [DropKind.CHALLENGE, DropKind.SUPER_CHALLENGE], come: false },
  3: { kinds: [DropKind.GOD], come: true },
  4: { kinds: [DropKind.HERO, DropKind.GOD], come: false },
  5: { kinds: [DropKind.HERO], come: true },
};

onOperator(Rqst12614, (player, { type }) => {
  const order = orders[type];
  needs(order);
  const here = placeOf(player)?.map;
  const idle = here?.type === MapTypeEnum.ASSIST ? here.id : maps.FIRST_IDLE;
  for (const kind of order.kinds)
    if (order.come) placeDrop(player, kind, challenges[kind] ? maps.HUNTING : idle);
    else removeDrop(player, kind);
});

command(
  'drop 3 20',
  'A drop and its map: 1 hero, 2 god general to recruit, 3 and 4 to fight',
  (player, [kind, map]) => {
    const id = Number(map) || placeOf(player)?.map.id || 0;
    const type = recordOf(MapBaseVo, id)?.type;
    if (type === undefined || !Object.values<number>(DropKind).includes(Number(kind)))
      throw new NotDone('There is no such drop or map');
    if (type === MapTypeEnum.ASSIST && challenges[Number(kind)])
      throw new NotDone('A god general to fight needs a map to walk on, such as 20');
    placeDrop(player, Number(kind), id);
  },
);
