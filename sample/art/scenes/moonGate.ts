/** The moon gate over the water, where a hero or the player's own figure is looked at. */
import {
  type Context,
  ellipse,
  fill,
  fillBox,
  linear,
  outline,
  placed,
  radial,
  shadowed,
} from '../kit/brush';
import { chanceOf } from '../kit/chance';
import { withAlpha } from '../kit/colour';
import { bough, water } from '../land/ground';
import { distance, hill, mist, range } from '../land/hills';
import { cloud, skyLantern } from '../land/sky';
import { goldRim, scrollHead } from '../parts/ornament';
import type { Picture } from '../picture';

/** The stage of the hero page: the gate's middle at (360, `y`), the jade disc 214 below it. */
export function moonGate(ctx: Context, y: number, height: number) {
  // A fixed seed, so the hills and the water do not change with `y` from one call to the next
  // through any change of stream.
  const chance = chanceOf(8);
  // Everything inside is laid out with the gate's middle at 310, and this shift carries it to `y`.
  // With `y` 470 the shift is 160, and the disc at 524 lands on 684.
  placed(ctx, { y: y - 310 }, () => {
    const sky = linear(ctx, [0, 90, 0, 600], ['#2B4A7A', '#5C86AE', '#BFD3D2', '#F2DDB8']);
    // The top of the box undoes the shift, so the sky begins at the picture's upper edge wherever
    // the gate stands.
    fillBox(ctx, 0, 310 - y, 720, height, sky);
    range(
      ctx,
      chance,
      { left: -40, right: 760, base: 520, height: 300 },
      { ...distance.far, top: '#7FA2C4' },
      { count: 7, cut: 'pillar', fat: 1.2, gold: 0.6, depth: 0.3, fold: 0.6 },
    );
    mist(ctx, 500, 160, 720, '#F6E6C8', 0.8);
    ring(ctx, 360, 310, 196);
    for (const [x, base, tall, width, cut] of [
      [30, 600, 230, 210, 'dome'],
      [700, 600, 260, 220, 'dome'],
      [130, 610, 120, 150, 'dome'],
      [610, 610, 130, 150, 'dome'],
    ] as const)
      hill(ctx, chance, { x, base, height: tall, width }, distance.near, { cut, trees: 4, fade: 0.35 });
    // The water comes after ring and hills because it covers their feet: the ring's centre line
    // reaches down to 506 and the water starts at 500. Its bottom is the picture's height with the
    // shift taken off, 1120 for `y` 470 and height 1280, and never less than 600.
    water(
      ctx,
      chance,
      { top: 500, bottom: Math.max(600, height - y + 310), width: 720 },
      ['#D9EEE4', '#2E6E8C'],
      '#FFFFFF',
    );
    mist(ctx, 500, 70, 720, '#EEF4E4', 0.95);
    jadeDisc(ctx, 360, 524);
    cloud(ctx, 262, 560, 0.95, '#FFF8EA', 1, '#E2A445');
    cloud(ctx, 462, 562, 0.9, '#FFF8EA', 1, '#E2A445');
  });
}

function ring(ctx: Context, x: number, y: number, radius: number) {
  const light = [withAlpha('#FFFBE8', 0.95), withAlpha('#DDF2F2', 0.65), withAlpha('#DDF2F2', 0)];
  fillBox(ctx, x - 280, y - 270, 560, 540, radial(ctx, x, y, 260, light, { from: 40 }));
  // This band is 30 wide under lacquer of 24, so 3 of it shows on either side. The gold lines
  // further down sit on the lacquer's two edges, at 12 outside and 12 inside the radius.
  outline(ctx, ellipse(x, y, radius), withAlpha('#5A2A44', 0.55), 30);
  const lacquer = linear(
    ctx,
    [x - radius, y - radius, x + radius, y + radius],
    ['#8A4A66', '#5A2C50', '#3A1A3C'],
  );
  shadowed(ctx, { colour: 'rgba(20,8,40,.5)', blur: 14, right: 3, down: 6 }, () =>
    outline(ctx, ellipse(x, y, radius), lacquer, 24),
  );
  const gold = goldRim(ctx, x - radius, y - radius, x + radius, y + radius);
  outline(ctx, ellipse(x, y, radius + 12), gold, 3);
  outline(ctx, ellipse(x, y, radius - 12), gold, 2.4);
  // Steps of 11.25 degrees close the circle after 32 scrolls. The extra 90 degrees lay each scroll
  // along the ring: scroll 8 is at the lowest point and is turned by 180.
  for (let scroll = 0; scroll < 32; scroll++) {
    const angle = (scroll * Math.PI) / 16;
    const turn = (angle * 180) / Math.PI + 90;
    placed(ctx, { x: x + Math.cos(angle) * radius, y: y + Math.sin(angle) * radius, turn }, () =>
      scrollHead(ctx, 0.62, withAlpha('#F4CB78', 0.85), 2.4),
    );
  }
}

/** A jade disc 276 wide; whoever is looked at stands on its middle. */
export function jadeDisc(ctx: Context, x: number, y: number) {
  placed(ctx, { x, y }, () => {
    placed(ctx, { stretchX: 1, stretchY: 0.26 }, () => {
      const glow = [withAlpha('#F2FFFF', 0.95), withAlpha('#CFF4F0', 0.5), withAlpha('#BDF0F0', 0)];
      fillBox(ctx, -240, -240, 480, 480, radial(ctx, 0, 0, 230, glow, { from: 10 }));
    });
    const side = linear(ctx, [-138, -4, 110, 43], ['#2E7E86', '#1E4E68']);
    // The disc's thickness is built from a lower ellipse, a box 16 high and the upper face, in
    // that order. The face must follow the lower rim, as it hides that rim's far side except near
    // the two ends.
    shadowed(ctx, { colour: 'rgba(20,30,60,.5)', blur: 14, down: 8 }, () =>
      fill(ctx, ellipse(0, 16, 138, 27), side),
    );
    fillBox(ctx, -138, 0, 276, 16, side);
    outline(ctx, ellipse(0, 16, 138, 27), goldRim(ctx, -138, -27, 138, 27), 2.6);
    fill(ctx, ellipse(0, 0, 138, 27), linear(ctx, [-138, -20, 110, 27], ['#F8F2DC', '#BFE6D2', '#5FB0A4']));
    outline(ctx, ellipse(0, 0, 138, 27), goldRim(ctx, -138, -27, 138, 27), 2.6);
    outline(ctx, ellipse(0, 0, 112, 21), withAlpha('#2E7E86', 0.7), 1.6);
  });
}

/** Where a hero stands away from the gate: a jade disc on two clouds. */
export const cloudStand: Picture = {
  width: 480,
  height: 160,
  draw: (ctx, { width }) =>
    placed(ctx, { stretchX: width / 480 }, () => {
      // The clouds come after the disc and keep the sideways offsets from it that they have in
      // `moonGate`, 98 to the left and 102 to the right.
      jadeDisc(ctx, 240, 64);
      cloud(ctx, 142, 102, 0.95, '#FFF8EA', 1, '#E2A445');
      cloud(ctx, 342, 104, 0.9, '#FFF8EA', 1, '#E2A445');
    }),
};

/** The whole screen with the gate's middle at `y`; its foot darkens under the controls. */
export const moonGateScreen = (y = 470): Picture => ({
  width: 720,
  height: 1280,
  draw: (ctx) => {
    moonGate(ctx, y, 1280);
    const dusk = [withAlpha('#1A1A40', 0), withAlpha('#1E1234', 0.85)];
    // Starts 290 under the gate's middle and ends at 1280 for any `y` below 990. With `y` 470 it
    // begins at 760, while the disc's lower edge is at 727, so the disc stays clear of the dusk.
    fillBox(ctx, 0, y + 290, 720, 990 - y, linear(ctx, [0, y + 290, 0, 1280], dusk));
    fillBox(
      ctx,
      0,
      0,
      720,
      160,
      linear(ctx, [0, 0, 0, 160], [withAlpha('#141C3E', 0.5), withAlpha('#141C3E', 0)]),
    );
    cloud(ctx, 120, y - 300, 1, '#E6EEF2', 0.8);
    cloud(ctx, 610, y - 236, 0.9, '#E6EEF2', 0.8);
    // The second number is a height above the gate's middle, so the lanterns move with the gate;
    // the boughs below are fixed to the top of the screen.
    for (const [x, above, scale] of [
      [70, 190, 0.8],
      [640, 330, 0.6],
      [170, 400, 0.45],
      [560, 420, 0.9],
      [60, 40, 0.5],
      [676, 110, 0.7],
    ])
      skyLantern(ctx, x, y - above, scale);
    bough(ctx, -16, -6, 1.15, 1, chanceOf(4));
    bough(ctx, 736, 26, 1, -1, chanceOf(9));
  },
});
