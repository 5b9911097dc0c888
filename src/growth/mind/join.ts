import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MindModel } from './MindModel';
import { MindModule } from './MindModule';
import { MindProxy } from './MindProxy';

export function join() {
  MindProxy.instance.init();
  UIManager.register(UIEnum.MIND, MindModule);
  addDotCheck(UIEnum.MIND, () => MindModel.instance.checkRedDot());
}
