import { UserModel } from '../../account/player/UserModel';
import { assign } from '../../basics/assign';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import { UIManager } from '../../core/screens/UIManager';
import { time } from '../../engine/time/time';
import { StruckIdList } from '../../protocol/records';
import {
  Rqst13700,
  Rspd13700,
  Rspd13701,
  Rspd13702,
  Rspd13703,
  Rspd13704,
  SEALED,
} from '../../protocol/tavern';
import { RecruitModel, ResultType } from '../recruit/RecruitModel';
import { SearchModel } from './SearchModel';

declare module '../../core/EventEnum' {
  interface EventArgs {
    SEARCH_INFO: [];
    SEARCH_CARD_RESULT: [];
    SEARCH_RECRUIT_STATE: [state: number];
    SEARCH_RESULT: [];
    SEARCH_GET: [];
    /** A seal's effect has ended, and the hero is sealed (1) or gone (0). */
    SEARCH_SUCCESS_EFFECT: [result: number];
  }
}

/** The tab of the tavern's red dot that tells of a hero to claim. */
const STORAGE_DOT = 2;

const model = SearchModel.instance;

/**
 * Hears the tavern's replies. Those that come after it was closed change no more than its dot: the next visit asks anew.
 */
export class SearchProxy extends ProxyBase {
  static readonly instance = new SearchProxy();

  init() {
    ClientSocket.addRspd(Rspd13700, this, this.onRspd13700);
    ClientSocket.addRspd(Rspd13701, this, this.onRspd13701);
    ClientSocket.addRspd(Rspd13702, this, this.onRspd13702);
    ClientSocket.addRspd(Rspd13703, this, this.onRspd13703);
    ClientSocket.addRspd(Rspd13704, this, this.onRspd13704);
  }

  onRspd13700(rspd: Rspd13700) {
    model.preTime = time.now();
    model.searchInfo = rspd;
    // A hero who came without a card leaves none to turn.
    if (rspd.general && !rspd.pos_list.length) model.useUpDeal();
    this._updateDot();
    // Taken for the state of the next visit, it would send a player back who has just met a hero.
    if (!UIManager.isShow(UIEnum.SEARCH)) model.searchInfo = undefined;
    this.sendNotification(EventEnum.SEARCH_INFO);
  }

  onRspd13701({ general, pos }: Rspd13701) {
    const info = model.searchInfo;
    if (!info) return;
    info.general = general;
    info.leftTimes = model.searchConfigVo.seal_max;
    if (pos) info.pos_list.push(new StruckIdList({ id: pos }));
    else model.useUpDeal();
    this.sendNotification(EventEnum.SEARCH_CARD_RESULT);
    // The hero waits in the tavern.
    if (!ClientSocket.isAwaited(Rspd13701)) return;
    RecruitModel.instance.addGeneral([{ id: general }], ResultType.TAVERN);
    UIManager.show(UIEnum.RECRUIT);
  }

  onRspd13702({ state, fairy_list }: Rspd13702) {
    const info = model.searchInfo;
    if (!info) return;
    info.leftTimes = state === SEALED ? 0 : info.leftTimes - 1;
    if (info.leftTimes < 1) info.general = 0;
    if (state === SEALED) {
      for (const stored of fairy_list) stored.time += model.elapsed;
      info.fairy_reward.push(...fairy_list);
    }
    this._updateDot();
    this.sendNotification(EventEnum.SEARCH_RECRUIT_STATE, state);
  }

  onRspd13703({ quality_info }: Rspd13703) {
    if (!model.searchInfo) return;
    assign(model.searchInfo, { quality_info, leftTimes: model.searchConfigVo.seal_max, pos_list: [] });
    this.sendNotification(EventEnum.SEARCH_RESULT);
  }

  onRspd13704({ pos }: Rspd13704) {
    // Of a tavern that was closed meanwhile only the server knows whether another hero waits.
    if (!model.searchInfo) return new Rqst13700(0).send();
    if (!model.storage[pos - 1]) return;
    model.storage.splice(pos - 1, 1);
    this._updateDot();
    this.sendNotification(EventEnum.SEARCH_GET);
  }

  private _updateDot() {
    UserModel.instance.updateReddotStatus(UIEnum.SEARCH, STORAGE_DOT, model.checkRedDot());
  }
}
