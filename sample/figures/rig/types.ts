/** What a figure is made of, from its bones to the finished skeleton. */
import type { Canvas, SKRSContext2D } from '@napi-rs/canvas';

export type Ctx = SKRSContext2D;
export type Painter = (ctx: Ctx) => void;
export type Point = [x: number, y: number];
/** Flat, as canvases and skeletons use it: a, b, c, d, x, y. */
export type Matrix = [number, number, number, number, number, number];

/** A point of the painted figure that others follow. Parents come first in every list. */
export interface Bone {
  name: string;
  parent?: string;
  at: Point;
}

/** What a bone does beyond its rest; a paw or a foot is keyed by `step`, `lift` and `toe` instead. */
export interface Move {
  x?: number;
  y?: number;
  turn?: number;
  stretchX?: number;
  stretchY?: number;
  alpha?: number;
  step?: number;
  lift?: number;
  toe?: number;
}

export type Pose = Record<string, Move>;
export type World = Record<string, Matrix>;
/** A pose as named values, such as `lean` or `head.turn`. */
export type Channels = Record<string, number>;
export type Shares = Record<string, number>;
export type Weigh = (x: number, y: number) => Shares;

/** How cloth, hair or a tail hangs and gives way; `rig/cloth.ts` explains the habits. */
export interface Habits {
  stiff: number;
  damp: number;
  follow: number;
  hold: number;
  drag: number;
  wind: number;
  limit: number;
  backLimit: number;
  half: number;
  hem: number;
  slack: number;
  push: ((world: World) => number) | null;
}

export interface Strand extends Partial<Habits> {
  name: string;
  anchor: string;
  anchorAt?: Point;
  joints: Point[];
  bones: string[];
}

export interface Trail {
  name: string;
  bone: string;
  at: Point;
  edge: Point[];
  eager: number;
  ghosts: Bone[];
}

export interface Net {
  points: Point[];
  texture: Point[];
  triangles: number[];
  weights: [bone: string, share: number][][];
}

/** From back to front. `like` shows an earlier layer's picture again; `coarse`: a soft one is this many times smaller. */
export interface Layer {
  name: string;
  bone: string;
  pictures?: Record<string, Painter>;
  soft?: (picture: Picture) => Net;
  alpha?: number;
  hidden?: boolean;
  coarse?: number;
  rimless?: boolean;
  like?: string;
}

export interface Picture {
  layer: Layer;
  /** The layer that painted it, when this one only shows it again. */
  owner?: Layer;
  name: string;
  rimmed: boolean;
  canvas: Canvas;
  x: number;
  y: number;
  left: number;
  top: number;
  width: number;
  height: number;
  shows: (x: number, y: number) => boolean;
  net?: Net;
}

export type KeyPose = [time: number, pose: Channels];

/** Pictures that layers change to, null for none. */
export type Shows = Record<string, [time: number, picture: string | null][]>;

export interface Motion {
  lasts: number;
  keys: KeyPose[];
  loops?: boolean;
  /** Ends as it lies instead of returning to rest. */
  stays?: boolean;
  /** The moment of the blow. */
  hits?: number;
  /** When blades leave a trail, if not just around the blow. */
  cuts?: [from: number, to: number];
  limpFrom?: number;
  shows?: Shows;
}

export interface Figure {
  bones: Bone[];
  strands: Strand[];
  trails?: Trail[];
  layers: Layer[];
  rest: Channels;
  pose: (channels: Channels) => Pose;
  /** What a picture of its head shows: the middle and the size of a square; without it, all of the figure. */
  portrait?: [x: number, y: number, size: number];
  /** The first is the idle animation. */
  motions: Record<string, Motion>;
}

export interface Keyed {
  frame: number;
  value: number[];
}

export interface BoneKeys {
  turn: Keyed[] | null;
  place: Keyed[] | null;
  stretch: Keyed[] | null;
}

export interface Baked {
  frames: number;
  home: Record<string, number>;
  bones: Record<string, BoneKeys>;
  alpha: Record<string, Keyed[] | null>;
}

export interface Animation extends Baked {
  loops?: boolean;
  hit?: number;
  shown: Record<string, [frame: number, picture: string | null][]>;
}
