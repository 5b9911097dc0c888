import { LanguageManager } from '../../core/data/LanguageManager';

const YUAN = 284;

/** An amount of real money with its unit. */
export const yuan = (amount: number): string => amount + LanguageManager.getLang(YUAN);
