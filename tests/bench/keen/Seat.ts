/**
 * A program's seat at the game. All that it does goes over the socket; what a player would read off the screens, it
 * reads from the server's state.
 */

import { setImmediate } from 'node:timers/promises';
import type { AccessRules } from '../../../server/core/local';
import type { Player } from '../../../server/core/Player';
import { prove } from '../../../server/core/proof';
import { moneyOf, wealth } from '../../../server/features/account/money';
import { bag, isFree } from '../../../server/features/items/bag';
import type { PacketBase } from '../../../src/formats/PacketBase';
import { Rqst10111, Rspd10200 } from '../../../src/protocol/battle';
import { Rqst10007, Rspd10007 } from '../../../src/protocol/login';
import { Rspd11800 } from '../../../src/protocol/player';
import { MoneyTypeEnum } from '../../../src/protocol/things';
import { TestClient } from '../../helpers/client';
import type { startGame } from '../../helpers/gameServer';
import { Ledger } from './Ledger';

export type Game = Awaited<ReturnType<typeof startGame>>;

/** A day's requests come within seconds. */
export const UNHURRIED: AccessRules = { requestsASecond: 1e6 };

/** More of the same request in a row means that the server never refuses it. */
const ENDLESS = 3000;
const MINUTE = 60;
/** Seconds by which the clock moves at a time. A longer step wouldn't count as time played. */
const STEP = 30;

export class Seat {
  /** Requests sent so far. */
  sent = 0;
  readonly ledger = new Ledger();
  private _client!: TestClient;

  constructor(
    readonly game: Game,
    readonly name: string,
    private readonly _hero = 1,
  ) {}

  get player(): Player {
    return this.game.world.playerNamed(this.name)!;
  }

  get level(): number {
    return wealth(this.player).lv;
  }

  get gold(): number {
    return moneyOf(this.player, MoneyTypeEnum.GOLD);
  }

  /** The bag's pieces of a kind that can be spent. */
  spare(type: number) {
    return Object.entries(bag(this.player).pieces)
      .filter(([instance, piece]) => piece.type === type && isFree(this.player, instance))
      .map(([instance, { id, num }]) => ({ instance, id, num }));
  }

  /** Enters the game, the first time with a new role. */
  async come() {
    const username = `u${this.name}`;
    const { time, sign } = prove(this.game.world, 'login', username);
    const account = { username, ftime: time, sign };
    this._client = await TestClient.play(this.game.address, account, this.name, this._hero);
    this.ledger.enter(this.player, 'entering');
  }

  async leave() {
    this._client.close();
    while (this.player.main) await setImmediate();
  }

  /** Sends a request, and watches the fight that it may start. Returns whether it went through without a notice. */
  async does(rqst: PacketBase): Promise<boolean> {
    const heard = await this._exchange(rqst);
    if (heard.includes(Rspd10200.id)) await this._exchange(new Rqst10111());
    this.ledger.enter(this.player, rqst.constructor.name);
    return !heard.includes(Rspd11800.id);
  }

  /** Repeats a request until it is refused, or this many times. Returns how often it went through. */
  async repeats(rqst: () => PacketBase, most = ENDLESS): Promise<number> {
    let times = 0;
    while (times < most && (await this.does(rqst()))) times++;
    if (times === ENDLESS) throw new Error(`${rqst().constructor.name} is never refused`);
    return times;
  }

  ask: TestClient['ask'] = (rqst, reply) => {
    this.sent++;
    return this._client.ask(rqst, reply);
  };

  /** Stays in the game for this many minutes. */
  async stays(minutes: number) {
    const { world } = this.game;
    for (let seconds = 0; seconds < minutes * MINUTE; seconds += STEP) {
      world.clock.shift(STEP);
      world.passSecond();
    }
    await this._exchange();
    this.ledger.enter(this.player, 'staying');
  }

  /** Returns the ids of all that came back. */
  private async _exchange(rqst?: PacketBase): Promise<number[]> {
    const before = this._client.ids.length;
    if (rqst) this._client.send(rqst);
    await this.ask(new Rqst10007(), Rspd10007);
    return this._client.ids.slice(before);
  }
}
