import { GoodsAddTipRender } from '../core/GoodsAddTipRender';
import { Layers } from '../core/Layers';
import { UIBase } from '../core/UIBase';
import { build } from '../engine/build';
import { gainlistUIUI } from '../layouts/popupUI/gainlistUIUI';
import type { StruckReward } from '../protocol/records';

const COLUMNS = 4;
/** A short row moves by so much for every missing cell, so that it looks centred. */
const SHIFT = 50;
const WIDTH = 400;

/** What was just gained, on a band of silk. */
export class GainRewardModule extends UIBase {
  private readonly _view = build(gainlistUIUI);
  private readonly _listX = this._view.list_item.x;

  constructor() {
    super(Layers.popContainer);
    this._view.list_item.itemRender = GoodsAddTipRender;
    this._view.list_item.width = WIDTH;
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
    const { list_item } = this._view;
    list_item.array = rewards;
    list_item.x = this._listX + Math.max(0, COLUMNS - rewards.length) * SHIFT;
    this.show();
  }
}
