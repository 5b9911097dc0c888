import { UserModel } from '../../../account/player/UserModel';
import type { Open_otherrewardVo } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import { showClaim } from '../../../core/screens/show';
import type { Control } from '../../../engine/controls/Control';
import { GoodsSmallRender } from '../../../items/cells/forms';
import { showGoods } from '../../../items/cells/strip';
import { rushRowUI, timelevelUIUI } from '../../../layouts/actlimitUI/openingPages';
import { INFO } from '../../../protocol/activities';
import { Opening, Rqst14321, type Rspd14321 } from '../../../protocol/opening';
import { ActivityModel } from '../../activity/ActivityModel';
import { ActivityPage } from '../../activity/ActivityPage';
import { showTimeLeft } from '../../activity/showTimeLeft';

const texts = { CLAIM: 183, AT_LEVEL: 285 };

interface Goal {
  vo: Open_otherrewardVo;
  closes: number;
}

/** The level rush: a prize for each level that is reached before its own deadline. */
export class DailyTimelevelMediator extends ActivityPage<typeof timelevelUIUI> {
  private readonly _rows = rows(
    this.view.list_a,
    rowOf(rushRowUI, (row, { vo, closes }: Goal) => {
      row.lb_bt.text = LanguageManager.getLang(texts.AT_LEVEL, vo.rank);
      showTimeLeft(row.lb_limit, closes, { past: 'zeros' });
      showGoods(row.list_icon, vo.reward, { form: GoodsSmallRender });
      row.btn_buy.label = LanguageManager.getLang(texts.CLAIM);
      showClaim(row.btn_buy, UserModel.instance.level >= vo.rank ? 'ready' : 'notYet');
      this.onTap(row.btn_buy, this._send, vo.service_id);
    }),
  );

  constructor(container: Control) {
    super(timelevelUIUI, container);
  }

  protected override subscribe() {
    this.hear(EventEnum.LEVELING_INFO, this.updateView);
    this.hear(EventEnum.UPDATE_LV, this._redraw);
  }

  protected ask() {
    this._send(INFO);
  }

  private _send(code: number) {
    new Rqst14321(code).send();
  }

  private _redraw() {
    this._rows.refresh();
  }

  private updateView({ list, end_time }: Rspd14321) {
    this.setDot(list.some(({ id }) => id > 0));
    this._rows.array = list.flatMap(({ type, time }) => {
      const vo = ActivityModel.instance.open_otherReward.get(`${Opening.LEVEL_RUSH}_${type}`);
      return vo ? { vo, closes: time } : [];
    });
    showTimeLeft(this.view.lb_time, end_time);
  }
}
