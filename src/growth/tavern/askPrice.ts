import { TipManager } from '../../core/prompts/TipManager';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { Handler } from '../../engine/Handler';

/** Asks with a tip that names a price, and goes on when the player agrees and can pay. */
export function askPrice(tip: number, moneyType: number, price: number, then: () => void) {
  const answered = (agreed: boolean) => {
    if (agreed && TipManager.checkMoney(price, moneyType)) then();
  };
  TipManager.install.showTip(
    tip,
    Handler.create(undefined, answered),
    price + MoneyEnum.getNameByType(moneyType),
  );
}
