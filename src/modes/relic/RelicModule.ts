import { OUTPUTS } from '../../config/relic';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { levelText } from '../../core/values/levelText';
import { timer } from '../../engine/time/time';
import { relicUIUI } from '../../layouts/modules/relicUI/relicUIUI';
import { type Plot, RelicCell } from './RelicCell';
import { RelicDetailMediator } from './RelicDetailMediator';
import { RelicModel } from './RelicModel';
import { RelicProxy } from './RelicProxy';
import { RelicStrengthMediator } from './RelicStrengthMediator';
import { RelicUpgradeMediator } from './RelicUpgradeMediator';
import { showPoints, tips } from './showRelic';

/** Collect buttons shake for attention; `every` is in milliseconds. */
const SHAKE = { every: 3000, frames: 9, degrees: 15 };

const model = RelicModel.instance;

/** The castle's yard. A countdown that ends asks for the state, whose reply starts the next. */
export class RelicModule extends screen(relicUIUI) {
  private readonly _plots = rows(this.view.list_jz, RelicCell, (plot) => this.onDetailHandler(plot));
  private _passTimes = 0;

  protected override subscribe() {
    this.hear(EventEnum.RELIC_INFO, this.flushData);
    this.hear(EventEnum.RELIC_PROFIT, this.flushData);
    this.hear(EventEnum.RELIC_UPGRADE, this.flushData);
    this.hear(EventEnum.RELIC_STRENGTH, this.updateRedDot);
    this.hear(EventEnum.OWNED_UPDATE, this.updateRedDot);
    this.onTap(this.view.btn_up, this.onUpgradeHandler);
    this.onTap(this.view.btn_qh, this.onStrengthHandler);
    this.keepAsking(() => RelicProxy.instance.ask());
  }

  protected override unSubscribe() {
    this._plots.scrollTo(0);
    this.stopShakePackage();
  }

  private get _cells() {
    return this._plots.cells as readonly RelicCell[];
  }

  override flushData() {
    const { view } = this;
    const buildings = model.relicInfo?.skill_list ?? [];
    this.stopShakePackage();
    view.lb_lv1.text = levelText(model.level);
    view.lb_time.text = model.getTime();
    showPoints(view.lb_sl1, model.points);
    showDot(view.btn_up, model.canRaiseRelic);
    this.updateRedDot();
    const unbuilt = OUTPUTS.slice(buildings.length).map((type) => ({ type }));
    this._plots.array = [...buildings.map((building) => ({ type: building.type, building })), ...unbuilt];
    this.every(1000, this.updateTime);
    if (buildings.some((one) => one.all_output_num)) this.every(SHAKE.every, this.shakePackage);
  }

  private updateRedDot() {
    showDot(this.view.btn_qh, model.checkStrengthRedDot());
  }

  private updateTime() {
    for (const cell of this._cells) cell.updateTime();
    if (model.relicInfo?.skill_list.some((one) => model.getLeftTime(one.next_time) < 0))
      RelicProxy.instance.ask();
  }

  private shakePackage() {
    this._passTimes = 0;
    timer.frameLoop(1, this, this.onShake);
  }

  private onShake() {
    if (++this._passTimes > SHAKE.frames) return this.stopShakePackage();
    for (const cell of this._cells) cell.tilt(Math.random() < 0.5 ? SHAKE.degrees : -SHAKE.degrees);
  }

  private stopShakePackage() {
    timer.clear(this, this.onShake);
    for (const cell of this._cells) cell.tilt(0);
  }

  private onDetailHandler({ type, building }: Plot) {
    if (!building)
      return TipManager.install.showTip(tips.NEEDS_LEVEL, undefined, model.config.getBuildOpenLevel(type));
    const details = this.child(RelicDetailMediator);
    details.flushData(building);
    details.show();
  }

  private onUpgradeHandler() {
    if (!model.relicInfo) return;
    this.child(RelicUpgradeMediator).show();
  }

  private onStrengthHandler() {
    if (!model.relicInfo) return;
    this.child(RelicStrengthMediator).show();
  }
}
