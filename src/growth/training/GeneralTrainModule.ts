/*
 * Shows the training screen: a hero on a stage, a strip of tabs, and one page at a time. flushData
 * takes the hero and settles the tab; a change of tab reaches _turn through selectHandler, and
 * _turn checks the tab, draws the hero and hands it to the page, which is built at its first visit
 * and kept. model.curInfo names the hero in training for TrainingProxy, whose GENERAL_TRAIN_UPDATE
 * comes back to update. Stage and tabs are redrawn here, while the pages hear their own replies.
 */
import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { CardGeneralRender } from '../../heroes/CardGeneralRender';
import { GeneralModel } from '../../heroes/GeneralModel';
import { trainingTab } from '../../heroes/heroDots';
import { STAGE_SCALE, showNamePlate } from '../../heroes/showHero';
import { mainUIUI } from '../../layouts/generalUI/growupUI/mainUIUI';
import { LINEUP_SLOTS } from '../../protocol/heroes';
import type { StruckGeneral } from '../../protocol/records';
import { TrainingFunction } from '../../protocol/training';
import { GeneralTrainAttr } from './GeneralTrainAttr';
import { GeneralTrainCultrue } from './GeneralTrainCultrue';
import { GeneralTrainGod } from './GeneralTrainGod';
import { GeneralTrainSoul } from './GeneralTrainSoul';
import { GeneralTrainStar } from './GeneralTrainStar';
import { GeneralTrainUpgrade } from './GeneralTrainUpgrade';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** More is known of the hero on the training screen: its level, culture or record may have changed. */
    GENERAL_TRAIN_UPDATE: [hero: StruckGeneral];
  }
}

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    GENERAL_TRAIN: [hero: StruckGeneral, tab?: number];
  }
}

type PageClass = new (container: Control) => UIBase;

const Tabs = { LEVEL: 0, CULTURE: 1, RISE: 2, APTITUDE: 3, DEIFY: 4 };
const PAGES: PageClass[] = [
  GeneralTrainUpgrade,
  GeneralTrainCultrue,
  GeneralTrainStar,
  GeneralTrainAttr,
  GeneralTrainGod,
];
const FUNCTIONS = { [Tabs.APTITUDE]: TrainingFunction.APTITUDE, [Tabs.DEIFY]: TrainingFunction.DEIFYING };
const texts = { STAR: 139, SOUL: 140 };

const model = GeneralModel.instance;

/** One hero on a stage, and below it a page for each way in which it can grow. */
export class GeneralTrainModule extends screen(mainUIUI) {
  override showBg = true;
  override readonly returnsTo = [UIEnum.BAG];
  private readonly _card = new CardGeneralRender().standOn(this.view.spr_card, STAGE_SCALE);
  /**
   * The full set of labels: _drawHero rewrites the one for RISE and gives the strip only as many
   * as the hero needs.
   */
  private readonly _labels = this.view.tab_btn.labels.split(',');
  private readonly _pages = new Map<PageClass, UIBase>();
  private _hero: StruckGeneral | undefined;
  private _page: UIBase | undefined;
  /**
   * Set only after a tab has passed _allowedTab, so that a refused tab has somewhere to return to.
   */
  private _lastTab = Tabs.LEVEL;

  constructor() {
    super();
    const { tab_btn, btn_zuo, btn_you } = this.view;
    tab_btn.selectHandler = Handler.create(this, this._turn);
    this.onTap(btn_zuo, this._switchHero, -1);
    this.onTap(btn_you, this._switchHero, 1);
    MessageManager.on(EventEnum.GENERAL_TRAIN_JUMP, this, this.flushData);
    // It has to stand before the change of power arrives, which it keeps from showing.
    UIManager.preload(UIEnum.UPGRADE_PANEL);
  }

  protected override subscribe() {
    this.hear(EventEnum.GENERAL_TRAIN_UPDATE, this.update);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
  }

  protected override unSubscribe() {
    // Without curInfo, tell in TrainingProxy stops sending GENERAL_TRAIN_UPDATE. The index -1
    // below makes the next opening start at LEVEL unless a tab is chosen first, and _turn ignores
    // it.
    model.curInfo = undefined;
    this.view.tab_btn.selectedIndex = -1;
    this._page?.hide();
    this._card.stopEeffect();
  }

  /** Opened without a hero, it trains the first of the lineup. */
  override show() {
    const [first] = model.generalArr;
    // flushData calls super.show and not this method, so the two do not call each other in a
    // circle.
    if (first && !this.isShow) this.flushData(first);
  }

  override flushData(hero: StruckGeneral, wanted?: number) {
    const { tab_btn, btn_zuo, btn_you } = this.view;
    this._hero = model.curInfo = hero;
    btn_zuo.visible = btn_you.visible = model.inToBase(hero.id, false);
    super.show();
    // Not before: the guide chooses its tab as the screen opens.
    const tab = wanted ?? Math.max(Tabs.LEVEL, tab_btn.selectedIndex);
    // Writing the index it already has is no change of tab, so _turn is called directly. On a
    // fresh opening the index is -1, tab becomes 0 and the strip calls _turn; on a switch of hero
    // at tab 2, max(0, 2) equals the index and _turn runs from here.
    if (tab_btn.selectedIndex === tab) this._turn();
    else tab_btn.selectedIndex = tab;
  }

  /** Only chooses the tab: the hero comes by itself, before or afterwards. */
  override jump(tab: number) {
    if (PAGES[tab]) this.view.tab_btn.selectedIndex = tab;
  }

  update(hero: StruckGeneral) {
    this._hero = hero;
    // A rise may just have put the hero on the soul path. Then the tab RISE needs another page,
    // which only _turn chooses; otherwise the page draws its own reply and the stage is enough.
    if (this._page instanceof GeneralTrainStar && model.recordOf(hero).isOnSoulPath) this._turn();
    else this._drawHero(hero);
  }

  updateRedDot(name: string) {
    if (name !== UIEnum.GENERAL && name !== UIEnum.GENERAL_TRAIN) return;
    const pos = model.getPosByID(this._hero?.id ?? '');
    const isDue = (tab: number) =>
      UserModel.instance.getReddotStatusBySub(UIEnum.GENERAL, trainingTab(pos, tab));
    // A hero outside the lineup slots gets no dots, and isDue is not asked for it.
    for (const [tab, item] of this.view.tab_btn.items.entries())
      showDot(item, LINEUP_SLOTS.includes(pos) && isDue(tab));
  }

  /** The figure with its name, stars and pennant. */
  visiableGeneral(visible: boolean) {
    const { spr_card, box_name, img_fs } = this.view;
    spr_card.visible = box_name.visible = visible;
    img_fs.visible = visible && this._hero?.isGod === 1;
  }

  private _turn() {
    const { tab_btn } = this.view;
    this._hero = model.getGeneralByID(this._hero?.id ?? '') ?? this._hero;
    const { _hero: hero } = this;
    const tab = tab_btn.selectedIndex;
    if (!hero || tab < 0 || !this.isShow) return;
    this._page?.hide();
    const allowed = this._allowedTab(hero, tab);
    if (allowed !== tab) {
      // The new index brings _turn back through selectHandler with the allowed tab, so this pass
      // must end here. LEVEL passes both checks, so the chain ends there at the latest.
      tab_btn.selectedIndex = allowed;
      return;
    }
    this._drawHero(hero);
    const Page = tab === Tabs.RISE && model.recordOf(hero).isOnSoulPath ? GeneralTrainSoul : PAGES[tab];
    this._page = this._pages.get(Page) ?? new Page(this.view);
    this._pages.set(Page, this._page);
    this._lastTab = tab;
    this._page.flushData(hero);
  }

  /** The first tab in place of one that the hero lacks; the last one shown, and a tip, while it is still closed. */
  private _allowedTab(hero: StruckGeneral, tab: number): number {
    if (!hasTab(hero, tab)) return Tabs.LEVEL;
    const isOpen =
      !FUNCTIONS[tab] || UserModel.instance.checkFunctionOpenByName(UIEnum.GENERAL, FUNCTIONS[tab]);
    return isOpen ? tab : this._lastTab;
  }

  private _drawHero(hero: StruckGeneral) {
    const { view } = this;
    const record = model.recordOf(hero);
    // GeneralTrainGod draws its own figures, so the stage is emptied on its tab.
    const isSeen = view.tab_btn.selectedIndex !== Tabs.DEIFY;
    this._card.dataSource = isSeen ? hero : undefined;
    showNamePlate(view, record, hero);
    this.visiableGeneral(isSeen);

    // The tabs that a hero has share the width.
    this._labels[Tabs.RISE] = LanguageManager.getLang(record.isOnSoulPath ? texts.SOUL : texts.STAR);
    // A hero with attack_limit 0 and consume above 0 lacks tab 3 but has tab 4: of five labels
    // count is 5, and the loop below hides tab 3. With consume 0 and attack_limit above 0, count
    // is 4.
    const count = this._labels.findLastIndex((_, tab) => hasTab(hero, tab)) + 1;
    const labels = this._labels.slice(0, count).join();
    if (view.tab_btn.labels !== labels) view.tab_btn.labels = labels;
    for (const [tab, item] of view.tab_btn.items.entries()) item.visible = hasTab(hero, tab);
    this.updateRedDot(UIEnum.GENERAL_TRAIN);
  }

  /** To the next or the previous hero of the lineup, in a circle. */
  private _switchHero(direction: number) {
    const lineup = model.generalArr;
    const index = lineup.findIndex(({ id }) => id === this._hero?.id);
    // Adding the length keeps the remainder from going negative: of 3 heroes, -1 from index 0
    // gives (0 - 1 + 3) % 3 = 2, and +1 from index 2 gives 6 % 3 = 0.
    if (lineup.length > 1) this.flushData(lineup[(index + direction + lineup.length) % lineup.length]);
  }
}

function hasTab(hero: StruckGeneral, tab: number): boolean {
  const { attack_limit, consume } = model.recordOf(hero);
  if (tab === Tabs.APTITUDE) return attack_limit > 0;
  return tab !== Tabs.DEIFY || consume > 0;
}
