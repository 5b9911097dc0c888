/*
 * Shows the titles of the chosen tab, and with them the attributes, picture, condition and price
 * of the selected one. The screen changes no title itself: it sends requests, TitleProxy writes
 * the replies into TitleModel and raises events, and the handlers set up in subscribe redraw from
 * the model. TITLE_INFO refills the list and selects a title, which draws the details;
 * TITLE_ACTIVE_DATA, TITLE_WEAR and TITLE_NATURE redraw parts of them. An empty list has no
 * selected title, so the drawing methods return early without one.
 */
import { UserModel } from '../../account/player/UserModel';
import { type TitleBaseVo, TitleKind } from '../../config/title';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showAttributes, showDot, showShortage, tintCard, tints } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { goods } from '../../core/values/goods';
import { Handler } from '../../engine/Handler';
import { titleRowUI, titleUiUI } from '../../layouts/modules/roleUI/titleUiUI';
import { Rqst11000, Rqst11001, Rqst11002, Rqst11003, TitleAction } from '../../protocol/title';
import { RoleFigure } from '../role/RoleFigure';
import { RoleModel } from '../role/RoleModel';
import { RoleTab } from '../role/roleTabs';
import { showTotals } from '../role/showTotals';
import { TitleModel } from './TitleModel';

const captions = { NOT_EARNED: 30, ACTIVATE: 62, WEAR: 63, WORN: 64 };
/** The size at which the figure fits under the title. */
const FIGURE_SCALE = 0.84;

const model = TitleModel.instance;
const user = UserModel.instance;

const TitleRow = rowOf(titleRowUI, (row, title: TitleBaseVo) => {
  row.spr_title1.skin = `${GameConfig.titlePath}${title.resources}.png`;
  row.spr_title1.alpha = title.state ? 1 : 0.8;
  tintCard(row.img_bg, title.state ? tints.GREEN : undefined);
  showDot(row, model.canActivate(title));
});

/** The titles of one kind at a time: how each is obtained and what it adds, to activate and wear. */
export class TitleModule extends screen(titleUiUI) {
  private readonly _titles = rows(this.view.list_title, TitleRow);
  private readonly _figure = this.view.spr_role.addChild(new RoleFigure());

  constructor() {
    super();
    this._figure.scale(FIGURE_SCALE, FIGURE_SCALE);
    this._titles.selectEnable = true;
    this._titles.selectHandler = Handler.create(this, this.onSelectTitleHandler);
    this.view.tab_btn.selectHandler = Handler.create(this, this.onSelectHandler);
    this.onTap(this.view.btn_jh, this.jihuoView);
  }

  protected override subscribe() {
    this.hear(EventEnum.TITLE_NATURE, this.updateView);
    // Until another kind's titles are there, it would still speak of the one before.
    this.restDuring([Rqst11001, Rqst11002], [this.view.btn_jh]);
    this.hear(EventEnum.TITLE_ACTIVE_DATA, this.addTitleCondition);
    this.hear(EventEnum.TITLE_WEAR, this._drawButton);
    this.hear(EventEnum.TITLE_INFO, this._showKind);
    this.hear(EventEnum.REDDOT_UPDATE, this.checkRedDot);
    this.hear(EventEnum.OWNED_UPDATE, this._ownedChanged);
    this._figure.dress({ sex: user.userData?.sex ?? 1, skin: 0, wing_stage: 0, month_state: 0, title_id: 0 });
    this._titles.clear();
    // Set before keepAsking, because _ask takes the kind from the tab and would otherwise name the
    // one left selected last time.
    this.view.tab_btn.selectedIndex = 0;
    this.keepAsking(this._ask);
  }

  /** A level or a day may have earned a title, or brought one nearer. */
  private _ask() {
    new Rqst11000().send();
    new Rqst11001(this._kind).send();
  }

  /**
   * Tabs count from 0 and kinds from 1, so the first tab asks for kind 1. checkRedDot goes the
   * other way.
   */
  private get _kind(): number {
    return this.view.tab_btn.selectedIndex + 1;
  }

  private onSelectHandler() {
    // Otherwise the titles of the former kind would stay under the new tab until the reply comes.
    this._titles.clear();
    new Rqst11001(this._kind).send();
  }

  /** Only the player turns the tabs: a late reply, or one that the red dots asked for, shows nothing. */
  private _showKind(kind: number) {
    this.checkRedDot(UIEnum.TITLE);
    if (kind !== this._kind) return;
    const chosen = this._titles.selectedItem;
    // Deselected first, so that the index set at the end is a change even if the title keeps its
    // place.
    this._titles.selectedIndex = -1;
    // A copy is sorted, since sort works in place and the group belongs to the tables. Activated
    // titles come first, then lower ids: 3 (off), 5 (on), 7 (on) become 5, 7, 3.
    this._titles.array = [...model.getTitleVosByType(kind)].sort((a, b) => b.state - a.state || a.id - b.id);
    if (!chosen) this._titles.scrollTo(0);
    // Replies change the title objects in place, so indexOf finds the chosen one wherever it has
    // moved. If it is not in the list, or none was chosen, -1 becomes 0, the first row.
    this._titles.selectedIndex = Math.max(0, this._titles.array.indexOf(chosen!));
  }

  private onSelectTitleHandler() {
    const title = this._titles.selectedItem;
    if (!title) return;
    showAttributes(this.view.list_sx2, title.getNatures(), { sign: '+' });
    this.view.spr_title2.skin = `${GameConfig.titlePath}large/${title.resources}.png`;
    this._drawButton();
    this.addTitleCondition();
  }

  /**
   * An activated title is WORN if its id is the player's title_id, else WEAR; another is ACTIVATE
   * if it has an item, else NOT_EARNED. ACTIVATE can be tapped even when the bag holds too little,
   * as jihuoView checks that.
   */
  private _drawButton() {
    const title = this._titles.selectedItem;
    if (!title) return;
    const ifActive = title.id === user.userData?.title_id ? captions.WORN : captions.WEAR;
    const ifNot = title.item_id ? captions.ACTIVATE : captions.NOT_EARNED;
    const caption = title.state ? ifActive : ifNot;
    this.view.btn_jh.label = LanguageManager.getLang(caption);
    this.view.btn_jh.disabled = caption === captions.WORN || caption === captions.NOT_EARNED;
  }

  private addTitleCondition() {
    const title = this._titles.selectedItem;
    if (!title) return;
    const { id, item_id, hasData } = title;
    this.view.txt_hq.text = title.getInfo();
    // The reply sets hasData before TITLE_ACTIVE_DATA leads back here, which keeps this from
    // asking in a circle.
    if (!item_id && !hasData) new Rqst11003(id).send();
    this._drawPrice();
  }

  private _drawPrice() {
    const title = this._titles.selectedItem;
    if (!title) return;
    const { img_icon, lb_sx3 } = this.view;
    const { state, item_id, item_num, price } = title;
    const hasPrice = !state && item_id > 0 && item_num > 0;
    img_icon.skin = hasPrice ? goods.icon(price) : '';
    lb_sx3.text = hasPrice ? `X ${item_num}` : '';
    showShortage(lb_sx3, !model.canActivate(title));
  }

  private _ownedChanged() {
    this._titles.refresh();
    this._drawPrice();
  }

  private jihuoView() {
    const title = this._titles.selectedItem;
    if (!title) return;
    // Nothing is changed here: the reply sets state or title_id. A title that is neither activated
    // nor has an item sends nothing.
    if (title.state) new Rqst11002(title.id, TitleAction.WEAR).send();
    else if (title.item_id && TipManager.checkGoods(title.item_id, title.item_num))
      new Rqst11002(title.id, TitleAction.ACTIVATE).send();
  }

  private updateView() {
    showTotals(this.view.list_sx1, model.allNatures);
    this.addTitleCondition();
  }

  private checkRedDot(module: string) {
    if (module !== UIEnum.TITLE && module !== UIEnum.ROLE) return;
    const { items } = this.view.tab_btn;
    showDot(items[TitleKind.EVENT - 1], RoleModel.instance.isLit(UIEnum.TITLE, RoleTab.EVENT_TITLE));
    showDot(items[TitleKind.SPECIAL - 1], RoleModel.instance.isLit(UIEnum.TITLE, RoleTab.SPECIAL_TITLE));
  }
}
