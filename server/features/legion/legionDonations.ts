/** What members give to their legion and what they get for it: donations, the shop, both sorts of skills. */
import { DONATIONS, LeagueShopVo, LeagueSkillVo } from '../../../src/config/legion';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  DonateCode,
  HERO_DONATION,
  LogKind,
  Rqst13605,
  Rqst13606,
  Rqst13607,
  Rqst13610,
  Rqst13611,
  Rspd13605,
  Rspd13606,
  Rspd13607,
  Rspd13610,
  Rspd13611,
  SkillSort,
  STUDY,
  StruckStInfo,
} from '../../../src/protocol/legion';
import { StruckMallList } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import type { Player } from '../../core/Player';
import { on, Refusal } from '../../core/registry';
import { recordOf, records } from '../../core/sheets';
import { expShares } from '../battle/income';
import { operatorCounters } from '../devtools/operator';
import { buyArticle } from '../economy/mall';
import { type Bonus, WHOLE } from '../heroes/attributes';
import { heroOf, teamShare } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { give, money, shown, take, takePiece } from '../items/bag';
import { announce } from '../social/notices';
import {
  config,
  contribute,
  type Legion,
  legionary,
  legionOf,
  log,
  playersOf,
  seatOf,
  tellLegion,
} from './legions';

const refusals = {
  NO_MONEY_LEFT: 112,
  NO_HEROES_LEFT: 113,
  LEGION_TOO_LOW: 118,
  NO_CRYSTALS: 120,
  AT_TOP: 773,
};
const RISEN = 91;
const FIRST_LEVEL = 1;

// Donations

function tellDonations(player: Player) {
  const { legion, member } = seatOf(player);
  const { crystal, today } = legionary(player);
  player.send(
    new Rspd13605({
      lv: legion.lv,
      donate: legion.donate,
      num: member.total,
      st_point: crystal,
      coin_count: config.money - today.money,
      general_count: config.general - today.heroes,
    }),
  );
}

/** Both kinds of donation return the contribution earned. */
function giveMoney(player: Player, type: number): number {
  // Types count from 1, so type 1 is the first donation. Type 0 or one past the end finds nothing
  // and is refused.
  const donation = DONATIONS[type - 1];
  if (!donation) throw new Refusal(sharedTips.NOT_ON_OFFER);
  // Tests the count before this donation: a limit of 3 lets counts 0, 1 and 2 through.
  if (legionary(player).today.money++ >= config.money) throw new Refusal(refusals.NO_MONEY_LEFT);
  take(player, [money(donation.money, donation.price)]);
  // The gain counts twice: here as the player's own legion coins, and through the returned number
  // as the contribution that credit books for the legion.
  give(player, [money(MoneyTypeEnum.CORPS, donation.gain)], shown.AT_ONCE);
  return donation.gain;
}

/**
 * A hero brings crystals for personal skills instead of coins. Its record is looked up before
 * takePiece removes the piece from the bag.
 */
function giveHero(player: Player, instance: string): number {
  if (legionary(player).today.heroes++ >= config.general) throw new Refusal(refusals.NO_HEROES_LEFT);
  const { record } = heroOf(player, instance);
  takePiece(player, instance);
  legionary(player).crystal += record.sci;
  return record.contribution;
}

function credit(player: Player, contribution: number) {
  const { legion, member } = seatOf(player);
  // The level is noted first because contribute may raise it on this same object; the comparison
  // below then shows whether there is a rise to announce.
  const before = legion.lv;
  contribute(legion, member, contribution, player.world.clock.day());
  if (legion.lv === before) return;
  announce(player, RISEN, legion.name, legion.lv);
  tellLegion(player);
}

on(Rqst13605, (player, { code, type, id }) => {
  const { legion } = seatOf(player);
  // Any other code only asks for the state. A refused donation throws inside giveHero or
  // giveMoney, so it is neither credited, logged nor counted as a deed.
  if (code === DonateCode.GIVE) {
    credit(player, type === HERO_DONATION ? giveHero(player, id) : giveMoney(player, type));
    log(legion, LogKind.DONATIONS, { name: player.name, time: player.world.clock.now(), type });
    did(player, 'guild_donate');
  }
  tellDonations(player);
});

// Stops at the largest number that fits in 32 unsigned bits.
operatorCounters[1] = (player, amount) => {
  legionary(player).crystal = Math.min(legionary(player).crystal + amount, 0xffffffff);
  tellDonations(player);
};
// Goes through credit, so a rise in level is announced just as after a real donation.
operatorCounters[2] = (player, amount) => {
  credit(player, amount);
  tellDonations(player);
};

// The shop

on(Rqst13606, (player) => {
  // Holds only articles with a limit, since a purchase of any other is not noted. The ids are
  // object keys and thus strings, which are turned back into numbers.
  const { bought } = legionary(player).today;
  const list = Object.entries(bought).map(([id, count]) => new StruckMallList({ id: Number(id), count }));
  player.send(new Rspd13606({ list }));
});

on(Rqst13607, (player, { id, amount }) => {
  const { legion } = seatOf(player);
  const article = recordOf(LeagueShopVo, id);
  if (!article) throw new Refusal(sharedTips.NOT_ON_OFFER);
  if (article.open_lv > legion.lv) throw new Refusal(sharedTips.OPENS_AT_LEGION_LEVEL, article.open_lv);
  const { bought } = legionary(player).today;
  // Gets the number bought before this purchase. If it throws, the count below stays as it was.
  buyArticle(player, article, amount, bought[id] ?? 0);
  // An article without a limit is not counted, so the reply gives 0 for it.
  if (article.times) bought[id] = (bought[id] ?? 0) + amount;
  player.send(new Rspd13607({ id, num: amount, count: bought[id] ?? 0 }));
});

// Skills

const skillRecords = new Map(records(LeagueSkillVo).map((one) => [`${one.type}_${one.id}_${one.lv}`, one]));
/**
 * Each level of a skill has a record of its own; picking those of the first level lists every
 * skill once.
 */
const idsOf = (sort: number) =>
  records(LeagueSkillVo).flatMap(({ type, id, lv }) => (type === sort && lv === FIRST_LEVEL ? id : []));
const [PERSONAL, SHARED] = [idsOf(SkillSort.PERSONAL), idsOf(SkillSort.LEGION)];

/**
 * Nothing is stored before the first rise, so a missing entry means the first level.
 */
const personalLevel = (player: Player, id: number) => legionary(player).skills[id] ?? FIRST_LEVEL;
/**
 * The default is a new object that belongs to no legion: a change has to be written to
 * legion.skills, as raiseShared does.
 */
const sharedState = (legion: Legion, id: number) => legion.skills[id] ?? { lv: FIRST_LEVEL, donate: 0 };
/**
 * Finds the record of the level already reached, or undefined if the sheet has none.
 */
const personalSkill = (player: Player, id: number) =>
  skillRecords.get(`${SkillSort.PERSONAL}_${id}_${personalLevel(player, id)}`);
const sharedSkill = (legion: Legion, id: number) =>
  skillRecords.get(`${SkillSort.LEGION}_${id}_${sharedState(legion, id).lv}`);

on(Rqst13610, (player) => {
  const { legion } = seatOf(player);
  player.send(
    new Rspd13610({
      st_point: legionary(player).crystal,
      p_st: PERSONAL.map((id) => new StruckStInfo({ id, lv: personalLevel(player, id) })),
      l_st: SHARED.map((id) => new StruckStInfo({ id, ...sharedState(legion, id) })),
    }),
  );
});

/**
 * The record is that of the present level, so its cost is the price of the step to the next one.
 */
function raisePersonal(player: Player, legion: Legion, id: number) {
  const own = legionary(player);
  const skill = personalSkill(player, id);
  if (!skill || skill.lv >= config.myskill) throw new Refusal(refusals.AT_TOP);
  if (skill.cost > own.crystal) throw new Refusal(refusals.NO_CRYSTALS);
  // A personal skill can be at most one level ahead through this check: in a legion of level 3, a
  // skill at 3 may rise to 4, but one at 4 may not rise further.
  if (skill.lv > legion.lv) throw new Refusal(refusals.LEGION_TOO_LOW);
  own.crystal -= skill.cost;
  own.skills[id] = skill.lv + 1;
  return { lv: skill.lv + 1 };
}

/**
 * Members fill up the price of the next level together; the level rises when the sum is complete,
 * and the collected sum starts again from 0.
 */
function raiseShared(player: Player, legion: Legion, id: number, offered: number) {
  const { world } = player;
  const skill = sharedSkill(legion, id);
  if (!skill || skill.lv >= config.skill) throw new Refusal(refusals.AT_TOP);
  // The number of a legion skill is also the legion level that opens it: skill 4 needs level 4.
  if (id > legion.lv) throw new Refusal(sharedTips.OPENS_AT_LEGION_LEVEL, id);
  if (!offered) throw new Refusal(sharedTips.NOT_ON_OFFER);
  const { lv, donate } = sharedState(legion, id);
  // If a level costs 10000 and 9000 are given, an offer of 3000 pays only 1000; the level rises
  // and the sum returns to 0. An offer of 400 would leave the level and bring the sum to 9400.
  const rest = Number(skill.money) - donate;
  // Somebody else may have given meanwhile: nobody pays more than the level still needs.
  const amount = Math.min(offered, rest);
  // Paid before the skill is changed, so a player who cannot pay leaves it untouched.
  take(player, [money(MoneyTypeEnum.COIN, amount)]);
  legion.skills[id] = amount < rest ? { lv, donate: donate + amount } : { lv: lv + 1, donate: 0 };
  log(legion, LogKind.SKILLS, { name: player.name, time: world.clock.now(), type: 0, item_num: amount });
  // A legion skill changes every member's power.
  if (amount === rest)
    for (const other of playersOf(world, legion)) if (other.main) world.act(other, () => {});
  return legion.skills[id];
}

on(Rqst13611, (player, { type, id, donate }) => {
  const { legion } = seatOf(player);
  // A personal rise returns only a level, a legion one also the sum given so far; both are spread
  // into the reply.
  const state =
    type === SkillSort.PERSONAL ? raisePersonal(player, legion, id) : raiseShared(player, legion, id, donate);
  player.send(new Rspd13611({ st_point: legionary(player).crystal, type, id, ...state }));
});

/** Skills work only for a member, and a legion skill only from the legion level of its number. */
teamShare((player) => {
  const legion = legionOf(player);
  if (!legion) return [];
  // STUDY is left out because it raises experience, through expShares below, and no attribute.
  // Skills without a record or not yet open become empty lists, which flatMap drops; each
  // remaining record gives two bonuses.
  return [
    ...PERSONAL.flatMap((id) => personalSkill(player, id) ?? []),
    ...SHARED.flatMap((id) => (id !== STUDY && id <= legion.lv && sharedSkill(legion, id)) || []),
  ].flatMap(({ add1, add2, notes }): Bonus[] => [
    [Number(notes.attr1), add1],
    [Number(notes.attr2), add2],
  ]);
});

// The skill's value is in parts of WHOLE, so the division makes a fraction of it; without a legion
// the share is 0.
expShares.push((player) => {
  const legion = legionOf(player);
  return ((legion && sharedSkill(legion, STUDY)?.add1) ?? 0) / WHOLE;
});
