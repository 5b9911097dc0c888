/*
 * Previews the goods of one streak box in a small panel. The hall makes it as a child and calls
 * flushData with the number of the box, which fills the rows, moves the panel under that box and
 * shows it.
 */
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import type { Control } from '../../engine/controls/Control';
import { showGoods } from '../../items/cells/strip';
import {
  fightsoulpreviewDialogUI,
  fightsoulpreviewRowUI,
} from '../../layouts/copyUI/fightsoulUI/fightsoulmainUIUI';
import type { StruckReward } from '../../protocol/records';
import { FightSoulModel } from './FightSoulModel';

/** Under each of the three boxes. */
const PLACES = { x: [30, 235, 440], y: 570 };

const RewardRow = rowOf(fightsoulpreviewRowUI, (row, reward: StruckReward) => {
  const [cell] = showGoods(row.spr_item, [reward]);
  // The amount has its own label in the row, so the cell doesn't repeat it.
  cell.showNumLabel(false);
  row.lb_name.text = cell.data?.name ?? '';
  row.lb_name.color = cell.nameColor;
  row.lb_num.text = reward.num;
});

/** What a box of the winning streak holds. */
export class FightSoulWinMediator extends screen(fightsoulpreviewDialogUI) {
  private readonly _rewards = rows(this.view.list, RewardRow);

  constructor(place: Control) {
    super(place);
    // It lies over those who can be challenged.
    this.view.mouseEnabled = false;
  }

  /** `box`: 1, 2 or 3. */
  override flushData(box: number) {
    // Boxes come at every second win: box 3 shows the reward for 2 * 3 = 6 wins in a row.
    this._rewards.array = FightSoulModel.install.configVos.streakReward(2 * box);
    this.view.pos(PLACES.x[box - 1], PLACES.y);
    this.show();
  }
}
