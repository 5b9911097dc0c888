import { LanguageManager } from '../../core/data/LanguageManager';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { upgradeUIUI } from '../../layouts/modules/relicUI/relicUIUI';
import { Rqst14003 } from '../../protocol/relic';
import { RelicModel } from './RelicModel';
import { checkPrice, showPoints, texts } from './showRelic';

const model = RelicModel.instance;

/** The castle beside its next level. */
export class RelicUpgradeMediator extends screen(upgradeUIUI) {
  protected override subscribe() {
    this.hear(EventEnum.RELIC_INFO, this.flushData);
    this.hear(EventEnum.RELIC_UPGRADE, this.flushData);
    this.onTap(this.view.btn_sj, this.upgradeHandler);
    this.restDuring([Rqst14003], [this.view.btn_sj]);
    this.flushData();
  }

  override flushData() {
    const { view } = this;
    const { total, points } = model;
    if (!total) return;
    const next = model.totalDatas.get(total.lv + 1);
    const minutes = LanguageManager.getLang(texts.LONG_MINUTES);
    view.lb_lv1.text = `Lv.${total.lv}`;
    view.lb_lv2.text = next ? `→ Lv.${next.lv}` : `(${LanguageManager.getLang(texts.AT_TOP)})`;
    view.lb_time1.text = total.time + minutes;
    view.lb_time2.text = next ? `→ ${next.time}${minutes}` : '';
    showPoints(view.lb_sl, `${points}/${total.exp}`, total.exp);
    view.btn_sj.disabled = !next;
  }

  private upgradeHandler() {
    if (checkPrice(model.total?.exp)) new Rqst14003().send();
  }
}
