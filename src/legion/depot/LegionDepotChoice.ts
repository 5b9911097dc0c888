/*
 * Lists the legion's members beside one depot entry and sends that entry to the member whose
 * button is tapped. flushData notes the entry and its count, and the roster, asked for in
 * subscribe, fills the rows when it comes. The tap joins the two: the player's id from the row,
 * the rest from the noted entry.
 */
import { EventEnum } from '../../core/EventEnum';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showOffer } from '../../economy/mall/offer';
import type { Control } from '../../engine/controls/Control';
import type { Label } from '../../engine/controls/Label';
import { choicememberUIUI, receiverRowUI } from '../../layouts/league/leaguedepotUI';
import { Roster, Rqst13609, type StruckMemberList } from '../../protocol/legion';
import { LegionModel } from '../LegionModel';
import { LegionProxy } from '../LegionProxy';
import { showMember } from '../showLegion';

/** A thing's cell and name, without a count. */
export const showEntry = (holder: Control, name: Label, { type, id }: { type: number; id: number }) =>
  showOffer(holder, name, { item_id: id, GoodsType: type, bindleCount: 1 });

/** Chooses the member who gets something of the depot. */
export class LegionDepotChoice extends screen(choicememberUIUI) {
  private readonly _rows = rows(
    this.view.list_lb,
    rowOf(receiverRowUI, (row, member: StruckMemberList) => {
      showMember(row, member);
      row.lb_name1.text = member.name;
      // The member travels as the handler's argument, so allotHandler needs no lookup by row.
      this.onTap(row.btn_fp, this.allotHandler, member);
    }),
  );
  private _data = { id: 0, type: 0, num: 0 };

  constructor() {
    super();
    this.name = 'LegionDepotChoice';
  }

  override flushData(id: number, type: number, num: number) {
    // Kept for allotHandler, which runs later and gets nothing but the member.
    this._data = { id, type, num };
    showEntry(this.view.spr_item, this.view.lb_name, this._data);
    this.view.lb_sl.text = num;
    this.show();
  }

  protected override subscribe() {
    // Listening starts before asking, so the answer can't come unheard.
    this.hear(EventEnum.LEGION_MEMBER_UPDATE, this.updateView);
    LegionProxy.install.askRoster(Roster.MEMBERS);
  }

  updateView(code: number) {
    // The event carries the code of the roster that changed, and others are passed over. A model
    // without members gives an empty list.
    if (code === Roster.MEMBERS) this._rows.array = LegionModel.instance.member?.list ?? [];
  }

  allotHandler({ player_id }: StruckMemberList) {
    // The type serves to draw the entry; the request does without it.
    new Rqst13609(player_id, this._data.id, this._data.num).send();
    this.hide();
  }
}
