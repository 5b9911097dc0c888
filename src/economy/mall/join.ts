import { addDotCheck } from '../../account/player/dotChecks';
import { moments } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rqst11102 } from '../../protocol/mall';
import { ShopBuyTipMediator } from './ShopBuyTipMediator';
import { ShopModel } from './ShopModel';
import { ShopModule } from './ShopModule';
import { ShopProxy } from './ShopProxy';

export function join() {
  ShopProxy.instance.init();
  UIManager.register(UIEnum.SHOP, ShopModule);
  UIManager.register(UIEnum.SHOP_BUY, ShopBuyTipMediator);
  addDotCheck(UIEnum.SHOP, () => ShopModel.instance.checkRed());
  // Their red dots need the free summons, which only the server counts.
  const askSummons = () => new Rqst11102().send();
  moments.asked.push(askSummons);
  moments.newDay.push(askSummons);
}
