/** Draws a skin as the layouts need it: its size, its stacked states, its companion pictures. */
import { type Canvas, type Context, placed, sheet } from './kit/brush';
import type { Size } from './kit/pack';
import { area } from './parts/area';
import type { Picture, State } from './picture';
import type { Wish } from './skins';

export interface Rendered extends Size {
  skin: string;
  states: number;
  /** Draws it; `fineness` is the pixel ratio. */
  canvas(fineness?: number): Canvas;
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
  const own = stack(wish.skin, picture, size, states);
  const others = Object.entries(picture.beside ?? {})
    .filter(([name]) => name !== 'knob' || wish.kind === 'HSlider')
    .map(([name, other]) =>
      stack(wish.skin.replace(/\.\w+$/, `$$${name}$&`), other, name === 'knob' ? other : size, ['normal']),
    );
  return [own, ...others];
}

function stack(skin: string, picture: Picture, { width, height }: Size, states: State[]): Rendered {
  const draw = (ctx: Context) =>
    states.forEach((state, index) => {
      placed(ctx, { y: index * height }, () => {
        ctx.beginPath();
        ctx.rect(0, 0, width, height);
        ctx.clip();
        picture.draw(ctx, area(0, 0, width, height), state);
      });
    });
  const whole = height * states.length;
  return {
    skin,
    width,
    height: whole,
    states: states.length,
    canvas: (fineness) => sheet(width, whole, draw, fineness),
  };
}

/**
 * A stretched picture stays as small as its borders allow; every other one gets the size that layouts show it at.
 * Where they give only one side, the other keeps the proportion.
 */
function sizeOf({ width, height, stretched }: Picture, wish: Wish): Size {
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
