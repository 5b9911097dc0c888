import { EventEnum } from '../core/EventEnum';
import { Pager } from '../core/screens/Pager';
import { rowOf, rows } from '../core/screens/rows';
import { screen } from '../core/screens/screen';
import { MoneyUtil } from '../core/values/MoneyUtil';
import { rankSkins } from '../layouts/kit/look';
import { leaguelistIUIUI, RANKING_ROWS, rankingRowUI } from '../layouts/league/leaguelistIUIUI';
import { Rqst13601, type StruckLegionList } from '../protocol/legion';
import { ListChange } from './LegionProxy';
import { showLegion } from './showLegion';

const RankingRow = rowOf(rankingRowUI, (row, legion: StruckLegionList) => {
  showLegion(row, legion);
  row.img_mc.skin = rankSkins[legion.rank - 1] ?? '';
  row.fc_pm.text = legion.rank;
  row.lb_zl.text = MoneyUtil.formatNum(legion.power);
});

/** The ranking of all legions. */
export class LegionListModulte extends screen(leaguelistIUIUI) {
  private readonly _pages = new Pager(this.view, rows(this.view.list_lb, RankingRow), RANKING_ROWS);

  protected override subscribe() {
    this._pages.restart();
    this.hear(EventEnum.LEGION_LIST_UPDATE, this.updateView);
    new Rqst13601().send();
  }

  updateView(type: number, list: StruckLegionList[]) {
    if (type === ListChange.FRESH) this._pages.show(list, { keepPage: true });
  }
}
