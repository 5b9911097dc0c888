/**
 * Things that were used for a hundred years and woke up: bells, jars, lanterns, umbrellas. The thing itself is the
 * body; it gets a face, and either feet and fists or nothing to stand on.
 */
import { ellipse, fillBox, line, paint, placed, radial } from '../../art/kit/brush';
import { lighten, mix } from '../../art/kit/colour';
import { paintShadow } from '../hero/drapery';
import { soft } from '../rig/layers';
import { hanging } from '../rig/mesh';
import { withStrands } from '../rig/strands';
import type { Bone, Ctx, Figure, Layer, Motion } from '../rig/types';
import { bonesAt, type ColourPainter, creature, painted, strandOf } from './creature';
import { eyesShown, type Features, mouthsShown, only } from './features';
import { HEAVY_REST, heavyMotions, livingMotions } from './heavy';
import { HOVERING_REST, hovering } from './hovering';
import { ramming } from './ramming';

export interface Thing {
  body: ColourPainter<ThingColours>;
  /** Without eyes when the body has a face of its own. */
  face?: Pick<Features, 'eyes' | 'mouth' | 'teeth' | 'brow' | 'hollow'>;
  /** Half its width where arms grow; with them it stands and walks, else it floats. */
  stands?: number;
  /** A light within: middle and size. */
  light?: [x: number, y: number, size: number];
  /** Has no fists to strike with. */
  rams?: boolean;
  /** Lives, so that it never falls apart; a head of its own is drawn in when it is beaten. */
  alive?: boolean;
  head?: { x: number; y: number; paint: ColourPainter<ThingColours> };
  /** Instead of stubby arms and feet, painted for the near side (the left); the far side mirrors them. */
  limbs?: {
    arm?: ColourPainter<ThingColours>;
    fist?: ColourPainter<ThingColours>;
    foot?: ColourPainter<ThingColours>;
  };
  /** Hangs below and swings. */
  tassel?: { x: number; y: number; length: number };
  /** The highest point, which sways. */
  top?: number;
  portrait?: Figure['portrait'];
  /** How it is beaten, where its build's way doesn't suit it. */
  dies?: Motion;
}

export interface ThingColours {
  colours: string[];
  limbs: string;
  glow: string;
  iris: string;
}

/** A face as on a round plate: two eyes beside each other, the far one smaller, and a mouth below. */
export const face = (
  x: number,
  y: number,
  size: number,
  more: Thing['face'] | object = {},
): NonNullable<Thing['face']> => ({
  eyes: [
    [x - size * 1.15, y, size],
    [x + size * 1.35, y, size * 0.88],
  ],
  mouth: [x + size * 0.15, y + size * 1.9, size * 1.7],
  ...more,
});

const FOOT = {
  near: 'M-54-30C-58-8-66 0-52 4C-38 7-16 6-8 2C-4-8-14-14-18-30Z',
  far: 'M14-30C12-10 6 0 18 4C32 7 54 6 62 2C64-8 52-14 48-30Z',
};

function paintTassel(ctx: Ctx, { x, y, length }: NonNullable<Thing['tassel']>) {
  const end = y + length * 0.4;
  line(ctx, `M${x} ${y}V${end}`, '#7A1F2A', 4);
  line(ctx, `M${x} ${y}V${end}`, '#E8553F', 2.2);
  paint(ctx, ellipse(x, end, 6), '#F4C868', { contour: 1.5 });
  paint(ctx, `M${x - 6} ${end + 4}H${x + 6}L${x + 9} ${y + length}H${x - 9}Z`, '#D8402C', { contour: 1.5 });
}

export function thing(kind: Thing, colours: ThingColours): Figure {
  const { stands = 0, tassel, light, face, top = -210 } = kind;
  const strands = [
    strandOf('sway', 'body', `0,-50 0,${top}`, {
      stiff: 150,
      damp: 8,
      follow: 0.96,
      wind: 1.2,
      limit: 16,
      backLimit: 16,
    }),
    ...(tassel
      ? [
          strandOf('tassel', 'body', `${tassel.x},${tassel.y} ${tassel.x},${tassel.y + tassel.length}`, {
            stiff: 60,
            damp: 4,
            follow: 0,
            wind: 4,
            limit: 70,
            backLimit: 70,
          }),
        ]
      : []),
  ];
  const own: Bone[] = stands
    ? bonesAt({
        nearFoot: ['all', -30, -8],
        farFoot: ['all', 36, -8],
        body: ['all', 0, -40],
        farArm: ['body', stands - 8, -128],
        farFist: ['farArm', stands + 22, -96],
        nearArm: ['body', 8 - stands, -124],
        nearFist: ['nearArm', -stands - 22, -90],
      })
    : bonesAt({ body: ['all', 0, -110] });
  const bones = withStrands(own, strands);
  // The face goes along with the swaying top.
  if (kind.head) bones.push({ name: 'head', parent: 'body', at: [kind.head.x, kind.head.y] });
  bones.push({ name: 'eyes', parent: kind.head ? 'head' : 'sway1', at: [0, -120] });
  if (light) bones.push({ name: 'rune', parent: 'body', at: [light[0], light[1]] });
  const layer = painted(colours);
  const features = face && { skin: colours.colours[0], iris: colours.iris, ...face };
  const eyes = features && eyesShown(features);
  const layers = [
    layer('shadow', 'shadow', (ctx) => paintShadow(ctx, stands ? stands + 40 : 76), {
      coarse: 3,
      rimless: true,
    }),
    ...(stands ? limbs(layer, stands, 'far', kind.limbs) : []),
    ...(stands ? feet(layer, kind.limbs) : []),
    tassel && layer('tassel', 'body', (ctx) => paintTassel(ctx, tassel), soft(hanging(strands[1]), 2, 4)),
    layer('body', 'body', kind.body, soft(hanging(strands[0]), 5, 7)),
    light &&
      layer('rune', 'rune', (ctx, { glow }) => paintLight(ctx, light, glow), {
        rimless: true,
        coarse: 2,
        alpha: 0.7,
      }),
    kind.head && layer('head', 'head', kind.head.paint),
    eyes &&
      layer(
        'eyes',
        'eyes',
        stands ? only(eyes, 'open', 'shut', 'wide') : only(eyes, 'open', 'fierce', 'shut', 'hurt'),
        {
          rimless: true,
          alpha: 1,
        },
      ),
    features?.mouth &&
      layer('mouth', 'eyes', stands ? only(mouthsShown(features), 'rest') : mouthsShown(features), {
        rimless: true,
        alpha: 1,
      }),
    ...(stands ? limbs(layer, stands, 'near', kind.limbs) : []),
  ].filter((each): each is Layer => !!each);
  const motions = kind.rams ? ramming : kind.alive ? livingMotions : stands ? heavyMotions : hovering;
  return creature({
    portrait: kind.portrait ?? (stands ? [0, -116, 258] : [0, -152, 246]),
    bones,
    strands,
    layers,
    rest: stands ? HEAVY_REST : HOVERING_REST,
    motions: kind.dies ? { ...motions, die: kind.dies } : motions,
  });
}

function paintLight(ctx: Ctx, [x, y, size]: NonNullable<Thing['light']>, glow: string) {
  const light = radial(ctx, x, y, size, [
    [0, '#FFFDF0'],
    [0.3, mix(glow, '#FFF4D0', 0.5)],
    [1, `${glow}00`],
  ]);
  fillBox(ctx, x - size, y - size, size * 2, size * 2, light);
}

const mirrored =
  (draw: ColourPainter<ThingColours>): ColourPainter<ThingColours> =>
  (ctx, colours) =>
    placed(ctx, { stretchX: -1, stretchY: 1 }, () => draw(ctx, colours));

function feet(layer: ReturnType<typeof painted<ThingColours>>, own?: Thing['limbs']): Layer[] {
  if (!own)
    return [
      layer('nearFoot', 'nearFoot', (ctx, { limbs: skin }) => paint(ctx, FOOT.near, skin)),
      layer('farFoot', 'farFoot', (ctx, { limbs: skin }) => paint(ctx, FOOT.far, skin)),
    ];
  if (!own.foot) return [];
  return [layer('nearFoot', 'nearFoot', own.foot), layer('farFoot', 'farFoot', mirrored(own.foot))];
}

/** Stubby arms that end in round fists, unless a kind has its own. */
function limbs(
  layer: ReturnType<typeof painted<ThingColours>>,
  half: number,
  side: 'near' | 'far',
  own?: Thing['limbs'],
): Layer[] {
  if (own) {
    const sided = (draw: ColourPainter<ThingColours>) => (side === 'near' ? draw : mirrored(draw));
    return [
      ...(own.arm ? [layer(`${side}Arm`, `${side}Arm`, sided(own.arm))] : []),
      ...(own.fist ? [layer(`${side}Fist`, `${side}Fist`, sided(own.fist))] : []),
    ];
  }
  const way = side === 'near' ? -1 : 1;
  const [x, y] = [way * (half - 8), side === 'near' ? -124 : -128];
  const end: [number, number] = [way * (half + 22), side === 'near' ? -90 : -96];
  return [
    layer(`${side}Arm`, `${side}Arm`, (ctx, { limbs: skin }) => {
      line(ctx, `M${x} ${y}L${end[0]} ${end[1]}`, mix(skin, '#3A1636', 0.6), 25);
      line(ctx, `M${x} ${y}L${end[0]} ${end[1]}`, skin, 20);
      line(ctx, `M${x - 3} ${y - 5}L${end[0] - 3} ${end[1] - 5}`, lighten(skin, 0.35), 4);
    }),
    layer(`${side}Fist`, `${side}Fist`, (ctx, { limbs: skin }) =>
      paint(ctx, ellipse(end[0], end[1] + 8, 19, 18), lighten(skin, 0.08)),
    ),
  ];
}
