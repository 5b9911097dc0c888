import { TitleKind } from '../../../src/config/title';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import {
  anything,
  bonuses,
  type Check,
  coin,
  type Keys,
  type Ladders,
  maybe,
  oneOf,
  type References,
  telling,
  to,
  topRank,
  topStep,
  whole,
} from '../checks';
import { goal } from '../goals';

export const keys: Keys = { office: ['rank', 'lv'] };

/** Titles are never lost again, and add to power. */
const lasting: Check = (cell, known, row) =>
  /^power|\+/.test(cell) ? `"${cell}" can't be asked for a title` : goal(cell, known, row);

export const references: References = {
  base_fashion: {
    instruction: telling('~bonus'),
    '~bonus': bonuses,
    prop_id: to('item', String(MoneyTypeEnum.DIAMOND)),
  },
  attradd: { exp: whole(1), '~total': anything },
  title: {
    type: oneOf('kind of title', Object.values(TitleKind)),
    item_id: to('item', '0'),
    pass: telling('~goal'),
    '~goal': maybe(lasting),
  },
  office: { rank: to('defend') },
  office_config: {
    moneyType: coin,
    item_id: to('item'),
    maxLevel: topRank('office'),
    maxStar: topStep('office'),
  },
  arms: { tips: telling('~bonus'), '~bonus': bonuses },
};

export const ladders: Ladders = { office: { steps: ['rank', 'lv'] }, arms: { steps: ['type_num'] } };
