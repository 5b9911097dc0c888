/** The layers of a hero from back to front: what is painted, which bone carries it, how it bends. */
import { line, placed } from '../../art/kit/brush';
import { smoothStep } from '../rig/geometry';
import { layer, soft } from '../rig/layers';
import { across, alongStrand, hanging, only } from '../rig/mesh';
import { trailNet } from '../rig/trail';
import type { Ctx, Layer, Net, Point, Strand, Trail } from '../rig/types';
import { paintForearm, paintHand, paintPalm, paintPauldron, paintUpperArm, paintWideSleeve } from './arms';
import { paintBeard } from './beard';
import { inHand, orbAt } from './body';
import { paintHalo, paintOrb, paintRibbon, paintShadow, paintTrail, ribbonNet } from './drapery';
import {
  paintCape,
  paintFrontSash,
  paintLeg,
  paintQuiver,
  paintScarf,
  paintScarfTail,
  paintSideSash,
  paintTorso,
  paintTrain,
  SKIRTS,
} from './dress';
import { EYES_SHOWN, MOUTHS_SHOWN, paintFace } from './face';
import { BACK_HAIR, FRINGES, paintTopKnot } from './hair';
import { inHead } from './head';
import { HEADGEAR } from './headgear/headgear';
import type { Body, Bowstring, Look, Side } from './types';
import { paintArrow } from './weapons';

/** A hero while its layers are listed: the look, the body and every strand by name. */
interface Hero {
  look: Look;
  body: Body;
  trails: Trail[];
  /**
   * Looked up by strand name, so a name the body lacks gives undefined despite the type. Only
   * `hair` and `locks` are tested for that; the strands for skirt, sash, tassel and a robe's cuffs
   * and train are used straight away and must be there.
   */
  strand: Record<string, Strand>;
  robed: boolean;
  armoured: boolean;
}

/** Far things first. The far weapon passes before the chest but behind the head. */
export function layersOf(look: Look, body: Body, strands: Strand[], trails: Trail[]): Layer[] {
  const hero: Hero = {
    look,
    body,
    trails,
    strand: Object.fromEntries(strands.map((strand) => [strand.name, strand])),
    robed: look.dress === 'robe',
    armoured: look.dress === 'armour',
  };
  // The order of this array is the order of painting, so moving an entry changes what covers what.
  // Parts that don't apply leave false or undefined in their place, and the filter at the end
  // drops them.
  return [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, 86), { coarse: 2.5, rimless: true }),
    ...backdrop(hero),
    backHair(hero),
    ...arm(hero, 'far'),
    ...lowerBody(hero),
    ...upperBody(hero),
    trailLayer(hero, 'far'),
    ...farWeapon(hero),
    ...head(hero),
    ...scarf(hero),
    trailLayer(hero, 'near'),
    body.weapons.near &&
      layer('nearWeapon', 'nearWeapon', inHand(body.arms.near[2], body.weapons.near, look)),
    ...arm(hero, 'near'),
    hero.robed &&
      layer('palm', 'nearForearm', (ctx) => paintPalm(ctx, look), { hidden: true, rimless: true }),
    layer('orb', 'orb', (ctx) => paintOrb(ctx, look, orbAt(body.arms)), { rimless: true, alpha: 0 }),
  ].filter((each) => !!each);
}

const hung = (strand: Strand, columns: number, rows: number) => soft(hanging(strand), columns, rows);

/* ---- behind the body ---- */

function backdrop({ look, strand }: Hero) {
  const { cape, ribbon } = look;
  return [
    look.halo &&
      layer('halo', 'halo', (ctx) => paintHalo(ctx, look), { coarse: 1.8, rimless: true, alpha: 0.8 }),
    cape && layer('cape', 'chest', (ctx) => paintCape(ctx, cape), hung(strand.cape, 6, 6)),
    ribbon &&
      layer('ribbon', 'chest', (ctx) => paintRibbon(ctx, ribbon), {
        rimless: true,
        soft: () => ribbonNet('chest', strand.ribbon.bones),
      }),
    look.quiver && layer('quiver', 'chest', paintQuiver),
  ];
}

/**
 * Back hair, top knot and the rear part of the headgear share one picture and so bend together.
 * With a rear part, skullEnds is withheld and the whole picture swings; with no hair strand it has
 * no bending of its own and just goes with the head.
 */
function backHair({ look, strand }: Hero) {
  const { behind, topKnot } = HEADGEAR[look.headgear];
  const hair = BACK_HAIR[look.backHair];
  return layer(
    'backHair',
    'head',
    inHead(look, (ctx) => {
      hair.paint(ctx, look.hairColour, look.skin);
      if (topKnot) paintTopKnot(ctx, look.hairColour);
      behind?.(ctx, look);
    }),
    strand.hair && soft(hairWeights(strand.hair, behind ? undefined : hair.skullEnds), 6, 8),
  );
}

/** A tail swings, the hair on the skull doesn't, though both are one picture. */
function hairWeights(strand: Strand, skullEnds?: number) {
  const swinging = hanging(strand);
  // With skullEnds at 20, points up to x 10 follow the strand, points from x 20 on follow the
  // head, and x 15 takes half of each. Without skullEnds everything swings.
  return skullEnds
    ? across(swinging, only('head'), (x) => smoothStep(skullEnds - 10, skullEnds, x))
    : swinging;
}

/* ---- body ---- */

function arm(hero: Hero, side: Side) {
  const { look, body, armoured, robed } = hero;
  const forearm = `${side}Forearm`;
  const hand = (ctx: Ctx) => paintHand(ctx, look, body.arms[side][2], 9);
  // The near hand comes before the sleeve, so the cloth lies over it. The far side yields false
  // here, because farWeapon paints that hand.
  if (robed) return [side === 'near' && layer('nearHand', forearm, hand), sleeve(hero, side)];
  return [
    layer(`${side}Arm`, `${side}Arm`, (ctx) => paintUpperArm(ctx, look, side)),
    // The far hand is a layer of its own, since the weapon lies between it and the arm.
    layer(forearm, forearm, (ctx) => {
      paintForearm(ctx, look, side);
      // The near hand joins the forearm's picture. Since layersOf lists the near arm after the
      // near weapon, the fingers lie over the grip.
      if (side === 'near') hand(ctx);
    }),
    armoured && layer(`${side}Pauldron`, `${side}Pauldron`, (ctx) => paintPauldron(ctx, look, side)),
  ];
}

function sleeve({ look, body, strand }: Hero, side: Side) {
  const cuff = strand[`${side}Cuff`];
  const bones = [`${side}Arm`, `${side}Forearm`, ...cuff.bones];
  // Bones and joints run in step down the arm, so the cuff extends both lists: its bones go at the
  // end of one, its second joint at the end of the other.
  const joints = [...body.arms[side], cuff.joints[1]];
  return layer(
    `${side}Sleeve`,
    `${side}Arm`,
    (ctx) => paintWideSleeve(ctx, look, side),
    soft(alongStrand('chest', bones, joints, 0.8), 6, 6),
  );
}

function lowerBody({ look, body, strand, robed }: Hero) {
  const leg = (side: Side) =>
    layer(
      `${side}Leg`,
      `${side}Thigh`,
      (ctx) => paintLeg(ctx, look, side),
      soft(
        alongStrand(
          'hips',
          ['Thigh', 'Shin', 'Foot'].map((joint) => side + joint),
          body.legs[side],
          0.5,
        ),
        3,
        9,
      ),
    );
  // The train lies behind the legs and the skirt in front of them. The skirt blends two strands
  // across its width: skirtNear up to x -30, skirtFar from x 34, equal shares at x 2.
  return [
    robed && layer('train', 'skirt', (ctx) => paintTrain(ctx, look), hung(strand.train, 5, 5)),
    leg('far'),
    leg('near'),
    layer(
      'skirt',
      'skirt',
      (ctx) => SKIRTS[look.dress](ctx, look),
      soft(
        across(hanging(strand.skirtNear), hanging(strand.skirtFar), (x) => smoothStep(-30, 34, x)),
        7,
        6,
      ),
    ),
  ];
}

function upperBody({ look, strand }: Hero) {
  // Heights grow more negative going up, hence the falling edges: below -128 the torso follows the
  // hips, above -166 the ribs, and at -147 it takes half of each.
  const waist = (_: number, y: number) => smoothStep(-128, -166, y);
  return [
    layer('sideSash', 'hips', (ctx) => paintSideSash(ctx, look), hung(strand.sash, 3, 5)),
    layer(
      'torso',
      'chest',
      (ctx) => paintTorso(ctx, look),
      soft(across(only('hips'), only('ribs'), waist), 4, 7),
    ),
    layer('frontSash', 'hips', (ctx) => paintFrontSash(ctx, look), hung(strand.tassel, 2, 6)),
  ];
}

/* ---- weapons ---- */

function trailLayer({ look, trails }: Hero, side: Side) {
  const trail = trails.find(({ name }) => name === `${side}Trail`);
  // A hero with no trail on this side gets undefined, which layersOf drops.
  return (
    trail &&
    layer(trail.name, 'root', (ctx) => paintTrail(ctx, look), {
      rimless: true,
      alpha: 0,
      soft: () => trailNet(trail),
    })
  );
}

/** The hand closes over a shaft but hides behind a shield. */
function farWeapon({ look, body }: Hero) {
  const { far } = body.weapons;
  const { pendant } = far;
  const [x, y] = body.arms.far[2];
  const behindShield = far.covers;
  const hand = layer('farHand', 'farForearm', (ctx) => paintHand(ctx, look, [x, y], 9));
  // Just one of the two hand entries survives: the first lies under a shield, the last over a
  // shaft. String and arrow come before the weapon, so the bow is painted over them.
  return [
    behindShield && hand,
    ...(far.string ? bowstring(far.string, [x, y]) : []),
    layer('farWeapon', 'farWeapon', inHand([x, y], far, look)),
    pendant && layer('lantern', 'lantern1', (ctx) => placed(ctx, { x, y }, () => pendant.paint(ctx, look))),
    !behindShield && hand,
  ];
}

function bowstring(string: Bowstring, [x, y]: Point) {
  return [
    layer('string', 'farWeapon', (ctx) => line(ctx, 'M-14-20V20', '#FFFBEE', 1.6), {
      rimless: true,
      soft: () => stringNet(string, [x, y]),
    }),
    layer('arrow', 'arrow', (ctx) => placed(ctx, { x: x + string.nock[0], y }, () => paintArrow(ctx)), {
      hidden: true,
      rimless: true,
    }),
  ];
}

/** A thread from tip to tip of the bow, its middle held by the nock. */
function stringNet({ top, nock, bottom }: Bowstring, hand: Point) {
  // Points come in pairs: 0 and 1 at the top, 2 and 3 at the nock, 4 and 5 at the bottom. Two
  // triangles fill the upper half and two the lower, so these numbers depend on the order of the
  // loops below.
  const net: Net = {
    points: [],
    texture: [],
    triangles: [0, 1, 3, 0, 3, 2, 2, 3, 5, 2, 5, 4],
    weights: [],
  };
  [top, nock, bottom].forEach((point, index) => {
    for (const side of [-1.3, 1.3]) {
      net.points.push([hand[0] + point[0] + side, hand[1] + point[1]]);
      net.texture.push([side < 0 ? 0 : 1, index / 2]);
      // Each point follows a single bone in full, so moving the nock bone draws the middle away
      // while both tips stay with the bow.
      net.weights.push([[index === 1 ? 'nock' : 'farWeapon', 1]]);
    }
  });
  return net;
}

/* ---- head ---- */

function head({ look, strand }: Hero) {
  const { loose, front } = HEADGEAR[look.headgear];
  // Both factors must be above 0 for hair to move: above y -240, or within 16 of x 4, it stays
  // with the head. From y -205 down and 30 or more to the side it follows locks1 fully; there x
  // 27, which is 23 away, gets half.
  const locks = (x: number, y: number) => smoothStep(-240, -205, y) * smoothStep(16, 30, Math.abs(x - 4));
  // Wraps each painter under its own name, so eyes and mouth hand their layer a set of named
  // pictures instead of a single one.
  const expressions = (painters: typeof EYES_SHOWN) =>
    Object.fromEntries(
      Object.entries(painters).map(([name, paint]) => [name, inHead(look, (ctx) => paint(ctx, look))]),
    );
  return [
    layer(
      'face',
      'head',
      inHead(look, (ctx) => {
        paintFace(ctx, look);
        paintBeard(ctx, look);
      }),
    ),
    layer('eyes', 'face', expressions(EYES_SHOWN), { rimless: true }),
    layer('mouth', 'face', expressions(MOUTHS_SHOWN), { rimless: true }),
    loose &&
      layer(
        'plume',
        'head',
        inHead(look, (ctx) => loose.paint(ctx, look)),
        hung(strand.plume, 5, 3),
      ),
    layer(
      'frontHair',
      'head',
      inHead(look, (ctx) => {
        FRINGES[look.fringe](ctx, look.hairColour, look.skin);
        front?.(ctx, look);
      }),
      strand.locks && soft(across(only('head'), only('locks1'), locks), 6, 8),
    ),
  ];
}

function scarf({ look, strand }: Hero) {
  const { scarf } = look;
  // The tail is listed first, so the scarf is painted over it. Without a scarf the list must be
  // empty, not undefined, because layersOf spreads it.
  return scarf
    ? [
        layer('scarfTail', 'chest', (ctx) => paintScarfTail(ctx, scarf), hung(strand.scarf, 7, 3)),
        layer('scarf', 'chest', (ctx) => paintScarf(ctx, scarf)),
      ]
    : [];
}
