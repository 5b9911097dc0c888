import { text, u8, u16, u32 } from '../formats/kinds';
import { MoneyTypeEnum } from '../protocol/things';
import { ShopBaseVo } from './mall';
import { table } from './table';

/** The three money donations, of which a member makes one a day. `gain` is both contribution and legion coins. */
export const DONATIONS = [
  { money: MoneyTypeEnum.COIN, price: 100_000, gain: 100 },
  { money: MoneyTypeEnum.GOLD, price: 80, gain: 320 },
  { money: MoneyTypeEnum.GOLD, price: 288, gain: 1120 },
] as const;

export class LeagueLevelVo extends table('league', {
  lv: u8,
  /** The contribution that completes this level. */
  exp: u32,
  /** The most members, deputies and elites. */
  people: u8,
  deputy: u16,
  elite: u16,
}) {}

/** Lengths of texts count a wide character twice. */
export class LeagueConfigVo extends table('league_config', {
  create_lv: u8,
  join_lv: u8,
  /** The money and the price of founding. */
  type: u8,
  cost: u16,
  /** Applications at a time. */
  max: u8,
  /** The longest notice. */
  notive: u8,
  name_limit: u8,
  max_lv: u8,
  mail_linmit: u8,
  /** Minutes between two letters of a member. */
  mail_cd: u8,
  boss_time: u8,
  /** The boss that is shown while none is summoned. */
  boss_id: u32,
  /** Hours that a leader must be away to be impeached. */
  delate_time: u8,
  notive_content: text,
  notive_cd: u8,
  /** The highest level of a legion skill. */
  skill: u16,
  share: u16,
  /** Challenges of the boss a day, and the VIP level that adds one. */
  copy_count: u16,
  copy_vip: u16,
  /** Donations a day, of heroes and of money. */
  general: u16,
  money: u16,
  /** Seconds between two challenges. */
  fight_cd: u16,
  /** The highest level of a personal skill. */
  myskill: u8,
  rename_id: u16,
  boss_des: text,
  delate_money: u16,
  welfare_des: text,
}) {
  copyCount(vip: number): number {
    return this.copy_count + Number(vip >= this.copy_vip);
  }

  /** Whether a notice is the one that the game itself proposes, whose words and length are nobody's slip. */
  proposes(notice: string): boolean {
    return !!notice && notice === this.notive_content.trim();
  }
}

/** One level of a personal skill (type 1) or a legion skill (type 2). */
export class LeagueSkillVo extends table('league_skill', {
  type: u8,
  id: u8,
  name: text,
  lv: u16,
  icon: u16,
  /** Crystals that raise a personal skill from this level, and coins that raise a legion skill. */
  cost: u32,
  money: text,
  /** In hundredths of a percent. */
  add1: u16,
  add2: u16,
}) {}

/** A kind of welfare chest, with `count` shares. */
export class LeagueWelfareVo extends table('league_welfare', {
  id: u16,
  icon: u16,
  name: text,
  count: u16,
  reward: text,
}) {}

/** A boss, by its id among the monsters, and the legion level that unlocks it. */
export class LeagueBossVo extends table('league_boss', { id: u16, condition: u8 }) {}

export class LeagueShopVo extends table('league_shop', { ...ShopBaseVo.fields, open_lv: u16 }) {
  /** Purchases made, as the server reports them. */
  count = 0;
}
