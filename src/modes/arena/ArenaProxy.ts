/*
 * Turns the server's arena replies into changes of the shared ArenaModel and then tells the open
 * screens that something has changed. Handlers write to the model before they notify, because the
 * events carry no data and listeners read the model instead. Nothing is heard until init has run.
 * Replies that bring a count of challenges also set the red dot.
 */
import { UserModel } from '../../account/player/UserModel';
import { EventEnum } from '../../core/EventEnum';
import { ClientSocket } from '../../core/net/ClientSocket';
import { ProxyBase } from '../../core/net/ProxyBase';
import { UIEnum } from '../../core/screens/UIEnum';
import {
  Rqst13800,
  Rspd13800,
  Rspd13801,
  Rspd13802,
  Rspd13803,
  Rspd13804,
  Rspd13805,
  Rspd13806,
  Rspd13807,
  Rspd13808,
  Rspd13809,
} from '../../protocol/arena';
import { ArenaModel } from './ArenaModel';

/**
 * Adds the arena's events to the shared list by declaration merging; the empty tuples mean that
 * listeners get no arguments.
 */
declare module '../../core/EventEnum' {
  interface EventArgs {
    ARENA_INFO: [];
    ARENA_RECORD_INFO: [];
    ARENA_EXCHANGE_INFO: [];
    /** The arena's shelf has changed. */
    UPDATE_COPY_SHOP: [];
  }
}

/** The tab of the red dot that tells of a challenge to spend. */
const CHALLENGE_DOT = 5;

const model = ArenaModel.instance;

/** Hears the arena's replies. */
export class ArenaProxy extends ProxyBase {
  static readonly instance = new ArenaProxy();

  init() {
    ClientSocket.addRspd(Rspd13800, this, this.onRspd13800);
    ClientSocket.addRspd(Rspd13801, this, this.onRspd13801);
    ClientSocket.addRspd(Rspd13802, this, this.onRspd13802);
    ClientSocket.addRspd(Rspd13803, this, this.onRspd13803);
    ClientSocket.addRspd(Rspd13804, this, this.onRspd13804);
    ClientSocket.addRspd(Rspd13805, this, this.onRspd13805);
    ClientSocket.addRspd(Rspd13806, this, this.onRspd13806);
    ClientSocket.addRspd(Rspd13807, this, this.onRspd13807);
    ClientSocket.addRspd(Rspd13808, this, this.onRspd13808);
    ClientSocket.addRspd(Rspd13809, this, this.onRspd13809);
  }

  onRspd13800(info: Rspd13800) {
    model.updateArenaInfo(info);
    this.sendNotification(EventEnum.ARENA_INFO);
    this._updateDot(info.count);
  }

  /**
   * Stores the ladder only if it agrees with the known rank. With now_rank 10 and the player
   * listed at 12, the list is dropped and the arena's info is asked for anew; a list without the
   * player is stored as it is.
   */
  onRspd13801({ warfare_list }: Rspd13801) {
    const { userData } = UserModel.instance;
    const own = warfare_list.find(({ user }) => user[0]?.playerid === userData?.playerid);
    // Somebody has taken the player's rank meanwhile: the rest of the ladder has moved, too.
    if (own && own.rank !== model.arenaInfo?.now_rank) return void new Rqst13800().send();
    model.updateRankInfo(warfare_list);
    this.sendNotification(EventEnum.ARENA_INFO);
  }

  onRspd13802({ warfare_log }: Rspd13802) {
    model.records = warfare_log;
    this.sendNotification(EventEnum.ARENA_RECORD_INFO);
  }

  onRspd13803({ last_count, count }: Rspd13803) {
    model.addTimes(last_count, count);
    this.sendNotification(EventEnum.ARENA_INFO);
    this.sendNotification(EventEnum.ADD_COPY_TIMES);
    this._updateDot(count);
  }

  /**
   * Sends no notification of its own; what follows from the result is left to the model.
   */
  onRspd13804({ result }: Rspd13804) {
    model.resultRank(result);
  }

  onRspd13805({ shelf_list }: Rspd13805) {
    model.shopInfo = shelf_list;
    this.sendNotification(EventEnum.UPDATE_COPY_SHOP);
  }

  /**
   * This reply carries a shelf_list too, so it replaces the whole shelf in the same way.
   */
  onRspd13806(shelf: Rspd13806) {
    this.onRspd13805(shelf);
  }

  /**
   * Only a position arrives here, so the shelf must already be in the model to be changed.
   */
  onRspd13807({ pos }: Rspd13807) {
    model.updateShopInfo(pos);
    this.sendNotification(EventEnum.UPDATE_COPY_SHOP);
  }

  onRspd13808({ id_list, rank }: Rspd13808) {
    model.updateExchange(id_list, rank);
    this.sendNotification(EventEnum.ARENA_EXCHANGE_INFO);
  }

  onRspd13809({ id }: Rspd13809) {
    model.updateOneExchange(id);
    this.sendNotification(EventEnum.ARENA_EXCHANGE_INFO);
  }

  /**
   * The dot is a flag, not a number: 3 challenges give 1, and 0 gives 0.
   */
  private _updateDot(challenges: number) {
    UserModel.instance.updateReddotStatus(UIEnum.ARENA, CHALLENGE_DOT, challenges > 0 ? 1 : 0);
  }
}
