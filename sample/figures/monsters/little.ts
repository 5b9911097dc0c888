/**
 * Small two-legged ones with big heads: rats, frogs, apes, imps. They have only their own joints and paint: they
 * stand, strike and fall as heroes do.
 */
import { ellipse, fill, line, paint, TRIM } from '../../art/kit/brush';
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

export interface LittleColours {
  skin: string;
  /** Belly, muzzle, palms. */
  pale: string;
  /** Hair, spines, shell. */
  hair: string;
  kilt: string;
  iris: string;
}

type LittlePainter = (ctx: Ctx, colours: LittleColours) => void;

export interface Species {
  head: LittlePainter;
  /** Ears, manes and hats that lie behind the head. */
  behind?: LittlePainter;
  features: Pick<Features, 'eyes' | 'mouth' | 'teeth' | 'brow' | 'hollow'>;
  /** A shell, spines or a pack on the back. */
  back?: LittlePainter;
  /** Swings by itself: its line from root to tip. */
  tail?: { line: string; paint: LittlePainter };
  /** Instead of the kilt. */
  dress?: LittlePainter;
  tool?: ToolName;
}

const LIMBS = {
  nearLeg: 'M-20-76C-34-50-40-30-42-8C-36 2-10 2-4-2C-4-30 4-50 12-72C2-82-14-82-20-76Z',
  farLeg: 'M6-74C20-50 26-30 26-8C32 2 56 2 60-4C54-30 46-52 36-76C26-82 10-82 6-74Z',
  farArm: 'M26-138C56-142 78-130 86-108C90-94 80-84 70-90C58-100 48-106 34-107C16-108 12-136 26-138Z',
  nearArm: 'M-22-138C-52-134-70-112-70-88C-68-76-56-74-50-84C-44-98-36-105-22-108C-6-112-6-138-22-138Z',
};

function paintTrunk(ctx: Ctx, colours: LittleColours, dress: LittlePainter = paintKilt) {
  const { skin, pale } = colours;
  paint(ctx, 'M-34-144C-44-104-40-78-28-62C-6-52 24-52 42-62C54-84 54-112 42-146Z', skin, {
    dark: 0.35,
    pattern: () => fill(ctx, ellipse(10, -90, 27, 27), withAlpha(pale, 0.85)),
  });
  dress(ctx, colours);
}

function paintKilt(ctx: Ctx, { kilt }: LittleColours) {
  paint(
    ctx,
    'M-34-80C-10-70 22-70 48-80C54-64 58-52 60-42L46-50L38-34L24-48L12-32L0-48L-14-34L-24-50L-40-38C-40-54-38-68-34-80Z',
    kilt,
    { dark: 0.4 },
  );
  line(ctx, 'M-34-78C-10-68 22-68 48-78', TRIM, 4);
}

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

function layersOf(
  species: Species,
  colours: LittleColours,
  dyed: Dyed,
  body: Body,
  strands: Strand[],
  trails: Figure['trails'] = [],
): Layer[] {
  const { skin, pale, iris } = colours;
  const features = { ...species.features, skin, iris };
  const limb = (name: keyof typeof LIMBS, anchor: string, bones: string[], joints: Point[]) =>
    layer(
      name,
      anchor,
      (ctx) => paint(ctx, LIMBS[name], skin),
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
  const fist = (side: Side) => {
    const [x, y] = ARMS[side][2];
    return layer(`${side}Fist`, `${side}Forearm`, (ctx) =>
      paint(ctx, ellipse(x, y, 11), mix(skin, pale, 0.35)),
    );
  };
  const { back, behind, tail } = species;
  const waist = (_: number, y: number) => smoothStep(-66, -96, y);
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

/** Fur and skin from one tint. */
export const coloursOf = (tint: string, wishes: Partial<LittleColours> = {}): LittleColours => ({
  skin: tint,
  pale: mix(lighten(tint, 0.7), '#FFF0D8', 0.5),
  hair: mix(tint, '#4A2434', 0.55),
  kilt: '#7FB06A',
  iris: '#FFC83A',
  ...wishes,
});
