import {
  type Check,
  coin,
  columns,
  type Keys,
  type Ladders,
  type References,
  thingBy,
  things,
  to,
  topOf,
  whole,
  words,
  yesOrNo,
} from '../checks';

export const keys: Keys = { league_skill: ['type', 'id', 'lv'] };

/** No more than a legion of that level takes in. */
const crew: Check = (cell, known, row) => {
  const level = known.rows('league').find(({ lv }) => lv === row.lv);
  return whole(1, Number(level?.people))(cell, known, row);
};

export const references: References = {
  league_config: { max_lv: topOf('league'), boss_id: to('league_boss'), rename_id: to('item') },
  league: { people: whole(1) },
  league_boss: {
    id: to('monster'),
    condition: to('league'),
    ...columns('~hit ~reward ~depot', things),
  },
  league_shop: {
    item_id: thingBy('GoodsType'),
    type: coin,
    ...columns('bindleCount cost', whole(1)),
    open_lv: to('league'),
  },
  league_skill: { money: whole(), '~attr1': whole(0, 23), '~attr2': whole(0, 23) },
  league_welfare: { reward: things, '~pay': whole(1) },
  '~legions': {
    ...columns('name notice', words),
    ...columns('icon skin', whole(1)),
    members: crew,
    lv: to('league'),
    auto: yesOrNo,
    leader_away: whole(),
  },
};

export const ladders: Ladders = {
  league: { steps: ['lv'] },
  league_boss: { steps: ['condition'], hasGaps: true },
  league_skill: { each: ['type', 'id'], steps: ['lv'] },
  league_welfare: { steps: ['~pay'], hasGaps: true },
};
