import {
  among,
  anything,
  bonuses,
  type Chains,
  type Check,
  columns,
  each,
  type Keys,
  type Ladders,
  level,
  maybe,
  numbers,
  ownPictures,
  paths,
  type References,
  telling,
  to,
  toAny,
  topOf,
  whole,
  words,
} from '../checks';

export const keys: Keys = {
  general_culture: ['lv', 'type'],
  general_soul: ['id', 'lv', 'type'],
  general_talent: ['id', 'lv'],
  recommend: ['id', 'type'],
};

/** The least and the greatest. */
const range = numbers(2, whole(-10000, 10000));

/** Every star step of a hero names the first, which names itself. */
const firstStep: Check = (cell, known) =>
  known.rows('general').some(({ id, reborn }) => id === cell && id === reborn)
    ? undefined
    : `no hero begins as "${cell}"`;

/** The first hero's name is drawn into the pictures, so whoever shares them has the same. */
const heroName: Check = (cell, known, row) => {
  const first = known.rows('general').find(({ res }) => res === row.res);
  const isSame = !first?.name || first.name === cell;
  return (
    words(cell, known, row) ??
    (isSame ? undefined : `${first.id} has the same pictures (res), and is "${first.name}"`)
  );
};

const nextStep: Check = (cell, known, row) =>
  cell === '0' || known.rows('general').some(({ id, reborn }) => id === cell && reborn === row.reborn)
    ? undefined
    : `"${cell}" is no star step of this hero`;

export const references: References = {
  general: {
    name: heroName,
    star: whole(1, 6),
    hp: whole(1),
    _quality: whole(0, 5),
    soul: among('general_soul', 'id', '0'),
    talent: among('general_talent', 'id', '0'),
    get_path: paths,
    icon: ownPictures('icon', 'general', 'monster'),
    spine: ownPictures('spine', 'general', 'monster'),
    next: nextStep,
    reborn: firstStep,
    ...columns('skill skill_id', to('skill')),
    karma: each(',', to('general_karma', '')),
  },
  general_config: {
    lv_max: topOf('general_upgrade'),
    soul_max: topOf('general_soul', (lv) => `1_${lv}_0`),
    break_cost: anything,
    '~card_exp': numbers(3, whole(1)),
    ...columns('~refine1 ~refine2', range),
    '~break_factor': whole(1),
    '~god_percent': whole(),
    ...columns('exp_card1 exp_card2 exp_card3 cultrue1 cultrue2 star_id soul_id soulchange', to('item')),
    ...columns('scrutiny_id1 scrutiny_id2 scrutiny_reset god_item', to('item')),
  },
  general_culture: {
    role_lv: level,
    progress_max: (cell, known, row) => whole(row.count === '0' ? 0 : 1)(cell, known, row),
  },
  general_upstar: { cost: whole(1) },
  general_talent: { tips: telling('~bonus'), '~bonus': bonuses },
  general_soul: {
    tips_att: telling('~att_bonus'),
    tips_def: telling('~def_bonus'),
    '~att_bonus': maybe(bonuses),
    '~def_bonus': maybe(bonuses),
  },
  general_karma: {
    des: telling('att_ratio def_ratio life_ratio'),
    need: each(',', toAny('general', 'equipment')),
  },
  handbook: { num: each(',', to('general'), 4), '~heroes': anything },
  recommend: { general_ids: each(',', to('general'), 6), '~heroes': anything },
};

export const chains: Chains = { general: 'next' };

export const ladders: Ladders = {
  general_culture: { steps: ['lv'] },
  general_soul: { each: ['id', 'type'], steps: ['lv'] },
  general_talent: { each: ['id'], steps: ['lv'] },
  general_upgrade: { steps: ['lv'] },
  general_upstar: { steps: ['id'] },
};
