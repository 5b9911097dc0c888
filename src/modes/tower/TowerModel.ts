import { TowerVo } from '../../config/tower';
import { Tables } from '../../core/data/Tables';

/** The floors of the tower, and how many of them the player has passed. */
export class TowerModel {
  static readonly instance = new TowerModel();

  layer = 0;

  get towers() {
    return Tables.byId(TowerVo);
  }

  /** From the top down. */
  get getTowers(): TowerVo[] {
    return [...Tables.all(TowerVo)].reverse();
  }

  get max(): number {
    return Tables.all(TowerVo).length;
  }

  /** The floor to fight; the top one when all are passed. */
  get next(): TowerVo | undefined {
    return this.towers.get(Math.min(this.layer + 1, this.max));
  }
}
