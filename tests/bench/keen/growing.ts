/** How a keen player makes the team stronger with what the bag holds. */

import { recordOf, records } from '../../../server/core/sheets';
import { openingOf } from '../../../server/features/account/functions';
import { runeList } from '../../../server/features/growth/runes';
import { beasts } from '../../../server/features/growth/soulEquip';
import { talismans } from '../../../server/features/growth/talisman';
import { heroAt, heroesOf, heroOf, lineupOf } from '../../../server/features/heroes/heroes';
import { countOf, items } from '../../../server/features/items/bag';
import { allWorn, gearAt, gearOf, gemsIn, outfitOf } from '../../../server/features/items/gear';
import { Base_fashionVo } from '../../../src/config/fashion';
import { EquipConfigVo } from '../../../src/config/forging';
import { GeneralCultureVo } from '../../../src/config/heroes';
import { BaseItemVo, BasePackageVo, GemstoneVo } from '../../../src/config/items';
import { parseRewards } from '../../../src/config/kinds';
import { ShopPubVo } from '../../../src/config/mall';
import { TalismanVo } from '../../../src/config/talisman';
import { TitleBaseVo } from '../../../src/config/title';
import { Rqst10801, Rqst10803 } from '../../../src/protocol/bag';
import { FashionAction, Rqst11006 } from '../../../src/protocol/fashion';
import {
  EQUIP_POSITIONS,
  Inlay,
  Rqst12801,
  Rqst12802,
  Rqst12803,
  Rqst12804,
  Rqst12810,
  Rqst12811,
  Rspd12811,
  RuneBag,
  RuneWear,
  Strengthen,
  Wear,
} from '../../../src/protocol/forging';
import { Rqst14701, Rqst14702, Rqst14703 } from '../../../src/protocol/gates';
import {
  FormationChange,
  LINEUP_SLOTS,
  Rqst10901,
  Rqst10904,
  SOUL_FORM_LEVEL,
  SoulForm,
} from '../../../src/protocol/heroes';
import { Rqst11103 } from '../../../src/protocol/mall';
import { MarketSide, RECYCLING_SLOTS, Recycling, Rqst11108 } from '../../../src/protocol/market';
import { MindOrder, Rqst14900 } from '../../../src/protocol/mind';
import { Rqst11501, Rqst11503 } from '../../../src/protocol/mount';
import { Promotion, Rqst10601 } from '../../../src/protocol/office';
import {
  Dress,
  RefinePay,
  Rqst12701,
  Rqst12702,
  Rqst12703,
  Rqst12705,
} from '../../../src/protocol/soulEquip';
import { Rqst13401 } from '../../../src/protocol/stars';
import { Rqst11901, Rqst11902, Rqst11903, TalismanDeed, TalismanRise } from '../../../src/protocol/talisman';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import { Rqst11002, TitleAction } from '../../../src/protocol/title';
import {
  Culture,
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
import { Rqst11301, Rqst11303, Rqst11305, Sharpening } from '../../../src/protocol/wing';
import type { Seat } from './Seat';

const { GENERAL, GENERAL_DEBRIS, ITEM, GEMSTONE, EQUIP, EQUIP_DEBRIS } = GoodsTypeEnum;
/** This many tiers make it worth changing a piece. */
const WORTHY_TIERS = 2;
/**
 * The settings are taken from the first row of the table.
 */
const [forgeConfig] = records(EquipConfigVo);
const market = openingOf('MUCH_GOD');

export async function grow(seat: Seat) {
  // The order matters: packs and summons bring in heroes, `arrange` settles who stands in the
  // lineup, and the steps after it spend on that lineup.
  for (const step of [unpack, summon, arrange, trainHeroes, forge, raiseCompanions]) await step(seat);
}

export async function unpack(seat: Seat) {
  for (const { instance, id, num } of seat.spare(ITEM)) {
    const item = recordOf(BaseItemVo, id);
    // Stays falsy for an item without a row, one that can't be used, or one whose `store` names no
    // package.
    const pack = item?.is_use && recordOf(BasePackageVo, item.store);
    if (!pack) continue;
    // The number of requests sent so far varies the choice without chance, so equal runs choose
    // alike. With 3 rewards and 7 requests sent, it is 1 + 7 % 3 = 2.
    const choice = 1 + (seat.sent % parseRewards(pack.one_prop).length);
    await seat.does(new Rqst10803(instance, num, ITEM, choice));
  }
  // The bag is read again here, so debris out of the packs above counts too. With 130 pieces and a
  // `fuse_num` of 50, two fusions are the limit and 30 pieces stay.
  for (const type of [GENERAL_DEBRIS, EQUIP_DEBRIS])
    for (const { id, num } of seat.spare(type))
      await seat.repeats(() => new Rqst10801(id, type), Math.floor(num / recordOf(BaseItemVo, id)!.fuse_num));
}

export async function summon(seat: Seat) {
  for (const { id } of records(ShopPubVo)) await seat.repeats(() => new Rqst11103(id, 0));
}

/** The best heroes take the places. One who is trained gives way only to a better quality. */
export async function arrange(seat: Seat) {
  const { player } = seat;
  for (const hero of heroesOf(player).sort((a, b) => b.record.rawQuality - a.record.rawQuality)) {
    // Read anew for each hero, weakest first, because the hero before may have changed the lineup.
    const lineup = lineupOf(player).sort((a, b) => a.record.rawQuality - b.record.rawQuality);
    // Skips those who already stand in the lineup as well as further copies of them.
    if (lineup.some(({ record }) => record.reborn === hero.record.reborn)) continue;
    const free = LINEUP_SLOTS.find((pos) => !heroAt(player, pos));
    // If the free place is refused, the hero may still replace the weakest below.
    if (free && (await seat.does(new Rqst10901(FormationChange.PUT_ON, free, hero.id)))) continue;
    const [weakest] = lineup;
    // Heroes come in falling quality, so once one is no better than the weakest, none of the rest
    // can be. Equal quality changes nothing, which keeps a trained hero in place.
    if (hero.record.rawQuality <= weakest.record.rawQuality) break;
    // Such a hero holds a place outside the lineup and has to leave it before taking the new one.
    if (hero.pos) await seat.does(new Rqst10901(FormationChange.TAKE_OFF, hero.pos, hero.id));
    await seat.does(new Rqst10901(FormationChange.REPLACE, weakest.pos, hero.id));
  }
  // Comes last, when the lineup is settled and heroes have left their other places.
  await seat.does(new Rqst10901(FormationChange.FILL_ASSISTS, 0, ''));
}

export async function trainHeroes(seat: Seat) {
  const { player } = seat;
  // The lowest level goes first and so has first call on what the bag holds.
  for (const { id } of lineupOf(player).sort((a, b) => a.lv - b.lv)) {
    await seat.does(new Rqst10905(Feeding.ALL, id));
    // Looks up the row for the hero's present `streng` whenever a request is made, as the type can
    // differ from step to step. Without a row the plain culture is used.
    const way = () => records(GeneralCultureVo).find(({ lv }) => lv === heroOf(player, id).streng)?.type;
    await seat.repeats(() => new Rqst10906(way() ?? Culture.PLAIN, id));
    await seat.repeats(() => new Rqst10907(id, Rising.STAR));
    // The check comes before the soul rises, so a hero who reaches this level in the step below
    // has no form chosen until a later call.
    if (heroOf(player, id).soul_lv === SOUL_FORM_LEVEL && !heroOf(player, id).form)
      await seat.does(new Rqst10904(id, SoulForm.ATTACK));
    await seat.repeats(() => new Rqst10907(id, Rising.SOUL));
    await seat.does(new Rqst10911(id, Deifying.DEIFY));
    await seat.repeats(() => new Rqst10908(Refining.ADVANCED, id, []));
    // Each normal refining is followed by a request to keep its result before the next one starts.
    // The loop ends when a refining is refused.
    while (await seat.does(new Rqst10908(Refining.NORMAL, id, [])))
      await seat.does(new Rqst10908(Refining.KEEP, id, []));
  }
}

export async function forge(seat: Seat) {
  const { player } = seat;
  for (const { id } of lineupOf(player)) {
    if (outfitOf(player, heroOf(player, id)).length < EQUIP_POSITIONS.length)
      await seat.does(new Rqst12802(Wear.BEST, '', id, ''));
    // Runs after the empty positions are filled, so that it has pieces to compare.
    await renewGear(seat, id);
  }
  // Waits until all heroes have chosen, as a piece that one leaves may suit another. It comes
  // before the strengthening, which can then use what the market pays.
  await recycle(seat);
  for (const { id } of lineupOf(player)) await seat.does(new Rqst12801(Strengthen.ALL_WORN, id));
  // Picked again for each request, so refining spreads over the team: of pieces at 3, 1 and 2, the
  // one at 1 is next. With nothing worn the id is empty.
  const coarsest = () => allWorn(player).sort((a, b) => a.refine - b.refine)[0]?.id ?? '';
  for (const [index] of forgeConfig.materials.entries())
    await seat.repeats(() => new Rqst12803(coarsest(), index + 1));

  for (const { id, num } of seat.spare(GEMSTONE)) {
    const { type } = recordOf(GemstoneVo, id)!;
    // A piece qualifies with an empty hole, marked 0, and no gem of this type. The filter runs
    // again for each stack, since the stack before may have filled holes.
    const open = allWorn(player).filter(
      (gear) => gear.gems.includes(0) && !gemsIn(gear).some((gem) => gem.type === type),
    );
    // No more pieces are served than there are gems. Holes count from 1, so a piece with its first
    // hole filled and the second empty gets hole 2.
    for (const gear of open.slice(0, num))
      await seat.does(new Rqst12804(Inlay.PUT_IN, gear.id, id, gear.gems.indexOf(0) + 1));
  }

  for (const pos of EQUIP_POSITIONS) {
    await seat.repeats(() => new Rqst12811(RuneBag.COMPOSE, pos));
    // The list is asked for after composing, so that it holds the new runes and not those used up.
    for (const { id } of (await seat.ask(new Rqst12811(RuneBag.LOOK, pos), Rspd12811)).runes) {
      // Searched again for each rune, so a piece that has just got one is passed over. If no piece
      // is bare, the rune stays in the bag.
      const bare = lineupOf(player).find((hero) => {
        const gear = gearAt(player, hero, pos);
        return gear && !runeList(player, gear).length;
      });
      if (bare) await seat.does(new Rqst12810(RuneWear.PUT_ON, 1, id, bare.pos));
    }
  }
}

/** A higher tier takes the place of a forged piece, whose costs the market then pays back. */
async function renewGear(seat: Seat, hero: string) {
  const { player } = seat;
  for (const { id, record } of outfitOf(player, heroOf(player, hero))) {
    // The highest spare piece for the same position, at least two tiers up: a worn 4 gives way to
    // a 6 but not to a 5.
    const [best] = seat
      .spare(EQUIP)
      .map(({ instance }) => gearOf(player, instance))
      .filter((gear) => gear.record.pos === record.pos && gear.record.lv >= record.lv + WORTHY_TIERS)
      .sort((a, b) => b.record.lv - a.record.lv);
    if (best) await seat.does(new Rqst12802(Wear.REPLACE, best.id, hero, id));
  }
}

/** All that strengthens the whole team. */
export async function raiseCompanions(seat: Seat) {
  const { player } = seat;
  const { type, owned } = talismans(player);
  // The next of the current type, or of type 1 if none is set: with 2 owned, it is the one at
  // `pos` 3. Past the end of the table there is none.
  const next = records(TalismanVo).find((one) => one.type === (type || 1) && one.pos === owned + 1);
  if (next && (await seat.does(new Rqst11901(TalismanDeed.ACTIVATE, next.id))))
    await seat.does(new Rqst11901(TalismanDeed.FIGHT, next.id));

  // These are functions, so each request is built when it is sent. The last one relies on this:
  // its number is one more than the beasts owned at that moment.
  const steps = [
    ...lineupOf(player).map(
      ({ record }) =>
        () =>
          new Rqst13401(record.faction),
    ),
    () => new Rqst11902(),
    () => new Rqst11903(TalismanRise.ALL_THE_WAY),
    () => new Rqst11501(0, 1),
    () => new Rqst11503(1),
    () => new Rqst11301(0, 1),
    () => new Rqst11303(1),
    () => new Rqst11305(Sharpening.UPGRADE),
    () => new Rqst10601(Promotion.NORMAL),
    () => new Rqst14900(MindOrder.BUILD),
    () => new Rqst14900(MindOrder.UPGRADE),
    () => new Rqst14701(),
    () => new Rqst14702(),
    () => new Rqst14703(),
    () => new Rqst12705(Object.keys(beasts(player)).length + 1),
  ];
  // Steps run in the order of the list, so where two draw on the same goods, the earlier one has
  // first call.
  for (const step of steps) await seat.repeats(step);

  // Read after the steps above, so a beast gained there is included. The first beast goes with the
  // first hero of the lineup, the second with the second; without a matching hero the id is empty.
  for (const [index, [number, { general }]] of Object.entries(beasts(player)).entries()) {
    const beast = Number(number);
    if (!general) await seat.does(new Rqst12703(beast, Dress.ON, lineupOf(player)[index]?.id ?? ''));
    // Looked up for each beast, as the one before may have been given the whole stack.
    const food = seat.spare(ITEM).find(({ id }) => recordOf(BaseItemVo, id)?.melting);
    if (food) await seat.does(new Rqst12701(beast, [items(food.id, food.num)]));
    await seat.does(new Rqst12702(beast, RefinePay.ITEM, []));
  }
  for (const { id, item_id } of records(TitleBaseVo))
    if (countOf(player, ITEM, item_id)) await seat.does(new Rqst11002(id, TitleAction.ACTIVATE));
  // What is held is counted again for each row, so a fashion just paid for can't be paid with the
  // same goods twice.
  for (const { id, price } of records(Base_fashionVo))
    if (countOf(player, price.type, price.id) >= price.num)
      await seat.does(new Rqst11006(FashionAction.ACTIVATE, id));
}

/** Spare gear goes to the market, and so do the heroes that are no copy of one in the lineup. */
async function recycle(seat: Seat) {
  if (!market.isOpen(seat.player)) return;
  const needed = lineupOf(seat.player).map(({ record }) => record.reborn);
  const sides = [
    [MarketSide.HEROES, seat.spare(GENERAL).filter(({ id }) => !needed.includes(id))],
    [MarketSide.EQUIPMENT, seat.spare(EQUIP)],
  ] as const;
  for (const [side, pieces] of sides)
    while (pieces.length) {
      // `splice` takes the pieces out of the list, so the loop ends even if the market refuses
      // them. One piece more than the slots hold makes two requests.
      const ids = pieces.splice(0, RECYCLING_SLOTS).map(({ instance }) => instance);
      await seat.does(new Rqst11108(side, Recycling.TAKE, ids));
    }
}
