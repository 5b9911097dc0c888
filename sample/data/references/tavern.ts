import { type References, things, to } from '../checks';

export const references: References = {
  search_config: {
    seal_item1: to('item'),
    seal_item2: to('item'),
    seal_item3: to('item'),
    '~keepsake': things,
  },
};
