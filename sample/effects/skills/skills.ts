/** The effect of a skill: one of the shapes, in the colours and particles of the caster's element. */
import { placed } from '../../art/kit/brush';
import type { Effect } from '../effect';
import { type Element, STUFF } from '../light';
import { echo, gust, sparks, storm, trail } from './areas';
import { bloom, drops, shield, wall } from './blessings';
import { bash, crescent, cross, lance, slash, thrust, wheel } from './blows';
import { arrow, bullet, charm, seal, volley } from './missiles';
import type { Shape } from './shape';

const flash: Shape = (stuff, seed) => {
  const { draw, ...whole } = echo(stuff, seed);
  const [size, density] = [220, 0.8];
  return {
    ...whole,
    width: size,
    height: size,
    density,
    draw: (ctx, time, dir) => placed(ctx, { stretchX: size / whole.width }, () => draw(ctx, time, dir)),
  };
};

export const SHAPES: Record<string, Shape> = {
  slash,
  cross,
  crescent,
  wheel,
  thrust,
  lance,
  bash,
  arrow,
  volley,
  charm,
  seal,
  bullet,
  gust,
  storm,
  echo,
  sparks,
  trail,
  drops,
  bloom,
  shield,
  wall,
  burst: flash,
};

export interface SkillLook {
  shape: string;
  element: Element;
  seed: number;
  /** Where it stands, as `sample/effects/magic.ts` names the places. */
  point: string;
}

/** The places of a whole side, rank or file lie to the left of its figures and at their feet. */
const SIDE_PLACES = ['8', '10', '11'];
const BESIDE = { x: 81, y: -60 };

export function skillEffect({ shape, element, seed, point }: SkillLook): Effect {
  const effect = SHAPES[shape](STUFF[element], seed);
  if (!SIDE_PLACES.includes(point)) return effect;
  const size = scaleOf(shape) / 100;
  return { ...effect, pivot: [-BESIDE.x / size, -BESIDE.y / size] };
}

/** In percent: light is soft, so what fills a whole side is drawn smaller than it is shown. */
const SCALES: Record<string, number> = {
  crescent: 185,
  wheel: 175,
  gust: 190,
  storm: 180,
  echo: 190,
  lance: 115,
};
export const scaleOf = (shape: string) => SCALES[shape] ?? 100;
