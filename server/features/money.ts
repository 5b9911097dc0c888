/** What players own that has no place in a bag, and their level, which experience raises. */
import { AttraddBaseVo } from '../../src/config/player';
import { Rspd10700, Rspd10701 } from '../../src/protocol/player';
import { StruckMoney } from '../../src/protocol/records';
import type { Player } from '../core/Player';
import { part } from '../core/part';
import { records } from '../core/sheets';

export const COIN = 0;
export const GOLD = 1;
export const DIAMOND = 2;
export const EXP = 3;

/** The item that stands for each kind of money, by which texts name it. */
export const moneyItems: Record<number, number> = {
  0: 4003,
  1: 4002,
  2: 4004,
  3: 4005,
  5: 4006,
  6: 4007,
  7: 4008,
  8: 4009,
  9: 4010,
  10: 4011,
};

/** The most that the player's record can hold of a kind. */
const most = (kind: number) => (kind === COIN || kind === EXP ? Number.MAX_SAFE_INTEGER : 0xffffffff);

export const wealth = part('wealth', () => ({ lv: 1, money: {} as Record<number, number> }));

export const moneyOf = (player: Player, kind: number): number => wealth(player).money[kind] ?? 0;

const levels = records(AttraddBaseVo);

/** Adds to some kinds of money, or takes from them, and tells the player the new amounts. */
export function changeMoney(player: Player, changes: ReadonlyMap<number, number>) {
  const own = wealth(player);
  const before = own.lv;
  for (const [kind, change] of changes)
    own.money[kind] = Math.min(most(kind), Math.max(0, moneyOf(player, kind) + change));
  if (changes.has(EXP)) riseByExperience(player);
  const moneylist = [...changes.keys()].map(
    (type) => new StruckMoney({ type, value: moneyOf(player, type) }),
  );
  player.send(new Rspd10700({ moneylist }));
  if (own.lv !== before) player.send(new Rspd10701({ lv: own.lv }));
}

/** Experience fills one level after another; at the last it stays full. */
function riseByExperience(player: Player) {
  const own = wealth(player);
  const needed = () => levels[own.lv - 1].exp;
  while (own.money[EXP] >= needed() && own.lv < levels.length) {
    own.money[EXP] -= needed();
    own.lv++;
  }
  own.money[EXP] = Math.min(own.money[EXP], needed());
}

export function setLevel(player: Player, level: number) {
  const own = wealth(player);
  own.lv = Math.min(Math.max(1, level), levels.length);
  own.money[EXP] = 0;
  player.send(new Rspd10700({ moneylist: [new StruckMoney({ type: EXP, value: 0 })] }));
  player.send(new Rspd10701({ lv: own.lv }));
}
