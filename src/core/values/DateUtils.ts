import { DAY, HOUR, MINUTE } from '../../basics/seconds';
import { LanguageManager } from '../data/LanguageManager';
import { TraceUtils } from '../TraceUtils';
import { StringUtils } from './StringUtils';

const DECEMBER = 12;

/**
 * Moments and spans of time as texts. Moments are shown in the device's time zone. In a pattern the first of each
 * letter is replaced: Y, M, D (or d for a number of days), h, m, s and S for milliseconds.
 */
export class DateUtils {
  /** A shared instance, which the next call overwrites. */
  static readonly gZoneDate = new Date();

  /** A moment: a date, or milliseconds since 1970. `fill` says how wide the times of day are. */
  static dateFormat(pattern: string, moment: Date | number, fill = '00'): string {
    const date = new Date(moment ?? Number.NaN);
    if (Number.isNaN(date.getTime())) {
      TraceUtils.log('获取时间有误dateFormat-timestamp:', moment);
      return '';
    }
    return put(pattern, {
      Y: date.getFullYear(),
      M: date.getMonth() + 1,
      D: date.getDate(),
      h: StringUtils.fillStr(date.getHours(), fill),
      m: StringUtils.fillStr(date.getMinutes(), fill),
      s: StringUtils.fillStr(date.getSeconds(), fill),
      S: StringUtils.fillStr(date.getMilliseconds(), fill),
    });
  }

  /** A span in seconds; without "h" in the pattern the minutes hold the hours too. */
  static secondsFormat(pattern: string, seconds: number, fill = '00'): string {
    if (pattern.includes('d')) return DateUtils.secondsDateFormat(pattern, seconds);
    const span = whole(seconds);
    const hours = Math.floor(span / HOUR);
    const minutes = Math.floor(span / MINUTE);
    const s = StringUtils.fillStr(span % MINUTE, fill);
    // Long spans widen their field.
    if (!pattern.includes('h')) return put(pattern, { m: String(minutes).padStart(fill.length, '0'), s });
    const width = hours > 999 ? '0000' : hours > 99 ? '000' : fill;
    return put(pattern, {
      h: StringUtils.fillStr(hours, width),
      m: StringUtils.fillStr(minutes % 60, fill),
      s,
    });
  }

  /** A span in days, hours, minutes and seconds. */
  static secondsDateFormat(pattern: string, seconds: number): string {
    const span = whole(seconds);
    const two = (value: number) => String(value).padStart(2, '0');
    return put(pattern, {
      d: two(Math.floor(span / DAY)),
      h: two(Math.floor(span / HOUR) % 24),
      m: two(Math.floor(span / MINUTE) % 60),
      s: two(span % MINUTE),
    });
  }

  /** A span in its largest unit; less than a minute counts as a second. */
  static floorDateFormat(seconds: number): string {
    const span = whole(seconds);
    if (span >= DAY) return Math.floor(span / DAY) + LanguageManager.getLang(184);
    if (span >= HOUR) return Math.floor(span / HOUR) + LanguageManager.getLang(185);
    if (span >= MINUTE) return Math.floor(span / MINUTE) + LanguageManager.getLang(146);
    return `1${LanguageManager.getLang(147)}`;
  }

  static getDateByTime(seconds: number): Date {
    DateUtils.gZoneDate.setTime(seconds * 1000);
    return DateUtils.gZoneDate;
  }

  /** The midnight at which a moment's day ends. */
  static curDayHasTime(seconds: number): number {
    const date = DateUtils.getDateByTime(seconds);
    date.setHours(24, 0, 0, 0);
    return date.getTime() / 1000;
  }

  /** Seconds from a moment to the midnight at which a day of its year, or of the next, begins. */
  static getSurplusTime(seconds: number, month: number, day: number, isNextYear = false): number {
    const date = DateUtils.getDateByTime(seconds);
    date.setFullYear(date.getFullYear() + (isNextYear ? 1 : 0), month - 1, day);
    date.setHours(0, 0, 0, 0);
    return date.getTime() / 1000 - seconds;
  }

  /** Seconds from a moment to the end of a day of the year; 0 when it has passed and isn't meant to come again. */
  static getTimeByMonthdaya(seconds: number, month: number, day: number, isNextYear = false): number {
    const date = DateUtils.getDateByTime(seconds);
    const today = date.getDate();
    const thisMonth = date.getMonth() + 1;
    if (month > thisMonth || (month === thisMonth && day >= today))
      return DateUtils.getSurplusTime(seconds, month, day + 1);
    const nextJanuary = month === 1 && thisMonth === DECEMBER;
    return nextJanuary || isNextYear ? DateUtils.getSurplusTime(seconds, month, day + 1, true) : 0;
  }
}

/** A time that has run out stays at 0. */
const whole = (seconds: number) => Math.max(0, Math.floor(seconds));

function put(pattern: string, values: Record<string, string | number>): string {
  let text = pattern;
  for (const [letter, value] of Object.entries(values)) text = text.replace(letter, String(value));
  return text;
}
