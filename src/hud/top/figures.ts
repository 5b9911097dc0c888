/** The sums behind the top bar. */
import type { PassVo } from '../../config/battle';
import type { PrivilegeVo } from '../../config/cards';
import type { Rspd10002 } from '../../protocol/player';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;

type IncomeCard = Pick<PrivilegeVo, 'online_money' | 'online_exp'>;

/** A privilege card counts in this state only. */
const ACTIVE = 1;

/** The digits of a power, and its unit as the sheet of units counts them. */
export function powerFigure(power: number): [digits: string, unit: '' | '1' | '2'] {
  if (power >= HUNDRED_MILLION) return [(power / HUNDRED_MILLION).toFixed(2), '2'];
  if (power >= TEN_THOUSAND) return [(power / TEN_THOUSAND).toFixed(2), '1'];
  return [power ? String(power) : '', ''];
}

/** What a stage yields in an hour, raised by the player's cards. */
export function hourlyIncome(
  { coin, exp }: Pick<PassVo, 'coin' | 'exp'>,
  { month, privilege }: Pick<Rspd10002, 'month' | 'privilege'>,
  cards: Readonly<Record<'monthPrivilegeVo' | 'superPrivilegeVo', IncomeCard>>,
) {
  const held = [month === ACTIVE && cards.monthPrivilegeVo, privilege === ACTIVE && cards.superPrivilegeVo];
  const factor = (key: keyof IncomeCard) => held.reduce((sum, card) => sum + (card ? card[key] : 0), 1);
  return { coin: Math.round(coin * factor('online_money')), exp: Math.round(exp * factor('online_exp')) };
}
