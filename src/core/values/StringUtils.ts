import { whole } from '../../basics/numbers';
import { LanguageManager } from '../data/LanguageManager';
import { fillPlaces } from './placeholders';

const TEN_THOUSAND = 10_000;
const HUNDRED_MILLION = 100_000_000;
/** The units of both in the language table. */
const WAN = 8;
const YI = 9;

const MARKUP: Record<string, string> = {
  '&': '&amp;',
  '<': '&lt;',
  '>': '&gt;',
  '"': '&quot;',
  "'": '&#39;',
};

/** Texts with places for values, markup for rich texts, short numbers, and lists written as texts. */
export class StringUtils {
  static replace(str: string, ...args: unknown[]): string {
    return fillPlaces(str, args);
  }

  /** Escapes player input for rich text. */
  static escape(text: string): string {
    return text.replace(/[&<>"']/g, (sign) => MARKUP[sign]);
  }

  /** Fills up on the left to the length of `fill`, and cuts what is longer. */
  static fillStr(res: string | number, fill: string): string {
    return fill ? `${fill}${res}`.slice(-fill.length) : String(res);
  }

  static getSuffix(url: string): string {
    return url.slice(url.lastIndexOf('.') + 1);
  }

  static color(str: string | number, color: string): string {
    return `<font color="${color}">${str}</font>`;
  }

  static font(size: number, str: string | number): string {
    return `<font SIZE="${size}">${str}</font>`;
  }

  static bold(str: string | number): string {
    return `<b>${str}</b>`;
  }

  static underline(str: string | number): string {
    return `<u>${str}</u>`;
  }

  static leading(str: string | number, value = 0): string {
    return `<textformat leading="${value}">${str}</textformat>`;
  }

  static letterspacing(str: string | number, value: number): string {
    return `<font LETTERSPACING="${value}">${str}</font>`;
  }

  static br(str: string | number): string {
    return `${str}\n`;
  }

  static center(str: string | number): string {
    return `<p align="center">${str}</p>`;
  }

  static align(str: string | number, algn: 'LEFT' | 'CENTER' | 'RIGHT'): string {
    return `<P ALIGN="${algn}">${str}</P>`;
  }

  /** A text that announces `event` when it is tapped. */
  static href(str: string | number, event: string, isUnderline = false): string {
    return `<a href="event:${event}">${isUnderline ? StringUtils.underline(str) : str}</a>`;
  }

  /** A number in units of 万 or 亿 from `approximate` on; 0 shows nothing. */
  static getNumberLabel(value: number, approximate = TEN_THOUSAND, fix = 1): string {
    const digits = StringUtils.getNewNumberLabel(value, approximate, fix);
    const unit = StringUtils.getNewDwLabel(value, approximate);
    return unit ? digits + LanguageManager.getLang(unit === '1' ? WAN : YI) : digits;
  }

  /** The digits of the same label, for a number clip. */
  static getNewNumberLabel(value: number, approximate = TEN_THOUSAND, fix = 1): string {
    if (value === 0) return '';
    const unit = StringUtils.getNewDwLabel(value, approximate);
    return unit ? (value / (unit === '1' ? TEN_THOUSAND : HUNDRED_MILLION)).toFixed(fix) : String(value);
  }

  /** The unit that belongs to those digits: none, "1" for 万, "2" for 亿. */
  static getNewDwLabel(value: number, approximate = TEN_THOUSAND, _fix = 1): '' | '1' | '2' {
    if (value < approximate || value === 0) return '';
    return value < HUNDRED_MILLION ? '1' : '2';
  }

  /** "a*b,c*d" as a list of lists. */
  static cutString(str: string, fdelim: string, sdelim: string): string[][] {
    return str.split(fdelim).map((piece) => piece.split(sdelim));
  }

  /** The same as whole numbers; 0 for what is none. */
  static cutStringToNum(str: string, fdelim: string, sdelim: string): number[][] {
    return StringUtils.cutString(str, fdelim, sdelim).map((piece) => piece.map(whole));
  }
}
