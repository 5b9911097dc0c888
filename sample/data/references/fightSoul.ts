import { SoulReward } from '../../../src/config/fightSoul';
import { columns, type Keys, type Ladders, type References, things, topOf, whole } from '../checks';

export const keys: Keys = { fightsoul_reward: ['type', 'condition'] };

/** Each dan has its reward, which also names it. */
const lastDan = topOf('fightsoul_reward', (dan) => `${SoulReward.DAN}_${dan}`);

export const references: References = {
  fightsoul_config: {
    _step: (cell, known, row) => lastDan(`${cell.split(',').length}`, known, row),
    ...columns('two four six cost win_reward', things),
    soul_max: whole(1),
    ...columns('~win ~cup ~loss', whole()),
  },
  fightsoul_reward: { reward: things },
};

export const ladders: Ladders = {
  fightsoul_reward: { each: ['type'], steps: ['condition'], hasGaps: true },
};
