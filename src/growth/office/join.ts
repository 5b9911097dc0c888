import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { RoleModel } from '../role/RoleModel';
import { OfficeModule } from './OfficeModule';

export function join() {
  UIManager.register(UIEnum.OFFICE, OfficeModule);
  addDotCheck(UIEnum.OFFICE, () => RoleModel.instance.updateOfficTip());
}
