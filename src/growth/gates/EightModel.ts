import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import { EightBaseVo, EightConfigVo, EightUpgradeVo } from '../../config/gates';
import { Tables } from '../../core/data/Tables';
import { UIEnum } from '../../core/screens/UIEnum';
import { CYCLE, type Rspd14700 } from '../../protocol/gates';

/** The first gates train for a time once started; the later ones always, until nothing is left to pay for. */
export type Training = 'idle' | 'timed' | 'continuous' | 'finished';

/** As `addValue`: the next reply is the one to count from. */
export const NO_BASELINE = -1;

/** The eight gates and their chart, as the server last told them. */
export class EightModel {
  static readonly instance = renewed(new EightModel());

  info: Rspd14700 | undefined;
  /** The cultivation points gained between the last two replies. */
  addValue = NO_BASELINE;

  get eightConfigVo(): EightConfigVo {
    return Tables.one(EightConfigVo);
  }

  get eightMapUpgradeDatas(): ReadonlyMap<number, EightUpgradeVo> {
    return Tables.by(EightUpgradeVo, 'lv');
  }

  get gate(): EightBaseVo | undefined {
    return this.info && this.getEightMapVo(this.info.lv, this.info.star);
  }

  get chart(): EightUpgradeVo | undefined {
    return this.info && this.eightMapUpgradeDatas.get(this.info.figure);
  }

  get training(): Training {
    if (!this.info || this.info.lv < this.eightConfigVo.bigtime) return this.info?.time ? 'timed' : 'idle';
    return this.gate?.cost || this.chart?.cost ? 'continuous' : 'finished';
  }

  get isCycling(): boolean {
    return this.training === 'timed' || this.training === 'continuous';
  }

  getEightMapVo(lv: number, star: number): EightBaseVo | undefined {
    return Tables.by(EightBaseVo, 'lv', 'star').get(`${lv}_${star}`);
  }

  store(info: Rspd14700) {
    if (this.info) this.addValue = this.addValue < 0 ? 0 : info.exp - this.info.exp;
    this.info = info;
    this.updateDot();
  }

  /** Whether a step of the gate, a level of the chart and training can be had. */
  get due(): [gate: boolean, chart: boolean, training: boolean] {
    return [this.canAfford(this.gate), this.canAfford(this.chart), this.training === 'idle'];
  }

  updateDot() {
    UserModel.instance.updateReddotStatus(UIEnum.BA_MEN, 1, Number(this.due.includes(true)));
  }

  canAfford(step: { cost: number } | undefined): boolean {
    return !!step?.cost && step.cost <= (this.info?.exp ?? 0);
  }

  /** Cycles end where the seconds left are a multiple of their length. */
  restOfCycle(time: number): number {
    return time % CYCLE || CYCLE;
  }
}
