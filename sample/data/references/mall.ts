import { type References, to } from '../checks';

export const references: References = {
  shop_pub: { item_id: to('item') },
};
