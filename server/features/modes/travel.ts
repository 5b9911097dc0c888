/** Travel: stamina buys experience and, by chance, fragments of four jigsaws, which friends can give each other. */
import { parseRewards } from '../../../src/config/kinds';
import { RechargeVipVo } from '../../../src/config/recharge';
import { limitPrice, TravelConfigVo } from '../../../src/config/travel';
import { Rspd11803 } from '../../../src/protocol/player';
import { StruckIdList, StruckMallList } from '../../../src/protocol/records';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import {
  FRAGMENTS,
  GiftWay,
  JigsawOrder,
  LIMIT_STEP,
  MAPS,
  Rqst14100,
  Rqst14101,
  Rqst14102,
  Rqst14103,
  Rqst14104,
  Rqst14105,
  Rspd14100,
  Rspd14101,
  Rspd14102,
  Rspd14103,
  Rspd14104,
  Rspd14105,
  StruckDebrisLog,
  TravelKind,
} from '../../../src/protocol/travel';
import { Player } from '../../core/Player';
import { part } from '../../core/part';
import { command, NotDone, on, Refusal } from '../../core/registry';
import { records, rowsOf } from '../../core/sheets';
import { onVeteran } from '../../core/veteran';
import { openingOf } from '../account/functions';
import { dotsFrom, standing } from '../account/player';
import { stageIncome } from '../battle/income';
import { timesLeft } from '../economy/activity/activityHub';
import { privilegesOf } from '../economy/vip';
import { did } from '../hud/deeds';
import { give, money, shown, take } from '../items/bag';
import { friendOf } from '../social/friends';
import { regained } from './regain';

const tips = { NEEDS_VIP: 166, AT_LIMIT: 187, NO_STAMINA: 189, NOT_OWNED: 190, NO_SET: 194 };
const LUCKY_FACTOR = 1.5;
/** A fragment that the next set still lacks is this many times as likely as another. */
const LACKING_WEIGHT = 4;
const LOG_LENGTH = 50;
const DOT_TAB = 8;
const VETERAN_FRAGMENTS = ['213122131', '110211010', '010100210', '001000100'];

const [config] = records(TravelConfigVo);
/** Seconds for a point of stamina; percent of lucky travels and of finds; the minutes of stage income that one pays. */
const [REGAIN, LUCKY, FIND, MINUTES] = ['regain', 'lucky', 'fragment', 'minutes'].map((name) =>
  Number(config.notes[name]),
);
const vipLevels = records(RechargeVipVo);
const jigsaws = rowsOf('~jigsaws');
const opening = openingOf('TRAVEL');

type Gift = Pick<StruckDebrisLog, 'type' | 'spliceType' | 'spliceId' | 'time' | 'playerName'>;

export const travel = part('travel', () => ({
  stamina: vipLevels[0].legendary_num,
  limit: vipLevels[0].legendary_num,
  /** When the wait for the next point began. */
  since: 0,
  /** Counts by map and fragment, both from 0. */
  fragments: MAPS.map(() => FRAGMENTS.map(() => 0)),
  completed: [] as number[],
  log: [] as Gift[],
}));

/** The player's travel with the stamina that has come back since the last look. */
function rested(player: Player) {
  const own = travel(player);
  const { count, since } = regained(player, { count: own.stamina, since: own.since }, own.limit, REGAIN);
  return Object.assign(own, { stamina: count, since });
}

function stateOf(player: Player) {
  const { stamina, limit, since, fragments } = rested(player);
  const idlist = MAPS.filter((map) => fragments[map - 1].every(Boolean)).map(
    (id) => new StruckIdList({ id }),
  );
  const time = stamina < limit ? since + REGAIN - player.world.clock.now() : 0;
  return { count: stamina, time, idlist };
}

function dotsOf(player: Player) {
  const { count, idlist } = stateOf(player);
  return opening.isOpen(player) ? [opening.dot(DOT_TAB, count + idlist.length > 0)] : [];
}

dotsFrom(dotsOf);

const happens = (player: Player, percent: number) => player.random.fraction() * 100 < percent;

function findFragment(player: Player, map: number) {
  const counts = travel(player).fragments[map - 1];
  const sets = Math.min(...counts);
  counts[player.random.pickWeighted(FRAGMENTS, (id) => (counts[id - 1] === sets ? LACKING_WEIGHT : 1)) - 1]++;
}

/** Takes one set for the map's reward and one of its extras; the first set of a map brings more. */
function claim(player: Player, map: number) {
  const { fragments, completed } = travel(player);
  if (!fragments[map - 1].every(Boolean)) throw new Refusal(tips.NO_SET);
  fragments[map - 1] = fragments[map - 1].map((count) => count - 1);
  const { reward, extras, first } = jigsaws[map - 1];
  const things = [...parseRewards(reward), player.random.pick(parseRewards(extras))];
  if (!completed.includes(map)) {
    completed.push(map);
    things.push(...parseRewards(first));
  }
  give(player, things, shown.IN_POPUP);
}

function writeLog(player: Player, gift: Omit<Gift, 'time'>) {
  const own = travel(player);
  own.log = [{ ...gift, time: player.world.clock.now() }, ...own.log].slice(0, LOG_LENGTH);
}

const tellTravel = (player: Player) =>
  player.send(new Rspd14100({ ...stateOf(player), limit: travel(player).limit }));

function tellFragments(player: Player, map: number) {
  const splices = travel(player).fragments[map - 1].map(
    (count, index) => new StruckMallList({ id: index + 1, count }),
  );
  player.send(new Rspd14101({ map, splices }));
}

on(Rqst14100, tellTravel);

on(Rqst14101, (player, { map, type }) => {
  if (!travel(player).fragments[map - 1]) throw new Refusal(tips.NO_SET);
  if (type === JigsawOrder.CLAIM) {
    opening.require(player);
    claim(player, map);
  }
  tellFragments(player, map);
});

on(Rqst14102, (player, { type }) => {
  opening.require(player);
  const isOneKey = type === TravelKind.ONE_KEY;
  if (isOneKey && standing(player).vip < config.vip_limit) throw new Refusal(tips.NEEDS_VIP);
  const own = rested(player);
  if (!own.stamina) throw new Refusal(tips.NO_STAMINA);
  const times = isOneKey ? own.stamina : 1;
  const found = new Map<number, number>();
  let shares = 0;
  for (let journey = 0; journey < times; journey++) {
    const map = player.random.pick(MAPS);
    const finds = happens(player, FIND);
    if (finds) findFragment(player, map);
    found.set(map, (found.get(map) ?? 0) + Number(finds));
    shares += happens(player, LUCKY) ? LUCKY_FACTOR : 1;
  }
  own.stamina -= times;
  const { exp } = stageIncome(player, MINUTES / 60, 'online');
  give(player, [money(MoneyTypeEnum.EXP, Math.ceil(exp * shares))], shown.AT_ONCE);
  did(player, 'travel', times);
  const splices = [...found].map(([id, count]) => new StruckMallList({ id, count }));
  player.send(new Rspd14102({ ...stateOf(player), splices }));
});

on(Rqst14103, (player) => {
  opening.require(player);
  const own = rested(player);
  const privileges = privilegesOf(player);
  if (privileges.legendary_num <= own.limit) throw new Refusal(tips.AT_LIMIT);
  take(player, [money(MoneyTypeEnum.GOLD, limitPrice(own.limit, vipLevels, privileges))]);
  own.limit += LIMIT_STEP;
  player.send(new Rspd14103({ limit: own.limit, count: own.stamina }));
});

on(Rqst14104, (player) => {
  player.send(new Rspd14104({ records: travel(player).log.map((gift) => new StruckDebrisLog(gift)) }));
});

on(Rqst14105, (player, { playerId, type: map, spliceType: fragment }) => {
  opening.require(player);
  const friend = friendOf(player, playerId);
  const counts = travel(player).fragments[map - 1];
  if (!counts?.[fragment - 1]) throw new Refusal(tips.NOT_OWNED);
  counts[fragment - 1]--;
  const gift = { spliceType: map, spliceId: fragment };
  writeLog(player, { ...gift, type: GiftWay.GIVEN, playerName: friend.name });
  if (friend instanceof Player) {
    travel(friend).fragments[map - 1][fragment - 1]++;
    writeLog(friend, { ...gift, type: GiftWay.RECEIVED, playerName: player.name });
    friend.send(new Rspd11803({ list: dotsOf(friend) }));
    tellFragments(friend, map);
  }
  player.send(new Rspd14105({ type: map, id: fragment }));
});

timesLeft('TRAVEL', (player) => rested(player).stamina);

command('stamina 20', 'The stamina for travel', (player, [points]) => {
  const own = rested(player);
  if (!(+points >= 0 && +points <= own.limit)) throw new NotDone(`Stamina goes from 0 to ${own.limit}`);
  own.stamina = Math.floor(+points);
  tellTravel(player);
});

command('jigsaw 1 111121110', "A map's nine fragments, a digit each", (player, [map, digits]) => {
  if (!travel(player).fragments[+map - 1] || !/^\d{9}$/.test(digits))
    throw new NotDone('A map from 1 to 4, and nine digits');
  travel(player).fragments[+map - 1] = [...digits].map(Number);
});

onVeteran((player) => {
  travel(player).fragments = VETERAN_FRAGMENTS.map((digits) => [...digits].map(Number));
});
