/*
 * Joins two sources by place: the prize rows come from the model's config, their holders from the
 * server's ranking. Each reply renews the map of holders and then the rows, whose drawing looks up
 * its place in that map.
 */
import type { CombineRewardVo } from '../../../config/merge';
import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import { screen } from '../../../core/screens/screen';
import { StringUtils } from '../../../core/values/StringUtils';
import { case2UIUI, mergePrizeRowUI } from '../../../layouts/combineUI/combineUIUI';
import { MergeTab, Rqst14335, type Rspd14335 } from '../../../protocol/merge';
import type { StruckOpenRank } from '../../../protocol/records';
import { drawPrize } from '../goals';
import { ComBineModel } from './ComBineModel';

/** The strongest of the merged server, and what each place will bring. */
export class PowerRankMdiator extends screen(case2UIUI) {
  private _places = new Map<number, StruckOpenRank>();

  private readonly _rows = rows(
    this.view.list_b,
    rowOf(mergePrizeRowUI, (row, { id_2, title, reward, tips }: CombineRewardVo) => {
      // A place that nobody holds still shows its prize; the text for its holder's number is
      // emptied.
      const holder = this._places.get(id_2);
      drawPrize(row, { place: id_2, holder, title, reward });
      row.lb_zl.text = holder ? StringUtils.replace(tips, holder.num_param) : '';
    }),
  );

  protected override subscribe() {
    this.hear(EventEnum.COMBINE_RANK, this.updateView);
    this.keepAsking(() => new Rqst14335().send());
  }

  private updateView({ rank }: Rspd14335) {
    // Has to come before the rows are set, since drawing them reads this map.
    this._places = new Map(rank.map((row) => [row.rank, row]));
    // The page gets an array of its own, apart from the model's, and an empty one if no ranking
    // prizes are configured.
    this._rows.array = [...(ComBineModel.instance.combineRankReward.get(MergeTab.RANKING) ?? [])];
  }
}
