import type { RelicOutputVo } from '../../config/relic';
import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showGoods } from '../../items/cells/strip';
import { detailsUIUI, workshopSkin } from '../../layouts/modules/relicUI/relicUIUI';
import { Rqst14004, type StruckAdventureReward } from '../../protocol/relic';
import { RelicModel } from './RelicModel';
import { checkPrice, showPoints, texts } from './showRelic';

const model = RelicModel.instance;

/** A building beside its next level. */
export class RelicDetailMediator extends screen(detailsUIUI) {
  private _output: RelicOutputVo | undefined;

  protected override subscribe() {
    this.hear(EventEnum.RELIC_INFO, this.updateInfo);
    this.onTap(this.view.btn_sj, this.onUpgradeHandler);
    this.restDuring([Rqst14004], [this.view.btn_sj]);
  }

  override flushData({ type, skill_level }: StruckAdventureReward) {
    const { view } = this;
    const output = model.getOutputVo(type, skill_level);
    const next = model.getOutputVo(type, skill_level + 1);
    this._output = output;
    if (!output) return;
    view.img_house.skin = workshopSkin(type);
    showGoods(view.spr_icon, [output.icon_res], { align: 'center' });
    view.lb_name.text = output.name;
    view.lb_time.text = (model.total?.time ?? 0) + LanguageManager.getLang(texts.MINUTES);
    view.lb_lv.text = view.lb_lv1.text = `Lv.${skill_level}`;
    view.lb_xl.text = view.lb_xl1.text = rateOf(output);
    view.lb_lv2.text = next ? `→ Lv.${next.lv}` : LanguageManager.getLang(texts.AT_TOP);
    view.lb_xl2.text = next ? `→ ${rateOf(next)}` : '';
    view.lb_yc.visible = !!next;
    view.btn_sj.gray = !next;
    showPoints(view.lb_sl, next ? output.cost : '', output.cost);
  }

  private updateInfo() {
    const building = model.relicInfo?.skill_list.find(({ type }) => type === this._output?.type);
    if (building) this.flushData(building);
  }

  private onUpgradeHandler() {
    if (this._output && checkPrice(this._output.cost)) new Rqst14004(this._output.type).send();
  }
}

const rateOf = ({ produce_num, produce_time }: RelicOutputVo) =>
  `${produce_num}${LanguageManager.getLang(texts.PIECES)}/${produce_time}${LanguageManager.getLang(texts.MINUTES)}`;
