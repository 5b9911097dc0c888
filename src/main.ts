/** Stage two: the game itself. */
import { GameLoading } from './account/login/GameLoading';
import { joinAccount } from './account/player/joinAccount';
import { UserModel } from './account/player/UserModel';
import { LoaderManager } from './core/data/LoaderManager';
import { SoundManager } from './core/effects/SoundManager';
import { GameConfig } from './core/GameConfig';
import { Global } from './core/Global';
import { Layers } from './core/screens/Layers';
import { UIEnum } from './core/screens/UIEnum';
import { UIManager } from './core/screens/UIManager';
import { TraceUtils } from './core/TraceUtils';
import { hearDeveloperLines } from './devtools/developerLines';
import { Sprite } from './engine/controls/Sprite';
import { page } from './engine/page';
import { Stage } from './engine/Stage';
import { BottomUI } from './hud/BottomUI';
import { TopUI } from './hud/TopUI';
import { GoodsProxy } from './items/GoodsProxy';
import { Rqst10002 } from './protocol/player';
import { GameMap } from './world/GameMap';
import { Scene } from './world/Scene';

/** Starts the game, once a run. Nothing here waits: replies are handled only when all stands. */
export class GameMain {
  static readonly mainContainer = new Sprite();
  static readonly sceneContainer = new Sprite();
  /** Damage numbers and hits above the world. */
  static readonly bloodContainer = new Sprite();
  static readonly fightContainer = new Sprite();
  static readonly uiContainer = Layers.uiContainer;
  static readonly popContainer = Layers.popContainer;
  static readonly topContainer = Layers.topContainer;
  static map: GameMap;

  constructor() {
    GameConfig.canUIScale = true;
    Global.parseDatas(LoaderManager);
    joinAccount();
    new Rqst10002().send();
    this._buildLayers();
    this._raiseLoadingScreen();
    new Scene(GameMain.sceneContainer);
    new TopUI().show();
    new BottomUI().show();
    UserModel.instance.init();
    GameLoading.timeHeard = (seconds) => {
      UserModel.instance.severTime = seconds;
    };
    GoodsProxy.install.init();
    SoundManager.init();
    if (page.isLocal || GameConfig.isGM) hearDeveloperLines();
    TraceUtils.log('game started');
  }

  private _buildLayers() {
    const { mainContainer, sceneContainer, bloodContainer } = GameMain;
    mainContainer.scale(GameConfig.scale);
    Stage.root.addChild(mainContainer);
    GameMain.map = mainContainer.addChild(new GameMap());
    mainContainer.addChild(sceneContainer).name = 'scene';
    Stage.root.addChild(bloodContainer).name = 'blood';
    bloodContainer.mouseEnabled = false;
    for (const layer of [GameMain.uiContainer, GameMain.popContainer, GameMain.topContainer])
      Stage.root.addChild(layer);
  }

  /** It leaves by itself, when the first map is there. */
  private _raiseLoadingScreen() {
    const loading = UIManager.allModuleInstance.get(UIEnum.LOADING_BAR);
    if (loading?.isShow) Stage.root.addChild(loading.getView());
  }
}
