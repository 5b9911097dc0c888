/** A hero's look: the class sets weapon, dress and stance, the faction the colours, and the id seeds the rest. */
import { chanceOf, pick } from '../../art/kit/chance';
import { mix } from '../../art/kit/colour';
import type { Headgear } from './headgear/headgear';
import { HEADGEAR } from './headgear/headgear';
import { FACES } from './persons';
import type { BackHair, ClassName, Colours, Dress, Faction, Fights, Fringe, Look, WeaponName } from './types';

/**
 * Five factions that are told apart at the size of a thumbnail: each keeps a sixth of the colour wheel to itself. Gold
 * is yellow and ivory, wood green, water blue, fire red, earth the browns of clay and bark.
 */
export const FACTIONS: Record<Faction, Colours> = {
  gold: {
    cloth: '#F4C23C',
    lining: '#FFFBEA',
    sash: '#8A4A9A',
    belt: '#7C5A2A',
    eye: '#C98A2B',
    glow: '#FFE08A',
    metal: '#EBC258',
    cape: '#E0A02C',
    scarf: '#FFF0B8',
    dye: '#FFF0A8',
  },
  wood: {
    cloth: '#3C9170',
    lining: '#EDF0CF',
    sash: '#E0A63E',
    belt: '#1F4E4A',
    eye: '#3F9C62',
    glow: '#B6F5A6',
    metal: '#9AB0A0',
    cape: '#2E6A58',
    scarf: '#CFE07A',
    dye: '#CFE89A',
  },
  earth: {
    cloth: '#A9622C',
    lining: '#F3DDAC',
    sash: '#3E7A74',
    belt: '#4E3428',
    eye: '#9C5B2A',
    glow: '#FFC978',
    metal: '#A98A6A',
    cape: '#6A442E',
    scarf: '#D8B078',
    dye: '#D8A86A',
  },
  water: {
    cloth: '#2F74B4',
    lining: '#EAF5F6',
    sash: '#F0C05A',
    belt: '#1F3F78',
    eye: '#2F86C8',
    glow: '#A4E9FF',
    metal: '#B9C8D4',
    cape: '#2A5A8C',
    scarf: '#E4F1F4',
    dye: '#8FE0E0',
  },
  fire: {
    cloth: '#CB3D2D',
    lining: '#FBE6BF',
    sash: '#EBAA42',
    belt: '#4E1B2E',
    eye: '#C2452C',
    glow: '#FFB25A',
    metal: '#B07A48',
    cape: '#8A2436',
    scarf: '#F2B441',
    dye: '#FFC36A',
  },
};

/** Two more colour schemes for each faction: cloth, lining and cape, where they differ from the first. */
const TAILORS: Record<Faction, Partial<Colours>[]> = {
  gold: [
    {},
    { cloth: '#FFF2CC', lining: '#FFFFFF', sash: '#E0A02C', cape: '#F0BC3C', dye: '#FFD25A' },
    {
      cloth: '#F2E9DA',
      lining: '#FFFDF6',
      sash: '#D8A23A',
      belt: '#8A6A3A',
      cape: '#F6D878',
      dye: '#F8CE58',
    },
  ],
  wood: [
    {},
    {
      cloth: '#7FA23E',
      lining: '#FBF6D6',
      sash: '#8A4A2E',
      belt: '#4A5A24',
      cape: '#5A7A2E',
      dye: '#E6E08A',
    },
    {
      cloth: '#5FB98A',
      lining: '#F4FAE8',
      sash: '#E88A5A',
      belt: '#2A6A4E',
      cape: '#2F8A62',
      dye: '#D6F2B4',
    },
  ],
  earth: [
    {},
    {
      cloth: '#84503A',
      lining: '#EBD2A8',
      sash: '#C89858',
      belt: '#3E2A24',
      cape: '#54382E',
      dye: '#C08A5E',
    },
    {
      cloth: '#BE8C50',
      lining: '#F4E2C0',
      sash: '#4E7A6A',
      belt: '#5A4232',
      cape: '#7A5A3E',
      dye: '#D8B888',
    },
  ],
  water: [
    {},
    {
      cloth: '#8FC3E0',
      lining: '#FFFFFF',
      sash: '#3E6AB0',
      belt: '#2F5A8C',
      cape: '#5A8FC0',
      dye: '#E0F4FA',
    },
    {
      cloth: '#3A4A94',
      lining: '#E6ECFA',
      sash: '#8FDDE0',
      belt: '#242A5E',
      cape: '#2A3470',
      dye: '#8F9CE8',
    },
  ],
  fire: [
    {},
    {
      cloth: '#EE5A2C',
      lining: '#FFF0CC',
      sash: '#8E1E30',
      belt: '#6A2A2A',
      cape: '#C8301E',
      dye: '#FFB04A',
    },
    {
      cloth: '#B8284C',
      lining: '#FBE0D6',
      sash: '#F2B441',
      belt: '#4E1A34',
      cape: '#7A1A3A',
      dye: '#FF8A6A',
    },
  ],
};

/**
 * What a class allows. heroLook picks one entry from each list, so a single entry leaves nothing
 * to chance. A wish replaces the pick without being checked against the list, as the sword in
 * YOUNG_FIGHTER does for a reaper.
 */
interface Kind {
  fights: Fights;
  dress: Dress[];
  weapon: WeaponName[];
  /**
   * Left out, the look's offhand stays undefined and no pick is made for it.
   */
  offhand?: WeaponName[];
  headgear: Headgear[];
  stern?: boolean;
  quiver?: boolean;
  scarf?: boolean;
  cape?: boolean;
}

/**
 * The order and length of these lists matter: changing them can hand existing ids another weapon,
 * dress or headgear.
 */
const CLASSES: Record<ClassName, Kind> = {
  assassin: {
    fights: 'dagger',
    dress: ['tunic'],
    weapon: ['dagger'],
    offhand: ['dagger'],
    headgear: ['hood', 'none', 'ears'],
    stern: true,
    scarf: true,
  },
  archer: {
    fights: 'shot',
    dress: ['tunic'],
    weapon: ['bow'],
    headgear: ['none', 'band', 'pin'],
    quiver: true,
  },
  mage: {
    fights: 'cast',
    dress: ['robe'],
    weapon: ['staff'],
    headgear: ['pin', 'crown', 'horns'],
  },
  charmer: {
    fights: 'cast',
    dress: ['robe'],
    weapon: ['fan', 'umbrella'],
    headgear: ['pin', 'crown', 'ears'],
  },
  healer: { fights: 'cast', dress: ['robe'], weapon: ['lamp'], headgear: ['veil', 'pin'] },
  lancer: {
    fights: 'thrust',
    dress: ['armour'],
    weapon: ['spear'],
    headgear: ['band', 'helmet', 'none'],
    stern: true,
    cape: true,
  },
  guardian: {
    fights: 'shield',
    dress: ['armour'],
    weapon: ['shield'],
    offhand: ['hammer', 'sword'],
    headgear: ['helmet', 'horns'],
    stern: true,
  },
  reaper: {
    fights: 'swing',
    dress: ['armour', 'tunic'],
    weapon: ['glaive'],
    headgear: ['none', 'hat', 'band'],
    stern: true,
    cape: true,
  },
};

const HAIR_COLOURS = {
  female: ['#2E2C50', '#5A3430', '#7A3E2A', '#2A2636', '#B98A5A', '#E9DFD2', '#6A2A44', '#3E5A6E'],
  male: ['#4A1E26', '#2A2636', '#54302A', '#E8E4DC', '#7A4A2A', '#3A3A56'],
};
const SKINS = ['#FFE0C6', '#FBD3B2', '#F2C29C', '#E5AC82'];
/**
 * A repeated entry shifts the odds: `tail` fills two of the four male places.
 */
const BACK_HAIR: Record<Look['sex'], BackHair[]> = {
  female: ['long', 'bun', 'twin', 'tail'],
  male: ['tail', 'short', 'tail', 'long'],
};
const FRINGES: Record<Look['sex'], Fringe[]> = {
  female: ['parted', 'sweep', 'bangs'],
  male: ['spikes', 'sweep', 'parted'],
};
/**
 * Keys into FACES; `as const` keeps them as literal names, so that lookup type-checks.
 */
const ANY_FACE = {
  female: ['girl', 'lady', 'amazon'],
  male: ['youth', 'man'],
} as const;
const MOUTHS: Look['mouth'][] = ['smile', 'smile', 'grin', 'firm'];

/** From this quality on a hero has a halo, and a ribbon or a cape. */
const GRAND = 5;

/**
 * A caller may fix any field of the look. Class, faction and sex are required, since they choose
 * the tables the rest is drawn from. Quality isn't a wish about one field and is taken out before
 * the wishes are merged.
 */
export interface Wishes extends Partial<Look> {
  class: ClassName;
  faction: Faction;
  sex: Look['sex'];
  quality?: number;
}

/** Whatever the table leaves open is seeded by the id, so the same id always gives the same hero. */
export function heroLook(id: number, { quality = 0, ...wishes }: Wishes): Look {
  // One source of chance feeds every pick in turn, so a draw added or removed shifts those after
  // it. Wishes don't skip draws: a wished hair colour is still rolled and then replaced, which
  // leaves the other rolled features as they were.
  const chance = chanceOf(id * 7 + 3);
  const { sex, faction } = wishes;
  const kind = CLASSES[wishes.class];
  // The id also chooses the colour scheme: 7 % 3 is 1, so a water hero with id 7 gets the cloth
  // #8FC3E0, while eye, glow, metal and scarf stay the faction's. An id divisible by 3 meets the
  // empty entry and keeps all the faction's colours.
  const colours = { ...FACTIONS[faction], ...TAILORS[faction][id % 3] };
  const grand = quality >= GRAND;
  // The face is spread first, so a field set below wins over the same field in the face.
  const look: Look = {
    ...FACES[pick(chance, ANY_FACE[sex])],
    class: wishes.class,
    faction,
    sex,
    fights: kind.fights,
    colours,
    hairColour: pick(chance, HAIR_COLOURS[sex]),
    headgear: pick(chance, kind.headgear),
    dress: pick(chance, kind.dress),
    weapon: pick(chance, kind.weapon),
    offhand: kind.offhand && pick(chance, kind.offhand),
    skin: pick(chance, SKINS),
    mouth: pick(chance, MOUTHS),
    brow: kind.stern ? 'stern' : 'calm',
    backHair: pick(chance, BACK_HAIR[sex]),
    fringe: pick(chance, FRINGES[sex]),
    quiver: kind.quiver,
    scarf: kind.scarf ? colours.scarf : undefined,
  };
  // Rolled just for classes with the cape flag. A grand hero who isn't in a robe gets a cape
  // whatever this says.
  const cape = kind.cape && chance() < 0.6;
  if (cape || (grand && look.dress !== 'robe')) look.cape = colours.cape;
  if (grand && look.dress === 'robe') look.ribbon = mix(colours.dye, '#FFFFFF', 0.55);
  if (grand) look.halo = true;
  // This is the last draw, so making it for women alone disturbs no other feature.
  if (sex === 'female' && chance() < 0.5) look.mark = '#E0543F';
  // Wishes are merged before tidying, so wished headgear also trims the hair, and even a wished
  // hairstyle gives way to it. A key that is present but undefined counts as well: `cape:
  // undefined` in roleLook removes a rolled cape. The spread makes a new object, which tidy can
  // change in place.
  return tidy({ ...look, ...wishes });
}

/**
 * Handed to heroLook as wishes. What isn't fixed here or in roleLook still comes from the reaper
 * class, such as `swing` for fights.
 */
const YOUNG_FIGHTER = {
  role: true,
  class: 'reaper',
  weapon: 'sword',
  dress: 'tunic',
  backHair: 'tail',
  skin: '#FFE0C6',
  mouth: 'smile',
} as const;

/** The player's own figure, 1 the man, 2 the woman: a young sword fighter in the colours of the title picture. */
export const roleLook = (sex: number): Look =>
  sex === 1
    ? heroLook(7, {
        ...YOUNG_FIGHTER,
        ...FACES.youth,
        sex: 'male',
        faction: 'water',
        colours: FACTIONS.water,
        headgear: 'none',
        hairColour: '#2A2636',
        fringe: 'spikes',
        cape: FACTIONS.water.cape,
      })
    : heroLook(15, {
        ...YOUNG_FIGHTER,
        sex: 'female',
        faction: 'fire',
        headgear: 'pin',
        hairColour: '#4A1E26',
        fringe: 'parted',
        brow: 'calm',
        scarf: '#FBE6BF',
        cape: undefined,
      });

/** Nothing sticks out of a hood, a helmet or a hat; a veil falls over loose hair. */
function tidy(look: Look): Look {
  const { covers, hides } = HEADGEAR[look.headgear];
  if (hides) look.backHair = 'none';
  // Under a veil `tail` and `twin` turn into `long`, while `bun` and `short` are left alone.
  if (look.headgear === 'veil' && ['tail', 'twin'].includes(look.backHair)) look.backHair = 'long';
  // Either flag is enough here, whereas the back hair goes for `hides` alone. The replacement,
  // `sweep`, is a fringe both sexes can have.
  if ((covers || hides) && look.fringe === 'spikes') look.fringe = 'sweep';
  return look;
}
