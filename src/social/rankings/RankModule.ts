/*
 * Shows one ranking as a list, with the selected player's data and figure beside it. Two tab bars
 * share one choice, which `rspdType` turns into a ranking type. A chosen tab leads to `_draw`,
 * which uses the model's reply if its type fits and otherwise asks the server; the reply's event
 * then calls `_draw` again. Filling the list selects a row, and that selection requests the
 * figure.
 */
import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showRank } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { levelText } from '../../core/values/levelText';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import type { Tab } from '../../engine/controls/Tab';
import { Handler } from '../../engine/Handler';
import { FashionModel } from '../../growth/fashion/FashionModel';
import { RoleFigure, type RoleLook } from '../../growth/role/RoleFigure';
import { GeneralModel } from '../../heroes/GeneralModel';
import { rankingUIUI, rankRowUI } from '../../layouts/modules/rankingUI/rankingUIUI';
import { LAST_PLACE, RankType, Rqst12300, Rqst12304, type Rspd12304 } from '../../protocol/rankings';
import type { StruckRankInfo } from '../../protocol/records';
import { showVip } from '../showPerson';
import { powerIn, RankModel } from './RankModel';
import { NO_SHARE_LEFT, RankProxy, ShareMode } from './RankProxy';

const FIGURE_SCALE = 0.82;
const PLAYERS_FRAME = 5;

const texts = { POWER: 27, NONE: 41, STEP: 125, UNRANKED: 177, OF: 266 };
const tips = { ALREADY_SHARED: 48, PLACE_TOO_LOW: 53, VIP_TOO_LOW: 144 };

const model = RankModel.instance;
const lang = (id: number) => LanguageManager.getLang(id);

/**
 * The level column depends on the ranking: `general_level` from `HEROES` on, a step made of
 * `value`, the step word and `levelText` for talismans and wings, the bare `value` for mounts, and
 * the player's own level otherwise.
 */
function levelIn(type: number, { level, value, general_level }: StruckRankInfo): string | number {
  if (type >= RankType.HEROES) return general_level;
  if (type === RankType.TALISMAN || type === RankType.WING)
    return value + lang(texts.STEP) + levelText(general_level);
  return type === RankType.MOUNT ? value : level;
}

/** A row knows its ranking, since the list stays while the next one is on its way. */
const RankRow = rowOf(rankRowUI, (row, { type, info }: { type: number; info: StruckRankInfo }) => {
  // From `HEROES` on, `value` is looked up as a hero's id. If no record is found, the row falls
  // back to the player's plain name, frame and head.
  const hero = type >= RankType.HEROES ? GeneralModel.instance.baseVos.get(info.value) : undefined;
  showRank(row.img_rank, info.rank);
  showVip(row.img_vip2, info.vip);
  row.lb_name.text = info.nickname + (hero ? lang(texts.OF) + hero.name : '');
  row.lb_lv.text = levelIn(type, info);
  row.lb_zl.text = MoneyUtil.formatNumber(powerIn(type, info));
  // A hero with a `cardStar` of 5 gets `prop/4.png`; a row without a hero gets `prop/5.png`.
  row.img_icon.skin = `${GameConfig.iconPath}prop/${hero ? hero.cardStar - 1 : PLAYERS_FRAME}.png`;
  row.img_head.skin = hero?.skin ?? FashionModel.instance.headPath(info.head, 0, 'square');
});

/** One of the thirteen rankings, and the chosen player of it on a stage. */
export class RankModule extends screen(rankingUIUI) {
  override showBg = true;

  private readonly _rows = rows(this.view.list_lb, RankRow);
  private readonly _figure = this.view.spr_man.addChild(new RoleFigure()).scale(FIGURE_SCALE);
  private _look: RoleLook | undefined;

  constructor() {
    super();
    const { tab_main, tab_sub } = this.view;
    // The first indexes are set before the handlers exist, so building the screen sends no
    // request.
    this._resetTabs();
    // Each handler passes its own bar first and the other second, which tells `_chooseTab` which
    // one to clear.
    tab_main.selectHandler = Handler.create(this, this._chooseTab, [tab_main, tab_sub]);
    tab_sub.selectHandler = Handler.create(this, this._chooseTab, [tab_sub, tab_main]);
    this._rows.selectHandler = Handler.create(this, this._chooseRow);
  }

  /**
   * Main tab 0 is type 1, and sub tab 0 is `RankType.HEROES`. The main bar wins while both have a
   * choice, so it must be at -1 for a sub tab to count.
   */
  get rspdType(): number {
    const { tab_main, tab_sub } = this.view;
    return tab_main.selectedIndex >= 0 ? tab_main.selectedIndex + 1 : tab_sub.selectedIndex + RankType.HEROES;
  }

  protected override subscribe() {
    const { view } = this;
    this.hear(EventEnum.RANK_INFO_UPDATE, this._draw);
    this.hear(EventEnum.RANK_ROLE_INFO, this._drawFigure);
    this.onTap(view.btn_sjb, this._toggleClasses);
    this.onTap(view.btn_click, this._shareOne);
    this.onTap(view.btn_yjfx, this._shareAll);
    // `hide` undresses the figure but keeps `_look`, so the last look can be put back before a new
    // reply comes.
    if (this._look) this._figure.dress(this._look);
    this.restDuring([Rqst12300], [view.btn_click]);
    this.keepAsking(RankProxy.instance.askShares);
    // Asks even if the model already holds this type, so that a reopened screen gets a fresh list.
    this._ask();
  }

  override hide() {
    super.hide();
    // `_chooseTab` ignores this reset only if `isShow` is already false, hence the base `hide`
    // first.
    this._resetTabs();
    this._figure.undress();
  }

  private _resetTabs() {
    this.view.tab_main.selectedIndex = 0;
    this.view.tab_sub.selectedIndex = -1;
    this._showClasses(false);
  }

  private _showClasses(areShown: boolean) {
    this.view.tab_sub.visible = this.view.btn_sjb.selected = areShown;
  }

  /**
   * Opening the second bar goes to its first tab; closing it only hides the bar and leaves the
   * chosen ranking alone.
   */
  private _toggleClasses() {
    const { tab_sub } = this.view;
    this._showClasses(!tab_sub.visible);
    if (tab_sub.visible) tab_sub.selectedIndex = 0;
  }

  private _chooseTab(tab: Tab, other: Tab) {
    // Clearing the other bar below can call this method again for that bar; its index of -1 ends
    // the call here, before a second draw.
    if (tab.selectedIndex < 0 || !this.isShow) return;
    other.selectedIndex = -1;
    if (tab === this.view.tab_main) this._showClasses(false);
    this._draw();
  }

  private _ask() {
    // Rows of another ranking go at once, while rows of the same one stay until the reply replaces
    // them.
    if (model.rspd?.rank_type !== this.rspdType) this._rows.clear();
    new Rqst12300(this.rspdType).send();
    this._rows.scrollTo(0);
    this._rows.selectedIndex = -1;
  }

  private _draw() {
    const { rspd } = model;
    // A late reply for a tab that was left since has the wrong type: it isn't drawn, and the
    // current type is asked for again.
    if (rspd?.rank_type !== this.rspdType) return this._ask();
    // The choice survives a redraw by its index. With 5 new rows, an old index of 7 becomes 4, and
    // -1 becomes 0.
    const chosen = Math.max(0, this._rows.selectedIndex);
    // Going through -1 makes the assignment below a change even for the same index, so that
    // `_chooseRow` runs on the new data.
    this._rows.selectedIndex = -1;
    this._rows.array = rspd.rank_list.map((info) => ({ type: rspd.rank_type, info }));
    this.view.lb_mc.text = rspd.myrank || lang(texts.UNRANKED);
    if (rspd.rank_list.length) this._rows.selectedIndex = Math.min(chosen, rspd.rank_list.length - 1);
    else {
      // With no row to select, `_chooseRow` has nothing to show, so the player's panel is emptied
      // here.
      this._drawChosen(lang(texts.NONE), 0, 0, 0);
      this.view.lb_xm.text = lang(texts.NONE);
    }
  }

  private _chooseRow(index: number) {
    if (index < 0) return;
    const { type, info } = this._rows.array[index];
    this._drawChosen(info.nickname, info.vip, info.level, powerIn(type, info));
    // Places beyond `LAST_PLACE` send no request, so for them only the texts change.
    if (info.rank <= LAST_PLACE) new Rqst12304(type, info.rank).send();
  }

  private _drawChosen(name: string, vip: number, level: number, power: number) {
    const { view } = this;
    showVip(view.img_vip1, vip);
    view.lb_wjmc.text = name;
    view.lb_wjdj.text = `Lv.${level}`;
    view.lb_wjzl.text = lang(texts.POWER) + MoneyUtil.formatNumber(power);
  }

  /**
   * Translates the reply's field names into those of `RoleLook`, and keeps the result for the next
   * opening.
   */
  private _drawFigure({ sex, head, wings, mount, title, tear_name }: Rspd12304) {
    this._look = { sex, skin: head, wing_stage: wings, month_state: mount, title_id: title };
    this._figure.dress(this._look);
    this.view.lb_xm.text = tear_name || lang(texts.NONE);
  }

  /**
   * With a `need_rank` of 20, place 20 may share, while place 21 and an unranked 0 get the tip. A
   * type already shared is told so first, whatever the place.
   */
  private _shareOne() {
    const { need_rank } = model.configVo;
    const place = model.rspd?.myrank ?? 0;
    if (model.share.has(this.rspdType)) TipManager.install.showTip(tips.ALREADY_SHARED);
    else if (!place || place > need_rank)
      TipManager.install.showTip(tips.PLACE_TOO_LOW, undefined, need_rank);
    else this._offerShare(ShareMode.ONE);
  }

  /**
   * The day's count is checked before the VIP level, so a player who fails both hears only of the
   * count. Without user data the VIP level is taken as 0.
   */
  private _shareAll() {
    const { share_count, share_vip } = model.configVo;
    const vip = UserModel.instance.userData?.vip ?? 0;
    if (model.share.size >= share_count) TipManager.install.showTip(NO_SHARE_LEFT);
    else if (vip < share_vip) TipManager.install.showTip(tips.VIP_TOO_LOW, undefined, share_vip);
    else this._offerShare(ShareMode.ALL);
  }

  private _offerShare(mode: number) {
    UIManager.dispatch(UIEnum.RANK_SHARE, EventEnum.RANK_SHARE_UPDATE, [mode, this.rspdType]);
  }
}
