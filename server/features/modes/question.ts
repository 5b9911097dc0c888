/** The five camps: gifts and sparring win their friendship, and their skills strengthen the heroes of their element. */

import { sumOf } from '../../../src/basics/numbers';
import { Building } from '../../../src/config/city';
import { GeneralBaseVo } from '../../../src/config/heroes';
import { parseRewards } from '../../../src/config/kinds';
import { QuestionConfigVo, QuestionLockVo, QuestionLvVo, QuestionVo } from '../../../src/config/question';
import { sharedTips } from '../../../src/config/sharedTips';
import { Rqst12612 } from '../../../src/protocol/operator';
import { StruckReddot } from '../../../src/protocol/player';
import {
  Favour,
  Rqst14200,
  Rqst14201,
  Rqst14202,
  Rqst14203,
  Rqst14204,
  Rspd14200,
  Rspd14201,
  Rspd14202,
  Rspd14203,
  Rspd14204,
  StruckAskTaoInfo,
} from '../../../src/protocol/question';
import type { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { levelLeft, recordOf, records } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { dotsFrom } from '../account/player';
import { needs, onOperator } from '../devtools/operator';
import { timesLeft } from '../economy/activity/activityHub';
import { type Bonus, percent } from '../heroes/attributes';
import { heroShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { give, shown, take } from '../items/bag';
import { buildingLevel, needBuilding } from './city';

const tips = { SPARRED: 892, FRIENDSHIP: 893, BEST_FRIENDS: 894 };
const orders = { FRIENDSHIP: 1, SKILL: 2 };
/** The mode's tab in the red dots of the city, and the word that holds each camp's from its second tab on. */
const DOT = { id: 1, page: 11, state: 1 };
const CAMP_DOTS = 26;

const [config] = records(QuestionConfigVo);
/**
 * Keyed by camp, skill and level: "2_1_3" is level 3 of the first skill in camp 2. A missing key
 * is how the code below recognises a level that doesn't exist.
 */
const skills = new Map(
  records(QuestionVo).map((one) => [`${one.type}_${one.skill_type}_${one.skill_lv}`, one]),
);
const skillAt = (type: number, skill: number, level: number) => skills.get(`${type}_${skill}_${level}`);
/**
 * The experience needed to leave a level, not to reach it. A level without a row costs nothing.
 */
const expOf = (level: number) => records(QuestionLvVo).find(({ lv }) => lv === level)?.exp ?? 0;

/** By `Favour`. */
const favours = [
  { price: config.item1, gain: config.friendship1, limit: config.item_limit1 },
  { price: config.item2, gain: config.friendship2, limit: config.item_limit2 },
  { price: config.item3, gain: config.friendship3, limit: Number.POSITIVE_INFINITY },
  { gain: config.pk_friendship, limit: config.pk_limit },
];

/** `today` counts each `Favour`. */
const stranger = () => ({ lv: 1, exp: 0, skills: [0, 0, 0], today: favours.map(() => 0) });
type Camp = ReturnType<typeof stranger>;

/**
 * The last function fits saved camps to the current level table. Skill levels aren't adjusted; one
 * without a row simply adds nothing in `heroShare`.
 */
export const question = part(
  'question',
  () => ({ camps: {} as Record<number, Camp | undefined> }),
  ({ camps }) => {
    const levels = records(QuestionLvVo).map(({ lv }) => lv);
    for (const camp of Object.values(camps)) if (camp) camp.lv = levelLeft(levels, camp.lv);
  },
);

/**
 * Creates the camp on first use and doesn't check whether it is unlocked. Requests go through
 * `visit` for that.
 */
function campOf(player: Player, type: number): Camp {
  const { camps } = question(player);
  camps[type] ??= stranger();
  return camps[type];
}

const unlocked = (player: Player) =>
  records(QuestionLockVo).filter(({ city_open }) => city_open <= buildingLevel(player, Building.QUESTION));

/** The player's state in a camp; refuses one that their building hasn't unlocked. */
function visit(player: Player, type: number): Camp {
  // A type without a row asks for an infinite building level, so it is refused like a locked camp.
  needBuilding(
    player,
    Building.QUESTION,
    recordOf(QuestionLockVo, type)?.city_open ?? Number.POSITIVE_INFINITY,
  );
  return campOf(player, type);
}

/**
 * Level 1 adds nothing, and level 4 adds three times `config.add`.
 */
const addOf = ({ lv }: Camp) => (lv - 1) * config.add;

const countsOf = ({ today }: Camp) => ({
  fs_count: today[Favour.GRAIN],
  ws_count: today[Favour.WEAPONS],
  compare: today[Favour.SPAR],
});

function tellCamp(player: Player, type: number) {
  const camp = visit(player, type);
  // The position in `skills` is the skill's number less one: skill 1 is stored at index 0.
  const [fs_lv, ss_lv, ts_lv] = camp.skills;
  const friendship = { friendship_lv: camp.lv, friendship_exp: camp.exp };
  player.send(
    new Rspd14201({ type, add: addOf(camp), fs_lv, ss_lv, ts_lv, ...friendship, ...countsOf(camp) }),
  );
}

on(Rqst14200, (player) =>
  player.send(new Rspd14200({ list: unlocked(player).map(({ id }) => new StruckAskTaoInfo({ type: id })) })),
);
on(Rqst14201, (player, { type }) => tellCamp(player, type));

/** The building alone unlocks a camp. */
on(Rqst14202, (player, { type }) => {
  // Called only for its refusal. Nothing is stored about unlocking, so the answer follows from the
  // building's level.
  visit(player, type);
  player.send(new Rspd14202({ type }));
});

/**
 * Accepts undefined because camps that were never touched have no entry.
 */
const isAtTop = (camp?: Camp) => !!camp && camp.lv >= config.friendship_max;

function befriend(player: Player, camp: Camp, gain: number) {
  // Has to be read before the level changes, or the camp that now reaches the top would count as
  // an earlier best friend and the reward would never be given.
  const hadBestFriend = Object.values(question(player).camps).some(isAtTop);
  // Can climb several levels at once and carries the rest over. If level 1 needs 100, a camp with
  // 80 that gains 50 reaches level 2 with 30.
  for (camp.exp += gain; !isAtTop(camp) && camp.exp >= expOf(camp.lv); camp.lv++) camp.exp -= expOf(camp.lv);
  if (!isAtTop(camp)) return;
  // Experience beyond the top level is dropped. Sparring at the top comes through here too, but
  // then `hadBestFriend` is true and the reward isn't repeated.
  camp.exp = 0;
  if (!hadBestFriend) give(player, parseRewards(config.notes.top_reward), shown.IN_POPUP);
}

on(Rqst14203, (player, { type, code }) => {
  const camp = visit(player, type);
  const favour = favours[code];
  // An unknown code finds no favour and is refused here too.
  if (!favour || camp.today[code] >= favour.limit)
    throw new Refusal(code === Favour.SPAR ? tips.SPARRED : sharedTips.GIFTS_USED_UP);
  // Sparring is the favour without a price: it gives a random keepsake and stays possible at the
  // top level, where gifts are refused.
  if (!favour.price) give(player, [player.random.pick(parseRewards(config.notes.keepsakes))], shown.AT_ONCE);
  else if (isAtTop(camp)) throw new Refusal(tips.BEST_FRIENDS);
  else take(player, [favour.price]);
  // Counted only after the price was taken, so a gift that `take` refuses by throwing doesn't use
  // up the daily limit.
  camp.today[code]++;
  befriend(player, camp, favour.gain);
  did(player, favour.price ? 'question_gift' : 'question_spar');
  player.send(new Rspd14203({ type, lv: camp.lv, exp: camp.exp, ...countsOf(camp) }));
});

on(Rqst14204, (player, { type, code }) => {
  const camp = visit(player, type);
  // A code outside 1 to 3 reads undefined, which makes the level NaN. No key matches that, so the
  // request is refused as if the skill were complete.
  const next = skillAt(type, code, camp.skills[code - 1] + 1);
  if (!next || next.skill_lv > config.skill_max) throw new Refusal(sharedTips.SKILL_AT_TOP);
  if (camp.lv < next.lv) throw new Refusal(tips.FRIENDSHIP, next.lv);
  // The price stands in the row of the level being learned, not in that of the present level. Item
  // and money go in one call.
  take(player, [next.cost_item, next.cost_money]);
  camp.skills[code - 1] = next.skill_lv;
  player.send(new Rspd14204({ type, code, lv: next.skill_lv }));
});

onNewDay((player) => {
  // Only the daily counts restart; friendship and skills stay.
  for (const camp of Object.values(question(player).camps)) camp?.today.fill(0);
});

/** A camp is of its master's faction. */
const campOfFaction = new Map(
  records(QuestionLockVo).map(({ id, figure_res }) => [recordOf(GeneralBaseVo, figure_res)?.faction, id]),
);

heroShare((player, { record }) => {
  // Type 0 stands for a faction without a camp. No camp is stored under it, so such heroes get
  // nothing.
  const type = campOfFaction.get(record.faction) ?? 0;
  // Reads the stored camps directly, so working out a hero's attributes doesn't create one.
  const camp = question(player).camps[type];
  if (!camp) return [];
  // Index 0 is skill 1, hence the plus one. Skills whose level has no row drop out of the list.
  const learned = camp.skills.flatMap((level, index) => skillAt(type, index + 1, level) ?? []);
  const add = addOf(camp);
  return [...percent(add, add, add), ...learned.map((one): Bonus => [one.add_type, one.skill_add])];
});

/**
 * A camp that was never visited is created here and counts with all its bouts.
 */
const boutsLeft = (player: Player, { id }: QuestionLockVo) =>
  config.pk_limit - campOf(player, id).today[Favour.SPAR];

timesLeft('QUESTION', (player) => sumOf(unlocked(player), (camp) => boutsLeft(player, camp)));

dotsFrom((player) => {
  const due = unlocked(player).filter((camp) => boutsLeft(player, camp) > 0);
  // The first page belongs to the mode's own tab, so camp 1 has its dot on page 2.
  const camps = due.map(({ id }) => new StruckReddot({ id: CAMP_DOTS, page: id + 1, state: 1 }));
  return camps.length ? [new StruckReddot(DOT), ...camps] : [];
});

onOperator(Rqst12612, (player, { code, type, lv, skill }) => {
  // Even an operator's order needs the camp to be unlocked for this player.
  const camp = visit(player, type);
  if (code === orders.FRIENDSHIP) {
    needs(lv && lv <= config.friendship_max);
    Object.assign(camp, { lv, exp: 0 });
  } else {
    // Level 0 is allowed and resets the skill. It is checked against the row of level 1, which
    // proves that the skill itself exists.
    needs(code === orders.SKILL && skillAt(type, skill, lv || 1));
    camp.skills[skill - 1] = lv;
  }
  tellCamp(player, type);
});

// Uses `campOf` rather than `visit`, so the camps are filled whatever the building's level.
onVeteran((player) => {
  Object.assign(campOf(player, 1), { lv: 6, exp: 180, skills: [5, 3, 0] });
  Object.assign(campOf(player, 2), { lv: 3, exp: 40, skills: [2, 0, 0] });
});
