/*
 * Runs the soul equipment screen: a row of beasts, the wearer of the selected one, and one page at
 * a time. Selecting a beast draws the header at once and asks the server for details; their
 * arrival makes _choosePage bring up the page of the current tab, or the activation page for a
 * beast not yet activated. The selection lives in the model, where the pages read it. The last
 * details are kept here, so a change of tab needs no new request.
 */
import { UserModel } from '../../account/player/UserModel';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { PartBase } from '../../core/effects/PartBase';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { Handler } from '../../engine/Handler';
import { GeneralModel } from '../../heroes/GeneralModel';
import { pickFromBag } from '../../items/bag/picker';
import { ListMode } from '../../items/goodsLists';
import { soulmainUIUI } from '../../layouts/modules/soulUI/soulUI';
import {
  BEASTS,
  Dress,
  Rqst12700,
  Rqst12703,
  Rqst12704,
  type Rspd12700,
  type Rspd12701,
} from '../../protocol/soulEquip';
import { GoodsTypeEnum } from '../../protocol/things';
import { BeastRow } from './BeastRow';
import { SoulEquipActiveMediator } from './SoulEquipActiveMediator';
import { NOT_ACTIVATED, SoulEquipLevelMediator } from './SoulEquipLevelMediator';
import { SoulEquipMediator } from './SoulEquipMediator';
import { SoulEquipModel, SoulTab } from './SoulEquipModel';
import { SoulEquipNatureMediator } from './SoulEquipNatureMediator';

const WEAR_TEXT = 176;
/**
 * The values index both _makers and _panel, and the tab's index is used as one of them, so all
 * these orders must agree.
 */
const Page = { PREVIEW: 0, LEVEL: 1, REFINING: 2, ACTIVATION: 3 } as const;

const model = SoulEquipModel.install;
const isDue = (tab: number) => UserModel.instance.getReddotStatusBySub(UIEnum.SOULEQUIP, tab);

/** A beast with its wearer, above the page that the server's details of it bring up. */
export class SoulEquipModule extends screen(soulmainUIUI) {
  private readonly _row = new BeastRow(this.view.list_qh, this.view, (beast) => this._select(beast));
  /**
   * Listed in the order of Page. A page is built when it is first needed and then kept in _panel,
   * which has gaps until then.
   */
  private readonly _makers: (() => UIBase)[] = [
    () => new SoulEquipMediator(this.view),
    () => new SoulEquipLevelMediator(this.view),
    () => new SoulEquipNatureMediator(this.view, this),
    () => new SoulEquipActiveMediator(this.view),
  ];
  private readonly _panel: UIBase[] = [];
  private _cur: UIBase | undefined;
  /** The last details that came. */
  private _rqst: Rspd12700 | undefined;
  private _soulEffect: PartBase | undefined;

  constructor() {
    super();
    this.view.tab_btn.selectHandler = Handler.create(this, this._choosePage);
    this.onTap(this.view.img_general, this._changeWearer);
  }

  /** The way back from the refining page leads to the first beast. */
  onClose() {
    // The refining page must be hidden before the request in _select is answered, because
    // _takeDetails ignores answers while it is shown.
    this._leavePage();
    this.view.tab_btn.selectedIndex = Page.PREVIEW;
    this._select(BEASTS[0]);
  }

  protected override subscribe() {
    this.hear(EventEnum.SOULEQUIP_INFO_UPDATE, this._drawHeader);
    this.hear(EventEnum.SOULEQUIP_ONE_UPDATE, this._takeDetails);
    this.hear(EventEnum.SOULEQUIP_LEVEL_UPDATE, this._keepExperience);
    this.hear(EventEnum.SOULEQUIP_ACTIVE_UPDATE, this._afterActivation);
    this.hear(EventEnum.REDDOT_UPDATE, this._drawDots);
    new Rqst12704().send();
    this.view.tab_btn.selectedIndex = Page.PREVIEW;
    // Opens at the next beast to activate if its red dot is lit. Without the dot, or with no beast
    // left to activate, it opens at the first.
    this._select((isDue(SoulTab.ACTIVATE) && model.nextBeast) || BEASTS[0]);
  }

  protected override unSubscribe() {
    this._leavePage();
    this._soulEffect?.recovery();
    // Forgotten as well as given back, so that the next _select creates a new effect instead of
    // loading into the old one.
    this._soulEffect = undefined;
  }

  private _select(beast: number) {
    // Set before the drawing and the request, since the header, the dots and the check on the
    // answer all go by it.
    model.selectID = beast;
    this._soulEffect ??= this.view.img_qh.addChild(PartBase.create());
    this._soulEffect.loadAction(model.config.getEffect(beast));
    this._drawHeader();
    this._drawDots();
    // The current page is left as it is until this is answered; _takeDetails then changes it.
    new Rqst12700(beast).send();
  }

  /** A beast was activated, or one without activation was chosen on the refining page. */
  private _afterActivation() {
    // The details in hand may date from before the activation, so no page is shown until new ones
    // come.
    this._leavePage();
    this._select(model.selectID);
  }

  /** The refining page asks for details itself, and would be opened again by each answer. */
  private _takeDetails(reply: Rspd12700) {
    if (this._panel[Page.REFINING]?.isShow || reply.type !== model.selectID) return;
    this._rqst = reply;
    this._choosePage();
  }

  private _keepExperience({ type, exp }: Rspd12701) {
    // Melting changes the experience without new details. If it were not copied here, coming back
    // to the level page from another tab would show the old amount.
    if (this._rqst?.type === type) this._rqst.exp = exp;
  }

  private _choosePage() {
    // Those of the beast that was just chosen are still on their way, and bring up the page.
    if (this._rqst?.type !== model.selectID) return;
    // The activation page wins over the selected tab, which keeps its index and counts again once
    // the beast is activated.
    const index = model.getInfoByID(model.selectID) ? this.view.tab_btn.selectedIndex : Page.ACTIVATION;
    // The current page is hidden even if it is the one to be filled next; each page shows itself
    // in its flushData.
    this._cur?.hide();
    this._panel[index] ??= this._makers[index]();
    this._cur = this._panel[index];
    this._cur.flushData(this._rqst);
  }

  private _leavePage() {
    this._cur?.hide();
    // Without details _choosePage returns early, so a change of tab brings up nothing until the
    // next answer.
    this._rqst = undefined;
  }

  private _drawHeader() {
    const { view } = this;
    const beast = model.selectID;
    const wearer = GeneralModel.instance.baseVos.get(model.wearerOf(beast)?.goods_id ?? 0);
    this._row.show(beast);
    view.lb_qhmc.text = model.getTitle(beast);
    view.lb_name.text = wearer?.name ?? '';
    view.img_head.skin = wearer?.skin ?? '';
    view.box_general.visible = !!model.getInfoByID(beast);
    view.img_general.gray = !view.box_general.visible;
    // The dot marks a beast that is activated but has no wearer.
    showDot(view.img_general, view.box_general.visible && !wearer);
  }

  private _drawDots() {
    const { items } = this.view.tab_btn;
    showDot(items[Page.LEVEL], isDue(SoulTab.level(model.selectID)));
    showDot(items[Page.REFINING], isDue(SoulTab.REFINE));
  }

  private _changeWearer() {
    const beast = model.selectID;
    const wearer = model.wearerOf(beast);
    if (!model.getInfoByID(beast)) return TipManager.install.showTip(NOT_ACTIVATED);
    // A worn beast is taken off at once; the bag is opened only for one that is free, so changing
    // the wearer takes two taps.
    if (wearer) return new Rqst12703(beast, Dress.OFF, wearer.id).send();
    pickFromBag({
      type: GoodsTypeEnum.GENERAL,
      mode: ListMode.WEAR,
      locked: true,
      label: LanguageManager.getLang(WEAR_TEXT),
      // Heroes who already wear one of the beasts are left out.
      offers: ({ id }) => !BEASTS.some((other) => model.wearerOf(other)?.id === id),
      pick: ({ id }) => new Rqst12703(beast, Dress.ON, id).send(),
    });
  }
}
