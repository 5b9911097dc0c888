/** Words that are part of a picture: round candy letters with a thick rim. */
import { createRequire } from 'node:module';
import { dirname, join } from 'node:path';
import { GlobalFonts } from '@napi-rs/canvas';
import { at, type Context } from './brush';

/**
 * The font files are found through the resolved place of the package's own package.json, so no
 * install path has to be written here.
 */
const folder = dirname(createRequire(import.meta.url).resolve('@fontsource/zcool-kuaile/package.json'));
// Runs once, on import; the name given here must match the one in ctx.font below.
GlobalFonts.registerFromPath(join(folder, 'files/zcool-kuaile-chinese-simplified-400-normal.woff2'), 'Candy');

export interface Letters {
  size: number;
  top?: string;
  bottom?: string;
  rim?: string;
  /** How far the letters dance up and down, and lean. */
  dance?: number;
  gap?: number;
}

/** Writes a word about a middle point. */
export function letters(ctx: Context, word: string, x: number, y: number, look: Letters) {
  const { size, top = '#fff3a8', bottom = '#ff9d2e', rim = '#8a3b2c', dance = 0, gap = 1 } = look;
  ctx.font = `${size}px Candy`;
  ctx.textAlign = 'center';
  ctx.textBaseline = 'middle';
  ctx.lineJoin = 'round';
  const step = size * gap;
  // The places are worked out once, so that all passes land exactly on each other. Four letters at
  // size 94 and gap 0.98 have a step of 92.12 and stand at -138.18, -46.06, 46.06 and 138.18 from
  // x.
  const places = [...word].map((letter, index) => ({
    letter,
    x: x + (index - (word.length - 1) / 2) * step,
    y: y + (index % 2 ? dance : -dance),
    turn: (index % 2 ? 1 : -1) * dance * 0.008,
  }));
  // A pass goes through the whole word before the next begins; otherwise the thick rim of one
  // letter would cover the face of its neighbour.
  const each = (draw: (letter: string) => void) => {
    for (const place of places) at(ctx, place.x, place.y, () => draw(place.letter), { turn: place.turn });
  };
  each((letter) => {
    ctx.strokeStyle = 'rgba(70,30,60,.28)';
    ctx.lineWidth = size * 0.24;
    ctx.strokeText(letter, 0, size * 0.09);
  });
  // At size 94 this stroke is 23.5 wide and the rim after it 14.1, which leaves 4.7 of white
  // outside the rim.
  each((letter) => {
    ctx.strokeStyle = '#ffffff';
    ctx.lineWidth = size * 0.25;
    ctx.strokeText(letter, 0, 0);
  });
  each((letter) => {
    ctx.strokeStyle = rim;
    ctx.lineWidth = size * 0.15;
    ctx.strokeText(letter, 0, 0);
    ctx.strokeText(letter, 0, size * 0.035);
  });
  each((letter) => {
    const gradient = ctx.createLinearGradient(0, -size * 0.45, 0, size * 0.45);
    gradient.addColorStop(0, top);
    gradient.addColorStop(0.5, bottom);
    gradient.addColorStop(1, bottom);
    ctx.strokeStyle = gradient;
    ctx.lineWidth = size * 0.045;
    ctx.strokeText(letter, 0, 0);
    ctx.fillStyle = gradient;
    ctx.fillText(letter, 0, 0);
  });
}
