import { traceOnce } from '../../engine/diagnostics/trace';
import type { ByteBuffer } from '../../formats/ByteBuffer';
import { NumberedText, words } from '../../formats/dataFiles';
import { readTable } from '../../formats/record';
import { fillPlaces } from '../values/placeholders';

/** Name parts are told apart by their number: family names, then women's and men's given names. */
const FIRST_WOMAN = 200;
const FIRST_MAN = 600;

const MAN = 1;

/** The game's texts: the numbered ones with placeholders "{0}", "{1}", random names and forbidden words. */
export class LanguageManager {
  static readonly allLanguage = new Map<number, string>();
  static firstName: string[] = [];
  static womanLastName: string[] = [];
  static manLastName: string[] = [];
  /** Unset until a list was read. */
  static sensitiveword: string[] | undefined;

  /** An unknown number gives an empty text; a placeholder without a value stays. */
  static getLang(id: number, ...values: (string | number)[]): string {
    const text = LanguageManager.allLanguage.get(id);
    if (text === undefined) traceOnce(`No text ${id}`);
    return fillPlaces(text ?? '', values);
  }

  static readLang(bytes: ByteBuffer) {
    for (const { id, text } of readTable(bytes, NumberedText)) LanguageManager.allLanguage.set(id, text);
  }

  static readNames(bytes: ByteBuffer) {
    const names = readTable(bytes, NumberedText);
    const between = (from: number, end: number) =>
      names.filter(({ id }) => id >= from && id < end).map(({ text }) => text);
    LanguageManager.firstName = between(0, FIRST_WOMAN);
    LanguageManager.womanLastName = between(FIRST_WOMAN, FIRST_MAN);
    LanguageManager.manLastName = between(FIRST_MAN, Number.POSITIVE_INFINITY);
  }

  static randomName(gender: number): string {
    const { firstName, womanLastName, manLastName } = LanguageManager;
    return anyOf(firstName) + anyOf(gender === MAN ? manLastName : womanLastName);
  }

  /** The first list that is read stays. */
  static readSensitiveWord(bytes: ByteBuffer) {
    // An empty word would be found in every text.
    LanguageManager.sensitiveword ??= words.read(bytes).filter((word) => word);
  }

  static hasSensitiveWord(text: string): boolean {
    return LanguageManager.sensitiveword?.some((word) => text.includes(word)) ?? false;
  }
}

function anyOf(names: string[]): string {
  return names[Math.floor(Math.random() * names.length)] ?? '';
}
