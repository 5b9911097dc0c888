import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { SystemPreviewModule } from './SystemPreviewModule';
import { TaskModule } from './TaskModule';

export function join() {
  UIManager.register(UIEnum.TASK, TaskModule);
  UIManager.register(UIEnum.SYSTEM_PREVIEW, SystemPreviewModule);
}
