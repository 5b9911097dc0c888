import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { MindConfigVo, MindPromoteVo } from '../../config/mind';
import { Tables } from '../../core/data/Tables';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { MindOrder, Rqst14900, type Rspd14900 } from '../../protocol/mind';
import { RoleTab } from '../role/roleTabs';

/** Where the player stands on one track of the mind, and what its steps are paid with. */
export interface Track {
  item: number;
  current: MindPromoteVo | undefined;
  /** Nothing at the end of the track. */
  next: MindPromoteVo | undefined;
}

export class MindModel {
  static readonly instance = renewed(new MindModel());

  /** Forgotten when the screen closes, so that the next check asks anew. */
  info: Rspd14900 | null = null;

  get mindConfigVo(): MindConfigVo {
    return Tables.one(MindConfigVo);
  }

  get building(): Track {
    const { info, mindConfigVo } = this;
    const step = info && mindConfigVo.stepAfter(info.mind_stage, info.mind_star);
    return {
      item: mindConfigVo.soul_item_id,
      current: info ? this.getBuildingDatas(info.mind_stage, info.mind_star) : undefined,
      next: step ? this.getBuildingDatas(...step) : undefined,
    };
  }

  get upgrade(): Track {
    const { info, mindConfigVo } = this;
    const hasNext = info && info.mind_level < mindConfigVo.mind_max_lv;
    return {
      item: mindConfigVo.level_item_id,
      current: info ? this.getUpgradeVo(info.mind_level) : undefined,
      next: hasNext ? this.getUpgradeVo(info.mind_level + 1) : undefined,
    };
  }

  getUpgradeVo(level: number): MindPromoteVo | undefined {
    return this._recordsAt(level).findLast((one) => one.isUpgrade);
  }

  getBuildingDatas(stage: number, star: number): MindPromoteVo | undefined {
    return this._recordsAt(stage).findLast((one) => !one.isUpgrade && one.star === star);
  }

  checkRedDot() {
    const user = UserModel.instance;
    if (!user.checkFunctionOpenByName(UIEnum.MIND, 1, false)) return;
    if (!this.info) return new Rqst14900(MindOrder.ASK).send();
    const mayRise = this.info.mind_level < this.info.mind_stage;
    user.updateReddotStatus(UIEnum.MIND, RoleTab.MIND_BUILDING, Number(isAffordable(this.building)));
    user.updateReddotStatus(UIEnum.MIND, RoleTab.MIND_LEVEL, Number(mayRise && isAffordable(this.upgrade)));
    MessageManager.event(EventEnum.REDDOT_UPDATE, UIEnum.MIND);
  }

  private _recordsAt(lv: number): readonly MindPromoteVo[] {
    return Tables.group(MindPromoteVo, 'lv').get(lv) ?? [];
  }
}

const isAffordable = ({ item, current, next }: Track) =>
  !!current && !!next && TipManager.checkGoods(item, current.cost, false);
