import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { TabPages } from '../../core/screens/TabPages';
import { logmainUI } from '../../layouts/copyUI/kffightUI/log';
import type { Rspd14612 } from '../../protocol/battlefield';
import { RunningLogExplain, RunningLogLog, RunningLogRank } from './logPages';

/** The battlefield's log: the day's ranking, the player's own record, and the rules. */
export class RunningLogMediator extends screen(logmainUI) {
  private readonly _pages = new TabPages(
    this,
    this.view.tab_tab,
    [RunningLogRank, RunningLogLog, RunningLogExplain],
    {
      into: this.view.spr_page,
    },
  );
  /** The last reply that knew the player's place. */
  private _kept: Rspd14612 | undefined;

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_RANKLOG_UPDATE, this._keep);
  }

  private _keep(rspd: Rspd14612) {
    if (!this._kept || rspd.self_rank) this._kept = rspd;
    this._pages.current?.flushData(this._kept);
  }
}
