import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ChatModule } from './ChatModule';
import { ChatProxy } from './ChatProxy';
import { PreviewModule } from './PreviewModule';

export function join() {
  ChatProxy.instance.init();
  UIManager.register(UIEnum.CHAT, ChatModule);
  UIManager.register(UIEnum.PREVIEW, PreviewModule);
}
