import { neighbours } from '../../account/player/neighbours';
import { FashionModel } from './FashionModel';

export function join() {
  neighbours.fashions = FashionModel.instance;
}
