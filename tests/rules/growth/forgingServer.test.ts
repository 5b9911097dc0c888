import { expect, it } from 'vitest';
import { records } from '../../../server/core/sheets';
import { changeMoney, moneyOf, setLevel } from '../../../server/features/account/money';
import { runeList, setNewRune } from '../../../server/features/growth/runes';
import { fightersOf, heroAt, powerOf } from '../../../server/features/heroes/heroes';
import { timesDone } from '../../../server/features/hud/deeds';
import { jumpTo } from '../../../server/features/hud/tasks';
import { bag, countOf, give, kindOf, money } from '../../../server/features/items/bag';
import { forge, gearAt, gearOf, outfitOf } from '../../../server/features/items/gear';
import { EquipConfigVo } from '../../../src/config/forging';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10801 } from '../../../src/protocol/bag';
import {
  Inlay,
  Rqst10806,
  Rqst10807,
  Rqst12801,
  Rqst12802,
  Rqst12803,
  Rqst12804,
  Rqst12805,
  Rqst12806,
  Rqst12807,
  Rqst12808,
  Rqst12809,
  Rqst12810,
  Rqst12811,
  Rspd10806,
  Rspd10807,
  Rspd12801,
  Rspd12802,
  Rspd12803,
  Rspd12804,
  Rspd12805,
  Rspd12806,
  Rspd12810,
  Rspd12811,
  RuneBag,
  RuneWear,
  Strengthen,
  Wear,
} from '../../../src/protocol/forging';
import { Rspd11800 } from '../../../src/protocol/player';
import { idList, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import { gameForFile } from '../../helpers/gameForFile';

const { COIN } = MoneyTypeEnum;
/** Three weapons and an armour; the last two are of one set. */
const [STAFF, HAMMER, KNIFE, COAT] = [30101, 30102, 30103, 30203];
/** Four pieces of one set, and a slightly better ring of the next. */
const [SET, LONE_RING] = [[30111, 30211, 30311, 30411], 30312];
/** A weapon with three rune holes, and a better one with two, to which a third can be bought. */
const [SWORD, HALBERD] = [30110, 30111];
/** The lowest attack gem. */
const RUBY = 40101;
const [WATER, NAIL, FIRE, PILL, FINE_STONE, FRAGMENT] = [4030, 4031, 4033, 4035, 4034, 4050];
const SLOT = 2;
/** The main task that opens the forge. */
const FORGE_TASK = 1067;

const game = await gameForFile();

/** A player whose hero wears a staff. */
async function play(name: string, level: number, coins = 0) {
  const { client, player } = await game.join(name);
  const act = (run: () => unknown) => game.world.act(player, run);
  act(() => {
    setLevel(player, level);
    jumpTo(player, FORGE_TASK);
  });
  act(() => changeMoney(player, new Map([[COIN, coins - moneyOf(player, COIN)]])));
  const gain = (id: number, num = 1) => {
    let instance = '';
    act(() => ([instance] = give(player, [new StruckReward({ type: kindOf(id), id, num })])));
    return instance;
  };
  const [hero, staff] = [heroAt(player, SLOT)!.id, gain(STAFF)];
  await client.ask(new Rqst12802(Wear.PUT_ON, staff, hero, '0'), Rspd12802);
  const owned = (id: number) => countOf(player, kindOf(id)!, id);
  const compose = async () => {
    gain(FRAGMENT, 10);
    return (await client.ask(new Rqst12811(RuneBag.COMPOSE, 1), Rspd12811)).runes[0].id;
  };
  return { client, player, act, gain, owned, compose, hero, staff };
}

const locks = (...lines: number[]) => idList(lines);

it('strengthens as far as coins and the level of the player reach, and the next fight feels it', async () => {
  const { client, player, act, staff } = await play('smith', 5, 250);
  const attack = () => fightersOf(player)[0].attributes.att;
  const ten = async () =>
    (await client.ask(new Rqst12801(Strengthen.TEN, staff), Rspd12801)).equip_list[0].value;
  const before = attack();
  expect([await ten(), moneyOf(player, COIN)]).toEqual([2, 40]);
  act(() => give(player, [money(COIN, 100_000)]));
  expect([await ten(), timesDone(player, 'strengthen')]).toEqual([5, 5]);
  expect(attack()).toBeGreaterThan(before);
  expect((await client.ask(new Rqst12801(Strengthen.ONCE, staff), Rspd11800)).id).toBe(55);
});

it('refines with no more than the level needs, and carries the rest over', async () => {
  const { client, gain, owned, staff } = await play('grinder', 5);
  gain(FINE_STONE, 3);
  expect(await client.ask(new Rqst12803(staff, 2), Rspd12803)).toMatchObject({ lv: 2, exp: 0 });
  expect(await client.ask(new Rqst12803(staff, 2), Rspd12803)).toMatchObject({ lv: 3, exp: 10 });
  expect(owned(FINE_STONE)).toBe(1);
});

it('compounds gems up to the level that the tables allow, at once or singly', async () => {
  const { client, gain, owned } = await play('cutter', 5);
  const [limits] = records(EquipConfigVo);
  const { gemlv_max } = limits;
  limits.gemlv_max = 2;
  gain(RUBY, 11);
  await client.ask(new Rqst10807(1), Rspd10807);
  await client.ask(new Rqst10801(RUBY + 1, GoodsTypeEnum.GEMSTONE), Rspd11800);
  limits.gemlv_max = gemlv_max;
  expect([0, 1, 2].map((level) => owned(RUBY + level))).toEqual([1, 5, 0]);
});

it('loses no gem in inlaying, exchanging, compounding and splitting', async () => {
  const { client, player, gain, owned, hero, staff } = await play('jeweller', 5);
  const stock = () => [0, 1, 2, 3].map((level) => owned(RUBY + level));
  gain(RUBY, 11);
  await client.ask(new Rqst10807(1), Rspd10807);
  expect(stock()).toEqual([1, 1, 0, 1]);
  await client.ask(new Rqst10806(RUBY + 3), Rspd10806);
  for (const gem of [RUBY, RUBY + 2]) await client.ask(new Rqst12804(Inlay.PUT_IN, staff, gem, 1), Rspd12804);
  expect(stock()).toEqual([1, 1, 1, 0]);
  await client.ask(new Rqst12802(Wear.TAKE_OFF, staff, '0', '0'), Rspd12802);
  expect(gearOf(player, staff).gems).toEqual([RUBY + 2, 0, 0]);
  await client.ask(new Rqst12802(Wear.PUT_ON, staff, hero, '0'), Rspd12802);
  await client.ask(new Rqst12802(Wear.REPLACE, gain(HAMMER), '0', staff), Rspd12802);
  expect([stock(), gearOf(player, staff).gems]).toEqual([
    [1, 1, 2, 0],
    [0, 0, 0],
  ]);
});

it("dresses a hero in the best pieces with one key, and keeps the forge's work and a set together", async () => {
  const { client, player, act, gain, owned, hero, staff } = await play('dresser', 5);
  const best = new Rqst12802(Wear.BEST, '0', hero, '0');
  const worn = () => outfitOf(player, heroAt(player, SLOT)!).map(({ record }) => record.id);
  const life = () => fightersOf(player)[0].attributes.hp;
  const before = life();
  act(() => forge(player, staff, { strength: 20, gems: [RUBY, 0, 0] }));
  const [, knife] = [HAMMER, KNIFE, COAT].map((id) => gain(id));
  await client.ask(best, Rspd12802);
  expect([worn(), life() > before]).toEqual([[KNIFE, COAT], true]);
  expect(gearAt(player, heroAt(player, SLOT)!, 1)).toMatchObject({ strength: 20, gems: [RUBY, 0, 0] });
  expect(gearOf(player, knife)).toMatchObject({ record: { id: STAFF }, strength: 0 });
  const sword = gain(SWORD);
  act(() => {
    forge(player, staff, { boughtHoles: 1 });
    forge(player, knife, { strength: 60 });
    setNewRune(player, gearOf(player, sword));
  });
  await client.ask(best, Rspd12802);
  const weapon = gearAt(player, heroAt(player, SLOT)!, 1)!;
  expect(weapon).toMatchObject({ record: { id: SWORD }, strength: 60, boughtHoles: 1 });
  expect(runeList(player, weapon)).toHaveLength(1);
  expect(owned(RUBY)).toBe(1);
  for (const id of SET) gain(id);
  await client.ask(best, Rspd12802);
  gain(LONE_RING);
  expect((await client.ask(best, Rspd11800)).id).toBe(531);
  expect(worn().sort()).toEqual(SET);
});

it('keeps locked lines, counts a worn rune, and frees it with its piece', async () => {
  const { client, player, gain, owned, compose, staff } = await play('scribe', 5);
  const rune = await compose();
  const spare = async () => (await client.ask(new Rqst12811(RuneBag.LOOK, 1), Rspd12811)).runes.length;
  const before = powerOf(player);
  await client.ask(new Rqst12810(RuneWear.PUT_ON, 1, rune, SLOT), Rspd12810);
  expect([powerOf(player) > before, await spare()]).toEqual([true, 0]);
  gain(WATER);
  gain(NAIL, 2);
  const { list: old } = await client.ask(new Rqst12806(rune), Rspd12806);
  const { list } = await client.ask(new Rqst12807(rune, locks(2, 4)), Rspd12806);
  expect([list[1], list[3], owned(WATER), owned(NAIL)]).toEqual([old[1], old[3], 0, 0]);
  expect(list).not.toEqual(old);
  expect(new Set(list.map(({ type }) => type)).size).toBe(4);
  await client.ask(new Rqst12802(Wear.TAKE_OFF, staff, '0', '0'), Rspd12802);
  expect(await spare()).toBe(1);
});

it('gives back the rune for which a better piece has no hole yet', async () => {
  const { client, player, act, gain, compose, hero, staff } = await play('carver', 5);
  const spare = async () =>
    (await client.ask(new Rqst12811(RuneBag.LOOK, 1), Rspd12811)).runes.map(({ id }) => id);
  const dress = () => client.ask(new Rqst12802(Wear.BEST, '0', hero, '0'), Rspd12802);
  gain(SWORD);
  await dress();
  const rune = await compose();
  await client.ask(new Rqst12810(RuneWear.PUT_ON, 3, rune, SLOT), Rspd12810);
  gain(HALBERD);
  await dress();
  const without = powerOf(player);
  expect(await spare()).toEqual([rune]);
  act(() => changeMoney(player, new Map([[MoneyTypeEnum.GOLD, 100_000]])));
  await client.ask(new Rqst12805(staff), Rspd12805);
  expect([await spare(), powerOf(player)], 'the new hole is empty').toEqual([[rune], without]);
  expect((await client.ask(new Rqst12805(staff), Rspd11800)).id, 'no more are for sale').toBe(290);
  await client.ask(new Rqst12810(RuneWear.PUT_ON, 3, rune, SLOT), Rspd12810);
  expect(powerOf(player)).toBeGreaterThan(without);
});

it('refuses what the player has no right to, and changes nothing', async () => {
  const { client, player, act, gain, compose, hero, staff } = await play('cheat', 5);
  const [spare, coat, rune] = [gain(HAMMER), gain(COAT), await compose()];
  for (const id of [RUBY + 1, WATER, NAIL, FIRE, FINE_STONE]) gain(id, 9);
  act(() => forge(player, staff, { refine: 100, gems: [RUBY, 0, 0], boughtHoles: 1 }));
  gain(PILL, 11);
  for (let count = 0; count < 10; count++) await client.ask(new Rqst12809(rune), Rspd12806);
  const state = () => JSON.stringify([bag(player), gearOf(player, staff), powerOf(player)]);
  const before = state();
  const cases: [tip: number, request: PacketBase][] = [
    [18, new Rqst12801(Strengthen.ONCE, staff)],
    [530, new Rqst12801(Strengthen.ONCE, spare)],
    [530, new Rqst12801(Strengthen.ONCE, hero)],
    [540, new Rqst12801(Strengthen.ALL_WORN, '__proto__')],
    [541, new Rqst12802(Wear.PUT_ON, spare, hero, '0')],
    [541, new Rqst12802(Wear.REPLACE, coat, '0', staff)],
    [77, new Rqst12803(staff, 2)],
    [75, new Rqst12804(Inlay.PUT_IN, staff, RUBY + 1, 2)],
    [532, new Rqst12804(Inlay.PUT_IN, staff, RUBY + 1, 4)],
    [532, new Rqst12804(Inlay.TAKE_OUT, staff, RUBY + 9, 1)],
    [275, new Rqst10806(RUBY)],
    [274, new Rqst10807(8)],
    [290, new Rqst12805(staff)],
    [533, new Rqst12806(rune + 1)],
    [532, new Rqst12807(rune, locks(5))],
    [286, new Rqst12807(rune, locks(1, 2, 3, 4))],
    [532, new Rqst12808(rune, 0)],
    [262, new Rqst12809(rune)],
    [532, new Rqst12810(RuneWear.PUT_ON, 2, rune, SLOT)],
    [533, new Rqst12810(RuneWear.TAKE_OFF, 1, rune, SLOT)],
    [18, new Rqst12811(RuneBag.COMPOSE, 1)],
  ];
  for (const [index, [tip, request]] of cases.entries())
    expect((await client.ask(request, Rspd11800)).id, `case ${index}`).toBe(tip);
  expect(state()).toBe(before);
});
