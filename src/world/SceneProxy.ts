import { neighbours } from '../account/player/neighbours';
import { UserModel } from '../account/player/UserModel';
import { CHAPTER } from '../config/battle';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { ClientSocket } from '../core/net/ClientSocket';
import { CrossServer } from '../core/net/CrossServer';
import { CrossSocket } from '../core/net/CrossSocket';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { TraceUtils } from '../core/TraceUtils';
import { Rspd10400 } from '../protocol/crossServer';
import type { StruckIdList, StruckSceneUser } from '../protocol/records';
import {
  LookKind,
  MapTypeEnum,
  Rspd10100,
  Rspd10101,
  Rspd10102,
  Rspd10103,
  Rspd10104,
  Rspd10105,
  Rspd10106,
  Rspd10107,
  Rspd10108,
  Rspd10109,
  Rspd10110,
  Rspd10119,
  Rspd10120,
  Rspd10121,
  Rspd13000,
  type StruckSceneMon,
} from '../protocol/scene';
import { Assist } from './Assist';
import { getPlayer } from './figures';
import { SceneModel } from './SceneModel';
import { Celebrated, sceneNeighbours } from './sceneNeighbours';

const model = SceneModel.install;

/** Turns what the servers say about the map into changes of the scene model, and events. It makes no figures. */
export class SceneProxy {
  static readonly install = new SceneProxy();

  init() {
    for (const socket of [ClientSocket, CrossSocket]) {
      socket.addRspd(Rspd10100, this, this.onRspd10100);
      socket.addRspd(Rspd10101, this, this.onRspd10101);
      socket.addRspd(Rspd10102, this, this.onRspd10102);
      socket.addRspd(Rspd10103, this, this.onRspd10103);
      socket.addRspd(Rspd10104, this, this.onRspd10104);
      socket.addRspd(Rspd10105, this, this.onRspd10105);
      socket.addRspd(Rspd10106, this, this.onRspd10106);
      socket.addRspd(Rspd10107, this, this.onRspd10107);
      socket.addRspd(Rspd10110, this, this.onRspd10110);
    }
    CrossSocket.addRspd(Rspd10108, this, this.onRspd10108);
    CrossSocket.addRspd(Rspd10109, this, this.onRspd10109);
    ClientSocket.addRspd(Rspd10119, this, this.onRspd10119);
    ClientSocket.addRspd(Rspd10120, this, this.onRspd10120);
    ClientSocket.addRspd(Rspd10121, this, this.onRspd10121);
    ClientSocket.addRspd(Rspd10400, this, this.onRspd10400);
    ClientSocket.addRspd(Rspd13000, this, this.onRspd13000);
  }

  /** Goes over to a map with nobody on it; also a battle report begins so. */
  changeMap(mapId: number) {
    model.enter(mapId);
    MessageManager.event(EventEnum.MAP_CHANGE);
  }

  // ── Who comes, walks and leaves

  onRspd10100(rspd: Rspd10100) {
    if (rspd.playerid !== model.playerID) MessageManager.event(EventEnum.PLAYER_MOVE, rspd);
  }

  onRspd10101({ map_id, SceneUser, SceneMon }: Rspd10101) {
    this.changeMap(map_id);
    addPlayers(SceneUser);
    addMonsters(SceneMon);
  }

  onRspd10102(rspd: Rspd10102) {
    MessageManager.event(EventEnum.MONSTER_MOVE, rspd);
  }

  onRspd10103({ playerdata }: Rspd10103) {
    if (takesFigures()) addPlayers(playerdata);
  }

  onRspd10104({ playerid }: Rspd10104) {
    MessageManager.event(EventEnum.REMOVE_PLAYER, playerid);
  }

  onRspd10105({ EnterUser, LeaveUser, EnterMon, LeaveMon }: Rspd10105) {
    if (!takesFigures()) return;
    addPlayers(EnterUser);
    for (const { id } of LeaveUser) MessageManager.event(EventEnum.REMOVE_PLAYER, id);
    addMonsters(EnterMon);
    removeMonsters(LeaveMon);
  }

  onRspd10106({ mondata }: Rspd10106) {
    if (takesFigures()) addMonsters(mondata);
  }

  onRspd10107({ monidlist }: Rspd10107) {
    removeMonsters(monidlist);
  }

  // ── Health and looks

  onRspd10108({ monId, hp }: Rspd10108) {
    const monster = model.allMonster.get(monId);
    if (!monster) return;
    monster.hp = hp;
    MessageManager.event(EventEnum.UPDATE_MONSTER_HP, monId);
    if (hp === 0) MessageManager.event(EventEnum.REMOVE_MONSTER, monId);
  }

  onRspd10109({ playerid, hp }: Rspd10109) {
    const isMine = playerid === model.playerID;
    if (isMine && model.battlefieldRuns) {
      if (hp === 0) {
        UIManager.hide(UIEnum.KF_CRAZY_REVIVE);
        UIManager.hide(UIEnum.KF_CRAZY_FIGHT_LOG);
      }
      const info = sceneNeighbours.battlefield?.info;
      if (info) info.hp = hp;
      MessageManager.event(EventEnum.RUNNING_INFO_UPDATE);
    }
    const player = model.allPlayer.get(playerid);
    if (!player) return;
    player.hp = hp;
    getPlayer(playerid)?.updateHP();
    if (isMine) MessageManager.event(EventEnum.UPDATE_MY_HP, hp);
  }

  onRspd10110(rspd: Rspd10110) {
    if (!model.mapID) return;
    const player = model.allPlayer.get(rspd.playerid);
    if (player) changeLook(player, rspd);
    MessageManager.event(EventEnum.UPDATE_ROLE);
  }

  // ── God generals

  onRspd10119({ reward }: Rspd10119) {
    if (neighbours.battle) neighbours.battle.reward = reward;
  }

  onRspd10120(rspd: Rspd10120) {
    model.updateBorthDatas(rspd);
    MessageManager.event(EventEnum.SHOW_GOD_BORTH);
  }

  onRspd10121({ type }: Rspd10121) {
    for (const drop of type) {
      TraceUtils.log(drop.id);
      MessageManager.event(EventEnum.REMOVE_DROP, drop);
    }
  }

  // ── Stages and the battle server

  onRspd13000({ point_num, state }: Rspd13000) {
    if (!state) {
      Assist.auto = false;
      MessageManager.event(EventEnum.UNREAL_UPDATE_WAVE, [true]);
      return;
    }
    const { userData } = UserModel.instance;
    model.waveNum = 0;
    if (userData) userData.stage = point_num;
    if (model.isMaxPass) Assist.auto = false;
    if (point_num > 1 && point_num % CHAPTER === 1 && sceneNeighbours.passEffect)
      sceneNeighbours.passEffect.state = Celebrated.STAGES;
    MessageManager.event(EventEnum.UPDATE_STAGE);
    MessageManager.event(EventEnum.UNREAL_UPDATE_WAVE, []);
  }

  onRspd10400({ ip, port, token }: Rspd10400) {
    CrossServer.instance.onRspdCross(ip, port, token);
    CrossServer.instance.connect();
  }
}

/** Nobody enters during a fight: the server repeats them all when it is over. */
function takesFigures(): boolean {
  return model.map !== undefined && model.map.type !== MapTypeEnum.BATTLE;
}

function addPlayers(players: StruckSceneUser[]) {
  for (const player of players) MessageManager.event(EventEnum.ADD_PLAYER, player);
}

function addMonsters(monsters: StruckSceneMon[]) {
  for (const monster of monsters) MessageManager.event(EventEnum.ADD_MONSTER, monster);
}

function removeMonsters(monsters: StruckIdList[]) {
  for (const { id } of monsters) MessageManager.event(EventEnum.REMOVE_MONSTER, id);
}

function changeLook(player: StruckSceneUser, rspd: Rspd10110) {
  const { playerid, type, value } = rspd;
  const mine = playerid === model.playerID ? UserModel.instance.userData : undefined;
  switch (type) {
    case LookKind.BODY:
      player.skin = value;
      MessageManager.event(EventEnum.UPDATE_BODY, rspd);
      if (mine) MessageManager.event(EventEnum.UPDATE_MY_BODY, rspd);
      break;
    case LookKind.WING:
      player.wing_stage = value;
      MessageManager.event(EventEnum.UPDATE_WING, rspd);
      break;
    case LookKind.MOUNT:
      player.month_state = value;
      MessageManager.event(EventEnum.UPDATE_MOUNT, rspd);
      break;
    case LookKind.TITLE:
      player.title_id = value;
      MessageManager.event(EventEnum.UPDATE_TITLE, playerid);
      if (!mine) break;
      mine.title_id = value;
      MessageManager.event(EventEnum.TITLE_WEAR, value);
      break;
    case LookKind.COLLECTING:
    case LookKind.FIGHTING:
    case LookKind.SPRINTING:
      changeState(player, type, value !== 0);
      MessageManager.event(EventEnum.UPDATE_RUNNING_STATE, rspd);
  }
}

/** A state ends only itself. To collect one stands still, and a sprint goes on afterwards. */
function changeState(player: StruckSceneUser, state: number, begins: boolean) {
  const isKept = state === LookKind.COLLECTING && player.state === LookKind.SPRINTING;
  if (begins && !isKept) player.state = state;
  else if (player.state === state) player.state = 0;
}
