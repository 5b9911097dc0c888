/** What the role wears in each body fashion, by the fashion's `resources`. Face and hair stay the role's own. */
import { FACTIONS, roleLook } from '../hero/looks';
import type { Look } from '../hero/types';

const { gold, wood, water, fire } = FACTIONS;

const OUTFITS: Record<number, Partial<Look>> = {
  // A night walker with a lamp
  11: {
    dress: 'robe',
    weapon: 'lamp',
    fights: 'cast',
    headgear: 'hat',
    colours: { ...wood, cloth: '#2F9C9C', belt: '#1F4E5A', dye: '#B8F0E0', glow: '#FFE08A' },
  },
  // Red in the snow
  12: {
    dress: 'robe',
    weapon: 'umbrella',
    fights: 'cast',
    headgear: 'pin',
    backHair: 'long',
    scarf: '#FFFFFF',
    cape: '#FFF6EE',
    colours: { ...fire, cloth: '#D42A3C', lining: '#FFFFFF', dye: '#FFE6E0' },
  },
  // The dragon boat's oarsman
  13: {
    dress: 'tunic',
    weapon: 'oar',
    headgear: 'band',
    scarf: '#D8402C',
    colours: { ...gold, sash: '#D8402C', belt: '#1F6A5A', dye: '#7FD8B8' },
  },
  // Sunset silk
  14: {
    dress: 'robe',
    weapon: 'fan',
    fights: 'cast',
    headgear: 'crown',
    backHair: 'long',
    ribbon: '#FFD8E6',
    colours: { ...water, cloth: '#B070D8', lining: '#FFF0F6', belt: '#5A2C7A', dye: '#FFA88A' },
  },
  // The night watch in gold
  15: {
    dress: 'armour',
    weapon: 'spear',
    fights: 'thrust',
    headgear: 'flags',
    cape: '#B8283C',
    colours: { ...gold, sash: '#B8283C' },
  },
  // A fox in disguise
  16: {
    dress: 'robe',
    weapon: 'staff',
    fights: 'cast',
    headgear: 'ears',
    backHair: 'long',
    hairColour: '#F2E8DC',
    mark: '#E0543F',
    halo: true,
    ribbon: '#A4E9FF',
    colours: { ...water, cloth: '#2E2C6A', sash: '#E8502E', dye: '#7FE0F0' },
  },
};

export function outfit(resources: number, sex: number): Look {
  if (!OUTFITS[resources]) throw new Error(`There is no outfit ${resources}`);
  const look: Look = { ...roleLook(sex), cape: undefined, scarf: undefined, ...OUTFITS[resources] };
  if (look.sex === 'female') return look;
  // The man keeps his hair tied, and wears no flowers in it.
  const headgear = look.headgear === 'pin' ? 'none' : look.headgear;
  return {
    ...look,
    headgear,
    backHair: 'tail',
    fringe: headgear === 'none' ? 'spikes' : 'sweep',
    brow: 'stern',
  };
}
