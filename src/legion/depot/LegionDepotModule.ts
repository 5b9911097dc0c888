/*
 * Shows the depot's entries in pages and lets the leader set how many of one to hand out. An
 * update redraws the pages and drops the choice; a tap on a cell makes a new one. Both go through
 * updateGoods, which keeps the marked cell, the details, the count and the button in step. The
 * chosen entry and count then go to LegionDepotChoice, where the receiver is picked and the
 * request sent.
 */
import { clamp } from '../../basics/numbers';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { Pager } from '../../core/screens/Pager';
import { rowOf, rows } from '../../core/screens/rows';
import { STEP_BUTTONS } from '../../core/screens/Stepper';
import { screen } from '../../core/screens/screen';
import { findGoods } from '../../core/values/goods';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { GoodsAddRender } from '../../items/cells/forms';
import { qualityInk } from '../../layouts/kit/look';
import { DEPOT_CELLS, depotCellUI, leaguedepotUIUI } from '../../layouts/league/leaguedepotUI';
import { Duty, Rqst13608, type StruckWareHouseInfo } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';
import { showItemName, tell } from '../showLegion';
import { say } from '../wording';
import { LegionDepotChoice, showEntry } from './LegionDepotChoice';

const model = LegionModel.instance;

const tips = { NOTHING_TO_GIVE: 127, NOTHING_CHOSEN: 158 };
const NONE = 41;

/** What belongs to the legion. Its leader hands it out. */
export class LegionDepotModule extends screen(leaguedepotUIUI) {
  private readonly _cells = rows(
    this.view.list_item,
    rowOf(depotCellUI, (cell, entry: StruckWareHouseInfo) => {
      const item = showEntry(cell.spr_item1, cell.lb_name1, entry);
      // An entry whose item isn't found is inked as quality 0.
      cell.lb_name1.color = qualityInk[item?.quality ?? 0];
      cell.lb_sl.text = MoneyUtil.formatNum(entry.num);
      // Compares by identity with the chosen entry at the time of drawing, so the cells have to be
      // redrawn whenever the choice changes.
      cell.img_chosen.visible = entry === this._data;
      this.onTap(cell, this.updateGoods, entry);
    }),
  );
  private readonly _pages = new Pager(this.view, this._cells, DEPOT_CELLS);
  private readonly _goods = this.view.spr_item2.addChild(new GoodsAddRender());
  private _data: StruckWareHouseInfo | undefined;
  private _curCount = 0;

  protected override subscribe() {
    for (const [button, step] of STEP_BUTTONS) this.onTap(this.view[button], this.changeValueHandler, step);
    this.onTap(this.view.btn_xzcy, this.chooseHandler);
    this.hear(EventEnum.LEGION_DEPOT_UPDATE, this.updateView);
    // The answer clears the choice.
    this.restDuring([Rqst13608], [this._cells]);
    // Sent last, once the listener and the resting cells are set up for it.
    new Rqst13608().send();
  }

  updateView() {
    this._pages.show(model.depot?.list ?? []);
    // The choice is one of the former list's objects, so it is dropped along with that list.
    this.updateGoods(undefined);
  }

  updateGoods(entry: StruckWareHouseInfo | undefined) {
    const item = entry && findGoods(entry.type, entry.id);
    this._data = entry;
    // Has to follow the assignment above, because the cells compare themselves with _data.
    this._cells.refresh();
    this._goods.dataSource = item;
    showItemName(this.view.lb_name2, item, say(NONE));
    this.view.lb_sl1.text = entry?.num ?? 0;
    // The count starts at 1 for an entry, and is 0 while nothing is chosen.
    this._setCount(entry ? 1 : 0);
    // Gray is a hint here: chooseHandler checks the duty and the choice again and tells which of
    // them is missing.
    this.view.btn_xzcy.gray = !entry || model.duty !== Duty.LEADER;
  }

  changeValueHandler(step: number) {
    // The count stays between 1 and what the depot holds: with 5 in stock and 3 set, a step of 10
    // gives 5 and a step of -10 gives 1.
    if (model.duty !== Duty.LEADER) tell(sharedTips.LEADER_ONLY);
    else if (!this._data) tell(tips.NOTHING_CHOSEN);
    else this._setCount(clamp(this._curCount + step, 1, this._data.num));
  }

  chooseHandler() {
    if (model.duty !== Duty.LEADER) return tell(sharedTips.LEADER_ONLY);
    if (!this._data) return tell(tips.NOTHING_TO_GIVE);
    this.child(LegionDepotChoice).flushData(this._data.id, this._data.type, this._curCount);
  }

  private _setCount(count: number) {
    this._curCount = count;
    this.view.lb_sl2.text = count;
  }
}
