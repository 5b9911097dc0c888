import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { GameConfig } from '../GameConfig';
import { PartBase } from './PartBase';

/** A die that tumbles at its holder's corner and comes to rest on a face, where it stays until the next roll. */
export class Die {
  private _part: PartBase | undefined;

  constructor(private readonly _holder: Control) {}

  /** `done` runs when the face shows, unless the roll is cancelled first. */
  roll(points: number, done: () => void) {
    const part = this._fresh();
    part.listen('end', this, this._rest, [points, done]);
    this._play('throw_roll', () => {
      part.exeAction(1, true);
      part.loop = false;
    });
  }

  /** Takes the die away. */
  cancel() {
    this._part?.recovery();
    this._part = undefined;
  }

  private _rest(points: number, done: () => void) {
    const part = this._fresh();
    part.isMoreDir = true;
    part.dir = points - 1;
    this._play('throw_result');
    done();
  }

  private _fresh(): PartBase {
    this.cancel();
    this._part = this._holder.addChild(PartBase.create());
    this._part.name = 'die';
    return this._part;
  }

  private _play(effect: string, loaded?: () => void) {
    this._part?.loadAction(
      `${GameConfig.effectPath}${effect}.atlas`,
      1,
      true,
      loaded && Handler.create(this, loaded),
    );
  }
}
