/**
 * Orders, and a stand-in for the hosts that take the money: its page `host/checkout.html` confirms an order, and a
 * pretended balance pays where a host keeps one. No real money moves.
 */

import { clamp, whole } from '../../../src/basics/numbers';
import { PlatformVo } from '../../../src/config/channels';
import { parseRewards } from '../../../src/config/kinds';
import { RechargePayVo } from '../../../src/config/recharge';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  BalanceState,
  HostReward,
  HostRewardAction,
  Rqst14500,
  Rqst14501,
  Rqst14502,
  Rqst14504,
  Rqst14505,
  Rqst14506,
  Rqst14507,
  Rqst14508,
  Rspd14500,
  Rspd14501,
  Rspd14502,
  Rspd14504,
  Rspd14505,
  Rspd14506,
  Rspd14507,
  Rspd14508,
} from '../../../src/protocol/channels';
import { Rqst12206, Rspd12206 } from '../../../src/protocol/vip';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { isProven, prove } from '../../core/proof';
import {
  command,
  NotDone,
  on,
  onNewDay,
  type Query,
  Refusal,
  services,
  Unavailable,
} from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import type { World } from '../../core/World';
import { credit, productFor } from '../economy/payment';
import { give, shown } from '../items/bag';
import { isTicketFor } from './hostLogins';

const STALE_ORDER = 661;
/** Older unpaid orders lapse. */
const MOST_OPEN = 20;
/** Shells number their orders in some forty characters. */
const LONGEST_NUMBER = 64;
const MOST_RECEIPTS = 1000;
const STARS_A_YUAN = 10;
const MOST_TOP_UP = 10_000;
/** The channel whose rewards this server gives. */
const DEVELOPMENT_CHANNEL = 8901;

interface Order {
  id: string;
  /** 0 where only the confirmation names it. */
  product: number;
  time: number;
}

const host = part('host', () => ({
  nextOrder: 1,
  orders: [] as Order[],
  /** The latest paid orders that a shell has numbered itself. */
  receipts: [] as string[],
  /** In yuan. */
  balance: 1000,
  /** The kinds of rewards that were claimed. */
  claimed: [] as number[],
}));

// Orders

function order(player: Player, product: number) {
  const own = host(player);
  const orderId = `${player.id}-${own.nextOrder++}`;
  const { time, sign } = prove(player.world, 'order', orderId);
  own.orders = [...own.orders, { id: orderId, product, time }].slice(-MOST_OPEN);
  return { orderId, sign, time };
}

/** An order for which the client names the price too. */
function pricedOrder(player: Player, id: string, price: string) {
  const product = productFor(player, Number(id));
  if (Number(price) !== product.pay) throw new Refusal(sharedTips.NOT_ON_OFFER);
  return order(player, product.id);
}

on(Rqst14500, (player) => player.send(new Rspd14500({ orderId: order(player, 0).orderId })));
on(Rqst14501, (player, { callbackInfo, amount }) => {
  const { orderId, sign } = pricedOrder(player, callbackInfo, amount);
  player.send(new Rspd14501({ orderId, sign }));
});
on(Rqst14506, (player, { callbackInfo, game_price }) => {
  const { orderId, sign } = pricedOrder(player, callbackInfo, game_price);
  player.send(new Rspd14506({ sign, orderId }));
});
on(Rqst14508, (player, { id }) => player.send(new Rspd14508(order(player, productFor(player, id).id))));
on(Rqst14507, (player) =>
  player.send(new Rspd14507({ sign: prove(player.world, 'report', player.uid).sign })),
);

/** The open order that a signed query names. With a valid signature of an order that is gone, its player is told so. */
function signedOrder(world: World, { order: id = '', sign = '', time }: Query) {
  const player = world.player(Number.parseInt(id, 10));
  if (!player) return undefined;
  const open = host(player).orders.find((one) => one.id === id);
  if (!isProven(world, 'order', id, open?.time ?? Number(time), sign)) return undefined;
  if (!open) player.tell(STALE_ORDER);
  return open && { player, open };
}

/** Credits an open order, once. Returns whether it did. */
function confirm(player: Player, { id, product }: Order, named = 0): boolean {
  return player.world.act(player, () => {
    const own = host(player);
    own.orders = own.orders.filter((one) => one.id !== id);
    credit(player, product || named);
  });
}

services.set('/host/order', (world, query) => {
  const product = recordOf(RechargePayVo, signedOrder(world, query)?.open.product ?? 0);
  return product ? { name: product.explan, price: product.pay } : {};
});

services.set('/host/confirm', (world, query) => {
  // No payment is accepted while the database can't be written.
  if (!world.save()) throw new Unavailable();
  const found = signedOrder(world, query);
  const paid = !!found && confirm(found.player, found.open);
  world.save();
  return { paid };
});

/** The player whom a host's pass-through parameter names, if the ticket belongs to their account. */
function payerOf(world: World, { ticket = '', extra = '', receipt }: Query) {
  const [, own, product, sid, uid] = extra.split('|');
  // One shell is told of no order: its host's number counts.
  const order = own || receipt;
  const player = isTicketFor(world, ticket, uid) ? world.playerOf(uid, sid) : undefined;
  return player && { player, order, product: Number(product) };
}

/** The confirmation of shells and mini-games, which take the money themselves. */
services.set('/host/charge', (world, query) => {
  if (!world.save()) throw new Unavailable();
  const found = payerOf(world, query);
  if (!found) return { paid: false };
  const { player, order, product } = found;
  const { orders, receipts } = host(player);
  const open = orders.find(({ id }) => id === order);
  const isNumber = order?.startsWith('CP') && order.length <= LONGEST_NUMBER;
  const isNew = isNumber && !receipts.includes(order);
  const paid = open
    ? confirm(player, open, product)
    : isNew &&
      world.act(player, () => {
        host(player).receipts = [...receipts, order].slice(-MOST_RECEIPTS);
        credit(player, product);
      });
  world.save();
  return { paid };
});

command(
  'confirm 28',
  "The host confirms the player's last order; one without a product needs it",
  (player, [id]) => {
    const last = host(player).orders.at(-1);
    if (!last) throw new NotDone('There is no open order');
    confirm(player, last, Number(id));
  },
);

// Balances

function payFromBalance(player: Player, id: number): number {
  const { pay } = productFor(player, id);
  if (host(player).balance < pay) return BalanceState.TOO_LOW;
  host(player).balance -= pay;
  credit(player, id);
  return BalanceState.ACCEPTED;
}

on(Rqst14502, (player, { tid }) => player.send(new Rspd14502({ state: payFromBalance(player, tid) })));
on(Rqst14504, (player, { tid }) => player.send(new Rspd14504({ state: payFromBalance(player, tid) })));
on(Rqst12206, (player) => player.send(new Rspd12206({ count: host(player).balance * STARS_A_YUAN })));

/** The WanBa host fills the balance of an account's roles. */
services.set('/host/topup', (world, { ticket = '', yuan }) => {
  const roles = [...world.players].filter(({ uid }) => isTicketFor(world, ticket, uid));
  const amount = clamp(whole(yuan), 0, MOST_TOP_UP);
  for (const player of roles)
    world.act(player, () => {
      host(player).balance += amount;
    });
  return { paid: roles.length > 0 };
});

command('balance 500', "The yuan on the player's account with the host", (player, [yuan]) => {
  host(player).balance = Math.max(0, whole(yuan));
});

// Rewards for keeping, following and sharing the game

function rewardOf(type: number): string | undefined {
  const row = records(PlatformVo).find(({ partId }) => partId === DEVELOPMENT_CHANNEL);
  return row && [row.notes.collect, row.notes.follow, row.shares][type];
}

on(Rqst14505, (player, { type, state }) => {
  const reward = rewardOf(type);
  if (reward === undefined) throw new Refusal(sharedTips.NOTHING_TO_CLAIM);
  const { claimed } = host(player);
  if (state === HostRewardAction.CLAIM && !claimed.includes(type)) {
    claimed.push(type);
    give(player, parseRewards(reward), shown.AT_ONCE);
  }
  player.send(new Rspd14505({ result: Number(claimed.includes(type)), type }));
});

onNewDay((player) => {
  const own = host(player);
  if (!own.claimed.includes(HostReward.SHARE)) return;
  own.claimed = own.claimed.filter((type) => type !== HostReward.SHARE);
  player.send(new Rspd14505({ result: 0, type: HostReward.SHARE }));
});
