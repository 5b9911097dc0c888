/** Lets the display's classes load in Node, where nothing is drawn, and measure texts: import it before them. */
import { createCanvas } from '@napi-rs/canvas';

const canvas = createCanvas(1, 1);
const standIns = {
  navigator: { userAgent: 'node' },
  OffscreenCanvas: canvas.constructor,
  CanvasRenderingContext2D: canvas.getContext('2d').constructor,
};
for (const [name, standIn] of Object.entries(standIns))
  if (!(name in globalThis)) Reflect.set(globalThis, name, standIn);
