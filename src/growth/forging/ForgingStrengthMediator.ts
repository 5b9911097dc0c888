import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showCost, showProgress } from '../../core/screens/show';
import { MoneyEnum } from '../../core/values/MoneyEnum';
import { StringUtils } from '../../core/values/StringUtils';
import { GoodsTool } from '../../items/GoodsTool';
import { strengthenUIUI } from '../../layouts/modules/forgingUI/pages';
import { MANY_STEPS, Rqst12801, Strengthen, type StruckEquipInfo } from '../../protocol/forging';
import { MoneyTypeEnum } from '../../protocol/things';
import { ForgingModel } from './ForgingModel';
import { attributeCaption, NO_EQUIP_CHOSEN, showPiece, sparks } from './showForge';

const tips = { PLAYER_LEVEL: 55, STRONGEST: 56 };

const model = ForgingModel.instance;

/** Strengthening: coins raise a piece's main attribute, by one level or by ten. */
export class ForgingStrengthMediator extends screen(strengthenUIUI) {
  private _info: StruckEquipInfo | undefined;

  protected override subscribe() {
    this.onTap(this.view.btn_sj1, this.onStrengthHandler, Strengthen.ONCE, 1);
    this.onTap(this.view.btn_sj2, this.onStrengthHandler, Strengthen.TEN, MANY_STEPS);
    this.restDuring([Rqst12801], [this.view.btn_sj1, this.view.btn_sj2]);
    this.hear(EventEnum.EQUIP_STRENGTH, () => sparks(this.view.spr_zb));
    this.hear(EventEnum.UPDATE_LV, () => this.flushData(this._info?.id));
  }

  override flushData(equipId = '') {
    const { view } = this;
    const info = model.getEquipById(equipId);
    const record = model.recordOf(equipId);
    const level = info?.strength_lv ?? 0;
    const { upgrade_max } = model.equipConfigVo;
    this._info = info;
    showPiece(view.spr_zb, info?.id);
    view.lb_sx1.text = info ? attributeCaption(record.getNatureType()) : '';
    view.lb_sz1.text = info ? model.strengthText(record, level) : '';
    view.lb_sz2.text = model.strengthText(record, level + 1);
    showProgress(view.pgb_lv, level, Math.min(upgrade_max, model.playerLevel));
    for (const [label, steps] of [
      [view.lb_sl1, 1],
      [view.lb_sl2, MANY_STEPS],
    ] as const) {
      const cost = model.strengthCost(level, steps);
      showCost(label, MoneyTypeEnum.COIN, cost, StringUtils.getNumberLabel(cost));
    }
    for (const control of [
      view.img_yl,
      view.lb_sz2,
      view.img_icon1,
      view.lb_sl1,
      view.img_icon2,
      view.lb_sl2,
    ])
      control.visible = !!info && level < upgrade_max;
  }

  private onStrengthHandler(type: number, steps: number) {
    const info = this._info;
    if (!info) TipManager.install.showTip(NO_EQUIP_CHOSEN);
    else if (info.strength_lv >= model.playerLevel) TipManager.install.showTip(tips.PLAYER_LEVEL);
    else if (info.strength_lv >= model.equipConfigVo.upgrade_max) TipManager.install.showTip(tips.STRONGEST);
    else if (!TipManager.checkMoney(model.strengthCost(info.strength_lv, steps), MoneyTypeEnum.COIN, false))
      GoodsTool.showPath(MoneyEnum.COIN_ID);
    else new Rqst12801(type, info.id).send();
  }
}
