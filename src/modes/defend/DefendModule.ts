import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { showAttributes } from '../../core/screens/show';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { OfficeModel } from '../../growth/office/OfficeModel';
import { showGoods } from '../../items/cells/strip';
import { defendUIUI, mapSkin, nameSkin } from '../../layouts/copyUI/defendUI/defendUIUI';
import { Rqst10600 } from '../../protocol/office';
import { DefendModel } from './DefendModel';

const model = DefendModel.instance;
const office = OfficeModel.instance;

/** Pages through the cities, each with what its office gives, and leads to the passes of the player's own. */
export class DefendModule extends screen(defendUIUI) {
  override showBg = true;
  private _index = 1;

  constructor() {
    super();
    this.onTap(this.view.btn_xz, this._turn, -1);
    this.onTap(this.view.btn_xy, this._turn, 1);
    this.onTap(this.view.btn_cm, () => UIManager.show(UIEnum.DEFEND_COPY));
    this.onTap(this.view.btn_qh, () => UIManager.show(UIEnum.OFFICE));
    showGoods(this.view.spr_item, [model.donation]);
  }

  protected override subscribe() {
    this.hear(EventEnum.OFFICE_INFO, this.flushData);
    if (!office.hasData) new Rqst10600().send();
    this.flushData();
  }

  override hide() {
    UIManager.hide(UIEnum.DEFEND_COPY);
    super.hide();
  }

  override jump() {
    UIManager.hide(UIEnum.DEFEND_COPY);
    this.show();
  }

  override flushData() {
    this.showSelectInfo(model.ownCity?.id ?? this._index);
  }

  private _turn(step: number) {
    this.showSelectInfo(this._index + step);
  }

  private showSelectInfo(index: number) {
    const city = model.defendDatas.get(index);
    if (!city) return;
    const { img_name, img_jz, img_xz, box_sm, box_sxa, list_sx, btn_xz, btn_xy } = this.view;
    this._index = index;
    img_name.skin = nameSkin(city.id);
    img_jz.skin = mapSkin(city.id);
    img_xz.skin = office.emblemPath(city.open_lv);
    box_sm.visible = office.currentStep === city.open_lv && !!office.next;
    box_sxa.visible = !box_sm.visible;
    showAttributes(
      list_sx,
      office.getOfficeVoByNature(city.open_lv, office.officeConfigVo.maxStar)?.natures ?? [],
    );
    btn_xz.visible = index > 1;
    btn_xy.visible = index < model.defendDatas.size;
  }
}
