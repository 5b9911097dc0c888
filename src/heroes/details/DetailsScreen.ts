/*
 * Draws one hero from a record and, if the player owns it, its current state. Subclasses hand both
 * to `present`, which stores them in fields; the figure, the buttons and the pages all read them
 * from there. A closed screen is shown and draws itself through `subscribe`, while an open one is
 * redrawn in place and passes the new data to the page in view.
 */
import { GeneralBaseVo } from '../../config/heroes';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { TabPages } from '../../core/screens/TabPages';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { GoodsTool } from '../../items/GoodsTool';
import { detailsUIUI } from '../../layouts/generalUI/detailsUI/detailsUIUI';
import type { StruckGeneral } from '../../protocol/records';
import { CardGeneralRender } from '../CardGeneralRender';
import { GeneralModel } from '../GeneralModel';
import { STAGE_SCALE, showNamePlate } from '../showHero';
import {
  type DetailsPage,
  GeneralInfoAttr,
  GeneralInfoKarma,
  GeneralInfoSoul,
  GeneralInfoStreng,
} from './pages';

/** The captions of the first three tabs, and what is appended for the fourth. */
const texts = { TABS: 43, SOUL_TAB: 44 };
/**
 * Counted from 0; this tab exists only while the record has a soul.
 */
const SOUL_TAB = 3;
const FACTIONS = 5;

/** Everything about one hero, owned or not: its figure above, and the pages of its tabs below. */
export abstract class DetailsScreen extends screen(detailsUIUI) {
  override showBg = true;
  protected hero: StruckGeneral | undefined;
  /**
   * A blank record until the first `present`, so the handlers never meet an undefined one.
   */
  private _record = new GeneralBaseVo();
  private readonly _card = new CardGeneralRender().standOn(this.view.spr_card, STAGE_SCALE);
  private readonly _pages = new TabPages<DetailsPage>(
    this,
    this.view.tab_btn,
    [GeneralInfoAttr, GeneralInfoKarma, GeneralInfoStreng, GeneralInfoSoul],
    { shown: (page) => page.flushData(this._record, this.hero) },
  );

  constructor() {
    super();
    this.onTap(this.view.btn_hq, () => GoodsTool.showPath(this._record));
    this.onTap(this.view.btn_sjyl, () =>
      UIManager.dispatch(UIEnum.GENERAL_STAR_EXPLAIN, EventEnum.GENERALPANEL_INFO_STAR, this._record),
    );
  }

  protected override subscribe() {
    this._draw();
  }

  protected override unSubscribe() {
    this._card.stopEeffect();
  }

  /** Opens the screen on its first tab; one that is open keeps its tab where the new hero has it. */
  protected present(record: GeneralBaseVo, hero?: StruckGeneral) {
    // Both fields are set before anything is shown, since `subscribe` and the callback of the
    // pages read them. `hero` is overwritten even with undefined, or the state of the hero shown
    // before would remain.
    this._record = record;
    this.hero = hero;
    if (!this.isShow) return this.show();
    this._draw();
    // A hero without a soul has no fourth tab, so a screen standing there goes back to the first
    // page.
    if (!record.soul && this.view.tab_btn.selectedIndex === SOUL_TAB) this._pages.open(0);
    else this._pages.current?.flushData(record, hero);
  }

  private _draw() {
    const { view, hero, _record: record } = this;
    const { faction, soul, count } = record;
    this._card.dataSource = record;
    showNamePlate(view, record.id ? record : undefined, hero);
    // Only factions 1 to 5 have a picture; any other number clears it.
    view.img_sx.skin = faction >= 1 && faction <= FACTIONS ? `detailsUI/sx${faction}.png` : '';
    view.btn_xz.disabled = !hero || !GeneralModel.instance.inToBase(hero.id);
    view.btn_hq.disabled = !record.id;
    // A line of a single step has nothing to show star by star, and the screen behind this button
    // turns such a record away too.
    view.btn_sjyl.disabled = count <= 1;
    view.btn_ysyl.disabled = !hero || !soul;
    // The two texts are joined as they stand, so the separator before the fourth caption has to be
    // part of them.
    const labels =
      LanguageManager.getLang(texts.TABS) + (soul ? LanguageManager.getLang(texts.SOUL_TAB) : '');
    // Labels are assigned only when they differ, so a redraw with the same tabs leaves the control
    // untouched.
    if (view.tab_btn.labels !== labels) view.tab_btn.labels = labels;
  }
}
