/** The three pages of the battlefield's log. */
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showBadge, showRank } from '../../core/screens/show';
import {
  logdetailUI,
  logfightRowUI,
  logfightUI,
  logrankRowUI,
  logrankUI,
  RANKED,
  ruleRowUI,
} from '../../layouts/copyUI/kffightUI/log';
import {
  LogLine,
  LogPage,
  Rqst14612,
  type Rspd14612,
  type StruckEscapeBattleRank,
} from '../../protocol/battlefield';
import { RunningModel } from './RunningModel';
import { placeWords, recordWords } from './words';

const RECORDED = 20;

const VictorRow = rowOf(logrankRowUI, (row, { rank, nickname, num }: StruckEscapeBattleRank) => {
  showRank(row.lb_mc, rank);
  row.lb_name.text = nickname;
  row.lb_num.text = num;
});

const RecordCell = rowOf(logfightRowUI, (cell, line: StruckEscapeBattleRank) => {
  showBadge(cell.box_kind, line.type !== LogLine.DUEL ? 'boss' : line.rank === 1 ? 'won' : 'lost');
  cell.lb_a.text = recordWords(line);
});

const RuleRow = rowOf(ruleRowUI, (row, sentence: string, index) => {
  row.lb_no.text = index + 1;
  row.lb_detail.text = sentence;
});

export class RunningLogRank extends screen(logrankUI) {
  private readonly _rows = rows(this.view.list_a, VictorRow);

  protected override subscribe() {
    this.hear(EventEnum.RUNNING_RANKLOG_UPDATE, this.updateView);
    new Rqst14612(LogPage.RANKING).sendCross();
  }

  private updateView({ type, list, self_rank, self_kill }: Rspd14612) {
    if (type === LogPage.RANKING) this._rows.array = list.slice(0, RANKED);
    this.view.lb_rank.text = placeWords(self_rank);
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
    this.view.lb_rank.text = placeWords(self_rank);
    this.view.rank_kill.text = self_kill;
  }

  private updateView({ type, list }: Rspd14612) {
    if (type === LogPage.RECORD) this._rows.array = list.slice(0, RECORDED);
  }
}

export class RunningLogExplain extends screen(logdetailUI) {
  private readonly _rows = rows(this.view.list_detail, RuleRow);

  protected override subscribe() {
    this._rows.array = RunningModel.instance.configVo.explain.match(/[^。；\s][^。；\n]*[。；]?/g) ?? [];
  }
}
