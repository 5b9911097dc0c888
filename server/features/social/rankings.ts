/** The thirteen rankings of a server, on which its players stand among its people, and sharing them. */
import { parseRewards } from '../../../src/config/kinds';
import { RankingConfigVo } from '../../../src/config/rankings';
import { sharedTips } from '../../../src/config/sharedTips';
import {
  LAST_PLACE,
  RANK_TYPES,
  RankDeed,
  RankType,
  Rqst12300,
  Rqst12301,
  Rqst12302,
  Rqst12303,
  Rqst12304,
  Rspd12300,
  Rspd12301,
  Rspd12302,
  Rspd12303,
  Rspd12304,
  worshipType,
} from '../../../src/protocol/rankings';
import { idList, StruckRankInfo } from '../../../src/protocol/records';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { on, onNewDay, Refusal } from '../../core/registry';
import { records } from '../../core/sheets';
import type { World } from '../../core/World';
import { openingOf } from '../account/functions';
import { lookOf } from '../account/looks';
import { peopleOf, peopleOn } from '../account/people';
import { headOf, levelOf, mightOf, type Somebody, vipOf } from '../account/somebody';
import { mount } from '../growth/mount';
import { talismans } from '../growth/talisman';
import { wing } from '../growth/wing';
import { powerFrom } from '../heroes/attributes';
import { championsAmong, fightersOf, strengthOf } from '../heroes/heroes';
import { did } from '../hud/deeds';
import { give, shown } from '../items/bag';
import { legionNameOf } from '../legion/legions';

/** What somebody is ranked by: a hero's power where there is one, then `value`, then the step within it. */
export type Score = Pick<StruckRankInfo, 'value'> &
  Partial<Pick<StruckRankInfo, 'general_power' | 'general_level'>>;

/** Returns undefined for somebody who isn't ranked. */
type Scoring = (who: Somebody) => Score | undefined;

const ALREADY_WORSHIPPED = 47;
const ALREADY_SHARED = 48;
const NO_SHARE_LEFT = 49;
const PLACE_TOO_LOW = 53;
/** The levels that take a person to their next wing or stage of a talisman. */
const LEVELS_A_STEP = 10;

const [config] = records(RankingConfigVo);
const opening = openingOf('RANK');
const today = part('rankings', () => ({ shared: [] as number[], worshipped: [] as number[] }));

const scorings = new Map<number, Scoring>();
const championsOfPeople = new WeakMap<Somebody, Record<number, Score>>();
/** The list last sent to each player: a place in a request refers to that list. */
const seen = new WeakMap<Player, { type: number; holders: Somebody[] }>();

/** Says what one of the thirteen rankings goes by. */
const rankBy = (type: number, scoring: Scoring) => scorings.set(type, scoring);

/**
 * Everybody on the asker's server by a score, also for a mode with a ranking of its own; the stronger wins a tie.
 * `place` is the asker's, 0 beyond the rows. With a `day` of the server, its people stand as they did then.
 *
 *     const { rows, place } = ranking(player, (who) => ({ value: pointsOf(who) }), 100);
 */
export function ranking(asker: Player, scoring: Scoring, most = LAST_PLACE, day?: number) {
  const { world, sid } = asker;
  const everybody = [
    ...[...world.players].filter((one) => one.sid === sid && one.hasPlayed),
    ...(day ? peopleOn(sid, day) : peopleOf(world, sid)),
  ];
  const best = everybody
    .flatMap((who) => {
      const score = scoring(who);
      return score ? { who, general_power: 0, general_level: 0, ...score, power: mightOf(who) } : [];
    })
    .sort(
      (a, b) =>
        b.general_power - a.general_power ||
        b.value - a.value ||
        b.general_level - a.general_level ||
        b.power - a.power,
    )
    .slice(0, most);
  const holders = best.map(({ who }) => who);
  const rows = best.map(({ who, ...score }, index) => {
    const about = { nickname: who.name, level: levelOf(who), vip: vipOf(who), head: headOf(who) };
    return new StruckRankInfo({ rank: index + 1, ...about, ...score });
  });
  return { rows, holders, place: holders.indexOf(asker) + 1 };
}

/** The best heroes by class. */
function championsOf(who: Somebody): Record<number, Score> {
  if (who instanceof Player) return strengthOf(who).champions;
  let champions = championsOfPeople.get(who);
  if (!champions) {
    champions = championsAmong(
      fightersOf(who).map(({ hero, lv, attributes }) => ({
        goods_id: hero.id,
        power: powerFrom(attributes),
        lv,
      })),
    );
    championsOfPeople.set(who, champions);
  }
  return champions;
}

/** Somebody's score on one of the thirteen rankings. */
export const scoreOf = (type: number, who: Somebody) => scorings.get(type)?.(who);

/** The thirteen rankings of each server, sorted at most once a second. */
const sorted = new WeakMap<World, Map<string, { time: number; list: ReturnType<typeof ranking> }>>();

function rankingOf(player: Player, type: number) {
  const { world, sid } = player;
  const lists = sorted.get(world) ?? new Map();
  sorted.set(world, lists);
  const key = `${sid} ${type}`;
  const time = world.clock.now();
  if (lists.get(key)?.time !== time)
    lists.set(key, { time, list: ranking(player, scorings.get(type) ?? (() => undefined)) });
  const { rows, holders } = lists.get(key)!.list;
  return { rows, holders, place: holders.indexOf(player) + 1 };
}

/** How many levels somebody has had a function; below 0 while it is closed. */
const levelsSince = (who: Somebody, screen: 'MOUNT' | 'WING' | 'LINGBAO') =>
  levelOf(who) - openingOf(screen).level;

const stepsOf = (levels: number): Score | undefined =>
  levels < 0
    ? undefined
    : { value: 1 + Math.floor(levels / LEVELS_A_STEP), general_level: 1 + (levels % LEVELS_A_STEP) };

rankBy(RankType.POWER, (who) => ({ value: mightOf(who) }));
rankBy(RankType.LEVEL, (who) => ({ value: levelOf(who) }));
rankBy(RankType.MOUNT, (who) => {
  const levels = levelsSince(who, 'MOUNT');
  if (levels < 0) return undefined;
  return { value: who instanceof Player ? mount(who).level : Math.min(100, LEVELS_A_STEP + levels) };
});
// The first star of a talisman's stage lights none.
rankBy(RankType.TALISMAN, (who) => {
  if (!(who instanceof Player)) {
    const steps = stepsOf(levelsSince(who, 'LINGBAO'));
    return steps && { ...steps, general_level: steps.general_level! - 1 };
  }
  const { type, plv, pstar } = talismans(who);
  return type ? { value: plv, general_level: pstar - 1 } : undefined;
});
rankBy(RankType.WING, (who) => {
  const steps = stepsOf(levelsSince(who, 'WING'));
  return steps && who instanceof Player ? { value: wing(who).rank, general_level: wing(who).star } : steps;
});
for (let type: number = RankType.HEROES; type <= RANK_TYPES; type++)
  rankBy(type, (who) => championsOf(who)[type - RankType.HEROES + 1]);

on(Rqst12300, (player, { rank_type }) => {
  const { rows, holders, place } = rankingOf(player, rank_type);
  seen.set(player, { type: rank_type, holders });
  player.send(new Rspd12300({ rank_type, rank_list: rows, myrank: place }));
});

on(Rqst12304, (player, { type, rank }) => {
  const last = seen.get(player);
  const who = (last?.type === type ? last : rankingOf(player, type)).holders[rank - 1];
  if (!who) throw new Refusal(sharedTips.NOBODY_FOUND);
  const { sex, skin, wing_stage, month_state, title_id } = lookOf(who);
  const tear_name = legionNameOf(player, who);
  did(player, 'rank_look');
  player.send(
    new Rspd12304({ wings: wing_stage, mount: month_state, title: title_id, head: skin, sex, tear_name }),
  );
});

// Sharing and worship

function isHighEnough(player: Player, type: number): boolean {
  const { place } = rankingOf(player, type);
  return place > 0 && place <= config.need_rank;
}

function share(player: Player, types: readonly number[]) {
  today(player).shared.push(...types);
  const things = parseRewards(config.reward);
  for (const thing of things) thing.num *= types.length;
  give(player, things, shown.AT_ONCE);
}

function worship(player: Player, type: number) {
  const { worshipped } = today(player);
  if (type < 1 || worshipped.includes(type)) throw new Refusal(ALREADY_WORSHIPPED);
  worshipped.push(type);
  give(player, parseRewards(config.notes.worship), shown.AT_ONCE);
}

on(Rqst12301, (player, { rank_type, type }) => {
  opening.require(player);
  if (type === RankDeed.WORSHIP) {
    worship(player, worshipType(rank_type));
    player.send(new Rspd12301({ rank_type: worshipType(rank_type), type }));
    return;
  }
  const { shared } = today(player);
  if (shared.includes(rank_type)) throw new Refusal(ALREADY_SHARED);
  if (shared.length >= config.share_count) throw new Refusal(NO_SHARE_LEFT);
  if (!isHighEnough(player, rank_type)) throw new Refusal(PLACE_TOO_LOW, config.need_rank);
  share(player, [rank_type]);
  player.send(new Rspd12301({ rank_type, type }));
});

on(Rqst12302, (player) => {
  opening.require(player);
  const { shared } = today(player);
  const left = vipOf(player) >= config.share_vip ? config.share_count - shared.length : 0;
  const types = [...scorings.keys()]
    .filter((type) => left > 0 && !shared.includes(type) && isHighEnough(player, type))
    .slice(0, left);
  if (types.length) share(player, types);
  player.send(new Rspd12302({ state: Number(types.length > 0) }));
});

on(Rqst12303, (player) => {
  const { shared, worshipped } = today(player);
  player.send(new Rspd12303({ share_list: idList(shared), worship: idList(worshipped) }));
});

onNewDay((player) => Object.assign(today(player), { shared: [], worshipped: [] }));
