import { UserModel } from '../account/player/UserModel';
import { GameConfig } from '../core/GameConfig';
import { Scene } from '../world/Scene';
import { barNeighbours } from './barNeighbours';

/** The picture of the player's head, in the fashion that is worn. */
export function headPicture(): string {
  const sex = UserModel.instance.userData?.sex ?? 1;
  const head = barNeighbours.fashions?.getRoleHeadById(Scene.my?.struck.skin || sex) ?? sex;
  return `${GameConfig.iconPath}head/${head}.png`;
}
