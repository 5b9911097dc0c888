/** The six material copies: attempts a day, levels that are fought or swept, and more attempts for the equipment copy. */

import { numbersIn } from '../../../src/basics/numbers';
import { Building } from '../../../src/config/city';
import { parseRewards } from '../../../src/config/kinds';
import {
  CopyMaterConfigVo,
  copyResVo,
  EQUIPMENT_COPY,
  MATERIAL_GROUP,
  MaterialBaseVo,
  PAID_SWEEPS,
} from '../../../src/config/material';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Attempt,
  Rqst12100,
  Rqst12101,
  Rqst12102,
  Rspd12100,
  Rspd12101,
  Rspd12102,
  StruckCopyMaterialInfo,
} from '../../../src/protocol/material';
import { StruckReddot } from '../../../src/protocol/player';
import { StruckIdList, StruckReward } from '../../../src/protocol/records';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { type Noted, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { monsterSide } from '../../fight/sides';
import { dotsFrom } from '../account/player';
import { levelOf, vipOf } from '../account/somebody';
import { fight, needNoFight } from '../battle/battle';
import { timesLeft } from '../economy/activity/activityHub';
import { cardsOf } from '../economy/cards';
import { privilegesOf } from '../economy/vip';
import { did } from '../hud/deeds';
import { countOf, give, items, merged, money, take } from '../items/bag';
import { buildingLevel, needBuilding } from './city';
import { copyTips } from './copies';

const MAP = 125;
const tips = { ...copyTips, NO_SWEEP: 845 };
const DOT = { id: 1, page: 4, state: 1 };
const VETERAN_LEVELS = 2;

const [config] = records(CopyMaterConfigVo);
/**
 * Requests look rows up as `tabs[copy - 1]`, so these rows have to stay in the order of their
 * subType, from 1 on and without gaps.
 */
const tabs = records(copyResVo).filter(({ id }) => id === MATERIAL_GROUP);

/**
 * A new day empties `used` and `bought` but keeps `cleared`. `used` may fall below zero, which
 * means that attempts were paid for and not yet spent.
 */
const material = part('material', () => ({
  /** By copy: today's attempts, less those that were paid for. */
  used: {} as Record<number, number>,
  bought: 0,
  cleared: {} as Record<number, number[]>,
}));

/**
 * Cards add attempts to every copy but the equipment one, which sells them instead. With 2 free
 * attempts, 2 used and 3 bought, `used` stands at -1, so 2 - (-1) = 3 are left.
 */
function attemptsLeft(player: Player, copy: number): number {
  const cards = copy === EQUIPMENT_COPY ? [] : cardsOf(player);
  const total = cards.reduce((sum, card) => sum + card.copy_num, config.free_num1);
  return Math.max(0, total - (material(player).used[copy] ?? 0));
}

/**
 * Stays at zero if the player's privileges later allow fewer purchases than were already made
 * today.
 */
const purchasesLeft = (player: Player) =>
  Math.max(0, privilegesOf(player).equipment_wave - material(player).bought);

/**
 * A negative number of attempts is a credit: it raises what `attemptsLeft` reports.
 */
function use(player: Player, copy: number, attempts: number) {
  const { used } = material(player);
  used[copy] = (used[copy] ?? 0) + attempts;
}

/**
 * The money goes first. If `take` throws, neither the purchase nor the credit has been counted.
 */
function buy(player: Player, attempts: number) {
  take(player, [money(config.cost_hb.id, config.cost_hb.num * attempts)]);
  material(player).bought += attempts;
  use(player, EQUIPMENT_COPY, -attempts);
}

/** Returns how many attempts a request uses, and charges for them when no free one is left. */
function provide(player: Player, copy: number, isSweep: boolean): number {
  // A free or already paid attempt goes before any charge, and a sweep then uses just this one.
  if (attemptsLeft(player, copy)) return 1;
  if (copy !== EQUIPMENT_COPY) throw new Refusal(sharedTips.NO_CHALLENGE_LEFT);
  if (!purchasesLeft(player)) throw new Refusal(sharedTips.USED_UP_TODAY);
  // The item replaces the money and doesn't raise `bought`. The credit of one attempt is used up
  // again when the caller reaches `earn`.
  if (countOf(player, GoodsTypeEnum.ITEM, config.item_id)) {
    take(player, [items(config.item_id, 1)]);
    use(player, copy, -1);
    return 1;
  }
  // A paid sweep buys several attempts at once, capped by the purchases left: if PAID_SWEEPS were
  // 5 and 2 purchases remained, it would pay for 2. A challenge buys one.
  const attempts = isSweep ? Math.min(purchasesLeft(player), PAID_SWEEPS) : 1;
  buy(player, attempts);
  return attempts;
}

/** One attempt draws `~draws` times from the level's rewards, and now and then once from its `~bonus`. */
function draw({ random }: Player, { rewards, notes }: Noted<MaterialBaseVo>): StruckReward[] {
  // `each` runs parallel to the rewards: its first number is the amount of the first reward, and
  // so on. Both lists must keep the same order and length.
  const amounts = numbersIn(notes.each);
  const things = rewards.map(([type, id], index) => new StruckReward({ type, id, num: amounts[index] }));
  // Every draw picks from the full list, so the same thing can come up more than once.
  const drawn = Array.from({ length: Number(notes.draws) }, () => random.pick(things));
  // A level without a bonus stops at the first condition and makes no roll for it.
  const isLucky = notes.bonus && random.between(1, Number(config.notes.bonus_one_in)) === 1;
  return isLucky ? [...drawn, random.pick(parseRewards(notes.bonus))] : drawn;
}

function earn(player: Player, level: Noted<MaterialBaseVo>, attempts: number): StruckReward[] {
  // Each attempt draws for itself, so a sweep of 3 attempts makes three times the draws and up to
  // three bonus rolls before the results are merged.
  const things = merged(Array.from({ length: attempts }, () => draw(player, level)).flat());
  // This is where attempts are really counted. `provide` only credits paid ones, so its result has
  // to be passed on here: 2 bought attempts lower `used` by 2 and this raises it by 2 again.
  use(player, level.id, attempts);
  give(player, things);
  // The deed is reported twice, once for material copies in general and once for this copy.
  did(player, 'material', attempts);
  did(player, `material(${level.id})`, attempts);
  return things;
}

on(Rqst12100, (player, { copy, lv, type }) => {
  // A copy has one row for each of its levels, so it takes both numbers to find one. Refusing
  // unknown pairs here also keeps `tabs[copy - 1]` below from being read with a copy that has no
  // levels.
  const level = records(MaterialBaseVo).find((one) => one.id === copy && one.level === lv);
  if (!level) throw new Refusal(tips.NO_SUCH_FIGHT);
  needNoFight(player);
  needBuilding(player, Building.MATERIAL, tabs[copy - 1].city_open);
  const cleared = material(player).cleared[copy] ?? [];
  if (type === Attempt.SWEEP) {
    // Both sweep checks come before `provide`, so a refused sweep costs nothing.
    if (!cleared.includes(lv)) throw new Refusal(tips.NOT_CLEARED);
    if (!config.allowsSweep(level, levelOf(player), vipOf(player))) throw new Refusal(tips.NO_SWEEP);
    // The arguments are evaluated first, so `provide` charges before `earn` draws and counts.
    player.send(new Rspd12100({ reward: earn(player, level, provide(player, copy, true)), type }));
    return;
  }
  // A level that was cleared once stays open, even to a player below its required level.
  if (!cleared.includes(lv) && levelOf(player) < level.open_lv)
    throw new Refusal(sharedTips.RISES_AT_LEVEL, level.open_lv);
  // The returned number isn't needed, since a challenge is worth one attempt. Paid credit stays in
  // `used` until a win spends it, so after a defeat the next request finds it at the top of
  // `provide`.
  provide(player, copy, false);
  // A lost fight uses no attempt, not even a paid one.
  fight(player, { map: MAP, foe: monsterSide(level.notes.foes, Number(level.notes.str)) }, ({ won }) => {
    // The set keeps a level that is won again from being listed twice.
    if (won) material(player).cleared[copy] = [...new Set([...cleared, lv])];
    player.send(new Rspd12100({ reward: won ? earn(player, level, 1) : [], type: Attempt.CHALLENGE }));
  });
});

on(Rqst12101, (player) => {
  const { clock } = player.world;
  const { used } = material(player);
  const untilMidnight = clock.startOf(clock.day() + 1) - clock.now();
  // The countdown to the next day is sent only once something has been used. A copy whose `used`
  // is zero or below gets 0.
  const list = tabs.map(
    ({ subType: copy }) =>
      new StruckCopyMaterialInfo({
        copy,
        count: attemptsLeft(player, copy),
        refresh: (used[copy] ?? 0) > 0 ? untilMidnight : 0,
        buy: copy === EQUIPMENT_COPY ? purchasesLeft(player) : 0,
        states: (material(player).cleared[copy] ?? []).map((id) => new StruckIdList({ id })),
      }),
  );
  player.send(new Rspd12101({ list }));
});

on(Rqst12102, (player) => {
  needBuilding(player, Building.MATERIAL);
  if (!purchasesLeft(player)) throw new Refusal(sharedTips.NO_PURCHASE_LEFT);
  // A page from yesterday still shows none.
  if (attemptsLeft(player, EQUIPMENT_COPY)) throw new Refusal(sharedTips.CHALLENGES_FULL);
  buy(player, 1);
  player.send(new Rspd12102({ times: attemptsLeft(player, EQUIPMENT_COPY) }));
});

// Assigning only these two fields leaves the cleared levels as they are.
onNewDay((player) => Object.assign(material(player), { used: {}, bought: 0 }));

/** Of all copies that a level of the building opens. */
const attemptsAt = (player: Player, built: number) =>
  tabs
    .filter(({ city_open }) => city_open <= built)
    .reduce((sum, { subType }) => sum + attemptsLeft(player, subType), 0);

// Without the building this counts as if it stood at level 1, whereas the red dot below uses the
// real level.
timesLeft('MATERIAL', (player) => attemptsAt(player, buildingLevel(player, Building.MATERIAL) || 1));

dotsFrom((player) =>
  attemptsAt(player, buildingLevel(player, Building.MATERIAL)) ? [new StruckReddot(DOT)] : [],
);

// Marks levels 1 and 2 of each copy as cleared, so they can be fought at any player level.
onVeteran((player) => {
  for (const { subType } of tabs)
    material(player).cleared[subType] = Array.from({ length: VETERAN_LEVELS }, (_, index) => index + 1);
});
