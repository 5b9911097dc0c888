/** What builds of monsters share: short ways to write bones and strands, and layers painted in a monster's colours. */
import { layer, soft } from '../rig/layers';
import { hanging } from '../rig/mesh';
import { strand } from '../rig/strands';
import type { Bone, Ctx, Figure, Habits, Layer, Motion, Painter, Point, Strand } from '../rig/types';
import { poseByName } from './named';

export type ColourPainter<C> = (ctx: Ctx, colours: C) => void;

/** `{ head: ['body', 18, -196] }`: the parent and the place of every bone, parents first. */
export const bonesAt = (places: Record<string, [parent: string, x: number, y: number]>): Bone[] => [
  { name: 'root', at: [0, 0] },
  { name: 'shadow', parent: 'root', at: [0, 0] },
  { name: 'all', parent: 'root', at: [0, 0] },
  ...Object.entries(places).map(([name, [parent, x, y]]): Bone => ({ name, parent, at: [x, y] })),
];

/** The corners of a line written as in a path: `14,-150 -34,-149`. */
export const pointsOf = (line: string): Point[] =>
  line.split(' ').map((pair) => pair.split(',').map(Number) as Point);

export const strandOf = (name: string, anchor: string, line: string, habits: Partial<Habits>): Strand =>
  strand(name, anchor, pointsOf(line), habits);

/** Writes layers whose painters are handed the colours. */
export function painted<C>(colours: C) {
  const inColours =
    (paint: ColourPainter<C>): Painter =>
    (ctx) =>
      paint(ctx, colours);
  return (
    name: string,
    bone: string,
    paint: ColourPainter<C> | Record<string, ColourPainter<C>>,
    more?: Partial<Layer>,
  ): Layer =>
    layer(
      name,
      bone,
      typeof paint === 'function'
        ? inColours(paint)
        : Object.fromEntries(Object.entries(paint).map(([title, each]) => [title, inColours(each)])),
      more,
    );
}

export const hangingFrom =
  (strands: Strand[]) => (name: string, columns: number, rows: number, softness?: number) =>
    soft(hanging(strands.find((strand) => strand.name === name)!, softness), columns, rows);

interface Creature {
  portrait?: Figure['portrait'];
  bones: Bone[];
  strands?: Strand[];
  layers: Layer[];
  rest?: Figure['rest'];
  pose?: Figure['pose'];
  motions: Record<'wait' | 'attack' | 'skill' | 'byattack' | 'die' | 'move', Motion>;
}

/** The rest pose is the first key of the idle animation, so that every attack starts and ends there. */
const restOf = ({ keys }: Motion) =>
  Object.assign({}, ...keys.filter(([time]) => time === 0).map(([, pose]) => pose));

/** Monsters have no talking animation; they use the idle one. */
export const creature = ({ strands = [], rest, pose = poseByName, motions, ...own }: Creature): Figure => ({
  ...own,
  strands,
  rest: { ...rest, ...restOf(motions.wait) },
  pose,
  motions: { ...motions, idle_1: motions.wait },
});
