import { SoulReward } from '../../../src/config/fightSoul';
import { type Keys, type References, things, topOf } from '../checks';

export const keys: Keys = { fightsoul_reward: ['type', 'condition'] };

/** Each dan has its reward, which also names it. */
const lastDan = topOf('fightsoul_reward', (dan) => `${SoulReward.DAN}_${dan}`);

export const references: References = {
  fightsoul_config: {
    _step: (cell, known, row) => lastDan(`${cell.split(',').length}`, known, row),
    two: things,
    four: things,
    six: things,
    cost: things,
    win_reward: things,
  },
  fightsoul_reward: { reward: things },
};
