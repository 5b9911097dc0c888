/**
 * Small two-legged ones with big heads: rats, frogs, apes, imps. They have only their own joints and paint: they
 * stand, strike and fall as heroes do.
 */
import { ellipse, fill, folds, line, paint, TRIM } from '../../art/kit/brush';
import { lighten, mix, withAlpha } from '../../art/kit/colour';
import { poseOf, restOf } from '../hero/bearing';
import { bladeTrails, bodyBones, inHand } from '../hero/body';
import { paintShadow, paintTrail } from '../hero/drapery';
import { FACTIONS } from '../hero/looks';
import { motionsOf } from '../hero/motions';
import type { Body, Dyed, Faction, Side } from '../hero/types';
import { smoothStep } from '../rig/geometry';
import { layer, soft } from '../rig/layers';
import { across, alongStrand, only as onlyBone } from '../rig/mesh';
import { trailNet } from '../rig/trail';
import type { Ctx, Figure, Layer, Point, Strand } from '../rig/types';
import { hangingFrom, pointsOf, strandOf } from './creature';
import { eyesShown, type Features, mouthsShown, only } from './features';
import { TOOLS, type ToolName } from './tools';

const LINEN = '#F3E6CC';

/**
 * Every colour is required here; coloursOf can derive the whole set from one tint. Limbs and hands
 * are separate from skin so that they can differ from the face and trunk.
 */
export interface LittleColours {
  skin: string;
  /** Belly, muzzle, palms. */
  pale: string;
  /** Hair, spines, shell. */
  hair: string;
  limbs: string;
  hands: string;
  vest: string;
  trousers: string;
  sash: string;
  iris: string;
}

type LittlePainter = (ctx: Ctx, colours: LittleColours) => void;

/**
 * Head and features are the only parts a species must bring. Without back, behind or tail the
 * matching layer is left out, while a missing tool becomes a club and a missing dress becomes the
 * waistcoat of paintVest.
 */
export interface Species {
  head: LittlePainter;
  /** Ears, manes and hats that lie behind the head. */
  behind?: LittlePainter;
  features: Pick<Features, 'eyes' | 'mouth' | 'teeth' | 'brow' | 'hollow'>;
  /** A shell, spines or a pack on the back. */
  back?: LittlePainter;
  /** Swings by itself: its line from root to tip. */
  tail?: { line: string; paint: LittlePainter };
  /** Instead of waistcoat and trousers. */
  dress?: LittlePainter;
  tool?: ToolName;
}

/** Each limb, and the cloth and wraps that lie on it. Feet point ahead. */
const LIMBS = {
  nearLeg: {
    shape:
      'M-28-78C-40-54-41-34-37-17C-43-10-43 1-35 4H-1C8 4 10-6 3-12C-4-17-10-18-10-24C-6-42 5-56 13-72C2-88-20-90-28-78Z',
    cloth: 'M-60-100H40L2-42L-10-46L-17-37L-26-42L-34-34L-56-38Z',
    wrap: 'M-50-28L0-32L-4-19L-50-16Z',
  },
  farLeg: {
    shape:
      'M4-78C18-56 27-38 28-19C22-10 23 1 31 4H66C75 4 77-6 69-12C62-17 56-18 55-25C54-44 48-62 39-80C26-90 10-88 4-78Z',
    cloth: 'M-20-100H70L66-40L52-44L44-36L35-42L22-36Z',
    wrap: 'M14-30L66-32L66-19L14-17Z',
  },
  farArm: {
    shape: 'M25-142C58-146 82-133 92-110C97-94 82-82 70-90C58-100 47-104 33-105C13-107 10-140 25-142Z',
    cloth: 'M0-160H58C66-138 62-118 50-98L0-90Z',
    wrap: 'M62-90L84-122L96-114L76-80Z',
  },
  nearArm: {
    shape: 'M-21-142C-55-138-77-114-76-88C-73-74-55-72-49-84C-43-97-35-103-21-105C-2-109-4-142-21-142Z',
    cloth: 'M10-160H-40C-50-138-48-116-38-94L10-90Z',
    wrap: 'M-84-104L-40-96L-42-84L-84-90Z',
  },
};

/** Sleeves and trousers end in a seam; strips of linen keep wrists and ankles. */
function paintLimb(ctx: Ctx, name: keyof typeof LIMBS, colours: LittleColours) {
  const { shape, cloth, wrap } = LIMBS[name];
  const { limbs, vest, trousers } = colours;
  // Cloth and wrap are painted within the limb's pattern because their shapes are cut roughly and
  // reach past the limb: the near trouser leg starts at x -60, the leg itself at about -43.
  paint(ctx, shape, limbs, {
    pattern() {
      paint(ctx, cloth, name.endsWith('Arm') ? vest : trousers, { lit: 0 });
      paint(ctx, wrap, LINEN, { contour: 1.2, lit: 0 });
    },
  });
  if (name.endsWith('Leg')) {
    // Both feet share one drawing of the toe creases, moved by 68 for the far foot: the first
    // crease starts at x -8 on the near foot and at 60 on the far one.
    const toe = name === 'nearLeg' ? 0 : 68;
    folds(
      ctx,
      `M${toe - 8} 3C${toe - 10}-1 ${toe - 9}-5 ${toe - 6}-8M${toe - 18} 3C${toe - 20}-1 ${toe - 19}-4 ${toe - 17}-7`,
      limbs,
      2.2,
    );
  }
}

/** The far hand closes around its tool, the near one hangs half open. */
function paintHand(ctx: Ctx, side: Side, { hands }: LittleColours) {
  // The hand sits on the last joint of its arm, so moving that joint in ARMS moves palm and
  // fingers too. Far fingers are stacked at y -106, -99 and -92 as a grip; near ones hang side by
  // side at x -67, -60 and -53.
  const [x, y] = ARMS[side][2];
  paint(ctx, ellipse(x, y, 12.5), hands);
  for (let finger = 0; finger < 3; finger++)
    paint(
      ctx,
      side === 'far'
        ? ellipse(x + 5, y - 8 + finger * 7, 8.5, 4.4)
        : ellipse(x - 7 + finger * 7, y + 9, 4.4, 7),
      hands,
      { contour: 1.2, shade: 0.6 },
    );
}

/**
 * The default applies when dress is undefined, so layersOf can hand over species.dress unchecked.
 * The pale belly belongs to the trunk's pattern, and the dress goes on last to cover both.
 */
function paintTrunk(ctx: Ctx, colours: LittleColours, dress: LittlePainter = paintVest) {
  const { skin, pale } = colours;
  paint(ctx, TRUNK, skin, {
    dark: 0.35,
    pattern: () => fill(ctx, ellipse(11, -96, 26, 40), withAlpha(pale, 0.9)),
  });
  dress(ctx, colours);
}

const TRUNK = 'M-36-146C-46-106-43-78-32-60C-8-49 26-49 46-60C58-82 58-112 44-148Z';

/** An open waistcoat with a seam of braid, and a sash over the trousers. */
export function paintVest(ctx: Ctx, { vest, trousers, sash }: LittleColours) {
  for (const half of [
    'M-36-148C-48-108-44-84-36-68L-7-63C-16-88-17-118-9-148Z',
    'M44-150C60-110 59-86 50-68L28-63C37-88 36-118 28-148Z',
  ])
    paint(ctx, half, vest);
  // These seams follow the inner edges of the two halves, on either side of the gap where the
  // belly shows.
  for (const seam of ['M-9-146C-17-118-16-88-8-68', 'M28-146C36-118 37-88 29-68']) line(ctx, seam, TRIM, 4);
  // From here on each piece hides the edge of the one before: trousers cover the waistcoat's hem,
  // the sash covers the waistband, and the knot covers the place where the loose end begins.
  paint(ctx, 'M-38-76C-10-66 26-66 52-76C56-64 57-54 52-46C34-38-20-38-38-46C-42-56-42-66-38-76Z', trousers);
  paint(ctx, 'M-40-82C-12-70 28-70 54-82L56-70C28-57-12-57-42-70Z', sash);
  paint(ctx, 'M-16-66C-26-54-30-42-28-30L-16-34L-8-27C-8-42-6-54-6-64Z', sash);
  paint(ctx, ellipse(-10, -67, 8, 7), sash);
}

/**
 * Arms have three joints for two bones, and legs four joints for three, since each bone spans two
 * neighbouring joints. Keep that ratio when adding one, as layersOf passes both lists to
 * alongStrand.
 */
const ARMS = { far: pointsOf('38,-126 64,-118 84,-98'), near: pointsOf('-28,-126 -54,-108 -60,-82') };
const LEGS = {
  near: pointsOf('-8,-70 -18,-38 -24,-9 -8,-3'),
  far: pointsOf('22,-70 34,-38 42,-9 58,-3'),
};
const AT: Body['at'] = {
  hips: [4, -70],
  chest: [4, -84],
  neck: [8, -138],
  face: [14, -190],
  halo: [0, -200],
};

/**
 * Builds in order of need: the body first, then strands and trails, since bones and layers take
 * all three. Only the far hand gets a tool. A species without a tail has an empty strand list.
 */
export function little(species: Species, colours: LittleColours, faction: Faction): Figure {
  const tool = TOOLS[species.tool ?? 'club'];
  const body: Body = { size: 0.6, lies: 54, at: AT, arms: ARMS, legs: LEGS, weapons: { far: tool } };
  const strands = species.tail
    ? [
        strandOf('tail', 'hips', species.tail.line, {
          stiff: 60,
          damp: 6,
          follow: 0.5,
          wind: 6,
          limit: 44,
          half: 6,
        }),
      ]
    : [];
  const trails = bladeTrails(body);
  // The near arm's reach is set after the spread so that it replaces what restOf may give. Motions
  // receive this same object, so they start from the pose the figure rests in.
  const rest = { ...restOf(body), nearReach: 0.9 };
  return {
    portrait: [10, -208, 196],
    bones: bodyBones(body, strands, trails),
    strands,
    trails,
    layers: layersOf(species, colours, { colours: FACTIONS[faction], faction }, body, strands, trails),
    rest,
    pose: (channels) => poseOf(channels, body),
    motions: motionsOf({ fights: 'swing', dress: 'tunic' }, rest),
  };
}

/**
 * Optional parts yield undefined when a species lacks them, and the filter at the end drops those
 * entries. The limb names do double duty as keys of LIMBS, and side plus joint gives bone names
 * such as farThigh.
 */
function layersOf(
  species: Species,
  colours: LittleColours,
  dyed: Dyed,
  body: Body,
  strands: Strand[],
  trails: Figure['trails'] = [],
): Layer[] {
  const { skin, iris } = colours;
  const features = { ...species.features, skin, iris };
  const limb = (name: keyof typeof LIMBS, anchor: string, bones: string[], joints: Point[]) =>
    layer(
      name,
      anchor,
      (ctx) => paintLimb(ctx, name, colours),
      soft(alongStrand(anchor, bones, joints, 0.7), 4, 6),
    );
  const arm = (side: Side) => limb(`${side}Arm`, 'chest', [`${side}Arm`, `${side}Forearm`], ARMS[side]);
  const leg = (side: Side) =>
    limb(
      `${side}Leg`,
      'hips',
      ['Thigh', 'Shin', 'Foot'].map((joint) => side + joint),
      LEGS[side],
    );
  const fist = (side: Side) => layer(`${side}Fist`, `${side}Forearm`, (ctx) => paintHand(ctx, side, colours));
  const { back, behind, tail } = species;
  // The trunk blends between the skirt and ribs bones from y -66 to -96, with the middle at -81,
  // close to the sash's upper edge. A sharp switch would crease the waist.
  const waist = (_: number, y: number) => smoothStep(-66, -96, y);
  // The list runs from back to front. The far hand comes after its weapon so that the fingers
  // close over the grip, and the near arm and hand come last.
  return [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 84), { coarse: 2.5, rimless: true }),
    tail && layer('tail', 'hips', (ctx) => tail.paint(ctx, colours), hangingFrom(strands)('tail', 5, 5)),
    back && layer('back', 'ribs', (ctx) => back(ctx, colours)),
    leg('far'),
    leg('near'),
    layer(
      'trunk',
      'chest',
      (ctx) => paintTrunk(ctx, colours, species.dress),
      soft(across(onlyBone('skirt'), onlyBone('ribs'), waist), 4, 6),
    ),
    behind && layer('behind', 'head', (ctx) => behind(ctx, colours)),
    layer('head', 'head', (ctx) => species.head(ctx, colours)),
    layer('eyes', 'face', only(eyesShown(features), 'open', 'fierce', 'shut', 'hurt'), { rimless: true }),
    features.mouth && layer('mouth', 'face', mouthsShown(features), { rimless: true }),
    // The head is so big that the arms pass before it.
    ...trails.map((trail) =>
      layer(trail.name, 'root', (ctx) => paintTrail(ctx, dyed), {
        rimless: true,
        alpha: 0,
        // Passed as a function, so the net is made when it is asked for and not while the layers
        // are listed.
        soft: () => trailNet(trail),
      }),
    ),
    arm('far'),
    layer('farWeapon', 'farWeapon', inHand(ARMS.far[2], body.weapons.far, dyed)),
    fist('far'),
    arm('near'),
    fist('near'),
  ].filter((each) => !!each);
}

export const SKULL =
  'M-50-176C-56-226-30-262 8-264C48-264 74-230 70-180C66-146 40-132 10-132C-22-132-46-146-50-176Z';

/** Fur and skin from one tint, clothes from another. */
export function coloursOf(
  tint: string,
  { cloth = '#7FB06A', ...wishes }: Partial<LittleColours> & { cloth?: string } = {},
): LittleColours {
  // A wished skin also carries over to limbs and hands, while pale and hair still come from the
  // tint.
  const skin = wishes.skin ?? tint;
  const pale = mix(lighten(tint, 0.7), '#FFF0D8', 0.5);
  // Wishes are spread last and so override single results, but they don't feed back: a wished pale
  // leaves the hands mixed with the derived one. Cloth is taken out beforehand, because it isn't a
  // colour of the figure itself; it sets the vest and, darkened, the trousers.
  return {
    skin,
    pale,
    hair: mix(tint, '#4A2434', 0.55),
    limbs: skin,
    hands: mix(skin, pale, 0.35),
    vest: cloth,
    trousers: mix(cloth, '#3A2440', 0.55),
    sash: '#D8402C',
    iris: '#FFC83A',
    ...wishes,
  };
}
