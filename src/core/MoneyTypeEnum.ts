/** The kinds of money, as messages and tables number them. */
export const MoneyTypeEnum = {
  COIN: 0,
  GOLD: 1,
  DIAMOND: 2,
  EXP: 3,
  GENERAL: 5,
  EQUIP: 6,
  RANK: 7,
  CORPS: 8,
  INTEGRAL: 9,
  FIGHT: 10,
} as const;
