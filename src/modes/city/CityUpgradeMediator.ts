import { CityModel } from '../../account/player/CityModel';
import { FIRST_BUILD, workOf } from '../../config/city';
import { GameConfig } from '../../core/GameConfig';
import { screen } from '../../core/screens/screen';
import { UIBase } from '../../core/screens/UIBase';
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
    // The guide's hand leads out once a new building stands. What the server refuses isn't waited for much longer.
    const latest = GameConfig.severTime + 2 * FIRST_BUILD;
    const stands = () => !!CityModel.install.getCityLvlByType(building);
    UIBase.guide?.waitWhile(() => !stands() && GameConfig.severTime < latest);
  }
}
