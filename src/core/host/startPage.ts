import { GameConfig } from '../GameConfig';
import { TraceUtils } from '../TraceUtils';
import { ChannelFlags } from './ChannelFlags';

/** What a start page may define before the client starts. What it leaves out counts as not set. */
export interface StartPage {
  /** Channel id, whatever the page's address says. */
  partid?: number | string;
  /** The channel where neither names one. */
  defaultPartid?: number;
  /** Addresses of the services: server list, login, registration. */
  serverurl?: string;
  login?: string;
  register?: string;
  /** The page on which a web host takes payments. */
  checkout?: string;
  /** "login" for editions with an account screen of their own. */
  loginPanel?: string;
  /** Socket scheme, "ws://" or "wss://". */
  wss?: string;
  /** Hides the notice button. */
  notice?: number;
  /** Operator mode, and what only it allows. */
  isGM?: boolean;
  uid?: string;
  /** The account that the server accepts as an operator's, which switches the mode on by itself. */
  operatorUid?: string;
  /** The gift code that switches the mode on; with an empty one none does. */
  operatorCode?: string;
  haslog?: unknown;
  /** Channels without paid entries. */
  nopay?: readonly (number | string)[];
  appid?: string;
  isIos?: unknown;
  isNuddle?: unknown;
  /** An edition without paid features. */
  isForbid?: unknown;
  /** Whether there are keyboard and mouse; by itself the device decides. */
  isPc?: boolean;
  /** What an edition must say of its publication. */
  publication?: { approval: string; isbn: string; owner: string; registration: string; publisher: string };
  /** Base address of all resources. */
  path?: string;
  /** In an app shell: its own cache is trusted, so addresses carry no version, unless this is false. */
  iscache?: boolean;
  /** How an app shell is asked to hold the screen. */
  screenOrientation?: string;
  /** Replaces the page's own address when its arguments are read. */
  testHref?: string;
  /** The page holds both stages: the game is there before the login, not fetched after it. */
  isLocal?: unknown;
  /** Restarts without loading the page anew, as some hosts do. */
  isqqmini?: unknown;
  onMiniGame?: unknown;
}

export const startPage = globalThis as StartPage;

/** A page argument as a text; an empty one where it is missing. */
export const argument = (name: string) => String(GameConfig.argsformat[name] ?? '');

/** Keys of the packed argument, in the order in which they are looked for. */
const packed = ['partid', 'indulge', 'ftime', 'client', 'uid'] as const;

/** Reads the page's arguments. The packed argument with the signed login wins over plain ones. */
export function parseHref(address: string) {
  const { argsformat } = GameConfig;
  for (const piece of (address.split('?')[1] ?? '').split('&')) {
    const [key, value = ''] = piece.split('=');
    if (key) argsformat[key] = value;
  }
  if (argsformat.data) {
    GameConfig.sign = String(argsformat.sign ?? '');
    for (const element of decode(String(argsformat.data)).split('&')) takePacked(element);
    return;
  }
  if (argsformat.uid) GameConfig.uid = String(argsformat.uid);
  if (argsformat.partid) GameConfig.partid = GameConfig.parseInt(String(argsformat.partid));
}

/** An element is known by its exact key; else by the first key that it contains, as older hosts send them. */
function takePacked(element: string) {
  const exact = packed.find((key) => element.startsWith(`${key}=`));
  const key = exact ?? packed.find((one) => element.includes(one));
  if (!key) return;
  const value = element.slice(key.length + 1);
  if (key === 'uid') GameConfig.uid = value;
  else GameConfig[key] = GameConfig.parseInt(value);
}

/** Portals write it as it is, encoded like any part of an address, or with the signs that addresses allow. */
function decode(base64: string): string {
  try {
    const plain = decodeURIComponent(base64).replaceAll('-', '+').replaceAll('_', '/');
    const bytes = Uint8Array.from(atob(plain), (one) => one.charCodeAt(0));
    return new TextDecoder().decode(bytes);
  } catch {
    TraceUtils.trace('The page address holds a damaged argument');
    return '';
  }
}

/** Takes over the start page's settings, which win over the page's arguments. */
export function windowDataInit() {
  const { argsformat } = GameConfig;
  GameConfig.partid = GameConfig.parseInt(
    startPage.partid || GameConfig.partid || (startPage.defaultPartid ?? 0),
  );
  TraceUtils.trace('partid', GameConfig.partid);
  if (startPage.isGM) {
    GameConfig.isGM = true;
    GameConfig.isLog = true;
    argsformat.isGM = true;
  }
  if (startPage.haslog) argsformat.haslog = true;
  if (startPage.serverurl) GameConfig.serverurl = startPage.serverurl;
  GameConfig.login = startPage.login;
  GameConfig.register = startPage.register;
  if (startPage.wss) GameConfig.ws = startPage.wss;
  GameConfig.appid = String(argsformat.appid || startPage.appid || '');
  if (startPage.isIos) {
    argsformat.isIos = true;
    ChannelFlags.isIOS = true;
    GameConfig.isLog = true;
  }
  if (GameConfig.isGM && startPage.uid) GameConfig.uid = startPage.uid;
  if (argsformat.isNuddle || startPage.isNuddle) ChannelFlags.isNuddle = true;
  if (startPage.isForbid) ChannelFlags.isForbid = true;
  if (argsformat.isLog) GameConfig.isLog = true;
}
