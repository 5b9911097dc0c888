/** The market takes back spare heroes and equipment, and lets a hero begin anew. What was spent on them comes back. */
import { GeneralConfigVo } from '../../../src/config/heroes';
import { MarketRecoveryVo, MarketReturnVo } from '../../../src/config/market';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  MarketSide,
  RECYCLING_SLOTS,
  Rebirth,
  Recycling,
  Rqst11108,
  Rqst11109,
  Rspd11108,
  Rspd11109,
} from '../../../src/protocol/market';
import { StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum, MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import { openingOf } from '../account/functions';
import { spentOnAptitude } from '../growth/aptitude';
import { spentOnGear } from '../growth/forging';
import { spentOnTraining } from '../growth/training';
import { type Hero, heroOf } from '../heroes/heroes';
import { give, isFree, merged, money, pieceOf, shown, take, takePiece } from '../items/bag';
import { gearOf } from '../items/gear';

const NOTHING_TO_UNDO = 613;
/** The `type` of a record of returns. */
const Undoing = { DECOMPOSE: 1, REBIRTH: 2 };

const opening = openingOf('MUCH_GOD');

function coinsFor(side: number, quality: number): number {
  return Number(
    records(MarketRecoveryVo).find((one) => one.id === side && one.quality === quality)?.notes.coins ?? 0,
  );
}

/** Items are refunded in full, copper in part. */
function refund(spent: StruckReward[], undoing: number, lv: number): StruckReward[] {
  const percent =
    records(MarketReturnVo).findLast(({ type, level }) => type === undoing && level <= lv)?.value ?? 0;
  return merged(spent).map((thing) =>
    thing.type === GoodsTypeEnum.MONEY && thing.id === MoneyTypeEnum.COIN
      ? money(thing.id, Math.floor((thing.num * percent) / 100))
      : thing,
  );
}

const refundOf = (player: Player, hero: Hero, undoing: number) =>
  refund([...spentOnTraining(hero), ...spentOnAptitude(player, hero)], undoing, hero.lv);

function needSpare(player: Player, instance: string, type: number) {
  if (pieceOf(player, instance)?.type !== type || !isFree(player, instance))
    throw new Refusal(sharedTips.TOO_FEW);
}

/** What comes back of all that was spent on a hero or a piece of equipment that is given up. */
export function refundOfPiece(player: Player, instance: string): StruckReward[] {
  if (pieceOf(player, instance)?.type === GoodsTypeEnum.GENERAL)
    return refundOf(player, heroOf(player, instance), Undoing.DECOMPOSE);
  const gear = gearOf(player, instance);
  return refund(spentOnGear(gear), Undoing.DECOMPOSE, gear.strength);
}

function heroReturns(player: Player, instance: string): StruckReward[] {
  needSpare(player, instance, GoodsTypeEnum.GENERAL);
  const hero = heroOf(player, instance);
  return [
    money(MoneyTypeEnum.GENERAL, coinsFor(MarketSide.HEROES, hero.record.quality)),
    ...refundOfPiece(player, instance),
  ];
}

function equipmentReturns(player: Player, instance: string): StruckReward[] {
  needSpare(player, instance, GoodsTypeEnum.EQUIP);
  const gear = gearOf(player, instance);
  return [
    money(MoneyTypeEnum.EQUIP, coinsFor(MarketSide.EQUIPMENT, gear.record.quality)),
    ...refundOfPiece(player, instance),
  ];
}

on(Rqst11108, (player, { code, type, ids }) => {
  opening.require(player);
  // Neither heroes nor equipment stack, so no id can be meant twice.
  if (ids.length > RECYCLING_SLOTS || new Set(ids).size < ids.length) throw new Refusal(sharedTips.TOO_FEW);
  const returnsOf = code === MarketSide.HEROES ? heroReturns : equipmentReturns;
  const reward = merged(ids.flatMap((instance) => returnsOf(player, instance)));
  const takes = type === Recycling.TAKE;
  if (takes) {
    for (const instance of ids) takePiece(player, instance);
    give(player, reward, shown.IN_POPUP);
  }
  player.send(new Rspd11108({ code, reward, type: takes ? Recycling.TAKE : Recycling.LOOK }));
});

on(Rqst11109, (player, { type, general_id }) => {
  opening.require(player);
  needSpare(player, general_id, GoodsTypeEnum.GENERAL);
  const hero = heroOf(player, general_id);
  const reward = refundOf(player, hero, Undoing.REBIRTH);
  const takes = type === Rebirth.TAKE;
  const id = takes ? beginAnew(player, hero, reward) : general_id;
  player.send(
    new Rspd11109({ reward, isGod: hero.isGod, type: takes ? Rebirth.TAKE : Rebirth.LOOK, id, old_id: '' }),
  );
});

/** Returns the instance id of the untrained hero who takes its place. */
function beginAnew(player: Player, { id, record, isGod }: Hero, returns: StruckReward[]): string {
  if (!returns.length) throw new Refusal(NOTHING_TO_UNDO);
  const [{ reborn_1, reborn_2 }] = records(GeneralConfigVo);
  take(player, [money(MoneyTypeEnum.GOLD, isGod ? reborn_2 : reborn_1)]);
  takePiece(player, id);
  const [reborn = ''] = give(player, [
    new StruckReward({ type: GoodsTypeEnum.GENERAL, id: record.reborn, num: 1 }),
  ]);
  give(player, returns, shown.IN_POPUP);
  return reborn;
}
