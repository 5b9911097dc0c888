/** What anybody looks like, wherever they are shown: in the scene, in chat, in lists and rankings. */
import { Base_fashionVo } from '../../../src/config/fashion';
import { TitleBaseVo } from '../../../src/config/title';
import { LookKind } from '../../../src/protocol/scene';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { Random } from '../../core/Random';
import { records } from '../../core/sheets';
import { openingOf } from './functions';
import type { Person } from './people';
import { standing } from './player';

/** Look ids as the scene's record names them, 0 for none. Other messages call `skin` a fashion or a head. */
export interface Look {
  sex: number;
  skin: number;
  wing_stage: number;
  month_state: number;
  title_id: number;
}

/** The levels from which simulated people have a title or a fashionable mount, a mount of their own, and wings. */
const FROM = {
  dress: openingOf('FASHION').level,
  mount: openingOf('MOUNT').level,
  wing: openingOf('WING').level,
};
const LEVELS_A_STEP = 10;
/** A mount's look changes every so many of its levels. */
const MOUNT_STEP = 10;

/** Tips for a look that can't be activated or worn. */
export const ALREADY_ACTIVATED = 620;
export const NOT_ACTIVATED = 621;

/** Changed by `wear` (scene.ts), which also tells those who see it. */
export const worn = part('looks', () => ({ skin: 0, wing_stage: 0, month_state: 0 }));

export function lookOf(who: Player | Person): Look {
  if (who instanceof Player) return { sex: who.state.sex, title_id: standing(who).title_id, ...worn(who) };
  const { id, sex, lv, vip } = who;
  const random = new Random({ chance: id * 104729 });
  // The higher a person's VIP level, the likelier a look.
  const sometimes = (choices: readonly { id: number }[], share: number) => {
    const [luck, choice] = [random.fraction(), random.pick(choices)];
    return choices.length && lv >= FROM.dress && luck < share * (1 + vip / 2) ? choice.id : 0;
  };
  const fashions = (type: number) => records(Base_fashionVo).filter((one) => one.type === type);
  const steps = (from: number) => 1 + Math.floor((lv - from) / LEVELS_A_STEP);
  return {
    sex,
    // At any level, so that a list of people is no row of twins.
    skin: random.pick([{ id: 0 }, ...fashions(LookKind.BODY)]).id,
    title_id: sometimes(records(TitleBaseVo), 0.4),
    wing_stage: lv < FROM.wing ? 0 : sometimes(fashions(LookKind.WING), 0.1) || steps(FROM.wing),
    month_state:
      lv < FROM.mount ? 0 : sometimes(fashions(LookKind.MOUNT), 0.1) || steps(FROM.mount) * MOUNT_STEP,
  };
}
