/*
 * Offers the flags and totems in two lists and reports the chosen pair after a pick, with no
 * button to confirm it. flushData fills the lists and marks the present pair; _picked sends the
 * new one by event, which LegionCreateMediator hears and draws.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { Handler } from '../../engine/Handler';
import { flagCellUI, leagueIocnUIUI, totemCellUI } from '../../layouts/league/leaguefoundUI';
import { flagSkin, totemSkin } from '../../layouts/league/parts';
import { EMBLEMS } from '../../protocol/legion';

/**
 * Merges the event into the shared interface, so the compiler holds sender and listener to the
 * same order, flag before totem.
 */
declare module '../../core/EventEnum' {
  interface EventArgs {
    LEGION_ICON_UPDATE: [flag: number, totem: number];
  }
}

const FlagCell = rowOf(flagCellUI, (cell, flag: number) => {
  cell.img_qz.skin = flagSkin(flag);
});
const TotemCell = rowOf(totemCellUI, (cell, totem: number) => {
  cell.img_tt.skin = totemSkin(totem);
});

/** Picks a new legion's war flag and totem. */
export class LegionCreateIcon extends screen(leagueIocnUIUI) {
  private readonly _flags = rows(this.view.list_qz, FlagCell);
  private readonly _totems = rows(this.view.list_tt, TotemCell);

  override flushData(flag: number, totem: number) {
    for (const list of [this._flags, this._totems]) {
      // Taken off while the list is filled and marked, so that setting the index can't report a
      // pair the player didn't pick.
      list.selectHandler = undefined;
      list.array = Array.from({ length: EMBLEMS }, (_, index) => index + 1);
      // Emblems count from 1 and the list from 0: flag 3 sits at index 2. _picked adds the 1 back.
      list.selectedIndex = (list === this._flags ? flag : totem) - 1;
      list.selectHandler = Handler.create(this, this._picked);
    }
    this.onTap(this.view.img_black, this.hide);
    // A tap on the panel is no tap on the backdrop.
    this.view.box_panel.mouseEnabled = true;
    this.show();
  }

  private _picked() {
    // Both numbers go out even if one changed, because the listener sets both.
    MessageManager.event(EventEnum.LEGION_ICON_UPDATE, [
      this._flags.selectedIndex + 1,
      this._totems.selectedIndex + 1,
    ]);
  }
}
