/** Nothing comes from nothing. */
import { expect, it, vi } from 'vitest';
import type { Player } from '../../../server/core/Player';
import { playerHandlers } from '../../../server/core/registry';
import { recordOf, records } from '../../../server/core/sheets';
import { makeVeteran } from '../../../server/core/veteran';
import { moneyOf } from '../../../server/features/account/money';
import { peopleOf } from '../../../server/features/account/people';
import * as battle from '../../../server/features/battle/battle';
import { fragmentPrice } from '../../../server/features/economy/market';
import { lineupOf } from '../../../server/features/heroes/heroes';
import { give, items, money, take } from '../../../server/features/items/bag';
import { gearAt } from '../../../server/features/items/gear';
import { road } from '../../../server/features/modes/encounter';
import { mailbox } from '../../../server/features/social/mail';
import type { Outcome } from '../../../server/fight/Fight';
import { DAY } from '../../../src/basics/seconds';
import { EquipConfigVo } from '../../../src/config/forging';
import { GeneralBaseVo, GeneralConfigVo } from '../../../src/config/heroes';
import { BaseItemVo, EquipmentVo } from '../../../src/config/items';
import { parseRewards } from '../../../src/config/kinds';
import { MarketEquipVo, MarketRecoveryVo } from '../../../src/config/market';
import { TipVo } from '../../../src/config/tips';
import { ByteBuffer } from '../../../src/formats/ByteBuffer';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst13802, Rqst13805 } from '../../../src/protocol/arena';
import { Rqst10801 } from '../../../src/protocol/bag';
import { Rqst13502, Rqst14404, ShelfWish } from '../../../src/protocol/copyShop';
import { QuickPayment, Rqst13001 } from '../../../src/protocol/earnings';
import { Rqst13204 } from '../../../src/protocol/encounter';
import { Rqst14402 } from '../../../src/protocol/fightSoul';
import { Rqst10806, Rqst12801, Rqst12802, Rqst12803, Strengthen, Wear } from '../../../src/protocol/forging';
import { Rqst10007, Rspd10007 } from '../../../src/protocol/login';
import { MailOrder, Rqst11702 } from '../../../src/protocol/mail';
import { Rqst11101 } from '../../../src/protocol/mall';
import { MarketSide, Rebirth, Recycling, Rqst11108, Rqst11109 } from '../../../src/protocol/market';
import { Rqst10002 } from '../../../src/protocol/player';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import {
  Deifying,
  Feeding,
  Refining,
  Rising,
  Rqst10905,
  Rqst10906,
  Rqst10907,
  Rqst10908,
  Rqst10911,
} from '../../../src/protocol/training';
import { belongingsOf, gains, isGift, MOST_GIFTS } from '../../helpers/belongings';
import { developer, register, TestClient } from '../../helpers/client';
import { gameForFile } from '../../helpers/gameForFile';

/** The operators' requests are the 12600s, and two others spend the real money that a host keeps. */
const isExempt = (id: number) => Math.floor(id / 100) === 126 || [14502, 14504].includes(id);
const { GENERAL, EQUIP, MONEY } = GoodsTypeEnum;
/** Few things can be done as often in a day. */
const MOST_TRIES = 12;

const game = await gameForFile();
const { world } = game;
const login = await register(game.address, 'miser');
const client = await TestClient.play(game.address, login, '守财人');
const [player] = world.players;
world.act(player, () => makeVeteran(player));

/** Returns whether it was done. */
function run(id: number, fields: object): boolean {
  battle.endFight(player);
  return world.guard(() => playerHandlers.main.get(id)!.run(player, fields), player);
}
const idOf = (rqst: PacketBase) => (rqst.constructor as unknown as { id: number }).id;
const tries = (rqst: PacketBase) => run(idOf(rqst), rqst);
const must = (...rqsts: PacketBase[]) => expect(rqsts.filter((rqst) => !tries(rqst))).toEqual([]);
const gain = (type: number, id: number) => give(player, [new StruckReward({ type, id, num: 1 })])[0];

function trainFully(id: string) {
  must(new Rqst10905(Feeding.ALL, id), new Rqst10907(id, Rising.STAR), new Rqst10911(id, Deifying.DEIFY));
  must(new Rqst10907(id, Rising.STAR), new Rqst10907(id, Rising.SOUL));
  for (let step = 0; step < 20; step++) for (const way of [1, 2, 3]) tries(new Rqst10906(way, id));
  must(new Rqst10908(Refining.ADVANCED, id, []));
}

const [hero, copy] = [gain(GENERAL, 11100), gain(GENERAL, 11100)];
const piece = gain(EQUIP, 30101);
const [wearer] = lineupOf(player);

it.each<[string, () => void, string[]]>([
  [
    'training a hero, and its rebirth',
    () => must(new Rqst10905(Feeding.ALL, copy), new Rqst11109(Rebirth.TAKE, copy)),
    [],
  ],
  [
    'training a hero to the full, and giving it to the market',
    () => {
      trainFully(hero);
      must(new Rqst11108(MarketSide.HEROES, Recycling.TAKE, [hero]));
    },
    [`${MONEY}*${MoneyTypeEnum.GENERAL}`],
  ],
  [
    'forging a piece, and giving it to the market',
    () => {
      const worn = gearAt(player, wearer, 1)!.id;
      must(
        new Rqst12802(Wear.TAKE_OFF, worn, wearer.id, ''),
        new Rqst12802(Wear.PUT_ON, piece, wearer.id, ''),
        new Rqst12801(Strengthen.TEN, piece),
      );
      must(new Rqst12803(piece, 3), new Rqst12802(Wear.REPLACE, worn, wearer.id, piece));
      must(new Rqst11108(MarketSide.EQUIPMENT, Recycling.TAKE, [piece]));
    },
    [`${MONEY}*${MoneyTypeEnum.EQUIP}`],
  ],
  ['compounding a gem and splitting it', () => must(new Rqst10801(40101, 4), new Rqst10806(40102)), []],
])('%s brings back no more than went in', (_, deeds, proceeds) => {
  const before = belongingsOf(player);
  deeds();
  const after = belongingsOf(player);
  expect(gains(before, after).filter((thing) => !thing.startsWith(`${GoodsTypeEnum.ITEM}*`))).toEqual(
    proceeds,
  );
  // Experience comes back in other sizes of cards and whetstones, so items count by what they hold.
  expect(heldIn(after)).toBeLessThanOrEqual(heldIn(before));
});

function heldIn(belongings: Map<string, number>): number {
  const { exp_card1, exp_card2, exp_card3, notes } = records(GeneralConfigVo)[0];
  const cards = notes.card_exp.split(',').map(Number);
  const contents = new Map([
    ...[exp_card1, exp_card2, exp_card3].map((id, size) => [id, cards[size] / cards[0]] as const),
    ...records(EquipConfigVo)[0].materials.map(({ id, exp }) => [id, exp] as const),
  ]);
  return records(BaseItemVo).reduce(
    (sum, { id }) => sum + (belongings.get(`${GoodsTypeEnum.ITEM}*${id}`) ?? 0) * (contents.get(id) ?? 1),
    0,
  );
}

it.each([Number.NaN, Number.POSITIVE_INFINITY, 0.5])('%d of something is neither given nor taken', (num) => {
  const before = belongingsOf(player);
  for (const thing of [money(MoneyTypeEnum.GOLD, num), items(4012, num)])
    for (const change of [give, take]) expect(() => change(player, [thing])).toThrow('is no amount');
  expect(belongingsOf(player)).toEqual(before);
});

it('the market pays less for a hero or a piece than it asks for the fragments', () => {
  const paid = (side: number, quality: number) =>
    Number(records(MarketRecoveryVo).find((row) => row.id === side && row.quality === quality)!.notes.coins);
  const bargains = records(BaseItemVo).filter((item) => {
    if (!item.isFragment) return false;
    const [{ id }] = parseRewards(item.fuse_item);
    if (item.isHeroFragment)
      return (
        fragmentPrice(item, item.fuse_num) < paid(MarketSide.HEROES, recordOf(GeneralBaseVo, id)!.quality)
      );
    const coins = paid(MarketSide.EQUIPMENT, recordOf(EquipmentVo, id)!.quality);
    return records(MarketEquipVo).some(
      ({ item_id, price, count }) => item_id === item.id && (price / count) * item.fuse_num < coins,
    );
  });
  expect(bargains.map(({ id }) => id)).toEqual([]);
});

it('nobody is challenged on the road who was not met there, and no more than ten a day', () => {
  const foes = peopleOf(world, player.sid).slice(0, 20);
  const fights = vi.spyOn(battle, 'fight').mockImplementation((_player, _challenge, settle) => {
    const outcome = { won: false } as Outcome;
    settle?.(outcome);
    return outcome;
  });
  const challenged = () => foes.filter(({ id }) => tries(new Rqst13204(id)));
  expect(challenged()).toEqual([]);
  road(player).met = foes.map(({ id }) => id);
  expect(challenged()).toHaveLength(10);
  fights.mockRestore();
});

it('nothing is sold, paid out or told before its function opens', async () => {
  const newcomer = (await game.join('newcomer')).player;
  const early = [
    new Rqst11101(1, 1),
    new Rqst13001(QuickPayment.FREE),
    new Rqst13502(ShelfWish.ASK),
    new Rqst13802(),
    new Rqst13805(),
    new Rqst14402(),
    new Rqst14404(ShelfWish.ASK),
  ];
  const runFor = (who: Player) => (rqst: PacketBase) =>
    world.guard(() => playerHandlers.main.get(idOf(rqst))!.run(who, rqst), who);
  expect(early.filter(runFor(newcomer))).toEqual([]);
  expect(early.filter(runFor(player))).toEqual(early);
});

it('no request gives without end, whatever small numbers it carries, and what is used up today can be had tomorrow', () => {
  const errors = vi.spyOn(console, 'error');
  const refusals = vi.spyOn(player, 'tell').mock;
  const saysTomorrow = () => /今[日天]/.test(recordOf(TipVo, refusals.lastCall![0])!.content);
  const usedUp = new Map<number, object>();
  const small = [0, 1, 2, 3];
  const endless = new Set<number>();
  for (const [id, { request }] of playerHandlers.main) {
    if (isExempt(id)) continue;
    const blank = request.read(new ByteBuffer(new Uint8Array(200))) as Record<string, unknown>;
    const numbers = Object.keys(blank).filter((name) => typeof blank[name] === 'number');
    const variants = numbers
      .slice(0, 3)
      .reduce(
        (all, name) => all.flatMap((one) => small.map((value) => ({ ...one, [name]: value }))),
        [blank],
      );
    for (const fields of variants) {
      let tries = 0;
      while (tries < MOST_TRIES && run(id, fields)) tries++;
      if (tries && tries < MOST_TRIES && saysTomorrow()) usedUp.set(id, fields);
      const gives = () => {
        const before = belongingsOf(player);
        return run(id, fields) && isGift(before, belongingsOf(player));
      };
      let times = 0;
      while (times < MOST_GIFTS && gives()) times++;
      if (times === MOST_GIFTS) endless.add(id);
    }
  }
  expect([...endless]).toEqual([]);

  expect(usedUp.size).toBeGreaterThan(5);
  world.guard(() => world.clock.shift(DAY));
  world.passSecond();
  expect([...usedUp].filter(([id, fields]) => !run(id, fields) && saysTomorrow())).toEqual([]);
  expect(errors).not.toHaveBeenCalled();
}, 120_000);

it('two connections that claim at once are paid once', async () => {
  await developer(game.address, 'mail 34 0*2*7', player.name);
  const second = await TestClient.connect(game.address);
  const diamonds = moneyOf(player, MoneyTypeEnum.DIAMOND);
  const claim = () => new Rqst11702(MailOrder.CLAIM, mailbox(player).mails.at(-1)!.id);
  const entering = second.logIn(login);
  second.send(new Rqst10002());
  for (const one of [second, client, second, client]) one.send(claim());
  await entering;
  await second.ask(new Rqst10007(), Rspd10007);
  expect(moneyOf(player, MoneyTypeEnum.DIAMOND)).toBe(diamonds + 7);
});

it('entering again brings nothing', async () => {
  const owned = () => [mailbox(player).mails.length, ...belongingsOf(player)];
  const before = owned();
  await TestClient.play(game.address, login, player.name);
  expect(owned()).toEqual(before);
});
