/** How runes are written out. */
import { NatureEnum } from '../../../core/values/NatureEnum';
import type { Label } from '../../../engine/controls/Label';
import { noneText } from '../../../heroes/showHero';
import { RUNE_HOLES } from '../../../protocol/forging';
import type { StruckNatureVo } from '../../../protocol/records';
import { ForgingModel } from '../ForgingModel';

export const NO_RUNE = 288;
export const RUNE_DECIMALS = 2;

export const runeValue = (type: number, value: number) =>
  NatureEnum.getNatureValue(type, value, RUNE_DECIMALS);

export const breaksText = (count = 0) => `${count}/${ForgingModel.instance.runeConfigVo.break__max}`;

/** One entry for every hole, in their order. */
export const byHole = <T extends { pos: number }>(runes: readonly T[] = []): (T | undefined)[] =>
  Array.from({ length: RUNE_HOLES }, (_, index) => runes.find(({ pos }) => pos === index + 1));

/** The first of what breaking has brought. */
export function showBreakBonus(
  name: Label,
  value: Label,
  [bonus]: readonly StruckNatureVo[] = [],
  sign = '+',
) {
  name.text = bonus ? NatureEnum.getNameByType(bonus.type) : noneText();
  value.text = bonus ? sign + runeValue(bonus.type, bonus.value) : '';
}
