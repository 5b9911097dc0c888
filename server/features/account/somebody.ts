/** One view of real players and simulated people (`people.ts`), for lists and chats. */

import { HOUR } from '../../../src/basics/seconds';
import { Base_fashionVo } from '../../../src/config/fashion';
import { sharedTips } from '../../../src/config/sharedTips';
import { Player } from '../../core/Player';
import { Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import type { World } from '../../core/World';
import { strengthOf } from '../heroes/heroes';
import { lookOf } from './looks';
import { wealth } from './money';
import { type Person, peopleOf } from './people';
import { standing } from './player';

export type Somebody = Player | Person;

/** Whoever has this id on the asker's server. */
export function somebody(asker: Player, id: number): Somebody | undefined {
  const player = asker.world.player(id);
  if (player) return player.sid === asker.sid ? player : undefined;
  return peopleOf(asker.world, asker.sid).find((one) => one.id === id);
}

/** The same for an id from a request: refuses an unknown one, and the player's own. */
export function another(asker: Player, id: number): Somebody {
  const found = somebody(asker, id);
  if (!found || found === asker) throw new Refusal(sharedTips.NOBODY_FOUND);
  return found;
}

/** The number of the head picture, which shows sex and fashion. */
export function headOf(who: Somebody): number {
  const { sex, skin } = lookOf(who);
  const own = recordOf(Base_fashionVo, skin)?.res_head;
  return own ? own + 100 * sex : sex;
}

export const levelOf = (who: Somebody): number => (who instanceof Player ? wealth(who).lv : who.lv);
export const vipOf = (who: Somebody): number => (who instanceof Player ? standing(who).vip : who.vip);
export const mightOf = (who: Somebody): number => (who instanceof Player ? strengthOf(who).power : who.power);

/** People play three hours in five, each at their own times. */
export const isOnline = (world: World, who: Somebody): boolean =>
  who instanceof Player ? !!who.main : (who.id + Math.floor(world.clock.now() / HOUR)) % 5 < 3;
