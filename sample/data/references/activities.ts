import { Venue } from '../../../src/config/activities';
import { Activity } from '../../../src/protocol/activities';
import { Opening } from '../../../src/protocol/opening';
import { RankType } from '../../../src/protocol/rankings';
import {
  among,
  type Check,
  coded,
  inRequest,
  type Keys,
  type Ladders,
  level,
  like,
  mark,
  maybe,
  oneOf,
  price,
  type References,
  screen,
  span,
  telling,
  tellingHours,
  thing,
  things,
  to,
  whole,
  words,
} from '../checks';
import { deed } from '../goals';

const clock = like('time of the day such as 20:00', /^([01]?\d|2[0-3]):[0-5]\d$/);

const ALL_DAY = '全天';
const minutesOf = (time: string) => time.split(':').reduce((hours, part) => hours * 60 + Number(part), 0);

/** The hours that players read are those in which the event runs. */
const hours: Check = (cell, _, { time, duration }) => {
  const [from, to] = cell === ALL_DAY ? [0, 1440] : cell.split('-').map(minutesOf);
  if (to > 1440) return `"${cell}" doesn't end by midnight`;
  const isSame = from === minutesOf(time) && to === from + Number(duration);
  return isSame ? undefined : `"${cell}" isn't ${duration} minutes from ${time} on`;
};

/** A contest begins when the one before it has ended. */
const lastDay: Check = (cell, known, row) => {
  const alike = known.rows('open_total').filter(({ type }) => type === row.type);
  const before = alike[alike.indexOf(row) - 1]?.timeup ?? 0;
  return +cell > +before ? undefined : `"${cell}" leaves no day after day ${before}`;
};

/** What is sold without a price has a limit. */
const offer: Check = (cell, known, row) =>
  cell || +row.buy_limit || +row.all_limit
    ? maybe(thing)(cell, known, row)
    : 'what is free needs a limit, in buy_limit or all_limit';

/** The games whose every draw is paid with `cost`. */
const { SCRATCH, HUNT, WHEEL, GAME_HALL, SCRATCH_2, PEACHES } = Activity;
const draws = [SCRATCH, HUNT, WHEEL, GAME_HALL, SCRATCH_2, PEACHES].map(String);
const stake: Check = (cell, known, row) =>
  cell || !draws.includes(row.id)
    ? maybe(thing)(cell, known, row)
    : 'players would draw for nothing: say what a draw costs';

export const references: References = {
  activity: {
    lv_limit: level,
    cityId: among('city', 'type', '0'),
    module: screen,
    open_type: oneOf('way to open', [1, 2]),
    time: clock,
    open_time: hours,
    pass: tellingHours(),
  },
  service_total: {
    id: coded('activity', Activity),
    mod: oneOf('place of an activity', Object.values(Venue)),
    open_lv: level,
    cost: stake,
    '~days': maybe(span),
    '~every': maybe((cell, known, row) => {
      const [from, to] = row['~days'].split('-').map(Number);
      return whole(to - from + 1 || 1)(cell, known, row);
    }),
    '~daily': mark,
    '~name': words,
  },
  service_sign: { vip: to('recharge_vip'), service_id: to('service_total'), reward: things },
  service_reward: { id: inRequest, service_id: to('service_total'), reward: things },
  service_mall: { lv: level, service_id: to('service_total'), cost: offer, reward: things },
  service_special: {
    type: to('service_total'),
    reward: thing,
    '~weight': maybe(whole(1)),
    '~notice': maybe(to('radio_content')),
  },
  open_total: {
    id: inRequest,
    type: coded('group of events', Opening),
    timeup: lastDay,
    des: telling('timeup'),
    '~rank': maybe(oneOf('ranking', Object.keys(RankType))),
    '~pay': maybe(whole()),
  },
  open_otherreward: { vip: to('recharge_vip'), reward: things, '~day': maybe(whole(1)) },
  open_rankreward: { reward: things, title: to('title', '0') },
  '~event_drops': { id: whole(), activity: to('service_total'), deed, reward: things, daily: whole(1) },
  service_exchange: { _money: price },
};

export const keys: Keys = {
  service_sign: ['service_id', 'day'],
  service_reward: ['service_id', 'id'],
  service_mall: ['service_id', 'id'],
  service_special: ['type', 'id'],
  open_total: ['type', 'id'],
  open_otherreward: ['type', 'service_id'],
  open_rankreward: ['service_id', 'rank'],
};

export const ladders: Ladders = {
  service_exchange: { steps: ['id'], hasGaps: true },
  service_sign: { each: ['service_id'], steps: ['day'] },
};
