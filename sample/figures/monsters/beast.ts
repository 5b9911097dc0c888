/** Four-legged ones: foxes, lions, deer, bulls. A species brings head, tails and whatever grows on its back. */
import { fill, fillBox, folds, glowing, linear, paint, placed } from '../../art/kit/brush';
import { darken, mix, withAlpha } from '../../art/kit/colour';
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

/**
 * Fur is the ground of trunk and legs, and the coat is laid over it from above, fading out
 * downwards. Socks colour the feet, and glow colours the wisps.
 */
export interface BeastColours {
  /** Below, and above. */
  fur: string;
  coat: string;
  socks: string;
  glow: string;
}

/**
 * Colours are passed in at painting time, so one species can be used with many sets of them.
 * `layersOf` binds the two together.
 */
export type BeastPainter = (ctx: Ctx, colours: BeastColours) => void;

/**
 * Head, eyes, mouth and tail are required; the optional parts add a layer or a detail just when
 * they are given. Eyes and mouth are sets of pictures by name, one layer for each set.
 */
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
  /** Stripes, dapples or scales on its flanks. */
  markings?: BeastPainter;
  /**
   * Changes both the cuff and what is below it, on all four legs.
   */
  hooves?: boolean;
  /** Every tail is the same picture, laid at its own angle from the rump. */
  tail: BeastPainter;
  /**
   * Degrees, one for each tail. Without it there is a single tail at -60.
   */
  tails?: number[];
  /** Two flames that float beside it and fly at its foes. */
  wisps?: boolean;
  /**
   * The colour of a patch on the throat; giving it is also what switches the layer on.
   */
  bib?: string;
}

/**
 * Pivots of trunk and head. BONES, TRUNK and `poseBeast` all rely on the same body pivot; if they
 * differed, the hips would come away from the trunk.
 */
const AT = { body: [-4, -84] as Point, neck: [50, -112] as Point };
/**
 * A skeleton of the trunk alone, enough for `poseBeast` to find where the body has gone before the
 * legs are worked out.
 */
const TRUNK: Bone[] = [{ name: 'body', at: AT.body }];
const RUMP: Point = [-64, -96];
/**
 * `paintWisp` draws its flame round this very point, so the two have to move together.
 */
const WISP: Point = [-96, -214];

/** `side`: which way the middle joint bends. */
const LEGS: Record<string, { joints: Point[]; side: number }> = {
  nearFore: { joints: pointsOf('42,-78 41,-42 42,-10 54,-3'), side: -1 },
  farFore: { joints: pointsOf('62,-76 62,-42 64,-10 76,-3'), side: -1 },
  nearHind: { joints: pointsOf('-48,-74 -56,-34 -56,-10 -44,-3'), side: 1 },
  farHind: { joints: pointsOf('-26,-74 -32,-34 -32,-10 -20,-3'), side: 1 },
};

/**
 * Each leg is a chain from the body: thigh, shin, paw. The fourth point in LEGS has no bone and
 * just gives the leg's mesh its end. Wisps hang on `all` and not on the body, so the trunk's sway
 * does not carry them along.
 */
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

function paintBody(ctx: Ctx, colours: BeastColours, markings?: BeastPainter) {
  const { fur, coat } = colours;
  paint(
    ctx,
    'M-78-84C-82-118-46-132-8-122C18-116 42-136 64-118C82-104 80-72 62-52C50-40 38-44 26-48C0-56-24-54-44-50C-64-54-76-68-78-84Z',
    fur,
    {
      dark: 0.3,
      pattern() {
        // The coat has faded to nothing at y = -56, before the box below ends at -50. Otherwise
        // its lower edge would show as a straight line across the belly.
        const upper = linear(
          ctx,
          [0, -126, 0, -56],
          [
            [0, coat],
            [0.5, withAlpha(coat, 0.85)],
            [1, withAlpha(coat, 0)],
          ],
        );
        fillBox(ctx, -90, -134, 180, 84, upper);
        // Markings go over the coat and under the folds, so the creases run across the stripes.
        markings?.(ctx, colours);
        folds(ctx, 'M-34-58C-18-62-4-60 10-54M-40-114C-30-108-26-98-26-86M24-108C18-96 18-84 22-74', coat);
      },
    },
  );
}

/**
 * Outlines of the near legs, both ending at y = -10. The fore leg's end starts at x = 32 and the
 * hind leg's at -67, the same numbers `paintLeg` hands to `paintFoot`.
 */
const FORE =
  'M22-94C16-70 26-50 33-34C34-26 33-18 32-10L53-10C52-20 50-28 52-36C58-54 66-70 60-92C50-106 30-106 22-94Z';
const HIND =
  'M-78-86C-86-60-68-48-71-34C-74-26-69-18-67-10L-46-10C-48-20-50-28-46-35C-32-44-22-62-26-80C-34-104-66-108-78-86Z';

/** A leg ends in fur of another colour, and below it in toes or in a hoof. */
function paintFoot(ctx: Ctx, x: number, sock: string, hoof?: boolean) {
  // Everything is measured from x, the left edge of the leg's end. The jagged top rises to about
  // -30, well above that end at -10, and so hides the seam.
  const cuff = hoof
    ? `M${x - 2}-30L${x + 4}-22L${x + 9}-30L${x + 14}-22L${x + 21}-31C${x + 20}-22 ${x + 24}-16 ${x + 27}-9H${x - 3}C${x - 4}-16 ${x - 1}-22 ${x - 2}-30Z`
    : `M${x - 1}-32L${x + 5}-23L${x + 10}-32L${x + 14}-23L${x + 20}-33C${x + 19}-24 ${x + 22}-18 ${x + 26}-15C${x + 36}-12 ${x + 38}-2 ${x + 31} 3C${x + 22} 6 ${x + 8} 6 ${x} 3C${x - 6}-4 ${x - 4}-20 ${x - 1}-32Z`;
  // The hoof is painted before the cuff, which hangs over its upper edge: the hoof starts at -11
  // and the cuff comes down to -9.
  if (hoof)
    paint(
      ctx,
      `M${x - 1}-11H${x + 25}L${x + 33} 3C${x + 22} 6 ${x + 6} 6 ${x - 3} 3Z`,
      mix(darken(sock, 0.35), '#4A2A30', 0.4),
      { contour: 1.4 },
    );
  paint(ctx, cuff, sock, { contour: 1.4 });
  folds(
    ctx,
    hoof
      ? `M${x + 16} 3L${x + 13}-8`
      : `M${x + 15} 4C${x + 13}-1 ${x + 14}-5 ${x + 17}-8M${x + 25} 3C${x + 23}-1 ${x + 24}-5 ${x + 27}-7`,
    sock,
    2.2,
  );
}

/** Far legs look like near ones, a step ahead and in the shade. */
function paintLeg(ctx: Ctx, name: string, { fur, coat, socks }: BeastColours, hooves?: boolean) {
  // Side and pair are read from the name, so a leg has to be called near or far, then Fore or
  // Hind.
  const far = name.startsWith('far');
  const fore = name.endsWith('Fore');
  const shaded = (colour: string, dusk: string, share: number) => (far ? mix(colour, dusk, share) : colour);
  // The far legs reuse the near outline, so this shift has to agree with their joints in LEGS:
  // those lie 20 to 22 further on in front, and 24 behind.
  const ahead = name === 'farFore' ? 21 : name === 'farHind' ? 24 : 0;
  placed(ctx, { x: ahead }, () => {
    paint(ctx, fore ? FORE : HIND, shaded(fur, '#B79A9C', 0.35), {
      pattern() {
        const upper = shaded(coat, '#8A6A7C', 0.35);
        const way = [0, -106, 0, -30] as const;
        fillBox(
          ctx,
          -100,
          -110,
          200,
          84,
          linear(ctx, way, [withAlpha(upper, 0.9), withAlpha(upper, 0.55), withAlpha(upper, 0)]),
        );
      },
    });
    paintFoot(ctx, fore ? 32 : -67, shaded(socks, '#4A2030', 0.25), hooves);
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

/**
 * The joints are bent to the tail's angle and moved to the rump, replacing the straight ones from
 * the spread. Wind rises by 0.6 from one tail to the next, 5 then 5.6, so that several do not sway
 * as one.
 */
const tailStrand = (angle: number, index: number): Strand => ({
  ...strandOf(`tail${index}`, 'body', '0,0 -20,-78 -6,-164', { ...TAIL, wind: 5 + index * 0.6 }),
  joints: pointsOf('0,0 -20,-78 -6,-164').map((point) => transform(laidTail(angle), point)),
});

/**
 * The strands are made once and used twice: their bones join the skeleton, and `layersOf` bends
 * the tail pictures along them.
 */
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
  // A leg is one picture hung on its thigh and bent along body, thigh, shin and paw, so knee and
  // ankle show no seam. The names must match those made in BONES.
  const leg = (name: string) =>
    layer(
      name,
      `${name}Thigh`,
      (ctx) => paintLeg(ctx, name, colours, species.hooves),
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
  // The first tail carries the picture and the others borrow it by the name `tail0`. Each still
  // gets its own net, laid at its own angle, so angles and strands must be in the same order.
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
  // The share of the head in the bib's movement: none at y = -76 and below, half at -94, all from
  // -112 up, which is the height of the neck pivot. So the patch stretches when the head turns and
  // does not tear off the chest.
  const throat = (_: number, y: number) => smoothStep(-76, -112, y);
  // From back to front: far legs before the trunk, near legs after it, ears before the head so
  // that it covers their roots. One wisp floats behind the beast and one before it. Parts a
  // species lacks leave an empty entry, which the filter at the end takes out.
  return [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 110), { coarse: 3, rimless: true }),
    wisps && { name: 'farWisp', bone: 'farWisp', like: 'wisp', alpha: 1 },
    ...tails,
    leg('farHind'),
    leg('farFore'),
    back && layer('back', 'body', inColours(back)),
    layer('body', 'body', (ctx) => paintBody(ctx, colours, species.markings)),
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
  // Hips follow the trunk, while the paws are keyed by themselves, so the body can sink or tilt
  // over standing feet.
  const { body } = worldOf(TRUNK, { body: pose.body ?? {} });
  for (const [name, { joints, side }] of Object.entries(LEGS)) {
    // The joint is taken relative to the body pivot before it is moved: the near fore hip at (42,
    // -78) becomes (46, 6).
    const hip = transform(body, [joints[0][0] - AT.body[0], joints[0][1] - AT.body[1]]);
    const [thigh, shin, paw] = standing(
      joints.slice(0, 3),
      hip,
      pose.body?.turn ?? 0,
      pose[name] ?? {},
      side,
    );
    // The leg's own entry is replaced by three for its bones and then removed, as the skeleton has
    // no bone of that name. A leg without keys is worked out as well, from an empty entry, since
    // it must still give way to the trunk.
    Object.assign(pose, { [`${name}Thigh`]: thigh, [`${name}Shin`]: shin, [`${name}Paw`]: paw });
    delete pose[name];
  }
  return pose;
}
