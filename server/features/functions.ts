/** The levels at which functions open. */
import { FunctionOpenVo } from '../../src/config/player';
import { screens } from '../../src/config/screens';
import type { Player } from '../core/Player';
import { Refusal } from '../core/registry';
import { records } from '../core/sheets';
import { wealth } from './money';

const BY_LEVEL = 1;
const LEVEL_TOO_LOW = 86;

/** A function that opens with a level, by its screen: `const opening = openingOf('OFFICE')`. */
export function openingOf(screen: keyof typeof screens) {
  const record = records(FunctionOpenVo).find(({ module }) => module === screens[screen].name);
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
