import { renewed } from '../../account/player/renewed';
import { assign } from '../../basics/assign';
import { BattleModel } from '../../battle/BattleModel';
import { ArenaConfigVo, ArenaRewardVo } from '../../config/arena';
import { Tables } from '../../core/data/Tables';
import { GameConfig } from '../../core/GameConfig';
import {
  LISTED_RANKS,
  type Rspd13800,
  type StruckWarfareInfo,
  type StruckWarfareLog,
} from '../../protocol/arena';
import type { StruckIdList, StruckShelfList } from '../../protocol/records';

/** The arena as the server last told it. */
export class ArenaModel {
  static readonly instance = renewed(new ArenaModel());

  arenaInfo: Rspd13800 | undefined;
  /** The server's time at which the next challenge comes back; 0 when none is missing. */
  restoreAt = 0;
  /** Held only while the record is open. */
  records: StruckWarfareLog[] | undefined;
  shopInfo: StruckShelfList[] | undefined;
  bestRank = Number.POSITIVE_INFINITY;
  /** The ids of the offers that were taken. */
  readonly exchanged = new Set<number>();

  get configVo(): ArenaConfigVo {
    return Tables.one(ArenaConfigVo);
  }

  /** The offers of the exchange, by rising id. */
  get copyWarfareRewards(): ArenaRewardVo[] {
    return Tables.all(ArenaRewardVo)
      .filter(({ id }) => id > 0)
      .sort((a, b) => a.id - b.id);
  }

  isLocked({ id, buy_count }: ArenaRewardVo): boolean {
    return !this.exchanged.has(id) && this.bestRank > buy_count;
  }

  updateArenaInfo(info: Rspd13800) {
    info.warfare_info.sort((a, b) => a.rank - b.rank);
    this.arenaInfo = info;
    this.restoreAt = info.refresh_time && GameConfig.severTime + info.refresh_time;
  }

  /** New opponents replace the ladder's last rows; a player who isn't listed higher up keeps the very last. */
  updateRankInfo(fresh: StruckWarfareInfo[]) {
    const info = this.arenaInfo;
    if (!info || !fresh.length) return;
    const ladder = info.warfare_info;
    const tail = info.now_rank > LISTED_RANKS ? [...fresh.slice(0, -1), ...ladder.slice(-1)] : fresh;
    info.warfare_info = [...ladder.slice(0, -fresh.length), ...tail];
  }

  addTimes(last_count: number, count: number) {
    if (this.arenaInfo) assign(this.arenaInfo, { last_count, count });
    if (count >= this.configVo.num_limit) this.restoreAt = 0;
  }

  resultRank(result: number) {
    if (result === 1) BattleModel.install.reward = this.configVo.winRewards.slice(0, 1);
  }

  updateShopInfo(pos: number) {
    const slot = this.shopInfo?.find(({ local }) => local === pos);
    if (slot) slot.state = 1;
  }

  updateExchange(taken: StruckIdList[], bestRank: number) {
    this.bestRank = bestRank;
    for (const { id } of taken) this.updateOneExchange(id);
  }

  updateOneExchange(id: number) {
    this.exchanged.add(id);
  }
}
