/*
 * Collects three ticks, hands them on with GENERAL_ATTR_AUTO_UPDATE and closes. It sends no
 * request itself: GeneralTrainAttr hears the event and starts auto refining with the options.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { follow } from '../../core/screens/follow';
import { screen } from '../../core/screens/screen';
import { GeneralModel } from '../../heroes/GeneralModel';
import { GoodsModel } from '../../items/GoodsModel';
import { GoodsTool } from '../../items/GoodsTool';
import { automaticUIUI } from '../../layouts/generalUI/growupUI/popups';
import { StruckIdList } from '../../protocol/records';
import { GoodsTypeEnum } from '../../protocol/things';

declare module '../../core/EventEnum' {
  interface EventArgs {
    /** The player starts auto refining. */
    GENERAL_ATTR_AUTO_UPDATE: [options: StruckIdList[]];
  }
}

/** Before auto refining the player ticks the aptitudes that must not get worse. The ticks stay for the next time. */
export class GeneralTrainAttrCheck extends screen(automaticUIUI) {
  protected override subscribe() {
    const { scrutiny_id1 } = GeneralModel.instance.config;
    this.view.img_icon3.skin = GoodsTool.getGoodsIconPath([GoodsTypeEnum.ITEM, scrutiny_id1]);
    follow(this.view.lb_sl3, () => {
      this.view.lb_sl3.text = GoodsModel.install.getGoodsCount(scrutiny_id1);
    });
    this.onTap(this.view.btn_qd, this._start);
  }

  private _start() {
    const { btn_gj, btn_fy, btn_sm } = this.view;
    // Three entries in the order of the buttons, with 0 for one not ticked: ticking the first and
    // the third gives ids 1, 0, 3.
    const options = [btn_gj, btn_fy, btn_sm].map(
      ({ selected }, index) => new StruckIdList({ id: selected ? index + 1 : 0 }),
    );
    // The outer array is the list of arguments, and options is the single one in it.
    MessageManager.event(EventEnum.GENERAL_ATTR_AUTO_UPDATE, [options]);
    this.hide();
  }
}
