import type { Control } from '../../engine/controls/Control';
import { Handler } from '../../engine/Handler';
import { GameConfig } from '../GameConfig';
import { PartBase } from './PartBase';
import { SoundManager } from './SoundManager';

/** A die of 170 × 190 in the middle of a holder, which tumbles and comes to lie on a face. */
export class Die {
  private readonly _roll = new PartBase();

  constructor(holder: Control) {
    this._roll.isMoreDir = true;
    holder.addChild(this._roll).pos(holder.width / 2, holder.height / 2);
  }

  /** Lets it lie with this many points up. A throw that is under way is forgotten, and calls nobody. */
  lay(points: number) {
    this._roll.unlistenAll(this);
    this._play('throw_result', () => {
      this._roll.dir = points - 1;
    });
  }

  /** `landed` runs once it lies. */
  roll(points: number, landed: () => void) {
    SoundManager.playCue('roll');
    this._roll.listen('end', this, this._land, [points, landed]);
    this._play('throw_roll', () => {
      this._roll.exeAction(1, true);
      this._roll.loop = false;
    });
  }

  private _land(points: number, landed: () => void) {
    this.lay(points);
    landed();
  }

  private _play(name: string, loaded: () => void) {
    this._roll.clear();
    this._roll.loadAction(`${GameConfig.effectPath}${name}.atlas`, 1, true, Handler.create(this, loaded));
  }
}
