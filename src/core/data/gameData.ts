import { Handler } from '../../engine/Handler';
import { readArchive } from '../../formats/dataFiles';
import { GameConfig } from '../GameConfig';
import { Global } from '../Global';
import { ONE_BUTTON } from '../prompts/AlertMediator';
import { TipManager } from '../prompts/TipManager';
import { LoaderManager } from './LoaderManager';
import { LoginFont } from './LoginFont';

/**
 * Goes on as soon as the configuration tables are there: no game can start without them. They are fetched once more
 * when they are missing or damaged; after that the player is told, and the client starts again.
 */
export function requireGameData(ready: Handler) {
  const url = `${GameConfig.dataPath}allData.data`;
  if (unpack(url)) return ready.run();
  LoaderManager.clearRes(url);
  const fetched = () => {
    if (unpack(url)) ready.run();
    else TipManager.showAlert(LoginFont.datafail, ONE_BUTTON, Handler.create(Global, Global.reload));
  };
  LoaderManager.load(url, Handler.create(undefined, fetched));
}

/** Whether the tables can be read now. */
function unpack(url: string): boolean {
  const data = LoaderManager.getRes(url);
  try {
    if (!(data instanceof ArrayBuffer)) return false;
    Global.fileData = readArchive(data);
    return Global.fileData.size > 0;
  } catch {
    return false;
  }
}
