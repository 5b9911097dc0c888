/** The effects of buffs on a fighter's card: played once when the buff is applied, or looped while it lasts. */
import { type Context, ellipse, fill, paint, placed } from '../art/kit/brush';
import { darken, lighten, withAlpha } from '../art/kit/colour';
import { icon } from '../art/parts/icon';
import { radians } from '../figures/rig/geometry';
import type { Effect } from './effect';
import { beam, fading, flames, flare, glow, motes, STUFF, type Stuff, shining, struck, wave } from './light';

/**
 * A good buff travels up and a bad one down, which matters for the effect that plays once. `point`
 * is read for a buff that stays and has no influence otherwise.
 */
export interface Buff {
  icon: string;
  tint: string;
  good: boolean;
  /** `0` at the feet, `1` at the body, `4` above the head. */
  point: string;
  stays: boolean;
}

/**
 * Lightens the one tint into three tones of light. The particle is inherited from the lamp, so a
 * caller that wants another one has to replace `mote`.
 */
const stuffOf = (tint: string): Stuff => ({
  ...STUFF.lamp,
  core: lighten(tint, 0.85),
  light: lighten(tint, 0.25),
  deep: tint,
});

/**
 * A staying buff with a point other than '4' or '0' ends in `held`, '1' included.
 */
export function buffEffect(buff: Buff): Effect {
  if (!buff.stays) return arriving(buff);
  return buff.point === '4' ? circling(buff) : buff.point === '0' ? around(buff) : held(buff);
}

/** The icon rises for a buff and sinks for a debuff. */
const arriving = ({ icon: name, tint, good }: Buff): Effect => ({
  width: 120,
  height: 170,
  frames: 13,
  interval: 60,
  draw(ctx, time) {
    const stuff = stuffOf(tint);
    // Full strength is reached at time 0.2 and starts to fade at 0.7. The first of the 13 frames
    // has time 0.7 / 13.3 = 0.05, so it already shows a quarter of it.
    const strength = Math.min(1, time * 5) * fading(time, 0.7);
    const way = good ? -1 : 1;
    placed(ctx, { stretchX: 0.5, stretchY: 1 }, () =>
      shining(ctx, () => glow(ctx, 0, 0, 82, tint, 0.7 * strength)),
    );
    // Two chevrons, the second a fifth of the time later. The first has finished at 0.8, and the
    // cap on `life` keeps its sine from turning negative after that.
    for (const lag of [0, 0.2]) {
      const life = Math.max(0, time - lag) / 0.8;
      // For a buff `way` is -1: y runs from 50 up to -60 and the chevron points up. For a debuff
      // it runs from -50 to 60 and the chevron is flipped.
      placed(ctx, { y: way * (-50 + life * 110), stretchX: 1, stretchY: -way }, () =>
        beam(ctx, 'M-26 12L0-10L26 12', stuff, 5, Math.sin(Math.PI * Math.min(1, life)) * strength),
      );
    }
    // Set after the chevrons, because their beams already contain `strength` and would be dimmed
    // twice.
    ctx.globalAlpha = strength;
    icon(ctx, name, 0, way * (-18 + 26 * struck(time, 0.6)), 52 * (0.6 + 0.4 * struck(time, 0.3)), [
      tint,
      lighten(tint, 0.5),
    ]);
  },
});

/** Small signs that circle above a dizzy head. */
const circling = ({ icon: name, tint }: Buff): Effect => ({
  width: 110,
  height: 60,
  frames: 12,
  interval: 80,
  loops: true,
  draw(ctx, time) {
    const stuff = stuffOf(tint);
    placed(ctx, { stretchX: 1, stretchY: 0.34 }, () => wave(ctx, 38, 2, stuff, 0.55));
    const signs = [0, 1, 2].map((sign) => {
      // The three signs stand 120 degrees apart and move a third of a round per loop, so each ends
      // where its neighbour began and the loop closes unseen.
      const angle = radians((sign / 3 + time / 3) * 360);
      return { x: Math.cos(angle) * 38, y: Math.sin(angle) * 12 };
    });
    // Those in front hide those behind.
    for (const { x, y } of signs.sort((one, other) => one.y - other.y))
      icon(ctx, name, x, y, 20 + y * 0.25, [tint, lighten(tint, 0.5)]);
  },
});

/** Something that burns, bubbles or grows around the feet, or shields all above them. */
const around = ({ icon: name, tint, good }: Buff): Effect => ({
  width: 140,
  height: 150,
  frames: 12,
  interval: 80,
  loops: true,
  pivot: [0, 40],
  draw(ctx, time) {
    // The icon's name picks the material: fire, poison with bubbles, or plain light in the tint.
    // 'aura' adds the dome.
    const burns = name === 'small-fire';
    const stuff = burns
      ? STUFF.fire
      : name === 'poison-bottle'
        ? { ...stuffOf(tint), mote: bubble(tint) }
        : stuffOf(tint);
    placed(ctx, { y: 50, stretchX: 1, stretchY: 0.32 }, () => {
      shining(ctx, () => glow(ctx, 0, 0, 62, tint, 0.8));
      wave(ctx, 50 + 3 * Math.sin(time * 2 * Math.PI), 3, stuff, 0.8);
    });
    if (name === 'aura') dome(ctx, tint, time);
    if (burns) placed(ctx, { y: 60 }, () => flames(ctx, stuff, time, 116, 74, 7));
    motes(ctx, stuff, 7, burns ? 8 : 15, (chance) => {
      const [start, offset, grown] = [chance(), chance(), chance()];
      // Each particle starts at its own offset and begins again at the feet after reaching the
      // top. Its alpha is 0 at both ends, which hides the jump.
      const life = (time + offset) % 1;
      return {
        x: Math.cos(start * 6.28) * 46 + Math.sin(life * 6 + start * 9) * 5,
        y: 50 + Math.sin(start * 6.28) * 14 - life * (good || burns ? 100 : 70),
        turn: -90,
        size: 0.45 + grown * 0.6,
        alpha: Math.sin(Math.PI * life) ** 0.8,
      };
    });
  },
});

/**
 * Returns a painter that fits `mote`, with the tint bound in.
 */
const bubble = (tint: string) => (ctx: Context) => {
  paint(ctx, ellipse(0, 0, 8), lighten(tint, 0.25), { contour: 1.2 });
  fill(ctx, ellipse(2.6, -2.6, 2.4), '#F4FFE6');
};

const DOME = 'M-56 52C-60-86 60-86 56 52Q0 72-56 52Z';

function dome(ctx: Context, tint: string, time: number) {
  // One whole period per loop, from 0 to 1 and back, so that the last frame leads on to the first.
  const pulse = 0.5 + 0.5 * Math.sin(time * 2 * Math.PI);
  fill(ctx, DOME, withAlpha(tint, 0.16 + 0.06 * pulse));
  beam(ctx, DOME, stuffOf(tint), 3, 0.6 + 0.3 * pulse);
  beam(ctx, 'M-36-8C-32-30-20-42-6-46', stuffOf(tint), 4, 0.8);
}

/** A thin shell of light with the sign on it. */
const held = ({ icon: name, tint }: Buff): Effect => ({
  width: 130,
  height: 150,
  frames: 12,
  interval: 80,
  loops: true,
  draw(ctx, time) {
    const stuff = stuffOf(tint);
    const pulse = 0.5 + 0.5 * Math.sin(time * 2 * Math.PI);
    const shell = ellipse(0, 0, 54 + pulse * 2, 64 + pulse * 2);
    fill(ctx, shell, withAlpha(tint, 0.1 + 0.05 * pulse));
    beam(ctx, shell, stuff, 2.4, 0.5 + 0.3 * pulse);
    placed(ctx, { x: 40, y: 40 }, () => {
      paint(ctx, ellipse(0, 0, 15), darken(tint, 0.4), { contour: 1.4 });
      icon(ctx, name, 0, 0, 20, [lighten(tint, 0.3)]);
    });
    // The spark goes round once per loop, along the shell at its smallest size.
    const angle = radians(time * 360);
    flare(ctx, Math.cos(angle) * 54, Math.sin(angle) * 64, 18, stuff, 0.9);
  },
});
