/*
 * Shows the arena's shelf with its prices, the cost of restocking it early and the time until it
 * is restocked by itself. Requests go out from here, but replies come back through ArenaModel and
 * UPDATE_COPY_SHOP, on which flushData redraws the list. A tap on a slot opens the purchase dialog
 * as a child screen.
 */
import { midnight } from '../../account/player/days';
import { DAY, HOUR } from '../../basics/seconds';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { countDown } from '../../core/screens/countDown';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showCost } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { shopsaleTileUI, shopsaleUIUI } from '../../layouts/copyUI/arenaUI/arenashopUIUI';
import { Rqst13805, Rqst13806 } from '../../protocol/arena';
import type { StruckShelfList } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';
import { CopyShopModel } from '../copyShop/CopyShopModel';
import { showSlot } from '../copyShop/showSlot';
import { ArenaModel } from './ArenaModel';
import { ArenaShopBuyMediator } from './ArenaShopBuyMediator';

/**
 * The two ids belong to different tables: one goes to showTip, the other to getLang.
 */
const SOLD_OUT = { tip: 17, text: 265 };

/** The arena's shelf: six things that can each be bought once. */
export class ArenaShopSaleMediator extends screen(shopsaleUIUI) {
  private readonly _config = CopyShopModel.instance.configVo;
  private readonly _shelf = rows(
    this.view.list,
    rowOf(shopsaleTileUI, (tile, slot: StruckShelfList) => {
      showSlot(tile, slot, MoneyTypeEnum.FIGHT);
      tile.lb_num2.text = `X${slot.num}`;
      tile.btn_buy.label = slot.state ? LanguageManager.getLang(SOLD_OUT.text) : String(slot.price);
      tile.btn_buy.gray = !!slot.state;
      // A slot that is sold out turns grey but keeps its tap, so that the handler can say why
      // nothing happens.
      this.onTap(tile.btn_buy, this.onBuyHandler, slot);
    }),
  );

  override flushData() {
    this._shelf.array = ArenaModel.instance.shopInfo ?? [];
    showCost(this.view.lb_sl, this._config.cost_money, this._config.refresh_cost);
  }

  protected override subscribe() {
    this.hear(EventEnum.UPDATE_COPY_SHOP, this.flushData);
    this.onTap(this.view.btn_sx, this.onFlushHandler);
    // A purchase names only a slot, which may hold something else by then.
    this.restDuring([Rqst13805, Rqst13806], [this.view.btn_sx, this._shelf]);
    this.updateTime();
    this.keepAsking(this._ask);
  }

  /**
   * Counts down to the next restocking hour, in seconds of server time. If it is 22:00 and the
   * next hour is 9, today's 9:00 has already passed, so a day is added; at 8:00 the same hour is
   * still ahead and is used as it is.
   */
  private updateTime() {
    const now = GameConfig.severTime;
    const hour = this._config.nextHour(DateUtils.getDateByTime(now).getHours());
    const next = midnight(now) + hour * HOUR;
    countDown(this.view.lb_time, next > now ? next : next + DAY, {
      format: () => `${hour}:00`,
      ended: () => this._restocked(),
    });
  }

  /**
   * Runs when the countdown ends: it asks for the new shelf and starts counting towards the
   * following hour.
   */
  private _restocked() {
    this._ask();
    this.updateTime();
  }

  private _ask() {
    new Rqst13805().send();
  }

  private onBuyHandler(slot: StruckShelfList) {
    if (slot.state) return TipManager.install.showTip(SOLD_OUT.tip);
    this.child(ArenaShopBuyMediator).flushData(slot);
  }

  private onFlushHandler() {
    // Restocking is paid in the configured currency, not necessarily in arena coins, so the
    // general money check is used here.
    if (TipManager.checkMoney(this._config.refresh_cost, this._config.cost_money)) new Rqst13806().send();
  }
}
