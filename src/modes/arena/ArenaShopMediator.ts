/*
 * Frames the two pages where arena coins are spent and keeps the balance above them up to date.
 * TabPages puts the sale or the exchange into the page area, in the order of the array, while this
 * screen itself only follows the coins.
 */
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { TabPages } from '../../core/screens/TabPages';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { arenashopUIUI } from '../../layouts/copyUI/arenaUI/arenashopUIUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { ArenaExchangeMediator } from './ArenaExchangeMediator';
import { ArenaShopSaleMediator } from './ArenaShopSaleMediator';
import { arenaCoins } from './arenaCoins';

/** Where arena coins are spent: on the shelf, and in the exchange. */
export class ArenaShopMediator extends screen(arenashopUIUI) {
  constructor() {
    super();
    this.name = 'ArenaShopMediator';
    this.view.img_jjb.skin = MoneyEnum.getMoneyIconPath(MoneyTypeEnum.FIGHT);
    new TabPages(this, this.view.tab_btn, [ArenaShopSaleMediator, ArenaExchangeMediator], {
      into: this.view.spr_page,
    });
  }

  protected override subscribe() {
    this.hear(EventEnum.OWNED_UPDATE, this._showCoins);
    // The event tells only of later changes, so the first balance has to be drawn here.
    this._showCoins();
  }

  private _showCoins() {
    this.view.lb_num.text = arenaCoins();
  }
}
