import { UserModel } from '../account/player/UserModel';
import { EventEnum } from '../core/EventEnum';
import { SoundManager } from '../core/effects/SoundManager';
import { GameConfig } from '../core/GameConfig';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { TraceUtils } from '../core/TraceUtils';
import type { Control, Touch } from '../engine/controls/Control';
import { traceOnce } from '../engine/diagnostics/trace';
import { Handler } from '../engine/Handler';
import { Stage } from '../engine/Stage';
import { stageSize } from '../engine/stageSize';
import { frameTimer, time } from '../engine/time/time';
import { MapGridEnum } from '../formats/walkGrid';
import { MapTypeEnum, Rqst10100, Rqst10101 } from '../protocol/scene';
import { MagicManager } from '../skills/MagicManager';
import { Assist } from './Assist';
import { ActionProxy } from './actors/ActionProxy';
import type { MyAvatar } from './actors/MyAvatar';
import { collectAttackUpdate } from './commands/CollectCmd';
import { sortScene } from './depth';
import { getMonster, getPlayer } from './figures';
import { GameMap } from './map/GameMap';
import { selectedTarget, steer } from './orders';
import { SceneModel } from './SceneModel';
import { ScenePopulation } from './ScenePopulation';
import { sceneNeighbours } from './sceneNeighbours';
import { showBloodEffect } from './showBloodEffect';
import { UnrealScene } from './UnrealScene';
import { moveToPos, myMove } from './walking';

/** The camera looks at the figure's chest, this many pixels above its feet. */
const CHEST = 80;
/** Map pixels from a figure's feet to the farthest that is seen of it: its wings, its name, its title. */
const REACH = 400;
/** Milliseconds between two depth sorts, and two reports of the player's cell. */
const SORT_PERIOD = 500;
const WALKING = 0;

const model = SceneModel.install;
const map = GameMap.instance;

/** The world that the player sees: it follows every change of map, and moves effects, figures and camera every frame. */
export class Scene {
  static readonly getPlayer = getPlayer;
  static readonly getMonster = getMonster;
  static readonly moveToPos = moveToPos;
  static readonly myMove = myMove;
  static readonly selectedTarget = selectedTarget;
  static readonly collectAttackUpdate = collectAttackUpdate;

  private readonly _unrealScene = new UnrealScene();
  private _sortTime = 0;

  /** The player's own figure, from the first map on. */
  static get my(): MyAvatar | undefined {
    return Assist.master;
  }

  /** Asks the server where the player is. */
  static enter() {
    new Rqst10101().send();
  }

  /** Starts the map's music, if it has any. While the loading screen stands, the line is left to the pictures. */
  static playMusic() {
    if (UIManager.isShow(UIEnum.LOADING_BAR)) frameTimer.frameOnce(1, Scene, Scene.playMusic);
    else if (model.map?.sound) SoundManager.playMusic(`${GameConfig.soundPath}${model.map.sound}.mp3`);
  }

  constructor() {
    map.init();
    new ScenePopulation(this._unrealScene);
    MessageManager.on(EventEnum.MAP_CHANGE, this, this.mapchangeHandler);
    MessageManager.on(EventEnum.SHOW_BLOOD_EFFECT, undefined, showBloodEffect);
    Stage.root.listen('tap', this, this.mapClickHandler);
    frameTimer.frameLoop(1, this, this.mainloop);
  }

  // ── A new map

  private mapchangeHandler() {
    TraceUtils.log(`Enter Map:${model.mapID}`);
    Scene.my?.forceClear();
    Assist.lastMyAttackCmd = undefined;
    // Without a grid a walk is a leap: the hunt waits for the new map to say whether there is one.
    Assist.stop();
    this._unrealScene.end();
    if (model.onIdleMap) sceneNeighbours.idle?.showMap(model.mapID);
    emptyLayer(Layers.sceneContainer);
    TraceUtils.log(`surplus:${Layers.sceneContainer.numChildren}`);
    map.loadData(Handler.create(this, this.mapDataComplete));
    SoundManager.stopAll();
    Scene.playMusic();
    const inFight = model.map?.type === MapTypeEnum.BATTLE;
    if (GameConfig.isSound)
      SoundManager.setSoundVolume(inFight ? GameConfig.fightSound : GameConfig.baseMusic);
  }

  private mapDataComplete() {
    if (model.onIdleMap) this._unrealScene.start();
    else if (model.map?.assist === 1) Assist.start();
    else Assist.stop();
  }

  private mapClickHandler({ target, x, y }: Touch) {
    if (target === Stage.root && model.control) steer(...map.cellAt(x, y));
  }

  // ── Every frame

  private mainloop() {
    if (!model.map) return;
    const inFight = model.map.type === MapTypeEnum.BATTLE;
    const tick = frameTimer.delta * (inFight ? time.battleSpeed : 1);
    guarded(MagicManager, frameTimer.delta);
    const { children } = Layers.sceneContainer;
    for (let i = 0, count = children.length; i < count; i++) {
      const child = children[i];
      if (child instanceof ActionProxy) guarded(child, tick);
    }
    const my = Scene.my;
    if (!my || model.onIdleMap || inFight) return;
    this._follow(my);
    this._restFar();
    if (frameTimer.now - this._sortTime <= SORT_PERIOD) return;
    this._sortTime = frameTimer.now;
    sortScene(Layers.sceneContainer);
    if (model.onBattlefield) this.synchronousPos(my);
  }

  private _follow(my: MyAvatar) {
    map.lookAt(my.x, my.y - CHEST);
    if (!map.dirty) return;
    map.mapRender();
    // On whole screen pixels, or the tiles would show their seams.
    const place = (camera: number) =>
      Math.round(-camera * GameConfig.scale * stageSize.density) / stageSize.density;
    const x = place(map.cameraX);
    const y = place(map.cameraY);
    for (const layer of [map, Layers.sceneContainer]) layer.pos(x, y);
    // The figure takes back what that rounds off, or it would tremble in the middle of the screen.
    my.pivotX = (x + map.cameraX * GameConfig.scale) / my.scaleX;
    my.pivotY = y + map.cameraY * GameConfig.scale;
  }

  /** Figures beyond the screen's edges cost nothing. */
  private _restFar() {
    const { cameraX, cameraY, cameraWid, cameraHei } = map;
    for (const child of Layers.sceneContainer.children)
      if (child instanceof ActionProxy)
        child.offScreen =
          child.x < cameraX - REACH ||
          child.y < cameraY - REACH ||
          child.x > cameraX + cameraWid + REACH ||
          child.y > cameraY + cameraHei + REACH;
  }

  /** Tells the battle server of a new cell. */
  private synchronousPos({ posX, posY }: MyAvatar) {
    const told = UserModel.instance.userData;
    if (!told || (told.x === posX && told.y === posY) || map.inGridType(posX, posY, MapGridEnum.OBSTACLE))
      return;
    new Rqst10100(WALKING, posX, posY).sendCross();
    told.x = posX;
    told.y = posY;
  }
}

/** One that throws doesn't hold up the others. */
export function guarded(one: { update(tick: number): void }, tick: number) {
  try {
    one.update(tick);
  } catch (error) {
    traceOnce(`try catch:${error}+${(error as Error).name}`);
  }
}

/** Gives back all figures and effects of a layer, the topmost first. */
export function emptyLayer(layer: Control) {
  for (const child of [...layer.children].reverse()) {
    // A mount may have left with its owner already.
    if (child.parent !== layer) continue;
    const pooled = child as { destory?(): void; recovery?(): void };
    (pooled.destory ?? pooled.recovery)?.call(child);
    layer.removeChild(child);
  }
}
