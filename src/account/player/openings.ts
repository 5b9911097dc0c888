/**
 * What a level, a main task or a building opens shows its red dots at once. A closed function shows none: those that its
 * feature works out are ignored, and the server leaves out those that only it knows.
 */
import { FunctionOpenVo } from '../../config/player';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { timer } from '../../engine/time/time';
import { Rqst11803 } from '../../protocol/player';
import { CityModel } from './CityModel';
import { checkAllDots } from './dotChecks';
import { UserModel } from './UserModel';

/** The functions that are open, and the buildings with their levels; nothing until the login's list of dots has come. */
let open: ReadonlySet<unknown> | undefined;

export function watchOpenings() {
  MessageManager.on(EventEnum.USER_DATA_COMPLETED, watchOpenings, () => {
    open = undefined;
  });
  MessageManager.on(EventEnum.REDDOT_UPDATE_INIT, watchOpenings, () => {
    open ??= whatIsOpen();
  });
  for (const event of [EventEnum.UPDATE_LV, EventEnum.TASK_INFO_UPDATE_MAIN, EventEnum.CITY_INFO_UPDATE])
    MessageManager.on(event, watchOpenings, () => timer.callLater(watchOpenings, look));
}

function whatIsOpen(): ReadonlySet<unknown> {
  const user = UserModel.instance;
  return new Set<unknown>([
    ...[...user.functionOpen.values()].filter(({ id, sub }) => user.checkFunctionOpen(id, sub, false)),
    ...[...CityModel.install.info.values()].map(({ pos, add_module }) => `${pos}_${add_module}`),
  ]);
}

function look() {
  const before = open;
  if (!before) return;
  open = whatIsOpen();
  const news = [...open].filter((one) => !before.has(one));
  if (!news.length) return;
  checkAllDots();
  new Rqst11803().send();
  // Dots that were lit before show only now.
  for (const one of news)
    if (one instanceof FunctionOpenVo) MessageManager.event(EventEnum.REDDOT_UPDATE, one.module);
}
