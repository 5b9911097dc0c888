/**
 * The account service: registration and login with a name and a password. Its answer carries the account id, a time
 * stamp and a signature, without which no game server lets the account in.
 */
import { randomBytes, scrypt, timingSafeEqual } from 'node:crypto';
import { promisify } from 'node:util';
import { warnOnce } from '../../core/faults';
import { CROWD, callerOf } from '../../core/local';
import { prove } from '../../core/proof';
import { type Query, services, Unavailable } from '../../core/registry';
import type { World } from '../../core/World';
import { hasInvisible } from './names';

interface Account {
  uid: string;
  salt: string;
  hash: string;
}

/** By name. */
const ACCOUNTS = 'accounts';

/** Long enough that services which share a key never hand out the same id. */
const ID_BYTES = 10;
const NAME = /^\p{L}[\p{L}\p{N}_]{2,19}$/u;
const SHORTEST_PASSWORD = 6;
const LONGEST_PASSWORD = 64;

const DONE = 1;
const login = { WRONG: 2, TOO_OFTEN: 3, BUSY: 4 };
const register = { TAKEN: 2, BAD_NAME: 3, BAD_PASSWORD: 4, PASSWORDS_DIFFER: 5, BUSY: 6 };

/** After this many wrong passwords in a row, a caller must wait before the next try at that account. */
const MOST_FAILURES = 10;
const WAIT = 60_000;
/** By name and caller, so that whoever guesses at a name doesn't lock its owner out. The latest stand last. */
const failures = new Map<string, { count: number; last: number }>();

/**
 * The longest queue of passwords, and the most in it from one caller, who would else keep everybody out. They are hashed
 * one at a time, since file reads share Node's thread pool.
 */
const LONGEST_LINE = 100 * CROWD;
const MOST_OF_ONE = 40 * CROWD;
/** Who waits, the first in front. */
const callers: string[] = [];
let line: Promise<unknown> = Promise.resolve();

function isBusy(caller: string): boolean {
  const isFull =
    callers.length >= LONGEST_LINE || callers.filter((one) => one === caller).length >= MOST_OF_ONE;
  if (isFull) warnOnce('Too many players logged in at once, and some must try again. CROWD allows more.');
  return isFull;
}

function hashOf(password: string, salt: string, caller: string): Promise<Buffer> {
  callers.push(caller);
  const hash = line.then(() => promisify(scrypt)(password, salt, 32) as Promise<Buffer>);
  line = Promise.allSettled([hash]).then(() => callers.shift());
  return hash;
}

services.set('/account/index.php', (world, query, rq) =>
  query.a === 'register' ? registerAccount(world, query, callerOf(rq)) : logIn(world, query, callerOf(rq)),
);

async function registerAccount(
  world: World,
  { username = '', password = '', repassword }: Query,
  caller: string,
) {
  const isTaken = () => !!world.entry(ACCOUNTS, username);
  if (!NAME.test(username) || hasInvisible(username)) return { code: register.BAD_NAME };
  if (password.length < SHORTEST_PASSWORD || password.length > LONGEST_PASSWORD)
    return { code: register.BAD_PASSWORD };
  if (password !== repassword) return { code: register.PASSWORDS_DIFFER };
  if (isTaken()) return { code: register.TAKEN };
  if (isBusy(caller)) return { code: register.BUSY };
  const salt = randomBytes(16).toString('hex');
  const hash = (await hashOf(password, salt, caller)).toString('hex');
  if (isTaken()) return { code: register.TAKEN };
  const uid = `u${randomBytes(ID_BYTES).toString('hex')}`;
  const account: Account = { uid, salt, hash };
  if (!world.addEntry(ACCOUNTS, username, account)) throw new Unavailable();
  return answer(world, uid);
}

async function logIn(world: World, { username = '', password = '' }: Query, caller: string) {
  forgetFailures();
  const attempt = `${username} ${caller}`;
  const failed = failures.get(attempt);
  if (failed && failed.count >= MOST_FAILURES && performance.now() - failed.last < WAIT)
    return { code: login.TOO_OFTEN };
  if (isBusy(caller)) return { code: login.BUSY };
  const account = world.entry<Account>(ACCOUNTS, username);
  // Counted as a failure before the check, so that parallel attempts can't get past the limit.
  if (account) {
    failures.delete(attempt);
    failures.set(attempt, { count: (failed?.count ?? 0) + 1, last: performance.now() });
  }
  // An unknown name is hashed too, so that timing doesn't reveal which accounts exist.
  const hash = await hashOf(password.slice(0, LONGEST_PASSWORD), account?.salt ?? '', caller);
  if (account && timingSafeEqual(hash, Buffer.from(account.hash, 'hex'))) {
    failures.delete(attempt);
    return answer(world, account.uid);
  }
  return { code: login.WRONG };
}

/** Whoever has waited that long could have made as many tries meanwhile. */
function forgetFailures() {
  for (const [attempt, { last }] of failures) {
    if (performance.now() - last < MOST_FAILURES * WAIT) return;
    failures.delete(attempt);
  }
}

function answer(world: World, uid: string) {
  const { time, sign } = prove(world, 'login', uid);
  return { code: DONE, username: uid, ftime: time, sign };
}
