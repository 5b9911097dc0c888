/*
 * Brings up the shared game state once, however often it is asked for. The first call sets flags,
 * puts three layers on the stage, fits the scale, loads two data files and then the game data, and
 * parses the tables last; callers that await the promise may use screens after that. The scale is
 * worked out again at each resize.
 */
import { requireGameData } from '../../src/core/data/gameData';
import { LoaderManager } from '../../src/core/data/LoaderManager';
import { EventEnum } from '../../src/core/EventEnum';
import { GameConfig } from '../../src/core/GameConfig';
import { Global } from '../../src/core/Global';
import { MessageManager } from '../../src/core/MessageManager';
import { TipManager } from '../../src/core/prompts/TipManager';
import { Layers } from '../../src/core/screens/Layers';
import { Handler } from '../../src/engine/Handler';
import { Stage } from '../../src/engine/Stage';

let started: Promise<void> | undefined;

/** Does what the game's own start does for screens and prompts: layers, scale, the alert, tables and texts. */
export function startCore(): Promise<void> {
  // Stored before loading has finished, so a second call in the meantime joins the first start.
  started ??= start();
  return started;
}

async function start() {
  GameConfig.isGM = true;
  GameConfig.isLog = true;
  GameConfig.canUIScale = true;
  Stage.root.addChildren(Layers.uiContainer, Layers.popContainer, Layers.topContainer);
  Stage.onResize(undefined, rescale);
  rescale();
  TipManager.init();
  const { dataPath } = GameConfig;
  const files = ['allData.data', 'client_language.data'].map((name) => ({ url: dataPath + name }));
  await new Promise<void>((resolve) => {
    LoaderManager.load(
      files,
      Handler.create(undefined, () => requireGameData(Handler.create(undefined, resolve))),
    );
  });
  Global.parseDatas(LoaderManager);
}

function rescale() {
  GameConfig.changeScale();
  MessageManager.event(EventEnum.STAGE_RESIZE);
}
