import type { Control } from '../../engine/controls/Control';
import { GameConfig } from '../GameConfig';
import { SpineBase } from './SpineBase';
import { SpineEnum } from './SpineEnum';

/** Keeps the one figure of a card or a box. */
export class SpineEffect {
  private _target: SpineBase | undefined;

  constructor(private readonly _parent: Control) {}

  get target(): SpineBase | undefined {
    return this._target;
  }

  /** A hero or a monster, just above the card's ground. */
  load(res: string | number, aniName: string = SpineEnum.WAIT) {
    this._load(`${GameConfig.spinePath}${res}.sk`, aniName, 1);
  }

  /** The player's own figure (1 man, 2 woman), above all that the parent holds. */
  loadRole(res: string | number, aniName: string = SpineEnum.WAIT) {
    this._load(`${GameConfig.roleSpinePath}${res}.sk`, aniName, this._parent.numChildren);
  }

  /** As `SpineBase.changePlayByName`; nothing without a figure. */
  changePlayByName(...args: Parameters<SpineBase['changePlayByName']>) {
    this._target?.changePlayByName(...args);
  }

  getPlayTime(): number {
    return this._target?.getPlayTime() ?? 0;
  }

  /** Takes the figure off, but keeps it for the next time. */
  removeEffect() {
    this._target?.removeSelf().stop();
  }

  recovery() {
    this._target?.recovery();
    this._target = undefined;
  }

  private _load(url: string, aniName: string, index: number) {
    this._target ??= SpineBase.create();
    this._target.loadActionByName(url, aniName);
    if (!this._target.parent) this._parent.addChildAt(this._target, index);
  }
}
