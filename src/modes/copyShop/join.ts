import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { CopyShopModule } from './CopyShopModule';
import { CopyShopProxy } from './CopyShopProxy';

export function join() {
  CopyShopProxy.install.init();
  UIManager.register(UIEnum.COPY_SHOP, CopyShopModule);
}
