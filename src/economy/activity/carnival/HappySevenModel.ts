import { renewed } from '../../../account/player/renewed';
import { UserModel } from '../../../account/player/UserModel';
import { assign } from '../../../basics/assign';
import {
  type CarnivalRow,
  HappySevenChallengeVo,
  HappySevenShopVo,
  HappySevenWelfareVo,
} from '../../../config/carnival';
import { Tables } from '../../../core/data/Tables';
import { GameConfig } from '../../../core/GameConfig';
import { ChannelFlags } from '../../../core/host/ChannelFlags';
import { UIEnum } from '../../../core/screens/UIEnum';
import { GoalState, type Rspd14323 } from '../../../protocol/carnival';
import type { StruckCarnivalRewardList } from '../../../protocol/records';

/** The dots of the three pages, which follow those of the seven days. */
export const PAGE_DOTS = [8, 9, 10];

const user = UserModel.instance;

const byNum = (a: CarnivalRow, b: CarnivalRow) => a.num - b.num;

/** Entries belong to rows by their position; a row without one stays as it is. */
function pair(rows: readonly CarnivalRow[], entries: readonly StruckCarnivalRewardList[]) {
  entries.slice(0, rows.length).forEach(({ progress, state }, index) => {
    assign(rows[index], { progress, state });
  });
}

/** The carnival's rows, how each stands, and its red dots. */
export class HappySevenModel {
  static readonly instance = renewed(new HappySevenModel());

  private readonly _sevenDayInfos = new Map<number, Rspd14323>();

  get shopDatas() {
    return Tables.by(HappySevenShopVo, 'day');
  }

  /** By rising `num`. Of the top-up rows a channel has only its own, and one without payment none. */
  getWelfareDatasByDay(day: number): HappySevenWelfareVo[] {
    const isOffered = ({ condition, partid }: HappySevenWelfareVo) =>
      !condition || (!GameConfig.argsformat.closePay && partid > 0 === ChannelFlags.isH5WanBa);
    return (Tables.group(HappySevenWelfareVo, 'day').get(day) ?? []).filter(isOffered).sort(byNum);
  }

  getChallengeDatasByDay(day: number): HappySevenChallengeVo[] {
    return [...(Tables.group(HappySevenChallengeVo, 'day').get(day) ?? [])].sort(byNum);
  }

  getSevenDayInfos(day: number): Rspd14323 | undefined {
    return this._sevenDayInfos.get(day);
  }

  updateDayInfo(rspd: Rspd14323) {
    const { day, list1, list2, count } = rspd;
    this._sevenDayInfos.set(day, rspd);
    pair(this.getWelfareDatasByDay(day), list1);
    pair(this.getChallengeDatasByDay(day), list2);
    const offer = this.shopDatas.get(day);
    if (offer) offer.buyTime = count;
    this.updateTip(day);
  }

  /** A day has a dot while one of its pages has. */
  updateTip(day: number) {
    this.updateSubTip(day);
    const isDue = PAGE_DOTS.some((tab) => user.getReddotStatusBySub(UIEnum.HAPPY_SEVEN, tab));
    user.updateReddotStatus(UIEnum.HAPPY_SEVEN, day, Number(isDue));
  }

  updateSubTip(day: number) {
    const pages = this.getSevenDayInfos(day)
      ? [this.getWelfareDatasByDay(day), this.getChallengeDatasByDay(day)]
      : [];
    PAGE_DOTS.forEach((tab, page) => {
      const isDue = pages[page]?.some(({ state }) => state === GoalState.READY) ?? false;
      user.updateReddotStatus(UIEnum.HAPPY_SEVEN, tab, Number(isDue));
    });
  }
}
