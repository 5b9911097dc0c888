/** From keys and the pad to a step. */
import { PAD } from '../../layouts/copyUI/FPSUI/FPSUIUI';

export type Way = 'w' | 's' | 'a' | 'd';

const CENTRE = PAD / 2;
/** The pad's arms reach from here to there. */
const ARM = { from: 14, to: 94 };

const isOnArm = (at: number) => at > ARM.from && at < ARM.to;

/** The way that a point of the pad stands for. */
export function padWay(x: number, y: number): Way {
  const isUpright = isOnArm(x) && Math.abs(x - CENTRE) < Math.abs(y - CENTRE);
  if (isUpright) return y < CENTRE ? 'w' : 's';
  return x > CENTRE && isOnArm(y) ? 'd' : 'a';
}

/** Of two opposite ways up and left win. */
export function stepOf(isHeld: (way: Way) => boolean): [dx: number, dy: number] {
  const along = (back: Way, forth: Way) => (isHeld(back) ? -1 : Number(isHeld(forth)));
  return [along('a', 'd'), along('w', 's')];
}
