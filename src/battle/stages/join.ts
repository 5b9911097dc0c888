import { Layers } from '../../core/screens/Layers';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { sceneNeighbours } from '../../world/sceneNeighbours';
import { celebration } from './celebration';
import { HangUpUI } from './HangUpUI';
import { PassEffectMediator } from './PassEffectMediator';
import { PassModule } from './PassModule';
import { UnrealMonster } from './UnrealMonster';

export function join() {
  UIManager.register(UIEnum.PASS, PassModule);
  UIManager.register(UIEnum.PASS_EFFECT, PassEffectMediator);
  sceneNeighbours.passEffect = celebration;
}

export function start() {
  const idle = new HangUpUI();
  Layers.hangUpContainer = idle;
  sceneNeighbours.idle = { showMap: (mapId) => idle.flushData(mapId), createMonster: UnrealMonster.create };
  idle.show();
}
