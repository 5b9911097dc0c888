import { addDotCheck } from '../../account/player/dotChecks';
import { moments, neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MountModel } from './MountModel';
import { MountModule } from './MountModule';
import { MountProxy } from './MountProxy';

export function join() {
  const model = MountModel.instance;
  neighbours.mounts = model;
  moments.entered.push(() => MountProxy.instance);
  UIManager.register(UIEnum.MOUNT, MountModule);
  addDotCheck(UIEnum.MOUNT, () => model.updateTip());
  addDotCheck(UIEnum.MOUNT_SKILL, () => model.updateSkillTip());
}
