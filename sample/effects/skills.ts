/** What skills look like: each shape in the stuff of the faction that casts it. */
import {
  asPath,
  type Context,
  curveThrough,
  fill,
  type Point,
  paint,
  placed,
  roundedBox,
} from '../art/kit/brush';
import { mix, withAlpha } from '../art/kit/colour';
import { radians } from '../figures/rig/geometry';
import type { Effect } from './effect';
import {
  beam,
  blade,
  burst,
  type Element,
  fading,
  flare,
  glow,
  motes,
  STUFF,
  type Stuff,
  shining,
  struck,
  wave,
} from './light';

/**
 * Turns the look of a skill into an effect. skillEffect picks a shape by name, gives it the stuff
 * of its element and a seed, and moves the pivot for places that belong to a whole side. A shape
 * paints nothing itself: it returns size and timing with a draw, which builds one frame from the
 * time and keeps no state here. Many draws let a tail follow a head on a later clock, so that a
 * light grows and then runs out. Later beats subtract their start from the time, and burst is
 * often called with a time below zero.
 */
type Shape = (stuff: Stuff, seed: number) => Effect;

/* ---- blows ---- */

/** One sweep: the light runs along the blade's way, then dies from its tail. */
function cut(
  ctx: Context,
  stuff: Stuff,
  time: number,
  radius: number,
  from: number,
  to: number,
  thickness: number,
) {
  // Head and tail travel the same arc, but the tail's clock starts 0.22 later, so the lit piece
  // shrinks towards the end of the sweep. The clamp holds the tail back until then: at time 0.1 it
  // gets 0, at 0.5 it gets 0.28.
  const head = struck(time, 0.4);
  const tail = struck(Math.max(0, time - 0.22), 0.5);
  blade(
    ctx,
    radius,
    from + (to - from) * tail,
    from + (to - from) * head,
    thickness,
    stuff,
    fading(time, 0.4, 0.9),
  );
}

const slash: Shape = (stuff, seed) => ({
  width: 190,
  height: 180,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    // Only the blade is tilted. The flare and the burst stay outside this turn, so their places
    // and angles are those of the frame.
    placed(ctx, { turn: -18 }, () => {
      placed(ctx, { x: -10, y: 46, stretchY: 0.9 }, () => cut(ctx, stuff, time, 84, -168, 6, 34));
    });
    flare(ctx, 10, 0, 46 * struck(time, 0.5), stuff, fading(time, 0.3, 0.8));
    burst(ctx, stuff, seed, 12, time - 0.15, { reach: 78, from: -60, to: 110, size: 0.9 });
  },
});

const cross: Shape = (stuff, seed) => ({
  width: 230,
  height: 220,
  frames: 12,
  interval: 45,
  draw(ctx, time) {
    // Both strokes are drawn along the same level line and then turned. 142 is 180 less 38, which
    // makes them mirror images, and the second starts 0.2 later.
    for (const [turn, delay] of [
      [38, 0],
      [142, 0.2],
    ])
      placed(ctx, { turn }, () => {
        const flight = time - delay;
        const head = -112 + 224 * struck(flight, 0.3);
        const tail = -112 + 224 * struck(Math.max(0, flight - 0.3), 0.6);
        // Only the tail is clamped above, so a stroke whose delay has not passed must be skipped
        // here: at time 0.1 the second one has a flight of -0.1.
        if (flight > 0) streak(ctx, stuff, tail, head, 15, fading(flight, 0.45, 0.8));
      });
    const hit = time - 0.36;
    if (hit > 0) {
      flare(ctx, 0, 0, 96 * struck(hit, 0.25), stuff, fading(hit, 0.1, 0.5));
      wave(ctx, 98 * struck(hit, 0.5), 6 * fading(hit, 0, 0.55), stuff, fading(hit, 0.1, 0.55));
    }
    // The factor fits the sparks into the time that is left: hit ends at 0.64, and 0.64 * 1.6 is
    // just over 1. The call stands outside the test above, so burst also gets times below zero.
    burst(ctx, stuff, seed, 22, hit * 1.6, { reach: 104, size: 1.1 });
  },
});

/** A tall wave of light that rolls over a whole rank. */
const crescent: Shape = (stuff, seed) => ({
  width: 170,
  height: 300,
  frames: 10,
  interval: 50,
  density: 0.75,
  draw(ctx, time) {
    // Blades and motes are both placed from this x, so the motes are shed by the wave wherever it
    // has rolled to.
    const x = -50 + 70 * struck(time, 0.9);
    placed(ctx, { x: x - 62, stretchX: 0.72, stretchY: 1.1 }, () => {
      blade(ctx, 128, -78, 78, 46 * struck(time, 0.3), stuff, fading(time, 0.5));
      blade(ctx, 104, -62, 62, 20, stuff, fading(time, 0.3, 0.8) * 0.5);
    });
    motes(ctx, stuff, seed, 20, (chance) => {
      // The three values are taken before the test below, so a mote takes equally many from chance
      // in each frame, whether it is shown or not.
      const [height, late, size] = [chance(), chance(), chance()];
      // A mote lives for 0.6 of the time and starts at most 0.4 late, so the last one is done at
      // time 1. With late at 0.5 it lives from 0.2 to 0.8.
      const life = (time - late * 0.4) / 0.6;
      // Outside its life a mote has no place in the frame. Without this test its alpha would be
      // above 1 before its start and below 0 after its end.
      if (life <= 0 || life >= 1) return null;
      return {
        x: x - 10 - life * 60 * (0.5 + size),
        y: (height - 0.5) * 250,
        turn: 180 + life * 200,
        size: 0.7 + size * 0.6,
        alpha: 1 - life,
      };
    });
  },
});

/** A turning wheel of blades. */
const wheel: Shape = (stuff, seed) => ({
  width: 240,
  height: 300,
  frames: 13,
  interval: 50,
  density: 0.75,
  draw(ctx, time) {
    const size = struck(time, 0.35);
    const strength = fading(time, 0.62);
    placed(ctx, { turn: -14, stretchX: 0.82 * size, stretchY: 1.12 * size }, () => {
      shining(ctx, () => glow(ctx, 0, 0, 118, stuff.deep, 0.55 * strength));
      // Three blades of 104 degrees stand 120 apart, which leaves gaps of 16 between them. At time
      // 0.5 they have turned by 320 degrees.
      for (const arm of [0, 120, 240])
        blade(ctx, 108, arm + time * 640, arm + 104 + time * 640, 40, stuff, strength);
      // The inner blades start in between the outer ones and turn faster, 450 degrees by time 0.5,
      // so the two rings keep sliding past each other.
      for (const arm of [60, 180, 300])
        blade(ctx, 66, arm + time * 900, arm + 80 + time * 900, 22, stuff, strength * 0.8);
    });
    // The flare is drawn outside the tilt and the uneven stretch of the wheel, and takes only its
    // size from it.
    flare(ctx, 0, 0, 64 * size, stuff, strength);
    burst(ctx, stuff, seed, 26, time * 1.05 - 0.2, { reach: 126, size: 1.15 });
  },
});

const thrust: Shape = (stuff, seed) => ({
  width: 280,
  height: 110,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    const head = -126 + 252 * struck(time, 0.45);
    // The tail waits for a quarter of the time before it leaves -126. At time 0.2 it still gets 0,
    // at 0.45 it gets 0.2.
    const tail = -126 + 252 * struck(Math.max(0, time - 0.25), 0.6);
    const strength = fading(time, 0.45);
    streak(ctx, stuff, tail, head, 13, strength);
    flare(ctx, head, 0, 40, stuff, strength);
    burst(ctx, stuff, seed, 12, time - 0.2, { reach: 60, from: -50, to: 50 });
  },
});

/** Pointed at its head, running out behind. */
function streak(
  ctx: Context,
  { core, light, deep }: Stuff,
  tail: number,
  head: number,
  half: number,
  strength: number,
) {
  // Callers may pass a tail that has nearly caught up with its head, or a strength that has run
  // out; nothing is drawn then. The outline needs some length, because its curves are set back
  // from the head by the width alone.
  if (head - tail < 4 || strength <= 0) return;
  // The outline runs from the tail along one side to the tip and back along the mirrored side. The
  // tip lies one width beyond head, so a broader layer also reaches further: with half at 13 the
  // deep layer ends 22.1 beyond head and the core 6.5.
  const shape = (width: number) =>
    `M${tail} 0Q${head - width * 3} ${-width} ${head - width} ${-width * 0.8}Q${head + width * 0.6} ${-width * 0.3} ${head + width} 0Q${head + width * 0.6} ${width * 0.3} ${head - width} ${width * 0.8}Q${head - width * 3} ${width} ${tail} 0Z`;
  // The layers go from broad and faint to narrow and strong. The core has to come last to lie on
  // top.
  shining(ctx, () => {
    fill(ctx, shape(half * 1.7), withAlpha(deep, 0.4 * strength));
    fill(ctx, shape(half), withAlpha(light, 0.8 * strength));
    fill(ctx, shape(half * 0.5), withAlpha(core, strength));
  });
}

const lance: Shape = (stuff, seed) => ({
  width: 340,
  height: 170,
  frames: 12,
  interval: 48,
  density: 0.75,
  draw(ctx, time) {
    // The flare at the starting point grows evenly over the first quarter: at time 0.1 charge is
    // 0.4 and the flare's size 20. It stays until 0.3, so it overlaps the start of the flight at
    // 0.2.
    const charge = time < 0.25 ? time / 0.25 : 1;
    if (time < 0.3) flare(ctx, -120, 0, 50 * charge, stuff, 1);
    const flight = time - 0.2;
    // Everything below belongs to the flight, so during the charge the flare is all there is.
    if (flight <= 0) return;
    const head = -150 + 300 * struck(flight, 0.28);
    const strength = fading(flight, 0.4, 0.8);
    streak(ctx, stuff, -160 + 280 * struck(Math.max(0, flight - 0.25), 0.6), head, 24, strength);
    // The delay grows with x, so the rings open one after another in the direction of the flight.
    // The same delay moves the fading of each ring, which gives all three an equally long life.
    for (const [x, delay] of [
      [-70, 0.05],
      [10, 0.11],
      [90, 0.17],
    ])
      placed(ctx, { x, stretchX: 0.34, stretchY: 1 }, () =>
        wave(ctx, 66 * struck(flight - delay, 0.5), 5, stuff, fading(flight, delay + 0.1, delay + 0.55)),
      );
    // The burst's clock passes zero shortly after the launch and comes to 0.88 at time 1, where
    // flight is 0.8.
    burst(ctx, stuff, seed, 26, flight * 1.2 - 0.08, { reach: 150, from: -30, to: 30 });
  },
});

const bash: Shape = (stuff, seed) => ({
  width: 190,
  height: 180,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    flare(ctx, 0, 0, 90 * struck(time, 0.35), stuff, fading(time, 0.15, 0.7));
    spikes(ctx, stuff, seed, 11, 78 * struck(time, 0.4), fading(time, 0.25, 0.75));
    wave(ctx, 82 * struck(time, 0.7), 8 * fading(time, 0.1), stuff, fading(time, 0.3));
    burst(ctx, stuff, seed + 1, 14, time, { reach: 84, weight: 34, size: 1.1 });
  },
});

/** Rays of uneven length, as drawn around a blow. */
function spikes(
  ctx: Context,
  { core, light }: Stuff,
  seed: number,
  count: number,
  radius: number,
  strength: number,
) {
  if (strength <= 0) return;
  shining(ctx, () => {
    for (let index = 0; index < count; index++) {
      // The unevenness comes from a sine of seed and index, so a ray keeps its form from frame to
      // frame and does not flicker. It lies between 0 and 1: at 0.5 the ray is turned by 7 degrees
      // more and reaches 0.8 of the radius.
      const uneven = Math.abs(Math.sin(seed + index * 2.4));
      placed(ctx, { turn: (index * 360) / count + uneven * 14 }, () => {
        const long = radius * (0.6 + uneven * 0.4);
        fill(
          ctx,
          `M${radius * 0.2} ${-radius * 0.07}L${long} 0L${radius * 0.2} ${radius * 0.07}Z`,
          withAlpha(light, 0.7 * strength),
        );
        fill(
          ctx,
          `M${radius * 0.2} ${-radius * 0.03}L${long * 0.8} 0L${radius * 0.2} ${radius * 0.03}Z`,
          withAlpha(core, strength),
        );
      });
    }
  });
}

/* ---- what flies: it points to the right and is turned by the game ---- */

const arrow: Shape = (stuff, seed) => ({
  width: 150,
  height: 60,
  frames: 6,
  interval: 50,
  loops: true,
  pivot: [40, 0],
  draw(ctx, time) {
    // The half width swings between 7 and 9, and the full sine wave brings it back to 8 at the
    // end, so the loop closes.
    streak(ctx, stuff, -72, 52, 8 + Math.sin(time * Math.PI * 2), 1);
    flare(ctx, 46, 0, 24, stuff, 0.9);
    trailing(ctx, stuff, seed, 9, time, 100, 22);
  },
});

/** Motes that stay behind something that flies. */
function trailing(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  length: number,
  spread: number,
) {
  motes(ctx, stuff, seed, count, (chance) => {
    const [offset, side, size] = [chance(), chance(), chance()];
    // The remainder sends a mote back to the front when its life is over. Alpha is zero at the
    // start of a life and runs out towards its end, so the jump is not seen. With a length of 100
    // a mote drifts from x 40 to -60.
    const life = (time + offset) % 1;
    return {
      x: 40 - life * length,
      y: (side - 0.5) * spread * (0.4 + life),
      turn: 180 + (side - 0.5) * 120,
      size: (0.45 + size * 0.4) * (1 - life * 0.6),
      alpha: Math.min(1, life * 5) * (1 - life),
    };
  });
}

const volley: Shape = (stuff, seed) => ({
  width: 180,
  height: 120,
  frames: 6,
  interval: 50,
  loops: true,
  pivot: [50, 0],
  draw(ctx, time) {
    // The middle one flies ahead of the other two. It stands last in the list, so it is painted
    // over them.
    for (const [y, x] of [
      [-30, -16],
      [30, -22],
      [0, 16],
    ])
      placed(ctx, { x, y }, () => {
        streak(ctx, stuff, -66, 50, 9, 1);
        flare(ctx, 46, 0, 26, stuff, 0.9);
      });
    trailing(ctx, stuff, seed, 18, time, 130, 90);
  },
});

const charm: Shape = (stuff, seed) => ({
  width: 110,
  height: 90,
  frames: 8,
  interval: 50,
  loops: true,
  draw(ctx, time) {
    shining(ctx, () => glow(ctx, 0, 0, 42, stuff.deep, 0.8));
    // Two blades chase each other on opposite sides. They make exactly one full turn in a cycle,
    // which the loop needs to close without a jump.
    for (const start of [0, 180]) blade(ctx, 27, start + time * 360, start + 130 + time * 360, 11, stuff, 1);
    flare(ctx, 0, 0, 24, stuff, 1);
    trailing(ctx, stuff, seed, 7, time, 80, 40);
  },
});

/** A paper charm with a ring of light, and what it binds. */
const seal: Shape = (stuff, seed) => ({
  width: 150,
  height: 130,
  frames: 8,
  interval: 50,
  loops: true,
  draw(ctx, time) {
    shining(ctx, () => glow(ctx, 0, 0, 64, stuff.deep, 0.9));
    // An eighth of a turn is enough for the loop, because the eight rays stand 45 degrees apart:
    // at time 1 each ray is where its neighbour was at time 0. Another number of rays needs
    // another angle here.
    placed(ctx, { turn: time * 45 }, () => {
      wave(ctx, 50, 3, stuff, 0.9);
      for (let ray = 0; ray < 8; ray++)
        placed(ctx, { turn: ray * 45 }, () => beam(ctx, 'M40 0H47', stuff, 3, 0.9));
    });
    // The paper sways by up to 8 degrees to either side, apart from the turning ring, and is
    // upright again at the end of the cycle.
    placed(ctx, { turn: Math.sin(time * Math.PI * 2) * 8 }, () => {
      paint(ctx, roundedBox(-15, -27, 30, 54, 3), '#FFF0C0', { contourColour: stuff.deep });
      const ink = mix(stuff.deep, '#A81E28', 0.5);
      ctx.strokeStyle = ink;
      ctx.lineWidth = 2.6;
      ctx.lineCap = 'round';
      for (const stroke of ['M-8-18H8M0-18V-8M-7-8H7', 'M-7 0C0-4 7 4-1 7C-8 10 8 12 6 19'])
        ctx.stroke(asPath(stroke));
    });
    trailing(ctx, stuff, seed, 9, time, 110, 80);
  },
});

/**
 * A shape may leave out the seed, as here, where nothing is left to chance.
 */
const bullet: Shape = (stuff) => ({
  width: 70,
  height: 30,
  frames: 3,
  interval: 40,
  loops: true,
  pivot: [14, 0],
  draw(ctx, time) {
    streak(ctx, stuff, -32, 20 + time * 3, 6, 1);
    flare(ctx, 18, 0, 13, stuff, 1);
  },
});

/* ---- over everybody ---- */

const gust: Shape = (stuff, seed) => ({
  width: 260,
  height: 300,
  frames: 11,
  interval: 55,
  density: 0.75,
  draw(ctx, time) {
    const strength = Math.min(1, time * 6) * fading(time, 0.6);
    // The sign of bend alternates, so neighbouring ribbons curve against each other, and the
    // delays keep them from starting together. All four share one strength and so fade together.
    for (const [y, delay, bend] of [
      [-90, 0, 1],
      [-20, 0.1, -1],
      [50, 0.05, 1],
      [110, 0.16, -1],
    ])
      ribbon(ctx, stuff, y, bend, time - delay, strength);
    blown(ctx, stuff, seed, 26, time, 300);
  },
});

/** A gust seen as a ribbon of light, thickest in its middle. */
function ribbon(
  ctx: Context,
  { core, light, deep }: Stuff,
  y: number,
  bend: number,
  time: number,
  strength: number,
) {
  // Both are shares of the way across, not places. A tail of 0.1 and a head of 0.5 light the
  // stretch from x -100.8 to 0.
  const [tail, head] = [struck(Math.max(0, time - 0.25), 0.75), struck(time, 0.6)];
  // This leaves out a ribbon that has not yet opened, or whose tail has caught up with its head.
  if (head - tail < 0.03 || strength <= 0) return;
  const steps = 16;
  // The width follows the step, so it is zero at both ends of the lit piece, wherever that is. The
  // curve of the middle line follows the place along the way, so the ribbon slides through a
  // standing wave instead of carrying the wave with it.
  const band = (half: number) => {
    const upper: Point[] = [];
    const lower: Point[] = [];
    for (let step = 0; step <= steps; step++) {
      const along = tail + ((head - tail) * step) / steps;
      const x = -126 + along * 252;
      const middle = y + Math.sin(along * 6) * 17 * bend;
      const width = half * Math.sin((Math.PI * step) / steps) ** 0.7;
      upper.push([x, middle - width]);
      // The lower edge is collected backwards, so that upper and lower together go once around the
      // band. In the same order as the upper edge the outline would cross itself.
      lower.unshift([x, middle + width]);
    }
    return curveThrough([...upper, ...lower], true, 0.6);
  };
  shining(ctx, () => {
    fill(ctx, band(15), withAlpha(deep, 0.35 * strength));
    fill(ctx, band(8), withAlpha(light, 0.6 * strength));
    fill(ctx, band(3), withAlpha(core, strength));
  });
}

function blown(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  height: number,
  size = 1.1,
) {
  motes(ctx, stuff, seed, count, (chance) => {
    const [up, late, grown, wild] = [chance(), chance(), chance(), chance()];
    // Lives of 0.55 with a start at most 0.45 late all fit into the effect. With late at 0.5, time
    // 0.5 is the middle of the mote's life.
    const life = (time - late * 0.45) / 0.55;
    // The test also guards the alpha below: before its start a mote would have a negative sine,
    // and a negative number to the power of 0.6 is NaN.
    if (life <= 0 || life >= 1) return null;
    return {
      x: -130 + life * 260,
      y: (up - 0.5) * height * 0.92 + Math.sin(life * 7 + wild * 6) * 18,
      turn: life * 360 * (wild - 0.3),
      size: size * (0.6 + grown * 0.8),
      alpha: Math.sin(Math.PI * life) ** 0.6,
    };
  });
}

/** The sky falls down: a whirl of all that the faction has, with a burst in the middle. */
const storm: Shape = (stuff, seed) => ({
  width: 300,
  height: 340,
  frames: 15,
  interval: 60,
  density: 0.7,
  draw(ctx, time) {
    const strength = Math.min(1, time * 5) * fading(time, 0.72);
    shining(ctx, () => glow(ctx, 0, 0, 150, stuff.deep, 0.7 * strength));
    // The rings turn faster the smaller they are, from 420 to 760 degrees over the whole effect.
    // Each has two blades of 105 degrees on opposite sides.
    for (const [radius, start, speed, thick] of [
      [128, 0, 420, 24],
      [96, 120, 560, 20],
      [62, 240, 760, 16],
    ])
      placed(ctx, { stretchX: 1, stretchY: 1.12 }, () => {
        for (const half of [0, 180])
          blade(
            ctx,
            radius,
            start + half + time * speed,
            start + half + 105 + time * speed,
            thick,
            stuff,
            strength * 0.85,
          );
      });
    motes(ctx, stuff, seed, 52, (chance) => {
      const [near, offset, grown, late] = [chance(), chance(), chance(), chance()];
      const radius = 30 + near * 110;
      // Motes close to the middle turn faster: near at 0 gives radius 30 and 620 degrees over the
      // effect, near at 1 gives radius 140 and 360 degrees. The late value only holds back their
      // alpha, so they already circle while unseen.
      const angle = offset * 360 + time * (620 - near * 260);
      return {
        x: Math.cos(radians(angle)) * radius,
        y: Math.sin(radians(angle)) * radius * 1.15 - time * 30,
        turn: angle + 90,
        size: 0.8 + grown * 0.8,
        alpha: strength * Math.min(1, Math.max(0, (time - late * 0.3) * 8)),
      };
    });
    const hit = time - 0.5;
    if (hit > 0) {
      flare(ctx, 0, 0, 130 * struck(hit, 0.2), stuff, fading(hit, 0.08, 0.4));
      wave(ctx, 138 * struck(hit, 0.4), 9 * fading(hit, 0, 0.5), stuff, fading(hit, 0.1, 0.5));
    }
    // The growths start at 0.34, ahead of the burst of light at 0.5. The last of them follows 0.18
    // later, at 0.52.
    driveOut(ctx, stuff, time - 0.34);
  },
});

/**
 * Place and size of each growth. The order counts twice: it is the order in which they come up and
 * in which they are painted, so the large middle one lies over the others.
 */
const GROWTHS = [
  [-94, 84, 0.8],
  [90, 80, 0.8],
  [-54, 120, 1],
  [56, 124, 1],
  [0, 150, 1.2],
];

/** The element itself breaks out of the ground, from the sides to the middle. */
function driveOut(ctx: Context, { growth }: Stuff, time: number) {
  // The growth is an optional part of a stuff; without one the storm is light and motes alone.
  if (!growth) return;
  GROWTHS.forEach(([x, y, size], index) => {
    const risen = struck(time - index * 0.045, 0.16);
    if (risen <= 0) return;
    ctx.save();
    // The growth is handed to placed as a bare painter and gets no strength, so it can only be
    // faded through the context. Save and restore keep this alpha from what is drawn next. The
    // fading uses the common time, not that of the single growth, so all go together.
    ctx.globalAlpha = fading(time, 0.42, 0.62);
    placed(
      ctx,
      { x, y, turn: x * 0.12, stretchX: size * (0.6 + 0.4 * risen), stretchY: size * risen },
      growth,
    );
    ctx.restore();
  });
}

/** The second beat of the greatest storms. */
const echo: Shape = (stuff, seed) => ({
  width: 300,
  height: 300,
  frames: 11,
  interval: 50,
  density: 0.6,
  draw(ctx, time) {
    flare(ctx, 0, 0, 140 * struck(time, 0.3), stuff, fading(time, 0.1, 0.6));
    // The delay moves the start of a ring and both ends of its fading alike, so the three rings
    // are the same ring shown 0.12 apart.
    for (const delay of [0, 0.12, 0.24])
      wave(
        ctx,
        144 * struck(time - delay, 0.7),
        8 * fading(time, delay, delay + 0.7),
        stuff,
        fading(time, delay + 0.1, delay + 0.7),
      );
    spikes(ctx, stuff, seed, 17, 140 * struck(time, 0.35), fading(time, 0.2, 0.65));
    burst(ctx, stuff, seed, 40, time, { reach: 148, size: 1.3 });
  },
});

const sparks: Shape = (stuff, seed) => ({
  width: 250,
  height: 240,
  frames: 12,
  interval: 50,
  density: 0.75,
  draw(ctx, time) {
    // A delay of 0 also marks the main spark: it is drawn in full size, the later ones at 0.66.
    for (const [x, y, delay] of [
      [0, 0, 0],
      [-62, -46, 0.16],
      [60, -34, 0.26],
      [6, 58, 0.36],
    ])
      placed(ctx, { x, y, stretchX: delay ? 0.66 : 1 }, () => {
        // The time left after the delay is stretched to a whole life, so all sparks end together
        // at time 1. With a delay of 0.36, time 0.68 gives life 0.5.
        const life = (time - delay) / (1 - delay);
        if (life <= 0) return;
        flare(ctx, 0, 0, 56 * struck(life, 0.25), stuff, fading(life, 0.1, 0.5));
        // Adding x, which differs for each of the four, gives every burst its own seed.
        burst(ctx, stuff, seed + x, 16, life, { reach: 84, weight: 30 });
      });
  },
});

/** A dash: lines of light along the ground. */
const trail: Shape = (stuff, seed) => ({
  width: 250,
  height: 100,
  frames: 9,
  interval: 45,
  draw(ctx, time) {
    for (const [y, delay, half] of [
      [-22, 0.06, 5],
      [0, 0, 11],
      [24, 0.1, 6],
    ])
      placed(ctx, { y }, () => {
        const flight = time - delay;
        const head = -118 + 228 * struck(flight, 0.45);
        streak(
          ctx,
          stuff,
          -118 + 228 * struck(Math.max(0, flight - 0.22), 0.6),
          head,
          half,
          fading(flight, 0.4, 0.85),
        );
      });
    // The angles lie around 180, so the sparks fly back to the left, against the dash.
    burst(ctx, stuff, seed, 14, time - 0.1, { reach: 110, from: 150, to: 210, weight: -10 });
  },
});

/* ---- for friends ---- */

const drops: Shape = (stuff, seed) => ({
  width: 130,
  height: 190,
  frames: 11,
  interval: 60,
  pivot: [0, 46],
  draw(ctx, time) {
    const strength = Math.min(1, time * 6) * fading(time, 0.65);
    placed(ctx, { y: 62 }, () => {
      shining(ctx, () =>
        placed(ctx, { stretchX: 1, stretchY: 0.3 }, () => glow(ctx, 0, 0, 62, stuff.light, 0.9 * strength)),
      );
      wave(ctx, 20 + 36 * struck(time, 0.9), 3.4, stuff, strength, 0.3);
    });
    floating(ctx, stuff, seed, 17, time, 62, -80, 92);
  },
});

/** Lights that rise from the ground around somebody. */
function floating(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  from: number,
  to: number,
  width: number,
) {
  motes(ctx, stuff, seed, count, (chance) => {
    const [across, late, grown] = [chance(), chance(), chance()];
    // Each light lives for half of the time and starts up to half of it late. With late at 0.6 it
    // lives from 0.3 to 0.8.
    const life = (time - late * 0.5) / 0.5;
    // As in blown, a life below zero would turn the alpha into NaN.
    if (life <= 0 || life >= 1) return null;
    return {
      x: (across - 0.5) * width + Math.sin(life * 5 + across * 9) * 7,
      y: from + (to - from) * life * (0.7 + grown * 0.3),
      turn: -90 + Math.sin(life * 6 + grown * 5) * 40,
      size: 0.6 + grown * 0.6,
      alpha: Math.sin(Math.PI * life) ** 0.7,
    };
  });
}

/** A flower of light opens on the ground. */
const bloom: Shape = (stuff, seed) => ({
  width: 190,
  height: 230,
  frames: 14,
  interval: 60,
  pivot: [0, 62],
  density: 0.75,
  draw(ctx, time) {
    const strength = Math.min(1, time * 6) * fading(time, 0.7);
    const open = struck(time, 0.5);
    placed(ctx, { y: 74, stretchX: 1, stretchY: 0.34 }, () => {
      shining(ctx, () => glow(ctx, 0, 0, 92, stuff.light, 0.8 * strength));
      // The larger ring of petals is turned by 22.5 degrees, half the step of 45, so its petals
      // show between those of the smaller ring, which is painted over it. Both open through the
      // same stretch and turn slowly by 30 degrees in all.
      for (const [size, lag] of [
        [1, 22.5],
        [0.62, 0],
      ])
        for (let petal = 0; petal < 8; petal++)
          placed(ctx, { turn: petal * 45 + lag + time * 30, stretchX: open * size }, () => {
            const shape = 'M10 0C26-20 62-24 86 0C62 24 26 20 10 0Z';
            fill(ctx, shape, withAlpha(mix(stuff.light, stuff.core, 0.3), 0.55 * strength));
            beam(ctx, shape, stuff, 2, strength * 0.7);
          });
    });
    shining(ctx, () => {
      for (const x of [-44, 0, 44])
        placed(ctx, { x, y: -10, stretchX: 0.22, stretchY: 1 }, () =>
          glow(ctx, 0, 0, 92, stuff.light, 0.55 * strength),
        );
    });
    floating(ctx, stuff, seed, 30, time, 70, -104, 140);
  },
});

/** A dome of light with scales. */
const shield: Shape = (stuff, seed) => ({
  width: 170,
  height: 200,
  frames: 12,
  interval: 60,
  pivot: [0, 66],
  draw(ctx, time) {
    const strength = Math.min(1, time * 5) * fading(time, 0.7);
    const size = 0.7 + 0.3 * struck(time, 0.35);
    const dome = 'M-70 70C-78-20-46-84 0-84C46-84 78-20 70 70C40 82-40 82-70 70Z';
    placed(ctx, { stretchX: size }, () => {
      fill(ctx, dome, withAlpha(stuff.light, 0.2 * strength));
      ctx.save();
      // The scales are laid out as a plain grid larger than the dome, and the clip cuts them to
      // its form. It must be undone before the rim is drawn, or the outer half of that line would
      // be cut off.
      ctx.clip(asPath(dome));
      const flash = -110 + time * 240;
      for (let row = -6; row < 7; row++)
        for (let column = -4; column < 5; column++) {
          // Odd rows are shifted by half a column. For negative rows the remainder is -1, so they
          // shift to the other side, which makes no difference to a pattern that repeats every 26.
          const [x, y] = [column * 26 + (row % 2) * 13, row * 15];
          // A band of light sweeps down from -110 to 130. A scale at the band is fully lit, one 22
          // away half, and from about 37 away the floor of 0.16 keeps it faintly visible.
          const lit = Math.max(0.16, 1 - Math.abs(y - flash) / 44);
          beam(
            ctx,
            `M${x - 11} ${y}L${x} ${y - 9}L${x + 11} ${y}L${x} ${y + 9}Z`,
            stuff,
            1,
            strength * lit * 0.8,
          );
        }
      ctx.restore();
      beam(ctx, dome, stuff, 4, strength);
    });
    floating(ctx, stuff, seed, 12, time, 70, -80, 130);
  },
});

/** A rampart that comes down in front of a rank. */
const wall: Shape = (stuff, seed) => ({
  width: 230,
  height: 260,
  frames: 12,
  interval: 50,
  draw(ctx, time) {
    const strength = fading(time, 0.66);
    const fall = struck(time, 0.3);
    const stone = mix(stuff.deep, stuff.light, 0.35);
    ctx.save();
    // The wall is painted in opaque colours, so its coming and going is done by the context's
    // alpha, which is full after an eighth of the time. The ring and the sparks below are drawn
    // after the restore and fade by themselves.
    ctx.globalAlpha = Math.min(1, time * 8) * strength;
    placed(ctx, { y: -150 * (1 - fall), stretchX: 1 }, () => {
      paint(ctx, 'M-62-96H-36V-78H-14V-96H14V-78H36V-96H62V66L0 96L-62 66Z', stone, {
        contour: 2.4,
        light: 0.45,
      });
      paint(ctx, 'M-46-60H46V56L0 78L-46 56Z', mix(stone, stuff.core, 0.3), { contour: 1.4 });
      placed(ctx, { y: 4 }, () => {
        beam(ctx, 'M-24-24H24M-24 2H-6M6 2H24M-24 28H24', stuff, 5, 1);
      });
    });
    ctx.restore();
    const hit = time - 0.26;
    if (hit > 0) {
      placed(ctx, { y: 84, stretchX: 1, stretchY: 0.4 }, () =>
        wave(ctx, 108 * struck(hit, 0.5), 9 * fading(hit, 0, 0.6), stuff, fading(hit, 0.1, 0.6)),
      );
      // The factor brings the sparks to their end with the effect: hit ends at 0.74, and 0.74 *
      // 1.4 is just over 1.
      placed(ctx, { y: 80 }, () =>
        burst(ctx, stuff, seed, 26, hit * 1.4, { reach: 112, from: 180, to: 360, weight: 60, size: 1.2 }),
      );
    }
  },
});

const flash: Shape = (stuff, seed) => {
  // This takes over the frames and timing of echo, but not its draw, which is wrapped below. The
  // new size and density must stand after the spread to replace those of echo.
  const { draw, ...whole } = echo(stuff, seed);
  const [size, density] = [220, 0.8];
  return {
    ...whole,
    width: size,
    height: size,
    density,
    // The picture is laid out for the width of echo, so it is shrunk by 220 / 300, about 0.73, to
    // fit the smaller frame.
    draw: (ctx, time, dir) => placed(ctx, { stretchX: size / whole.width }, () => draw(ctx, time, dir)),
  };
};

/**
 * The keys are the names that a look may carry. Here burst is already the imported helper, so the
 * shape of that name is kept in the constant flash.
 */
const SHAPES: Record<string, Shape> = {
  slash,
  cross,
  crescent,
  wheel,
  thrust,
  lance,
  bash,
  arrow,
  volley,
  charm,
  seal,
  bullet,
  gust,
  storm,
  echo,
  sparks,
  trail,
  drops,
  bloom,
  shield,
  wall,
  burst: flash,
};

/**
 * The shape must be a key of SHAPES. The seed lets two looks of the same shape and element differ
 * in their chance details.
 */
export interface SkillLook {
  shape: string;
  element: Element;
  seed: number;
  /** Where it stands, as `sample/effects/magic.ts` names the places. */
  point: string;
}

/** The places of a whole side, rank or file lie to the left of its figures and at their feet. */
const SIDE_PLACES = ['8', '10', '11'];
/**
 * The distance from the place to the figures, in the units of the shown effect, not of the
 * drawing.
 */
const BESIDE = { x: 81, y: -60 };

/**
 * An unknown shape name throws here, because undefined is then called as a function. Places
 * outside SIDE_PLACES keep the pivot that the shape itself has set.
 */
export function skillEffect({ shape, element, seed, point }: SkillLook): Effect {
  const effect = SHAPES[shape](STUFF[element], seed);
  if (!SIDE_PLACES.includes(point)) return effect;
  // The pivot belongs to the drawing, which is enlarged when it is shown, so the distance is
  // divided by the scale. For gust, at 190 percent, the pivot becomes about -42.6 and 31.6. A
  // change in SCALES thus moves the pivot along with the size.
  const size = scaleOf(shape) / 100;
  return { ...effect, pivot: [-BESIDE.x / size, -BESIDE.y / size] };
}

/** In percent: light is soft, so what fills a whole side is drawn smaller than it is shown. */
const SCALES: Record<string, number> = {
  crescent: 185,
  wheel: 175,
  gust: 190,
  storm: 180,
  echo: 190,
  lance: 115,
};
/**
 * A shape without an entry is shown as large as it is drawn.
 */
export const scaleOf = (shape: string) => SCALES[shape] ?? 100;
