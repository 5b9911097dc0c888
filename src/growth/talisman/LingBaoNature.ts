import type { TalismanVo } from '../../config/talisman';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { TipManager } from '../../core/prompts/TipManager';
import { screen } from '../../core/screens/screen';
import { showAttributes, showItemCost } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';
import { skillUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11901, TalismanDeed } from '../../protocol/talisman';
import { LingBaoModel } from './LingBaoModel';
import { LingBaoReset } from './LingBaoReset';
import { openPreview, skillDes } from './showTalisman';

const NOTHING_TO_RESET = 15;

const model = LingBaoModel.instance;

/** The row of the player's type: the next one is activated here, and an owned one sent to fight. */
export class LingBaoNature extends screen(skillUIUI) {
  /** The place that is looked at; none until the state is known. */
  private _index: number | undefined;

  constructor(container: Control) {
    super(container);
    const { view } = this;
    this.onTap(view.btn_zuo, this._browse, -1);
    this.onTap(view.btn_you, this._browse, 1);
    this.onTap(view.btn_jh, this._activate);
    this.onTap(view.btn_zt, this._sendToFight);
    this.onTap(view.btn_cz, this._askReset);
    this.onTap(view.btn_zh, () => UIManager.show(UIEnum.LINGBAO_CHOICE));
    this.onTap(view.btn_tips, () => model.rspd && openPreview(model.rspd.type));
  }

  get browsed(): TalismanVo | undefined {
    return model.lingbaoList[this._index ?? -1];
  }

  protected override subscribe() {
    this.hear(EventEnum.LINGBAO_INFO_UPDATE, this._draw);
    // A step that was taken on another page.
    this.hear(EventEnum.LINGBAO_UPDATE_UPGRADE, this._draw);
    this.restDuring([Rqst11901], [this.view.btn_jh, this.view.btn_cz]);
    this._index = undefined;
    this._draw();
  }

  private _draw() {
    const { view } = this;
    const { rspd, lingbaoList } = model;
    if (!rspd) return;
    this._index ??= model.curLingBaoIndex;
    const record = this.browsed;
    if (!record) return;
    showAttributes(view.list_sx, model.getNature());
    view.txt_skill2.text = skillDes(model.baseVos.get(rspd.id));
    view.btn_zuo.visible = this._index > 0;
    view.btn_you.visible = this._index < lingbaoList.length - 1;
    view.img_czz.visible = record.id === rspd.id;
    view.btn_zt.visible = model.isActivate(record) && record.id !== rspd.id;
    view.box_xj.visible = !model.isActivate(record);
    view.btn_jh.visible = this._index === rspd.list.length;
    view.txt_skill1.text = skillDes(record);
    view.txt_sx.text = record.des;
    showItemCost(view.lb_sl, model.configVo.item_id, record.cost, String(record.cost));
  }

  private _browse(by: number) {
    const index = (this._index ?? 0) + by;
    const record = model.lingbaoList[index];
    if (!record) return;
    this._index = index;
    this._draw();
    MessageManager.event(EventEnum.LINGBAO_AVATOR_UPDATE, record.id);
  }

  private _activate() {
    const { browsed } = this;
    if (browsed && TipManager.checkGoods(model.configVo.item_id, browsed.cost))
      new Rqst11901(TalismanDeed.ACTIVATE, browsed.id).send();
  }

  private _sendToFight() {
    if (this.browsed) new Rqst11901(TalismanDeed.FIGHT, this.browsed.id).send();
  }

  private _askReset() {
    if (!model.resetCost().cost) return TipManager.install.showTip(NOTHING_TO_RESET);
    this.child(LingBaoReset).show();
  }
}
