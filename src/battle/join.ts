import { neighbours } from '../account/player/neighbours';
import { BattleModel } from './BattleModel';

export function join() {
  neighbours.battle = BattleModel.install;
}
