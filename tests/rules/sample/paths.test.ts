/** What the tables promise a player: that things are found where they say, and that what is asked for can be had. */
import { expect, it } from 'vitest';
import { readGoal } from '../../../sample/data/goals';
import { rowsOf } from '../../../server/core/sheets';
import { PASSES } from '../../../src/protocol/defend';
import { moneyItems } from '../../../src/protocol/things';
import { powerDue } from '../../bench/keen/pace';

/**
 * A row as the sheets give it: every cell is text, so numbers must be converted before they are
 * compared.
 */
type Row = Record<string, string>;

/**
 * Turns a kind of money into the id of the item that stands for it, so that money and things can
 * be looked up alike.
 */
const asItem = (money: string) => String((moneyItems as Record<string, number>)[money]);

/** The ids in a cell of things (`kind*id*count`) or of bare ids. Money goes by its item. */
const idsIn = (cell: string) =>
  cell.split(/[,|;]/).map((one) => {
    // `1*4003*5` gives `4003`, and a bare `4003` gives itself, because the id falls back to the
    // first part. `0*2*100` is money of kind 2. The test for a star keeps a bare `0` from being
    // read as money.
    const [kind, id = kind] = one.split('*');
    return kind === '0' && one.includes('*') ? asItem(id) : id;
  });

/**
 * Collects the ids of one or more columns, named with spaces between them, from the rows that
 * `where` lets through. The column must exist in each of those rows, or `idsIn` fails on it.
 */
function from(sheet: string, columns: string, where: (row: Row) => unknown = () => true): string[] {
  const rows = rowsOf(sheet).filter(where);
  return columns.split(' ').flatMap((column) => rows.flatMap((row) => idsIn(row[column])));
}

const things = ['item', 'equipment', 'gemstone', 'general'].flatMap((sheet) =>
  // A trained hero is found as the untrained one.
  rowsOf(sheet).filter(({ id, reborn = id }) => id === reborn),
);
/**
 * The things that name a path themselves. The cell is split first, so that path 1 isn't found in
 * 15.
 */
const naming = (sheet: string, path: number, where: (row: Row) => unknown = () => true) =>
  from(sheet, 'id', (row) => row.get_path.split(',').includes(`${path}`) && where(row));
const copy = (kind: number) => from('material', 'reward ~bonus', ({ id }) => id === `${kind}`);
const shelf = (name: string) => from('~shelves', 'goods', ({ shop }) => shop === name);
/**
 * Compares only the beginning, so one word gathers all deeds that start with it.
 */
const deed = (word: string) => from('~event_drops', 'reward', ({ deed }) => deed.startsWith(word));
/**
 * What the given activities hand out, or all activities when no id is given. The sheets keep the
 * activity's id under different names: `service_id`, `type` or `activity`.
 */
const activity = (...ids: number[]) => [
  ...['service_reward', 'service_mall', 'service_sign'].flatMap((sheet) =>
    from(sheet, 'reward', (row) => !ids.length || ids.includes(Number(row.service_id))),
  ),
  ...from('service_special', 'reward', ({ type }) => !ids.length || ids.includes(Number(type))),
  ...from('~event_drops', 'reward', (row) => !ids.length || ids.includes(Number(row.activity))),
];
const fused = (type: string) => from('item', 'fuse_item', (row) => row.type === type);
const [COINS, GOLD, DIAMONDS, EXP] = ['4003', '4002', '4004', '4005'];
const carnival = [
  ...from('happyseven_challenge', 'reward'),
  ...from('happyseven_welfare', 'reward'),
  ...from('happyseven_shop', 'condition'),
];
/**
 * Adds what the given items fuse into, one step far: the results aren't fused again.
 */
const withFused = (ids: string[]) => [...ids, ...from('item', 'fuse_item', ({ id }) => ids.includes(id))];

/** What each place of `drop_path` gives. The summons, the tavern and the market draw among those that name them. */
const places: Record<string, string[]> = {
  1: [...from('pass', 'reward'), ...deed('stage')],
  2: [COINS, EXP],
  3: copy(1),
  4: copy(2),
  5: copy(3),
  6: copy(4),
  7: copy(5),
  8: copy(6),
  9: from('tower', 'reward ~sweep'),
  10: from('sutra', 'reward'),
  11: [
    ...from('fivelines', '~reward'),
    ...from('fivelines_config', 'box1_reward box2_reward'),
    ...from('fivelines_info', '_reward_item _rewardMonsters'),
  ],
  12: from('question_config', '~keepsakes ~top_reward'),
  13: [...from('~jigsaws', 'reward extras first'), ...deed('travel')],
  14: [...from('xianfu_output', 'icon_res'), ...from('xianfu_total', '~gift')],
  15: [...naming('general', 15), ...from('search_config', '~keepsake')],
  16: naming('general', 16),
  17: from('shop', 'item_id', ({ type }) => type === '1'),
  18: from('shop', 'item_id', ({ type }) => type === '2'),
  19: withFused(naming('item', 19, ({ type }) => type === '1')),
  20: withFused(from('market_equitment', 'item_id')),
  21: ['4006', '4007'],
  22: [
    ...from('arena_config', 'fiveThousand threeThousand moreHundred lessHundred ten winRewards'),
    ...from('arena_reward', 'reward'),
    ...deed('arena'),
  ],
  23: shelf('arena'),
  24: [...from('fightsoul_config', 'two four six win_reward'), ...from('fightsoul_reward', 'reward')],
  25: shelf('fightSoul'),
  26: [...from('boss', 'item1 item2'), ...from('boss_reward', 'item'), ...deed('boss')],
  27: shelf('boss'),
  28: from('league_shop', 'item_id'),
  29: [...from('league_boss', '~hit ~reward ~depot'), ...deed('guild')],
  30: from('league_welfare', 'reward'),
  31: from('defend', '~reward ~last'),
  32: activity(1),
  33: activity(3),
  34: activity(4),
  35: from('service_exchange', '_money'),
  36: activity(17),
  37: activity(20),
  38: activity(19),
  39: activity(...from('service_total', 'id', ({ mod }) => mod === '2').map(Number)),
  40: from('fellow_config', 'dailygive_item'),
  41: from('ranking_config', 'reward'),
  42: from('task_thread', 'reward'),
  43: from('encounter_config', '~revenge ~nemesis ~chest'),
  44: from('kf_battle_config', '~chest ~kill ~boss'),
  45: carnival,
  46: from('function_prevrew', 'reward'),
  47: [GOLD, DIAMONDS, ...from('recharge', '~gift')],
  48: [...from('recharge_vip', 'vip_package'), ...from('search_config', 'seal_item1')],
  49: [GOLD, ...from('recharge_privilege', '~daily')],
  50: [GOLD],
  51: from('gemstone_spend', 'nextID'),
  52: activity(30),
  53: activity(31),
  54: from('recharge_reward', 'rewards'),
  55: fused('1'),
  56: fused('2'),
  57: from('encounter_config', '~loot'),
  58: [
    ...activity(),
    ...carnival,
    // The scratch games sell their own cards.
    ...from('service_total', 'cost', ({ id }) => id === '16' || id === '26'),
    ...from('~gift_codes', 'reward'),
    ...from('platform_reward', 'shares'),
    ...['open_rankreward', 'open_otherreward', 'combine_reward'].flatMap((sheet) => from(sheet, 'reward')),
  ],
  59: [...from('~start', 'reward'), ...from('game_config', 'generals')],
};

/** With all that is in the packages among them. */
function unpacked(ids: string[]): Set<string> {
  // A `Set` also visits what is added while it is being walked, so packages inside packages are
  // opened too. An id already present isn't visited twice, so packages that contain each other
  // can't loop forever.
  const all = new Set(ids);
  // Leads from an item to the package it opens. Ids that aren't items find nothing here and so add
  // nothing.
  const stores = new Map(rowsOf('item').map(({ id, store }) => [id, store]));
  for (const id of all)
    for (const inside of from('package', 'one_prop', (row) => row.id === stores.get(id))) all.add(inside);
  return all;
}

/**
 * Worked out once, since unpacking goes through the package sheet again for every id.
 */
const gives = new Map(Object.entries(places).map(([path, ids]) => [path, unpacked(ids)]));

it('every place that a thing names gives it', () => {
  // A thing may name several paths, and each must hold. Path 0 stands for none, and a path without
  // an entry in `places` is reported as broken.
  const broken = things.flatMap(({ id, name, get_path }) =>
    get_path
      .split(',')
      .filter((path) => path !== '0' && !gives.get(path)?.has(id))
      .map((path) => `${id} ${name}: not from ${path}`),
  );
  expect(broken).toEqual([]);
});

it('every thing has a source, and so has whatever a price asks for', () => {
  // Pictures that can be chosen for a talisman need no path of their own.
  const pictures = from('talisman_config', 'choice_res');
  // Amends after a maintenance and the welcome after a long absence are an operator's to send, by letter.
  const operators = from('item', 'id', (row) => row['~use'].endsWith('邮件'));
  // Only things that name no place are left to explain here; those with a path are covered by the
  // test above.
  const lost = things.filter(
    ({ id, get_path }) => get_path === '0' && ![...pictures, ...operators].includes(id),
  );
  expect(lost.map(({ id }) => id)).toEqual([]);
});

const figures = (sheet: string, column: string, where?: (row: Row) => unknown) =>
  from(sheet, column, where).map(Number);
/**
 * With no matching row the result is minus infinity, so a filter that finds nothing makes the
 * goals fail instead of passing them.
 */
const highest = (...cells: Parameters<typeof figures>) => Math.max(...figures(...cells));
/**
 * Tasks and titles share one list, and rows without a goal are left out. The row's id goes along
 * so that a failure shows where to look.
 */
const goals = ['task_thread', 'title'].flatMap((sheet) =>
  rowsOf(sheet).flatMap((row) => (row['~goal'] ? { id: row.id, ...readGoal(row['~goal']) } : [])),
);

it('no achievement asks for more power than the last level brings', () => {
  // The yardstick is the power due at the highest level in `attradd`, so adding levels there also
  // raises what a goal may ask.
  const most = powerDue(highest('attradd', 'lv'));
  expect(goals.filter(({ deed, needed }) => deed === 'power' && needed > most)).toEqual([]);
});

it('no task asks for more turns than a day has', () => {
  // The most that a day allows for each deed. Quick battles count only row 0 of the VIP sheet, so
  // a task can't lean on the turns of a higher level.
  const turns: Record<string, number> = {
    quick_battle: highest('recharge_vip', 'quick_batlle', ({ id }) => id === '0'),
    arena: highest('arena_config', 'num_limit'),
    fightsoul: highest('fightsoul_config', 'count'),
    material: highest('material_config', 'free_num1'),
    defend: PASSES,
    realm: highest('fivelines_config', 'open_num'),
    friend_gift: highest('fellow_config', 'dailygive_limit'),
    question_gift: highest('question_config', 'item_limit1'),
    login: 1,
  };
  // Only goals counted from the moment they are given are held to a day. A deed missing from
  // `turns` compares with undefined and is never reported, so a new daily deed needs an entry
  // there.
  expect(goals.filter(({ deed, needed, fromNow }) => fromNow && needed > turns[deed])).toEqual([]);
});
