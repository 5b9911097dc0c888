import { assign } from '../../basics/assign';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { countDown } from '../../core/screens/countDown';
import { screen } from '../../core/screens/screen';
import { showDot } from '../../core/screens/show';
import { DateUtils } from '../../core/values/DateUtils';
import { NatureEnum } from '../../core/values/NatureEnum';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { bamenmainUI } from '../../layouts/modules/bamenUI/bamenmainUI';
import { CYCLE, Rqst14700, Rqst14703, type Rspd14700 } from '../../protocol/gates';
import { EightModel, NO_BASELINE } from './EightModel';
import { EightStepMediator } from './EightStepMediator';
import { EightUpgradeMediator } from './EightUpgradeMediator';

const texts = { SECONDS: 147, AT_THE_TOP: 235, POINTS: 345 };
const GATES = [1, 2, 3, 4, 5, 6, 7, 8] as const;
/** By attribute type, from 1. */
const TOTALS = ['lb_gjs1', 'lb_fys1', 'lb_sms1', 'lb_gjs2', 'lb_fys2', 'lb_sms2'] as const;
const GAIN = { from: 360, to: 270, alpha: 0.2, time: 1000 };

const model = EightModel.instance;

/** The eight gates. While training runs, the end of every cycle asks for the state, whose reply starts the next. */
export class EightModule extends screen(bamenmainUI) {
  protected override subscribe() {
    this.hear(EventEnum.EIGHT_MAP_INFO, this.onRspd14700);
    this.onTap(this.view.btn_sj, this.onEightMapHandler);
    this.onTap(this.view.btn_sji, this.onEightUpgradeHandler);
    this.onTap(this.view.btn_xl, this.onRuningHandler);
    this._ask();
  }

  protected override unSubscribe() {
    Tween.clearAll(this.view.pgb_jdt1);
    model.addValue = NO_BASELINE;
  }

  private _ask() {
    new Rqst14700().send();
  }

  private onRspd14700() {
    if (!model.info) return;
    this._floatGain();
    this._drawProgress(model.info);
    this._drawDots();
    this._drawTraining(model.info);
  }

  private _floatGain() {
    const { lb_sy } = this.view;
    Tween.clearAll(lb_sy);
    lb_sy.visible = model.addValue > 0;
    if (lb_sy.visible) {
      assign(lb_sy, {
        text: `${LanguageManager.getLang(texts.POINTS)}+${model.addValue}`,
        y: GAIN.from,
        alpha: 1,
      });
      const end = Handler.create(this, this.onFlyTweenHandler);
      Tween.to(lb_sy, { y: GAIN.to, alpha: GAIN.alpha }, GAIN.time, ease.linear, end);
    }
    model.addValue = 0;
  }

  private onFlyTweenHandler() {
    this.view.lb_sy.visible = false;
  }

  private _drawProgress({ exp, lv, list }: Rspd14700) {
    const { view } = this;
    const { gate, chart } = model;
    view.lb_xlds.text = exp;
    if (chart) {
      view.lb_ztdj.text = chart.lv_name;
      view.lb_ztxw.text = priceText(chart.cost);
    }
    if (gate) {
      view.lb_bmdj.text = gate.lv_name;
      view.lb_bmsw.text = priceText(gate.cost);
      view.lb_xlxv.text = `(${gate.income})/${CYCLE}${LanguageManager.getLang(texts.SECONDS)}`;
    }
    for (const number of GATES)
      assign(view[`btn_${number}`], { disabled: number > lv, selected: number < lv });
    for (const { type, value } of list.slice(0, TOTALS.length)) {
      const label = TOTALS[type - 1];
      if (label) view[label].text = NatureEnum.getNatureValue(type, value);
    }
  }

  private _drawDots() {
    const { btn_sj, btn_sji, btn_xl } = this.view;
    for (const [index, button] of [btn_sj, btn_sji, btn_xl].entries()) showDot(button, model.due[index]);
  }

  private _drawTraining({ time }: Rspd14700) {
    const { box_ksxl, box_xlsy, lb_zxl, lb_xlsj } = this.view;
    const { training, isCycling } = model;
    box_ksxl.visible = training === 'idle';
    box_xlsy.visible = isCycling;
    lb_zxl.visible = lb_xlsj.visible = training === 'timed';
    if (isCycling) this.updateLoop(training === 'timed' ? time : 0);
  }

  private updateLoop(time: number) {
    const bar = this.view.pgb_jdt1;
    countDown(this.view.lb_xlsj, GameConfig.severTime + time, {
      format: (seconds) => DateUtils.secondsFormat('m:s', seconds),
    });
    const rest = model.restOfCycle(time);
    Tween.clearAll(bar);
    bar.value = 1 - rest / CYCLE;
    Tween.to(bar, { value: 1 }, rest * 1000, ease.linear, Handler.create(this, this._ask));
  }

  private onEightMapHandler() {
    this.child(EightStepMediator).show();
  }

  private onEightUpgradeHandler() {
    this.child(EightUpgradeMediator).show();
  }

  private onRuningHandler() {
    new Rqst14703().send();
  }
}

const priceText = (cost: number) =>
  cost ? cost + LanguageManager.getLang(texts.POINTS) : LanguageManager.getLang(texts.AT_THE_TOP);
