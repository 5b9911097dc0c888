import { storage } from '../../engine/browser/storage';
import { GameConfig } from '../GameConfig';
import { Http } from '../net/Http';

/** One payment of real money. Others may begin before its host has answered. */
export class Payment {
  /** The server's number for it, where there is one. */
  order = '';

  /** `product` is a top-up record's id. */
  constructor(
    readonly product: number,
    readonly yuan: number,
  ) {}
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
  /** The payment that was begun or taken up last: the server's next answer to an order is about it. */
  payment: Payment | undefined;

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
  callBack() {}

  loginCallback(_sign: string) {}

  /** Has the app shell log the account out: its bridge calls that "accountout". */
  switchAccount() {}

  share() {}

  collection() {}

  wanbaReport(_type: number, _missionId: string, _cause: string) {}
}
