/** The buildings of the main city. */
import { Rqst13100, Rspd13100 } from '../../src/protocol/city';
import { StruckGoodsAddInfo } from '../../src/protocol/records';
import type { Player } from '../core/Player';
import { part } from '../core/part';
import { on } from '../core/registry';
import { onVeteran } from '../core/veteran';
import { measure } from './deeds';

const BUILDINGS = [1, 2, 3, 4, 5, 6];

/** Each building's level, 0 before it stands, and when its running work ends. */
export const city = part('city', () => ({
  levels: {} as Record<number, number>,
  ends: {} as Record<number, number>,
}));

export function tellCity(player: Player) {
  const { levels, ends } = city(player);
  const build_info = BUILDINGS.map(
    (pos) => new StruckGoodsAddInfo({ pos, add_module: levels[pos], add_num: ends[pos] }),
  );
  player.send(new Rspd13100({ build_info }));
}

on(Rqst13100, tellCity);
measure('building', (player, building) => city(player).levels[Number(building)] ?? 0);

/** Sets a building's level at once. Answers whether there is such a building. */
export function build(player: Player, building: number, level: number): boolean {
  if (!BUILDINGS.includes(building)) return false;
  city(player).levels[building] = level;
  tellCity(player);
  return true;
}

onVeteran((player) => {
  for (const building of BUILDINGS) build(player, building, 1);
}, 'standing');
