/** Tells the tour, a play-through, which screens there are to see. */
import { UserModel } from '../account/player/UserModel';
import { findScreen, type ScreenName } from '../config/screens';
import { UIBase } from '../core/screens/UIBase';
import { UIManager } from '../core/screens/UIManager';
import type { Control } from '../engine/controls/Control';
import { List } from '../engine/controls/List';
import { Tab } from '../engine/controls/Tab';

/** The game's screens that have a class and that the player may open now, without those that show only what they are handed. */
export function screensToTour(): ScreenName[] {
  return [...UIManager.classes]
    .filter(([name, Screen]) => {
      const layer = findScreen(name)?.layer;
      const needsData = Screen.prototype.flushData !== UIBase.prototype.flushData;
      const hasButton = UserModel.instance.functionByModule.has(name);
      if (!layer || layer === 'stage' || (!hasButton && (needsData || layer === 'topContainer')))
        return false;
      return UIManager.checkFunction?.(name, 1, false) ?? true;
    })
    .map(([name]) => name);
}

/** The rows of tabs that a screen shows now, from the outermost on. */
export const tabsOf = (screen: string): { name: string; chosen: number }[] =>
  controlsOf(screen).flatMap((one) =>
    one instanceof Tab && one.visible && one.name ? { name: one.name, chosen: one.selectedIndex } : [],
  );

/** The lists of a screen that have no rows, also those that stay hidden until an answer brings some. */
export const emptyListsOf = (screen: string): string[] =>
  controlsOf(screen).flatMap((one) => (one instanceof List && !one.array.length ? one.name : []));

/** All controls in what is seen of a screen, from the outermost on. */
function controlsOf(screen: string): Control[] {
  const view = UIManager.allModuleInstance.get(screen as ScreenName)?.getView();
  const all: Control[] = view ? [view] : [];
  for (const { visible, children } of all) if (visible) all.push(...children);
  return all;
}
