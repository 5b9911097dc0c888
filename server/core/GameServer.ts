import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import { Link } from './Link';
import { type AccessRules, addressOf, callerOf, isAllowed, isLocal } from './local';
import type { Player } from './Player';
import { RateLimiter } from './RateLimiter';
import { commands, NotDone, type Query, services, Unavailable } from './registry';
import type { World } from './World';

/** Larger messages end the connection; the longest that the protocol knows has 65 535 bytes. */
const MAX_MESSAGE_SIZE = 1 << 20;
const MAX_COMMAND_LENGTH = 10_000;
const COMMANDS = '/dev';
const FORBIDDEN = 'Pages of other origins must be named in the setting ORIGINS';
/** Anybody can make origins up, so the log names no more. */
const MAX_REFUSED_ORIGINS = 50;

/** The game's web services and sockets, mounted on an HTTP server that also serves other things. */
export class GameServer {
  private readonly _sockets = new WebSocketServer({
    noServer: true,
    maxPayload: MAX_MESSAGE_SIZE,
    // One message for each turn of the event loop, so that no connection starves the others.
    allowSynchronousEvents: false,
  });

  /** The refused origins that the log has named. */
  private readonly _refusedOrigins = new Set<string>();

  constructor(
    private readonly _world: World,
    private readonly _rules: AccessRules = {},
  ) {}

  /** Handles a request to a service; false when the path is no service's. */
  async serve(rq: IncomingMessage, rs: ServerResponse): Promise<boolean> {
    const [path, search] = (rq.url ?? '/').split('?');
    const query: Query = Object.fromEntries(new URLSearchParams(search));
    if (path === COMMANDS) return this._command(query, rq, rs);
    const service = services.get(path);
    if (!service) return false;
    if (!isAllowed(rq, this._rules)) {
      rs.writeHead(403).end(this._refusal(rq));
      return true;
    }
    if (rq.headers.origin) rs.setHeader('Access-Control-Allow-Origin', rq.headers.origin);
    try {
      const answer = JSON.stringify(await service(this._world, query, rq));
      rs.writeHead(200, { 'Content-Type': 'application/json; charset=utf-8', 'Cache-Control': 'no-store' });
      rs.end(answer);
    } catch (error) {
      if (!(error instanceof Unavailable)) console.error(error);
      rs.writeHead(error instanceof Unavailable ? 503 : 500).end();
    }
    return true;
  }

  /** Accepts a WebSocket upgrade; false when it isn't for the game. */
  connect(rq: IncomingMessage, socket: Duplex, head: Buffer): boolean {
    if (rq.headers['sec-websocket-protocol']) return false;
    const address = addressOf(rq);
    if (!address) return false;
    if (!isAllowed(rq, this._rules)) {
      socket.on('error', () => {});
      socket.end(`HTTP/1.1 403 Forbidden\r\nConnection: close\r\n\r\n${this._refusal(rq)}`, () =>
        socket.destroy(),
      );
      return true;
    }
    this._sockets.handleUpgrade(rq, socket, head, (accepted: WebSocket) => {
      const isHere = isLocal(rq, this._rules);
      const link = new Link(this._world, accepted, socket, address, isHere, callerOf(rq));
      const limiter = new RateLimiter(
        accepted,
        (data) => link.receive(data),
        () => link.player ?? link,
        this._rules.requestsASecond,
      );
      accepted.on('message', (data, isBinary) => limiter.add(isBinary ? (data as Buffer) : new Uint8Array()));
      this._world.links.add(link);
    });
    return true;
  }

  /** A developer command: `curl -d 'grant gold 5000' localhost:8080/dev`; `?player=` chooses the player. */
  private async _command(query: Query, rq: IncomingMessage, rs: ServerResponse): Promise<boolean> {
    if (!isLocal(rq, this._rules)) {
      rs.writeHead(403).end('Only on this machine');
      return true;
    }
    rs.setHeader('Content-Type', 'text/plain; charset=utf-8');
    const line = rq.method === 'POST' ? await bodyOf(rq) : '';
    const [name, ...words] = line.trim().split(/\s+/);
    const command = commands.get(name);
    if (!command) {
      const lines = [...commands.values()].map(({ usage, meaning }) => `${usage.padEnd(24)}${meaning}\n`);
      if (name) console.warn(`There is no developer command "${name}"`);
      rs.writeHead(name ? 400 : 200).end(lines.sort().join(''));
      return true;
    }
    try {
      const answer = command.run(this._world, this._playerOf(query), words);
      rs.end(`${typeof answer === 'string' ? answer : 'Done'}\n`);
    } catch (error) {
      if (!(error instanceof NotDone)) throw error;
      console.warn(`The developer command "${name} ${words.join(' ')}" was refused: ${error.message}`);
      rs.writeHead(400).end(`${error.message}\n`);
    }
    return true;
  }

  /** What a page of another origin is answered. The log says once how to let it in. */
  private _refusal({ headers: { origin } }: IncomingMessage): string {
    if (origin && !this._refusedOrigins.has(origin) && this._refusedOrigins.size < MAX_REFUSED_ORIGINS) {
      this._refusedOrigins.add(origin);
      console.warn(`A page of ${origin} was refused. ORIGINS=${origin} lets it play.`);
    }
    return FORBIDDEN;
  }

  /** The named player, else the one who entered last. */
  private _playerOf({ player: name }: Query): Player | undefined {
    if (name) return this._world.playerNamed(name);
    return [...this._world.links].map((link) => link.player).findLast((player) => player?.main);
  }
}

async function bodyOf(rq: IncomingMessage): Promise<string> {
  let text = '';
  rq.setEncoding('utf8');
  for await (const part of rq) {
    text += part;
    if (text.length > MAX_COMMAND_LENGTH) break;
  }
  return text;
}
