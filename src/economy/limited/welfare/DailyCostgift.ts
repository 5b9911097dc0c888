import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { firstAnswers } from '../../../core/net/firstAnswers';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { MoneyUtil } from '../../../core/values/MoneyUtil';
import { costgiftRowUI, costgiftUIUI } from '../../../layouts/activity/costgiftUIUI';
import {
  Activity,
  ActivityList,
  Rqst14301,
  Rqst14316,
  Rqst14317,
  type Rspd14316,
} from '../../../protocol/activities';
import { MoneyTypeEnum } from '../../../protocol/things';
import { ActivityModel } from '../../activity/ActivityModel';
import { spendGifts } from '../../activity/ActivityProxy';
import { type Claim, claimsOf, drawClaim } from '../../activity/claims';
import { showTimeLeft } from '../../activity/showTimeLeft';

const texts = { ENDED: 291, SPENT: 323 };

/** Each has a button of its own in the top bar: that of its function. */
const gifts = [
  { id: Activity.SPEND_GOLD, moneytype: MoneyTypeEnum.GOLD },
  { id: Activity.SPEND_DIAMOND, moneytype: MoneyTypeEnum.DIAMOND },
];

/** Gifts for spending gold, or diamonds, in the mall. */
export class DailyCostgift extends screen(costgiftUIUI) {
  private _gift = gifts[0];
  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(costgiftRowUI, (row, claim: Claim) => {
      drawClaim(row, claim, LanguageManager.getLang(texts.SPENT) + claim.step.lv + this._moneyName);
      this.onTap(row.btn_lq, this.lqHandler, claim.step.id);
    }),
  );

  override show() {
    const { _costId } = ActivityModel.instance;
    const gift = gifts.find(({ id }) => spendGifts[id] === _costId) ?? this._gift;
    if (gift !== this._gift) this._rows.array = [];
    this._gift = gift;
    super.show();
    this.view.lb_hb.text = this.view.lb_hb2.text = this._moneyName;
    firstAnswers.during(this, () => this._ask());
  }

  protected override subscribe() {
    this.hear(EventEnum.COTS_GIFT, this.updateView);
  }

  private get _moneyName(): string {
    return MoneyUtil.moneyName(this._gift.moneytype);
  }

  private _ask() {
    new Rqst14316(this._gift.id).send();
  }

  private updateView({ id, count, list, end_time }: Rspd14316) {
    if (id !== this._gift.id) return;
    if (!list.length) {
      this.hide();
      // The list of what runs takes the button away.
      return new Rqst14301(ActivityList.RUNNING).send();
    }
    const claims = claimsOf(ActivityModel.instance.reward, id, list);
    this.view.lb_jd.text = count;
    this._rows.array = claims;
    if (!showTimeLeft(this.view.lb_time, end_time, { ended: () => this._end() })) this._end();
  }

  private _end() {
    this.view.lb_time.text = LanguageManager.getLang(texts.ENDED);
    this.hide();
  }

  private lqHandler(row: number) {
    new Rqst14317(this._gift.id, row).send();
  }
}
