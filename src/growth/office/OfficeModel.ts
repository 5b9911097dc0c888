import { renewed } from '../../account/player/renewed';
import { OfficeConfigVo, OfficeDataVo } from '../../config/office';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';

/** The player's office. */
export class OfficeModel {
  static readonly instance = renewed(new OfficeModel());

  /** The rank, and the level within it. */
  currentStep = 1;
  currentLevel = 1;
  /** Whether the server has told them. */
  hasData = false;

  get officeConfigVo(): OfficeConfigVo {
    return Tables.one(OfficeConfigVo);
  }

  get current(): OfficeDataVo | undefined {
    return this.getOfficeVoByNature(this.currentStep, this.currentLevel);
  }

  /** Where a promotion leads; nothing at the top. */
  get next(): OfficeDataVo | undefined {
    const step = this.officeConfigVo.stepAfter(this.currentStep, this.currentLevel);
    return step && this.getOfficeVoByNature(...step);
  }

  getOfficeVoByNature(rank: number, level: number): OfficeDataVo | undefined {
    return Tables.by(OfficeDataVo, 'rank', 'lv').get(`${rank}_${level}`);
  }

  emblemPath(rank: number): string {
    return `${GameConfig.iconPath}office/${rank}.png`;
  }
}
