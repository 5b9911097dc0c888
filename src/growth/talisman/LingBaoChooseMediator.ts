import { TALISMAN_TYPES, type TalismanVo } from '../../config/talisman';
import { EventEnum } from '../../core/EventEnum';
import { TipManager } from '../../core/prompts/TipManager';
import { rows } from '../../core/screens/rows';
import { screen } from '../../core/screens/screen';
import { showItemCost } from '../../core/screens/show';
import { GoodsSelectRender } from '../../items/cells/forms';
import { choiceTitles, choiceUIUI } from '../../layouts/modules/roleUI/talismanUI';
import { Rqst11900, Rqst11901, TalismanDeed } from '../../protocol/talisman';
import { LingBaoModel } from './LingBaoModel';
import { hideTalisman, openPreview, openRules, showTalisman, skillDes } from './showTalisman';

const model = LingBaoModel.instance;

/** The first choice of a talisman type, and later its change. */
export class LingBaoChooseMediator extends screen(choiceUIUI) {
  private readonly _icons = rows<number>(this.view.list_icon, GoodsSelectRender, (_, index) =>
    this._select(index),
  );
  /** The first talisman of the selected type. */
  private _selected: TalismanVo | undefined;

  constructor() {
    super();
    const { view } = this;
    this._icons.array = model.configVo.choice_res;
    this.onTap(view.btn_tips1, openRules);
    this.onTap(view.btn_tips2, () => openPreview(this._selected?.type ?? 1));
    this.onTap(view.btn_zuo, this._turn, -1);
    this.onTap(view.btn_you, this._turn, 1);
    this.onTap(view.btn_qd, this._confirm);
  }

  protected override subscribe() {
    this.hear(EventEnum.LINGBAO_INFO_UPDATE, this._draw);
    this.restDuring([Rqst11901], [this.view.btn_qd]);
    this._draw();
  }

  protected override unSubscribe() {
    hideTalisman(this.view);
    this._selected = undefined;
  }

  private _draw() {
    const { box_xh, lb_sx } = this.view;
    if (model.isChosen && !model.rspd) return new Rqst11900().send();
    this.view.img_bt.skin = this._isFirst ? choiceTitles.first : choiceTitles.change;
    box_xh.visible = !this._isFirst;
    showItemCost(lb_sx, model.configVo.change_id, 1, 'x1');
    this._select((this._selected?.type || model.rspd?.type || 1) - 1);
  }

  /** A server may name a talisman whose type is still to be chosen. */
  private get _isFirst(): boolean {
    return !model.isChosen || model.rspd?.type === 0;
  }

  private _turn(by: number) {
    this._select((this._icons.selectedIndex + by + TALISMAN_TYPES) % TALISMAN_TYPES);
  }

  private _select(index: number) {
    const { view } = this;
    this._selected = model.baseTypeVos.get(index + 1)?.[0];
    if (!this._selected) return;
    this._icons.selectedIndex = index;
    showTalisman(view, this._selected);
    view.txt_skill.text = skillDes(this._selected);
    view.img_dq.visible = this._selected.type === model.rspd?.type;
    view.btn_qd.visible = !view.img_dq.visible;
  }

  private _confirm() {
    if (!this._selected) return;
    if (!this._isFirst && !TipManager.checkGoods(model.configVo.change_id, 1)) return;
    const deed = this._isFirst ? TalismanDeed.ACTIVATE : TalismanDeed.CHANGE_TYPE;
    new Rqst11901(deed, this._selected.id).send();
    if (model.isChosen) this.hide();
  }
}
