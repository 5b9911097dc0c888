/** Draws any pose of a built figure without a browser, from the same skeleton that the game plays. */
import { type Canvas, sheet } from '../../art/kit/brush';
import type { Built } from './build';
import { blend, multiply, placement, transform } from './geometry';
import type { Armature, MeshDisplay, Slot, Track } from './skeleton';
import { type Corner, type Cutting, Surface, type Texture, textureOf } from './surface';
import type { Matrix, Point } from './types';

/** Supersampling factor along each axis. */
const FINER = 2;

/**
 * Sizes and positions are in pixels of the finished picture; cutPose multiplies them by the
 * supersampling factor itself.
 */
export interface View {
  width: number;
  height: number;
  /** Where the feet stand. */
  x: number;
  y: number;
  scale: number;
  flip?: boolean;
  /** Layers that stay unseen. */
  without?: string[];
}

interface Scene extends Built {
  armature: Armature;
  track: Track;
  frame: number;
  world: Matrix[];
  texture: Texture;
}

export function drawPose(built: Built, animation: string, time: number, view: View): Canvas {
  const { image, left, top } = cutPose(built, animation, time, view);
  return sheet(view.width, view.height, (ctx) => ctx.putImageData(image, left, top));
}

/** Only the part of the view that the figure covers. */
export function cutPose(built: Built, animation: string, time: number, view: View): Cutting {
  const armature = built.skeleton.armature[0];
  // The name must be one of the armature's animations, since a missing track isn't handled further
  // on.
  const track = armature.animation.find(({ name }) => name === animation)!;
  const frame = frameOf(track, time, armature.frameRate);
  const surface = new Surface(view.width * FINER, view.height * FINER);
  const scale = view.scale * FINER;
  // Takes figure units to supersampled pixels, with the figure's origin at the view's x and y. At
  // scale 1.5 and x 100, a point 10 units to the right lands at 200 + 30 = 230, or at 170 when
  // flipped. Being the parent of the root bones, it reaches all others through them.
  const camera: Matrix = [view.flip ? -scale : scale, 0, 0, scale, view.x * FINER, view.y * FINER];
  const world = bonesAt(armature, track, frame, camera);
  const scene = { ...built, armature, track, frame, world, texture: textureOf(built.page) };
  for (const slot of armature.slot) if (!view.without?.includes(slot.name)) drawSlot(surface, slot, scene);
  return surface.finish(FINER);
}

function frameOf(track: Track, time: number, frameRate: number) {
  const frame = (time * frameRate) / 1000;
  // The frame may be fractional. At 60 frames a second, 2500 ms is frame 150: with a duration of
  // 120, a looping track shows frame 30 and any other stays at 120.
  return track.playTimes === 0 ? frame % track.duration : Math.min(frame, track.duration);
}

/**
 * Parents must come before their children in the list, because a child reads its parent's finished
 * matrix. The result keeps the order of the bones, as mesh weights and drawSlot find a matrix by
 * its bone's index.
 */
function bonesAt({ bone: bones }: Armature, track: Track, frame: number, camera: Matrix): Matrix[] {
  const world: Record<string, Matrix> = {};
  for (const { name, parent, transform: rest } of bones) {
    const moves = track.bone.find((each) => each.name === name);
    // Keyed movement is added to the rest position, while turn and stretch come from the keys
    // alone. A bone without keys gets 0, 0 and 1, which leaves it at rest.
    const place = tweened(moves?.translateFrame, frame, (key) => [key.x, key.y]) ?? [0, 0];
    const [turn] = tweened(moves?.rotateFrame, frame, (key) => [key.rotate]) ?? [0];
    const [stretchX, stretchY] = tweened(moves?.scaleFrame, frame, (key) => [key.x, key.y]) ?? [1, 1];
    world[name] = multiply(
      parent ? world[parent] : camera,
      placement({ x: rest.x + place[0], y: rest.y + place[1], turn, stretchX, stretchY }),
    );
  }
  return bones.map(({ name }) => world[name]);
}

/**
 * Keys store how long they last, not when they start, so the starts are summed on the way. With
 * durations 10, 20 and 0, frame 15 gives index 1 and share 0.25; frame 30 gives index 2, where the
 * zero duration makes the share 0 instead of dividing by it. The last key holds for whatever comes
 * later.
 */
function keyAt(keys: { duration: number }[], frame: number) {
  let start = 0;
  let index = 0;
  while (index < keys.length - 1 && frame >= start + keys[index].duration) start += keys[index++].duration;
  return { index, share: keys[index].duration ? (frame - start) / keys[index].duration : 0 };
}

function tweened<K extends { duration: number }>(
  keys: K[] | undefined,
  frame: number,
  valuesOf: (key: K) => number[],
): number[] | null {
  // Null, unlike a list of zeros, lets the caller fall back on its own rest value.
  if (!keys) return null;
  const { index, share } = keyAt(keys, frame);
  // The last key has no successor and blends with itself, so its value holds.
  const to = valuesOf(keys[index + 1] ?? keys[index]);
  return valuesOf(keys[index]).map((value, axis) => blend(value, to[axis], share));
}

function drawSlot(surface: Surface, slot: Slot, { armature, atlas, track, frame, world, texture }: Scene) {
  const moves = track.slot.find((each) => each.name === slot.name);
  // Pictures switch without blending: the key's value holds until the next key begins. Without
  // keys the slot's own index counts, or else the first display.
  const shown = moves?.displayFrame
    ? moves.displayFrame[keyAt(moves.displayFrame, frame).index].value
    : (slot.displayIndex ?? 0);
  // Alpha is stored in percent. Keys replace the slot's own alpha rather than multiply it.
  const alpha =
    tweened(moves?.colorFrame, frame, (key) => [key.value.aM / 100])?.[0] ?? (slot.color?.aM ?? 100) / 100;
  // A negative index means that nothing is shown, so this must come before the index is used to
  // look up a display.
  if (shown < 0 || alpha <= 0) return;
  const display = armature.skin[0].slot.find((each) => each.name === slot.name)!.display[shown];
  const region = atlas.SubTexture.find((each) => each.name === display.name)!;
  const parent = armature.bone.findIndex((each) => each.name === slot.parent);
  const shape =
    display.type === 'mesh'
      ? netCorners(display as MeshDisplay, world)
      : boxCorners(display.transform!, region, world[parent], atlas.scale);
  // Texture points are shares of the region and become page pixels here: with a region at x 40 and
  // 20 wide, a share of 0.5 reads from 50.
  const corners = shape.points.map(
    ([x, y], index): Corner => [
      x,
      y,
      region.x + shape.texture[index][0] * region.width,
      region.y + shape.texture[index][1] * region.height,
    ],
  );
  for (let index = 0; index < shape.triangles.length; index += 3) {
    const [a, b, c] = shape.triangles.slice(index, index + 3);
    surface.triangle(corners[a], corners[b], corners[c], texture, alpha);
  }
}

/**
 * Points are already in supersampled pixels, texture points still in shares from 0 to 1. Both
 * lists have the same order, and every three numbers in `triangles` are indices into them.
 */
interface Shape {
  points: Point[];
  texture: Point[];
  triangles: number[];
}

function boxCorners(
  { x, y, scX = 1, scY = 1 }: { x: number; y: number; scX?: number; scY?: number },
  { width, height }: { width: number; height: number },
  bone: Matrix,
  scale: number,
): Shape {
  // Dividing by the atlas scale undoes the fineness of the painting: at scale 0.5, a region 40
  // pixels wide covers 80 figure units. The position is that of the picture's centre, as the
  // corners lie half a width and height to either side.
  const place = multiply(bone, placement({ x, y, stretchX: scX / scale, stretchY: scY / scale }));
  const texture: Point[] = [
    [0, 0],
    [1, 0],
    [0, 1],
    [1, 1],
  ];
  return {
    texture,
    triangles: [0, 1, 3, 0, 3, 2],
    points: texture.map(([u, v]) => transform(place, [(u - 0.5) * width, (v - 0.5) * height])),
  };
}

/**
 * Each pose entry takes seven numbers: the bone's index first, its rest position in the last two.
 * Subtracting that position is enough to bring a vertex into the bone's space, because bones
 * aren't turned at rest.
 */
function netCorners({ vertices, uvs, triangles, weights, bonePose }: MeshDisplay, world: Matrix[]): Shape {
  const rest = new Map<number, Point>();
  for (let index = 0; index < bonePose.length; index += 7)
    rest.set(bonePose[index], [bonePose[index + 5], bonePose[index + 6]]);
  const points: Point[] = [];
  const texture: Point[] = [];
  // Weights are one flat run: a count, then that many pairs of bone and share. `at` carries on
  // from corner to corner, so every number must be read. For 2, 0, 0.75, 1, 0.25, a corner that
  // bone 0 takes to x 10 and bone 1 to x 14 ends at 11. Shares aren't normalized here and must add
  // up to 1.
  for (let corner = 0, at = 0; corner < vertices.length / 2; corner++) {
    const point: Point = [0, 0];
    for (let left = weights[at++]; left > 0; left--) {
      const bone = weights[at++];
      const share = weights[at++];
      const [x, y] = rest.get(bone)!;
      const moved = transform(world[bone], [vertices[corner * 2] - x, vertices[corner * 2 + 1] - y]);
      point[0] += moved[0] * share;
      point[1] += moved[1] * share;
    }
    points.push(point);
    texture.push([uvs[corner * 2], uvs[corner * 2 + 1]]);
  }
  return { points, texture, triangles };
}
