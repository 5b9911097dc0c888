import { EventEnum } from '../core/EventEnum';
import { rowOf, rows } from '../core/screens/rows';
import { screen } from '../core/screens/screen';
import { showBadge } from '../core/screens/show';
import { DateUtils } from '../core/values/DateUtils';
import { Handler } from '../engine/Handler';
import { leaguelogUIUI, type logBadges, logRowUI } from '../layouts/league/leaguelogUIUI';
import {
  HERO_DONATION,
  LogKind,
  PeopleEvent,
  Rqst13618,
  type Rspd13618,
  type StruckLegionLog,
} from '../protocol/legion';
import { LegionModel } from './LegionModel';
import { logLine } from './wording';

/** The kinds of entries on each tab. */
const TABS: number[][] = [[LogKind.PEOPLE], [LogKind.DONATIONS, LogKind.SKILLS], [LogKind.DEPOT]];

function badgeOf(kind: number, type: number): keyof typeof logBadges {
  if (kind === LogKind.DEPOT) return 'allotted';
  if (kind !== LogKind.PEOPLE) return type === HERO_DONATION ? 'hero' : type ? 'money' : 'skill';
  return type === PeopleEvent.APPOINTED ? 'appointed' : type === PeopleEvent.JOINED ? 'joined' : 'left';
}

const LogRow = rowOf(logRowUI, (row, { kind, entry }: { kind: number; entry: StruckLegionLog }) => {
  showBadge(row.box_kind, badgeOf(kind, entry.type));
  row.lb_time.text = DateUtils.dateFormat('Y-M-D  h:m:s:S', entry.time * 1000);
  row.lb_nr.innerHTML = logLine(kind, entry);
});

/** What has happened in the legion. */
export class LegionLogModule extends screen(leaguelogUIUI) {
  private readonly _rows = rows(this.view.list_nr, LogRow);
  /** The last entries of each kind, until the screen hides. */
  private readonly _logs = new Map<number, StruckLegionLog[]>();

  protected override subscribe() {
    this.hear(EventEnum.LEGION_LOG_UPDATE, this.updateView);
    this.view.btn_yq.selectHandler = Handler.create(this, this.onTabChangeHandler);
    this.view.btn_yq.selectedIndex = 0;
  }

  protected override unSubscribe() {
    this.view.btn_yq.selectedIndex = -1;
    this._logs.clear();
  }

  private get _kinds(): number[] {
    return TABS[this.view.btn_yq.selectedIndex] ?? [];
  }

  onTabChangeHandler() {
    this._rows.clear();
    for (const kind of this._kinds) new Rqst13618(LegionModel.instance.id, kind).send();
  }

  updateView({ type, log }: Rspd13618) {
    const kinds = this._kinds;
    if (!kinds.includes(type)) return;
    this._logs.set(type, log);
    const lines = kinds.flatMap((kind) => (this._logs.get(kind) ?? []).map((entry) => ({ kind, entry })));
    this._rows.array = kinds.length > 1 ? lines.sort((a, b) => b.entry.time - a.entry.time) : lines;
  }
}
