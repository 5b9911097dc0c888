import { beforeAll, expect, test } from 'vitest';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { MoneyEnum } from '../../../src/core/values/MoneyEnum';
import { MoneyUtil } from '../../../src/core/values/MoneyUtil';
import { NatureEnum } from '../../../src/core/values/NatureEnum';
import { StringUtils } from '../../../src/core/values/StringUtils';
import { MoneyTypeEnum } from '../../../src/protocol/things';

beforeAll(() => {
  const texts: Record<number, string> = {
    8: '万',
    9: '亿',
    32: '战力',
    76: '铜币',
    77: '金币',
    84: '公会币',
  };
  for (const [id, text] of Object.entries(texts)) LanguageManager.allLanguage.set(Number(id), text);
  for (let id = 89; id <= 109; id++) LanguageManager.allLanguage.set(id, `#${id}`);
});

// Every form of a number has its own limits.
test.each([
  // value, cells, rankings, purse, in full, experience, short label, its digits and unit
  [0, '0', '0', '0', '', '0', '', '', ''],
  [999, '999', '999', '999', '999', '999', '999', '999', ''],
  [9_999, '9999', '9999', '9,999', '9,999', '9999', '9999', '9999', ''],
  [10_000, '1万', '10000', '10,000', '10,000', '10000', '1.0万', '1.0', '1'],
  [11_500, '1万', '11500', '11,500', '11,500', '11500', '1.1万', '1.1', '1'],
  [12_500, '1万', '12500', '12,500', '12,500', '12500', '1.3万', '1.3', '1'],
  [99_999, '9万', '99999', '99,999', '99,999', '99999', '10.0万', '10.0', '1'],
  [100_000, '10万', '100000', '100,000', '100,000', '10万', '10.0万', '10.0', '1'],
  [999_999, '99万', '999999', '999,999', '999,999', '99万', '100.0万', '100.0', '1'],
  [1_234_567, '123万', '123.46万', '1,234,567', '1,234,567', '123万', '123.5万', '123.5', '1'],
  [9_999_999, '999万', '1000.00万', '9,999,999', '9,999,999', '999万', '1000.0万', '1000.0', '1'],
  [12_340_000, '1234万', '1234.00万', '1234万', '1234万', '1234万', '1234.0万', '1234.0', '1'],
  [12_345_678, '1234万', '1234.57万', '1234.5678万', '1234万5,678', '1234万', '1234.6万', '1234.6', '1'],
  [99_999_999, '9999万', '10000.00万', '9999.9999万', '9999万9,999', '9999万', '10000.0万', '10000.0', '1'],
  [100_000_000, '1亿', '1.00亿', '1亿', '1亿', '1亿', '1.0亿', '1.0', '2'],
  [100_009_999, '1亿', '1.00亿', '1亿', '1亿9,999', '1亿', '1.0亿', '1.0', '2'],
  [123_456_789, '1亿', '1.23亿', '1亿2345万', '1亿2345万6,789', '1亿2345万', '1.2亿', '1.2', '2'],
])('%i', (value, cell, ranking, purse, full, experience, label, digits, unit) => {
  expect([
    MoneyUtil.formatNum(value),
    MoneyUtil.formatNumber(value),
    MoneyUtil.getLabel(value),
    MoneyUtil.getFullLable(value),
    MoneyUtil.getExp(value),
    StringUtils.getNumberLabel(value),
    StringUtils.getNewNumberLabel(value),
    StringUtils.getNewDwLabel(value),
  ]).toEqual([cell, ranking, purse, full, experience, label, digits, unit]);
});

test('a label may begin to count in units later, and show more decimals', () => {
  expect(StringUtils.getNumberLabel(123_456_789, 10_000, 2)).toBe('1.23亿');
  expect(StringUtils.getNumberLabel(50_000, 100_000)).toBe('50000');
  expect(StringUtils.getNumberLabel(150_000_000, 200_000_000)).toBe('150000000');
});

test('money is called by its name, but coins go without where their picture stands', () => {
  expect(MoneyUtil.getMoney(1500, MoneyTypeEnum.COIN)).toBe('1,500');
  expect(MoneyUtil.getNamedMoney(1500, MoneyTypeEnum.COIN)).toBe('1,500铜币');
  expect(MoneyUtil.getMoney(1500, MoneyTypeEnum.GOLD)).toBe('1500金币');
  expect([MoneyUtil.moneyName(MoneyTypeEnum.CORPS), MoneyEnum.LEGION]).toEqual(['公会币', '公会币']);
  expect([MoneyUtil.moneyName(4), MoneyUtil.moneyName(11), MoneyEnum.getMoneyID(4)]).toEqual(['', '', 0]);
});

test('a currency is found by the item that stands for it', () => {
  expect(MoneyUtil.getMoneytype(MoneyEnum.DIAMOND_ID)).toBe(0);
  const none = { coin: 0, exp: 0, general_coin: 0, equip_coin: 0, rank_coin: 0, corps_coin: 0, god_coin: 0 };
  MoneyUtil.purse = () => ({ ...none, gold: 5, chip: 7, fight_coin: 9 });
  expect([4002, 4004, 4011, 4001].map(MoneyUtil.getMoneytype)).toEqual([5, 7, 9, 0]);
  expect(MoneyEnum.getMoneyGoods(MoneyTypeEnum.GOLD, 3)).toMatchObject({ type: 3, goods_id: 4002, num: 3 });
});

test.each([
  [1, 1234, 0, '1234'],
  [25, 77, 0, '77'],
  [9, 1500, 0, '15%'],
  [9, 1500, 2, '15.00%'],
  [9, 1234, 2, '12.34%'],
  [7, 50, 0, '1%'],
  [7, 149, 0, '1%'],
  [24, 100, 0, '1%'],
])('attribute %i of %i with %i decimals', (type, value, fixed, shown) => {
  expect(NatureEnum.getNatureValue(type, value, fixed)).toBe(shown);
});

test('every attribute has its name', () => {
  const types = [1, 3, 4, 6, 7, 13, 14, 15, 16, 17, 23, 24, 28];
  const names = [
    '#89',
    '#91',
    '#89',
    '#91',
    '#92',
    '#98',
    '#106',
    '#107',
    '#108',
    '#99',
    '#105',
    '#109',
    '战力',
  ];
  expect(types.map(NatureEnum.getNameByType)).toEqual(names);
  expect(NatureEnum.PO_GONG_RATE_NAME).toBe('#106');
});
