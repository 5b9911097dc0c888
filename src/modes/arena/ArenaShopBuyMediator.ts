/*
 * Confirms the purchase of one slot. The shelf's screen hands the slot to flushData, which draws
 * the offer and opens the dialog; a tap on the button checks the coins and sends the purchase.
 * Whenever the shelf changes meanwhile, the slot is looked up again and the dialog closes if it
 * has gone.
 */
import { EventEnum } from '../../core/EventEnum';
import { follow } from '../../core/screens/follow';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { showOffer } from '../../economy/mall/offer';
import { GoodsModel } from '../../items/GoodsModel';
import { arenabuyUIUI } from '../../layouts/copyUI/arenaUI/arenashopUIUI';
import { Rqst13805, Rqst13806, Rqst13807 } from '../../protocol/arena';
import type { StruckShelfList } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';
import { ArenaModel } from './ArenaModel';
import { checkArenaCoins } from './arenaCoins';

/** Asks before a slot of the arena's shelf is bought. */
export class ArenaShopBuyMediator extends screen(arenabuyUIUI) {
  private _slot: StruckShelfList | undefined;

  constructor() {
    super();
    this.name = 'ArenaShopBuyMediator';
  }

  protected override subscribe() {
    // Both requests bring a new shelf, so buying rests while either is under way.
    this.restDuring([Rqst13805, Rqst13806], [this.view.btn_qrgm]);
    this.hear(EventEnum.UPDATE_COPY_SHOP, this._restocked);
  }

  override flushData(slot: StruckShelfList) {
    const { view } = this;
    this._slot = slot;
    const offer = { item_id: slot.id, GoodsType: slot.type, bindleCount: slot.num };
    const record = showOffer(view.spr_item, view.lb_name, offer);
    follow(view.lb_yysl, () => {
      view.lb_yysl.text = record ? GoodsModel.install.getOwned(record) : 0;
    });
    view.lb_xgsl.text = slot.num;
    showCost(view.lb_zj, MoneyTypeEnum.FIGHT, slot.price);
    this.onTap(view.btn_qrgm, this.onBuyHandler, slot);
    this.show();
  }

  /** What the player was asked about may no longer be on the shelf. */
  private _restocked() {
    // The place alone is not enough: if place 3 held item 10 and now holds item 20, the purchase
    // would get something the player never saw.
    const isThere = ({ local, id }: StruckShelfList) => local === this._slot?.local && id === this._slot.id;
    if (!ArenaModel.instance.shopInfo?.some(isThere)) this.hide();
  }

  private onBuyHandler({ price, local }: StruckShelfList) {
    // The check itself tells the player what is short, and the dialog stays open.
    if (!checkArenaCoins(price)) return;
    new Rqst13807(local).send();
    this.hide();
  }
}
