/*
 * Takes in the hall's replies and spreads them. The hall itself goes into the shared model, from
 * which the main screen redraws on FIGHTSOUL_INFO_UPDATE, while logs, revenge lists and looks
 * travel inside their notifications and aren't kept. The reply to a fight makes the proxy ask for
 * the whole hall again.
 */
import { assign } from '../../basics/assign';
import { celebration } from '../../battle/stages/celebration';
import { sharedTips } from '../../config/sharedTips';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { TipManager } from '../../core/prompts/TipManager';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import {
  Rqst14400,
  Rspd14400,
  Rspd14401,
  Rspd14403,
  Rspd14405,
  Rspd14406,
  Rspd14407,
  Rspd14409,
  Rspd14410,
} from '../../protocol/fightSoul';
import { Celebrated } from '../../world/sceneNeighbours';
import { FightSoulModel } from './FightSoulModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    FIGHTSOUL_INFO_UPDATE: [];
    /** The log, or the list of revenge. */
    FIGHTSOUL_LOG_UPDATE: [reply: Rspd14403 | Rspd14406];
    FIGHTSOUL_ROLE_RANK: [look: Rspd14409];
  }
}

const model = FightSoulModel.install;

/** Hears the replies of the fight-soul hall, from when one of its screens is first made. */
export class FightSoulProxy extends ProxyBase {
  static readonly install = new FightSoulProxy();

  init() {
    ClientSocket.addRspd(Rspd14400, this, this.onRspd14400);
    ClientSocket.addRspd(Rspd14401, this, this.onRspd14401);
    ClientSocket.addRspd(Rspd14403, this, this.onRspd14403);
    ClientSocket.addRspd(Rspd14405, this, this.onRspd14405);
    ClientSocket.addRspd(Rspd14406, this, this.onRspd14406);
    ClientSocket.addRspd(Rspd14407, this, this._ask);
    ClientSocket.addRspd(Rspd14409, this, this.onRspd14409);
    ClientSocket.addRspd(Rspd14410, this, this.onRspd14410);
  }

  onRspd14400(hall: Rspd14400) {
    // The cells are filled in list order, so sorting by pos makes them follow the places.
    hall.list.sort((a, b) => a.pos - b.pos);
    // Has to be set before the notification, because listeners read the model and get no data with
    // the event.
    model.rspd = hall;
    this.sendNotification(EventEnum.FIGHTSOUL_INFO_UPDATE);
  }

  onRspd14401({ win }: Rspd14401) {
    // Must come before the hall is replaced, since reachBox compares the new wins with the old
    // count. From 3 to 4 wins a box opens; from 4 to 5 none does, as 5 is odd.
    if (model.reachBox(win)) celebration.state = Celebrated.STREAK;
    this._ask();
  }

  onRspd14403(log: Rspd14403) {
    this.sendNotification(EventEnum.FIGHTSOUL_LOG_UPDATE, log);
  }

  onRspd14405(ranking: Rspd14405) {
    // Without this, a ranking that isn't awaited would open its screen unasked.
    if (!ClientSocket.isAwaited(Rspd14405)) return;
    if (ranking.list.length) UIManager.flushdata(UIEnum.FIGHTSOUL_RANK, ranking);
    else TipManager.install.showTip(sharedTips.CLOSED);
  }

  onRspd14406(enemies: Rspd14406) {
    this.sendNotification(EventEnum.FIGHTSOUL_LOG_UPDATE, enemies);
  }

  onRspd14409(look: Rspd14409) {
    this.sendNotification(EventEnum.FIGHTSOUL_ROLE_RANK, look);
  }

  onRspd14410({ fight_num, buy_num }: Rspd14410) {
    // The two counts are patched into the loaded hall, so its list stays and no further request is
    // needed.
    if (model.rspd) assign(model.rspd, { count: fight_num, refresh_count: buy_num });
    this.sendNotification(EventEnum.FIGHTSOUL_INFO_UPDATE);
  }

  /** A fight has changed the hall. */
  private _ask() {
    new Rqst14400().send();
  }
}
