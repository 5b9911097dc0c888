import { sinceMidnight } from '../../account/player/days';
import { ActivityVo } from '../../config/activities';
import { GameConfig } from '../../core/GameConfig';

/** An event of the day as it stands now, by the server's clock. */
export class TimedActivity extends ActivityVo {
  /** How often the player can still take part today. */
  leftTimes = 0;
  /** The player has looked at its notice. */
  hasTip = false;

  /** Seconds since it opened today; negative before. */
  get openDiff(): number {
    return sinceMidnight(GameConfig.severTime) - this.opensAt;
  }

  /** An `OpenState`. */
  get openState(): number {
    return this.stateAt(sinceMidnight(GameConfig.severTime));
  }

  /** Seconds until it closes. */
  get leftTime(): number {
    return Math.max(0, this.closesAt - this.opensAt - this.openDiff);
  }
}
