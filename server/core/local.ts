import type { IncomingMessage } from 'node:http';

const HERE = ['localhost', '127.0.0.1', '[::1]'];

export const isFromHere = ({ socket }: IncomingMessage): boolean =>
  /^(::1|(::ffff:)?127\..*)$/.test(socket.remoteAddress ?? '');

/** Where the client reaches this server, as its request says; nothing when it names no address. */
export function addressOf({ headers }: IncomingMessage): { ip: string; port: number } | undefined {
  const url = `http://${headers.host}`;
  if (!headers.host || !URL.canParse(url)) return undefined;
  const { hostname, port } = new URL(url);
  return { ip: hostname, port: Number(port) || 80 };
}

/**
 * True for a request that was made on this machine, by a page of this server or by no page at all. A page from
 * elsewhere that a developer happens to have open can't command the server.
 */
export function isDevelopers(rq: IncomingMessage): boolean {
  const { host = '', origin } = rq.headers;
  const isLocalName = HERE.includes(host.replace(/:\d+$/, ''));
  return isFromHere(rq) && isLocalName && (!origin || origin === `http://${host}`);
}
