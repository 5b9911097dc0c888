/*
 * Shows the log of the player's arena fights as rows. Opening the screen asks the server for the
 * log, the proxy puts the reply into ArenaModel, and the event makes flushData fill the list.
 * Closing it drops the log again.
 */
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { arenareportRowUI, arenareportUIUI } from '../../layouts/copyUI/arenaUI/arenareportUIUI';
import { ArenaResult, Rqst13802, type StruckWarfareLog } from '../../protocol/arena';
import { fightLine } from '../../social/fightLine';
import { ArenaModel } from './ArenaModel';

const UNCHANGED = 264;
/** The words for month, day, hour and minute. */
const UNITS = [144, 145, 185, 146];

const model = ArenaModel.instance;

/**
 * Four results fill a row: WON and OUSTED change the rank, LOST and HELD leave it alone.
 */
const RecordRow = rowOf(
  arenareportRowUI,
  (row, { time, nickname, result, changge_rank, new_rank }: StruckWarfareLog) => {
    const [month, day, hour, minute] = UNITS.map((id) => LanguageManager.getLang(id));
    const rose = result === ArenaResult.WON;
    const fell = result === ArenaResult.OUSTED;
    // The record's time is in seconds and the formatter is given milliseconds; the translated
    // words stand inside the pattern.
    row.lb_time.text = DateUtils.dateFormat(`M${month}D${day}h${hour}m${minute}`, time * 1000);
    row.lb_event.text = fightLine(nickname, rose || result === ArenaResult.LOST, rose || fell);
    // Winning and rising differ: HELD shows the win picture together with the unchanged mark, LOST
    // the fail picture with that same mark.
    row.img_win.visible = rose || result === ArenaResult.HELD;
    row.img_fail.visible = !row.img_win.visible;
    row.img_up.visible = rose;
    row.img_down.visible = fell;
    row.img_ping.visible = !rose && !fell;
    row.lb_zxpm.text = new_rank;
    row.lb_pmbh.text = rose || fell ? changge_rank : LanguageManager.getLang(UNCHANGED);
  },
);

/** The player's last fights in the arena, the newest first. */
export class ArenaRecordMediator extends screen(arenareportUIUI) {
  private readonly _lines = rows(this.view.list, RecordRow);

  constructor() {
    super();
    this.name = 'ArenaRecordMediator';
  }

  override flushData() {
    // Sorts the model's own array in place, so times 100 and 200 come out as 200, 100. Without a
    // log the list is empty.
    this._lines.array = model.records?.sort((a, b) => b.time - a.time) ?? [];
  }

  protected override subscribe() {
    this.hear(EventEnum.ARENA_RECORD_INFO, this.flushData);
    new Rqst13802().send();
  }

  protected override unSubscribe() {
    // Without this, the next opening could show the old log until the new reply is there.
    model.records = undefined;
  }
}
