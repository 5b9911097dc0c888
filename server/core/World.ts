import { join } from 'node:path';
import { Rspd11804 } from '../../src/protocol/player';
import { Chance } from './Chance';
import { Clock } from './Clock';
import type { Link } from './Link';
import { Player, type PlayerState } from './Player';
import type { Keeper } from './part';
import { call, Refusal } from './registry';
import { Store } from './Store';

interface WorldState {
  /** Seconds by which the clock is moved. */
  shift: number;
  chance: number;
  nextId: number;
  players: Record<number, PlayerState>;
  parts: Record<string, object>;
}

const FIRST_ID = 10001;
const SECOND = 1000;

/** Everybody and everything on the server. */
export class World implements Keeper {
  readonly links = new Set<Link>();
  readonly clock: Clock;
  readonly chance: Chance;
  private readonly _store: Store<WorldState>;
  private readonly _players = new Map<number, Player>();
  private _day: number;
  private readonly _timer: NodeJS.Timeout;

  constructor(folder: string, seed: number) {
    this._store = new Store(join(folder, 'world.json'), () => ({
      shift: 0,
      chance: seed,
      nextId: FIRST_ID,
      players: {},
      parts: {},
    }));
    const { state } = this._store;
    this.clock = new Clock(state);
    this.chance = new Chance(state);
    for (const one of Object.values(state.players)) this._players.set(one.id, new Player(this, one));
    this._day = this.clock.day();
    this._timer = setInterval(() => this._passSecond(), SECOND);
  }

  get parts(): Record<string, object> {
    return this._store.state.parts;
  }

  get players(): Iterable<Player> {
    return this._players.values();
  }

  player(id: number): Player | undefined {
    return this._players.get(id);
  }

  playerOf(uid: string, sid: string): Player | undefined {
    return [...this.players].find(({ state }) => state.uid === uid && state.sid === sid);
  }

  playerNamed(name: string): Player | undefined {
    return [...this.players].find((player) => player.name === name);
  }

  addPlayer(about: Pick<PlayerState, 'uid' | 'sid' | 'name' | 'sex'>): Player {
    const id = this._store.state.nextId++;
    const chance = this.chance.between(0, 0xffffffff);
    const state = { ...about, id, chance, created: this.clock.now(), day: 0, parts: {} };
    this._store.state.players[id] = state;
    const player = new Player(this, state);
    this._players.set(id, player);
    return player;
  }

  /** Does something for a player, then what follows from it. What it refuses becomes a notice. Answers whether it was done. */
  act(player: Player, run: () => void): boolean {
    let done = false;
    this.guard(() => {
      try {
        run();
        done = true;
        call('settle', player);
      } catch (error) {
        if (!(error instanceof Refusal)) throw error;
        player.tell(error.tip, ...error.parameters);
      }
    });
    this._store.changed();
    return done;
  }

  /** A fault in one place stops nobody else: it becomes a line in the log. */
  guard(run: () => void) {
    try {
      run();
    } catch (error) {
      console.error(error);
    }
  }

  /** Writes everything at once: for what nobody may lose. */
  save() {
    this._store.save();
  }

  /** Lets a player in: from now on there is somebody to send to. */
  enter(player: Player, link: Link) {
    player.main = link;
    this.act(player, () => {
      this._beginDay(player);
      call('enter', player);
    });
  }

  /** Begins a new day for everybody who plays, once the clock has passed midnight. */
  checkMidnight() {
    const day = this.clock.day();
    if (day === this._day) return;
    this._day = day;
    for (const player of this.players)
      if (player.main)
        this.act(player, () => {
          this._beginDay(player);
          player.send(new Rspd11804());
        });
  }

  close() {
    clearInterval(this._timer);
    for (const link of [...this.links]) link.kick(0);
    this.save();
  }

  private _passSecond() {
    this.checkMidnight();
    for (const player of this.players) if (player.main) this.guard(() => call('second', player));
  }

  private _beginDay(player: Player) {
    const day = this.clock.day();
    if (player.state.day === day) return;
    player.state.day = day;
    call('newDay', player);
  }
}
