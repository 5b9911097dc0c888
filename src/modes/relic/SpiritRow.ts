import type { RelicEfficiencyVo } from '../../config/relic';
import { sharedTips } from '../../config/sharedTips';
import { LanguageManager } from '../../core/data/LanguageManager';
import { GameConfig } from '../../core/GameConfig';
import { TipManager } from '../../core/prompts/TipManager';
import { showDot, showItemCost, showShortage } from '../../core/screens/show';
import { layout } from '../../engine/build';
import { gradeSkin, spiritRowUI } from '../../layouts/modules/relicUI/relicUIUI';
import { Rqst14005, Rqst14006 } from '../../protocol/relic';
import { RelicModel } from './RelicModel';
import { texts, tips } from './showRelic';

const model = RelicModel.instance;

/** A spirit with the one thing that comes next: it is activated, then worn, then raised. */
export class SpiritRow extends layout(spiritRowUI) {
  draw(spirit: RelicEfficiencyVo) {
    const { type, star, name } = spirit;
    const isActive = !!model.getStrengthState(type, star);
    const step = model.stepOf(spirit);
    this.img_dk.skin = gradeSkin(star);
    this.spr_icon.skin = `${GameConfig.iconPath}xianfu/${type}.png`;
    this.lb_name.text = name;
    this.lb_xg.text = step?.detail ?? '';
    this.img_worn.visible = model.isWorn(spirit);

    const needed = star > 1 ? (step?.cost.num ?? 0) : 0;
    this.img_hb.visible = needed > 0;
    this.lb_tj.text = '';
    if (step && needed) showItemCost(this.lb_tj, step.cost.id, needed);
    if (star === 1 && !isActive) {
      this.lb_tj.text = LanguageManager.getLang(
        texts.SPIRIT_OPENS_AT,
        model.config.getStrengthOpenLevel(type),
      );
      showShortage(this.lb_tj, true);
    }

    const offered = !isActive ? this.btn_jh : model.isWorn(spirit) ? this.btn_sj : this.btn_pd;
    for (const button of this.box_btn.children) button.visible = button === offered;
    offered.listen('tap', this, offered === this.btn_pd ? this.onWearHandler : this.onUpHandler, [spirit]);
    this.btn_jh.gray = !model.isOpen(spirit);
    this.btn_sj.gray = model.isAtTop(spirit);
    showDot(offered, model.isDue(spirit));
  }

  private onUpHandler(spirit: RelicEfficiencyVo) {
    const { type, star } = spirit;
    const isActive = !!model.getStrengthState(type, star);
    const cost = model.stepOf(spirit)?.cost;
    if (!model.isOpen(spirit))
      return TipManager.install.showTip(tips.NEEDS_LEVEL, undefined, model.config.getStrengthOpenLevel(type));
    if (isActive && star === 1) return TipManager.install.showTip(sharedTips.FINEST);
    if (star > 1 && cost?.num && !TipManager.checkGoods(cost.id, cost.num)) return;
    new Rqst14005(type, star).send();
  }

  private onWearHandler({ type, star }: RelicEfficiencyVo) {
    new Rqst14006(type, star).send();
  }
}
