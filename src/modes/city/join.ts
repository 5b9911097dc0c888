import { CityModel } from '../../account/player/CityModel';
import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { CityModule } from './CityModule';
import { CitySpeedMediator } from './CitySpeedMediator';
import { CityUpgradeMediator } from './CityUpgradeMediator';

export function join() {
  UIManager.register(UIEnum.CITY, CityModule);
  UIManager.register(UIEnum.CITY_UPGRADE, CityUpgradeMediator);
  UIManager.register(UIEnum.CITY_SPEED, CitySpeedMediator);
  addDotCheck(UIEnum.CITY, () => CityModel.install.updateTip());
}
