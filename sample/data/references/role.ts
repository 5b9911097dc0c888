import { MoneyTypeEnum } from '../../../src/protocol/things';
import { type Keys, type Ladders, type References, to, topRank, topStep } from '../checks';

export const keys: Keys = { office: ['rank', 'lv'] };

export const references: References = {
  base_fashion: { prop_id: to('item', String(MoneyTypeEnum.DIAMOND)) },
  title: { item_id: to('item', '0') },
  office_config: { item_id: to('item'), maxLevel: topRank('office'), maxStar: topStep('office') },
  arms: { payid: to('recharge_pay') },
};

export const ladders: Ladders = { office: { steps: ['rank', 'lv'] }, arms: { steps: ['type_num'] } };
