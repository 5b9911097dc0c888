/** Monsters that were people once, or nearly: they are built like heroes, in colours that no living tailor sells. */
import { darken, lighten, mix } from '../../art/kit/colour';
import { heroFigure } from '../hero/figure';
import { heroLook, type Wishes } from '../hero/looks';
import type { ClassName, Colours, Faction } from '../hero/types';
import type { Figure } from '../rig/types';

interface Wanderer {
  seed: number;
  tint: string;
  faction: Faction;
  class: ClassName;
}

/** What time did to their skin. */
const PALE = '#C9D6E4';
const GREEN = '#B5CFB0';
const WARM = '#F2C29C';

/** By the picture that the table names. */
const WANDERERS: Record<string, Partial<Wishes>> = {
  'broken-axe': { skin: PALE, sex: 'male', headgear: 'helmet', beard: false },
  eyepatch: { skin: WARM, sex: 'male', headgear: 'patch', beard: true, hairColour: '#2A2636', mouth: 'grin' },
  'drama-masks': {
    skin: PALE,
    sex: 'female',
    headgear: 'mask',
    ribbon: '#FBE0E4',
    backHair: 'long',
    dress: 'robe',
  },
  'pirate-captain': { skin: '#A9C6C8', sex: 'male', headgear: 'captain', beard: true, hairColour: '#3E5A5E' },
  'flag-objective': { skin: PALE, sex: 'male', headgear: 'flags', beard: true, hairColour: '#4A4456' },
  scales: {
    skin: GREEN,
    sex: 'male',
    headgear: 'merchant',
    beard: true,
    mouth: 'grin',
    hairColour: '#4A4030',
  },
  canoe: { skin: PALE, sex: 'male', headgear: 'hat', beard: true, hairColour: '#E8E4DC' },
  'scroll-quill': { skin: '#E8A08A', sex: 'male', headgear: 'official', beard: true, hairColour: '#2A2030' },
  giant: {
    skin: '#E5AC82',
    sex: 'male',
    headgear: 'band',
    beard: true,
    hairColour: '#7A4A2A',
    mouth: 'grin',
  },
  // Keepers of the ten lamps: their own lamp shines behind each
  'lantern-flame': { halo: true, quality: 5, mouth: 'smile' },
};

export const isWanderer = (kind: string) => kind in WANDERERS;

function coloursOf(tint: string): Colours {
  return {
    cloth: tint,
    lining: mix(lighten(tint, 0.75), '#FFF6E6', 0.5),
    sash: mix(tint, '#F0B848', 0.75),
    belt: darken(tint, 0.45),
    eye: mix(tint, '#FFB84A', 0.5),
    glow: lighten(tint, 0.45),
    metal: mix(tint, '#B9C0C8', 0.7),
    cape: darken(tint, 0.3),
    scarf: mix(tint, '#D8402C', 0.5),
    dye: lighten(tint, 0.4),
  };
}

export function wanderer(kind: string, { seed, tint, faction, class: className }: Wanderer): Figure {
  const sex = seed % 2 ? 'male' : 'female';
  const look = heroLook(seed, { class: className, faction, sex, ...WANDERERS[kind] });
  return heroFigure({ ...look, colours: coloursOf(tint) });
}
