import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';
import { TraceUtils } from '../core/TraceUtils';
import type { StruckSceneUser } from '../protocol/records';
import { Assist } from './Assist';
import { PlayerAvatar } from './actors/PlayerAvatar';
import { getPlayer, playerName } from './figures';
import { SceneModel } from './SceneModel';
import { moveToPos } from './walking';

/** This many strangers are offered at most: on a busy road thousands pass in a day. */
const MOST_MET = 100;

/** Idle maps, as far as the scene has a part in them: the idle screen draws them, and other players are only noted. */
export class UnrealScene {
  constructor() {
    MessageManager.on(EventEnum.ENCOUNT_CANCEL_PK, this, this.cancelAttackPlayer);
  }

  start() {
    SceneModel.install.inUnrealScene = true;
  }

  end() {
    SceneModel.install.inUnrealScene = false;
  }

  /** Keeps a figure that is never drawn, for the top bar to offer an encounter with. */
  creatPlayer(player: StruckSceneUser) {
    const { playerAvatarMap } = SceneModel.install;
    const figure = playerAvatarMap.get(player.playerid) ?? PlayerAvatar.create();
    player.skin ||= player.sex;
    figure.init(player);
    figure.name = playerName(player.playerid);
    playerAvatarMap.set(player.playerid, figure);
    const [[eldest, gone]] = playerAvatarMap;
    if (playerAvatarMap.size <= MOST_MET) return;
    playerAvatarMap.delete(eldest);
    gone.destory();
  }

  /** Whom the player has let go returns to hunting monsters. */
  cancelAttackPlayer(playerid: number) {
    const figure = getPlayer(playerid);
    if (!figure) return TraceUtils.log(`Player ${playerid} not found`);
    const monster = Assist.findMonster();
    if (monster) moveToPos(figure, figure.posX, figure.posY, monster.x, monster.y);
  }
}
