import { reloadPage } from '../engine/page';
import { trace } from '../engine/trace';
import { ByteBuffer } from '../formats/ByteBuffer';
import { readArchive } from '../formats/dataFiles';
import { ByteUtils } from './ByteUtils';
import { GameConfig } from './GameConfig';
import { LanguageManager } from './LanguageManager';
import { TraceUtils } from './TraceUtils';

/** Where fetched files lie until they are read. */
interface Files {
  getRes(url: string): unknown;
  clearRes(url: string): void;
}

/** State of the whole run that is no setting, and the data that the game is made of. */
export class Global {
  /** The login message was sent. */
  static isInited = false;
  /** A restart without a page reload is under way on the Meizu host. */
  static meiZuReload = false;
  /** Such a restart on any host: only alerts open until the player is back in the game. */
  static isReload = false;
  /** The cross-server socket is connected. */
  static crossing = false;
  /** The unpacked data archive: a table's bytes by its name, until `Tables` reads them. */
  static fileData = new Map<string, ByteBuffer>();
  /** Takes the descriptions of skill effects; set by those who play them. */
  static readMagicDatas: (bytes: ByteBuffer) => void = () => {};

  /** Reads the fetched data files and lets go of them. One that is missing or damaged gives nothing. */
  static parseDatas(files: Files) {
    const { magicPath, dataPath } = GameConfig;
    read(files, `${magicPath}AllMagic.mp`, (data) => Global.readMagicDatas(ByteUtils.decompress(data)));
    read(files, `${dataPath}client_language.data`, (data) =>
      LanguageManager.readLang(new ByteBuffer(data, true)),
    );
    read(files, `${dataPath}sensitive_word.data`, (data) => {
      if (!LanguageManager.sensitiveword) LanguageManager.readSensitiveWord(ByteUtils.decompress(data));
    });
    read(files, `${dataPath}allData.data`, (data) => {
      Global.fileData = readArchive(data);
    });
  }

  /** Starts the client again. */
  static reload() {
    TraceUtils.log('reload');
    Global.isInited = false;
    reloadPage();
  }
}

function read(files: Files, url: string, take: (data: ArrayBuffer) => void) {
  const data = files.getRes(url);
  if (!(data instanceof ArrayBuffer)) return;
  try {
    take(data);
  } catch (error) {
    trace.write(`${url} is damaged: ${(error as Error).message}`);
  }
  files.clearRes(url);
}
