/** A software rasteriser for textured triangles. */
import { ImageData } from '@napi-rs/canvas';
import type { Canvas } from '../../art/kit/brush';

/**
 * Four floats a pixel, colour already multiplied by alpha, all on a scale of 0 to 255.
 */
export interface Texture {
  pixels: Float32Array;
  width: number;
  height: number;
}

/**
 * Both pairs are in pixels, of the surface and of the texture; the texture's do not run from 0 to
 * 1.
 */
export type Corner = [x: number, y: number, textureX: number, textureY: number];

/**
 * A page is converted once. What is drawn on it afterwards does not reach its texture.
 */
const textures = new WeakMap<Canvas, Texture>();

/** Premultiplies alpha, or the edges of layers would show dark or bright seams. */
export function textureOf(page: Canvas): Texture {
  const known = textures.get(page);
  if (known) return known;
  const { data } = page.getContext('2d').getImageData(0, 0, page.width, page.height);
  const pixels = new Float32Array(data.length);
  for (let index = 0; index < data.length; index += 4) {
    const alpha = data[index + 3] / 255;
    // A clear pixel stays all zero, as the new array already is.
    if (!alpha) continue;
    for (let channel = 0; channel < 3; channel++) pixels[index + channel] = data[index + channel] * alpha;
    pixels[index + 3] = data[index + 3];
  }
  const texture = { pixels, width: page.width, height: page.height };
  textures.set(page, texture);
  return texture;
}

/**
 * `right` and `bottom` lie one past the last pixel.
 */
export interface Area {
  left: number;
  top: number;
  right: number;
  bottom: number;
}

/** The part of a picture that anything was drawn on. */
export interface Cutting extends Area {
  image: ImageData;
}

/** The pixels of the last finished surface, cleared: fresh memory costs more than drawing on it. */
let spare: Float32Array | undefined;

/**
 * Draw triangles from back to front, then call `finish` once: it gives the pixels away to the next
 * surface, so nothing may be drawn here after it.
 */
export class Surface {
  private readonly pixels: Float32Array;
  private readonly touched: Area;

  constructor(
    private readonly width: number,
    private readonly height: number,
  ) {
    const length = width * height * 4;
    // A longer array will do, since rows are counted by this surface's own width. It must be all
    // zero, which `finish` sees to.
    this.pixels = spare && spare.length >= length ? spare : new Float32Array(length);
    // Taken at once, so that two surfaces in use never share their pixels.
    spare = undefined;
    // Inside out to begin with, so that the first row touched sets all four sides.
    this.touched = { left: width, top: height, right: 0, bottom: 0 };
  }

  /** Walks the rows; each row's ends follow from the three sides. No helpers inside: this runs a million times. */
  triangle(a: Corner, b: Corner, c: Corner, texture: Texture, alpha: number) {
    const [abX, abY, acX, acY] = [b[0] - a[0], b[1] - a[1], c[0] - a[0], c[1] - a[1]];
    // Twice the area, negative for one winding. The sign cancels out in the steps below, so both
    // windings are drawn; a triangle with next to no area would divide by zero.
    const area = abX * acY - abY * acX;
    if (Math.abs(area) < 1e-6) return;
    const [abU, acU, abV, acV] = [b[2] - a[2], c[2] - a[2], b[3] - a[3], c[3] - a[3]];
    // How far the texture moves for one pixel across or down. With corners (0, 0), (10, 0), (0,
    // 10) and u of 0, 20, 0, `uAcross` is 200 / 100 = 2 and `uDown` is 0.
    const uAcross = (abU * acY - acU * abY) / area;
    const vAcross = (abV * acY - acV * abY) / area;
    const uDown = (acU * abX - abU * acX) / area;
    const vDown = (acV * abX - abV * acX) / area;
    // A row belongs to the triangle if its middle does, the upper end included and the lower not:
    // from 2.5 to 5.5 these are rows 2, 3 and 4. Columns go by the same rule.
    const top = Math.max(0, Math.ceil(Math.min(a[1], b[1], c[1]) - 0.5));
    const bottom = Math.min(this.height - 1, Math.ceil(Math.max(a[1], b[1], c[1]) - 0.5) - 1);
    const ends: [number, number] = [0, 0];
    for (let y = top; y <= bottom; y++) {
      ends[0] = Number.POSITIVE_INFINITY;
      ends[1] = Number.NEGATIVE_INFINITY;
      cross(a, b, y + 0.5, ends);
      cross(b, c, y + 0.5, ends);
      cross(c, a, y + 0.5, ends);
      const left = Math.max(0, Math.ceil(ends[0] - 0.5));
      const right = Math.min(this.width - 1, Math.ceil(ends[1] - 0.5) - 1);
      if (right < left) continue;
      this.touch(left, right, y);
      // The texture is read at the middle of the row's first pixel, measured from corner `a`.
      const u = a[2] + (left + 0.5 - a[0]) * uAcross + (y + 0.5 - a[1]) * uDown;
      const v = a[3] + (left + 0.5 - a[0]) * vAcross + (y + 0.5 - a[1]) * vDown;
      this.blendRow(y * this.width + left, right - left + 1, texture, u, v, uAcross, vAcross, alpha);
    }
  }

  private touch(left: number, right: number, y: number) {
    const { touched } = this;
    if (left < touched.left) touched.left = left;
    if (right >= touched.right) touched.right = right + 1;
    if (y < touched.top) touched.top = y;
    if (y >= touched.bottom) touched.bottom = y + 1;
  }

  /** Lays the texture over `count` pixels from `first` on, starting at (u, v) in it and stepping across. */
  private blendRow(
    first: number,
    count: number,
    texture: Texture,
    fromU: number,
    fromV: number,
    uAcross: number,
    vAcross: number,
    alpha: number,
  ) {
    const { pixels, width, height } = texture;
    const target = this.pixels;
    const end = (first + count) * 4;
    for (let at = first * 4, u = fromU, v = fromV; at < end; at += 4, u += uAcross, v += vAcross) {
      // Texture pixels have their middles at halves, hence the 0.5. The upper limit leaves room
      // for the neighbour to the right: at a width of 64, x ends at 62.999, so the columns are 62
      // and 63.
      const x = Math.min(width - 1.001, Math.max(0, u - 0.5));
      const y = Math.min(height - 1.001, Math.max(0, v - 0.5));
      const column = x | 0;
      const row = y | 0;
      const from = (row * width + column) * 4;
      const under = from + width * 4;
      // Four clear pixels add nothing, as their colours are zero too.
      if (!(pixels[from + 3] || pixels[from + 7] || pixels[under + 3] || pixels[under + 7])) continue;
      const right = x - column;
      const below = y - row;
      // The four shares add up to `alpha`. At 0.25 across, 0.5 down and full alpha they are 0.375,
      // 0.125, 0.375 and 0.125.
      const a = (1 - right) * (1 - below) * alpha;
      const b = right * (1 - below) * alpha;
      const c = (1 - right) * below * alpha;
      const d = right * below * alpha;
      const cover =
        pixels[from + 3] * a + pixels[from + 7] * b + pixels[under + 3] * c + pixels[under + 7] * d;
      // What lies below shows through by the rest: a cover of 102 keeps 0.6 of it. Colours need no
      // further factor, being premultiplied.
      const kept = 1 - cover / 255;
      target[at] =
        target[at] * kept +
        pixels[from] * a +
        pixels[from + 4] * b +
        pixels[under] * c +
        pixels[under + 4] * d;
      target[at + 1] =
        target[at + 1] * kept +
        pixels[from + 1] * a +
        pixels[from + 5] * b +
        pixels[under + 1] * c +
        pixels[under + 5] * d;
      target[at + 2] =
        target[at + 2] * kept +
        pixels[from + 2] * a +
        pixels[from + 6] * b +
        pixels[under + 2] * c +
        pixels[under + 6] * d;
      target[at + 3] = target[at + 3] * kept + cover;
    }
  }

  /** The part that anything was drawn on, in pixels of `finer` squared. */
  private bounds(finer: number): Area {
    // Rounded outwards to whole pixels of the picture: with `finer` 4, 5 to 13 becomes 1 to 4.
    // Width and height should be multiples of `finer`.
    const { left, top, right, bottom } = this.touched;
    return {
      left: Math.floor(left / finer),
      top: Math.floor(top / finer),
      right: Math.min(this.width / finer, Math.ceil(right / finer)),
      bottom: Math.min(this.height / finer, Math.ceil(bottom / finer)),
    };
  }

  /** Ends the drawing. Every pixel of the picture is the mean of `finer` squared of the surface. */
  finish(finer: number): Cutting {
    const { left, top, right, bottom } = this.bounds(finer);
    // If nothing was drawn the sides are still inside out; the picture is then a single clear
    // pixel.
    const image = new ImageData(Math.max(1, right - left), Math.max(1, bottom - top));
    const { data } = image;
    const { pixels, width } = this;
    for (let y = top, at = 0; y < bottom; y++)
      for (let x = left; x < right; x++, at += 4) {
        let red = 0;
        let green = 0;
        let blue = 0;
        let alpha = 0;
        for (let row = 0; row < finer; row++) {
          let from = ((y * finer + row) * width + x * finer) * 4;
          for (let column = 0; column < finer; column++, from += 4) {
            red += pixels[from];
            green += pixels[from + 1];
            blue += pixels[from + 2];
            alpha += pixels[from + 3];
          }
        }
        if (!alpha) continue;
        // Dividing by the summed alpha undoes the premultiplying. One opaque red pixel among four
        // clear or red ones stays full red, and only its alpha falls, to about a quarter if the
        // others are clear.
        data[at] = Math.min(255, (red * 255) / alpha);
        data[at + 1] = Math.min(255, (green * 255) / alpha);
        data[at + 2] = Math.min(255, (blue * 255) / alpha);
        data[at + 3] = alpha / (finer * finer);
      }
    const { touched } = this;
    // Drawing stays within the touched part, so clearing that leaves the whole array zero for its
    // next owner.
    for (let y = touched.top; y < touched.bottom; y++)
      pixels.fill(0, (y * width + touched.left) * 4, (y * width + touched.right) * 4);
    spare = pixels;
    return { left, top, right, bottom, image };
  }
}

/**
 * Widens `ends` to where a row crosses a side. Neighbours compute their common side alike, so no pixel is drawn
 * twice.
 */
function cross(one: Corner, other: Corner, y: number, ends: [number, number]) {
  // Sorting by height makes both triangles at a side compute it in the same direction, and so to
  // the same result.
  const upper = one[1] < other[1] ? one : other;
  const lower = one[1] < other[1] ? other : one;
  // The upper end counts and the lower does not, so a level side is never crossed and the division
  // below never meets zero.
  if (y < upper[1] || y >= lower[1]) return;
  const x = upper[0] + ((lower[0] - upper[0]) * (y - upper[1])) / (lower[1] - upper[1]);
  if (x < ends[0]) ends[0] = x;
  if (x > ends[1]) ends[1] = x;
}
