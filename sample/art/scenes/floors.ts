/**
 * The floors that fights take place on, each as its place is: a temple's flagstones, a meadow, snow, planks above the
 * clouds. All lie in the same perspective and stay quiet where the figures stand.
 */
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
  placed,
} from '../kit/brush';
import { type Chance, pick } from '../kit/chance';
import { darken, type Hex, lighten, mix, withAlpha } from '../kit/colour';
import { cloud } from '../land/sky';

/**
 * Paints ten grounds for fights, each a function that takes the shades of the hour and, where it
 * needs them, a source of chance and a seed. Most begin with the same tinted gradient and add
 * slabs, boards or scattered things, which share one perspective through the row and column
 * formulas. Several then lay a round centrepiece at a common middle, flattened to fit the ground.
 * Painting order is depth, and the order of draws from chance decides where things land, so steps
 * should not be swapped lightly.
 */
type Shades = readonly Hex[];

/**
 * What a floor gets from its caller. Five shades are needed: the disc and the shallows read the
 * one at index 4, and there are only five gradient stops.
 */
interface Light {
  /** Stone in the light of the hour, from the horizon to the viewer. */
  shades: Shades;
  glow: Hex;
  /**
   * Used up as the floor is painted; an added draw shifts everything placed after it.
   */
  chance: Chance;
  /**
   * Read only by the temple, to choose the colours of its ring.
   */
  seed: number;
}

type Floor = (ctx: Context, light: Light) => void;

/**
 * The ground's outline, 20 wider than the picture on both sides. Its upper edge bows from 412 at
 * the ends to 394 in the middle.
 */
export const FLOOR = 'M-20 412C120 388 600 388 740 412V1280H-20Z';
const HEIGHT = 1280;
const HORIZON = 392;
/**
 * One position for each shade, by index.
 */
const STOPS = [0, 0.1, 0.4, 0.72, 1];
/** Around which the fighters stand. */
const MIDDLE = { x: 360, y: 770, stretchX: 1, stretchY: 0.72 };

/**
 * The power crowds the rows at the horizon: row 0 lies at 392, row 1 at about 416, row 11 at about
 * 1175 and row 12 at 1280. Fractions are allowed, and boards and ripples use them.
 */
const rowAt = (row: number) => HORIZON + (HEIGHT - HORIZON) * (row / 12) ** 1.45;
/**
 * A column is 50 wide at the horizon and 130 at the foot, spreading from the middle at 360. The
 * value is linear in y, so one straight line is right for a whole joint.
 */
const columnAt = (column: number, y: number) =>
  360 + column * (50 + (80 * (y - HORIZON)) / (HEIGHT - HORIZON));

/** The light of the hour on a ground of another colour. */
function ground(ctx: Context, shades: Shades, colour?: Hex, strength = 0.6) {
  // The ground's own colour is lightened less with each shade, from 0.3 down to 0.02, and darkened
  // from the third on by 0.13, 0.26 and 0.39. It is then mixed into the shade by strength. Without
  // a colour the shades are used as they come.
  const tones = shades.map((shade, index) => {
    const own = colour && darken(lighten(colour, 0.3 - index * 0.07), Math.max(0, index - 1) * 0.13);
    return [STOPS[index], own ? mix(shade, own, strength) : shade] as const;
  });
  fillBox(ctx, -20, 380, 760, HEIGHT - 380, linear(ctx, [0, HORIZON, 0, HEIGHT], tones));
}

/** Things that lie about, the farthest first and smallest. */
function scatter(
  ctx: Context,
  chance: Chance,
  count: number,
  draw: (index: number, x: number, y: number) => void,
) {
  // With a count of 12 the first thing lies at about y 424 with stretch 0.36, the last at about
  // 1250 with 1.2. The place across is drawn from chance before the callback makes its own draws.
  // The callback paints around (0, 0), and gets x and y for tests against the whole picture.
  for (let index = 0; index < count; index++) {
    const depth = ((index + 0.5) / count) ** 1.3;
    const y = HORIZON + 18 + depth * (HEIGHT - HORIZON);
    const x = chance() * 720;
    placed(ctx, { x, y, stretchX: 0.35 + depth * 0.9 }, () => draw(index, x, y));
  }
}

function slabs(ctx: Context) {
  for (let row = 0; row <= 12; row++) {
    line(ctx, `M0 ${rowAt(row)}H720`, withAlpha('#2A2650', 0.28), 2);
    line(ctx, `M0 ${rowAt(row) + 2}H720`, withAlpha('#FFE0C0', 0.16), 2);
  }
  for (let column = -9; column <= 9; column++)
    line(
      ctx,
      `M${columnAt(column, HORIZON)} ${HORIZON}L${columnAt(column, HEIGHT)} ${HEIGHT}`,
      withAlpha('#2A2650', 0.28),
      2,
    );
  // Tints two of every five slabs in a fixed pattern. Adding 400 keeps the sum positive, since the
  // remainder of a negative number is negative and would always pass the test; being a multiple of
  // 5, it leaves the pattern alone.
  for (let row = 0; row < 12; row++)
    for (let column = -9; column < 9; column++)
      if ((row * 7 + column * 13 + 400) % 5 < 2)
        fill(ctx, slabAt(row, column), withAlpha((row + column) % 2 ? '#FFF0D0' : '#5A2A52', 0.07));
}

/**
 * A closed outline whose corners come from the same formulas as the joints, so a filled slab fits
 * between the lines.
 */
function slabAt(row: number, column: number) {
  const [top, foot] = [rowAt(row), rowAt(row + 1)];
  return `M${columnAt(column, top)} ${top}H${columnAt(column + 1, top)}L${columnAt(column + 1, foot)} ${foot}H${columnAt(column, foot)}Z`;
}

/** The enamel of the disc's ring. */
const rings: readonly Shades[] = [
  ['#6FA8D0', '#3A68A0', '#2A3C78'],
  ['#C9846A', '#9A4A4E', '#5E2C52'],
  ['#5FB8A8', '#2F7E86', '#2A5478'],
];

/** Eight trigrams around light and dark. */
function disc(ctx: Context, ring: Shades, stone: Shades) {
  const cream: Hex = '#FFE9B4';
  // The alpha is set within keeping so that it applies to the ring's fill and not to the lines
  // after it.
  keeping(ctx, () => {
    ctx.globalAlpha = 0.86;
    fill(ctx, ellipse(0, 0, 326), linear(ctx, [-330, -330, 200, 330], ring));
  });
  fill(ctx, ellipse(0, 0, 190), linear(ctx, [-190, -190, 120, 190], [stone[0], stone[1], stone[3]]));
  innerEdge(ctx, ellipse(0, 0, 326), withAlpha('#1E2A50', 0.5), { right: 3, down: 8, blur: 16 });
  for (const [radius, width, strength] of [
    [330, 3, 0.94],
    [312, 1.5, 0.77],
    [196, 2.4, 0.85],
    [184, 1.2, 0.68],
    [84, 2.4, 0.94],
  ])
    outline(ctx, ellipse(0, 0, radius), withAlpha(cream, strength), width * 1.3);
  // The three bits of sign choose the bars, the lowest bit outermost: a set bit gives one whole
  // bar, a clear one two halves with a gap of 12. Sign 5 is thus whole, broken, whole.
  for (let sign = 0; sign < 8; sign++)
    placed(ctx, { turn: sign * 45 }, () => {
      for (const bar of [0, 1, 2]) {
        const y = -278 + bar * 17;
        if ((sign >> bar) & 1) fillBox(ctx, -34, y, 68, 9, withAlpha(cream, 0.75));
        else for (const x of [-34, 6]) fillBox(ctx, x, y, 28, 9, withAlpha(cream, 0.75));
      }
    });
  fill(ctx, 'M0-80A80 80 0 0 1 0 80A40 40 0 0 1 0 0A40 40 0 0 0 0-80Z', withAlpha(stone[4], 0.4));
  fill(ctx, ellipse(0, -40, 11), withAlpha(stone[4], 0.4));
  fill(ctx, ellipse(0, 40, 11), stone[1]);
}

/** Boards from side to side, their joints out of line. */
function boards(ctx: Context, wood: Hex) {
  // Boards are half a row deep, so 24 of them fill the 12 rows.
  for (let row = 0; row < 24; row++) {
    const [top, foot] = [rowAt(row / 2), rowAt((row + 1) / 2)];
    if (row % 3 === 1) fillBox(ctx, 0, top, 720, foot - top, withAlpha(darken(wood, 0.5), 0.1));
    line(ctx, `M0 ${top}H720`, withAlpha(darken(wood, 0.65), 0.45), 1 + row * 0.09);
    line(ctx, `M0 ${top + 2}H720`, withAlpha('#FFE6B8', 0.25), 1.4);
    // Joints start at column -4 on even boards and -2.5 on odd ones, 3 apart, so neighbouring
    // boards never share one.
    for (let joint = -4 + (row % 2) * 1.5; joint < 5; joint += 3)
      line(
        ctx,
        `M${columnAt(joint, top)} ${top}L${columnAt(joint, foot)} ${foot}`,
        withAlpha(darken(wood, 0.65), 0.45),
        2,
      );
  }
}

/** A crack that wanders to one side, and what is seen in it. */
function crack(ctx: Context, chance: Chance, colours: [string, number][], long = 150) {
  // Each of the five bends moves on by 0.12 to 0.28 of the length, so a crack of 150 reaches 90 to
  // 210 to the right of its start.
  let way = 'M0 0';
  let [x, y] = [0, 0];
  for (let bend = 0; bend < 5; bend++) {
    x += long * (0.12 + chance() * 0.16);
    y += (chance() - 0.5) * long * 0.24;
    way += `L${x} ${y}`;
    // Every second bend gets a short side branch. The last move returns to the bend, or the main
    // crack would go on from the branch's tip.
    if (bend % 2) way += `M${x} ${y}L${x + long * 0.1} ${y + (chance() - 0.3) * long * 0.2}M${x} ${y}`;
  }
  // The same path is stroked for each colour, so callers list the widest first and the brightest,
  // narrowest last.
  for (const [colour, width] of colours) line(ctx, way, colour, width);
}

function tuft(ctx: Context, colour: Hex) {
  line(ctx, 'M-9 0Q-10-9-15-16M-3 0Q-4-12-5-22M4 0Q5-11 9-18M9 0Q12-7 18-11', colour, 2.6);
}

function flowers(ctx: Context, chance: Chance) {
  // Picked once, so the three blossoms of a cluster match.
  const colour = pick(chance, ['#FFF4D8', '#FFC8C0', '#FFD66B']);
  for (const [x, y] of [
    [-10, -4],
    [4, -9],
    [13, 1],
  ]) {
    for (let petal = 0; petal < 5; petal++)
      placed(ctx, { x, y, turn: petal * 72 }, () => fill(ctx, ellipse(0, -3.4, 2.4, 3), colour));
    fill(ctx, ellipse(x, y, 1.8), '#E8803A');
  }
}

/** A path of sand that has been walked on for long, and grass on both sides. */
const meadow: Floor = (ctx, { shades, chance }) => {
  ground(ctx, shades, '#6FA862');
  const earth = mix('#D8B884', shades[1], 0.4);
  fill(
    ctx,
    'M350 398C330 450 430 470 420 530C412 580 330 590 250 646C110 740 120 880 250 946C330 986 260 1120 190 1290H570C620 1130 470 1020 530 936C650 850 640 704 520 632C450 590 474 560 468 520C460 450 362 440 374 398Z',
    linear(
      ctx,
      [0, 400, 0, 1280],
      [withAlpha(earth, 0.85), withAlpha(earth, 0.6), withAlpha(darken(earth, 0.35), 0.55)],
    ),
  );
  // Of 46 things 30 are tufts; the multiples of 3 are flowers when odd and pebbles when even.
  scatter(ctx, chance, 46, (index) => {
    if (index % 3) tuft(ctx, withAlpha(mix(index % 2 ? '#A8D07A' : '#3F7A4E', shades[2], 0.25), 0.8));
    else if (index % 2) flowers(ctx, chance);
    else fill(ctx, ellipse(0, 0, 9, 4.5), withAlpha(shades[3], 0.6));
  });
};

/** Half of the mountain is snow, and half of it burns beneath. */
const snow: Floor = (ctx, { shades, chance }) => {
  ground(ctx, shades, '#DCE8F8', 0.62);
  // The drifts go down before the cracks, so no snow covers the glow.
  scatter(ctx, chance, 26, () => {
    const wide = 60 + chance() * 120;
    const drift = `M${-wide} 0C${-wide * 0.5}-26 ${wide * 0.3}-30 ${wide} 0C${wide * 0.4} 10 ${-wide * 0.5} 10 ${-wide} 0Z`;
    fill(ctx, drift, linear(ctx, [0, -22, 0, 8], [withAlpha('#FFFFFF', 0.42), withAlpha('#6E86BC', 0.16)]));
  });
  scatter(ctx, chance, 7, () => {
    placed(ctx, { stretchX: 1, stretchY: 0.6 }, () =>
      glowing(ctx, '#FF7A2A', 12, () =>
        crack(ctx, chance, [
          ['#8A4A5E', 9],
          ['#F0702A', 5],
          ['#FFD98A', 1.8],
        ]),
      ),
    );
  });
};

/** Dunes around a ring of stones, with what wind and tide left behind. */
const sand: Floor = (ctx, { shades, chance }) => {
  ground(ctx, shades, '#E8C58A');
  // Each ripple starts 60 to 120 left of the picture and runs 900 in ten waves, which always
  // carries it past the right side at 720. The swing grows towards the viewer.
  for (let ripple = 0; ripple < 26; ripple++) {
    const y = rowAt(ripple / 2.2 + 0.4);
    const [swing, shift] = [3 + ripple * 0.5, chance() * 60];
    let way = `M${-60 - shift} ${y}`;
    for (let x = 0; x < 10; x++) way += `q22 ${-swing} 45 0t45 0`;
    line(ctx, way, withAlpha('#8A5A4A', 0.2), 1.5 + ripple * 0.12);
    placed(ctx, { y: 3 }, () => line(ctx, way, withAlpha('#FFF4D8', 0.28), 1.5));
  }
  scatter(ctx, chance, 14, () => {
    const wide = 110 + chance() * 90;
    const dune = `M${-wide} 6C${-wide * 0.5}-20 ${-wide * 0.2}-46 ${wide * 0.15}-44C${wide * 0.3}-20 ${wide * 0.6} 0 ${wide} 6Z`;
    fill(ctx, dune, linear(ctx, [0, -44, 0, 6], [withAlpha('#FFF4D8', 0.5), withAlpha('#E8C58A', 0)]));
    // The far side of the dune, from its crest at 0.15 of the width, in shadow. Its upper edge
    // repeats the dune's own curve, so both must change together.
    fill(
      ctx,
      `M${wide * 0.15}-44C${wide * 0.3}-20 ${wide * 0.6} 0 ${wide} 6C${wide * 0.4} 8 ${wide * 0.1} 2 ${wide * 0.15}-44Z`,
      withAlpha('#8A5A4A', 0.28),
    );
  });
  placed(ctx, MIDDLE, () => {
    fill(ctx, ellipse(0, 0, 318), withAlpha(mix('#F6DDA8', shades[1], 0.3), 0.75));
    for (const radius of [286, 200, 110]) outline(ctx, ellipse(0, 0, radius), withAlpha('#8A5A4A', 0.22), 5);
    // One stone every 10 degrees. They are placed by sine and cosine rather than turned, so each
    // shadow falls below its stone all around the ring.
    for (let stone = 0; stone < 36; stone++) {
      const angle = (stone * Math.PI) / 18;
      const place = { x: Math.cos(angle) * 322, y: Math.sin(angle) * 322, stretchX: 0.6 + chance() * 0.4 };
      placed(ctx, place, () => {
        fill(ctx, ellipse(0, 7, 25, 17), withAlpha('#4A2A3E', 0.35));
        fill(ctx, ellipse(0, 0, 23, 17), mix('#C8B098', shades[3], 0.3));
        fill(ctx, ellipse(-6, -5, 11, 7), withAlpha('#FFF4D8', 0.45));
      });
    }
  });
  scatter(ctx, chance, 16, (index) => {
    if (index % 2)
      fill(ctx, 'M-9 3C-12-8 12-8 9 3L0 7Z', withAlpha(pick(chance, ['#FFF0E0', '#F4B8A8']), 0.9));
    else fill(ctx, ellipse(0, 0, 8, 4), withAlpha(shades[3], 0.5));
  });
};

/** A fallen city: slabs are missing, and grass has come. */
const ruins: Floor = (ctx, { shades, chance }) => {
  ground(ctx, shades);
  slabs(ctx);
  const turf = mix('#7A9A5E', shades[3], 0.35);
  for (let row = 0; row < 12; row++)
    for (let column = -7; column < 7; column++) {
      // The draw stands first so that every slab uses exactly one, even in the guarded middle.
      // About 12 in 100 slabs go missing, but none in rows 5 to 8 of columns -3 to 2, where the
      // fighters stand.
      if (chance() > 0.12 || (Math.abs(column + 0.5) < 3 && row > 4 && row < 9)) continue;
      const slab = slabAt(row, column);
      fill(ctx, slab, withAlpha(turf, 0.8));
      line(ctx, slab, withAlpha('#3A2A4E', 0.3), 2.4);
      placed(
        ctx,
        { x: columnAt(column + 0.5, rowAt(row + 0.7)), y: rowAt(row + 0.7), stretchX: 0.6 + row * 0.08 },
        () => tuft(ctx, lighten(turf, 0.25)),
      );
    }
  scatter(ctx, chance, 12, () => crack(ctx, chance, [[withAlpha('#3A2A4E', 0.4), 2.6]], 90));
};

/** A walk of planks; below its edges there is only cloud. */
const planks: Floor = (ctx, { shades, chance }) => {
  const wood = '#C08A58';
  ground(ctx, shades, wood, 0.5);
  boards(ctx, wood);
  // Nine clouds on each side, 330 to 370 from the middle, hide the ends of the planks. They are
  // painted from far to near and grow from 0.52 to 1.56.
  for (const side of [-1, 1])
    for (let post = 0; post < 9; post++) {
      const y = rowAt(1 + post * 1.35);
      const size = 0.4 + post * 0.1;
      cloud(ctx, 360 + side * (330 + chance() * 40), y, size * 1.3, mix('#FFFFFF', shades[1], 0.3), 0.94);
    }
};

/** A round rock in shallow water. */
const shallows: Floor = (ctx, { shades, chance }) => {
  ground(ctx, shades, '#4A8CB0', 0.62);
  scatter(ctx, chance, 60, () =>
    line(ctx, `M${-40 - chance() * 30} 0Q0-4 ${30 + chance() * 40} 0`, withAlpha('#EAF8FF', 0.34), 2),
  );
  placed(ctx, MIDDLE, () => {
    fill(ctx, ellipse(0, 18, 346), withAlpha('#1E2E5E', 0.35));
    fill(
      ctx,
      ellipse(0, 0, 336),
      linear(ctx, [-200, -330, 160, 330], [shades[0], shades[1], shades[2], shades[3]]),
    );
    for (const [radius, width] of [
      [330, 4],
      [250, 2.4],
      [150, 2.4],
    ])
      outline(ctx, ellipse(0, 0, radius), withAlpha('#FFF4D8', 0.5), width);
    for (let wave = 0; wave < 16; wave++)
      placed(ctx, { turn: wave * 22.5 }, () =>
        line(ctx, 'M-40-268C-24-306 16-306 18-282C16-266-4-270-2-284', withAlpha(shades[4], 0.32), 5),
      );
  });
  scatter(ctx, chance, 22, (index, x, y) => {
    // Dividing by the stretch undoes the flattening, so the distance is measured in the rock's own
    // units, where its radius is 336. At (360, 500) it is 375, and the leaf is left out although
    // the plain distance is only 270.
    const beside = Math.hypot(x - MIDDLE.x, (y - MIDDLE.y) / MIDDLE.stretchY) > 390;
    if (beside) {
      fill(
        ctx,
        'M0 0L30-6C26-20-30-20-32 0C-30 18 28 18 32 3Z',
        withAlpha(mix('#4F9A72', shades[3], 0.3), 0.95),
      );
      // Every third index also carries a flower of five petals, provided its leaf is drawn.
      if (index % 3 === 0)
        for (const turn of [-50, -25, 0, 25, 50])
          placed(ctx, { x: 4, y: -4, turn }, () =>
            fill(ctx, 'M0 0C-9-10-6-22 0-28C6-22 9-10 0 0Z', '#FFC4D4'),
          );
    }
  });
};

/** Black rock over fire. */
const embers: Floor = (ctx, { shades, chance }) => {
  ground(ctx, shades, '#3A1E30', 0.82);
  // Dark smudges come first so that they do not dull the fire in the cracks.
  scatter(ctx, chance, 30, () => fill(ctx, ellipse(0, 0, 70, 16), withAlpha('#1E1030', 0.13)));
  scatter(ctx, chance, 30, () =>
    placed(ctx, { turn: chance() * 50 - 25, stretchX: 1.1, stretchY: 0.7 }, () =>
      crack(ctx, chance, [
        [withAlpha('#F0602A', 0.3), 13],
        ['#E8502E', 5],
        ['#FFC86A', 1.8],
      ]),
    ),
  );
};

/** Plates of bronze around a great wheel that still turns at night. */
const bronze: Floor = (ctx, { shades }) => {
  const metal = '#C8924A';
  ground(ctx, shades, metal, 0.5);
  slabs(ctx);
  // Rivets sit where the slabs' joints cross and grow from 2.35 to 5.85 in half width towards the
  // viewer.
  for (let row = 1; row < 12; row++)
    for (let column = -7; column <= 7; column++)
      fill(
        ctx,
        ellipse(columnAt(column, rowAt(row)), rowAt(row), 2 + row * 0.35, 1.4 + row * 0.25),
        withAlpha('#FFE9B0', 0.6),
      );
  placed(ctx, MIDDLE, () => {
    const wheel = linear(ctx, [-300, -300, 200, 300], [lighten(metal, 0.35), metal, darken(metal, 0.4)]);
    // The teeth start at 300, inside the wheel's radius of 308, so the disc painted next hides
    // their roots.
    for (let tooth = 0; tooth < 24; tooth++)
      placed(ctx, { turn: tooth * 15 }, () => fill(ctx, 'M-24-300L-16-338H16L24-300Z', wheel));
    fill(ctx, ellipse(0, 0, 308), wheel);
    fill(ctx, ellipse(0, 0, 232), mix(shades[3], metal, 0.3));
    // Spokes reach from 70 to 240 and so overlap both the rim, which begins at 232, and the hub of
    // 96, which is painted afterwards over their inner ends.
    for (let spoke = 0; spoke < 8; spoke++)
      placed(ctx, { turn: spoke * 45 }, () => fill(ctx, 'M-15-70L-22-240H22L15-70Z', wheel));
    fill(ctx, ellipse(0, 0, 96), wheel);
    for (const radius of [304, 236, 94, 56])
      outline(ctx, ellipse(0, 0, radius), withAlpha('#FFE9B0', 0.6), 3);
  });
};

/** A stage of boards with a red carpet, as for a feast or a duel. */
const stage: Floor = (ctx, { shades }) => {
  const wood = '#B87A4E';
  ground(ctx, shades, wood, 0.45);
  boards(ctx, wood);
  placed(ctx, MIDDLE, () => {
    const red = mix('#C23A34', shades[3], 0.2);
    // The carpet's shadow is slightly larger and 8 lower, so it shows mainly at the near edge.
    fill(ctx, ellipse(0, 8, 338), withAlpha('#2A1030', 0.3));
    fill(
      ctx,
      ellipse(0, 0, 334),
      linear(ctx, [-300, -300, 200, 300], [lighten(red, 0.2), red, darken(red, 0.3)]),
    );
    for (const [radius, width] of [
      [322, 6],
      [306, 2],
      [218, 3],
    ])
      outline(ctx, ellipse(0, 0, radius), withAlpha('#FFD98C', 0.8), width);
    // Twelve curls, 30 degrees apart, fill the band between the rings at 218 and 306.
    for (let curl = 0; curl < 12; curl++)
      placed(ctx, { turn: curl * 30 }, () =>
        line(
          ctx,
          'M-46-244C-54-272-22-284-14-264C-10-250-28-246-28-258M46-244C54-272 22-284 14-264C10-250 28-246 28-258M-14-262Q0-244 14-262',
          withAlpha('#FFD98C', 0.7),
          5,
        ),
      );
    for (let petal = 0; petal < 8; petal++)
      placed(ctx, { turn: petal * 45 }, () =>
        line(ctx, 'M0-40C-46-90-40-150 0-190C40-150 46-90 0-40', withAlpha('#FFD98C', 0.34), 5),
      );
  });
};

const temple: Floor = (ctx, { shades, seed }) => {
  ground(ctx, shades);
  slabs(ctx);
  // The remainder keeps any whole seed from 0 up within the list: with three rings, seed 4 takes
  // the second. A negative seed would find no ring.
  placed(ctx, MIDDLE, () => disc(ctx, rings[seed % rings.length], shades));
};

/**
 * The keys are the floors' names, and the type below follows them, so a floor added here is a
 * valid name at once.
 */
export const floors = { temple, meadow, snow, sand, ruins, planks, shallows, embers, bronze, stage };
export type FloorName = keyof typeof floors;
