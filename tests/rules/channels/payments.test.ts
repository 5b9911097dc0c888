import '../../helpers/display';
import { expect, test, vi } from 'vitest';
import { game } from '../../../src/channels/game';
import { PayingAdapter } from '../../../src/channels/PayingAdapter';
import { RechargePayVo } from '../../../src/config/recharge';
import type { Payment } from '../../../src/core/host/ChannelAdapter';
import { PlatformEnum } from '../../../src/core/host/PlatformEnum';
import { Turns } from '../../../src/core/net/Turns';
import { time } from '../../../src/engine/time/time';
import { ORDERS } from '../../../src/protocol/channels';

class Host extends PayingAdapter {
  readonly asked: Payment[] = [];

  protected override order(payment: Payment) {
    this.asked.push(payment);
    PlatformEnum.payBegun(payment);
  }

  /** Returns how often the host was asked by then. */
  tapAt(moment: number): number {
    now.mockReturnValue(moment);
    this.pay(1);
    return this.asked.length;
  }
}

const now = vi.spyOn(time, 'now');
game.product = (id) => new RechargePayVo({ id, pay: 6 });

test('a product is paid for once until the host has answered or been silent', () => {
  const host = new Host();
  expect([0, 1000, 4900, 5100].map((moment) => host.tapAt(moment))).toEqual([1, 1, 1, 2]);
  PlatformEnum.payEnded(host.asked[1], false);
  expect(
    [5200, 5600].map((moment) => host.tapAt(moment)),
    'the first is part of a double tap',
  ).toEqual([2, 3]);
});

test.each([
  ['goes out once', 4000, 1],
  ['lapses when that takes long', 6000, 0],
])('a tap that had to wait for another order %s', async (_, moment, orders) => {
  const turns = new Turns('main');
  const [Order] = ORDERS;
  const host = new Host();
  turns.take(Order.id, {} as never);
  expect([0, moment].map((at) => host.tapAt(at))).toEqual([0, 0]);
  for (let answer = 0; answer < 3; answer++) {
    turns.heard(Order.id);
    await null;
    turns.take(Order.id, {} as never);
  }
  expect(host.asked).toHaveLength(orders);
  turns.clear();
});
