import { BossVo, TIMED_BOSS } from '../../config/boss';
import { MonsterBaseVo } from '../../config/world';
import { Tables } from '../../core/data/Tables';
import { ActivityModel } from '../../economy/activity/ActivityModel';

/** The `actid` of the boss's hours. */
const BOSS_EVENT = 6;

/** The tables of the timed boss. Its state is not kept: it goes from the reply to the screen. */
export class BossModel {
  static readonly instance = new BossModel();

  get bossDatas() {
    return Tables.by(BossVo, 'bossid');
  }

  /** The one with the lowest id. */
  getBossByType(type: number): BossVo | undefined {
    return [...this.bossDatas.values()].sort((a, b) => a.bossid - b.bossid).find((one) => one.type === type);
  }

  get timedBoss(): BossVo {
    return this.getBossByType(TIMED_BOSS) ?? new BossVo();
  }

  get monster(): MonsterBaseVo | undefined {
    return Tables.byId(MonsterBaseVo).get(this.timedBoss.bossid);
  }

  get runningEvent() {
    return ActivityModel.instance.getActivityIng(BOSS_EVENT);
  }
}
