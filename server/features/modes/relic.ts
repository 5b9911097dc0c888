/** The castle: its buildings produce until their time limit is used up. The first one's stones are the relic points. */

import { clamp } from '../../../src/basics/numbers';
import { MINUTE } from '../../../src/basics/seconds';
import { parseRewards } from '../../../src/config/kinds';
import {
  OUTPUTS,
  RelicConfigVo,
  RelicEfficiencyVo,
  RelicOutputVo,
  RelicTotalVo,
} from '../../../src/config/relic';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  Rqst14000,
  Rqst14002,
  Rqst14003,
  Rqst14004,
  Rqst14005,
  Rqst14006,
  Rspd14000,
  Rspd14002,
  Rspd14003,
  Rspd14004,
  Rspd14005,
  Rspd14006,
  StruckAdventureMember,
  StruckAdventureReward,
} from '../../../src/protocol/relic';
import { GoodsTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { levelLeft, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { WHOLE } from '../heroes/attributes';
import { did } from '../hud/deeds';
import { countOf, give, items, shown, take } from '../items/bag';

const tips = { SHORT: 152, NEEDS_LEVEL: 154, EMPTY: 905, NOT_ACTIVATED: 906 };
const VETERAN = { level: 9, buildings: 4, hoursAway: 5, stones: 900 };

interface Building {
  lv: number;
  /** Uncollected output in ten-thousandths of a piece, so that spirits' fractional bonuses add up. */
  stock: number;
  /** When the running period began, and the seconds worked since the last collection. */
  began: number;
  /**
   * Counts towards the time limit that the castle's level sets. Only collecting puts it back to
   * zero.
   */
  worked: number;
}

const [config] = records(RelicConfigVo);
const opening = openingOf('RELIC');

export const relic = part(
  'relic',
  () => ({
    level: 1,
    buildings: {} as Record<number, Building>,
    /** The spirits' levels by type and grade, and the worn grade by type. */
    spirits: {} as Record<number, Record<number, number>>,
    worn: {} as Record<number, number>,
  }),
  (own) => {
    own.level = levelLeft(
      records(RelicTotalVo).map(({ lv }) => lv),
      own.level,
    );
    // Object keys are strings, so the type has to become a number again before it is compared with
    // the table.
    for (const [type, building] of Object.entries(own.buildings)) {
      const rows = records(RelicOutputVo).filter((one) => one.type === Number(type));
      building.lv = levelLeft(
        rows.map(({ lv }) => lv),
        building.lv,
      );
    }
  },
);

/**
 * Undefined beyond the last level. `pay` and `periodsLeft` rely on that.
 */
const levelAt = (level: number) => records(RelicTotalVo).find(({ lv }) => lv === level);
/**
 * The type and level must exist in the table, because a missing row would fail at the first field
 * read. Saved levels are fitted to the table above, and `pay` refuses an upgrade without a cost.
 */
const outputAt = (type: number, lv: number) =>
  records(RelicOutputVo).find((one) => one.type === type && one.lv === lv)!;
const spiritAt = (type: number, star: number, level: number | undefined) =>
  records(RelicEfficiencyVo).find((one) => one.type === type && one.star === star && one.level === level);

/**
 * The item that building 1 produces is also the currency for all upgrades of castle and buildings.
 */
const STONE = outputAt(1, 1).icon_res;
const pointsOf = (player: Player) => countOf(player, GoodsTypeEnum.ITEM, STONE);
const periodOf = (type: number, { lv }: Building) => outputAt(type, lv).produce_time * MINUTE;

/**
 * Only whole periods count: with a limit of 480 minutes, 450 worked and periods of 50, the
 * remaining 30 give none. Zero also covers a limit that has become shorter than the time worked.
 */
function periodsLeft(player: Player, type: number, building: Building): number {
  const limit = (levelAt(relic(player).level)?.time ?? 0) * MINUTE;
  return Math.max(0, Math.floor((limit - building.worked) / periodOf(type, building)));
}

function produce(player: Player, type: number, building: Building) {
  const { spirits, worn } = relic(player);
  const now = player.world.clock.now();
  const period = periodOf(type, building);
  const left = periodsLeft(player, type, building);
  // If the clock was once ahead, the start may lie in the future; moving it back to now avoids a
  // negative number of periods.
  building.began = Math.min(building.began, now);
  const periods = Math.min(left, Math.floor((now - building.began) / period));
  // Without a worn spirit no row matches and the bonus is zero.
  const help = spiritAt(type, worn[type], spirits[type]?.[worn[type]])?.percent ?? 0;
  // Three periods of 2 pieces with a bonus of 500 add 3 * 2 * 10500 = 63000, which is 6 pieces and
  // 3000 towards the next. The bonus applies to all periods counted here, so it must not change
  // before they are counted.
  building.stock += periods * outputAt(type, building.lv).produce_num * (WHOLE + help);
  building.worked += periods * period;
  // A full building earns no credit for the time that it stands still.
  building.began = periods === left ? now : building.began + periods * period;
}

/**
 * The castle with production brought up to now. Call it before changing a yield, so that past time is paid at the old
 * rate.
 */
function caughtUp(player: Player) {
  // Every request that goes through here is refused until the castle is open to the player.
  opening.require(player);
  const own = relic(player);
  const began = player.world.clock.now();
  // Buildings come into being here, on the first call after the castle reaches their level, and
  // not in the upgrade itself.
  for (const type of OUTPUTS.filter((one) => config.getBuildOpenLevel(one) <= own.level)) {
    // A new building has its first batch ready.
    own.buildings[type] ??= { lv: 1, stock: outputAt(type, 1).produce_num * WHOLE, began, worked: 0 };
    produce(player, type, own.buildings[type]);
  }
  return own;
}

/**
 * A type that isn't open yet, or isn't among the castle's outputs, has no building and is refused.
 */
function buildingOf(player: Player, type: number): Building {
  const building = caughtUp(player).buildings[type];
  if (!building) throw new Refusal(tips.NEEDS_LEVEL, config.getBuildOpenLevel(type));
  return building;
}

function describe(player: Player, type: number): StruckAdventureReward {
  // Catches up by itself, so it can be called right after an upgrade or a collection and shows the
  // new state.
  const building = buildingOf(player, type);
  const period = periodOf(type, building);
  // One that a shortened table has put above the castle's level stands still.
  const rest = clamp(building.began + period - player.world.clock.now(), 0, period);
  // A full building reports 0 as its next time. The output is rounded down, so a started piece
  // isn't shown.
  return new StruckAdventureReward({
    type,
    skill_level: building.lv,
    next_time: periodsLeft(player, type, building) ? rest : 0,
    all_output_num: Math.floor(building.stock / WHOLE),
    all_output_tiem: period,
  });
}

function spiritsOf(player: Player, type: number): StruckAdventureMember[] {
  const { spirits, worn } = relic(player);
  // Grades are object keys and so arrive as strings; the plus sign turns them into numbers for the
  // message and the comparison with the worn one.
  return Object.entries(spirits[type] ?? {}).map(
    ([star, lv]) =>
      new StruckAdventureMember({ type, star: +star, lv, if_fight: Number(worn[type] === +star) }),
  );
}

function tellRelic(player: Player) {
  const { level, buildings } = caughtUp(player);
  const skill_list = Object.keys(buildings).map((type) => describe(player, +type));
  // Covers the spirits of all outputs, including those whose building isn't open yet.
  const menber_list = OUTPUTS.flatMap((type) => spiritsOf(player, type));
  player.send(new Rspd14000({ level, num: pointsOf(player), skill_list, menber_list }));
}

/**
 * A missing or zero cost means that there is no further level. Callers raise the level only after
 * this returns, so a refusal changes nothing but the production already caught up.
 */
function pay(player: Player, points = 0) {
  if (!points) throw new Refusal(sharedTips.SKILL_AT_TOP);
  if (pointsOf(player) < points) throw new Refusal(tips.SHORT);
  take(player, [items(STONE, points)]);
}

on(Rqst14000, tellRelic);

on(Rqst14002, (player, { type }) => {
  const building = buildingOf(player, type);
  const pieces = Math.floor(building.stock / WHOLE);
  // Less than one whole piece can't be collected, and the working time isn't reset either.
  if (!pieces) throw new Refusal(tips.EMPTY);
  // Keeps the fraction: of 63000, 6 pieces are handed out and 3000 stay.
  building.stock %= WHOLE;
  // The time limit starts afresh. A building that was full had its period start moved to now, so
  // the idle time isn't made up for.
  building.worked = 0;
  give(player, [items(outputAt(type, building.lv).icon_res, pieces)], shown.AT_ONCE);
  did(player, 'relic');
  player.send(new Rspd14002({ reward: [describe(player, type)], num: pointsOf(player) }));
});

on(Rqst14003, (player) => {
  // Comes before the upgrade because the castle's level sets the time limit: the time gone by is
  // still measured against the old one.
  const own = caughtUp(player);
  // The price stands in the row of the present level, while the gift below comes from the row of
  // the level just reached.
  pay(player, levelAt(own.level)?.exp);
  own.level++;
  give(player, parseRewards(levelAt(own.level)?.notes.gift ?? ''), shown.AT_ONCE);
  player.send(new Rspd14003({ lv: own.level, num: pointsOf(player) }));
});

on(Rqst14004, (player, { type }) => {
  // Past periods are booked at the old level here. The start of the running period stays, so time
  // already waited counts towards the first batch at the new level.
  const building = buildingOf(player, type);
  pay(player, outputAt(type, building.lv).cost);
  building.lv++;
  player.send(new Rspd14004({ info: [describe(player, type)], num: pointsOf(player) }));
});

on(Rqst14005, (player, { type, star }) => {
  // Catching up first matters when the spirit is being worn, since its new bonus must not apply to
  // past periods.
  const { level, spirits } = caughtUp(player);
  const needed = config.getStrengthOpenLevel(type);
  if (level < needed) throw new Refusal(tips.NEEDS_LEVEL, needed);
  // Level 0 is a spirit the player doesn't have yet, so the same request both activates and
  // strengthens.
  const lv = spirits[type]?.[star] ?? 0;
  if (!spiritAt(type, star, lv + 1)) throw new Refusal(sharedTips.FINEST);
  // The cost is in the row of the present level, level 0 included. Without a row or an amount, the
  // step is free.
  const cost = spiritAt(type, star, lv)?.cost;
  if (cost?.num) take(player, [cost]);
  spirits[type] = { ...spirits[type], [star]: lv + 1 };
  player.send(new Rspd14005({ menber: spiritsOf(player, type) }));
});

on(Rqst14006, (player, { type, star }) => {
  const { spirits, worn } = caughtUp(player);
  if (!spirits[type]?.[star]) throw new Refusal(tips.NOT_ACTIVATED);
  // One grade is worn per type, so this replaces the earlier one. Its periods were already booked
  // at the old bonus above.
  worn[type] = star;
  player.send(new Rspd14006({ info: spiritsOf(player, type) }));
});

command('relic 8', 'A new castle of this level', (player, [level]) => {
  // A word that isn't a number becomes NaN, matches no level and is reported in the same way.
  if (!levelAt(+level)) throw new NotDone(`The castle has no level ${level}`);
  // The buildings are left empty on purpose of `caughtUp`, which sets them up again, each with its
  // first batch, the next time the castle is used.
  Object.assign(relic(player), { level: +level, buildings: {}, spirits: {}, worn: {} });
});

onVeteran((player) => {
  const own = relic(player);
  // Starting five hours back with an empty stock lets the first catch-up produce for that time, as
  // far as the limit allows.
  const began = player.world.clock.now() - VETERAN.hoursAway * 60 * MINUTE;
  // The level must be set before the loop below, which uses it to choose the buildings that are
  // open.
  Object.assign(own, {
    level: VETERAN.level,
    spirits: { 1: { 1: 1, 2: 3 }, 2: { 1: 1 } },
    worn: { 1: 2, 2: 1 },
  });
  for (const type of OUTPUTS.filter((one) => config.getBuildOpenLevel(one) <= own.level))
    own.buildings[type] = { lv: VETERAN.buildings, stock: 0, began, worked: 0 };
  give(player, [items(STONE, VETERAN.stones)]);
});
