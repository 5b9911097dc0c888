import { type Keys, type References, things } from '../checks';

export const keys: Keys = { fightsoul_reward: ['type', 'condition'] };

export const references: References = {
  fightsoul_config: { two: things, four: things, six: things, cost: things, win_reward: things },
  fightsoul_reward: { reward: things },
};
