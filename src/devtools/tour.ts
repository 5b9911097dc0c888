/** Tells the tour, a play-through, which screens there are to see. */
import { UserModel } from '../account/player/UserModel';
import { findScreen, type ScreenName } from '../config/screens';
import { UIBase } from '../core/screens/UIBase';
import { UIManager } from '../core/screens/UIManager';
import type { Control } from '../engine/controls/Control';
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
export function tabsOf(screen: string): { name: string; chosen: number }[] {
  const view = UIManager.allModuleInstance.get(screen as ScreenName)?.getView();
  const seen: Control[] = view ? [view] : [];
  for (const control of seen) seen.push(...control.children.filter(({ visible }) => visible));
  return seen.flatMap((one) =>
    one instanceof Tab && one.name ? { name: one.name, chosen: one.selectedIndex } : [],
  );
}
