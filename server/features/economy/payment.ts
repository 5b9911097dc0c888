/**
 * Real-money purchases. A feature sells a product of `recharge_pay` with `sell`, and hears of every payment with
 * `onPaid` and of all money spent in the game with `onSpent`. Channels reach `credit` through `channels.ts`.
 */
import { RechargePayVo } from '../../../src/config/recharge';
import { sharedTips } from '../../../src/config/sharedTips';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { command, Refusal } from '../../core/registry';
import { recordOf } from '../../core/sheets';
import { did, timesDone } from '../hud/deeds';
import { money, onSpent } from '../items/bag';
import { sendMail } from '../social/mail';

export { onSpent };

const PAID_TWICE = 41;
const GOLD_A_YUAN = 10;

type Payment = (player: Player, product: RechargePayVo) => void;

interface Seller {
  /** Whether the player may order it now. By default always. */
  offers?(player: Player, product: RechargePayVo): boolean;
  /**
   * The money has been taken, so the player gets something in any case: the offer may have ended since the order, and
   * another order may have been paid first. `payBack` is for what nobody can have twice.
   */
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

function soldAs(id: number) {
  const product = recordOf(RechargePayVo, id);
  const seller = sellers.get(id);
  if (!product || !seller) throw new Refusal(sharedTips.NOT_ON_OFFER);
  return { product, seller };
}

/** A product that the player may order now; refuses any other. */
export function productFor(player: Player, id: number): RechargePayVo {
  const { product, seller } = soldAs(id);
  if (seller.offers?.(player, product) === false) throw new Refusal(sharedTips.NOT_ON_OFFER);
  return product;
}

/** The channel has the money: the player gets the product, whether or not it is still on offer. */
export function credit(player: Player, id: number) {
  const { product, seller } = soldAs(id);
  did(player, 'pay', product.pay);
  seller.deliver(player, product);
  for (const run of listeners) run(player, product);
}

/** Sends the price in gold, for a second payment of what the player has already. */
export function payBack(player: Player, { explan, pay }: RechargePayVo) {
  const gold = money(MoneyTypeEnum.GOLD, pay * GOLD_A_YUAN);
  sendMail(player, PAID_TWICE, [explan, gold.num, gold.id], [gold]);
}

onSpent((player, type, amount) => {
  if (type === MoneyTypeEnum.GOLD) did(player, 'spend_gold', amount);
});

command('pay 1', 'A product of recharge_pay, as if it had been paid for', (player, [id = '1']) =>
  credit(player, Number(id)),
);
