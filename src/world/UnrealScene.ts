import type { StruckSceneUser } from '../protocol/records';
import { PlayerAvatar } from './actors/PlayerAvatar';
import { playerName } from './figures';
import { SceneModel } from './SceneModel';

/** Idle maps, as far as the scene has a part in them: the idle screen draws them, and other players are only noted. */
export class UnrealScene {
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
  }
}
