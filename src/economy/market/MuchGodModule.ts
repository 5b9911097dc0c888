import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { screen } from '../../core/screens/screen';
import { TabPages } from '../../core/screens/TabPages';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { MoneyUtil } from '../../core/values/MoneyUtil';
import { publicUIUI } from '../../layouts/modules/muchgodUI/publicUIUI';
import { MoneyTypeEnum } from '../../protocol/things';
import { GodHotSaleMediator } from './GodHotSaleMediator';
import { GodRecycleMediator } from './GodRecycleMediator';
import { GodSaleItemMediator } from './GodSaleItemMediator';
import { Desk, MuchGodModel } from './MuchGodModel';

const RECYCLING_TAB = 2;

const model = MuchGodModel.instance;

/** The market: two shops and recycling, under the purse of the coin that the page deals in. */
export class MuchGodModule extends screen(publicUIUI) {
  constructor() {
    super();
    // The first page names its coin before `subscribe` runs.
    MessageManager.on(EventEnum.UPDATE_GOD_MONEY, this, this.updateMoneyInfo);
    new TabPages(this, this.view.tab_btn1, [GodHotSaleMediator, GodSaleItemMediator, GodRecycleMediator]);
    this.onTap(this.view.btn_jh, this.jump, RECYCLING_TAB);
  }

  protected override subscribe() {
    this.hear(EventEnum.OWNED_UPDATE, this.updateMoney);
  }

  /** Recycling opens on the desk of the shop that was shown before it. */
  override jump(tab: number) {
    this.show();
    this.view.tab_btn1.selectedIndex = tab;
  }

  private updateMoneyInfo(desk: number) {
    model.rebackType = desk;
    this.updateMoney();
  }

  private updateMoney() {
    const { img_hb, lb_hb, lb_num, btn_jh, tab_btn1 } = this.view;
    const coin = model.rebackType === Desk.HEROES ? MoneyTypeEnum.GENERAL : MoneyTypeEnum.EQUIP;
    img_hb.skin = MoneyEnum.getMoneyIconPath(coin);
    lb_hb.text = MoneyEnum.getNameByType(coin);
    lb_num.text = MoneyUtil.formatNum(MoneyUtil.getMoneytype(MoneyEnum.getMoneyID(coin)));
    btn_jh.visible = tab_btn1.selectedIndex !== RECYCLING_TAB;
  }
}
