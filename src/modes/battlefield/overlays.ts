import { GameConfig } from '../../core/GameConfig';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { SceneModel } from '../../world/SceneModel';
import { FpsModel } from '../shooter/FpsModel';
import { RunningModel } from './RunningModel';

/** For every map but a fight's: lays the battlefield's or the shooter's screen over it, or takes them away. */
export function followMap() {
  const model = RunningModel.instance;
  const { onBattlefield } = SceneModel.install;
  const isShooter = onBattlefield && FpsModel.install.isOnMap;
  model.running = onBattlefield;
  if (!isShooter) UIManager.hide(UIEnum.FPS);
  // Only a fight between players shows dice: any other would wait for them for ever.
  GameConfig.isNeedFirst = false;
  model.firstHand = undefined;
  if (onBattlefield && !isShooter) return UIManager.show(UIEnum.KF_CRAZY_FIGHT);
  UIManager.hide(UIEnum.KF_CRAZY_FIGHT);
  if (isShooter) UIManager.show(UIEnum.FPS);
}
