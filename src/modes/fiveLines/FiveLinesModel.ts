import { CityModel } from '../../account/player/CityModel';
import { renewed } from '../../account/player/renewed';
import { Building } from '../../config/city';
import { FiveLinesConfigVo, FiveLinesInfoVo, FiveLinesVo } from '../../config/fiveLines';
import { Tables } from '../../core/data/Tables';
import { Cell, type Rspd13900, type Rspd13903 } from '../../protocol/fiveLines';

/** The board of the realm under way, and what the chooser shows. */
export class FiveLinesModel {
  static readonly instance = renewed(new FiveLinesModel());

  passInfo: Rspd13900 | undefined;
  mapInfo: Rspd13903 | undefined;
  /** From a roll's request to the end of its walk: the board takes no other. */
  isRunning = false;
  isAuto = false;
  /** What the board stands still for: the server's answer to a roll, or the end of a fight. */
  awaits: 'answer' | 'fight' | undefined;
  /** The moves of the roll that follow the one being walked. */
  private _steps: number[] = [];

  get fiveLinesInfos(): readonly FiveLinesInfoVo[] {
    return Tables.all(FiveLinesInfoVo);
  }

  get fiveLinesConfigVo(): FiveLinesConfigVo {
    return Tables.one(FiveLinesConfigVo);
  }

  /** By realm and cell content: "2_11". */
  get fiveLinesDatas() {
    return Tables.by(FiveLinesVo, 'id', 'type');
  }

  isLocked({ city_open }: FiveLinesInfoVo): boolean {
    return city_open > CityModel.install.getCityLvlByType(Building.FIVELINES);
  }

  /** What a cell holds, counted from 1. */
  contentOf(cell: number): number {
    return this.passInfo?.list[cell - 1]?.id ?? Cell.EMPTY;
  }

  /** The cell that a walk leads to: the next one, or the last one again. */
  get target(): number {
    return Math.min((this.passInfo?.pass ?? 0) + 1, this.fiveLinesConfigVo.step_max);
  }

  /** The last cell that is dealt with: an unbeaten boss's is not. */
  get settled(): number {
    const { pass = 0, isPass = 1 } = this.passInfo ?? {};
    return pass >= this.fiveLinesConfigVo.step_max && !isPass ? pass - 1 : pass;
  }

  get isFinished(): boolean {
    return this.settled >= this.fiveLinesConfigVo.step_max;
  }

  /** Steps onto the target. Only the server says whether the boss is dealt with. */
  arrive() {
    const board = this.passInfo;
    if (!board) return;
    board.pass = this.target;
    if (board.pass < this.fiveLinesConfigVo.step_max)
      board.isPass = Number(!this._steps.length || !this.contentOf(this.target));
    else if (this.contentOf(board.pass) < Cell.BOSS) board.isPass = 1;
  }

  addSteps(total: number) {
    const first = (this.passInfo?.pass ?? 0) + 1;
    this._steps = Array.from({ length: Math.max(0, total - 1) }, (_, index) => first + index);
  }

  getSteps(): readonly number[] {
    return this._steps;
  }

  popSteps() {
    this._steps.shift();
  }

  /** Drops the walk and all that it waited for. */
  rest() {
    this._steps = [];
    this.isRunning = false;
    this.awaits = undefined;
  }
}
