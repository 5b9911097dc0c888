import '../../helpers/display';
import { beforeEach, expect, test, vi } from 'vitest';
import { game } from '../../../src/channels/game';
import { PayingAdapter } from '../../../src/channels/PayingAdapter';
import { RechargePayVo } from '../../../src/config/recharge';
import type { Payment } from '../../../src/core/host/ChannelAdapter';
import { PlatformEnum } from '../../../src/core/host/PlatformEnum';
import { Turns } from '../../../src/core/net/Turns';
import { TipManager } from '../../../src/core/prompts/TipManager';
import { Purchase } from '../../../src/economy/vip/Purchase';
import { VipModel } from '../../../src/economy/vip/VipModel';
import { Control } from '../../../src/engine/controls/Control';
import { time } from '../../../src/engine/time/time';
import { ORDERS } from '../../../src/protocol/channels';

class Host extends PayingAdapter {
  readonly asked: Payment[] = [];

  override order(payment: Payment) {
    PlatformEnum.payCallBack(payment);
  }

  override callBack(payment: Payment) {
    this.asked.push(payment);
  }
}

let host: Host;
const now = vi.spyOn(time, 'now');
game.product = (id) => new RechargePayVo({ id, pay: 6 });
PlatformEnum.init();
beforeEach(() => {
  host = new Host();
  PlatformEnum.use(host);
});

/** Returns how often the host was asked by then. */
function tapAt(moment: number, product: number): number {
  now.mockReturnValue(moment);
  PlatformEnum.pay(product);
  return host.asked.length;
}

test('a product is paid for once until the host has answered or been silent', () => {
  expect([0, 1000, 4900, 5100].map((moment) => tapAt(moment, 1))).toEqual([1, 1, 1, 2]);
  PlatformEnum.payEnded(host.asked[1], false);
  expect(
    [5200, 5600].map((moment) => tapAt(moment, 1)),
    'the first is part of a double tap',
  ).toEqual([2, 3]);
});

test('a tap while an order is with the server does nothing, then or later', async () => {
  const turns = new Turns('main');
  const [Order] = ORDERS;
  turns.take(Order.id, {} as never);
  expect(tapAt(0, 4)).toBe(0);
  turns.heard(Order.id);
  await null;
  expect(host.asked).toEqual([]);
  expect(tapAt(100, 4)).toBe(1);
});

test.each([
  ['order', 3],
  ['callBack', 5],
] as const)('a host whose %s fails is asked again at the next tap, but may be paid', (step, product) => {
  vi.spyOn(host, step).mockImplementation((payment) => {
    host.asked.push(payment);
    PlatformEnum.payBegun(payment);
    throw new Error('closed');
  });
  expect([0, 100, 500].map((moment) => tapAt(moment, product))).toEqual([1, 1, 2]);
  expect(PlatformEnum.mayBePaid(product)).toBe(true);
});

test('what is sold once is paid for again only when the player agrees, who is asked when that can pay', () => {
  vi.spyOn(VipModel.instance, 'pay').mockImplementation((id) => PlatformEnum.pay(id));
  const question = vi.spyOn(TipManager, 'showAlert').mockImplementation(() => {});
  const purchase = new Purchase(new Control(), () => {});
  const buyAt = (moment: number) => {
    now.mockReturnValue(moment);
    purchase.begin(2);
    purchase.answered(2);
    return [host.asked.length, question.mock.calls.length];
  };
  const agree = (onSale?: number) => {
    question.mock.lastCall![2]!.run(true);
    purchase.answered(onSale);
    return host.asked.length;
  };
  expect(buyAt(0)).toEqual([1, 0]);
  PlatformEnum.payEnded(host.asked[0], false);
  expect(buyAt(1000)).toEqual([2, 0]);
  expect(buyAt(2000), 'the host is being asked').toEqual([2, 0]);
  PlatformEnum.payEnded(host.asked[1], true);
  expect(buyAt(3000)).toEqual([2, 1]);
  expect(agree(2)).toBe(3);
  expect(buyAt(9000), 'the host has been silent').toEqual([3, 2]);
  expect(agree(), 'by now the payment has arrived').toBe(3);
});
