import type { Readable } from '../../src/formats/record';
import { Rspd11800 } from '../../src/protocol/player';
import type { Link } from './Link';
import type { Keeper } from './part';
import { Random } from './Random';
import type { Shelf, Store } from './Store';
import type { World } from './World';

/** What is kept of a player. */
export interface PlayerState {
  id: number;
  /** The account, and the server that the role lives on. */
  uid: string;
  sid: string;
  name: string;
  /** 1 male, 2 female. */
  sex: number;
  created: number;
  /** The last day on which the role was played. */
  day: number;
  /** The one before it. */
  before?: number;
  /** Where the player's random sequence stands. */
  chance: number;
}

/** A role and its connections. */
export class Player implements Keeper {
  readonly shelf: Shelf;
  /** The game connection; set only while the player is online. */
  main: Link | undefined;
  /** Connections to the shared battle and chat servers. */
  cross: Link | undefined;
  chat: Link | undefined;
  private readonly _use: () => PlayerState;

  constructor(
    readonly world: World,
    private readonly _state: PlayerState,
    store: Store,
    isNew = false,
  ) {
    ({ shelf: this.shelf, state: this._use } = store.keep(_state, isNew));
  }

  /** Saved and rolled back like a part. */
  get state(): PlayerState {
    return this._use();
  }

  /** The player's own random sequence, which other players' actions don't advance. */
  get random(): Random {
    return new Random(this.state);
  }

  get id(): number {
    return this._state.id;
  }

  get name(): string {
    return this._state.name;
  }

  get uid(): string {
    return this._state.uid;
  }

  get sid(): string {
    return this._state.sid;
  }

  get hasPlayed(): boolean {
    return this._state.day > 0;
  }

  /** Sends a reply or a notice; does nothing while the player is offline. */
  send(reply: Readable) {
    this.main?.send(reply);
  }

  sendCross(reply: Readable) {
    this.cross?.send(reply);
  }

  sendChat(reply: Readable) {
    this.chat?.send(reply);
  }

  /** Shows a tip, its placeholders filled in order; an item is the word "item", its id, its kind and a count. */
  tell(tip: number, ...parameters: (string | number)[]) {
    this.send(new Rspd11800({ id: tip, param: parameters.join() }));
  }
}
