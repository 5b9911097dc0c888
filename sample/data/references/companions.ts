import { type Keys, type Ladders, type References, to } from '../checks';

export const keys: Keys = {
  mounts: ['level'],
  mounts_skill: ['rank', 'star'],
  wings: ['rank', 'star'],
  wings_skill: ['rank', 'lv'],
  wings_ruihua: ['rank', 'lv'],
};

export const references: References = {
  mounts_config: { mountItemID: to('item'), skillItemID: to('item') },
  wings_config: { wings_item_id: to('item'), skill_item_id: to('item'), ruihua_item_id: to('item') },
};

export const ladders: Ladders = {
  mounts: { steps: ['level'] },
  mounts_skill: { steps: ['rank', 'star'] },
  wings: { steps: ['rank', 'star'] },
  wings_skill: { steps: ['rank', 'lv'] },
  wings_ruihua: { steps: ['rank', 'lv'] },
};
