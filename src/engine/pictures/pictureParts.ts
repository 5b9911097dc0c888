/** Makes sub-textures: the states stacked in a skin, the characters of a number sheet. */
import { Rectangle, Texture } from 'pixi.js';

/** How many states an atlas says that its pictures hold. */
export const statesOf = new WeakMap<Texture, number>();

const statesCut = new WeakMap<Texture, Texture[]>();
const glyphsCut = new WeakMap<Texture, Map<string, ReadonlyMap<string, Texture>>>();

/** A part of a picture, measured in the whole picture, clear edges included. Pictures stored turned can't be cut. */
export function cutPart(whole: Texture, x: number, y: number, width: number, height: number): Texture {
  const { source, frame, orig, trim } = whole;
  const stored = trim ?? new Rectangle(0, 0, orig.width, orig.height);
  const left = Math.max(x, stored.x);
  const top = Math.max(y, stored.y);
  const right = Math.min(x + width, stored.x + stored.width);
  const bottom = Math.min(y + height, stored.y + stored.height);
  if (right <= left || bottom <= top)
    return new Texture({
      source,
      frame: new Rectangle(frame.x, frame.y, 0, 0),
      orig: new Rectangle(0, 0, width, height),
      trim: new Rectangle(0, 0, 0, 0),
    });
  const whollyStored = right - left === width && bottom - top === height;
  return new Texture({
    source,
    frame: new Rectangle(frame.x + left - stored.x, frame.y + top - stored.y, right - left, bottom - top),
    orig: new Rectangle(0, 0, width, height),
    trim: whollyStored ? undefined : new Rectangle(left - x, top - y, right - left, bottom - top),
  });
}

/** The states of a skin from top to bottom. Its atlas knows their number best; else the layout tells it. */
export function cutStates(whole: Texture, wanted: number): readonly Texture[] {
  const count = statesOf.get(whole) ?? wanted;
  if (count <= 1 || whole === Texture.EMPTY) return [whole];
  let parts = statesCut.get(whole);
  if (parts?.length !== count) {
    const { width, height } = whole.orig;
    parts = Array.from({ length: count }, (_, at) =>
      cutPart(whole, 0, (at * height) / count, width, height / count),
    );
    statesCut.set(whole, parts);
  }
  return parts;
}

/** The characters of a sheet, which lie side by side in cells of one width. */
export function cutGlyphs(whole: Texture, characters: string): ReadonlyMap<string, Texture> {
  const sheets = glyphsCut.get(whole) ?? new Map<string, ReadonlyMap<string, Texture>>();
  glyphsCut.set(whole, sheets);
  let glyphs = sheets.get(characters);
  if (!glyphs) {
    const letters = [...characters];
    const { width, height } = whole.orig;
    const cell = width / letters.length;
    glyphs = new Map(letters.map((letter, at) => [letter, cutPart(whole, at * cell, 0, cell, height)]));
    sheets.set(characters, glyphs);
  }
  return glyphs;
}
