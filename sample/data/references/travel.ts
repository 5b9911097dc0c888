import { percent, type References, seconds, things, whole, words } from '../checks';

export const references: References = {
  travel_config: { '~regain': seconds, '~lucky': percent, '~fragment': percent, '~minutes': whole() },
  '~jigsaws': { id: whole(1), name: words, reward: things, extras: things, first: things },
};
