/** The columns that the sample world is drawn by, and what their cells may hold. An empty cell is nothing. */

import { LookKind } from '../../src/protocol/scene';
import { hours } from '../art/land/backdrop';
import { flank } from '../art/land/hills';
import { hasSilhouette } from '../art/parts/icon';
import { enamel, quality } from '../art/parts/palette';
import { SHAPES } from '../effects/skills/skills';
import { CLASSES, FACTIONS } from '../figures/cast';
import { WEAPONS } from '../figures/hero/weapons';
import { FASHION_MOUNTS } from '../figures/looks/mounts';
import { OUTFITS } from '../figures/looks/outfits';
import { FASHION_WINGS } from '../figures/looks/wings';
import { BODIES } from '../figures/monsters/monsters';
import { type Check, EVERY_SHEET, type References } from './checks';

const FASHIONS: Record<string, object> = {
  [LookKind.BODY]: OUTFITS,
  [LookKind.WING]: FASHION_WINGS,
  [LookKind.MOUNT]: FASHION_MOUNTS,
};

const known =
  (what: string, has: (cell: string) => boolean): Check =>
  (cell) =>
    !cell || has(cell) ? undefined : `${what} "${cell}"`;

const one = (what: string, of: object) => known(what, (cell) => Object.hasOwn(of, cell));

export const looks: References = {
  [EVERY_SHEET]: {
    '~icon': known('game icon', hasSilhouette),
    '~tint': known('colour', (cell) => /^#[\da-f]{6}$/i.test(cell)),
    '~enamel': one('enamel', { ...enamel, azur: enamel.azure }),
    '~quality': one('quality', quality),
    '~element': one('element', FACTIONS),
    '~class': one('class', CLASSES),
    '~body': one('build', BODIES),
    '~hour': one('hour', hours),
    '~hills': one('kind of hills', flank),
  },
  base_fashion: {
    resources: (cell, _, { type }) => (cell in (FASHIONS[type] ?? {}) ? undefined : `outfit "${cell}"`),
  },
  general: { '~weapon': one('weapon', WEAPONS) },
  skill: { '~shape': one('effect', SHAPES) },
};
