/** The game's numbered texts, with places "{0}", "{1}" for values. */
export class LanguageManager {
  static readonly texts = new Map<number, string>();

  static getLang(id: number, ...values: (string | number)[]): string {
    const text = LanguageManager.texts.get(id) ?? '';
    return text.replace(/\{(\d+)\}/g, (place, index) => String(values[Number(index)] ?? place));
  }
}
