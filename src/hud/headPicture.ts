import { UserModel } from '../account/player/UserModel';
import { FashionModel } from '../growth/fashion/FashionModel';
import { Scene } from '../world/Scene';

/** The picture of the player's head, in the fashion that is worn. */
export function headPicture(): string {
  const sex = UserModel.instance.userData?.sex ?? 1;
  return FashionModel.instance.headPath(Scene.my?.struck.skin ?? 0, sex);
}
