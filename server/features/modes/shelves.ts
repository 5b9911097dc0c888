/** Shelves that are filled by chance from `~shelves`, twice a day or for a price. Each slot is sold once. */
import type { shelves } from '../../../sample/data/shops';
import { DAY } from '../../../src/basics/seconds';
import { CopyShopConfigVo } from '../../../src/config/copyShop';
import { parseRewards } from '../../../src/config/kinds';
import { sharedTips } from '../../../src/config/sharedTips';
import { StruckReward } from '../../../src/protocol/records';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { Refusal } from '../../core/registry';
import { records, rowsOf } from '../../core/sheets';
import type { openingOf } from '../account/functions';
import { give, money, shown, take } from '../items/bag';

export const [shelfConfig] = records(CopyShopConfigVo);

interface Stock {
  slots: { type: number; id: number; num: number; price: number; state: number }[];
  /** When it is renewed. */
  until: number;
}

const stocks = part('shelves', () => ({ byShop: {} as Record<string, Stock> }));

function nextRenewal(now: number): number {
  const date = new Date(now * 1000);
  const hour = shelfConfig.nextHour(date.getHours());
  if (hour <= date.getHours()) date.setDate(date.getDate() + 1);
  return date.setHours(hour, 0, 0, 0) / 1000;
}

export class Shelves {
  /** `shop` is its word in `~shelves`, `coin` the money that it takes. */
  constructor(
    private readonly _shop: (typeof shelves)[number],
    private readonly _size: number,
    private readonly _coin: number,
    /** The function to which the shop belongs. */
    private readonly _opening: ReturnType<typeof openingOf>,
  ) {}

  /** What the player sees now. */
  of(player: Player): Stock {
    this._opening.require(player);
    const stock = stocks(player).byShop[this._shop];
    return stock && player.world.clock.until(stock.until, DAY) ? stock : this._fill(player);
  }

  refresh(player: Player, moneyType: number): Stock {
    this._opening.require(player);
    take(player, [money(moneyType, shelfConfig.refresh_cost)]);
    return this._fill(player);
  }

  /**
   * `place` counts from 1. An expired shelf is rerolled only when it is next requested, so the player buys what they
   * saw.
   */
  sell(player: Player, place: number) {
    const slot = stocks(player).byShop[this._shop]?.slots[place - 1];
    if (!slot || slot.state) throw new Refusal(sharedTips.SOLD_OUT);
    const { type, id, num, price } = slot;
    take(player, [money(this._coin, price)]);
    slot.state = 1;
    give(player, [new StruckReward({ type, id, num })], shown.AT_ONCE);
  }

  private _fill(player: Player): Stock {
    const range = rowsOf('~shelves').filter(({ shop }) => shop === this._shop);
    const slots: Stock['slots'] = [];
    while (slots.length < this._size && range.length) {
      const row = player.random.pickWeighted(range, ({ weight }) => Number(weight));
      range.splice(range.indexOf(row), 1);
      const [{ type, id, num }] = parseRewards(row.goods);
      slots.push({ type, id, num, price: Number(row.price), state: 0 });
    }
    const stock = { slots, until: nextRenewal(player.world.clock.now()) };
    stocks(player).byShop[this._shop] = stock;
    return stock;
  }
}
