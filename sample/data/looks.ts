/** The columns that the sample world is drawn by, and what their cells may hold. Only what isn't drawn may be empty. */

import { SoulReward } from '../../src/config/fightSoul';
import { LookKind, MapTypeEnum } from '../../src/protocol/scene';
import { hours } from '../art/land/backdrop';
import { flank } from '../art/land/hills';
import { hasSilhouette } from '../art/parts/icon';
import { enamel, quality } from '../art/parts/palette';
import { floors } from '../art/scenes/floors';
import { hubLooks } from '../art/scenes/hub';
import { controlsOfLayouts } from '../art/skins';
import { SHAPES } from '../effects/skills/skills';
import { CLASSES, FACTIONS } from '../figures/cast';
import { WEAPONS } from '../figures/hero/weapons';
import { FASHION_MOUNTS } from '../figures/looks/mounts';
import { OUTFITS } from '../figures/looks/outfits';
import { FASHION_WINGS } from '../figures/looks/wings';
import { BODIES } from '../figures/monsters/monsters';
import { MUSIC } from '../makers/sounds';
import { STROKES } from '../sound/strokes';
import {
  type Cells,
  type Check,
  coded,
  EVERY_SHEET,
  like,
  maybe,
  oneOf,
  type References,
  yesOrNo,
} from './checks';

const FASHIONS: Record<string, object> = {
  [LookKind.BODY]: OUTFITS,
  [LookKind.WING]: FASHION_WINGS,
  [LookKind.MOUNT]: FASHION_MOUNTS,
};

const one = (what: string, of: object) => oneOf(what, Object.keys(of));

const icon: Check = (cell) =>
  hasSilhouette(cell)
    ? undefined
    : cell
      ? `there is no game icon "${cell}"`
      : 'the cell is empty, and should hold a game icon';
const tint = like('colour such as #4DAF52', /^#[\da-f]{6}$/i);
/** The name of what another column of the row gives as a number, from 1 on. */
const named = (what: string, of: object, column: string): Check => {
  const known = one(what, of);
  return (cell, rows, row) => {
    const right = Object.keys(of)[Number(row[column]) - 1] ?? 'none';
    const told = `"${cell}" doesn't go with ${column} "${row[column]}", which is ${right}`;
    return known(cell, rows, row) ?? (cell === right ? undefined : told);
  };
};
const fighter = {
  '~element': named('element', FACTIONS, 'faction'),
  '~class': named('class', CLASSES, 'career'),
};

/** A cell that only some of the rows need. */
const where =
  (isDrawn: (row: Cells) => unknown, check: Check): Check =>
  (cell, known, row) =>
    cell || isDrawn(row) ? check(cell, known, row) : undefined;

/** Fragments show the hero or the piece that they belong to. */
const isWhole = ({ type }: Cells) => type !== '1' && type !== '2';

/** Rows that share a picture's number share the picture, so they describe the same one. */
const pictured =
  (table: string, column: string, looks: string): Check =>
  (cell, known, row) => {
    const first = known.rows(table).find((one) => one[column] === cell)!;
    const isSame = looks.split(' ').every((look) => first[look] === row[look]);
    return isSame ? undefined : `${first.id} would look the same: take a number that is free`;
  };

/** Where an effect sits on a figure. */
const point = oneOf('point of a figure', [0, 1, 4, 8, 10, 11]);

const controls = await controlsOfLayouts();

export const looks: References = {
  [EVERY_SHEET]: {
    '~icon': icon,
    '~tint': tint,
    '~enamel': where((row) => row['~icon'], one('enamel', enamel)),
    '~quality': maybe(one('quality', quality)),
    '~element': maybe(one('element', FACTIONS)),
    '~class': maybe(one('class', CLASSES)),
    '~body': maybe(one('build', BODIES)),
    '~hour': one('hour', hours),
    '~hills': one('kind of hills', flank),
  },
  activity: { actid: coded('event', Object.keys(hubLooks)) },
  base_fashion: {
    resources: (cell, _, { type }) =>
      cell in (FASHIONS[type] ?? {}) ? undefined : `there is no outfit "${cell}"`,
  },
  buff: { '~point': point },
  equipment: { icon: pictured('equipment', 'icon', '~icon ~tint') },
  fightsoul_reward: { '~icon': where(({ type }) => type === `${SoulReward.DAN}`, icon) },
  // The bars' buttons; the main tabs and the city have pictures of their own.
  function_open: {
    '~icon': where(({ btn, pos }) => btn.startsWith('btn') && +pos <= 410, icon),
    // Without one they are azure.
    '~enamel': maybe(one('enamel', enamel)),
  },
  general: {
    '~icon': maybe(icon),
    ...fighter,
    '~weapon': one('weapon', WEAPONS),
    '~sex': oneOf('sex', ['f', 'm']),
  },
  function_prevrew: { _skin: pictured('function_prevrew', '_skin', '~icon') },
  gemstone: { icon: pictured('gemstone', 'icon', '~icon ~tint lv') },
  item: {
    icon: pictured('item', 'icon', '~icon ~tint'),
    '~icon': where(isWhole, icon),
    '~tint': where(isWhole, tint),
  },
  map: {
    sound: oneOf('piece of music', Object.keys(MUSIC)),
    '~cells': like('size in cells such as 60x40', /^\d\dx\d\d$/),
    '~landmark': oneOf('landmark', ['bough', 'crane', 'fall', 'lamps', 'pagoda', 'pine', 'water']),
    '~floor': where(({ type }) => type === `${MapTypeEnum.BATTLE}`, one('floor', floors)),
  },
  monster: fighter,
  // A rank shows the badge of its first step.
  office: { '~icon': where(({ lv }) => lv === '1', icon) },
  soul_refine_probability: { '~icon': where(({ id }) => id !== '0', icon) },
  stage_monster: { '~icon': maybe(icon) },
  task_guide: { target: oneOf('control of a screen', ['-', ...controls]) },
  skill: {
    sound: oneOf('sound', Object.keys(STROKES)),
    '~shape': one('effect', SHAPES),
    '~kind': oneOf('kind of effect', ['LAUNCH', 'FLY', 'BULLET']),
    '~host': oneOf('place of an effect', ['SOURCE', 'TARGET']),
    '~point': point,
    '~all': yesOrNo,
    icon: pictured('skill', 'icon', '~icon ~element'),
  },
  task_thread: { icon: pictured('task_thread', 'icon', '~icon') },
  title: { resources: pictured('title', 'resources', '~name ~icon ~quality') },
};
