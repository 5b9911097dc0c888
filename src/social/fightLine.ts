import { LanguageManager } from '../core/data/LanguageManager';

const texts = { ATTACKED: 262, WAS_ATTACKED: 263, FAILED: 267, SUCCEEDED: 268 };

/** A fight with another player in one sentence. `succeeded` is said of whoever attacked. */
export const fightLine = (other: string, attacked: boolean, succeeded: boolean): string =>
  LanguageManager.getLang(
    attacked ? texts.ATTACKED : texts.WAS_ATTACKED,
    other,
    LanguageManager.getLang(succeeded ? texts.SUCCEEDED : texts.FAILED),
  );
