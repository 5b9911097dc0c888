import { renewed } from '../../account/player/renewed';
import { SearchConfigVo } from '../../config/tavern';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { time } from '../../engine/time/time';
import { StruckIdList } from '../../protocol/records';
import type { Rspd13700, StruckSearchFairyReward } from '../../protocol/tavern';

const QUALITY_NAMES = 178;

/** The tavern as the server last told of it. It is known only while the tavern is open. */
export class SearchModel {
  static readonly instance = renewed(new SearchModel());

  /** The kind of the drop that has led here; 0 for a visit. */
  mon_type = 0;
  searchInfo: Rspd13700 | undefined;
  /** When `searchInfo` came, in milliseconds: the storage's times count from then. */
  preTime = 0;

  get searchConfigVo(): SearchConfigVo {
    return Tables.one(SearchConfigVo);
  }

  get cardTypeNames(): string[] {
    return LanguageManager.getLang(QUALITY_NAMES).split('|');
  }

  get storage(): StruckSearchFairyReward[] {
    return this.searchInfo?.fairy_reward ?? [];
  }

  /** The places of the cards that were turned. */
  get turned(): number[] {
    return this.searchInfo?.pos_list.map(({ id }) => id) ?? [];
  }

  /** Whether cards lie on the table of which one may be turned. */
  get isDealOpen(): boolean {
    return !!this.searchInfo?.quality_info && this.turned.length < this.searchConfigVo.draw_max;
  }

  get elapsed(): number {
    return (time.now() - this.preTime) / 1000;
  }

  useUpDeal() {
    if (this.searchInfo)
      this.searchInfo.pos_list = Array.from(
        { length: this.searchConfigVo.draw_max },
        () => new StruckIdList(),
      );
  }

  secondsLeft(stored: StruckSearchFairyReward): number {
    return Math.max(0, stored.time - this.elapsed);
  }

  checkRedDot(): number {
    return Number(this.storage.some((stored) => !this.secondsLeft(stored)));
  }
}
