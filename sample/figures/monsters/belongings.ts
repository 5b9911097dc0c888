/** Things that people made for feasts, temples and battles, and then left lying about for too long. */
import {
  ellipse,
  fill,
  folds,
  GOLD,
  line,
  paint,
  placed,
  roundedBox,
  STEEL,
  TRIM,
} from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import { onItsSide } from './falls';
import { face, type Thing } from './thing';

/** A child's rattle: two beads on strings strike the skin when it is turned. */
export const RATTLE: Thing = {
  // Takes the first colour alone and paints from back to front: handle, strings and beads, rim,
  // studs, skin.
  body(ctx, { colours: [coat] }) {
    paint(ctx, roundedBox(-8, -70, 16, 66, 7), '#B4743C');
    paint(ctx, ellipse(0, -8, 13, 11), GOLD);
    // Multiplying x by -1 or 1 mirrors string and bead. A string starts at 66 from the middle,
    // inside the rim with its radius of 78, so the rim painted later hides its end.
    for (const way of [-1, 1]) {
      line(ctx, `M${way * 66}-134C${way * 92}-140 ${way * 100}-122 ${way * 104}-100`, '#8A2A34', 4);
      paint(ctx, ellipse(way * 104, -92, 13), '#D8402C', { light: 0.5 });
    }
    paint(ctx, ellipse(0, -134, 78, 76), '#C23A2C', { light: 0.4 });
    // Twelve studs, turned about the centre of the drum at a distance of 70. With a radius of 4.4
    // they cover 65.6 to 74.4, which fits the ring that the skin leaves free between 62 and 78.
    for (let turn = 0; turn < 360; turn += 30)
      placed(ctx, { x: 0, y: -134, turn }, () => paint(ctx, ellipse(0, -70, 4.4), GOLD, { contour: 1 }));
    paint(ctx, ellipse(0, -134, 62, 60), mix(coat, '#FFF0D0', 0.75), { light: 0.4 });
    line(ctx, 'M-40-170C-30-184-10-190 6-190', withAlpha('#FFFFFF', 0.7), 5);
  },
  face: face(2, -142, 17),
};

/** A temple bell with its studs; it never struck the right note. */
export const BELL: Thing = {
  stands: 74,
  body(ctx, { colours: [coat] }) {
    // The loop comes before the bell, whose top at -214 covers its ends at -206. Widths of 16 and
    // 11 leave a dark edge of 2.5 on both sides.
    line(ctx, 'M-20-206C-24-236 26-236 22-206', darken(coat, 0.5), 16);
    line(ctx, 'M-20-206C-24-236 26-236 22-206', coat, 11);
    paint(
      ctx,
      'M-58-176C-50-206-26-214 0-214C28-214 52-206 60-176C64-130 70-80 84-42C60-26-58-26-82-42C-68-80-62-130-58-176Z',
      coat,
      {
        light: 0.5,
        pattern() {
          line(ctx, 'M-62-158C-20-148 22-148 64-158M-72-66C-30-54 32-54 74-66', TRIM, 4);
          // Two rows of five studs, kept above the upper trim line, which starts at -158.
          for (const y of [-186, -172])
            for (const x of [-38, -20, 0, 20, 40]) fill(ctx, ellipse(x, y, 4.6), lighten(coat, 0.5));
          line(ctx, 'M-50-60L-34-44M-40-58L-28-46', withAlpha(darken(coat, 0.5), 0.7), 3);
        },
      },
    );
    folds(ctx, 'M-78-46C-40-32 40-32 80-46', coat, 4);
  },
  face: face(2, -116, 18, { brow: 'none' }),
};

/** The half of a sword that still has its hilt, and its pride. */
export const SWORD: Thing = {
  body(ctx, { colours: [tint] }) {
    // The stretch applies to the drawing in here. Face, tassel, light and portrait below are given
    // outside it, so they have to be matched to the enlarged sword by eye.
    placed(ctx, { y: -38, stretchX: 1.4 }, () => {
      paint(ctx, 'M-19-62L-23-158L-9-146L-2-168L9-150L20-162L19-62Z', STEEL, { light: 0.6 });
      line(ctx, 'M-2-146V-66', '#7C8EA0', 2.2);
      // The guard covers the lower end of the blade at -62, and the gem sits on the guard, so this
      // order has to stay.
      paint(ctx, 'M-54-68C-30-82 30-82 54-68C44-48-44-48-54-68Z', GOLD);
      paint(ctx, ellipse(0, -62, 8), tint, { light: 0.5 });
      paint(ctx, 'M-11-52H11V-8H-11Z', mix(tint, '#5A2A34', 0.6));
      line(ctx, 'M-10-40L10-30M-10-26L10-16', GOLD, 3);
      // The pommel comes last to close the grip, which ends at -8.
      paint(ctx, 'M-14-10C-14 6 14 6 14-10Z', GOLD);
    });
  },
  face: face(0, -190, 12, { hollow: true, mouth: undefined, brow: 'stern' }),
  tassel: { x: 0, y: -32, length: 62 },
  light: [0, -190, 60],
  portrait: [0, -196, 170],
};

/** Nobody remembers whom it shows. Moss has grown over the plate with the name. */
export const IDOL: Thing = {
  stands: 60,
  rams: true,
  dies: onItsSide(88),
  limbs: {},
  body(ctx, { colours: [stone] }) {
    const moss = '#7FA45A';
    paint(ctx, 'M-98-34C-70-48 70-48 98-34L90 4H-90Z', darken(stone, 0.15), {
      pattern() {
        // Seven petals, from x -84 to 84. They are 30 wide at a step of 28, so neighbours lap by 2
        // and no gap shows between them.
        for (let x = -84; x <= 84; x += 28)
          paint(
            ctx,
            `M${x - 15}-8C${x - 14}-30 ${x - 6}-38 ${x}-42C${x + 6}-38 ${x + 14}-30 ${x + 15}-8Z`,
            stone,
            { contour: 1.3 },
          );
      },
    });
    // Crossed legs, robe, hands in the lap
    paint(ctx, 'M-92-50C-96-74-60-88-40-92H44C66-88 98-74 94-50C60-34-58-34-92-50Z', stone, { light: 0.35 });
    paint(
      ctx,
      'M-54-142C-70-120-72-92-64-74C-30-58 36-58 68-74C76-92 72-120 58-142C30-156-26-156-54-142Z',
      stone,
      { light: 0.4 },
    );
    line(
      ctx,
      'M-34-146C-20-116 20-92 60-84M40-148C24-124 4-108-14-100',
      withAlpha(darken(stone, 0.5), 0.6),
      3.4,
    );
    paint(ctx, ellipse(2, -70, 27, 11), lighten(stone, 0.15));
    paint(ctx, 'M-20-238C-16-258 22-258 26-238Z', darken(stone, 0.12));
    // The ears are centred on x -46 and 52, just where the head has its sides. The head is painted
    // next and covers their inner halves.
    for (const x of [-46, 52]) paint(ctx, ellipse(x, -180, 9, 22), stone);
    paint(
      ctx,
      'M-46-192C-46-228-24-242 3-242C30-242 52-228 52-192C52-160 30-142 3-142C-24-142-46-160-46-192Z',
      stone,
      { light: 0.45 },
    );
    line(ctx, 'M-34-222C-10-210 18-210 42-222', withAlpha(darken(stone, 0.5), 0.5), 3);
    // Moss on the head, a shoulder and a knee. It comes after the stone parts it grows on, or they
    // would hide it.
    for (const way of [
      'M-24-238C-40-226-46-210-46-196C-36-204-28-214-22-216C-16-224-8-228-4-240Z',
      'M44-150C60-140 70-126 72-112C58-118 46-128 36-140Z',
      'M-92-52C-76-56-64-50-52-40C-66-38-84-42-92-52Z',
    ])
      paint(ctx, way, moss, { light: 0.4, contour: 1.3 });
    paint(ctx, roundedBox(-30, -26, 62, 22, 3), lighten(stone, 0.2), { contour: 1.4 });
    line(ctx, 'M-18-15H-6M4-15H8', withAlpha(darken(stone, 0.5), 0.5), 3);
  },
  face: face(2, -188, 14, { hollow: true, brow: 'none' }),
  portrait: [0, -150, 240],
};

/** A ball of bamboo with a fire inside, as dancers roll it over the square; this one rolls by itself. */
export const ROLLING_LAMP: Thing = {
  stands: 92,
  body(ctx, { colours: [coat] }) {
    // Thirteen flames fan out from -96 to 96 degrees, so the fan is even on both sides and the
    // bottom stays free. They come before the ball, which hides their roots.
    for (let flame = 0; flame < 13; flame++)
      placed(ctx, { x: 0, y: -118, turn: -96 + flame * 16 }, () => {
        // Even flames are 138 long and orange, odd ones 160 and yellow. The ball is 94 high from
        // its centre, so even the short ones show beyond it.
        const long = 138 + (flame % 2) * 22;
        paint(
          ctx,
          `M-24-70C-34-${long - 34}-2-${long - 26}-10-${long}C20-${long - 18} 34-${long - 50} 24-70Z`,
          flame % 2 ? '#FFC24A' : '#F0602A',
          {
            contour: 1.4,
            light: 0.35,
          },
        );
      });
    // One path holds six strips and is stroked three times: 11 wide for the edge, 7 for the
    // bamboo, 1.8 for the shine. Each pass covers the whole path, so crossings merge instead of
    // weaving over and under.
    const strips =
      'M-98-118C-60-60 60-60 98-118M-98-118C-60-176 60-176 98-118M0-212C-62-170-62-66 0-24M0-212C62-170 62-66 0-24M-72-186C-34-110 30-56 90-76M72-186C34-110-30-56-90-76';
    paint(ctx, ellipse(0, -118, 98, 94), mix(coat, '#FFC85A', 0.45), {
      light: 0.75,
      pattern() {
        line(ctx, strips, darken(coat, 0.55), 11);
        line(ctx, strips, '#B4642C', 7);
        line(ctx, strips, withAlpha('#FFD890', 0.7), 1.8);
      },
    });
    // Painted after the ball and before the mask, so the mask can lie over the roots of both
    // horns.
    for (const way of [-1, 1])
      paint(
        ctx,
        `M${way * 30}-184C${way * 32}-226 ${way * 58}-256 ${way * 96}-262C${way * 78}-236 ${way * 84}-204 ${way * 62}-168Z`,
        GOLD,
        {
          light: 0.5,
          pattern: () =>
            folds(ctx, `M${way * 34}-200L${way * 70}-190M${way * 44}-222L${way * 78}-214`, GOLD, 4),
        },
      );
    // The lacquered mask of a lion dancer
    const mask =
      'M0-186C14-172 30-176 44-170C66-176 80-160 78-138C74-104 64-70 2-58C-60-70-72-104-76-138C-78-160-64-176-42-170C-28-176-14-172 0-186Z';
    // The same path serves as shape and as border, so the trim follows when the mask is redrawn.
    paint(ctx, mask, '#C8302A', { light: 0.35, pattern: () => line(ctx, mask, TRIM, 7) });
    paint(ctx, 'M-20-104C-12-124 16-124 24-104C24-92 14-88 2-88C-10-88-20-92-20-104Z', GOLD, { light: 0.5 });
    for (const x of [-7, 11]) fill(ctx, ellipse(x, -97, 4, 3), '#5A1A20');
    paint(ctx, 'M2-176C12-164 12-154 2-144C-8-154-8-164 2-176Z', '#7FF0D0', { contour: 1.4 });
  },
  face: {
    eyes: [
      [-32, -134, 20],
      [38, -134, 18],
    ],
    mouth: [2, -78, 46],
    teeth: 'fangs',
    brow: 'stern',
  },
};

/** It holds a hundred cups, and most of them are gone. */
export const WINE_JAR: Thing = {
  stands: 76,
  body(ctx, { colours: [coat] }) {
    const glaze = mix(coat, '#5A2A20', 0.25);
    paint(
      ctx,
      'M-40-196C-98-184-112-120-84-72C-72-46-62-32-50-26H52C66-34 76-48 88-74C112-120 98-184 42-196Z',
      coat,
      {
        light: 0.4,
        pattern() {
          // The upper part is a plain block from x -120 to 120, far wider than the neck of the
          // jar; the lower edge with its drips is what counts. This is why it is painted as a
          // pattern of the jar.
          fill(
            ctx,
            'M-120-210H120V-142C96-126 84-150 62-134C44-118 34-146 10-132C-10-116-26-148-50-134C-72-120-90-146-120-136Z',
            glaze,
          );
          folds(ctx, 'M-80-58C-30-46 34-46 84-58', coat, 3);
          line(ctx, 'M-84-150C-78-170-66-182-50-188', withAlpha('#FFE9C0', 0.75), 7);
        },
      },
    );
    paint(ctx, 'M-44-200C-50-224-32-240 2-240C36-240 54-224 48-200C20-188-18-188-44-200Z', '#D8402C', {
      light: 0.35,
    });
    folds(ctx, 'M-24-234C-30-222-30-212-28-200M2-238V-196M28-234C34-222 34-212 32-200', '#D8402C', 3);
    // The cord runs over the lower edge of the cloth and hides where it meets the jar.
    line(ctx, 'M-47-200C-18-188 20-188 50-200', GOLD, 7);
    paint(ctx, 'M-34-74L2-106L38-74L2-42Z', '#D8402C', {
      pattern: () => line(ctx, 'M-34-74L2-106L38-74L2-42Z', TRIM, 6),
    });
  },
  face: face(2, -146, 19, { brow: 'none', mouth: [4, -118, 26] }),
};

/** Stones that travellers piled up, one for every wish. */
export const CAIRN: Thing = {
  stands: 72,
  body(ctx, { colours: [tint] }) {
    const coat = mix(tint, '#AEB6BC', 0.7);
    // Stones from the bottom up, so an upper one rests on the one below. The outline is drawn
    // about 100 by 40 from its centre and stretched to fit: 92 and 30 give factors of 0.92 and
    // 0.75. Tones alternate between darker and 0, which keeps neighbours apart.
    for (const [x, y, wide, high, tone] of [
      [0, -50, 92, 30, 0.14],
      [2, -106, 70, 38, 0],
      [-10, -158, 78, 20, 0.12],
      [8, -190, 48, 22, 0],
      [-4, -222, 56, 14, 0.16],
      [2, -244, 22, 16, 0],
    ])
      placed(ctx, { x, y, stretchX: wide / 100, stretchY: high / 40 }, () =>
        paint(
          ctx,
          'M-98 8C-104-18-72-38-20-40C34-42 88-34 100-6C104 22 70 40 10 40C-50 42-92 34-98 8Z',
          darken(coat, tone),
          {
            light: 0.4,
            pattern: () => folds(ctx, 'M-60 22C-20 30 20 30 50 22M30-24L52-12', coat, 3),
          },
        ),
      );
    for (const moss of [
      'M-86-74C-60-90-30-84-24-76C-34-62-46-72-56-62C-66-70-76-60-86-74Z',
      'M22-186C34-190 48-186 54-176C44-164 38-176 28-170Z',
    ])
      paint(ctx, moss, '#6DA04E', { contour: 1.3 });
    line(ctx, 'M-54-188C-20-174 26-174 50-190', '#D8402C', 6);
    // The slip of paper hangs from the cord, so it is painted over it.
    paint(ctx, 'M-6-182H10V-152H-6Z', '#FFF0C8', { contour: 1.4 });
  },
  face: face(6, -112, 18, { hollow: true, brow: 'stern' }),
};

/** A hearth of clay whose wok is never empty. */
export const STOVE: Thing = {
  stands: 88,
  body(ctx, { colours: [coat] }) {
    // A lean bends the steam one way, then the other, and ends it on the first side. For -30 and
    // -10 the path is M-30-190C-50-206 -10-220 -40-240.
    for (const [x, lean] of [
      [-30, -10],
      [2, 8],
      [34, -8],
    ])
      line(
        ctx,
        `M${x}-190C${x + lean * 2}-206 ${x - lean * 2}-220 ${x + lean}-240`,
        withAlpha('#FFF6E6', 0.75),
        8,
      );
    paint(ctx, 'M-96-150C-92-176 92-176 96-150C90-130-90-130-96-150Z', '#4A4250', { light: 0.4 });
    fill(ctx, ellipse(0, -156, 80, 11), '#F4D8A0');
    for (const x of [-46, -14, 20, 48]) fill(ctx, ellipse(x, -157, 10, 5), '#E8763A');
    // The clay starts at -144 and covers the underside of the wok, so the wok seems to sit in it.
    paint(ctx, 'M-88-144C-40-132 40-132 88-144C100-110 104-60 98-26H-98C-104-60-100-110-88-144Z', coat, {
      light: 0.35,
      pattern() {
        line(ctx, 'M-100-116C-40-106 40-106 100-116', darken(coat, 0.25), 4);
        folds(ctx, 'M-80-60L-62-50M66-94L82-88M70-44L86-50', coat, 3);
      },
    });
    // Dark opening first, then the orange fire, then its yellow core; all three stand on the same
    // line at -26.
    paint(ctx, 'M-34-26V-44C-34-72 36-72 36-44V-26Z', '#3A1A20', { lit: 0 });
    fill(ctx, 'M-24-26C-30-44-14-48-16-60C-2-54-2-44 4-60C18-50 30-40 24-26Z', '#F0602A');
    fill(ctx, 'M-12-26C-14-38-2-38 0-46C10-38 16-34 12-26Z', '#FFD66B');
  },
  face: face(2, -100, 17, { mouth: undefined, brow: 'stern' }),
};

/** A hundred pounds of sweet rice flour. The sesame inside is still hot. */
export const RICE_BALL: Thing = {
  stands: 90,
  body(ctx, { colours: [coat] }) {
    // Much cream is mixed in, so the tint of the thing gives the dough just a hint of colour.
    const dough = mix(coat, '#FFFBF2', 0.75);
    paint(
      ctx,
      'M-96-104C-100-162-54-200 2-200C58-200 102-160 98-104C94-48 54-26 0-26C-54-26-92-48-96-104Z',
      dough,
      {
        light: 0.5,
        pattern() {
          // The filling reaches past the edge of the ball, up to x 110 and y -210, and so belongs
          // in the pattern. Its wavy lower edge makes the bite.
          fill(ctx, 'M40-204C44-186 58-188 62-172C66-158 78-164 88-150L110-210Z', '#4A3038');
          line(ctx, 'M-66-150C-54-172-34-184-12-186', withAlpha('#FFFFFF', 0.95), 9);
        },
      },
    );
    for (const x of [-52, 62]) fill(ctx, ellipse(x, -88, 14, 9), withAlpha('#F2907C', 0.5));
    line(ctx, 'M-24-214C-32-226-18-232-26-246M10-216C2-228 16-234 8-250', withAlpha('#FFFFFF', 0.8), 5);
  },
  face: face(4, -112, 20, { brow: 'none' }),
};

/** The last and largest one of the evening. Nobody dared to light it. */
export const ROCKET: Thing = {
  body(ctx, { colours: [coat] }) {
    // The rocket is drawn upright around its own middle and then tilted by 14 degrees. Its face
    // and light are given outside the tilt; the face at (0, -126) lies close to the pivot at (0,
    // -120), so it stays on the tube.
    placed(ctx, { y: -120, turn: 14 }, () => {
      line(ctx, 'M-34 20V116', '#5A3424', 10);
      line(ctx, 'M-34 20V116', '#C98A50', 6);
      // The flame starts at 78 and the tube ends at 80, so the tube has to come later to cover the
      // join.
      paint(
        ctx,
        'M-20 78C-26 96-12 104-18 122C-4 114 2 120 4 136C12 118 22 116 30 122C26 106 36 96 28 78Z',
        '#FFB03A',
        {
          light: 0.6,
          dye: '#E8502E',
        },
      );
      paint(ctx, roundedBox(-46, -62, 96, 142, 10), coat, {
        light: 0.45,
        pattern() {
          for (const y of [-50, 58]) line(ctx, `M-50 ${y}H54`, GOLD, 11);
          for (const x of [-34, 38]) line(ctx, `M${x}-40V48`, withAlpha('#FFE9A0', 0.5), 3);
        },
      });
      // The cap is wider than the tube and painted after it: it spans -58 to 62 and hides the
      // upper corners at -46 and 50.
      paint(
        ctx,
        'M-58-58C-34-84-10-104 2-126C14-104 38-84 62-58C40-50-36-50-58-58Z',
        mix(coat, '#F2B441', 0.7),
        { light: 0.5 },
      );
      paint(ctx, ellipse(2, -124, 8), '#FFE27A', { contour: 1.4 });
    });
  },
  face: face(0, -126, 17, { brow: 'stern' }),
  light: [0, -30, 50],
};
