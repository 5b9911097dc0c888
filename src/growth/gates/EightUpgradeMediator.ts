import type { EightUpgradeVo } from '../../config/gates';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import type { Label } from '../../engine/controls/Label';
import { shengjiUI } from '../../layouts/modules/bamenUI/bamenmainUI';
import { Rqst14702 } from '../../protocol/gates';
import { EightModel } from './EightModel';

const texts = { AT_THE_TOP: 235, TITLE: 348, REQUIREMENT: 349 };
const tips = { TOO_FEW_POINTS: 267 };

const model = EightModel.instance;

/** This level of the array chart beside the next. */
export class EightUpgradeMediator extends screen(shengjiUI) {
  protected override subscribe() {
    this.hear(EventEnum.EIGHT_MAP_INFO, this.flushData);
    this.onTap(this.view.btn_qd, this.onCheckHandler);
    this.restDuring([Rqst14702], [this.view.btn_qd]);
    this.flushData();
  }

  override flushData() {
    const { view } = this;
    const { chart } = model;
    if (!chart) return;
    showLevel(chart, view.lb_dqdj, view.lb_1, view.lb_2, view.lb_3);
    for (const control of [view.btn_qd, view.box_after, view.img_yl]) control.visible = chart.cost > 0;
    view.lb_sm.text = chart.cost
      ? LanguageManager.getLang(texts.REQUIREMENT, chart.lv + 1, chart.cost)
      : LanguageManager.getLang(texts.AT_THE_TOP);
    const next = model.eightMapUpgradeDatas.get(chart.lv + 1);
    if (next) showLevel(next, view.lb_xjdj, view.lb_4, view.lb_5, view.lb_6);
  }

  private onCheckHandler() {
    const { chart } = model;
    if (!chart) return;
    if (model.canAfford(chart)) new Rqst14702().send();
    else TipManager.install.showTip(chart.cost ? tips.TOO_FEW_POINTS : sharedTips.AT_TOP);
  }
}

function showLevel(level: EightUpgradeVo, title: Label, life: Label, attack: Label, defence: Label) {
  title.text = LanguageManager.getLang(texts.TITLE, level.lv);
  life.text = level.add_life;
  attack.text = level.add_att;
  defence.text = level.add_def;
}
