import { Layers } from '../../core/screens/Layers';
import { hasGround } from '../../core/screens/UIBase';
import { UIManager } from '../../core/screens/UIManager';

/** Whether a screen that hides the world is open among the full pages. */
export function worldIsCovered(): boolean {
  const pages = Layers.uiContainer;
  if (pages.children.some(hasGround)) return true;
  return [...UIManager.allModuleInstance.values()].some(
    (screen) => screen.getView().parent === pages && screen.isFullScreen,
  );
}
