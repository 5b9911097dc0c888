/** Where a part is drawn. */
export interface Area {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const area = (x: number, y: number, width: number, height: number): Area => ({ x, y, width, height });

/** The same place, smaller by `by` on every side. */
export const shrunk = ({ x, y, width, height }: Area, by: number): Area =>
  area(x + by, y + by, width - 2 * by, height - 2 * by);
