/** Scenery beside the road: trees, houses, and whatever else makes the way worth running. */

import { picture } from '../assets';
import { bitwiseRound } from '../engine/shapes';
import { game } from '../game';
import { EntityTrackObject, ObjectType } from './EntityTrackObject';

const COUNT = 28;

/**
 * Ids are padded to two digits, so id 3 loads bg03.png, and an index in this list is the id that
 * setImageId() takes.
 */
const images = Array.from({ length: COUNT }, (_, id) =>
  picture(`media/graphics/game/objects/bg${String(id).padStart(2, '0')}.png`, true),
);

export class EntityGameBgObject extends EntityTrackObject {
  readonly objType = ObjectType.Background;
  imageId = 0;
  image = images[0];

  /**
   * The offset is the middle of the picture's bottom edge, so pos marks the foot of the scenery.
   * ready() runs this again with the stored id, so the offset is set even when no id was ever
   * given.
   */
  setImageId(id?: number) {
    if (id === undefined) return;
    this.imageId = id;
    this.image = images[id];
    this.offset.x = this.image.width / 2;
    this.offset.y = this.image.height;
  }

  override ready() {
    this.setImageId(this.imageId);
    super.ready();
  }

  override draw(context: CanvasRenderingContext2D) {
    if (!this.project()) return;
    const { haze, image, offset, scale } = this;
    const x = bitwiseRound(this.pos.x - offset.x * scale);
    // Skips scenery at zero haze and whatever lies wholly past the left or right edge.
    const isSeen = haze > 0 && x < game.screen.width && x + image.width * scale > 0;
    if (!isSeen) return;
    context.globalAlpha = haze;
    const y = bitwiseRound(this.pos.y - offset.y * scale);
    // Integer arguments aren't boxed, and this runs hundreds of times a frame.
    image.draw(context, x, y, bitwiseRound(image.width * scale), bitwiseRound(image.height * scale));
    context.globalAlpha = 1;
  }
}
