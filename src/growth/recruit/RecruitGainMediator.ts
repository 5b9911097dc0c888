/*
 * Shows up to ten summoned heroes as a grid of cells that drop in one by one. On subscribing, the
 * screen takes their ids out of the queue in RecruitModel, and each cell looks its hero up in
 * GeneralModel, fills itself and starts its own delayed tween. Closing goes through UIManager to
 * RecruitModule, which asks the same queue whether another screen must follow. Summoning again
 * sends the request first and then closes by that same way.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ShopModel, SummonType } from '../../economy/mall/ShopModel';
import { layout } from '../../engine/build';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { GeneralModel } from '../../heroes/GeneralModel';
import { showStarList } from '../../heroes/showHero';
import { GoodsBaseRender } from '../../items/cells/GoodsBaseRender';
import { recruittenUI, TEN_CELL, tenCellUI } from '../../layouts/popupUI/recruitUI/results';
import { Rqst11103 } from '../../protocol/mall';
import { GREAT } from './HeroArrival';
import { RecruitModel } from './RecruitModel';
import { sendSummons, ticketsFor } from './summons';

const TICKETS_LEFT = 138;
/**
 * Cells fill row by row: index 7 lands in column 2 of row 1, at x = 2 * (width + 10) and y =
 * height + 22.
 */
const GRID = { cells: 10, columns: 5, across: 10, down: 22 };
/** Milliseconds before the first cell falls and of each fall, and the height from which it does. */
const FALL = { first: 128, each: 256, from: -350 };

class TenCell extends layout(tenCellUI) {
  private readonly _face = this.spr_wj.addChild(new GoodsBaseRender({}));

  draw(id: number | undefined, index: number) {
    const hero = GeneralModel.instance.baseVos.get(id ?? 0);
    // An id that finds no record hides its cell, so a batch of fewer than ten needs no other
    // layout.
    this.visible = !!hero;
    if (!hero) return;
    this._face.scale(this.spr_wj.width / this._face.width).dataSource = hero;
    this.lb_name.text = hero.name;
    this.lb_name.color = this._face.nameColor;
    this.img_bz.visible = hero.star >= GREAT;
    showStarList(this.list_x, GeneralModel.instance.getStarList(hero.id));
    // The cells are reused at each drawing, so both place and alpha must go back to the start
    // before the tween; otherwise a cell that has landed would not fall again.
    this.pos((index % GRID.columns) * (TEN_CELL.width + GRID.across), FALL.from).alpha = 0;
    const y = Math.floor(index / GRID.columns) * (TEN_CELL.height + GRID.down);
    // Each delay ends when the fall before it does: index 0 starts at 128 ms and index 9 at 128 +
    // 9 * 256 = 2432, landing at 2688.
    Tween.to<TenCell>(
      this,
      { y, alpha: 1 },
      FALL.each,
      ease.linear,
      undefined,
      FALL.first + index * FALL.each,
    );
  }
}

/** The heroes of a tenfold summons, who fall into their places one after the other. */
export class RecruitGainMediator extends screen(recruittenUI) {
  private readonly _cells = Array.from({ length: GRID.cells }, () =>
    this.view.list_wj.addChild(new TenCell()),
  );

  protected override subscribe() {
    // Splicing empties the shared queue as it reads. If the ids stayed there, checkRecruit would
    // offer the same grid again on closing. Of twelve ids, ten are taken and two wait for the next
    // grid.
    const heroes = RecruitModel.instance.tenGenerals.splice(0, GRID.cells);
    for (const [index, cell] of this._cells.entries()) cell.draw(heroes[index], index);
    this.onTap(this.view.btn_fh, () => UIManager.hide(UIEnum.RECRUIT));
    this.onTap(this.view.btn_zc, this._again);
    this.restDuring([Rqst11103], [this.view.btn_zc]);
    this.hear(EventEnum.OWNED_UPDATE, this._drawCount);
    // The event only tells of changes, so the first count is drawn by hand.
    this._drawCount();
  }

  protected override unSubscribe() {
    // Falls that still wait for their delay would otherwise go on moving the cells of a hidden
    // screen.
    for (const cell of this._cells) Tween.clearAll(cell);
  }

  private _drawCount() {
    this.view.lb_sl.text = LanguageManager.getLang(TICKETS_LEFT, ticketsFor(SummonType.TEN));
  }

  private _again() {
    const offer = ShopModel.instance.shopPubBase.get(SummonType.TEN);
    // Without an offer or enough of its item, nothing is sent and the heroes stay on view.
    if (!offer || !TipManager.checkGoods(offer.item_id, offer.needCount)) return;
    sendSummons(SummonType.TEN);
    UIManager.hide(UIEnum.RECRUIT);
  }
}
