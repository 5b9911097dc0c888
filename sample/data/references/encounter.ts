import { each, type References, things, to } from '../checks';

export const references: References = {
  encounter_config: { itemInfos: each(',', to('item')), '~loot': things },
};
