import { type References, screen } from '../checks';

export const references: References = {
  activity: { module: screen },
};
