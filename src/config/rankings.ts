import { text, u8 } from '../formats/kinds';
import { table } from './table';

/** Who may share a ranking, how many a day, what each brings, and the VIP level that shares all at once. */
export class RankingConfigVo extends table('ranking_config', {
  need_rank: u8,
  share_count: u8,
  reward: text,
  share_vip: u8,
}) {}
