/** Effects of screens and of the world, by the names that the client asks for. */

import { lantern } from '../art/frames';
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  line,
  linear,
  outline,
  paint,
  placed,
  radial,
  roundedBox,
  STEEL,
  VERMILION,
} from '../art/kit/brush';
import { mix, withAlpha } from '../art/kit/colour';
import { write } from '../art/kit/text';
import { cloud } from '../art/land/sky';
import { area } from '../art/parts/area';
import { icon } from '../art/parts/icon';
import { plaqueTitle } from '../art/parts/title';
import { radians, smoothStep } from '../figures/rig/geometry';
import type { Effect } from './effect';
import {
  beam,
  burst,
  fading,
  flames,
  flare,
  glow,
  motes,
  STUFF,
  type Stuff,
  shining,
  struck,
  wave,
} from './light';
import { SEALS } from './seals';

const { lamp, gold, fire, water, wood } = STUFF;
const ROUND = Math.PI * 2;
/**
 * Has the same value at time 0 and 1, so whatever follows it closes its loop. `lag` is a part of
 * the period.
 */
const swing = (time: number, lag = 0) => Math.sin((time + lag) * ROUND);

/* ---- on buttons and cells ---- */

/** A light that runs around a box, with a tail behind it. `share` 0 to 1 along the edge from the upper left. */
function aroundBox(share: number, width: number, height: number, radius: number): [number, number] {
  // The lengths of the straight parts, without the rounded corners.
  const [w, h] = [width - 2 * radius, height - 2 * radius];
  const arc = (Math.PI * radius) / 2;
  // Turns the share into pixels along the edge. The double remainder brings negative shares back
  // into range, as a tail behind the start needs: -0.25 becomes 0.75.
  let way = (((share % 1) + 1) % 1) * (2 * w + 2 * h + 4 * arc);
  // Clockwise from the upper left: the start of each straight side, its direction and its length.
  // The corner after a side has the same index.
  const sides: [number, number, number, number, number][] = [
    [-w / 2, -height / 2, 1, 0, w],
    [width / 2, -h / 2, 0, 1, h],
    [w / 2, height / 2, -1, 0, w],
    [-width / 2, h / 2, 0, -1, h],
  ];
  // Uses up the way side by side. For a box of 76 by 76 with radius 12 the edge is 283 long: a
  // share of 0.2 is 56.7, of which the top side takes 52, and the remaining 4.7 lie on the first
  // corner.
  for (const [index, [x, y, stepX, stepY, length]] of sides.entries()) {
    if (way <= length) return [x + stepX * way, y + stepY * way];
    way -= length;
    if (way <= arc) {
      // A way along an arc divided by its radius is the angle in radians. The first corner starts
      // pointing up, at -90 degrees, and each next one a quarter further. With radius 0 the arc is
      // 0 and this is not reached.
      const turn = radians(index * 90 - 90) + way / radius;
      const corner = [
        [w / 2, -h / 2],
        [w / 2, h / 2],
        [-w / 2, h / 2],
        [-w / 2, -h / 2],
      ][index];
      return [corner[0] + Math.cos(turn) * radius, corner[1] + Math.sin(turn) * radius];
    }
    way -= arc;
  }
  // Rounding can leave a tiny rest after the last corner, which is the starting point again.
  return [-w / 2, -height / 2];
}

function runningLight(
  ctx: Context,
  stuff: Stuff,
  time: number,
  box: [number, number, number],
  size = 1,
  lights = 2,
) {
  shining(ctx, () => {
    const steps = 24;
    // The edge is roughly twice the sum of both sides, so this share is about four pixels. The 24
    // glows of a tail thus cover a little under a hundred.
    const apart = 4 / (box[0] + box[1]) / 2;
    for (let light = 0; light < lights; light++)
      for (let step = 0; step < steps; step++) {
        // In one loop each light covers the way to the next light's start. The lights are alike,
        // so the loop closes although none has gone all the way round.
        const [x, y] = aroundBox((time + light) / lights - step * apart, ...box);
        const strength = 0.75 * (1 - step / steps) ** 1.6;
        // The tail grows thinner as well as fainter: its halo shrinks from 13 pixels to about 4.
        glow(ctx, x, y, (13 - step * 0.4) * size, stuff.light, strength * 0.7);
        glow(ctx, x, y, 5 * size, stuff.core, strength);
      }
  });
}

/**
 * The frame leaves 18 pixels on every side, enough for the halo of the running lights, which
 * reaches 13.
 */
const boxGlow = (stuff: Stuff, width: number, height: number, radius: number, frames = 16): Effect => ({
  width: width + 36,
  height: height + 36,
  frames,
  interval: 70,
  loops: true,
  density: 0.8,
  draw(ctx, time) {
    const box = roundedBox(-width / 2, -height / 2, width, height, radius);
    beam(ctx, box, stuff, 2.2, 0.4 + 0.2 * swing(time));
    // A long box gets a third light, as two would leave most of its edge dark.
    runningLight(ctx, stuff, time, [width, height, radius], 1, width > 160 ? 3 : 2);
  },
});

/** The rim of the rarest things: light runs round it and sparks rise from its corners. */
const rareGlow = (stuff: Stuff): Effect => ({
  width: 108,
  height: 108,
  frames: 14,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    const box = roundedBox(-38, -38, 76, 76, 12);
    shining(ctx, () => {
      ctx.save();
      ctx.shadowColor = stuff.deep;
      // The coloured halo swells between 9 and 15 pixels, once per loop.
      ctx.shadowBlur = 12 + 3 * swing(time);
      outline(ctx, box, withAlpha(stuff.light, 0.85), 3);
      ctx.restore();
    });
    runningLight(ctx, stuff, time, [76, 76, 12], 0.9);
    motes(ctx, stuff, 5, 9, (chance) => {
      const [across, offset, grown] = [chance(), chance(), chance()];
      // The offsets spread the sparks over the loop. A spark returns from the top to the bottom
      // while its alpha is 0.
      const life = (time + offset) % 1;
      return {
        x: (across - 0.5) * 84,
        y: 44 - life * 88,
        turn: -90,
        size: 0.3 + grown * 0.35,
        alpha: Math.sin(Math.PI * life) * 0.9,
      };
    });
  },
});

/** A ring that breathes around a round button. */
const roundGlow = (radius: number): Effect => ({
  width: radius * 2 + 44,
  height: radius * 2 + 44,
  frames: 14,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    wave(ctx, radius, 3, lamp, 0.7 + 0.3 * swing(time));
    // Two sparks on opposite sides, each of which makes a full round per loop.
    for (const start of [0, 0.5])
      placed(ctx, { turn: (time + start) * 360 }, () => flare(ctx, radius, 0, 17, lamp, 1));
    // The ripple runs 17 pixels outwards and has lost its width and strength when the loop starts
    // again. The frame has 22 pixels to spare around the ring.
    const spread = radius + 17 * time;
    wave(ctx, spread, 2.4 * (1 - time), lamp, 0.6 * (1 - time));
  },
});

/* ---- power ---- */

const powerFire: Effect = {
  width: 380,
  height: 150,
  frames: 12,
  interval: 70,
  loops: true,
  pivot: [0, 10],
  density: 0.75,
  draw(ctx, time) {
    // Flames stand on y 0, so moving the origin puts their feet near the lower edge of the frame.
    placed(ctx, { y: 44 }, () => flames(ctx, fire, time, 310, 96, 9));
    rise(ctx, fire, 3, 14, time, 320, 130, 60);
  },
};

/** Motes that rise without end. */
function rise(
  ctx: Context,
  stuff: Stuff,
  seed: number,
  count: number,
  time: number,
  width: number,
  height: number,
  from: number,
) {
  // A mote starts at `from` and climbs `height` pixels while it sways by 6. The three chances are
  // drawn first and in the same order for each mote, which keeps its path from frame to frame.
  motes(ctx, stuff, seed, count, (chance) => {
    const [across, offset, grown] = [chance(), chance(), chance()];
    const life = (time + offset) % 1;
    return {
      x: (across - 0.5) * width + Math.sin(life * 6 + across * 20) * 6,
      y: from - life * height,
      turn: -90,
      size: 0.4 + grown * 0.5,
      alpha: Math.sin(Math.PI * life) ** 0.8,
    };
  });
}

const powerUp: Effect = {
  width: 340,
  height: 130,
  frames: 12,
  interval: 70,
  loops: true,
  density: 0.8,
  draw(ctx, time) {
    // The glint starts and ends 190 from the middle, beyond the frame's half width of 170, and its
    // strength is 0 there, so its return stays unseen.
    const glint = -190 + time * 380;
    placed(ctx, { x: glint, turn: 18, stretchX: 0.16, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 76, lamp.core, 0.75 * Math.sin(Math.PI * time))),
    );
    rise(ctx, lamp, 11, 16, time, 300, 110, 56);
    for (const [x, y, lag] of [
      [-138, -26, 0],
      [128, 22, 0.4],
      [66, -38, 0.7],
    ]) {
      // The negative half of the wave is cut to 0, where `flare` draws nothing: every star
      // twinkles for half of the loop, each at its own time.
      const life = Math.max(0, swing(time, lag));
      flare(ctx, x, y, 26 * life, lamp, life);
    }
  },
};

const starUp: Effect = {
  width: 130,
  height: 130,
  frames: 12,
  interval: 50,
  draw(ctx, time) {
    // The flash comes first and is over by 0.75, while the ring and the sparks run on and carry
    // the rest of the effect.
    flare(ctx, 0, 0, 60 * struck(time, 0.35), lamp, fading(time, 0.2, 0.75));
    wave(ctx, 58 * struck(time, 0.7), 5 * fading(time, 0.1), lamp, fading(time, 0.3));
    burst(ctx, gold, 4, 16, time, { reach: 62, weight: 12, size: 0.9 });
  },
};

/**
 * The pivot lies 116 below the middle, so the effect stands on its rings and most of it rises
 * above its place.
 */
const levelUp: Effect = {
  width: 220,
  height: 300,
  frames: 15,
  interval: 60,
  pivot: [0, 116],
  density: 0.7,
  draw(ctx, time) {
    // Swells within the first sixth of the time and fades from 0.68. Rings, column and chevrons
    // share it and vanish together.
    const strength = Math.min(1, time * 6) * fading(time, 0.68);
    placed(ctx, { y: 112, stretchX: 1, stretchY: 0.3 }, () => {
      wave(ctx, 40 + 60 * struck(time, 0.7), 6, lamp, strength);
      wave(ctx, 20 + 40 * struck(time, 0.9), 4, gold, strength);
    });
    // A round glow squeezed to a narrow column of light.
    placed(ctx, { y: 10, stretchX: 0.42, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 138, lamp.light, 0.8 * strength)),
    );
    for (const [lag, size] of [
      [0, 1],
      [0.16, 0.8],
      [0.32, 0.6],
    ]) {
      // Each chevron starts 0.16 after the one before and slows as it rises from y 84 to -66.
      // Until its turn comes it waits at the feet.
      const life = struck(Math.max(0, time - lag), 0.7);
      placed(ctx, { y: 84 - life * 150, stretchX: size }, () =>
        beam(ctx, 'M-42 18L0-18L42 18', lamp, 8, strength * fading(life, 0.7)),
      );
    }
    // Angles run clockwise from the right, so 200 to 340 is a fan upwards. The weight bends the
    // sparks down again.
    burst(ctx, gold, 9, 24, time - 0.1, { reach: 120, from: 200, to: 340, weight: 40, size: 1.1 });
  },
};

/**
 * Seven frames of 40 milliseconds: it has to be over before the next tap.
 */
const tap: Effect = {
  width: 90,
  height: 90,
  frames: 7,
  interval: 40,
  draw(ctx, time) {
    wave(ctx, 36 * struck(time, 0.8), 3 * fading(time, 0.1), lamp, fading(time, 0.3));
    burst(ctx, lamp, 2, 6, time, { reach: 36, weight: 4, size: 0.6 });
  },
};

/* ---- the guide ---- */

/** A hand that presses, and the ripples below its finger. */
const hand: Effect = {
  width: 200,
  height: 200,
  frames: 14,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    // The finger goes down from 0.1 to 0.35, rests until 0.5 and is up again at 0.8. It is 0 at
    // both ends of the loop.
    const press = smoothStep(0.1, 0.35, time) * (1 - smoothStep(0.5, 0.8, time));
    for (const lag of [0, 0.25]) {
      // With lag 0 the ripple begins at time 0.35, just when the finger is fully down; the other
      // begins at 0.1, as it starts to move.
      const life = (time + 0.65 + lag) % 1;
      wave(ctx, 12 + 44 * life, 3.4 * (1 - life), lamp, 1 - life);
    }
    // A press moves the hand 8 left and 10 up, towards the middle of the ripples, and makes it a
    // little smaller.
    placed(ctx, { x: 12 - 8 * press, y: 14 - 10 * press, turn: -24, stretchX: 1 - press * 0.06 }, () => {
      paint(
        ctx,
        'M-7 0C-7-8 7-8 7 0V24C9 20 20 20 21 27C24 23 33 24 34 31C38 28 45 30 45 37V54C45 70 36 76 22 76H10C0 76-5 72-11 63L-25 42C-29 36-21 30-15 35L-7 43Z',
        '#FFE2C4',
        { contour: 2.4, light: 0.3, dark: 0.25 },
      );
      line(ctx, 'M7 26V42M21 30V43M34 34V45', withAlpha('#B9764E', 0.7), 2);
      paint(ctx, roundedBox(0, 70, 40, 18, 6), VERMILION, { contour: 2 });
      line(ctx, 'M4 76H36', GOLD, 2.4);
    });
  },
};

/* ---- fights ---- */

function sword(ctx: Context) {
  // Drawn upright with the guard over the foot of the blade and the grip below. The origin lies in
  // the blade near the guard, and `clash` turns the sword around it.
  paint(ctx, 'M-6 16L-7-34L0-48L7-34L6 16Z', STEEL, { light: 0.65, contour: 1.8 });
  line(ctx, 'M0-38V12', '#7C8EA0', 1.6);
  paint(ctx, 'M-17 14C-8 10 8 10 17 14C10 22-10 22-17 14Z', GOLD, { contour: 1.6 });
  paint(ctx, roundedBox(-4, 20, 8, 18, 3), '#5A2A34', { contour: 1.6 });
}

/**
 * A caption makes the frame 16 taller, and the swords move up by 16 to leave it room.
 */
const clash = (caption?: string): Effect => ({
  width: 130,
  height: caption ? 126 : 110,
  frames: 12,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    // The cube turns the wave into a short blow, and its negative half is a rest: the swords stand
    // apart for half of the loop.
    const beat = Math.max(0, swing(time)) ** 3;
    const y = caption ? -16 : 0;
    shining(ctx, () => glow(ctx, 0, y, 50, fire.light, 0.45 + 0.4 * beat));
    // Mirrored by the sign of `side`. A blow brings each sword 4 pixels inwards and turns it from
    // 42 to 35 degrees.
    for (const side of [-1, 1])
      placed(ctx, { x: side * (4 - 4 * beat), y: y + 8, turn: side * (42 - 7 * beat), stretchX: 0.92 }, () =>
        sword(ctx),
      );
    // Flashes with the blow, as `flare` draws nothing at strength 0.
    flare(ctx, 0, y - 6, 30 * beat, lamp, beat);
    if (caption) write(ctx, caption, 0, 44, 22, '#FFF6E0', { align: 'center', stroke: '#7A1F2A' });
  },
});

/** Rage is full: fire behind the bars of a card. */
const fury: Effect = {
  width: 150,
  height: 76,
  frames: 12,
  interval: 70,
  loops: true,
  pivot: [0, 14],
  draw(ctx, time) {
    // The flames stand 22 below the middle, with sparks starting just under their feet.
    placed(ctx, { y: 22 }, () => flames(ctx, fire, time, 118, 46, 6));
    rise(ctx, fire, 8, 7, time, 110, 56, 26);
  },
};

/** Somebody steps out of the light. */
const appear: Effect = {
  width: 150,
  height: 230,
  frames: 12,
  interval: 55,
  pivot: [0, 88],
  density: 0.7,
  draw(ctx, time) {
    const strength = Math.min(1, time * 5) * fading(time, 0.6);
    placed(ctx, { y: 84, stretchX: 1, stretchY: 0.32 }, () =>
      wave(ctx, 14 + 50 * struck(time, 0.6), 6, lamp, strength),
    );
    // The column opens from a thin line to 0.42 of its width by time 0.3. The small addend keeps
    // the scale from being 0.
    placed(ctx, { y: -6, stretchX: 0.4 * struck(time, 0.3) + 0.02, stretchY: 1 }, () =>
      shining(ctx, () => {
        glow(ctx, 0, 0, 112, lamp.light, strength);
        glow(ctx, 0, 0, 70, lamp.core, strength);
      }),
    );
    // Starts once the column is almost open, in a fan upwards.
    burst(ctx, gold, 6, 18, time - 0.15, { reach: 90, from: 190, to: 350, weight: 30 });
  },
};

/** Nobody dies: the beaten leave, and their little lamp waits where they stood. */
const leave: Effect = {
  width: 150,
  height: 190,
  frames: 14,
  interval: 70,
  pivot: [0, 74],
  draw(ctx, time) {
    // The little lamp appears between 0.3 and 0.6, behind smoke that is gone at 0.7, so the change
    // from one to the other is covered.
    const arrives = smoothStep(0.3, 0.6, time);
    placed(ctx, { y: 72, stretchX: 1, stretchY: 0.3 }, () =>
      fill(ctx, ellipse(0, 0, 30), withAlpha('#1E0A24', 0.4 * arrives)),
    );
    ctx.save();
    // Fades the lamp as a whole. It has to be undone before the smoke and the soul, which have
    // alphas of their own.
    ctx.globalAlpha = arrives;
    placed(ctx, { y: 66 - 12 * (1 - arrives) }, () => {
      paint(ctx, 'M-20 0H20L16 8H-16Z', '#8A7A8C');
      paint(ctx, 'M-12-28H12V0H-12Z', '#A898A6');
      // The window glows at first and goes dark from 0.7, while the soul leaves.
      fill(ctx, roundedBox(-7, -23, 14, 18, 3), mix('#5A4660', '#FFB25A', 0.35 * fading(time, 0.7)));
      paint(ctx, 'M-24-28C-10-34-6-40 0-46C6-40 10-34 24-28C12-24-12-24-24-28Z', '#8A7A8C');
    });
    ctx.restore();
    for (let puff = 0; puff < 9; puff++) {
      // Nine puffs 40 degrees apart make a closed ring. Their sizes differ by the sine of their
      // index, which is the same in each frame, so none of them flickers.
      const angle = radians(puff * 40 + 10);
      const far = 14 + 42 * struck(time, 0.8);
      const size = 24 * (0.7 + 0.3 * Math.sin(puff * 3)) * (0.5 + struck(time, 0.5) * 0.7);
      const alpha = 0.75 * fading(time, 0.1, 0.7);
      if (alpha > 0)
        fill(
          ctx,
          ellipse(Math.cos(angle) * far, 24 + Math.sin(angle) * far * 0.7 - time * 30, size),
          withAlpha('#F6E8D8', alpha),
        );
    }
    // The light rises by 100 pixels and sways by 12. Its strength is 0 at the start and the end of
    // the way.
    const soul = smoothStep(0.15, 0.95, time);
    flare(
      ctx,
      Math.sin(soul * 7) * 12,
      20 - soul * 100,
      20,
      lamp,
      Math.sin(Math.PI * Math.min(1, soul)) ** 0.6,
    );
  },
};

/* ---- the world ---- */

/** Something to find on the map: it floats above a ring of light. */
const find = (name: string, colours: string[], stuff: Stuff): Effect => ({
  width: 130,
  height: 150,
  frames: 14,
  interval: 80,
  loops: true,
  pivot: [0, 52],
  draw(ctx, time) {
    placed(ctx, { y: 52, stretchX: 1, stretchY: 0.34 }, () => {
      shining(ctx, () => glow(ctx, 0, 0, 56, stuff.light, 0.8));
      wave(ctx, 34, 3, stuff, 0.8);
      // A second ring leaves the steady one, runs 20 pixels outwards and is gone at the end of the
      // loop.
      wave(ctx, 34 + 20 * time, 3 * (1 - time), stuff, 1 - time);
    });
    placed(ctx, { y: -8, stretchX: 0.34, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 64, stuff.light, 0.55)),
    );
    // Floats up and down by 5 pixels, once per loop. It follows the glows and so stands in front
    // of them.
    icon(ctx, name, 0, -10 + 5 * swing(time), 70, colours);
    rise(ctx, stuff, 3, 8, time, 80, 100, 46);
  },
});

/* ---- grand moments ---- */

/** Rays that turn behind a prize; one eighth of a round closes the loop. */
const rays: Effect = {
  width: 380,
  height: 380,
  frames: 8,
  interval: 90,
  loops: true,
  density: 0.5,
  draw(ctx, time) {
    shining(ctx, () => {
      glow(ctx, 0, 0, 186, lamp.light, 0.75);
      // Long and short rays alternate, so the pattern repeats after two rays, or 45 degrees. A
      // turn by one ray would put long ones in the place of short ones and the loop would jump.
      for (let ray = 0; ray < 16; ray++) {
        const long = ray % 2 ? 150 : 186;
        placed(ctx, { turn: ray * 22.5 + time * 45 }, () =>
          fill(
            ctx,
            `M0-3L${long} ${ray % 2 ? -13 : -22}V${ray % 2 ? 13 : 22}L0 3Z`,
            linear(
              ctx,
              [0, 0, long, 0],
              [withAlpha(lamp.core, 0.75), withAlpha(lamp.light, 0.3), withAlpha(lamp.light, 0)],
            ),
          ),
        );
      }
    });
  },
};

/**
 * Shared by both parts of the summons, so that the lantern keeps its place and scale when `answer`
 * takes over from `calling`.
 */
const SUMMONS = { width: 340, height: 340, frames: 14, interval: 60, density: 0.85 };

function lampOfCalling(ctx: Context, size: number) {
  // The lantern is drawn in small units: a size of 110 enlarges it 110 / 34 = 3.2 times.
  placed(ctx, { stretchX: size / 34 }, () => {
    line(ctx, 'M0-18V22M-2 14V21M2 14V21', VERMILION, 1);
    // Taller than the body, which then covers its middle and leaves a golden cap above and below.
    paint(ctx, roundedBox(-5, -14, 10, 28, 1.5), GOLD, { contour: 0.4, shade: 0, lit: 0 });
    fill(ctx, ellipse(0, 0, 14, 12), radial(ctx, -1, -1, 15, ['#FFF6C8', '#FF9A44', VERMILION]));
    for (const rib of [4, 9.5, 14]) outline(ctx, ellipse(0, 0, rib, 12), withAlpha('#FFE49A', 0.7), 0.5);
  });
}

/** Lights gather in a lantern: somebody is being called. */
const calling: Effect = {
  ...SUMMONS,
  draw(ctx, time) {
    motes(ctx, lamp, 21, 60, (chance) => {
      const [start, late, grown] = [chance(), chance(), chance()];
      // Each light flies for half of the time and starts at up to half of it, so all have arrived
      // by the end. The chances are drawn before the test, which keeps the sequence the same for
      // the others.
      const life = (time - late * 0.5) / 0.5;
      if (life <= 0 || life >= 1) return null;
      const radius = 160 * (1 - life ** 1.6);
      // Spirals inwards over 260 degrees. The particle is turned 120 further, which is between
      // along the circle and towards the middle.
      const angle = start * 360 + life * 260;
      return {
        x: Math.cos(radians(angle)) * radius,
        y: Math.sin(radians(angle)) * radius,
        turn: angle + 120,
        size: 0.8 + grown * 0.6,
        alpha: Math.min(1, life * 4),
      };
    });
    // The ring tightens from 140 to 90 and grows brighter while it turns.
    const ring = 140 - time * 50;
    placed(ctx, { turn: time * 200 }, () => {
      wave(ctx, ring, 4, lamp, time);
      for (let mark = 0; mark < 6; mark++)
        placed(ctx, { turn: mark * 60 }, () => flare(ctx, ring, 0, 20, lamp, time));
    });
    shining(ctx, () => glow(ctx, 0, 0, 120 * time, lamp.light, time));
    // Comes last, so that the gathered light lies behind the lantern.
    lampOfCalling(ctx, 110 * struck(time, 0.4));
  },
};

/** The lantern bursts into light: somebody answers. */
const answer: Effect = {
  ...SUMMONS,
  frames: 11,
  draw(ctx, time) {
    // Continues at the size with which `calling` ends and swells until 0.3. By then the flare has
    // almost its full radius and hides that the lantern is gone.
    if (time < 0.3) lampOfCalling(ctx, 110 + time * 90);
    flare(ctx, 0, 0, 168 * struck(time, 0.4), gold, fading(time, 0.55));
    // Before its lag the second ring has radius 0, for which `wave` draws nothing.
    for (const lag of [0, 0.16])
      wave(ctx, 150 * struck(time - lag, 0.8), 9 * fading(time, lag), gold, fading(time, 0.3));
    burst(ctx, gold, 31, 60, time, { reach: 160, weight: 10, size: 1.3 });
  },
};

/** One more lamp is lit: a chapter is cleared. */
const cleared: Effect = {
  width: 600,
  height: 600,
  frames: 8,
  interval: 110,
  loops: true,
  density: 0.8,
  draw(ctx, time, direction) {
    // Borrows the drawing of `rays`, whose loop closes by itself. Enlarged 1.58 times, the long
    // rays reach 294 of the 300 pixels to the edge.
    placed(ctx, { stretchX: 1.58 }, () => rays.draw(ctx, time, direction));
    placed(ctx, { y: -40, stretchX: 1.8, turn: 2 * swing(time) }, () => lantern(ctx));
    // The clouds cover the foot of the lantern, and the title then lies over both.
    for (const side of [-1, 1]) cloud(ctx, side * 150, 96, 1.3, '#FFF1D6', 1, '#E2A445');
    plaqueTitle(ctx, area(-190, 84, 380, 96), '章节通关', { size: 60, spread: 8 });
  },
};

/** The lamp of the soul: a lotus with a flame that never stands still. */
const soulLamp: Effect = {
  width: 240,
  height: 260,
  frames: 14,
  interval: 80,
  loops: true,
  density: 0.85,
  draw(ctx, time) {
    shining(ctx, () => glow(ctx, 0, -10, 118, water.light, 0.6 + 0.12 * swing(time)));
    placed(ctx, { y: 12 + 4 * swing(time) }, () => {
      // The flame comes before the petals, which hide its foot.
      placed(ctx, { y: -4 }, () => flames(ctx, water, time, 62, 104, 3));
      // From the outside in, with the darkest petals first: each pair overlaps the one before, and
      // the bright middle petal lies in front.
      for (const [turn, tone] of [
        [-66, 0.3],
        [66, 0.3],
        [-34, 0.15],
        [34, 0.15],
        [0, 0],
      ])
        placed(ctx, { y: 58, turn }, () =>
          paint(ctx, 'M0 8C-26-12-22-52 0-74C22-52 26-12 0 8Z', mix('#F9B4C8', '#8A4A8E', tone), {
            light: 0.5,
          }),
        );
      paint(ctx, 'M-46 60C-20 72 20 72 46 60C36 82-36 82-46 60Z', '#4FA77A');
    });
    rise(ctx, water, 12, 13, time, 150, 190, 84);
  },
};

/* ---- dice ---- */

export const PIPS: [number, number][][] = [
  [[0, 0]],
  [
    [-1, -1],
    [1, 1],
  ],
  [
    [-1, -1],
    [0, 0],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [0, 0],
    [-1, 1],
    [1, 1],
  ],
  [
    [-1, -1],
    [1, -1],
    [-1, 0],
    [1, 0],
    [-1, 1],
    [1, 1],
  ],
];

/** One side of an ivory die around (0, 0), counted from 0. One and four are red. */
export function dieFace(ctx: Context, face: number, shade = 0) {
  // A shade of 0 leaves ivory, and higher values mix in brown for the sides turned away from the
  // light.
  const ground = mix('#FFF8E6', '#B98A6A', shade);
  paint(ctx, roundedBox(-30, -30, 60, 60, 9), ground, { contour: 2.2, shade: 0.5 });
  for (const [x, y] of PIPS[face]) {
    // Faces count from 0, so these are one and four. The single pip of the one is also larger, 10
    // instead of 6.
    const red = face === 0 || face === 3;
    fill(ctx, ellipse(x * 16, y * 16, face ? 6 : 10), red ? '#C6302E' : '#3A2030');
  }
}

/** Three sides of a die: the top, and two in the shade. */
function die(ctx: Context, top: number, left: number, right: number) {
  // Slants the flat face into its place. The matrix must be undone each time, as the next one
  // starts from the same origin.
  const side = (face: number, matrix: [number, number, number, number, number, number], shade: number) => {
    ctx.save();
    ctx.transform(...matrix);
    dieFace(ctx, face, shade);
    ctx.restore();
  };
  // The three centres are chosen so that the faces meet at (0, 0): the upper right corner of the
  // left one, for instance, lands at 26 - 26 = 0 and 15 - 30 + 15 = 0.
  side(left, [0.866, 0.5, 0, 1, -26, 15], 0.32);
  side(right, [0.866, -0.5, 0, 1, 26, 15], 0.55);
  side(top, [0.866, 0.5, -0.866, 0.5, 0, -30], 0);
}

const rolling: Effect = {
  width: 170,
  height: 190,
  frames: 12,
  interval: 60,
  draw(ctx, time) {
    // Three hops, each lower than the one before, as the last factor falls to 0.
    const bounce = Math.abs(Math.sin(time * Math.PI * 3)) * (1 - time);
    // The shadow gets narrower while the die is in the air.
    placed(ctx, { y: 62, stretchX: 1 - bounce * 0.3, stretchY: 0.28 }, () =>
      fill(ctx, ellipse(0, 0, 50), withAlpha('#1E0A24', 0.4)),
    );
    const step = Math.floor(time * 11);
    // Two full turns, so the die ends almost upright. The three faces are two apart and thus all
    // even or all odd, while opposite ones add up to 5: two opposites cannot show together.
    placed(ctx, { y: 10 - bounce * 62, turn: time * 720, stretchX: 0.92 }, () =>
      die(ctx, step % 6, (step + 2) % 6, (step + 4) % 6),
    );
  },
};

const rolled: Effect = {
  width: 170,
  height: 190,
  frames: 4,
  interval: 110,
  loops: true,
  dirs: 6,
  // There is a sequence for each of the six directions, and its number arrives here as the face on
  // top.
  draw(ctx, time, face) {
    placed(ctx, { y: 62, stretchX: 1, stretchY: 0.28 }, () =>
      fill(ctx, ellipse(0, 0, 50), withAlpha('#1E0A24', 0.4)),
    );
    shining(ctx, () => glow(ctx, 0, 0, 82, lamp.light, 0.45 + 0.15 * swing(time)));
    // Opposite sides add up to seven, so neither of the others is the top or its opposite.
    const beside = [0, 1, 2, 3, 4, 5].filter((each) => each !== face && each !== 5 - face);
    // The first two of the four left over are never opposite each other: for face 0 they are 1 and
    // 2, whose opposites are 4 and 3.
    placed(ctx, { y: 10 }, () => die(ctx, face, beside[0], beside[1]));
    // A glint on the upper right edge, shown for half of the loop.
    flare(ctx, 34, -46, 22 * Math.max(0, swing(time)), lamp, 1);
  },
};

/** From the effect folder, by file name. */
export const SIGNS: Record<string, Effect> = {
  hd: roundGlow(36),
  yqgx: roundGlow(42),
  task: boxGlow(lamp, 336, 60, 12),
  pass_challenge: boxGlow(lamp, 106, 50, 14),
  pass_automatic: boxGlow(wood, 106, 50, 14),
  quality_5: rareGlow(lamp),
  quality_6: rareGlow(fire),
  yindao: hand,
  click: tap,
  power_up: powerUp,
  power_fire: powerFire,
  starup: starUp,
  levelup: levelUp,
  fight: clash(),
  zdz: clash('战斗中'),
  zhandou: clash('探索中'),
  generals_fury: fury,
  generals_add: appear,
  generals_die: leave,
  map_recruit: find('magic-lamp', ['#F4C868', '#FFF0C0', '#C6402F'], gold),
  map_recruit2: find('scroll-unfurled', ['#FAEED2', '#C6402F', '#F4C868'], lamp),
  map_challenge: find('crossed-swords', ['#CBD8E0', '#F4C868'], fire),
  light: rays,
  clear: cleared,
  search_1: calling,
  search_2: answer,
  ...SEALS,
  shenghun: soulLamp,
  throw_roll: rolling,
  throw_result: rolled,
};
