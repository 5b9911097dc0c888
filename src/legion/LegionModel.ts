import { renewed } from '../account/player/renewed';
import { UserModel } from '../account/player/UserModel';
import { sumOf } from '../basics/numbers';
import {
  LeagueBossVo,
  LeagueConfigVo,
  LeagueLevelVo,
  LeagueShopVo,
  LeagueSkillVo,
  LeagueWelfareVo,
} from '../config/legion';
import { Tables } from '../core/data/Tables';
import {
  type Rspd13600,
  type Rspd13603,
  type Rspd13605,
  type Rspd13608,
  type Rspd13610,
  SkillSort,
  STUDY,
  type StruckLegionList,
  type StruckStInfo,
  type StruckTreasureBox,
} from '../protocol/legion';

/** The tab of the legion's red dots that says: a chest can be opened. */
export const WELFARE_DOT = 1;
/** A skill's bonus is told in hundredths of a percent. */
const WHOLE = 10_000;

/** The last replies about the legion, and its tables. Only the skills are cleared on leaving: every screen asks anew. */
export class LegionModel {
  static readonly instance = renewed(new LegionModel());

  /** The player's own legion. */
  dataInfo: Rspd13600 | undefined;
  legionList: StruckLegionList[] = [];
  /** The members or the applicants, whichever came last. */
  member: Rspd13603 | undefined;
  donate: Rspd13605 | undefined;
  depot: Rspd13608 | undefined;
  skill: Rspd13610 | undefined;
  welfare: StruckTreasureBox[] = [];

  get config(): LeagueConfigVo {
    return Tables.one(LeagueConfigVo);
  }

  get levelVos() {
    return Tables.by(LeagueLevelVo, 'lv');
  }

  get skillVos() {
    return Tables.by(LeagueSkillVo, 'type', 'id', 'lv');
  }

  get welfareVos() {
    return Tables.byId(LeagueWelfareVo);
  }

  get bossVos() {
    return Tables.byId(LeagueBossVo);
  }

  get shopVos() {
    return Tables.byId(LeagueShopVo);
  }

  get isMember(): boolean {
    return (UserModel.instance.userData?.corps ?? 0) > 0;
  }

  /** The player's legion; 0 for none. The player's own record has no room for the whole id. */
  get id(): number {
    return this.dataInfo?.id ?? UserModel.instance.userData?.corps ?? 0;
  }

  /** A link can open a page before the legion's record has come: until then level and duty are the lowest. */
  get level(): number {
    return this.dataInfo?.lv ?? 1;
  }

  get duty(): number {
    return this.dataInfo?.duty ?? 1;
  }

  /** The most members at a level. */
  capacity(level = this.level): number {
    return this.levelVos.get(level)?.people ?? 0;
  }

  /** What the levels below this one took. */
  contributionBelow(level: number): number {
    return sumOf(Tables.all(LeagueLevelVo), ({ lv, exp }) => (lv < level ? exp : 0));
  }

  skillOf(sort: number, { id, lv }: Pick<StruckStInfo, 'id' | 'lv'>): LeagueSkillVo | undefined {
    return this.skillVos.get(`${sort}_${id}_${lv}`);
  }

  /** A stage's experience as the legion's study skill raises it. */
  withStudy(exp: number): number {
    const study = this.isMember ? this.skill?.l_st.find(({ id }) => id === STUDY) : undefined;
    const bonus = (study && this.skillOf(SkillSort.LEGION, study)?.add1) ?? 0;
    return Math.floor(exp * (1 + bonus / WHOLE));
  }

  get hasChestToOpen(): boolean {
    return this.welfare.some(({ surplus, state }) => surplus > 0 && state === 0);
  }
}

export const byRisingId = <T extends { id: number }>(records: ReadonlyMap<number, T>): T[] =>
  [...records.values()].sort((a, b) => a.id - b.id);
