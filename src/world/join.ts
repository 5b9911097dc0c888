import { neighbours } from '../account/player/neighbours';
import { Global } from '../core/Global';
import { mustBeFilled } from '../core/places';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { MapModule } from './MapModule';
import { GameMap } from './map/GameMap';
import { Scene } from './Scene';
import { SceneModel } from './SceneModel';
import { SceneProxy } from './SceneProxy';

declare module '../core/screens/Layers' {
  interface Fixtures {
    /** The ground of the world, beneath the scene. */
    map: GameMap;
  }
}
mustBeFilled({ Layers }, 'map');

export function join() {
  UIManager.register(UIEnum.MAP, MapModule);
  SceneProxy.install.init();
  Global.enterScene = Scene.enter;
  neighbours.world = {
    get my() {
      return Scene.my;
    },
    get map() {
      return SceneModel.install.map;
    },
  };
}

export function start() {
  Layers.map = GameMap.instance;
  new Scene();
  Scene.enter();
}
