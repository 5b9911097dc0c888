/** A map's walk grid as a file: a count that nobody needs, rows, columns, then a word of flags a cell. Big-endian. */
import { ByteBuffer } from './ByteBuffer';

/** Bits of a cell's word. */
export const MapGridEnum = {
  OBSTACLE: 1,
  /** Behind scenery: who stands here is half transparent. */
  OCCLUSION: 2,
} as const;

/** Pixels that a cell and a tile picture are wide and high. */
export const CELL = 50;
export const TILE = 256;

/** Words by row, then by column. */
export type WalkGrid = readonly (readonly number[])[];

/** Throws when the file is shorter than it says. */
export function readWalkGrid(data: ArrayBuffer | Uint8Array): WalkGrid {
  const bytes = new ByteBuffer(data);
  bytes.readU16();
  const rows = bytes.readU16();
  const cols = bytes.readU16();
  if (bytes.length - bytes.position < 2 * rows * cols)
    throw new RangeError(`too short for ${cols} × ${rows} cells`);
  return Array.from({ length: rows }, () => Array.from({ length: cols }, () => bytes.readU16()));
}

export function writeWalkGrid(grid: WalkGrid): Uint8Array {
  const bytes = new ByteBuffer();
  for (const word of [0, grid.length, grid[0]?.length ?? 0, ...grid.flat()]) bytes.writeU16(word);
  return bytes.data;
}
