/** Those with shells and too many legs. */
import { ellipse, fill, folds, GOLD, line, paint, placed } from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import { onItsBack } from './falls';
import type { Thing } from './thing';

/** One leg bent like a hook, from the body to the ground. */
const hooked =
  (points: string[], width: number): NonNullable<Thing['limbs']>['foot'] =>
  (ctx, { colours: [coat] }) => {
    // The two strokes are made leg by leg, not all the dark ones first, so the rim of a later leg
    // also crosses the leg before it and keeps them apart. With a width of 12 the dark stroke is
    // 16 wide, which leaves a rim of 2 on either side.
    for (const way of points) {
      line(ctx, way, darken(coat, 0.55), width + 4);
      line(ctx, way, darken(coat, 0.12), width);
    }
  };

/**
 * The 150 is how far its death lifts it once it is upside down. The shell reaches up to -138, so
 * it needs about that much room above the ground; a taller shell needs a larger number.
 */
export const CRAB: Thing = {
  alive: true,
  dies: onItsBack(150),
  stands: 104,
  body(ctx, { colours: [coat] }) {
    // Eye stalks, painted before the shell so that its upper edge at -138 hides their lower ends.
    // Their places repeat the x of the two eyes in `face`; move both together, or the eyes come
    // off their stalks.
    for (const x of [-24, 28]) {
      line(ctx, `M${x}-120V-162`, darken(coat, 0.5), 12);
      line(ctx, `M${x}-120V-162`, coat, 8);
    }
    paint(
      ctx,
      'M-100-84C-98-122-50-138 0-138C50-138 98-122 100-84C98-50 54-34 0-34C-54-34-98-50-100-84Z',
      coat,
      {
        light: 0.35,
        pattern() {
          // The pale belly band runs from -110 to 110, wider than the shell's -100 to 100, so it
          // counts on `paint` keeping a pattern within the outline.
          fill(ctx, 'M-110-62C-50-44 50-44 110-62L90-10H-90Z', withAlpha(lighten(coat, 0.65), 0.8));
          for (const [x, y, size] of [
            [-56, -108, 8],
            [-34, -120, 5],
            [54, -110, 7],
            [72, -94, 5],
          ])
            fill(ctx, ellipse(x, y, size), withAlpha('#FFE9D0', 0.5));
        },
      },
    );
  },
  face: {
    eyes: [
      [-24, -174, 17],
      [28, -174, 15],
    ],
    mouth: [2, -74, 46],
    brow: 'stern',
  },
  limbs: {
    // The arm ends at -126,-92, close to where `fist` puts its origin, so the claw covers the open
    // end. Move one and the other has to follow.
    arm(ctx, { colours: [coat] }) {
      line(ctx, 'M-92-112C-112-118-124-108-126-92', darken(coat, 0.5), 24);
      line(ctx, 'M-92-112C-112-118-124-108-126-92', coat, 19);
    },
    fist(ctx, { colours: [coat] }) {
      // Inside this call the claw is drawn around its own wrist at 0,0; the fold below uses those
      // same coordinates and turns with it.
      placed(ctx, { x: -126, y: -96, turn: 14 }, () => {
        paint(
          ctx,
          'M14 12C-18 18-50 0-52-34C-52-62-30-82-8-84C-22-66-24-50-12-38C-2-56 10-66 28-70C42-44 38 0 14 12Z',
          coat,
          { light: 0.4 },
        );
        folds(ctx, 'M-34-24C-28-8-12 2 8 2', coat, 3);
      });
    },
    foot: hooked(['M-58-60L-104-52L-112-2', 'M-48-50L-82-34L-86 3', 'M-36-46L-58-24L-56 4'], 12),
  },
  top: -130,
};

/**
 * The point at 78,-76 lies in the base of the neck, but the painter still draws in the coordinates
 * of the whole figure. The eye and mouth in `TURTLE.face` are also written that way and must stay
 * within this outline.
 */
const TURTLE_HEAD: NonNullable<Thing['head']> = {
  x: 78,
  y: -76,
  paint(ctx, { limbs, colours: [coat] }) {
    // The skin is the same half-and-half mix as in the feet of `TURTLE`; change one and the neck
    // no longer matches them.
    paint(
      ctx,
      'M64-46C72-76 84-104 88-128C88-154 110-168 132-162C154-156 162-134 152-118C142-100 124-100 118-84C112-66 104-50 96-40Z',
      mix(limbs, '#8FBF8A', 0.5),
      { light: 0.4 },
    );
    folds(ctx, 'M78-70C90-64 100-64 110-70M84-88C94-82 104-82 114-88', coat, 2.2);
    fill(ctx, ellipse(146, -124, 2.6), darken(limbs, 0.6));
  },
};

/**
 * `hexagon` is a const declared further down. That works because painters run after the module has
 * loaded; calling this one during loading would throw.
 */
export const paintShell: Thing['body'] = (ctx, { colours: [coat, pale] }) => {
  paint(ctx, 'M-108-44C-112-108-64-154 0-154C62-154 100-108 96-44C60-30-70-30-108-44Z', coat, {
    light: 0.35,
    pattern() {
      for (const [x, y, size] of [
        [-2, -104, 30],
        [-58, -88, 25],
        [52, -88, 24],
        [-30, -56, 20],
        [26, -56, 20],
        [-86, -54, 15],
        [78, -54, 14],
      ])
        paint(ctx, hexagon(x, y, size), mix(coat, pale, 0.5), { contour: 1.6 });
    },
  });
  // The rim comes last and is a little wider than the dome, -114 to 104 against -108 to 96, so it
  // covers the dome's lower edge and the ends of the lowest plates.
  paint(ctx, 'M-114-48C-70-34 62-34 102-48C104-32 84-26 0-26C-84-26-112-32-114-48Z', lighten(coat, 0.45));
};

/**
 * `SEA_TURTLE` spreads this object: a change to the head, face, portrait or `stands` reaches both,
 * while `body` and `limbs` are replaced there.
 */
export const TURTLE: Thing = {
  portrait: [58, -108, 216],
  alive: true,
  rams: true,
  stands: 70,
  head: TURTLE_HEAD,
  body(ctx, colours) {
    // Shell first, tablet after: its foot at -150 lies just under the dome's top at -154, so it
    // seems to stand on the shell.
    paintShell(ctx, colours);
    // The tablet that it carries; nobody can read it any more.
    paint(ctx, 'M-34-150V-226C-34-246 34-246 34-226V-150Z', '#B9B0A2', { light: 0.45 });
    line(ctx, 'M-16-222V-168M0-226V-176M16-222V-186', withAlpha('#6A5A58', 0.6), 3.6);
  },
  face: { eyes: [[126, -138, 10]], mouth: [142, -112, 18], brow: 'none' },
  limbs: {
    foot(ctx, { limbs }) {
      const skin = mix(limbs, '#8FBF8A', 0.5);
      paint(ctx, 'M-60-52C-92-50-108-30-104-6C-92 4-70 2-62-8C-54-22-48-38-50-52Z', skin);
      // The second foot overlaps the first and is a shade darker, which keeps the two apart where
      // they meet.
      paint(ctx, 'M-46-44C-58-28-58-10-52 2C-40 6-22 6-14 0C-12-18-16-34-22-46Z', darken(skin, 0.1));
    },
  },
  top: -150,
};

/**
 * Corners point left and right, and the 0.86 flattens the plate a little. `hexagon(0, 0, 10)`
 * starts `M10.0 0.0L5.0 7.4L-5.0 7.4`; Z draws the sixth side, so the first corner isn't repeated.
 */
const hexagon = (x: number, y: number, size: number) =>
  `M${[0, 60, 120, 180, 240, 300]
    .map((turn) => {
      const angle = (turn * Math.PI) / 180;
      return `${(x + Math.cos(angle) * size).toFixed(1)} ${(y + Math.sin(angle) * size * 0.86).toFixed(1)}`;
    })
    .join('L')}Z`;

/** It believes that every boat is its lost child. */
export const SEA_TURTLE: Thing = {
  ...TURTLE,
  body(ctx, colours) {
    const [coat, pale] = colours.colours;
    // Dome and rim repeat the outlines in `paintShell`, whose pattern is fixed; a new shell shape
    // has to be entered in both places.
    paint(ctx, 'M-108-44C-112-108-64-154 0-154C62-154 100-108 96-44C60-30-70-30-108-44Z', coat, {
      light: 0.35,
      pattern() {
        // Both control points sit 16 to the left, so a stripe bows by three quarters of that, 12
        // units, at its middle: the one at 2 passes through -10.
        for (const x of [-70, -34, 2, 38, 74])
          line(ctx, `M${x}-170C${x - 16}-120 ${x - 16}-80 ${x}-20`, darken(coat, 0.35), 3);
        line(ctx, 'M-110-96C-50-80 50-80 100-96', darken(coat, 0.35), 3);
      },
    });
    paint(ctx, 'M-114-48C-70-34 62-34 102-48C104-32 84-26 0-26C-84-26-112-32-114-48Z', pale);
    // A boat, keel up.
    paint(ctx, 'M-66-152C-50-192 50-192 62-152C30-164-34-164-66-152Z', '#A9764A', { light: 0.35 });
    line(ctx, 'M-50-166C-20-182 24-182 46-166', '#6A4228', 3);
    paint(ctx, 'M-6-186H6V-206H-6Z', GOLD, { contour: 1.4 });
  },
  limbs: {
    // Spreading is shallow, so this `limbs` replaces the whole of the turtle's; a limb added there
    // won't appear here unless it is copied.
    foot(ctx, { limbs }) {
      const skin = mix(limbs, '#6FB0A4', 0.5);
      paint(ctx, 'M-56-60C-100-64-140-40-152-6C-120-2-80-14-50-44Z', skin);
      paint(ctx, 'M-44-42C-70-30-84-12-86 4C-60 8-36 2-22-12C-16-24-20-36-26-44Z', darken(skin, 0.1));
    },
  },
};

/** She knits for the whole mountain. */
export const SPIDER: Thing = {
  alive: true,
  dies: onItsBack(196),
  stands: 66,
  body(ctx, { colours: [coat, pale] }) {
    paint(
      ctx,
      'M-78-112C-82-166-40-206 6-204C54-202 84-164 78-114C72-72 40-50 0-50C-40-50-72-72-78-112Z',
      coat,
      {
        light: 0.35,
        pattern() {
          // The web hangs from 0,-206, at the top edge of the body, so just the lower halves of
          // the rings fall on it. The largest reaches down to -206 + 96 * 0.9, about -120, and the
          // threads go on to -96 in the middle, where the pale face then covers them.
          for (const radius of [96, 72, 48])
            line(ctx, ellipse(0, -206, radius, radius * 0.9), withAlpha(lighten(coat, 0.7), 0.8), 2.4);
          for (const turn of [-60, -30, 0, 30, 60])
            placed(ctx, { x: 0, y: -206, turn }, () =>
              line(ctx, 'M0 0V110', withAlpha(lighten(coat, 0.7), 0.8), 2.4),
            );
        },
      },
    );
    paint(ctx, 'M-54-92C-56-122-28-136 2-136C32-136 58-122 56-92C54-64 30-50 2-50C-26-50-52-64-54-92Z', pale);
    // Spectacles, for the fine stitches.
    for (const [x, size] of [
      [-18, 20],
      [26, 18],
    ])
      line(ctx, ellipse(x, -98, size), GOLD, 3.4);
    // The bridge spans the gap between the rings: the left one ends at -18 + 20 = 2, the right one
    // begins at 26 - 18 = 8. New sizes or places for the glasses need new ends here, and the eyes
    // in `face` share their centres.
    line(ctx, 'M2-98H8', GOLD, 3.4);
    paint(ctx, 'M-14-206C-24-222 0-236 6-226C14-238 36-224 24-206C14-198-4-198-14-206Z', '#E8553F', {
      contour: 1.6,
    });
  },
  face: {
    eyes: [
      [-18, -98, 11],
      [26, -98, 9.5],
    ],
    mouth: [4, -70, 24],
    brow: 'none',
  },
  limbs: {
    fist: hooked(['M-52-112C-96-150-128-146-136-96', 'M-50-126C-80-184-128-196-150-160'], 10),
    foot: hooked(['M-48-84C-92-104-118-60-122 2', 'M-40-72C-72-80-88-40-90 4'], 10),
  },
  top: -196,
};
