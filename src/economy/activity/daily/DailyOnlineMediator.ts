import type { Step } from '../../../config/activities';
import { LanguageManager } from '../../../core/data/LanguageManager';
import { EventEnum } from '../../../core/EventEnum';
import { GameConfig } from '../../../core/GameConfig';
import type { Control } from '../../../engine/controls/Control';
import { onlineUIUI } from '../../../layouts/actdailyUI/claimPages';
import { Rqst14304, type Rspd14304 } from '../../../protocol/activities';
import { ClaimPage } from '../ClaimPage';

const texts = { ONLINE: 46, MINUTES: 272, MINUTE: 146, SECOND: 147 };
const word = (text: keyof typeof texts) => LanguageManager.getLang(texts[text]);

const minutes = (seconds: number) => Math.floor(seconds / 60);

/** Rewards for the time played today. The time runs on between replies; a row whose time has come is asked for. */
export class DailyOnlineMediator extends ClaimPage<typeof onlineUIUI> {
  /** The moment from which the seconds played today count, by the server's clock. */
  private _since = 0;
  /** When the next row can be claimed. */
  private _dueAt = Number.POSITIVE_INFINITY;

  constructor(container: Control) {
    super(onlineUIUI, container);
  }

  protected override subscribe() {
    this.hear(EventEnum.ONLINE_INFO, this.updateView);
    this.every(1000, this.onTimer);
  }

  protected request(id: number) {
    return new Rqst14304(id);
  }

  protected caption({ lv }: Step) {
    return word('ONLINE') + minutes(lv) + word('MINUTES');
  }

  protected override note() {
    const played = GameConfig.severTime - this._since;
    return word('ONLINE') + minutes(played) + word('MINUTE') + (played % 60) + word('SECOND');
  }

  private updateView({ time, lists }: Rspd14304) {
    this._since = GameConfig.severTime - time;
    this.showClaims(lists);
    const ahead = this._rows.array.map(({ step }) => step.lv).filter((seconds) => seconds > time);
    this._dueAt = this._since + Math.min(...ahead);
  }

  private onTimer() {
    if (!this.view.onStage) return;
    this._rows.refresh();
    if (GameConfig.severTime < this._dueAt) return;
    this._dueAt = Number.POSITIVE_INFINITY;
    this.ask();
  }
}
