/*
 * Shows two lists on one screen, switched by tabs: opponents to fight back against, and the log of
 * fights. A tab change empties both lists and asks the server for the one now visible. Both
 * replies come back through one notification, and update tells them apart by their class. Opening
 * the screen selects the revenge tab, which sends the first request.
 */
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showBadge } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { StringUtils } from '../../core/values/StringUtils';
import { Handler } from '../../engine/Handler';
import {
  fightsoulLogRowUI,
  fightsoullogUIUI,
  fightsoulRevengeUI,
} from '../../layouts/copyUI/fightsoulUI/fightsoullogUIUI';
import {
  Rqst14403,
  Rqst14406,
  Rqst14407,
  type Rspd14403,
  Rspd14406,
  type StruckFightSoulReport,
  type StruckFigthSoulEnemy,
} from '../../protocol/fightSoul';
import { fightLine } from '../../social/fightLine';
import { FightSoulModel } from './FightSoulModel';
import { showCups, showOpponent } from './showSoul';

const Tabs = { REVENGE: 0, LOG: 1 };

const model = FightSoulModel.install;

/**
 * State 0 with a win shows 'won', and so does another state without a win; when just one of the
 * two holds, the badge says 'lost'.
 */
const LogRow = rowOf(fightsoulLogRowUI, (row, { nickname, state, win, time }: StruckFightSoulReport) => {
  // `win` is said of whoever attacked.
  showBadge(row.box_kind, (state === 0) === (win !== 0) ? 'won' : 'lost');
  row.lb_time.text = DateUtils.dateFormat('Y-M-D  h:m', time * 1000);
  row.lb_nr.text = fightLine(nickname, state === 0, win !== 0);
});

/** Those who have beaten the player in the hall, to be challenged back, and the log of the last fights. */
export class FightSoulLogMediator extends screen(fightsoullogUIUI) {
  private readonly _log = rows(this.view.list_nr, LogRow);
  private readonly _enemies = rows(
    this.view.list_a,
    rowOf(fightsoulRevengeUI, (cell, enemy: StruckFigthSoulEnemy) => {
      showOpponent(cell, enemy);
      // Replaces the plain number that showOpponent has just written into the same label, so it
      // has to come second.
      cell.fc_num.text = StringUtils.getNumberLabel(enemy.power);
      this.onTap(cell.btn_fc, this.onAttackHandler, enemy.pos);
    }),
  );

  constructor() {
    super();
    this.view.lb_detail.text = model.configVos.des_log;
    this.view.tab_a.selectHandler = Handler.create(this, this.onTabChangeHandler);
  }

  protected override subscribe() {
    this.hear(EventEnum.FIGHTSOUL_LOG_UPDATE, this.update);
    this.view.tab_a.selectedIndex = Tabs.REVENGE;
  }

  protected override unSubscribe() {
    // Deselecting lets the next opening change the index from -1 to 0, so the list is asked for
    // afresh; the handler ignores the -1 itself.
    this.view.tab_a.selectedIndex = -1;
  }

  private onTabChangeHandler(tab: number) {
    if (tab < 0) return;
    this._enemies.visible = tab === Tabs.REVENGE;
    this._log.visible = tab === Tabs.LOG;
    // Old rows would otherwise stay in view until the reply is there.
    for (const list of [this._enemies, this._log]) list.clear();
    (tab === Tabs.REVENGE ? new Rqst14406() : new Rqst14403()).send();
  }

  private update(reply: Rspd14403 | Rspd14406) {
    showCups(this.view.list_wd, model.rspd?.soul_count ?? 0);
    if (reply instanceof Rspd14406) this._enemies.array = reply.list;
    else this._log.array = reply.list;
  }

  private onAttackHandler(pos: number) {
    // Just a known count of 0 stops the attack; as long as the hall isn't loaded, the request goes
    // out.
    if (model.rspd?.count === 0) return TipManager.install.showTip(sharedTips.NO_CHALLENGE_LEFT);
    new Rqst14407(pos).send();
    this.hide();
  }
}
