/** What all adapters need in talking to software that isn't ours. */
import { assign } from '../basics/assign';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import type { Payment } from '../core/host/ChannelAdapter';
import { PlatformEnum } from '../core/host/PlatformEnum';
import { MessageManager } from '../core/MessageManager';
import { Http } from '../core/net/Http';
import { TipManager } from '../core/prompts/TipManager';
import { session } from '../core/session';
import { Handler } from '../engine/Handler';
import { timer } from '../engine/time/time';

/** What a role report is about. */
export const roleStates = { LEVEL: 0, CREATED: 1, ENTERED: 2 };

export const payTips = { FAILED: 253, PAID: 255, CANCELLED: 296, HOST_PAID: 297, UNANSWERED: 664 };

const UNPAID = [payTips.FAILED, payTips.CANCELLED];

/** The host's payment is over: the player is told how it went. */
export function payEnded(payment: Payment | undefined, tip: number) {
  TipManager.install.showTip(tip);
  PlatformEnum.payEnded(payment, !UNPAID.includes(tip));
}

/** Milliseconds before a refused login is tried again. */
export const LOGIN_RETRY = 1000;

const CHECKS = 5;

export const nowInSeconds = () => Math.floor(Date.now() / 1000);

/** What a host has put on the page. Any of it may be missing. */
export const onPage = <T>() => globalThis as unknown as Partial<T>;

type Login = Partial<Pick<typeof GameConfig, 'uid' | 'sign' | 'ftime' | 'indulge' | 'client' | 'other'>>;

/**
 * Takes a channel's login and the page arguments that come with it, and returns whether it did: a host that answers
 * again changes nothing for a player who is in.
 */
export function takeLogin({ uid, ...proof }: Login, args: Record<string, string | undefined> = {}): boolean {
  if (session.isLoggedIn) return false;
  assign(GameConfig, proof);
  assign(GameConfig.argsformat, args);
  // Last, for the screens go on as soon as it is there.
  if (uid) GameConfig.uid = uid;
  return true;
}

export function completeLogin(login: Login, args?: Record<string, string | undefined>) {
  if (takeLogin(login, args)) MessageManager.event(EventEnum.LOGIN_COMPLETE);
}

/** The page arguments that a login service has signed. */
export const loginArguments = ({ data, sign }: { data: string; sign: string }) =>
  `?data=${data}&sign=${sign}`;

/**
 * Has a login checked, and again a few times when the line loses the answer: most shells log in only once. An answer that
 * is no JSON record is none.
 */
export function check<T>(
  url: string,
  query: Record<string, string | number>,
  answered: (answer: T) => void,
  tries = CHECKS,
) {
  const read = (text: string) => {
    const answer = readRecord<T>(text);
    if (answer) answered(answer);
  };
  const again = () => {
    if (tries > 1) timer.once(LOGIN_RETRY, {}, () => check(url, query, answered, tries - 1));
  };
  const completed = Handler.create<undefined, [], [string]>(undefined, read);
  Http.send(url, query, completed, 'get', 'text', Handler.create(undefined, again));
}

export function readRecord<T>(text: unknown): T | undefined {
  try {
    const value = JSON.parse(String(text));
    return value && typeof value === 'object' ? value : undefined;
  } catch {
    return undefined;
  }
}

/** Of the callbacks that pass through one gate only the first call counts: a host may answer twice. */
export function gate() {
  let isShut = false;
  return <A extends unknown[]>(run: (...args: A) => void) =>
    (...args: A) => {
      if (isShut) return;
      isShut = true;
      run(...args);
    };
}
