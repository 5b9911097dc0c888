import { Building } from '../../config/city';
import { EventEnum } from '../../core/EventEnum';
import { screen } from '../../core/screens/screen';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { cityUIUI, clfbUI, qydUI, wxmjUI, xfdtUI, xmUI, xxUI } from '../../layouts/modules/cityUI/cityUIUI';
import { Rqst13100 } from '../../protocol/city';
import { CityBuilding } from './CityBuilding';

/** These close with the city. The legion has a button of its own, and stays. */
const INSIDE = [
  UIEnum.QUESTION,
  UIEnum.MATERIAL,
  UIEnum.FIVELINES,
  UIEnum.RELIC,
  UIEnum.SEARCH,
  UIEnum.SUTRA,
];

/** The main city: a painted valley with six buildings, each the door to a mode. */
export class CityModule extends screen(cityUIUI) {
  private readonly _buildings = [
    // From the back to the front.
    new CityBuilding(this.view.spr_xm, xmUI, Building.LEGION, UIEnum.LEGION),
    new CityBuilding(this.view.spr_qyd, qydUI, Building.QUESTION, UIEnum.QUESTION),
    new CityBuilding(this.view.spr_xx, xxUI, Building.SEARCH, UIEnum.SEARCH),
    new CityBuilding(this.view.spr_xfdt, xfdtUI, Building.SUTRA, UIEnum.SUTRA),
    new CityBuilding(this.view.spr_clfb, clfbUI, Building.MATERIAL, UIEnum.MATERIAL),
    new CityBuilding(this.view.spr_wxmj, wxmjUI, Building.FIVELINES, UIEnum.FIVELINES),
  ];

  protected override subscribe() {
    this.hear(EventEnum.CITY_INFO_UPDATE, this.update);
    this.hear(EventEnum.UPDATE_LV, this.update);
    this.update();
  }

  override show() {
    super.show();
    new Rqst13100().send();
  }

  override hide() {
    super.hide();
    for (const name of INSIDE) UIManager.hide(name);
  }

  update() {
    for (const building of this._buildings) building.flushData();
  }
}
