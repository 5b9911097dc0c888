import { moments, neighbours } from '../../account/player/neighbours';
import { VipModel } from './VipModel';
import { VipProxy } from './VipProxy';

export function join() {
  neighbours.vip = VipModel.instance;
  moments.entered.push(() => VipProxy.instance);
}
