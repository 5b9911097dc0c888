/** The levels at which functions open. */
import { FunctionOpenVo } from '../../src/config/player';
import { screens } from '../../src/config/screens';
import type { Player } from '../core/Player';
import { Refusal } from '../core/registry';
import { records } from '../core/sheets';
import { wealth } from './money';

const BY_LEVEL = 1;
const LEVEL_TOO_LOW = 86;

/** A function that opens with a level, by its screen: `openingOf('OFFICE')`; with `sub`, one of its pages. */
export function openingOf(screen: keyof typeof screens, sub?: number) {
  const record = records(FunctionOpenVo).find(
    (one) => one.module === screens[screen].name && (!sub || one.sub === sub),
  );
  if (record?.conditionType !== BY_LEVEL) throw new Error(`${screen} doesn't open with a level`);
  const level = Number(record.condition[0]);
  const isOpen = (player: Player) => wealth(player).lv >= level;
  return {
    /** The word of red dots that it writes to. */
    id: record.id,
    level,
    isOpen,
    require(player: Player) {
      if (!isOpen(player)) throw new Refusal(LEVEL_TOO_LOW, level);
    },
  };
}
