import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { TabPages } from '../../core/screens/TabPages';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { talismanUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11900 } from '../../protocol/talisman';
import { RoleTab } from '../role/roleTabs';
import { LingBaoGodUpgrade } from './LingBaoGodUpgrade';
import { LingBaoModel } from './LingBaoModel';
import { LingBaoNature } from './LingBaoNature';
import { LingBaoUpgrade } from './LingBaoUpgrade';
import { hideTalisman, openRules, STAGE_TEXT, showTalisman, strike } from './showTalisman';

const LEVEL_TEXT = 7;
const STAR_TEXT = 29;

const model = LingBaoModel.instance;

/** A talisman on its stage, above the pages on which it is chosen and raised. */
export class LingBaoModule extends screen(talismanUIUI) {
  private _shownId = 0;
  private readonly _pages: TabPages = new TabPages(
    this,
    this.view.tab_btn,
    [LingBaoNature, LingBaoGodUpgrade, LingBaoUpgrade],
    {
      shown: () => this._drawFigure(),
    },
  );

  /** Who has no talisman yet chooses one first. */
  override show() {
    if (model.isChosen) super.show();
    else UIManager.show(UIEnum.LINGBAO_CHOICE);
  }

  protected override subscribe() {
    this.onTap(this.view.btn_tips2, openRules);
    this.hear(EventEnum.LINGBAO_INFO_UPDATE, this._drawLines);
    this.hear(EventEnum.LINGBAO_UPDATE_UPGRADE, this._drawLines);
    this.hear(EventEnum.LINGBAO_AVATOR_UPDATE, this._present);
    this.hear(EventEnum.REDDOT_UPDATE, this._dotsChanged);
    new Rqst11900().send();
    this._drawLines();
    this._drawDots();
  }

  protected override unSubscribe() {
    hideTalisman(this.view);
    this._shownId = 0;
  }

  private _drawLines() {
    if (!model.rspd) return;
    const { lv, plv, pstar } = model.rspd;
    this.view.lb_lv1.text = `${plv}${LanguageManager.getLang(STAGE_TEXT)}${pstar - 1}${LanguageManager.getLang(STAR_TEXT)}`;
    this.view.lb_lv2.text = `${lv}${LanguageManager.getLang(LEVEL_TEXT)}`;
  }

  /** It strikes also when it was there already, as when it is sent to fight. */
  private _present(id: number) {
    this._drawFigure(id);
    strike(this.view);
  }

  /** The figure is the one that the page speaks of: on the first page the browsed one, else the one that fights. */
  private _drawFigure(id = model.rspd?.id ?? 0) {
    const page = this._pages.current;
    const record = (page instanceof LingBaoNature && page.browsed) || model.baseVos.get(id);
    if (!record || record.id === this._shownId) return;
    this._shownId = record.id;
    showTalisman(this.view, record);
  }

  private _drawDots() {
    for (const [index, tab] of this.view.tab_btn.items.entries())
      showDot(tab, UserModel.instance.getReddotStatusBySub(UIEnum.LINGBAO, RoleTab.TALISMAN_CHOICE + index));
  }

  /** What can be afforded has changed, so the page begins anew. */
  private _dotsChanged(name: string) {
    if (name !== UIEnum.LINGBAO && name !== UIEnum.ROLE) return;
    this._drawDots();
    this._pages.current?.hide();
    this._pages.current?.show();
    this._drawFigure();
  }
}
