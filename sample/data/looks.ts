/** The columns that the sample world is drawn by, and what their cells may hold. An empty cell is nothing. */

import { LookKind } from '../../src/protocol/scene';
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

const one = (what: string, of: object) => maybe(oneOf(what, Object.keys(of)));

const icon: Check = (cell) => (hasSilhouette(cell) ? undefined : `there is no game icon "${cell}"`);

/** Where an effect sits on a figure. */
const point = oneOf('point of a figure', [0, 1, 4, 8, 10, 11]);

const controls = await controlsOfLayouts();

export const looks: References = {
  [EVERY_SHEET]: {
    '~icon': maybe(icon),
    '~tint': maybe(like('colour such as #4DAF52', /^#[\da-f]{6}$/i)),
    '~enamel': one('enamel', { ...enamel, azur: enamel.azure }),
    '~quality': one('quality', quality),
    '~element': one('element', FACTIONS),
    '~class': one('class', CLASSES),
    '~body': one('build', BODIES),
    '~hour': one('hour', hours),
    '~hills': one('kind of hills', flank),
  },
  activity: { actid: coded('event', Object.keys(hubLooks)) },
  base_fashion: {
    resources: (cell, _, { type }) =>
      cell in (FASHIONS[type] ?? {}) ? undefined : `there is no outfit "${cell}"`,
  },
  buff: { '~point': point },
  general: { '~weapon': one('weapon', WEAPONS), '~sex': oneOf('sex', ['f', 'm']) },
  map: {
    sound: oneOf('piece of music', Object.keys(MUSIC)),
    '~cells': like('size in cells such as 60x40', /^\d\dx\d\d$/),
    '~landmark': oneOf('landmark', ['bough', 'crane', 'fall', 'lamps', 'pagoda', 'pine', 'water']),
    '~floor': one('floor', floors),
  },
  task_guide: { target: oneOf('control of a screen', ['-', ...controls]) },
  skill: {
    sound: oneOf('sound', Object.keys(STROKES)),
    '~shape': one('effect', SHAPES),
    '~kind': oneOf('kind of effect', ['LAUNCH', 'FLY', 'BULLET']),
    '~host': oneOf('place of an effect', ['SOURCE', 'TARGET']),
    '~point': point,
    '~all': yesOrNo,
  },
};
