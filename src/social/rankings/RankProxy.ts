/*
 * Stores the ranking replies in the shared `RankModel` and announces the list and the figure. The
 * list is stored before its event, because listeners read it from the model; the figure travels
 * with its event and isn't stored here. Replies on shares and worship change the model's sets
 * without an event.
 */
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { TipManager } from '../../core/prompts/TipManager';
import {
  RankDeed,
  Rqst12303,
  Rspd12300,
  Rspd12301,
  Rspd12302,
  Rspd12303,
  Rspd12304,
} from '../../protocol/rankings';
import { RankModel } from './RankModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    RANK_ROLE_INFO: [look: Rspd12304];
    /** Asks for the share pop-up: `mode` is a `ShareMode`. */
    RANK_SHARE_UPDATE: [mode: number, rankType: number];
  }
}

export const ShareMode = { ONE: 0, ALL: 1 } as const;
export const NO_SHARE_LEFT = 49;

const model = RankModel.instance;

/** Hears the rankings, from the first opening of their screen on. */
export class RankProxy {
  static readonly instance = new RankProxy();

  init() {
    ClientSocket.addRspd(Rspd12300, this, this.onRspd12300);
    ClientSocket.addRspd(Rspd12301, this, this.onRspd12301);
    ClientSocket.addRspd(Rspd12302, this, this.onRspd12302);
    ClientSocket.addRspd(Rspd12303, this, this.onRspd12303);
    ClientSocket.addRspd(Rspd12304, this, this.onRspd12304);
  }

  askShares() {
    new Rqst12303().send();
  }

  onRspd12300(rspd: Rspd12300) {
    model.rspd = rspd;
    MessageManager.event(EventEnum.RANK_INFO_UPDATE);
  }

  onRspd12301({ rank_type, type }: Rspd12301) {
    // Every deed but `WORSHIP` counts as a share. A type that is already in its set changes
    // nothing.
    (type === RankDeed.WORSHIP ? model.worship : model.share).add(rank_type);
  }

  /**
   * Success changes no set by itself: it asks for both again, and `onRspd12303` brings them.
   */
  onRspd12302({ state }: Rspd12302) {
    if (state) this.askShares();
    else TipManager.install.showTip(NO_SHARE_LEFT);
  }

  /**
   * Both sets are replaced rather than merged, so a type that the reply leaves out no longer
   * counts as done.
   */
  onRspd12303({ share_list, worship }: Rspd12303) {
    model.share = new Set(share_list.map(({ id }) => id));
    model.worship = new Set(worship.map(({ id }) => id));
  }

  onRspd12304(look: Rspd12304) {
    MessageManager.event(EventEnum.RANK_ROLE_INFO, look);
  }
}
