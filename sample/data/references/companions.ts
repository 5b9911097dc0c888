import {
  columns,
  type Keys,
  type Ladders,
  type References,
  to,
  topOf,
  topRank,
  topStep,
  whole,
} from '../checks';

export const keys: Keys = {
  mounts: ['level'],
  mounts_skill: ['rank', 'star'],
  wings: ['rank', 'star'],
  wings_skill: ['rank', 'lv'],
  wings_ruihua: ['rank', 'lv'],
};

/** Feeding that costs nothing would never end. */
const cost = whole(1);

export const references: References = {
  mounts: { cost },
  wings: { cost },
  mounts_config: {
    ...columns('mountItemID skillItemID', to('item')),
    maxLevel: topOf('mounts'),
    maxSkillRank: topRank('mounts_skill'),
    maxSkillStar: topStep('mounts_skill'),
  },
  wings_config: {
    ...columns('wings_item_id skill_item_id ruihua_item_id', to('item')),
    wings_max_rank: topRank('wings'),
    wings_max_star: topStep('wings'),
    skill_max_rank: topRank('wings_skill'),
    skill_max_lv: topStep('wings_skill'),
    ruihua_max_rank: topRank('wings_ruihua'),
    ruihua_max_lv: topStep('wings_ruihua'),
  },
};

export const ladders: Ladders = {
  mounts: { steps: ['level'] },
  mounts_skill: { steps: ['rank', 'star'] },
  wings: { steps: ['rank', 'star'] },
  wings_skill: { steps: ['rank', 'lv'] },
  wings_ruihua: { steps: ['rank', 'lv'] },
};
