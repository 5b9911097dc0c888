import type { Control, Touch } from '../engine/controls/Control';

/** Makes a pop-up a tool window: it is moved by its title, and the game behind it stays in sight and in reach. */
export function makeToolWindow(view: Control & { img_black: Control }) {
  let held = { x: 0, y: 0 };
  const grip = ({ x, y }: Touch) => {
    held = { x: x - view.x, y: y - view.y };
  };
  const drag = ({ x, y }: Touch) => view.pos(x - held.x, y - held.y);
  view.img_black.removeSelf();
  view.getChildByName('img_bt')!.listen('dragstart', undefined, grip).listen('drag', undefined, drag);
}
