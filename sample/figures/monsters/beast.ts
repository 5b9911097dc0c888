/** Four-legged ones: foxes, lions, deer, bulls. A species brings head, tails and whatever grows on its back. */
import { fill, folds, glowing, linear, paint, placed } from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import { paintShadow } from '../hero/drapery';
import { worldOf } from '../rig/bones';
import { placement, smoothStep, transform } from '../rig/geometry';
import { layer, soft } from '../rig/layers';
import { standing } from '../rig/limbs';
import { across, alongStrand, netOf, only as onlyBone } from '../rig/mesh';
import { withStrands } from '../rig/strands';
import type { Bone, Channels, Ctx, Figure, Habits, Layer, Painter, Point, Pose, Strand } from '../rig/types';
import { bonesAt, creature, pointsOf, strandOf } from './creature';
import { poseByName } from './named';
import { prowling } from './prowling';

export interface BeastColours {
  /** Below, and above. */
  fur: string;
  coat: string;
  socks: string;
  glow: string;
}

export type BeastPainter = (ctx: Ctx, colours: BeastColours) => void;

export interface BeastSpecies {
  head: BeastPainter;
  eyes: Record<string, BeastPainter>;
  mouth: Record<string, BeastPainter>;
  /** Each flicks by itself. */
  ears?: { near: BeastPainter; far: BeastPainter };
  /** A mane, antlers: behind the head. */
  behind?: BeastPainter;
  /** Humps, spines, a shell. */
  back?: BeastPainter;
  /** Every tail is the same picture, laid at its own angle from the rump. */
  tail: BeastPainter;
  tails?: number[];
  /** Two flames that float beside it and fly at its foes. */
  wisps?: boolean;
  bib?: string;
}

const AT = { body: [-4, -84] as Point, neck: [50, -112] as Point };
const TRUNK: Bone[] = [{ name: 'body', at: AT.body }];
const RUMP: Point = [-64, -96];
const WISP: Point = [-96, -214];

/** `side`: which way the middle joint bends. */
const LEGS: Record<string, { joints: Point[]; side: number }> = {
  nearFore: { joints: pointsOf('42,-78 41,-42 42,-10 54,-3'), side: -1 },
  farFore: { joints: pointsOf('62,-76 62,-42 64,-10 76,-3'), side: -1 },
  nearHind: { joints: pointsOf('-48,-74 -56,-34 -56,-10 -44,-3'), side: 1 },
  farHind: { joints: pointsOf('-26,-74 -32,-34 -32,-10 -20,-3'), side: 1 },
};

const BONES = [
  ...bonesAt({
    body: ['all', ...AT.body],
    head: ['body', ...AT.neck],
    face: ['head', 68, -129],
    nearEar: ['head', 30, -168],
    farEar: ['head', 94, -168],
    wisp: ['all', ...WISP],
    farWisp: ['all', 150, -250],
  }),
  ...Object.entries(LEGS).flatMap(([name, { joints }]): Bone[] => [
    { name: `${name}Thigh`, parent: 'body', at: joints[0] },
    { name: `${name}Shin`, parent: `${name}Thigh`, at: joints[1] },
    { name: `${name}Paw`, parent: `${name}Shin`, at: joints[2] },
  ]),
];

/* ---- painting ---- */

function paintBody(ctx: Ctx, { fur, coat }: BeastColours) {
  paint(
    ctx,
    'M-74-82C-78-114-42-128-6-121C22-116 44-128 60-114C74-100 70-68 54-54C30-42-22-42-48-50C-66-56-72-68-74-82Z',
    fur,
    {
      dark: 0.3,
      pattern() {
        ctx.fillStyle = linear(
          ctx,
          [0, -126, 0, -70],
          [
            [0, coat],
            [0.45, withAlpha(coat, 0.75)],
            [1, withAlpha(coat, 0)],
          ],
        );
        ctx.fillRect(-90, -130, 170, 70);
        folds(ctx, 'M-30-58C-18-54-6-54 4-57M-40-112C-32-108-26-102-24-94', coat);
      },
    },
  );
}

/** Far legs look like near ones, a step ahead and in the shade. */
function paintLeg(ctx: Ctx, name: string, { fur, socks }: BeastColours) {
  const far = name.startsWith('far');
  const colour = far ? mix(fur, '#B79A9C', 0.35) : fur;
  const sock = far ? mix(socks, '#4A2030', 0.25) : socks;
  const ahead = name === 'farFore' ? 21 : name === 'farHind' ? 24 : 0;
  placed(ctx, { x: ahead }, () => {
    if (name.endsWith('Fore')) {
      paint(ctx, 'M28-82C27-56 31-30 32-12C40-8 46-8 52-12C52-36 58-60 56-84C50-96 34-94 28-82Z', colour);
      paint(ctx, 'M31-20C30-10 28 0 34 3C42 5 54 5 60 2C62-5 56-10 52-13L52-20C46-24 38-24 31-20Z', sock, {
        contour: 1.4,
      });
    } else {
      paint(
        ctx,
        'M-72-82C-78-58-70-42-66-32C-68-24-68-18-67-12C-60-8-54-8-48-12C-48-24-36-36-29-54C-26-76-40-96-56-95C-66-94-70-90-72-82Z',
        colour,
      );
      paint(
        ctx,
        'M-68-20C-69-10-71 0-65 3C-57 5-46 5-39 2C-37-5-43-10-47-13L-47-20C-53-24-62-24-68-20Z',
        sock,
        { contour: 1.4 },
      );
    }
  });
}

function paintWisp(ctx: Ctx, { glow }: BeastColours) {
  glowing(ctx, glow, 18, () => fill(ctx, 'M-96-238C-83-225-80-207-96-199C-112-207-104-220-96-238Z', glow));
  fill(ctx, 'M-96-217C-90-212-90-204-96-203C-102-204-102-212-96-217Z', '#FFF6D8');
}

/* ---- bones and layers ---- */

const laidTail = (angle: number) =>
  placement({ x: RUMP[0], y: RUMP[1], turn: angle, stretchX: 0.92, stretchY: 0.92 });

const TAIL: Partial<Habits> = { stiff: 60, damp: 6, follow: 0.5, limit: 40, backLimit: 40, half: 26 };

const tailStrand = (angle: number, index: number): Strand => ({
  ...strandOf(`tail${index}`, 'body', '0,0 -20,-78 -6,-164', { ...TAIL, wind: 5 + index * 0.6 }),
  joints: pointsOf('0,0 -20,-78 -6,-164').map((point) => transform(laidTail(angle), point)),
});

export function beast(species: BeastSpecies, colours: BeastColours): Figure {
  const tails = species.tails ?? [-60];
  const strands = tails.map(tailStrand);
  return creature({
    portrait: [66, -156, 212],
    bones: withStrands(BONES, strands),
    strands,
    layers: layersOf(species, colours, tails, strands),
    rest: { 'wisp.alpha': 1, 'farWisp.alpha': 1 },
    pose: poseBeast,
    motions: prowling,
  });
}

function layersOf(
  species: BeastSpecies,
  colours: BeastColours,
  angles: number[],
  strands: Strand[],
): Layer[] {
  const inColours =
    (draw: BeastPainter): Painter =>
    (ctx) =>
      draw(ctx, colours);
  const all = (pictures: Record<string, BeastPainter>) =>
    Object.fromEntries(Object.entries(pictures).map(([name, draw]) => [name, inColours(draw)]));
  const leg = (name: string) =>
    layer(
      name,
      `${name}Thigh`,
      (ctx) => paintLeg(ctx, name, colours),
      soft(
        alongStrand(
          'body',
          ['Thigh', 'Shin', 'Paw'].map((joint) => name + joint),
          LEGS[name].joints,
          0.5,
        ),
        3,
        7,
      ),
    );
  const tails = strands.map(
    ({ name, anchor, bones, joints }, index): Layer => ({
      name,
      bone: 'body',
      rimless: true,
      ...(index ? { like: 'tail0' } : { pictures: { tail0: inColours(species.tail) } }),
      soft: (picture) => netOf(picture, alongStrand(anchor, bones, joints), 2, 6, laidTail(angles[index])),
    }),
  );
  const { behind, back, ears, wisps, bib } = species;
  const throat = (_: number, y: number) => smoothStep(-76, -112, y);
  return [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 110), { coarse: 3, rimless: true }),
    wisps && { name: 'farWisp', bone: 'farWisp', like: 'wisp', alpha: 1 },
    ...tails,
    leg('farHind'),
    leg('farFore'),
    back && layer('back', 'body', inColours(back)),
    layer('body', 'body', inColours(paintBody)),
    leg('nearHind'),
    leg('nearFore'),
    behind && layer('behind', 'head', inColours(behind)),
    bib &&
      layer(
        'bib',
        'body',
        (ctx) =>
          paint(ctx, 'M20-128C16-100 26-78 46-70C50-60 60-60 66-70C82-80 88-104 82-128Z', bib, {
            dark: 0.15,
          }),
        soft(across(onlyBone('body'), onlyBone('head'), throat), 3, 4),
      ),
    ears && layer('farEar', 'farEar', inColours(ears.far)),
    ears && layer('nearEar', 'nearEar', inColours(ears.near)),
    layer('head', 'head', inColours(species.head)),
    layer('eyes', 'face', all(species.eyes), { rimless: true }),
    layer('mouth', 'face', all(species.mouth), { rimless: true }),
    wisps && layer('wisp', 'wisp', inColours(paintWisp), { rimless: true, alpha: 1 }),
  ].filter((each) => !!each);
}

/** Legs are keyed by their paws: `nearFore.step`, `.lift`, `.toe`. */
function poseBeast(channels: Channels): Pose {
  const pose = poseByName(channels);
  const { body } = worldOf(TRUNK, { body: pose.body ?? {} });
  for (const [name, { joints, side }] of Object.entries(LEGS)) {
    const hip = transform(body, [joints[0][0] - AT.body[0], joints[0][1] - AT.body[1]]);
    const [thigh, shin, paw] = standing(
      joints.slice(0, 3),
      hip,
      pose.body?.turn ?? 0,
      pose[name] ?? {},
      side,
    );
    Object.assign(pose, { [`${name}Thigh`]: thigh, [`${name}Shin`]: shin, [`${name}Paw`]: paw });
    delete pose[name];
  }
  return pose;
}
