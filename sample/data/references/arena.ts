import { type References, things } from '../checks';

export const references: References = {
  arena_config: {
    fiveThousand: things,
    threeThousand: things,
    moreHundred: things,
    lessHundred: things,
    ten: things,
    winRewards: things,
  },
  arena_reward: { reward: things },
};
