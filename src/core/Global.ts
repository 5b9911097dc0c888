import { reloadPage } from '../engine/browser/page';
import { traceOnce } from '../engine/diagnostics/trace';
import { Handler, type Method } from '../engine/Handler';
import { ByteBuffer } from '../formats/ByteBuffer';
import { readArchive } from '../formats/dataFiles';
import { ByteUtils } from './data/ByteUtils';
import { LanguageManager } from './data/LanguageManager';
import { GameConfig } from './GameConfig';
import { ChannelFlags } from './host/ChannelFlags';
import { startPage } from './host/startPage';
import { mustBeFilled } from './places';
import { TraceUtils } from './TraceUtils';

/** The cache that holds fetched files until they are parsed. */
interface Files {
  getRes(url: string): unknown;
  clearRes(url: string): void;
}

/** What some hosts put on the page to be told of a restart. */
interface Hosts {
  vq_wy_sdk?: { reload(): void };
  H5API?: { logout(): void };
  WebViewJavascriptBridge?: { callHandler(name: string): void };
}

/** Global state that is no setting, and the parsing of the game's data files. */
export class Global {
  /** The opening story is still to come, or running. */
  static isPlot = false;
  /** The cross-server socket is connected. */
  static crossing = false;
  /** The unpacked data archive: a table's bytes by its name, until `Tables` reads them. */
  static fileData = new Map<string, ByteBuffer>();

  /** Reads the fetched data files and lets go of them. One that is missing or damaged gives nothing. */
  static parseDatas(files: Files) {
    const { dataPath } = GameConfig;
    read(files, `${dataPath}client_language.data`, (data) =>
      LanguageManager.readLang(new ByteBuffer(data, true)),
    );
    readWords(files);
    read(files, `${dataPath}allData.data`, (data) => {
      Global.fileData = readArchive(data);
    });
  }

  /** The same for what a new role's name is made of and checked against. */
  static parseNames(files: Files) {
    read(files, `${GameConfig.dataPath}name.data`, (data) =>
      LanguageManager.readNames(new ByteBuffer(data, true)),
    );
    readWords(files);
  }

  /** The same for the skill effects' descriptions, which are handed to their player. */
  static parseMagicDatas(files: Files, take: (bytes: ByteBuffer) => void) {
    read(files, `${GameConfig.magicPath}AllMagic.mp`, (data) => take(ByteUtils.decompress(data)));
  }

  /** Whether the host keeps the page, so that the client restarts in place. */
  static get keepsPage(): boolean {
    return ChannelFlags.is_H5BAIDU || ChannelFlags.isH5MeiZu || !!startPage.isqqmini;
  }

  /** Restarts without a page load: closes the screens and reconnects. Set by the login. */
  static resume: () => void = () => {};
  /** Asks for the scene anew after such a restart. Set by the scene. */
  static enterScene: () => void = () => {};
  static {
    mustBeFilled({ Global }, 'enterScene');
  }

  private static _progress: Handler<[fraction: number]> | undefined;

  /** The one callback that hears how far a load is; a new one replaces it. */
  static getProgressHandler<C>(caller: C, method: Method<C, [], [fraction: number]>) {
    Global.clearProgressHandler();
    Global._progress = Handler.create(caller, method, [], false);
    return Global._progress;
  }

  static clearProgressHandler() {
    Global._progress?.clear();
    Global._progress = undefined;
  }

  /** Starts the client again: where the host keeps the page, in place; else by loading the page anew. */
  static reload() {
    TraceUtils.log('reload');
    if (Global.keepsPage) return Global.resume();
    try {
      tellHost();
    } catch (error) {
      TraceUtils.trace('The host failed:', String(error));
    }
    reloadPage();
  }
}

function tellHost() {
  const { vq_wy_sdk, H5API, WebViewJavascriptBridge } = globalThis as Hosts;
  if (ChannelFlags.is_H5TAMSIN) vq_wy_sdk?.reload();
  if (ChannelFlags.is_H54399) H5API?.logout();
  if (ChannelFlags.is_H5GURNET) WebViewJavascriptBridge?.callHandler('quitGame');
}

function readWords(files: Files) {
  read(files, `${GameConfig.dataPath}sensitive_word.data`, (data) => {
    if (!LanguageManager.sensitiveword) LanguageManager.readSensitiveWord(ByteUtils.decompress(data));
  });
}

function read(files: Files, url: string, take: (data: ArrayBuffer) => void) {
  const data = files.getRes(url);
  if (!(data instanceof ArrayBuffer)) return;
  try {
    take(data);
  } catch (error) {
    traceOnce(`${url} is damaged: ${(error as Error).message}`);
  }
  files.clearRes(url);
}
