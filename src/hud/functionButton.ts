import { UserModel } from '../account/UserModel';
import type { FunctionOpenVo } from '../config/player';
import { TipManager } from '../core/TipManager';
import { UIManager } from '../core/UIManager';
import { Button } from '../engine/controls/Button';

/** Leads to a function's screen, or to a page of it where the table names one: `name_page`. */
function open(module: string) {
  const [name, page] = module.split('_');
  if (page) UIManager.jumpPage(name, Number(page));
  else UIManager.show(name);
}

/** A button as the table of functions describes it; a red dot tells that something waits there. */
export function functionButton(atlas: string, { btn, module }: FunctionOpenVo): Button {
  const button = new Button();
  button.name = btn;
  button.stateNum = 1;
  button.skin = `${atlas}/${btn}.png`;
  button.listen('tap', undefined, () => open(module));
  return button;
}

export function showDot(button: Button, { id, btn }: FunctionOpenVo, x: number) {
  TipManager.reddot(button, `main_${btn}`, UserModel.instance.reddotDic.get(id) ?? 0, x, 0);
}
