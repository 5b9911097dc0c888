import { UserModel } from '../account/player/UserModel';
import { assign } from '../basics/assign';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { Layers } from '../core/screens/Layers';
import { TraceUtils } from '../core/TraceUtils';
import { frameTimer } from '../engine/time/time';
import type { StruckSceneUser } from '../protocol/records';
import { LookKind, MonsterKind, type Rspd10110, type StruckSceneMon } from '../protocol/scene';
import { Assist } from './Assist';
import type { ActionProxy } from './actors/ActionProxy';
import { CollectAvatar } from './actors/CollectAvatar';
import { MonsterAvatar } from './actors/MonsterAvatar';
import { MyAvatar } from './actors/MyAvatar';
import { PlayerAvatar } from './actors/PlayerAvatar';
import { collectingTold } from './commands/CollectCmd';
import { getMonster, getPlayer, monsterName, playerName } from './figures';
import { dismiss, selectedTarget } from './orders';
import { SceneDrops } from './SceneDrops';
import { SceneModel } from './SceneModel';
import { sceneNeighbours } from './sceneNeighbours';
import type { UnrealScene } from './UnrealScene';
import { moveToPos } from './walking';

/** Milliseconds for which a beaten monster stays. */
const DYING = 1000;

const model = SceneModel.install;

/** Keeps the figures of the scene layer in step with the records: who comes, walks, changes and leaves. */
export class ScenePopulation {
  private readonly _drops = new SceneDrops();

  constructor(private readonly _unrealScene: UnrealScene) {
    const { on } = MessageManager;
    on(EventEnum.ADD_PLAYER, this, this.addPlayer);
    on(EventEnum.REMOVE_PLAYER, this, this.removePlayer);
    on(EventEnum.ADD_MONSTER, this, this.addMonster);
    on(EventEnum.REMOVE_MONSTER, this, this.removeMonster);
    on(EventEnum.MONSTER_DIE, this, this.monsterDie);
    on(EventEnum.PLAYER_MOVE, this, (to) => walk(getPlayer(to.playerid), to));
    on(EventEnum.MONSTER_MOVE, this, (to) => walk(getMonster(to.id), to));
    on(EventEnum.UPDATE_MONSTER_HP, this, (id) => getMonster(id)?.updateHP());
    on(EventEnum.UPDATE_BODY, this, ({ playerid }) => getPlayer(playerid)?.refreshAction());
    on(EventEnum.UPDATE_MOUNT, this, ({ playerid }) => getPlayer(playerid)?.updateMount());
    on(EventEnum.UPDATE_WING, this, ({ playerid }) => getPlayer(playerid)?.updateWing());
    on(EventEnum.UPDATE_TITLE, this, (id) => getPlayer(id)?.updateTitle());
    on(EventEnum.PLAYER_RENAME, this, (id) => getPlayer(id)?.updateName());
    on(EventEnum.UPDATE_RUNNING_STATE, this, this.updateRunningState);
    on(EventEnum.COLLECT_UPDATE, this, collectingTold);
  }

  // ── Players

  private addPlayer(record: StruckSceneUser) {
    const { playerid } = record;
    if (model.allPlayer.has(playerid)) return;
    model.allPlayer.set(playerid, record);
    const isMine = playerid === model.playerID;
    if (!isMine && model.onIdleMap) return this._unrealScene.creatPlayer(record);
    const figure = isMine ? myFigure() : PlayerAvatar.create();
    figure.init(record);
    figure.name = playerName(playerid);
    figure.speedValue = UserModel.instance.gameConfigVo.role_speed;
    figure.visible = !model.onIdleMap;
    if (!model.onIdleMap) Layers.sceneContainer.addChild(figure);
    if (isMine) MessageManager.event(EventEnum.MY_PLAYER_INIT);
    else if (model.control || !model.onBattlefield) figure.listen('tap', this, this.avatarHandler, [figure]);
  }

  private removePlayer(id: number) {
    if (model.allPlayer.delete(id)) dismiss(getPlayer(id));
  }

  private updateRunningState({ playerid, type, value }: Rspd10110) {
    if (type === LookKind.FIGHTING) getPlayer(playerid)?.updateRunningState();
    else if (type === LookKind.COLLECTING && playerid === model.playerID)
      collectingTold(value === LookKind.COLLECTING ? 1 : 0);
  }

  // ── Monsters

  private addMonster(record: StruckSceneMon) {
    const { id, prototype_id, mon_type } = record;
    if (model.onIdleMap) model.conquerDropMap.set(mon_type, record);
    else if (id < 1 && prototype_id < 1) this._drops.addDrop(record);
    else if (!model.allMonster.has(id)) {
      model.allMonster.set(id, record);
      const figure = figureOf(mon_type);
      if (!figure) return;
      figure.init(record);
      figure.name = monsterName(id);
      figure.speedValue = UserModel.instance.gameConfigVo.monster_speed;
      Layers.sceneContainer.addChild(figure);
      if (model.control && mon_type !== MonsterKind.DECOY)
        figure.listen('tap', this, this.avatarHandler, [figure]);
    }
  }

  private removeMonster(id: number) {
    if (model.allMonster.delete(id)) dismiss(getMonster(id));
  }

  private monsterDie(id: number) {
    const record = model.allMonster.get(id);
    if (record) frameTimer.once(DYING, this, this.delMonster, [record], { replace: false });
  }

  /** By now the same id may be another monster's, on another map. */
  private delMonster(record: StruckSceneMon) {
    if (model.allMonster.get(record.id) === record) this.removeMonster(record.id);
  }

  private avatarHandler(figure: ActionProxy) {
    TraceUtils.log('monster click', figure.name, figure.getBounds().width, figure.getBounds().height);
    selectedTarget(figure);
  }
}

function myFigure(): MyAvatar {
  Assist.master ??= new MyAvatar();
  return assign(Assist.master, { targetX: 0, targetY: 0, rotation: 0 });
}

function figureOf(kind: number): MonsterAvatar | CollectAvatar | undefined {
  if (kind === MonsterKind.COLLECTABLE) return CollectAvatar.create();
  if (kind === MonsterKind.MONSTER || kind === MonsterKind.STILL) return MonsterAvatar.create();
  if (kind < MonsterKind.VIRTUAL) return undefined;
  return sceneNeighbours.idle?.createMonster() ?? MonsterAvatar.create();
}

/** The step under way is finished first, and may lead away from where they are now: the way begins where it ends. */
function walk(figure: ReturnType<typeof getPlayer | typeof getMonster>, { x, y }: { x: number; y: number }) {
  if (!figure) return;
  figure.clearAllAction();
  moveToPos(figure, figure.struck.x, figure.struck.y, x, y);
}
