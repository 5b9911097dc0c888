/** The three pages of the battlefield's log. */
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showRank } from '../../core/screens/show';
import {
  logdetailUI,
  logfightRowUI,
  logfightUI,
  logrankRowUI,
  logrankUI,
} from '../../layouts/copyUI/kffightUI/log';
import { LogPage, Rqst14612, type Rspd14612 } from '../../protocol/battlefield';
import type { StruckEscapeBattleRank } from '../../protocol/records';
import { RunningModel } from './RunningModel';
import { recordWords } from './words';

const RANKED = 10;
const RECORDED = 20;

const VictorRow = rowOf(logrankRowUI, (row, { rank, nickname, num }: StruckEscapeBattleRank) => {
  showRank(row.lb_mc, rank);
  row.lb_name.text = nickname;
  row.lb_num.text = num;
});

const RecordCell = rowOf(logfightRowUI, (cell, line: StruckEscapeBattleRank) => {
  cell.lb_a.text = recordWords(line);
});

export class RunningLogRank extends screen(logrankUI) {
  private readonly _rows = rows(this.view.list_a, VictorRow);

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_RANKLOG_UPDATE, this.updateView);
    new Rqst14612(LogPage.RANKING).sendCross();
  }

  private updateView({ type, list, self_rank, self_kill }: Rspd14612) {
    if (type === LogPage.RANKING) this._rows.array = list.slice(0, RANKED);
    this.view.lb_rank.text = self_rank;
    this.view.rank_kill.text = self_kill;
  }
}

export class RunningLogLog extends screen(logfightUI) {
  private readonly _rows = rows(this.view.list_a, RecordCell);

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_RANKLOG_UPDATE, this.updateView);
    new Rqst14612(LogPage.RECORD).sendCross();
  }

  override flushData({ self_rank, self_kill }: Rspd14612) {
    this.view.lb_rank.text = self_rank;
    this.view.rank_kill.text = self_kill;
  }

  private updateView({ type, list }: Rspd14612) {
    if (type === LogPage.RECORD) this._rows.array = list.slice(0, RECORDED);
  }
}

export class RunningLogExplain extends screen(logdetailUI) {
  protected override subscribe() {
    // A sentence a line.
    this.view.lb_detail.text = RunningModel.instance.configVo.explain.replace(/。(?!$)/g, '。\n');
  }
}
