/** The five-lines realm: its doors, the faces of its die, its boxes and the marks of its step list. */
import { REALM_DOOR } from '../../../src/layouts/copyUI/fivelinesUI/choosecopyUI';
import { BOX } from '../../../src/layouts/copyUI/fivelinesUI/fivelinesUIUI';
import { glow } from '../../effects/light';
import { dieFace } from '../../effects/signs/dice';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  GOLD,
  glowing,
  linear,
  outline,
  paint,
  placed,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { darken, type Hex, withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { writeGold } from '../kit/text';
import { factionMark } from '../parts/marks';
import { goldRim } from '../parts/ornament';
import { factions } from '../parts/palette';
import { type Picture, type Pictures, plaque, thing } from '../picture';
import { type Land, land, lands } from '../scenes/realms';

/**
 * Used for the door and for the plaque, so both always carry the same name.
 */
const nameOf = (look: Land) => `${factions[look.faction].sign}之秘境`;

/**
 * Shared by the door and the mark of choice, so the ring lies exactly on the door's edge.
 */
const doorShape = () => roundedBox(4, 4, REALM_DOOR.width - 8, REALM_DOOR.height - 8, 14);

/** The building on a door stands at the right of its words. */
const BESIDE_WORDS = 636;

const door = (look: Land): Picture => ({
  ...REALM_DOOR,
  draw(ctx, { width, height }) {
    within(ctx, doorShape(), () => {
      // The scene is laid out 720 wide, so the stretch fits it to the door; lifting it by 130
      // picks the band that shows, and the clip drops the rest.
      placed(ctx, { y: -130, stretchX: width / 720 }, () => land(ctx, look, 278, 330, BESIDE_WORDS));
      // A darkened faction colour, strong at the left and gone at the right, keeps the words
      // readable while the building beside them stays clear.
      const dusk = darken(factions[look.faction].tones[2], 0.35);
      fillBox(
        ctx,
        0,
        0,
        width,
        height,
        linear(ctx, [0, 0, width, 0], [withAlpha(dusk, 0.85), withAlpha(dusk, 0)]),
      );
    });
    // The rim, mark and words come after the clip, so the dusk does not dim them and the rim is
    // not cut in half.
    outline(ctx, doorShape(), goldRim(ctx, 0, 0, width, height), 2.6);
    factionMark(ctx, 66, height / 2, 42, look.faction);
    writeGold(ctx, nameOf(look), 122, 42, 34, { face: font.bold, spread: 2 });
  },
});

/**
 * Only a glowing ring with nothing inside, as large as a door, so it can be laid over any of them.
 */
const chosen: Picture = {
  ...REALM_DOOR,
  draw: (ctx) => glowing(ctx, '#FF9A2A', 5, () => outline(ctx, doorShape(), '#FFD84A', 7)),
};

const face = (points: number): Picture => ({
  width: 140,
  height: 140,
  // The face is drawn in units of 70, so 140 doubles it; 0.48 instead of half leaves more room
  // below for the shadow.
  draw: (ctx, { width, height }) =>
    placed(ctx, { x: width / 2, y: height * 0.48, stretchX: width / 70 }, () => {
      shadowed(ctx, { blur: 4, down: 3 }, () => fill(ctx, roundedBox(-30, -30, 60, 60, 9), '#B98A6A'));
      // dieFace counts from 0, so the face with one point is index 0.
      dieFace(ctx, points - 1);
    }),
});

/** A chest that stands on (0, 0). */
function chest(ctx: Context, wood: Hex, bands: Hex, isOpen: boolean) {
  // Lid and body share these bands. They run from -100 to 0, past both parts, so they line up
  // across the seam; -30 to -20 mirrors 20 to 30.
  const banded = {
    pattern: () => {
      for (const x of [-30, 20]) fillBox(ctx, x, -100, 10, 100, bands);
    },
  };
  fill(ctx, ellipse(0, -2, 48, 9), withAlpha('#1E0A24', 0.35));
  // An open chest is painted from the back: raised lid, light, then coins, the outer pair before
  // the inner. The body follows and hides the lower part of the coins, so they seem to lie inside.
  if (isOpen) {
    paint(ctx, roundedBox(-40, -84, 80, 42, [16, 16, 2, 2]), darken(wood, 0.3), banded);
    glow(ctx, 0, -50, 56, '#FFE9A0');
    // Coins further from the middle lie lower, which heaps them: at 24 the height is -40.8, at 9
    // it is -45.3.
    for (const x of [-24, 24, -9, 9]) paint(ctx, ellipse(x, Math.abs(x) * 0.3 - 48, 12, 9), '#FFD84A');
  }
  paint(ctx, roundedBox(-40, -42, 80, 40, 5), wood, banded);
  // The closed lid reaches down to -39, over the body's top at -42, and juts out 3 on both sides,
  // so no gap shows between them.
  if (!isOpen) paint(ctx, roundedBox(-43, -70, 86, 31, [20, 20, 3, 3]), wood, banded);
  // The clasp spans the seam from -46 to -25, so it has to come after lid and body.
  paint(ctx, roundedBox(-9, -46, 18, 21, [3, 3, 9, 9]), GOLD);
  fill(ctx, ellipse(0, -36, 3), '#4A2426');
}

const box = (wood: Hex, bands: Hex, isOpen: boolean, size = BOX): Picture => ({
  width: size,
  height: size,
  // At the default size the scale is 1. Smaller boxes divide by 96 instead: 52 / 96 is about 0.54,
  // which makes the lid, 86 wide, about 47 and keeps it inside the picture.
  draw: (ctx, { width, height }) =>
    placed(ctx, { x: width / 2, y: height * 0.92, stretchX: width / (size < BOX ? 96 : BOX) }, () =>
      chest(ctx, wood, bands, isOpen),
    ),
});

/**
 * The rim runs at 21, one unit inside the disc's edge at 22, so it covers the disc's outline.
 */
const marker = (colour: Hex): Picture => ({
  width: 50,
  height: 50,
  draw(ctx) {
    paint(ctx, ellipse(25, 24, 22), colour, { shade: 0.5 });
    outline(ctx, ellipse(25, 24, 21), goldRim(ctx, 3, 2, 47, 46), 3);
  },
});

const way = (colour: Hex): Picture => ({
  width: 34,
  height: 12,
  draw: (ctx) => paint(ctx, roundedBox(1, 2, 32, 8, 4), colour, { shade: 0.4, contour: 1 }),
});

/**
 * In the box names the first digit is the kind and the second tells closed (0) from open (1).
 * Doors and plaques are numbered by their place in lands, counted from 1, so the order there
 * matters.
 */
export default {
  'fivelinesUI/img_xzk.png': chosen,
  'fivelinesUI/box_20.png': box('#A8683E', '#9AA5A8', false),
  'fivelinesUI/box_21.png': box('#A8683E', '#9AA5A8', true),
  'fivelinesUI/box_10.png': box('#C6402F', '#F4C868', false),
  'fivelinesUI/box_11.png': box('#C6402F', '#F4C868', true),
  'fivelinesUI/bz1.png': box('#C6402F', '#F4C868', false, 52),
  'fivelinesUI/bz2.png': thing('crossed-swords', ['#CBD8E0', '#F4C868']),
  'fivelinesUI/bz3.png': thing('oni', ['#D94A38', '#FFF0C0']),
  'fivelinesUI/gk1.png': marker('#A08868'),
  'fivelinesUI/gk2.png': marker('#43AE57'),
  'fivelinesUI/way1.png': way('#D8C090'),
  'fivelinesUI/way2.png': way('#43AE57'),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6].map((points) => [`fivelinesUI/btn_${points}.png`, face(points)])),
  ...Object.fromEntries(
    lands.flatMap((look, index) => [
      [`fivelinesUI/img_${index + 1}.png`, door(look)],
      [`fivelinesUI/bt${index + 1}.png`, plaque(nameOf(look), { width: 320, height: 72 })],
    ]),
  ),
} satisfies Pictures;
