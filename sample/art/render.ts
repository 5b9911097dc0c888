/** Draws a skin as layouts wish for it: its size, its states under each other, the pictures that go with it. */
import { type Canvas, placed, sheet } from './kit/brush';
import type { Size } from './kit/pack';
import { area } from './parts/area';
import type { Picture, State } from './picture';
import type { Wish } from './skins';

export interface Rendered {
  skin: string;
  canvas: Canvas;
  states: number;
}

const statesOf: Record<number, State[]> = {
  1: ['normal'],
  2: ['normal', 'pressed'],
  3: ['normal', 'over', 'pressed'],
};

/** The skin's picture and those beside it: a bar's filling, a slider's knob. */
export function render(picture: Picture, wish: Wish): Rendered[] {
  const size = sizeOf(picture, wish);
  const states = statesOf[wish.states ?? 1];
  const own = { skin: wish.skin, canvas: stack(picture, size, states), states: states.length };
  const others = Object.entries(picture.beside ?? {})
    .filter(([name]) => name !== 'knob' || wish.kind === 'HSlider')
    .map(([name, other]) => ({
      skin: wish.skin.replace(/\.\w+$/, `$$${name}$&`),
      canvas: stack(other, name === 'knob' ? other : size, ['normal']),
      states: 1,
    }));
  return [own, ...others];
}

function stack(picture: Picture, { width, height }: Size, states: State[]): Canvas {
  return sheet(width, height * states.length, (ctx) => {
    states.forEach((state, index) => {
      placed(ctx, { y: index * height }, () => {
        ctx.beginPath();
        ctx.rect(0, 0, width, height);
        ctx.clip();
        picture.draw(ctx, area(0, 0, width, height), state);
      });
    });
  });
}

/**
 * A stretched picture stays as small as its borders allow; every other one gets the size that layouts show it at.
 * Where they give only one side, the other keeps the proportion.
 */
export function sizeOf({ width, height, stretched }: Picture, wish: Wish): Size {
  if (wish.grid && stretched) {
    const [top = 0, right = 0, bottom = 0, left = 0] = wish.grid;
    return {
      width: Math.ceil(Math.max(left + right + 8, Math.min(width, wish.width ?? width))),
      height: Math.ceil(Math.max(top + bottom + 8, Math.min(height, wish.height ?? height))),
    };
  }
  if (wish.width && wish.height) return { width: Math.ceil(wish.width), height: Math.ceil(wish.height) };
  const scale = wish.width ? wish.width / width : wish.height ? wish.height / height : 1;
  const even = wish.grid ? 1 : scale;
  return { width: Math.ceil(wish.width ?? width * even), height: Math.ceil(wish.height ?? height * even) };
}
