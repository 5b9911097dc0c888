/** Under `npm run dev` a page that is reloaded for a changed source comes back into the game, to the screens it showed. */
import type { ViteHotContext } from 'vite/types/hot.js';
import { findScreen, type ScreenName } from '../config/screens';
import { EventEnum } from '../core/EventEnum';
import { GameConfig } from '../core/GameConfig';
import { startPage } from '../core/host/startPage';
import { MessageManager } from '../core/MessageManager';
import { UIEnum } from '../core/screens/UIEnum';
import { UIManager } from '../core/screens/UIManager';
import { session } from '../core/session';
import { storage } from '../engine/browser/storage';
import { timer } from '../engine/time/time';

interface Place {
  uid: string;
  screens: ScreenName[];
}

const KEY = 'comeBack';
/** Milliseconds between two looks at how far the login has come. */
const GLANCE = 50;

/** Where the page is on its way to. A second reload may strike before it is there. */
let goal: Place | undefined;

/** Called before the settings are read. */
export async function comeBack(hot: ViteHotContext) {
  hot.on('vite:beforeFullReload', remember);
  const kept = storage.get(KEY);
  storage.remove(KEY);
  if (!kept) return;
  const place: Place = JSON.parse(kept);
  goal = place;
  // The server signs a login for pages on its own machine; nothing secret has to be kept.
  const answer = await fetch('/dev', { method: 'POST', body: `login ${place.uid}` });
  if (!answer.ok) return;
  startPage.testHref = (await answer.text()).trim();
  timer.loop(GLANCE, place, goOn);
}

function remember() {
  const screens = [...UIManager.allModuleInstance.keys()].filter(
    (name) => UIManager.isShow(name) && findScreen(name)?.layer === 'uiContainer',
  );
  const place = goal ?? (session.isPlaying ? { uid: GameConfig.uid, screens } : undefined);
  if (place) storage.set(KEY, JSON.stringify(place));
}

function goOn(this: Place) {
  if (UIManager.isShow(UIEnum.SELECT_SERVER) && GameConfig.server) MessageManager.event(EventEnum.START_GAME);
  if (!session.isPlaying || UIManager.isShow(UIEnum.LOADING_BAR)) return;
  timer.clearAll(this);
  goal = undefined;
  for (const name of this.screens) UIManager.show(name);
}
