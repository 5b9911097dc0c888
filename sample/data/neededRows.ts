/** The rows that the server names: without one of them it doesn't start, or a login or a request fails. */
import { TIMED_BOSS } from '../../src/config/boss';
import { screens } from '../../src/config/screens';
import { Activity } from '../../src/protocol/activities';
import { cardProducts } from '../../src/protocol/cards';
import { Opening } from '../../src/protocol/opening';
import { moneyItems } from '../../src/protocol/things';
import { MAPS } from '../../src/protocol/travel';
import { shelves } from './shops';

/** With it a new role's story begins. */
export const FIRST_TASK = 1061;

type Screen = keyof typeof screens;

/** The functions whose level the server asks for, by their screens, with the pages that open at levels of their own. */
export const levelFunctions = {
  ACTIVITY_LIMIT: [],
  ARENA: [],
  ARMS: [],
  BA_MEN: [],
  BOSS: [],
  CHAT: [],
  COMBINE: [],
  DEFEND: [],
  ENCOUNTER: [],
  FASHION: [],
  FIGHTSOUL: [],
  FRIENDS: [],
  HAPPY_SEVEN: [],
  LINGBAO: [],
  MAIL: [],
  MIND: [],
  MOUNT: [5],
  MUCH_GOD: [],
  OFFICE: [],
  RANK: [],
  RED_PACKAGE: [],
  RELIC: [],
  REVENGE: [],
  SACRIFICE: [],
  SHOP: [2],
  SILKROAD: [],
  SOULEQUIP: [],
  STAR: [],
  TITLE: [],
  TOWER: [],
  TRAVEL: [],
  WING: [7, 20],
} as const satisfies Partial<Record<Screen, readonly number[]>>;

/** Of the ways in which a function opens: where in its condition the level stands. */
export const LEVEL_PART: Readonly<Record<string, number | undefined>> = { 1: 0, 3: 2, 4: 0, 7: 2 };

/** Those that open with a main task, and the condition type that says so. */
export const BY_TASK = 6;
export const taskFunctions = ['EARNING', 'FORGE'] as const satisfies readonly Screen[];

const functionRows = [
  ...taskFunctions.map((screen) => ({ module: screens[screen].name, conditionType: `${BY_TASK}` })),
  ...Object.entries(levelFunctions).flatMap(([screen, pages]) => {
    const own = { module: screens[screen as Screen].name, conditionType: Object.keys(LEVEL_PART) };
    return [own, ...pages.map((page) => ({ ...own, sub: `${page}` }))];
  }),
];

/** Rows by their numbers, `1-4 7`. */
const numbered = (column: string, ranges: string) =>
  ranges.split(' ').flatMap((range) => {
    const [first, last = first] = range.split('-').map(Number);
    return Array.from({ length: last - first + 1 }, (_, index) => ({ [column]: `${first + index}` }));
  });

/** By table, the cells by which each is found: one value, or any of several. */
type Wanted = Readonly<Record<string, string | readonly string[]>>;

export const neededRows: Readonly<Record<string, readonly Wanted[]>> = {
  boss: [{ type: `${TIMED_BOSS}` }],
  equipment_upgrade: numbered('lv', '0'),
  function_open: functionRows,
  open_total: Object.values(Opening).map((type) => ({ type: `${type}` })),
  open_otherreward: [{ type: `${Opening.WEALTH_GOD}` }],
  general_culture: numbered('lv', '0'),
  item: Object.values(moneyItems).map((id) => ({ id: `${id}` })),
  mail_content: numbered('mainId', '1-16 18-41'),
  map: numbered('id', '1-10 20 30-31 101-110 120-128 131-138'),
  radio_content: numbered(
    'id',
    '1-4 10-15 20-24 30-33 40-48 50-54 60-63 70-73 80-84 90-95 100-110 120-122 130-132',
  ),
  recharge_privilege: Object.keys(cardProducts).map((id) => ({ id })),
  recharge_vip: numbered('id', '0'),
  redbox: numbered('id', '1-4'),
  service_total: Object.values(Activity).map((id) => ({ id: `${id}` })),
  shop_pub: numbered('id', '1-3'),
  task_thread: [{ id: `${FIRST_TASK}` }],
  '~jigsaws': MAPS.map((id) => ({ id: `${id}` })),
  '~servers': [{ closed: '' }],
  '~shelves': shelves.map((shop) => ({ shop })),
  '~talk': [{ kind: 'remark' }, { kind: 'answer', cues: '' }],
};
