import { assign } from '../../basics/assign';
import {
  RevengeList,
  type Rspd13200,
  type Rspd13201,
  type Rspd13202,
  type StruckRevengeInfo,
} from '../../protocol/revenge';
import { SceneModel } from '../../world/SceneModel';

/** Today's challenges that are left against somebody. */
export const challengesLeft = ({ times }: StruckRevengeInfo): number =>
  Math.max(0, SceneModel.install.encounterConfigVo.maxTimes - times);

/** The list that came last, of revenge or of nemeses, and the player's chests and keys. */
export class RevengeModel {
  static readonly instance = new RevengeModel();

  boxNum = 0;
  goldKeyNum = 0;
  silverKeyNum = 0;
  /** Which `RevengeList` that is. */
  listed: number = RevengeList.REVENGE;
  /** Open scores first. */
  revengeList: StruckRevengeInfo[] = [];

  updateStock({ caseNum, goldKeyNum, silverKeyNum }: Rspd13200 | Rspd13202) {
    assign<RevengeModel>(this, { boxNum: caseNum, goldKeyNum, silverKeyNum });
  }

  updateRevengeList(rspd: Rspd13200, listed: number) {
    this.updateStock(rspd);
    this.listed = listed;
    this.revengeList = [...rspd.list].sort((a, b) => Math.sign(a.isPass) - Math.sign(b.isPass));
  }

  updateRevengeState({ state, playerId }: Rspd13201) {
    if (!state) this.revengeList = this.revengeList.filter((one) => one.playerId !== playerId);
    for (const one of this.revengeList) if (one.playerId === playerId) one.isEnemy = 1;
  }
}
