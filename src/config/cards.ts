import { text, u8, u16 } from '../formats/kinds';
import { share } from './kinds';
import { table } from './table';

/** A privilege card, and by which shares it raises the income. */
export class PrivilegeVo extends table('recharge_privilege', {
  id: u8,
  display: text,
  /** The heroes that come with it. */
  wjid: text,
  offline_money: share,
  offline_exp: share,
  online_money: share,
  online_exp: share,
  /** More entries a day to the material copies. */
  copy_num: u16,
  /** Price in yuan. */
  cost: u16,
  /** Two lines, parted by a full-width comma. */
  advert: text,
}) {
  /** What it brings, a line each: `left|right`. */
  get infos(): string[] {
    return this.display.split(',');
  }

  get heroes(): number[] {
    return this.wjid.split(',').filter(Boolean).map(Number);
  }
}

/** What a stage's coin and experience are multiplied by for the holder of some cards. */
function incomeFactors(cards: readonly PrivilegeVo[], when: 'online' | 'offline') {
  const factor = (kind: 'money' | 'exp') => cards.reduce((sum, card) => sum + card[`${when}_${kind}`], 1);
  return { coin: factor('money'), exp: factor('exp') };
}

/** What a stage pays in this many hours to the holder of some cards. */
export function incomeOf(
  stage: { coin: number; exp: number },
  hours: number,
  cards: readonly PrivilegeVo[],
  when: 'online' | 'offline',
) {
  const { coin, exp } = incomeFactors(cards, when);
  return { coin: Math.round(stage.coin * coin * hours), exp: Math.round(stage.exp * exp * hours) };
}
