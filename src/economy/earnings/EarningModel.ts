import { UserModel } from '../../account/player/UserModel';
import { incomeOf } from '../../config/cards';
import { EarningQuickDataVo } from '../../config/earnings';
import { Tables } from '../../core/data/Tables';
import { LegionModel } from '../../legion/LegionModel';
import { QUICK_HOURS } from '../../protocol/earnings';
import { SceneModel } from '../../world/SceneModel';
import { PrivilegeModel } from '../cards/PrivilegeModel';

/** Instant battles: how many were fought today, what the next one costs and brings. */
export class EarningModel {
  static readonly instance = new EarningModel();

  quickTimes = 0;

  /** The prices by the number fought; the first battle of a day is free. */
  get passQuickDatas(): ReadonlyMap<number, EarningQuickDataVo> {
    return Tables.byId(EarningQuickDataVo);
  }

  get quickIncome(): { coin: number; exp: number } {
    const stage = SceneModel.install.getPassVo(UserModel.instance.userData?.stage ?? 1);
    const { coin, exp } = incomeOf(
      stage ?? { coin: 0, exp: 0 },
      QUICK_HOURS,
      PrivilegeModel.instance.held,
      'offline',
    );
    return { coin, exp: LegionModel.instance.withStudy(exp) };
  }
}
