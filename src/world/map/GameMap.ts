import { LoaderManager } from '../../core/data/LoaderManager';
import { EventEnum } from '../../core/EventEnum';
import { GameConfig } from '../../core/GameConfig';
import { MessageManager } from '../../core/MessageManager';
import { Layers } from '../../core/screens/Layers';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { TraceUtils } from '../../core/TraceUtils';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import type { Handler } from '../../engine/Handler';
import { ASK_AGAIN, Loader } from '../../engine/pictures/Loader';
import { Stage } from '../../engine/Stage';
import { timer } from '../../engine/time/time';
import { CELL, MapGridEnum, readWalkGrid, TILE, type WalkGrid } from '../../formats/walkGrid';
import { MapTypeEnum } from '../../protocol/scene';
import { SceneModel } from '../SceneModel';
import { AStar } from './AStar';
import type { AStarNode } from './AStarNode';
import { Camera } from './Camera';
import { loadStoryFiles } from './storyFiles';
import { TileLayer } from './TileLayer';

/** Fights have no map file: they take place on this much open ground. */
const BATTLE_COLS = 23;
const BATTLE_ROWS = 38;
/** A stage that is wider than the map centres this many pixels of it. */
const CENTRED_WIDTH = 2048;
/** The preview is this wide, and blown up by this much where the map fills the stage. */
const PREVIEW_WIDTH = 50;
const PREVIEW_SCALE = 40;

/** The map under the player's feet: its walk grid, its tiles under a camera, and a blurred preview behind them. */
export class GameMap extends Sprite {
  static readonly TILE_WIDTH = TILE;
  static readonly TILE_HEIGHT = TILE;
  static readonly GRID_WIDTH = CELL;
  static readonly GRID_HEIGHT = CELL;
  static readonly instance = new GameMap();

  mapData: WalkGrid = [];
  /** The grid is that of the current map. */
  ready = false;
  /** The camera or the map has changed since the tiles were drawn. */
  dirty = true;
  private readonly _camera = new Camera();
  private readonly _tiles = this.addChild(new TileLayer());
  private readonly _small = new Image();
  private _astar = new AStar([]);
  /** The map's folder; empty in a fight. */
  private _url = '';
  /** Counts the loads, so that the file of a map that was left finds out. */
  private _load = 0;
  private readonly _used = new Set<string>();

  /** Puts the map beneath the figures, and the preview beneath everything. */
  init() {
    this.name = 'map';
    this._small.name = 'preview';
    Layers.mainContainer.addChildAt(this, 0);
    Stage.root.addChildAt(this._small, 0);
    MessageManager.on(EventEnum.STAGE_RESIZE, this, this.onResize);
    this.onResize();
  }

  // ── Loading

  /** Loads the scene model's map; `complete` runs when its grid is in place. */
  loadData(complete?: Handler) {
    const { map } = SceneModel.install;
    const load = ++this._load;
    this._leave();
    if (map?.type === MapTypeEnum.BATTLE) {
      this._setGrid(Array.from({ length: BATTLE_ROWS }, () => new Array(BATTLE_COLS).fill(0)));
      complete?.run();
      return;
    }
    this.ready = false;
    if (!map) return UIManager.hide(UIEnum.LOADING_BAR);
    this._url = `${GameConfig.mapPath}${map.res}/`;
    const preview = `${this._url}small${map.res}.jpg`;
    const file = `${this._url}${map.res}.map`;
    if (GameConfig.createRole) return loadStoryFiles(preview);
    Loader.fetch(preview).then(() => this._smallComplete(load, preview));
    this._fetchData(load, file, complete);
  }

  private async _fetchData(load: number, file: string, complete?: Handler) {
    const data = await Loader.fetch<ArrayBuffer>(file);
    LoaderManager.clearRes(file);
    if (load !== this._load) return;
    if (data) this._dataComplete(file, data, complete);
    else timer.once(ASK_AGAIN, this, () => load === this._load && this._fetchData(load, file, complete));
  }

  /** Marks a file as needed on this map only: it is freed when the map is left. */
  use(url: string): string {
    this._used.add(url);
    return url;
  }

  private _leave() {
    this._tiles.clear();
    this._url = '';
    this._camera.x = 0;
    this._camera.y = 0;
    for (const url of this._used) LoaderManager.clearRes(url);
    this._used.clear();
  }

  private _dataComplete(file: string, data: ArrayBuffer, complete?: Handler) {
    try {
      this._setGrid(readWalkGrid(data));
    } catch (error) {
      return TraceUtils.trace(`${file} is damaged: ${(error as Error).message}`);
    }
    this._camera.forget();
    this.mainResize();
    this.ready = true;
    this.dirty = true;
    complete?.run();
    MessageManager.event(EventEnum.LOAD_MAPDATA_COMPLETE);
  }

  private _smallComplete(load: number, preview: string) {
    const before = this._small.skin;
    if (load === this._load && before !== preview) {
      this._small.skin = preview;
      LoaderManager.clearRes(before);
    }
    UIManager.hide(UIEnum.LOADING_BAR);
  }

  private _setGrid(grid: WalkGrid) {
    this.mapData = grid;
    this._astar = new AStar(grid);
  }

  // ── Cells

  get mapCols(): number {
    return this._astar.numCols;
  }

  get mapRows(): number {
    return this._astar.numRows;
  }

  get mapWidth(): number {
    return this.mapCols * CELL;
  }

  get mapHeight(): number {
    return this.mapRows * CELL;
  }

  inMapRange(px: number, py: number): boolean {
    return this.mapData[py]?.[px] !== undefined;
  }

  inGridType(px: number, py: number, type: number): boolean {
    return ((this.mapData[py]?.[px] ?? 0) & type) !== 0;
  }

  walkabel(px: number, py: number): boolean {
    return this.inMapRange(px, py) && !this.inGridType(px, py, MapGridEnum.OBSTACLE);
  }

  findPath(sx: number, sy: number, ex: number, ey: number): AStarNode[] | undefined {
    return this._astar.findPath(sx, sy, ex, ey);
  }

  /**
   * The cells on the straight line, blocked or not, looked at every `density` pixels: from the last, which may lie
   * just beyond the end, back to the first after the start. A cell outside the map is an empty entry.
   */
  beelinePath(sx: number, sy: number, ex: number, ey: number, density = CELL): (AStarNode | undefined)[] {
    const angle = Math.atan2(ey - sy, ex - sx);
    const steps = Math.ceil((Math.hypot(ex - sx, ey - sy) * CELL) / density);
    const path: (AStarNode | undefined)[] = [];
    let last = '';
    for (let step = 1; step <= steps; step++) {
      const x = Math.floor(sx + 0.5 + (Math.cos(angle) * density * step) / CELL);
      const y = Math.floor(sy + 0.5 + (Math.sin(angle) * density * step) / CELL);
      if (last !== `${x},${y}`) path.unshift(this._astar.getNode(x, y));
      last = `${x},${y}`;
    }
    return path;
  }

  // ── Camera

  get cameraX(): number {
    return this._camera.x;
  }

  get cameraY(): number {
    return this._camera.y;
  }

  get cameraWid(): number {
    return this._camera.width;
  }

  get cameraHei(): number {
    return this._camera.height;
  }

  /** The cell under a point of the stage. */
  cellAt(stageX: number, stageY: number): [x: number, y: number] {
    const { scale } = GameConfig;
    return [
      Math.floor(((stageX - this.offset) / scale + this.cameraX) / CELL),
      Math.floor((stageY / scale + this.cameraY) / CELL),
    ];
  }

  lookAt(dx: number, dy: number) {
    if (this.ready && this._camera.lookAt(dx, dy, this.mapWidth, this.mapHeight)) this.dirty = true;
  }

  mapRender() {
    if (!this.ready) return;
    this.dirty = false;
    if (this._url) this._tiles.show(this._camera, this.mapWidth, this.mapHeight, this._tileFile);
  }

  onResize() {
    this._camera.width = Math.floor(Stage.width / GameConfig.scale);
    this._camera.height = Math.floor(Stage.height / GameConfig.scale);
    this._camera.forget();
    this.dirty = true;
    this.mainResize();
  }

  mainResize() {
    Layers.mainContainer.x = this.offset;
    this._small.scale(this._isWide ? Stage.width / PREVIEW_WIDTH : PREVIEW_SCALE);
  }

  /** Stage pixels by which the world is shifted on a stage wider than the map. */
  get offset(): number {
    return this._isWide ? Math.max(0, (Stage.width - CENTRED_WIDTH) / 2) : 0;
  }

  private get _isWide(): boolean {
    return this.mapWidth > 0 && Stage.width > this.mapWidth;
  }

  private readonly _tileFile = (key: number) => this.use(`${this._url}block/${key}.jpg`);
}
