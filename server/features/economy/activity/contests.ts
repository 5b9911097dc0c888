/** The six contests of a server's first week. Each goes by one of the rankings, and pays its places by mail. */
import { ServiceOpenRankRewardVo, type ServiceTotalVo } from '../../../../src/config/activities';
import { sharedTips } from '../../../../src/config/sharedTips';
import { Opening, Rqst14320, Rspd14320 } from '../../../../src/protocol/opening';
import { RANK_TYPES, RankType } from '../../../../src/protocol/rankings';
import { StruckOpenRank } from '../../../../src/protocol/records';
import { Player } from '../../../core/Player';
import { part } from '../../../core/part';
import { on, onNewDay, Refusal } from '../../../core/registry';
import { type Noted, records } from '../../../core/sheets';
import type { Somebody } from '../../account/somebody';
import { sendMail } from '../../social/mail';
import { ranking, type Score, scoreOf } from '../../social/rankings';
import { firstDay, openDay, scheduleOpening } from './calendar';
import { endOfDay, groupEnds, paidOn, recordsOfGroup } from './firstWeek';

type Contest = Noted<ServiceTotalVo>;

const PRIZE_MAIL = 23;
/** The last results can be seen for this many days. */
const DAYS_AFTER = 1;
/** The server's people take part from this VIP level on, which stands for their top-up. */
const VIP_OF_ENTRANTS = 4;

const contests = recordsOfGroup(Opening.CONTESTS);

/** The places of the contests that are over, by server, its first day and contest. */
const results = part('contests', () => ({ places: {} as Record<string, ReturnType<typeof placesOf>> }));

const keyOf = (player: Player, { id }: Contest) => `${player.sid}_${firstDay(player)}_${id}`;

/** A contest begins when the one before it has ended. */
const firstDayOf = (contest: Contest) => (contests[contests.indexOf(contest) - 1]?.timeup ?? 0) + 1;

function takesPart(who: Somebody, contest: Contest): boolean {
  if (!(who instanceof Player)) return who.vip >= VIP_OF_ENTRANTS;
  for (let day = firstDayOf(contest); day <= contest.timeup; day++)
    if (paidOn(who, day) >= Number(contest.notes.pay)) return true;
  return false;
}

function scoreIn({ notes }: Contest, who: Somebody): Score | undefined {
  const type = RankType[notes.rank as keyof typeof RankType];
  if (type !== RankType.HEROES) return scoreOf(type, who);
  // Heroes have a ranking for each class; here the best of any class counts.
  const classes = Array.from({ length: RANK_TYPES - type + 1 }, (_, index) => scoreOf(type + index, who));
  return { value: Math.max(...classes.map((score) => score?.general_power ?? 0)) };
}

/** A ranking as contests send it; `player` is 0 for one of the server's people. */
export function placesOf({ rows, holders }: ReturnType<typeof ranking>) {
  return rows.map(({ rank, nickname, value, level }, index) => ({
    player: holders[index] instanceof Player ? holders[index].id : 0,
    row: { rank, player_name: nickname, num_param: value, player_lv: level },
  }));
}

const standings = (asker: Player, contest: Contest, day?: number) =>
  ranking(asker, (who) => (takesPart(who, contest) ? scoreIn(contest, who) : undefined), contest.num, day);

/** Runs when the first player enters after a contest's end, so the players' scores are still those of the end. */
function settle(player: Player) {
  for (const contest of contests) {
    if (openDay(player) <= contest.timeup || results(player.world).places[keyOf(player, contest)]) continue;
    const final = standings(player, contest, contest.timeup);
    results(player.world).places[keyOf(player, contest)] = placesOf(final);
    for (const { service_id, rank, reward } of records(ServiceOpenRankRewardVo)) {
      const who = final.holders[rank - 1];
      if (service_id === contest.id && who instanceof Player)
        sendMail(who, PRIZE_MAIL, [contest.name, rank], reward);
    }
  }
}

scheduleOpening(Opening.CONTESTS, (player) => groupEnds(player, Opening.CONTESTS, DAYS_AFTER));
onNewDay(settle);

on(Rqst14320, (player, { rank_id }) => {
  const contest = contests.find(({ id }) => id === rank_id);
  if (!contest) throw new Refusal(sharedTips.NOT_RUNNING);
  settle(player);
  const hasBegun = openDay(player) >= firstDayOf(contest);
  const places =
    results(player.world).places[keyOf(player, contest)] ??
    (hasBegun ? placesOf(standings(player, contest)) : []);
  player.send(
    new Rspd14320({
      rank_id,
      rank_list: places.map(({ row }) => new StruckOpenRank(row)),
      end_time: endOfDay(player, contest.timeup),
      my_rank: places.find((place) => place.player === player.id)?.row.rank,
    }),
  );
});
