/** The buildings of the main city: each rises a level at a time, on a timer that gold can end. */
import { Building, CityVo, speedPrice, workOf } from '../../../src/config/city';
import { GameConfigVo } from '../../../src/config/player';
import { sharedTips } from '../../../src/config/sharedTips';
import { CityWork, Rqst13100, Rqst13101, Rspd13100, Rspd13101 } from '../../../src/protocol/city';
import { StruckGoodsAddInfo } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, onSecond, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { wealth } from '../account/money';
import { measure } from '../hud/deeds';
import { money, take } from '../items/bag';

const BUILDINGS: readonly number[] = Object.values(Building);
const tips = { AT_WORK: 590, AT_TOP: 591, NOT_BUILT: 592 };
const VETERAN_LEVEL = 4;

/** Each building's level, 0 before it stands, and when its running work ends. */
export const city = part(
  'city',
  () => ({ levels: {} as Record<number, number>, ends: {} as Record<number, number> }),
  ({ levels, ends }) => {
    for (const building of BUILDINGS) {
      if (levels[building]) levels[building] = Math.min(levels[building], topOf(building));
      if (levels[building] === topOf(building)) delete ends[building];
    }
  },
);

const topOf = (building: number) =>
  Math.max(...records(CityVo).flatMap(({ type, rank }) => (type === building ? rank : [])));

export const buildingLevel = (player: Player, building: number): number => city(player).levels[building] ?? 0;

/** Refuses what needs a building, or a level of it, that the player doesn't have. */
export function needBuilding(player: Player, building: number, level = 1) {
  if (buildingLevel(player, building) < level)
    throw new Refusal(tips.NOT_BUILT, rowAt(building, 1)?.name ?? '');
}

export const rowAt = (building: number, level: number): CityVo | undefined =>
  records(CityVo).find(({ type, rank }) => type === building && rank === level);

function statesOf(player: Player) {
  const { levels, ends } = city(player);
  return BUILDINGS.map((pos) => new StruckGoodsAddInfo({ pos, add_module: levels[pos], add_num: ends[pos] }));
}

const tellChange = (player: Player) => player.send(new Rspd13101({ build_info: statesOf(player) }));

function finish(player: Player, building: number) {
  city(player).levels[building] = buildingLevel(player, building) + 1;
  delete city(player).ends[building];
}

function secondsLeft(player: Player, building: number): number {
  const level = buildingLevel(player, building);
  const row = rowAt(building, level || 1);
  return player.world.clock.until(city(player).ends[building], row ? workOf(row, level) : 0);
}

const dueOf = (player: Player) =>
  BUILDINGS.filter((building) => city(player).ends[building] && !secondsLeft(player, building));

function finishDue(player: Player) {
  for (const building of dueOf(player)) finish(player, building);
}

function begin(player: Player, building: number) {
  const level = buildingLevel(player, building);
  const row = rowAt(building, level || 1);
  if (!row || !rowAt(building, level + 1)) throw new Refusal(tips.AT_TOP);
  if (city(player).ends[building]) throw new Refusal(tips.AT_WORK);
  if (wealth(player).lv < row.lv) throw new Refusal(sharedTips.RISES_AT_LEVEL, row.lv);
  city(player).ends[building] = player.world.clock.now() + workOf(row, level);
}

/** An upgrade that finished while the player was confirming costs nothing. */
function hurry(player: Player, building: number) {
  if (!city(player).ends[building]) return;
  const price = speedPrice(secondsLeft(player, building), records(GameConfigVo)[0].cost);
  take(player, [money(MoneyTypeEnum.GOLD, price)]);
  finish(player, building);
}

on(Rqst13100, (player) => {
  finishDue(player);
  player.send(new Rspd13100({ build_info: statesOf(player) }));
});

on(Rqst13101, (player, { type, build_type }) => {
  if (type === CityWork.BUILD) begin(player, build_type);
  else hurry(player, build_type);
  tellChange(player);
});

onSecond((player) => {
  if (!dueOf(player).length) return;
  player.world.act(player, () => {
    finishDue(player);
    tellChange(player);
  });
});

measure('building', (player, building) => buildingLevel(player, Number(building)));

/** Sets a building's level at once. Returns whether it has such a level. */
export function build(player: Player, building: number, level: number): boolean {
  if (!rowAt(building, level || 1)) return false;
  city(player).levels[building] = level;
  delete city(player).ends[building];
  tellChange(player);
  return true;
}

command(
  'building 2 3',
  'Sets a building of the main city (1 to 6) to a level',
  (player, [building, level]) => {
    if (!build(player, Number(building), Number(level ?? 1))) throw new NotDone('No such building or level');
  },
);

command('works', 'Starts work on every building of the main city that can rise', (player) => {
  for (const building of BUILDINGS)
    if (!city(player).ends[building] && rowAt(building, buildingLevel(player, building) + 1))
      begin(player, building);
  tellChange(player);
});

onVeteran((player) => {
  for (const building of BUILDINGS) build(player, building, Math.min(VETERAN_LEVEL, topOf(building)));
}, 'standing');
