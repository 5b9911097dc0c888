/**
 * The login service's checks for hosts and app shells, and the accounts of their stand-in. The stand-in gives a device a
 * ticket, which passes for every host's token, code, session or signature.
 */
import { createHash, randomBytes } from 'node:crypto';
import { part } from '../../core/part';
import { isProven, prove } from '../../core/proof';
import { type Query, services } from '../../core/registry';
import type { World } from '../../core/World';

const SHORTEST_SECRET = 16;
/** What some channels append to the host's account id. */
const SUFFIXES = ['', '_1', '-1', '-2'];
const FROM_SHELL = 1;

/** The accounts whose profile a mini-game has handed in. */
const PROFILES = 'profiles';

/** Page arguments that log an account in. */
export function signedLogin(world: World, uid: string, client = 0) {
  const { time, sign } = prove(world, 'login', uid);
  const data = Buffer.from(`client=${client}&ftime=${time}&uid=${uid}`).toString('base64').replace(/=+$/, '');
  return { data, sign };
}

function ownerOf(world: World, ticket = ''): string | undefined {
  const [uid, time, sign = ''] = ticket.split('.');
  return isProven(world, 'ticket', uid, Number(time), sign) ? uid : undefined;
}

export function isTicketFor(world: World, ticket: string, uid: string): boolean {
  const owner = ownerOf(world, ticket);
  return !!owner && SUFFIXES.some((suffix) => owner + suffix === uid);
}

/** Goes into every account id, so that services which share a key never hand out the same one. */
const own = part('hostAccounts', () => ({ salt: '' }));

/** The account id is derived from a secret on the device, so nobody can ask for somebody else's. */
function accountOf(world: World, secret: string): string {
  const idOf = (text: string) => `h${createHash('sha256').update(text).digest('hex').slice(0, 20)}`;
  // Earlier servers used no salt, and whoever has a role from then keeps the account.
  const first = idOf(secret);
  const isSaved = [...world.players].some(({ uid }) => SUFFIXES.some((suffix) => first + suffix === uid));
  if (isSaved) return first;
  own(world).salt ||= randomBytes(16).toString('hex');
  return idOf(own(world).salt + secret);
}

services.set('/host/login', (world, { secret = '' }) => {
  if (secret.length < SHORTEST_SECRET) return {};
  const uid = accountOf(world, secret);
  const { time, sign } = prove(world, 'ticket', uid);
  return { uid, time, ticket: [uid, time, sign].join('.'), ...signedLogin(world, uid) };
});

// The Brisko and Google shells
services.set('/verify/index.php', (world, { m, token, uid }) => {
  const owner = ownerOf(world, token);
  const isValid = owner && (m === 'Google' || (m === 'BriskoNew' && uid === owner));
  return isValid ? { code: 1, ...signedLogin(world, owner, FROM_SHELL) } : { code: 0 };
});

for (const path of ['/fdrh5', '/fdrsy'])
  services.set(path, (world, { token }) => {
    const guid = ownerOf(world, token);
    return guid ? { errorno: 0, data: { guid, username: guid } } : { errorno: 1 };
  });

services.set('/uclogin', (world, { sid }) => {
  const accountId = ownerOf(world, sid);
  return accountId ? { code: 1, accountId, nickName: accountId, data: sid } : { code: 0 };
});

function miniGameLogin(world: World, { code, encryptData }: Query) {
  const uid = ownerOf(world, code);
  if (!uid) return undefined;
  const isKnown = !!world.entry(PROFILES, uid) || (!!encryptData && world.addEntry(PROFILES, uid, true));
  return { ...signedLogin(world, uid), auth: Number(isKnown) };
}

services.set('/baiduh5', (world, query) => miniGameLogin(world, query) ?? {});
services.set('/qqminih5', (world, query) => {
  const login = miniGameLogin(world, query);
  return login ? { ...login, session_key: prove(world, 'session', query.code).sign, version: 1 } : {};
});

// Launches and new roles are reported for statistics, which this server doesn't keep.
for (const path of ['/ondata', '/qqminidata']) services.set(path, () => ({}));
