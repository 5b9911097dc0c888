import { TipManager } from '../../core/prompts/TipManager';
import { Handler } from '../../engine/Handler';
import { openTopUps } from './openTopUps';

export const topUpTips = { VIP_TOO_LOW: 224, NEEDS_TOP_UP: 239 } as const;

/** Asks with one of `topUpTips`. When the player agrees, `leave` runs and the top-ups open. */
export function askToTopUp(tip: number, leave?: () => void) {
  const answered = (isOk: boolean) => {
    if (!isOk) return;
    leave?.();
    openTopUps();
  };
  TipManager.install.showTip(tip, Handler.create(undefined, answered));
}
