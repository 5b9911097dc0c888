/** Which things woke up, and where each wears its face. */
import { GOLD, line, paint, VERMILION } from '../../art/kit/brush';
import { darken, lighten, mix } from '../../art/kit/colour';
import {
  BELL,
  CAIRN,
  IDOL,
  RATTLE,
  RICE_BALL,
  ROCKET,
  ROLLING_LAMP,
  STOVE,
  SWORD,
  WINE_JAR,
} from './belongings';
import { CRAB, SEA_TURTLE, SPIDER, TURTLE } from './crawlers';
import { sinking } from './falls';
import { PYTHON, SNAKE } from './serpent';
import { type Cast, paintSilhouette } from './silhouette';
import { COAL, DRENCHED, DUST, FACELESS, PUFFER, SLEEPER, THUNDER, TORNADO, WHALE } from './spirits';
import { face, type Thing, type ThingColours } from './thing';

/**
 * Maps a picture's name to the recipe that thing() builds a monster from, while thingColours works
 * out the palette from one tint and a glow. A body is a silhouette cast through shape or a painter
 * of its own; other entries come ready from neighbouring modules. Body, face, light and tassel
 * share one set of coordinates, with heights negative, so a body that moves must take the rest
 * along. Giving stands picks the build with arms and feet, and leaving it out makes the thing
 * float. Empty limbs, as quicksand has, keep the standing bones but paint neither.
 */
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
  'painted-pottery': {
    body: shape('painted-pottery', { x: 0, y: -122, size: 216 }),
    stands: 66,
    face: face(0, -86, 17),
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
  algae: {
    body: shape('algae', { x: 0, y: -112, size: 210 }),
    stands: 80,
    face: face(4, -88, 17, { brow: 'none' }),
  },
  quicksand: {
    body: shape('quicksand', { x: 0, y: -92, size: 200 }),
    stands: 60,
    rams: true,
    dies: sinking,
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
  spoon: {
    body: shape('spoon', { x: 0, y: -126, size: 224, turn: 225 }),
    face: face(0, -190, 13),
    portrait: [0, -202, 150],
  },
  mushroom: { body: shape('mushroom', { x: 0, y: -118, size: 190 }), face: face(2, -66, 12) },
  'mushroom-gills': { body: shape('mushroom-gills', { x: 0, y: -120, size: 196 }), face: face(2, -84, 10) },
  'chestnut-leaf': {
    // Takes just the first of the three colours. The leaf keeps its own greens whatever the tint,
    // and is painted first so that the round body covers the part of it that reaches down behind.
    body(ctx, { colours: [tint] }) {
      paintSilhouette(ctx, 'chestnut-leaf', ['#6DA04E', '#8FBF5E'], { x: 10, y: -196, size: 96, turn: 180 });
      paint(
        ctx,
        'M0-208C58-204 92-160 88-112C84-66 44-38 0-38C-44-38-84-66-88-112C-92-160-58-204 0-208Z',
        tint,
        { light: 0.4 },
      );
      // A paler belly over the lower part of the same outline, ending with it at -38. Its upper
      // edge bows up to about -101 in the middle, so the mouth, which face() puts at -124 + 20 *
      // 1.9 = -86, lies on the pale part and the eyes above it.
      paint(ctx, 'M-84-92C-50-104 50-104 84-92C74-56 40-38 0-38C-40-38-74-56-84-92Z', lighten(tint, 0.5), {
        contour: 1.6,
      });
    },
    face: face(4, -124, 20, { brow: 'stern' }),
  },
  'paper-lantern': {
    // Built from the top down: cord, upper cap, paper, lower cap. The paper runs from -196 to -56,
    // so the light at -126 sits exactly in its middle; a change of the paper's height has to move
    // the light too.
    body(ctx, { colours: [tint] }) {
      // Reaches 2 units below the cap's upper edge at -208, and the cap, painted next, hides the
      // end.
      line(ctx, 'M0-236V-206', '#5A2A34', 5);
      paint(ctx, 'M-40-208H40L46-196H-46Z', GOLD);
      paint(ctx, 'M-44-196C-88-170-88-82-44-56H44C88-82 88-170 44-196Z', tint, {
        light: 0.55,
        // The ribs mix the tint with a brown, so they suit any colour of paper.
        pattern() {
          line(
            ctx,
            'M-26-198C-50-160-50-92-26-54M0-198V-54M26-198C50-160 50-92 26-54',
            mix(tint, '#7A2A1E', 0.45),
            2.4,
          );
        },
      });
      // Comes after the paper because it covers the lower ends of the ribs, which run on to -54.
      // Its own lower edge at -46 is where the tassel is tied.
      paint(ctx, 'M-46-58H46L40-46H-40Z', GOLD);
    },
    face: face(2, -134, 18, { teeth: 'fangs' }),
    tassel: { x: 0, y: -46, length: 60 },
    light: [0, -126, 96],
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
    // The stick goes first and the canopy over it, so that it shows just from the hem at -100 down
    // to the hook.
    body(ctx, { colours: [tint] }) {
      // The same path twice, 11 wide in dark and then 7 wide in wood, leaves a dark edge of 2
      // units on either side.
      line(ctx, 'M0-190V-44C0-24 28-24 28-44', '#4A2430', 11);
      line(ctx, 'M0-190V-44C0-24 28-24 28-44', '#C98A50', 7);
      paint(
        ctx,
        'M0-226C60-214 104-164 110-104C92-114 70-114 55-100C40-114 16-114 0-100C-16-114-40-114-55-100C-70-114-92-114-110-104C-104-164-60-214 0-226Z',
        tint,
        {
          light: 0.4,
          // The ribs fan out from the tip at -226 to (-55, -100), (0, -100) and (55, -100), the
          // points where the scallops of the hem meet. If the hem is redrawn, these ends must
          // follow it.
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
      // Covers the tip, where the three ribs run together.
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
  'flower-star': { body: shape('flower-star', { x: 0, y: -124, size: 224 }), face: face(0, -126, 16) },
  whirlwind: {
    body: shape('whirlwind', { x: 0, y: -122, size: 220 }),
    face: face(0, -168, 15, { brow: 'none' }),
  },

  /* painted for themselves */
  drum: RATTLE,
  'ringing-bell': BELL,
  'stone-tower': CAIRN,
  amphora: WINE_JAR,
  barbecue: STOVE,
  'broken-bone': SWORD,
  'colombian-statue': IDOL,
  'asian-lantern': ROLLING_LAMP,
  dumpling: RICE_BALL,
  'firework-rocket': ROCKET,
  porcupinefish: PUFFER,
  ghost: DRENCHED,
  'dust-cloud': DUST,
  'lightning-tree': THUNDER,
  'swirl-ring': FACELESS,
  'sperm-whale': WHALE,
  tornado: TORNADO,
  'burning-skull': COAL,
  vines: SLEEPER,

  /* shells, and too many legs */
  crab: CRAB,
  turtle: TURTLE,
  'sea-turtle': SEA_TURTLE,
  'spider-alt': SPIDER,
  snake: SNAKE,
  'snake-totem': PYTHON,
};

/**
 * The plain tint must stay first: thing() takes it as the skin around the eyes, and the bodies
 * painted here use nothing else. The glow has to be a six-digit hex colour, because paintLight
 * appends two digits to fade it out, so that '#80C0FF' becomes '#80C0FF00'. The iris is the same
 * for every tint.
 */
export const thingColours = (tint: string, glow: string): ThingColours => ({
  colours: [tint, lighten(tint, 0.4), mix(tint, VERMILION, 0.45)],
  limbs: mix(tint, '#8A6A70', 0.35),
  glow,
  iris: '#FFC83A',
});
