import type { Control } from '../../engine/controls/Control';
import { timer } from '../../engine/time/time';
import { EventEnum } from '../EventEnum';
import { MessageManager } from '../MessageManager';
import { suspense } from '../prompts/suspense';

declare module '../EventEnum' {
  interface EventArgs {
    /**
     * Money, the bag, the lineup, or the player's level or VIP level have changed. It comes once before the next
     * picture, when the replies of a request are all there whatever their order, and not before a draw has shown what it
     * won.
     */
    OWNED_UPDATE: [];
  }
}

/** What draws each control that follows the player's possessions. */
const followers = new Map<Control, () => void>();

/**
 * Draws something now, and again whenever money, the bag or the lineup have changed, for as long as there is the control
 * that it is on: `follow(row.btn_jh, () => showDot(row.btn_jh, model.canActivate(item)))`. A second call for the control
 * replaces the first.
 */
export function follow(control: Control, draw: () => void) {
  followers.set(control, draw);
  draw();
}

export function unfollow(control: Control) {
  followers.delete(control);
}

function redraw() {
  for (const [control, draw] of followers) {
    if (control.destroyed) followers.delete(control);
    else if (control.onStage) draw();
  }
}

const changes = {
  tell() {
    suspense.after(() => MessageManager.event(EventEnum.OWNED_UPDATE));
  },
  heard() {
    timer.callLater(changes, changes.tell);
  },
};

for (const event of [
  EventEnum.UPDATE_MONEY,
  EventEnum.BAG_GOODS_UPDATE,
  EventEnum.GENERAL_INFO_UPDATE,
  EventEnum.GENERAL_KARMA_UPDATE,
  EventEnum.UPDATE_LV,
  EventEnum.UPDATE_VIP,
])
  MessageManager.on(event, changes, changes.heard);
MessageManager.on(EventEnum.OWNED_UPDATE, followers, redraw);
// What was off the stage meanwhile has missed the changes.
MessageManager.on(EventEnum.SHOW, followers, () => suspense.after(redraw));
