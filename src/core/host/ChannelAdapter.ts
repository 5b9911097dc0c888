import { storage } from '../../engine/browser/storage';
import { time } from '../../engine/time/time';
import { ORDERS } from '../../protocol/channels';
import { GameConfig } from '../GameConfig';
import { Http } from '../net/Http';
import { Turns } from '../net/Turns';

/** Milliseconds after which a host that says nothing may be asked again. */
const SILENCE = 5000;
/** The second tap of a double one comes sooner, though a fast host may have answered the first. */
const DOUBLE_TAP = 400;

/** One payment of real money. All its calls carry it, for others may begin before its host has answered. */
export class Payment {
  /** The latest of each product. */
  static readonly latest = new Map<number, Payment>();
  /** Its number with the server, where there is one. */
  order = '';
  private readonly _tapped = time.now();
  private _until = 0;

  /** `product` is a top-up record's id. */
  constructor(
    readonly product: number,
    readonly yuan: number,
  ) {
    this.end();
    Payment.latest.set(product, this);
  }

  /** Whether a product can't be paid for yet: any order is with the server, or its latest payment under way. */
  static isResting(product: number): boolean {
    const latest = Payment.latest.get(product);
    return Turns.isUnderWay(...ORDERS) || (!!latest && time.now() < latest._until);
  }

  /** The host is asked for it. */
  hold() {
    this._until = time.now() + SILENCE;
  }

  /** The host has answered, or wasn't asked yet: only a double tap's second is still to come. */
  end() {
    this._until = this._tapped + DOUBLE_TAP;
  }
}

/**
 * The interface to a channel's SDK. This base class is the channel without one: the account screen or the page's
 * address logs the player in, and there is no payment or sharing. A channel overrides what it offers.
 */
export class ChannelAdapter {
  /** Whether the host offers a share menu, wants a hint before it, lets players keep the game or follow it. */
  readonly needShare: boolean = false;
  readonly needMask: boolean = false;
  readonly needCollection: boolean = false;
  readonly needConcern: boolean = false;
  /** The channel's SDK. */
  gamegd: unknown;

  /** Starts the channel's SDK, which may log the player in. */
  init() {}

  /** Starts a login that waits for the server choice. */
  initLogin() {}

  /** The player is in the game: the server-list service counts the visit, and the device remembers the account. */
  login() {
    const { partid, sid, uid, serverurl } = GameConfig;
    if (serverurl) Http.send(serverurl, { a: 'user_player_game', partid, sn: sid, uid });
    storage.set(String(partid), uid);
  }

  createRole() {}

  upadateLevel() {}

  /** Reports the role. 0: level up, 1: created, 2: entered the game. */
  updateRoleCallWithBack(_state: number) {}

  /** Pays for a top-up record. */
  pay(_id: number) {}

  /** Goes on with a payment whose order the server has made. */
  callBack(_payment: Payment) {}

  loginCallback(_sign: string) {}

  /** Has the app shell log the account out: its bridge calls that "accountout". */
  switchAccount() {}

  share() {}

  collection() {}

  wanbaReport(_type: number, _missionId: string, _cause: string) {}
}
