import { sharedTips } from '../../config/sharedTips';
import { TipManager } from '../../core/prompts/TipManager';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { MoneyTypeEnum } from '../../protocol/things';

export const arenaCoins = (): number => MoneyUtil.getMoneytype(MoneyEnum.ARENA_ID);

/** Whether the player can pay; if not, they are told. The general money check doesn't count this coin. */
export function checkArenaCoins(price: number): boolean {
  if (arenaCoins() >= price) return true;
  TipManager.install.showTip(sharedTips.SHORT_OF, undefined, MoneyEnum.getNameByType(MoneyTypeEnum.FIGHT));
  return false;
}
