import { text, u8, u16, u32 } from '../formats/kinds';
import { decimal, joined, rewards, thing } from './kinds';
import { table } from './table';

export const OpenState = { COMING: 0, RUNNING: 1, OVER: 2 } as const;

const DAILY = [1, 2];

/** An event of the day: when it opens, for whom, and where it leads. */
export class ActivityVo extends table('activity', {
  id: u8,
  /** The event's red-dot tab in its screen. */
  type: u8,
  /** Events of one kind at several hours share this number. */
  actid: u8,
  actname: text,
  lv_limit: u8,
  /** 1 or 2: opens daily at `time` for `duration` minutes. */
  open_type: u8,
  open_time: text,
  num_perday: u8,
  pass: text,
  time: joined(':'),
  duration: u16,
  isPush: u8,
  module: text,
  name: u8,
  /** The building of the main city that the event needs. */
  cityId: u8,
  detail: text,
}) {
  /** Seconds after midnight. */
  get opensAt(): number {
    const [hour = 0, minute = 0] = this.time.map((part) => Number(part) || 0);
    return hour * 3600 + minute * 60;
  }

  get closesAt(): number {
    return this.opensAt + this.duration * 60;
  }

  /** Its `OpenState` at this many seconds after midnight. */
  stateAt(time: number): number {
    if (!DAILY.includes(this.open_type) || time < this.opensAt) return OpenState.COMING;
    return time < this.closesAt ? OpenState.RUNNING : OpenState.OVER;
  }
}

/** Where an activity is shown: its `mod`. */
export const Venue = { DAILY: 1, LIMITED: 2, POPUP: 3 } as const;

/** An activity of the two windows, or one with a pop-up of its own. The server's calendar is in its `~` columns. */
export class ServiceConfigVo extends table('service_total', {
  id: u16,
  mod: u8,
  open_lv: u16,
  /** Below 1: its page shows no countdown. */
  time: decimal,
  cost: thing,
  sort: u8,
  /** Hunts a day, or the diamonds that a scratch card costs. */
  count_limit: u32,
}) {}

/** The reward of a day of signing in or of logging in. */
export class ServiceSignVo extends table('service_sign', {
  service_id: u8,
  day: u8,
  reward: rewards,
  /** From this VIP level the reward is doubled; 0 for never. */
  vip: u8,
}) {
  readonly vip_limit = 0;

  get id(): number {
    return this.day;
  }

  get lv(): number {
    return this.day;
  }
}

/** The reward for reaching a figure. */
export class Service_rewardVo extends table('service_reward', {
  service_id: u16,
  id: u16,
  vip_limit: u16,
  /** In the activity's own unit: a level, seconds, yuan, draws. */
  lv: u16,
  reward: rewards,
}) {}

/** A row to claim, of either table. */
export type Step = ServiceSignVo | Service_rewardVo;

/** An offer to buy. */
export class ServiceMallVo extends table('service_mall', {
  service_id: u8,
  id: u8,
  vip_limit: u8,
  lv: u16,
  cost: thing,
  reward: rewards,
  /** Purchases a day; 0 where `all_limit` counts those of the whole activity. */
  buy_limit: u8,
  all_limit: u32,
  title: text,
  type: u8,
}) {
  /** The exchange pop-ups sort by it: 1 affordable, 2 sold out. */
  state = 0;

  get limit(): number {
    return this.buy_limit || this.all_limit;
  }
}

/** The coins that an exchange brings from the level `id` on. */
export class ServiceExchangeVo extends table('service_exchange', { id: u16, _money: thing }) {
  get reward(): number {
    return this._money.num;
  }
}

export const exchangeAt = (
  rows: readonly ServiceExchangeVo[],
  level: number,
): ServiceExchangeVo | undefined => rows.findLast(({ id }) => id <= level) ?? rows[0];

/** A cell of a game of chance; `type` is the activity. */
export class ServiceSpecialVo extends table('service_special', { type: u16, id: u16, reward: thing }) {}

/** An event of a new server. `type` is its group: 1 contests, 2 level rush, 3 wealth god. */
export class ServiceTotalVo extends table('open_total', {
  type: u16,
  id: u16,
  name: text,
  /** 0: not listed. */
  open: u16,
  /** The server's day on which the contest runs. */
  timeup: u16,
  num: u16,
  sort: u8,
  des: text,
}) {}

/** A prize of the level rush (`type` 2), or an offer of the wealth god (3). */
export class Open_otherrewardVo extends table('open_otherreward', {
  type: u8,
  service_id: u8,
  /** The level to reach, or the price. */
  rank: u16,
  vip: u8,
  reward: rewards,
}) {}

/** The prize of a place in a contest. With a `title`, the first reward stands for it. */
export class ServiceOpenRankRewardVo extends table('open_rankreward', {
  service_id: u16,
  rank: u16,
  reward: rewards,
  title: u16,
}) {}
