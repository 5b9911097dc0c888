import { moments, neighbours } from '../../account/player/neighbours';
import { FirstChargeModel } from './FirstChargeModel';
import { FirstChargeProxy } from './FirstChargeProxy';

export function join() {
  neighbours.packs = FirstChargeModel.instance;
  moments.asked.push(() => FirstChargeProxy.instance.askFirst());
}
