/** What the role wears in each body fashion, by the fashion's `resources`: only the face stays the role's own. */
import { FACTIONS, roleLook } from '../hero/looks';
import type { Look } from '../hero/types';

const { gold, wood, water, fire } = FACTIONS;

export const OUTFITS: Record<number, Partial<Look>> = {
  // A night walker with a lamp
  11: {
    dress: 'robe',
    weapon: 'lamp',
    fights: 'cast',
    headgear: 'lampHat',
    backHair: 'braid',
    fringe: 'parted',
    hairColour: '#3A2A24',
    colours: { ...wood, cloth: '#2F9C9C', belt: '#1F4E5A', dye: '#B8F0E0', glow: '#FFE08A' },
  },
  // Red in the snow
  12: {
    dress: 'robe',
    weapon: 'umbrella',
    fights: 'cast',
    headgear: 'snowHood',
    backHair: 'none',
    fringe: 'sweep',
    hairColour: '#241E30',
    scarf: '#FFFFFF',
    cape: '#FFF6EE',
    colours: { ...fire, cloth: '#D42A3C', lining: '#FFFFFF', dye: '#FFE6E0' },
  },
  // The dragon boat's oarsman
  13: {
    dress: 'tunic',
    weapon: 'oar',
    headgear: 'dragonProw',
    backHair: 'short',
    fringe: 'sweep',
    hairColour: '#9A5A2A',
    scarf: '#D8402C',
    colours: { ...gold, sash: '#D8402C', belt: '#1F6A5A', dye: '#7FD8B8' },
  },
  // Sunset silk
  14: {
    dress: 'robe',
    weapon: 'fan',
    fights: 'cast',
    headgear: 'cloudComb',
    backHair: 'long',
    fringe: 'swept',
    hairColour: '#7A4A9C',
    ribbon: '#FFD8E6',
    colours: { ...water, cloth: '#B070D8', lining: '#FFF0F6', belt: '#5A2C7A', dye: '#FFA88A' },
  },
  // The night watch in gold
  15: {
    dress: 'armour',
    weapon: 'spear',
    fights: 'thrust',
    headgear: 'flags',
    backHair: 'tail',
    fringe: 'bangs',
    hairColour: '#E0A83E',
    cape: '#B8283C',
    colours: { ...gold, sash: '#B8283C' },
  },
  // A fox in disguise
  16: {
    dress: 'robe',
    weapon: 'staff',
    fights: 'cast',
    headgear: 'ears',
    backHair: 'mane',
    fringe: 'spikes',
    hairColour: '#F2E8DC',
    mark: '#E0543F',
    halo: true,
    ribbon: '#A4E9FF',
    colours: { ...water, cloth: '#2E2C6A', sash: '#E8502E', dye: '#7FE0F0' },
  },
};

/** A man's hair under the same hat. */
const MENS_HAIR: Record<number, Partial<Look>> = {
  11: { backHair: 'tail', fringe: 'sweep', hairColour: '#5A6A7E' },
  12: { fringe: 'swept', hairColour: '#6A3A2A' },
  13: { fringe: 'bangs', hairColour: '#2A2636' },
  14: { hairColour: '#C8C4DC' },
  15: { fringe: 'swept', hairColour: '#4A2E24' },
  16: { backHair: 'tail', hairColour: '#E0813E' },
};

export function outfit(resources: number, sex: number): Look {
  if (!OUTFITS[resources]) throw new Error(`There is no outfit ${resources}`);
  return {
    ...roleLook(sex),
    cape: undefined,
    scarf: undefined,
    ...OUTFITS[resources],
    ...(sex === 1 && MENS_HAIR[resources]),
  };
}
