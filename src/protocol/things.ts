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

/** Item type, id and count, as the fields of a reward string. */
export type GoodsTriple = [type: string, id: string, count: string];

/**
 * The pieces of a reward string, or one piece, as triples. Money becomes the item that stands for it, and in a list a
 * piece of only id and count is an item.
 */
export function formatStrToGoods(pieces: string[][] | string[]): GoodsTriple[] {
  const item = String(GoodsTypeEnum.ITEM);
  if (!Array.isArray(pieces[0])) return pieces.length < 3 ? [] : formatStrToGoods([pieces as string[]]);
  return (pieces as string[][]).map((piece) => {
    if (piece.length < 3) return [item, piece[0], piece[1]];
    const [type, id, count] = piece;
    const isMoney = type === String(GoodsTypeEnum.MONEY);
    return isMoney ? [item, String(moneyItems[Number(id)] ?? 0), count] : [type, id, count];
  });
}
