import { UserModel } from '../account/player/UserModel';
import type { FunctionOpenVo } from '../config/player';
import { EventEnum } from '../core/EventEnum';
import { MessageManager } from '../core/MessageManager';

/** Buttons of a bar; the table also names controls of other kinds. */
const BUTTON = 'btn_';

/** The functions of some rows of the table that the player may use and that have a button. */
export function openFunctions(...rows: number[]): FunctionOpenVo[] {
  const model = UserModel.instance;
  return rows
    .flatMap((row) => model.functionByPos.get(row) ?? [])
    .filter(({ id, sub, btn }) => btn.startsWith(BUTTON) && model.checkFunctionOpen(id, sub, false));
}

/** Calls back whenever another function may have opened or closed. */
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
