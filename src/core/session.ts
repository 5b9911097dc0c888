import { waitSign } from '../engine/browser/waitSign';

/** The way into the game, in its order. */
export const Entry = {
  /** Nothing is under way: no login yet, or one that was refused, never answered or ended. */
  OUT: 0,
  /** A host that logs the player in is asked who plays. */
  HOST: 1,
  /** The game server is being connected, or its answer to the login is awaited. */
  SERVER: 2,
  /** The server has taken the login: a role is made, or the game loads. */
  LOADING: 3,
  /** The player's record is there. */
  PLAYING: 4,
} as const;

/**
 * Whether the player is in the game. Nothing else keeps that, and one rule follows from it: whoever is `OUT` gets in by a
 * new login alone.
 */
class Session {
  private _at: number = Entry.OUT;

  /** One of `Entry`. */
  get at(): number {
    return this._at;
  }

  set at(entry: number) {
    this._at = entry;
    if (entry === Entry.HOST || entry === Entry.SERVER) waitSign.begin(this);
    else waitSign.end(this);
  }

  get isLoggedIn(): boolean {
    return this._at >= Entry.LOADING;
  }

  get isPlaying(): boolean {
    return this._at === Entry.PLAYING;
  }

  get isEntering(): boolean {
    return this._at !== Entry.OUT && !this.isPlaying;
  }
}

export const session = new Session();
