import { Rspd11804 } from '../../src/protocol/player';
import { begins, Clock } from './Clock';
import { Journal } from './Journal';
import type { Link } from './Link';
import { Player, type PlayerState } from './Player';
import { type Keeper, part } from './part';
import { Random } from './Random';
import { hooksOf, NotDone, type Occasion, Refusal } from './registry';
import { SaveFile } from './SaveFile';
import { type Shelf, Store } from './Store';

const FIRST_ID = 10001;
const SECOND = 1000;

const basics = part('world', () => ({
  /** Seconds by which the clock is moved. */
  shift: 0,
  /** The day that the game is in. */
  day: 0,
  /** Where the world's random sequence stands. */
  chance: 0,
  nextId: FIRST_ID,
}));

const SECONDS_AT_ONCE = 5;

/** Everybody and everything on the server. */
export class World implements Keeper {
  readonly links = new Set<Link>();
  readonly clock = new Clock(() => basics(this));
  readonly shelf: Shelf;
  private readonly _journal = new Journal();
  private readonly _store: Store;
  private readonly _players = new Map<number, Player>();
  private _day: number;
  private _isClosed = false;
  private readonly _timer: NodeJS.Timeout;

  /** Throws a `StartFault` when the folder's database can't be opened. */
  constructor(folder: string, seed: number) {
    const file = new SaveFile(folder);
    this._store = new Store(file, this._journal);
    this.shelf = this._store.world;
    if (file.isNew) basics(this).chance = seed;
    for (const state of file.playerStates() as PlayerState[])
      this._players.set(state.id, new Player(this, state, this._store));
    this._day = this.clock.day();
    this._timer = setInterval(() => this.passSecond(), SECOND);
  }

  get random(): Random {
    return new Random(basics(this));
  }

  get players(): Iterable<Player> {
    return this._players.values();
  }

  player(id: number): Player | undefined {
    return this._players.get(id);
  }

  playerOf(uid: string, sid: string): Player | undefined {
    return [...this.players].find((player) => player.uid === uid && player.sid === sid);
  }

  playerNamed(name: string): Player | undefined {
    return [...this.players].find((player) => player.name === name);
  }

  addPlayer(about: Pick<PlayerState, 'uid' | 'sid' | 'name' | 'sex'>): Player {
    const id = basics(this).nextId++;
    const chance = this.random.between(0, 0xffffffff);
    const state = { ...about, id, chance, created: this.clock.now(), day: 0 };
    const player = new Player(this, state, this._store, true);
    this._players.set(id, player);
    this._journal.onFailure(() => this._players.delete(id));
    return player;
  }

  /** Forgets a role and everything that is kept of it, once the request has succeeded. */
  removePlayer(player: Player) {
    this.afterwards(() => {
      this._players.delete(player.id);
      this._store.remove(player.shelf);
    });
  }

  /** An entry of a list that is never read as a whole, such as the accounts. */
  entry<T>(list: string, key: string): T | undefined {
    return this._store.entry(list, key) as T | undefined;
  }

  /** Saves an entry at once, as a row of its own. Returns whether it could. */
  addEntry(list: string, key: string, value: unknown): boolean {
    return this._store.addEntry(list, key, value);
  }

  /**
   * Runs a player's action as a transaction, then the `onSettle` hooks, which for an absent player wait until they come.
   * A refusal is shown to the player as a notice. Returns whether it succeeded.
   */
  act(player: Player, run: () => void): boolean {
    const done = this.guard(run, player);
    // Before the day has begun for a player who is away, yesterday's deeds would count for today.
    const isToday = () => player.state.day === this.clock.day();
    if (done) this.afterwards(() => isToday() && this._call('settle', player));
    return done;
  }

  /**
   * Runs a function as a transaction: when it throws, every part is rolled back, nothing is sent, and the error is
   * logged. Returns whether it succeeded. `NotDone` is passed on, for whoever gave the developer command.
   */
  guard(run: () => void, player?: Player): boolean {
    try {
      this._journal.attempt(run, player ? [this.shelf, player.shelf] : [this.shelf]);
      return true;
    } catch (error) {
      if (error instanceof NotDone) throw error;
      if (player && error instanceof Refusal) this.guard(() => player.tell(error.tip, ...error.parameters));
      else console.error(error);
      return false;
    }
  }

  /** Defers what can't be rolled back, such as a change outside the parts, until the request has succeeded. */
  afterwards(run: () => void) {
    this._journal.afterwards(() => {
      try {
        run();
      } catch (error) {
        console.error(error);
      }
    });
  }

  /** Registers an undo, for a change outside the parts that the request needs at once. */
  onFailure(undo: () => void) {
    this._journal.onFailure(undo);
  }

  /**
   * Saves at once, for a service that must not confirm unsaved data; returns whether it could. Not within a request.
   */
  save(): boolean {
    return this._store.save();
  }

  /** Marks a player as online on a connection. */
  enter(player: Player, link: Link) {
    player.main = link;
    this._beginDay(player);
    this._call('enter', player);
    this._call('settle', player);
  }

  /** Begins a new day for everybody who plays, once the clock has passed midnight. */
  checkMidnight() {
    this.afterwards(() => {
      const day = this.clock.day();
      if (day === this._day) return;
      this._day = day;
      for (const player of this.players) {
        if (!player.main) continue;
        this._beginDay(player);
        this.act(player, () => player.send(new Rspd11804()));
      }
    });
  }

  close() {
    this._isClosed = true;
    clearInterval(this._timer);
    for (const link of [...this.links]) link.kick(0);
    this._store.close();
  }

  /** Runs the `onSecond` hooks. Simulations call it themselves after moving the clock. */
  passSecond() {
    this.checkMidnight();
    this._secondOf([...this.players].filter(({ main }) => main));
  }

  /** A few players at a time, so that requests are answered in between. */
  private _secondOf(players: Player[]) {
    for (const player of players.splice(0, SECONDS_AT_ONCE)) if (player.main) this._call('second', player);
    if (players.length) setImmediate(() => this._isClosed || this._secondOf(players));
  }

  private _beginDay(player: Player) {
    if (begins(player.state, 'day', this.clock.day())) this._call('newDay', player);
  }

  /**
   * All hooks are one transaction, as each costs a look at the parts that it uses. When one fails, each gets its own, so
   * that a failing feature keeps nobody out of the game.
   */
  private _call(occasion: Occasion, player: Player) {
    const all = hooksOf(occasion);
    try {
      this._journal.attempt(() => {
        for (const run of all) run(player);
      });
    } catch {
      for (const run of all) this.guard(() => run(player), player);
    }
  }
}
