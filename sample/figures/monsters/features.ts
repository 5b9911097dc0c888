/** Eyes and mouths of monsters: every build puts them where its head is. */
import { ellipse, fill, line, paint, placed, within } from '../../art/kit/brush';
import { contourOf, darken, lighten, mix, withAlpha } from '../../art/kit/colour';
import type { Ctx, Painter } from '../rig/types';

export interface Features {
  /** Middle and size of each eye, the far one smaller. */
  eyes: [x: number, y: number, size: number][];
  iris: string;
  /** Of the skin around: lids, brows and lips follow from it. */
  skin: string;
  /** Middle and width. */
  mouth?: [x: number, y: number, width: number];
  /** `fangs` point up out of the closed mouth, `buck` teeth hang over the lip. */
  teeth?: 'fangs' | 'buck' | 'none';
  /** Glowing holes instead of eyes, for what has no face of its own. */
  hollow?: boolean;
  /** Sleepy or stern by nature. */
  brow?: 'calm' | 'stern' | 'none';
}

type Mood = 'open' | 'fierce' | 'wide';
const INK = '#2A0F20';

/** An eye one unit wide, its inner corner to the right, under a heavy upper lid. */
const EYE = 'M-1.12-.3C-.7-.92 .35-.94 1.04 .3C.7 .86-.3 .98-.78 .5C-.96 .28-1.06 .02-1.12-.3Z';
const LID = 'M-1.24-.42L-1.12-.3C-.7-.92 .35-.94 1.04 .3';
const ROUND_EYE = 'M-1.04-.06C-.84-.98 .62-1.08 1.02 .12C.8 .96-.3 1.08-.74 .66C-.94 .46-1.02 .22-1.04-.06Z';
const ROUND_LID = 'M-1.1-.1L-1.04-.06C-.84-.98 .62-1.08 1.02 .12';

/** Narrow and slanting where it is stern or angry, else open and round. */
function paintEye(ctx: Ctx, iris: string, dark: string, wide: boolean) {
  const shape = wide ? ROUND_EYE : EYE;
  fill(ctx, shape, '#FFF4DC');
  within(ctx, shape, () => {
    fill(ctx, ellipse(0.1, 0.02, 0.7, 0.82), darken(iris, 0.45));
    fill(ctx, ellipse(0.1, 0.16, 0.58, 0.64), iris);
    fill(ctx, ellipse(0.1, 0.4, 0.36, 0.3), lighten(iris, 0.5));
    fill(ctx, ellipse(0.1, 0.02, wide ? 0.34 : 0.22, 0.5), INK);
    fill(ctx, 'M-1.4-1.2H1.4V-.2C.6-.62-.6-.66-1.4-.1Z', withAlpha(dark, 0.45));
  });
  line(ctx, shape, mix(dark, INK, 0.5), 0.13);
  line(ctx, wide ? ROUND_LID : LID, INK, 0.25);
}

function paintEyes(ctx: Ctx, { eyes, iris, skin, hollow, brow = 'calm' }: Features, mood: Mood) {
  const dark = contourOf(skin);
  eyes.forEach(([x, y, size], index) => {
    const grown = mood === 'wide' ? size * 1.12 : size;
    // Inner corners point at the nose, which lies between two eyes and ahead of a single one.
    const inwards = index === 0 ? 1 : -1;
    if (hollow) {
      fill(ctx, ellipse(x, y, grown, grown * 1.1), INK);
      fill(ctx, ellipse(x + 1, y + 1, grown * 0.62, grown * 0.7), iris);
      fill(ctx, ellipse(x, y - grown * 0.1, grown * 0.3, grown * 0.34), '#FFFBE4');
    } else {
      const wide = mood === 'wide' || (mood === 'open' && brow !== 'stern');
      const scale = grown;
      placed(ctx, { x, y, stretchX: inwards * scale, stretchY: scale }, () =>
        paintEye(ctx, iris, dark, wide),
      );
      fill(ctx, ellipse(x - size * 0.14, y - size * 0.24, size * 0.21), '#fff');
      fill(ctx, ellipse(x + size * 0.36, y + size * 0.34, size * 0.1), '#fff');
    }
    if (brow === 'none') return;
    const slope = mood === 'fierce' ? 0.5 : brow === 'stern' ? 0.36 : mood === 'wide' ? -0.2 : -0.05;
    placed(
      ctx,
      { x, y: y - size * (mood === 'fierce' ? 1.3 : 1.5), stretchX: inwards * size, stretchY: size },
      () =>
        fill(
          ctx,
          `M-1.3 ${-slope * 0.7}C-.6-.4 .5 ${slope - 0.5} 1.14 ${slope}C.5 ${slope - 0.08}-.5-.02-1.3 ${-slope * 0.7}Z`,
          mix(dark, INK, 0.4),
        ),
    );
  });
}

const lidded =
  ({ eyes, skin, hollow, iris }: Features, shape: (size: number) => string): Painter =>
  (ctx) => {
    eyes.forEach(([x, y, size], index) => {
      placed(ctx, { x, y, stretchX: index && eyes.length > 1 ? -1 : 1, stretchY: 1 }, () =>
        line(ctx, shape(size), hollow ? iris : mix(contourOf(skin), INK, 0.5), Math.max(3, size * 0.24)),
      );
    });
  };

/** Every mood that any build's movements may ask for. */
export const eyesShown = (features: Features): Record<string, Painter> => ({
  open: (ctx) => paintEyes(ctx, features, 'open'),
  fierce: (ctx) => paintEyes(ctx, features, 'fierce'),
  wide: (ctx) => paintEyes(ctx, features, 'wide'),
  shut: lidded(features, (size) => `M${-size} 0Q0 ${size * 0.7} ${size} 0`),
  hurt: lidded(features, (size) => `M${-size} ${-size * 0.7}L${size * 0.8} 0L${-size} ${size * 0.7}`),
});

function paintTeeth(ctx: Ctx, { teeth = 'none' }: Features, width: number, open: number) {
  const tooth = (x: number, from: number, to: number, half: number) =>
    paint(ctx, `M${x - half} ${from}L${x} ${to}L${x + half} ${from}Z`, '#FFFBEA', { contour: 1, shade: 0 });
  if (teeth === 'fangs') {
    tooth(-width * 0.3, 4 + open, -9, 4.5);
    tooth(width * 0.3, 4 + open, -9, 4.5);
  } else if (teeth === 'buck') {
    for (const x of [-3.6, 3.6])
      paint(ctx, `M${x - 3.4}-1H${x + 3.4}V9Q${x} 12 ${x - 3.4} 9Z`, '#FFFBEA', { contour: 1.1, shade: 0 });
  }
}

export function mouthsShown(features: Features): Record<string, Painter> {
  const { mouth: [x, y, width] = [0, 0, 0], skin } = features;
  const lip = mix(contourOf(skin), '#6A1A2A', 0.4);
  const at =
    (draw: (ctx: Ctx) => void): Painter =>
    (ctx) =>
      width && placed(ctx, { x, y }, draw);
  const half = width / 2;
  const wide = at((ctx) => {
    paint(
      ctx,
      `M${-half}-3Q0 2 ${half}-3Q${half * 1.05} ${half * 1.1} 0 ${half * 1.15}Q${-half * 1.05} ${half * 1.1} ${-half}-3Z`,
      '#6A1A2A',
      {
        contour: 1.6,
        contourColour: lip,
        lit: 0,
      },
    );
    fill(ctx, ellipse(0, half * 0.8, half * 0.5, half * 0.26), '#E8766C');
    paintTeeth(ctx, features, width, 0);
  });
  return {
    rest: at((ctx) => {
      line(ctx, `M${-half}-3Q${-half * 0.4} 5 0 3Q${half * 0.4} 5 ${half}-4`, lip, 2.8);
      paintTeeth(ctx, features, width, 0);
    }),
    shout: wide,
    bite: wide,
    hurt: at((ctx) => line(ctx, `M${-half} 4Q${-half * 0.5}-6 0 2Q${half * 0.5} 8 ${half}-2`, lip, 3)),
  };
}

/** Only the pictures that a build's movements show: each takes room on the page. */
export const only = (pictures: Record<string, Painter>, ...names: string[]) =>
  Object.fromEntries(names.map((name) => [name, pictures[name]]));
