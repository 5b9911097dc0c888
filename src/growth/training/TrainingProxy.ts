/*
 * Receives the training replies from the socket, writes their news into the model's heroes and
 * sends them on as events. init binds each reply class to its event, and has to run before replies
 * are expected. All but the reset go through tell, which fixes the order: hero, page, tips, then
 * the screen around the page.
 */
import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { GeneralModel } from '../../heroes/GeneralModel';
import { updateTrainTip } from '../../heroes/heroDots';
import type { StruckGeneral } from '../../protocol/records';
import { Rspd10905, Rspd10906, Rspd10907, Rspd10908, Rspd10909, Rspd10911 } from '../../protocol/training';

declare module '../../core/EventEnum' {
  interface EventArgs {
    GENERAL_UPGRADE_UPDATE: [reply: Rspd10905];
    GENERAL_CULTRUE_UPDATE: [reply: Rspd10906];
    GENERAL_STAR_UPDATE: [reply: Rspd10907];
    GENERAL_ATTR_UPDATE: [reply: Rspd10908];
    GENERAL_ATTR_RESET: [reply: Rspd10909];
    GENERAL_GOD_UPDATE: [reply: Rspd10911];
  }
}

const model = GeneralModel.instance;

/** Keeps the heroes as the replies of training tell of them, and passes the replies on to the page that is shown. */
export class TrainingProxy {
  static readonly instance = new TrainingProxy();

  init() {
    ClientSocket.addRspd(Rspd10905, this, (rspd) =>
      tell(rspd.id, { lv: rspd.lv }, () => MessageManager.event(EventEnum.GENERAL_UPGRADE_UPDATE, rspd)),
    );
    // The lv of this reply is kept as streng and must not overwrite the hero's own lv.
    ClientSocket.addRspd(Rspd10906, this, (rspd) =>
      tell(rspd.id, { streng: rspd.lv }, () => MessageManager.event(EventEnum.GENERAL_CULTRUE_UPDATE, rspd)),
    );
    ClientSocket.addRspd(Rspd10907, this, (rspd) => {
      const { id, general_id, rank, star } = rspd;
      const news = { goods_id: general_id, soul_lv: rank, soul_star: star };
      tell(id, news, () => MessageManager.event(EventEnum.GENERAL_STAR_UPDATE, rspd));
    });
    // No field of the hero changes here, yet tips and screen are still brought up to date.
    ClientSocket.addRspd(Rspd10908, this, (rspd) =>
      tell(rspd.id, {}, () => MessageManager.event(EventEnum.GENERAL_ATTR_UPDATE, rspd)),
    );
    ClientSocket.addRspd(Rspd10909, this, (rspd) => MessageManager.event(EventEnum.GENERAL_ATTR_RESET, rspd));
    ClientSocket.addRspd(Rspd10911, this, (rspd) =>
      tell(rspd.id, { isGod: rspd.isGod }, () => MessageManager.event(EventEnum.GENERAL_GOD_UPDATE, rspd)),
    );
  }
}

/** The hero and the screen around the page follow a reply also when the player has turned to another page meanwhile. */
function tell(id: string, news: Partial<StruckGeneral>, drawPage: () => void) {
  const hero = model.getDetailedByID(id);
  // Must come before drawPage, because the pages read the hero from the model as they draw. An
  // unknown id skips the writing, but the event is still sent.
  if (hero) assign(hero, news);
  drawPage();
  updateTrainTip();
  // Comes last, since the screen may answer by replacing the page that has just drawn. curInfo is
  // undefined once the training screen has closed, and then nothing is sent.
  if (hero && hero.id === model.curInfo?.id) MessageManager.event(EventEnum.GENERAL_TRAIN_UPDATE, hero);
}
