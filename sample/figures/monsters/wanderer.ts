/** Monsters that were people once, or nearly: they are built like heroes, in colours that no living tailor sells. */
import { paint, roundedBox } from '../../art/kit/brush';
import { darken, lighten, mix } from '../../art/kit/colour';
import { heroFigure } from '../hero/figure';
import { LAMPS } from '../hero/headgear/keepers';
import { heroLook, type Wishes } from '../hero/looks';
import { FACES } from '../hero/persons';
import type { ClassName, Colours, Faction } from '../hero/types';
import { radians } from '../rig/geometry';
import { layer } from '../rig/layers';
import type { Figure } from '../rig/types';

/**
 * Dresses a hero's figure up as a monster. The kind picks a row of fixed wishes, heroLook settles
 * the rest from the seed, class and faction, and coloursOf replaces the look's colours with ones
 * made from the tint. The giant's finished figure is then wrapped once more, to stand on stilts.
 */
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
  'broken-axe': { skin: PALE, sex: 'male', headgear: 'helmet', beard: undefined },
  eyepatch: {
    skin: WARM,
    sex: 'male',
    headgear: 'patch',
    beard: 'full',
    hairColour: '#2A2636',
    mouth: 'grin',
  },
  'drama-masks': {
    skin: PALE,
    sex: 'female',
    headgear: 'mask',
    ribbon: '#FBE0E4',
    backHair: 'long',
    dress: 'robe',
  },
  'pirate-captain': {
    skin: '#A9C6C8',
    sex: 'male',
    headgear: 'captain',
    beard: 'full',
    hairColour: '#3E5A5E',
  },
  'flag-objective': { skin: PALE, sex: 'male', headgear: 'flags', beard: 'full', hairColour: '#4A4456' },
  scales: {
    skin: GREEN,
    sex: 'male',
    headgear: 'merchant',
    beard: 'goatee',
    mouth: 'grin',
    hairColour: '#4A4030',
  },
  canoe: { skin: PALE, sex: 'male', ...FACES.elder, headgear: 'hat', beard: 'long', hairColour: '#E8E4DC' },
  'scroll-quill': {
    skin: '#E8A08A',
    sex: 'male',
    headgear: 'official',
    beard: 'long',
    hairColour: '#2A2030',
  },
  giant: {
    skin: '#E5AC82',
    sex: 'male',
    headgear: 'band',
    beard: 'full',
    hairColour: '#7A4A2A',
    mouth: 'grin',
  },
  // A general of stone who still stands at his pass
  'ancient-columns': {
    skin: '#B4B0AC',
    sex: 'male',
    headgear: 'helmet',
    beard: 'full',
    hairColour: '#8A8688',
    dress: 'armour',
    mouth: 'firm',
  },
  // Keepers of the ten lamps: their own lamp shines behind each
  'lantern-flame': { halo: true, quality: 5, mouth: 'smile' },
};

/**
 * The table alone decides, so a new row is enough to make a picture a wanderer. Ask this first:
 * wanderer() doesn't check, and builds an unlisted kind without any wishes.
 */
export const isWanderer = (kind: string) => kind in WANDERERS;

/**
 * Every colour starts from the one tint, so a wanderer keeps to its family of colours from cloth
 * to metal.
 */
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
  // Odd seeds are male and even ones female, but a row's own sex wins because the wishes are
  // spread later. In this table that leaves the choice to 'lantern-flame'.
  const sex = seed % 2 ? 'male' : 'female';
  // A copy, since the next line may write to it and the row is shared by all calls.
  const wishes = { ...WANDERERS[kind] };
  // Seeds count from 1: seed 1 gets the first lamp, and after the last one they start over.
  if (kind === 'lantern-flame') wishes.headgear = LAMPS[(seed - 1) % LAMPS.length];
  const look = heroLook(seed, { class: className, faction, sex, ...wishes });
  const figure = heroFigure({ ...look, colours: coloursOf(tint) });
  return kind === 'giant' ? onStilts(figure) : figure;
}

/**
 * Stilts, portrait and pose must all use this same height, or the feet would part from the ground.
 */
const STILTS = 96;

/** The whole body stands higher, except when it lies; the stilts go on below the feet. */
function onStilts(figure: Figure): Figure {
  const stilts = (['far', 'near'] as const).map((side) => {
    const [x, y] = figure.bones.find(({ name }) => name === `${side}Foot`)!.at;
    return layer(`${side}Stilt`, `${side}Foot`, (ctx) => {
      // The foot's height cancels out, so the lower end is at 104 wherever the foot is: from y =
      // -8 the stilt starts at -42 and is 146 long.
      paint(ctx, roundedBox(x - 5, y - 34, 13, STILTS + 42 - y, 5), '#B4743C', { light: 0.4 });
      paint(ctx, roundedBox(x - 16, 1, 38, 10, 4), '#8A4A2A');
      for (const at of [0.35, 0.6]) paint(ctx, roundedBox(x - 7, STILTS * at, 17, 7, 2), '#D8402C');
    });
  });
  // Relies on the shadow being the first layer. The stilts go right after it, so that the body is
  // painted over them.
  const [shadow, ...layers] = figure.layers;
  const [x, y, units] = figure.portrait!;
  return {
    ...figure,
    portrait: [x, y - STILTS, units],
    layers: [shadow, ...stilts, ...layers],
    pose(channels) {
      const pose = figure.pose(channels);
      // Upright, at 0 degrees, the lift is the full 96; at 60 it is 48, and at 90 nothing is left,
      // so a fallen giant lies on the ground.
      const lifted = STILTS * Math.cos(radians(channels.topple));
      return { ...pose, body: { ...pose.body, y: (pose.body.y ?? 0) - lifted } };
    },
  };
}
