/** An effect as a frame animation: its size, frame count and speed, and how a frame is drawn. */
import type { Atlas } from '../../src/formats/atlas';
import { type Canvas, type Context, sheet } from '../art/kit/brush';
import { pack } from '../art/kit/pack';

export interface Effect {
  width: number;
  height: number;
  frames: number;
  /** Milliseconds a frame. */
  interval: number;
  /** A loop's last frame leads on to its first; anything else ends in its last. */
  loops?: boolean;
  /** Direction sequences, such as the faces of a die. */
  dirs?: number;
  /** The point that stands at the effect's place, from the middle. */
  pivot?: [x: number, y: number];
  /** Texture pixels for each screen pixel: soft light needs few. */
  density?: number;
  /** Draws around (0, 0), the middle of the frame; `time` runs from 0 to 1. */
  draw: (ctx: Context, time: number, dir: number) => void;
}

export function film(image: string, effect: Effect) {
  const { width, height, frames: count, interval, loops, dirs = 1, pivot = [0, 0], density = 1 } = effect;
  const shots = Array.from({ length: count * dirs }, (_, index) => {
    const frame = index % count;
    const draw = (ctx: Context) => {
      ctx.translate(width / 2, height / 2);
      // What plays once begins and ends with something to see.
      effect.draw(ctx, loops ? frame / count : (frame + 0.7) / (count + 0.3), Math.floor(index / count));
    };
    return sheet(width, height, draw, density);
  });
  const { places, size } = pack(shots);
  const frames: Atlas['frames'] = {};
  places.forEach((place, index) => {
    const { width: w, height: h } = shots[index];
    frames[`${Math.floor(index / count)}_${index % count}.png`] = { frame: { ...place, w, h } };
  });
  const atlas: Atlas = {
    frames,
    meta: { image, scale: `${density}`, size: { w: size.width, h: size.height } },
    dirs,
    interval,
    offx: width / 2 + pivot[0],
    offy: height / 2 + pivot[1],
  };
  const picture = sheet(size.width, size.height, (ctx) => {
    shots.forEach((shot, index) => {
      ctx.drawImage(shot, places[index].x, places[index].y);
    });
  });
  return { atlas, picture: lightened(picture) };
}

/** Alpha is quantised: WebP stores it losslessly, and invisible steps would make up a third of the file. */
const STEP = 8;

function lightened(picture: Canvas): Canvas {
  const ctx = picture.getContext('2d');
  const image = ctx.getImageData(0, 0, picture.width, picture.height);
  const { data } = image;
  for (let at = 3; at < data.length; at += 4)
    if (data[at] < 255 - STEP) data[at] = Math.round(data[at] / STEP) * STEP;
  ctx.putImageData(image, 0, 0);
  return picture;
}
