import type { IncomingMessage } from 'node:http';

const HERE = ['localhost', '127.0.0.1', '[::1]'];

export const isFromHere = ({ socket }: IncomingMessage): boolean =>
  /^(::1|(::ffff:)?127\..*)$/.test(socket.remoteAddress ?? '');

/**
 * True for a request that was made on this machine, by a page of this server or by no page at all. A page from
 * elsewhere that a developer happens to have open can't command the server.
 */
export function isDevelopers(rq: IncomingMessage): boolean {
  const { host = '', origin } = rq.headers;
  const isLocalName = HERE.includes(host.replace(/:\d+$/, ''));
  return isFromHere(rq) && isLocalName && (!origin || origin === `http://${host}`);
}
