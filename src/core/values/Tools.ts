import { assign } from '../../basics/assign';
import type { Control } from '../../engine/controls/Control';
import type { RichText } from '../../engine/controls/RichText';
import type { ByteBuffer } from '../../formats/ByteBuffer';

/** Small helpers for the display, for places and directions. A direction is 0 for up, then clockwise. */
export class Tools {
  /** Screen angle in degrees, clockwise from the right, of each of the eight directions. */
  static readonly dirAngle: readonly number[] = [270, 315, 0, 45, 90, 135, 180, 225];

  static removeAllChild(container: Control | null | undefined) {
    container?.removeChildren();
  }

  /** Takes a control off its parent. Returns whether there was one. */
  static remove(obj: Control | null | undefined): boolean {
    obj?.removeSelf();
    return Boolean(obj);
  }

  /** The usual style of a rich text. */
  static initialHtmlDiv(value: RichText, color = '#ffffff') {
    const style: Partial<RichText> = {
      valign: 'top',
      wordWrap: true,
      leading: 8,
      fontSize: 20,
      font: 'SimHei',
      color,
    };
    assign(value, style);
  }

  /** Steps between two cells for somebody who also walks diagonally. */
  static getDistance(ax: number, ay: number, bx: number, by: number): number {
    return Math.max(Math.abs(ax - bx), Math.abs(ay - by));
  }

  /** The direction from one point to another. */
  static getDirByPoint(bx: number, by: number, tx: number, ty: number, dirCount = 8): number {
    return Tools.getDirByDistance(tx - bx, ty - by, dirCount);
  }

  /** The direction of an offset; right for none at all. */
  static getDirByDistance(dx: number, dy: number, dirCount = 8): number {
    const sector = 360 / dirCount;
    const angle = (Math.atan2(dy, dx) * 180) / Math.PI;
    return Math.floor((((angle + 450) % 360) + sector / 2) / sector) % dirCount;
  }

  /** The offset of a length that points from one point to another; downwards when they are the same. */
  static getPointByDistance(bx: number, by: number, tx: number, ty: number, distance: number) {
    const turn = Math.atan2(tx - bx, ty - by);
    return { x: distance * Math.sin(turn), y: distance * Math.cos(turn) };
  }

  /** An object's values: those of numeric keys first, in their order, then the others as they were added. */
  static getArrayByObject<T>(value: Record<string | number, T> | null | undefined): T[] {
    return Object.values(value ?? {});
  }

  static readQword(bytes: ByteBuffer): number {
    return bytes.readU64();
  }

  static writeQword(bytes: ByteBuffer, a: number) {
    bytes.writeU64(a);
  }
}
