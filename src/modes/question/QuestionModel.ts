import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { QuestionConfigVo, QuestionLockVo, QuestionLvVo, QuestionVo } from '../../config/question';
import { Tables } from '../../core/data/Tables';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { GoodsModel } from '../../items/GoodsModel';
import type { Rspd14201, StruckAskTaoInfo } from '../../protocol/question';

/** The mode's own red dot, and the word that holds one for each camp from its second tab on. */
const DOT_TAB = 11;
const CAMP_DOTS = 26;
export const SKILLS = [1, 2, 3] as const;
/** Below this level a skill's dot doesn't look at friendship. */
const EASY_LEVELS = 5;

/** Which camps are unlocked, the details of those that were asked for, and what can be done there. */
export class QuestionModel {
  static readonly instance = renewed(new QuestionModel());

  readonly lockStates = new Map<number, StruckAskTaoInfo>();
  readonly buildInfo = new Map<number, Rspd14201>();

  /** By level, skill and camp: "2_1_3". */
  get skills() {
    return Tables.by(QuestionVo, 'skill_lv', 'skill_type', 'type');
  }

  get config(): QuestionConfigVo {
    return Tables.one(QuestionConfigVo);
  }

  get lvs() {
    return Tables.by(QuestionLvVo, 'lv');
  }

  get camps() {
    return Tables.byId(QuestionLockVo);
  }

  /** The item ids of grain, weapons and wine. */
  get gifts(): number[] {
    const { item1, item2, item3 } = this.config;
    return [item1.id, item2.id, item3.id];
  }

  updateLockStates(list: readonly StruckAskTaoInfo[]) {
    for (const entry of list) this.lockStates.set(entry.type, entry);
  }

  detailsOf(camp: number): Rspd14201 | undefined {
    return this.buildInfo.get(camp);
  }

  /** Each day takes new gifts and a new bout. */
  beginDay() {
    for (const details of this.buildInfo.values()) assign(details, { fs_count: 0, ws_count: 0, compare: 0 });
    this.updateCampDots();
  }

  levelOf(camp: number, skill: number): number {
    const { fs_lv = 0, ss_lv = 0, ts_lv = 0 } = this.detailsOf(camp) ?? {};
    return [fs_lv, ss_lv, ts_lv][skill - 1];
  }

  /** The record of a level; of the first, for a skill that isn't learned. */
  skillAt(camp: number, skill: number, level = this.levelOf(camp, skill)): QuestionVo | undefined {
    return this.skills.get(`${level || 1}_${skill}_${camp}`);
  }

  /** The level after a record's; nothing at the top. */
  after({ type, skill_type, skill_lv }: QuestionVo): QuestionVo | undefined {
    return skill_lv < this.config.skill_max ? this.skillAt(type, skill_type, skill_lv + 1) : undefined;
  }

  canPay({ cost_item, cost_money }: QuestionVo, tell: boolean): boolean {
    return (
      TipManager.checkGoods(cost_item.id, cost_item.num, tell) &&
      TipManager.checkMoney(cost_money.num, cost_money.id, tell)
    );
  }

  /** How many of a gift the camp still takes today; endless for wine. Without its details none counts as given. */
  giftsLeft(camp: number, gift: number): number {
    const { fs_count = 0, ws_count = 0 } = this.detailsOf(camp) ?? {};
    const { item_limit1, item_limit2 } = this.config;
    return Math.max(0, [item_limit1 - fs_count, item_limit2 - ws_count][gift] ?? Number.POSITIVE_INFINITY);
  }

  // ── Red dots

  /** A camp at the top of friendship takes no more gifts. */
  hasGiftDot(camp: number): boolean {
    const isAtTop = (this.detailsOf(camp)?.friendship_lv ?? 0) >= this.config.friendship_max;
    return !isAtTop && this.gifts.some((id, gift) => owns(id) && this.giftsLeft(camp, gift) > 0);
  }

  /** The next level can be paid. Only skill 1 has a dot before it is learned, and skill 3 none from `EASY_LEVELS` on. */
  hasSkillDot(camp: number, skill: number): boolean {
    const level = this.levelOf(camp, skill);
    const record = this.skillAt(camp, skill);
    const friendship = this.detailsOf(camp)?.friendship_lv ?? 0;
    const next = record && level ? this.after(record) : record;
    if (!record || !next || !this.canPay(next, false)) return false;
    if (!level) return skill === 1 && friendship >= record.lv;
    return level < EASY_LEVELS || (skill < 3 && friendship > record.lv);
  }

  hasCampDot(camp: number): boolean {
    return this.lockStates.has(camp) && UserModel.instance.getReddotStatusById(CAMP_DOTS, camp + 1);
  }

  /** The camps whose details the server hasn't told keep its dots. */
  updateCampDots() {
    for (const camp of this.buildInfo.keys())
      UserModel.instance.updateReddotStatusByID(CAMP_DOTS, camp + 1, Number(this._isCampDue(camp)));
    this.updateRedDot();
  }

  updateRedDot() {
    const hasGift = this.gifts.some(owns);
    // Which camps are unlocked is asked for by the page. Until then the server's dot stands.
    if (!hasGift && !this.lockStates.size) return;
    const isDue = hasGift || [...this.camps.keys()].some((camp) => this.hasCampDot(camp));
    UserModel.instance.updateReddotStatus(UIEnum.QUESTION, DOT_TAB, Number(isDue));
  }

  /** Whether the master of a camp whose details are known spars, takes a gift or teaches. */
  private _isCampDue(camp: number): boolean {
    const canSpar = !this.detailsOf(camp)?.compare;
    return canSpar || this.hasGiftDot(camp) || SKILLS.some((skill) => this.hasSkillDot(camp, skill));
  }
}

const owns = (id: number) => GoodsModel.install.getGoodsCount(id) > 0;
