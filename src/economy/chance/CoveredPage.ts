/*
 * Keeps track of which cells are still covered and takes a tap on one through to its prize. A
 * state reply replaces the set of covered cells and has the subclass redraw; open sends the draw,
 * and its result takes the opened cells out of the set. A single prize is then shown by uncover,
 * while several lead to a new request for the state. Replies for other activities are passed over.
 */
import type { ServiceSpecialVo } from '../../config/activities';
import { EventEnum } from '../../core/EventEnum';
import { suspense } from '../../core/prompts/suspense';
import { rowOf, rows } from '../../core/screens/rows';
import type { Control } from '../../engine/controls/Control';
import type { List } from '../../engine/controls/List';
import type { Entry } from '../../formats/layout';
import { showGoods } from '../../items/cells/strip';
import { previewCellUI } from '../../layouts/actlimitUI/gamePages';
import { Rqst14313, Rqst14314, type Rspd14313, type Rspd14314 } from '../../protocol/chance';
import type { StruckReward } from '../../protocol/records';
import { GamePage } from './GamePage';

const PreviewCell = rowOf(previewCellUI, (cell, { reward }: ServiceSpecialVo) =>
  showGoods(cell.spr_item, [reward]),
);

/** A game of covered cells under a strip of all that they may hide. */
export abstract class CoveredPage<E extends Entry> extends GamePage<E> {
  /** The cells that are still covered. */
  protected _infos = new Set<number>();
  /**
   * The layout type is generic here, so the compiler can't see these two controls. The layout of
   * every subclass must have them under these names.
   */
  private readonly _parts = this.view as unknown as { list_rw: List; box_time: Control };
  private readonly _preview = rows(this._parts.list_rw, PreviewCell);

  /** Draws all cells anew; `ends` is when the activity does. */
  protected abstract updateView(ends: number): void;

  /** Shows the prize of a single cell. */
  protected abstract uncover(cell: number, reward: StruckReward[]): void;

  protected override subscribe() {
    this.hear(EventEnum.SCRATCH_INFO, this._told);
    this.hear(EventEnum.SCRATCH_RESULT, this.resultHandler);
    this._preview.array = [...this._prizes];
    this._preview.scrollTo(0);
    this._parts.box_time.visible = this._config.time >= 1;
  }

  protected ask() {
    new Rqst14313(this._type).send();
  }

  protected open(cell: number) {
    this.play(new Rqst14314(this._type, cell));
  }

  private _told({ activity_id, id_list, end_time }: Rspd14313) {
    if (activity_id !== this._type) return;
    this._infos = new Set(id_list.map(({ id }) => id));
    this.updateView(end_time);
  }

  /** Several prizes are listed by the server. */
  private resultHandler({ activiy_id, local, reward }: Rspd14314) {
    if (activiy_id !== this._type) return;
    // Done before anything is drawn, so that uncover already finds the set without the opened
    // cells.
    for (const { id } of local) this._infos.delete(id);
    // With one cell opened and at most one prize, the subclass takes over and suspense isn't
    // released here. Otherwise there is no single cell to show it on, so suspense ends at once and
    // a new state redraws the page.
    if (reward.length <= 1 && local.length) return this.uncover(local[0].id, reward);
    suspense.release();
    this.ask();
  }
}
