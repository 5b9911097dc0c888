/** Winged ones: herons, roosters, ravens, and a butterfly. A species brings its head, wings and tail. */
import { ellipse, fill, folds, line, paint, placed } from '../../art/kit/brush';
import { darken, withAlpha } from '../../art/kit/colour';
import { paintShadow } from '../hero/drapery';
import { placement, smoothStep, transform } from '../rig/geometry';
import { layer, soft } from '../rig/layers';
import { across, alongStrand, netOf, only as onlyBone } from '../rig/mesh';
import { withStrands } from '../rig/strands';
import type { Ctx, Figure, Layer, Painter, Point } from '../rig/types';
import { bonesAt, creature, pointsOf, strandOf } from './creature';
import { eyesShown, type Features } from './features';
import { fluttering, flying } from './fluttering';

/**
 * The painters read the colours from this argument rather than from fixed values. That lets bird()
 * hand the far wing a darker coat and leave the other colours alone.
 */
export interface BirdColours {
  /** Back and wings, breast, the tips of feathers, beak and legs. */
  coat: string;
  breast: string;
  tips: string;
  beak: string;
  iris: string;
}

export type BirdPainter = (ctx: Ctx, colours: BirdColours) => void;

/**
 * Points and paths are written for a bird with lift 0, and bird() raises them afterwards, so a
 * species must not add its own lift. The heron's head is given at y -222 and ends up at -256 with
 * its lift of 34. Only front is painted where it stands, without the lift.
 */
export interface BirdSpecies {
  /** Where the middle of the head is; long necks carry it high. */
  head: { at: Point; paint: BirdPainter; eyes: Features['eyes']; behind?: BirdPainter };
  neck?: BirdPainter;
  body?: BirdPainter;
  /** Painted spread to the lower left from (-2, -108), where it turns. */
  wing?: BirdPainter;
  /** Painted upright from (0, 0) and laid at every angle of the fan. */
  tail: BirdPainter;
  /**
   * One turn in degrees for each tail feather, where 0 is upright and -90 points away from the
   * head. Each entry makes a strand and a layer of its own, so an empty list gives no tail.
   */
  fan: number[];
  /** How much longer than usual its legs are. */
  lift?: number;
  /**
   * Drops both legs, raises the resting figure by 36, narrows the shadow and swaps in the flying
   * motions.
   */
  flies?: boolean;
  /** Something it sits on or carries. */
  front?: BirdPainter;
}

const RUMP: Point = [-56, -92];

const paintBody: BirdPainter = (ctx, { coat, breast }) => {
  paint(ctx, 'M-66-96C-60-130-24-146 12-142C44-138 62-118 58-92C52-62 22-46-8-48C-40-50-64-70-66-96Z', coat, {
    light: 0.3,
    pattern() {
      fill(ctx, 'M60-120C30-110 20-70-30-52L40-30L90-90Z', breast);
      folds(ctx, 'M18-84C24-78 30-78 36-84M4-68C10-62 16-62 22-68M30-104C36-98 42-98 48-104', breast, 2);
    },
  });
};

/**
 * Serves for both wings when a species brings none. The far one is the same painting, shifted and
 * given a darker coat.
 */
const paintWing: BirdPainter = (ctx, { coat, tips }) => {
  paint(
    ctx,
    'M8-122C-20-130-52-118-74-92C-88-76-96-62-100-46C-84-50-78-50-72-56C-70-48-66-46-58-50C-54-44-46-44-40-52C-18-54 10-72 18-98C20-112 16-120 8-122Z',
    coat,
    {
      light: 0.35,
      pattern() {
        fill(ctx, 'M-60-96C-40-76-20-64 10-62L-30-20L-130-40Z', withAlpha(tips, 0.85));
        folds(ctx, 'M-6-108C-34-102-60-84-78-60M0-98C-24-92-44-76-58-56M4-88C-12-82-28-70-40-54', coat, 2.4);
      },
    },
  );
};

/**
 * The hip rises by the whole lift and the knee by half, while the foot stays on the ground. With
 * lift 34 the hip is at -90, the knee at -43 and the heel still at -5.
 */
function paintLeg(ctx: Ctx, lift: number, x: number, beak: string) {
  const foot = `M${x} ${-56 - lift}L${x - 4} ${-26 - lift * 0.5}L${x + 2}-5M${x + 2}-5L${x + 20}-3M${x + 2}-5L${x + 12} 4M${x + 2}-5L${x - 12}-1`;
  // The wider dark stroke has to come first: the narrower one on top leaves a rim of 1.8 on either
  // side.
  line(ctx, foot, darken(beak, 0.55), 9);
  line(ctx, foot, beak, 5.4);
}

/**
 * Used for the joints of a feather and again for its mesh. Both need the same placement, or the
 * picture would part from its bones.
 */
const laid = (angle: number, lift: number) => placement({ x: RUMP[0], y: RUMP[1] - lift, turn: angle });

export function bird(species: BirdSpecies, colours: BirdColours): Figure {
  const { lift = 0, flies, fan, head, wing = paintWing } = species;
  const up =
    (draw: BirdPainter): Painter =>
    (ctx) =>
      placed(ctx, { y: -lift }, () => draw(ctx, colours));
  // The raised head serves the bones, the throat and the portrait. The eyes in the species stay
  // unraised, because their painter is shifted later and would otherwise rise twice.
  const [headX, headY] = [head.at[0], head.at[1] - lift];
  // The joints must come after the spread, since they replace the upright ones from strandOf with
  // joints already turned into the fan. Wind runs 2, 3, 4, 2 and so on, so that neighbours don't
  // sway alike.
  const strands = fan.map((angle, index) => ({
    ...strandOf(`tail${index}`, 'body', '0,0 0,-60 0,-130', {
      stiff: 90,
      damp: 7,
      follow: 0.7,
      wind: 2 + (index % 3),
      limit: 24,
      backLimit: 24,
    }),
    joints: pointsOf('0,0 0,-60 0,-130').map((point) => transform(laid(angle, lift), point)),
  }));
  // Legs hang from 'all' and not from the body, so they stay planted when the body turns or bobs.
  const bones = withStrands(
    bonesAt({
      nearLeg: ['all', -10, -62 - lift],
      farLeg: ['all', 16, -62 - lift],
      body: ['all', -4, -90 - lift],
      head: ['body', headX - 8, headY + 14],
      eyes: ['head', headX, headY],
      nearWing: ['body', -2, -108 - lift],
      farWing: ['body', 18, -112 - lift],
    }),
    strands,
  );
  const eyes = eyesShown({ eyes: head.eyes, skin: colours.coat, iris: colours.iris, brow: 'stern' });
  const raised =
    (name: string): Painter =>
    (ctx) =>
      placed(ctx, { y: -lift }, () => eyes[name](ctx));
  // Shares the neck out between body and head by height. For the heron the change runs from -152
  // at the breast to -238, just below the head.
  const throat = (_: number, y: number) => smoothStep(-118 - lift, headY + 18, y);
  // Layers run from back to front, so their order decides what covers what. Parts a species lacks
  // leave false or undefined here and are filtered out below.
  const layers: (Layer | false | undefined)[] = [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, flies ? 70 : 84), { coarse: 3, rimless: true }),
    ...strands.map(
      ({ name, anchor, bones: names, joints }, index): Layer => ({
        name,
        bone: 'body',
        rimless: true,
        ...(index ? { like: 'tail0' } : { pictures: { tail0: (ctx) => species.tail(ctx, colours) } }),
        // Only the first feather brings a picture, painted upright, and the others borrow it by
        // name. Their angles come from laid, so the picture must not be turned as well.
        soft: (picture) => netOf(picture, alongStrand(anchor, names, joints), 2, 6, laid(fan[index], lift)),
      }),
    ),
    layer('farWing', 'farWing', (ctx) =>
      placed(ctx, { x: 22, y: -lift - 4 }, () => wing(ctx, { ...colours, coat: darken(colours.coat, 0.18) })),
    ),
    !flies && layer('farLeg', 'farLeg', (ctx) => paintLeg(ctx, lift, 16, darken(colours.beak, 0.12))),
    !flies && layer('nearLeg', 'nearLeg', (ctx) => paintLeg(ctx, lift, -10, colours.beak)),
    species.neck &&
      layer('neck', 'body', up(species.neck), soft(across(onlyBone('body'), onlyBone('head'), throat), 2, 6)),
    layer('body', 'body', up(species.body ?? paintBody)),
    head.behind && layer('behind', 'head', up(head.behind)),
    layer('head', 'head', up(head.paint)),
    layer(
      'eyes',
      'eyes',
      { open: raised('open'), fierce: raised('fierce'), shut: raised('shut'), hurt: raised('hurt') },
      { rimless: true },
    ),
    layer('nearWing', 'nearWing', up(wing)),
    species.front && layer('front', 'all', (ctx) => species.front?.(ctx, colours)),
  ];
  // A flier's portrait sits 36 higher because its rest already lifts the whole figure by that
  // much.
  return creature({
    portrait: flies ? [headX - 6, headY - 36, 176] : [headX + 4, headY - 4, 156],
    bones,
    strands,
    layers: layers.filter((each): each is Layer => !!each),
    rest: flies ? { 'all.y': -36 } : {},
    motions: flies ? flying : fluttering(lift),
  });
}

export const spot = (ctx: Ctx, x: number, y: number, size: number, colour: string) =>
  fill(ctx, ellipse(x, y, size), colour);
