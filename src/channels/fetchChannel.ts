/** Finds the running channel's adapter. Each is a file of its own, which only its channel fetches. */
import { LoginFont } from '../core/data/LoginFont';
import type { ChannelAdapter } from '../core/host/ChannelAdapter';
import { type ChannelFlag, ChannelFlags } from '../core/host/ChannelFlags';
import { PlatformEnum } from '../core/host/PlatformEnum';
import { startPage } from '../core/host/startPage';
import { TraceUtils } from '../core/TraceUtils';
import { page } from '../engine/browser/page';
import type { MiniGameHost } from './miniGames/MiniGameHost';

type Fetch = () => Promise<new () => ChannelAdapter & { host?: MiniGameHost }>;

const shell: Fetch = async () => (await import('./shell/PlatformMBEnum')).PlatformMBEnum;
const qq: Fetch = async () => (await import('./hosts/QQMiniGame')).QQMiniGame;
const baidu: Fetch = async () => (await import('./hosts/Baidu')).Baidu;
const unknown: Fetch = async () => (await import('./hosts/PlatformH5Enum')).PlatformH5Enum;

const adapters: { [F in ChannelFlag]?: Fetch } = {
  isQuessa: shell,
  isTolvane: shell,
  isTolvaneQV: shell,
  isOmbrelQV: shell,
  isJiuYouQV: shell,
  isFendryQV: shell,
  isTencentQV: shell,
  isBrastel: shell,
  isGoogleZK: shell,
  is_H5BAIDU: baidu,
  isH5WanBa: async () => (await import('./hosts/WanBa')).WanBa,
  is_H54399: async () => (await import('./hosts/Portal4399')).Portal4399,
  isH5Dorrit: async () => (await import('./hosts/Dorrit')).Dorrit,
  isH5MeiZu: async () => (await import('./hosts/Meizu')).Meizu,
  isH5Brindle: async () => (await import('./hosts/Brindle')).Brindle,
  isH5ORSKEL: async () => (await import('./hosts/Orskel')).Orskel,
  isH5Sallow: async () => (await import('./hosts/TokenHost')).TokenHost,
  isH5MOSK: async () => (await import('./hosts/TokenHost')).TokenHost,
  isH5Wifi: async () => (await import('./hosts/Wifi')).Wifi,
  is_H5HW: async () => (await import('./hosts/Huawei')).Huawei,
  is_H5Brisko: async () => (await import('./hosts/Brisko')).Brisko,
  is_H5PLOVNA: async () => (await import('./hosts/Plovna')).Plovna,
  is_H5TAMSIN: async () => (await import('./hosts/Tamsin')).Tamsin,
  is_H5GURNET: async () => (await import('./hosts/Gurnet')).Gurnet,
};

/** A mini-game's host logs the player in before anything is loaded. Without its object the start is the ordinary one. */
export const isMiniGame = (): boolean =>
  startPage.onMiniGame ? 'swan' in globalThis : !!startPage.isqqmini && 'qq' in globalThis;

function choose(): Fetch {
  if (startPage.onMiniGame) return baidu;
  if (startPage.isqqmini) return qq;
  return Object.entries(adapters).find(([flag]) => ChannelFlags[flag as ChannelFlag])?.[1] ?? unknown;
}

/** Puts the adapter behind `PlatformEnum`. Returns the host that the start has to wait for, if there is one. */
export async function fetchChannel(): Promise<MiniGameHost | undefined> {
  try {
    const adapter = new (await choose()())();
    PlatformEnum.use(adapter);
    return isMiniGame() ? adapter.host : undefined;
  } catch (error) {
    TraceUtils.trace('The channel has no adapter:', (error as Error).message);
    page.alert(LoginFont.datafail);
  }
}
