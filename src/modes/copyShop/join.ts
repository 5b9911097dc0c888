import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { CopyShopModule } from './CopyShopModule';

export function join() {
  UIManager.register(UIEnum.COPY_SHOP, CopyShopModule);
}
