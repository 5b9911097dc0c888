/** The typefaces of the pictures. They come with the packages, so that every machine builds the same pictures. */
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { GlobalFonts } from '@napi-rs/canvas';

const require = createRequire(import.meta.url);

/** Each weight is a family of its own: asked for a weight, the canvas doesn't always choose the right file. */
function register(name: string, weight: number, family: string) {
  const folder = dirname(require.resolve(`@fontsource/${name}/package.json`));
  const file = join(folder, 'files', `${name}-chinese-simplified-${weight}-normal.woff2`);
  GlobalFonts.registerFromPath(file, family);
}

register('ma-shan-zheng', 400, 'Art Brush');
register('zcool-xiaowei', 400, 'Art Title');
register('noto-sans-sc', 400, 'Art Body');
register('noto-sans-sc', 700, 'Art Bold');

/** CSS fonts without their size. */
export const font = {
  /** Seals, faction marks, heads of damage numbers. */
  brush: { family: 'Art Brush', weight: 400 },
  /** Titles, headings, power and damage: a light face that the canvas thickens. */
  title: { family: 'Art Title', weight: 700 },
  /** Captions and values; the device's own Chinese face looks like it. */
  bold: { family: 'Art Bold', weight: 700 },
  body: { family: 'Art Body', weight: 400 },
} as const;

/** The title face as it is. Thickened it fills the gaps that tell 木 from 水. */
const clearTitle = { family: 'Art Title', weight: 400 } as const;

export type Font = (typeof font)[keyof typeof font] | typeof clearTitle;

/** Below this size even its own strokes run together. */
const LEAST_TITLE = 32;

/** For titles and headings, by their size. */
export const titleFace = (size: number): Font => (size < LEAST_TITLE ? font.bold : clearTitle);
