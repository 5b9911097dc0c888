/** Where features register their request handlers, hooks, web services and developer commands. */
import type { IncomingMessage } from 'node:http';
import type { ByteBuffer } from '../../src/formats/ByteBuffer';
import type { Route } from '../../src/formats/PacketBase';
import type { Link } from './Link';
import type { Player } from './Player';
import type { World } from './World';

/** A message class, seen from the side that receives it. */
interface Request<T> {
  readonly id: number;
  read(bytes: ByteBuffer): T;
}

interface Handler<W> {
  request: Request<unknown>;
  run(who: W, rqst: unknown): void;
}

export const linkHandlers = new Map<number, Handler<Link>>();
export const playerHandlers: Record<Route, Map<number, Handler<Player>>> = {
  main: new Map(),
  cross: new Map(),
  chat: new Map(),
};

/** Answers a message of a player who is in the game. */
export function on<T>(request: Request<T>, run: (player: Player, rqst: T) => void, route: Route = 'main') {
  playerHandlers[route].set(request.id, { request, run: run as Handler<Player>['run'] });
}

/** Handles a message that may come before there is a player: login and heartbeat. */
export function onLink<T>(request: Request<T>, run: (link: Link, rqst: T) => void) {
  linkHandlers.set(request.id, { request, run: run as Handler<Link>['run'] });
}

type Hook = (player: Player) => void;

/** In their turns. Hooks of one turn run in no particular order, so none of them may build on another. */
const hooks = {
  /** Yesterday's deeds are closed first: what the other hooks do counts for the new day. */
  newDay: { deeds: [] as Hook[], others: [] as Hook[] },
  enter: { others: [] as Hook[] },
  /** The new power is reckoned and sent first: tasks and events measure it. */
  settle: { power: [] as Hook[], others: [] as Hook[] },
  second: { others: [] as Hook[] },
};

export type Occasion = keyof typeof hooks;

export const hooksOf = (occasion: Occasion): Hook[] => Object.values(hooks[occasion]).flat();

/** Called once a day for every player who plays that day: at midnight, or when they come. */
export const onNewDay = (run: Hook, turn: keyof typeof hooks.newDay = 'others') =>
  hooks.newDay[turn].push(run);
/** Called when a player has entered the game. */
export const onEnter = (run: Hook) => hooks.enter.others.push(run);
/** Called every second for every online player. A hook that changes anything must do so in `world.act`. */
export const onSecond = (run: Hook) => hooks.second.others.push(run);
/** Called after each of a player's actions, to update what depends on it, such as power and tasks. */
export const onSettle = (run: Hook, turn: keyof typeof hooks.settle = 'others') =>
  hooks.settle[turn].push(run);

/** Throw it to refuse a request at any point: its changes are rolled back and the player sees the tip. */
export class Refusal extends Error {
  readonly parameters: (string | number)[];

  constructor(
    readonly tip: number,
    ...parameters: (string | number)[]
  ) {
    super(`Refused with tip ${tip}`);
    this.parameters = parameters;
  }
}

/** A service can't answer now, and has done nothing: the client may ask again. */
export class Unavailable extends Error {}

export type Query = Record<string, string>;

/** Web services by their path. The answer is sent as JSON. */
export const services = new Map<
  string,
  (world: World, query: Query, rq: IncomingMessage) => unknown | Promise<unknown>
>();

/** Throw it in a developer command that can't be done: its changes are rolled back, and the message is the answer. */
export class NotDone extends Error {}

interface Command {
  usage: string;
  meaning: string;
  /** A text that it returns is the answer. Throws `NotDone` when it fails. */
  run(world: World, player: Player | undefined, words: string[]): unknown;
}

/** Developer commands by their first word. */
export const commands = new Map<string, Command>();

/** Declares a developer command by an example, which begins with its name. */
export function worldCommand(usage: string, meaning: string, run: Command['run']) {
  declare(usage, meaning, (world, player, words) =>
    answerOf(
      () => run(world, player, words),
      (action) => world.guard(action),
    ),
  );
}

/** Declares a developer command that does something for a player, as a request of theirs would. */
export function command(usage: string, meaning: string, run: (player: Player, words: string[]) => unknown) {
  declare(usage, meaning, (world, player, words) => {
    if (!player) throw new NotDone('Nobody plays');
    return answerOf(
      () => run(player, words),
      (action) => world.act(player, action),
    );
  });
}

function declare(usage: string, meaning: string, run: Command['run']) {
  commands.set(usage.split(' ')[0], { usage, meaning, run });
}

function answerOf(run: () => unknown, attempt: (action: () => void) => boolean): unknown {
  let answer: unknown;
  const isDone = attempt(() => {
    answer = run();
  });
  if (!isDone) throw new NotDone("Not done: the player's screen or the server's log says why");
  return answer;
}
