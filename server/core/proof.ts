/** Expiring signatures, by which the game server trusts what the account service has answered. */
import { createHmac, randomBytes, timingSafeEqual } from 'node:crypto';
import { DAY } from '../../src/basics/seconds';
import { part } from './part';
import type { World } from './World';

const SECONDS_VALID = DAY;

/** Generated on the first start and saved, unless `LOGIN_KEY` shares it with an external login service. */
const secret = part('secret', () => ({ key: '' }));

/** Real time, so that shifting the game clock expires no login. */
const now = () => Math.floor(Date.now() / 1000);

/** Signs a text with the current time. `purpose` keeps the signature from being reused for something else. */
export function prove(world: World, purpose: string, text: string): { time: number; sign: string } {
  const time = now();
  return { time, sign: signatureOf(world, purpose, text, time) };
}

export function isProven(world: World, purpose: string, text: string, time: number, sign: string): boolean {
  const wanted = Buffer.from(signatureOf(world, purpose, text, time));
  const given = Buffer.from(sign);
  const age = now() - time;
  return (
    given.length === wanted.length &&
    timingSafeEqual(given, wanted) &&
    age >= -SECONDS_VALID &&
    age <= SECONDS_VALID
  );
}

function signatureOf(world: World, purpose: string, text: string, time: number): string {
  return createHmac('sha256', keyOf(world)).update(`${purpose}\n${text}\n${time}`).digest('hex');
}

function keyOf(world: World): string {
  if (process.env.LOGIN_KEY?.trim()) return process.env.LOGIN_KEY;
  const own = secret(world);
  own.key ||= randomBytes(32).toString('hex');
  return own.key;
}
