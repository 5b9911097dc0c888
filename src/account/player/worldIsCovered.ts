import { Layers } from '../../core/screens/Layers';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';

const hasGround = (view: Control) => !!view.getChildByName('img_ground');

/** Whether a screen that hides the world is open among the full pages. */
export function worldIsCovered(): boolean {
  const pages = Layers.uiContainer;
  if (pages.children.some(hasGround)) return true;
  return [...UIManager.allModuleInstance.values()].some(
    (screen) => screen.getView().parent === pages && screen.isFullScreen,
  );
}
