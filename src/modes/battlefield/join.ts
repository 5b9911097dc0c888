import { moments } from '../../account/player/neighbours';
import { CrossSocket } from '../../core/net/CrossSocket';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { sceneNeighbours } from '../../world/sceneNeighbours';
import { FightsModule } from './FightsModule';
import { RunningDieMediator } from './RunningDieMediator';
import { RunningLogMediator } from './RunningLogMediator';
import { RunningModel } from './RunningModel';
import { RunningModule } from './RunningModule';
import { RunningProxy } from './RunningProxy';
import { RunningResultMediator } from './RunningResultMediator';

export function join() {
  RunningProxy.instance.init();
  UIManager.register(UIEnum.KF_CRAZY_BASE, FightsModule);
  UIManager.register(UIEnum.KF_CRAZY_FIGHT, RunningModule);
  UIManager.register(UIEnum.KF_CRAZY_FIGHT_LOG, RunningLogMediator);
  UIManager.register(UIEnum.KF_CRAZY_REVIVE, RunningDieMediator);
  UIManager.register(UIEnum.KF_CRAZY_RESULT, RunningResultMediator);
  moments.resumed.push(() => CrossSocket.close());
  sceneNeighbours.battlefield = RunningModel.instance;
}
