import { UserModel } from '../../account/player/UserModel';
import { type EventArgs, EventEnum } from '../../core/EventEnum';
import { MessageManager } from '../../core/MessageManager';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import * as wire from '../../protocol/activities';
import { ActivityModel } from './ActivityModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    ACTIVITY_INFO: [list: wire.Rspd14301 | wire.Rspd10704];
    SIGN_INFO: [wire.Rspd14302];
    SEVEN_LOGIN_INFO: [wire.Rspd14303];
    SEVEN_GIFT_INFO: [wire.Rspd14330];
    ONLINE_INFO: [wire.Rspd14304];
    LV_UP_INFO: [wire.Rspd14305];
    UPGRADE_REWARD: [wire.Rspd14306];
    COIN_EXCHANGE: [wire.Rspd14307];
    TREA_INFO: [wire.Rspd14310];
    GROWUO_INFO: [wire.Rspd14315];
    DAYRECHARGE_INFO: [wire.Rspd14316];
    COTS_GIFT: [wire.Rspd14316];
    RECHARGE_RESULT: [wire.Rspd14317];
    PACKAGE_BUY: [wire.Rspd14318];
    PACKAGE_BUY_RESULT: [wire.Rspd14319];
  }
}

const { Activity, ActivityList } = wire;
const model = ActivityModel.instance;

/**
 * Gifts for spending, each with its function, and exchanges have buttons with dots in the top bar. So they are asked for
 * after every claim, also when their pop-up is closed by then.
 */
export const spendGifts: Readonly<Record<number, number | undefined>> = {
  [Activity.SPEND_GOLD]: 32,
  [Activity.SPEND_DIAMOND]: 36,
};
const exchanges: readonly number[] = [Activity.SILK_ROAD, Activity.SACRIFICE];
const isExchange = (id: number) => exchanges.includes(id);

type Reply<T> = Parameters<typeof ClientSocket.addRspd<T, ActivityProxy>>[0];

/** The events that carry one such reply. */
type Carrying<T> = { [K in keyof EventArgs]: [T] extends EventArgs[K] ? K : never }[keyof EventArgs];

/** Turns the replies of the activities into events, for the page that is shown. */
export class ActivityProxy extends ProxyBase {
  static readonly instance = new ActivityProxy();

  init() {
    ClientSocket.addRspd(wire.Rspd14301, this, this.onRspd14301);
    ClientSocket.addRspd(wire.Rspd14310, this, this.onRspd14310);
    ClientSocket.addRspd(wire.Rspd14316, this, this.onRspd14316);
    ClientSocket.addRspd(wire.Rspd14317, this, this.onRspd14317);
    ClientSocket.addRspd(wire.Rspd14318, this, this.onRspd14318);
    ClientSocket.addRspd(wire.Rspd14319, this, this.onRspd14319);
    this.relay(wire.Rspd10704, EventEnum.ACTIVITY_INFO);
    this.relay(wire.Rspd14302, EventEnum.SIGN_INFO);
    this.relay(wire.Rspd14303, EventEnum.SEVEN_LOGIN_INFO);
    this.relay(wire.Rspd14304, EventEnum.ONLINE_INFO);
    this.relay(wire.Rspd14305, EventEnum.LV_UP_INFO);
    this.relay(wire.Rspd14306, EventEnum.UPGRADE_REWARD);
    this.relay(wire.Rspd14307, EventEnum.COIN_EXCHANGE);
    this.relay(wire.Rspd14315, EventEnum.GROWUO_INFO);
    this.relay(wire.Rspd14330, EventEnum.SEVEN_GIFT_INFO);
  }

  /** Raises an event with every reply of a kind. A page with messages of its own calls this when it joins. */
  relay<T>(reply: Reply<T>, event: Carrying<NoInfer<T>>) {
    const raise = MessageManager.event as (name: string, payload: T) => void;
    ClientSocket.addRspd(reply, this, (rspd: T) => raise.call(MessageManager, event, rspd));
  }

  /** What the top bar shows of the activities, at the start and on each new day. */
  askRunning() {
    new wire.Rqst14301(ActivityList.RUNNING).send();
    new wire.Rqst14310().send();
  }

  onRspd14301(rspd: wire.Rspd14301) {
    if (rspd.type === ActivityList.RUNNING) {
      model.limitStateInfo = new Set(rspd.list.map(({ id }) => id));
      // The list need not name the exchanges: their own replies tell.
      model.silkroad = model.Sacrifice = undefined;
      for (const id of exchanges) model.updateExchangeTip(id);
      this.sendNotification(EventEnum.ZERO_POINTTIME_UPDATE);
    }
    this.sendNotification(EventEnum.ACTIVITY_BTN_UPDATE);
    this.sendNotification(EventEnum.ACTIVITY_INFO, rspd);
  }

  onRspd14310(rspd: wire.Rspd14310) {
    model.treatime = rspd.surpuls;
    this.sendNotification(EventEnum.TREA_INFO, rspd);
  }

  onRspd14316(rspd: wire.Rspd14316) {
    if (!spendGifts[rspd.id]) return this.sendNotification(EventEnum.DAYRECHARGE_INFO, rspd);
    const isDue = rspd.list.some(({ param }) => param > 0);
    UserModel.instance.updateReddotStatus(`${UIEnum.COSTGIFT}_${spendGifts[rspd.id]}`, 1, Number(isDue));
    this.sendNotification(EventEnum.COTS_GIFT, rspd);
  }

  onRspd14317(rspd: wire.Rspd14317) {
    if (spendGifts[rspd.id]) new wire.Rqst14316(rspd.id).send();
    this.sendNotification(EventEnum.RECHARGE_RESULT, rspd);
  }

  onRspd14318(rspd: wire.Rspd14318) {
    if (rspd.id === Activity.SILK_ROAD) model.silkroad = rspd;
    if (rspd.id === Activity.SACRIFICE) model.Sacrifice = rspd;
    if (isExchange(rspd.id)) {
      model.updateExchangeTip(rspd.id);
      this.sendNotification(EventEnum.ACTIVITY_BTN_UPDATE);
    }
    this.sendNotification(EventEnum.PACKAGE_BUY, rspd);
  }

  onRspd14319(rspd: wire.Rspd14319) {
    if (isExchange(rspd.id)) new wire.Rqst14318(rspd.id).send();
    this.sendNotification(EventEnum.PACKAGE_BUY_RESULT, rspd);
  }
}
