/**
 * Real-money purchases. A feature sells a product of `recharge_pay` with `sell`, and hears of every payment with
 * `onPaid` and of all money spent in the game with `onSpent`. Channels reach `credit` through `channels.ts`.
 */
import { RechargePayVo } from '../../../src/config/recharge';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { command, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { did, timesDone } from '../hud/deeds';
import { onSpent } from '../items/bag';

export { onSpent };

export const NOT_ON_OFFER = 660;
export const NOTHING_TO_CLAIM = 662;

type Payment = (player: Player, product: RechargePayVo) => void;

interface Seller {
  /** Asked for the order and again for its confirmation, so that nothing is paid twice. By default always. */
  offers?(player: Player, product: RechargePayVo): boolean;
  deliver: Payment;
}

const sellers = new Map<number, Seller>();
const listeners: Payment[] = [];

/** `sell([28], { offers: (player) => !fund(player).bought, deliver: (player) => … })` */
export function sell(products: readonly number[], seller: Seller) {
  for (const id of products) {
    if (sellers.has(id)) throw new Error(`Two features sell the product ${id}`);
    sellers.set(id, seller);
  }
}

/** Hears of every payment, whatever it bought, after the delivery. `product.pay` is its price in yuan. */
export const onPaid = (run: Payment) => listeners.push(run);

/** Yuan paid in all. */
export const paidBy = (player: Player): number => timesDone(player, 'pay');

/** A product that the player may buy now; refuses any other. */
export function productFor(player: Player, id: number): RechargePayVo {
  const product = recordOf(RechargePayVo, id);
  const seller = sellers.get(id);
  if (!product || !seller || seller.offers?.(player, product) === false) throw new Refusal(NOT_ON_OFFER);
  return product;
}

/** The channel has the money: the player gets the product. */
export function credit(player: Player, id: number) {
  const product = productFor(player, id);
  did(player, 'pay', product.pay);
  sellers.get(id)?.deliver(player, product);
  for (const run of listeners) run(player, product);
}

onSpent((player, type, amount) => {
  if (type === MoneyTypeEnum.GOLD) did(player, 'spend_gold', amount);
});

command('pay 1', 'A product of recharge_pay, as if it had been paid for', (player, [id = '1']) =>
  credit(player, Number(id)),
);
