import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIBase } from '../core/screens/UIBase';
import { Sprite } from '../engine/controls/Sprite';
import { timer } from '../engine/time/time';

const INTRO = 1000;

/** The gate before a fight's first step. It shows nothing: it opens at once for the panel, and again for the fight. */
export class CutscenesMediator extends UIBase {
  private readonly _view = new Sprite();

  constructor() {
    super(Layers.topContainer);
  }

  getView(): Sprite {
    return this._view;
  }

  override show() {
    timer.once(INTRO, this, this._end);
    this._end();
  }

  private _end() {
    MessageManager.event(EventEnum.BATTLE_CUTSCENES_END);
  }
}
