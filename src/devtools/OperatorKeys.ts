import { assign } from '../basics/assign';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { TraceUtils } from '../core/TraceUtils';
import { LogPanel } from '../engine/browser/LogPanel';
import type { Touch } from '../engine/controls/Control';
import { Label } from '../engine/controls/Label';
import { Sprite } from '../engine/controls/Sprite';
import { type Key, Keys } from '../engine/input/Keys';
import { Stage } from '../engine/Stage';
import { GameMap } from '../world/map/GameMap';
import { showClickEvent } from './clickLog';

const LINE = '#ff0000';

/** With Alt held, in operator mode: R the protocol tester, Q the console, G the map's cells, W the log. */
export class OperatorKeys {
  private readonly _grid = assign(new Sprite(), { mouseEnabled: false });
  private readonly _pos = assign(new Label(), { color: '#00ff00', fontSize: 20, mouseEnabled: false });

  constructor() {
    MessageManager.on(EventEnum.ACTIVE_KEYBOARD, this, this.checkGM);
    this.checkGM();
  }

  /** The mode may also have come with the login or a code. */
  private checkGM() {
    showClickEvent();
    if (GameConfig.isGM) Keys.onDown(this, this.keyHandler);
    else Keys.offDown(this, this.keyHandler);
  }

  private keyHandler({ code, alt }: Key) {
    if (!alt) return;
    if (code === 'KeyR') UIManager.show(UIEnum.TEST_PROTOCOL);
    if (code === 'KeyQ') UIManager.show(UIEnum.GM_PANEL);
    if (code === 'KeyG') this._toggleGrid();
    if (code === 'KeyW' && TraceUtils.hasLog) LogPanel.toggle();
  }

  private _toggleGrid() {
    const drawing = this._grid.drawing.clear();
    // Beneath the lines the figures take no taps.
    Layers.sceneContainer.mouseEnabled = this._grid.parent ? undefined : false;
    if (this._grid.parent) {
      this._grid.removeSelf();
      this._pos.removeSelf();
      Stage.root.unlisten('move', this, this.moveHandler);
      return;
    }
    const { mapWidth, mapHeight } = GameMap.instance;
    TraceUtils.log('map', mapWidth, mapHeight);
    for (let y = 0; y < mapHeight; y += GameMap.GRID_HEIGHT) drawing.rect(0, y, mapWidth, 1, LINE);
    for (let x = 0; x < mapWidth; x += GameMap.GRID_WIDTH) drawing.rect(x, 0, 1, mapHeight, LINE);
    // The scene's layer holds figures only; the lines follow it from above.
    Layers.bloodContainer.addChild(this._grid);
    Stage.root.addChild(this._pos);
    Stage.root.listen('move', this, this.moveHandler);
  }

  private moveHandler({ x, y }: Touch) {
    this._pos.pos(x, y).text = GameMap.instance.cellAt(x, y).join();
  }
}
