/** What the server grants and refuses of talismans and soul equipment. */
import { beforeEach, expect, it } from 'vitest';
import { Random } from '../../../server/core/Random';
import { records } from '../../../server/core/sheets';
import { makeVeteran } from '../../../server/core/veteran';
import { wealth } from '../../../server/features/account/money';
import { beasts } from '../../../server/features/growth/soulEquip';
import { talismans } from '../../../server/features/growth/talisman';
import {
  attributesOf,
  describeHero,
  heroesOf,
  lineupOf,
  powerOf,
  train,
} from '../../../server/features/heroes/heroes';
import { bag, countOf, give, items, take } from '../../../server/features/items/bag';
import { Fight } from '../../../server/fight/Fight';
import { teamSide } from '../../../server/fight/sides';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { SoulConfigVo, SoulLvVo } from '../../../src/config/soulEquip';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { isLeft } from '../../../src/protocol/battle';
import { Rspd11800 } from '../../../src/protocol/player';
import { idList, StruckReward } from '../../../src/protocol/records';
import {
  Dress,
  RefinePay,
  Rqst12701,
  Rqst12702,
  Rqst12703,
  Rqst12705,
  Rspd12701,
  Rspd12702,
  Rspd12703,
} from '../../../src/protocol/soulEquip';
import {
  Rqst11901,
  Rqst11902,
  Rqst11903,
  Rspd11901,
  Rspd11903,
  TalismanDeed,
  TalismanRise,
} from '../../../src/protocol/talisman';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

const [JADE, RESET_STONE, ESSENCE, DRUMSTICK, EXPERIENCE_CARD] = [4037, 4044, 4049, 4112, 4012];
const { ACTIVATE, CHANGE_TYPE, RESET, FIGHT } = TalismanDeed;

const game = await gameForFile();
const { client, player } = await game.join('keeper', '守宝');
const act = (deed: () => unknown) => game.world.act(player, deed);
const locks = (...all: number[]) => idList(all);
const have = (state: object) => act(() => Object.assign(talismans(player), state));
act(() => makeVeteran(player));
beforeEach(() => {
  have({ type: 1, owned: 3, fighting: 3, lv: 5, plv: 6, pstar: 5 });
});

it.each<[string, PacketBase, number, object?]>([
  ['a talisman out of order', new Rqst11901(ACTIVATE, 105), 751],
  ['the next one of another type', new Rqst11901(ACTIVATE, 204), 751],
  ['a fight of one that is not owned', new Rqst11901(FIGHT, 104), 751],
  ['a change to the own type', new Rqst11901(CHANGE_TYPE, 101), 751],
  ['a reset of the first alone', new Rqst11901(RESET, 0), 15, { owned: 1, fighting: 1 }],
  ['god power beyond the top', new Rqst11902(), 23, { plv: 20, pstar: 11 }],
  ['a level beyond the stage', new Rqst11903(TalismanRise.ONCE), 68, { lv: 6 }],
  ['a beast out of order', new Rqst12705(5), 135],
  ['a beast twice', new Rqst12705(1), 754],
  ['food together with what does not melt', new Rqst12701(1, [items(DRUMSTICK, 1), items(JADE, 1)]), 752],
  ['the same stack twice over', new Rqst12701(1, [items(DRUMSTICK, 400), items(DRUMSTICK, 400)]), 18],
  ['five locks', new Rqst12702(1, RefinePay.GOLD, locks(1, 2, 3, 4, 5)), 136],
  ['a second beast on one hero', new Rqst12703(2, Dress.ON, lineupOf(player)[0].id), 753],
])('refuses %s', async (_, rqst, tip, state = {}) => {
  have(state);
  const all = () => JSON.stringify([wealth(player), bag(player), talismans(player), beasts(player)]);
  const before = all();
  expect((await client.ask(rqst, Rspd11800)).id).toBe(tip);
  expect(all()).toBe(before);
});

it('resets the row to its first talisman, and gives back what the others have cost', async () => {
  act(() => give(player, [items(RESET_STONE, 2)]));
  const owned = () => [JADE, RESET_STONE].map((id) => countOf(player, GoodsTypeEnum.ITEM, id));
  const [jade, stones] = owned();
  const { id, list } = await client.ask(new Rqst11901(RESET, 0), Rspd11901);
  expect([id, list.map((one) => one.id), owned()]).toEqual([101, [101], [jade + 7, stones - 2]]);
});

it('raises the level no further than the stage, and sends the chosen talisman into fights', async () => {
  have({ lv: 2 });
  // Just enough for the four levels.
  act(() => take(player, [items(ESSENCE, countOf(player, GoodsTypeEnum.ITEM, ESSENCE) - 90)]));
  const power = powerOf(player);
  expect((await client.ask(new Rqst11903(TalismanRise.ALL_THE_WAY), Rspd11903)).lv).toBe(6);
  expect(powerOf(player)).toBeGreaterThan(power);
  await client.ask(new Rqst11901(FIGHT, 102), Rspd11901);
  expect(teamSide(player).talisman).toMatchObject({ id: 102, skill: 1912 });
});

it.each([
  ['the challenger without one', 1, 2, true],
  ['a challenger with it', 3, 1, true],
  ['a defender with it', 1, 3, false],
  ['the challenger when both have it', 3, 3, true],
])('gives the first strike of the talismans of life its due: %s begins', (_, own, foe, leftBegins) => {
  const [left, right] = [own, foe].map((type) => {
    have({ type });
    return teamSide(player);
  });
  expect(isLeft(new Fight(left, right, new Random({ chance: 1 }), 1).steps[0].pos)).toBe(leftBegins);
});

it('melts the least trained copy of a hero, and returns what was spent on a trained one', async () => {
  const owned = heroesOf(player).map(({ record }) => record.id);
  const { id } = records(GeneralBaseVo).find((one) => one.melting && !owned.includes(one.id))!;
  const copies = (num: number) => [new StruckReward({ type: GoodsTypeEnum.GENERAL, id, num })];
  act(() => train(player, give(player, copies(2))[0], { lv: 30 }));
  await client.ask(new Rqst12701(1, copies(1)), Rspd12701);
  expect(heroesOf(player).flatMap(({ record, lv }) => (record.id === id ? lv : []))).toEqual([30]);
  const before = countOf(player, GoodsTypeEnum.ITEM, EXPERIENCE_CARD);
  await client.ask(new Rqst12701(1, copies(1)), Rspd12701);
  expect(countOf(player, GoodsTypeEnum.ITEM, EXPERIENCE_CARD)).toBeGreaterThan(before);
});

it('melts no more than a beast can take to its top', async () => {
  const lv = records(SoulConfigVo)[0].maxlv;
  const { exp } = records(SoulLvVo).find((level) => level.lv === lv)!;
  act(() => Object.assign(beasts(player)[1], { lv: lv - 1, exp: exp - 150 }));
  const owned = () => countOf(player, GoodsTypeEnum.ITEM, DRUMSTICK);
  const before = owned();
  const food = [items(DRUMSTICK, 9), items(DRUMSTICK, 9)];
  expect(await client.ask(new Rqst12701(1, food), Rspd12701)).toMatchObject({ lv, exp: 0 });
  expect(before - owned()).toBe(2);
});

it('keeps locked lines, and strengthens only who wears the beast', async () => {
  const kept = structuredClone(beasts(player)[1].lines[2]);
  const { nature } = await client.ask(new Rqst12702(1, RefinePay.ITEM, locks(2, 2, 4)), Rspd12702);
  expect([nature.map(({ pos }) => pos), beasts(player)[1].lines[2]]).toEqual([[1, 3, 5], kept]);
  const [first, , , fourth] = lineupOf(player);
  const attacks = () => [first, fourth].map((hero) => attributesOf(player, hero).att);
  const before = attacks();
  await client.ask(new Rqst12703(1, Dress.ON, fourth.id), Rspd12703);
  expect(attacks().map((att, index) => Math.sign(att - before[index]))).toEqual([-1, 1]);
  expect([first, fourth].map((hero) => describeHero(player, hero).godEquip)).toEqual([0, 1]);
});
