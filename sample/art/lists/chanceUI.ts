/** The boards and pieces of the games of chance. */
import * as lie from '../../../src/layouts/chanceUI/places';
import { flare, glow, STUFF } from '../../effects/light';
import { PIPS } from '../../effects/signs/dice';
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  glowing,
  innerEdge,
  keeping,
  line,
  linear,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  shadowed,
  within,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { darken, type Hex, mix, withAlpha } from '../kit/colour';
import { font } from '../kit/fonts';
import { write, writeGold } from '../kit/text';
import { backdrop } from '../land/backdrop';
import { cloud } from '../land/sky';
import { area } from '../parts/area';
import { medallion } from '../parts/medallion';
import { corners, goldRim, goldThread, rays, waves } from '../parts/ornament';
import { type Enamel, enamel, ink, lacquer, parchment } from '../parts/palette';
import type { Picture, Pictures } from '../picture';
import { blossom, lantern } from '../scenes/houses';

/**
 * The measures come from the layout's own module, so hollows, reels and wheel are painted where
 * the layout has them. Move a place there, not here.
 */
const { BOARD, FOOT, WHEEL, CARD, CARD_RIM, REELS } = lie;

/**
 * The drawing works about the centre in units of the given width and is scaled to the real one. A
 * picture of 124 asked for at 248 is drawn at twice the size.
 */
const centred = (width: number, draw: (ctx: Context) => void, height = width): Picture => ({
  width,
  height,
  draw: (ctx, at) => placed(ctx, { x: at.width / 2, y: at.height / 2, stretchX: at.width / width }, draw),
});

/**
 * Takes the centre, where roundedBox wants the corner: a side of 106 at 0, -2 starts at -53, -55.
 */
const square = (x: number, y: number, side: number, radius: number) =>
  roundedBox(x - side / 2, y - side / 2, side, side, radius);

/**
 * Places are counted from 1 in placeIn but from 0 in the array made here, hence the added 1.
 */
const gridPlaces = (grid: lie.Grid) => Array.from({ length: 25 }, (_, index) => lie.placeIn(grid, index + 1));

/** Enamel in a gold frame. */
function cabinet(
  colour: Enamel,
  draw: (ctx: Context) => void,
  { width, height } = BOARD,
  foot = FOOT,
): Picture {
  const [, middle, deep] = enamel[colour];
  const frame = area(3, 2, width - 6, height - 6);
  const shape = roundedBox(frame.x, frame.y, frame.width, frame.height, 18);
  return {
    width,
    height,
    draw(ctx) {
      // Whatever the game draws is clipped to the cabinet's shape, so rays and clouds may run past
      // the edge. The foot's dark band lies under the game's drawing and the gold thread over it.
      within(ctx, shape, () => {
        const tones = [mix(middle, deep, 0.25), deep, mix(deep, lacquer.night, 0.6)];
        fill(ctx, shape, radial(ctx, width / 2, foot / 2, width * 0.8, tones));
        waves(ctx, frame, withAlpha('#FFE9B0', 0.07), 36);
        // Everything below foot is darkened. A cabinet whose foot equals its height, such as the
        // machine, has no band, and its thread falls outside the clip.
        fillBox(ctx, 0, foot, width, height, withAlpha(lacquer.night, 0.6));
        draw(ctx);
        goldThread(ctx, 0, foot - 1, width, 2);
      });
      // Drawn outside the clip, which would otherwise cut away the outer half of the line.
      outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 3.4);
      corners(ctx, area(7, 6, width - 14, height - 14), 0.7);
    },
  };
}

/** The hollow in which a prize lies. */
function socket(ctx: Context, [x, y]: lie.Place, side: number, isGreat = false) {
  const shape = square(x, y, side, 16);
  // The glow precedes the hollow, so it shows around the edge and only dimly through the
  // translucent fill.
  if (isGreat) glow(ctx, x, y, side, '#FFC94A', 0.9);
  fill(ctx, shape, withAlpha(lacquer.night, 0.62));
  outline(ctx, shape, isGreat ? '#FFE49A' : withAlpha('#F4C868', 0.5), isGreat ? 3 : 1.5);
}

function bulb(ctx: Context, x: number, y: number, isLit: boolean) {
  if (isLit) glow(ctx, x, y, 17, '#FFE49A', 1);
  fill(
    ctx,
    ellipse(x, y, 7),
    radial(ctx, x - 2, y - 2, 9, isLit ? ['#FFFFFF', '#FFE49A'] : ['#F6A93A', '#8A3A10']),
  );
}

/**
 * Flares scatter up to reach sideways but only 0.7 of it up and down: a reach of 170 gives 119 in
 * height. Each takes its x, y and size from chance in that order, so another draw would move all
 * later ones.
 */
function sparkles(ctx: Context, x: number, y: number, reach: number, seed: number) {
  const chance = chanceOf(seed);
  for (let index = 0; index < 14; index++)
    flare(
      ctx,
      x + (chance() * 2 - 1) * reach,
      y + (chance() * 2 - 1) * reach * 0.7,
      5 + chance() * 9,
      STUFF.lamp,
    );
}

/** Red lacquer with gold bands. */
function chest(ctx: Context, isOpen: boolean) {
  // The bands run from -70 to 70, taller than lid or body, because the same pattern serves both.
  const bands = () => {
    for (const x of [-50, 34]) paint(ctx, roundedBox(x, -70, 16, 140, 0), '#F4C868', { contour: 1 });
  };
  // The raised lid and the light come before the body, whose front then covers the lower part of
  // the glow.
  if (isOpen) {
    paint(ctx, 'M-62-4L-70-50Q0-70 70-50L62-4Z', '#7A1828', { contour: 4, contourColour: '#F4C868' });
    glow(ctx, 0, -16, 70, '#FFF3B0');
  } else
    paint(ctx, 'M-66-4V-22Q-66-56-32-56H32Q66-56 66-22V-4Z', '#D84E3C', { contour: 2.6, pattern: bands });
  paint(ctx, roundedBox(-64, -4, 128, 60, [0, 0, 10, 10]), '#C03830', { contour: 2.6, pattern: bands });
  paint(ctx, roundedBox(-70, -10, 140, 13, 5), '#F4C868');
  paint(ctx, ellipse(0, 6, 18), '#F4C868', { light: 0.6 });
  fill(ctx, 'M-4 17L-2 6A6 6 0 1 1 2 6L4 17Z', '#5A2418');
}

const hunt = cabinet('night', (ctx) => {
  rays(ctx, 310, 272, [260, 190], 0.6);
  sparkles(ctx, 310, 250, 170, 17);
  for (const [x, y, size] of [
    [230, 344, 0.8],
    [390, 344, 0.8],
    [310, 356, 1],
  ])
    cloud(ctx, x, y, size, '#D8D0F8', 0.9);
  // Joining the places turns each pair into "x,y", so 10,20 and 30,40 become M10,20L30,40Z. The
  // path follows the order of the list, and Z closes the round.
  line(ctx, `M${lie.huntPlaces.join('L')}Z`, withAlpha('#F4C868', 0.6), 5);
  for (const [index, place] of lie.huntPlaces.entries()) {
    // HUNT_CORNERS counts places from 1, while entries counts from 0.
    const isGreat = lie.HUNT_CORNERS.includes(index + 1);
    socket(ctx, place, isGreat ? 94 : 84, isGreat);
  }
});

const hall = cabinet('red', (ctx) => {
  rays(ctx, 310, 285, [380, 280], 0.4);
  // Index 12 is the middle one of the 25 places, with twelve before it and twelve after.
  for (const [index, place] of gridPlaces(lie.HALL).entries()) socket(ctx, place, 86, index === 12);
  for (const x of [36, 584]) {
    line(ctx, `M${x} 0V480`, '#F4C868', 2);
    for (let y = 96; y < 520; y += 98) lantern(ctx, x, y, 1.5);
  }
  // Thirteen bulbs run from x 82 to 538, evenly about 310. Even ones are lit, so both ends shine.
  for (let index = 0; index < 13; index++) bulb(ctx, 82 + index * 38, 24, index % 2 === 0);
});

// ── The wheel

const HALF_SECTOR = (WHEEL.sector * Math.PI) / 360;

/** A sector that points straight up. */
function sector(radius: number) {
  // Both corners lie half a sector to either side of straight up. For a sector of 60 degrees and a
  // radius of 100 they are at x -50 and 50, y -86.6. The arc's flags take the short way over the
  // top, so a sector must stay under 180 degrees.
  const [x, y] = [radius * Math.sin(HALF_SECTOR), -radius * Math.cos(HALF_SECTOR)];
  return `M0 0L${-x} ${y}A${radius} ${radius} 0 0 1 ${x} ${y}Z`;
}

const wheel = cabinet('plum', (ctx) => {
  rays(ctx, WHEEL.x, WHEEL.y, [440, 380], 0.7);
  for (const x of [60, 560]) cloud(ctx, x, 526, 1.1, '#FFE9F0', 0.9);
  placed(ctx, WHEEL, () => {
    const { radius, face } = WHEEL;
    const gold = goldRim(ctx, -radius, -radius, radius, radius);
    shadowed(ctx, { blur: 16, down: 6 }, () => fill(ctx, ellipse(0, 0, radius), gold));
    // The stops shade only the outer rim, from 0.85 of the radius outwards. The sectors painted
    // next cover the middle as far as face.
    fill(
      ctx,
      ellipse(0, 0, radius - 5),
      radial(ctx, 0, 0, radius, [
        [0.85, '#7A1828'],
        [0.93, '#D84E3C'],
        [1, '#7A1828'],
      ]),
    );
    // The half step back puts an edge between sectors straight up, not a sector's middle: index 0
    // ends there and index 1 begins there. The beam is turned back by the same half sector, so it
    // covers sector 0.
    for (let index = 0; index < WHEEL.sectors; index++)
      placed(ctx, { turn: (index - 0.5) * WHEEL.sector }, () => {
        // Colours go by odd and even, so the number of sectors must be even or the first and last
        // would match where they meet.
        const tones = index % 2 ? ['#C8A070', '#F0D8A8'] : ['#7A1828', '#C8443A'];
        fill(ctx, sector(face), radial(ctx, 0, 0, face, tones));
        outline(ctx, sector(face), '#F4C868', 3);
      });
    innerEdge(ctx, ellipse(0, 0, face), withAlpha('#3A1020', 0.7), { blur: 14, down: 3 });
    outline(ctx, ellipse(0, 0, face), gold, 6);
  });
});

/** Every other one is lit, so that they blink when the ring turns by a sector. */
const bulbs = centred(2 * WHEEL.radius, (ctx) => {
  // With 24 bulbs 15 degrees apart the pattern repeats every 30. A turn by an odd multiple of 15,
  // such as 45, therefore swaps lit and unlit, while 30 or 60 would show no change.
  for (let index = 0; index < 24; index++)
    placed(ctx, { turn: index * 15 }, () => bulb(ctx, 0, 18 - WHEEL.radius, index % 2 === 0));
});

const beam: Picture = {
  ...lie.BEAM,
  // Turns about the pivot that the layout gives, not about the picture's centre. The red pointer
  // is drawn within the same turn, so it points along the middle of the beam.
  draw: (ctx) =>
    placed(ctx, { x: lie.BEAM.pivotX, y: lie.BEAM.pivotY, turn: -WHEEL.sector / 2 }, () => {
      fill(ctx, sector(WHEEL.face), radial(ctx, 0, 0, WHEEL.face, ['#FFFFFF', '#FFF3A0', '#FFC832']));
      glowing(ctx, '#FFF3B0', 10, () => line(ctx, sector(WHEEL.face), '#FFFFFF', 5));
      paint(ctx, 'M-24-60L0-110L24-60Z', '#D8402C');
    }),
};

const hub = centred(144, (ctx) => {
  medallion(ctx, 0, -1, 66, 'red');
  writeGold(ctx, '抽奖', 0, -12, 42, { align: 'center' });
  write(ctx, '消耗1张', 0, 27, 20, '#FFF6E0', { align: 'center', stroke: '#5A1420' });
});

// ── The dice board

const dice = cabinet('earth', (ctx) => {
  const felt = roundedBox(116, 111, 388, 347, 26);
  fill(ctx, felt, radial(ctx, 310, 260, 260, ['#4FB088', '#155248']));
  within(ctx, felt, () => waves(ctx, area(116, 111, 388, 347), withAlpha('#BFEFC0', 0.12), 30));
  innerEdge(ctx, felt, withAlpha('#0A2420', 0.9), { blur: 16, down: 4 });
  // The rim's colour takes two corners, not a corner and a size: 116 + 388 is 504 and 111 + 347 is
  // 458. Change the felt and these must follow.
  outline(ctx, felt, goldRim(ctx, 116, 111, 504, 458), 3.5);
  for (const radius of [122, 130]) outline(ctx, ellipse(310, 266, radius), withAlpha('#F4C868', 0.6), 2);
  // Arrows in the felt's corners show the way round.
  for (const [x, y, turn] of [
    [160, 150, -45],
    [460, 150, 45],
    [460, 372, 135],
    [160, 372, 225],
  ])
    placed(ctx, { x, y, turn }, () =>
      line(ctx, 'M-14-10L-3 0L-14 10M2-10L13 0L2 10', withAlpha('#FFE49A', 0.8), 4),
    );
  // The track is laid before the hollows, so that they lie over it.
  line(ctx, `M${lie.squarePlaces.join('L')}Z`, '#F4C868', 14);
  for (const place of lie.squarePlaces) socket(ctx, place, 86);
});

/**
 * Points count from 1, so PIPS is read one lower. The single pip is larger, 18 against 10, and the
 * remainder by 3 makes the faces of 1 and 4 red.
 */
const face = (points: number) =>
  centred(120, (ctx) => {
    shadowed(ctx, { blur: 5, down: 3 }, () => fill(ctx, square(0, -2, 106, 20), '#8A5A34'));
    paint(ctx, square(0, -2, 106, 20), '#FFF8E6', { contour: 2, shadeWidth: 0.5 });
    for (const [x, y] of PIPS[points - 1])
      fill(
        ctx,
        ellipse(x * 27 - 2, y * 27 - 3, points > 1 ? 10 : 18),
        points % 3 === 1 ? '#C6302E' : '#3A2030',
      );
  });

/**
 * Built from the bottom up: the collar hides the top of the body, and the head, which ends at y
 * -8, covers part of the collar.
 */
const pawn = centred(
  56,
  (ctx) => {
    paint(ctx, 'M-8-8C-8 8-14 16-21 24C-21 36 21 36 21 24C14 16 8 8 8-8Z', '#D8402C', { contour: 2.4 });
    paint(ctx, ellipse(0, -6, 15, 5), '#F4C868');
    paint(ctx, ellipse(0, -21, 13), '#D8402C', { contour: 2.4, light: 0.6 });
  },
  76,
);

const light = centred(112, (ctx) => {
  const shape = square(0, 0, 82, 14);
  fill(ctx, shape, withAlpha('#FFF3B0', 0.2));
  // Three passes with a shrinking blur build a halo that is strongest close to the line.
  for (const blur of [12, 8, 4]) glowing(ctx, '#FFC94A', blur, () => outline(ctx, shape, '#FFFBE0', 5));
  flare(ctx, -36, -36, 16, STUFF.lamp);
  flare(ctx, 36, 36, 12, STUFF.lamp);
});

// ── Scratch cards

const PAPER = { width: 5 * CARD.step + 2 * CARD_RIM.x, height: 5 * CARD.step + 2 * CARD_RIM.y };

function previewBand(ctx: Context) {
  fillBox(ctx, 0, 0, BOARD.width, 104, withAlpha(lacquer.night, 0.6));
  goldThread(ctx, 0, 103, BOARD.width, 2);
}

/**
 * The two words run down the left and right edges, one letter at a time. Offsets of -114, -38, 38
 * and 114 centre exactly four letters; a word of another length would sit off the middle.
 */
const ticket = (words: [string, string], draw: (ctx: Context) => void): Picture => ({
  ...PAPER,
  draw(ctx, { width, height }) {
    const shape = roundedBox(3, 2, width - 6, height - 6, 18);
    fill(ctx, shape, linear(ctx, [0, 0, width, height], ['#E0583C', '#A82828']));
    outline(ctx, shape, goldRim(ctx, 0, 0, width, height), 3);
    for (const [side, text] of words.entries())
      for (const [index, letter] of [...text].entries())
        writeGold(ctx, letter, side ? width - 36 : 36, height / 2 + (index - 1.5) * 76, 42, {
          align: 'center',
        });
    // The drawing keeps the whole ticket's coordinates but shows only inside the rim, so it can
    // fill the full paper without touching the red border.
    within(ctx, roundedBox(CARD_RIM.x - 4, CARD_RIM.y - 4, 5 * CARD.step + 8, 5 * CARD.step + 6, 12), () =>
      draw(ctx),
    );
  },
});

const closedCard = ticket(['格格有奖', '好运连连'], (ctx) => {
  fillBox(ctx, 0, 0, PAPER.width, PAPER.height, linear(ctx, [0, 0, 0, PAPER.height], parchment));
  // The rim serves as the grid's start. PAPER is five steps plus a rim on either side, so the
  // cells sit evenly in it.
  for (const [x, y] of gridPlaces({ ...CARD_RIM, step: CARD.step })) {
    outline(ctx, square(x, y, CARD.step - 10, 10), withAlpha(ink.caption, 0.3), 1.5);
    write(ctx, '福', x, y, 40, withAlpha(ink.heading, 0.22), { face: font.title, align: 'center' });
  }
});

const openCard = ticket(['宝箱已开', '满载而归'], (ctx) => {
  const [x, y] = [PAPER.width / 2, PAPER.height / 2];
  fillBox(ctx, 0, 0, PAPER.width, PAPER.height, radial(ctx, x, y, 300, ['#9A4A86', lacquer.night]));
  rays(ctx, x, y, [300, 220], 0.9);
  placed(ctx, { x, y: y + 130, stretchX: 1.1 }, () => chest(ctx, true));
  sparkles(ctx, x, y, 180, 16);
  writeGold(ctx, '大奖已入背包', x, 84, 40, { align: 'center' });
});

/**
 * The keys become parts of file names, from silver0 to gold4.
 */
const FOILS: Record<string, Hex> = { silver: '#B4C0D4', gold: '#E8B440' };
/** The coin's way over a cover, stroke by stroke. */
const STROKES = ['M-28-26', 'L-24 28L-12-28', 'L-6 30L4-28', 'L10 30L20-28', 'L26 28L30-20'];

const cover = (foil: Hex, strokes: number) =>
  centred(CARD.step - 4, (ctx) => {
    paint(ctx, square(0, 0, 73, 11), foil, {
      light: 0.55,
      shadeWidth: 0.4,
      pattern: () => line(ctx, 'M-44 14L14-44M-44 34L34-44', withAlpha('#FFFFFF', 0.3), 7),
    });
    outline(ctx, ellipse(0, 0, 24), withAlpha(darken(foil, 0.45), 0.6), 2);
    write(ctx, '刮', 0, 0, 28, darken(foil, 0.5), { face: font.title, align: 'center' });
    keeping(ctx, () => {
      // From here on, drawing erases what is already there, so the stroke's colour does not
      // matter, only its opacity. It has to come after the foil and its sign, and keeping confines
      // the mode to this step.
      ctx.globalCompositeOperation = 'destination-out';
      // The first entry only moves the coin, so one more entry than strokes is taken: 2 gives
      // M-28-26L-24 28L-12-28. At 0 there is no line to draw, and the foil stays whole.
      if (strokes) line(ctx, STROKES.slice(0, strokes + 1).join(''), lacquer.night, 15);
    });
  });

const coin = centred(64, (ctx) => {
  shadowed(ctx, { blur: 4, down: 3 }, () => fill(ctx, ellipse(0, -2, 26), '#8C4A14'));
  paint(ctx, ellipse(0, -2, 26), '#F0B040', { light: 0.6, contour: 2 });
  outline(ctx, ellipse(0, -2, 19), '#9A5A1C', 1.6);
  paint(ctx, square(0, -2, 15, 2), '#6A3414');
});

// ── Peaches

const tree = cabinet('jade', (ctx) => {
  // The clip keeps land, trunk and clouds above the foot, leaving the cabinet's dark band clear.
  within(ctx, roundedBox(0, 0, BOARD.width, FOOT, 0), () => {
    backdrop(ctx, BOARD.width, FOOT, { hour: 'dawn', seed: 29, lake: true, horizon: 0.8 });
    const chance = chanceOf(29);
    paint(ctx, 'M300 570C350 500 300 450 296 380L330 372C350 440 400 490 392 570Z', '#6A4030');
    // Each branch is drawn twice, 15 wide in dark and 10 in light, which leaves a dark edge of 2.5
    // on both sides. It ends 50 above its place, leaving room for a peach.
    for (const [x, y] of lie.peachPlaces)
      for (const [colour, width] of [
        ['#3E2420', 15],
        ['#7A4C38', 10],
      ] as const)
        line(ctx, `M318 410Q${(x + 318 * 2) / 3} ${y - 50} ${x} ${y - 50}`, colour, width);
    // A second loop, so that no later branch crosses leaves already painted. The leaves gather
    // from 60 to 10 above each place.
    for (const [x, y] of lie.peachPlaces)
      for (let leaf = 0; leaf < 22; leaf++)
        placed(ctx, { x: x + chance() * 90 - 45, y: y - 60 + chance() * 50, turn: chance() * 360 }, () =>
          paint(ctx, 'M0 0Q20-16 46 0Q20 16 0 0Z', mix('#2F7A50', '#8CCB6C', chance()), { contour: 1 }),
        );
    blossom(ctx, 520, 548, 2);
    for (const x of [60, 250, 420, 590]) cloud(ctx, x, 556, 1.1);
  });
  previewBand(ctx);
});

/**
 * Shared by the whole and the opened peach, so that both keep one outline.
 */
const PEACH = 'M4-46C16-34 48-22 48 12C48 40 22 50 0 46C-22 50-48 40-48 12C-48-20-14-30 4-46Z';

function leaves(ctx: Context) {
  for (const side of [-1, 1])
    placed(ctx, { y: 44, stretchX: side, stretchY: 1 }, () =>
      paint(ctx, 'M0 2Q22-24 56-10Q36 20 0 2Z', '#4FAE5E'),
    );
}

const peach = centred(124, (ctx) => {
  glow(ctx, 0, 4, 62, '#FFF0C0', 0.9);
  paint(ctx, PEACH, '#F8909C', {
    fill: linear(ctx, [0, -46, -6, 46], ['#E8385C', '#FF9CA0', '#FFF0C8']),
    contour: 2.2,
  });
  line(ctx, 'M4-42C-16-16-18 16-4 42', withAlpha('#C03050', 0.5), 2.6);
  placed(ctx, { x: -30, y: -2, turn: 24 }, () => fill(ctx, ellipse(0, 0, 5, 12), withAlpha('#FFFFFF', 0.6)));
  leaves(ctx);
});

const openPeach = centred(124, (ctx) =>
  placed(ctx, { stretchX: 0.8 }, () => {
    paint(ctx, PEACH, '#C87880', { contour: 2.2 });
    // The same outline at 0.86 becomes the flesh, and what remains around it reads as skin.
    placed(ctx, { y: 2, stretchX: 0.86 }, () => paint(ctx, PEACH, '#F6E0B0', { contour: 0 }));
    paint(ctx, 'M1-16C22 0 20 28 0 30C-20 28-22 0 1-16Z', '#8A4A2C');
    leaves(ctx);
  }),
);

// ── The reels

const machine = cabinet(
  'red',
  (ctx) => {
    rays(ctx, 286, 60, [320, 220], 0.5);
    // The bay starts 12 before the first reel. After the last it leaves 4 plus the gap between
    // reels, because each step already includes that gap.
    const bay = roundedBox(REELS.x - 12, REELS.y - 10, REELS.step * REELS.count + 16, REELS.height + 20, 16);
    fill(ctx, bay, lacquer.night);
    outline(ctx, bay, goldRim(ctx, 0, REELS.y, 572, REELS.y + REELS.height), 5);
    for (let index = 0; index < REELS.count; index++)
      fillBox(ctx, REELS.x + index * REELS.step, REELS.y, REELS.width, REELS.height, parchment[0]);
    for (const x of [20, 552])
      for (let index = 0; index < 7; index++) bulb(ctx, x, 62 + index * 34, index % 2 === 0);
  },
  lie.MACHINE,
  lie.MACHINE.height,
);

/** Makes a flat strip look like a drum. */
const glass: Picture = {
  width: REELS.width,
  height: REELS.height,
  draw(ctx, { width, height }) {
    // Nearly opaque at top and bottom and clear in the middle, so that a digit darkens as it rolls
    // out of sight.
    const shades = [0.92, 0.2, 0, 0, 0.25, 0.92].map((alpha) => withAlpha('#4A2420', alpha));
    fillBox(ctx, 0, 0, width, height, linear(ctx, [0, 0, 0, height], shades));
  },
};

/**
 * Ten equal cells in a row, with digit d centred at d + 0.5 cells: 3 in cells of 34 stands at 119.
 * The order and width must hold for a digit to be found by its offset.
 */
const digits = (cell: number, height: number, draw: (ctx: Context, digit: string) => void): Picture => ({
  width: 10 * cell,
  height,
  draw(ctx) {
    for (let digit = 0; digit < 10; digit++)
      placed(ctx, { x: (digit + 0.5) * cell, y: height / 2 }, () => draw(ctx, String(digit)));
  },
});

/**
 * Faces and covers are numbered by their lists: faces from 1, covers from 0 because that one is
 * unscratched. Five stages in two foils make ten covers.
 */
export default {
  'chanceUI/hunt.png': hunt,
  'chanceUI/chest.png': centred(150, (ctx) => chest(ctx, false)),
  'chanceUI/light.png': light,
  'chanceUI/hall.png': hall,
  'chanceUI/wheel.png': wheel,
  'chanceUI/bulbs.png': bulbs,
  'chanceUI/beam.png': beam,
  'chanceUI/hub.png': hub,
  'chanceUI/dice.png': dice,
  'chanceUI/pawn.png': pawn,
  ...Object.fromEntries(PIPS.map((_, index) => [`chanceUI/face${index + 1}.png`, face(index + 1)])),
  'chanceUI/scratch.png': cabinet('azure', previewBand),
  'chanceUI/card.png': closedCard,
  'chanceUI/card_open.png': openCard,
  'chanceUI/coin.png': coin,
  ...Object.fromEntries(
    Object.entries(FOILS).flatMap(([name, foil]) =>
      STROKES.map((_, strokes) => [`chanceUI/${name}${strokes}.png`, cover(foil, strokes)]),
    ),
  ),
  'chanceUI/tree.png': tree,
  'chanceUI/peach.png': peach,
  'chanceUI/peach_open.png': openPeach,
  'chanceUI/machine.png': machine,
  'chanceUI/glass.png': glass,
  'chanceUI/reel.png': digits(REELS.width, lie.STRIP.cell, (ctx, digit) =>
    write(ctx, digit, 0, -2, 88, '#C6302E', { align: 'center', stroke: '#F4C868', strokeWidth: 6 }),
  ),
  'chanceUI/digits.png': digits(34, 48, (ctx, digit) =>
    writeGold(ctx, digit, 0, 0, 42, { align: 'center', face: font.bold }),
  ),
} satisfies Pictures;
