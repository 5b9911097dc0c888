/** Effects of fights and the world: crossed swords, rage, figures that come and go, drops on the map. */
import {
  type Context,
  ellipse,
  fill,
  GOLD,
  line,
  paint,
  placed,
  roundedBox,
  STEEL,
} from '../../art/kit/brush';
import { mix, withAlpha } from '../../art/kit/colour';
import { write } from '../../art/kit/text';
import { icon } from '../../art/parts/icon';
import { radians, smoothStep } from '../../figures/rig/geometry';
import type { Effect } from '../effect';
import {
  burst,
  fading,
  flames,
  flare,
  glow,
  STUFF,
  type Stuff,
  shining,
  struck,
  swing,
  wave,
} from '../light';
import { rise } from './growth';

/**
 * Draws fight and map effects from a time between 0 and 1, stacking shapes from back to front.
 * Flat circles squeezed vertically become shadows or rings on the ground, and circles squeezed
 * sideways become columns of light. Some effects are fixed records, while the captioned swords and
 * the map find are built by functions whose arguments stay captured for every later draw. One-shot
 * effects stagger their parts by shifting or remapping time; looping ones have to end as they
 * began.
 */
const { lamp, gold, fire } = STUFF;

/**
 * The sword stands upright with its tip at -48 and its grip ending at 38, so turning about the
 * origin crosses two of them low on the blade. The guard is painted after the blade to cover its
 * foot.
 */
function sword(ctx: Context) {
  paint(ctx, 'M-6 16L-7-34L0-48L7-34L6 16Z', STEEL, { light: 0.65, contour: 1.8 });
  line(ctx, 'M0-38V12', '#7C8EA0', 1.6);
  paint(ctx, 'M-17 14C-8 10 8 10 17 14C10 22-10 22-17 14Z', GOLD, { contour: 1.6 });
  paint(ctx, roundedBox(-4, 20, 8, 18, 3), '#5A2A34', { contour: 1.6 });
}

/**
 * A caption adds 16 to the height and lifts the swords by the same 16 to make room. An empty
 * string counts as no caption.
 */
export const clash = (caption?: string): Effect => ({
  width: 130,
  height: caption ? 126 : 110,
  frames: 12,
  interval: 70,
  loops: true,
  draw(ctx, time) {
    // Negative swings are cut to 0 and the rest is cubed, so the beat is a short, sharp peak: a
    // swing of 0.5 gives only 0.125. At a full beat the swords close from 4 units off centre to 0
    // and from 42 to 35 degrees.
    const beat = Math.max(0, swing(time)) ** 3;
    const y = caption ? -16 : 0;
    shining(ctx, () => glow(ctx, 0, y, 50, fire.light, 0.45 + 0.4 * beat));
    for (const side of [-1, 1])
      placed(ctx, { x: side * (4 - 4 * beat), y: y + 8, turn: side * (42 - 7 * beat), stretchX: 0.92 }, () =>
        sword(ctx),
      );
    flare(ctx, 0, y - 6, 30 * beat, lamp, beat);
    if (caption) write(ctx, caption, 0, 44, 22, '#FFF6E0', { align: 'center', stroke: '#7A1F2A' });
  },
});

/** Rage is full: fire behind the bars of a card. */
export const fury: Effect = {
  width: 150,
  height: 76,
  frames: 12,
  interval: 70,
  loops: true,
  pivot: [0, 14],
  draw(ctx, time) {
    placed(ctx, { y: 22 }, () => flames(ctx, fire, time, 118, 46, 6));
    rise(ctx, fire, 8, 7, time, 110, 56, 26);
  },
};

/** Somebody steps out of the light. */
export const appear: Effect = {
  width: 150,
  height: 230,
  frames: 12,
  interval: 55,
  pivot: [0, 88],
  density: 0.7,
  draw(ctx, time) {
    // Strength climbs to full by time 0.2, while the fading factor takes it down again later.
    const strength = Math.min(1, time * 5) * fading(time, 0.6);
    placed(ctx, { y: 84, stretchX: 1, stretchY: 0.32 }, () =>
      wave(ctx, 14 + 50 * struck(time, 0.6), 6, lamp, strength),
    );
    // Round glows are squeezed into a column that widens with time. The added 0.02 keeps the
    // horizontal scale above zero when struck gives 0.
    placed(ctx, { y: -6, stretchX: 0.4 * struck(time, 0.3) + 0.02, stretchY: 1 }, () =>
      shining(ctx, () => {
        glow(ctx, 0, 0, 112, lamp.light, strength);
        glow(ctx, 0, 0, 70, lamp.core, strength);
      }),
    );
    burst(ctx, gold, 6, 18, time - 0.15, { reach: 90, from: 190, to: 350, weight: 30 });
  },
};

/** A defeated fighter vanishes and leaves a little lamp behind. */
export const leave: Effect = {
  width: 150,
  height: 190,
  frames: 14,
  interval: 70,
  pivot: [0, 74],
  draw(ctx, time) {
    // Drives the shadow, the lamp's opacity and its 12-unit descent together, so the lamp settles
    // exactly as it becomes solid.
    const arrives = smoothStep(0.3, 0.6, time);
    placed(ctx, { y: 72, stretchX: 1, stretchY: 0.3 }, () =>
      fill(ctx, ellipse(0, 0, 30), withAlpha('#1E0A24', 0.4 * arrives)),
    );
    // The saved state confines the reduced opacity to the lamp; without the restore, the puffs and
    // the soul would be dimmed too.
    ctx.save();
    ctx.globalAlpha = arrives;
    placed(ctx, { y: 66 - 12 * (1 - arrives) }, () => {
      paint(ctx, 'M-20 0H20L16 8H-16Z', '#8A7A8C');
      paint(ctx, 'M-12-28H12V0H-12Z', '#A898A6');
      fill(ctx, roundedBox(-7, -23, 14, 18, 3), mix('#5A4660', '#FFB25A', 0.35 * fading(time, 0.7)));
      paint(ctx, 'M-24-28C-10-34-6-40 0-46C6-40 10-34 24-28C12-24-12-24-24-28Z', '#8A7A8C');
    });
    ctx.restore();
    for (let puff = 0; puff < 9; puff++) {
      const angle = radians(puff * 40 + 10);
      const far = 14 + 42 * struck(time, 0.8);
      // Size varies by puff number rather than by chance, so a puff keeps its proportions from
      // frame to frame.
      const size = 24 * (0.7 + 0.3 * Math.sin(puff * 3)) * (0.5 + struck(time, 0.5) * 0.7);
      const alpha = 0.75 * fading(time, 0.1, 0.7);
      if (alpha > 0)
        fill(
          ctx,
          ellipse(Math.cos(angle) * far, 24 + Math.sin(angle) * far * 0.7 - time * 30, size),
          withAlpha('#F6E8D8', alpha),
        );
    }
    const soul = smoothStep(0.15, 0.95, time);
    // The soul sways while climbing from 20 to -80. Capping soul at 1 keeps the sine from going
    // negative, since a negative number to the power 0.6 is NaN.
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

/** Something to find on the map: it floats above a ring of light. */
export const find = (name: string, colours: string[], stuff: Stuff): Effect => ({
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
      // This ring spreads from 34 to 54 while its width and strength fall to 0, so its jump back
      // at the loop's seam is not seen.
      wave(ctx, 34 + 20 * time, 3 * (1 - time), stuff, 1 - time);
    });
    placed(ctx, { y: -8, stretchX: 0.34, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 64, stuff.light, 0.55)),
    );
    icon(ctx, name, 0, -10 + 5 * swing(time), 70, colours);
    rise(ctx, stuff, 3, 8, time, 80, 100, 46);
  },
});
