/** What the server grants and refuses of office, fashions, titles and emblems. */
import { expect, it, vi } from 'vitest';
import { Sheet } from '../../../sample/data/Sheet';
import { records } from '../../../server/core/sheets';
import { lookOf } from '../../../server/features/account/looks';
import { setLevel, wealth } from '../../../server/features/account/money';
import { peopleOf } from '../../../server/features/account/people';
import { office } from '../../../server/features/growth/office';
import { parseBonuses } from '../../../server/features/heroes/attributes';
import { powerOf } from '../../../server/features/heroes/heroes';
import { did } from '../../../server/features/hud/deeds';
import { bag, give, money } from '../../../server/features/items/bag';
import { ArmsVo } from '../../../src/config/arms';
import { Base_fashionVo } from '../../../src/config/fashion';
import { LanguageManager } from '../../../src/core/data/LanguageManager';
import { NatureEnum } from '../../../src/core/values/NatureEnum';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst12900, Rspd12900 } from '../../../src/protocol/arms';
import { Rqst14508 } from '../../../src/protocol/channels';
import { Rqst11006, Rspd11006 } from '../../../src/protocol/fashion';
import { Rqst10601 } from '../../../src/protocol/office';
import { Rspd11800 } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { Rqst11001, Rqst11002, Rspd11001, Rspd11002 } from '../../../src/protocol/title';
import { gameForFile } from '../../helpers/gameForFile';

const [GOLDEN_ARMOUR, BY_ITEM, EARNED] = [225, 201, 103];

const game = await gameForFile();
const { client, player } = await game.join('dandy', '穿花');
const act = (deed: () => unknown) => game.world.act(player, deed);

async function expectRefusal(rqst: PacketBase, tip: number) {
  const state = () =>
    JSON.stringify([wealth(player), bag(player), lookOf(player), office(player), powerOf(player)]);
  const before = state();
  expect((await client.ask(rqst, Rspd11800)).id).toBe(tip);
  expect(state()).toBe(before);
}

it.each<[string, number, PacketBase, number]>([
  ['a promotion before the office opens', 24, new Rqst10601(1), 86],
  ['a promotion without letters', 30, new Rqst10601(0), 18],
  ['an unknown fashion', 30, new Rqst11006(0, 7), 621],
  ['a fashion without its item', 30, new Rqst11006(0, 221), 18],
  ['wearing a fashion not owned', 30, new Rqst11006(1, GOLDEN_ARMOUR), 621],
  ['a title without its item', 30, new Rqst11002(BY_ITEM, 0), 18],
  ['activating a title that is earned', 30, new Rqst11002(EARNED, 0), 621],
  ['wearing a title not owned', 30, new Rqst11002(EARNED, 1), 621],
  ['an order for the second emblem first', 30, new Rqst14508('', '', '', 42), 660],
])('refuses %s', async (_, level, rqst, tip) => {
  act(() => setLevel(player, level));
  await expectRefusal(rqst, tip);
});

it('charges a fashion once, and no promotion at the top', async () => {
  act(() => give(player, [money(MoneyTypeEnum.DIAMOND, 500), money(MoneyTypeEnum.GOLD, 5000)]));
  const power = powerOf(player);
  await client.ask(new Rqst11006(0, GOLDEN_ARMOUR), Rspd11006);
  expect(powerOf(player)).toBeGreaterThan(power);
  await expectRefusal(new Rqst11006(0, GOLDEN_ARMOUR), 620);
  act(() => Object.assign(office(player), { rank: 9, lv: 10 }));
  await expectRefusal(new Rqst10601(1), 23);
});

it('grants no emblem for asking', async () => {
  expect((await client.ask(new Rqst12900(1), Rspd12900)).id).toBe(0);
});

it('gives a title as its goal is reached, and lists it with every kind', async () => {
  const listed = async () => (await client.ask(new Rqst11001(4), Rspd11001)).lst.map(({ id }) => id);
  act(() => did(player, 'arena_win', 49));
  expect(await listed()).toEqual([]);
  act(() => did(player, 'arena_win'));
  expect(await listed()).toEqual([EARNED]);
  await client.ask(new Rqst11002(EARNED, 1), Rspd11002);
  expect(lookOf(player).title_id).toBe(EARNED);
});

it('dresses some of the people, and each always alike', () => {
  const people = peopleOf(game.world, player.sid).map((one) => ({ ...one, lv: 60 }));
  expect(new Set(people.map((one) => lookOf(one).skin))).toEqual(new Set([0, 221, 222, 223, 224, 225, 226]));
  expect(people.map(lookOf)).toEqual(people.map(lookOf));
});

it('gives what the lines of fashions and emblems promise', () => {
  const texts = new Map(
    new Sheet('sample/texts/language.tsv').rows.map(({ cells }) => [Number(cells.id), cells.text]),
  );
  vi.spyOn(LanguageManager, 'getLang').mockImplementation((id) => texts.get(Number(id)) ?? '');
  for (const one of [...records(Base_fashionVo), ...records(ArmsVo)]) {
    const lines = parseBonuses(one.notes.bonus).map(
      ([type, value]) => `${NatureEnum.getNameByType(type)}+${NatureEnum.getNatureValue(type, value)}`,
    );
    expect('tips' in one ? one.tips : one.instruction).toBe(lines.join('|'));
  }
});
