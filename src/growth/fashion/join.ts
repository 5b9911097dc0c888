/*
 * Ties the fashions to the program: their replies, their model, their screen and the check of
 * their red dot.
 */
import { addDotCheck } from '../../account/player/dotChecks';
import { neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RoleModel } from '../role/RoleModel';
import { FashionModel } from './FashionModel';
import { FashionModule } from './FashionModule';
import { FashionProxy } from './FashionProxy';

export function join() {
  FashionProxy.instance.init();
  neighbours.fashions = FashionModel.instance;
  UIManager.register(UIEnum.FASHION, FashionModule);
  // The arrow puts off reaching for RoleModel.instance until the check runs.
  addDotCheck(UIEnum.FASHION, () => RoleModel.instance.updateFashionTip());
}
