/** How wide a name may be: Chinese characters and other wide ones count two. */
export const WIDEST_NAME = 12;

const LAST_NARROW = 0xff;

export function nameWidth(name: string): number {
  let width = 0;
  for (let i = 0; i < name.length; i++) width += name.charCodeAt(i) > LAST_NARROW ? 2 : 1;
  return width;
}
