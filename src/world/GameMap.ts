import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { LayoutManager } from '../core/screens/LayoutManager';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { Image } from '../engine/controls/Image';
import { Sprite } from '../engine/controls/Sprite';
import { Stage } from '../engine/Stage';

/** A quiet landscape in the place of the world's maps. The loading screen leaves when it is there. */
export class GameMap extends Sprite {
  private readonly _ground = this.addChild(new Image());

  constructor() {
    super();
    this._ground.skin = 'loadingUI/bg.jpg';
    MessageManager.on(EventEnum.STAGE_RESIZE, this, this._cover);
    MessageManager.on(EventEnum.USER_DATA_COMPLETED, this, this._entered);
    this._cover();
  }

  private _cover() {
    const scale = Math.max(1, Stage.width / 720);
    this._ground.size(720, 1280).scale(scale);
    LayoutManager.center(this._ground);
  }

  private _entered() {
    UIManager.hide(UIEnum.LOADING_BAR);
  }
}
