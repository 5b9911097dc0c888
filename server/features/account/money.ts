/** Currencies, experience and the player's level. */

import { clamp } from '../../../src/basics/numbers';
import { AttraddBaseVo } from '../../../src/config/player';
import { Rspd10700, Rspd10701, StruckMoney } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { records } from '../../core/sheets';

/** The most that the player's record can hold of a kind. */
const most = (kind: number) =>
  kind === MoneyTypeEnum.COIN || kind === MoneyTypeEnum.EXP ? Number.MAX_SAFE_INTEGER : 0xffffffff;

const levels = records(AttraddBaseVo);

export const wealth = part(
  'wealth',
  () => ({ lv: 1, money: {} as Record<number, number> }),
  (own) => {
    own.lv = Math.min(own.lv, levels.length);
  },
);

export const moneyOf = (player: Player, kind: number): number => wealth(player).money[kind] ?? 0;

/** What else follows when a player's level changes. */
export const levelChanges: ((player: Player) => void)[] = [];

function tellLevel(player: Player) {
  player.send(new Rspd10701({ lv: wealth(player).lv }));
  for (const follow of levelChanges) follow(player);
}

/** Adds to some kinds of money, or takes from them, and tells the player the new amounts. */
export function changeMoney(player: Player, changes: ReadonlyMap<number, number>) {
  const own = wealth(player);
  const before = own.lv;
  for (const [kind, change] of changes)
    own.money[kind] = clamp(moneyOf(player, kind) + change, 0, most(kind));
  if (changes.has(MoneyTypeEnum.EXP)) riseByExperience(player);
  const moneylist = [...changes.keys()].map(
    (type) => new StruckMoney({ type, value: moneyOf(player, type) }),
  );
  player.send(new Rspd10700({ moneylist }));
  if (own.lv !== before) tellLevel(player);
}

/** Experience fills one level after another; at the last it stays full. */
function riseByExperience(player: Player) {
  const own = wealth(player);
  const needed = () => levels[own.lv - 1].exp;
  while (own.money[MoneyTypeEnum.EXP] >= needed() && own.lv < levels.length) {
    own.money[MoneyTypeEnum.EXP] -= needed();
    own.lv++;
  }
  own.money[MoneyTypeEnum.EXP] = Math.min(own.money[MoneyTypeEnum.EXP], needed());
}

export function setLevel(player: Player, level: number) {
  const own = wealth(player);
  own.lv = clamp(level, 1, levels.length);
  own.money[MoneyTypeEnum.EXP] = 0;
  player.send(new Rspd10700({ moneylist: [new StruckMoney({ type: MoneyTypeEnum.EXP, value: 0 })] }));
  tellLevel(player);
}
