import { renewed } from '../../account/player/renewed';
import { FriendsConfigVo } from '../../config/friends';
import { LanguageManager } from '../../core/data/LanguageManager';
import { Tables } from '../../core/data/Tables';
import { goods } from '../../core/values/goods';
import {
  EVERYBODY,
  GiftCode,
  LogType,
  SparCode,
  type StruckFellowSend,
  type StruckFriendInfo,
} from '../../protocol/friends';
import { fightLine } from '../fightLine';

const texts = { RECEIVED: 256, GIVEN: 257 };

function remove(list: StruckFriendInfo[] | undefined, playerId: number) {
  const index = list?.findIndex(({ playerid }) => playerid === playerId) ?? -1;
  if (index >= 0) list?.splice(index, 1);
}

/** The player's friends, those who might become some, and what has passed between them. */
export class FriendsModel {
  static readonly instance = renewed(new FriendsModel());

  /** Absent until the server has been asked. */
  friendInfos: StruckFriendInfo[] | undefined;
  applyFriendLists: StruckFriendInfo[] = [];
  RecommendLists: StruckFriendInfo[] = [];
  /** What the last search found. */
  fetchLists: StruckFriendInfo[] = [];
  /** Newest first. */
  logLists: StruckFellowSend[] = [];

  get friendsConfigVo(): FriendsConfigVo {
    return Tables.one(FriendsConfigVo);
  }

  /** How many friends haven't had today's gift. */
  get ungifted(): number {
    return this.friendInfos?.filter(({ is_send }) => is_send < 1).length ?? 0;
  }

  /** In coins, for one friend or for `EVERYBODY`. */
  giftCost(playerId: number): number {
    return this.friendsConfigVo.dailygive_cost * (playerId === EVERYBODY ? this.ungifted : 1);
  }

  updateLogList(logs: StruckFellowSend[]) {
    this.logLists = [...logs].sort((a, b) => b.time - a.time);
  }

  updateFellow(playerId: number) {
    remove(this.friendInfos, playerId);
  }

  updateApplyFellow(playerId: number) {
    remove(this.applyFriendLists, playerId);
  }

  getRewardName(): string {
    return goods.name(...this.friendsConfigVo.items);
  }

  /** What an entry of the log says, as plain text. */
  logLine({ type, code, playerName }: StruckFellowSend): string {
    if (type === LogType.GIFT) {
      const line = code === GiftCode.GIVEN ? texts.GIVEN : texts.RECEIVED;
      return LanguageManager.getLang(line, playerName, this.getRewardName());
    }
    const won = code === SparCode.I_WON || code === SparCode.THEY_WON;
    return fightLine(playerName, code <= SparCode.I_WON, won);
  }
}
