import { LanguageManager } from './LanguageManager';

/**
 * A class whose members are numbered texts, looked up each time because they arrive after the code:
 * `class MoneyEnum extends texts({ COIN: 76, GOLD: 77 }) {}`
 */
export function texts<const T extends Record<string, number>>(
  numbers: T,
): (new () => object) & { readonly [Name in keyof T]: string } {
  class Texts {}
  for (const [name, number] of Object.entries(numbers))
    Object.defineProperty(Texts, name, { get: () => LanguageManager.getLang(number) });
  return Texts as unknown as (new () => object) & { readonly [Name in keyof T]: string };
}
