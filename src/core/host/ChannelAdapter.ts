import { storage } from '../../engine/browser/storage';
import { time } from '../../engine/time/time';
import { GameConfig } from '../GameConfig';
import { Http } from '../net/Http';

/** Milliseconds after which a host that says nothing may be asked again. */
const SILENCE = 5000;
/** The second tap of a double one comes sooner, though a fast host may have answered the first. */
const DOUBLE_TAP = 400;

/** One payment of real money. All its calls carry it, for others may begin before its host has answered. */
export class Payment {
  /** Its number with the server, where there is one. */
  order = '';
  private _until = 0;
  private readonly _begun = time.now();

  /** `product` is a top-up record's id. */
  constructor(
    readonly product: number,
    readonly yuan: number,
  ) {}

  /** Whether its product can't be paid for again yet. */
  get isUnderWay(): boolean {
    return time.now() < this._until;
  }

  /** Whether the player still expects the tap to pay. */
  get isFresh(): boolean {
    return time.now() < this._begun + SILENCE;
  }

  /** The host is asked for it, or the server, which always ends the wait. */
  hold(patience = SILENCE) {
    this._until = time.now() + patience;
  }

  /** It was paid, refused or lost. `least`: so long after its tap no other counts. */
  end(least = DOUBLE_TAP) {
    this._until = this._begun + least;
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
