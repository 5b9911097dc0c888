import type { Control } from '../../engine/controls/Control';
import { stageSize } from '../../engine/stageSize';
import { GameConfig } from '../GameConfig';

const START = 0;
const CENTRE = 1;
const END = 2;

/** Places views on the stage by their scaled size. A view without a size counts as one of the design's size. */
export class LayoutManager {
  static center(view: Control, offx = 0, offy = 0) {
    LayoutManager.add(view, CENTRE, CENTRE, offx, offy);
  }

  static centerTop(view: Control, offy = 0) {
    const { width } = sizeOf(view);
    view.pos((stageSize.width - width) / 2, offy);
  }

  static pop(view: Control) {
    const { width, height } = sizeOf(view);
    view.pos((stageSize.width - width) / 2, (stageSize.height - height) / 2);
  }

  /** 0 at the left or upper edge, 1 centred, 2 at the right or lower edge; any other code leaves that side alone. */
  static add(view: Control, h: number, v: number, offx = 0, offy = 0) {
    const x = place(h, stageSize.width, view.width * view.scaleX);
    const y = place(v, stageSize.height, view.height * view.scaleY);
    if (x !== undefined) view.x = x + offx;
    if (y !== undefined) view.y = y + offy;
  }
}

function place(code: number, room: number, size: number): number | undefined {
  if (code === START) return 0;
  if (code === CENTRE) return (room - size) / 2;
  return code === END ? room - size : undefined;
}

function sizeOf(view: Control) {
  const { width, height, scaleX, scaleY } = view;
  // A view that only hosts others has no size, however far they reach.
  const known = width && height && (view.isSized || !view.numChildren);
  return {
    width: (known ? width : GameConfig.gameWidth) * scaleX,
    height: (known ? height : GameConfig.gameHeight) * scaleY,
  };
}
