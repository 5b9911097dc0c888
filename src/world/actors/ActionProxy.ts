import { assign } from '../../basics/assign';
import { MagicPointEnum } from '../../config/magic';
import { PartBase } from '../../core/effects/PartBase';
import { Layers } from '../../core/screens/Layers';
import { Tools } from '../../core/values/Tools';
import { Image } from '../../engine/controls/Image';
import { Sprite } from '../../engine/controls/Sprite';
import { Handler } from '../../engine/Handler';
import { ease } from '../../engine/time/ease';
import { Tween } from '../../engine/time/Tween';
import { time } from '../../engine/time/time';
import { CELL, MapGridEnum } from '../../formats/walkGrid';
import type { CmdBase } from '../commands/CmdBase';
import { GameMap } from '../map/GameMap';
import { ActionEnum } from './ActionEnum';
import type { MonsterAvatar } from './MonsterAvatar';
import { createShadow } from './shadow';

declare module '../../engine/controls/Control' {
  interface Notices {
    /** A living actor has done the last command of its queue. */
    ALL_ACTION_COMPLETED: [];
  }
}

/** In hundredths of a cell a second. */
export const USUAL_SPEED = 200;
const USUAL_HEIGHT = 150;
const BEHIND_SCENERY = 0.5;
/** Milliseconds between two pictures of the trail, and for which each is seen. */
const GHOST_INTERVAL = 100;
const GHOST_FADES = 1000;

/**
 * Whoever stands on the map or in a fight: a body, a place on the grid, and a queue of commands that it runs one after
 * the other. `Data` is the record that it shows.
 */
export class ActionProxy<Data extends object = object> extends Sprite {
  speedValue = USUAL_SPEED;
  /** The goal of the last walk. */
  targetX = 0;
  targetY = 0;
  /** Whether it leaves a trail of fading pictures. */
  ghost = false;
  protected readonly _body = PartBase.create();
  protected readonly _queue: CmdBase[] = [];
  protected _curCmd: CmdBase | undefined;
  protected _act = '';
  protected _baseData: Data | undefined;
  /** Where it takes taps, around its feet. */
  protected readonly _rect = { x: 0, y: 0, width: 0, height: 0 };
  protected readonly _magicPoint = { x: 0, y: 0 };
  private _prevPosX = Number.NaN;
  private _prevPosY = Number.NaN;
  private _ghostPrevTime = 0;

  constructor(hasBody = true, isShadow = false) {
    super();
    const rect = this._rect;
    this.hitArea = {
      contains: (x, y) => x >= rect.x && y >= rect.y && x < rect.x + rect.width && y < rect.y + rect.height,
    };
    if (!hasBody) return;
    if (isShadow) this.addChild(createShadow()).pos(-25, -25);
    this.addChild(this._body);
  }

  init(baseData: Data) {
    this._baseData = baseData;
    this._prevPosX = Number.NaN;
    // A figure from the pool measures its new body anew.
    this._body.rect.width = 0;
    this.standOn(0, 0);
  }

  // ── What figures say about themselves

  get baseData(): Data | undefined {
    return this._baseData;
  }

  get body(): PartBase {
    return this._body;
  }

  get hp(): number {
    return 0;
  }

  get isDie(): boolean {
    return this.hp <= 0;
  }

  get isMy(): boolean {
    return false;
  }

  isMonster(): this is MonsterAvatar {
    return false;
  }

  get posX(): number {
    return Math.floor(this.x / CELL);
  }

  get posY(): number {
    return Math.floor(this.y / CELL);
  }

  get realHeight(): number {
    return USUAL_HEIGHT;
  }

  /** Who has the greater one is drawn in front. */
  get sort(): number {
    return this.y;
  }

  get speed(): number {
    return this.speedValue;
  }

  /** The part of its speed that it really walks at. */
  get pace(): number {
    return 1;
  }

  get dir(): number {
    return this._body.dir;
  }

  set dir(value: number) {
    this._body.dir = value;
  }

  /** The atlas of the current action, and how many directions it has. */
  get actionPath(): string {
    return '';
  }

  get dirs(): number {
    return 1;
  }

  /** Its tap area, from its own position. */
  getBounds(): Readonly<{ x: number; y: number; width: number; height: number }> {
    return this._rect;
  }

  /** Where an effect attaches. Every call fills the same point. */
  getMagicPoint(pos: string): { x: number; y: number } {
    const above = this._heightOf(pos);
    if (above !== undefined) {
      this._magicPoint.x = this.x;
      this._magicPoint.y = this.y - above;
    }
    return this._magicPoint;
  }

  // ── Body and place

  setAction(act: string, force = false) {
    if (act === this._act && !force) return;
    this._act = act;
    const path = this.actionPath;
    if (path) this._body.loadAction(path, this.dirs, true, Handler.create(this, this.bodyComplete));
  }

  updateHP() {}

  /** Goes to the middle of its record's cell. */
  updatePos() {
    const { x = 0, y = 0 } = (this._baseData ?? {}) as { x?: number; y?: number };
    this.pos((x + 0.5) * CELL, (y + 0.5) * CELL);
    this.posChange();
  }

  /** A step to this cell has begun; figures whose record follows their walk write it there. */
  headFor(_x: number, _y: number) {}

  face(other: { posX: number; posY: number }) {
    this.dir = Tools.getDirByPoint(this.posX, this.posY, other.posX, other.posY);
  }

  /** Steps to another figure's cell. */
  distanceTo(other: { posX: number; posY: number }): number {
    return Tools.getDistance(this.posX, this.posY, other.posX, other.posY);
  }

  protected bodyComplete() {
    this.standOn(this._body.rect.width, this._body.rect.height);
  }

  /** Makes the tap area a rectangle that stands on the feet. */
  protected standOn(width: number, height: number) {
    assign(this._rect, { x: -width / 2, y: -height, width, height });
  }

  protected posChange() {
    const map = GameMap.instance;
    if (!map.ready) return;
    this._prevPosX = this.posX;
    this._prevPosY = this.posY;
    this.alpha = map.inGridType(this.posX, this.posY, MapGridEnum.OCCLUSION) ? BEHIND_SCENERY : 1;
  }

  // ── The queue

  get queue(): readonly CmdBase[] {
    return this._queue;
  }

  get currentCmd(): CmdBase | undefined {
    return this._curCmd;
  }

  get isWait(): boolean {
    return !this._curCmd;
  }

  /** One frame. At most one command ends in it and one begins. */
  update(tick: number) {
    if (!this._curCmd || this._curCmd.isOver) this.findNext();
    if (this._curCmd) this._curCmd.update(tick);
    else if (this._act !== ActionEnum.WAIT) this.wait();
    if (this.posX !== this._prevPosX || this.posY !== this._prevPosY) this.posChange();
    if (this.ghost && this.visible) this.createGhost();
  }

  /** `isFirst`: right after the running command. `force`: at once, in place of all others. */
  addAction(cmd: CmdBase, isFirst = false, force = false) {
    if (force) {
      this.clearAllAction();
      this._run(cmd);
    } else if (isFirst) this._queue.unshift(cmd);
    else this._queue.push(cmd);
  }

  /** Drops the commands that wait; the running one goes on. */
  clearAllAction() {
    for (const cmd of this._queue.splice(0)) cmd.recovery();
  }

  /** Drops the running one too. */
  forceClear() {
    this.clearAllAction();
    this._endCommand();
  }

  wait() {
    this._endCommand();
    this.setAction(ActionEnum.WAIT);
  }

  /** Leaves its layer and lets go of its commands and its record; the body stays. */
  recovery() {
    this.visible = true;
    this.offScreen = false;
    this.alpha = 1;
    this.ghost = false;
    this.removeSelf();
    this.forceClear();
    this._baseData = undefined;
  }

  /** Leaves the scene for good; figures then wait in their pools. */
  destory() {
    this.recovery();
    this.unlistenAll();
  }

  protected findNext() {
    const next = this._queue.shift();
    if (next) this._run(next);
    else if (this._curCmd && !this.isDie) {
      this.wait();
      this.notify('ALL_ACTION_COMPLETED');
    } else this._endCommand();
  }

  protected createGhost() {
    const body = this._body;
    const picture = body.visible && body.firstFrame;
    if (!picture || time.now() - this._ghostPrevTime <= GHOST_INTERVAL) return;
    this._ghostPrevTime = time.now();
    const ghost = Layers.sceneContainer.addChildAt(new Image(), 0);
    ghost.texture = picture;
    ghost.scale(body.scaleX, 1).pos(this.x - body.pivotX * body.scaleX, this.y - body.pivotY - 2);
    Tween.to(ghost, { alpha: 0 }, GHOST_FADES, ease.linear, Handler.create(ghost, ghost.destroy));
  }

  private _run(cmd: CmdBase) {
    this._endCommand();
    this._curCmd = cmd;
    cmd.execute();
  }

  private _endCommand() {
    const cmd = this._curCmd;
    this._curCmd = undefined;
    cmd?.recovery();
  }

  /** How far above the feet a point lies. One pixel sorts an effect just before or behind the figure. */
  private _heightOf(pos: string): number | undefined {
    switch (pos) {
      case MagicPointEnum.BOTTOM_FRONT:
        return -1;
      case MagicPointEnum.BOTTOM_BACK:
        return 1;
      case MagicPointEnum.CENTER_FRONT:
      case MagicPointEnum.CENTER_BACK:
      case MagicPointEnum.TOP_ALL:
        return this.realHeight * 0.66;
      case MagicPointEnum.TOP_FRONT:
      case MagicPointEnum.TOP_BACK:
        return this.realHeight + 20;
      case MagicPointEnum.TOP_SCREEN:
        return this.y;
      default:
        return undefined;
    }
  }
}
