import { type Keys, type Ladders, type References, things, to, topOf } from '../checks';

export const keys: Keys = { league_skill: ['type', 'id', 'lv'] };

export const references: References = {
  league_config: { max_lv: topOf('league'), boss_id: to('league_boss'), rename_id: to('item') },
  league_boss: { id: to('monster'), '~hit': things, '~reward': things, '~depot': things },
  league_shop: { item_id: to('item') },
  league_welfare: { reward: things },
};

export const ladders: Ladders = {
  league: { steps: ['lv'] },
  league_skill: { each: ['type', 'id'], steps: ['lv'] },
};
