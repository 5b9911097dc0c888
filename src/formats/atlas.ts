/** The forms of the picture files that are made by program: atlases of pictures or frames, and skeletons. */

export interface AtlasFrame {
  frame: { x: number; y: number; w: number; h: number };
  rotated?: boolean;
  trimmed?: boolean;
  /** Where the stored part lies in the whole picture. */
  spriteSourceSize?: { x: number; y: number; w: number; h: number };
  sourceSize?: { w: number; h: number };
  /** How many state pictures are stacked in this one; 1 when absent. */
  states?: number;
}

/**
 * An `.atlas` file: a PixiJS spritesheet, whose pictures are named by their skin path or, in an animation, stand in
 * the order in which they play, one direction after another.
 */
export interface Atlas {
  frames: Record<string, AtlasFrame>;
  meta: { image: string; scale: string; size?: { w: number; h: number }; prefix?: string };
  /** Number of direction sequences that the frames are divided into; 1 when absent. */
  dirs?: number;
  /** Milliseconds a frame; 100 when absent. */
  interval?: number;
  /** The point of a frame that stands at the figure's position. */
  offx?: number;
  offy?: number;
  /** 1: every sequence starts mirrored. */
  reverse?: number;
}

/** Pixel ratio of the high-density pictures. */
export const DENSE = 2;

/** The file that dense screens get in place of a plain picture: `x@2.png` lies beside `x.png`. */
export const denseTwin = (path: string) => path.replace(/\.\w+$/, `@${DENSE}$&`);

/** An `.sk` file: a DragonBones skeleton and its atlas. The picture lies beside it, with the ending `.png`. */
export interface SkeletonFile {
  skeleton: object;
  atlas: object;
}
