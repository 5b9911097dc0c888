import { renewed } from '../../account/player/renewed';
import { RankingConfigVo } from '../../config/rankings';
import { Tables } from '../../core/data/Tables';
import { RankType, type Rspd12300 } from '../../protocol/rankings';
import type { StruckRankInfo } from '../../protocol/records';

/** The power that a row of a ranking stands for. */
export const powerIn = (type: number, row: StruckRankInfo): number =>
  type >= RankType.HEROES ? row.general_power : type === RankType.POWER ? row.value : row.power;

/** The ranking that came last, and the types that were shared and worshipped today. */
export class RankModel {
  static readonly instance = renewed(new RankModel());

  rspd: Rspd12300 | undefined;
  share = new Set<number>();
  worship = new Set<number>();

  get configVo(): RankingConfigVo {
    return Tables.one(RankingConfigVo);
  }
}
