/** Writes a figure as a DragonBones skeleton (JSON, format 5.5) with its texture atlas. */
import type { Place } from '../../art/kit/pack';
import { FRAME_RATE } from './bake';
import type { Animation, Bone, BoneKeys, Figure, Keyed, Layer, Net, Picture } from './types';

interface Frame {
  duration: number;
  tweenEasing?: number;
}

interface Display {
  name: string;
  type?: 'mesh';
  transform?: { x: number; y: number; scX?: number; scY?: number };
}

/**
 * `weights` is one flat run: for each corner the count of its bones, then pairs of bone number and
 * share. `bonePose` holds seven numbers a bone: its number, then a matrix of six.
 */
export interface MeshDisplay extends Display {
  type: 'mesh';
  vertices: number[];
  uvs: number[];
  triangles: number[];
  weights: number[];
  bonePose: number[];
}

/**
 * A timeline without keys is left out altogether, not set to undefined, because `moves` counts the
 * keys of the track.
 */
export interface BoneTrack {
  name: string;
  translateFrame?: (Frame & { x: number; y: number })[];
  rotateFrame?: (Frame & { rotate: number })[];
  scaleFrame?: (Frame & { x: number; y: number })[];
}

export interface SlotTrack {
  name: string;
  displayFrame?: (Frame & { value: number })[];
  colorFrame?: (Frame & { value: { aM: number } })[];
}

export interface Track {
  name: string;
  duration: number;
  playTimes: number;
  fadeInTime: number;
  frame?: (Frame & { events?: { name: string }[] })[];
  bone: BoneTrack[];
  slot: SlotTrack[];
}

export interface Slot {
  name: string;
  parent: string;
  displayIndex?: number;
  color?: { aM: number };
}

export interface Armature {
  type: 'Armature';
  frameRate: number;
  name: string;
  aabb: Bounds;
  bone: { name: string; parent?: string; transform: { x: number; y: number } }[];
  slot: Slot[];
  skin: { name: string; slot: { name: string; display: (Display | MeshDisplay)[] }[] }[];
  animation: Track[];
  defaultActions: { gotoAndPlay: string }[];
}

export interface Skeleton {
  frameRate: number;
  name: string;
  version: string;
  compatibleVersion: string;
  armature: Armature[];
}

export interface Atlas {
  name: string;
  imagePath: string;
  width: number;
  height: number;
  scale: number;
  SubTexture: { name: string; x: number; y: number; width: number; height: number }[];
}

interface Bounds {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Rounds: more digits would only make the file larger. */
const rounded = (value: number, digits = 1) => +value.toFixed(digits);

/**
 * The first key of `animations` becomes the default action, so the order of that record matters.
 */
export function skeletonOf(
  name: string,
  { bones, layers }: Figure,
  pictures: Picture[],
  animations: Record<string, Animation>,
  bounds: Bounds,
): Skeleton {
  // Layers are compared as objects, so `pictures` must hold the very layers of the figure. A
  // slot's displays keep the order of `pictures`, and `displayFrame` refers to them by index.
  const displaysOf = (layer: Layer) =>
    pictures.filter((picture) => picture.layer === layer).map((picture) => displayData(picture, bones));
  return {
    frameRate: FRAME_RATE,
    name,
    version: '5.5',
    compatibleVersion: '5.5',
    armature: [
      {
        type: 'Armature',
        frameRate: FRAME_RATE,
        name,
        aabb: bounds,
        bone: bones.map((bone) => boneData(bone, bones)),
        slot: layers.map((layer) => ({
          name: layer.name,
          parent: layer.bone,
          ...(layer.hidden && { displayIndex: -1 }),
          ...(layer.alpha !== undefined && { color: { aM: Math.round(layer.alpha * 100) } }),
        })),
        skin: [{ name: '', slot: layers.map((layer) => ({ name: layer.name, display: displaysOf(layer) })) }],
        animation: Object.entries(animations).map(([title, animation]) =>
          animationData(title, animation, layers),
        ),
        defaultActions: [{ gotoAndPlay: Object.keys(animations)[0] }],
      },
    ],
  };
}

/**
 * The name must be among the bones: an unknown one throws here.
 */
const placeOf = (bones: Bone[], name: string) => bones.find((bone) => bone.name === name)!.at;

/**
 * Bones are declared at their place in the figure, but written relative to their parent. Nothing
 * is turned at rest, so a subtraction is enough: a bone at [10, -50] under one at [4, -80] gets x
 * 6, y 30.
 */
function boneData({ name, parent, at: [x, y] }: Bone, bones: Bone[]) {
  const [parentX, parentY] = parent ? placeOf(bones, parent) : [0, 0];
  return { name, ...(parent && { parent }), transform: { x: rounded(x - parentX), y: rounded(y - parentY) } };
}

/**
 * The skeleton and the atlas find each other by this name, so both take it from here. A picture
 * shown again goes by its owner's name and so shares the owner's place in the atlas.
 */
function pictureName({ layer, owner = layer, name }: Picture) {
  return Object.keys(owner.pictures ?? {}).length > 1 ? `${owner.name}-${name}` : owner.name;
}

function displayData(picture: Picture, bones: Bone[]): Display | MeshDisplay {
  const { layer, owner = layer, left, top, width, height, net } = picture;
  const name = pictureName(picture);
  // The corners of a net are already in figure units, so a mesh needs no transform.
  if (net) return { name, ...netData(net, bones) };
  // A plain picture is placed by its centre, seen from the bone it was painted for: left -20,
  // width 40 and a bone at x 5 give -5. Measuring from the owner's bone lets a repeated picture
  // sit on its new bone as the first does on its own.
  const [x, y] = placeOf(bones, owner.bone);
  // A coarse picture was painted with this many times fewer pixels along each side; the scale
  // makes up for that.
  const coarse = owner.coarse ?? 1;
  return {
    name,
    transform: {
      x: rounded(left + width / 2 - x, 2),
      y: rounded(top + height / 2 - y, 2),
      ...(coarse !== 1 && { scX: coarse, scY: coarse }),
    },
  };
}

/** The corners are given where they were painted; the poses say where each bone stood then. */
function netData({ points, texture, triangles, weights }: Net, bones: Bone[]) {
  const used = [...new Set(weights.flat().map(([bone]) => bone))];
  // Bones are numbered by their order in `bones`, which is also the order in which the armature
  // lists them. Sorting one without the other would tie corners to the wrong bones.
  const numberOf = (name: string) => bones.findIndex((bone) => bone.name === name);
  // With bones 2 and 5 at 0.7 and 0.3, a corner writes 2, 2, 0.7, 5, 0.3. Each pose is an
  // unturned, unscaled matrix that ends in the bone's place at rest.
  return {
    type: 'mesh' as const,
    vertices: points.flat().map((value) => rounded(value)),
    uvs: texture.flat().map((value) => rounded(value, 4)),
    triangles,
    weights: weights.flatMap((shares) => [
      shares.length,
      ...shares.flatMap(([bone, share]) => [numberOf(bone), rounded(share, 3)]),
    ]),
    slotPose: [1, 0, 0, 1, 0, 0],
    bonePose: used.flatMap((name) => [
      numberOf(name),
      1,
      0,
      0,
      1,
      ...placeOf(bones, name).map((value) => rounded(value)),
    ]),
  };
}

/**
 * Zero `playTimes` means without end. Bones and slots that have nothing but a name after their
 * frames are gathered are dropped by `moves`.
 */
function animationData(name: string, animation: Animation, layers: Layer[]): Track {
  const { frames, loops, hit, bones, alpha, shown } = animation;
  return {
    name,
    duration: frames,
    playTimes: loops ? 0 : 1,
    fadeInTime: 0.1,
    ...(hit && { frame: eventFrames(hit, frames) }),
    bone: Object.entries(bones)
      .map(([bone, keys]) => ({ name: bone, ...boneFrames(keys) }))
      .filter(moves),
    slot: layers
      .map((layer) => ({
        name: layer.name,
        ...slotFrames(layer, alpha[layer.name], shown[layer.name], frames),
      }))
      .filter(moves),
  };
}

const moves = (track: object) => Object.keys(track).length > 1;

/** The moment of the blow is an event, so that the game can time wounds and sounds by it. */
const eventFrames = (hit: number, frames: number) => [
  { duration: hit },
  { duration: frames - hit, events: [{ name: 'hit' }] },
];

/**
 * A key lasts until the next one and the last lasts 0: keys at frames 0, 6 and 10 give 6, 4 and 0.
 * An easing of 0 runs straight from value to value.
 */
const timed = <T>(keys: Keyed[], write: (value: number[]) => T) =>
  keys.map(({ frame, value }, index) => ({
    duration: (keys[index + 1]?.frame ?? frame) - frame,
    tweenEasing: 0,
    ...write(value),
  }));

/**
 * Stretch keeps three digits, since it lies near 1: with one digit, 1.04 would become 1 and the
 * movement would be lost.
 */
function boneFrames({ turn, place, stretch }: BoneKeys) {
  return {
    ...(place && { translateFrame: timed(place, ([x, y]) => ({ x: rounded(x), y: rounded(y) })) }),
    ...(turn && { rotateFrame: timed(turn, ([rotate]) => ({ rotate: rounded(rotate) })) }),
    ...(stretch && { scaleFrame: timed(stretch, ([x, y]) => ({ x: rounded(x, 3), y: rounded(y, 3) })) }),
  };
}

/**
 * Pictures switch without easing, and the last one holds to the end of the animation, unlike in
 * `timed`: changes at 0 and 8 of 20 frames last 8 and 12.
 */
function slotFrames(
  layer: Layer,
  alpha: Keyed[] | null | undefined,
  shown: Animation['shown'][string] | undefined,
  frames: number,
) {
  // The type admits null so that `indexOf` can be asked for it; the answer, -1, is the same index
  // that hides a slot at rest.
  const names: (string | null)[] = Object.keys(layer.pictures ?? {});
  return {
    ...(shown && {
      displayFrame: shown.map(([frame, picture], index) => ({
        duration: (shown[index + 1]?.[0] ?? frames) - frame,
        value: names.indexOf(picture),
      })),
    }),
    ...(alpha && {
      colorFrame: timed(alpha, ([share]) => ({ value: { aM: Math.round(share * 100) } })),
    }),
  };
}

/**
 * `places` must follow the order of the pictures that have no owner, because the two are matched
 * by index after the filter. Sizes come from the canvases and override any that a place brings
 * along.
 */
export function atlasOf(
  name: string,
  pictures: Picture[],
  places: Place[],
  page: number,
  fineness: number,
): Atlas {
  return {
    name,
    imagePath: `${name}.png`,
    width: page,
    height: page,
    scale: fineness,
    SubTexture: pictures
      .filter((picture) => !picture.owner)
      .map((picture, index) => ({
        name: pictureName(picture),
        ...places[index],
        width: picture.canvas.width,
        height: picture.canvas.height,
      })),
  };
}
