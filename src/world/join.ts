import { Layers } from '../core/screens/Layers';
import { GameMap } from './GameMap';
import { Scene } from './Scene';

declare module '../core/screens/Layers' {
  interface Fixtures {
    /** The ground of the world, beneath the scene. */
    map: GameMap;
  }
}

export function start() {
  Layers.map = Layers.mainContainer.addChildAt(new GameMap(), 0);
  new Scene(Layers.sceneContainer);
}
