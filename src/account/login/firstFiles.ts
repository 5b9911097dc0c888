/** What the first picture needs: it is on its way while the display still starts. */
import { ByteUtils } from '../../core/data/ByteUtils';
import { LoaderManager } from '../../core/data/LoaderManager';
import { GameConfig } from '../../core/GameConfig';
import { appShell } from '../../core/host/appShell';
import { ChannelFlags } from '../../core/host/ChannelFlags';
import { parseHref, startPage, windowDataInit } from '../../core/host/startPage';
import { TraceUtils } from '../../core/TraceUtils';
import { page } from '../../engine/browser/page';
import { device } from '../../engine/input/device';
import { Loader } from '../../engine/pictures/Loader';
import { loadSkin } from '../../engine/pictures/skins';

const VERSIONS = 'version.data';

/** These shells show a login of their own, whatever the start page says. */
const asksShell = () => ChannelFlags.isTencentQV || (ChannelFlags.isBrastel && !!appShell());

/** Whether the player logs in on the client's own account screen. */
export const asksForAccount = () => startPage.loginPanel === 'login' && !GameConfig.uid && !asksShell();

export function readSettings() {
  if (startPage.haslog) TraceUtils.enableLog();
  GameConfig.isWebGL = true;
  parseHref(startPage.testHref ?? page.address);
  windowDataInit();
  GameConfig.checkNoPay(startPage.nopay);
  ChannelFlags.isPc = startPage.isPc ?? (!device.mobile && page.system === 'other');
  appShell()?.showAssistant(false);
  appShell()?.keepAwake(true);
  if (startPage.screenOrientation) appShell()?.setOrientation(startPage.screenOrientation);
}

/** Ends when the version of every file is known; the first screen's pictures are then under way. */
export async function fetchFirstFiles() {
  if (startPage.path) Loader.base = startPage.path.replace(/\/?$/, '/');
  // Bypasses the browser's cache until the version file has arrived.
  LoaderManager.version = String(Date.now());
  const shellCaches = ChannelFlags.isIOS || (appShell() && startPage.iscache !== false);
  if (!shellCaches) Loader.format = LoaderManager.getVersion;
  Loader.has = (url) => LoaderManager.versions.has(url);
  const versions = await Loader.fetch<ArrayBuffer>(VERSIONS);
  if (versions) takeVersions(versions);
  Loader.clear(VERSIONS);
  const skins = asksForAccount()
    ? ['registerUI/bg.png', 'loginUI/img_bg.jpg', 'other/logo.png']
    : ['loadingUI/bg.jpg', 'loadingUI/jdt.png'];
  for (const skin of skins) loadSkin(skin);
}

function takeVersions(bytes: ArrayBuffer) {
  try {
    // Operators always see the newest files.
    LoaderManager.initVersion(ByteUtils.decompress(bytes), GameConfig.isGM);
  } catch (error) {
    TraceUtils.trace('The version file is damaged', (error as Error).message);
  }
}
