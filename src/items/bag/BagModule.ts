/*
 * Lists the player's entries of one item type at a time, with the row class of the chosen tab. A
 * change of tab swaps the row class and refills the list, while bag, hero and bond events only
 * refill it. A picker that came by event can narrow the list and give its rows a button that hands
 * the entry back. It stays in a field across hiding and showing, so the order of those steps
 * matters.
 */
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { Handler } from '../../engine/Handler';
import { bagUIUI } from '../../layouts/modules/bagUI/bagUIUI';
import type { StruckGoods } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';
import { GoodsModel } from '../GoodsModel';
import { BagDebrisRender } from './BagDebrisRender';
import { BagEquipRender } from './BagEquipRender';
import { BagGemstoneRender } from './BagGemstoneRender';
import { BagGeneralRender } from './BagGeneralRender';
import { BagGoodsRender } from './BagGoodsRender';
import type { BagLine } from './BagRow';
import type { BagPicker } from './picker';

const model = GoodsModel.install;

/** The row of each tab, and its item type. */
const tabs = [
  BagGeneralRender,
  BagEquipRender,
  BagGoodsRender,
  BagGemstoneRender,
  BagDebrisRender,
  BagDebrisRender,
].map((Row, index) => ({ Row, type: model.getBagType(index + 1) }));

const empty = { HEROES: '没有空闲的英雄，去召唤几位吧', THINGS: '这里还空着' };

/** Everything that the player owns, a tab for each kind. Other features open it to have one entry picked. */
export class BagModule extends screen(bagUIUI) {
  private _picker: BagPicker | undefined;

  constructor() {
    super();
    this.view.list_lb.selectEnable = false;
    this.view.tab_btn.selectedIndex = 0;
    this.view.tab_btn.selectHandler = Handler.create(this, this.onChangeHandler);
    MessageManager.on(EventEnum.BAG_GOODS_JUMP, this, this.onJump);
  }

  override jump(tab: number) {
    // An index without a tab, such as the -1 that `onJump` gets for an unlisted type, leaves the
    // selected tab as it is.
    if (tabs[tab]) this.view.tab_btn.selectedIndex = tab;
    this.show();
  }

  /** Opens as a picker, also when it is open already. */
  onJump(picker: BagPicker) {
    // Hiding comes before the new picker is set, because `unSubscribe` would unlock or drop it.
    this.hide();
    this._picker = picker;
    this.jump(tabs.findIndex(({ type }) => type === picker.type));
  }

  protected override subscribe() {
    if (this._picker?.lasts?.() === false) this._picker = undefined;
    this.view.tab_btn.disabled = !!this._picker?.locked;
    // Money comes far more often.
    for (const event of [
      EventEnum.BAG_GOODS_UPDATE,
      EventEnum.GENERAL_INFO_UPDATE,
      EventEnum.GENERAL_KARMA_UPDATE,
    ])
      this.hear(event, this._fill);
    this.hear(EventEnum.REDDOT_UPDATE, this.updateRedDot);
    this.onChangeHandler();
    this.updateRedDot(UIEnum.BAG);
  }

  protected override unSubscribe() {
    // A picker without `lasts` ends here. One with it is kept as an unlocked copy, so the caller's
    // object stays unchanged and `subscribe` can ask `lasts` again.
    this._picker = this._picker?.lasts && { ...this._picker, locked: false };
  }

  private get _tab() {
    return tabs[this.view.tab_btn.selectedIndex];
  }

  private onChangeHandler() {
    // `jump` sets the tab before it shows the screen; `subscribe` then does this work on opening.
    if (!this.isShow) return;
    this.view.list_lb.clear();
    rows<BagLine>(this.view.list_lb, this._tab.Row);
    this._fill();
  }

  private _fill() {
    const { type } = this._tab;
    // On a tab that isn't the picker's, unless it takes any type, the list has its default mode,
    // no filter and no offer.
    const picker = this._picker?.anyType || this._picker?.type === type ? this._picker : undefined;
    const offer = picker && { label: picker.label, take: (entry: StruckGoods) => this._pick(picker, entry) };
    if (type === GoodsTypeEnum.GENERAL) model.team?.setNeedCurKarmaIdArr();
    this.view.list_lb.emptyText = type === GoodsTypeEnum.GENERAL ? empty.HEROES : empty.THINGS;
    this.view.list_lb.array = model
      .getGoodsByIndex(type, picker?.mode)
      .filter((entry) => picker?.offers?.(entry) ?? true)
      .map((entry): BagLine => ({ entry, offer }));
  }

  private updateRedDot(name: string) {
    if (name !== UIEnum.BAG) return;
    this.view.tab_btn.items.forEach((button, index) => {
      // Dots are kept by item type, which differs from the tab's position for equipment and hero
      // fragments.
      showDot(button, UserModel.instance.getReddotStatusBySub(UIEnum.BAG, tabs[index].type));
    });
  }

  private _pick(picker: BagPicker, entry: StruckGoods) {
    const handOver = (agreed: boolean) => {
      if (!agreed) return;
      // Cleared before hiding, so that `unSubscribe` keeps nothing; `pick` runs last and may open
      // the bag again.
      this._picker = undefined;
      this.hide();
      picker.pick(entry);
    };
    const warning = picker.warning?.(entry);
    if (warning) TipManager.install.showTip(warning, Handler.create(undefined, handOver));
    else handOver(true);
  }
}
