/** Eyes and mouths of monsters: every build puts them where its head is. */
import { ellipse, fill, line, paint, placed } from '../../art/kit/brush';
import { contourOf, darken, mix } from '../../art/kit/colour';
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

function paintEyes(ctx: Ctx, { eyes, iris, skin, hollow, brow = 'calm' }: Features, mood: Mood) {
  const dark = contourOf(skin);
  eyes.forEach(([x, y, size], index) => {
    const grown = mood === 'wide' ? size * 1.12 : size;
    if (hollow) {
      fill(ctx, ellipse(x, y, grown, grown * 1.1), INK);
      fill(ctx, ellipse(x + 1, y + 1, grown * 0.62, grown * 0.7), iris);
      fill(ctx, ellipse(x, y - grown * 0.1, grown * 0.3, grown * 0.34), '#FFFBE4');
    } else {
      paint(ctx, ellipse(x, y, grown, grown * 1.08), '#FFF8E6', {
        contour: 1.7,
        contourColour: dark,
        shade: 0.4,
      });
      const irisX = x + size * 0.2;
      fill(ctx, ellipse(irisX, y + size * 0.06, size * 0.68, size * 0.76), darken(iris, 0.35));
      fill(ctx, ellipse(irisX, y + size * 0.2, size * 0.58, size * 0.56), iris);
      fill(ctx, ellipse(irisX, y + size * 0.04, size * 0.36, size * 0.46), INK);
      fill(ctx, ellipse(x - size * 0.06, y - size * 0.3, size * 0.22), '#fff');
      fill(ctx, ellipse(x + size * 0.42, y + size * 0.36, size * 0.1), '#fff');
    }
    if (brow === 'none') return;
    // Brows slope towards the nose, which lies between the eyes.
    const inwards = eyes.length > 1 && index === 0 ? 1 : -1;
    const slope = mood === 'fierce' ? 0.55 : brow === 'stern' ? 0.34 : mood === 'wide' ? -0.2 : -0.05;
    const top = y - size * (mood === 'fierce' ? 1.05 : 1.35);
    const [outer, inner] = [x - inwards * size * 1.05, x + inwards * size * 0.95];
    line(
      ctx,
      `M${outer} ${top - slope * size * 0.4}Q${x} ${top - size * 0.24} ${inner} ${top + slope * size}`,
      mix(dark, INK, 0.35),
      Math.max(3, size * 0.27),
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
