/*
 * Runs the merge event's window: a strip of tabs and one page at a time. _ask requests the list,
 * _listed turns the reply into tabs and picks one, and itemHandler swaps the page and the pictures
 * around it. The chosen tab is kept in ComBineModel, where _combineId also decides which tab is
 * framed and whether the top-up sum is shown.
 */
import { UserModel } from '../../../account/player/UserModel';
import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { showDot } from '../../../core/screens/show';
import type { UIBase } from '../../../core/screens/UIBase';
import { activityTabUI } from '../../../layouts/activity/parts';
import { combineUIUI, mergeLooks } from '../../../layouts/combineUI/combineUIUI';
import { MergeTab, Rqst14332, type Rspd14332 } from '../../../protocol/merge';
import type { PageClass } from '../activityPages';
import { showTimeLeft } from '../showTimeLeft';
import { ComBineModel } from './ComBineModel';
import { CombineReMediator } from './CombineReMediator';
import { GiftMediator } from './GiftMediator';
import { OnePowerMediator } from './OnePowerMediator';
import { PowerRankMdiator } from './PowerRankMdiator';

/**
 * Also the list of known tabs: _listed drops an id that has no entry here.
 */
const pages: Record<number, PageClass> = {
  [MergeTab.GIFT]: GiftMediator,
  [MergeTab.TOP_UP]: CombineReMediator,
  [MergeTab.RACE]: OnePowerMediator,
  [MergeTab.RANKING]: PowerRankMdiator,
};

const model = ComBineModel.instance;

/** The window of the event after a merge of servers. */
export class CombineMoudle extends screen(combineUIUI) {
  /**
   * Filled as tabs are first opened; a page is then kept and shown again instead of being built
   * anew.
   */
  private readonly _pages = new Map<number, UIBase>();
  /** The tab to open with the next list; 0 for the first. */
  private _jumpIdx = 0;

  private readonly _strip = rows(
    this.view.list,
    rowOf(activityTabUI, (cell, id: number) => {
      // Tab ids start at 1 and the looks at 0, so id 1 takes mergeLooks[0].
      const { skin = '', label = '' } = mergeLooks[id - 1].tab.props;
      cell.img_btn.skin = skin;
      cell.img_btn.label = label;
      cell.img_xzk.visible = id === model._combineId;
      this.onTap(cell.img_btn, this.itemHandler, id);
      showDot(cell.img_btn, UserModel.instance.getReddotStatusBySub(this.name, id));
    }),
  );

  /**
   * The tab isn't switched here but when the next list arrives, since only then is it known to be
   * on offer.
   */
  override jump(id: number) {
    this._jumpIdx = id;
    if (this.isShow) this._ask();
    else this.show();
  }

  /**
   * Forgets the last tab, which itemHandler stores as well, so that a plain opening starts at the
   * first.
   */
  override hide() {
    this._jumpIdx = 0;
    super.hide();
  }

  protected override subscribe() {
    this.hear(EventEnum.COMBINE_INFO, this._listed);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.hear(EventEnum.COMBINE_TIME, this._showTime);
    this.hear(EventEnum.COMBINE_MONEY, this._showMoney);
    this.keepAsking(this._ask);
  }

  /**
   * Before the first list there is no page yet, hence the optional call.
   */
  protected override unSubscribe() {
    this._pages.get(model._combineId)?.hide();
  }

  /** The last midnight ends the event. */
  private _ask() {
    if (UserModel.instance.checkFunctionOpenByName(this.name, 1, false)) new Rqst14332().send();
    else this.hide();
  }

  /** A tab that this client has no page for is left out. */
  private _listed({ list }: Rspd14332) {
    const ids = list.map(({ id }) => id).filter((id) => id in pages);
    if (!ids.length) return;
    this._strip.array = ids;
    // With tabs 2 and 3, a wish for 3 gives 3, while 0 or a tab not on offer gives 2.
    const id = ids.includes(this._jumpIdx) ? this._jumpIdx : ids[0];
    // The page that the player is on asks for itself.
    if (id !== model._combineId || !this._pages.get(id)?.isShow) this.itemHandler(id);
  }

  private itemHandler(id: number) {
    // Has to come before _combineId changes, or the old page could no longer be found and would
    // stay visible.
    this._pages.get(model._combineId)?.hide();
    model._combineId = this._jumpIdx = id;
    // Only after the new id is set, because each cell compares itself with it to show its frame.
    this._strip.refresh();
    const { banner, name } = mergeLooks[id - 1];
    this.view.img_banner.skin = banner.props.skin ?? '';
    this.view.img_name.skin = name.props.skin ?? '';
    this.view.lb_tips.text = model.combineConfig.get(id)?.tips ?? '';
    const page = this._pages.get(id) ?? new pages[id](this.view.spr_page);
    this._pages.set(id, page);
    page.show();
  }

  private updateRedDot(module: string) {
    if (module === this.name) this._strip.refresh();
  }

  private _showTime(end: number) {
    showTimeLeft(this.view.lb_time, end);
  }

  private _showMoney(yuan: number) {
    // The sum has no place on the gift tab, so there the number is neither drawn nor stored.
    this.view.img_ljcz.visible = model._combineId !== MergeTab.GIFT;
    if (!this.view.img_ljcz.visible) return;
    this.view.lb_cz.text = yuan;
    model._money = yuan;
  }
}
