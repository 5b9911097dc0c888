import { showItem, showItemCost } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { showGoods } from '../../items/cells/strip';
import { turntableUIUI } from '../../layouts/actlimitUI/gamePages';
import { WHEEL } from '../../layouts/chanceUI/places';
import { DrawType, draws } from '../../protocol/chance';
import { ActivityModel } from '../activity/ActivityModel';
import { showTimeLeft } from '../activity/showTimeLeft';
import { DrawPage } from './DrawPage';
import { PrizeCell } from './GamePage';

/** The lucky wheel: a beam of light turns over eight prizes. */
export class LimitTurntableMediator extends DrawPage<typeof turntableUIUI> {
  protected readonly _buttons = [this.view.btn_cyg, this.view.btn_csg] as const;

  constructor(container: Control) {
    super(turntableUIUI, container, { cells: WHEEL.sectors, turn: 50, end: 100 });
  }

  protected override subscribe() {
    super.subscribe();
    for (const [index, { reward }] of this._prizes.slice(0, WHEEL.sectors).entries())
      showGoods(this.holderOf(index + 1), [reward], { form: PrizeCell });
    const { tickets } = draws[DrawType.TEN];
    showItemCost(this.view.lb_muchnum, this._config.cost.id, tickets, `x${tickets}`);
    showTimeLeft(this.view.lb_time, ActivityModel.instance._activeEnd);
  }

  protected holderOf(cell: number) {
    return this.view[`spr_${cell}`];
  }

  protected light(cell: number) {
    this.view.img_xzk.rotation = this.view.img_deng.rotation = WHEEL.sector * (cell - 1);
  }

  protected updateNum() {
    showItem(this.view.lb_num, this._config.cost.id);
    this.setDot(this._tickets > 0);
  }
}
