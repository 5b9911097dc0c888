/** Origin checks: whether a request may use the server, and whether it comes from the developer's own machine. */
import type { IncomingMessage } from 'node:http';

export interface AccessRules {
  /** Origins besides the server's own whose pages may play, such as `https://games.example`. */
  origins?: string[];
  /** A local proxy forwards requests without a forwarding header, so no request counts as local. */
  isProxied?: boolean;
  /** The rate limit of each player. */
  requestsASecond?: number;
}

/** How many times as many players as usual may come from one network address, such as a school's or a tunnel's. */
export const CROWD = Number(process.env.CROWD) || 1;

const LOOPBACK_NAME = /^(localhost|.+\.localhost|127\.\d+\.\d+\.\d+|\[::1\])$/;
/** Host names of a private network, which an outsider can't point at this machine by DNS rebinding. */
const PRIVATE_NAME = /^([\d.]+|[^.]+|.+\.local|.+\.localhost)$/;
const FORWARDING_HEADER = /^(forwarded|via|x-forwarded-.*|x-real-ip|.*-(client|connecting)-ip)$/;

const isLoopback = ({ socket }: IncomingMessage): boolean =>
  /^(::1|(::ffff:)?127\..*)$/.test(socket.remoteAddress ?? '');

/** Proxies that add no forwarding header mostly speak HTTP/1.0, which no browser does. */
const isForwarded = (rq: IncomingMessage, { isProxied = false }: AccessRules): boolean =>
  isProxied ||
  rq.httpVersion === '1.0' ||
  Object.keys(rq.headers).some((name) => FORWARDING_HEADER.test(name));

const firstOf = (header?: string | string[]) =>
  String(header ?? '')
    .split(',')[0]
    .trim();

/** The server's address as the client wrote it. */
function urlOf({ headers }: IncomingMessage): URL | undefined {
  const scheme = /^(https|wss)$/.test(firstOf(headers['x-forwarded-proto'])) ? 'https' : 'http';
  const url = `${scheme}://${firstOf(headers['x-forwarded-host'] ?? headers.host)}`;
  return URL.canParse(url) ? new URL(url) : undefined;
}

/** Where the client reaches this server, as its request says; nothing when it names no address. */
export function addressOf(rq: IncomingMessage): { ip: string; port: number } | undefined {
  const url = urlOf(rq);
  return url && { ip: url.hostname, port: Number(url.port) || (url.protocol === 'https:' ? 443 : 80) };
}

/**
 * The network address that a request comes from, to count by. A proxy on this machine names it last; a whole IPv6 network
 * counts as one, since its owner has any number of addresses.
 */
export function callerOf(rq: IncomingMessage): string {
  const named =
    isLoopback(rq) &&
    String(rq.headers['x-forwarded-for'] ?? '')
      .split(',')
      .at(-1)
      ?.trim();
  const address = (named || rq.socket.remoteAddress || '').replace(/^::ffff:/, '');
  return address.split('::')[0].split(':').slice(0, 4).join(':');
}

/** Made by a page of this server, or by no page at all. */
function isSameOrigin(rq: IncomingMessage): boolean {
  const { origin, 'sec-fetch-site': site } = rq.headers;
  if (origin) return URL.canParse(origin) && new URL(origin).host === urlOf(rq)?.host;
  // Requests for images and frames carry no Origin header.
  return site !== 'cross-site' && site !== 'same-site';
}

/** Whether a request may use the services and sockets. */
export function isAllowed(rq: IncomingMessage, rules: AccessRules): boolean {
  const url = urlOf(rq);
  if (!url) return false;
  if (rules.origins?.includes(rq.headers.origin ?? (isSameOrigin(rq) ? url.origin : '?'))) return true;
  // DNS rebinding: a public host name that resolves to loopback belongs to a foreign page.
  const isPosing = isLoopback(rq) && !isForwarded(rq, rules) && !PRIVATE_NAME.test(url.hostname);
  return isSameOrigin(rq) && !isPosing;
}

/**
 * True for a request that was made on this machine, by a page of this server or by no page at all. Neither a page from
 * elsewhere that a developer happens to have open nor a visitor behind a proxy can command the server.
 */
export const isLocal = (rq: IncomingMessage, rules: AccessRules): boolean =>
  isLoopback(rq) &&
  !isForwarded(rq, rules) &&
  LOOPBACK_NAME.test(urlOf(rq)?.hostname ?? '') &&
  isSameOrigin(rq);
