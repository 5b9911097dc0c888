/** Stage two: the game itself. */
import { LoaderManager } from './core/data/LoaderManager';
import { SoundManager } from './core/effects/SoundManager';
import { GameConfig } from './core/GameConfig';
import { Global } from './core/Global';
import { Layers } from './core/screens/Layers';
import { TraceUtils } from './core/TraceUtils';
import { Stage } from './engine/Stage';
import { features } from './features';
import { requireAllJoined } from './joined';

/** Starts the game, once a run. Nothing here waits: replies are handled only when all stands. */
export class GameMain {
  constructor() {
    TraceUtils.log('game starts');
    GameConfig.canUIScale = true;
    Global.parseDatas(LoaderManager);
    TraceUtils.log('data read');
    for (const feature of features) feature.join?.();
    this._stackLayers();
    TraceUtils.log('layers stand');
    for (const feature of features) feature.start?.();
    requireAllJoined();
    SoundManager.init();
    TraceUtils.log('game started');
  }

  /** Beneath what the way into the game has left on the stage: the loading screen, and perhaps an alert. */
  private _stackLayers() {
    const { mainContainer, sceneContainer, bloodContainer, uiContainer, popContainer, topContainer } = Layers;
    mainContainer.scale(GameConfig.scale).addChild(sceneContainer);
    for (const layer of [topContainer, popContainer, uiContainer, bloodContainer, mainContainer])
      Stage.root.addChildAt(layer, 0);
  }
}
