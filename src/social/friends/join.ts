import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FriendsModule } from './FriendsModule';
import { FriendsProxy } from './FriendsProxy';

export function join() {
  FriendsProxy.instance.init();
  UIManager.register(UIEnum.FRIENDS, FriendsModule);
}
