/*
 * Fits a square grid of prizes to the draws of DrawPage, which sends the request and runs the
 * chase. This page supplies the place of each cell, the control that holds its prize, and the
 * display of tickets.
 */
import type { ServiceSpecialVo } from '../../config/activities';
import { rowOf, rows } from '../../core/screens/rows';
import { showItem } from '../../core/screens/show';
import { goods } from '../../core/values/goods';
import type { Control } from '../../engine/controls/Control';
import { showGoods } from '../../items/cells/strip';
import { gameUIUI, hallCellUI } from '../../layouts/actdailyUI/drawPages';
import { COLUMNS, HALL, placeIn } from '../../layouts/chanceUI/places';
import { DrawPage } from './DrawPage';

const CELLS = COLUMNS * COLUMNS;

/** The game hall: a light leaps about a grid of prizes. */
export class DailyGameMediator extends DrawPage<typeof gameUIUI> {
  protected readonly _buttons = [this.view.btn_cyg, this.view.btn_csg] as const;
  private readonly _grid = rows(
    this.view.list_b,
    rowOf(hallCellUI, (cell, { reward }: ServiceSpecialVo) => showGoods(cell.spr_b, [reward])),
  );

  constructor(container: Control) {
    // The light speeds up for 59 steps, slows down from the 60th, and on the 121st leaps onto its
    // target.
    super(gameUIUI, container, { cells: CELLS, turn: 60, end: 120, leaps: true });
    this.onTap(this.view.lb_djhq, () => goods.showPath(this._config.cost.id));
  }

  protected override subscribe() {
    super.subscribe();
    // Cut to the cells that the light can reach.
    this._grid.array = this._prizes.slice(0, CELLS);
  }

  protected holderOf(cell: number) {
    // The chase counts cells from 1, the list from 0. A cell that isn't there gives undefined.
    return this._grid.getCell(cell - 1)?.getChildByName('spr_b');
  }

  protected light(cell: number) {
    this.view.img_xzk.pos(...placeIn(HALL, cell));
  }

  protected updateNum() {
    showItem(this.view.lb_sl, this._config.cost.id);
    this.setDot(this._tickets > 0);
  }
}
