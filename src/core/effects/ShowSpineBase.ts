import { Skeleton } from '../../engine/animation/Skeleton';
import { GameConfig } from '../GameConfig';
import { SPINE_X, SPINE_Y } from './SpineBase';
import { SpineEnum } from './SpineEnum';

/** The figure of a show card, which lives as long as the card. */
export class ShowSpineBase extends Skeleton {
  /** The animation asked for last. */
  curAniName = '';
  completeAltas = false;
  private _isLoop = true;

  constructor() {
    super();
    this.pos(SPINE_X, SPINE_Y);
  }

  loadAction(resid: string | number, aniName: string = SpineEnum.WAIT) {
    this.curAniName = aniName;
    this._isLoop = true;
    this._show(`${GameConfig.spinePath}${resid}.sk`);
  }

  /** The player's own figure. Once it is there, only its animation changes. */
  loadRoleAction(resid: string | number, aniName: string = SpineEnum.ROLEWAIT, isLoop = false) {
    if (aniName === this.curAniName) return;
    this.curAniName = aniName;
    this._isLoop = isLoop;
    if (this.completeAltas) this.play(aniName, { loop: isLoop });
    else this._show(`${GameConfig.roleSpinePath}${resid}.sk`);
  }

  recovery() {
    this.stop();
    this.removeSelf();
  }

  private _show(url: string) {
    this.open(url, (found) => {
      this.completeAltas = found;
      this.play(this.curAniName, { loop: this._isLoop });
    });
  }
}
