import { GameConfig } from '../../core/GameConfig';
import { build, type LayoutOf } from '../../engine/build';
import type { List } from '../../engine/controls/List';
import { GeneralModel } from '../../heroes/GeneralModel';
import { GoodsLacquerRender } from '../../items/cells/forms';
import { GainedCell } from '../../items/popups/GainedCell';
import { winUIUI } from '../../layouts/battleUI/results';
import { ResultScreen } from './ResultScreen';

/** Of both lists: the cells in a row, and the width of one. */
const HEROES = { columns: 3, cell: 80 };
const REWARDS = { columns: 4, cell: 100 };
/** A single row of heroes stands this much lower, in the middle of the room for two. */
const HALF_ROW = 60;
/** Milliseconds from one reward's appearance to the next. */
const BEAT = 90;

/** Victory: who has fought, and what it has brought. */
export class FightResultWinModule extends ResultScreen<LayoutOf<typeof winUIUI>> {
  private readonly _heroesY = this.view.list_item1.y;

  constructor() {
    super(build(winUIUI));
    this.view.list_item1.itemRender = GoodsLacquerRender;
    this.view.list_item2.itemRender = GainedCell;
    this.onTap(this.view.btn_lq, this.finish);
  }

  protected override subscribe() {
    super.subscribe();
    const { list_item1, list_item2, lb_none, btn_lq } = this.view;
    const heroes = GeneralModel.instance.generalArr;
    showCentred(list_item1, heroes, HEROES);
    list_item1.y = this._heroesY + (heroes.length > HEROES.columns ? 0 : HALF_ROW);
    showCentred(list_item2, this.rewards, REWARDS);
    lb_none.visible = !this.rewards.length;
    btn_lq.skin = `fightresultUI/${lb_none.visible ? 'btn_qd' : 'btn_lqjl'}.png`;
    for (const [index, cell] of list_item2.cells.entries()) (cell as GainedCell).pop((index + 2) * BEAT);
  }
}

function showCentred(list: List, things: unknown[], { columns, cell }: typeof HEROES) {
  const across = Math.min(columns, things.length);
  list.array = things;
  list.x = (GameConfig.gameWidth - across * (cell + list.spaceX) + list.spaceX) / 2;
}
