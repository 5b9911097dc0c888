import { assign } from '../../basics/assign';
import type { Control } from '../../engine/controls/Control';
import { Image } from '../../engine/controls/Image';
import { GameMap } from '../../world/map/GameMap';
import { Scene } from '../../world/Scene';
import { SceneModel } from '../../world/SceneModel';

/** Pixels that a cell takes on a picture of the whole map; nothing until the battlefield's own grid is there. */
export function cellOn({ width, height }: Control): { x: number; y: number } | undefined {
  const { ready, mapCols, mapRows } = GameMap.instance;
  return ready && SceneModel.install.onBattlefield ? { x: width / mapCols, y: height / mapRows } : undefined;
}

/** The player's mark on a picture of the whole map. */
export class MapSign extends Image {
  constructor(private readonly _picture: Control) {
    super();
    assign<MapSign>(this, {
      name: 'img_my',
      skin: 'kffightUI/bz.png',
      anchorX: 0.5,
      anchorY: 0.5,
      mouseEnabled: false,
    });
  }

  follow() {
    const cell = cellOn(this._picture);
    const { my } = Scene;
    this.visible = !!cell && !!my;
    if (cell && my) this.pos(my.posX * cell.x, my.posY * cell.y);
  }
}
