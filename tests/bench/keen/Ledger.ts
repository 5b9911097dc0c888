/** Where a player's gold and copper come from. */
import type { Player } from '../../../server/core/Player';
import { moneyOf } from '../../../server/features/account/money';
import { Rqst14312 } from '../../../src/protocol/chance';
import { Rqst11108 } from '../../../src/protocol/market';
import { MoneyTypeEnum } from '../../../src/protocol/things';

export const PURSES = { gold: MoneyTypeEnum.GOLD, copper: MoneyTypeEnum.COIN } as const;
export type Purse = keyof typeof PURSES;

/** Amounts by their source: the name of a request, or of what else has happened. */
export type Income = Record<Purse, Map<string, number>>;

/** More gold than this at once is a jackpot of the wheel. */
const BEST_USUAL_DRAW = 100;

/** Recycling only pays back what was spent, and whether a jackpot falls into a fortnight says nothing of the tables. */
const isIncome = (purse: Purse, source: string, gain: number) =>
  gain > 0 &&
  source !== Rqst11108.name &&
  !(source === Rqst14312.name && purse === 'gold' && gain > BEST_USUAL_DRAW);

const noIncome = (): Income => ({ gold: new Map(), copper: new Map() });

export class Ledger {
  private readonly _held = { gold: 0, copper: 0 };
  private _income = noIncome();

  /** Whatever has come in since the last entry goes to this source. */
  enter(player: Player, source: string) {
    for (const purse of Object.keys(PURSES) as Purse[]) {
      const gain = moneyOf(player, PURSES[purse]) - this._held[purse];
      const sources = this._income[purse];
      this._held[purse] += gain;
      if (isIncome(purse, source, gain)) sources.set(source, (sources.get(source) ?? 0) + gain);
    }
  }

  /** Returns the page so far, and begins a new one. */
  turnPage(): Income {
    const page = this._income;
    this._income = noIncome();
    return page;
  }
}

export const total = (sources: ReadonlyMap<string, number>) =>
  [...sources.values()].reduce((sum, amount) => sum + amount, 0);

/** What each source has brought on an average one of some days, the richest first. */
export function meanIncome(days: readonly { income: Income }[], purse: Purse): Map<string, number> {
  const means = new Map<string, number>();
  for (const { income } of days)
    for (const [source, amount] of income[purse])
      means.set(source, (means.get(source) ?? 0) + amount / days.length);
  return new Map([...means].sort(([, a], [, b]) => b - a));
}
