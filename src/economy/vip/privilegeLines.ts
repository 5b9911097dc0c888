import type { RechargeVipVo } from '../../config/recharge';
import { LanguageManager } from '../../core/data/LanguageManager';
import type { Privilege } from '../../layouts/modules/vipUI/vipUIUI';
import { battlePrivileges } from './VipModel';

/** From this level on battles run three times as fast, below it twice. */
const FASTEST_FROM = 7;

export interface PrivilegeLine {
  kind: Privilege;
  words: string;
}

/** What a VIP level grants, in words. */
export function privilegeLines(level: RechargeVipVo): PrivilegeLine[] {
  const speed = level.id < FASTEST_FROM ? 2 : 3;
  /** Each has a value, 0 for no line, and the numbered texts that tell it. */
  const lines: [kind: Privilege, value: number, ...texts: number[]][] = [
    ['speed', level.privilege & battlePrivileges.SPEED && speed, 151],
    ['auto', level.privilege & battlePrivileges.AUTO, 152],
    ['packets', level.red, 153],
    ['stamina', level.legendary_num, 154],
    ['realm', level.chase_god, 155],
    ['team', Math.floor(level.team_add_att / 100), 156, 157],
    ['quick', level.quick_batlle, 158, 159],
    ['equipment', level.equipment_wave, 160, 159],
    ['arena', level.warfare_num, 161, 159],
    ['coins', level.buy_copper, 166, 159],
    ['market', level.market_num, 161, 162],
    ['seals', level.give_token, 163, 164],
    ['all', level.id, 165],
  ];
  return lines
    .filter(([, value]) => value > 0)
    .map(([kind, value, ...texts]) => ({
      kind,
      words: texts.map((text) => LanguageManager.getLang(text, value)).join(''),
    }));
}
