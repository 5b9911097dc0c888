import { coin, columns, each, parts, type References, seconds, things, whole } from '../checks';

export const references: References = {
  arena_config: {
    ...columns('fiveThousand threeThousand moreHundred lessHundred ten winRewards', things),
    resultTime: whole(0, 23),
    '~restore': seconds,
    '~milestones': each(',', parts(':', whole(1), whole(1))),
  },
  arena_reward: { costType: coin, reward: things },
};
