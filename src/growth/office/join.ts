import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RoleModel } from '../role/RoleModel';
import { OfficeModule } from './OfficeModule';
import { OfficeProxy } from './OfficeProxy';

export function join() {
  OfficeProxy.instance.init();
  UIManager.register(UIEnum.OFFICE, OfficeModule);
  addDotCheck(UIEnum.OFFICE, () => RoleModel.instance.updateOfficTip());
}
