/** Spirits of water, weather and night. None stands still long enough to have a sharp outline. */
import { curveThrough, ellipse, fill, folds, line, paint, placed, TRIM } from '../../art/kit/brush';
import { darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx } from '../rig/types';
import { pointsOf } from './creature';
import { onItsBack } from './falls';
import { face, type Thing } from './thing';

/** A round fish that is all indignation: spines, small fins and a bubble on its lips. */
export const PUFFER: Thing = {
  body(ctx, { colours: [coat] }) {
    paint(
      ctx,
      'M-78-126C-104-152-124-152-130-146C-120-132-120-112-130-96C-118-90-100-96-78-112Z',
      lighten(coat, 0.3),
    );
    // A step of 24 degrees gives 15 spines around (0, -120). Each runs from 76 to 104 out of that
    // point, and the body painted next, 86 by 82, hides the roots, so between 18 and 22 of each
    // tip shows.
    for (let turn = 0; turn < 360; turn += 24)
      placed(ctx, { x: 0, y: -120, turn }, () =>
        paint(ctx, 'M-9-76L0-104L9-76Z', mix(coat, '#FFF0D0', 0.55), { contour: 1.4 }),
      );
    paint(ctx, ellipse(0, -120, 86, 82), coat, {
      light: 0.45,
      // The belly patch runs out to x -96 and 96 and down to y -20, beyond the body's own edge, so
      // it counts on paint keeping a pattern inside the outline. The small chevrons come after it,
      // because the nearly opaque belly would cover them.
      pattern() {
        fill(ctx, 'M-96-112C-50-92 50-92 96-112V-20H-96Z', withAlpha('#FFF8E6', 0.92));
        for (const [x, y, size] of pointsOf3('-40,-172,11 -58,-146,8 -14,-186,8 22,-182,6'))
          fill(ctx, ellipse(x, y, size, size * 0.8), withAlpha(darken(coat, 0.35), 0.55));
        for (const [x, y, size] of pointsOf3('-34,-84,4 -10,-66,4 22,-74,4 -52,-72,4 44,-62,4'))
          line(ctx, `M${x - size} ${y}L${x} ${y - size * 1.5}L${x + size} ${y}`, withAlpha(coat, 0.6), 2.4);
      },
    });
    paint(ctx, 'M-20-112C-44-118-62-104-62-88C-46-80-26-86-14-100Z', lighten(coat, 0.3));
    folds(ctx, 'M-24-106L-52-92M-22-102L-42-88', coat, 2);
    // These round lips are the fish's mouth: the entry below takes just the eyes from the result
    // of face() and leaves its mouth out.
    paint(ctx, ellipse(48, -98, 13, 11), '#F2A08A', { contour: 2 });
    fill(ctx, ellipse(49, -97, 6, 5), '#7A2434');
    fill(ctx, ellipse(80, -84, 13), withAlpha('#DDF6FF', 0.55));
    line(ctx, ellipse(80, -84, 13), withAlpha('#FFFFFF', 0.9), 2);
  },
  face: { eyes: face(26, -138, 19).eyes, brow: 'stern' },
};

/**
 * Reads triples set apart by single spaces: '-40,-172,11 -58,-146,8' becomes [[-40, -172, 11],
 * [-58, -146, 8]]. A doubled space would add a stray [0], and an entry of two numbers leaves the
 * size undefined, which the types don't catch. The const exists once this line has run; the body
 * methods above can use it as long as they are called after that.
 */
const pointsOf3 = (list: string) => list.split(' ').map((triple) => triple.split(',').map(Number));

/** Fell into the river long ago and still drips: a lotus leaf keeps off the rain. */
export const DRENCHED: Thing = {
  body(ctx, { colours: [coat] }) {
    paint(
      ctx,
      'M-62-150C-62-196-34-214 2-214C40-214 66-194 66-150C68-110 76-82 84-56C72-62 62-58 56-44C46-56 34-54 26-36C16-52 2-52-8-34C-18-50-32-52-42-40C-50-54-62-56-76-46C-66-80-62-112-62-150Z',
      lighten(coat, 0.45),
      { light: 0.5, dye: coat, dyeFrom: 0.45 },
    );
    folds(ctx, 'M-34-96C-36-80-40-66-44-54M6-92C6-74 2-60-4-48M44-96C46-80 50-68 54-56', coat, 3);
    for (const [x, turn] of [
      [-52, 18],
      [62, -20],
    ])
      placed(ctx, { x, y: -112, turn }, () =>
        paint(ctx, 'M-13-12C-16 8-10 30 0 34C10 30 16 8 13-12C6-18-6-18-13-12Z', lighten(coat, 0.5)),
      );
    line(ctx, 'M-50-180C-58-150-54-130-60-112M54-180C62-152 58-134 64-118', darken(coat, 0.6), 9);
    paint(
      ctx,
      'M-84-184C-70-226-34-240 4-238C44-240 78-222 88-186C60-196 32-180 2-192C-26-180-56-196-84-184Z',
      '#5FA45A',
      {
        light: 0.4,
        pattern: () =>
          line(ctx, 'M4-238L-56-188M4-238L-26-184M4-238V-188M4-238L34-184M4-238L62-190', '#3A7A44', 2.2),
      },
    );
    for (const [x, y, size] of pointsOf3('-72,-164,5 82,-160,6 30,-20,5 -48,-24,4')) drip(ctx, x, y, size);
  },
  face: face(2, -148, 17, { brow: 'none' }),
};

/**
 * The point is the middle of the drop's round part, not its tip: the tip lies two sizes above and
 * the bottom one size below. For (-72, -164) with size 5 that is from y -174 to -159.
 */
const drip = (ctx: Ctx, x: number, y: number, size: number) =>
  paint(
    ctx,
    `M${x} ${y - size * 2}C${x + size * 1.4} ${y} ${x + size} ${y + size} ${x} ${y + size}C${x - size} ${y + size} ${x - size * 1.4} ${y} ${x} ${y - size * 2}Z`,
    '#A4E0F6',
    {
      contour: 1,
    },
  );

/** Sand that the wind took along, and that now does as it likes. */
export const DUST: Thing = {
  body(ctx, { colours: [coat] }) {
    paint(ctx, 'M-20-70C-8-44 14-34 8-24C-12-28-44-40-50-74Z', darken(coat, 0.1));
    const puffs = pointsOf3('-58,-120,42 54,-112,44 -30,-164,44 36,-168,40 0,-92,48 2,-132,60');
    // Two passes over the same puffs turn six balls into one cloud. The first gives each its
    // outline; the second lays a lighter, translucent fill over them once the outlines are there,
    // which softens the lines where puffs overlap. In a single loop each new outline would cut
    // sharply across the puffs before it. The fill is smaller and shifted by 3 to the upper left,
    // so the rim stays wider at the lower right: a puff of 60 by 54 gets a fill of 49.2 by 43.2.
    for (const [x, y, size] of puffs) paint(ctx, ellipse(x, y, size, size * 0.9), coat, { light: 0.45 });
    for (const [x, y, size] of puffs)
      fill(ctx, ellipse(x - 3, y - 3, size * 0.82, size * 0.72), withAlpha(lighten(coat, 0.3), 0.6));
    line(
      ctx,
      'M-92-128C-84-144-64-144-60-130C-58-120-70-116-74-124M88-116C82-134 62-136 58-122C56-112 68-108 72-116M-44-184C-36-198-18-198-16-184',
      withAlpha(darken(coat, 0.45), 0.6),
      4,
    );
    for (const [x, y, size] of pointsOf3(
      '-104,-84,7 98,-62,8 -84,-196,6 84,-198,7 62,-40,5 -70,-48,6 112,-150,5',
    ))
      paint(ctx, ellipse(x, y, size, size * 0.8), mix(coat, '#8A5A34', 0.4), { contour: 1.2 });
  },
  face: face(4, -134, 18, { brow: 'none' }),
};

/** A thundercloud the size of a room; what hangs from it should not be touched. */
export const THUNDER: Thing = {
  body(ctx, { colours: [coat], glow }) {
    const bolt = mix(glow, '#FFE680', 0.7);
    // The bolts go before the cloud, so that the puffs overlap their upper ends: the middle puff
    // reaches down to about y -74, and both bolts start near -100.
    for (const way of [
      'M-50-96L-78-54H-54L-70-6L-20-70H-44L-24-100Z',
      'M46-96L66-62H46L74-18L12-72H34L22-100Z',
    ])
      paint(ctx, way, bolt, { light: 0.6, contourColour: '#7A5A2A' });
    const puffs = pointsOf3('-66,-128,40 66,-126,42 -34,-172,46 36,-176,44 0,-122,54');
    for (const [x, y, size] of puffs)
      paint(ctx, ellipse(x, y, size, size * 0.88), coat, { light: 0.4, dark: 0.4 });
    for (const [x, y, size] of puffs)
      fill(ctx, ellipse(x - 3, y - 2, size * 0.84, size * 0.72), withAlpha(lighten(coat, 0.2), 0.7));
    line(
      ctx,
      'M-98-138C-92-152-74-154-68-142M70-150C80-158 96-150 96-136M-58-196C-50-206-34-206-30-196',
      lighten(coat, 0.5),
      4,
    );
  },
  face: face(4, -140, 18, { hollow: true, brow: 'stern', teeth: 'fangs' }),
  light: [0, -128, 90],
};

/** Older than faces: a sack with six feet and four wings that knows how to dance. */
export const FACELESS: Thing = {
  alive: true,
  dies: onItsBack(206),
  stands: 78,
  body(ctx, { colours: [coat] }) {
    paint(
      ctx,
      'M-20-212C6-226 32-218 44-200C82-184 98-140 92-92C86-44 52-26 4-26C-48-26-84-46-88-94C-92-142-70-184-34-200Z',
      mix(coat, '#C8553C', 0.35),
      { light: 0.45, dye: mix(coat, '#F2B441', 0.3), dyeFrom: 0.4 },
    );
    // Where a face would be, all turns round.
    line(
      ctx,
      curveThrough(
        pointsOf(
          '8,-128 22,-132 24,-114 6,-106 -12,-118 -8,-142 16,-152 40,-138 42,-108 18,-88 -18,-92 -36,-122 -26,-156',
        ),
      ),
      withAlpha(darken(coat, 0.5), 0.75),
      6,
    );
    folds(ctx, 'M-60-70C-40-52-16-46 6-46M-70-100C-66-88-60-80-54-76M66-160C74-146 78-130 78-116', coat, 3);
  },
  limbs: {
    // Both limb methods draw on the left, at x 0 or less: two wings here and three feet below,
    // half of the wings and feet that the spirit is said to have. The other half has to come from
    // whoever calls them.
    arm(ctx, { colours: [coat] }) {
      const wing = mix(coat, '#F6D8A0', 0.6);
      paint(
        ctx,
        'M-66-146C-96-178-134-184-150-172C-140-164-138-156-146-148C-132-146-130-138-136-128C-112-122-84-126-66-136Z',
        wing,
      );
      paint(ctx, 'M-70-112C-96-124-124-118-134-104C-122-102-120-94-126-86C-104-80-82-90-68-100Z', wing);
      folds(
        ctx,
        'M-76-142C-98-158-118-164-136-166M-78-138C-100-146-116-144-130-140M-78-106C-94-108-108-104-120-98',
        wing,
        2,
      );
    },
    foot(ctx, { colours: [coat] }) {
      for (const x of [-62, -38, -14])
        paint(
          ctx,
          `M${x - 9}-40C${x - 12}-16 ${x - 14}-4 ${x - 8} 2C${x} 6 ${x + 14} 4 ${x + 14}-2C${x + 10}-14 ${x + 9}-24 ${x + 9}-40Z`,
          mix(coat, '#7A2E34', 0.45),
        );
    },
  },
};

/** Swims in what the bridge's shadow leaves of the night, and carries some of its stars. */
export const WHALE: Thing = {
  body(ctx, { colours: [coat] }) {
    paint(
      ctx,
      'M-88-124C-116-146-120-176-146-198C-120-196-106-186-98-172C-92-188-76-200-54-198C-66-178-68-156-62-132Z',
      coat,
    );
    paint(
      ctx,
      'M-100-142C-70-128-60-160-22-176C30-194 96-176 110-130C116-92 78-58 22-56C-38-54-84-92-100-142Z',
      coat,
      {
        light: 0.4,
        pattern() {
          fill(
            ctx,
            'M114-112C80-96 30-100-20-104C-50-108-70-116-80-122L-60-40H120Z',
            withAlpha('#E6EAF8', 0.9),
          );
          line(
            ctx,
            'M96-92C60-80 10-84-34-94M84-78C50-68 10-70-22-80M66-66C46-60 20-60 0-66',
            withAlpha(darken(coat, 0.2), 0.6),
            2.6,
          );
          for (const [x, y, size] of pointsOf3(
            '-44,-136,3 -20,-156,4 14,-168,3 40,-156,2.4 -2,-138,2.4 62,-170,3',
          ))
            fill(ctx, ellipse(x, y, size), '#FFF2B8');
        },
      },
    );
    paint(ctx, 'M22-92C14-66-4-46-28-40C-30-60-20-82-2-98Z', lighten(coat, 0.12));
    // One path is stroked twice, wide in blue and then narrow in white, which gives the spout a
    // bright core with 2.3 of blue on either side.
    line(ctx, 'M30-186C28-206 18-216 4-216M34-186C36-206 46-216 60-214', '#A4E0F6', 7);
    line(ctx, 'M30-186C28-206 18-216 4-216M34-186C36-206 46-216 60-214', '#FFFFFF', 2.4);
  },
  face: { eyes: [[74, -126, 12]], mouth: [92, -104, 30], brow: 'calm' },
};

/** The Forgetting Wind carries the lamps that it blew out, and has forgotten why. */
export const TORNADO: Thing = {
  body(ctx, { colours: [coat] }) {
    // The order in this list decides the depth: the first two lamps are painted before the funnel
    // and pass behind it, the rest after it and hang in front. A new lamp for the back has to go
    // in at the start, and the 2 in both slices has to grow with it.
    const lamps = pointsOf3('-98,-206,20 94,-232,17 -72,-92,14 76,-124,18');
    lamps.slice(0, 2).forEach(([x, y, size]) => {
      paintLamp(ctx, x, y, size);
    });
    const rings = pointsOf3('4,-28,16 -8,-52,26 8,-78,38 -6,-108,52 8,-142,68 -4,-182,86 4,-222,100');
    for (const [x, y, size] of rings) {
      const thick = 14 + size * 0.24;
      paint(ctx, ellipse(x, y, size, thick), coat, { light: 0.4, dark: 0.4 });
      line(
        ctx,
        `M${x - size * 0.78} ${y + thick * 0.1}Q${x} ${y + thick * 0.95} ${x + size * 0.74} ${y + thick * 0.2}`,
        withAlpha(lighten(coat, 0.45), 0.75),
        3.4,
      );
    }
    // The last ring is the top one and the dark opening is set into it, so the list has to keep
    // running upwards. The opening is 74 by 19 in a ring of 100 by 38 and sits 6 higher, which
    // leaves 25 of rim in front and 13 at the back.
    const [x, y, size] = rings[rings.length - 1];
    fill(ctx, ellipse(x, y - 6, size * 0.74, 19), darken(coat, 0.5));
    line(
      ctx,
      `M${x - size * 0.5} ${y - 4}Q${x} ${y + 12} ${x + size * 0.5} ${y - 6}`,
      withAlpha(lighten(coat, 0.2), 0.7),
      3,
    );
    lamps.slice(2).forEach(([left, top, wide]) => {
      paintLamp(ctx, left, top, wide);
    });
  },
  face: face(4, -158, 17, { hollow: true, brow: 'stern' }),
  top: -240,
};

/**
 * The shapes scale with size around the middle (x, y), while the strokes keep their widths. With
 * size 20 at y -206 the cord comes down from -240 to -226 and ends under the upper cap, which
 * spans -229 to -223.
 */
function paintLamp(ctx: Ctx, x: number, y: number, size: number) {
  line(ctx, `M${x} ${y - size * 1.7}V${y - size}`, '#5A4A66', 3);
  paint(ctx, ellipse(x, y, size, size * 1.05), '#A9A0B4', { light: 0.4 });
  line(
    ctx,
    `M${x - size * 0.5} ${y - size * 0.8}V${y + size * 0.8}M${x + size * 0.5} ${y - size * 0.8}V${y + size * 0.8}`,
    withAlpha('#4A3A5A', 0.5),
    2,
  );
  for (const end of [-1.15, 0.85])
    paint(
      ctx,
      `M${x - size * 0.6} ${y + size * end}h${size * 1.2}v${size * 0.3}h${-size * 1.2}Z`,
      '#7A6A84',
      { contour: 1.3 },
    );
}

/** Coals that went on glowing when the fire was long out. */
export const COAL: Thing = {
  // The coat colours the flames and the cracks, while the stone itself has a fixed dark tone. The
  // flames go first: their base, at about y -150, lies below the stone's top at -170, so the stone
  // covers it.
  body(ctx, { colours: [coat], glow }) {
    paint(
      ctx,
      'M-66-150C-92-184-66-206-72-236C-50-226-42-206-40-196C-36-222-20-244 4-256C2-232 18-222 24-200C30-212 44-222 58-224C52-202 84-184 66-146Z',
      coat,
      { light: 0.5, dye: mix(glow, '#FFC83A', 0.6), dyeFrom: 0.3 },
    );
    paint(
      ctx,
      'M-34-150C-44-176-26-184-24-202C-10-190-6-180-2-170C6-184 20-188 26-194C26-176 46-170 36-146Z',
      '#FFE27A',
      {
        contour: 0,
        lit: 0,
      },
    );
    paint(ctx, 'M-78-122L-58-160L-18-170L30-166L66-150L86-108L70-62L28-38L-26-40L-66-66Z', '#4A3840', {
      light: 0.35,
      pattern() {
        const cracks =
          'M-60-158L-44-138L-56-122M66-148L52-132L70-112M-70-78L-48-72L-36-50M74-76L50-70L40-48M2-168L-4-156';
        line(ctx, cracks, coat, 7);
        line(ctx, cracks, '#FFD25A', 3);
      },
    });
  },
  face: face(2, -112, 18, { hollow: true, brow: 'stern', teeth: 'fangs' }),
  light: [0, -170, 70],
};

/** A king of creepers who hasn't got up since spring; his crown grew on him meanwhile. */
export const SLEEPER: Thing = {
  stands: 104,
  body(ctx, { colours: [coat] }) {
    // The leaf is drawn around its own origin, from 16 below to a tip 54 above, so it points up at
    // turn 0 and a negative turn tips it to the left.
    const leaf = (x: number, y: number, turn: number, size = 1) =>
      placed(ctx, { x, y, turn, stretchX: size }, () => {
        paint(ctx, 'M0 16C-26 6-34-24 0-54C34-24 26 6 0 16Z', coat, { light: 0.45 });
        folds(ctx, 'M0 8V-40M0-8L-12-20M0-8L12-20', coat, 2);
      });
    paint(
      ctx,
      'M-90-60C-100-120-62-176 2-178C66-176 104-120 92-60C76-26 40-16 0-16C-40-16-74-26-90-60Z',
      darken(coat, 0.25),
    );
    for (const [x, y, turn] of pointsOf3(
      '-78,-126,-58 80,-126,58 -52,-160,-34 54,-160,34 -88,-86,-86 90,-86,86 -64,-44,-128 66,-44,128 -26,-30,-160 28,-30,160 0,-170,0',
    ))
      leaf(x, y, turn, 1.05);
    paint(
      ctx,
      'M-62-84C-62-126-36-146 2-146C40-146 66-126 66-84C64-52 38-38 2-38C-36-38-60-52-62-84Z',
      lighten(coat, 0.3),
      { light: 0.4 },
    );
    paint(
      ctx,
      'M-46-156L-58-204L-30-184L-16-218L2-186L22-218L34-184L62-204L50-156C20-146-16-146-46-156Z',
      '#A8794A',
      { light: 0.4 },
    );
    // These four points repeat the tips of the crown in the path above, so a blossom stays behind
    // if a tip is moved alone.
    for (const [x, y] of pointsOf('-58,-204 -16,-218 22,-218 62,-204'))
      paint(ctx, ellipse(x, y, 9), '#F08AA8', { contour: 1.4 });
    line(ctx, 'M-44-160C-14-150 18-150 48-160', TRIM, 4);
  },
  face: face(4, -92, 18, { brow: 'none' }),
};
