import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RoleModel } from '../role/RoleModel';
import { StarModule } from './StarModule';
import { StarProxy } from './StarProxy';

export function join() {
  StarProxy.instance.init();
  UIManager.register(UIEnum.STAR, StarModule);
  addDotCheck(UIEnum.STAR, () => RoleModel.instance.updateStarTip());
}
