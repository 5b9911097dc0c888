import type { RechargeVipVo } from '../../config/recharge';
import { LanguageManager } from '../../core/data/LanguageManager';
import { battlePrivileges } from './VipModel';

/** From this level on battles run three times as fast, below it twice. */
const FASTEST_FROM = 7;

/** What a VIP level grants, in words. */
export function privilegeLines(level: RechargeVipVo): string[] {
  const speed = level.id < FASTEST_FROM ? 2 : 3;
  /** Each is a value, 0 for no line, and the numbered texts that tell it. */
  const lines: [value: number, ...texts: number[]][] = [
    [level.privilege & battlePrivileges.SPEED && speed, 151],
    [level.privilege & battlePrivileges.AUTO, 152],
    [level.red, 153],
    [level.legendary_num, 154],
    [level.chase_god, 155],
    [Math.floor(level.team_add_att / 100), 156, 157],
    [level.quick_batlle, 158, 159],
    [level.equipment_wave, 160, 159],
    [level.warfare_num, 161, 159],
    [level.buy_copper, 166, 159],
    [level.market_num, 161, 162],
    [level.give_token, 163, 164],
    [level.id, 165],
  ];
  return lines
    .filter(([value]) => value > 0)
    .map(([value, ...texts]) => texts.map((text) => LanguageManager.getLang(text, value)).join(''));
}
