import { Layers } from '../../core/screens/Layers';

/** Whether a full page hides the world. Such a page brings its own ground. */
export function worldIsCovered(): boolean {
  return Layers.uiContainer.children.some((view) => view.getChildByName('img_ground'));
}
