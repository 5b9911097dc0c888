import { midnight } from '../../account/player/days';
import { UserModel } from '../../account/player/UserModel';
import { TowerVo } from '../../config/tower';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { storage } from '../../engine/browser/storage';

const sweepKey = () => `towerSweep${UserModel.instance.userData?.playerid}`;
const today = () => String(midnight(GameConfig.severTime));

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

  /** Whether the day's sweep is used. No reply tells it, so the device remembers. */
  get isSwept(): boolean {
    return storage.get(sweepKey()) === today();
  }

  noteSweep() {
    storage.set(sweepKey(), today());
  }
}
