/** What things and money are: the numbers by which messages and tables know their kinds. */

export const GoodsTypeEnum = {
  /** The id is a kind of money. */
  MONEY: 0,
  GENERAL: 1,
  GENERAL_DEBRIS: 2,
  ITEM: 3,
  GEMSTONE: 4,
  EQUIP: 5,
  EQUIP_DEBRIS: 6,
} as const;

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

/** The item that stands for each kind of money, where texts name it and cells show it. */
export const moneyItems: Readonly<Record<number, number>> = {
  [MoneyTypeEnum.COIN]: 4003,
  [MoneyTypeEnum.GOLD]: 4002,
  [MoneyTypeEnum.DIAMOND]: 4004,
  [MoneyTypeEnum.EXP]: 4005,
  [MoneyTypeEnum.GENERAL]: 4006,
  [MoneyTypeEnum.EQUIP]: 4007,
  [MoneyTypeEnum.RANK]: 4008,
  [MoneyTypeEnum.CORPS]: 4009,
  [MoneyTypeEnum.INTEGRAL]: 4010,
  [MoneyTypeEnum.FIGHT]: 4011,
};
