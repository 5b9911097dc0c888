import type { ServiceSpecialVo } from '../../config/activities';
import { EventEnum } from '../../core/EventEnum';
import { SoundManager } from '../../core/effects/SoundManager';
import { suspense } from '../../core/prompts/suspense';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { showItem } from '../../core/screens/show';
import type { Control } from '../../engine/controls/Control';
import { timer } from '../../engine/time/time';
import { showGoods } from '../../items/cells/strip';
import { coverUI, scratchUIUI } from '../../layouts/actlimitUI/gamePages';
import { CARD, placeIn } from '../../layouts/chanceUI/places';
import { Activity } from '../../protocol/activities';
import { ALL_CELLS, CARD_CELLS } from '../../protocol/chance';
import type { StruckReward } from '../../protocol/records';
import { showTimeLeft, timeUnits } from '../activity/showTimeLeft';
import { CoveredPage } from './CoveredPage';
import { ScratchBuyMediator } from './ScratchBuyMediator';

const BUSY = 260;

/** The coin rubs up and down this often, for this many frames, and this far. A cover has a picture for each. */
const RUB = { strokes: 5, frames: 12, reach: 48 };

/** A card of 25 covered cells, in silver or in gold. The silver one has a big box behind them. */
export class LimitScratchMediator extends CoveredPage<typeof scratchUIUI> {
  private readonly _grid = rows(
    this.view.list_a,
    rowOf(coverUI, (cell, { id }: ServiceSpecialVo) => {
      const rubbed = this._rubbed?.cell === id ? this._rubbed : undefined;
      const strokes = Math.floor((rubbed?.frame ?? 0) / RUB.frames);
      cell.img_dd.visible = !!rubbed || this._infos.has(id);
      cell.img_dd.skin = `chanceUI/${this._hasBox ? 'silver' : 'gold'}${strokes}.png`;
      this.onTap(cell, this.itemHandler, id);
    }),
  );
  /** How many cells were covered when the server last told. */
  private _len = 0;
  /** The cell under the coin, while it rubs. */
  private _rubbed: { cell: number; reward: StruckReward[]; frame: number } | undefined;

  constructor(container: Control) {
    super(scratchUIUI, container);
    this.onTap(this.view.btn_qbsy, this.itemHandler, ALL_CELLS);
    this.onTap(this.view.img_close, this.goodsHandler);
  }

  protected override subscribe() {
    super.subscribe();
    this.hear(EventEnum.SCRATCH_BUY_SUCESS, this.updateNum);
    const { view } = this;
    view.box_plain.visible = this._hasBox;
    view.box_gold.visible = !this._hasBox;
    // Until the server tells, the card is new: nothing of the other one may stand here.
    this._infos = new Set(this._prizes.map(({ id }) => id));
    this._len = CARD_CELLS;
    this._grid.array = this._prizes.slice(0, CARD_CELLS);
    showGoods(
      view.spr_open,
      this._prizes.slice(-1).map(({ reward }) => reward),
    );
    this._showCard();
  }

  protected halt() {
    timer.clear(this, this.antHandler);
    this._rubbed = undefined;
    this.view.img_ggl.visible = false;
  }

  protected updateView(ends: number) {
    this._len = this._infos.size;
    this._showCard();
    showTimeLeft(this.view.lb_time, ends, { units: timeUnits.DATE, past: 'keep' });
  }

  protected uncover(cell: number, reward: StruckReward[]) {
    if (this._infos.size) this.guagua(cell, reward);
    else if (this._hasBox) {
      suspense.release();
      this._showCard();
    } else this.celebrate(undefined, reward);
  }

  private get _hasBox(): boolean {
    return this._type === Activity.SCRATCH;
  }

  private itemHandler(cell: number) {
    if (this._rubbed) return TipManager.install.showTip(BUSY);
    if (this._tickets > 0) return this.open(cell);
    // Without a price nothing is for sale, and the player only hears what is missing.
    if (!this._config.count_limit) return TipManager.checkGoods(this._config.cost.id, 1);
    this.child(ScratchBuyMediator).flushData(this._config, this._type);
  }

  private goodsHandler() {
    if (this._len <= 1) this.open(ALL_CELLS);
  }

  private _showCard() {
    const { view } = this;
    const isDone = !this._infos.size;
    this.showBox(isDone && this._hasBox);
    view.box_done.visible = isDone && !this._hasBox;
    view.btn_qbsy.disabled = isDone;
    view.spr_show.visible = false;
    this._grid.visible = !isDone;
    this._grid.refresh();
    this.updateNum();
  }

  private showBox(isOpen: boolean) {
    this.view.img_open.visible = this.view.spr_open.visible = isOpen;
    this.view.img_close.visible = !isOpen;
  }

  private updateNum() {
    showItem(this.view.lb_cost, this._config.cost.id);
    this.setDot(this._tickets > 0 && this._infos.size > 0);
  }

  private guagua(cell: number, reward: StruckReward[]) {
    // Two quick taps bring two replies: the first prize is shown at once.
    if (this._rubbed) this.showResult(this._rubbed.cell, this._rubbed.reward);
    this._rubbed = { cell, reward, frame: 0 };
    this.leadUpTo(reward[0]);
    SoundManager.playCue('scratch');
    timer.stepLoop(this, this.antHandler, [this._rubbed]);
  }

  private antHandler(rubbed: NonNullable<typeof this._rubbed>) {
    const strokes = ++rubbed.frame / RUB.frames;
    if (strokes >= RUB.strokes) return this.showResult(rubbed.cell, rubbed.reward);
    const [x, y] = placeIn(CARD, rubbed.cell);
    const across = strokes / RUB.strokes - 0.5;
    const down = -Math.cos(strokes * Math.PI) / 2;
    this.view.img_ggl.pos(x + across * RUB.reach, y + down * RUB.reach).visible = true;
    if (Number.isInteger(strokes)) this._grid.refresh();
  }

  private showResult(cell: number, reward: StruckReward[]) {
    const { spr_show } = this.view;
    this.halt();
    showGoods(spr_show, reward.slice(0, 1));
    spr_show.pos(...placeIn(CARD, cell)).visible = true;
    this.celebrate(spr_show, reward);
    this._grid.refresh();
    this.updateNum();
  }
}
