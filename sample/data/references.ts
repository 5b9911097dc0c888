/**
 * Which cells name something that must exist, and where. A feature adds its tables; a cell that names nothing stops
 * the build.
 */
import { moneyItems } from '../../src/protocol/things';

/** What a row is known by, where its first column alone doesn't tell it from all others. */
export const keys: Record<string, string[]> = {
  equipment_refine: ['pos', 'lv'],
  equipment_suit: ['type', 'count'],
  function_open: ['id', 'sub'],
  recommend: ['id', 'type'],
  screens: ['value'],
  stage_monster: ['type', 'id'],
};

/** Looks up what a cell names. Answers what is missing, or nothing. */
export type Check = (cell: string, known: Known) => string | undefined;

/** Knows every row of every sheet. */
export interface Known {
  has(table: string, id: string): boolean;
}

/** The id of a row of another table; any of `none` for nothing. */
const to =
  (table: string, ...none: string[]): Check =>
  (cell, known) =>
    none.includes(cell) || known.has(table, cell) ? undefined : `${table} ${cell}`;

/** Several ids. */
const each =
  (sign: string, check: Check): Check =>
  (cell, known) =>
    cell
      .split(sign)
      .map((one) => check(one, known))
      .find(Boolean);

/** The tables of the item kinds 0 to 6; money has kinds instead of ids. */
const kinds = ['', 'general', 'item', 'item', 'gemstone', 'equipment', 'item'];
const moneyKinds = Object.keys(moneyItems);

const thing = (type: string, id: string, known: Known) =>
  type === '0' ? moneyKinds.includes(id) : Boolean(kinds[Number(type)]) && known.has(kinds[Number(type)], id);

/** Things with their counts: `kind*id*count`, joined by commas. An empty cell is no thing. */
const things: Check = (cell, known) =>
  cell
    .split(',')
    .filter(Boolean)
    .find((one) => {
      const [type, id, count, ...rest] = one.split('*');
      return !thing(type, id, known) || !(Number(count) >= 0) || rest.length;
    });

/** A screen, alone or with a page behind a comma or "_"; -1 or 0 for none. */
const screen: Check = (cell, known) =>
  ['', '-', '-1', '0'].includes(cell) || known.has('screens', cell.split(/[,_]/)[0])
    ? undefined
    : `screen ${cell}`;

const paths = each(',', to('drop_path', '0'));

export const references: Record<string, Record<string, Check>> = {
  '~gift_codes': { reward: things },
  '~start': { reward: things },
  activity: { module: screen },
  drop_path: { openModule: screen },
  equipment: { get_path: paths },
  equipment_config: {
    prop_id1: to('item'),
    prop_id2: to('item'),
    prop_id3: to('item'),
    stoneIds: each('|', to('gemstone')),
  },
  function_open: { module: screen },
  function_prevrew: { reward: things },
  game_config: {
    name_item: to('item'),
    generals: each(',', to('general')),
    cost: things,
    month_taskId: to('task_thread'),
  },
  gemstone: { get_path: paths },
  gemstone_spend: { id: to('gemstone'), nextID: to('gemstone', '0'), lastID: to('gemstone', '0') },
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
  handbook: { num: each(',', to('general')) },
  item: { get_path: paths, store: to('package', '0'), module: screen },
  module_mutex: { name: screen },
  package: { one_prop: things },
  pass: { reward: things, boosID: to('monster') },
  plot: { general: to('general', '0', '') },
  plot_config: { map: to('map') },
  recharge: { id: to('recharge_pay') },
  recharge_vip: { vip_package: things, package_cost: things, package_old: things, legendary_cost: things },
  recommend: { general_ids: each(',', to('general')) },
  shop_pub: { item_id: to('item') },
  task_guide: { nextid: to('task_guide', '0'), isclose: to('task_guide', '0'), moudule: screen },
  task_thread: {
    module: screen,
    nextId: to('task_thread', '0'),
    reward: things,
    guide: to('task_guide', '0'),
  },
};
