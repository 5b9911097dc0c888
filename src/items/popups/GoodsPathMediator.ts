/*
 * Shows where one kind of goods can be found and takes the player to the chosen place. flushData
 * is the way in: it draws the head, ties the count to its label, fills the list and shows the
 * pop-up. Each row passes its own road to _go, which either opens the road's module and hides the
 * pop-up, or shows a tip and leaves it open.
 */
import { UserModel } from '../../account/player/UserModel';
import type { DropPathVo } from '../../config/items';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { follow } from '../../core/screens/follow';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { UIManager } from '../../core/screens/UIManager';
import type { GoodsRecord } from '../../core/values/goods';
import { gainroadUIUI, roadUI } from '../../layouts/popupUI/gainroadUIUI';
import { GoodsModel } from '../GoodsModel';
import { showTitle } from './title';

/**
 * Handed to getLang for the words in front of the count.
 */
const OWNED = 53;

/** Where a thing can be found, and how many the player has of those that make a whole. */
export class GoodsPathMediator extends screen(gainroadUIUI) {
  private static _instance: GoodsPathMediator | undefined;

  static get instance(): GoodsPathMediator {
    GoodsPathMediator._instance ??= new GoodsPathMediator();
    return GoodsPathMediator._instance;
  }

  private readonly _roads = rows(
    this.view.list_road,
    rowOf(roadUI, ({ lb_tj, btn_qw }, road: DropPathVo) => {
      lb_tj.text = road.name;
      btn_qw.visible = road.hasScreen;
      btn_qw.listen('tap', this, this._go, [road]);
    }),
  );

  constructor() {
    super();
    this.view.name = 'BagTipPathMediator';
  }

  override flushData(record: GoodsRecord) {
    const model = GoodsModel.install;
    const needed = model.getNeeded(record);
    showTitle(this.view, record);
    follow(this.view.lb_sl, () => {
      // With 3 owned and 10 needed the label ends in 3/10; when nothing is needed the slash is
      // left out too.
      this.view.lb_sl.text =
        LanguageManager.getLang(OWNED) + model.getOwned(record) + (needed ? `/${needed}` : '');
    });
    this._roads.array = model.getSources(record);
    // The one instance is used again for the next record, so an earlier scroll position could
    // otherwise remain.
    this._roads.scrollTo(0);
    this.show();
  }

  private _go(road: DropPathVo) {
    // Only the part before the first comma is asked about, but the whole string goes to
    // UIManager.open.
    const [name] = road.openModule.split(',');
    if (UserModel.instance.isClosedSilently(name)) return TipManager.install.showTip(sharedTips.CLOSED);
    UIManager.open(road.openModule);
    this.hide();
  }
}
