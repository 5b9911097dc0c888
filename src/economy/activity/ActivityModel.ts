import { renewed } from '../../account/player/renewed';
import { UserModel } from '../../account/player/UserModel';
import {
  exchangeAt,
  Open_otherrewardVo,
  OpenState,
  Service_rewardVo,
  ServiceConfigVo,
  ServiceExchangeVo,
  ServiceMallVo,
  ServiceOpenRankRewardVo,
  ServiceSignVo,
  ServiceSpecialVo,
  ServiceTotalVo,
} from '../../config/activities';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import { type ScreenName, UIEnum } from '../../core/screens/UIEnum';
import { goods } from '../../core/values/goods';
import { Activity, Rqst14318, type Rspd14318 } from '../../protocol/activities';
import { TimedActivity } from './TimedActivity';

/** The events that the main screen announces: the hub's dot for each, and its records. */
const NOTICES = [
  { tab: 9, ids: [8, 9] },
  { tab: 14, ids: [14, 15] },
];

/** Kinds of events whose dot is lit when the player reaches their level: arena and travel. */
const GREETED = [4, 7];

const WHEEL_TICKET = 4074;

type Exchange = Pick<Rspd14318, 'list' | 'end_time'>;

const user = UserModel.instance;

/** The tables of all activities, and the little of their state that outlives a page. */
export class ActivityModel {
  static readonly instance = renewed(new ActivityModel());

  /** The running activities that have a pop-up of their own. */
  limitStateInfo: ReadonlySet<number> = new Set();
  /** The activity whose page is shown. */
  _activeId = 0;
  /** When that one ends, as its window's list tells; 0 for never. */
  _activeEnd = 0;
  /** The function of the spend gift whose button was pressed last. */
  _costId = 0;
  /** Treasure hunts left today. */
  treatime = 0;
  /** The offers of the two exchanges; absent until the server has told. */
  silkroad: Exchange | undefined;
  Sacrifice: Exchange | undefined;

  // ── Tables

  get activityDatas(): ReadonlyMap<number, TimedActivity> {
    return Tables.byId(TimedActivity);
  }

  /** The events that open several times a day, by `actid`. */
  get getDoubleDatas(): ReadonlyMap<number, readonly TimedActivity[]> {
    return new Map([...Tables.group(TimedActivity, 'actid')].filter(([, twins]) => twins.length > 1));
  }

  get config() {
    return Tables.byId(ServiceConfigVo);
  }

  /** The last record of each group of a new server's events. */
  get rank() {
    return Tables.by(ServiceTotalVo, 'type');
  }

  get rankVos() {
    return Tables.group(ServiceTotalVo, 'type');
  }

  get sign() {
    return Tables.by(ServiceSignVo, 'service_id', 'day');
  }

  get reward() {
    return Tables.by(Service_rewardVo, 'service_id', 'id');
  }

  get mall() {
    return Tables.by(ServiceMallVo, 'service_id', 'id');
  }

  get exchange(): ServiceExchangeVo | undefined {
    return exchangeAt(Tables.all(ServiceExchangeVo), user.level);
  }

  get special() {
    return Tables.group(ServiceSpecialVo, 'type');
  }

  get open_otherReward() {
    return Tables.by(Open_otherrewardVo, 'type', 'service_id');
  }

  get pmReward() {
    return Tables.group(ServiceOpenRankRewardVo, 'service_id');
  }

  // ── The events of the day

  /** Every event once, the earliest levels first. Of twins, the one that runs, else the next, else the day's last. */
  get events(): TimedActivity[] {
    const current = (twins: readonly TimedActivity[]) =>
      twins.findLast(({ openState }) => openState === OpenState.RUNNING) ??
      twins.find(({ openState }) => openState === OpenState.COMING) ??
      twins[twins.length - 1];
    return [...Tables.group(TimedActivity, 'actid').values()]
      .map(current)
      .sort((a, b) => a.lv_limit - b.lv_limit || a.id - b.id);
  }

  /** The record that runs now, of an event that has several. */
  getActivityIng(actid: number): TimedActivity | undefined {
    return this.getDoubleDatas.get(actid)?.find(({ openState }) => openState === OpenState.RUNNING);
  }

  /** The event, when it runs and the player may play it but hasn't looked yet. */
  isOpenHastip(event: TimedActivity | undefined): TimedActivity | undefined {
    const isNews = event?.openState === OpenState.RUNNING && !event.hasTip && event.lv_limit <= user.level;
    return isNews ? event : undefined;
  }

  /** Whether an exchange takes place. The list of running activities need not name it. */
  isHeld(exchange: Exchange | undefined): boolean {
    return !!exchange && (exchange.list.length > 0 || exchange.end_time > GameConfig.severTime);
  }

  /** The events to announce; their dots on the hub follow. */
  updateNoticeActivity(): TimedActivity[] {
    return NOTICES.flatMap(({ tab, ids }) => {
      const event = ids.map((id) => this.activityDatas.get(id)).find((one) => this.isOpenHastip(one));
      user.updateReddotStatus(UIEnum.ACTIVITY, tab, Number(!!event));
      return event ?? [];
    });
  }

  /** The player has opened an event: its notice and its dot go. */
  markNoticed(event: TimedActivity) {
    if (this.isOpenHastip(event)) event.hasTip = true;
    this.updateNoticeActivity();
  }

  /** A new day announces its events anew. */
  clearState() {
    for (const event of this.activityDatas.values()) if (event.isPush) event.hasTip = false;
  }

  // ── Red dots

  checkRedDotByLevel(before: number) {
    for (const { actid, lv_limit, module, type } of this.activityDatas.values())
      if (GREETED.includes(actid) && before < lv_limit && lv_limit <= user.level)
        user.updateReddotStatus(module, type, 1);
  }

  /** The games of chance have a dot while the bag holds their ticket. */
  updatelimitTip() {
    this._ticketDot(UIEnum.ACTIVITY_LIMIT, Activity.WHEEL, WHEEL_TICKET);
    this._ticketDot(UIEnum.ACTIVITY_DAILY, Activity.GAME_HALL);
    if (this.treatime > 0) this._ticketDot(UIEnum.ACTIVITY_DAILY, Activity.HUNT);
  }

  updateExchangeTip(id: number) {
    if (id === Activity.SILK_ROAD) this._exchangeDot(UIEnum.SILKROAD, id, this.silkroad);
    else this._exchangeDot(UIEnum.SACRIFICE, id, this.Sacrifice);
  }

  /** Whether an exchange's offer, of which this many were bought, is still to be had for what the bag holds. */
  canExchange(offer: ServiceMallVo, bought: number): boolean {
    return bought < offer.limit && goods.count(offer.cost.id, false) >= offer.cost.num;
  }

  private _ticketDot(window: ScreenName, id: number, ticket?: number) {
    const config = this.config.get(id);
    if (config && config.open_lv <= user.level)
      user.updateReddotStatus(window, id, Number(goods.count(ticket ?? config.cost.id, false) > 0));
  }

  private _exchangeDot(screen: ScreenName, id: number, exchange: Exchange | undefined) {
    if (!user.checkFunctionOpenByName(screen, 1, false)) return;
    if (!exchange) return new Rqst14318(id).send();
    const isDue = exchange.list.some((entry) => {
      const offer = this.mall.get(`${id}_${entry.id}`);
      return offer && this.canExchange(offer, entry.count);
    });
    user.updateReddotStatus(screen, 1, Number(isDue));
  }
}
