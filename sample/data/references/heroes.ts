import { each, type Keys, type Ladders, paths, type References, to } from '../checks';

export const keys: Keys = {
  general_culture: ['lv', 'type'],
  general_soul: ['id', 'lv', 'type'],
  general_talent: ['id', 'lv'],
  recommend: ['id', 'type'],
};

export const references: References = {
  general: {
    get_path: paths,
    next: to('general', '0'),
    reborn: to('general'),
    skill: to('skill'),
    skill_id: to('skill'),
    karma: each(',', to('general_karma', '')),
  },
  general_config: Object.fromEntries(
    [
      ...['exp_card1', 'exp_card2', 'exp_card3', 'cultrue1', 'cultrue2', 'star_id', 'soul_id', 'soulchange'],
      ...['scrutiny_id1', 'scrutiny_id2', 'scrutiny_reset', 'god_item'],
    ].map((name) => [name, to('item')]),
  ),
  general_karma: {
    need: each(',', (cell, known) =>
      known.has('general', cell) || known.has('equipment', cell) ? undefined : `hero or equipment ${cell}`,
    ),
  },
  handbook: { num: each(',', to('general'), 4) },
  recommend: { general_ids: each(',', to('general'), 6) },
};

export const ladders: Ladders = {
  general_culture: { steps: ['lv'] },
  general_soul: { each: ['id', 'type'], steps: ['lv'] },
  general_talent: { each: ['id'], steps: ['lv'] },
  general_upgrade: { steps: ['lv'] },
};
