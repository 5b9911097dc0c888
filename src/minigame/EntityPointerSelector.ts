/** The finger or mouse as a small square that buttons are tested with. */
import { Entity } from './engine/Entity';
import { game } from './game';

const SIZE = 15;

export class EntityPointerSelector extends Entity {
  /** The square's place when it was last asked for. */
  readonly box = { x: 0, y: 0, w: SIZE, h: SIZE };
  /** Its centre alone, for what is tested more narrowly. */
  readonly centre = { x: 0, y: 0, w: 1, h: 1 };

  override init(x: number, y: number) {
    super.init(x, y);
    this.drawOrder = 5000;
    this.size.x = SIZE;
    this.size.y = SIZE;
  }

  /** Puts the square's centre on the finger. */
  refreshPos() {
    const { point } = game.input;
    this.pos.x = point.x - SIZE / 2;
    this.pos.y = point.y - SIZE / 2;
    this.box.x = this.pos.x;
    this.box.y = this.pos.y;
    this.centre.x = point.x;
    this.centre.y = point.y;
  }
}

/** The pointer of the current level. */
export function findPointer(): EntityPointerSelector {
  const pointer = game.world.first(EntityPointerSelector);
  if (!pointer) throw new Error('The level has no pointer');
  return pointer;
}
