/** Chests on the battlefield: everybody sees the same ones, and who stands next to one for long enough has it. */
import { MapTypeEnum } from '../../src/core/values/MapTypeEnum';
import { StruckIdList, StruckSceneMon } from '../../src/protocol/records';
import {
  LookKind,
  MonsterKind,
  Rqst14604,
  Rqst14605,
  Rspd10106,
  Rspd10107,
  Rspd10110,
} from '../../src/protocol/scene';
import type { Player } from '../core/Player';
import { part } from '../core/part';
import { on, onSecond } from '../core/registry';
import { type GameMap, placeOf, populate, tellMap } from './scene';

/** Seconds that collecting takes, and until the chest is back. */
const COLLECT_TIME = 3;
const RETURN_TIME = 30;
/** In cells. A client tells where it stands only twice a second, so it may be nearer than the server knows. */
const REACH = 4;

/** When each chest that was taken is back, by map and id. */
const taken = part('chests', () => ({ back: {} as Record<string, number> }));
const collecting = part('collecting', () => ({ id: 0, done: 0 }));

const keyOf = (map: GameMap, id: number) => `${map.id}_${id}`;

function chestsOn(map: GameMap): StruckSceneMon[] {
  if (map.type !== MapTypeEnum.RUNNING) return [];
  return map.mon_pos.map(
    ([x, y], index) =>
      new StruckSceneMon({
        id: index + 1,
        prototype_id: 1,
        mon_type: MonsterKind.COLLECTABLE,
        hp: 1,
        hp_lim: 1,
        x,
        y,
      }),
  );
}

const standing = (player: Player, map: GameMap) =>
  chestsOn(map).filter(({ id }) => !taken(player.world).back[keyOf(map, id)]);

function setCollecting(player: Player, id: number) {
  Object.assign(collecting(player), { id, done: player.world.clock.now() + COLLECT_TIME });
  const type = LookKind.COLLECTING;
  tellMap(player, new Rspd10110({ playerid: player.id, sex: player.state.sex, type, value: id ? type : 0 }));
}

populate((player, map) => {
  collecting(player).id = 0;
  return { monsters: standing(player, map) };
});

/** Whether the chest is still there, and the player next to it. */
function canReach(player: Player, id: number): boolean {
  const place = placeOf(player);
  const chest = place && standing(player, place.map).find((one) => one.id === id);
  return !!chest && Math.max(Math.abs(chest.x - place.x), Math.abs(chest.y - place.y)) <= REACH;
}

on(
  Rqst14604,
  (player, { collectid }) => setCollecting(player, canReach(player, collectid) ? collectid : 0),
  'cross',
);

on(Rqst14605, (player) => collecting(player).id && setCollecting(player, 0), 'cross');

onSecond((player) => {
  const map = placeOf(player)?.map;
  if (map?.type !== MapTypeEnum.RUNNING) return;
  const now = player.world.clock.now();
  player.world.act(player, () => {
    const { back } = taken(player.world);
    const mondata = chestsOn(map).filter(({ id }) => back[keyOf(map, id)] <= now);
    for (const { id } of mondata) delete back[keyOf(map, id)];
    if (mondata.length) tellMap(player, new Rspd10106({ mondata }));
    const { id, done } = collecting(player);
    if (!id || now <= done) return;
    if (canReach(player, id)) {
      back[keyOf(map, id)] = now + RETURN_TIME;
      tellMap(player, new Rspd10107({ monidlist: [new StruckIdList({ id })] }));
    }
    setCollecting(player, 0);
  });
});
