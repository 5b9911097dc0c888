import { HALF_CELL } from '../BattleModel';
import { AttactAct } from './AttactAct';

/** An attack that doesn't wait for its animation and ends with the figure back on its row. */
export class BackAgoAct extends AttactAct {
  protected override get length(): number {
    return this.tuned();
  }

  protected override end() {
    this._source.y = (this._row || this._source.initPosY) * HALF_CELL;
    super.end();
  }
}
