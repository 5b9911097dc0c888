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
  body(ctx, { colours: [coat] }) {
    paint(ctx, roundedBox(-8, -70, 16, 66, 7), '#B4743C');
    paint(ctx, ellipse(0, -8, 13, 11), GOLD);
    for (const way of [-1, 1]) {
      line(ctx, `M${way * 66}-134C${way * 92}-140 ${way * 100}-122 ${way * 104}-100`, '#8A2A34', 4);
      paint(ctx, ellipse(way * 104, -92, 13), '#D8402C', { light: 0.5 });
    }
    paint(ctx, ellipse(0, -134, 78, 76), '#C23A2C', { light: 0.4 });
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
    placed(ctx, { y: -38, stretchX: 1.4 }, () => {
      paint(ctx, 'M-19-62L-23-158L-9-146L-2-168L9-150L20-162L19-62Z', STEEL, { light: 0.6 });
      line(ctx, 'M-2-146V-66', '#7C8EA0', 2.2);
      paint(ctx, 'M-54-68C-30-82 30-82 54-68C44-48-44-48-54-68Z', GOLD);
      paint(ctx, ellipse(0, -62, 8), tint, { light: 0.5 });
      paint(ctx, 'M-11-52H11V-8H-11Z', mix(tint, '#5A2A34', 0.6));
      line(ctx, 'M-10-40L10-30M-10-26L10-16', GOLD, 3);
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
    for (const x of [-46, 52]) paint(ctx, ellipse(x, -180, 9, 22), stone);
    paint(
      ctx,
      'M-46-192C-46-228-24-242 3-242C30-242 52-228 52-192C52-160 30-142 3-142C-24-142-46-160-46-192Z',
      stone,
      { light: 0.45 },
    );
    line(ctx, 'M-34-222C-10-210 18-210 42-222', withAlpha(darken(stone, 0.5), 0.5), 3);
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

/** A ball of bamboo with a light inside, as dancers roll it over the square; this one rolls by itself. */
export const ROLLING_LAMP: Thing = {
  stands: 92,
  body(ctx, { colours: [coat] }) {
    for (const way of [-1, 1])
      paint(
        ctx,
        `M${way * 34}-196C${way * 40}-228 ${way * 62}-246 ${way * 84}-246C${way * 76}-226 ${way * 78}-204 ${way * 62}-178Z`,
        GOLD,
        { light: 0.5 },
      );
    paint(ctx, ellipse(0, -118, 98, 94), mix(coat, '#FFC85A', 0.35), {
      light: 0.65,
      pattern() {
        const strips =
          'M-98-118C-60-70 60-70 98-118M-98-118C-60-166 60-166 98-118M0-212C-56-170-56-66 0-24M0-212C56-170 56-66 0-24M-72-184C-40-110 30-66 88-78M72-184C40-110-30-66-88-78';
        line(ctx, strips, darken(coat, 0.5), 9);
        line(ctx, strips, mix(coat, '#8A4A24', 0.4), 5.5);
      },
    });
    paint(ctx, ellipse(2, -112, 58, 50), lighten(coat, 0.55), { light: 0.5 });
  },
  face: face(2, -122, 20, { teeth: 'fangs', brow: 'stern' }),
  light: [0, -118, 110],
};

/** A hundred pounds of sweet rice flour. The sesame inside is still hot. */
export const RICE_BALL: Thing = {
  stands: 90,
  body(ctx, { colours: [coat] }) {
    const dough = mix(coat, '#FFFBF2', 0.75);
    paint(
      ctx,
      'M-96-104C-100-162-54-200 2-200C58-200 102-160 98-104C94-48 54-26 0-26C-54-26-92-48-96-104Z',
      dough,
      {
        light: 0.5,
        pattern() {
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
    placed(ctx, { y: -120, turn: 14 }, () => {
      line(ctx, 'M-34 20V116', '#5A3424', 10);
      line(ctx, 'M-34 20V116', '#C98A50', 6);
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
