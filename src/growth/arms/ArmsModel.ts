import { UserModel } from '../../account/player/UserModel';
import { clamp } from '../../basics/numbers';
import { ArmsVo } from '../../config/arms';
import { Tables } from '../../core/data/Tables';
import { PlatformEnum } from '../../core/host/PlatformEnum';
import { UIEnum } from '../../core/screens/UIEnum';
import type { StruckNatureVo } from '../../protocol/records';
import { RoleTab } from '../role/roleTabs';

const TIERS_A_PAGE = 6;
/** The iOS shop sells nothing dearer, in yuan. */
const DEAREST_ON_IOS = 588;

/** The ladder of emblems, and how far up it the player has bought. */
export class ArmsModel {
  static readonly instance = new ArmsModel();

  /** The highest tier bought, 0 for none; unknown before the server has told it. */
  currentId: number | undefined;
  /** What the tiers bought add. */
  natures: StruckNatureVo[] = [];

  get ArmsVoDatas(): ReadonlyMap<number, ArmsVo> {
    return Tables.by(ArmsVo, 'type_num');
  }

  getArmsVo(tier: number): ArmsVo | undefined {
    return this.ArmsVoDatas.get(tier);
  }

  /** The only tier that can be bought now. */
  get next(): ArmsVo | undefined {
    return this.getArmsVo((this.currentId ?? 0) + 1);
  }

  /** The tiers on offer on page 1 or 2. */
  getArmsDatasByIdx(page: number): ArmsVo[] {
    return Tables.all(ArmsVo).filter(
      ({ type_num, cost }) =>
        Math.ceil(type_num / TIERS_A_PAGE) === page && !(PlatformEnum.isIOS && cost > DEAREST_ON_IOS),
    );
  }

  /** The page with the next tier to buy. */
  get currentPage(): number {
    return (this.currentId ?? 0) >= TIERS_A_PAGE ? 2 : 1;
  }

  /** The cell at which a page opens: the next tier to buy, or the one nearest to it; -1 while that is unknown. */
  selectIndex(page: number): number {
    if (this.currentId === undefined) return -1;
    if (page === 1 && this.currentId > TIERS_A_PAGE) return 0;
    const next = this.currentId - (page - 1) * TIERS_A_PAGE;
    return clamp(next, 0, this.getArmsDatasByIdx(page).length - 1);
  }

  clearDot() {
    UserModel.instance.updateReddotStatus(UIEnum.ARMS, RoleTab.ARMS, 0);
  }

  owns({ type_num }: ArmsVo): boolean {
    return type_num <= (this.currentId ?? 0);
  }
}
