/*
 * Shows one map's jigsaw at a time, with a strip of its fragments, and lets the player claim full
 * sets or give fragments away. Selecting a map only moves the frame and asks for its counts; the
 * picture and strip change when TRAVEL_INFO brings the answer. Counts live in the shared model,
 * while the selected map, the tapped fragment and the number of full sets are kept here. A tapped
 * fragment opens the give button, which leads on to the friend list.
 */
import { assign } from '../../basics/assign';
import { clamp } from '../../basics/numbers';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { LayoutOf } from '../../engine/build';
import {
  CELLS_IN_VIEW,
  fragmentCellUI,
  jigsawUIUI,
  pieceSkin,
} from '../../layouts/modules/jigsawUI/jigsawUIUI';
import { FRAGMENTS, JigsawOrder, Rqst14101 } from '../../protocol/travel';
import { FriendListMediator } from './FriendListMediator';
import { TravelModel } from './TravelModel';
import { TravelProxy } from './TravelProxy';
import { TreasurelogMediator } from './TreasurelogMediator';
import { TreasureTipMediator } from './TreasureTipMediator';

/** By map, from 0. */
const MAP_BUTTONS = ['btn_dt', 'btn_pl', 'btn_tt', 'btn_df'] as const;
const NO_SET = 194;
const FRAME_MARGIN = 10;
const MISSING_ALPHA = 0.4;
const GLIDE = 160;

const model = TravelModel.instance;

/** The jigsaws, one at a time. The picture shows how far the next set has come: full sets wait to be claimed. */
export class TreasureModule extends screen(jigsawUIUI) {
  /**
   * Counted from 1, like the map numbers in requests, so the button's index is one less.
   */
  private _selectIdx = 1;
  /**
   * The fragment tapped last, or 0 before a first tap. It stays when another map is selected.
   */
  private _chosen = 0;
  /**
   * Full sets of the selected map as last drawn; onRewardHandler relies on it.
   */
  private _complete = 0;
  private readonly _strip = rows(
    this.view.list_icon,
    rowOf(fragmentCellUI, (cell, fragment: number) => this.updateItem(cell, fragment)),
    (fragment, index) => this.onSpliceHandler(fragment, index),
  );
  private readonly _listMdr = new TreasureTipMediator(this.view.btn_cd, (gift) =>
    this.child(FriendListMediator).flushData(gift),
  );

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.TRAVEL_INFO, this._draw);
    for (const [index, name] of MAP_BUTTONS.entries())
      this.onTap(view[name], this.onSelectHandler, index + 1);
    this.onTap(view.btn_zuo, this._scroll, -1);
    this.onTap(view.btn_you, this._scroll, 1);
    this.onTap(view.brn_lqlb, this.onRewardHandler);
    this.onTap(view.btn_tips, this.onTipHandler);
    this.onTap(view.btn_zsjl, this.onRecordHandler);
    this.restAtFirst(view.brn_lqlb);
    // Comes after the listener is in place, so the answer is heard. It also reopens the map that
    // was selected last.
    this.onSelectHandler(this._selectIdx);
  }

  protected override unSubscribe() {
    this._listMdr.hide();
    // The answer renews the claimable maps and the red dot of travel after what was done here.
    TravelProxy.instance.ask();
  }

  private _countOf(fragment: number): number {
    return model.getSplicesByMapId(this._selectIdx)[fragment] ?? 0;
  }

  private onSelectHandler(map: number) {
    this._selectIdx = map;
    this.view.selectBox1.x = this.view[MAP_BUTTONS[map - 1]].x - FRAME_MARGIN;
    TravelProxy.instance.askFragments(map);
  }

  private _draw(complete: number, map: number) {
    // Done for an answer about any map, because each can change which maps are claimable.
    this.checkred();
    // An answer for a map the player has already left must not overwrite the picture of the
    // present one.
    if (map !== this._selectIdx) return;
    const { view } = this;
    this._complete = complete;
    // No sets leaves the text blank instead of showing 0.
    view.lb_lbsl.text = complete || '';
    view.img_whole.visible = view.box_lbsl.visible = complete > 0;
    view.brn_lqlb.gray = !complete;
    this.updateCard(complete);
    // A fresh array makes the strip take the new counts, although the fragment numbers are the
    // same.
    this._strip.array = [...FRAGMENTS];
  }

  private updateCard(complete: number) {
    const { view, _selectIdx: map } = this;
    for (const fragment of FRAGMENTS) {
      // Full sets are taken off first. With 2 sets, a fragment held 3 times is in colour as part
      // of the third set, and one held twice is gray.
      const gray = this._countOf(fragment) <= complete;
      assign(view[`img_sp${fragment}`], {
        skin: pieceSkin(map, fragment),
        gray,
        alpha: gray ? MISSING_ALPHA : 1,
      });
    }
  }

  private checkred() {
    for (const [index, name] of MAP_BUTTONS.entries())
      showDot(this.view[name], model.claimable.has(index + 1));
  }

  private updateItem(cell: LayoutOf<typeof fragmentCellUI>, fragment: number) {
    const count = this._countOf(fragment);
    cell.img_icon.skin = model.getSpliceIcon(this._selectIdx, fragment);
    // Unlike the picture, the strip goes by the whole count, so a fragment used up by full sets
    // still has its colour here.
    cell.img_icon.gray = !count;
    cell.selectBox2.visible = fragment === this._chosen;
    cell.lb_name.text = model.getSpliceName(this._selectIdx) + fragment;
    cell.lb_sl.text = count;
  }

  private onSpliceHandler(fragment: number, index: number) {
    this._chosen = fragment;
    // Redraws the cells so that the selection frame moves to the tapped fragment.
    this._strip.refresh();
    const cell = this._strip.getCell(index);
    // The give button needs a cell to float over, so without one it is not opened.
    if (cell)
      this._listMdr.flushData({ map: this._selectIdx, fragment, count: this._countOf(fragment) }, cell);
  }

  private _scroll(cells: number) {
    const first = this._strip.startIndex + cells;
    // Keeps the first cell between 0 and the last place that still fills the view, so a step
    // beyond either end stops there.
    this._strip.scrollTo(clamp(first, 0, FRAGMENTS.length - CELLS_IN_VIEW), GLIDE);
  }

  private onRewardHandler() {
    // The drawn number of sets decides: with none, a tip is shown and nothing is sent.
    if (this._complete) new Rqst14101(this._selectIdx, JigsawOrder.CLAIM).send();
    else TipManager.install.showTip(NO_SET);
  }

  private onTipHandler() {
    UIManager.flushdata(UIEnum.PANEL_TIP, model.configVo.tips);
  }

  private onRecordHandler() {
    this.child(TreasurelogMediator).show();
  }
}
