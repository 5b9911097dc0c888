import { CityModel } from '../../account/player/CityModel';
import { workOf } from '../../config/city';
import { screen } from '../../core/screens/screen';
import { DateUtils } from '../../core/values/DateUtils';
import { houseSkin, lvupUIUI } from '../../layouts/modules/cityUI/cityUIUI';
import { CityWork, Rqst13101 } from '../../protocol/city';
import type { StruckGoodsAddInfo } from '../../protocol/records';

declare module '../../core/screens/UIEnum' {
  interface ScreenData {
    CITY_UPGRADE: [state: StruckGoodsAddInfo];
  }
}

/** Asks whether a building shall be built or raised a level, and tells how long that takes. */
export class CityUpgradeMediator extends screen(lvupUIUI) {
  override flushData({ pos, add_module: level }: StruckGoodsAddInfo) {
    const row = CityModel.install.rowOf(pos, level);
    if (!row) return;
    const { view } = this;
    view.img_house.skin = houseSkin(pos);
    view.lb_name.text = row.name;
    view.lb_sjq.text = `LV${level}`;
    view.lb_sjh.text = `→LV${level + 1}`;
    view.lb_time.text = DateUtils.secondsFormat('h:m:s', workOf(row, level));
    this.onTap(view.btn_sj, this._confirm, pos);
    this.show();
  }

  private _confirm(building: number) {
    new Rqst13101(CityWork.BUILD, building).send();
    this.hide();
  }
}
