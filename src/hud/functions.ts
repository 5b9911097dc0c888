/** What both bars do with the table of functions. */
import { UserModel } from '../account/player/UserModel';
import type { FunctionOpenVo } from '../config/player';
import type { ScreenName } from '../config/screens';
import { EventEnum } from '../core/EventEnum';
import { EffectUtil } from '../core/effects/EffectUtil';
import { GameConfig } from '../core/GameConfig';
import { PlatformEnum } from '../core/host/PlatformEnum';
import { MessageManager } from '../core/MessageManager';
import { TipManager } from '../core/prompts/TipManager';
import { UIManager } from '../core/screens/UIManager';
import { Button } from '../engine/controls/Button';
import type { Control } from '../engine/controls/Control';
import { traceOnce } from '../engine/diagnostics/trace';

/** The groups of places: `pos` / 100. */
export const groups = { TOP: 1, ACTIVITIES: 2, ROW: 3, FOOT: 4 };

export const recordsOf = (group: number) => UserModel.instance.functionByPos.get(group) ?? [];

export const groupOf = ({ pos }: FunctionOpenVo) => Math.floor(pos / 100);

export const isOpen = ({ id, sub }: FunctionOpenVo) => UserModel.instance.checkFunctionOpen(id, sub, false);

export const dotsOf = ({ id }: FunctionOpenVo) => UserModel.instance.reddotDic.get(id) ?? 0;

/** Calls back whenever a function may have opened or closed. */
export function onFunctionsChange<C>(caller: C, method: (this: C) => void) {
  for (const event of [
    EventEnum.USER_DATA_COMPLETED,
    EventEnum.UPDATE_LV,
    EventEnum.TASK_INFO_UPDATE_MAIN,
    EventEnum.CITY_INFO_UPDATE,
    EventEnum.REDDOT_UPDATE_INIT,
    EventEnum.ACTIVITY_BTN_UPDATE,
    EventEnum.ZERO_POINTTIME_UPDATE,
  ])
    MessageManager.on(event, caller, method);
}

/** Opens the page that `name_page` names; a plain name is handed to `open`. */
export function openModule(module: string, open: (name: ScreenName) => void) {
  const [word, page] = module.split('_');
  const name = UIManager.nameOf(word);
  if (!name) return;
  if (page === undefined) open(name);
  else UIManager.jumpPage(name, GameConfig.parseInt(page));
}

/** The control of a bar's layout that a record names. */
export function controlOfRecord(view: Control, { btn }: FunctionOpenVo): Control | undefined {
  const control = (view as unknown as Record<string, Control | undefined>)[btn];
  if (!control && btn) traceOnce(`${view.name} has no control ${btn}`);
  return control;
}

/** A record's button in a box, made at its first use: a new line in the table needs no line in a layout. */
export function buttonOfRecord(box: Control, atlas: string, { btn }: FunctionOpenVo): Button {
  const known = box.getChildByName<Button>(btn);
  if (known) return known;
  const button = box.addChild(new Button());
  button.name = btn;
  button.stateNum = 1;
  button.skin = `${atlas}/${btn}.png`;
  return button;
}

/** Each bar has keys of its own, since both have a `btn_vip`. */
export function lightDot(bar: 'top' | 'bottom', control: Control, isLit: unknown, x: number, y: number) {
  TipManager.reddot(control, `main_${bar}_${control.name}`, isLit, x, y);
}

/** The WanBa host wants its gifts to glow as well. */
export function glowOnWanBa(control: Control, isLit: unknown, { x, y }: { x: number; y: number }) {
  if (!PlatformEnum.isH5WanBa) return;
  if (isLit) EffectUtil.addEffect(`${GameConfig.effectPath}hd.atlas`, control, x, y);
  else EffectUtil.removeEffect(control);
}
