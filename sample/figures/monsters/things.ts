/** Which things woke up, and where each wears its face. */
import { ellipse, GOLD, line, paint, roundedBox, VERMILION } from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import { CRAB, SEA_TURTLE, SPIDER, TURTLE } from './crawlers';
import { PYTHON, SNAKE } from './serpent';
import { type Cast, paintSilhouette } from './silhouette';
import type { Thing, ThingColours } from './thing';

/** A face as on a round plate: two eyes beside each other, the far one smaller, and a mouth below. */
const face = (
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

const shape =
  (name: string, at: Cast): Thing['body'] =>
  (ctx, { colours }) =>
    paintSilhouette(ctx, name, colours, at);

/** Those whose shape has room for a face, standing or floating. */
export const THINGS: Record<string, Thing> = {
  /* on their feet */
  padlock: {
    body: shape('padlock', { x: 0, y: -118, size: 210 }),
    stands: 78,
    face: face(0, -86, 19, { brow: 'stern' }),
  },
  log: {
    body: shape('log', { x: 0, y: -122, size: 214, turn: -45 }),
    stands: 50,
    face: face(4, -126, 16, { brow: 'stern' }),
  },
  'oyster-pearl': {
    body: shape('oyster-pearl', { x: 0, y: -104, size: 200 }),
    stands: 90,
    face: face(2, -62, 17, { mouth: undefined }),
    light: [2, -112, 40],
  },
  'fire-bowl': {
    body: shape('fire-bowl', { x: 0, y: -112, size: 196 }),
    stands: 90,
    face: face(0, -58, 14),
    light: [0, -132, 52],
  },
  barbecue: {
    body: shape('barbecue', { x: 0, y: -110, size: 210 }),
    stands: 84,
    face: face(0, -108, 17, { teeth: 'fangs' }),
  },
  'painted-pottery': {
    body: shape('painted-pottery', { x: 0, y: -122, size: 216 }),
    stands: 66,
    face: face(0, -86, 17),
  },
  amphora: {
    body: shape('amphora', { x: 0, y: -128, size: 232 }),
    stands: 70,
    face: face(0, -122, 18, { brow: 'none' }),
  },
  'ringing-bell': {
    body: shape('ringing-bell', { x: 0, y: -120, size: 216 }),
    stands: 60,
    face: face(2, -112, 16),
  },
  'asian-lantern': {
    body: shape('asian-lantern', { x: 0, y: -122, size: 220 }),
    stands: 62,
    face: face(0, -122, 18, { teeth: 'fangs' }),
    light: [0, -122, 84],
  },
  dumpling: {
    body: shape('dumpling', { x: 0, y: -104, size: 190, turn: -44 }),
    stands: 84,
    face: face(6, -104, 18),
  },
  'stone-tower': {
    body: shape('stone-tower', { x: 0, y: -124, size: 228 }),
    stands: 72,
    face: face(2, -96, 18, { hollow: true, brow: 'stern' }),
  },
  'ancient-columns': {
    body: shape('ancient-columns', { x: 0, y: -120, size: 220 }),
    stands: 92,
    face: face(0, -60, 15, { hollow: true, brow: 'stern' }),
  },
  'colombian-statue': {
    body: shape('colombian-statue', { x: 0, y: -126, size: 236 }),
    stands: 64,
    light: [0, -168, 60],
  },
  'dead-wood': {
    body: shape('dead-wood', { x: 0, y: -132, size: 250 }),
    stands: 40,
    face: face(4, -70, 13, { hollow: true }),
  },
  'curling-vines': {
    body: shape('curling-vines', { x: 0, y: -112, size: 206 }),
    stands: 84,
    face: face(0, -110, 20),
  },
  vines: {
    body: shape('vines', { x: 0, y: -112, size: 214 }),
    stands: 90,
    face: face(0, -104, 20, { brow: 'none' }),
  },
  algae: {
    body: shape('algae', { x: 0, y: -112, size: 210 }),
    stands: 80,
    face: face(4, -88, 17, { brow: 'none' }),
  },
  quicksand: {
    body: shape('quicksand', { x: 0, y: -92, size: 200 }),
    stands: 60,
    rams: true,
    limbs: {},
    face: face(0, -130, 11, { hollow: true }),
  },
  'stone-spear': {
    body: shape('stone-spear', { x: 0, y: -116, size: 224, turn: 225 }),
    stands: 54,
    face: face(2, -96, 15, { hollow: true, brow: 'stern' }),
  },
  rock: {
    body: shape('rock', { x: 0, y: -104, size: 196 }),
    stands: 84,
    face: face(10, -106, 19, { teeth: 'fangs' }),
  },

  /* without feet */
  gong: {
    body: shape('gong', { x: 0, y: -122, size: 196 }),
    face: face(-2, -116, 13),
    tassel: { x: -84, y: -70, length: 60 },
  },
  drum: {
    body: shape('drum', { x: 0, y: -118, size: 186 }),
    face: face(0, -92, 15),
    tassel: { x: 78, y: -92, length: 64 },
  },
  spoon: { body: shape('spoon', { x: 0, y: -126, size: 224, turn: 225 }), face: face(0, -190, 13) },
  mushroom: { body: shape('mushroom', { x: 0, y: -118, size: 190 }), face: face(2, -66, 12) },
  'mushroom-gills': { body: shape('mushroom-gills', { x: 0, y: -120, size: 196 }), face: face(2, -84, 10) },
  ghost: { body: shape('ghost', { x: -10, y: -122, size: 206 }) },
  'chestnut-leaf': {
    body(ctx, { colours: [tint] }) {
      paintSilhouette(ctx, 'chestnut-leaf', ['#6DA04E', '#8FBF5E'], { x: 10, y: -196, size: 96, turn: 180 });
      paint(
        ctx,
        'M0-208C58-204 92-160 88-112C84-66 44-38 0-38C-44-38-84-66-88-112C-92-160-58-204 0-208Z',
        tint,
        { light: 0.4 },
      );
      paint(ctx, 'M-84-92C-50-104 50-104 84-92C74-56 40-38 0-38C-40-38-74-56-84-92Z', lighten(tint, 0.5), {
        contour: 1.6,
      });
    },
    face: face(4, -124, 20, { brow: 'stern' }),
  },
  'burning-skull': { body: shape('burning-skull', { x: 0, y: -122, size: 210 }), light: [0, -96, 62] },
  'paper-lantern': {
    body(ctx, { colours: [tint] }) {
      line(ctx, 'M0-236V-206', '#5A2A34', 5);
      paint(ctx, 'M-40-208H40L46-196H-46Z', GOLD);
      paint(ctx, 'M-44-196C-88-170-88-82-44-56H44C88-82 88-170 44-196Z', tint, {
        light: 0.55,
        pattern() {
          line(
            ctx,
            'M-26-198C-50-160-50-92-26-54M0-198V-54M26-198C50-160 50-92 26-54',
            mix(tint, '#7A2A1E', 0.45),
            2.4,
          );
        },
      });
      paint(ctx, 'M-46-58H46L40-46H-40Z', GOLD);
    },
    face: face(2, -134, 18, { teeth: 'fangs' }),
    tassel: { x: 0, y: -46, length: 60 },
    light: [0, -126, 96],
  },
  'dust-cloud': {
    body: shape('dust-cloud', { x: 0, y: -118, size: 206 }),
    face: face(4, -112, 17, { brow: 'none' }),
  },
  'broken-bone': {
    body(ctx, { colours: [tint] }) {
      paint(ctx, 'M-16-96L-20-196L-8-186L-2-206L8-190L18-200L16-96Z', '#D8E2E8', { light: 0.6 });
      line(ctx, 'M-2-186V-100', '#7C8EA0', 2.4);
      paint(ctx, 'M-54-104C-30-118 30-118 54-104C44-84-44-84-54-104Z', GOLD);
      paint(ctx, 'M-11-88H11V-44H-11Z', mix(tint, '#5A2A34', 0.6));
      line(ctx, 'M-10-76L10-66M-10-62L10-52', GOLD, 3);
      paint(ctx, 'M-14-46C-14-30 14-30 14-46Z', GOLD);
    },
    face: face(0, -146, 9, { hollow: true, mouth: undefined, brow: 'stern' }),
    tassel: { x: 0, y: -34, length: 66 },
    light: [0, -150, 44],
  },
  'tattered-banner': {
    body: shape('tattered-banner', { x: 0, y: -128, size: 224 }),
    face: face(6, -172, 12, { hollow: true }),
  },
  'floating-crystal': {
    body: shape('floating-crystal', { x: 0, y: -122, size: 216 }),
    face: face(0, -116, 13, { hollow: true, mouth: undefined }),
    light: [0, -122, 70],
  },
  umbrella: {
    body(ctx, { colours: [tint] }) {
      line(ctx, 'M0-190V-44C0-24 28-24 28-44', '#4A2430', 11);
      line(ctx, 'M0-190V-44C0-24 28-24 28-44', '#C98A50', 7);
      paint(
        ctx,
        'M0-226C60-214 104-164 110-104C92-114 70-114 55-100C40-114 16-114 0-100C-16-114-40-114-55-100C-70-114-92-114-110-104C-104-164-60-214 0-226Z',
        tint,
        {
          light: 0.4,
          pattern() {
            line(
              ctx,
              'M0-226C-40-190-54-150-55-100M0-226C40-190 54-150 55-100M0-226V-100',
              darken(tint, 0.35),
              2.4,
            );
          },
        },
      );
      paint(ctx, 'M-6-236H6V-222H-6Z', GOLD);
    },
    // As everybody knows, an old umbrella has one eye and puts out its tongue.
    face: { eyes: [[2, -154, 25]], mouth: [2, -112, 34], brow: 'calm' },
  },
  furnace: {
    body: shape('furnace', { x: 0, y: -122, size: 212 }),
    light: [0, -96, 54],
    face: face(0, -170, 13, { mouth: undefined, brow: 'stern' }),
  },
  'snowflake-2': {
    body: shape('snowflake-2', { x: 0, y: -122, size: 214 }),
    face: face(0, -122, 14),
    light: [0, -122, 96],
  },
  'swirl-ring': { body: shape('swirl-ring', { x: 0, y: -122, size: 220 }), light: [0, -104, 44] },
  'flower-star': { body: shape('flower-star', { x: 0, y: -124, size: 224 }), face: face(0, -126, 16) },
  'lightning-tree': {
    body: shape('lightning-tree', { x: 0, y: -122, size: 224 }),
    face: face(0, -150, 14, { hollow: true }),
    light: [0, -150, 80],
  },
  whirlwind: {
    body: shape('whirlwind', { x: 0, y: -122, size: 220 }),
    face: face(0, -168, 15, { brow: 'none' }),
  },
  // The Forgetting Wind carries the lamps that it blew out, and has forgotten why.
  tornado: {
    body(ctx, { colours }) {
      const lamps: [number, number, number][] = [
        [-92, -214, 20],
        [84, -236, 16],
        [-76, -96, 14],
        [78, -128, 19],
      ];
      const lamp = ([x, y, size]: [number, number, number]) => {
        line(ctx, `M${x} ${y - size * 1.7}V${y - size}`, '#5A4A66', 3);
        paint(ctx, ellipse(x, y, size, size * 1.05), '#A9A0B4', { light: 0.4 });
        line(
          ctx,
          `M${x - size * 0.5} ${y - size * 0.8}V${y + size * 0.8}M${x + size * 0.5} ${y - size * 0.8}V${y + size * 0.8}`,
          withAlpha('#4A3A5A', 0.5),
          2,
        );
        paint(ctx, roundedBox(x - size * 0.6, y - size * 1.15, size * 1.2, size * 0.3, 2), '#7A6A84', {
          contour: 1.3,
        });
        paint(ctx, roundedBox(x - size * 0.6, y + size * 0.9, size * 1.2, size * 0.3, 2), '#7A6A84', {
          contour: 1.3,
        });
      };
      lamps.slice(0, 2).forEach(lamp);
      paintSilhouette(ctx, 'tornado', colours, { x: 0, y: -134, size: 262 });
      lamps.slice(2).forEach(lamp);
    },
    face: face(4, -176, 18, { hollow: true, brow: 'stern' }),
    top: -250,
  },
  'firework-rocket': {
    body: shape('firework-rocket', { x: 0, y: -120, size: 220 }),
    face: face(26, -150, 12),
  },
  porcupinefish: {
    body: shape('porcupinefish', { x: 0, y: -122, size: 206 }),
    face: { eyes: [[70, -117, 17]], brow: 'none' },
  },
  'angler-fish': {
    body: shape('angler-fish', { x: 0, y: -122, size: 224 }),
    face: { eyes: [[30, -140, 13]], brow: 'stern' },
  },
  'sperm-whale': { body: shape('sperm-whale', { x: 0, y: -122, size: 240 }) },

  /* shells, and too many legs */
  crab: CRAB,
  turtle: TURTLE,
  'sea-turtle': SEA_TURTLE,
  'spider-alt': SPIDER,
  snake: SNAKE,
  'snake-totem': PYTHON,
};

export const thingColours = (tint: string, glow: string): ThingColours => ({
  colours: [tint, lighten(tint, 0.4), mix(tint, VERMILION, 0.45)],
  limbs: mix(tint, '#8A6A70', 0.35),
  glow,
  iris: '#FFC83A',
});
