/** What the account's two screens share: their panel, drawn larger than it is laid out, for fingers. */
import type { Control } from '../../engine/controls/Control';

/** Width that the panel needs. */
export const ROOM = 616;

const LARGER = 1.2;
/** The panel's middle, which stays where it is. */
const X = 360;
const Y = 707;

export function enlargePanel(view: Control) {
  for (const part of view.children)
    if (part.name !== 'img_bg' && part.name !== 'img_lg')
      part.scale(LARGER).pos(X + (part.x - X) * LARGER, Y + (part.y - Y) * LARGER);
}
