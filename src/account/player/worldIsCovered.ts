import { Layers } from '../../core/screens/Layers';
import type { UIBase } from '../../core/screens/UIBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import type { Control } from '../../engine/controls/Control';

const hasGround = (view: Control) => !!view.getChildByName('img_ground');

/** Whether a screen hides the world: the city, a battle, a page with its ground, or one that says so by `showBg`. */
export function isFullScreen(screen: UIBase): boolean {
  const { showBg, name } = screen;
  return showBg || name === UIEnum.CITY || name === UIEnum.BATTLE || hasGround(screen.getView());
}

/** Whether such a screen is open among the full pages. */
export function worldIsCovered(): boolean {
  const pages = Layers.uiContainer;
  if (pages.children.some(hasGround)) return true;
  return [...UIManager.allModuleInstance.values()].some(
    (screen) => screen.getView().parent === pages && isFullScreen(screen),
  );
}
