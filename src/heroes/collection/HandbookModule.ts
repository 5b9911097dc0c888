/*
 * Shows the collection one element at a time: a tap on a tab moves the frame, fills the progress
 * bar and lists the groups of that element. Opening the screen draws at once from the ids the
 * model already holds and then asks the server. The reply is announced by HANDBOOK_INFO, which
 * redraws the element chosen at that moment.
 */
import { EventEnum } from '../../core/EventEnum';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showProgress } from '../../core/screens/show';
import { handbookUIUI } from '../../layouts/modules/handbookUIUI';
import { Rqst12000 } from '../../protocol/heroes';
import { HandbookModel } from './HandbookModel';
import { HandbookRow } from './HandbookRow';

const METAL = 1;
const NOT_CHOSEN = 0.75;

const model = HandbookModel.instance;

/** The collection: the groups of one element, and how many of their heroes the player has met. */
export class HandbookModule extends screen(handbookUIUI) {
  override showBg = true;
  private readonly _groups = rows(this.view.list_all, HandbookRow);
  /** In the order of the elements' numbers. */
  private readonly _tabs = [
    this.view.btn_jin,
    this.view.btn_mu,
    this.view.btn_tu,
    this.view.btn_shui,
    this.view.btn_huo,
  ];
  private _element = METAL;

  constructor() {
    super();
    for (const [index, tab] of this._tabs.entries()) this.onTap(tab, this.onSelectHandler, index + 1);
  }

  protected override subscribe() {
    this.hear(EventEnum.HANDBOOK_INFO, this.updateView);
    this.onSelectHandler(METAL);
    new Rqst12000().send();
  }

  onSelectHandler(element: number) {
    this._element = element;
    // Tabs count from 0 and elements from 1, hence `index + 1` here and `element - 1` below.
    for (const [index, tab] of this._tabs.entries()) tab.alpha = index + 1 === element ? 1 : NOT_CHOSEN;
    const { x, y, width } = this._tabs[element - 1];
    // Half the difference in width, so the frame overhangs the tab evenly: a frame 10 wider starts
    // 5 further left and 5 higher.
    const rim = (this.view.img_chosen.width - width) / 2;
    this.view.img_chosen.pos(x - rim, y - rim);
    this.updateView();
    this._groups.scrollTo(0);
  }

  updateView() {
    const [activated, total] = model.progressOf(this._element);
    // An element without groups counts 0 of 0; the bar then gets 1 as its total, while the text
    // still reads 0/0.
    showProgress(this.view.pgb_sj, activated, total || 1, `${activated}/${total}`);
    this._groups.array = [...(model.books.get(this._element) ?? [])];
  }
}
