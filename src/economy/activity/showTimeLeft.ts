import { LanguageManager } from '../../core/data/LanguageManager';
import { GameConfig } from '../../core/GameConfig';
import { countDown, stopCountDown } from '../../core/screens/countDown';
import { DateUtils } from '../../core/values/DateUtils';
import type { Label } from '../../engine/controls/Label';

/** The texts for day, hour, minute and second. Some pages use those of dates for the first two. */
export const timeUnits = { USUAL: [145, 48, 146, 147], DATE: [184, 185, 146, 147] } as const;

interface Ends {
  units?: readonly number[];
  /** What the label shows of a time that is past already: by default nothing, and its caption goes too. */
  past?: 'empty' | 'keep' | 'zeros';
  /** Runs once when the countdown reaches zero, where it stays. */
  ended?: () => void;
}

/** Counts down to the end of an activity in days, hours, minutes and seconds. Returns whether any time is left. */
export function showTimeLeft(
  label: Label,
  end: number,
  { units = timeUnits.USUAL, past = 'empty', ended }: Ends = {},
): boolean {
  const pattern = [...'dhms'].map((letter, index) => letter + LanguageManager.getLang(units[index])).join('');
  const isAhead = end > GameConfig.severTime;
  stopCountDown(label);
  label.parent!.visible = isAhead || past !== 'empty';
  if (isAhead || past === 'zeros')
    countDown(label, end, { format: (seconds) => DateUtils.secondsDateFormat(pattern, seconds), ended });
  else if (past === 'empty') label.text = '';
  return isAhead;
}
