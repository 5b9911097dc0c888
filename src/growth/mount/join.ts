import { addDotCheck } from '../../account/player/dotChecks';
import { neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MountModel } from './MountModel';
import { MountModule } from './MountModule';
import { MountProxy } from './MountProxy';

export function join() {
  MountProxy.instance.init();
  const model = MountModel.instance;
  neighbours.mounts = model;
  UIManager.register(UIEnum.MOUNT, MountModule);
  addDotCheck(UIEnum.MOUNT, () => model.updateTip());
  addDotCheck(UIEnum.MOUNT_SKILL, () => model.updateSkillTip());
}
