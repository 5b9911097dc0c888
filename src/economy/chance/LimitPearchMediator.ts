import { TipManager } from '../../core/prompts/TipManager';
import { showCost } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { peachUIUI } from '../../layouts/actlimitUI/gamePages';
import { ALL_CELLS, PEACHES } from '../../protocol/chance';
import type { StruckReward } from '../../protocol/records';
import { showTimeLeft, timeUnits } from '../activity/showTimeLeft';
import { CoveredPage } from './CoveredPage';

const OPEN_ALREADY = 278;

const peaches = Array.from({ length: PEACHES }, (_, index) => index + 1);

/** The peach banquet: eight peaches on a tree, each of which is opened once. */
export class LimitPearchMediator extends CoveredPage<typeof peachUIUI> {
  constructor(container: Control) {
    super(peachUIUI, container);
    for (const peach of peaches) this.onTap(this.view[`box_${peach}`], this.onSelectedTypeHandler, peach);
    this.onTap(this.view.btn_qbsy, this.allHandler);
  }

  protected override subscribe() {
    super.subscribe();
    this.restAtFirst(...peaches.map((peach) => this.view[`box_${peach}`]));
    this.setDot(false);
  }

  protected halt() {}

  protected updateView(ends: number) {
    this._showPeaches();
    const ended = () => this.hide();
    if (!showTimeLeft(this.view.lb_time, ends, { units: timeUnits.DATE, ended })) ended();
  }

  protected uncover(peach: number, reward: StruckReward[]) {
    this._showPeaches();
    this.celebrate(this.view[`box_${peach}`]);
    UIManager.flushdata(UIEnum.GAINREWARD, [reward]);
  }

  private onSelectedTypeHandler(peach: number) {
    if (!this._infos.has(peach)) TipManager.install.showTip(OPEN_ALREADY);
    else if (this._affords(1)) this.open(peach);
  }

  private allHandler() {
    if (this._affords(PEACHES)) this.open(ALL_CELLS);
  }

  private _affords(count: number): boolean {
    const { id, num } = this._config.cost;
    return TipManager.checkMoney(count * num, id);
  }

  private _showPeaches() {
    const { id, num } = this._config.cost;
    showCost(this.view.lb_cost, id, num);
    this.view.btn_qbsy.gray = !this._infos.size;
    for (const peach of peaches) {
      const [opened, closed] = this.view[`box_${peach}`].children;
      closed.visible = this._infos.has(peach);
      opened.visible = !closed.visible;
    }
  }
}
