/** Writing on the canvas. */
const FAMILY = 'mainfont, Helvetica, Verdana';

export function useFont(context: CanvasRenderingContext2D, size: number, align: CanvasTextAlign = 'left') {
  context.font = `${size}px ${FAMILY}`;
  context.textAlign = align;
  context.textBaseline = 'alphabetic';
}

/** White with a black copy below it, readable on any background. */
export function shadowedText(
  context: CanvasRenderingContext2D,
  text: string | number,
  x: number,
  y: number,
  color = '#fff',
) {
  const written = String(text);
  context.fillStyle = '#000';
  context.fillText(written, x + 2, y + 2);
  context.fillStyle = color;
  context.fillText(written, x, y);
}
