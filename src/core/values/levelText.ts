import { LanguageManager } from '../data/LanguageManager';

const LEVEL = 7;

/** A level with its unit: "12级". */
export const levelText = (level: number): string => `${level}${LanguageManager.getLang(LEVEL)}`;
