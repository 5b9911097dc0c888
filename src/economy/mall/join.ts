import { addDotCheck } from '../../account/player/dotChecks';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { ShopBuyTipMediator } from './ShopBuyTipMediator';
import { ShopModel } from './ShopModel';
import { ShopModule } from './ShopModule';

export function join() {
  UIManager.register(UIEnum.SHOP, ShopModule);
  UIManager.register(UIEnum.SHOP_BUY, ShopBuyTipMediator);
  addDotCheck(UIEnum.SHOP, () => ShopModel.instance.checkRed());
}
