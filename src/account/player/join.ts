/*
 * Wires the player's state to the game in `join`, then opens the exchange with the server in
 * `start`. `join` belongs first and runs once: a second call would push the `resumed` steps again.
 */
import { informed } from '../../core/net/firstAnswers';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { Rqst10002 } from '../../protocol/player';
import { GameLoading } from '../login/GameLoading';
import { moments } from './neighbours';
import { watchOpenings } from './openings';
import { PanelTipModule } from './PanelTipModule';
import { PowerupModule } from './PowerupModule';
import { RenameMediator } from './RenameMediator';
import { UserModel } from './UserModel';
import { UserProxy } from './UserProxy';

export function join() {
  UIManager.register(UIEnum.POWER_UP, PowerupModule);
  UIManager.register(UIEnum.PANEL_TIP, PanelTipModule);
  UIManager.register(UIEnum.RENAME, RenameMediator);
  UserProxy.install.init();
  UserModel.instance.init();
  watchOpenings();
  // Runs at `reach('resumed')`, not now; the dots are emptied in place, so whoever holds the
  // dictionary sees it empty too.
  moments.resumed.push(() => UserModel.instance.reddotDic.clear());
  moments.resumed.push(() => informed.clear());
  // Only the handler is stored here; each call overwrites the model's time with the seconds
  // passed.
  GameLoading.timeHeard = (seconds) => {
    UserModel.instance.severTime = seconds;
  };
}

export function start() {
  new Rqst10002().send();
}
