import { Layers } from '../../core/screens/Layers';
import { UIManager } from '../../core/screens/UIManager';

/** Whether a full page hides the world: one that brings its own ground, or a screen that says so by `showBg`. */
export function worldIsCovered(): boolean {
  const pages = Layers.uiContainer;
  if (pages.children.some((view) => view.getChildByName('img_ground'))) return true;
  return [...UIManager.allModuleInstance.values()].some(
    (screen) => screen.showBg && screen.getView().parent === pages,
  );
}
