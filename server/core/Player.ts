import type { Readable } from '../../src/formats/record';
import { Rspd11800 } from '../../src/protocol/player';
import { Chance } from './Chance';
import type { Link } from './Link';
import type { Keeper } from './part';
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
  chance: number;
  parts: Record<string, object>;
}

/** A role and its connections. */
export class Player implements Keeper {
  /** The player's own luck: the same deeds bring the same fortune, whatever others do. */
  readonly chance: Chance;
  /** The connection to the game; there is one only while the player plays. */
  main: Link | undefined;
  /** Connections to the servers that several game servers share. */
  cross: Link | undefined;
  chat: Link | undefined;

  constructor(
    readonly world: World,
    readonly state: PlayerState,
  ) {
    this.chance = new Chance(state);
  }

  get id(): number {
    return this.state.id;
  }

  get name(): string {
    return this.state.name;
  }

  get parts(): Record<string, object> {
    return this.state.parts;
  }

  /** Sends a reply or a notice; to nobody while the player is away. */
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
