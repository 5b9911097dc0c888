import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { MindModel } from './MindModel';
import { MindModule } from './MindModule';

export function join() {
  UIManager.register(UIEnum.MIND, MindModule);
  addDotCheck(UIEnum.MIND, () => MindModel.instance.checkRedDot());
}
