import { neighbours } from '../../account/player/neighbours';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FirstChargeModel } from './FirstChargeModel';
import { FirstChargeModule } from './FirstChargeModule';

export function join() {
  UIManager.register(UIEnum.FIRST_CHARGE, FirstChargeModule);
  neighbours.packs = FirstChargeModel.instance;
}
