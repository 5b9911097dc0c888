import { CityModel } from '../../account/player/CityModel';
import { addDotCheck } from '../../account/player/dotChecks';
import { UserModel } from '../../account/player/UserModel';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { CityModule } from './CityModule';
import { CitySpeedMediator } from './CitySpeedMediator';
import { CityUpgradeMediator } from './CityUpgradeMediator';

export function join() {
  UIManager.register(UIEnum.CITY, CityModule);
  UIManager.register(UIEnum.CITY_UPGRADE, CityUpgradeMediator);
  UIManager.register(UIEnum.CITY_SPEED, CitySpeedMediator);
  addDotCheck(UIEnum.CITY, showDot);
}

function showDot() {
  const user = UserModel.instance;
  if (user.userData) user.updateReddotStatus(UIEnum.CITY, 1, Number(CityModel.install.hasWork(user.level)));
}
