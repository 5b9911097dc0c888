import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { DefendCopyMediator } from './DefendCopyMediator';
import { DefendModule } from './DefendModule';

export function join() {
  UIManager.register(UIEnum.DEFEND, DefendModule);
  UIManager.register(UIEnum.DEFEND_COPY, DefendCopyMediator);
}
