import { Layers } from '../../core/screens/Layers';
import { UIBase } from '../../core/screens/UIBase';
import { build } from '../../engine/build';
import { gainlistUIUI } from '../../layouts/popupUI/gainlistUIUI';
import type { StruckReward } from '../../protocol/records';
import { GainedCell } from './GainedCell';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    GAINREWARD: [rewards: StruckReward[]];
  }
}

const COLUMNS = 4;
/** Two rows are seen whole; the top of a third shows that the list goes on. */
const IN_VIEW = 2 * COLUMNS;
/** A short row moves by this much for every missing cell, and a single row down, so that they look centred. */
const SHIFT_X = 50;
const SHIFT_Y = 70;
/** A single row is drawn larger, about its middle: the silk has room for two. */
const SINGLE = { scale: 1.35, x: 360, y: 52 };

/** Milliseconds from one cell's appearance to the next. */
const BEAT = 60;

/** What was just gained, on a band of silk. */
export class GainRewardModule extends UIBase {
  override celebrates = true;
  private readonly _view = build(gainlistUIUI);
  private readonly _place = { x: this._view.list_item.x, y: this._view.list_item.y };

  constructor() {
    super(Layers.popContainer);
    this._view.list_item.itemRender = GainedCell;
    this._view.btn_gb.visible = false;
  }

  override getView() {
    return this._view;
  }

  protected override subscribe() {
    this._view.btn_qd.listen('tap', this, this.hide);
  }

  protected override unSubscribe() {
    this._view.btn_qd.unlisten('tap', this, this.hide);
  }

  override flushData(rewards: StruckReward[]) {
    const { list_item, lb_more } = this._view;
    list_item.array = rewards;
    list_item.scrollTo(0);
    lb_more.text = rewards.length > IN_VIEW ? `共${rewards.length}种奖励，上滑查看更多` : '';
    const isSingle = rewards.length <= COLUMNS;
    const grown = isSingle ? SINGLE.scale : 1;
    const x = this._place.x + Math.max(0, COLUMNS - rewards.length) * SHIFT_X;
    const y = this._place.y + (isSingle ? SHIFT_Y : 0);
    list_item.scale(grown).pos(x - (SINGLE.x - x) * (grown - 1), y - SINGLE.y * (grown - 1));
    this.show();
    for (const [index, cell] of list_item.cells.entries()) (cell as GainedCell).pop(index * BEAT);
  }
}
