import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { RelicConfigVo, RelicEfficiencyVo, RelicOutputVo, RelicTotalVo } from '../../config/relic';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import { goods } from '../../core/values/goods';
import { time } from '../../engine/time/time';
import type { Rspd14000, StruckAdventureMember, StruckAdventureReward } from '../../protocol/relic';

const DOT_TAB = 10;
const texts = { MINUTES: 146, HOURS: 185 };

/** The castle as the server last told it. All countdowns count from the arrival of that reply. */
export class RelicModel {
  static readonly instance = renewed(new RelicModel());

  relicInfo: Rspd14000 | undefined;
  startTime = 0;
  /** The worn spirit of each type. */
  readonly strengthWearStates = new Map<number, StruckAdventureMember>();
  private readonly _strengthStates = new Map<string, StruckAdventureMember>();

  get config(): RelicConfigVo {
    return Tables.one(RelicConfigVo);
  }

  get totalDatas(): ReadonlyMap<number, RelicTotalVo> {
    return Tables.by(RelicTotalVo, 'lv');
  }

  get level(): number {
    return this.relicInfo?.level ?? 0;
  }

  get points(): number {
    return this.relicInfo?.num ?? 0;
  }

  get total(): RelicTotalVo | undefined {
    return this.totalDatas.get(this.level);
  }

  get canRaiseRelic(): boolean {
    return !!this.total?.exp && this.points >= this.total.exp;
  }

  getOutputVo(type: number, lv: number): RelicOutputVo | undefined {
    return Tables.by(RelicOutputVo, 'type', 'lv').get(`${type}_${lv}`);
  }

  /** The time limit in hours and minutes. */
  getTime(): string {
    const minutes = this.total?.time ?? 0;
    const words = (count: number, unit: number) => (count ? count + LanguageManager.getLang(unit) : '');
    return words(Math.floor(minutes / 60), texts.HOURS) + words(minutes % 60, texts.MINUTES);
  }

  updateRelicInfo(info: Rspd14000) {
    info.skill_list.sort((a, b) => a.type - b.type);
    this.startTime = time.now();
    this.relicInfo = info;
  }

  /** Takes a building from a later reply, and counts its countdown from `startTime` like the others. */
  updateBuildInfo(reward: StruckAdventureReward | undefined) {
    const buildings = this.relicInfo?.skill_list ?? [];
    const index = buildings.findIndex(({ type }) => type === reward?.type);
    if (!reward || index < 0) return;
    if (reward.next_time) reward.next_time += Math.ceil(this._elapsed);
    buildings[index] = reward;
  }

  /** Below 0 once the countdown has passed. */
  getLeftTime(nextTime: number): number {
    return nextTime < 1 ? 0 : nextTime - Math.floor(this._elapsed);
  }

  canRaise({ type, skill_level }: StruckAdventureReward): boolean {
    const output = this.getOutputVo(type, skill_level);
    return !!output && this.points >= output.cost && output.lv < this.config.getBuildMaxLevel(type);
  }

  /** How much of what a building can hold is waiting in it, from 0 to 1. */
  fullness({ type, skill_level, all_output_num }: StruckAdventureReward): number {
    const output = this.getOutputVo(type, skill_level);
    const room = output ? Math.floor((this.total?.time ?? 0) / output.produce_time) * output.produce_num : 0;
    return Math.min(1, all_output_num / Math.max(1, room));
  }

  /** The spirits of a grade, each by the record that it begins with. */
  efficiencyByStar(grade: number): RelicEfficiencyVo[] {
    return (Tables.group(RelicEfficiencyVo, 'star').get(grade) ?? []).filter(
      ({ level }) => grade === 1 || !level,
    );
  }

  updateStrengthState(members: readonly StruckAdventureMember[]) {
    for (const member of members) {
      if (member.if_fight) this.strengthWearStates.set(member.type, member);
      this._strengthStates.set(`${member.type}_${member.star}`, member);
    }
  }

  getStrengthState(type: number, star: number): StruckAdventureMember | undefined {
    return this._strengthStates.get(`${type}_${star}`);
  }

  /** A spirit's record at the level that it has: its effect, and the price of its next step. */
  stepOf(spirit: RelicEfficiencyVo): RelicEfficiencyVo | undefined {
    const member = this.getStrengthState(spirit.type, spirit.star);
    return member ? recordOf(member, member.lv) : spirit;
  }

  isAtTop({ type, star }: RelicEfficiencyVo): boolean {
    const member = this.getStrengthState(type, star);
    return !!member && !recordOf(member, member.lv + 1);
  }

  isWorn({ type, star }: RelicEfficiencyVo): boolean {
    return this.strengthWearStates.get(type)?.star === star;
  }

  /** Whether a spirit is there, or may be activated. */
  isOpen({ type, star }: RelicEfficiencyVo): boolean {
    return !!this.getStrengthState(type, star) || this.level >= this.config.getStrengthOpenLevel(type);
  }

  /** The dot of a spirit's row. */
  isDue(spirit: RelicEfficiencyVo): boolean {
    return spirit.star > 1 && this.isOpen(spirit) && this._canPay(spirit);
  }

  /** The dot of a grade's tab: it counts only types of which a spirit is worn. */
  isGradeDue(grade: number): boolean {
    return grade > 1 && this._payable(grade).length > 0;
  }

  /** The dot of the way to the spirits: as their tabs, but the third grade counts only once it and the second are there. */
  checkStrengthRedDot(): boolean {
    const hasBoth = ({ type }: RelicEfficiencyVo) =>
      this.getStrengthState(type, 2) && this.getStrengthState(type, 3);
    return this.isGradeDue(2) || this._payable(3).some(hasBoth);
  }

  checkRedDot() {
    if (!this.relicInfo) return;
    const isDue =
      this.canRaiseRelic ||
      this.relicInfo.skill_list.some((one) => this.canRaise(one)) ||
      this.checkStrengthRedDot();
    UserModel.instance.updateReddotStatus(UIEnum.RELIC, DOT_TAB, Number(isDue));
  }

  private get _elapsed(): number {
    return (time.now() - this.startTime) / 1000;
  }

  private _canPay(spirit: RelicEfficiencyVo): boolean {
    const cost = this.stepOf(spirit)?.cost;
    return !!cost?.num && goods.count(cost.id, false) >= cost.num;
  }

  private _payable(grade: number): RelicEfficiencyVo[] {
    return this.efficiencyByStar(grade).filter(
      (one) => this.strengthWearStates.has(one.type) && this._canPay(one),
    );
  }
}

const recordOf = ({ type, star }: StruckAdventureMember, level: number): RelicEfficiencyVo | undefined =>
  Tables.by(RelicEfficiencyVo, 'type', 'star', 'level').get(`${type}_${star}_${level}`);
