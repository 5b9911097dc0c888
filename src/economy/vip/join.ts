import { neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FreeVipModule } from './FreeVipModule';
import { RechargeModule } from './RechargeModule';
import { VipModel } from './VipModel';
import { VipProxy } from './VipProxy';

export function join() {
  VipProxy.instance.init();
  UIManager.register(UIEnum.VIP, RechargeModule);
  UIManager.register(UIEnum.RECHARGE, RechargeModule);
  UIManager.register(UIEnum.FREE_VIP, FreeVipModule);
  neighbours.vip = VipModel.instance;
}
