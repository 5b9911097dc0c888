import { renewed } from '../../account/player/renewed';
import type { Skill } from '../../config/ladder';
import { MountConfigVo, MountSkillVo, MountVo } from '../../config/mount';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import { Rqst11500, Rqst11502, type Rspd11500, type Rspd11502 } from '../../protocol/mount';
import { nextStepOf, updateStepDot } from '../companions/dots';
import { RoleTab } from '../role/roleTabs';

/** The player's mount: its level, its skill and the look that it wears. */
export class MountModel {
  static readonly instance = renewed(new MountModel());

  /** Nothing until the server has told them. The skill's `level` is its rank. */
  mountInfo: Rspd11500 | undefined;
  mountSkillInfo: Rspd11502 | undefined;
  private _appID = 0;

  get level(): number {
    return this.mountInfo?.level ?? 0;
  }

  /** The picture of the look that is worn; 0 for none and for a fashion. */
  get appID(): number {
    return this._appID;
  }

  get mountConfigVo(): MountConfigVo {
    return Tables.one(MountConfigVo);
  }

  /** The records of the levels that bring a look. */
  get MountTypes(): MountVo[] {
    return this.mountConfigVo.lookLevels.flatMap((level) => this.getMountVo(level) ?? []);
  }

  get skill(): Skill {
    const { skillLadder, skillItemID } = this.mountConfigVo;
    return { ladder: skillLadder, itemId: skillItemID, at: (place) => this.getMountSkillVo(...place) };
  }

  getMountVo(level: number): MountVo | undefined {
    return Tables.by(MountVo, 'level').get(level);
  }

  getMountSkillVo(rank: number, star: number): MountSkillVo | undefined {
    return Tables.by(MountSkillVo, 'rank', 'star').get(`${rank}_${star}`);
  }

  getMountUIOffy(picture: number): number {
    return this.mountConfigVo.offsets.get(picture) ?? 0;
  }

  setAppID(look: number) {
    this._appID = this.getMountVo(look)?.res_id ?? 0;
  }

  updateTip() {
    const { level } = this;
    const step = this.mountInfo && {
      itemId: this.mountConfigVo.mountItemID,
      cost: level < this.mountConfigVo.maxLevel ? this.getMountVo(level)?.cost : undefined,
    };
    updateStepDot(UIEnum.MOUNT, RoleTab.MOUNT, step, () => new Rqst11500().send());
  }

  updateSkillTip() {
    const info = this.mountSkillInfo;
    const step = info && nextStepOf(this.skill, [info.level, info.star]);
    updateStepDot(UIEnum.MOUNT, RoleTab.MOUNT_SKILL, step, () => new Rqst11502().send());
  }
}
