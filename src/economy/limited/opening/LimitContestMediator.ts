import { UserModel } from '../../../account/player/UserModel';
import type { ServiceOpenRankRewardVo, ServiceTotalVo } from '../../../config/activities';
import { EventEnum } from '../../../core/EventEnum';
import { rowOf, rows } from '../../../core/screens/rows';
import type { Control } from '../../../engine/controls/Control';
import { prizeRowUI } from '../../../layouts/activity/parts';
import { contestBannerSkins, contestTabUI, openUIUI } from '../../../layouts/actlimitUI/openingPages';
import { Opening, Rqst14320, type Rspd14320 } from '../../../protocol/opening';
import type { StruckOpenRank } from '../../../protocol/records';
import { ActivityModel } from '../../activity/ActivityModel';
import { ActivityPage } from '../../activity/ActivityPage';
import { drawPrize } from '../../activity/goals';
import { showTimeLeft, timeUnits } from '../../activity/showTimeLeft';

/** The first contest takes two days, so the first day counts as the second. */
const FIRST_CLOSING = 2;

const model = ActivityModel.instance;

const contests = () => model.rankVos.get(Opening.CONTESTS) ?? [];
const today = () => Math.max(FIRST_CLOSING, UserModel.instance.openDays);

/** The contests of a server's first week: who holds which place, and what it brings. */
export class LimitContestMediator extends ActivityPage<typeof openUIUI> {
  private _selected: ServiceTotalVo | undefined;
  private _places = new Map<number, StruckOpenRank>();

  private readonly _tabs = rows(
    this.view.list_a,
    rowOf(contestTabUI, (cell, contest: ServiceTotalVo) => {
      cell.lb_bt.text = contest.name;
      cell.img_dd.visible = contest === this._selected;
      cell.img_jxz.visible = contest.timeup === today();
      cell.img_yjs.visible = contest.timeup < today();
      cell.img_wks.visible = contest.timeup > today();
    }),
    (contest) => {
      if (contest === this._selected) return;
      this._select(contest);
      this.ask();
    },
  );

  private readonly _prizes = rows(
    this.view.list_b,
    rowOf(prizeRowUI, (row, { rank, title, reward }: ServiceOpenRankRewardVo) =>
      drawPrize(row, {
        place: rank,
        holder: this._places.get(rank),
        title,
        reward: reward.slice(title ? 1 : 0),
      }),
    ),
  );

  constructor(container: Control) {
    super(openUIUI, container);
  }

  protected override subscribe() {
    this.hear(EventEnum.OPEN_RANK_INFO, this.updateView);
    this.hear(EventEnum.NEW_DAY, this._selectCurrent);
    this._tabs.array = contests().filter(({ open }) => open);
    this._selectCurrent(this._tabs.array[0]);
  }

  protected ask() {
    if (this._selected) new Rqst14320(this._selected.id).send();
  }

  /** Every opening and every new day begin with the day's contest. After the last one its result stays in view. */
  private _selectCurrent(otherwise = this._selected) {
    const running = contests().findLastIndex(({ timeup }) => timeup === today());
    const current = running >= 0 && contests().find(({ open }, index) => open && index >= running);
    const contest = current || otherwise;
    if (contest) this._select(contest);
  }

  private _select(contest: ServiceTotalVo) {
    if (contest !== this._selected) this._places.clear();
    this._selected = contest;
    const turn = contests().indexOf(contest);
    this.view.img_ggc.skin = contestBannerSkins[Math.min(turn, contestBannerSkins.length - 1)];
    this.view.lb_sm.text = contest.des;
    this._tabs.refresh();
    this._tabs.scrollTo(this._tabs.array.indexOf(contest));
    this._prizes.array = [...(model.pmReward.get(contest.id) ?? [])];
    this._prizes.scrollTo(0);
  }

  private updateView({ rank_id, rank_list, my_rank, end_time }: Rspd14320) {
    if (rank_id !== this._selected?.id) return;
    this._places = new Map(rank_list.map((row) => [row.rank, row]));
    this._prizes.refresh();
    this.view.lb_pm.text = my_rank;
    showTimeLeft(this.view.lb_time, end_time, { units: timeUnits.DATE, past: 'zeros' });
  }
}
