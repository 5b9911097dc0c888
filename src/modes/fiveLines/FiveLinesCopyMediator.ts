import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rowOf, rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showDot, showMoney, showProgress } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { LayoutOf } from '../../engine/build';
import { ease } from '../../engine/time/ease';
import { fivelinesUIUI, stepUI } from '../../layouts/copyUI/fivelinesUI/fivelinesUIUI';
import { Cell, RANDOM_ROLL } from '../../protocol/fiveLines';
import type { StruckIdList } from '../../protocol/records';
import { MoneyTypeEnum } from '../../protocol/things';
import { FiveLinesChoseMediator } from './FiveLinesChoseMediator';
import { FiveLinesMapMediator } from './FiveLinesMapMediator';
import { FiveLinesModel } from './FiveLinesModel';
import { FiveLinesProxy } from './FiveLinesProxy';

const tips = { NO_DICE: 195, AUTO_LOCKED: 200, LEAVES_SOON: 934 };

const model = FiveLinesModel.instance;
const proxy = FiveLinesProxy.instance;

/** The board's page: its dice, the way so far, and the switch that rolls by itself. The walk is its map's. */
export class FiveLinesCopyMediator extends screen(fivelinesUIUI) {
  private readonly _mapMdr = new FiveLinesMapMediator(this.view.img_bg);
  /** The last cell that the step list draws as reached. */
  private _currentPass = 0;
  /** The way back was tapped during a walk, which is finished first. */
  private _isLeaving = false;
  /** The day ended during a walk: the new one's dice are asked for after it. */
  private _isOfYesterday = false;
  private readonly _cells = rows(
    this.view.list_jd,
    rowOf(stepUI, (cell, { id }: StruckIdList, index) => this.updateItem(cell, id, index + 1)),
  );

  constructor() {
    super();
    const { view } = this;
    showMoney(view.lb_sl, MoneyTypeEnum.GOLD, model.fiveLinesConfigVo.dice_consume);
    view.btn_return.unlistenAll(this);
    this.onTap(view.btn_return, this.onCloseHandler);
    this.onTap(view.btn_tips, this.onTipHandler);
    this.onTap(view.btn_zd, this.onAutoHandler, true);
    this.onTap(view.btn_tz, this.onAutoHandler, false);
    this.onTap(view.btn_sz1, this.onNormalHandler);
    this.onTap(view.btn_sz2, this.onSuperHandler);
  }

  /** The map listens after the page, which thus draws each step before the map goes on. */
  protected override subscribe() {
    this.hear(EventEnum.FIVELINES_INFO, this._boardTold);
    this.hear(EventEnum.FIVELINES_STEP, this.onRollEnd);
    this.hear(EventEnum.FIVELINES_AUTO_END, this._switchAuto);
    this.hear(EventEnum.FIVELINES_STEP_OVER, this._walkEnded);
    this.hear(EventEnum.FIVELINES_SCROLL, this.scrollList);
    this.hear(EventEnum.NEW_DAY, this._newDay);
    this._isLeaving = false;
    this._switchAuto(false);
    this._mapMdr.show();
    this.updateStep();
  }

  protected override unSubscribe() {
    this._mapMdr.hide();
    model.rest();
  }

  override flushData() {
    if (!model.passInfo) return;
    const { pass, copyType } = model.passInfo;
    this.view.img_name.skin = `fivelinesUI/bt${copyType}.png`;
    this._mapMdr.flushData(copyType);
    this._drawWay(pass);
  }

  private updateStep() {
    this.flushData();
    this._cells.scrollTo(Math.max(0, this._currentPass - 1));
  }

  /** Also after a roll that was refused, at which there is no walk to wait for. */
  private _boardTold() {
    if (this._isLeaving) this.hide();
    else this.updateStep();
  }

  private onRollEnd() {
    this._drawWay(model.target);
  }

  private scrollList(time: number) {
    this._cells.scrollTo(model.passInfo?.pass ?? 0, time, ease.linear);
  }

  private _drawWay(reached: number) {
    if (!model.passInfo) return;
    const { pass, list, num } = model.passInfo;
    const { step_max } = model.fiveLinesConfigVo;
    this._currentPass = reached;
    showProgress(this.view.pgb_jd1, pass, step_max, `${Math.round((pass / step_max) * 100)}%`);
    this._cells.array = list;
    this.view.lb_sz.text = num;
    showDot(this.view.btn_sz1, num > 0);
  }

  private updateItem(cell: LayoutOf<typeof stepUI>, content: number, step: number) {
    const isLast = step >= model.fiveLinesConfigVo.step_max;
    const isReached = isLast ? model.isFinished : step <= this._currentPass;
    cell.lb_gk.text = step;
    cell.img_gk.skin = `fivelinesUI/gk${isReached ? 2 : 1}.png`;
    cell.img_d.visible = !isLast;
    cell.img_jd.visible = step < this._currentPass;
    cell.img_bz1.visible = content > Cell.EMPTY && content < Cell.GUARD;
    cell.img_bz2.visible = content >= Cell.GUARD && content < Cell.BOSS;
    cell.img_bz3.visible = content === Cell.BOSS;
  }

  // ── Buttons

  private onCloseHandler() {
    if (!model.isRunning) return this.hide();
    this._switchAuto(false);
    this._isLeaving = true;
    TipManager.install.showTip(tips.LEAVES_SOON);
  }

  private _walkEnded() {
    this.flushData();
    if (this._isLeaving) this.hide();
    else if (this._isOfYesterday) this._newDay();
  }

  private _newDay() {
    this._isOfYesterday = model.isRunning;
    if (!model.isRunning) proxy.askBoard();
  }

  private onTipHandler() {
    UIManager.flushdata(UIEnum.PANEL_TIP, model.fiveLinesConfigVo.tips);
  }

  private onNormalHandler() {
    if (this._isHeld()) return;
    if (model.passInfo?.num) return proxy.roll(RANDOM_ROLL);
    TipManager.install.showTip(tips.NO_DICE);
    this._switchAuto(false);
  }

  private onSuperHandler() {
    if (this._isHeld()) return;
    this.child(FiveLinesChoseMediator).show();
  }

  /** Whether no die can be rolled now. Before an unbeaten boss, either button fights it again. */
  private _isHeld(): boolean {
    if (model.isRunning || !model.passInfo) return true;
    const { pass, isPass } = model.passInfo;
    if (isPass || model.contentOf(pass) < Cell.GUARD) return false;
    proxy.challenge(pass);
    return true;
  }

  private onAutoHandler(isAuto: boolean) {
    const { automatic_limit } = model.fiveLinesConfigVo;
    if (automatic_limit > (UserModel.instance.userData?.vip ?? 0))
      return TipManager.install.showTip(tips.AUTO_LOCKED, undefined, automatic_limit);
    this._isLeaving = false;
    this._switchAuto(isAuto);
    if (isAuto) this.onNormalHandler();
  }

  private _switchAuto(isAuto: boolean) {
    model.isAuto = isAuto;
    this.view.btn_zd.visible = !isAuto;
    this.view.btn_tz.visible = isAuto;
  }
}
