/** Small geometry that drawing, buttons and collisions share. */
export interface Box {
  x: number;
  y: number;
  w: number;
  h: number;
}

/** Whether two boxes overlap; boxes that only touch don't. */
export function aabbCheck(a: Box, b: Box): boolean {
  return a.x + a.w > b.x && a.x < b.x + b.w && a.y + a.h > b.y && a.y < b.y + b.h;
}

/** Adds one half and cuts towards zero, the quickest way to a whole pixel: 2.5 becomes 3, -2.7 becomes -2. */
export function bitwiseRound(value: number): number {
  return (value + 0.5) | 0;
}

/** Fills or strokes a rectangle with round corners, in the context's current colours. */
export function roundRect(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  w: number,
  h: number,
  r = 5,
  fill = false,
  stroke = true,
) {
  context.beginPath();
  context.moveTo(x + r, y);
  context.lineTo(x + w - r, y);
  context.quadraticCurveTo(x + w, y, x + w, y + r);
  context.lineTo(x + w, y + h - r);
  context.quadraticCurveTo(x + w, y + h, x + w - r, y + h);
  context.lineTo(x + r, y + h);
  context.quadraticCurveTo(x, y + h, x, y + h - r);
  context.lineTo(x, y + r);
  context.quadraticCurveTo(x, y, x + r, y);
  context.closePath();
  if (stroke) context.stroke();
  if (fill) context.fill();
}

/** A soft flat shadow on the ground. */
export function groundShadow(
  context: CanvasRenderingContext2D,
  x: number,
  y: number,
  radius: number,
  opacity: number,
) {
  if (radius <= 0 || opacity <= 0) return;
  context.globalAlpha = opacity;
  context.fillStyle = '#000';
  context.beginPath();
  context.ellipse(x, y, radius, radius / 2, 0, 0, Math.PI * 2);
  context.fill();
  context.globalAlpha = 1;
}

/** Rises from 0 to 1 in one second and falls back in the next. */
export function wave(seconds: number): number {
  const phase = seconds % 2;
  return phase <= 1 ? phase : 2 - phase;
}
