import type { EightBaseVo } from '../../config/gates';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import type { Label } from '../../engine/controls/Label';
import { showCosts } from '../../items/cells/strip';
import { GoodsModel } from '../../items/GoodsModel';
import { jinjieUI } from '../../layouts/modules/bamenUI/bamenmainUI';
import { CERTAIN, Rqst14701, Rqst14704 } from '../../protocol/gates';
import { GoodsTypeEnum } from '../../protocol/things';
import { EightModel } from './EightModel';

const texts = { AT_THE_TOP: 235, TITLE: 346, REQUIREMENT: 347, GATES: 350 };
const tips = { CERTAIN: 268, TOO_FEW_POINTS: 269 };

const model = EightModel.instance;

/** This step of the gates beside the next, the chance of reaching it, and the incense that raises the chance. */
export class EightStepMediator extends screen(jinjieUI) {
  private readonly _mens = LanguageManager.getLang(texts.GATES).split('｜');

  protected override subscribe() {
    this.hear(EventEnum.EIGHT_MAP_RATE, this.updateRate);
    this.hear(EventEnum.EIGHT_MAP_INFO, this.flushData);
    this.hear(EventEnum.OWNED_UPDATE, this.updateItem);
    this.onTap(this.view.btn_qd, this.onCheckHandler);
    this.onTap(this.view.btn_qx, this.onUpdateRateHandler);
    this.restDuring([Rqst14701, Rqst14704], [this.view.btn_qd, this.view.btn_qx]);
    this.flushData();
  }

  override flushData() {
    const { info, gate } = model;
    if (!info || !gate) return;
    const { lb_bt1, lb_1, lb_2, lb_3, lb_4, lb_5, lb_6 } = this.view;
    this.updateRate(info.rate);
    this.updateItem();
    this._showStep(gate, lb_bt1, [lb_1, lb_2, lb_3, lb_4, lb_5, lb_6]);
    this.updateRightNatures(gate);
  }

  private updateRightNatures({ lv, star, cost }: EightBaseVo) {
    const { box_step, img_ymj, box_after, img_yl, lb_smwz, lb_xjdj, lb_7, lb_8, lb_9, lb_10, lb_11, lb_12 } =
      this.view;
    const step = model.eightConfigVo.stepAfter(lv, star);
    for (const control of [box_step, box_after, img_yl]) control.visible = !!step;
    img_ymj.visible = !step;
    lb_smwz.text = step
      ? LanguageManager.getLang(texts.REQUIREMENT, this._mens[step[0] - 1], step[1], cost)
      : LanguageManager.getLang(texts.AT_THE_TOP);
    const next = step && model.getEightMapVo(...step);
    if (next) this._showStep(next, lb_xjdj, [lb_7, lb_8, lb_9, lb_10, lb_11, lb_12]);
  }

  private _showStep(step: EightBaseVo, title: Label, labels: Label[]) {
    title.text = LanguageManager.getLang(texts.TITLE, this._mens[step.lv - 1], step.star);
    const ratios = [step.life_ratio, step.att_ratio, step.def_ratio].map(
      (ratio) => `${(ratio / 100).toFixed(1)}%`,
    );
    for (const [index, value] of [step.add_life, step.add_att, step.add_def, ...ratios].entries())
      labels[index].text = value;
  }

  private updateItem() {
    if (!model.gate) return;
    const item = model.eightConfigVo.getItemIdByType(model.gate.lv);
    showCosts(this.view.spr_item, [[GoodsTypeEnum.ITEM, item, 1]]);
    this.view.lb_name.text = GoodsModel.install.baseItem.get(item)?.name ?? '';
  }

  private updateRate(rate: number) {
    this.view.lb_cgl.text = `${Math.round(rate / 100)}%`;
  }

  private onCheckHandler() {
    const { info, gate } = model;
    if (!info || !gate) return;
    if (info.exp < gate.cost) TipManager.install.showTip(tips.TOO_FEW_POINTS);
    else new Rqst14701().send();
  }

  private onUpdateRateHandler() {
    const { info, gate, eightConfigVo } = model;
    if (!info || !gate) return;
    if (!gate.cost) TipManager.install.showTip(sharedTips.AT_TOP);
    else if (info.rate >= CERTAIN) TipManager.install.showTip(tips.CERTAIN);
    else if (TipManager.checkGoods(eightConfigVo.getItemIdByType(gate.lv), 1)) new Rqst14704().send();
  }
}
