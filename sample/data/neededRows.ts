/** The rows that the server names: without one of them it doesn't start, or a login or a request fails. */
import { screens } from '../../src/config/screens';
import { Opening } from '../../src/protocol/opening';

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

/** Those that open with a main task, and the condition type that says so. */
export const BY_TASK = 6;
export const taskFunctions = ['EARNING', 'FORGE'] as const satisfies readonly Screen[];

const functionRows = [
  ...taskFunctions.map((screen) => ({ module: screens[screen].name, conditionType: `${BY_TASK}` })),
  ...Object.entries(levelFunctions).flatMap(([screen, pages]) => {
    const module = screens[screen as Screen].name;
    return [{ module }, ...pages.map((page) => ({ module, sub: `${page}` }))];
  }),
];

/** By table, the cells by which each is found. */
export const neededRows: Readonly<Record<string, readonly Readonly<Record<string, string>>[]>> = {
  function_open: functionRows,
  open_total: Object.values(Opening).map((type) => ({ type: `${type}` })),
  open_otherreward: [{ type: `${Opening.WEALTH_GOD}` }],
  '~servers': [{ closed: '' }],
};
