/*
 * Turns the travel and jigsaw replies into events for the screens, updating the model first where
 * a reply changes it. Replies about a raised limit or a gift are not passed on; they trigger a new
 * request, whose reply then brings the fresh figures. init must run before the first request, or
 * its reply finds no handler.
 */
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import {
  JigsawOrder,
  Rqst14100,
  Rqst14101,
  Rspd14100,
  Rspd14101,
  Rspd14102,
  Rspd14103,
  Rspd14104,
  Rspd14105,
} from '../../protocol/travel';
import { TravelModel } from './TravelModel';

/**
 * Merges these events into the shared interface; each tuple gives an event's arguments in order.
 */
declare module '../../core/EventEnum' {
  interface EventArgs {
    TRAVEL_BODY_INFO: [info: Rspd14100];
    TRAVEL_REWARD_INFO: [travel: Rspd14102];
    /** The number of full sets of a map. */
    TRAVEL_INFO: [complete: number, map: number];
    TRAVEL_LOG: [log: Rspd14104];
  }
}

const DOT_TAB = 8;

/** Hears the replies of travel and its jigsaws, from their first request on. */
export class TravelProxy extends ProxyBase {
  static readonly instance = new TravelProxy();

  init() {
    ClientSocket.addRspd(Rspd14100, this, this.onRspd14100);
    ClientSocket.addRspd(Rspd14101, this, this.onRspd14101);
    ClientSocket.addRspd(Rspd14102, this, this.onRspd14102);
    ClientSocket.addRspd(Rspd14103, this, this.ask);
    ClientSocket.addRspd(Rspd14104, this, this.onRspd14104);
    ClientSocket.addRspd(Rspd14105, this, this.onRspd14105);
  }

  ask() {
    new Rqst14100().send();
  }

  askFragments(map: number) {
    new Rqst14101(map, JigsawOrder.ASK).send();
  }

  onRspd14100(rspd: Rspd14100) {
    this._noteDue(rspd);
    this.sendNotification(EventEnum.TRAVEL_BODY_INFO, rspd);
  }

  onRspd14101(rspd: Rspd14101) {
    // The counts are stored while the arguments are built, so listeners already find them in the
    // model.
    this.sendNotification(EventEnum.TRAVEL_INFO, [TravelModel.instance.updateMapInfo(rspd), rspd.map]);
  }

  onRspd14102(rspd: Rspd14102) {
    this._noteDue(rspd);
    this.sendNotification(EventEnum.TRAVEL_REWARD_INFO, rspd);
  }

  onRspd14104(rspd: Rspd14104) {
    this.sendNotification(EventEnum.TRAVEL_LOG, rspd);
  }

  onRspd14105({ type }: Rspd14105) {
    this.askFragments(type);
  }

  private _noteDue({ count, idlist }: Rspd14100 | Rspd14102) {
    // Replaces the whole set, whereas a jigsaw reply adds or removes just its own map.
    TravelModel.instance.claimable = new Set(idlist.map(({ id }) => id));
    // The dot is 1 when stamina or a claimable map is left, and otherwise 0.
    UserModel.instance.updateReddotStatus(UIEnum.TRAVEL, DOT_TAB, Number(count > 0 || idlist.length > 0));
  }
}
