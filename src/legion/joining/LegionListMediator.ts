/*
 * Lists the legions, narrows them by name and sends applications and withdrawals. model.legionList
 * is the source: a new list comes through updateView, which applies the last search again, while a
 * search filters the list at hand without asking the server. A tap on a row goes to _apply, which
 * acts on the state of that legion and then asks for the list anew, so that the stamps follow.
 */
import { EventEnum } from '../../core/EventEnum';
import { Pager } from '../../core/screens/Pager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { JOIN_ROWS, joinRowUI, leaguelistUIUI } from '../../layouts/league/leaguefoundUI';
import { ApplyCode, ApplyState, Rqst13601, Rqst13602, type StruckLegionList } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';
import { showLegion, tell } from '../showLegion';

const model = LegionModel.instance;

const APPLIED_ENOUGH = 94;
const stamps = {
  OPEN: 'leaguefoundUI/bz1.png',
  PENDING: 'leaguefoundUI/bz2.png',
  FULL: 'leaguefoundUI/bz3.png',
};

function stampOf({ state, menber, lv }: StruckLegionList): string {
  // The first match wins, so a full legion is stamped FULL even if an application is pending
  // there. With a capacity of 20 for its level, the 20th member fills it.
  if (state === ApplyState.CLOSED) return '';
  if (menber >= model.capacity(lv)) return stamps.FULL;
  return state === ApplyState.PENDING ? stamps.PENDING : stamps.OPEN;
}

const JoinRow = rowOf(joinRowUI, (row, legion: StruckLegionList) => {
  showLegion(row, legion);
  row.img_bz.skin = stampOf(legion);
});

/** The legions to apply to: a tap applies, another withdraws. */
export class LegionListMediator extends screen(leaguelistUIUI) {
  private readonly _pages: Pager<StruckLegionList> = new Pager(
    this.view,
    rows(this.view.list_lb, JoinRow, (legion) => this._apply(legion)),
    JOIN_ROWS,
  );
  /** What the shown names hold: the last search. */
  private _sought = '';

  protected override subscribe() {
    // Entering the field wipes its text but not _sought, so the shown list stays until a search is
    // confirmed.
    this.view.input_name.listen('focus', this, this._clear).listen('confirm', this, this._search);
    this.onTap(this.view.btn_ss, this._search);
    this._pages.restart();
    this.hear(EventEnum.LEGION_LIST_UPDATE, this.updateView);
    new Rqst13601().send();
  }

  protected override unSubscribe() {
    this._clear();
    // Forgotten along with the text, so the next opening doesn't filter by a search the field no
    // longer shows.
    this._sought = '';
  }

  updateView() {
    // Applying asks for the list again; keeping the page spares the player a jump away from the
    // row just tapped.
    this._pages.show(this._found, { keepPage: true });
  }

  private get _found() {
    // Finds the text anywhere in the name, and upper and lower case count as different.
    return model.legionList.filter(({ name }) => name.includes(this._sought));
  }

  private _clear() {
    this.view.input_name.text = '';
  }

  private _search() {
    this._sought = this.view.input_name.text.trim();
    this._pages.show(this._found);
  }

  private _apply({ id, state }: StruckLegionList) {
    if (state === ApplyState.CLOSED) return;
    // Counted over the whole list and not just the names found, since the limit holds for the
    // player's applications together.
    const pending = model.legionList.filter((one) => one.state === ApplyState.PENDING);
    // Comes before the limit, so a player who has reached it can still withdraw. With a max of 3
    // and 3 pending, a fourth application is refused.
    if (state === ApplyState.PENDING) new Rqst13602(ApplyCode.WITHDRAW, id).send();
    else if (pending.length >= model.config.max) tell(APPLIED_ENOUGH);
    else new Rqst13602(ApplyCode.APPLY, id).send();
    // One that refuses may be gone.
    new Rqst13601().send();
  }
}
