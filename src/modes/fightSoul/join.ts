/*
 * Starts the hall's proxy, registers its screens and ties the streak reward to the celebration.
 */
import { celebration } from '../../battle/stages/celebration';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { FightSoulLogMediator } from './FightSoulLogMediator';
import { FightSoulModel } from './FightSoulModel';
import { FightSoulModule } from './FightSoulModule';
import { FightSoulProxy } from './FightSoulProxy';
import { FightSoulRankMediator } from './FightSoulRankMediator';

export function join() {
  FightSoulProxy.install.init();
  UIManager.register(UIEnum.FIGHTSOUL, FightSoulModule);
  UIManager.register(UIEnum.FIGHTSOUL_LOG, FightSoulLogMediator);
  UIManager.register(UIEnum.FIGHTSOUL_RANK, FightSoulRankMediator);
  // Passed as a function, so the reward is worked out when it is called, from the wins that
  // reachBox has stored by then.
  celebration.streakReward = () => FightSoulModel.install.winReward;
}
