import { Handler } from '../../engine/Handler';
import { MoneyEnum } from '../values/MoneyEnum';
import { TipManager } from './TipManager';

/** Asks with a tip, and goes on when the player agrees. */
export function askFirst(tip: number, then: () => void, ...values: (string | number)[]) {
  const answered = (agreed: boolean) => {
    if (agreed) then();
  };
  TipManager.install.showTip(tip, Handler.create(undefined, answered), ...values);
}

/** Asks with a tip that names a price, and goes on when the player agrees and can pay. */
export function askPrice(
  tip: number,
  moneyType: number,
  price: number,
  then: () => void,
  ...values: (string | number)[]
) {
  const pay = () => {
    if (TipManager.checkMoney(price, moneyType)) then();
  };
  askFirst(tip, pay, price + MoneyEnum.getNameByType(moneyType), ...values);
}
