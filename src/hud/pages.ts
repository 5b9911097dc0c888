import { worldIsCovered } from '../account/player/worldIsCovered';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import type { Control } from '../engine/controls/Control';

/** Hides a part of the bars while a full page is open, and shows another in its place. */
export function hideBehindPages(part: Control, instead?: Control) {
  const draw = () => {
    const isCovered = worldIsCovered();
    part.visible = !isCovered;
    if (instead) instead.visible = isCovered;
  };
  MessageManager.on(EventEnum.SHOW, part, draw);
  MessageManager.on(EventEnum.HIDE, part, draw);
}
