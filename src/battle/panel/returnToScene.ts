import { UIEnum } from '../../core/screens/UIEnum';
import { waitSign } from '../../engine/browser/waitSign';
import { Rqst10111 } from '../../protocol/battle';

/** Ends the fight. The wait sign shows while the scene is long in coming, and goes with the battle's screen. */
export function returnToScene() {
  waitSign.begin(UIEnum.BATTLE);
  new Rqst10111().send();
}
