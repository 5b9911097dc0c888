import { DateUtils } from '../../../core/values/DateUtils';
import { fivefestivalUIUI } from '../../../layouts/activity/exchangeUI';
import { Activity } from '../../../protocol/activities';
import { ExchangePopup } from './ExchangePopup';

/** The festival, which takes what its dumplings are made of. */
export class SacrificeMediator extends ExchangePopup {
  private readonly _plainText = this.view.lb_fs.text;

  constructor() {
    super(fivefestivalUIUI, Activity.SACRIFICE);
  }

  /** The banner names the last day: the festival ends at the midnight after it. */
  protected override showEnd(end: number) {
    super.showEnd(end);
    const last = DateUtils.getDateByTime(end - 1);
    const date = `${last.getMonth() + 1}月${last.getDate()}日`;
    this.view.lb_fs.text = end ? `端午祭活动部分奖励兑换\n延长至${date}，请及时兑换！` : this._plainText;
  }
}
