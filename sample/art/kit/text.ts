/** Text on pictures: always with a dark stroke, a sixth of its size wide, unless it lies on parchment. */
import { type Context, linear, type Paint } from './brush';
import { type Font, font, titleFace } from './fonts';

export interface TextLook {
  face?: Font;
  align?: 'left' | 'center' | 'right';
  /** Colour and width of the stroke around the letters. */
  stroke?: string | CanvasGradient;
  strokeWidth?: number;
  /** Space between letters. */
  spread?: number;
}

function setFont(ctx: Context, size: number, face: Font) {
  ctx.font = `${face.weight} ${size}px "${face.family}"`;
}

/** Writes a line whose middle lies at `y`. */
export function write(
  ctx: Context,
  text: string,
  x: number,
  y: number,
  size: number,
  colour: Paint,
  {
    face = font.bold,
    align = 'left',
    stroke,
    strokeWidth = Math.max(3, size * 0.17),
    spread = 0,
  }: TextLook = {},
) {
  ctx.save();
  setFont(ctx, size, face);
  ctx.textBaseline = 'middle';
  ctx.textAlign = align;
  ctx.lineJoin = 'round';
  ctx.letterSpacing = `${spread}px`;
  if (stroke) {
    ctx.lineWidth = strokeWidth;
    ctx.strokeStyle = stroke;
    ctx.strokeText(text, x, y);
  }
  ctx.fillStyle = colour;
  ctx.fillText(text, x, y);
  ctx.restore();
}

export function widthOf(
  ctx: Context,
  text: string,
  size: number,
  face: Font = font.bold,
  spread = 0,
): number {
  ctx.save();
  setFont(ctx, size, face);
  ctx.letterSpacing = `${spread}px`;
  const { width } = ctx.measureText(text);
  ctx.restore();
  return width;
}

/** The gold letters of titles and power numbers. */
export function writeGold(
  ctx: Context,
  text: string,
  x: number,
  y: number,
  size: number,
  { stroke = '#3A1526', strokeWidth = size * 0.2, face = titleFace(size), ...look }: TextLook = {},
) {
  const gold = linear(ctx, [0, y - size / 2, 0, y + size / 2], ['#FFFBE6', '#FFE49A', '#F0AE3E', '#C97A22']);
  write(ctx, text, x, y, size, gold, { face, stroke, strokeWidth, ...look });
  // The title face is thin: a little gold around it keeps it bright on a phone, and its gaps open.
  if (face !== font.bold)
    write(ctx, text, x, y, size, gold, { face, ...look, stroke: gold, strokeWidth: size * 0.03 });
}
