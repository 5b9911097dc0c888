import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ActivityLimitModule } from './ActivityLimitModule';

export function join() {
  UIManager.register(UIEnum.ACTIVITY_LIMIT, ActivityLimitModule);
}
