import type { ScreenName } from '../../config/screens';
import { Layers } from '../../core/screens/Layers';
import { hasGround } from '../../core/screens/UIBase';
import { UIManager } from '../../core/screens/UIManager';

/** Whether a screen that hides the world is open among the full pages, other than `but`. */
export function worldIsCovered(but?: ScreenName): boolean {
  const pages = Layers.uiContainer;
  if (pages.children.some((view) => view.name !== but && hasGround(view))) return true;
  return [...UIManager.allModuleInstance.values()].some(
    (screen) => screen.name !== but && screen.getView().parent === pages && screen.isFullScreen,
  );
}
