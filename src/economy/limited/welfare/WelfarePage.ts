import type { Step } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import type { Entry } from '../../../formats/layout';
import { Rqst14316, Rqst14317, type Rspd14316, type Rspd14317 } from '../../../protocol/activities';
import { ClaimPage } from '../../activity/ClaimPage';

const TOPPED_UP = 297;

/** The steps of a figure that the server counts: unless the page says otherwise, yuan topped up. */
export abstract class WelfarePage<E extends Entry> extends ClaimPage<E> {
  /** The figure of the last reply. */
  protected _pay = 0;

  protected override subscribe() {
    this.hear(EventEnum.DAYRECHARGE_INFO, this.updateView);
    this.hear(EventEnum.RECHARGE_RESULT, this.resultHandler);
  }

  protected request(id: number) {
    return id ? new Rqst14317(this._type, id) : new Rqst14316(this._type);
  }

  protected caption({ lv }: Step) {
    return LanguageManager.getLang(TOPPED_UP, lv);
  }

  protected abstract drawBanner(rspd: Rspd14316): void;

  private updateView(rspd: Rspd14316) {
    if (rspd.id !== this._type) return;
    this._pay = rspd.count;
    this.showClaims(rspd.list);
    this.drawBanner(rspd);
  }

  private resultHandler({ id }: Rspd14317) {
    if (id === this._type) this.ask();
  }
}
