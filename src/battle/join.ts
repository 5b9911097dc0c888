/*
 * Hooks the fight into the rest of the game: the proxy is initialised, the neighbours receive the
 * model, and both screens are registered before the fight layer is created.
 */
import { neighbours } from '../account/player/neighbours';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { BattleModel } from './BattleModel';
import { BattleModule } from './BattleModule';
import { BattleProxy } from './BattleProxy';
import { CutscenesMediator } from './CutscenesMediator';
import { FightLayer } from './FightLayer';

export function join() {
  BattleProxy.install.init();
  neighbours.battle = BattleModel.install;
  UIManager.register(UIEnum.BATTLE, BattleModule);
  UIManager.register(UIEnum.CUTSCENES, CutscenesMediator);
  new FightLayer();
}
