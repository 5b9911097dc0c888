import { StruckNatureVo } from '../../protocol/records';
import { LanguageManager } from '../data/LanguageManager';
import { texts } from '../data/texts';

/** Types 4 to 24 are hundredths of a percent, all others whole numbers. */
const FIRST_RATE = 4;
const LAST_RATE = 24;

/** The name texts of types 14 to 23, which the language table lists in another order. */
const OWN_ORDER: Record<number, number> = {
  14: 106,
  15: 107,
  16: 108,
  17: 99,
  18: 100,
  19: 101,
  20: 102,
  21: 103,
  22: 104,
  23: 105,
};

const names = texts({
  ATTACK_NAME: 89,
  DEF_NAME: 90,
  HP_NAME: 91,
  HIT_RATE_NAME: 92,
  DOAGE_RATE_NAME: 93,
  CRIT_RATE_NAME: 94,
  BAO_HURT_RATE_NAME: 95,
  MIAN_BAO_RATE_NAME: 96,
  FAN_HURT_RATE_NAME: 97,
  XI_XIE_RATE_NAME: 98,
  JIA_HURT_RATE_NAME: 99,
  JIAN_HURT_RATE_NAME: 100,
  FU_HURT_RATE_NAME: 101,
  HUN_LUAN_RATE_NAME: 102,
  KANG_HUN_LUAN_RATE_NAME: 103,
  YUN__RATE_NAME: 104,
  KANG_YUN_RATE_NAME: 105,
  PO_GONG_RATE_NAME: 106,
  PO_FANG_RATE_NAME: 107,
  PO_XIE_RATE_NAME: 108,
});

/** What heroes, equipment and all other growth give: types of attributes, their names, and how a value is shown. */
export class NatureEnum extends names {
  static readonly ATTACK = 1;
  static readonly DEF = 2;
  static readonly HP = 3;
  static readonly ATTACK_RATE = 4;
  static readonly DEF_RATE = 5;
  static readonly HP_RATE = 6;
  static readonly HIT_RATE = 7;
  static readonly DOAGE_RATE = 8;
  static readonly CRIT_RATE = 9;
  static readonly MIAN_BAO_RATE = 11;
  /** Above this one the names are counted anew. */
  static readonly FRIST = 24;
  static readonly POWER_BASE = 28;

  static getNameByType(type: number): string {
    return LanguageManager.getLang(OWN_ORDER[type] ?? textOf(type));
  }

  /** A value as it is shown; `fixed` is the number of decimals of a percentage. */
  static getNatureValue(type: number, value: number, fixed = 0): string {
    return type < FIRST_RATE || type > LAST_RATE
      ? String(Math.round(value))
      : `${(value * 0.01).toFixed(fixed)}%`;
  }

  static getStruck(type: number, value: number): StruckNatureVo {
    return new StruckNatureVo({ type, value });
  }

  static getArrayStruck(pairs: readonly (readonly [type: number, value: number])[]): StruckNatureVo[] {
    return pairs.map(([type, value]) => NatureEnum.getStruck(type, value));
  }
}

function textOf(type: number): number {
  if (type === NatureEnum.POWER_BASE) return 32;
  if (type > NatureEnum.POWER_BASE) return 60 + type;
  if (type > NatureEnum.FRIST) return 64 + type;
  return (type > NatureEnum.HP ? 85 : 88) + type;
}
