import { GameConfig } from '../../core/GameConfig';
import { Image } from '../../engine/controls/Image';

/** The soft spot on the ground under a monster or a mount. */
export function createShadow(): Image {
  const shadow = new Image();
  shadow.skin = `${GameConfig.assetsPath}${GameConfig.otherPath}shadow.png`;
  return shadow;
}
