import { neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FirstChargeModel } from './FirstChargeModel';
import { FirstChargeModule } from './FirstChargeModule';
import { FirstChargeProxy } from './FirstChargeProxy';

export function join() {
  FirstChargeProxy.instance.init();
  UIManager.register(UIEnum.FIRST_CHARGE, FirstChargeModule);
  neighbours.packs = FirstChargeModel.instance;
}
