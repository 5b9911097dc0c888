/** The heroes, what binds them, and the collections and teams that they belong to. */

import { whole } from '../basics/numbers';
import { text, u8, u16, u32 } from '../formats/kinds';
import { generalPath, iconPath } from './folders';
import { joined, stored } from './kinds';
import { table } from './table';

/** Above this stored quality a hero is special; screens show no higher one. */
const HIGHEST_QUALITY = 4;

/** One star step of a hero. */
export class GeneralBaseVo extends table('general', {
  id: u16,
  name: text,
  /** 1 metal, 2 wood, 3 earth, 4 water, 5 fire. */
  faction: u8,
  career: u8,
  star: u8,
  _quality: u8,
  hp: u16,
  att: u16,
  def: u16,
  /** Number of star steps. */
  count: u8,
  hp_limit: u32,
  /** 0: the hero's aptitude can't be refined. */
  attack_limit: u16,
  def_limit: u16,
  power: u32,
  get_path: text,
  melting: u16,
  /** The record of the next star step. */
  next: u16,
  res: u16,
  icon: u16,
  skill: u16,
  skill_id: u16,
  /** Items that deifying the hero costs; 0: it can't be deified. */
  consume: u8,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
  soul: u8,
  talent: u8,
  /** The record of the first star step. */
  reborn: u16,
  karma: joined(','),
  contribution: u16,
  sci: u16,
  spine: u16,
  breakcost: u16,
  /** Milliseconds before the effect of the normal attack and of the skill. */
  normal_min_sec: u16,
  skill_min_sec: u16,
}) {
  get quality(): number {
    return Math.min(this._quality, HIGHEST_QUALITY);
  }

  get rawQuality(): number {
    return this._quality;
  }

  get isSpecial(): boolean {
    return this._quality > HIGHEST_QUALITY;
  }

  get hasNextStar(): boolean {
    return this.next !== 0 && this.next !== this.id;
  }

  /** At its last star a hero with a soul grows on by that. */
  get isOnSoulPath(): boolean {
    return !this.hasNextStar && this.soul !== 0;
  }

  /** The star that cards show: 7 for the highest step of all. */
  get cardStar(): number {
    return this._quality === 5 && this.star === 6 ? 7 : this.star;
  }

  get skin(): string {
    return `${iconPath}general/${this.icon}.png`;
  }

  get nameSkin(): string {
    return `${iconPath}general/n${this.icon}.png`;
  }

  get actionPath(): string {
    return `${generalPath}${this.res}.atlas`;
  }
}

/** A price in diamonds; only its amount is kept. */
const diamonds = stored(
  'price in diamonds',
  (text) => whole(text.split('*')[2]),
  (amount) => `0*2*${amount}`,
);

/** What training heroes costs and how far it goes; the table holds this one record. */
export class GeneralConfigVo extends table('general_config', {
  id: u8,
  exp_card1: u16,
  exp_card2: u16,
  exp_card3: u16,
  cultrue1: u16,
  cultrue2: u16,
  cultrue_max: u8,
  star_id: u16,
  soul_id: u16,
  soulchange: u16,
  soul_star_max: u8,
  soul_max: u8,
  scrutiny_id1: u16,
  scrutiny_id2: u16,
  scrutiny_cost: u8,
  scrutiny_reset: u16,
  god_item: u16,
  lv_max: u8,
  reborn_1: u8,
  reborn_2: u16,
  break_cost: diamonds,
}) {}

/** Ids, each followed by a comma, so that one can be searched for together with it. */
const searchable = stored(
  'ids',
  (text) => `${text},`,
  (ids) => ids.slice(0, -1),
);

const FIRST_HERO_BOND = 1000;

/** A fate bond with equipment or with other heroes. */
export class KarmaVo extends table('general_karma', {
  id: u16,
  need: searchable,
  name: text,
  des: text,
  life_ratio: u16,
  att_ratio: u16,
  def_ratio: u16,
}) {
  get isEquipmentBond(): boolean {
    return this.id < FIRST_HERO_BOND;
  }

  /** Whether a hero or a piece of equipment fulfils the bond. */
  needs(id: number): boolean {
    return `,${this.need}`.includes(`,${id},`);
  }
}

/** A hero level: the experience that fills it, and the hero's figures in hundredths of a percent of its first ones. */
export class GeneralUpgradeVo extends table('general_upgrade', {
  lv: u8,
  exp: u32,
  att: u32,
  def: u32,
  life: u32,
}) {}

/** The culture step that leads on from a level. */
export class GeneralCultureVo extends table('general_culture', {
  lv: u8,
  /** 1 culture, 2 advanced culture, 3 breakthrough. */
  type: u8,
  role_lv: u8,
  /** Copies of the hero's first star step that a breakthrough consumes. */
  generals: u8,
  cost: u16,
  coin: u32,
  /** Units of progress that complete the step; 0: it is done at once. */
  count: u16,
  progress: u16,
  progress_max: u16,
  /** What the step adds, in hundredths of a percent. */
  att: u16,
  def: u16,
  life: u16,
}) {}

/** The price of rising from the star `id` to the next. */
export class GeneralUpstarVo extends table('general_upstar', { id: u8, star: u8, cost: u16, coin: u32 }) {}

/** The talent that a culture level brings to the heroes of a group. */
export class StrengVo extends table('general_talent', { id: u8, lv: u8, tips: text }) {}

/** A step on a soul path: `type` 0 each star of a level, 1 the advance to the next level. */
export class SoulVo extends table('general_soul', {
  id: u8,
  lv: u8,
  type: u8,
  cost: u16,
  coin: u32,
  /** What the step adds in the attack form and in the defence form, in hundredths of a percent. */
  att_att: u16,
  att_def: u16,
  att_life: u16,
  def_att: u16,
  def_def: u16,
  def_life: u16,
  /** The level's effects in either form, joined by "|"; "0" or "-1" for none. */
  tips_att: text,
  tips_def: text,
}) {}

/** Heroes that belong together in the collection, and what owning them all brings. */
export class HandbookVo extends table('handbook', {
  id: u16,
  attribute: u16,
  name: text,
  num: joined(','),
  add_att: u32,
  add_def: u32,
  add_life: u32,
  att_ratio: u16,
  def_ratio: u16,
  life_ratio: u16,
  crit_ratio: u16,
  freecrit_ratio: u16,
  drainlife_ratio: u16,
}) {
  /** All that the group brings, as attribute types and values. */
  get bonuses(): [type: number, value: number][] {
    const all: [number, number][] = [
      [1, this.add_att],
      [2, this.add_def],
      [3, this.add_life],
      [4, this.att_ratio],
      [5, this.def_ratio],
      [6, this.life_ratio],
      [9, this.crit_ratio],
      [11, this.freecrit_ratio],
      [13, this.drainlife_ratio],
    ];
    return all.filter(([, value]) => value > 0);
  }
}

/** A team worth trying. */
export class RecommendBaseVo extends table('recommend', {
  id: u8,
  type: u8,
  general_ids: text,
  mode: text,
  tips: text,
}) {
  get generalIds(): string[] {
    return this.general_ids.split(',');
  }
}
